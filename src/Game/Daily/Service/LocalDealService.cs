using System.Collections.Specialized;
using System.Text.Json;
using System.Web;

namespace Game.Daily;

/// <summary>Answers in the place of a deal server, off the main thread. Its boards hold the player's own results.</summary>
public sealed class LocalDealService(Platform platform)
{
    public const string FileName = "deals.json";
    public const string DealPath = "deal", ResultsPath = "results", RandomDealsPath = "random", AliasPath = "alias";

    private const string Accepted = "OK";

    private readonly DealBook book = new(platform.Files.ReadContent);
    private readonly ProgressFiles files = new(); // not those of the save, which goes on when a backup holds this one
    private readonly Lock turn = new();
    private DealService? service;

    /// <summary>Answers the base address.</summary>
    public static string Start()
    {
        Platform platform = Stage.Current.Platform;
        var local = new LocalDealService(platform);
        return LocalServices.Current.Add("deals", call => platform.InBackground(() => local.Answer(call.Address)));
    }

    private string? Answer(Uri address)
    {
        NameValueCollection query = HttpUtility.ParseQueryString(address.Query);
        lock (turn)
        {
            service ??= new(book, ReadRecords());
            string? reply = address.AbsolutePath.TrimStart('/') switch
            {
                DealPath => service.FindDeal(query) is { } deal ? DealReplyWriter.AsDealElement(deal) : null,
                ResultsPath => service.AddResult(query) ? Accepted : null,
                AliasPath => service.SetAlias(query) ? Accepted : null,
                _ => null,
            };
            if (reply is not null) WriteRecords(service.Records);
            return reply;
        }
    }

    private DealRecords ReadRecords()
    {
        try
        {
            return files.Read(FileName) is { } json ? DealRecords.FromJson(json) : new();
        }
        catch (Exception error) when (error is IOException or JsonException)
        {
            platform.Log.Write(LogLevel.Warning, $"{FileName} can't be read: {error.Message}");
            return new();
        }
    }

    private void WriteRecords(DealRecords records)
    {
        try
        {
            files.Write(FileName, records.ToJson());
        }
        catch (IOException)
        {
            // of a disk that takes nothing the game's own save tells the player; records that a backup held go on with the next start
        }
    }
}
