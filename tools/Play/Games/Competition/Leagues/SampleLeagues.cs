/*
 * Supplies the texts, tiers, bots and starting deals from which LeagueVariant builds its leagues.
 * CreateConfiguration turns the list of names into participants, reserves the first few as special
 * bots and spreads skill over five tiers. CreateStartingDeals must be given that configuration,
 * since it takes the lowest tier's special bots and wraps them as the weakest players. All bot
 * parameters made here are SpiderBot instances, which LeagueGame relies on when it casts them.
 */
using Game.Competition;
using Game.EngineServices;

namespace Play;

/// <summary>What the designers of a game with leagues would supply.</summary>
public static class SampleLeagues
{
    /// <summary>
    /// Ids run on from 100 in the order of the names. The first four names are special bots: 100 to
    /// 102 belong to Bronze and 103 to Champion, and the ordinary participants begin at 104.
    /// </summary>
    private const int FirstBotId = 100, SpecialBots = 4;

    /// <summary>
    /// Split at single spaces, so each piece but the last needs its trailing space; without it
    /// "Hanno" and "Hedda" would become one name. A name's position decides its id and picture, so
    /// an insertion shifts all that follow, while one added at the end shifts none.
    /// </summary>
    private const string Names = "Abel Alma Anouk Arlo Bea Benno Bruna Caspar Cleo Dario Delia Edda Elio Emeric Faye Finn Freya Gil Greta Hanno "
        + "Hedda Ida Ilan Imre Ines Ivo Jana Jonas Juno Kai Kaja Lars Leda Lino Liv Luan Maeve Malik Mattis Mira Nadia Nico Noa Odile Olin Oona "
        + "Paz Piet Quinn Rafa Runa Sami Selma Soren Suvi Talia Teo Tova Ugo Una Vera Vito Wren Xavi Yara Yuki Zeno Zita";

    public static ZRKLocStringConfiguration MenuTexts => new()
    {
        playMenuDuringFTUE = new(LocKey.KDR.PLAY_MENU_NEW_GAME),
        playMenuNewGameWithoutCompetitive = new(LocKey.KDR.PLAY_MENU_NEW_GAME),
        playMenuRelaxedGame = Text("Relaxed Game"),
        playMenuCompetitiveGame = Text("League Game"),
        toolbarButtonCompetitiveGame = Text("League"),
        forfeitDialogTitle = new(LocKey.KDR.ZRK_ONLINE_FORFEIT_PROMPT_HEADER),
        forfeitDialogMessage = Text("If you leave now, you lose this game."),
        forfeitDialogButtonYes = new(LocKey.KDR.FORFEIT),
        forfeitDialogButtonNo = new(LocKey.KDR.CANCEL),
    };

    public static ZRKLeaguesConfiguration CreateConfiguration()
    {
        KDRAvatarDefinition[] avatars = SampleAvatars.Create();
        // The pictures are dealt out in turn, starting with index 1 for the first name and coming
        // round to 0 after the last picture.
        ZRKLeaguesParticipantDefinition[] bots =
            [.. Names.Split(' ').Select((name, i) => new ZRKLeaguesParticipantDefinition(FirstBotId + i, name, avatars[(i + 1) % avatars.Length].Art))];
        // The special bots are cut out of the general participants, so nobody is in both lists.
        // The four placement values stand for the four seats of a game, from first to last; two
        // first places, 6 + 6, make up the 12 points of Bronze.
        return new()
        {
            participantDefinitions = bots[SpecialBots..],
            tierDefinitions =
            [
                Tier("Bronze", 12, "acorn", frame: 1, skill: 0.1f) with { specialBotDefinitions = bots[..3] },
                Tier("Silver", 36, "clover", frame: 2, skill: 0.3f),
                Tier("Gold", 72, "bell", frame: 3, skill: 0.5f),
                Tier("Master", 120, "castle", frame: 4, skill: 0.7f),
                Tier("Champion", 200, "star", frame: 5, skill: 0.9f) with { specialBotDefinitions = bots[3..SpecialBots] },
            ],
            pointsForGamePlacement = [6, 3, 0, -2],
            ftueImageDefault = "events/motifs/arena",
            nextGameWaitingStatusText = new(LocKey.KDR.ZRK_ONLINE_LEAGUES_HUB_WAITING),
            nextGameReadyStatusText = Text("Your next opponents"),
            nextGameResumeStatusText = Text("Your game is still open"),
            nextGameResumeButtonText = new(LocKey.KDR.RESUME),
            hubNextTierFinalTierText = Text("There is no higher league"),
            hubNextTierRequiredPointsText = Text("{0} points take you up"),
            tryLeaguesTitle = Text("Play in a league"),
            tryLeaguesMessage = Text($"Three opponents, the same deal, {LeagueGame.MovesInGame} moves. Who frees the most cards?"),
            tryLeaguesNoButton = new(LocKey.KDR.NO_THANKS),
            tryLeaguesYesButton = new(LocKey.KDR.PLAY_NOW),
            tryLeaguesFollowUpTitle = Text("Any time"),
            tryLeaguesFollowUpMessage = Text("You find the leagues under Play."),
            tryLeaguesFollowUpButton = new(LocKey.KDR.OK),
        };
    }

    /// <summary>Against the three who are in the lowest tier for every new player.</summary>
    public static ZRKDealAsset[] CreateStartingDeals(ZRKLeaguesConfiguration configuration)
    {
        // Relies on the first tier having special bots, and keeps their order, which is the order
        // of the opponents in both deals.
        ZRKIBotDefinition[] bots = [.. configuration.tierDefinitions[0].specialBotDefinitions.Select(bot => new Beginner(bot))];
        return [new StartingDeal(8, bots), new StartingDeal(21, bots)];
    }

    private static LocString Text(string text) => LocString.FromText(text);

    /// <summary>
    /// The three bots of a tier lie 0.1 around its skill: Bronze gets 0, 0.1 and 0.2, Master about
    /// 0.6, 0.7 and 0.8. A skill between 0.1 and 0.9 keeps all three within 0 to 1, the range of
    /// the random number that SpiderBot compares them with.
    /// </summary>
    private static ZRKLeaguesTierDefinition Tier(string name, int points, string prize, int frame, float skill) => new()
    {
        tierTitle = Text($"{name} League"),
        pointsToCompleteTier = points,
        botDailyProgressionGamesModifier = 2,
        botDailyProgressionGamesMax = 5,
        botsParameters = [new SpiderBot(skill - 0.1f), new SpiderBot(skill), new SpiderBot(skill + 0.1f)],
        baseSprite = "events/parts/disc",
        prizeSprite = $"events/motifs/{prize}",
        laurelSprite = $"events/parts/frame-{frame}",
        pointsBadgeSprite = "events/parts/disc",
    };

    /// <summary>
    /// Keeps the participant's id and picture but not the tier's skill. With skill 0 the random
    /// number is never below it, so each move is picked at random from the allowed ones.
    /// </summary>
    private sealed class Beginner(ZRKLeaguesParticipantDefinition who) : ZRKIBotDefinition
    {
        public int GetUniqueId() => who.uniqueId;

        public string GetAvatar() => who.avatar;

        public ZRKIBotParameters GetBotParameters() => new SpiderBot(skill: 0);
    }

    private sealed class StartingDeal(int seed, ZRKIBotDefinition[] bots) : ZRKDealAsset
    {
        /// <summary>
        /// The seed fixes which deal this is, and LeagueGame passes the text on to
        /// EncodedDeal.Create.
        /// </summary>
        public override string GetEncodedStringForDeal() => EncodedDeal.OrderOf(seed);

        public override ZRKIBotDefinition[] GetOrderedBotDefinitions() => bots;
    }
}
