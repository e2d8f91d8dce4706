"""The drawings of the events, for use in other pictures. make_events.py has to run first."""
from pathlib import Path

FOLDER = Path(__file__).resolve().parent / '../../content/art/events'


def placed(name, left, top, size):
    text = (FOLDER / f'{name}.svg').read_text(encoding='utf-8')
    body = text[text.index('>') + 1:text.rindex('</svg>')].replace('\n', '')
    return f'<g transform="translate({left:.1f} {top:.1f}) scale({size / 200:.3f})">{body}</g>'


def motif(name, x, y, size):
    """With its middle at (x, y)."""
    return placed(f'motifs/{name}', x - size / 2, y - size / 2, size)


def prop(name, x, y, size):
    """Standing on (x, y)."""
    return placed(f'props/{name}', x - size / 2, y - size * 0.97, size)
