"""The size of each coloured piece of an effect: the length of the sides of its square picture, in design units."""
WIDTHS = {
    "flame": 64, "blaze": 130, "fireball": 80, "ember": 30, "shard": 76, "flake": 44, "frost": 60, "blot": 150, "splat": 44, "inkdrop": 30,
    "leaf": 52, "petal": 28, "vine": 90, "bloom": 48, "grit": 44, "wisp": 70, "claw": 150, "star": 50, "bigstar": 140,
    "nostar": 140, "rock": 56, "pebble": 28, "candy": 56, "syrup": 90, "pin": 80, "stitch": 44, "bolt": 170, "bubble": 48, "soap": 48,
    "poison": 30, "drop": 30, "crown": 110, "billow": 210, "blood": 28, "heart": 44, "snore": 40, "bars": 130, "lock": 40, "muzzle": 52,
    "what": 52, "jar": 60, "cracker": 52, "bee": 40, "parcel": 60, "feather": 70, "shield": 60, "chevron": 44, "corner": 64, "dome": 170,
    "block": 156, "ghost": 44, "hand": 110, "sheep": 140,
}
