using Game.Winning;

namespace Game.Tests.Winning;

public class CollectionTests
{
    private const string TwoPacks = """
        [One]
        A = 10 PATH_Z
        B = 10 PATH_EIGHT
        Later = 10 SPIDER
        [Two]
        C = 10 PATH_SQUARE
        D = 10 PATH_SHAPE 5 2
        """;

    [Fact]
    public void The_programs_own_list_holds_what_it_can_show()
    {
        using var game = new HeadlessGame();
        var list = KDRWinningAnimationsList.Load();
        Assert.Equal(7, list.winningAnimationPacks.Count);
        Assert.Equal(["KDR_WA_PathZ", "KDR_WA_PathEight", "KDR_WA_PathSquare", "KDR_WA_Star", "KDR_WA_Fans"],
            list.winningAnimationPacks[0].winningAnimations.Select(animation => animation.name));
        Assert.All(list.winningAnimationObjects, animation => Assert.NotNull(animation.GetWinningAnimation()));
        Assert.Empty(game.Log.Errors);
    }

    [Fact]
    public void Ten_wins_without_a_new_animation_bring_one_and_packs_follow_each_other()
    {
        using var game = new HeadlessGame();
        var collection = new KDRWinningAnimations { winningAnimationsList = KDRWinningAnimationsList.Read(TwoPacks) };
        Assert.True(collection.HandleWinningAnimationPlayed("A"));
        for (int i = 0; i < 10; i++) Assert.False(collection.HandleWinningAnimationPlayed("A"));
        for (int i = 0; i < 20; i++) Assert.Equal("B", collection.ChooseAnimation()!.name);

        collection.HandleWinningAnimationPlayed("B"); // what can't be shown yet doesn't hold the next pack back
        Assert.Equal(1, collection.GetCurrentWinningAnimationPackIndex());
        string[] seen = [.. Enumerable.Range(0, 200).Select(_ => collection.ChooseAnimation()!.name).Distinct().Order()];
        Assert.Equal(["A", "B", "C", "D"], seen);
    }

    [Theory]
    [InlineData("")]
    [InlineData("[Empty]\n")]
    [InlineData("A = much PATH_Z\nB = 10\nC = 10 PATH_SHAPE 0 1\n")]
    public void Without_any_animation_none_is_chosen(string list)
    {
        using var game = new HeadlessGame();
        var collection = new KDRWinningAnimations { winningAnimationsList = KDRWinningAnimationsList.Read(list) };
        Assert.Null(collection.ChooseAnimation());
        Assert.Equal(0, collection.GetCurrentWinningAnimationPackIndex());
    }

    [Fact]
    public void The_collection_is_saved()
    {
        using var game = new HeadlessGame();
        var storage = new KDRDictionaryStorage();
        var collection = new KDRWinningAnimations();
        foreach (string name in (string[])["A", "B", "B"]) collection.HandleWinningAnimationPlayed(name);
        collection.SaveMyData(storage);
        Assert.Equal("A,B,", storage.GetString("UNLOCKED_WINNING_ANIMATIONS", ""));
        Assert.Equal(1, storage.GetInt("NUM_WINS_SINCE_LAST_WINNING_ANIMATION_UNLOCK", 0));

        storage.SetString("UNLOCKED_WINNING_ANIMATIONS", ",A,,C,");
        collection.LoadMyData(storage);
        string[] names = ["A", "B", "C"];
        Assert.Equal([true, false, true], names.Select(collection.HasWinningAnimationBeenCollected));
    }
}
