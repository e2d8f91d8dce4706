/*
 * Plays winning animations on a won table and checks that each one ends, reports its end at most
 * once and leaves nothing behind. PlayEveryEnding takes a function that creates the animation and
 * runs it through each Ending on the same game, dealing again after each. Start puts the animation
 * into the game's queue inside a Watch, which counts completions, and Play runs frames until the
 * show or the given time is over. Blush is a small animation with simple numbers, made to test how
 * pulses cut each other short.
 */
using Game.Tests.Spider;
using Game.Winning;
using Model = Game.Winning.KDRWinningAnimationModel3D;
using Picture = Game.Winning.KDRWinningAnimationSVG;

namespace Game.Tests.Winning;

public class DanceTests
{
    private const float FrameSeconds = 0.1f, QuickLimit = 4.5f;

    private enum Ending { Played, Skipped, Limited, Resized }

    public static TheoryData<string> Animations
    {
        get
        {
            // The list is read while this game exists, and the names are copied out before it is
            // disposed.
            using var game = new HeadlessGame();
            return [.. KDRWinningAnimationsList.Load().winningAnimationObjects.Select(animation => animation.name)];
        }
    }

    public static TheoryData<Picture.PerformanceType> PictureStyles => [.. Enum.GetValues<Picture.PerformanceType>()];

    [Theory]
    [MemberData(nameof(Animations))]
    public void Every_animation_ends_once_and_gives_the_cards_back(string name) => PlayEveryEnding(game =>
        game.Logic.winningAnimations.weightedWinningAnimations.Single(animation => animation.name == name).GetWinningAnimation());

    [Theory]
    [MemberData(nameof(PictureStyles))]
    public void So_does_every_style_of_a_picture_even_of_one_card(Picture.PerformanceType style) => PlayEveryEnding(_ =>
        new Picture(FigureTests.Svg("""<image width="43" height="64" xlink:href="2x/l1h@2x.png"/>"""))
        {
            beginType = (Picture.BeginType)((int)style % 3), performanceType = style, endType = (Picture.EndType)((int)style % 7),
        });

    [Theory]
    [InlineData(Model.BeginType.DEAL, Model.PerformanceType.WAVE, Model.EndType.FADEOUT)]
    [InlineData(Model.BeginType.BUILDUP, Model.PerformanceType.FASTSPINBOUNCE, Model.EndType.VERTICALSPLIT)]
    [InlineData(Model.BeginType.POPINTOEXISTENCE, Model.PerformanceType.FASTSPIN, Model.EndType.POPOUTOFEXISTENCE)]
    [InlineData(Model.BeginType.FLYIN, Model.PerformanceType.SPIN, Model.EndType.FLYINALLDIRECTIONS)]
    public void So_does_every_style_of_a_model_even_of_a_flat_one(Model.BeginType begin, Model.PerformanceType style, Model.EndType end) =>
        PlayEveryEnding(_ => new Model("1s 0 0 0 0 0 0 1 1 1\n2s 20 0 0 0 0 0 1 1 1", begin, style, end));

    [Theory]
    [InlineData("wave", 3.4f)]
    [InlineData("hop", 3.4f)]
    [InlineData("spiral", 2.5f)]
    [InlineData("tilt", 2.5f)]
    [InlineData("frame", 1)]
    public void A_time_limit_that_leaves_no_time_for_a_movement_gives_no_position_that_is_not_a_number(string movement, float timeLimit)
    {
        const string model = "1s 0 0 0 0 0 0 1 1 1";
        string picture = FigureTests.Svg("""<image width="43" height="64" xlink:href="2x/l1h@2x.png"/>""");
        using TableGame game = new TableGame().WinAtOnce();
        KDRWinningAnimationBase animation = movement switch
        {
            "wave" => new Model(model, Model.BeginType.DEAL, Model.PerformanceType.WAVE),
            "hop" => new Model(model, Model.BeginType.DEAL, Model.PerformanceType.FASTSPINBOUNCE),
            "spiral" => new Picture(picture) { performanceType = Picture.PerformanceType.TRAVEL_SPIRAL },
            "tilt" => new Picture(picture) { performanceType = Picture.PerformanceType.TILT },
            _ => new KDRWinningAnimationSquareZoomIn(),
        };
        // Set before Start, as the animation is initialized and begun there. Play then checks the
        // card positions after each frame and allows one second beyond the limit, so a show that
        // does not end by itself leaves Completions at 0.
        animation.timeLimit = timeLimit;
        Watch watch = Start(game, animation);
        Play(game, until: timeLimit + 1);
        Assert.Equal(1, watch.Completions);
    }

    [Fact]
    public void A_rigged_model_that_cannot_play_is_logged_and_the_show_goes_on()
    {
        using TableGame game = new TableGame().WinAtOnce();
        var broken = new KDRWinningAnimationRigged3DModel(new RiggedPerformer(new([], [], [], [new("fly", 4, [])], Controller: null), "fly", 0, 0));
        // No frame is run here: an animation that cannot play has to complete within the call that
        // starts it, or the queue would wait for it.
        Assert.Equal(1, Start(game, broken).Completions);
        Assert.Single(game.Program.Log.Errors);
    }

    [Theory]
    [InlineData(false, 0.25f)]
    [InlineData(true, 0.5f)]
    public void A_pulse_turns_size_and_colour_round_where_they_are_or_from_the_goal_that_it_cuts_short(bool fastForward, float changed)
    {
        using TableGame game = new TableGame().WinAtOnce();
        Start(game, new Blush(fastForward));
        // 16 x 0.125 = 2 seconds. The first pulse aims at scale 2 over two seconds and is cut
        // short after one, at 1.5. Turning round there, the way back to 1 is half done at 1.25;
        // with fastForward it starts from the goal, 2, and is at 1.5. Green and blue fall by the
        // same amounts, to 0.75 or 0.5.
        for (int frame = 0; frame < 16; frame++) game.Program.RunFrame(0.125f);

        Assert.All(game.Playfield.deck.myCards, card =>
        {
            Assert.Equal(new Color(1, 1 - changed, 1 - changed), card.Mesh!.Colors[0]);
            Assert.Equal(1 + changed, card.LocalScale.X, 0.001f);
        });
    }

    private static void PlayEveryEnding(Func<TableGame, KDRWinningAnimationBase> create)
    {
        using var game = new TableGame();
        // A fixed seed makes the random moments of skipping and resizing, drawn below, the same in
        // each run.
        game.Program.Stage.Random = new(1);
        string dealt = game.DealInLongFrames().DescribeCards();
        foreach (Ending ending in Enum.GetValues<Ending>())
        {
            KDRWinningAnimationBase animation = create(game); // before the table that it plays on
            game.WinAtOnce(isSpiderette: ending is Ending.Skipped or Ending.Limited);
            // Counted on the won table before the animation adds anything, so that nodes it
            // forgets to remove show up as a difference afterwards.
            int nodes = CountNodes(game);
            if (ending == Ending.Limited) animation.timeLimit = QuickLimit;
            Watch watch = Start(game, animation);
            // Skipped and resized shows are cut at a random moment of their first four seconds.
            // The others may run for 17 seconds, which is more than the 16 allowed below, so an
            // endless show fails there.
            float seconds = Play(game, until: ending is Ending.Skipped or Ending.Resized ? 4 * game.Program.Stage.Random.NextSingle() : 17);
            if (ending == Ending.Skipped) game.Program.Click(300, 300);
            if (ending == Ending.Resized) game.Program.Resize(700, 1000).Resize(1280, 800);
            // A limited show may overrun its limit a little: 4.5 + 2.3 = 6.8 seconds at most.
            if (ending is Ending.Played or Ending.Limited) Assert.InRange(seconds, 3.5f, ending == Ending.Played ? 16 : QuickLimit + 2.3f);

            Assert.False(game.Logic.IsDoingWinningSequence(), ending.ToString());
            Assert.DoesNotContain(game.Playfield.deck.myCards, card => card.Shown);
            Assert.Equal(nodes, CountNodes(game));
            game.DealInLongFrames();
            for (int i = 0; i < 3; i++) game.Program.RunFrame(4); // nothing that was left may wake up
            Assert.Equal(dealt, game.DescribeCards());
            // A show that is cut short by a click or a resize must not report completion; one that
            // plays out does so exactly once.
            Assert.Equal(ending is Ending.Played or Ending.Limited ? 1 : 0, watch.Completions);
            Assert.NoErrors(game.Program.Log.Errors);
        }
    }

    private static Watch Start(TableGame game, KDRWinningAnimationBase animation)
    {
        var watch = new Watch(animation);
        animation.Initialize(game.Logic.GetShowTable());
        // The queue gets the watch and not the animation, so each call reaches the animation
        // through it. Initialize comes first, because the queue may start the sequence at once.
        game.Logic.winningSequencesQueue.Enqueue(watch);
        game.Logic.winningSequencesQueue.BeginSequences(null);
        return watch;
    }

    /// <summary>Answers for how long it played.</summary>
    private static float Play(TableGame game, float until)
    {
        float seconds = 0;
        for (; seconds < until && game.Logic.IsDoingWinningSequence(); seconds += FrameSeconds)
        {
            game.Program.RunFrame(FrameSeconds);
            // A corner is transformed rather than the origin, so that a broken scale or rotation
            // is caught as well as a broken position. The squared length is not finite as soon as
            // one coordinate is not.
            Assert.DoesNotContain(game.Playfield.deck.myCards, card => !float.IsFinite(card.ToWorld(Vector3.One).LengthSquared()));
        }
        return seconds;
    }

    private static int CountNodes(TableGame game)
    {
        var nodes = new List<Node>();
        game.Playfield.FindAll(nodes);
        return nodes.Count;
    }

    /// <summary>Red and twice as large, then back. Each way takes two pulses.</summary>
    private sealed class Blush(bool fastForward) : KDRWinningAnimationPulse
    {
        protected override int pulseCount => 3;

        protected override float pulseDuration => 1;

        /// <summary>
        /// The expected scale of 1 + changed holds only if each card starts at one.
        /// </summary>
        protected override void PositionCardsForStartSequence() => cards.ForEach(card => card.LocalScale = Vector3.One);

        protected override void DoPulse()
        {
            // The last pulse starts no movement, so the way back begun by the second one can run
            // to its end.
            foreach (KDRCard card in IsLastPulse ? [] : cards)
            {
                // Twice the length of a pulse, so the next pulse always finds this movement half
                // done.
                AnimateCardScale(card, new(currentPulse == 1 ? 2 : 1), 2 * pulseDuration, TweenEasing.Linear, fastForward);
                AnimateCardVertexColor(card, currentPulse == 1 ? new(1, 0, 0) : Color.White, 2 * pulseDuration, TweenEasing.Linear, fastForward);
            }
        }
    }

    /// <summary>Counts what the queue would overhear.</summary>
    private sealed class Watch(KDRWinningAnimationBase animation) : KDRIWinningSequence
    {
        public int Completions { get; private set; }

        /// <summary>
        /// The watch answers for itself, so a click can skip the show whatever the animation would
        /// have said.
        /// </summary>
        public bool canBeSkipped => true;
        public bool canBeAutoSkipped => true;

        /// <summary>
        /// The callback is wrapped: the completion is counted first and then passed on, without
        /// which the queue would never learn that the show is over.
        /// </summary>
        public void StartSequence(Action? onComplete) => animation.StartSequence(() =>
        {
            Completions++;
            onComplete?.Invoke();
        });

        public void DoUpdate(KDRTimeVals timeVals) => animation.DoUpdate(timeVals);
        public void CancelSequence(bool performCallback, bool immediate) => animation.CancelSequence(performCallback, immediate);
        public void SkipSequence() => animation.SkipSequence();
        public float GetDuration() => animation.GetDuration();
    }
}
