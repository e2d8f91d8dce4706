/*
 * Plays many kinds of tween together, each on its own framed sample, with buttons to restart,
 * speed up, end or cancel them. Theatre owns the tween manager, the acts and the running sequence;
 * Build takes its Acts for the samples and its Report for the state. Each Act pairs a scene, which
 * stays, with a function that makes a fresh tween for it. Theatre must itself be on the page,
 * because Started begins the first run and Update moves the tweens on.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Layout;
using Engine.Scene;
using Engine.Scene.Animation;
using Engine.Widgets;
using Game.EngineServices;
using Game.UI;
using Box = Engine.Widgets.Box;

namespace Gallery;

/// <summary>One sequence that plays every kind of tween at once.</summary>
internal static class MotionPage
{
    /// <summary>
    /// Wide enough for the moving cards: 110 to either side plus half a card, 95, makes 205 of the
    /// 210 from the centre.
    /// </summary>
    private static readonly Vector2 Cell = new(420, 420);

    public static Element Build()
    {
        var stage = new Theatre();
        // The buttons read stage.Sequence when clicked, not when built, because each Play replaces
        // it; before the first run they do nothing. Theatre is added last in the row for its
        // updates, not as something to look at.
        return Samples.Sheet(
            new Row
            {
                Spacing = 24, StretchesAcross = true,
                Children =
                [
                    Samples.Button("Play", ButtonLook.Green, stage.Play),
                    Samples.Button("Faster", ButtonLook.Quiet, () => stage.Sequence?.SetSpeedMultiplier(3)),
                    Samples.Button("To the End", ButtonLook.Quiet, () => stage.Sequence?.EndTweeners(true, true, true, false)),
                    Samples.Button("Cancel", ButtonLook.Quiet, () => stage.Sequence?.CancelSequence(false, false)),
                    stage.Report,
                    stage,
                ],
            },
            Samples.Section("Moves", Cell, [.. stage.Acts.Select(act => (act.Name, act.Scene))]));
    }

    /// <summary>
    /// Tween is called once for each run and must return a new tweener that acts on what Scene
    /// shows.
    /// </summary>
    private sealed record Act(string Name, Element Scene, Func<KDRTweenerBase> Tween);

    /// <summary>Runs the tweens of the page.</summary>
    private sealed class Theatre : Element
    {
        private readonly KDRTweenManager tweens;

        public Theatre()
        {
            tweens = Add(new KDRTweenManager());
            Acts =
            [
                Card("straight", "cards/classic/s1", card => new KDRPositionTweener(new(-110, 0, 0), new(110, 0, 0), card, false, 1, easing: KDRTweenerBase.TweenEasing.CubeOut)),
                Card("along a curve", "cards/classic/h1", card => new KDRBezierCurvePositionTweener(new(-110, -40, 0), new(0, 120, 0), new(110, -40, 0), card, false, 1,
                    easing: KDRTweenerBase.TweenEasing.SineInOut)),
                Card("bounce", "cards/classic/d1", card => new KDRBounceTweener(card, 1)),
                Card("refused", "cards/classic/c1", card => new KDRUIShakeTween(2, new(10, 0), card, 0.3f)),
                Card("spin", "cards/classic/s13", card => new KDRSpinTween(1, card, false, true, false, false, 1, easing: KDRTweenerBase.TweenEasing.SineInOut)),
                Card("turn", "cards/classic/h13", card => new KDRRotationTweener(Vector3.Zero, new(0, 0, -360), card, false, 1, easing: KDRTweenerBase.TweenEasing.BackOut)),
                Card("fade", "cards/classic/d13", card => new KDRCanvasGroupAlphaTweener(0, 1, card, 1)),
                Card("there and back", "cards/classic/c13", card => new KDRScaleTweener(Vector3.One, new(1.3f), card, false, 0.5f, style: KDRTweenerBase.PlayStyle.PingPongOnce)),
                Counter(),
                Clip(),
            ];
        }

        public IReadOnlyList<Act> Acts { get; }

        public Label Report { get; } = new() { Align = Anchor.Left, Tone = Tones.TextSoft };

        public KDRTweenSequenceController? Sequence { get; private set; }

        public void Play()
        {
            // Cancelled first, so that a text written by the old sequence's callback is replaced
            // by "playing" and two runs don't pull at the same cards.
            Sequence?.CancelSequence(false, false);
            Report.Text = "playing";
            Sequence = new() { onSequenceCompleted = (cancelled, _) => Report.Text = cancelled ? "cancelled" : "completed" };
            // Asks each act for its tween now, which also puts the cards back to their starting
            // state.
            Sequence.AddTweeners(Acts.Select(act => act.Tween()));
            Sequence.StartSequence();
        }

        protected override void Started() => Play();

        /// <summary>
        /// The manager advances only through this call; the same frame time is passed for both
        /// values.
        /// </summary>
        protected override void Update(float seconds) => tweens.DoUpdate(new(seconds, seconds));

        private static Act Card(string name, string art, Func<Element, KDRTweenerBase> tween)
        {
            var card = new Icon { Art = art, Size = new(190, 284) };
            // The scene and the function share one card. A run may have been cancelled halfway, so
            // position, scale, turn and opacity are reset before the next tween is made; a tween
            // that changes anything else needs its reset here too.
            return new(name, Framed(card), () =>
            {
                (card.AnchoredPosition, card.Scale, card.LocalEuler, card.Opacity) = (Vector2.Zero, 1, Vector3.Zero, 1);
                return tween(card);
            });
        }

        private static Act Counter()
        {
            var label = new Label { Text = "0", Style = new(100, 124), Tone = Tones.Text };
            // Whole numbers with group separators, so the end reads 1,250 where the culture uses a
            // comma. The tween begins at 0 again on each run, so the label needs no reset.
            return new("counting", Framed(label), () => new KDRNumericLabelTweener(0, 1250, label,
                value => value.ToString("N0"), 0.8f, easing: KDRTweenerBase.TweenEasing.CubeOut));
        }

        /// <summary>A star that grows and lights up, as a clip.</summary>
        private static Act Clip()
        {
            var player = new ClipPlayer();
            var star = new Icon { Name = "Star", Art = "icons/star-full", Size = new(200) };
            // The star grows from 0 past its size to 1.2 at half time and settles at 1. The colour
            // waits until 0.4 and reaches gold at the end.
            var grow = new Curve(new CurveKey(0, 0, 0, 6), new CurveKey(0.5f, 1.2f), new CurveKey(1, 1));
            var light = new Curve(new CurveKey(0.4f, 0), new CurveKey(1, 1));
            // Both tracks find their target by the name "Star", which must stay equal to the
            // icon's Name.
            var clip = new AnimationClip("Star", 1, ClipTrack.Scale("Star", grow), ClipTrack.Color("Star", Tones.TextSoft.Now, Color.Hex("#E6B450"), light));
            return new("clip", Framed(star, player), () => new KDRClipAnimationTweener(player, clip));
        }

        /// <summary>
        /// The background goes in first and the content after it. Whatever moves past the frame is
        /// cut off and can't cover the neighbouring samples.
        /// </summary>
        private static Element Framed(params Node[] content)
        {
            var frame = new Element { Anchor = Anchor.Fill, Clips = true, Children = [new Box { Anchor = Anchor.Fill, Radius = 36, Tone = Tones.Sunk }] };
            foreach (Node node in content) frame.Add(node);
            return frame;
        }
    }
}
