using Engine.Drawing.Particles;
using Game.EventArt;

namespace Game.Goals;

/// <summary>The banner that lies in the header while a level is played. It tells the level's objective.</summary>
public sealed partial class KDRObjectiveHeaderElements : Element
{
    private const float Medallion = 92, SprigWidth = 300, SprigHeight = 75, GleamWidth = 260, MessageHeight = 150;
    private const int GleamLayers = 16; // so many that their edges blend
    private const float GleamLight = 0.35f;
    private const float SideRoom = 2 * Metrics.HeaderButtonInset + Metrics.RoundButton; // for the header's buttons

    private readonly Box band;
    private readonly Row line;
    private readonly EventImage objectiveLeftDecoration, objectiveRightDecoration, leftSprig, rightSprig;
    private readonly KDRIObjectiveHeaderDisplay[] objectiveHeaders;
    private float fittedWidth;

    public KDRObjectiveHeaderElements()
    {
        Anchor = Anchor.Fill;
        objectiveContainer = Add(new Element { Anchor = Anchor.Fill });
        achievedObjectiveParticles = objectiveContainer.Add(Sparks());
        objectiveCompleteContainer = objectiveContainer.Add(new Label
        {
            Anchor = Anchor.FillBottom, Pivot = new(0.5f, 1), Height = MessageHeight, Style = Typography.BannerSecond, Tone = Tones.Glow,
            Align = Anchor.Centre, Text = KDRLocalization.Get(LocKey.KDR.DEAL_OBJECTIVE_REACHED),
        });
        objectiveHeaderBarContainer = objectiveContainer.Add(new Element
        {
            Anchor = Anchor.Fill,
            Children =
            [
                band = new Box { Anchor = Anchor.Fill, Color = Tones.ChromeSolid.Now },
                line = new Row
                {
                    Anchor = Anchor.Fill, Inset = new(SideRoom, 0, SideRoom, 0), Align = Anchor.Centre, Spacing = Metrics.ButtonGap,
                    Children =
                    [
                        leftSprig = Sprig(isMirrored: false),
                        objectiveLeftDecoration = Decoration(Medallion, Medallion),
                        new KDRObjectiveHeaderDisplayDescription(),
                        new KDRObjectiveHeaderDisplayStat(),
                        new KDRObjectiveHeaderDisplayTime(),
                        objectiveRightDecoration = Decoration(Medallion, Medallion),
                        rightSprig = Sprig(isMirrored: true),
                    ],
                },
                objectiveGleamContainer = Gleam(),
            ],
        });
        objectiveHeaders = [.. line.Children.OfType<KDRIObjectiveHeaderDisplay>()];
        ResetObjectiveContainerState();
    }

    public KDRIObjectiveHeaderDisplay? activeObjectiveHeader { get; private set; }

    /// <summary>All that flies in and out.</summary>
    public Element objectiveContainer { get; }

    public Element objectiveHeaderBarContainer { get; }
    public Element objectiveGleamContainer { get; }
    public Element objectiveCompleteContainer { get; }
    public Emitter achievedObjectiveParticles { get; }

    public void ConfigureObjectiveDisplay(KDRObjectiveGoal goal, bool isAchieved)
    {
        SetObjectiveHeaderType(goal);
        activeObjectiveHeader?.ConfigureObjectiveDisplay(goal);
        SetObjectiveDisplayAchievedState(isAchieved);
        SetObjectiveContainerVisibility(true);
        FitSprigs();
    }

    public void UpdateObjectiveProgressDisplay(KDRObjectiveGoal goal) => activeObjectiveHeader?.UpdateObjectiveProgressDisplay(goal);

    public void SetObjectiveDisplayAchievedState(bool isAchieved) => activeObjectiveHeader?.SetObjectiveDisplayAchievedState(isAchieved);

    public void SetObjectiveDecorationImages(EventPicture? left, EventPicture? right) =>
        (objectiveLeftDecoration.Picture, objectiveRightDecoration.Picture) = (left, right);

    public void SetObjectiveDecorationColors(Color left, Color right) => (leftSprig.Color, rightSprig.Color) = (left, right);

    public void SetBandColors(Color bandColor, Color trackColor)
    {
        band.Color = bandColor;
        foreach (var display in objectiveHeaders.OfType<KDRObjectiveHeaderDisplayStat>()) display.bar.TrackTone = new(trackColor, trackColor);
    }

    public void SetObjectiveContainerVisibility(bool isVisible) => objectiveContainer.Active = isVisible;

    public float GetHeight() => objectiveHeaderBarContainer.Height;

    /// <summary>The window may have changed while a screen covered the table.</summary>
    protected override void LateUpdate(float seconds)
    {
        if (line.Width != fittedWidth) FitSprigs();
    }

    private void SetObjectiveHeaderType(KDRObjectiveGoal goal)
    {
        if (goal.objectiveHeaderDisplaySO is not { } wanted)
        {
            KDRLogger.LogError($"Objective goal: {goal.name} requires an ObjectiveHeaderDisplayBaseSo");
            throw new InvalidOperationException($"Add a type of ObjectiveHeaderDisplayBaseSo to display this Objective goal: {goal.name}");
        }
        KDRIObjectiveHeaderDisplay? found = Array.Find(objectiveHeaders, display => display.GetHeaderDisplaySO() == wanted);
        if (found != activeObjectiveHeader) activeObjectiveHeader?.SetActive(false);
        if (found is null) KDRLogger.LogError($"Objective header: {wanted} not found for {goal.name}");
        else (activeObjectiveHeader = found).SetActive(true);
    }

    /// <summary>The words come first.</summary>
    private void FitSprigs()
    {
        fittedWidth = line.Width;
        leftSprig.Active = rightSprig.Active = true;
        leftSprig.Active = rightSprig.Active = line.WishOn(0).Preferred <= line.Width;
    }

    private static EventImage Decoration(float width, float height) => new() { MinWidth = width, PreferredWidth = width, PreferredHeight = height };

    private static EventImage Sprig(bool isMirrored)
    {
        var size = new Vector2(SprigWidth, SprigHeight);
        EventImage sprig = Decoration(SprigWidth, SprigHeight);
        sprig.Picture = new(size, new PictureLayer("parts/sprig", default, size) { IsMirrored = isMirrored });
        return sprig;
    }

    private static Element Gleam() => new()
    {
        Anchor = Anchor.Fill,
        Children = [.. Enumerable.Range(1, GleamLayers).Select(layer => Light(GleamWidth * layer / GleamLayers))],
    };

    private static Box Light(float width) => new()
    {
        Anchor = new(new(0.5f, 0), new(0.5f, 1)), SizeDelta = new(width, 0), Color = Color.White.Fade(GleamLight / GleamLayers),
    };

    private static Emitter Sparks() => new()
    {
        StartColor = Tones.Glow.Now, Burst = 90, Lifetime = new(0.6f, 1), Size = new(14, 30), Speed = new(600, 1900), ShapeRadius = 120,
        Turn = new(0, 90), Spin = new(-320, 320), Gravity = 600, Drag = 2,
    };
}
