/*
 * Lays out the two player bars and the sparks between them for one layout. UpdateScores passes the
 * scores on and, when the lead changes, slides the leader up and the other down. FitToWindow sets
 * width and position from the toolbar, while the slides move the player bars inside the container,
 * so the two don't disturb each other.
 */
using Engine.Drawing.Particles;

namespace Game.Competition;

/// <summary>Both sides of a match above the toolbar. The one that leads stands higher.</summary>
public sealed class KDRMultiplayerBarElements : HudElements
{
    public const float offsetFromTopOfToolbar = 12;
    public const int winningPlayerMeterYOffset = 12, losingPlayerMeterYOffset = -12;

    private const float leadChangeAnimationDuration = 0.25f, MiddleWidth = 200;

    private readonly Emitter centerParticles;
    private KDRTweenerBase? leadChange;
    /// <summary>
    /// 0 is a tie and also the start, so a first score of 0 to 0 moves nothing.
    /// </summary>
    private int leader; // 1 for the left side, -1 for the right one

    /// <summary>
    /// The container is 24 higher than a player bar: 12 for the one that rises and 12 for the one
    /// that sinks.
    /// </summary>
    public KDRMultiplayerBarElements() => barContainer = Add(new Element
    {
        Anchor = Anchor.Bottom, Height = KDRMultiplayerPlayerBar.BarHeight + winningPlayerMeterYOffset - losingPlayerMeterYOffset,
        Children =
        [
            leftPlayerBar = new KDRMultiplayerPlayerBar(isLeft: true) { Anchor = Anchor.Left },
            rightPlayerBar = new KDRMultiplayerPlayerBar(isLeft: false) { Anchor = Anchor.Right },
            centerParticles = Sparks.Create(MiddleWidth / 4),
        ],
    });

    /// <summary>Its middle is left to the game, for a clock.</summary>
    public Element barContainer { get; }

    public KDRMultiplayerPlayerBar leftPlayerBar { get; }

    public KDRMultiplayerPlayerBar rightPlayerBar { get; }

    public float GetHeight() => barContainer.LocalScale.Y * barContainer.Height;

    public void UpdateScores(MatchScore left, MatchScore right, bool isAnimated)
    {
        leftPlayerBar.UpdateScore(left);
        rightPlayerBar.UpdateScore(right);
        int newLeader = left.Points.CompareTo(right.Points);
        // The scores are already updated here. Without animation the leader isn't noted either, so
        // the next animated update still sees the change and makes the slide.
        if (!isAnimated || newLeader == leader) return;
        leader = newLeader;
        (Vector2 leftFrom, Vector2 rightFrom) = (leftPlayerBar.AnchoredPosition, rightPlayerBar.AnchoredPosition);
        // Stopped where it is, without a jump to its end: the new slide starts from the present
        // positions, even halfway through the old one.
        leadChange?.Remove(tweenValueToEnd: false, callOnComplete: false);
        leadChange = new KDRGenericTweener(share =>
        {
            leftPlayerBar.AnchoredPosition = Vector2.Lerp(leftFrom, PlaceFor(leader), share);
            // The negated leader gives the mirrored place: 1 puts the left bar at 12 and the right
            // one at -12; a tie brings both to 0.
            rightPlayerBar.AnchoredPosition = Vector2.Lerp(rightFrom, PlaceFor(-leader), share);
        }, leadChangeAnimationDuration);
        leadChange.Start();
    }

    public void FireCenterParticles()
    {
        // Sparks that are still flying aren't started over.
        if (!centerParticles.IsAlive) centerParticles.Play();
    }

    public void StopParticles()
    {
        leftPlayerBar.StopParticles();
        rightPlayerBar.StopParticles();
        centerParticles.Stop(clear: true);
    }

    protected override void FitToWindow()
    {
        barContainer.Width = TableEdges.Current.ToolbarWidth;
        barContainer.AnchoredPosition = new(SafeMiddle, KDRUIManager.instance!.toolBar.GetHeight() + offsetFromTopOfToolbar);
        // A toolbar 1000 wide leaves (1000 - 200) / 2 = 400 for each side.
        leftPlayerBar.Size = rightPlayerBar.Size = new((barContainer.Width - MiddleWidth) / 2, KDRMultiplayerPlayerBar.BarHeight);
    }

    private static Vector2 PlaceFor(int lead) => new(0, lead switch { > 0 => winningPlayerMeterYOffset, < 0 => losingPlayerMeterYOffset, _ => 0 });
}
