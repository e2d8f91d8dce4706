using Engine.Drawing.Particles;

namespace Game.Winning;

/// <summary>A text starts at the largest size and shrinks where it doesn't fit.</summary>
public readonly record struct FontSizes(float Largest, float Smallest);

/// <summary>Two lines of large letters over the darkened table, with suits that fly out from behind them. Steps take turns
/// with it: it is only active while one of them shows it.</summary>
public class KDRVictoryAnimation : Element
{
    private const float Edge = 6;

    public KDRVictoryAnimation()
    {
        (Anchor, Active) = (Anchor.Fill, false);
        TakesInput = true; // the buttons below wait
        vignette = Add(new Box { Name = VictoryClips.Vignette, Anchor = Anchor.Fill, Tone = Tones.Dim });
        canvasSquare = Add(new Element { Anchor = Anchor.Fill });
        particleSpawnPos = canvasSquare.Add(new Element());
        sparks = particleSpawnPos.Add(CreateSparks());
        words = canvasSquare.Add(new Column
        {
            Anchor = Anchor.FillWidth, Inset = new(Metrics.PanelMargin, 0), FitsHeight = true,
            Children = [headerLabel = Line(VictoryClips.Header), subheaderLabel = Line(VictoryClips.Subheader)],
        });
        victoryAnimation = Add(new ClipPlayer { DefaultClip = VictoryClips.Full });
        iconAnimation = Add(new ClipPlayer());
    }

    public enum VictoryColor { Golden, Blue }

    /// <summary>Plays the clips of the words.</summary>
    public ClipPlayer victoryAnimation { get; }

    /// <summary>Plays those of a picture that a derived banner adds.</summary>
    public ClipPlayer iconAnimation { get; }

    /// <summary>Holds everything but the darkening.</summary>
    public Element canvasSquare { get; }

    /// <summary>Behind the words: what flies out of the banner starts here.</summary>
    public Element particleSpawnPos { get; }

    protected Box vignette { get; }

    protected Column words { get; }

    protected Label headerLabel { get; }

    protected Label subheaderLabel { get; }

    private Emitter sparks { get; }

    /// <summary>A record is blue, but not in the level of an event.</summary>
    public static VictoryColor ColorFor(bool gotNewRecord) =>
        gotNewRecord && KDRGameManagerBase.instance!.gameLogicBase.currDealBase is not { IsEventLevel: true }
            ? VictoryColor.Blue : VictoryColor.Golden;

    /// <summary>Over all that the table shows so far.</summary>
    public virtual void Show()
    {
        (Active, Opacity) = (true, 1);
        MoveToFront();
    }

    public void Hide()
    {
        sparks.Stop(clear: true);
        Active = false;
    }

    public void SetHeaderText(string text, VictoryColor color, FontSizes sizes) => Write(headerLabel, text, Typography.Banner, color, sizes);

    public void SetSubheaderText(string text, VictoryColor color, FontSizes sizes) =>
        Write(subheaderLabel, text, Typography.BannerSecond, color, sizes);

    public virtual void ShowForFullAnimations()
    {
        vignette.Active = true;
        sparks.Play();
    }

    /// <summary>Nothing but the words, whatever a clip has left of them.</summary>
    public virtual void ShowForReducedAnimations()
    {
        vignette.Active = false;
        sparks.Stop(clear: true);
        headerLabel.Scale = headerLabel.Opacity = subheaderLabel.Scale = subheaderLabel.Opacity = 1;
    }

    private static Label Line(string name) => new() { Name = name, Align = Anchor.Centre, Wraps = true };

    private static void Write(Label label, string text, TextStyle style, VictoryColor color, FontSizes sizes)
    {
        label.Text = text;
        label.Tone = color == VictoryColor.Golden ? Tones.Victory : Tones.Record;
        label.SmallestSize = sizes.Smallest;
        label.Style = style with
        {
            Size = sizes.Largest, LineHeight = style.LineHeight * sizes.Largest / style.Size,
            EdgeWidth = Edge, EdgeColor = Tones.ChromeSolid.Now,
        };
    }

    /// <summary>Black suits can't be seen on the darkened table: they are white and gold.</summary>
    private static Emitter CreateSparks()
    {
        Emitter all = Spark("h", Tones.RedSpark);
        all.Name = VictoryClips.Sparks;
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
