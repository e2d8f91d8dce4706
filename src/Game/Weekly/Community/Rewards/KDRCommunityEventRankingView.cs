namespace Game.Weekly;

/// <summary>How much the player has helped, in words and on a bar.</summary>
public sealed class KDRCommunityEventRankingView : Column
{
    public KDRCommunityEventRankingView(KDRCommunityEventData data)
    {
        Spacing = Metrics.RowInset;
        Add(new Label
        {
            Text = KDRLocalization.Get(LocKey.KDR.COMMUNITY_EVENTS_HUB_POPUP_HELPER, data.GetHelperRankingTopPlayersNumberText(getMax: false)),
            Style = Typography.RowValue, Tone = Tones.TextSoft, Align = Anchor.Centre,
        });
        Add(new KDRHorizontalFill { BarTone = ButtonLook.Gold.Normal, FillAmount = data.GetHelperPercentage(getMax: false) });
    }
}
