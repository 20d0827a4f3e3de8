"""Computes where the parts of a body are in a pose. A pose is a dictionary of controls, as in a puppet:
    x, y            moves the body forward and up
    turn            turns the whole body
    lean, nod       tilts the chest, the head forward
    squash          the height, 1 unchanged
    air             0: the feet stay on the ground, 1: they go with the body
    wind            the speed through the air, which moves hanging things
    near, far       turns the arms forward, 0 is hanging down; near2, far2 bend the elbows forward
    reach, reach2   the length of the near and the far arm, 1 unchanged
    tilt, tilt2     turns forward the things in the near and the far hand; 0 is upright
    foot_x, foot_y, foot_t  moves the near foot forward and up, and turns it; foot2_x ... the far one
    foot_long       the share by which that leg may be longer than usual; foot2_long the far one
    dig             how deep a held thing may go into the ground
    hold            1: the far hand is on the shaft of what the near hand holds
    pull            1: the near hand draws the string of the bow in the far hand
    breath          makes the chest higher
    lying           1: the body, turned on its back, is low enough to lie on the ground
    paced           1: steps have the same length on the ground, however large the figure is drawn
    spin            turns the figure about its upright axis
    swell           makes the figure larger
    bank            tilts forward the thing that the figure rides on
    hop             lifts a rider above what it rides on, with the knees drawn up
    soar            lifts a rider together with what it rides on
    beside, beside_y  moves the companion beside the figure forward and up; beside_spin spins it
    rear            for bodies with four or more legs: lifts the foremost ones into the air
    paws            for bodies with four legs: lifts the front paws"""
import math

from rig import Place, flow, reach

REST = dict(x=0, y=0, turn=0, lean=0, nod=0, squash=1, wind=0, air=0, near=-8, near2=18, reach=1, tilt=0, far=22, far2=40, reach2=1, tilt2=0,
            foot_x=0, foot_y=0, foot_t=0, foot2_x=0, foot2_y=0, foot2_t=0, hold=0, pull=0, breath=0, lying=0, bank=0, paced=0, spin=0, swell=0, dig=0, beside=0, beside_y=0, hop=0, soar=0)


class Human:
    """A body with two arms, two legs and a head on top. The parameters are lengths in the units of the drawings."""

    parents = dict(body="whole", chest="body", head="body", arm="body", hand="arm", thing="hand", arm2="body", hand2="arm2",
                   thing2="hand2", leg="whole", boot="whole", leg2="whole", boot2="whole")

    # True: the body spins like a sheet of paper: it becomes narrower, then shows its mirror image, with the back of the
    # head (`nape`)
    paper = True
    swaps = ()  # bones that change places with their twin (such as the other arm) from one frame to the next

    def __init__(self, legs=30, chest=36, shoulders=13, arm=16, wide=6, grip=24, string=(-27, 0), neck=1, grow=1, half=31, stride=1, middle=None):
        self.legs, self.chest, self.shoulders, self.arm, self.wide = legs, chest, shoulders, arm, wide
        self.grip, self.string, self.neck, self.grow = grip, string, neck, grow
        self.half, self.stride = half, stride  # half the thickness of the body; a factor for the length of steps
        self.hip = legs + 8
        self.middle = middle or self.hip + 12  # height of the point about which the body turns
        self.held = {}  # by hand: the outermost points of the thing that it holds
        self.joints = (shoulders, 8 - chest), (-shoulders, 8 - chest)  # shoulders of the far and the near arm

    def places(self, p):
        get = {**REST, **p}.get
        x, y, turn, lean, air = get("x"), -get("y"), get("turn"), get("lean"), get("air")
        squash = get("squash")
        y -= get("lying") * (self.half - self.middle)
        grow = self.grow * (1 + get("swell"))
        world = Place(x * grow, 0, 0, grow / math.sqrt(squash), grow * squash).then(-x, 0)
        if turn:
            middle = y - self.middle
            world = world.then(x, middle, turn).then(-x, -middle)
        breath = get("breath")
        body = world.then(x, y - self.hip, lean)
        out = {"whole": world, "body": body, "chest": body.then(0, 0, 0, 1 - breath * 0.4, 1 + breath),
               "head": body.then(self.neck, -self.chest * (1 + breath), get("nod") - lean * 0.55)}

        feet = []
        for side, name in ((-1, "foot"), (1, "foot2")):
            hip = (x + side * self.wide * 0.85 + lean * 0.05, y - self.hip + 2)
            step = self.stride / (grow if get("paced") else 1)
            rest = side * self.wide * 1.4 + (1 - (1 - air) * step) * x + step * get(name + "_x"), -8 + air * y - step * get(name + "_y")
            dx, dy = rest[0] - hip[0], rest[1] - hip[1]
            far = math.hypot(dx, dy)
            most = self.legs * (1.12 + get(name + "_long", 0))
            if far > most:  # the leg is too short, so the foot leaves the ground
                dx, dy, far = dx * most / far, dy * most / far, most
            turned = math.degrees(math.atan2(-dx, dy))
            feet.append((world.then(*hip, turned, 1, far / self.legs),
                         world.then(hip[0] + dx, hip[1] + dy, get(name + "_t"))))
        (out["leg"], out["boot"]), (out["leg2"], out["boot2"]) = feet

        def arm(shoulder, forward, elbow, tilt, long):
            upper = body.then(*shoulder, -forward, long, long)
            lower = upper.then(0, self.arm, -elbow)
            return upper, lower, lower.then(0, self.arm, forward + elbow + tilt)

        far_shoulder, near_shoulder = ((x, y * (1 + breath)) for x, y in self.joints)
        far = arm(far_shoulder, get("far"), get("far2"), get("tilt2"), get("reach2"))
        near = arm(near_shoulder, get("near"), get("near2"), get("tilt"), get("reach"))
        upright = max(1 - abs(math.remainder(turn, 360)) / 30, 0) * (1 - min(max(get("lying"), 0), 1))
        if "thing2" in self.held:
            far = self.above_ground(body, far_shoulder, far, self.held["thing2"], get("far2"), get("dig"), upright)
        if "thing" in self.held:
            near = self.above_ground(body, near_shoulder, near, self.held["thing"], get("near2"), get("dig"), upright)
        if get("pull"):
            near = self.grasp(body, near_shoulder, (get("near"), get("near2")), far[2].at(*self.string), get("pull"), -1)
        if get("hold"):
            far = self.grasp(body, far_shoulder, (get("far"), get("far2")), near[2].at(0, self.grip), get("hold"), 1)
        out["arm2"], out["hand2"], out["thing2"] = far
        out["arm"], out["hand"], out["thing"] = near
        ground = 1 / (1 + max(-y, 0) * 0.012)
        # the positions of a companion beside the figure ("ground") and of its shadow ("way")
        out["ground"], out["way"] = Place(get("beside"), -get("beside_y")), Place(get("beside"))
        out["shadow"] = Place(x + 1, 0, 0, ground * grow, ground * grow)
        out["under"] = out["shadow"].then(12 * math.sin(math.radians(turn)) * get("lying"), 0, 0, 1 + 0.6 * get("lying"), 1 + 0.3 * get("lying"))
        return out

    def above_ground(self, body, shoulder, limb, points, elbow, dig, share):
        """Raises the arm if the thing in its hand would go through the ground. If that is not enough, shortens the
        thing, as if it pointed towards the viewer."""
        upper, _, thing = limb
        deepest = thing.lowest(points)
        deep = (deepest - 7 - dig) * share
        if deep <= 0:
            return limb
        lift = min(deep, max(thing.y - upper.y - 9, 0) * 0.8)
        hand, long = body.seen(Place(thing.x, thing.y - lift)), body.seen(upper).scales()[0]
        first, second = reach(shoulder, (hand.x, hand.y), self.arm * long, self.arm * long, -1 if elbow < 0 else 1)
        upper = body.then(*shoulder, first, long, long)
        lower = upper.then(0, self.arm, second)
        turned = body.seen(thing).turn() - first - second
        return upper, lower, lower.then(0, self.arm, turned, 1, max(1 - (deep - lift) / (deepest - thing.y), 0.55))

    def grasp(self, body, shoulder, free, at, share, bend):
        """Moves the hand to a point that it grasps. `free`: the two angles of the arm in its free pose; `at`: the
        point; `share`: how far the hand has come, from 0 to 1."""
        hand = body.seen(Place(*at))
        first, second = (-angle + math.remainder(taken + angle, 360) * share for angle, taken in zip(free, reach(shoulder, (hand.x, hand.y), self.arm, self.arm, bend)))
        long = min(max(math.dist(shoulder, (hand.x, hand.y)) / self.arm / 2, 1), 1.4) ** share
        upper = body.then(*shoulder, first, long, long)
        lower = upper.then(0, self.arm, second)
        return upper, lower, lower.then(0, self.arm, -first - second)


class Melting(Human):
    """A body that melts: the control `melts` flattens it. Head, arms and what they hold sink with it, but keep their
    shape. The control `lost`, from 0 to 1, drops the thing in the near hand to the ground. `lies`: how far forward and
    up it then is, and its angle."""

    def __init__(self, lies=(0, 0, 0), **more):
        super().__init__(**more)
        self.lies = lies

    def places(self, p):
        melts, lost = p.get("melts", 0), p.get("lost", 0)
        out = super().places({**p, "y": p.get("y", 0) - 0.88 * self.chest * melts})
        snow = super().places({**p, "squash": 1 - 0.58 * melts, "lean": p.get("lean", 0) * (1 - melts)})
        out |= {name: snow[name] for name in ("chest", "boot", "boot2", "leg", "leg2")}
        if lost:
            x, y, turn = self.lies
            held = out["thing"]
            out["thing"] = Place(held.x + (x - held.x) * lost, held.y + (-y - held.y) * lost * lost, held.turn() + math.remainder(turn - held.turn(), 360) * lost, self.grow, self.grow)
        return out


class Round(Human):
    """A round body. When it spins, its outline stays the same, while the arms, the feet and the face (on the part
    `front`) circle its belly."""

    paper, swaps = False, ("arm", "arm2", "boot", "boot2")
    parents = Human.parents | dict(front="chest")

    def places(self, p):
        spin = math.radians(p.get("spin", 0))
        half = spin % math.pi  # after half a turn the other arm is in front, and looks the same
        width, joints, wide = self.shoulders, self.joints, self.wide
        self.joints = tuple((x * math.cos(half), y) for x, y in joints)
        self.wide = wide * math.cos(half)
        out = super().places(p)
        self.joints, self.wide = joints, wide
        seen = max(math.cos(spin), 0.004)
        out["front"] = out["chest"].then(width * math.sin(spin) * (1 - 0.25 * max(seen, 0)), 0, 0, seen, 1 if seen > 0.004 else 0.004)
        return out


class Tin(Human):
    """The stiff, round body of a tin soldier, with the arms held out. When it spins, its outline stays the same, and
    the pictures on it move around it. `front` has the face or the back of the head, `sash` the belts, `back` the
    wind-up key seen from the side, `end` the key when it points at the viewer. The arm behind the body is always the
    far one."""

    paper, swaps = False, ("arm", "arm2", "head", "front", "sash", "back", "boot", "boot2")
    parents = Human.parents | dict(front="head", sash="chest", back="chest", end="chest")
    # (angle of the body, direction of the wind-up key); in the direction 0 the key points at the viewer
    KEY = (0, -90), (70, -86), (175, 6), (275, 104), (320, 170), (360, 270)

    def places(self, p):
        spin = p.get("spin", 0) % 360
        if not spin:
            out = super().places(p)
            return out | dict(front=out["head"], sash=out["chest"], back=out["chest"], end=out["chest"], ring=out["chest"])
        held, joints = spin - 90, self.joints  # `held`: the direction of the near arm
        arms = [(math.sin(math.radians(at)), 0.34 * math.cos(math.radians(at))) for at in (held, held + 180)]
        angles, long = [math.degrees(math.atan2(*arm)) for arm in arms], [max(math.hypot(*arm), 0.82 if arm[1] > 0 else 0.4) * 1.15 for arm in arms]
        far = int(spin < 180)
        self.joints = tuple((self.shoulders * arms[i][0], joints[0][1]) for i in (far, 1 - far))
        out = super().places({**p, "near": angles[1 - far], "near2": 0, "tilt": 180 - angles[1 - far], "reach": long[1 - far], "far": angles[far], "far2": 0, "tilt2": 180 - angles[far], "reach2": long[far]})
        self.joints = joints
        out["front"] = self.around(out["head"], 0.7 * (spin - 168), 3.6, 23, -19, 26) if self.behind(spin) else self.around(out["head"], spin, 3.6, 23, -7, 25)
        if 90 < spin < 300:  # mirrors the head, so that the peak of his hat points to the other side
            out["head"] = out["head"].then(7.2, 0, 0, -1, 1)
        out["sash"] = self.around(out["chest"], spin - 180 * self.behind(spin), 1, 15, -12, 14)
        key = math.radians(flow(self.KEY, spin))
        out["back"] = out["chest"].then(0, 0, 0, math.copysign(max(abs(math.sin(key)), 0.1), -math.sin(key)), 1)
        out["ring"] = Place(*out["chest"].at(0, joints[0][1] + 13), 0, 1.32, -0.45)
        out["end"] = out["chest"].then(16 * math.sin(key), -17, p.get("key", 0), 1, 1)
        for boot in ("boot", "boot2"):
            out[boot] = out[boot].then(0, 0, 0, math.copysign(max(abs(math.cos(math.radians(spin))), 0.6), math.cos(math.radians(spin))), 1)
        return out

    @staticmethod
    def behind(spin):
        """Whether the viewer sees the figure's back."""
        return 68 < spin < 250

    @staticmethod
    def around(place, spin, middle, half, left, right):
        """The place of a picture on a round surface that has turned by `spin` degrees. `left`, `right`: the edges of
        the picture; `middle`, `half`: the middle of the surface and half its width."""
        ends = [math.degrees(math.asin(max(min((x - middle) / half, 1), -1))) + math.remainder(spin, 360) for x in (left, right)]
        start, end = (middle + half * math.sin(math.radians(max(min(at, 90), -90))) for at in ends)
        wide = (end - start) / (right - left)
        wide = wide if wide > 0.2 else 0.004  # hides a picture that would be only a narrow strip
        return place.then(start - wide * left, 0, 0, wide, 1)


class Rider(Human):
    """A figure that stands on something that floats. `lift`: the height at which that floats; `long`: half its length;
    `bed`: its thickness when the figure lies on it; `tips`: how much it tilts when the figure leans, as a share."""

    def __init__(self, lift=24, bed=0, long=0, tips=1, **more):
        super().__init__(**more)
        self.lift, self.bed, self.long, self.tips = lift, bed, long, tips

    def places(self, p):
        get = {**REST, **p}.get
        hop = get("hop")
        feet = {name: 0 for name in p if name.startswith("foot") and name[-1] in "yt"} | ({"foot_y": hop * 0.3, "foot2_y": hop * 0.22, "foot_t": hop, "foot2_t": hop * 0.6} if hop else {})
        out = super().places({**p, **feet, "air": 1 if get("turn") else 0})
        up = self.lift + (self.bed - self.lift) * get("lying") + max(get("y"), 0) * 0.8 + get("soar")
        tipped = (get("lean") * 0.4 + get("bank")) * self.tips
        # the lower end of the floating thing stays above the ground
        up += max(self.long * abs(math.sin(math.radians(tipped))) - max(up - self.lift, 0) - 4, 0)
        for name, place in out.items():
            if name not in ("shadow", "under"):
                place.y -= up + hop
        out["ride"] = Place(get("x") * 0.5, -up + 2, tipped)
        return out


class Beast(Human):
    """A body on four legs. The arms are its front legs, which bend backwards and end in paws. The chest is the whole
    trunk, from the hip forwards."""

    parents = Human.parents | dict(head="chest", arm="whole", paw="whole", arm2="whole", paw2="whole")

    def __init__(self, long=46, **more):
        super().__init__(**more)
        self.long = long

    def places(self, p):
        get = {**REST, **p}.get
        half = self.long / 2
        feet = {name: get(name) - half * (1 - get("air")) for name in ("foot_x", "foot2_x")}
        out = super().places({**p, **feet, "lean": 0, "x": get("x") - half})
        trunk = out["chest"] = out["chest"].then(0, 0, get("lean") * 0.8 - 4)
        out["head"] = trunk.then(self.long + 4, -16, get("nod") - get("lean") * 0.4)
        for far, side in (("", -8), ("2", 7)):
            bent = math.radians(get("near" if side < 0 else "far"))
            start = trunk.at(self.long - 4 + side, 4)
            up, rear, long = max(get("y"), 0) * get("air"), get("rear", 0), 1.1 * self.grow * self.legs
            dx, dy = 26 * math.sin(bent), -self.grow * (8 + up + get("paws", 0) + 14 * (1 - math.cos(bent))) - start[1]
            dx, dy = dx + (long * math.sin(bent) - dx) * rear, dy + (long * math.cos(bent) - dy) * rear
            short = min(long / math.hypot(dx, dy), 1)  # below 1: too short for the ground, so the paw hangs above it
            dx, dy = dx * short, dy * short
            paw = start[0] + dx, start[1] + dy
            first, second = reach(start, paw, long / 2, long / 2, 1)
            out["arm" + far] = Place(*start, first, self.grow, self.grow)
            out["hand" + far] = out["arm" + far].then(0, 0.55 * self.legs, second)
            out["paw" + far] = Place(*paw, get("turn") - 30 * rear * math.sin(bent), self.grow, self.grow)
        return out


class Crawler(Human):
    """A body on many legs, like a spider. Each leg has two pieces with the lengths `limb` and a high knee between them.

    feet   for each leg, x where it leaves the body, and x where it stands
    least  the smallest angle of the claws, the arms of this body: they never hang lower
    hips   how far below the middle of the body the legs begin
    fan    the share by which the upper pieces of the inner legs are shorter, so that the knees stand apart

    These bodies have more controls: `walk` moves the legs one after another, with steps as long as `stride`; `ground` is
    the share of the time that a leg is on the ground. Without `walk`, the legs step with the near and the far foot.
    `curl` draws the legs in, one after another. `dangles` shows the body from above, hanging on its thread, with half
    of the legs on each side and the foremost ones ahead."""

    def __init__(self, feet, limb, joints=None, least=-360, hips=2, fan=0, **more):
        super().__init__(**more)
        self.feet, self.limb, self.joints, self.least, self.hips = feet, limb, joints or self.joints, least, hips
        self.parents = Human.parents | {f"leg{i}_": "body" for i in range(len(feet))} | {f"shin{i}_": f"leg{i}_" for i in range(len(feet))}
        widest = max(abs(foot - hip) for hip, foot in feet)
        self.thighs = [limb[0] * (1 - fan * (1 - abs(foot - hip) / widest)) for hip, foot in feet]

    def places(self, p):
        p = {**REST, **p}
        get, out = p.get, super().places(p | {claw: max(p[claw], self.least + p["lean"]) for claw in ("near", "far")})
        air, size, (upper, lower) = get("air"), self.grow, self.limb
        down, share = -get("y") - get("lying") * (self.half - self.middle), lambda whole, i, late: min(max(whole * (1 + late * len(self.feet)) - late * i, 0), 1)
        upside = math.cos(math.radians(get("turn"))) < 0
        for i, (hip, foot) in enumerate(self.feet):
            name, side = "foot2" if i % 2 else "foot", math.copysign(1, foot - hip)
            at = out["body"].at(hip, self.hips)
            step_x, step_y = 0.5 * get(name + "_x"), get(name + "_y")
            if "walk" in p:
                turn, ground, stride = (p["walk"] + 0.5 * (i % 2) + i // 2 * 2 / len(self.feet)) % 1, p["ground"], p["stride"] / size
                if turn < ground:
                    step_x, step_y = stride * (0.5 - turn / ground), 0
                else:
                    lifted = (turn - ground) / (1 - ground)
                    step_x, step_y = stride * (lifted * lifted * (3 - 2 * lifted) - 0.5), 20 * math.sin(math.pi * lifted) ** 0.8
            x, y = out["whole"].at(foot + get("x") * max(air, 0.4) + step_x, air * (down if upside else min(down, 0)) - step_y)
            if foot > 60 and get("rear", 0):  # the foremost legs, lifted and spread
                up, far = share(get("rear"), (106 - foot) / 19, 0.1), (upper + lower) * size * 0.86
                angle = math.radians(28 + (106 - foot) * 1.1)
                x, y = x + (at[0] + far * math.cos(angle) - x) * up, y + (at[1] - far * math.sin(angle) - y) * up
            if get("curl"):
                to, drawn_in = out["body"].at(hip * 0.5 + side * 9, self.hips + 42), share(p["curl"], i, 0.1)
                x, y = x + (to[0] - x) * drawn_in, y + (to[1] - y) * drawn_in
            first, second = reach(at, (x, y), self.thighs[i] * size, lower * size, -side)
            if get("dangles"):
                beside, rank = (-1 if i % 2 else 1), sum(other > foot for _, other in self.feet[i % 2 :: 2])
                to, share_ = out["body"].at(hip * 0.5 + 4, -33), get("dangles")
                at = at[0] + (to[0] - at[0]) * share_, at[1] + (to[1] - at[1]) * share_
                first += math.remainder(out["body"].turn() - 90 + beside * (42 + 33 * rank + 22 * get("curl", 0)) - first, 360) * share_
                second += (-beside * (52 + 70 * get("curl", 0)) - second) * share_
            out[f"leg{i}_"] = Place(*at, first, size, size)
            out[f"shin{i}_"] = out[f"leg{i}_"].then(0, self.thighs[i], second)
        return out
