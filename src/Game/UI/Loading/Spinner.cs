/*
 * Draws a ring of eight bars once and then only changes their opacity: Update moves a light around
 * the ring, and each bar fades after it has passed.
 */
namespace Game.UI;

/// <summary>The eight spokes of a web, lit one after the other.</summary>
public sealed class Spinner : Element
{
    private const int Spokes = 8;
    private const float Thickness = 10, Length = 34, Dark = 0.25f;

    private float turn; // from 0 to 1

    public Spinner()
    {
        Size = new(120);
        for (int i = 0; i < Spokes; i++)
        {
            (float sin, float cos) = MathF.SinCos(-i * MathF.Tau / Spokes + MathF.PI / 2);
            // The centre lies (120 - 34) / 2 = 43 from the middle, so the outer end, 17 further,
            // just touches the edge at 60.
            Add(new Box
            {
                Size = new(Length, Thickness), Radius = Thickness, Tone = Tones.OnFelt, Opacity = Dark,
                AnchoredPosition = new Vector2(cos, sin) * (Width - Length) / 2, LocalEuler = new(0, 0, 90 - i * 360f / Spokes),
            });
        }
    }

    protected override void Update(float seconds)
    {
        turn = (turn + seconds / Motion.SpinnerTurn) % 1;
        for (int i = 0; i < Spokes; i++)
        {
            // Adding 1 keeps the remainder from going negative. With turn 0.5, spoke 2 is 0.25
            // behind and gets 1 - 0.375 = 0.625; from 0.5 behind on, Dark is the floor.
            float behind = (turn - (float)i / Spokes + 1) % 1; // how long ago the light passed
            ((Element)Children[i]).Opacity = Math.Max(Dark, 1 - behind * 1.5f);
        }
    }
}
