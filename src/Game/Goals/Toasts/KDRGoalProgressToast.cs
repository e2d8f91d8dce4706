namespace Game.Goals;

/// <summary>A goal has been achieved during play.</summary>
/// <param name="goalNumber">Its slot, from 1 on.</param>
public sealed class KDRGoalProgressToastConfig(string text, int goalNumber, KDRGoal? goal, float showDuration)
    : KDRToastConfig(text, showDuration: showDuration, shouldUnderlineTextIfTappable: false)
{
    public int goalNumber { get; } = goalNumber;

    public KDRGoal? goal { get; } = goal;

    /// <summary>The goal may have been paid, skipped or renewed while the toast waited, or the win that it asks for be certain.</summary>
    public override bool IsStillValid() => goal is null
        || KDRGoalsManager.instance?.GetActiveGoalAtIndex(goalNumber - 1) == goal && goal.currentGoalState == KDRGoal.GoalState.Achieved
        && !KDRGameManagerBase.instance!.gameLogicBase.IsWaitingOnAnimationForGameWon();

    public override bool Equals(KDRToastConfig? other) =>
        other is KDRGoalProgressToastConfig same && same.text == text && same.goalNumber == goalNumber && same.goal == goal;

    public override int GetHashCode() => HashCode.Combine(text, goalNumber);
}

public sealed class KDRGoalProgressToastElement : KDRToastElement
{
    private const float DiscSize = 68;

    private readonly GoalDisc disc = new() { Size = new(DiscSize) };

    public KDRGoalProgressToastElement()
    {
        toastRow.Insert(0, disc);
        toastLabel.Wraps = toastLabel.Balances = true;
    }

    public override void ConfigToast(KDRToastConfig config)
    {
        if (config is KDRGoalProgressToastConfig progress) disc.Show(progress.goalNumber, progress.goal?.isExtraGoal == true);
        base.ConfigToast(config);
    }

    /// <summary>A long goal goes on in a second line.</summary>
    protected override void SetToastText(KDRToastConfig config)
    {
        base.SetToastText(config);
        toastLabel.PreferredWidth = -1;
        clickableArea.Height = Metrics.ToastHeight;
        float line = toastLabel.WishOn(1).Preferred, tooWide = clickableArea.Width - KDRUIManager.instance!.GetMostToastWidth();
        if (tooWide <= 0) return;
        toastLabel.PreferredWidth = toastLabel.Width - tooWide;
        clickableArea.Height += toastLabel.WishOn(1).Preferred - line;
        toastLabel.PreferredWidth = toastLabel.TextBox.Width; // the toast is as wide as its lines
    }
}

public sealed class KDRGoalProgressToastController() : KDRToastController(() => new KDRGoalProgressToastElement());
