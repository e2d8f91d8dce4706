/*
 * Extension methods that bring a TableGame to the end of a game, or into one chosen winning
 * animation, so that a test can start from there. Win replays a recorded game move by move, while
 * WinAtOnce takes an almost won table, finishes it and cancels the show. Choose narrows the lists
 * from which a show is picked; CreateDance and Begin go past that choice and run one animation
 * through the queue. The game is changed in place and often returned, so calls can be chained.
 */
using Game.Tests.Spider;
using Game.Winning;

namespace Game.Tests.Winning;

internal static class WonGame
{
    /// <summary>Plays the known game to its end: the last run has just landed, and the show begins.</summary>
    public static TableGame Win(this TableGame game)
    {
        game.Deal(KnownGame.Seed);
        foreach (SpiderMove move in KnownGame.Moves)
        {
            // Each move gets up to 20 frames of 0.1 s, at most 2 s of game time, before the next
            // one. The frames stop as soon as the game is no longer in progress, so the winning
            // show is not run on after the last move.
            game.Logic.Make(move);
            for (int i = 0; i < 20 && game.Logic.IsGameInProgress(); i++) game.Program.RunFrame(0.1f);
        }
        Assert.True(game.Logic.IsDoingWinningSequence());
        return game;
    }

    public static TableGame DealInLongFrames(this TableGame game, bool isSpiderette = false)
    {
        game.Settings.selectedGameModeIsSpiderette = isSpiderette;
        game.Logic.DealNewRandomGameWithSeed(8);
        // 14 frames of 0.2 s give the deal 2.8 s of game time.
        for (int i = 0; i < 14; i++) game.Program.RunFrame(0.2f);
        return game;
    }

    /// <summary>The table as it is when the last run has landed, without any show.</summary>
    public static TableGame WinAtOnce(this TableGame game, bool isSpiderette = false)
    {
        AlmostWonGame.Lay(game.DealInLongFrames(isSpiderette).Logic);
        AlmostWonGame.Win(game.Logic);
        while (game.Logic.IsGameInProgress()) game.Program.RunFrame(0.2f);
        game.Logic.ForceCancelWinningSequences(showPlayMenu: false);
        return game;
    }

    /// <summary>Everything that is seen of the cards.</summary>
    public static string DescribeCards(this TableGame game) => string.Join("\n", game.Playfield.deck.myCards.Select(card =>
        $"{card.rank} {card.Parent} {card.Layer} {card.Mesh!.Colors[0]} {card.Material?.Shader} {card.LocalRotation} {card.LocalScale} "
        + (card.Shown && card.myStack != game.Playfield.unusedCards ? $"{card.WorldPosition} {((MeshNode)card.FindNamed("Shadow")!).Shown}" : "")
        + (card.Shown && card.GetHitRect().Overlaps(game.Playfield.GetCameraRect()))));

    /// <summary>Leaves only one animation to choose from.</summary>
    public static TableGame Choose(this TableGame game, string name)
    {
        game.Manager.SetHasShownSpecialWinningAnimation();
        KDRWinningAnimationsList list = game.Logic.winningAnimations.winningAnimationsList;
        // Loose animations and those inside packs are held apart, so both are filtered. A pack
        // without a match stays in the list, but empty.
        list.winningAnimationObjects.RemoveAll(animation => animation.name != name);
        list.winningAnimationPacks.ForEach(pack => pack.winningAnimations.RemoveAll(animation => animation.name != name));
        return game;
    }

    /// <summary>
    /// Single throws when the name is missing from the weighted list or stands there twice.
    /// </summary>
    public static KDRWinningAnimationBase CreateDance(this TableGame game, string name) =>
        game.Logic.winningAnimations.weightedWinningAnimations.Single(animation => animation.name == name).GetWinningAnimation();

    /// <summary>Without anything before or after it.</summary>
    public static void Begin(this TableGame game, KDRWinningAnimationBase dance)
    {
        dance.Initialize(game.Logic.GetShowTable());
        game.Logic.winningSequencesQueue.Enqueue(dance);
        game.Logic.winningSequencesQueue.BeginSequences(null);
    }

    /// <summary>To the end of the congratulations.</summary>
    public static TableGame PlayBanner(this TableGame game)
    {
        while (game.Program.FindShown("New Record!") is not null) game.Program.RunFrame();
        return game;
    }
}
