"""Turns poses into keyframes: computes where the parts of a figure are, simulates hanging parts such as hair and capes,
and drops the frames that linear interpolation reproduces. Here y points down, the ground is at 0, and angles turn
clockwise."""
import math
from bisect import bisect

FPS = 60  # steps of the simulation per second; moves and files have 30 frames per second


class Place:
    """The position, rotation and scale of a part: an affine transform, stored as a 2 x 3 matrix."""

    __slots__ = ("a", "b", "c", "d", "x", "y")

    def __init__(self, x=0.0, y=0.0, turn=0.0, sx=1.0, sy=1.0):
        r = math.radians(turn)
        sin, cos = math.sin(r), math.cos(r)
        self.a, self.b, self.c, self.d, self.x, self.y = cos * sx, sin * sx, -sin * sy, cos * sy, x, y

    def at(self, x, y):
        return self.a * x + self.c * y + self.x, self.b * x + self.d * y + self.y

    def lowest(self, points):
        """Transforms the points and returns the y of the lowest one."""
        b, d = self.b, self.d
        return max([b * x + d * y for x, y in points]) + self.y

    def then(self, x, y, turn=0.0, sx=1.0, sy=1.0):
        """Returns the place of a child whose position, rotation and scale are given relative to this place."""
        a, b, c, d, made = self.a, self.b, self.c, self.d, Place.__new__(Place)
        made.x, made.y = a * x + c * y + self.x, b * x + d * y + self.y
        if turn:
            r = math.radians(turn)
            sin, cos = math.sin(r), math.cos(r)
            ia, ib, ic, id = cos * sx, sin * sx, -sin * sy, cos * sy
            made.a, made.b, made.c, made.d = a * ia + c * ib, b * ia + d * ib, a * ic + c * id, b * ic + d * id
        else:
            made.a, made.b, made.c, made.d = a * sx, b * sx, c * sy, d * sy
        return made

    def seen(self, other):
        """Converts another place to coordinates relative to this one."""
        a, b, c, d, made = self.a, self.b, self.c, self.d, Place.__new__(Place)
        area, x, y = a * d - b * c, other.x - self.x, other.y - self.y
        made.a, made.b = (d * other.a - c * other.b) / area, (a * other.b - b * other.a) / area
        made.c, made.d = (d * other.c - c * other.d) / area, (a * other.d - b * other.c) / area
        made.x, made.y = (d * x - c * y) / area, (a * y - b * x) / area
        return made

    def turn(self):
        return math.degrees(math.atan2(self.b, self.a))

    def scales(self):
        sx = math.hypot(self.a, self.b)
        return sx, (self.a * self.d - self.b * self.c) / sx


GROUND = 8  # how far below y = 0 things on the ground may reach, because the ground is seen a little from above


def laid(place, edge, lying):
    """Lays a hanging part on the ground if it would go through it: flattens the part and turns it towards the horizon,
    as if seen from above. `edge`: points of its outline. The part keeps at least 66 % of its length, or 30 % if the
    figure has fallen (`lying` = 1)."""
    least = 0.66 - 0.36 * lying
    for _ in range(3):  # repeats, because one step flattens a rotated part only roughly: a Place has no shear
        room, low = GROUND + 5 * lying - place.y, place.lowest(edge) - place.y
        if low <= max(room, 0) + 1 or least == 1:
            break
        flat, r = max(room / low, least), math.radians(place.turn())
        (sx, sy), down, side = place.scales(), (-math.sin(r), math.cos(r) * flat), (math.cos(r), math.sin(r) * flat)
        place, least = Place(place.x, place.y, math.degrees(math.atan2(-down[0], down[1])), sx * math.hypot(*side), sy * math.hypot(*down)), min(least / flat, 1)
    return place


def on_chain(place, edge, size):
    """Keeps a heavy object on a chain above the ground: first shortens the chain, by up to 22, then lets the object
    swing aside. The object is never distorted."""
    sunk = lambda place: place.lowest(edge) - GROUND
    place = solid(place, size)
    place.y -= min(max(sunk(place), 0), 22)
    side = -1 if place.c > 0 else 1
    for _ in range(30):
        if sunk(place) <= 0:
            break
        place = place.then(0, 0, side * 3)
    return place


def solid(place, size):
    """The same place with the scale `size` in both directions, so that nothing is distorted."""
    return Place(place.x, place.y, math.degrees(math.atan2(-place.c, place.d)), size, size)


def flow(keys, t):
    """The value at time t on a smooth curve through keyframes [(time, value)]. The curve never overshoots them."""
    if t <= keys[0][0]:
        return keys[0][1]
    if t >= keys[-1][0]:
        return keys[-1][1]
    i = bisect(keys, (t, math.inf)) - 1
    (t0, v0), (t1, v1) = keys[i], keys[i + 1]
    step = t1 - t0

    def slope(i):
        if i in (0, len(keys) - 1):
            return 0
        before = (keys[i][1] - keys[i - 1][1]) / (keys[i][0] - keys[i - 1][0])
        after = (keys[i + 1][1] - keys[i][1]) / (keys[i + 1][0] - keys[i][0])
        return 0 if before * after <= 0 else 2 * before * after / (before + after)

    s = (t - t0) / step
    a, b = slope(i) * step, slope(i + 1) * step
    return v0 + s * (a + s * (3 * (v1 - v0) - 2 * a - b + s * (2 * (v0 - v1) + a + b)))


def reach(shoulder, hand, upper, lower, bend):
    """Inverse kinematics: returns the angles of a limb with two pieces that bring its end to `hand`: that of the upper
    piece, 0 if it hangs down, and that of the lower piece relative to it. `bend`: the side to which the elbow points,
    -1 or 1. If `hand` is out of reach, the limb points at it."""
    dx, dy = hand[0] - shoulder[0], hand[1] - shoulder[1]
    far = min(max(math.hypot(dx, dy), abs(upper - lower) + 0.5), upper + lower - 0.01)
    towards = math.degrees(math.atan2(-dx, dy))
    inner = math.degrees(math.acos((upper**2 + far**2 - lower**2) / (2 * upper * far)))
    elbow = 180 - math.degrees(math.acos((upper**2 + lower**2 - far**2) / (2 * upper * lower)))
    return towards + bend * inner, -bend * elbow


class Hanging:
    """Something that hangs from a part and swings: hair, a cloak, a scarf, a tail. `rest`: its angle at rest, 0 hanging
    down. `loose`: 0 if it turns with the part, 1 if its weight keeps it hanging down. `stiff`: how fast it swings back.
    Controls of a pose change it: for a thing with the name "tail", `tail` adds to its angle, and `tail_long` lengthens
    it. `iron` things keep their shape and size."""

    def __init__(self, on, x, y, rest=0, loose=0.5, stiff=60, damp=7, drag=0.5, most=70, length=25, iron=False):
        self.iron = iron
        self.on, self.x, self.y, self.rest, self.loose, self.stiff = on, x, y, rest, loose, stiff
        self.damp, self.drag, self.most, self.length = damp, drag, most, length

    def start(self, steps):
        self.angle, self.speed, self.before, self.velocity = None, 0, None, (0, 0)

    def swing(self, places, pose, name):
        holder, wind = places[self.on], pose.get("wind", 0)
        # a fallen figure lies on its cape and hair, so these turn with the body
        loose = self.loose * (1 - pose.get("lying", 0))
        at, own = holder.at(self.x, self.y), math.radians(holder.turn())
        aim = self.rest + math.degrees(math.atan2((1 - loose) * math.sin(own), loose + (1 - loose) * math.cos(own))) + pose.get(name, 0)
        if self.angle is None:
            self.angle, self.before = aim, at
        aim += 360 * round((self.angle - aim) / 360)
        v = ((at[0] - self.before[0]) * FPS, (at[1] - self.before[1]) * FPS)
        push = (v[0] - self.velocity[0]) * FPS, (v[1] - self.velocity[1]) * FPS
        self.before, self.velocity = at, v
        for _ in range(3):
            r = math.radians(self.angle)
            side = (-math.cos(r), -math.sin(r))  # the direction in which the tip moves when the angle grows
            air = (v[0] + wind) * side[0] + v[1] * side[1]
            inert = min(max(push[0] * side[0] + push[1] * side[1], -9000), 9000)
            force = self.stiff * (aim - self.angle) - self.damp * self.speed
            force -= self.drag * 30 * air / self.length * 10 + inert / self.length * 1.2
            self.speed += force / FPS / 3
            self.angle += self.speed / FPS / 3
            if abs(self.angle - aim) > self.most:
                self.angle = aim + math.copysign(self.most, self.angle - aim)
                self.speed *= 0.3
        size = math.prod(holder.scales()) ** 0.5
        return Place(*at, self.angle, size, size * (1 + pose.get(name + "_long", 0)))


class Floating:
    """Something that hovers beside a part, bobs up and down, and follows with a delay. It bobs `rounds` times in 72
    frames; in a loop this is adjusted, so that it bobs a whole number of times. `sent`: how far it flies to the target
    and back in an attack. `leaves`: what it does when the figure falls: flies off by this distance, "drops" to the
    ground or "fades". In a pose, the control with its name enlarges it, and those with _x and _y move it forward and
    up. `looks`: it always flies head first."""

    def __init__(self, on, x, y, bob=3, late=0.0, turn=0, sway=5, rounds=1, size=1.0, follow=0.14, sent=(0, 0), leaves=(0, -70), looks=False):
        self.on, self.x, self.y, self.bob, self.late, self.turn, self.sway, self.rounds = on, x, y, bob, late, turn, sway, rounds
        self.size, self.follow, self.sent, self.leaves, self.looks = size, follow, sent, leaves, looks

    def start(self, steps):
        """Prepares for a new move. `steps`: the length of the move if it is a loop, otherwise 0."""
        self.at, self.step, self.ahead = None, 0, None
        usual = 72 * FPS / 30
        self.speed = round(steps / usual * self.rounds) / steps if steps else self.rounds / usual

    def swing(self, places, pose, name):
        x, y = places[self.on].x + self.x, places[self.on].y + self.y
        if self.at is None:
            self.at = x, y
        self.at = self.at[0] + (x - pose.get("wind", 0) * 0.03 - self.at[0]) * self.follow, self.at[1] + (y - self.at[1]) * self.follow
        self.step += 1
        phase = 2 * math.pi * (self.step * self.speed + self.late)
        x, y, turn = self.at[0] + self.sway * 0.4 * math.sin(phase), self.at[1] + self.bob * math.cos(phase), self.turn + self.sway * math.cos(phase)
        sent, gone, size = pose.get("sent", 0), pose.get("gone", 0), self.size + pose.get(name, 0)
        x, y = x + self.sent[0] * sent + pose.get(name + "_x", 0), y + self.sent[1] * sent - pose.get(name + "_y", 0)
        if gone and self.leaves == "drops":
            fall = min(gone * 1.6, 1)
            y += (-7 - y) * fall * fall - 14 * math.sin(math.pi * max(gone * 1.6 - 1, 0) / 0.6)
            turn += 160 * fall
        elif self.leaves == "fades":
            size *= fading(gone)
        elif gone and self.leaves:
            x, y, size = x + self.leaves[0] * gone**1.6, y + self.leaves[1] * gone**1.6, size * max(1 - gone**4, 0.02)
        ahead = x - self.at[0] - self.sway * 0.4 * math.sin(phase)
        back = self.looks and self.ahead is not None and ahead < self.ahead - 1
        self.ahead = ahead
        return Place(x, y, turn, -size if back else size, size)


def fading(gone):
    """The size, as a share, of the mist around a falling figure. `gone`: from 0 to 1 during the fall. The mist shrinks
    to nearly nothing before its picture is hidden."""
    return max(1 - gone * 12, 0.02)


class Clinging:
    """The mist around the shoulders of a foe. It follows them with a delay, which is shorter in loops, because the
    shoulders of a running figure move to and fro."""

    def __init__(self, on, x, y):
        self.on, self.x, self.y = on, x, y

    def start(self, steps):
        self.at, self.step, self.speed = None, 0, (round(steps / 144) or 1) / steps if steps else 1 / 144
        self.follow = 0.85 if steps else 0.55

    def swing(self, places, pose, name):
        aim = places[self.on].at(self.x, self.y)
        self.at = self.at or aim
        # the mist stays within 14 of the shoulders
        self.at = tuple(min(max(at + (to - at) * self.follow, to - 14), to + 14) for at, to in zip(self.at, aim))
        self.step += 1
        phase = 2 * math.pi * self.step * self.speed
        back = max(min((aim[0] - self.at[0]) * 1.6 + pose.get("wind", 0) * 0.03, 20), -20)
        left = fading(pose.get("gone", 0))
        return Place(self.at[0] - back * 0.3 + 1.6 * math.sin(phase), self.at[1] + 3 * math.cos(phase), back * -0.3, (1 + abs(back) * 0.006) * left, left)


class Pinned:
    """A piece that is fixed to a part and can fall off. Controls of a pose change it: for a piece with the name "hat",
    `hat_x` and `hat_y` move it forward and up, `hat_t` turns it, and `hat_lost`, from 0 to 1, drops it to the ground at
    x = `lies`. `hard` pieces keep their shape when the part is squashed."""

    def __init__(self, on, x, y, hard=False, lies=0):
        self.on, self.x, self.y, self.hard, self.lies = on, x, y, hard, lies

    def start(self, steps):
        pass

    def swing(self, places, pose, name):
        by = lambda which: pose.get(name + which, 0)
        place = places[self.on].then(self.x + by("_x"), self.y - by("_y"), by("_t"))
        size, lost = math.prod(place.scales()) ** 0.5, by("_lost")
        if lost:
            return Place(place.x + (self.lies - place.x) * lost, place.y * (1 - lost * lost) - 40 * math.sin(math.pi * lost), place.turn() * (1 - lost), size, size)
        return Place(place.x, place.y, place.turn(), size, size) if self.hard else place


class Linking:
    """A chain from a part to the point `at` on the hanging thing `to`. `long`: the length of its picture, which is
    compressed when the two ends come closer."""

    def __init__(self, on, x, y, to, at, long):
        self.on, self.x, self.y, self.to, self.at, self.long = on, x, y, to, at, long

    def start(self, steps):
        pass

    def swing(self, places, pose, name):
        x, y = places[self.on].at(self.x, self.y)
        end = places[self.to].at(*self.at)
        return Place(x, y, math.degrees(math.atan2(x - end[0], end[1] - y)), 1, math.dist((x, y), end) / self.long)


class Winding:
    """Something that turns on a shaft, seen from the side, such as a wind-up key. Its angle is the control of the pose
    that has the same name as the thing."""

    def __init__(self, on, x, y, turn=0):
        self.on, self.x, self.y, self.turn = on, x, y, turn

    def start(self, steps):
        pass

    def swing(self, places, pose, name):
        return places[self.on].then(self.x, self.y, self.turn, 1, max(abs(math.cos(math.radians(pose.get(name, 0)))), 0.36))


class Beating:
    """Wings that open and close. `closed`: factors for their width and height when they are closed. A beat takes
    `frames` frames in loops and half of that in other moves; `late`: a delay in frames. The control of the pose that
    has the same name as the wings folds them. Wings that beat up and down are never shown edge-on, because they would
    be a line."""

    def __init__(self, on, x, y, frames=8, closed=(0.35, 1), late=0):
        self.on, self.x, self.y, self.frames, self.closed, self.late = on, x, y, frames, closed, late

    def start(self, steps):
        """Lets each beat of the wings take a whole number of frames, so that the animation needs few keyframes."""
        self.step, self.length = 0, steps * 30 // FPS
        self.half = self.length / max(round(self.length / self.frames), 1) / 2 if steps else max(self.frames // 4, 2)

    def swing(self, places, pose, name):
        frame = self.step * 30 // FPS + self.late
        frame, self.step = frame % self.length if self.length else frame, self.step + 1
        turned = math.ceil((frame + 0.5) / self.half) - 1
        since, until = (math.floor(i * self.half + 0.5) for i in (turned, turned + 1))
        shut = (frame - since) / (until - since)
        shut = max(1 - shut if turned % 2 else shut, pose.get(name, 0))
        sizes = [1 + (share - 1) * shut for share in self.closed]
        if min(self.closed) < 0:
            sizes = [math.copysign(max(abs(size), 0.3), size) for size in sizes]
        return places[self.on].then(self.x, self.y, 0, *sizes)


class Dripping:
    """A drop that falls to the ground from a point on a part, again and again while the pose's control `pours` is 1.
    `late`: a delay in frames, so that several drops fall one after another."""

    def __init__(self, on, x, y, late=0):
        self.on, self.x, self.y, self.late = on, x, y, late

    def start(self, steps):
        self.step, self.since, self.at = 0, 0, None

    def swing(self, places, pose, name):
        self.step += 1
        fallen = (self.step * 30 / FPS - self.late) % 12
        if fallen < self.since:
            self.at = places[self.on].at(self.x, self.y) if pose.get("pours", 0) > 0.5 else None
        self.since = fallen
        if self.at:
            x, y = self.at[0] + 2.2 * fallen, self.at[1] + (0.65 * fallen - 1.8) * fallen
            if y < -3:
                return Place(x, y)
        return places[self.on].then(self.x, self.y, 0, 0.004, 0.004)


class Trail:
    """The trail of a swung blade, an arc around the shoulder with its bright end at the tip of the blade. `shoulder`:
    the name of the upper arm; `held`: that of the blade; `tip`: the point at its end. The pose's control `cut` is the
    direction of the swing, 1 or -1, while a blow lands, otherwise 0."""

    on = None

    def __init__(self, shoulder, held, tip):
        self.shoulder, self.held, self.tip = shoulder, held, tip

    def start(self, steps):
        pass

    def swing(self, places, pose, name):
        if not pose.get("cut"):
            return Place()
        x, y = places[self.shoulder].x, places[self.shoulder].y
        to = places[self.held].at(*self.tip)
        far, turn, side = math.dist((x, y), to) / 60, math.atan2(to[1] - y, to[0] - x), pose["cut"]
        flat = 1  # below 1 for a low swing, whose trail would go through the ground
        for back in range(10, 151, 10):
            along, across = (60 * far * part(math.radians(back)) for part in (math.cos, math.sin))
            down = -side * across * math.cos(turn)
            if down > 1:
                flat = min(flat, max((8 - y - along * math.sin(turn)) / down, 0.3))
        return Place(x, y, math.degrees(turn), far, side * far * flat)


class Swelling:
    """A piece that is fixed to a part and can grow. The control of the pose that has the same name as the piece
    enlarges it."""

    def __init__(self, on, x, y, turn=0, size=1.0):
        self.on, self.x, self.y, self.turn, self.size = on, x, y, turn, size

    def start(self, steps):
        pass

    def swing(self, places, pose, name):
        size = max(self.size + pose.get(name, 0), 0.004)
        return places[self.on].then(self.x, self.y, self.turn, size, size)


def thin(values, slack):
    """Reduces keyframes: returns the frames to keep, so that linear interpolation between them differs from `values`, a
    list of numbers for each frame, by at most `slack`."""
    kept, spans, lines = {0, len(values) - 1}, [(0, len(values) - 1)], list(zip(*values))
    while spans:
        a, b = spans.pop()
        if b - a < 2:
            continue
        shares = [(i - a) / (b - a) for i in range(a + 1, b)]
        misses = []  # for each of `lines`, the error of the interpolation in every frame
        for line in lines:
            p, way = line[a], line[b] - line[a]
            misses.append([abs(v - (p + way * s)) for v, s in zip(line[a + 1 : b], shares)])
        misses = list(map(max, *misses)) if len(misses) > 1 else misses[0]
        worst = max(misses)
        if worst > slack:
            at = a + 1 + misses.index(worst)
            kept.add(at)
            spans += [(a, at), (at, b)]
    return sorted(kept)
