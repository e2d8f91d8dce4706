/*
 * Lets the game talk to servers whose replies are damaged on the way, and checks after each start
 * that the progress is still there. Play hooks Lie into the servers' Tamper, then starts players
 * one after another on the same computer, so what one start kept from bad replies is met by the
 * next. At the end the replies are left alone, and Try shows whether the game still works after
 * all it has taken in.
 */
using System.Net;

namespace BadInput;

/// <summary>The servers lie: deals, time, tokens, nicknames, data rights, matches, totals, configurations and their pictures.</summary>
internal static class Replies
{
    public const int Cases = 25;

    private const int MostStarts = 20;

    private static readonly HttpStatusCode[] OddStatuses = [HttpStatusCode.NoContent, HttpStatusCode.Found, HttpStatusCode.Unauthorized, HttpStatusCode.BadGateway];

    public static void Play(Round round)
    {
        Sample sample = Sample.For(round);
        using Computer computer = sample.Install(round).Tune().Connect();
        computer.Settings["DlcRefreshId"] = "2"; // or what is kept would do
        computer.Files.Delete(Game.Services.KDRCrossPromoManager.Folder);

        Dictionary<string, Random> randoms = []; // one for each path: requests overtake each other
        computer.Servers!.Tamper = (path, reply) =>
        {
            // The lock covers the dictionary as well as the drawing and counting in Lie, as
            // requests may be answered at the same time.
            lock (randoms)
            {
                // The seed comes from the round's number and the letters of the path, so each path
                // has its own repeatable sequence in whatever order the paths are asked for. For
                // round 1 and "/a" it is (1 * 31 + 47) * 31 + 97 = 2515.
                if (!randoms.TryGetValue(path, out Random? random)) randoms[path] = random = new(path.Aggregate(round.Number, (seed, letter) => seed * 31 + letter));
                return Lie(round, random, path, reply);
            }
        };
        // Starts go on until the round has 25 cases; the limit of 20 starts ends it when too few
        // replies are damaged.
        for (int start = 0; start < MostStarts && round.Cases < Cases; start++)
        {
            using var player = new Player(computer);
            player.RunErrands(10, mostlyOfServers: true);
            player.MustHave(sample.Progress);
        }
        // From here on the replies are honest, but files and settings stay as the lies have left
        // them.
        computer.Servers.Tamper = (_, reply) => reply;
        computer.Try(sample.Progress, errands: 3);
    }

    private static (HttpStatusCode, byte[]) Lie(Round round, Random random, string path, (HttpStatusCode Status, byte[] Content) reply)
    {
        bool opensOthers = path is "/token" or "/time"; // without them, little else is asked for
        // An empty reply has nothing to damage. Token and time are damaged one time in four, the
        // others seven times in eight.
        if (reply.Content.Length == 0 || (opensOthers ? !random.OneIn(4) : random.OneIn(8))) return reply;
        byte[] damaged = random.MutateFile(reply.Content);
        round.Count($"{path}: {Mutations.Difference(reply.Content, damaged)}");
        // An odd status comes with one damaged reply in twenty; the rest keep their status, so
        // that the content gets read.
        return (random.OneIn(20) ? random.Pick(OddStatuses) : reply.Status, damaged);
    }
}
