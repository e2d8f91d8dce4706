/*
 * Drives the queue of winning sequences with steps that do nothing but write down what is asked of
 * them. A Step stays current until the test calls Complete, so the test decides when the queue
 * moves on. Steps and callbacks write to one shared list, and its order is what most of the tests
 * compare.
 */
using Game.Winning;

namespace Game.Tests.Winning;

public sealed class QueueTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly KDRWinningSequenceQueue queue = new();
    private readonly List<string> events = [];

    public QueueTests() => game.Add(new KDRTimerManager());

    public void Dispose() => game.Dispose();

    [Fact]
    public void Steps_play_one_after_another_and_the_end_is_told_once()
    {
        Step first = new("first", this), second = new("second", this);
        // The null is passed over: the expected events know two steps only.
        queue.Enqueue(null, second);
        queue.InsertAtFront(first);
        queue.BeginSequences(() => events.Add("over"), step => events.Add($"begin {step}"), step => events.Add($"end {step}"));
        first.Complete();
        // By now the second step is playing. A repeated report from the first must not end it.
        first.Complete(); // it has said so already
        Assert.Same(second, queue.currWinningSequence);
        second.Complete();
        Assert.Equal(["begin first", "start first", "end first", "begin second", "start second", "end second", "over"], events);
        Assert.False(queue.IsSequencePlaying());
    }

    [Fact]
    public void A_skipped_step_takes_those_with_it_that_follow_and_allow_it()
    {
        Step banner = new("banner", this), dance = new("dance", this);
        Step crown = new("crown", this) { canBeSkipped = false, canBeAutoSkipped = false };
        queue.Enqueue(banner, dance, crown, new Step("level", this));
        queue.BeginSequences(null, null, step => events.Add($"end {step}"));
        queue.SkipSequence();
        // The current step is cancelled without an end being told. The dance that waits is skipped
        // without ever having started, and the crown starts because it refuses to be skipped along
        // with others.
        Assert.Equal(["start banner", "cancel banner", "skip dance", "start crown"], events);
        banner.Complete(); // too late
        queue.SkipSequence(); // not this one
        Assert.Same(crown, queue.currWinningSequence);
        // The current step isn't counted; only the level still waits.
        Assert.Equal(1, queue.Length);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_cancelled_show_drops_what_waits(bool tellsItsEnd)
    {
        queue.Enqueue(new Step("first", this), new Step("second", this));
        queue.BeginSequences(() => events.Add("over"));
        queue.CancelAllSequences(tellsItsEnd);
        Assert.Equal(["start first", "cancel first", .. tellsItsEnd ? (string[])["over"] : []], events);
        Assert.Equal(0, queue.Length);
    }

    [Fact]
    public void The_end_of_a_show_may_begin_another_one()
    {
        // With an empty queue the callback runs inside this call, so the inner BeginSequences is
        // nested in the outer one and must not be undone when that returns.
        queue.BeginSequences(() => // at once, since there are no steps
        {
            queue.Enqueue(new Step("next", this));
            queue.BeginSequences(() => events.Add("over"));
        });
        ((Step)queue.currWinningSequence!).Complete();
        Assert.Equal(["start next", "over"], events);
    }

    private sealed class Step(string name, QueueTests test) : KDRIWinningSequence
    {
        private Action? onComplete;

        public bool canBeSkipped { get; init; } = true;
        public bool canBeAutoSkipped { get; init; } = true;

        /// <summary>
        /// Keeps the callback after use, which lets a test report an end twice or too late.
        /// </summary>
        public void Complete() => onComplete?.Invoke();

        public void StartSequence(Action? onComplete)
        {
            this.onComplete = onComplete;
            test.events.Add($"start {name}");
        }

        /// <summary>
        /// Only notes the call and leaves onComplete alone, so an "over" after a cancelled show
        /// comes from the queue itself.
        /// </summary>
        public void CancelSequence(bool performCallback, bool immediate) => test.events.Add($"cancel {name}");
        public void SkipSequence() => test.events.Add($"skip {name}");
        public float GetDuration() => 0;
        public override string ToString() => name;
    }
}
