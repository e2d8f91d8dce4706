namespace Game.Winning;

/// <summary>The darkened table on which a won game is celebrated. It darkens once for all steps of a show, and lights up after
/// the last one. What panels darken meanwhile isn't seen.</summary>
public sealed class RewardStage : Element
{
    /// <summary>Where the emblem of every step has its middle, as a share of the window's height from below.</summary>
    public const float EmblemHeight = 0.61f;

    private const float RaysZ = 320, FloorZ = 310; // on the felt, below the marks of empty places
    private const float LightBehindWords = 0.5f;

    private readonly KDRUIManager ui;
    private readonly KDRPlayfield table;
    private readonly Box veil;
    private readonly MeshNode floor;
    private readonly StageRays rays;
    private bool isDark, areCardsLit, areCardsInTheWay;
    private float darkness, cardLight; // from 0 to 1

    public RewardStage(KDRUIManager ui)
    {
        this.ui = ui;
        (Anchor, Active) = (Anchor.Fill, false);
        veil = Add(new Box { Anchor = Anchor.Fill });
        table = KDRGameManagerBase.instance!.gameLogicBase.playfieldBase;
        rays = table.Add(new StageRays { Active = false, LocalPosition = new(0, 0, RaysZ) });
        floor = table.Add(new MeshNode { Active = false, LocalPosition = new(0, 0, FloorZ), Mesh = KDRUtil.CreateSimpleQuadMesh(1, 1), Material = new() });
        floor.Mesh!.Fill(Color.White);
        Sparks = Add(new SuitSparks { Anchor = Anchor.At(0.5f, EmblemHeight) });
    }

    /// <summary>They fly on when the step that has thrown them is over.</summary>
    public SuitSparks Sparks { get; }

    /// <summary>Header, toolbar and the marks of empty places leave, too. They come back after the results.</summary>
    public void Darken()
    {
        ui.ShowHUD(false);
        (isDark, areCardsLit, cardLight) = (true, false, 0);
        IReadOnlyList<KDRCardStack> aside = table.GetWinningAnimationFoundationCardStacks();
        areCardsInTheWay = table.deck.myCards.Exists(card => card.Shown && !aside.Contains(card.myStack));
        Active = floor.Active = rays.Active = true;
    }

    public void LightUp()
    {
        if (!isDark) return;
        isDark = false;
        rays.Hide();
        ui.SetViewDimmersSeen(true);
    }

    /// <summary>For cards that dance: from now on only the felt is dark.</summary>
    public void LightCards() => areCardsLit = true;

    /// <summary>Around the emblem of a step. They stay for the next one, unless it has its own.</summary>
    public void ShowRays(Tone tone)
    {
        if (isDark && !KDRGameManagerBase.instance!.baseSettings.isReducedAnimationsEnabled) rays.Show(tone);
    }

    protected override void LateUpdate(float seconds)
    {
        if (isDark) ui.SetViewDimmersSeen(false);
        float step = seconds / Motion.Dim;
        if (isDark || !ui.AreViewsDimming) darkness = Approach(darkness, isDark, step);
        cardLight = Approach(cardLight, areCardsLit, step);
        ShareDarkness();
        if (isDark || darkness > 0) return;
        Sparks.Stop(clear: true);
        Active = floor.Active = rays.Active = false;
    }

    /// <summary>A panel that follows the show takes over from the stage while it comes, and the table looks the same all the time.
    /// The stage's own part lies on the cards, or below them.</summary>
    private void ShareDarkness()
    {
        Color dim = Tones.Dim.Now;
        float wholeLight = 1 - dim.A * Motion.InOut(darkness), light = Math.Min(1, wholeLight / ui.LightBehindViews);
        float onCards = float.Lerp(light, 1, Motion.InOut(cardLight));
        veil.Color = dim with { A = 1 - onCards };
        Sparks.Opacity = darkness;
        float behindWords = areCardsInTheWay ? float.Lerp(1, LightBehindWords, Motion.InOut(darkness) * (1 - Motion.InOut(cardLight))) : 1;
        table.cardLoader.Tint = Color.Lerp(Color.Black, Color.White, behindWords);
        floor.Material!.Color = dim with { A = 1 - light / onCards };
        table.gameCamera.Background = Color.Lerp(dim with { A = 1 }, table.background.edgeColor, wholeLight); // seen while the window is resized
        floor.LocalScale = new(Stage.WindowSize + Vector2.One, 1); // the camera is moved by half a pixel in odd windows
    }

    private static float Approach(float value, bool isOn, float step) => Math.Clamp(isOn ? 1 : 0, value - step, value + step);
}
