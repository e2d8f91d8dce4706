/*
 * Shows three cards for one game over all numbers of suits: wins, share of games won and current
 * winning streak. The constructor sets up what stays the same, and Refresh reads the records anew
 * each time the row is enabled.
 */
using static Game.CardGame.KDRStatistics;

namespace Game.Screens;

/// <summary>Above the sections: what counts most in one of the two games.</summary>
internal sealed class StatisticsSummary : Row
{
    private readonly SpiderStatistics stats;
    private readonly bool isSpiderette;
    private readonly ValueCard wins = new(), share = new(), streak = new();

    public StatisticsSummary(SpiderStatistics stats, bool isSpiderette)
    {
        (this.stats, this.isSpiderette) = (stats, isSpiderette);
        (Spacing, Padding) = (Metrics.ColumnGap, new(0, Metrics.SegmentsInset, 0, 0));
        Children = [wins, share, streak];
        share.Caption = KDRLocalization.Get(LocKey.KDR.STATISTICS_CARD_SHARE);
    }

    public void Refresh()
    {
        int won = Find("wins").value, lost = Find("losses").value;
        // No wins gives 0, which also covers no games at all and so avoids 0 / 0. 999 wins and 1
        // loss give 0.999, held at 0.99, as it would otherwise show as 100% without decimals.
        float part = won == 0 ? 0 : lost == 0 ? 1 : Math.Clamp((float)won / (won + lost), 0.01f, 0.99f); // never rounded to all or none
        share.Value = KDRLocalization.ToPercent(part, decimals: 0);
        Show(wins, Find("wins"), LocKey.KDR.STATISTICS_CARD_WINS_SINGULAR, LocKey.KDR.STATISTICS_CARD_WINS);
        Show(streak, Find("currWinStreak"), LocKey.KDR.STATISTICS_CARD_STREAK_SINGULAR, LocKey.KDR.STATISTICS_CARD_STREAK);
    }

    protected override void Enabled() => Refresh();

    private SingleIntRecord Find(string name) => stats.GetRecord<SingleIntRecord>(SpiderStatistics.GetStatKeyForGameMode(name, isSpiderette))!;

    /// <summary>
    /// The caption follows the count, so it has to be set along with the value at each refresh.
    /// </summary>
    private static void Show(ValueCard card, SingleIntRecord count, LocKey.KDR one, LocKey.KDR many) =>
        (card.Value, card.Caption) = (count.ValueString(), KDRLocalization.ChooseForm(count.value, KDRLocalization.Get(one), KDRLocalization.Get(many)));
}
