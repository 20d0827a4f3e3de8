"""The clouds of all outdoor pictures. Each is one mass that is lit along its top and fades out at the bottom."""
import math

from pen import *


def billow(x, y, wide, high, lobes, peak):
    """The outline of a cloud: round lobes above a flat lower edge at y. `lobes`: (size, height, flatness) of each lobe,
    from 0 to 1. `peak`: where the cloud is highest, from -1 (its left end) to 1 (its right end)."""
    sizes = [(0.22 + size * size) * (0.5 + math.sin(math.pi * (i + 0.5) / len(lobes))) for i, (size, _, _) in enumerate(lobes)]
    edge, at = [(x - wide, y)], -1
    for (_, rise, _), size in zip(lobes[:-1], sizes):
        at += 2 * size / sum(sizes)
        far = min(1, (at - peak) / (1 - peak) if at > peak else (peak - at) / (1 + peak))
        edge.append((x + wide * at, y - high * (0.74 + 0.2 * rise) * (0.62 * (1 - far ** 2.2) + 0.38 * (1 - far) ** 0.8)))
    edge.append((x + wide, y))
    arcs = ""
    for a, b, (_, _, flat) in zip(edge, edge[1:], lobes):
        r = num(math.dist(a, b) * (0.52 + 0.1 * flat))
        arcs += f"A{r} {r} 0 0 1 {num(b[0])} {num(b[1])} "
    return f"M{num(x - wide)} {num(y)} {arcs}Q{num(x)} {num(y + high * 0.1)} {num(x - wide)} {num(y)} Z"


def mass(d, x, y, wide, high, lobes, peak, *tones, **given):
    return d.path(billow(x, y, wide, high, lobes, peak), fill=d.fade(*tones, box=(0, y - high, 0, y + high * 0.08)), **given)


def some_lobes(rng, count):
    return [(rng.random(), rng.random(), rng.random()) for _ in range(count)]


def cumulus(d, rng, x, y, wide, high, foot, body, lit):
    """A single cloud: one mass with two lower ones in front. `wide` is half its width."""
    lobes = some_lobes(rng, max(9, round(wide / high * 6)))
    below = (0.55, body), (0.86, mix(body, foot, 0.8)), (1, foot, 0)
    peak = 0.8 * lobes[0][2] - 0.4
    side = math.copysign(wide, peak)
    # the second mass covers the first one except for a bright rim along the top
    mass(d, x, y, wide, high, lobes, peak, (0, mix(lit, "#ffffff", 0.35)), *below)
    mass(d, x, y, wide, high, lobes, peak, (0, lit), *below, transform=f"translate({num(high * 0.012 + 0.5)} {num(high * 0.016 + 0.7)})")
    mass(d, x - side * 0.34, y, wide * 0.62, high * 0.62, lobes[1::2], math.copysign(0.3, peak), (0, mix(body, lit, 0.7)), *below)
    mass(d, x + side * 0.42, y, wide * 0.54, high * 0.46, lobes[::2], math.copysign(0.2, -peak), (0, mix(body, lit, 0.6)), *below)


def bank(d, rng, left, right, y, size, tones, depth=90):
    """A bank of clouds from `left` to `right`: two rows that merge into one surface at the bottom. `tones`: the colours
    of the lit tops, the body and the shaded bottom."""
    lit, body, deep = tones
    under = mix(body, deep, 0.5)
    d.box(left - size, y + size * 0.2, right - left + 2 * size, depth + 200, fill=d.fade((0, body), (1, deep), box=(0, y - size, 0, y + depth * 0.6)))
    for lower, top, thick in ((0, lit, 1), (0.55, mix(body, lit, 0.6), 0.35)):
        x = left - size * rng.random()
        while x < right + size:
            wide, high = size * rng.uniform(1.2, 2.6), size * rng.uniform(1.1, 1.75)
            mass(d, x, y + size * (0.75 + lower), wide, high, some_lobes(rng, round(wide / size * 4)), rng.uniform(-0.4, 0.4), (0, top), (0.4, body), (0.72, under, thick), (1, under, 0))
            x += wide * rng.uniform(0.9, 1.3)
    return d
