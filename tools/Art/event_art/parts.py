"""The pieces that badges and maps are put together from. Each is drawn around (0, 0), in a box of the size that it names.

Pieces in BLANK and GREY are tinted by the game; the others keep their colours.
"""
from .pen import *

PARTS = {}
BRONZE, SILVER, MEDAL_GOLD, GREY = '#C58A5A', '#B9C2CB', '#E0AE48', '#DADADA'
FIELD = 124  # radius of the opening in every frame


def piece(wide, high):
    def add(draw):
        PARTS[draw.__name__.strip('_').replace('_', '-')] = (wide, high, draw)
        return draw
    return add


def hollow(shape, radius=FIELD):
    """The shape with a round hole in its middle."""
    return shape._replace(runs=shape.runs + [backward(disc(BLANK, 0, 0, radius).runs[0])])


def scallops(colour, count, inner, outer):
    steps = [[polar(inner, 180 / count)]]
    for i in range(count):
        start, span = (i + 0.5) * 360 / count, 360 / count
        steps.append([polar(outer, start + span * 0.15), polar(outer, start + span * 0.85), polar(inner, start + span)])
    return Mark(colour, [steps])


def web(colour, width, radius, spokes, rings):
    threads = ''
    for ring_number in range(1, rings + 1):
        r = radius * ring_number / (rings + 0.4)
        threads += 'M0 {:.2f}'.format(-r) + ''.join(
            'Q{:.2f} {:.2f} {:.2f} {:.2f}'.format(*polar(r * 0.84, (i + 0.5) * 360 / spokes), *polar(r, (i + 1) * 360 / spokes))
                    for i in range(spokes))
    return [around(spokes, line(colour, width, f'M0 0V{-radius}')), line(colour, width, threads)]


# ---- badges: every rank has an outline of its own, so that colour is not the only difference

def rim(metal):
    return [hollow(disc(metal, 0, 0, 146)), ring(dark(dark(metal)), 5, 0, 0, FIELD + 1), ring(light(metal), 4, 0, 0, 138)]


def ribbons(colour):
    return both(poly(colour, 14, 132, 84, 104, 122, 178, 86, 172, 66, 199), poly(light(colour), 45, 122, 55, 118, 90, 173, 86, 172, 82, 177))


def laurel(colour):
    return both([[leaf(colour, *polar(146, turn), 52, turn - 42, 0.36), leaf(dark(colour), *polar(148, turn), 46, turn - 84, 0.3)]
                 for turn in range(70, 171, 17)])


def gem(colour, x, y, size):
    return at(x, y, [disc(dark(MEDAL_GOLD), 0, 0, 25), disc(light(MEDAL_GOLD), 0, 0, 21), twin(colour, 'M0 -17L15 0L0 17')], size)


@piece(400, 400)
def frame_1():
    return rim(BRONZE)


@piece(400, 400)
def frame_2():
    return [hollow(scallops(dark(SILVER), 20, 150, 170), 140), rim(SILVER)]


@piece(400, 400)
def frame_3():
    return [ribbons(BLUE), hollow(scallops(dark(MEDAL_GOLD), 20, 150, 170), 140), rim(MEDAL_GOLD)]


@piece(400, 400)
def frame_4():
    return [ribbons(RED), laurel(GREEN), rim(MEDAL_GOLD), star(dark(MEDAL_GOLD), 0, -150, 40, inner=0.54), shaded(star(YELLOW, 0, -150, 30))]


@piece(400, 400)
def frame_5():
    crown = [twin(YELLOW, 'M0 -188L22 -158L52 -178L42 -124Q20 -130 0 -130'), dots(MEDAL_GOLD, 9, 0, -189, -52, -179, 52, -179),
             line(dark(MEDAL_GOLD), 11, 'M-42 -126Q0 -138 42 -126'), disc(RED, 0, -152, 8)]
    return [ribbons(PURPLE), laurel(MEDAL_GOLD), rim(MEDAL_GOLD), [disc(WHITE, *polar(136, turn), 5) for turn in range(30, 331, 20)], crown,
            gem(RED, 0, 144, 1)]


@piece(400, 400)
def frame_locked():
    return [hollow(disc(STONE, 0, 0, 146)), ring(SLATE, 5, 0, 0, FIELD + 1), around(24, line(WHITE, 4, 'M-8 -136H8'))]


@piece(200, 200)
def disc_():
    return disc(BLANK, 0, 0, 100)


@piece(200, 200)
def rays():
    return around(12, part(disc(BLANK, 0, 0, 100), poly(BLANK, 0, 0, -14.5, -110, 14.5, -110)))


@piece(200, 200)
def horizon():
    """The ground under a travel emblem; lies on the disc."""
    return part(disc(BLANK, 0, 0, 100), oval(BLANK, 0, 124, 190, 86))


# ---- medals of the show after a win, each in one piece: while a picture fades, its layers shine through each other

def medal(radius, field, glow):
    return [disc(field, 0, 0, radius), [mark._replace(colour=glow) for mark in marks(at(0, 0, rays(), radius / 100))]]


@piece(200, 200)
def medal_gold():
    return [disc('#FBF8F0', 0, 0, 100), medal(91, '#E6B450', '#EDC46E')]


@piece(400, 400)
def medal_record():
    return [medal(126, '#2B63A6', '#3870B5'), frame_3()]


@piece(400, 400)
def medal_level():
    return [medal(126, '#5A3C82', '#6B4C96'), frame_5()]


# ---- nodes

@piece(200, 200)
def node():
    return [disc('#B4B4B4', 0, 6, 92), disc(BLANK, 0, -6, 92)]


@piece(200, 200)
def node_ring():
    return around(12, line(BLANK, 5, 'M-14 -95Q0 -97.5 14 -95'))


@piece(100, 100)
def node_won():
    return [disc(WHITE, 0, 0, 50), disc('#2A7A50', 0, 0, 42), line(WHITE, 10, 'M-19 1L-6 15L20 -14')]


@piece(100, 100)
def node_card():
    """Marks a level that turns over a decoration."""
    return at(0, 0, [box(BLANK, -30, -42, 60, 84, 10), sparkle('#8C8C8C', 0, 0, 24)], turn=10)


@piece(100, 100)
def lock_body():
    body = box(BLANK, -33, -8, 66, 52, 12)
    return body._replace(runs=body.runs + [backward(box(BLANK, -5, 6, 10, 24, 5).runs[0])])


@piece(100, 100)
def lock_shackle():
    return line(BLANK, 10, 'M-19 -6V-20C-19 -46 19 -46 19 -20V-6')


@piece(200, 260)
def marker():
    """Its point is the middle of the lower edge, its window has the radius 78 around (100, 100)."""
    return at(0, -30, [whole(BLANK, 'M0 -98C56 -98 98 -56 98 0C98 64 30 104 0 158'), fill(GREY, 'M0 158C30 104 98 64 98 0Q90 84 0 110')])


@piece(200, 240)
def blocker_wing():
    """The left wing of a gate, hinged at x = 22; the right wing is its mirror image."""
    return [[picket(x, -62 - i * 11) for i, x in enumerate((-38, -2, 34, 70))], box('#BEBEBE', -70, -28, 168, 20, 6),
            box('#BEBEBE', -70, 56, 168, 20, 6),
            box(GREY, -96, -84, 34, 200, 8), disc(BLANK, -79, -94, 20)]


def picket(x, top):
    return at(x + 6, 0, whole(BLANK, f'M0 {top - 14}L15 {top}V106H0'))


@piece(200, 200)
def web_():
    """Spun across the blocker's gate and over the back of a decoration card."""
    return web(BLANK, 2.6, 97, 10, 4)


@piece(200, 280)
def card():
    return box(BLANK, -100, -140, 200, 280, 20)


@piece(200, 280)
def card_back():
    return box(BLANK, -88, -128, 176, 256, 11)


@piece(200, 280)
def card_window():
    return [arch(BLANK, 0, -124, 172, 230), box(BLANK, -86, 84, 172, 40, 11)]


@piece(100, 100)
def sparkle_():
    return sparkle(BLANK, 0, 0, 50)


@piece(400, 100)
def sprig():
    """Left of the objective in the table's header; mirrored at the right."""
    return [line(BLANK, 4, 'M190 0H-150'),
            [[leaf(BLANK, x, 0, size, -52, 0.34), leaf(BLANK, x, 0, size, -128, 0.34)]
             for x, size in ((150, 62), (86, 58), (24, 52), (-34, 46), (-88, 40))], leaf(BLANK, -140, 0, 50, -90, 0.3)]


# ---- ground

@piece(400, 240)
def patch():
    return fill(BLANK, 'M-196 10C-200 -50 -130 -70 -80 -84C-20 -102 20 -122 90 -108C160 -94 200 -50 196 0C192 60 130 70 90 92C30 124 -50 118 -110 96C-160 80 -194 54 -196 10')


@piece(400, 240)
def pond():
    return fill(BLANK, 'M-196 14C-198 -34 -150 -50 -104 -58C-60 -66 -50 -104 30 -106C120 -108 196 -70 196 -14C196 30 150 40 128 62C96 100 30 110 -40 100C-120 92 -194 70 -196 14')


@piece(400, 240)
def ripples():
    return line(BLANK, 3.5, 'M-150 14H-116M-134 28H-88M20 -72H62M48 -58H78M-20 70H30M110 10H146')


@piece(400, 240)
def field():
    plot = fill(BLANK, 'M-130 -84H170Q196 -84 188 -60L150 66Q144 86 120 86H-172Q-198 86 -190 62L-154 -66Q-148 -84 -130 -84')
    return painted(plot, [poly(GREY, x, -100, x + 20, -100, x - 38, 100, x - 58, 100) for x in range(-112, 190, 44)])


@piece(100, 100)
def tuft():
    return line(BLANK, 9, 'M-20 30L-34 2M0 30V-14M20 30L34 2')


@piece(1200, 400)
def ridge():
    """A row of hills that repeats sideways."""
    return fill(BLANK, 'M-600 -150C-500 -150 -440 -198 -320 -198C-180 -198 -120 -110 20 -110C160 -110 220 -176 340 -176C450 -176 500 -150 600 -150V200H-600')


@piece(1200, 100)
def crest():
    """The upper edge of the ridge alone: a map fills what lies below it with plain colour."""
    return part(at(0, 150, ridge())[0], box(BLANK, -600, -50, 1200, 100))


@piece(200, 1320)
def shore():
    """The edge of a sea that lies to the right; it repeats upward."""
    return fill(BLANK, 'M-20 -660C-20 -560 -96 -520 -96 -400C-96 -260 70 -240 70 -80C70 60 -60 90 -60 230C-60 340 40 380 40 480'
                       'C40 570 -20 580 -20 660H100V-660')


@piece(400, 240)
def square():
    """The paving of a town."""
    return fill(BLANK, 'M-140 -100H170Q198 -100 194 -72L172 76Q168 102 140 102H-170Q-198 102 -194 74L-172 -74Q-168 -100 -140 -100')


@piece(600, 160)
def garland():
    """A string of lights and flags that repeats sideways."""
    def place(t):
        return -300 + 600 * t, -74 + 320 * t * (1 - t)
    flags = [at(*place(i / 10 + 0.05), twin(colour, 'M0 0H20L0 50'), turn=(4.5 - i) * 5.6)
             for i, colour in zip(range(0, 10, 2), (CORAL, WHITE, AQUA, PINK, GOLD))]
    bulbs = [at(*place(i / 10 + 0.05), [faint(0.22, disc(YELLOW, 0, 16, 24)), disc(YELLOW, 0, 16, 11), box(CREAM, -4, 0, 8, 7, 2)])
             for i in range(1, 10, 2)]
    return [line(CREAM, 3, 'M-300 -74Q0 86 300 -74'), flags, bulbs]
