namespace Game.Daily;

/// <summary>A month's trophy, or the outline of one.</summary>
internal sealed class TrophyPlace : Element
{
    private readonly KDRHotSwapImage emptyPlace;
    private readonly KDRTrophyMonthView trophyView;

    public TrophyPlace(float side)
    {
        Size = new(side);
        emptyPlace = Add(new KDRHotSwapImage { Anchor = Anchor.Fill, bank = new KDRTrophyImageBank() });
        trophyView = Add(new KDRTrophyMonthView { Anchor = Anchor.Fill, disabledTint = null, disabledScale = 0.88f });
    }

    /// <summary>Trophies that aren't selected are a little smaller.</summary>
    public void Show(int month, KDRDailyChallengeTrophyType trophy, bool isSelected)
    {
        TrophyImages image = TrophyImagesMethods.GetTrophyImageType(trophy, isSelected);
        trophyView.Active = trophy != KDRDailyChallengeTrophyType.None;
        emptyPlace.Active = !trophyView.Active;
        emptyPlace.SwapTo(image);
        emptyPlace.Tone = isSelected ? Tones.SwitchOff : Tones.SwitchOff.Fade(0.45f);
        if (trophyView.Active) trophyView.LoadTrophy(month, KDRTrophyMonthView.ConvertTrophyImageToViewTime(image), withWreath: true, isDisabled: !isSelected);
    }
}
