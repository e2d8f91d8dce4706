/*
 * Builds a tutorial of three pages from real calendar days and trophies, so the pictures follow
 * the look of the calendar. The base class gets a factory for Pages, and Init then sets the header
 * and the closing button on each layout. The static helpers Page, Day and Trophy make the
 * contents.
 */
namespace Game.Daily;

/// <summary>Explains days, crowns and trophies, one page each.</summary>
public sealed class KDRDailyChallengeFTUEController() : KDRPaginatedPopupController(() => new Pages())
{
    private const float PictureSize = 320;

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        SetHeader(KDRLocalization.Get(LocKey.KDR.DAILY_CHALLENGES));
        // The cast holds because the factory given to the base creates Pages, which derives from
        // TutorialElements.
        ForEachLayout(layout => ((TutorialElements)layout).SetLastButtonAction(OnCloseButtonPressed));
    }

    private static KDRPaginatedPopupPage Page(LocKey.KDR text, string button, params Element[] pictures) => new()
    {
        pageButtonLabelText = button,
        pageText = KDRLocalization.Get(text),
        Picture = new Row { Align = Anchor.Centre, Spacing = Metrics.RowGap, MinHeight = PictureSize, Children = [.. pictures] },
    };

    /// <summary>
    /// Counts in days from now: -2 and -1 show a jeweled crown, 0 is marked as today, and 1 and 2
    /// are outlined as coming days.
    /// </summary>
    private static Element Day(int fromToday)
    {
        // The day flags are set before SetData, which draws the icon from them.
        var cell = new KDRDailyChallengeDayIcon { Size = new(PictureSize / 2), BlocksInput = false, IsCurrentDay = fromToday == 0, IsFutureDay = fromToday > 0 };
        cell.SetData(KDRServerTimeManager.Now.AddDays(fromToday), fromToday < 0 ? KDRDailyChallengeStatus.CompletedOnTime : KDRDailyChallengeStatus.NeverAttempted);
        return cell;
    }

    private static Element Trophy(KDRTrophyMonthView.TrophyType metal)
    {
        var trophy = new KDRTrophyMonthView { Size = new(PictureSize) };
        // Shows the current month's trophy in the given metal; gold alone has the wreath.
        trophy.LoadTrophy(KDRServerTimeManager.Now.Month, metal, withWreath: metal == KDRTrophyMonthView.TrophyType.Gold, isDisabled: false);
        return trophy;
    }

    /// <summary>
    /// The first two pages pass no button text of their own; the last one names the button that
    /// closes the popup.
    /// </summary>
    private sealed class Pages() : TutorialElements(
        Page(LocKey.KDR.DAILY_CHALLENGE_FTUE_1, "", Day(-2), Day(-1), Day(0), Day(1), Day(2)),
        Page(LocKey.KDR.DAILY_CHALLENGE_FTUE_2, "", new Icon { Art = KDRCrownImageBank.Jeweled, Size = new(PictureSize) }),
        Page(LocKey.KDR.DAILY_CHALLENGE_FTUE_3, KDRLocalization.Get(LocKey.KDR.JEWELED_CROWN_PROMPT_DISMISS_BUTTON),
            Trophy(KDRTrophyMonthView.TrophyType.Bronze), Trophy(KDRTrophyMonthView.TrophyType.Silver), Trophy(KDRTrophyMonthView.TrophyType.Gold)));
}
