/*
 * Holds the fixed table of questions and answers, grouped into sections. It stores localization
 * keys, not texts, so whoever shows an entry has to look its words up.
 */
using static Game.EngineServices.LocKey.Game;

namespace Game.Services;

/// <summary>The questions that players ask, in the order in which they are shown.</summary>
public static class Faq
{
    public static readonly Section[] Sections =
    [
        new("playing", FAQ_PLAYING,
        [
            new("rules", "help", FAQ_RULES, FAQ_RULES_ANSWER),
            new("dealing", "new-deal", FAQ_DEALING, FAQ_DEALING_ANSWER),
            new("undo", "undo", FAQ_UNDO, FAQ_UNDO_ANSWER),
            new("winnable", "winning-deal", FAQ_WINNABLE, FAQ_WINNABLE_ANSWER),
        ]),
        new("rewards", FAQ_REWARDS,
        [
            new("goals", "goals", FAQ_GOALS, FAQ_GOALS_ANSWER),
            new("crowns", "crown", FAQ_CROWNS, FAQ_CROWNS_ANSWER),
            new("events", "event", FAQ_EVENTS, FAQ_EVENTS_ANSWER),
        ]),
        new("data", FAQ_DATA,
        [
            new("folder", "folder", FAQ_FOLDER, FAQ_FOLDER_ANSWER),
            new("moving", "shuffle", FAQ_MOVING, FAQ_MOVING_ANSWER),
            new("deleting", "reset", FAQ_DELETING, FAQ_DELETING_ANSWER),
        ]),
    ];

    /// <summary>
    /// As a record it compares Articles by reference, so two sections with equal articles in
    /// separate arrays are not equal.
    /// </summary>
    public sealed record Section(string Id, LocKey.Game Title, Article[] Articles);

    /// <summary>
    /// Id and Icon are independent names: the article "dealing" has the icon "new-deal".
    /// </summary>
    public sealed record Article(string Id, string Icon, LocKey.Game Question, LocKey.Game Answer);
}
