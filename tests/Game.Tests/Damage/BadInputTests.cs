using BadInput;

namespace Game.Tests.Damage;

/// <summary>A few rounds of what tools/BadInput plays by the thousand. It plays a failed one again by its kind and number.</summary>
public sealed class BadInputTests
{
    public static TheoryData<string> Kinds => [.. Kind.All.Select(kind => kind.Name)];

    [Theory(Timeout = 300_000)]
    [MemberData(nameof(Kinds))]
    public async Task Damaged_input_neither_stops_the_game_nor_costs_a_save(string name)
    {
        Kind kind = Kind.Find(name)!;
        for (int number = 0; number < (kind.CasesPerRound > 1 ? 1 : 3); number++)
        {
            Round round = await Task.Run(new Round(kind, number).Play);
            Assert.True(round.Faults.Count == 0, $"{round}: {string.Join('\n', round.Faults)}\n{round.Story}");
            Assert.True(round.Cases >= kind.CasesPerRound, $"{round} has only {round.Cases} cases");
        }
    }

    [Fact]
    public void A_game_that_is_killed_comes_back_with_its_last_or_last_but_one_save()
    {
        var killer = new Killer(seed: 1);
        killer.Run(times: 3);
        Assert.True(killer.Faults.Count == 0, string.Join('\n', killer.Faults));
    }
}
