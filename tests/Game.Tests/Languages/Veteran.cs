using Game.Goals;

namespace Game.Tests.Languages;

/// <summary>A player whose figures are as long as they get.</summary>
internal sealed class Veteran : KDRIProgressionElementsDataSource
{
    public uint GetCurrentLevel() => 200;

    public uint GetXpSinceLevel() => 2950;

    public uint GetXpToNextLevel() => 3000;
}
