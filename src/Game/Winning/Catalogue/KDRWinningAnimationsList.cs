namespace Game.Winning;

/// <summary>Animations that players collect together.</summary>
public sealed record KDRWinningAnimationPack(string packName, List<KDRWinningAnimationObject> winningAnimations);

/// <summary>Every animation, in the packs in which players collect them.</summary>
public sealed class KDRWinningAnimationsList
{
    /// <summary>The first one is collected first. A pack may be empty.</summary>
    public List<KDRWinningAnimationPack> winningAnimationPacks { get; } = [];

    public KDRWeightedList<KDRWinningAnimationObject> winningAnimationObjects { get; } = [];

    public static KDRWinningAnimationsList Load() => Read(AnimationFiles.ReadText("winning.txt"));

    /// <summary>Lines that can't be read are left out and logged.</summary>
    public static KDRWinningAnimationsList Read(string text)
    {
        var list = new KDRWinningAnimationsList();
        foreach (string line in text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (line[0] == '[') list.winningAnimationPacks.Add(new(line.Trim('[', ']'), []));
            else if (line[0] != '#') list.AddAnimation(line);
        }
        return list;
    }

    private void AddAnimation(string line)
    {
        if (AnimationLine.Read(line) is not { } animation)
        {
            KDRLogger.LogError($"'{line}' is no animation: write NAME = weight KIND settings");
            return;
        }
        winningAnimationObjects.Add(animation);
        winningAnimationPacks.LastOrDefault()?.winningAnimations.Add(animation);
    }
}
