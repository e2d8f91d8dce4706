namespace Game.Winning;

// Which animation the next won game ends with.
public partial class KDRWinningAnimations
{
    private const int AlwaysNew = -1;

    private static readonly KDRWinningAnimationObject Triangle = new("") { animType = KDRWinningAnimationObject.AnimType.PATH_SHAPE, sideCount = 3 };

    /// <summary>Waits for the next win.</summary>
    public KDRWinningAnimationBase? cachedAnimation { get; protected set; }

    /// <summary>Of the animation that was chosen last; empty when it has been played.</summary>
    public string cachedAnimationName { get; protected set; } = "";

    /// <summary>Name, family and styles of the animation that was chosen last, for whoever looks for a fault.</summary>
    public string lastAnimationPlayedDescription { get; protected set; } = "";

    public bool sortCardsAceToKing { get; set; }

    /// <summary>After so many wins without a new animation the next one is new. Negative for never.</summary>
    protected virtual int numWinsToGuaranteeNewWinningAnimationUnlock => 10;

    public void CacheWinningAnimation(IReadOnlyList<KDRCardStack> foundations) => cachedAnimation ??= CreateRandomAnimation(foundations);

    public void ClearCachedAnimation() => (cachedAnimation, cachedAnimationName) = (null, "");

    /// <param name="foundations">A game without any gets no animation by weight that needs them.</param>
    public KDRWinningAnimationBase CreateRandomAnimation(IReadOnlyList<KDRCardStack> foundations)
    {
        if (weightedWinningAnimations.Count == 0) return Triangle.GetWinningAnimation();
        foreach (KDRWinningAnimationObject candidate in weightedWinningAnimations)
            if (candidate.requiresFoundationStack && foundations.Count == 0) candidate.weight = 0;

        KDRWinningAnimationObject chosen = ChooseFromPacks() ?? weightedWinningAnimations.GetRandomItem()!; // the list isn't empty
        KDRWinningAnimationBase animation = chosen.GetWinningAnimation();
        animation.sortCardsAceToKing = sortCardsAceToKing;
        cachedAnimationName = chosen.name;
        lastAnimationPlayedDescription = $"{chosen.name}({chosen.animType}){animation.GetAdditionalDescription()}";
        return animation;
    }

    /// <summary>Null when there is nothing left to collect.</summary>
    private KDRWinningAnimationObject? ChooseFromPacks()
    {
        if (!isCollecting) return null;
        KDRWinningAnimationObject[] open = AnimationsOfFirstPacks(GetCurrentWinningAnimationPackIndex() + 1);
        KDRWinningAnimationObject[] newOnes = Array.FindAll(open, IsNew); // all of them are in the last of these packs
        if (newOnes.Length == 0) return null;
        KDRWinningAnimationObject[] collected = Array.FindAll(AnimationsOfFirstPacks(winningAnimationPacks.Count), animation => !IsNew(animation));
        KDRWinningAnimationObject[] reached = [.. collected, .. newOnes];
        return (IsNewOneDue() ? newOnes : reached).SelectRandom();
    }

    private bool IsNewOneDue()
    {
        int wins = numWinsSinceLastWinningAnimationUnlock, guarantee = numWinsToGuaranteeNewWinningAnimationUnlock;
        return wins == AlwaysNew || guarantee >= 0 && wins >= guarantee;
    }
}
