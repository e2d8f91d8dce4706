#!/usr/bin/env python3
"""Draws the crowns and trophies of the daily challenges as SVG files: make_daily.py [FOLDER].

Crowns have their own colours. The parts of a trophy are grey, take their metal as a tint, and all lie on the same square.
"""
import math, os, sys

GOLD = ('#F0C24F', '#D9A032', '#7A5510')
PURPLE = ('#B58AD0', '#9566B5', '#4F2C68')
CROWN = 'M19 70L11 30L33 46L48 19L63 46L85 30L77 70Z'
BAND = 'M19 66L77 66L75 81L21 81Z'


def path(d, fill='none', stroke=None, width=0):
    line = f' stroke="{stroke}" stroke-width="{width}" stroke-linecap="round" stroke-linejoin="round"' if stroke else ''
    return f'<path d="{d}" fill="{fill}"{line}/>'


def circle(x, y, r, fill):
    return f'<circle cx="{x}" cy="{y}" r="{r}" fill="{fill}"/>'


def crown(metal, has_jewels):
    light, shade, edge = metal
    parts = [path(CROWN, edge, edge, 6), path(BAND, edge, edge, 6), path(CROWN, light),
             path('M48 19L63 46L85 30L77 70L48 70Z', shade), path(BAND, light), path('M19 66L77 66', stroke=edge, width=2.5)]
    if has_jewels:
        for x, y, colour in ((11, 28, '#2B63A6'), (48, 17, '#C4252D'), (85, 28, '#2B63A6')):
            parts += [circle(x, y, 9, edge), circle(x, y, 6.5, colour), circle(x - 2, y - 2, 1.8, '#FFFFFF')]
        parts += [path('M48 41L57 52L48 62L39 52Z', '#C4252D', edge, 2), path('M48 44L48 52L42 52Z', '#F08A84')]
        parts += [circle(x, 74, 3.2, '#2A7A50') for x in (33, 48, 63)]
    return ''.join(parts)


BOWL = 'M58 48L142 48L142 84C142 116 124 134 100 134C76 134 58 116 58 84Z'
HANDLES = 'M58 62L36 62C36 92 46 106 64 108M142 62L164 62C164 92 154 106 136 108'
STEM = 'M92 132L108 132C108 148 112 156 124 162L76 162C88 156 92 148 92 132Z'
FOOT = 'M70 162L130 162L134 182L66 182Z'


def cup():
    return ''.join([
        path(HANDLES, stroke='#C4C4C4', width=9), path(STEM, '#C4C4C4'), path(FOOT, '#E4E4E4', '#E4E4E4', 5),
        path('M84 172L116 172', stroke='#A8A8A8', width=6), path(BOWL, '#FFFFFF'),
        path('M118 48L142 48L142 84C142 116 124 134 100 134C114 124 118 104 118 84Z', '#E0E0E0'),
        path('M56 48L144 48', stroke='#D0D0D0', width=9), circle(100, 90, 31, '#B4B4B4')])


def empty_cup():
    """The cup's outline, filled: one colour that may be transparent."""
    return ''.join([path(HANDLES, stroke='#FFFFFF', width=9), path(STEM, '#FFFFFF'), path(FOOT, '#FFFFFF', '#FFFFFF', 5),
                    path(BOWL, '#FFFFFF'), path('M56 48L144 48', stroke='#FFFFFF', width=9)])


def wreath():
    """Laurel leaves in pairs, up both sides of a circle."""
    parts = []
    for side in (-1, 1):
        def at(degrees, radius):
            a = math.radians(degrees)
            return f'{100 + side * radius * math.sin(a):.1f} {104 + radius * math.cos(a):.1f}'
        for a in range(26, 120, 15):
            parts.append(path(f'M{at(a, 82)}Q{at(a + 4, 98)} {at(a + 16, 97)}Q{at(a + 14, 84)} {at(a, 82)}Z', '#F0F0F0'))
            parts.append(path(f'M{at(a, 82)}Q{at(a + 4, 68)} {at(a + 18, 70)}Q{at(a + 15, 82)} {at(a, 82)}Z', '#C8C8C8'))
    return ''.join(parts)


DRAWINGS = {
    'crown': (96, crown(GOLD, False)),
    'crown-jeweled': (96, crown(GOLD, True)),
    'crown-perfect': (96, crown(PURPLE, False)),
    'crown-perfect-jeweled': (96, crown(PURPLE, True)),
    'crown-open': (96, path(CROWN.replace('70', '81') + 'M18 66L78 66', stroke='#9A968A', width=4.5)),
    'cup': (200, cup()),
    'cup-empty': (200, empty_cup()),
    'cup-crown': (200, path('M80 38L75 14L89 24L100 7L111 24L125 14L120 38Z', '#FFFFFF', '#FFFFFF', 3)),
    'wreath': (200, wreath()),
}

if __name__ == '__main__':
    folder = sys.argv[1] if len(sys.argv) > 1 else 'content/art/daily'
    os.makedirs(folder, exist_ok=True)
    for name, (side, body) in DRAWINGS.items():
        with open(os.path.join(folder, name + '.svg'), 'w') as file:
            file.write(f'<svg xmlns="http://www.w3.org/2000/svg" width="{side}" height="{side}" viewBox="0 0 {side} {side}">{body}</svg>\n')
