namespace Game.Winning;

/// <summary>A text starts at the largest size and shrinks where it doesn't fit.</summary>
public readonly record struct FontSizes(float Largest, float Smallest);

/// <summary>An emblem over two lines of large letters, for one step of the show. Steps take turns with it: it is only active
/// while one of them shows it.</summary>
public class KDRVictoryAnimation : Element
{
    private const float WordsBelow = 36, CrownSize = 210, StarSize = 220, SparkSeconds = 1.4f;

    private readonly SuitSparks sparks;

    public KDRVictoryAnimation()
    {
        (Anchor, Active) = (Anchor.Fill, false);
        TakesInput = true; // the buttons below wait
        canvasSquare = Add(new Element { Anchor = Anchor.Fill });
        sparks = canvasSquare.Add(new SuitSparks { Anchor = StageMiddle });
        emblem = canvasSquare.Add(new Emblem { Name = VictoryClips.Emblem, Anchor = StageMiddle });
        words = canvasSquare.Add(new Column
        {
            Anchor = new(new(0, RewardStage.EmblemHeight), new(1, RewardStage.EmblemHeight)), Pivot = new(0.5f, 1),
            Inset = new(Metrics.PanelMargin, 0), FitsHeight = true,
            Children = [headerLabel = Line(VictoryClips.Header), subheaderLabel = Line(VictoryClips.Subheader)],
        });
        victoryAnimation = Add(new ClipPlayer { DefaultClip = VictoryClips.Full });
        iconAnimation = Add(new ClipPlayer());
    }

    public enum VictoryColor { Golden, Blue }

    /// <summary>Plays the clips of emblem and words.</summary>
    public ClipPlayer victoryAnimation { get; }

    /// <summary>Plays those of a picture that a derived banner adds.</summary>
    public ClipPlayer iconAnimation { get; }

    /// <summary>Holds everything.</summary>
    public Element canvasSquare { get; }

    /// <summary>What flies out of the banner starts here.</summary>
    public Element particleSpawnPos => emblem;

    public Emblem emblem { get; }

    protected static Anchor StageMiddle { get; } = Anchor.At(0.5f, RewardStage.EmblemHeight);

    protected Column words { get; }

    protected Label headerLabel { get; }

    protected Label subheaderLabel { get; }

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

    /// <summary>For a banner that is cut short. One that was seen to its end lets the fanfare ring out.</summary>
    public void StopFanfare()
    {
        if (Active && KDRAudioManager.instance is { } audio) audio.StopRequestsForAudioHook(audio.coreAudioHooks.victorySound);
    }

    /// <summary>With the light that belongs to it.</summary>
    public void ShowEmblem(VictoryColor color)
    {
        if (color == VictoryColor.Blue) ShowEmblem(EmblemLook.Record, "icons/star-full", StarSize, Tones.RecordRays);
        else ShowEmblem(EmblemLook.Victory, "icons/crown", CrownSize, Tones.VictoryRays);
    }

    public void SetHeaderText(string text, VictoryColor color, FontSizes sizes)
    {
        headerLabel.Tone = color == VictoryColor.Golden ? Tones.Victory : Tones.Record;
        Write(headerLabel, text, Typography.Banner, sizes);
    }

    public void SetSubheaderText(string text, FontSizes sizes) => Write(subheaderLabel, text, Typography.BannerSecond, sizes);

    /// <summary>Comes after the words, beside which the sparks fly.</summary>
    public virtual void ShowForFullAnimations() => sparks.Play(WidthToKeepFree, SparkSeconds);

    protected void ShowEmblem(EmblemLook look, string art, float size, Tone rays)
    {
        emblem.Show(look, art, size);
        words.AnchoredPosition = new(0, -emblem.Height / 2 - WordsBelow);
        KDRUIManager.instance!.rewardStage.ShowRays(rays);
    }

    private float WidthToKeepFree => Math.Max(emblem.Width, Math.Min(words.Width, Math.Max(WidthOf(headerLabel), WidthOf(subheaderLabel))));

    private static float WidthOf(Label line) => line.Active ? line.WishOn(0).Preferred : 0;

    private static Label Line(string name) => new() { Name = name, Tone = Tones.OnFelt, Align = Anchor.Centre, Wraps = true };

    private static void Write(Label label, string text, TextStyle style, FontSizes sizes)
    {
        label.Text = text;
        label.SmallestSize = sizes.Smallest;
        label.Style = style with { Size = sizes.Largest, LineHeight = style.LineHeight * sizes.Largest / style.Size };
    }
}
