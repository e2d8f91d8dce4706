/*
 * Checks how the game obtains its app token, the server's time and the player's id, and what
 * remains of each when the server fails, is slow or is not configured. Start builds a game with
 * the server's settings and waits until its own first requests are done; tests of failures build
 * the game themselves. Replies arrive while frames run, so Await and WaitUntil stand between a
 * question and its answer. The managers are reached through their static instances, which belong
 * to the game that was built last, so a game must exist before Clock or Tokens is used.
 */
using Game.Daily;
using Server;

namespace Game.Tests.Online;

/// <summary>Token, time and player id, over real connections.</summary>
public sealed class ServiceTests : IDisposable
{
    /// <summary>
    /// The tests compare its LocalDateTime, because the game's clock gives local time.
    /// </summary>
    private static readonly DateTimeOffset ServerTime = new(2031, 5, 6, 7, 8, 9, TimeSpan.Zero);

    private readonly StandInServer server = new() { FixedTime = ServerTime };

    private static KDRServerTimeManager Clock => KDRServerTimeManager.instance!;

    private static KDRNetworkAppToken Tokens => KDRNetworkingManager.instance!.quorvaneNetworkAppToken!;

    private int TokenRequests => server.Requests.Count(request => request.Path == "/token");

    public void Dispose() => server.Dispose();

    [Fact]
    public void The_signature_is_made_with_the_secret_in_lower_case()
    {
        using var game = new OnlineGame(new Dictionary<string, string> { ["IdentitySecretKey"] = "SecretKEY" });
        // Compared with a fixed value, so a change in the order, the joining or the case of the
        // inputs shows up here.
        Assert.Equal("izMYEOXtNyHxKxNleEDZP2UIPiB9XhydfMa0EbmZ43M=", KDRNetworkAppToken.GenerateIdentitySignature(
            new KDRNetworkAppTokenAppIdentityIDs().secretKey, "app1", "1.2.3", "shared", "00000000-0000-0000-0000-000000000001"));
    }

    [Fact]
    public void Three_callers_make_one_request_for_a_token_which_holds_until_a_minute_before_its_end()
    {
        using OnlineGame game = Start();
        var replies = new List<string>();
        void Check() => KDRNetworkingManager.ExecuteAsyncQuorvaneRESTRequest(KDRRESTMethod.GET, server.Address, "token/check", reply => replies.Add(reply.content));
        // All three start before a frame has run, so they wait for the same token instead of
        // asking for one each.
        for (int i = 0; i < 3; i++) Check();
        game.WaitUntil(() => replies.Count == 3);

        Assert.Equal(["good", "good", "good"], replies);
        Assert.Equal(1, TokenRequests);
        // The last valid moment is one tick before 59 minutes; at 59 minutes exactly the token
        // counts as expired, though its end is a minute away.
        Assert.True(Tokens.IsTokenValid(ServerTime.LocalDateTime.AddMinutes(59).AddTicks(-1)));
        Assert.False(Tokens.IsTokenValid(ServerTime.LocalDateTime.AddMinutes(59)));
    }

    [Fact]
    public void An_expired_token_is_not_handed_out_and_a_caller_may_ask_again_from_its_callback()
    {
        using OnlineGame game = Start();
        string first = game.Await<string>(answer => Tokens.GetTokenAsync(Clock.currentTime, answer));
        // Two hours are past the token's end, so the next call has to ask the server, which fails
        // now.
        DateTime later = Clock.currentTime.AddHours(2);
        server.Fault = Fault.Status500;
        string? afterFailure = null;

        // The failure hands out an empty text and not the old token. The callback then repairs the
        // server and asks again, which works only if the failed request is already cleared away
        // when callbacks run; otherwise the new question would join it and Await would not end.
        string second = game.Await<string>(answer => Tokens.GetTokenAsync(later, token =>
        {
            (afterFailure, server.Fault) = (token, Fault.None);
            Tokens.GetTokenAsync(later, answer);
        }));

        Assert.Equal("", afterFailure);
        Assert.NotEmpty(second);
        Assert.NotEqual(first, second);
    }

    [Fact]
    public void The_servers_clock_runs_on_whatever_the_computers_does_and_is_fetched_again_with_the_focus()
    {
        using OnlineGame game = Start();
        game.Program.Stage.Platform.Web.WaitForReplies(TimeSpan.FromMinutes(1)); // the start asks twice, and a late answer would set the clock
        game.Await<DateTime>(answer => Clock.FetchLatestTime((time, _) => answer(time)));
        // The computer's clock goes back three days while three hours of frames pass. The expected
        // time is the server's plus three hours, so frames carry the clock on, not the computer's
        // date.
        game.Program.Clock.Now -= TimeSpan.FromDays(3);
        game.Program.RunFrame(3 * 3600);
        DateTime given = game.Await<DateTime>(answer => Clock.PerformTimeDependentAction((time, _) => answer(time)));
        Assert.Equal(ServerTime.AddHours(3).LocalDateTime, given, TimeSpan.FromSeconds(1));

        server.FixedTime = ServerTime.AddDays(1);
        game.Program.Window.Send(new(InputKind.FocusGained));
        game.WaitUntil(() => Clock.currentTime == ServerTime.AddDays(1).LocalDateTime);
    }

    [Fact]
    public void Without_a_time_service_the_computers_clock_answers()
    {
        using var game = new OnlineGame();
        game.Program.Clock.Now += TimeSpan.FromDays(3);

        // With no service configured the clock counts as answered by a server, so that code
        // waiting for a server time can go on.
        Assert.True(Clock.lastRequestSucceeded && Clock.hasEverReceivedServerTime);
        Assert.Equal(KDRDateTime.Now, Clock.currentTime);
        Assert.Equal(KDRDateTime.Now, game.Await<DateTime>(answer => Clock.FetchLatestTime((time, _) => answer(time))), TimeSpan.FromSeconds(1));
    }

    /// <summary>
    /// Text around the tags and spaces inside them are accepted. An opening tag with an attribute,
    /// tags in the wrong order and words are not, and neither is the largest long, which is a
    /// number but no usable time.
    /// </summary>
    [Theory]
    [InlineData("x<string> 0 </string>", true)]
    [InlineData("<string a=\"b\">5</string>", false)]
    [InlineData("</string><string>5", false)]
    [InlineData("<string>five</string>", false)]
    [InlineData("<string>9223372036854775807</string>", false)]
    public void A_time_is_a_number_between_two_tags(string content, bool isTime)
    {
        using var game = new OnlineGame();
        // Without a time service lastRequestSucceeded starts as true, so the rows that expect
        // false show that this very reply cleared it.
        Clock.HandleTimeRequestRESTResponse(new(new(System.Net.HttpStatusCode.OK, System.Text.Encoding.UTF8.GetBytes(content)), ""));
        Assert.Equal(isTime, Clock.lastRequestSucceeded);
    }

    [Fact]
    public void A_player_id_is_signed_for_and_kept()
    {
        var files = Spider.PlayedGame.NewFiles();
        using (var game = new OnlineGame(server.Settings, files)) Assert.True(FetchId(game));
        // The second game has no server settings, so the id 1001 can come only from the files that
        // the first one left.
        using var next = new OnlineGame(files: files);

        Assert.Equal((true, 1001), (KDRPlayerIDManager.instance!.HasValidPlayerID(), KDRPlayerIDManager.instance.GetPlayerID()));
    }

    [Fact]
    public void The_log_says_once_what_promotions_and_data_rights_lack_without_the_identity_service()
    {
        using var game = new OnlineGame();
        // Sent twice with no callback, yet one error is logged and nothing reaches the server.
        for (int i = 0; i < 2; i++) KDRNetworkingManager.ExecuteAsyncQuorvaneRESTRequest(KDRRESTMethod.GET, server.Address, "promotion", null);
        Assert.Contains("IdentityBaseUrl", Assert.Single(game.Errors));
        Assert.Empty(server.Requests);
    }

    [Theory]
    [InlineData(Fault.Status500, false)]
    [InlineData(Fault.Flood, false)]
    [InlineData(Fault.Garbage, false)]
    [InlineData(Fault.BreakOff, false)]
    [InlineData(Fault.None, true)]
    public void A_bad_server_ends_in_each_services_failure_and_no_secret_is_logged(Fault fault, bool selfSigned)
    {
        using var bad = new StandInServer(selfSigned) { Fault = fault };
        // A picture that could be decoded lies ready, so the null below is due to the fault or the
        // certificate and not to a missing file.
        bad.Find<FileService>().Files["a"] = new Texture(1, 1).EncodePng();
        using var game = new OnlineGame(bad.Settings);

        // A failed question for the time gives the default date with false, while currentTime
        // falls back to the computer's clock.
        Assert.Equal((default, false), game.Await<(DateTime, bool)>(answer => Clock.PerformTimeDependentAction((time, isGood) => answer((time, isGood)))));
        Assert.Equal(KDRDateTime.Now, Clock.currentTime);
        Assert.False(FetchId(game));
        Assert.Equal("Quorvane AppToken is invalid and cannot be refreshed", game.Await<KDRRESTResponse>(
            answer => KDRNetworkingManager.ExecuteAsyncQuorvaneRESTRequest(KDRRESTMethod.GET, bad.Address, "token/check", answer.Invoke)).errorMessage);
        Assert.Null(game.Await<Texture?>(answer => KDRNetworkingManager.DownloadImageUrlToTexture(bad.Address + "/files/a", true, answer)));

        Assert.StartsWith("Failed the fetch the player's ID.", Assert.Single(game.Errors));
        string[] secrets = ["signature=", bad.Settings["IdentitySecretKey"], bad.Settings["IdentitySharedKey"], bad.Settings["PlayerIDSalt"]];
        Assert.DoesNotContain(game.Program.Log.Lines, line => secrets.Any(line.Text.Contains));
        // The connection is given up at the self-signed certificate before a request is sent; with
        // the four other faults the server does see requests.
        Assert.Equal(selfSigned, bad.Requests.IsEmpty);
    }

    [Theory]
    [InlineData(Fault.Slow)]
    [InlineData(Fault.Silent)]
    public void A_server_that_takes_too_long_ends_in_each_services_failure_after_a_minute_of_frames(Fault fault)
    {
        (server.Fault, server.Delay) = (fault, TimeSpan.FromMinutes(5));
        using var game = new OnlineGame(server.Settings);
        var answers = new Dictionary<string, bool>();
        // Add throws on a key that is already there, so a service that called back twice would not
        // go unnoticed.
        Clock.PerformTimeDependentAction((_, isGood) => answers.Add("time", isGood));
        KDRPlayerIDManager.instance!.GetPlayerIDForUsername("Zoë", isSet => answers.Add("id", isSet));
        Tokens.GetTokenAsync(KDRDateTime.Now, token => answers.Add("token", token.Length > 0));
        new KDRWebImageCache("pictures").CacheImage(server.Address + "/files/a", 60, (_, isWhole) => answers.Add("picture", isWhole));
        // Four different paths seen means that all four services are waiting. Only then is the
        // time moved, to 59 seconds without an answer and to 61 with all of them failed.
        game.WaitUntil(() => server.Requests.Select(request => request.Path).Distinct().Count() >= 4);

        game.Program.RunFrame(59);
        Assert.Empty(answers);
        game.Program.RunFrame(2);
        Assert.Equal(new() { ["time"] = false, ["id"] = false, ["token"] = false, ["picture"] = false }, answers);
    }

    /// <summary>
    /// The name has an umlaut, a space and an ampersand, which must survive encoding and signing
    /// for the id to be granted.
    /// </summary>
    private static bool FetchId(OnlineGame game) => game.Await<bool>(answer => KDRPlayerIDManager.instance!.GetPlayerIDForUsername("Zoë & Co", answer));

    private OnlineGame Start()
    {
        var game = new OnlineGame(server.Settings);
        // Without this wait, a request left over from the start could meet a fault or a time that
        // a test sets afterwards.
        game.WaitUntil(() => Clock.lastRequestSucceeded && KDRDailyChallengesManager.instance!.IsCacheFull()); // they ask for the time, too
        return game;
    }
}
