/*
 * Builds the header's banner and passes each objective on to the two places that show it: a
 * display in the line, and the large card. ConfigureObjectiveDisplay comes first for a goal: it
 * picks the display, fills both places, sets the achieved state and makes the container visible.
 * After that UpdateObjectiveProgressDisplay refreshes what is already chosen, through the shared
 * activeObjectiveHeader. FitSprigs runs at the end of configuring and again in LateUpdate, so the
 * sprigs give way whenever the words need their room.
 */
using Game.EventArt;
using Game.Winning;

namespace Game.Goals;

/// <summary>The banner that lies in the header while a level is played. It tells the level's objective.</summary>
public sealed partial class KDRObjectiveHeaderElements : Element
{
    private const float Medallion = 92, SprigWidth = 300;
    /// <summary>
    /// One round button with an inset on both sides. The line keeps this much free at its left and
    /// its right end.
    /// </summary>
    private const float SideRoom = 2 * Metrics.HeaderButtonInset + Metrics.RoundButton; // for the header's buttons

    private readonly Box band;
    private readonly Row line;
    private readonly ObjectiveCard card;
    private readonly EventImage objectiveLeftDecoration, objectiveRightDecoration, leftSprig, rightSprig;
    private readonly KDRIObjectiveHeaderDisplay[] objectiveHeaders;
    private bool wasPortrait = KDRUIManager.isPortrait;

    public KDRObjectiveHeaderElements()
    {
        Anchor = Anchor.Fill;
        objectiveContainer = Add(new Element { Anchor = Anchor.Fill });
        objectiveHeaderBarContainer = objectiveContainer.Add(new Element
        {
            Children =
            [
                band = new Box { Anchor = Anchor.Fill, Color = Tones.ChromeSolid.Now },
                line = new Row
                {
                    Anchor = Anchor.Fill, Inset = new(SideRoom, 0, SideRoom, 0), Align = Anchor.Centre, Spacing = Metrics.ButtonGap,
                    Children =
                    [
                        leftSprig = Sprig(SprigWidth, isMirrored: false),
                        objectiveLeftDecoration = Decoration(Medallion, Medallion),
                        new KDRObjectiveHeaderDisplayDescription(),
                        new KDRObjectiveHeaderDisplayStat(),
                        new KDRObjectiveHeaderDisplayTime(),
                        objectiveRightDecoration = Decoration(Medallion, Medallion),
                        rightSprig = Sprig(SprigWidth, isMirrored: true),
                    ],
                },
                card = new ObjectiveCard(),
                objectiveGleamContainer = new PassingLight { Anchor = Anchor.Fill, Tone = Tones.Gleam },
            ],
        });
        // The displays are found in the row by their interface, so one that is added to the row
        // above can also be chosen by SetObjectiveHeaderType.
        objectiveHeaders = [.. line.Children.OfType<KDRIObjectiveHeaderDisplay>()];
        ResetObjectiveContainerState();
    }

    public KDRIObjectiveHeaderDisplay? activeObjectiveHeader { get; private set; }

    /// <summary>All that flies in and out.</summary>
    public Element objectiveContainer { get; }

    public Element objectiveHeaderBarContainer { get; }
    public PassingLight objectiveGleamContainer { get; }
    public Element objectiveCompleteContainer => card.objectiveCompleteContainer;

    /// <summary>They fall out of the window while the next step of the show begins.</summary>
    public static SuitSparks achievedObjectiveParticles => KDRUIManager.instance!.rewardStage.Sparks;

    public uint Level { set => card.Level = value; }

    public static EventImage Sprig(float width, bool isMirrored)
    {
        // The layer is made first because it works out the height for the width; the element then
        // takes its size from the layer, so that both agree.
        var drawing = PictureLayer.Sprig(default, width, isMirrored);
        EventImage sprig = Decoration(drawing.Size.X, drawing.Size.Y);
        sprig.Picture = new(drawing.Size, drawing);
        return sprig;
    }

    /// <summary>It would shine through the message when both fade.</summary>
    public void HideCount() => card.HideCount();

    public void ConfigureObjectiveDisplay(KDRObjectiveGoal goal, bool isAchieved)
    {
        // Must come first: the next call goes to the display that is chosen here. It throws when
        // the goal has no display, so the card below can count on one.
        SetObjectiveHeaderType(goal);
        activeObjectiveHeader?.ConfigureObjectiveDisplay(goal);
        card.Configure(goal, goal.objectiveHeaderDisplaySO!);
        SetObjectiveDisplayAchievedState(isAchieved);
        SetObjectiveContainerVisibility(true);
        // Last, because the new texts decide how much room is left.
        FitSprigs();
    }

    public void UpdateObjectiveProgressDisplay(KDRObjectiveGoal goal)
    {
        activeObjectiveHeader?.UpdateObjectiveProgressDisplay(goal);
        card.Refresh(goal);
    }

    public void SetObjectiveDisplayAchievedState(bool isAchieved) => activeObjectiveHeader?.SetObjectiveDisplayAchievedState(isAchieved);

    public void SetObjectiveDecorationImages(EventPicture? left, EventPicture? right) =>
        (objectiveLeftDecoration.Picture, objectiveRightDecoration.Picture) = (left, right);

    public void SetObjectiveDecorationColors(Color left, Color right) => (leftSprig.Color, rightSprig.Color) = (left, right);

    /// <summary>
    /// Colours the band, the tracks and the card. The line's own medallions and sprigs aren't
    /// touched here; they get theirs from the two setters above.
    /// </summary>
    public void Dress(KDRObjectiveHeaderTheme theme)
    {
        band.Color = theme.bandColor;
        foreach (var display in objectiveHeaders.OfType<KDRObjectiveHeaderDisplayStat>()) display.progress.TrackColor = theme.trackColor;
        card.Dress(theme);
    }

    public void PoseCheck(float size) => card.PoseCheck(size);

    public void SetObjectiveContainerVisibility(bool isVisible) => objectiveContainer.Active = isVisible;

    public float GetHeight() => objectiveHeaderBarContainer.Height;

    protected override void LateUpdate(float seconds) => FitSprigs();

    private void SetObjectiveHeaderType(KDRObjectiveGoal goal)
    {
        if (goal.objectiveHeaderDisplaySO is not { } wanted)
        {
            KDRLogger.LogError($"Objective goal: {goal.name} requires an ObjectiveHeaderDisplayBaseSo");
            throw new InvalidOperationException($"Add a type of ObjectiveHeaderDisplayBaseSo to display this Objective goal: {goal.name}");
        }
        KDRIObjectiveHeaderDisplay? found = Array.Find(objectiveHeaders, display => display.GetHeaderDisplaySO() == wanted);
        // A goal that wants the display already in use keeps it; otherwise the old one goes before
        // the new one appears.
        if (found != activeObjectiveHeader) activeObjectiveHeader?.SetActive(false);
        if (found is null) KDRLogger.LogError($"Objective header: {wanted} not found for {goal.name}");
        else (activeObjectiveHeader = found).SetActive(true);
    }

    /// <summary>The words come first. They need more of the line when their number grows, and in a small window, where letters are larger.</summary>
    private void FitSprigs()
    {
        // What is left of the line when its active children have their preferred width; negative
        // when they don't fit.
        float room = line.Width - line.WishOn(0).Preferred;
        // Hidden sprigs aren't part of that wish, so their width and spacing are taken off here.
        // Both states then give the same answer, and the sprigs don't flicker: with a line of
        // 1200, other content of 700 and 620 for the two sprigs, shown gives 1200 - 1320 = -120
        // and hidden gives 500 - 620 = -120.
        if (!leftSprig.Active) room -= 2 * (leftSprig.PreferredWidth + line.Spacing);
        leftSprig.Active = rightSprig.Active = room >= 0;
    }

    private static EventImage Decoration(float width, float height) => new() { MinWidth = width, PreferredWidth = width, PreferredHeight = height };
}
