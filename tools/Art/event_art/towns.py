"""The houses by which one town differs from another. Like all props they stand on (0, 0), at most 100 wide and 100 high."""
from .pen import *

PROPS = Gallery()
prop = PROPS.add


def panes(colour, across, down, wide, high):
    return [box(colour, x - wide / 2, y, wide, high, 1) for x in across for y in down]


def tower(wall, half, top, glass):
    """Steps back twice."""
    return [line(SLATE, 1.6, f'M0 {top}V{top - 14}'),
            shaded(box(wall, -half * 0.45, top - 5, half * 0.9, 12), box(wall, -half * 0.75, top + 4, half * 1.5, 18),
                   box(wall, -half, top + 20, half * 2, -top - 20), x=half * 0.4),
            panes(glass, (-half * 0.55, 0, half * 0.55), range(top + 25, -14, 9), half * 0.3, 5),
            panes(glass, (-half * 0.3, half * 0.3), [top + 9], half * 0.3, 6), box(COAL, -5, -9, 10, 9)]


def palazzo(wall):
    return [shaded(box(wall, -34, -62, 68, 62), x=22), poly(BRICK, -38, -61, -30, -73, 30, -73, 38, -61), box(CREAM, -35, -37, 70, 3),
            both(poly(wall, 20, -73, 20, -80, 17, -86, 28, -86, 25, -80, 25, -73)),
            [[arch(CREAM, x, -57, 11, 19), arch(NAVY, x, -55, 7, 17)] for x in (-22, -7.5, 7.5, 22)],
            arch(CREAM, 0, -27, 21, 27), arch(TEAL, 0, -24, 15, 24), both(arch(NAVY, 22, -26, 8, 14))]


def mansard(wall, awning):
    return [both(box(BRICK, 18, -84, 6, 10)), shaded(box(wall, -35, -60, 70, 60), x=24), twin(SLATE, 'M0 -78H29L37 -59H0'),
            [arch(WHITE, x, -73, 7, 10) for x in (-19, 0, 19)], panes(SKY, (-22, -7.5, 7.5, 22), (-55, -39), 7, 11),
            line(COAL, 1.4, 'M-33 -44H33M-33 -28H33'), box(NAVY, -29, -17, 58, 17),
            painted(poly(WHITE, -31, -23, 31, -23, 34, -14, -34, -14), [box(awning, x, -30, 6, 20) for x in range(-33, 33, 12)])]


def terrace(wall, doors):
    def one(x, door):
        return at(x, 0, [box(wall, 9, -72, 10, 14), panes(TAN, (11.5, 16.5), [-77], 3, 5), shaded(box(wall, -21, -50, 42, 50), x=17),
                         box(SLATE, -22, -62, 44, 13), box(CREAM, -21, -25, 42, 2), panes(WHITE, (-10, 8), [-44], 9, 13),
                         box(WHITE, 2, -19, 12, 12, 1), arch(WHITE, -10, -22, 14, 22), arch(door, -10, -20, 10, 20)])
    return [one(-21, doors[0]), one(21, doors[1])]


def gabled(wall):
    steps = 'M0 -90H6V-82H12V-73H17V-64H22V0H0'
    return [twin(wall, steps), disc(WHITE, 0, -72, 4), panes(WHITE, (-12, 0, 12), (-58, -44, -30), 7, 9), arch(NAVY, 0, -16, 11, 16)]


def painted_lady(wall, trim):
    return [shaded(poly(wall, -25, 0, -25, -62, 0, -86, 25, -62, 25, 0), x=15), line(WHITE, 4, 'M-29 -60L0 -88L29 -60'),
            disc(WHITE, 0, -69, 5), box(WHITE, -22, -56, 26, 46, 3), panes(SKY, (-16, -9, -2), (-52, -30), 5, 14),
            box(trim, -23, -36, 28, 3), box(WHITE, 10, -52, 9, 14, 1), arch(trim, 14, -27, 11, 21), box(STONE, 6, -6, 17, 6)]


PROPS.update({
    'stone-tower': lambda: tower(SAND, 21, -84, NAVY), 'glass-tower': lambda: tower(BLUE, 18, -84, AQUA),
    'brick-tower': lambda: tower(BRICK, 25, -66, YELLOW),
    'rose-palazzo': lambda: palazzo(CORAL), 'ochre-palazzo': lambda: palazzo(GOLD), 'pale-palazzo': lambda: palazzo(PINK),
    'mansard': lambda: mansard(CREAM, RED), 'corner-cafe': lambda: mansard(SAND, PINE),
    'brick-terrace': lambda: terrace(BRICK, (NAVY, PINE)), 'white-terrace': lambda: terrace(MIST, (RED, COAL)),
    'red-gable': lambda: gabled(RED), 'yellow-gable': lambda: gabled(GOLD), 'blue-gable': lambda: gabled(BLUE),
    'lilac-lady': lambda: painted_lady(LILAC, PURPLE), 'mint-lady': lambda: painted_lady(AQUA, TEAL),
    'yellow-lady': lambda: painted_lady(YELLOW, CORAL),
})


@prop
def fountain():
    return [line(AQUA, 3, 'M0 -44Q-16 -68 -26 -24M0 -44Q16 -68 26 -24'), twin(STONE, 'M0 -44H3L5 -14H0'),
            twin(MIST, 'M0 -38H16Q12 -29 0 -29'), oval(SKY, 0, -15, 34, 5), twin(MIST, 'M0 -12Q24 -12 38 -16L33 0H0')]


@prop
def call_box():
    return [shaded(arch(RED, 0, -76, 34, 76), x=10), box(WHITE, -10, -62, 20, 4), panes(MIST, (-6, 3), (-54, -42, -30), 7, 10)]


@prop
def taxi():
    return [box(WHITE, -6, -42, 12, 6, 2), soft(GOLD, 5, 'M-38 -10V-20L-24 -23L-16 -35H14L24 -23L38 -20V-10'),
            poly(NAVY, -19, -23, -13, -33, 12, -33, 19, -23), dots(COAL, 8, -22, -8, 22, -8), dots(STONE, 3, -22, -8, 22, -8)]


@prop
def mooring_boat():
    return [painted(box(WHITE, 22, -58, 6, 57, 2), [box(RED, 20, y, 10, 7) for y in (-54, -40, -26)]),
            fill(COAL, 'M-48 -30Q-36 -12 0 -12Q34 -12 44 -32L48 -30Q42 -2 12 -2H-14Q-40 -2 -48 -30'), box(WINE, -12, -19, 20, 8, 3),
            line(WHITE, 2.4, 'M-40 -1H-10M2 -1H40')]


@prop
def ferry():
    return [box(COAL, -4, -50, 10, 14), box(WHITE, -26, -38, 50, 22, 3), panes(NAVY, (-17, -6, 5, 16), [-33], 7, 7),
            poly(ORANGE, -44, -19, 44, -19, 34, -2, -38, -2), line(WHITE, 2.4, 'M-46 -1H-10M2 -1H44')]
