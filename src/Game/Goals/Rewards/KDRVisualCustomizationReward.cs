namespace Game.Goals;

/// <summary>The numbers are stored.</summary>
public enum KDRVisualCustomizationRewardType { None = -1, CardBack, Background, CardFace }

/// <summary>A choice for the look of the table that stays hidden until it is earned.</summary>
/// <param name="rewardKey">Its name in the save; without ',' and '='.</param>
public abstract record KDRVisualCustomizationReward(string rewardKey)
{
    protected static KDRCustomizationOptions Options => KDRGameManagerBase.instance!.gameLogicBase.playCustomizationOptions;

    public abstract void SetRewardStatus(bool isUnlocked);
}
