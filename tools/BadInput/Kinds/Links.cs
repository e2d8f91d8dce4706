/*
 * Sends damaged launch links and reminder data to a running game and checks that the player's
 * progress survives them. Play installs a sample save and keeps one player running for the whole
 * round, queueing each launch on its stage and letting time pass only now and then. Link builds an
 * address from a restore value or a plain query, and Signed adds the hash that goes with a restore
 * value. Once that player is disposed of, Try starts the game again on the same computer.
 */
namespace BadInput;

/// <summary>Links and the data of reminders, while the game runs. Half of the restore links are signed after they were damaged.</summary>
internal static class Links
{
    public const int Cases = 150;

    private const string Secret = "s";

    /// <summary>
    /// The value of dccr packs two triples into one long: 2026, 1, 2 in the upper 32 bits and 2026,
    /// 2, 3 in the lower.
    /// </summary>
    private static readonly (string Name, string Value)[] Restores =
    [
        ("prgrst", "12"), ("lrst", "2"), ("brst", "3"), ("pzlr", "1"), ("mrst", "holiday:3|travel:2"),
        ("dccr", $"{(2026L << 16 | 1 << 8 | 2) << 32 | (2026L << 16 | 2 << 8 | 3)}"),
    ];

    private static readonly string[] Queries = ["events=1&source=mail", "holiday=1", "travel", "weekly=map", "abtest=look&abbucket=1"];

    private static readonly string[] Reminders =
    [
        $$"""{"{{KDRGameManagerBase.DailyChallengeReminderKey}}":true}""",
        $$"""{"{{KDRGameManagerBase.NewGoalsReminderKey}}":true,"more":[1,{"a":2}]}""",
        $$"""{"{{Game.Online.KDRNotificationManager.COMEBACK_NOTIFICATION_DAY_ID_FIELD}}":14}""",
    ];

    public static void Play(Round round)
    {
        Sample sample = Sample.For(round);
        using Computer computer = sample.Install(round).Tune();
        using (var player = new Player(computer))
        {
            for (int i = 0; i < Cases; i++)
            {
                Launch launch = round.Random.OneIn(5) ? new(ReminderData: round.Random.MutateText(round.Random.Pick(Reminders))) : new(Link(round.Random));
                round.Count(launch.ToString());
                player.Stage.Launches.Enqueue(launch);
                // Time passes after about one launch in four, so several can stand in the queue
                // together.
                if (round.Random.OneIn(4)) player.Wait(0.2f);
                if (round.Random.OneIn(50)) player.RunErrands(1);
            }
            player.Wait(0.4f);
            player.MustHave(sample.Progress);
        }
        computer.Try(sample.Progress, errands: 3);
    }

    private static string Link(Random random)
    {
        (string name, string value) = random.Pick(Restores);
        // Signing after the damage gives a hash that fits the damaged value, so that the value
        // itself gets tested and not only the check of its hash. Of eight links, on average two
        // come from here, three are signed and then damaged, and three are damaged queries.
        if (random.OneIn(4)) return Address(Signed(name, random.MutateText(value)));
        return random.MutateText(Address(random.OneIn(2) ? Signed(name, value) : random.Pick(Queries)));
    }

    /// <summary>
    /// The hash covers the value but not the name, and its key is the name with an h added: lrst=2
    /// is followed by lrsth.
    /// </summary>
    private static string Signed(string name, string value) => $"{name}={value}&{name}h={KDRUtil.CalcMD5(value + Secret)}";

    private static string Address(string query) => $"spider://launch?{query}";
}
