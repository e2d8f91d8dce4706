using Engine.Drawing;
using Engine.Layout;

namespace Desktop;

/// <summary>The felt, until there is a game to lie on it.</summary>
internal sealed class EmptyTable : Canvas
{
    private static readonly Color Felt = Color.Hex("#205B47");

    protected override void Draw(Painter painter) => painter.Quad(Rect, Felt);
}
