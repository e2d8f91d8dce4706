/*
 * Stacks a head with the level and the objective on a foot with the progress, and lays the
 * medallion over the upper edge. Configure must come first, since it sets hasCount, on which
 * Refresh and Prepare rely. Prepare then decides which feet are there and hides the message and
 * the check; HideCount and PoseCheck change single pieces afterwards. LateUpdate makes the rays
 * anew when the head's size has changed.
 */
using Game.EventArt;

namespace Game.Goals;

/// <summary>What the objective's card shows while it is large: the event's medallion, the level, the objective in full, and at
/// the foot how far the player has come.</summary>
public sealed class ObjectiveCard : Column
{
    /// <summary>
    /// CheckPlace is used along both axes, which is about 133 from the medallion's middle. That is
    /// just inside the radius of 140, so the check sits on the rim.
    /// </summary>
    private const float Medallion = 280, Ring = 12, Check = 96, CheckPlace = 94;
    private const float SprigWidth = 260, RaysWidth = 2600, FootHeight = 140;

    private readonly EventImage rays, medallion, leftSprig, rightSprig;
    private readonly Column head;
    private readonly Element footPlace;
    private readonly Box foot, check;
    private readonly Label level, objective;
    private readonly ObjectiveProgress progress;
    private bool hasCount;

    public ObjectiveCard()
    {
        (Anchor, Pivot, Width, FitsHeight) = (Anchor.Top, new(0.5f, 1), Metrics.QuestionWidth, true);
        // The medallion with its ring is centred on the card's upper edge, so half of it, 280 / 2
        // + 12 = 152, hangs into the head. The top padding keeps the text below it.
        head = Add(new Column
        {
            Padding = new(Metrics.PanelPadding) { Top = Medallion / 2 + Ring + Metrics.RowGap }, Spacing = Metrics.RowInset,
            Children =
            [
                rays = new EventImage { IgnoresLayout = true, Anchor = Anchor.Fill, TopCorner = Metrics.PanelCorner, IsAlwaysBright = true },
                new Row
                {
                    Align = Anchor.Centre, Spacing = Metrics.PanelPadding,
                    Children =
                    [
                        leftSprig = KDRObjectiveHeaderElements.Sprig(SprigWidth, isMirrored: false),
                        level = new Label { Style = Typography.RowTitle, Tone = Tones.OnFelt },
                        rightSprig = KDRObjectiveHeaderElements.Sprig(SprigWidth, isMirrored: true),
                    ],
                },
                objective = new Label { Style = Typography.PanelTitle, Tone = Tones.OnFelt, Align = Anchor.Centre, Wraps = true, MostLines = 2 },
            ],
        });
        // Both feet fill this one place, and it clips, so the golden one can slide in without
        // showing outside.
        footPlace = Add(new Element { PreferredHeight = FootHeight, Clips = true });
        progress = new() { BarWidth = null, Anchor = Anchor.Fill, Inset = new(Metrics.PanelPadding, 0) };
        foot = footPlace.Add(Foot(progress));
        objectiveCompleteContainer = footPlace.Add(Foot(new Label
        {
            Anchor = Anchor.Fill, Style = Typography.ScreenTitle, Tone = ButtonLook.Gold.Text, Align = Anchor.Centre,
            Text = KDRLocalization.Get(LocKey.KDR.DEAL_OBJECTIVE_REACHED),
        }));
        objectiveCompleteContainer.Tone = ButtonLook.Gold.Normal;
        Add(new Box
        {
            IgnoresLayout = true, Anchor = Anchor.Top, Pivot = new(0.5f), Size = new(Medallion + 2 * Ring), Radius = Medallion, Tone = Tones.Paper,
            Children =
            [
                medallion = new EventImage { Size = new(Medallion) },
                check = new Box
                {
                    Size = new(Check), Radius = Check, Tone = Tones.Paper, AnchoredPosition = new(CheckPlace, -CheckPlace),
                    Children = [new CheckMark(Check - Ring, ButtonLook.Green.Normal) { Opacity = 1 }],
                },
            ],
        });
    }

    /// <summary>The golden foot that slides over the other one.</summary>
    public Box objectiveCompleteContainer { get; }

    public uint Level { set => level.Text = KDRLocalization.Get(LocKey.KDR.GENERAL_LEVEL_X, value); }

    public void Configure(KDRObjectiveGoal goal, KDRObjectiveHeaderDisplayBaseSO display)
    {
        objective.Text = display.GetGoalDisplayDescription(goal);
        // Only a stat display has numbers to count; for another one the progress isn't configured,
        // and Refresh skips it.
        hasCount = display is KDRObjectiveHeaderDisplayStatSO;
        if (display is KDRObjectiveHeaderDisplayStatSO format) progress.Configure(goal, format);
    }

    public void Refresh(KDRObjectiveGoal goal)
    {
        if (hasCount) progress.Refresh(goal);
    }

    public void Dress(KDRObjectiveHeaderTheme theme)
    {
        // The card has a single medallion and takes the left picture for it.
        medallion.Picture = theme.headerDecorationLeft;
        (leftSprig.Color, rightSprig.Color) = (theme.leftHeaderDecorationColor, theme.rightHeaderDecorationColor);
        (foot.Color, progress.TrackColor) = (theme.footColor, theme.trackColor);
    }

    /// <summary>Without a count there is a foot only for the message.</summary>
    public void Prepare(bool isAchieved)
    {
        // With neither count nor message the place is left out, and the card, which fits its
        // height, gets shorter.
        footPlace.Active = hasCount || isAchieved;
        foot.Active = hasCount;
        objectiveCompleteContainer.Active = check.Active = false;
    }

    /// <summary>
    /// Only the inner foot goes; its place stays, so the card keeps its height for the message.
    /// </summary>
    public void HideCount() => foot.Active = false;

    public void PoseCheck(float size) => (check.Active, check.Scale) = (true, size);

    /// <summary>The rays come out of the medallion, however high the text is.</summary>
    protected override void LateUpdate(float seconds)
    {
        // Runs in every frame, but makes a picture only for a new size. At first there is no
        // picture, which differs from any size, so one is made.
        if (rays.Picture?.Size == head.Size) return;
        // Half the head's height above its middle is the upper edge, where the medallion is
        // centred: 200 for a head of 400.
        var layer = new PictureLayer("parts/rays", new(0, head.Height / 2), RaysWidth) { Tint = Tones.CardRays.Now };
        rays.Picture = new(head.Size, layer) { IsScenery = true };
    }

    private static Box Foot(Element content) =>
        new() { Anchor = Anchor.Fill, Radius = Metrics.PanelCorner, RoundedCorners = Corners.Bottom, Children = [content] };
}
