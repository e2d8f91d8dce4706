/*
 * Plays the program through clicks, keys and resizes to check the screen of collected winning
 * animations, its previews and the popup that announces a new one. Each test builds its own
 * TableGame, lets a set time pass and asserts on what is then shown. Preview opens the screen and
 * starts one animation from it, while PlayToEndOfFans wins a game and runs frames until that dance
 * is over. Time is counted in played seconds, so the lengths given to Play decide on which side of
 * a change an assertion falls.
 */
using Game.Tests.Spider;
using Game.UI;
using Game.Winning;
using State = Game.Winning.KDRAnimationCollectionPackItemView.CollectionState;

namespace Game.Tests.Winning;

public class CollectionScreenTests
{
    /// <summary>
    /// Read anew at each use, because each test builds another game and a stored manager could
    /// outlive its own. A TableGame must exist before the first use.
    /// </summary>
    private static KDRUIManager UI => KDRUIManager.instance!;

    [Fact]
    public void The_settings_lead_to_the_collection_which_shows_what_is_collected_open_and_locked()
    {
        using TableGame game = new TableGame().Deal();
        // Restoring up to pack 1 collects six animations, and the flag, from the second pack, is
        // the seventh. Five stay open in that pack and 5 x 6 = 30 in the locked ones, which gives
        // the counts expected below.
        game.Logic.winningAnimations.RestoreAllAnimsUpToPack(1);
        game.Logic.winningAnimations.HandleWinningAnimationPlayed("KDR_WA_Flag");
        game.Program.Click("Settings").Play(0.5f);
        UI.settingsMenu!.ForEachEntryWithID("WINNING_ANIMATION_COLLECTION", row => row.FindAbove<Engine.Widgets.ScrollView>()!.Offset = new(0, 600));
        game.Program.Play(0.1f).Click("Winning animations").Play(0.5f);

        var tiles = new List<KDRAnimationCollectionPackItemView>();
        UI.uiRoot.FindAll(tiles);
        // CountBy yields the states in the order in which they first turn up, so this also checks
        // that the first collected tile comes before the first uncollected one, and that one
        // before the first locked one.
        Assert.Equal([(State.Collected, 7), (State.Uncollected, 5), (State.Locked, 30)], tiles.CountBy(tile => tile.collectionState).Select(pair => (pair.Key, pair.Value)));
        Assert.All(tiles, tile => Assert.NotNull(game.Program.Files.ReadContent($"art/{tile.dataObject.winningAnimationIcon}.svg")));
        Assert.True(game.Program.FindShown("Pack 2")!.ScreenBox.Bottom > 650); // the list begins with the pack that is being filled
        // The screen is already open, and a second request answers null instead of another
        // controller.
        Assert.Null(UI.ShowAnimationCollectionMenu());
        game.Program.Click("KDR_WA_Gears");
        Assert.False(UI.uiRoot.Find<KDRAnimationCollectionMenuController>()!.previewAnimationRunning);
    }

    [Theory]
    [InlineData("KDR_WA_Spider", "played", false)]
    [InlineData("KDR_WA_Spider", "clicked", true)]
    [InlineData("KDR_WA_Gears", "resized", false)]
    [InlineData("KDR_WA_BounceTrails", "escaped", true)]
    [InlineData("KDR_WA_Globe", "clicked", false)]
    [InlineData("KDR_WA_FallDown", "played", true)]
    public void A_preview_leaves_the_game_in_play_as_it_was(string name, string end, bool isSpiderette)
    {
        using TableGame game = new TableGame().Deal(suits: 2, isSpiderette: isSpiderette);
        // Taken before the preview borrows the cards, and compared once the screen is closed
        // again.
        string before = game.DescribeCards();
        KDRAnimationCollectionMenuController menu = Preview(game, name);
        game.Program.Click(640, 400).Play(2); // too early to end it
        Assert.True(menu.previewAnimationRunning && game.Playfield.ActiveInTree);
        Assert.Contains(game.Playfield.deck.myCards, card => card.Shown);

        // The same click that was ignored above ends the preview now that two more seconds have
        // passed. Left alone, it ends by itself within the further 4.2 seconds. The resized case
        // goes back to 1280 x 800, so that the cards can be compared in the layout they started
        // in.
        _ = end switch
        {
            "played" => game.Program.Play(4.2f),
            "clicked" => game.Program.Click(640, 400),
            "escaped" => game.Program.Press(Key.Escape),
            _ => game.Program.Resize(700, 1000).Resize(1280, 800),
        };
        Assert.False(menu.previewAnimationRunning);
        game.Program.Play(0.5f).Click("Done").Play(1);
        Assert.Equal(before, game.DescribeCards());
        Assert.True(UI.IsHUDSetToShow && game.Logic.CanCardsBeTouchedRightNow());
        Assert.NoErrors(game.Program.Log.Errors);
    }

    [Theory]
    [InlineData(InputKind.PointerUp, Key.None)]
    [InlineData(InputKind.KeyDown, Key.Escape)]
    public void The_cards_fade_when_the_player_ends_a_preview(InputKind input, Key key)
    {
        using TableGame game = new TableGame(640, 400, display: FrameWatch.CreateDisplay()).Deal();
        KDRAnimationCollectionMenuController menu = Preview(game, "KDR_WA_Fans");
        game.Program.Play(3).Press(320, 200);
        // The watch starts after the press, so that it counts only what the ending input changes.
        // The pointer is still down here, which lets the PointerUp case complete a tap.
        var watch = new FrameWatch(game.Program);
        game.Program.Window.Send(new(input) { Key = key, Position = game.Program.Stage.Pointer.Position });
        int changes = watch.CountChanges();
        Assert.False(menu.previewAnimationRunning);
        Assert.InRange(changes, 0, 50);
    }

    [Fact]
    public void A_preview_plays_also_when_nothing_was_dealt_since_the_start()
    {
        IFiles files = PlayedGame.NewFiles();
        // The first game is won and disposed before the second one opens the same files, so the
        // second starts with a finished game and no cards on the table.
        new TableGame(files: files).WinAtOnce().Dispose();
        using var game = new TableGame(files: files);
        game.Program.Play(2);
        Assert.False(game.Logic.IsGameInProgress());
        Preview(game, "KDR_WA_Fans");
        game.Program.Play(2);
        // Being shown is not enough: each of the 52 cards must also have a real width and lie
        // within the camera's view, which cards that were never dealt could fail.
        Assert.Equal(52, game.Playfield.deck.myCards.Count(card => card.Shown && card.GetHitRect().Width > 50 && card.GetHitRect().Overlaps(game.Playfield.GetCameraRect())));
        game.Program.Play(4).Click("Done").Play(1);
        // No card was on the table before the preview, so none may stay behind after it.
        Assert.DoesNotContain(game.Playfield.deck.myCards, card => card.Shown);
        Assert.NoErrors(game.Program.Log.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_quick_show_announces_a_new_animation_and_the_results_introduce_the_collection_once(bool isSkipped)
    {
        using var game = new TableGame(hasQuickShow: true, createLogic: () => new SeasonedPlayer());
        game.Choose("KDR_WA_Fans").Win().Program.Play(3.5f);
        Assert.NotNull(game.Program.FindShown("Pack 3"));
        Assert.Contains(game.Playfield.deck.myCards, card => card.Shown && card.Layer != 0); // above the popup
        // The popup leaves within half a second of a click, or by itself within three more
        // seconds.
        _ = isSkipped ? game.Program.Click(640, 400).Play(0.5f) : game.Program.Play(3);
        Assert.Null(game.Program.FindShown("Pack 3"));
        Assert.True(game.Logic.winningAnimations.hasShownWinningAnimationCollectionPopup);

        // Escape skips whatever still plays, once a second. The limit of 20 rounds lets a show
        // that never ends fail at the assertions below instead of hanging the test.
        for (int i = 0; i < 20 && game.Logic.IsDoingWinningSequence(); i++) game.Program.Play(1).Press(Key.Escape);
        game.Program.Play(2);
        Assert.NotNull(game.Program.FindShown("A show for every win"));
        Assert.True(game.Logic.winningAnimations.hasShownWinningAnimationCollectionNewFeaturePrompt);
        Assert.NoErrors(game.Program.Log.Errors);
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, true)]
    [InlineData(true, false)]
    public void The_full_show_announces_a_new_animation_after_it_and_goes_on_when_the_popup_leaves(bool isSkipped, bool hasSign)
    {
        // The bool becomes the text True or False. The case with a skip but no sign shows that a
        // click ends the popup even when this setting is off.
        using var game = new TableGame(settings: new() { ["tap_to_skip"] = $"{hasSign}" }, createLogic: () => new SeasonedPlayer());
        PlayToEndOfFans(game.Choose("KDR_WA_Fans")).Play(2);
        Assert.NotNull(game.Program.FindShown("Pack 3"));

        _ = isSkipped ? game.Program.Click(640, 400) : game.Program.Play(1.1f);
        // The show counts as over before the popup has gone from the screen, so the popup gets
        // another half second below.
        Assert.False(game.Logic.IsDoingWinningSequence());
        Assert.Null(game.Program.Play(0.5f).FindShown("Pack 3"));
        Assert.NoErrors(game.Program.Log.Errors);
    }

    [Fact]
    public void An_animation_that_is_in_no_pack_brings_neither_popup_nor_pause()
    {
        using var game = new TableGame(createLogic: () => new SeasonedPlayer());
        // The packs are cleared only after the animation was chosen, so Fans still dances but
        // belongs to no pack.
        game.Choose("KDR_WA_Fans").Logic.winningAnimations.winningAnimationPacks.Clear();
        PlayToEndOfFans(game);
        // Asserted without playing on: PlayToEndOfFans returns at the first frame after the dance,
        // so even a short pause would show here.
        Assert.False(game.Logic.IsDoingWinningSequence());
        UI.ShowWinAnimationCollectionPopup("KDR_WA_Fans");
        Assert.Null(UI.animationCollectionPopup);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_step_of_its_own_announces_an_animation_for_four_seconds(bool isCancelled, int timesEnded)
    {
        using var game = new TableGame(createLogic: () => new SeasonedPlayer());
        game.Choose("KDR_WA_Fans");
        var step = new KDRCollectWinningAnimationSequence("KDR_WA_Fans");
        int ended = 0;
        step.StartSequence(() => ended++);
        // Just short of the four seconds: the popup must still be there and the callback not yet
        // called. The two seconds played below carry the step past its end.
        game.Program.Play(3.8f);
        Assert.Equal((0, true), (ended, UI.animationCollectionPopup.Live()));

        // Without the callback, ended has to stay 0 even after the time at which the step would
        // have finished.
        if (isCancelled) step.CancelSequence(performCallback: false, immediate: true);
        game.Program.Play(2);
        Assert.Equal((timesEnded, false), (ended, UI.animationCollectionPopup.Live()));
    }

    [Fact]
    public void A_button_of_the_developers_menu_does_all_that_it_was_given_by_click_and_by_call()
    {
        const KDRWinningAnimationsDebugElements.ButtonType Next = KDRWinningAnimationsDebugElements.ButtonType.Next;
        using TableGame game = new TableGame().Deal();
        KDRWinningAnimationsDebugController menu = UI.InstantiateMultiLayoutUI(() => new KDRWinningAnimationsDebugController());
        string done = "";
        menu.SetButtonAction(Next, () => done += "a");
        // A second action is added to the first and does not replace it, so one click appends "ab"
        // and the direct call appends "ab" again. The call with 9 appends nothing and does not
        // throw.
        menu.SetButtonAction(Next, () => done += "b");
        menu.SetButtonText(Next, "Onward");
        UI.ShowView(menu);
        game.Program.Play(1).Click("Onward");
        menu.currentlyDisplayedElement.InvokeButtonAction(Next);
        menu.currentlyDisplayedElement.InvokeButtonAction((KDRWinningAnimationsDebugElements.ButtonType)9);
        Assert.Equal("abab", done);
    }

    private static HeadlessGame PlayToEndOfFans(TableGame game)
    {
        // The caller must have chosen Fans, or the queue holds no such sequence and the loops
        // below cannot work. The first loop waits for its turn in the queue, the second for its
        // end, in steps of a tenth of a second.
        KDRWinningAnimationFans fans = game.Win().Logic.winningSequencesQueue.GetSequenceOfType<KDRWinningAnimationFans>()!;
        while (!fans.isRunning) game.Program.RunFrame(0.1f);
        while (fans.isRunning) game.Program.RunFrame(0.1f);
        return game.Program;
    }

    private static KDRAnimationCollectionMenuController Preview(TableGame game, string name)
    {
        game.Logic.winningAnimations.winningAnimationsList = KDRWinningAnimationsList.Load();
        // Empty packs go before the restore, because the restore counts packs by position: pack 1
        // must be one that holds an animation, or the tile clicked below would not be collected
        // and would start nothing.
        game.Choose(name).Logic.winningAnimations.winningAnimationPacks.RemoveAll(pack => pack.winningAnimations.Count == 0);
        game.Logic.winningAnimations.RestoreAllAnimsUpToPack(1);
        KDRAnimationCollectionMenuController menu = UI.ShowAnimationCollectionMenu()!;
        game.Program.Play(0.5f).Click(name);
        return menu;
    }
}
