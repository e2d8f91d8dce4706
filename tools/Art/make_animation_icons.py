#!/usr/bin/env python3
"""Draws the picture of each winning animation for the collection. Python 3 standard library only.

160 x 100 units, to be shown on felt. Recipes count from the middle, with y upwards; angles are degrees, anticlockwise.
Run it in the repository's root, after `tools/Content animations`, whose drawings and curves it reads.
"""
import itertools, json, math, os, random, re

FOLDER, SOURCES, SUITS = 'content/art/animations', 'content/animations', 'content/art/cards/suits'
PAPER, EDGE, RED, BLACK, BACK, GOLD = '#FBF8F0', '#8E9A92', '#C4252D', '#1C2530', '#35548F', '#F7CE70'
PIP = .46  # heights of a card
SPARKS = [GOLD, '#EE5A57', '#FFFFFF', '#9DC4EE', '#F0A0D0']


def towards(angle, length=1):
    return length * math.cos(math.radians(angle)), length * math.sin(math.radians(angle))


def read_suit(letter):
    """The outline's commands, each with its points, which reach from -0.5 to 0.5 with y downwards."""
    with open(f'{SUITS}/{letter}.svg') as file:
        commands = re.findall(r'([MLC])([^MLCZ]+)', re.search(r' d="(.*?)"', file.read())[1])
    numbers = [(command, [float(number) / 100 for number in re.findall(r'-?[\d.]+', values)]) for command, values in commands]
    return [(command, list(zip(values[::2], values[1::2]))) for command, values in numbers]


PIPS = [(read_suit(letter), color) for letter, color in zip('shcd', [BLACK, RED, BLACK, RED])]
pips = itertools.cycle(PIPS)


def shape(points, fill, edge=None):
    data = 'M' + 'L'.join(f'{80 + x:.1f} {50 - y:.1f}' for x, y in points) + 'Z'
    line = f' stroke="{edge}" stroke-width="0.4" stroke-linejoin="round"' if edge else ''
    return f'<path d="{data}" fill="{fill}"{line}/>'


def card(x, y, height=18, turn=0, narrow=1, back=False):
    """A face has one pip. The four suits follow each other."""
    cos, sin = towards(turn)

    def place(points):
        own = [(u * narrow * height, v * height) for u, v in points]
        return [(x + u * cos - v * sin, y + u * sin + v * cos) for u, v in own]

    outline = [(-.29, .5), (.29, .5), (.335, .455), (.335, -.455), (.29, -.5), (-.29, -.5), (-.335, -.455), (-.335, .455)]
    if back:
        return shape(place(outline), BACK, PAPER)
    suit, color = next(pips)
    data = ''.join(command + ' '.join(f'{80 + u:.2f} {50 - v:.2f}' for u, v in place([(PIP * u, -PIP * v) for u, v in points])) for command, points in suit)
    return shape(place(outline), PAPER, EDGE) + f'<path d="{data}Z" fill="{color}"/>'


def along(corners, gap=7, height=15):
    return [card(x + (u - x) * i / count, y + (v - y) * i / count, height)
            for (x, y), (u, v) in zip(corners, corners[1:])
            for count in [round(math.hypot(u - x, v - y) / gap)] for i in range(count)]


def polygon(sides, step=1, height=14):
    corners = [towards(90 + 360 * i * step / sides, 41) for i in range(sides + 1)]
    middle = (max(y for _, y in corners) + min(y for _, y in corners)) / 2
    return along([(x, y - middle) for x, y in corners], height=height)


def ring(x, y, radius, count, height, first=0, spread=360):
    return [card(x + towards(a + 90, radius)[0], y + towards(a + 90, radius)[1], height, a)
            for a in (first + spread * i / count for i in range(count))]


def grid(columns, rows, y, height=12, missing=()):
    return [card((c - (columns - 1) / 2) * height * .85, y - r * height * 1.2, height)
            for r in range(rows) for c in range(columns) if (r, c) not in missing]


def swarm(count, size):
    return [card(x, y, size(x, y)) for x, y in ((random.uniform(-68, 68), random.uniform(-38, 38)) for _ in range(count))]


def bounces(x, y, way, up, count, height=17):
    cards = []
    for _ in range(count):
        cards.append(card(x, y, height))
        x, y, up = x + way, y + up, up - 1.5
        if y < -38:
            y, up = -38, -.8 * up
    return cards


def castle(burst=0):
    slots = [((c - 3) * (11 if r < 2 else 8), 38 - 16 * min(r, 2) - 11 * max(r - 2, 0)) for c in range(7) for r in range(c % 2, 7)]
    return [card(x + burst * random.uniform(0, .9) * x, y - burst * random.uniform(0, 5), 16, burst * random.uniform(-30, 30)) for x, y in slots]


def cylinder(inside):
    columns = [(-66, .45), (-33, .85), (33, .85), (66, .45), (0, 1)]
    if inside:
        return [card(a * .95, r * h, h - 1, narrow=1.05) for a, _ in columns for h in [30 + abs(a) / 5] for r in (-.5, .5)]
    return [card(towards(90 - a, 30)[0], r * 22 - 3 * n + 2, 21.5, narrow=n) for a, n in columns for r in (-1.5, -.5, .5, 1.5)]


def spider():
    cards = []
    for side in (-1, 1):
        for x, y, reach, drop in [(11, 22, 50, 14), (10, 12, 42, 26), (8, 2, 30, 36), (5, -10, 16, 30)]:
            for t in (i / 7 for i in range(1, 8)):
                rise = 2 * t * (1 - t) * 30 - t * t * drop
                slope = math.degrees(math.atan2(60 * (1 - 2 * t) - 2 * t * drop, reach))
                cards.append(card(side * (x + reach * t), y + rise, 11, side * (slope - 90)))
    return cards + [card(x, y, 17) for x, y in [(-6, 24), (6, 24), (-11, 12), (11, 12), (0, 12), (-6, 0), (6, 0), (0, -12)]]


def house():
    return [part for row in range(3) for c in range(3 - row) for x, y in [((c - (2 - row) / 2) * 33, -42 + row * 29)]
            for part in (card(x - 8, y + 14, 32, -30, .3), card(x + 8, y + 14, 32, 30, .3), card(x, y, 32, 90, .16, back=True))]


def globe():
    return [card(44 * wide * towards(90 - a)[0], 41 * towards(latitude)[1], 21 * max(wide, .5), a * towards(latitude)[1] * .9, towards(a)[0] * min(1, wide + .25))
            for latitude in (-74, 74, -46, 46, -15, 15) for wide in [towards(latitude)[0]] for a in (-66, 66, -42, 42, -14, 14)]


def fitted(cards):
    """Places, heights and turns, brought to the picture's size."""
    xs, ys = [c[0] for c in cards], [c[1] for c in cards]
    scale = min(130 / (max(xs) - min(xs)), 82 / (max(ys) - min(ys)))
    x, y = (max(xs) + min(xs)) / 2, (max(ys) + min(ys)) / 2
    return [card((u - x) * scale, (v - y) * scale, height * scale, turn) for u, v, height, turn in cards]


def source(name):
    with open(f'{SOURCES}/{name}') as file:
        return file.read()


def picture(name):
    matrices = [list(map(float, numbers.split(','))) for numbers in re.findall(r'matrix\((.*?)\)', source(f'pictures/{name}.svg'))]
    return fitted([(e, -f, 64 * math.hypot(a, b), -math.degrees(math.atan2(b, a))) for a, b, _, _, e, f in matrices])


def curve(name, every, turns=True):
    points = [(float(x), -float(y)) for x, y in re.findall(r'C \S+ \S+ ([-\d.]+),([-\d.]+)', source(f'paths/{name}.svg'))]
    return fitted([(x, y, 64, turns * (math.degrees(math.atan2(v - y, u - x)) - 90)) for (x, y), (u, v) in zip(points, points[1:] + points)][::every])


def butterfly(x, y, size, turn):
    """The model at rest. Each of its cards has eight corners, of which the first four are the front."""
    corners, cards = json.loads(source('rigged/butterfly.json'))['Corners'], []
    for top, _, bottom, opposite in (corners[i:i + 4] for i in range(0, len(corners), 8)):
        middle = complex(top[0] + opposite[0], top[1] + opposite[1]) / 2 * complex(*towards(turn, size))
        up = complex(top[0] - bottom[0], top[1] - bottom[1])
        cards.append(card(x + middle.real, y + middle.imag, abs(up) * size, turn + math.degrees(math.atan2(up.imag, up.real)) - 90, back=top[3:5] == [0, 0]))
    return cards


def spark(x, y, size, color, turn=45):
    return shape([(x + u, y + v) for u, v in (towards(turn + 90 * i, size) for i in range(4))], color)


def shell(x, y, radius, color):
    return [spark(x + u, y + v, 2.8 * share, color, 0) for share in (.45, .72, 1) for i in range(14) for u, v in [towards(360 * i / 14, radius * share)]]


RECIPES = {
    'Spider': spider,
    'PathZ': lambda: along([(-36, 36), (36, 36), (-36, -36), (43, -36)]),
    'PathEight': lambda: along([(0, 40), (-22, 26), (22, -26), (0, -40), (-22, -26), (22, 26), (0, 40)], height=14),
    'PathSquare': lambda: along([(-62, 36), (62, 36), (62, -36), (-62, -36), (-62, 36)], gap=9, height=17),
    'Star': lambda: polygon(5, 2, 12),
    'Fans': lambda: [c for x in (-40, 40) for y in (18, -26) for c in ring(x, y, 11, 9, 24, 80, -180)],
    'Triangle': lambda: polygon(3),
    'Flag': lambda: [card((c - 4.5) * 14, (r - 1.5) * 19 + 7 * math.sin(c * .8), 19) for r in range(4) for c in range(10)],
    'Gears': lambda: ring(-32, 6, 25, 13, 21) + ring(34, -12, 22, 11, 19, 16),
    'FallDown': lambda: [card((c - 4.5) * 14, 38 - random.random() * r * 38, 18) for c in range(10) for r in range(3)],
    'Bounce': lambda: bounces(56, 36, -3.3, -1, 36)[::3],
    'SimpleCastle': castle,
    'Hexagon': lambda: polygon(6),
    'NestedCircles': lambda: ring(0, 0, 39, 22, 16) + ring(0, 0, 21, 12, 15),
    'FallZigZag': lambda: along([(-45, 38), (45, 16), (-45, -10), (58, -42)], gap=15, height=18),
    'BounceTrails': lambda: bounces(62, 36, -3.3, -1, 39) + bounces(62, 18, -2, -2, 30),
    'Heart': lambda: picture('heart'),
    'PacMan': lambda: [card(x, y, 11) for y in (32, 0, -32) for x in range(-56, 57, 28) if y > 0 or y == 0 and x > -10] + [card(-34, -9, 30, 62), card(-34, 9, 30, 118)],
    'SevenPointStar': lambda: polygon(7, 2, 9),
    'SquareZoomIn': lambda: [c for s in (.2, .55, 1) for c in along([(-64 * s, 38 * s), (64 * s, 38 * s), (64 * s, -38 * s), (-64 * s, -38 * s), (-64 * s, 38 * s)], 4 + 7 * s, 4 + 12 * s)],
    'OutsideCylinder': lambda: cylinder(inside=False),
    'Spiral': lambda: curve('spiral', 2),
    'BouncingBalls': lambda: ring(-44, -20, 16, 13, 17) + ring(4, 20, 16, 13, 17) + ring(48, -14, 16, 13, 17),
    'SpaceInvaders': lambda: grid(8, 3, 38, missing=[(2, 2), (2, 3), (2, 6), (1, 3)]) + [card(-5, y, 4) for y in (-16, -4)] + [card(-5, -38, 20, 90), card(-5, -34, 20)],
    'RandomPoints': lambda: swarm(26, lambda x, y: 18),
    'InsideCylinder': lambda: cylinder(inside=True),
    'Crown': lambda: picture('crown'),
    'BounceTrailsSeparate': lambda: [c for side in (-1, 1) for c in bounces(side * 7, -10, side * 2.4, 11, 26)],
    'Globe': globe,
    'Breakout': lambda: grid(10, 2, 38, missing=[(1, 5), (1, 6), (1, 2)]) + [card(12, -4, 12, 90), card(-8, -36, 26, 90)],
    'RandomZoomOut': lambda: swarm(44, lambda x, y: 3 + math.hypot(x, y) / 4),
    'HouseOfCards': house,
    'Spade': lambda: picture('spade'),
    'Wave': lambda: curve('wave', 1, turns=False),
    'Fireworks': lambda: shell(-42, -10, 28, SPARKS[1]) + shell(8, 16, 30, GOLD) + shell(50, -20, 23, SPARKS[3]),
    'CastleCollapse': lambda: castle(burst=1) + ring(58, -28, 0, 6, 19, spread=180),
    'Butterfly': lambda: butterfly(0, -3, 43, 0),
    'Butterflies': lambda: butterfly(-38, -8, 28, 16) + butterfly(38, 8, 28, -16),
    'Infinity': lambda: curve('infinity', 1),
    'Pyramid': lambda: [card((c - row / 2) * 16, 34 - row * 22.5, 22) for row in range(4) for c in range(row + 1)] + [card(13 + 9.5 * row, 34 - row * 21.5, 22, 20, .55, True) for row in range(4)],
    'Cup': lambda: picture('cup'),
    'Confetti': lambda: [spark(random.uniform(-74, 74), random.uniform(-45, 45), random.uniform(2, 3.6), SPARKS[i % 5], 23 * i) for i in range(110)],
}

if __name__ == '__main__':
    os.makedirs(FOLDER, exist_ok=True)
    for name, draw in RECIPES.items():
        random.seed(name)
        pips = itertools.cycle(PIPS)
        with open(f'{FOLDER}/KDR_WA_{name}.svg', 'w') as file:
            file.write(f'<svg xmlns="http://www.w3.org/2000/svg" width="160" height="100" viewBox="0 0 160 100">{"".join(draw())}</svg>\n')
