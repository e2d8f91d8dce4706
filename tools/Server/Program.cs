using System.Globalization;
using System.Text.Json;

namespace Server;

internal static class Program
{
    public static int Main(string[] arguments)
    {
        DateTimeOffset? time = null;
        // The option is only recognised as the last two arguments. A moment that can't be parsed
        // leaves them in place, so a file followed by "--time nonsense" still counts three
        // arguments and ends in the usage text.
        if (arguments is [.. var others, "--time", var text] && DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, out DateTimeOffset given))
            (arguments, time) = (others, given);
        Fault fault = Fault.None;
        if (arguments.Length is < 1 or > 2 || arguments.Length == 2 && !Enum.TryParse(arguments[1], ignoreCase: true, out fault))
        {
            Console.Error.WriteLine($"""
                Stands in for the game's services, on this computer only.
                  <file> [fault]   the file gets the settings for ./play --settings; faults: {string.Join(", ", Enum.GetNames<Fault>())}
                  --time MOMENT    at the end; the server's clock stands still there
                """);
            return 1;
        }
        using var server = new StandInServer { Fault = fault, FixedTime = time };
        if (fault == Fault.None) server.Answered += Console.WriteLine;
        else server.Requested += request => Console.WriteLine($"{request.Method} {request.Path}");
        // These are kept apart from the server's own settings, so they must be merged before the
        // file is written.
        foreach ((string name, string value) in server.Find<PromotionService>().Settings) server.Settings[name] = value;
        File.WriteAllText(arguments[0], JsonSerializer.Serialize(server.Settings, new JsonSerializerOptions { WriteIndented = true }));
        Console.WriteLine($"Listening on {server.Address}. Start the game with --settings {arguments[0]}");
        server.WaitForShutdown();
        return 0;
    }
}
