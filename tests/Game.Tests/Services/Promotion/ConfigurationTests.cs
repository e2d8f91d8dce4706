/*
 * Checks how the game fetches, caches and applies the configuration of its promotions, and what
 * the player gets to see of it. The tests change the server's configuration, the settings or the
 * cached files between two calls of Start, which runs the game again over the same files. The
 * requests are cleared at each Start, so what is counted afterwards belongs to the last run alone.
 */
using Game.Services;
using Game.Tests.Ads;
using Server;

namespace Game.Tests.Services;

public class ConfigurationTests : PromotionTest
{
    /// <summary>
    /// The game tells the server which configuration it knows. An untouched cache sends its
    /// identifier, a changed one sends nothing and so has to be fetched anew.
    /// </summary>
    [Theory]
    [InlineData(false, "?known=first")]
    [InlineData(true, "?known=&")]
    public void The_cached_file_serves_unless_somebody_has_changed_it(bool isChanged, string query)
    {
        Start();
        // A space leaves the content readable as before, so only a check of the exact bytes can
        // notice it.
        if (isChanged) game.Program.Files.Append(KDRCrossPromoManager.ConfigFile, " "u8);

        Start();

        Assert.StartsWith(query, server.Requests.Single(request => request.Path == "/promotion/config").Query);
        Assert.NotNull(Promotions.lastSuccessfulSync);
        // The burst is configured from the cache alone, so it is missing when the cache was
        // rejected.
        Assert.Equal(!isChanged, Promotions.cpxBurstConfigured);
        // The pictures are cached on their own and are not fetched again in either case.
        Assert.DoesNotContain(server.Requests, request => request.Path.Contains("picture"));
    }

    [Fact]
    public void A_broken_picture_or_entry_costs_only_its_own_promotion()
    {
        // Three bytes that are no picture: the download succeeds but the result cannot be shown.
        server.Find<FileService>().Files["broken.png"] = [1, 2, 3];
        App(1)["imageUrl"] = $"{server.Address}/files/broken.png";
        App(3)["titleText"] = null;
        Start();

        game.Click("Games");

        // Of seven promotions only 1, with the broken picture, and 3, without a title, are missing
        // from the order that is told.
        Assert.Equal(["?promotionIds=2,4,5,6,7"], Counted("tray/order", 1));
    }

    [Fact]
    public void The_sweep_of_unused_pictures_spares_one_that_is_being_written()
    {
        Start();
        // A name ending in .new marks a picture still being written; the other name belongs to no
        // promotion.
        string folder = KDRCrossPromoManager.Folder + "/images", halfWritten = game.Files.List(folder)[0] + ".new", unused = folder + "/unused";
        game.Files.Write(halfWritten, [1]);
        game.Files.Write(unused, [1]);

        Start();

        Assert.Equal((true, false), (game.Files.Exists(halfWritten), game.Files.Exists(unused)));
    }

    [Fact]
    public void A_reply_that_is_no_configuration_leaves_the_cached_one()
    {
        Start();
        (Configuration["validationId"], Configuration["tray"]) = ("second", "nonsense");

        // The reply has a new identifier, but its tray is a text instead of an object, so it must
        // not replace the cached file.
        Start();

        Assert.Null(Promotions.lastSuccessfulSync);
        // The card can only come from the first configuration.
        Assert.True(game.Click("Games").IsShown("Ruby Mine"));
    }

    [Fact]
    public void Without_an_address_all_is_deleted_and_Help_is_back()
    {
        Start();
        Settings.Remove("CpxEndpointUrl");
        // Waiting for promotions would never end here, so the start is told not to.
        Start(getsPromotions: false); // learns that it is gone

        Start(getsPromotions: false);

        Assert.Empty(game.Files.List(KDRCrossPromoManager.Folder));
        Assert.True(game.IsShown("Help"));
        // Covers the last run only, as Start has emptied the list.
        Assert.Empty(server.Requests);
    }

    [Fact]
    public void A_dated_prompt_comes_once_and_not_before_the_second_day()
    {
        Start();
        // Nine tenths of a day after the install is too early; 1.1 days is late enough.
        Start(daysLater: 0.9);
        Assert.False(game.Manager.AttemptToShowGetXPopup());
        Start(daysLater: 1.1);
        // The end of the promotion is itself still valid, one second later is not.
        Assert.NotNull(Promotions.GetValidGetXPromoForDate(new(2099, 12, 31)));
        Assert.Null(Promotions.GetValidGetXPromoForDate(new(2099, 12, 31, 0, 0, 1)));

        Assert.True(game.Manager.AttemptToShowGetXPopup());
        Assert.True(game.Wait(1).IsShown($"From the makers of {game.Manager.GetAppTitle()}."));
        game.Click("Play Now");

        // Showing and clicking the prompt are each counted once, for promotion 1.
        Assert.Equal(["attribution/1", "click/1", "impression/1"], Counted("prompt/", 3));
        Assert.Equal([$"{server.Address}/promotion/store/1"], game.Program.Window.OpenedAddresses);
        // Having been shown, the prompt stays away in a later run too.
        Start(daysLater: 2);
        Assert.False(game.Manager.AttemptToShowGetXPopup());
    }

    [Fact]
    public void A_changed_prompt_is_withdrawn_until_the_next_start()
    {
        Start();
        (Configuration["validationId"], Configuration["getx"]![0]!["descriptionText"]) = ("second", "New words");

        // This run learns of the new words but does not show the prompt; the next one starts with
        // them and may.
        Start(daysLater: 2);
        Assert.False(game.Manager.AttemptToShowGetXPopup());

        Start(daysLater: 2);
        Assert.True(game.Manager.AttemptToShowGetXPopup());
    }

    [Fact]
    public void An_installed_app_earns_its_card_back_once()
    {
        (Settings["RubyWebApp"], Settings["SeaWavesApp"]) = ("example.app1", "example.app2");
        Start();
        int prompts = 0;
        // The reward is offered in one of the two runs and remembered in the other, so the sum is
        // 1.
        for (int start = 0; start < 2; start++)
        {
            Start();
            // Replaced after the start, because each run has a new manager.
            Promotions.IsAppInstalled = package => package == "example.app2";
            if (game.Manager.AttemptToShowCrossPromoRewardPopups()) prompts++;
        }
        Assert.Equal(1, prompts);
    }

    [Fact]
    public void A_card_back_for_which_no_app_is_named_is_there_from_the_start_without_a_word()
    {
        (Settings["RubyWebApp"], Settings["SeaWavesApp"]) = ("example.app1", "example.app2");
        Start();
        // Two apps are named, so card backs 20 and 21 wait for them, while 22 and 23 have none and
        // are active at once.
        Assert.Equal([22, 23], Enumerable.Range(20, 4).Where(id => game.Manager.gameLogic.playCustomizationOptions.GetCardBackForId(id)!.IsActive));
        Assert.Null(game.Program.FindShown("You earned a new card back"));
        // A name without a definition would be a reward that can never be given.
        Assert.All(game.Manager.GetCrossPromoUnlockableRewardNames(),
            key => Assert.NotNull(game.Manager.visualCustomizationUnlockableRewards.GetRewardDefinition<Game.Goals.KDRCardBackReward>(key)));
    }
}
