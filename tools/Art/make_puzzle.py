#!/usr/bin/env python3
"""Draws the outlines of puzzle pieces into content/art/puzzles/outlines.svg. Python 3 standard library only.

Five by five cells of 150 units; the square of a piece takes the middle 100 of them. The picture is multiplied with the
drawing, so the grey line becomes the piece's edge. Cell 9 * kind + 3 * row + column, where row and column are 0 for the first,
1 for an inner and 2 for the last one. Kind 0 has its tabs at the left and the right, kind 1 above and below.
"""
from pathlib import Path

# along a side from 0 to 100, and outwards; three points for each curve
TAB = [(20, -2), (46, -6), (42, 4), (30, 16), (40, 23), (50, 23), (60, 23), (70, 16), (58, 4), (54, -6), (80, -2), (100, 0)]
SIDES = [((0, 0), (1, 0)), ((100, 0), (0, 1)), ((100, 100), (-1, 0)), ((0, 100), (0, -1))]  # clockwise from the upper one


def outline(bulges):
    d = 'M0 0'
    for ((x, y), (dx, dy)), bulge in zip(SIDES, bulges):
        points = [f'{x + along * dx + out * bulge * dy} {y + along * dy - out * bulge * dx}' for along, out in TAB]
        d += ''.join('C' + ' '.join(points[i:i + 3]) for i in range(0, len(points), 3)) if bulge else 'L' + points[-1]
    return d + 'Z'


def main():
    body = ''
    for cell in range(18):
        sign, row, column = (1, -1)[cell // 9], cell % 9 // 3, cell % 3
        d = outline([-sign * (row > 0), sign * (column < 2), -sign * (row < 2), sign * (column > 0)])
        body += (f'<path d="{d}" fill="#FFFFFF" stroke="#A0A0A0" stroke-width="1.6" stroke-linejoin="round" '
                 f'transform="translate({cell % 5 * 150 + 25} {cell // 5 * 150 + 25})"/>\n')
    file = Path(__file__).resolve().parent / '../../content/art/puzzles/outlines.svg'
    file.parent.mkdir(exist_ok=True)
    file.write_text(f'<svg xmlns="http://www.w3.org/2000/svg" width="750" height="750" viewBox="0 0 750 750">\n{body}</svg>\n', encoding='utf-8', newline='\n')


if __name__ == '__main__':
    main()
