/*
 * Dresses the victory banner for experience: a coin with the amount as header, and the day's
 * bonuses as subheader. The caller sets the texts and picks one of two clips, whose length also
 * tells the sequence how long it lasts.
 */
using Game.Winning;
using static Game.Goals.KDRGameWonExpResult;

namespace Game.Goals;

/// <summary>The banner with the experience of a win, and below it the reason for a bonus.</summary>
public sealed class KDRVictoryExperienceAnimation : KDRVictoryAnimation
{
    private const float CoinSize = 210;

    // long enough for the bar to slide in and fill
    private static readonly AnimationClip standardAnimationClip = VictoryClips.Banner("Experience", 2.5f);
    /// <summary>
    /// Runs 0.7 longer than the standard clip, as there is a second text to read.
    /// </summary>
    private static readonly AnimationClip bonusAnimationClip = VictoryClips.Banner("Experience with bonus", 3.2f);

    public enum ClipType { Standard, BonusLong }

    public static AnimationClip GetClipForType(ClipType type) => type == ClipType.BonusLong ? bonusAnimationClip : standardAnimationClip;

    /// <summary>
    /// A type without a text of its own yields INVALID_KEY, so a new bonus type needs an arm here
    /// before it can be shown.
    /// </summary>
    public static LocKey.KDR GetHeaderBonusText(BonusType type) => type switch
    {
        BonusType.XpEvent => LocKey.KDR.BONUS_EXP_EARNED_XP_EVENT,
        BonusType.FirstWinOfTheDay => LocKey.KDR.BONUS_EXP_EARNED_FIRST_WIN_OF_THE_DAY,
        BonusType.FifthWinOfTheDay => LocKey.KDR.BONUS_EXP_EARNED_FIFTH_WIN_OF_THE_DAY,
        BonusType.TenthWinOfTheDay => LocKey.KDR.BONUS_EXP_EARNED_TENTH_WIN_OF_THE_DAY,
        _ => LocKey.KDR.INVALID_KEY,
    };

    /// <summary>A line for each bonus of a win of the day.</summary>
    public static string GetBonusXPString(KDRGameWonExpResult result) => string.Join('\n',
        result.bonusesApplied.Select(bonus => bonus.type).Where(IsNthDayBonus).Order().Select(type => KDRLocalization.Get(GetHeaderBonusText(type))));

    public void SetClipType(ClipType type) => victoryAnimation.DefaultClip = GetClipForType(type);

    public void SetExperienceText(string text, FontSizes sizes)
    {
        ShowEmblem(EmblemLook.Victory, "icons/coin", CoinSize, Tones.VictoryRays);
        SetHeaderText(text, VictoryColor.Golden, sizes);
    }

    public void SetExperienceBonusText(KDRGameWonExpResult? result)
    {
        // A null result counts as no bonus and hides the line. Its old text then stays in place,
        // unseen, because the next line is skipped.
        subheaderLabel.Active = result?.HasExtraBonus() == true;
        if (result is not null) SetSubheaderText(GetBonusXPString(result), KDRUIManager.youWinSmallerFontSize);
    }
}
