using System.Net;
using System.Text;

namespace Game.Online;

/// <summary>Services inside the program, which answer in the place of a server that isn't configured.</summary>
public sealed class LocalServices
{
    private const string Scheme = "local";

    private readonly Dictionary<string, Func<WebCall, Task<string?>>> services = new(StringComparer.OrdinalIgnoreCase);

    public static LocalServices Current => Stage.Current.Shared<LocalServices>();

    /// <summary>Answers the base address under which the service is reached.</summary>
    /// <param name="answer">Is called on the main thread; null is "not found".</param>
    public string Add(string name, Func<WebCall, Task<string?>> answer)
    {
        services[name] = answer;
        return $"{Scheme}://{name}";
    }

    internal static bool Serves(Uri address) => address.Scheme == Scheme;

    internal Task<WebReply> Answer(WebCall request)
    {
        Task<string?> answer = services.GetValueOrDefault(request.Address.Host)?.Invoke(request) ?? Task.FromResult<string?>(null);
        return answer.ContinueWith(ToReply, default, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
    }

    private static WebReply ToReply(Task<string?> answer) =>
        answer.Result is { } text ? new(HttpStatusCode.OK, Encoding.UTF8.GetBytes(text)) : new(HttpStatusCode.NotFound, [], "HTTP 404 Not Found");
}
