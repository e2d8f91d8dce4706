/*
 * Puts the game's own DealService behind HTTP. The local Map ties each setting to its route and
 * wraps the handler with the signature check and the lock; the handlers themselves only turn a
 * parsed query into text. Failures are told in that text, with status 200, except for a wrong
 * signature.
 */
using System.Collections.Specialized;
using System.Web;
using Game.Daily;

namespace Server;

/// <summary>Winnable deals and daily challenges from the shipped book, their boards, and nicknames.</summary>
public sealed class DealsService : Service
{
    /// <summary>
    /// Held while a query is answered, so that requests use the deals and their records one at a
    /// time.
    /// </summary>
    private readonly Lock turn = new();
    private readonly DealService deals = new(new DealBook(ReadContent), new());

    /// <summary>Spiderette always comes in the other form than Spider.</summary>
    public bool SpiderAsPropertyList { get; set; } = true;

    /// <summary>Changes each deal before it is sent.</summary>
    public Action<KDRWinDealParserResult>? Tamper { get; set; }

    public override void Map(IEndpointRouteBuilder routes, StandInServer server)
    {
        server.SetToAddress("DealsBaseUrl");
        Map("DealsPath", "deals/spider", query => Serve(query, SpiderAsPropertyList));
        Map("SpideretteDealsPath", "deals/spiderette", query => Serve(query, !SpiderAsPropertyList));
        // The player must be among the known aliases before AddResult is called. A missing "a" is
        // looked up as empty text, since a null key would throw.
        Map("DealResultsPath", "deals/results", query => deals.Records.Aliases.ContainsKey(query["a"] ?? "") && deals.AddResult(query) ? "OK" : "ERROR Unknown Player");
        Map("RandomDealsPath", "deals/random", _ => "OK");
        Map("CreateAliasPath", "deals/alias", SetAlias, isSigned: false);

        // The same path goes into the settings and the route, so the two can't drift apart.
        void Map(string setting, string path, Func<NameValueCollection, string> answer, bool isSigned = true)
        {
            server.Settings[setting] = path;
            routes.MapGet("/" + path, (HttpRequest request) =>
            {
                if (isSigned && !Signatures.IsSigned(request.Query, salt: "", withNames: true)) return Results.StatusCode(StatusCodes.Status403Forbidden);
                lock (turn) return Results.Text(answer(HttpUtility.ParseQueryString(request.QueryString.Value ?? "")));
            });
        }
    }

    private string Serve(NameValueCollection query, bool asPropertyList)
    {
        // The error depends on the query alone: without "c" the deal is unknown, with it the date
        // is invalid.
        if (deals.FindDeal(query) is not { } deal) return query["c"] is null ? "ERROR Unknown Deal" : "ERROR Invalid Date";
        Tamper?.Invoke(deal);
        return asPropertyList ? DealReplyWriter.AsPropertyList(deal) : DealReplyWriter.AsDealElement(deal);
    }

    private string SetAlias(NameValueCollection query)
    {
        // A name is refused only when another user holds it. If user 7 is "Ann", user 8 asking for
        // "Ann" gets "ERR D", while 7 may ask for it again.
        if (deals.Records.Aliases.Any(known => known.Value == query["a"] && known.Key != query["u"])) return "ERR D";
        return deals.SetAlias(query) ? "OK" : "ERR M";
    }

    /// <summary>
    /// Null tells the book that there is no such file.
    /// </summary>
    private static byte[]? ReadContent(string path) =>
        Path.Combine(AppContext.BaseDirectory, "content", path) is var file && File.Exists(file) ? File.ReadAllBytes(file) : null;
}
