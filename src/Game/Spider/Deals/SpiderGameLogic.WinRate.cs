namespace Game.Spider;

// Of some deals the server knows how many players win them.
public partial class SpiderGameLogic
{
    private const float UnknownPercentage = -1, WinRateToastSeconds = 1;
    private const int MostSuitsWithWinRate = 2;

    /// <summary>Of the deal on the table, with one decimal; -1 when nobody knows.</summary>
    public float lastKnownWinPercentage { get; private set; }

    private void DetermineWinningPercentage(SpiderDeal deal) =>
        lastKnownWinPercentage = deal.winningPercentage > 0 ? MathF.Round(deal.winningPercentage * 1000) / 10 : UnknownPercentage;

    private void EnqueueWinningDealsToast()
    {
        if (currDeal is not { winningPercentage: > 0, numSuits: <= MostSuitsWithWinRate }) return;
        string percentage = lastKnownWinPercentage.ToString("0.#", KDRLocalization.currentCulture);
        string text = KDRLocalization.Get(LocKey.Game.SPIDERETTE_WINNING_PERCENTAGE_TOAST, percentage);
        UI.EnqueueToast(KDRToastManager.ToastType.DealInfo, new(text, ToastImages.None, WinRateToastSeconds));
    }
}
