using Engine.Drawing.Particles;

namespace Game.Winning;

/// <summary>Two lines of large letters over the darkened table, with suits that fly out from behind them.</summary>
public sealed class KDRVictoryAnimation : Element
{
    private const float Edge = 6;
    private const float UpperPlace = 0.25f;

    private readonly Emitter sparks;
    private readonly Box vignette;
    private readonly Column words;
    private readonly Label headerLabel, subheaderLabel;

    public KDRVictoryAnimation(string header, string subheader, VictoryColor color)
    {
        Tone tone = color == VictoryColor.Golden ? Tones.Victory : Tones.Record;
        Anchor = Anchor.Fill;
        TakesInput = true; // the buttons below wait
        vignette = Add(new Box { Name = nameof(vignette), Anchor = Anchor.Fill, Tone = Tones.Dim });
        sparks = Add(CreateSparks());
        words = Add(new Column
        {
            Anchor = Anchor.FillWidth, Inset = new(Metrics.PanelMargin, 0), FitsHeight = true,
            Children =
            [
                headerLabel = Line(nameof(header), header, Typography.Banner, tone),
                subheaderLabel = Line(nameof(subheader), subheader, Typography.BannerSecond, tone),
            ],
        });
        victoryAnimation = Add(new ClipPlayer
        {
            DefaultClip = VictoryClip.Create(nameof(vignette), nameof(sparks), nameof(header), nameof(subheader)),
        });
    }

    public enum VictoryColor { Golden, Blue }

    public ClipPlayer victoryAnimation { get; }

    public void ShowForFullAnimations() => sparks.Play();

    /// <summary>Nothing but the words.</summary>
    public void ShowForReducedAnimations() => vignette.Active = false;

    /// <summary>On a dark band across the upper part of the table, in smaller letters.</summary>
    public void ShowAboveDance()
    {
        AnchoredPosition = new(0, UpperPlace * KDRUIManager.instance!.GetCanvasSize().Y);
        headerLabel.Style = WithEdge(Typography.BannerSecond);
        subheaderLabel.Active = false;
        (vignette.Anchor, vignette.Height) = (Anchor.FillWidth, words.Height + 2 * Metrics.TextGap);
    }

    private static Label Line(string name, string text, TextStyle style, Tone tone) =>
        new() { Name = name, Text = text, Style = WithEdge(style), Tone = tone, Align = Anchor.Centre, Wraps = true };

    private static TextStyle WithEdge(TextStyle style) => style with { EdgeWidth = Edge, EdgeColor = Tones.ChromeSolid.Now };

    /// <summary>Black suits can't be seen on the darkened table: they are white and gold.</summary>
    private static Emitter CreateSparks()
    {
        Emitter all = Spark("h", Tones.RedSpark);
        all.Name = nameof(sparks);
        all.Add(Spark("s", Tones.OnFelt));
        all.Add(Spark("d", Tones.RedSpark));
        all.Add(Spark("c", Tones.Glow));
        return all;
    }

    private static Emitter Spark(string suit, Tone tone) => new()
    {
        Art = [$"cards/suits/{suit}"], StartColor = tone.Now, Burst = 14, PerSecond = 14, Duration = 1,
        Lifetime = new(1.1f, 1.9f), Size = new(40, 96), Speed = new(500, 1500), ShapeRadius = 260,
        Turn = new(-30, 30), Spin = new(-160, 160), Gravity = 700, Drag = 1.4f, EndSize = 0.6f, FadesFrom = 0.5f,
    };
}
