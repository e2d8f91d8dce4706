/*
 * Gives each goal number its colour, and draws the disc that shows the number or, for the extra
 * goal, a star on that colour.
 */
namespace Game.Goals;

public static class KDRGoalColors
{
    /// <summary>
    /// Of clamps the number before it picks: 0 gives the blue tone and 7 the last one, so the index
    /// stays inside the array.
    /// </summary>
    private static readonly Tone[] Colors = [ButtonLook.Blue.Normal, ButtonLook.Red.Normal, ButtonLook.Green.Normal, new("#8A5AA0")];

    /// <param name="goalNumber">From 1 on.</param>
    public static Tone Of(int goalNumber) => Colors[Math.Clamp(goalNumber, 1, Colors.Length) - 1];
}

/// <summary>A goal's number on its colour; the extra goal has a star instead.</summary>
internal sealed class GoalDisc : NumberDisc
{
    private readonly Icon star;

    public GoalDisc() => star = Add(new Icon { Anchor = Anchor.Fill, Inset = new(Metrics.RowInset), Art = "icons/star-full", Tone = Tones.OnAccent });

    public void Show(int goalNumber, bool isExtraGoal)
    {
        this.Tone = KDRGoalColors.Of(goalNumber);
        Text = isExtraGoal ? "" : $"{Math.Clamp(goalNumber, 1, KDRGoalsManager.MAX_NUM_GOAL_SLOTS)}";
        star.Active = isExtraGoal;
    }
}
