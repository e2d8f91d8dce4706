namespace Game.LevelMap;

/// <summary>Up to three stars under a level, for maps whose levels give stars.</summary>
public sealed class StarRow : Element
{
    // of the outer stars from the middle, in the sizes of a star
    private const float TWO_STAR_DISTANCE = 0.75f, THREE_STAR_DISTANCE = 1.5f;
    private const float StarSize = 44;

    private readonly Icon left, centre, right;
    private int starsRewarded;

    public StarRow()
    {
        AnchoredPosition = new(0, -(MapMetrics.Node + StarSize) / 2);
        (left, centre, right) = (Star(), Star(), Star());
    }

    /// <summary>How many the level can give; it decides where they stand.</summary>
    public void SetStarsRewardedCount(int count) => starsRewarded = count;

    public void SetNumStarsVisible(int count)
    {
        if (count is < 0 || count is 1 or 2 && count > starsRewarded) return;
        int places = count >= 3 ? 3 : Math.Min(starsRewarded, 3);
        left.Active = count >= 1 && places > 1;
        centre.Active = places == 1 ? count == 1 : places == 3 && count >= 2;
        right.Active = count >= 2 && count >= places;
        float distance = StarSize * (places == 2 ? TWO_STAR_DISTANCE : THREE_STAR_DISTANCE);
        (left.AnchoredPosition, right.AnchoredPosition) = (new(-distance, 0), new(distance, 0));
    }

    private Icon Star() => Add(new Icon { Art = "icons/star-full", Size = new(StarSize), Tone = Tones.Glow, Active = false });
}
