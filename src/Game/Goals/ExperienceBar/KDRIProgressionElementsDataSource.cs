namespace Game.Goals;

/// <summary>What an experience bar shows: the player as he was before the oldest change that he hasn't seen.</summary>
public interface KDRIProgressionElementsDataSource
{
    // what is shown without progression
    private const uint SampleLevel = 1, SampleExperience = 40, SampleThreshold = 100;

    private static KDRProgressionManager? Progression => KDRProgressionManager.IfEnabled;

    string GetCurrentTitle() => Progression?.GetPlayerTitleWithLevel() ?? KDRLocalization.Get(LocKey.KDR.ANONYMOUS);

    uint GetCurrentLevel() => Progression?.GetDeltaCurrentLevel() ?? SampleLevel;

    uint GetXpSinceLevel() => Progression?.GetDeltaExpSinceLevel() ?? SampleExperience;

    uint GetXpToNextLevel() => GetXpForLevel(GetCurrentLevel() + 1);

    /// <summary>What the level costs.</summary>
    uint GetXpForLevel(uint level) => Progression?.GetExpThresholdForLevel(level) ?? SampleThreshold;

    bool CanTitleBeChanged() => false;

    void SetTitlePopupVisible(bool isVisible) { }
}
