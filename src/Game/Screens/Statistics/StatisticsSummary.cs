using static Game.CardGame.KDRStatistics;

namespace Game.Screens;

/// <summary>Above the sections: the choice between the two games, and what counts most in the chosen one.</summary>
internal sealed class StatisticsSummary : Column
{
    private readonly ValueCard wins, share, streak;

    public StatisticsSummary(bool isSpiderette, Action<bool> onChosen)
    {
        Spacing = Metrics.GroupGap;
        var games = Add(new KDRToggleGroup(asTabs: true));
        LocKey.Game[] names = [LocKey.Game.SPIDER_GAME_MODE_NAME, LocKey.Game.SPIDERETTE_GAME_MODE_NAME];
        games.Populate([.. names.Select(KDRLocalization.GetTranslatedValue)], isSpiderette ? 1 : 0);
        games.onSelectionChanged = index => onChosen(index == 1);
        Add(new Row
        {
            Spacing = Metrics.ButtonGap,
            Children =
            [
                wins = new ValueCard { Caption = KDRLocalization.Get(LocKey.KDR.STATISTICS_CARD_WINS) },
                share = new ValueCard { Caption = KDRLocalization.Get(LocKey.KDR.STATISTICS_CARD_SHARE) },
                streak = new ValueCard { Caption = KDRLocalization.Get(LocKey.KDR.STATISTICS_CARD_STREAK) },
            ],
        });
    }

    public void Show(SpiderStatistics stats)
    {
        int won = Find("wins").value, played = won + Find("losses").value;
        wins.Value = Find("wins").ValueString();
        share.Value = KDRLocalization.ToPercent(played == 0 ? 0 : (float)won / played, decimals: 0);
        streak.Value = Find("currWinStreak").ValueString();

        SingleIntRecord Find(string name) => stats.GetRecord<SingleIntRecord>(SpiderStatistics.GetStatKeyForGameMode(name, stats.isSpiderette))!;
    }
}
