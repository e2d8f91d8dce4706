/*
 * Sends REST requests from a headless game to a local server over real connections and checks both
 * sides: the reply that the callback gets and the request that the server saw. Ask is the usual
 * way, starting a request and running frames until its callback has come. Tests about cancelling,
 * timeouts and refused addresses call ExecuteAsyncRESTRequest themselves, since there the moment
 * of the callback, or its absence, is the point. The server belongs to one test at a time and can
 * be told to misbehave through its Fault.
 */
using System.Net;
using Server;
using static Game.Online.KDRNetworkingManager;
using static Game.Online.KDRRESTParameter;

namespace Game.Tests.Online;

public sealed class RequestTests : IDisposable
{
    private readonly StandInServer server = new();

    public void Dispose() => server.Dispose();

    [Theory]
    [InlineData("", "time")]
    [InlineData("/", "time")]
    [InlineData("", "/time")]
    [InlineData("/", "/time")]
    [InlineData("/time", "")]
    public void The_seam_has_one_slash_and_the_query_is_encoded(string baseEnd, string path)
    {
        using var game = new OnlineGame();
        // A space becomes %20 and not a plus sign, "ä" becomes its two UTF-8 bytes, and a
        // parameter without a value keeps its equals sign.
        KDRRESTResponse reply = Ask(game, KDRRESTMethod.GET, server.Address + baseEnd, path, Query("a b", "ä&=+"), Query("none", null));

        Assert.Equal(KDRResponseStatus.Completed, reply.responseStatus);
        SeenRequest seen = Assert.Single(server.Requests);
        Assert.Equal(("/time", "?a%20b=%C3%A4%26%3D%2B&none="), (seen.Path, seen.Query));
        Assert.StartsWith("unknown/0.0.0 (", seen.Headers["user-agent"]);
    }

    [Theory]
    [InlineData(KDRRESTMethod.POST, "später")]
    [InlineData(KDRRESTMethod.PUT, "")]
    public void Only_a_post_has_a_body_and_the_last_one_counts(KDRRESTMethod method, string body)
    {
        using var game = new OnlineGame();
        // Of two bodies the second replaces the first, and with PUT neither is sent. The unknown
        // path gives an error that still carries the server's status 404.
        KDRRESTResponse reply = Ask(game, method, server.Address, "nothing", Body("text/plain", "first"), Body("application/json", "später"));

        Assert.Equal((KDRResponseStatus.Error, HttpStatusCode.NotFound), (reply.responseStatus, reply.statusCode));
        Assert.Equal((method.ToString(), body), (server.Requests.Single().Method, server.Requests.Single().Body));
    }

    [Theory]
    [InlineData("", 0)]
    [InlineData("no address", 1)]
    [InlineData("file:///etc/passwd", 1)]
    public void Without_a_web_address_the_error_comes_at_once(string address, int logLines)
    {
        using var game = new OnlineGame();
        KDRRESTResponse? reply = null;

        // The callback runs before the method returns null, so reply can be read without a frame.
        // An empty address is refused silently, while the other two leave a line in the log.
        Assert.Null(ExecuteAsyncRESTRequest(KDRRESTMethod.GET, address, "x", answer => reply = answer));
        Assert.Equal((KDRResponseStatus.Error, HttpStatusCode.Unauthorized), (reply!.responseStatus, reply.statusCode));
        Assert.Equal((logLines, 0), (game.Errors.Count(), game.Program.Stage.Platform.Web.RequestsMade));
    }

    [Fact]
    public void A_cancelled_request_calls_nobody()
    {
        using var game = new OnlineGame();
        bool wasCalled = false;
        KDRRESTRequest request = ExecuteAsyncRESTRequest(KDRRESTMethod.GET, server.Address, "time", _ => wasCalled = true)!;
        request.Cancel();
        // A second request is played to its end, and then more than the 60 seconds of the timeout,
        // so that neither a late reply nor the timeout can have called back unnoticed.
        Ask(game, KDRRESTMethod.GET, server.Address, "time");
        game.Program.RunFrame(61);

        Assert.False(wasCalled || request.IsPending);
    }

    [Theory]
    [InlineData(Fault.Silent)]
    [InlineData(Fault.Slow)]
    public void Frames_go_on_until_the_time_is_over(Fault fault)
    {
        (server.Fault, server.Delay) = (fault, TimeSpan.FromMinutes(5));
        using var game = new OnlineGame();
        KDRRESTResponse? reply = null;
        ExecuteAsyncRESTRequest(KDRRESTMethod.GET, server.Address, "time", answer => reply = answer);
        game.WaitUntil(() => !server.Requests.IsEmpty);

        // The timeout counts frame time: 59.9 seconds are not enough, 60.1 are. The server's delay
        // of five minutes is real time and plays no part.
        game.Program.RunFrame(59.9f);
        Assert.Null(reply);
        game.Program.RunFrame(0.2f);
        Assert.Equal((KDRResponseStatus.Error, "Request timeout"), (reply!.responseStatus, reply.errorMessage));
    }

    [Fact]
    public void A_header_follows_a_redirection_within_its_host_only()
    {
        using var other = new StandInServer();
        using var game = new OnlineGame();
        // The server is told by the parameter "to" where to redirect. Within the host the request
        // completes; towards the other server it ends in an error, and that server sees no
        // request, not even one without the header.
        KDRRESTResponse Redirect(StandInServer to) =>
            Ask(game, KDRRESTMethod.GET, server.Address, "moved", Header("ApplicationToken", "mine"), Query("to", to.Address + "/time"));

        Assert.Equal(KDRResponseStatus.Completed, Redirect(server).responseStatus);
        Assert.Equal(KDRResponseStatus.Error, Redirect(other).responseStatus);
        Assert.Empty(other.Requests);
    }

    [Fact]
    public void A_reply_is_described_without_its_secrets()
    {
        server.Fault = Fault.Garbage;
        using var game = new OnlineGame();
        string text = $"{Ask(game, KDRRESTMethod.GET, server.Address, "time", Query("sharedKey", "k1"), Query("u", "Ann"), Query("signature", "s1"))}";

        // The content breaks off after "expiresAt", so the token is masked even in JSON that is
        // not complete.
        Assert.Equal($"[Response]:Completed\n[Status]:OK\n[URL]:{server.Address}/time?sharedKey=***&u=Ann&signature=***\n[Content]:{{\"token\":\"***\",\"expiresAt\":", text);
    }

    [Theory]
    [InlineData("http://127.0.0.1:9", true)]
    [InlineData("http://localhost/x", true)]
    [InlineData("local://time", true)]
    [InlineData("https://example.org", false)]
    [InlineData("", false)]
    public void Without_a_network_only_this_computer_is_reachable(string address, bool isReachable)
    {
        // OnlineGame reports no network unless told otherwise, so the answer rests on the address
        // alone.
        using var game = new OnlineGame();
        Assert.Equal(isReachable, IsReachable(address));
    }

    [Theory]
    [InlineData("https://a.example/p?x=1&Y=2&y=3&z=a%26b", "https://a.example/p?x=1&Y=new%20%26%3D&z=a%26b")]
    [InlineData("https://a.example/p?x=1#top", "https://a.example/p?x=1&y=new%20%26%3D#top")]
    public void A_query_parameter_is_set_in_its_place_and_encoded(string address, string expected) =>
        Assert.Equal(expected, KDRNetworkingUtil.SetQueryParameter(address, "y", "new &="));

    /// <summary>
    /// Await also asserts that the callback came once. The request object that is returned is
    /// ignored here, so a test that wants to cancel has to start its request itself.
    /// </summary>
    private static KDRRESTResponse Ask(OnlineGame game, KDRRESTMethod method, string address, string path, params KDRRESTParameter[] parameters) =>
        game.Await<KDRRESTResponse>(answer => ExecuteAsyncRESTRequest(method, address, path, answer.Invoke, parameters));
}
