/*
 * Covers tables that are downloaded while the game is in use: a manifest is fetched at one start,
 * its promotion appears at the next, and the chosen table is still there at the one after. The
 * server and the memory files belong to the test and outlive the single games, so one Start after
 * another acts as the same player returning. FetchManifest and ChooseTable are the first two of
 * these visits and have to run in that order. Other tests disturb the sequence with full files,
 * bad replies, lost writes or the off switch.
 */
using System.Text;
using Engine.Files;
using Game.Customize;
using Game.Tests.Online;
using Game.Tests.Spider;
using Game.UI;
using Server;

namespace Game.Tests.Customize;

public sealed class DownloadTests : IDisposable
{
    private const string Promotion = "A new table";

    private readonly StandInServer server = new();
    private readonly MemoryFiles files = PlayedGame.NewFiles();

    /// <summary>
    /// Pictures come from below /content/ too and are left out. The count runs over all starts of
    /// the test, since the server lives as long as the test does.
    /// </summary>
    private int ManifestRequests => server.Requests.Count(request => request.Path.StartsWith("/content/") && !request.Path.Contains("/pictures/"));

    public void Dispose() => server.Dispose();

    [Fact]
    public void A_manifest_brings_a_table_with_its_promotion_at_the_next_start()
    {
        FetchManifest();
        ChooseTable();
        using OnlineGame third = Start();
        Assert.Equal(ContentService.TableId, third.Manager.gameLogic.currentBackground.UniqueId);
        Assert.True(files.Exists(third.Manager.gameLogic.currentBackground.GetPath()));
        Assert.Null(third.Program.Play(1).FindShown(Promotion));
        // One request in three starts: a manifest that is already kept is not fetched again.
        Assert.Equal(1, ManifestRequests);
    }

    [Fact]
    public void A_table_that_cannot_be_kept_is_reported_and_can_be_asked_for_again()
    {
        FetchManifest();
        using OnlineGame game = Start();
        game.Program.Play(1).Click("Customise").Play(1);
        // Full files make the download fail when it is stored, not when it is fetched.
        files.Full = true;
        game.Program.Click("Click to download");
        game.WaitUntil(() => game.Program.FindShown("Not downloaded") is not null);

        files.Full = false;
        game.Program.Play(1).Click("OK").Play(1).Click("Click to download");
        // The picture of the promotion is the first file in this folder, the downloaded table the
        // second.
        game.WaitUntil(() => files.List("dlc/images").Count == 2);
        Assert.NotNull(game.Program.Play(3).FindShown("Click to use"));
    }

    [Fact]
    public void A_promotion_that_is_put_off_marks_the_tab_of_the_tables()
    {
        FetchManifest();
        using OnlineGame game = Start();
        game.Program.Play(1).Click("Maybe Later").Play(0.5f);
        KDRDynamicContentManager content = KDRDynamicContentManager.instance!;
        KDRCustomizePickerController picker = KDRUIManager.instance!.ShowThemesPickerMenu(
            KDRCustomizePickerController.CustomizationPage.BasicCustomization, KDRCustomizePickerController.CustomizationType.CardBack)!;
        // The picker is opened directly here, so the test itself connects the handler that notes
        // which pages have been viewed.
        picker.onCustomizationPageWillDisplay.Subscribe(content.HandleCustomizationPageWillBeViewed);
        game.Program.Play(0.5f).Click("Card faces");
        // The badge must outlast a look at the card faces; it goes only when the tables have been
        // viewed.
        Assert.NotNull(picker.Find<KDRBadge>());
        game.Program.Play(0.5f).Click("Table").Play(0.5f);
        Assert.False(content.hasNewBackgrounds || picker.Find<KDRBadge>() is not null);
    }

    [Theory]
    [InlineData("""{"error":"busy"}""")]
    [InlineData("<html>Sign in</html>")]
    public void A_reply_that_is_no_manifest_leaves_the_old_one_and_is_asked_for_again(string reply)
    {
        FetchManifest();
        byte[] manifest = files.Read(KDRDynamicContentManager.localManifestFilepath)!;
        server.Find<ContentService>().Reply = reply;
        // A changed address makes the game ask again although it has a manifest.
        server.Settings["DlcEndpointUrl"] += "b";
        // FetchManifest made request 1, so the starts are numbered from 2. That the third start
        // asks as well shows that the bad reply was not taken for an answer.
        for (int start = 2; start <= 3; start++)
        {
            using OnlineGame game = Start();
            game.WaitUntil(() => ManifestRequests == start);
            // The bad reply must have been handled before the game ends, or the comparison below
            // would prove nothing.
            AwaitEarlierReplies(game);
        }
        Assert.Equal(manifest, files.Read(KDRDynamicContentManager.localManifestFilepath));
    }

    [Fact]
    public void A_program_killed_when_a_new_manifest_has_come_still_has_the_players_table()
    {
        FetchManifest();
        ChooseTable();
        const string Manifest = KDRDynamicContentManager.localManifestFilepath;
        // The added blank changes the bytes but not the content, so the new manifest still offers
        // the player's table.
        server.Find<ContentService>().Reply = Encoding.UTF8.GetString(files.Read(Manifest)!) + " ";
        server.Settings["DlcRefreshId"] = "2";
        for (int kills = 0; kills < 2; kills++)
        {
            DateTime earlier = files.LastChangeUtc(Manifest);
            using (OnlineGame killed = Start())
            {
                killed.WaitUntil(() => files.LastChangeUtc(Manifest) != earlier);
                // From here on writes are lost, also those made while the game is disposed, so the
                // files stay as a killed program leaves them. Writing is allowed again only after
                // the block has ended.
                files.DropsWrites = true; // no save follows
            }
            files.DropsWrites = false;
        }
        using OnlineGame next = Start();
        Assert.Equal(ContentService.TableId, next.Manager.gameLogic.currentBackground.UniqueId);
    }

    [Fact]
    public void The_off_switch_clears_everything_at_the_next_start()
    {
        FetchManifest();
        // The value has to be spelt exactly like this.
        server.Settings["DlcEndpointUrl"] = "DYANMIC_CONTENT_DISABLED";
        Start().Dispose();
        Start().Dispose();
        Assert.Empty(files.List("dlc"));
    }

    [Fact]
    public void Where_its_folder_cannot_be_made_the_game_runs_without_downloads()
    {
        // Set before the first start, so that even the folder for the downloads cannot be made.
        files.Full = true;
        using OnlineGame game = Start();
        AwaitEarlierReplies(game);
        Assert.Null(KDRDynamicContentManager.instance);
        Assert.Contains(game.Program.Log.Errors, error => error.Contains("Unable to setup filesystem"));
        Assert.Equal(0, ManifestRequests);
    }

    [Fact]
    public void Spider_itself_asks_for_no_manifest()
    {
        using var game = new OnlineGame(server.Settings, files);
        AwaitEarlierReplies(game);
        Assert.Equal(0, ManifestRequests);
    }

    private OnlineGame Start() => new(server.Settings, files, variant: new DownloadsGame());

    /// <summary>
    /// Sends a request of its own and waits for the reply. By then the replies to earlier requests
    /// have been handled, so a test can also state that something did not happen.
    /// </summary>
    private void AwaitEarlierReplies(OnlineGame game) => game.Await<KDRRESTResponse>(done =>
        KDRNetworkingManager.ExecuteAsyncRESTRequest(KDRRESTMethod.GET, server.Settings["PlayerIDBaseUrl"], "none", done.Invoke));

    private void ChooseTable()
    {
        using OnlineGame game = Start();
        game.Program.Play(1).Click("Customise").Play(1).Click("Click to download");
        Assert.NotNull(game.Program.FindShown("Downloading..."));
        // The file alone is not enough: the manager must know the table as well before it can be
        // chosen.
        game.WaitUntil(() => files.List("dlc/images").Count == 2 && KDRDynamicContentManager.instance!.GetBackgroundForId(ContentService.TableId) is not null);
        // The finished download is not offered at once; the button appears only after a further
        // wait.
        Assert.Null(game.Program.Play(1).FindShown("Click to use"));
        game.Program.Play(1.2f).Click("Click to use").Play(0.5f).Click("Set").Play(1.2f);
    }

    private void FetchManifest()
    {
        using OnlineGame game = Start();
        // The first picture belongs to the promotion, and its arrival shows that the manifest has
        // been read.
        game.WaitUntil(() => files.List("dlc/images").Count == 1);
        AwaitEarlierReplies(game);
        // The promotion is held back until the next start, even though everything for it is there.
        Assert.Null(game.Program.Play(1).FindShown(Promotion));
    }
}
