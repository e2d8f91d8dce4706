#!/usr/bin/env python3
"""Draws the pictures of the events and writes their table. Python 3 standard library only.

Usage: make_events.py [folder], by default content/art/events

motifs/  200 x 200, inside the circle that touches the edges; travel emblems stand on y = 160
props/   200 x 200, standing on (100, 194)
parts/   frames, nodes, marker, blocker and ground, each in a size of its own
themes.json
"""
import json
import math
import sys
from pathlib import Path

sys.dont_write_bytecode = True
from event_art import parts, places, scenery, seasons, themes, towns
from event_art.pen import at, bounds, reach, svg

RADIUS = 99
EMBLEM_FOOT = 160
PROP_FOOT = 194


def centred(drawing):
    """As large as the circle allows."""
    points = reach(drawing)
    left, top, right, foot = bounds(drawing)
    middles = [((left + right) / 2 + dx, (top + foot) / 2 + dy) for dx in range(-4, 5, 2) for dy in range(-8, 9, 2)]
    radius, x, y = min((max(math.hypot(p - x, q - y) + r for p, q, r in points), x, y) for x, y in middles)
    scale = RADIUS / radius
    return at(100 - x * scale, 100 - y * scale, drawing, scale)


def standing(drawing):
    """As large as the circle allows, with the foot where all travel emblems have it."""
    points = reach(drawing)
    left, _, right, _ = bounds(drawing)
    x, scale = (left + right) / 2, 2.0
    while any(math.hypot((p - x) * scale, EMBLEM_FOOT - 100 + (q - 100) * scale) + r * scale > RADIUS for p, q, r in points):
        scale -= 0.01
    return at(100 - x * scale, EMBLEM_FOOT - 100 * scale, drawing, scale)


def pictures():
    for name, draw in seasons.MOTIFS.items():
        yield f'motifs/{name}', svg(centred(draw()), 200, 200)
    for name, draw in places.MOTIFS.items():
        yield f'motifs/{name}', svg(standing(draw()), 200, 200)
    for name, draw in (scenery.PROPS | towns.PROPS).items():
        yield f'props/{name}', svg(at(100, PROP_FOOT, draw(), 1.95), 200, 200)
    for name, (wide, high, draw) in parts.PARTS.items():
        yield f'parts/{name}', svg(at(wide / 2, high / 2, draw()), wide, high)


def check(tables, drawn):
    """A slip in a table stops the script, not the game."""
    wanted = {f'props/{name}' for land in tables['landscapes'].values() for names in land['props'].values() for name in names}
    for kind in ('holidays', 'travels'):
        if len({theme['emblem'] for theme in tables[kind]}) != 53:
            sys.exit(f'The {kind} need 53 different emblems')
        for theme in tables[kind]:
            if theme['palette'] not in tables['palettes'] or theme['landscape'] not in tables['landscapes']:
                sys.exit(f'{theme["name"]}: unknown palette or landscape')
            wanted |= {f'motifs/{name}' for name in [theme['emblem'], *theme.get('decorations', [])]}
    if wanted - drawn:
        sys.exit(f'Not drawn: {sorted(wanted - drawn)}')


def table_text(tables):
    """JSON with one row to a line."""
    def text(value):
        return json.dumps(value, ensure_ascii=False)

    def section(rows):
        if isinstance(rows, dict):
            return '{\n' + ',\n'.join(f'    {text(name)}: {text(row)}' for name, row in rows.items()) + '\n  }'
        return '[\n' + ',\n'.join(f'    {text(row)}' for row in rows) + '\n  ]'

    return '{\n' + ',\n'.join(f'  {text(name)}: {section(rows)}' for name, rows in tables.items()) + '\n}\n'


def main():
    folder = Path(sys.argv[1]) if len(sys.argv) > 1 else Path(__file__).resolve().parents[2] / 'content/art/events'
    files, tables = dict(pictures()), themes.tables()
    check(tables, set(files))
    for name, text in files.items():
        path = folder / f'{name}.svg'
        path.parent.mkdir(parents=True, exist_ok=True)
        path.write_text(text, encoding='utf-8')
    (folder / 'themes.json').write_text(table_text(tables), encoding='utf-8')
    print(f'{len(files)} pictures, {sum(map(len, files.values())) // 1024} KB')


if __name__ == '__main__':
    main()
