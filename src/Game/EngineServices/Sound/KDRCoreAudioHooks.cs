/*
 * Builds the table of sounds shared by card games, one hook per moment, when an instance is
 * constructed. The field initialisers go through Sound, or through CardSound for sounds that may
 * have several takes. Both look in the content files of the current stage, so the stage must exist
 * before this class is created. A game derives from it, adds its own fields with the same two
 * helpers and hands its set out through the audio manager, which instance reads. Two fields may
 * name the same file, yet each holds a hook of its own.
 */
namespace Game.EngineServices;

/// <summary>The sounds that every card game has, each named by the moment at which it is heard, with its file in
/// content/sounds.</summary>
public class KDRCoreAudioHooks
{
    public readonly KDRAudioHook errorSound = Sound("refused");
    public readonly KDRAudioHook victorySound = Sound("victory");
    public readonly KDRAudioHook windowInSound = Sound("window-in");
    public readonly KDRAudioHook windowOutSound = Sound("window-out");
    public readonly KDRAudioHook defaultButtonTapSound = Sound("tap");
    public readonly KDRAudioHook defaultSettingChangedSound = Sound("setting");
    /// <summary>
    /// Made by CardSound, so more takes can be added as files such as shuffle-2.wav, with no change
    /// to the code.
    /// </summary>
    public readonly KDRAudioHook shuffleSound = CardSound("shuffle");
    public readonly KDRAudioHook undoSound = CardSound("undo");
    public readonly KDRAudioHook hintButtonSound = Sound("hint");
    public readonly KDRAudioHook playGameFlourish = Sound("flourish");
    /// <summary>
    /// Still takes turns between its takes, but keeps its speed so that the knocks stay in step
    /// with the cards.
    /// </summary>
    public readonly KDRAudioHook dealSound = CardSound("deal", followsCards: true);

    /// <summary>
    /// Kept loaded like a card sound, but with a single take and no variation.
    /// </summary>
    public readonly KDRAudioHook resultsScoreCountUp = Sound("count", isFrequent: true);
    public readonly KDRAudioHook resultsScoreCountUpDone = Sound("count-done");
    public readonly KDRAudioHook uiButtonRV = Sound("tap");

    public readonly KDRAudioHook crownAppear = Sound("appear");
    public readonly KDRAudioHook crownDrop = Sound("land");
    public readonly KDRAudioHook crownMoveOnMeter = Sound("fly");
    public readonly KDRAudioHook trophyEarned = Sound("trophy");
    public readonly KDRAudioHook trophyEarnedOnMeter = Sound("land");
    public readonly KDRAudioHook dcNumberIncrease = Sound("step-up");

    public readonly KDRAudioHook progressionBarXpAdded = Sound("coin", isFrequent: true);
    /// <summary>
    /// Starts false and, unlike the readonly hooks, can be set at any time on a live instance.
    /// </summary>
    public bool shouldProgressionBarXpAddedLoop;
    public readonly KDRAudioHook progressionBarXpAddDone = Sound("count-done");
    public readonly KDRAudioHook progressionBarLevelUp = Sound("level-up");
    public readonly KDRAudioHook progressionTitlePickerShow = Sound("window-in");
    public readonly KDRAudioHook progressionTitlePickerHide = Sound("window-out");
    public readonly KDRAudioHook progressionTitlePickerPick = Sound("setting");
    public readonly KDRAudioHook progressionGenderMalePicked = Sound("setting");
    public readonly KDRAudioHook progressionGenderFemalePicked = Sound("setting");
    public readonly KDRAudioHook progressionLevelUpPopup = Sound("new-title");
    public readonly KDRAudioHook progressionLevelUpPopupCelebration = Sound("trophy");
    public readonly KDRAudioHook bonusXPMessageSound = Sound("experience-bonus");

    public readonly KDRAudioHook goalProgressToast = Sound("step-up");
    public readonly KDRAudioHook goalFlip = CardSound("flip");
    public readonly KDRAudioHook extraGoalFlip = CardSound("flip");
    /// <summary>
    /// Runs from goal-1 at index 0 to goal-4 at index 3, so a caller must keep its index within 0
    /// to 3. The readonly fixes the array, not its entries.
    /// </summary>
    public readonly KDRAudioHook[] goalAwarded = [Sound("goal-1"), Sound("goal-2"), Sound("goal-3"), Sound("goal-4")];
    public readonly KDRAudioHook goalBonus = Sound("goal-bonus");
    public readonly KDRAudioHook newGoalsNotify = Sound("goals-new");
    public readonly KDRAudioHook newGoalsFlyUp = Sound("fly");

    public readonly KDRAudioHook puzzlePieceAwarded = Sound("appear");
    public readonly KDRAudioHook puzzlePieceLanding = Sound("fly");
    public readonly KDRAudioHook puzzlePieceLandedIncomplete = Sound("land");
    public readonly KDRAudioHook puzzlePieceLandedComplete = Sound("level-up");
    public readonly KDRAudioHook puzzleCompleteLooping = Sound("shimmer");
    public readonly KDRAudioHook puzzleCompleteDone = Sound("count-done");

    public readonly KDRAudioHook carouselArrowTap = Sound("tap");
    public readonly KDRAudioHook carouselScrollTick = Sound("tick", isFrequent: true);
    public readonly KDRAudioHook arrowMovesFromCheckpoint = Sound("fly");
    public readonly KDRAudioHook arrowArrivesAtCheckpoint = Sound("land");
    public readonly KDRAudioHook arrowArrivesAtFinalCheckpoint = Sound("level-up");
    public readonly KDRAudioHook congratulationsScreen = Sound("trophy");

    public readonly KDRAudioHook weeklyEventMileSignAppear = Sound("appear");
    public readonly KDRAudioHook weeklyEventMilestoneBadgeAppear = Sound("appear");
    public readonly KDRAudioHook weeklyEventCompleteBadgeAppear = Sound("trophy");
    public readonly KDRAudioHook weeklyEventBadgeMove = Sound("fly");
    public readonly KDRAudioHook weeklyEventMilestoneBadgeLand = Sound("land");
    public readonly KDRAudioHook weeklyEventCompleteBadgeLand = Sound("land");
    public readonly KDRAudioHook weeklyEventFinalConfettiFlutter = Sound("shimmer");
    public readonly KDRAudioHook weeklyEventImportantCardRevealed = Sound("step-up");
    public readonly KDRAudioHook weeklyEventObjectiveHeaderIntroIn = Sound("window-in");
    public readonly KDRAudioHook weeklyEventObjectiveHeaderIntroUp = Sound("window-out");
    public readonly KDRAudioHook animationCollectionUnlocked = Sound("level-up");

    public readonly KDRAudioHook sagaMapOpen = Sound("flourish");
    public readonly KDRAudioHook sagaMapPlayfieldButton = Sound("tap");
    public readonly KDRAudioHook sagaMapHomeButton = Sound("tap");
    public readonly KDRAudioHook sagaMapPlayButton = Sound("tap");
    public readonly KDRAudioHook sagaMapUnlockMovement = Sound("fly");
    public readonly KDRAudioHook sagaMapUnlockOpen = Sound("unlock");
    public readonly KDRAudioHook sagaMapBlockerBreak = Sound("break");
    public readonly KDRAudioHook sagaMapDecorationNodeUnlock = Sound("unlock");
    public readonly KDRAudioHook sagaMapDecorationReveal = Sound("appear");
    public readonly KDRAudioHook sagaMapDecorationMovement = Sound("fly");
    public readonly KDRAudioHook sagaMapDecorationCardLand = Sound("land");

    /// <summary>Those of the running game; null when it has no sounds.</summary>
    public static KDRCoreAudioHooks? instance => KDRAudioManager.instance?.coreAudioHooks;

    /// <summary>The sounds of one feature, where a game has them.</summary>
    public virtual T? GetSubHooks<T>() where T : class => null;

    /// <summary>What cards do. They never sound twice the same: drop.wav takes turns with drop-2.wav and so on.</summary>
    /// <param name="followsCards">It has a knock for each of several cards. At another speed they would miss them.</param>
    protected static KDRAudioHook CardSound(string name, bool followsCards = false)
    {
        var otherTakes = new List<KDRAudioHook>();
        // The list length gives the next number: an empty list asks for 2, since the plain name
        // counts as the first take. With drop-2 and drop-3 present it asks for 2, 3 and 4, and
        // stops at 4. The numbers must therefore run without a gap; a drop-5 after a missing
        // drop-4 is not found.
        while (Stage.Current.Platform.Files.HasContent($"sounds/{name}-{otherTakes.Count + 2}.wav"))
            otherTakes.Add(Sound($"{name}-{otherTakes.Count + 2}", isFrequent: true));
        // The variation is set on this first hook alone, because the other takes were made with
        // the default of isVaried. They hang below it and have no further takes of their own.
        return Sound(name, isFrequent: true, isVaried: !followsCards, [.. otherTakes]);
    }

    /// <summary>A sound that has no quieter form is silent for players who want fewer sounds.</summary>
    /// <param name="isFrequent">It stays loaded.</param>
    protected static KDRAudioHook Sound(string name, bool isFrequent = false, bool isVaried = false, params KDRAudioHook[] otherTakes)
    {
        // Looked up by the name of the single take, so drop-2 needs its own
        // sounds/quiet/drop-2.wav and does not fall back on the quiet form of drop.
        string quiet = $"sounds/quiet/{name}.wav";
        bool hasQuiet = Stage.Current.Platform.Files.HasContent(quiet);
        // Only the quiet file is probed. The main path is passed on unchecked, so a misspelt name
        // is not noticed here.
        return new(new($"sounds/{name}.wav"), hasQuiet ? new(quiet) : null)
        {
            keepInMemory = isFrequent, isVaried = isVaried, otherTakes = otherTakes,
        };
    }
}
