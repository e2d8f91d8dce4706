/*
 * Runs the game without a window and saves what follows a win as numbered PNG files. Write reads
 * the options, and Start builds the game, narrows its animations to the one named and lays the
 * cards one move short of the end. Then either the last move is made or the collection is opened,
 * and the game is played on in equal steps with a picture after each. Errors that the game logged
 * decide the exit code.
 */
using Engine.Desktop;
using Engine.Machine;
using Game.App;
using Game.Spider;
using Game.UI;
using Game.Winning;

namespace Gallery;

/// <summary>Writes what follows a won game as a series of pictures: --win KDR_WA_PathZ --pictures FOLDER. With
/// --collected PACKS it shows the collection instead.</summary>
internal static class WinningPictures
{
    /// <summary>
    /// Fixed, so that each run starts from the same deal.
    /// </summary>
    private const int Seed = 8;
    private const float DealSeconds = 3.5f;

    public static int Write(string[] arguments)
    {
        string folder = Options.Find(arguments, "--pictures") ?? throw new FormatException("--pictures needs a folder");
        float every = float.Parse(Options.Find(arguments, "--every") ?? "0.5");
        float seconds = float.Parse(Options.Find(arguments, "--seconds") ?? "14");
        (int width, int height) = Options.FindSize(arguments);
        Directory.CreateDirectory(folder);

        var settings = new Dictionary<string, string> { ["quick_victory"] = arguments.Contains("--quick").ToString() };
        var facts = new SystemFacts { Settings = settings, Language = Options.Find(arguments, "--language") ?? "en" };
        using var program = new HeadlessGame(width, height, facts: facts, display: new OffscreenGraphics { SkipsFrames = true });
        SpiderGameLogic logic = Start(program, arguments);
        program.Play(0.1f);
        if (Options.Find(arguments, "--collected") is { } packs) OpenCollection(logic, int.Parse(packs));
        else AlmostWonGame.Win(logic);
        int count = 0;
        program.Play(float.Parse(Options.Find(arguments, "--from") ?? "0"));
        // With the defaults of 0.5 and 14 this makes 28 pictures, 000.png to 027.png, the first of
        // them half a second in. The step must be above zero for the loop to end.
        for (float passed = 0; passed < seconds; passed += every)
        {
            program.Play(every).Stage.Painter.FinishPictures();
            program.SavePicture(Path.Combine(folder, $"{count++:000}.png"));
        }
        foreach (string error in program.Log.Errors) Console.Error.WriteLine(error);
        // The pictures are written in either case; 1 only tells the caller that the log holds
        // errors.
        return program.Log.Errors.Any() ? 1 : 0;
    }

    private static SpiderGameLogic Start(HeadlessGame program, string[] arguments)
    {
        SpiderGameManager manager = GameScene.Build(program.Stage, new AnnouncingGame());
        program.RunFrame();
        SpiderUserSettings settings = manager.gameSettings;
        settings.isAudioEnabled = false; // or the deal would wait for the shuffling
        settings.selectedGameModeIsSpiderette = arguments.Contains("--spiderette");
        settings.isReducedAnimationsEnabled = arguments.Contains("--fewer");
        settings.numSuitsOptionDesired = int.Parse(Options.Find(arguments, "--suits") ?? "1");
        manager.SetDarkModeOption(arguments.Contains("--dark"));
        if (settings.isDarkModeEnabled) manager.gameLogic.ChangeToDarkLook();
        manager.SetHasShownSpecialWinningAnimation();
        ChooseOnly(Options.Find(arguments, "--win")!, manager.gameLogic.winningAnimations.winningAnimationsList);
        // Must follow the narrowing of the list, or an animation picked earlier could still be
        // played.
        manager.gameLogic.winningAnimations.ClearCachedAnimation();
        manager.gameLogic.DealNewRandomGameWithSeed(Seed);
        program.Play(DealSeconds);
        // A view that opened with the deal would otherwise stand in front of the cards in the
        // pictures.
        if (KDRUIManager.instance!.GetTopDisplayedView() is { } howToPlay) KDRUIManager.instance!.DismissView(howToPlay);
        AlmostWonGame.Lay(manager.gameLogic);
        return manager.gameLogic;
    }

    private static void OpenCollection(SpiderGameLogic logic, int completePacks)
    {
        // Start has cut the list down to a single animation, and the collection needs them all, so
        // a fresh one is loaded.
        logic.winningAnimations.winningAnimationsList = KDRWinningAnimationsList.Load();
        logic.winningAnimations.RestoreAllAnimsUpToPack(completePacks);
        KDRUIManager.instance!.ShowAnimationCollectionMenu();
    }

    private static void ChooseOnly(string name, KDRWinningAnimationsList list)
    {
        list.winningAnimationObjects.RemoveAll(animation => animation.name != name);
        if (list.winningAnimationObjects.Count == 0) throw new FormatException($"There is no animation '{name}'");
        // The packs hold lists of their own and need the same cut. Packs left empty stay in place.
        list.winningAnimationPacks.ForEach(pack => pack.winningAnimations.RemoveAll(animation => animation.name != name));
    }

    /// <summary>Announces new animations from the first win on.</summary>
    private sealed class AnnouncingGame : SpiderGameLogic
    {
        public override bool ShouldShowWinningAnimationPopup() => true;
    }
}
