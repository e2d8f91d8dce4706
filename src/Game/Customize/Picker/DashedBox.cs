namespace Game.Customize;

/// <summary>A place that waits for something of the player's: its border is a line of dashes.</summary>
internal sealed class DashedBox : Box
{
    private const float Gap = 12, Step = 30; // from one gap to the next, about
    private const float Outside = 1; // the border may lie on the next pixel

    protected override void Draw(Painter painter, Color color)
    {
        base.Draw(painter, color);
        CutLines(painter, color, isAcross: true);
        CutLines(painter, color, isAcross: false);
    }

    private void CutLines(Painter painter, Color color, bool isAcross)
    {
        float length = (isAcross ? Width : Height) - 2 * Radius - Gap; // between the corners
        int steps = Math.Max(1, (int)MathF.Round(length / Step));
        for (int i = 0; i <= steps; i++)
        {
            float at = Radius + i * length / steps;
            painter.Quad(isAcross
                ? new(Rect.Left + at, Rect.Bottom - Outside, Gap, Height + 2 * Outside)
                : new(Rect.Left - Outside, Rect.Bottom + at, Width + 2 * Outside, Gap), color);
        }
    }
}
