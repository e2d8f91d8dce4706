/*
 * Draws a calendar day from a disc, a number, a crown and a selection ring that are made once and
 * reused for other dates. The owner sets IsFutureDay and IsCurrentDay, then calls SetData, which
 * stores the date, swaps number for crown and redraws through ShowState. A click switches the icon
 * on and sends its date through onToggledOn; the owner has to switch the other days off.
 */
namespace Game.Daily;

/// <summary>One day of the calendar: its number, or the crown that it has brought. It is on while it is selected.</summary>
public sealed class KDRDailyChallengeDayIcon : KDRToggle
{
    /// <summary>
    /// The selection ring comes to 128 + 24 + 4 = 156, so it reaches 14 beyond the disc on each
    /// side.
    /// </summary>
    private const float Disc = 128, Crown = 88, Ring = 6, SelectionRing = Disc + 4 * Ring + 4;

    private readonly Box disc;
    private readonly Label number;
    private readonly KDRHotSwapImage crownImage;

    public KDRDailyChallengeDayIcon()
    {
        disc = Add(new Box { Size = new(Disc), Radius = Disc, BorderTone = Tones.FutureDay });
        label = number = Add(new Label { Size = new(Disc), Style = Typography.Tab, Align = Anchor.Centre });
        crownImage = Add(new KDRHotSwapImage { Size = new(Crown), bank = new KDRCrownImageBank(), Active = false });
        Mark = Add(new Box { Size = new(SelectionRing), Radius = SelectionRing, BorderWidth = Ring, Tone = Tones.Clear, BorderTone = Tones.AccentText });
        Clicked = () =>
        {
            SetSilently(true); // one day is always selected
            // Sent even if this day was selected already; the calendar ignores that case.
            onToggledOn.Trigger(date);
        };
    }

    public KDREvent<DateTime> onToggledOn { get; } = new();

    public DateTime date { get; private set; }

    public int DayOfMonth => date.Day;

    /// <summary>
    /// Read from the image itself, so it is right only once SetData has been called.
    /// </summary>
    public bool HasCrown => crownImage.Active;

    /// <summary>Of the coming week. This and the next show with the next <see cref="SetData"/>.</summary>
    public bool IsFutureDay { get; set; }

    public bool IsCurrentDay { get; set; }

    public void SetData(DateTime day, KDRDailyChallengeStatus status)
    {
        date = day;
        number.Text = day.Day.ToString(KDRLocalization.currentCulture);
        (number.Active, crownImage.Active) = (!status.IsCompleted, status.IsCompleted);
        crownImage.SwapTo(KDRCrownImageBank.ImageFor(status));
        // Has to come last: ShowState reads HasCrown, which was only just set, and the two day
        // flags.
        ShowState(State, instantly: true);
    }

    public Vector2 GetImageDimensions() => crownImage.Size;

    protected override void ShowState(ControlState state, bool instantly)
    {
        // A coming day that already has its crown is drawn like other won days, without the
        // outline.
        bool isComing = IsFutureDay && !HasCrown, isClosed = state == ControlState.Disabled;
        bool isLit = state is ControlState.Highlighted or ControlState.Pressed;
        disc.BorderWidth = isComing ? Ring : 0;
        disc.Scale = state == ControlState.Pressed ? Metrics.PressedScale : 1;
        // The order decides: today stays green even with a crown, and a crown's gold goes before
        // the look of closed or coming days.
        disc.Tone = IsCurrentDay ? isLit ? ButtonLook.Green.Highlighted : ButtonLook.Green.Normal
            : HasCrown ? Tones.GoldField
            : Tones.Ground(state, isComing || isClosed ? Tones.Clear : Tones.Sunk);
        number.Tone = IsCurrentDay ? Tones.OnAccent : isClosed ? Tones.TextSoft.Fade(0.5f) : Tones.Text;
    }
}
