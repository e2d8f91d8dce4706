using Game.Spider;

namespace Content.Levels;

/// <summary>Something that objectives count, and how the simulated player goes for it.</summary>
/// <param name="Most">More is never asked.</param>
/// <param name="Worth">Of each one to him, in the units of <see cref="BoardValue"/>.</param>
internal sealed record Aim(int Most, Func<TableCount, int> Count, int Worth = 0, bool UsesStock = true)
{
    public static readonly Aim Runs = new(SpiderRules.Spider.Foundations, table => table.Runs);
    public static readonly Aim Reveal = new(40, table => table.Revealed);
    public static readonly Aim RevealWithoutStock = new(20, table => table.Revealed, UsesStock: false);
    public static readonly Aim EmptyColumns = new(3, table => table.EmptyColumns, Worth: 40);
    public static readonly Aim OrderColumn = new(12, table => table.LongestChain, Worth: 80);
    public static readonly Aim OrderTable = new(60, table => table.OrderedCards, Worth: 20);

    public static readonly Aim[] All = [Runs, Reveal, RevealWithoutStock, EmptyColumns, OrderColumn, OrderTable];

    public EveningPlayer CreatePlayer(int seed) => new(new Random(seed), Worth == 0 ? null : table => Worth * Count(table), UsesStock);
}
