/*
 * Checks the rules by which winning animations are read from a list, chosen, collected, saved and
 * restored. Most tests make a small collection from text with Collect, report plays through
 * HandleWinningAnimationPlayed and draw with Choose, which collects nothing itself. The later ones
 * use the program's own list to cover moved animations, a crash during the show and signed links.
 * A HeadlessGame is created first in the tests that read a list, and its log receives the errors
 * of reading it.
 */
using Game.Tests.Spider;
using Game.Winning;
using State = Game.Winning.KDRAnimationCollectionPackItemView.CollectionState;

namespace Game.Tests.Winning;

public class CollectionTests
{
    /// <summary>
    /// A heading in brackets begins a pack, and each line below it names an animation, a number, a
    /// kind and, for some kinds, further numbers.
    /// </summary>
    private const string TwoPacks = """
        [One]
        A = 10 PATH_Z
        B = 10 PATH_EIGHT
        [Two]
        C = 10 PATH_SQUARE
        D = 10 PATH_SHAPE 5 2
        """;

    [Fact]
    public void The_programs_own_list_has_seven_packs_of_six()
    {
        using var game = new HeadlessGame();
        Assert.Equal([6, 6, 6, 6, 6, 6, 6], KDRWinningAnimationsList.Load().winningAnimationPacks.Select(pack => pack.winningAnimations.Count));
        Assert.NoErrors(game.Log.Errors);
    }

    [Fact]
    public void A_kind_that_does_not_exist_is_logged_and_the_Z_plays()
    {
        using var game = new HeadlessGame();
        // The misspelt kind does not drop the entry: A stays in the list and plays as the Z, with
        // exactly one error logged.
        Assert.IsType<KDRWinningAnimationPathZ>(Collect("A = 10 FLAGG").CreateRandomAnimation([]));
        Assert.Contains("Invalid HardCodedAnimType", Assert.Single(game.Log.Errors));
    }

    [Fact]
    public void Ten_wins_without_a_new_animation_bring_one_and_packs_follow_each_other()
    {
        using var game = new HeadlessGame();
        var collection = Collect(TwoPacks);
        Assert.True(collection.HandleWinningAnimationPlayed("A"));
        // The first play of A was new and returned true; these ten are repeats. After them B is
        // due, the only one missing from the open pack, so twenty draws in a row must give it.
        // Drawing does not collect, which is why B stays due throughout.
        for (int i = 0; i < 10; i++) Assert.False(collection.HandleWinningAnimationPlayed("A"));
        for (int i = 0; i < 20; i++) Assert.Equal("B", Choose(collection));

        // B completes pack One, so the current index moves from 0 to 1 and C and D join the draw.
        // 200 draws from four animations make it very unlikely that one is missed by chance.
        collection.HandleWinningAnimationPlayed("B");
        Assert.Equal(1, collection.GetCurrentWinningAnimationPackIndex());
        Assert.Equal((1, -1), (collection.GetPackIndexForPackName("Two"), collection.GetPackIndexForPackName("Three")));
        string[] seen = [.. Enumerable.Range(0, 200).Select(_ => Choose(collection)).Distinct().Order()];
        Assert.Equal(["A", "B", "C", "D"], seen);
    }

    [Theory]
    [InlineData("")]
    [InlineData("[Empty]\n")]
    [InlineData("A = much PATH_Z\nB = 10\nC = 10 PATH_SHAPE 0 1\n")]
    public void Without_any_animation_the_cards_run_round_a_triangle(string list)
    {
        using var game = new HeadlessGame();
        var collection = Collect(list);
        Assert.IsType<KDRWinningAnimationPathShape>(collection.CreateRandomAnimation([]));
        // The stand-by animation belongs to no pack, so playing it collects nothing and the
        // current pack stays at 0.
        Assert.False(collection.HandleWinningAnimationPlayed(collection.cachedAnimationName));
        Assert.Equal(0, collection.GetCurrentWinningAnimationPackIndex());
    }

    [Fact]
    public void The_collection_is_saved()
    {
        using var game = new HeadlessGame();
        var storage = new KDRDictionaryStorage();
        KDRWinningAnimations collection = Collect(TwoPacks);
        collection.hasShownWinningAnimationCollectionPopup = true;
        // A and B are new, and the second B is a win that brings nothing new, hence the saved
        // count of 1.
        foreach (string name in (string[])["A", "B", "B"]) collection.HandleWinningAnimationPlayed(name);
        collection.SaveMyData(storage);
        Assert.Equal("A,B,", storage.GetString("UNLOCKED_WINNING_ANIMATIONS", ""));
        Assert.Equal(1, storage.GetInt("NUM_WINS_SINCE_LAST_WINNING_ANIMATION_UNLOCK", 0));

        // Stray commas must not matter: the empty names between them are passed over, and A and C
        // are loaded although C belongs to the second pack. The fresh collection made next can
        // know them only from the storage.
        storage.SetString("UNLOCKED_WINNING_ANIMATIONS", ",A,,C,");
        collection = Collect(TwoPacks);
        collection.LoadMyData(storage);
        Assert.True(collection.hasShownWinningAnimationCollectionPopup);
        Assert.False(collection.hasShownWinningAnimationCollectionNewFeaturePrompt);
        string[] names = ["A", "B", "C"];
        Assert.Equal([true, false, true], names.Select(collection.HasWinningAnimationBeenCollected));
    }

    /// <summary>The first pack once held these, of which only the spider has stayed.</summary>
    [Fact]
    public void Who_has_collected_an_animation_keeps_it_when_it_moves_to_another_pack()
    {
        string[] collected = ["KDR_WA_Spider", "KDR_WA_PathZ", "KDR_WA_PathEight", "KDR_WA_PathSquare", "KDR_WA_Star", "KDR_WA_Fans"];
        using var game = new HeadlessGame();
        GameScene.Build(game.Stage);
        var storage = new KDRDictionaryStorage();
        storage.SetString("UNLOCKED_WINNING_ANIMATIONS", string.Join(',', collected));
        var collection = new KDRWinningAnimations(isCollecting: true);
        collection.LoadMyData(storage);

        // Index pairs each pack with its position, which both the view and IsPackOpen need. Tiles
        // are made for closed packs too, since five of the six collected animations now sit
        // outside the first pack.
        KDRAnimationCollectionPackItemView[] tiles = [.. collection.winningAnimationPacks.Index()
            .SelectMany(pack => new KDRAnimationCollectionPackView(collection, pack.Index, collection.IsPackOpen(pack.Index), width: 1600).packItemViews)];
        Assert.Equal(collected.Order(), tiles.Where(tile => tile.collectionState == State.Collected).Select(tile => tile.dataObject.name).Order());
        Assert.Equal(5, tiles.Count(tile => tile.collectionState == State.Uncollected));
        string[] seen = [.. Enumerable.Range(0, 500).Select(_ => Choose(collection)).Distinct()];
        // The draw covers the six collected animations, wherever they are now, and the five still
        // missing from the first pack: 6 + 5 = 11.
        Assert.Equal(11, seen.Length);
        Assert.Empty(collected.Except(seen));
    }

    [Fact]
    public void A_crash_during_the_show_does_not_take_the_new_animation_away()
    {
        IFiles files;
        using (TableGame crashed = new TableGame().Choose("KDR_WA_Flag").WinAtOnce())
        {
            // Earlier writes are finished before further ones are dropped, so whatever is saved
            // from here on, also when the game is disposed, is lost as in a crash. The animation
            // must therefore be on file while its show is still going on.
            SaveWriter.Current.Finish();
            (files = crashed.Program.Files).DropsWrites = true;
        }
        using var game = new TableGame(files: files);
        Assert.True(game.Logic.winningAnimations.HasWinningAnimationBeenCollected("KDR_WA_Flag"));
    }

    [Theory]
    [InlineData("salt", "1", "1salt", "2/7")]
    [InlineData("salt", "7", "7salt", "7/7")]
    [InlineData("salt", "2", "3salt", "1/7")]
    [InlineData("salt", "8", "8salt", "1/7")]
    [InlineData("salt", "two", "twosalt", "1/7")]
    [InlineData("", "2", "2", "1/7")]
    public void A_link_restores_packs_only_when_it_is_signed_with_the_secret(string secret, string packs, string signed, string expected)
    {
        using var game = new HeadlessGame(facts: new() { Settings = new Dictionary<string, string> { ["PackRestoreSecret"] = secret } });
        SpiderGameLogic logic = GameScene.Build(game.Stage).gameLogic;
        game.RunFrame();
        // The hash must be that of the pack number followed by the secret. "1" with "1salt"
        // collects the first pack and moves the description from 1/7 to 2/7, while "2" with the
        // hash of "3salt" changes nothing. Nor do 8, which is beyond the seven packs, and "two",
        // although their hashes match.
        logic.AttemptWinningAnimPackRestoreFromUrl(packs, KDRUtil.CalcMD5(signed));
        Assert.Equal(expected, logic.winningAnimations.GetAnimationPacksCollectedDescription());
    }

    private static KDRWinningAnimations Collect(string list) =>
        new(isCollecting: true) { winningAnimationsList = KDRWinningAnimationsList.Read(list) };

    /// <summary>
    /// Answers with the name of the animation drawn. CreateRandomAnimation leaves it in
    /// cachedAnimationName, and the animation itself is not needed.
    /// </summary>
    private static string Choose(KDRWinningAnimations collection)
    {
        collection.CreateRandomAnimation([]);
        return collection.cachedAnimationName;
    }
}
