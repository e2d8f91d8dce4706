/*
 * Follows a player's name from the question in the dialog, through the check, to the alias that
 * the game keeps. Most of the work is done in a running OnlineGame: a test opens the dialog or
 * popup, plays some time so that it can appear, types, confirms, and waits for a callback or for a
 * valid name. Where the server's answer matters, a StandInServer or a canned reply under a local
 * address takes its part. The last test leaves the screens aside and works on the stored name
 * alone.
 */
using Game.Competition;
using Game.Tests.Online;
using Game.UI;
using Server;

namespace Game.Tests.Competition;

public class NicknameTests
{
    private const string Taken = "Somebody else has this name already. Please choose another one.";

    [Fact]
    public void A_name_from_the_settings_is_kept_with_the_same_id_after_a_restart()
    {
        using var first = new OnlineGame();
        // Held beyond the disposal of the first game, because its id is compared with that of the
        // second game at the end.
        KDRNickname names = first.Manager.nicknameManager;
        Assert.Equal(["."], first.Manager.GetPlayerAliases());
        KDRUIManager.instance!.ShowSettingsMenu();
        // The outer blanks are typed on purpose: " Zoë B " must be kept as "Zoë B", with the inner
        // blank intact.
        first.Program.Play(1).Click("Nickname").Play(1).Click("Your nickname").Type(" Zoë B ").Press(Key.Enter);
        first.WaitUntil(names.HasValidNickname);
        // A version 4 id is a random one, so it is not derived from the name.
        Assert.Equal(4, Guid.Parse(names.nicknameUuid!).Version);
        first.Dispose();

        // The same files are what turns this second game into a restart of the first.
        using var second = new OnlineGame(files: first.Files);
        Assert.Equal(["Zoë B", "."], second.Manager.GetPlayerAliases());
        Assert.Equal(names.nicknameUuid, second.Manager.nicknameManager.nicknameUuid);
    }

    /// <summary>The program was held up, and hears of both keys at once.</summary>
    [Fact]
    public void Escape_after_Enter_does_not_take_the_new_name_back()
    {
        using var game = new OnlineGame();
        KDRUIManager.instance!.ShowSettingsMenu();
        game.Program.Play(1).Click("Nickname").Play(1).Click("Your nickname").Type("Ada");
        // Both keys are sent before another frame runs, so Escape arrives while the name from
        // Enter is still on its way.
        foreach (Key key in (Key[])[Key.Enter, Key.Escape]) game.Program.Window.Send(new(InputKind.KeyDown) { Key = key });
        game.WaitUntil(game.Manager.nicknameManager.HasValidNickname);
    }

    [Fact]
    public void The_keys_that_skip_the_show_after_a_win_do_not_answer_the_question_for_a_name()
    {
        using var game = new OnlineGame();
        KDRNicknameConfig.Show(_ => { });
        // Enter with nothing but a blank in the field must leave the dialog open; with letters in
        // it, the same key closes it.
        game.Program.Play(1).Type(" ").Press(Key.Enter).Play(1);
        Assert.True(KDRUIManager.instance!.IsShowingUI<KDRNicknameDialog>());
        game.Program.Type("Ada").Press(Key.Enter).Play(1);
        Assert.False(KDRUIManager.instance.IsShowingUI<KDRNicknameDialog>());
    }

    /// <summary>
    /// The comparison is exact: a trailing blank in "ERR D " or small letters in "err b" already
    /// make the reply an acceptance, and so does an empty one. Only null, where no reply came,
    /// counts as an error beside the listed codes.
    /// </summary>
    [Theory]
    [InlineData("ERR D", "taken")]
    [InlineData("ERR B", "error")]
    [InlineData("ERR 8", "error")]
    [InlineData("ERR D ", "accepted")]
    [InlineData("err b", "accepted")]
    [InlineData("", "accepted")]
    [InlineData(null, "error")]
    public void Only_the_exact_refusals_refuse(string? reply, string expected)
    {
        using var game = new OnlineGame();
        string query = "";
        string address = LocalServices.Current.Add("names", call =>
        {
            // Kept outside the call, so that the last assertion can check what was really sent.
            query = call.Address.Query;
            return Task.FromResult(reply);
        });
        var server = new KDRNicknameCustomServer();
        // The three events are turned into words, and the first word ends the wait. The handlers
        // are attached before the request goes out, so that no reply can come too early for them.
        Assert.Equal(expected, game.Await<string>(answer =>
        {
            server.confirmationMessageReceived += () => answer("accepted");
            server.duplicateResponseReceived += () => answer("taken");
            server.errorMessageReceived += () => answer("error");
            server.UpdateCreateNickname("A&B", "id", new("Base") { FixedValue = address }, null);
        }));
        // The ampersand of the name has to travel as %26; sent as it stands, it would end the
        // first parameter after "A".
        Assert.Equal("?a=A%26B&u=id&p=android", query);
    }

    [Fact]
    public void Who_gives_up_after_a_retry_has_still_cancelled()
    {
        using var server = new StandInServer();
        // The other player takes "Ada" on the shared server and is gone before the second game
        // starts, since both use the same static managers.
        using (var other = new OnlineGame(server.Settings, usesDealServer: true))
        {
            other.Await<string>(answer =>
            {
                KDRNicknameConfig.Show(answer);
                other.Program.Play(1).Type("Ada").Click("OK");
            });
            Assert.True(KDRPlayerIDManager.instance!.HasValidPlayerID());
        }

        using var game = new OnlineGame(server.Settings, usesDealServer: true);
        List<string> calls = [];
        // One list takes the calls of all three callbacks, so the expected pair proves their order
        // and also that no name was accepted.
        KDRNicknameConfig.Show(calls.Add, () => calls.Add("failed"), cancelled: () => calls.Add("cancelled"));
        game.Program.Play(1).Type("Ada").Click("OK");
        game.WaitUntil(() => KDRUIManager.instance!.IsShowingUI<KDRMessageBoxController>());
        Assert.NotNull(game.Program.Play(1).FindShown(Taken));
        // The retry brings back the dialog with the refused name still in its field.
        Assert.NotNull(game.Program.Click("Try Again").Play(1).FindShown("Ada"));
        game.Program.Click("Cancel");
        Assert.Equal(["failed", "cancelled"], calls);
        Assert.False(game.Manager.PlayerHasValidAlias());
    }

    [Theory]
    [InlineData("Cancel")]
    [InlineData("OK")]
    public void A_name_that_is_being_checked_is_kept_when_the_dialog_is_opened_again(string button)
    {
        // The slowed replies leave room to open the dialog a second time while "Ada" is still
        // being checked.
        using var server = new StandInServer { Fault = Fault.Slow, Delay = TimeSpan.FromSeconds(0.3) };
        using var game = new OnlineGame(server.Settings, usesDealServer: true);
        List<string> accepted = [];
        KDRNicknameConfig.Show(accepted.Add);
        game.Program.Play(1).Type("Ada").Click("OK").Play(1);
        KDRNicknameConfig.Show(name => accepted.Add("second " + name));
        game.Program.Play(1).Type("Bob").Click(button);

        // Cancelling the second dialog must not cancel the first name, and confirming it must not
        // swallow the first callback: both names then arrive in the order of asking.
        string[] expected = button == "OK" ? ["Ada", "second Bob"] : ["Ada"];
        game.WaitUntil(() => accepted.Count == expected.Length);
        Assert.Equal(expected, accepted);
        // The last word of the last entry is the name itself: "second Bob" gives "Bob", and "Ada"
        // stays "Ada".
        Assert.Equal(expected[^1].Split(' ')[^1], game.Manager.GetPlayerAlias());
    }

    [Theory]
    [InlineData("  ", "Please enter a name.")]
    [InlineData(".", "Please choose another name.")]
    public void What_is_no_name_is_not_sent(string typed, string message)
    {
        using var server = new StandInServer();
        using var game = new OnlineGame(server.Settings, usesDealServer: true);
        KDRNicknameConfig.Show();
        Assert.NotNull(game.Program.Play(1).Type(typed).Click("OK").Play(1).FindShown(message));
        // Requests for a name carry p=android in their query, so its absence shows that the text
        // was refused before anything was sent.
        Assert.DoesNotContain(server.Requests, request => request.Query.Contains("p=android"));
    }

    [Fact]
    public void The_popup_stays_open_until_a_name_is_accepted()
    {
        using var game = new OnlineGame();
        KDRNicknamePopupController popup = KDRUIManager.instance!.ShowNicknameUpdate();
        Assert.NotNull(game.Program.Play(1).Click("OK").FindShown("Please enter a name."));
        Assert.Equal("Ada", game.Await<string>(answer =>
        {
            // The callback is attached only after the refused attempt, so the answer can come from
            // nothing but the second OK.
            popup.SetNicknameUpdatedCallback(answer);
            popup.currentlyDisplayedElement.SetNicknameText("Ada");
            // Changing the text is enough to take the complaint away within one frame; no second
            // OK is needed.
            Assert.Null(game.Program.RunFrame().FindShown("Please enter a name."));
            game.Program.Click("OK");
        }));
        Assert.Equal("Ada", game.Manager.GetPlayerAlias());
        Assert.False(KDRUIManager.instance.WillAnyViewBeShowing());
    }

    [Fact]
    public void A_name_from_the_games_service_is_adopted_only_once()
    {
        using var game = new OnlineGame();
        var save = new KDRDictionaryStorage();
        save.SetString("lastKnownGameCenterNickname", "Old");
        var first = new KDRNicknameGameCenterMigration();
        first.LoadMyData(save);
        Assert.Equal("Old", first.nickname);
        first.SetUpdatedNickname("New");
        // Saved into the storage that began with "Old", so the second load has to prefer the
        // updated name to the one from the service.
        first.SaveMyData(save);

        var second = new KDRNicknameGameCenterMigration();
        second.LoadMyData(save);
        Assert.Equal("New", second.nickname);
    }
}
