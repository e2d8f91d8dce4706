namespace Server;

/// <summary>How the server misbehaves.</summary>
public enum Fault
{
    None,

    /// <summary>Answers rightly, after <see cref="StandInServer.Delay"/>.</summary>
    Slow,

    /// <summary>Takes the request, and never answers.</summary>
    Silent,

    Status500,

    /// <summary>Sends 100 MB without telling the size; asked for the size alone, it answers as usual.</summary>
    Flood,

    /// <summary>Answers with the beginning of a JSON object.</summary>
    Garbage,

    /// <summary>Hangs up in the middle of the reply.</summary>
    BreakOff,
}

internal static class Faults
{
    public static async Task Commit(StandInServer server, HttpContext context, RequestDelegate answer)
    {
        HttpResponse response = context.Response;
        CancellationToken gone = context.RequestAborted;
        switch (server.Fault)
        {
            case Fault.Slow:
                await Task.Delay(server.Delay, gone);
                goto default;
            case Fault.Silent:
                await Task.Delay(Timeout.Infinite, gone);
                break;
            case Fault.Status500:
                response.StatusCode = StatusCodes.Status500InternalServerError;
                await response.WriteAsync("Error", gone);
                break;
            case Fault.Flood when !HttpMethods.IsHead(context.Request.Method):
                var megabyte = new byte[1 << 20];
                for (int i = 0; i < 100; i++) await response.Body.WriteAsync(megabyte, gone);
                break;
            case Fault.Garbage:
                await response.WriteAsync("""{"token":"abc","expiresAt":""", gone);
                break;
            case Fault.BreakOff:
                response.ContentLength = 1000;
                await response.WriteAsync("12", gone);
                context.Abort();
                break;
            default:
                await answer(context);
                break;
        }
    }
}
