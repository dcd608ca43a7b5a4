"""What happens in the dogs' stories: callers, weather, water and breakages."""
import numpy as np

import dogs
from ambience import Ring, begin_quietly, drop
from dsp import RATE, band, curve, decay, dice, eq, fade, mix, noise, place, room, silence, span, tone, wander
from effects import knock, thup

# Hum, prime, minor third, fifth, nominal and what lies above; the twins close beside hum and nominal make a bell beat.
CHURCH = ((0.5, 0.5, 1), (0.503, 0.25, 1), (1, 0.7, 0.7), (1.189, 0.45, 0.5), (1.5, 0.2, 0.35), (2, 1, 0.45), (2.006, 0.4, 0.4), (3, 0.45, 0.22), (4.1, 0.2, 0.12))
CHINA = ((1, 1), (1.58, 0.7), (2.31, 0.5), (3.2, 0.25))


def door(r):
    """Three knocks on the front door, which rattles a little in its frame."""
    rap = lambda force: mix(0.2, (0, knock(r, 175, force, 0.4)), (0, knock(r, 390, force, 0.6), -5), (0.03, knock(r, 820, force, 0.8), -20))
    return mix(0.9, (0, rap(0.9)), (0.23, rap(0.8)), (0.45, rap(1)))


def village_bell(r):
    """Three strokes on G, from across the fields."""
    stroke = lambda: tone(392, 4, 5, CHURCH, 0.003, r)
    return eq(fade(mix(6, (0, stroke()), (1.2, stroke(), -1.5), (2.4, stroke(), -0.5)), 0, 1.2), (100, -6), (400, 0), (1500, -3), (6000, -20))


def telephone(r):
    """Two gongs and a clapper: ring-ring, twice."""
    x = silence(3.9)
    for start in (0, 0.6, 2, 2.6):
        for i in range(16):
            place(x, tone((1175, 1568)[i % 2], 0.9, 0.8, ((1, 1), (2.32, 0.35), (3.9, 0.1)), 0.0008, r), start + i / 40, r.uniform(0.7, 1))
    return x


def howl(r):
    """Up in one breath, a long waver, and down as the lips close."""
    pitch = [(0, 270), (0.1, 410), (0.22, 445), (0.45, 436), (0.55, 448), (0.7, 398), (0.9, 380), (1, 290)]
    force = [(0, 0), (0.07, 0.7), (0.22, 1), (0.6, 0.85), (0.85, 0.45), (1, 0)]
    mouth = [(0, 0.2), (0.08, 0.75), (0.25, 0.35), (0.7, 0.2), (1, 0.02)]
    return dogs.dull(dogs.voice(2.8, pitch, force, r, 17, mouth, breath=((0, 0.2), (0.2, 0.06), (0.8, 0.08), (1, 0.3)), tilt=-11, shake=0.008))


def splash(r):
    """A large dog meets water: the slap, the wave, and the drops coming down."""
    wave = band(noise(1.2, r, -3), 400, 5200, 9) * curve([(0, 0), (0.02, 1), (0.12, 0.4), (0.25, 0.6), (0.55, 0.14), (1, 0)], span(1.2), True)
    x = mix(1.7, (0, thup(r, 120, 1.2)), (0.01, wave * (0.7 + 0.3 * np.abs(wander(len(wave), r, 45)))), (0.07, dogs.blob(r, 150, 330, 0.13), -5))
    for _ in range(46):
        at, hertz = 0.12 + 1.4 * r.beta(1.4, 2.4), r.uniform(450, 1700)
        place(x, dogs.blob(r, hertz, hertz * 1.6, r.uniform(0.015, 0.04)), at, 0.3 * r.uniform(0.3, 1) * (1 - at / 1.8))
    return x


def fog_horn(r):
    """One long blast on G that sags at its end, and its echo from the far shore."""
    n = span(2.2)
    phase = 2 * np.pi * np.cumsum(curve([(0, 90), (0.07, 98), (0.82, 98), (1, 84)], n, True)) / RATE
    reed = sum(np.sin(k * phase + r.uniform(0, 6.28)) / k**0.8 for k in range(1, 24))
    blast = eq(reed * curve([(0, 0), (0.08, 1), (0.8, 0.9), (1, 0)], n, True), (60, -10), (200, -2), (450, 2), (900, -5), (2500, -26))
    return mix(3.6, (0, blast), (1.1, band(blast, 150, 700), -15))


def crash(r):
    """A cup on a stone floor."""
    shard = lambda hertz, ring: tone(hertz, 0.3, ring, CHINA, 0.0005, r)
    x = mix(1.1, (0, knock(r, 700, 1.5, 0.9)), (0, shard(1760, 0.25)), (0, band(noise(0.12, r), 1500, 7000, 9) * decay(0.12, 0.12), -3))
    for _ in range(20):
        at = 0.02 + 0.7 * r.beta(1, 2.6)
        place(x, shard(r.uniform(1700, 4200), r.uniform(0.05, 0.16)), at, 0.5 * r.uniform(0.3, 1) * (1 - at))
    return x


def thunder(r):
    """Miles away: it rolls and never cracks."""
    n = span(4.5)
    roll = curve([(0, 0), (0.05, 0.9), (0.14, 0.5), (0.26, 1), (0.5, 0.4), (0.62, 0.45), (1, 0)], n, True) * np.exp(wander(n, r, 11, 0.35))
    return eq(noise(4.5, r), (30, -12), (90, 0), (220, -3), (500, -13), (1500, -32), (6000, -60)) * roll


def fire(r):
    """Logs in the grate: a low flutter, and sap that cracks in small clusters."""
    ring = Ring(14, r)
    for _ in range(70):
        at, pan = 14 * r.random(), r.uniform(-0.4, 0.4)
        for _ in range(r.integers(1, 6)):
            ring.add(drop(r, 900, 5000), at + 0.12 * r.random(), pan, -3)
    for _ in range(7):
        ring.add(knock(r, r.uniform(600, 1100), 0.5, 0.9), 14 * r.random(), r.uniform(-0.3, 0.3), -10)
    ring.sound += ring.hush(-15, (40, -14), (130, 0), (400, -8), (1500, -22), (6000, -30), (14000, -46), width=0.5) * (1 + ring.swell(5, 19, 47, depth=0.2))[:, None]
    return ring.sound


def effects():
    """name -> function that makes it"""
    rows = {  # how much of the place is heard (dB), and how long it rings
        'door-knock': (door, -12, 0.35),
        'village-bell': (village_bell, -8, 1.2),
        'telephone': (telephone, -15, 0.3),
        'howl': (howl, -13, 0.7),
        'snore-loud': (lambda r: mix(5.8, (0, dogs.snore(r, 13, 2.8)), (2.8, dogs.snore(r, 13, 3, True), 1)), -17, 0.25),
        'water-splash': (splash, -18, 0.3),
        'fog-horn': (fog_horn, -7, 1.4),
        'cup-crash': (crash, -15, 0.3),
        'thunder': (thunder, -6, 1.2),
    }
    return {name: (lambda name=name, row=row: room(row[0](dice(name)), *row[1:])) for name, row in rows.items()}


def loops():
    return {'fire': lambda: begin_quietly(fire(dice('fire')))}
