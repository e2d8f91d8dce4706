/*
 * Checks how a new player is asked for consent and what follows from his answer. NewPlayer starts
 * the program for a region, and can start it again with what the first run left behind, so the
 * tests see whether an answer lasts. They cover the privacy string, the sentence about the use of
 * data, the legal pages, consent taken over from the older edition, and that the game is not built
 * and no request goes out before he accepts.
 */
using System.Text;
using Game.Services;
using Game.Tests.Online;

namespace Game.Tests.Services;

public sealed class ConsentTests
{
    [Theory]
    [InlineData("DE", 1280, 800, false, "1---")]
    [InlineData("unknown", 800, 1200, false, "1---")]
    [InlineData("US", 480, 320, false, "1YNN")]
    [InlineData("JP", 360, 640, true, "1YYN")]
    public void The_player_is_asked_once_and_his_answer_makes_the_privacy_string(string region, int width, int height, bool optsOut, string privacy)
    {
        using var player = new NewPlayer();
        player.Start(region, width, height);
        if (optsOut) player.ClickLink("CCPA").Click("Opt Out and Play");
        else player.Click("Accept");
        Assert.True(KDRGameManagerBase.instance!.isInitialized);
        Assert.Equal(privacy, NewPlayer.PrivacyString);

        // The second start must find the answer by itself; the string and the opt-out are compared
        // after it, so both have to have been stored.
        Assert.False(player.Start(region).IsAsked);
        Assert.Equal((privacy, optsOut), (NewPlayer.PrivacyString, AnalyticsPlayer.Current.HasOptedOutOfDataSale()));
        Assert.NoErrors(player.Program.Log.Errors);
    }

    [Theory]
    [InlineData("SupportEmail", "help@example.org", LocKey.KDR.PRIVACY_DATA_STAYS)]
    [InlineData("CrownRestoreSecret", "secret", LocKey.KDR.PRIVACY_DATA_STAYS)]
    [InlineData("RubyWebApp", "example.app", LocKey.KDR.PRIVACY_DATA_STAYS)]
    [InlineData("DealsBaseUrl", "https://example.org", LocKey.KDR.PRIVACY_DATA_IS_SENT)]
    [InlineData("WarehouseKey", "key", LocKey.KDR.PRIVACY_DATA_IS_SENT)]
    [InlineData("CpxEndpointUrl", "https://example.org", LocKey.KDR.PRIVACY_DATA_IS_SENT_ALSO_FOR_ADVERTISING)]
    [InlineData("AdvertisingEnabled", "true", LocKey.KDR.PRIVACY_DATA_IS_SENT_ALSO_FOR_ADVERTISING)]
    public void He_is_told_of_exactly_the_uses_that_are_set_up(string setting, string value, LocKey.KDR sentence)
    {
        // One setting at a time, so the sentence can come only from this one.
        using var player = new NewPlayer { Settings = new() { [setting] = value } };
        player.Start();
        Assert.True(player.ShowsPartOf(KDRLocalization.Get(sentence)));
    }

    [Fact]
    public void Nothing_is_built_recorded_or_sent_until_he_accepts()
    {
        using var server = new Server.StandInServer();
        // Analytics and the server are fully set up, so silence cannot be due to missing keys.
        using var player = new NewPlayer { Settings = new(server.Settings.Concat(OnlineGame.AnalyticsKeys)) };
        Assert.True(player.Start().Wait(3).ShowsPartOf("connected to online services"));
        Assert.Empty(player.Files.List(""));
        Assert.False(player.Click("Decline").IsAsked);
        Assert.True(player.Click("Go Back").IsAsked);
        // No manager means that the game behind the question has not been built.
        Assert.Null(KDRGameManagerBase.instance);
        Assert.Empty(server.Requests);
        // Declining and going back may leave the preferences behind, but no recorded events.
        Assert.Equal(["preferences.json"], player.Files.List(""));

        // The acknowledgement comes some time after the click, so the test waits for it before it
        // reads the events. The event must also tell that he declined first.
        player.Click("Accept").WaitUntil(KDRUserDataRightsFlags.HasUserConsentBeenAcknowledged);
        Assert.Contains(OnlineGame.Sent(player.Files, "events"), sent => $"{sent}".Contains("gdpr_confirm") && $"{sent}".Contains("\"gdpr_declinefirst\":\"yes\""));
    }

    [Fact]
    public void A_consent_under_one_law_does_not_count_under_the_other()
    {
        using var player = new NewPlayer();
        player.Start("FR").Click("Accept");
        // Asked again under the other law, he has not lost the first consent: back in FR it still
        // holds.
        Assert.True(player.Start("BR").IsAsked);
        Assert.False(player.Start("FR").IsAsked);
    }

    [Theory]
    [InlineData("PP", "Privacy policy", "Nothing leaves this computer", "/privacy")]
    [InlineData("TOS", "Terms of service", "No promise", "/terms-and-service")]
    public void A_link_opens_the_makers_page_or_else_the_shipped_one_and_leads_back(string link, string title, string words, string path)
    {
        using var player = new NewPlayer();
        player.Start("US").ClickLink("CCPA").ClickLink(link);
        Assert.True(player.Shows(title) && player.ShowsPartOf(words));
        Assert.True(player.Click("Done").Shows("Opt Out and Play"));
        // Escape goes back from the opt-out page to the first question; it does not count as an
        // answer.
        player.Program.Press(Key.Escape);
        Assert.True(player.IsAsked);

        // With a home page set, the link opens the window's browser address and the question
        // stays. The slash at its end and the one before the path must become one.
        player.Settings["HomePage"] = "https://makers.example/";
        Assert.True(player.Start().ClickLink(link).IsAsked);
        Assert.Equal(["https://makers.example" + path], player.Program.Window.OpenedAddresses);
    }

    [Fact]
    public void The_short_disclosure_has_buttons_for_the_pages()
    {
        using var program = new HeadlessGame();
        List<LegalPage> wanted = [];
        // The popup stands alone on a canvas with empty answers, so only the wanted pages are
        // recorded, in the order of the clicks.
        program.Add(new Canvas()).Add(new KDRUserDataRightsCCPAConsentPopup(() => { }, () => { }, useVariantA: true) { PageWanted = wanted.Add });
        program.RunFrame().Click("Terms of service").Click("Privacy policy");
        Assert.Equal([LegalPage.TermsOfService, LegalPage.PrivacyPolicy], wanted);
    }

    /// <summary>
    /// Only a clear "false" for revoked lets the old consent hold. A missing entry, or one that
    /// makes the whole file unreadable, leads to the question.
    /// </summary>
    [Theory]
    [InlineData("""<boolean name="UserDataRightsConsentRevoked" value="false"/>""", false)]
    [InlineData("""<boolean name="UserDataRightsConsentRevoked" value="true"/>""", true)]
    [InlineData("", true)]
    [InlineData("<broken", true)]
    public void A_consent_given_in_the_older_edition_holds_unless_it_may_have_been_revoked(string entry, bool isAsked)
    {
        using var player = new NewPlayer();
        // Has to be written before the start, which looks for the old consent.
        player.Files.Write("older-edition/shared_prefs/UserDataRightsPref.xml",
            Encoding.UTF8.GetBytes($"""<map><boolean name="UserDataRightsConsentEverAccepted" value="true"/>{entry}</map>"""));
        Assert.Equal(isAsked, player.Start().IsAsked);
    }
}
