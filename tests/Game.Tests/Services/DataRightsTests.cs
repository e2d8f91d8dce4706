/*
 * Plays the flows in which a player exports, deletes or restricts personal data, by clicking and
 * typing in the whole game as NewPlayer runs it. Some tests run without a service and look at the
 * files that are left; others put a StandInServer behind the game, make it fail or refuse, and
 * look at the requests it has seen. With a server, Connected comes first, so that the consent is
 * acknowledged before a test sets a fault or counts requests. The game's managers are static
 * instances, so the tests reach whichever run is current.
 */
using Engine.Files;
using Game.Services;
using Game.Tests.Online;
using Game.Tests.Spider;
using Game.UI;
using Server;

namespace Game.Tests.Services;

public sealed class DataRightsTests
{
    /// <summary>
    /// Deleted is looked for as a part of a longer label with ShowsPartOf, Failed with Shows.
    /// </summary>
    private const string Deleted = "Your data has been deleted", Failed = "That didn't work";

    /// <summary>Of earlier runs, some of which were killed.</summary>
    private static readonly string[] Leftovers =
    [
        "CustomBack.png", "CustomBackground_ls.jpg", "CustomBackground_por_temp.jpg", "CustomBackground_ls_temp_thumb.jpg.new", "picked/temp_raw_image.png",
        "KDRPlayerPrefsB.txt.damaged", "deals.json.new", "installation-id", "before-import/1/KDRPlayerPrefsA.txt", "dlc/images/a.image", "xpromo/images/a.image",
    ];

    /// <summary>
    /// Read afresh at each use, because a test may start the game again and must then reach the
    /// manager of the new run.
    /// </summary>
    private static KDRUserDataRightsManager Rights => KDRUserDataRightsManager.instance!;

    /// <summary>
    /// Both rows ask for a typed word before they act. The words are typed in small or mixed
    /// letters while the panel shows capitals, so the comparison must not depend on case.
    /// </summary>
    [Theory]
    [InlineData("Delete my data", "delete", true)]
    [InlineData("Withdraw consent", "Withdraw", false)]
    public void Without_a_service_everything_of_the_player_and_nothing_else_leaves_the_disk(string row, string word, bool isTablet)
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory();
        // A real folder instead of files in memory, so that the last listing shows what is left on
        // the disk.
        var files = new DiskFiles(Path.Combine(AppContext.BaseDirectory, "content"), folder.FullName);
        // The log lies in the same folder and has to go too. The line written to it after the
        // deletion must not bring log.txt back.
        var log = new LogFile(Path.Combine(folder.FullName, "log.txt"), new MemoryLog()) { Folder = files };
        log.Write(LogLevel.Info, "before");
        // letter.txt is no file of the game and has to survive; the leftovers belong to the game
        // and have to go, though this run has made none of them.
        foreach (string name in (string[])["letter.txt", .. Leftovers]) files.Write(name, [1]);
        using var player = new NewPlayer(files) { Settings = OnlineGame.AnalyticsKeys };
        player.Start(isTablet: isTablet).GetToTable();
        SpiderGameManager.AsGM!.gameLogic.DealNewRandomGameWithSeed(8);
        player.Wait(5).OpenFromSettings("Legal", "Your data");
        // Without a service there is nobody to ask for an export, so its row is missing.
        Assert.False(player.Shows("Get my data"));

        // One letter is still missing ("delet"), so Confirm must do nothing; the next line finds
        // the preferences still there.
        player.Click(row, "Continue").Type(word[..^1]).Click("Confirm", word.ToUpperInvariant()); // the field keeps the keys
        Assert.True(files.Exists("preferences.json"));
        // The field now gets the last letter and four more, "deletemore" in the first case, and
        // Confirm accepts it: letters after the word do no harm.
        player.Type(word[^1..] + "more").Click("Confirm");
        // Neither Escape, a click in the corner nor dismissing all views may take away the closing
        // message, which is still looked for 12 seconds later.
        player.Program.Press(Key.Escape).Click(5, 5);
        KDRUIManager.instance!.DismissAllViewsImmediately();
        Assert.True(player.Wait(12).ShowsPartOf("You can close the window now"));
        Assert.NoErrors(player.Program.Log.Errors);
        log.Write(LogLevel.Info, "after");
        // The run ends before the folder is listed, so that files written while closing would be
        // noticed as well.
        player.Dispose();
        Assert.Equal(["letter.txt"], files.List(""));

        // The next start over the emptied folder has to behave like a first one: it asks for
        // consent again and counts as a fresh install.
        Assert.True(player.Start().IsAsked);
        player.GetToTable();
        Assert.True(KDRGameManagerBase.instance!.isFreshInstall);
        player.Dispose();
        folder.Delete(recursive: true);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_menus_lead_back_the_way_they_came(bool isTablet)
    {
        using var player = new NewPlayer();
        player.Start(isTablet: isTablet).GetToTable().OpenFromSettings("Legal", "Privacy policy");
        Assert.True(player.ShowsPartOf("What the game keeps"));
        // Null stands for Escape, a text for a click on it; the second text must be visible
        // afterwards. The way goes from the policy back to the legal menu, into the data menu,
        // back to the legal menu and on to the settings.
        foreach ((string? open, string shown) in ((string?, string)[])[(null, "Your data"), ("Your data", "Delete my data"), (null, "Terms of service"), (null, "How to play")])
        {
            if (open is null) player.Program.Press(Key.Escape);
            else player.Click(open);
            Assert.True(player.Wait(1).Shows(shown), shown);
        }
        // The settings are the last view, so one more Escape leaves the table bare.
        player.Program.Press(Key.Escape);
        player.Wait(1);
        Assert.False(KDRUIManager.instance!.IsViewDisplayed());
    }

    [Fact]
    public void Escape_cancels_a_deletion_and_a_click_beside_its_panel_does_not()
    {
        using var player = new NewPlayer();
        // The word is complete but not confirmed, so only the way out of the panel decides what
        // happens.
        player.Start().GetToTable().OpenFromSettings("Legal", "Your data", "Delete my data", "Continue").Type("delete");
        player.Program.Click(5, 300);
        Assert.True(player.Wait(1).Shows("DELETE"));
        player.Program.Press(Key.Escape);
        Assert.False(player.Wait(1).Shows("DELETE"));
        // Cancelling leads back to the data menu and leaves the consent as it was.
        Assert.True(player.Shows("Withdraw consent"));
        Assert.True(KDRUserDataRightsFlags.HasUserConsented());
    }

    [Fact]
    public void An_export_is_asked_for_once_a_year_and_followed_by_its_escaped_claim_code()
    {
        // The server's time stands still, so that the test alone decides when a year has passed.
        using var server = new StandInServer { FixedTime = new ManualClock().Now };
        // A code with characters that mean something in an address: unescaped, the slash and the
        // ampersand would change the path and the query of the page.
        server.Find<DataRightsService>().NewClaimCode = () => "../a&b";
        using NewPlayer player = Connected(server);
        player.OpenFromSettings("Legal", "Your data", "Get my data").WaitFor("COPY").Type("copy").Click("Confirm").WaitFor("In progress").Click("Open Page");
        Assert.Equal([$"{server.Address}/rights/page?code=..%2Fa%26b"], player.Program.Window.OpenedAddresses);
        SeenRequest export = server.Requests.Single(request => request.Path == "/rights/export");
        // The region DE of the run decides the law that is named to the server.
        Assert.Equal("?c=DE&r=GDPR", export.Query);
        Assert.StartsWith("""{"identifiers":[{"value":"installation","type":"GID"}""", export.Body);

        // After exactly 365 days the old request still counts and is shown as ready; on day 366
        // the game asks for a new confirmation.
        server.FixedTime += TimeSpan.FromDays(365);
        player.Start(daysLater: 365).GetToTable();
        Rights.StartPortabilityRequestFlow();
        player.WaitFor("Ready");

        // The days are added to the clock of a new program, so this is day 366 and not day 731.
        player.Start(daysLater: 366).GetToTable();
        Rights.StartPortabilityRequestFlow();
        player.WaitFor("COPY");
    }

    /// <summary>
    /// A slow answer is still an agreement. A refusal, an error status, a broken connection and
    /// silence all have to leave the files and the consent in place.
    /// </summary>
    [Theory]
    [InlineData(Fault.None, false, true)]
    [InlineData(Fault.Slow, false, true)]
    [InlineData(Fault.None, true, false)]
    [InlineData(Fault.Status500, false, false)]
    [InlineData(Fault.BreakOff, false, false)]
    [InlineData(Fault.Silent, false, false)]
    public void With_a_service_nothing_is_deleted_before_it_has_agreed(Fault fault, bool refuses, bool isDeleted)
    {
        using var server = new StandInServer { Delay = TimeSpan.FromSeconds(0.2) };
        using NewPlayer player = Connected(server);
        Rights.StartDeleteMyDataFlow();
        // The fault is set only after this, so that the way to the confirmation works and just the
        // deletion itself meets it.
        player.WaitFor("Continue").Click("Continue").Type("DELETE");
        (server.Fault, server.Find<DataRightsService>().RefusesDeletions) = (fault, refuses);
        player.Click("Confirm");
        // A single frame of 61 seconds takes the game past its wait for an answer, without the
        // test having to wait as long.
        if (fault == Fault.Silent) player.Program.RunFrame(61);
        player.WaitUntil(() => player.ShowsPartOf(Deleted) || player.Shows(Failed));

        // The message and the empty disk must agree: success is told exactly when no file is left.
        Assert.Equal((isDeleted, isDeleted), (player.ShowsPartOf(Deleted), player.Files.List("").Count == 0));
        Assert.Equal(!isDeleted, KDRUserDataRightsFlags.HasUserConsented());
        Assert.False(KDRUIManager.instance!.loadingIndicator.BlocksTheScreen);
    }

    [Fact]
    public void After_a_deletion_no_server_hears_of_the_player_again()
    {
        using var server = new StandInServer();
        using NewPlayer player = Connected(server);
        Rights.StartDeleteMyDataFlow();
        player.WaitFor("Continue").Click("Continue").Type("DELETE").Click("Confirm").WaitUntil(() => player.ShowsPartOf(Deleted));
        // Requests up to here are skipped below; just what comes after the deletion matters.
        int heard = server.Requests.Count();

        // Minimising, two days' absence and restoring are occasions on which a running game might
        // send something.
        player.Program.Window.Send(new(InputKind.Minimised));
        player.Program.RunFrame(1).Clock.Now += TimeSpan.FromDays(2);
        player.Program.Window.Send(new(InputKind.Restored));
        player.Wait(5);
        using var client = new HttpClient();
        client.Send(new(HttpMethod.Get, server.Address + "/last")).Dispose(); // what the game has sent is there before it
        // The test's own request must be the first and only one after the deletion.
        Assert.Equal(["/last"], server.Requests.Skip(heard).Select(request => request.Path));
    }

    [Fact]
    public void A_file_that_stays_is_not_reported_as_deleted()
    {
        MemoryFiles files = PlayedGame.NewFiles();
        files.Write("CustomBack.png", [1]);
        // This file refuses to be deleted while the others go, so the player has to be told of a
        // partial failure and not of success.
        files.Undeletable.Add("CustomBack.png");
        using NewPlayer player = new NewPlayer(files).Start().GetToTable();
        Rights.StartDeleteMyDataFlow();
        player.WaitFor("Continue").Click("Continue").Type("DELETE").Click("Confirm");
        Assert.Equal((true, false), (player.ShowsPartOf("couldn't be deleted"), player.ShowsPartOf(Deleted)));
        Assert.Equal(["CustomBack.png"], files.List(""));
    }

    [Fact]
    public void A_late_failure_of_an_unseen_report_leaves_a_later_request_alone()
    {
        using var server = new StandInServer();
        using NewPlayer player = Connected(server, "US");
        server.Fault = Fault.Silent;
        Rights.ShowCaliforniaRightsPopup();
        // Waits until the server has received the report, which it will never answer.
        player.Wait(1).Click("Don't sell my data", "Done", "OK").WaitUntil(() => server.Requests.Any(request => request.Query == "?c=US&r=CCPA&optOut=true"));
        // The choice holds on the device at once, whether or not the server answers.
        Assert.Equal("1YYN", NewPlayer.PrivacyString);
        // The report is 40 seconds old when the deletion begins. After 30 more it is 70 and has
        // failed, while the later request is only 30 and still waits.
        player.Program.RunFrame(40);
        Rights.StartDeleteMyDataFlow();

        player.Program.RunFrame(30);
        Assert.False(player.Wait(1).Shows(Failed));
        // The indicator now belongs to the deletion, so the end of the older report must not hide
        // it.
        Assert.True(KDRUIManager.instance!.loadingIndicator.BlocksTheScreen);
        Assert.False(KDRUserDataRightsFlags.HasUserConsentBeenAcknowledged());

        server.Fault = Fault.None;
        // With the server answering again, the next start gets the acknowledgement that was
        // missing.
        player.Start("US").GetToTable().WaitUntil(KDRUserDataRightsFlags.HasUserConsentBeenAcknowledged);
    }

    /// <summary>
    /// The two expected strings differ in the third character alone: Y once Done is clicked, N when
    /// Escape leaves the popup.
    /// </summary>
    [Theory]
    [InlineData(true, "1YYN")]
    [InlineData(false, "1YNN")]
    public void A_choice_about_the_sale_of_data_counts_only_with_Done(bool isDone, string expected)
    {
        using var player = new NewPlayer();
        player.Start("US").GetToTable();
        Rights.ShowCaliforniaRightsPopup();
        player.Wait(1).Click("Don't sell my data");
        if (isDone) player.Click("Done");
        else player.Program.Press(Key.Escape);
        player.Wait(1);
        Assert.Equal((expected, false), (NewPlayer.PrivacyString, player.Shows("Don't sell my data")));
    }

    [Fact]
    public void Without_a_word_the_confirmation_asks_for_eight_digits()
    {
        using var player = new NewPlayer();
        player.Start().GetToTable();
        int confirmed = 0;
        KDRUserDataRightsConfirmationController screen = KDRUIManager.instance!.CreateUserDataRightsConfirmationPopup();
        // Only the button is set and no word, so the screen makes up a code of its own.
        screen.SetCopyConfirmButton(() => confirmed++);
        KDRUIManager.instance.ShowView(screen);
        string code = screen.currentlyDisplayedElement.confirmationCodeText.Text;
        Assert.Matches(@"^\d{8}$", code);
        // A letter typed before the digits does not spoil the code, and one click confirms once.
        player.Wait(1).Type("x" + code).Click("Confirm");
        Assert.Equal(1, confirmed);
    }

    /// <summary>
    /// Waits for the acknowledgement so that the consent's own request is over before a test
    /// changes the server. The caller disposes the player, and does so before the server, since it
    /// is declared later.
    /// </summary>
    private static NewPlayer Connected(StandInServer server, string region = "DE") =>
        new NewPlayer { Settings = server.Settings }.Start(region).GetToTable().WaitUntil(KDRUserDataRightsFlags.HasUserConsentBeenAcknowledged);
}
