/*
 * Shows either a won cup or an empty place with the month's emblem as a silhouette. Both are built
 * once, and Show makes just one of them active, so it can be called again for any month or trophy.
 */
using Game.EventArt;

namespace Game.Daily;

/// <summary>A month's trophy, or the shadow of one that isn't won yet. The element is square.</summary>
internal sealed class TrophyPlace : Element
{
    private readonly KDRHotSwapImage emptyPlace;
    private readonly EventImage emptyEmblem;
    private readonly KDRTrophyMonthView trophyView;

    public TrophyPlace()
    {
        emptyPlace = Add(new KDRHotSwapImage { Anchor = Anchor.Fill, bank = new KDRTrophyImageBank(), Tone = Tones.TrophyToWin });
        // A child of the empty place, so it disappears together with it.
        emptyEmblem = emptyPlace.Add(new EventImage { Anchor = Anchor.Fill, Tone = Tones.TrophyToWinEmblem });
        trophyView = Add(new KDRTrophyMonthView { Anchor = Anchor.Fill });
    }

    /// <summary>A trophy that isn't selected stands in less light.</summary>
    public void Show(int month, KDRDailyChallengeTrophyType trophy, bool isSelected)
    {
        TrophyImages image = TrophyImagesMethods.GetTrophyImageType(trophy, isSelected);
        trophyView.Active = trophy != KDRDailyChallengeTrophyType.None;
        emptyPlace.Active = !trophyView.Active;
        emptyPlace.SwapTo(image);
        emptyEmblem.Picture = new(new(KDRTrophyMonthView.Side), KDRTrophyMonthView.Emblem(month) with { IsSilhouette = true });
        // Only for a won trophy: with None the conversion would log an error and give Invalid.
        if (trophyView.Active) trophyView.LoadTrophy(month, KDRTrophyMonthView.ConvertTrophyImageToViewTime(image), withWreath: true, isDisabled: !isSelected);
    }
}
