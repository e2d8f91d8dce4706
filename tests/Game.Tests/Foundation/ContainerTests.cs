/*
 * Checks an object pool, a weighted list, a one-to-one map, an integer comparison and a state
 * machine, each on instances made for the one test. The pool and the states report through
 * callbacks that append to a list of strings, so those two tests pin the exact order of calls and
 * not only the end result.
 */
namespace Game.Tests.Foundation;

public class ContainerTests
{
    private sealed record Item(string Name, int weight) : KDRIWeightedItem;

    [Fact]
    public void A_pool_gives_back_what_was_returned_and_makes_the_rest()
    {
        var log = new List<string>();
        var pool = new KDRPool<object>(
            () => { log.Add("make"); return new object(); },
            _ => log.Add("destroy"), _ => log.Add("fetch"), _ => log.Add("release"));
        object first = pool.Fetch();
        pool.Return(first);
        // Null is ignored: the expected log shows one release before the second fetch, so neither
        // the callback ran nor did null enter the pool.
        pool.Return(null);
        Assert.Same(first, pool.Fetch());
        // The pool is empty here because the first object was fetched again. Two are made without
        // a fetch, and Clear then destroys those two and leaves the one handed out alone.
        pool.Prepopulate(2);
        pool.Clear();
        Assert.Equal(["make", "fetch", "release", "fetch", "make", "make", "destroy", "destroy"], log);
        Assert.Equal(0, pool.Count);
    }

    [Fact]
    public void Draws_follow_the_weights()
    {
        Item a = new("a", 1), never = new("never", 0), c = new("c", 3);
        var list = new KDRWeightedList<Item>([a, never, c]);
        var random = new Random(1);
        var drawn = Enumerable.Range(0, 4000).CountBy(_ => list.GetRandomItem(random)!.Name).ToDictionary();
        // Weight 1 of 4 in all gives about 1000 of 4000 draws.
        Assert.InRange(drawn["a"], 900, 1100);
        // The two counts fill all 4000 draws, so the item of weight 0 was not drawn once.
        Assert.Equal(4000, drawn["a"] + drawn["c"]);

        Assert.Equal(list.GetRandomItem(7), list.GetRandomItem(7));
        // The second argument excludes items. With the weighted ones gone, the item of weight 0 is
        // still given, and null comes only when nothing is left.
        Assert.Same(never, list.GetRandomItem(7, [a, c]));
        Assert.Null(list.GetRandomItem(7, [a, never, c]));
    }

    [Fact]
    public void A_one_to_one_map_refuses_a_second_partner()
    {
        var map = new KDROneToOneMap<string, int>();
        Assert.True(map.Add("a", 1));
        Assert.False(map.Add("a", 2));
        Assert.False(map.Add("b", 1));
        Assert.True(map.Add("b", 2));
        // Removing by the second value must clear both directions: "a" goes along with 1, while
        // the pair of "b" and 2 stays.
        map.RemoveSecond(1);
        Assert.False(map.ContainsFirst("a"));
        Assert.True(map.GetSecond("b", out int second) && second == 2);
        Assert.Equal(1, map.Count);
    }

    [Theory]
    [InlineData(4, "LessThan LessThanOrEqual NotEqual")]
    [InlineData(5, "LessThanOrEqual Equal GreaterThanOrEqual")]
    [InlineData(6, "NotEqual GreaterThanOrEqual GreaterThan")]
    public void Comparisons_with_five(int value, string trueFor)
    {
        // The names are joined in the numeric order of the enum, so renumbering its members
        // changes the expected texts.
        var holds = Enum.GetValues<KDRLogicOperatorBase<int>.LogicalOperators>()
            .Where(logicOp => new KDRLogicOperatorInt { logicOp = logicOp, storedRhs = 5 }.Evaluate(value));
        Assert.Equal(trueFor, string.Join(' ', holds));
    }

    private sealed class State(string name, List<string> log) : KDRState
    {
        public bool Stays { get; set; }
        public override void DoFirstUpdate() => log.Add("enter " + name);
        public override bool CanExit() => !Stays;
        public override void DoExit() => log.Add("leave " + name);
    }

    [Fact]
    public void A_state_can_refuse_a_polite_switch_only()
    {
        var log = new List<string>();
        var machine = new KDRStateMachine();
        State a = new("a", log) { Stays = true }, b = new("b", log);
        Assert.True(machine.SwitchToState(a));
        Assert.False(machine.SwitchToState(b));
        machine.ForceSwitchToState(b);
        // Forcing the state that is already current runs neither DoExit nor DoFirstUpdate. The
        // forced switch before it went through although CanExit still answered false.
        machine.ForceSwitchToState(b);
        Assert.Equal(["enter a", "leave a", "enter b"], log);
    }
}
