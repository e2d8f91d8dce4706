/*
 * Opens Spider's personal boards, from a button or from a list in the settings. Both ways end in
 * ShowLocalLeaderboard, which lets the base class open the popup and then adds suits and dealing
 * rule as its subheading. The list takes the place of the settings, is kept in
 * localLeaderboardsSettings meanwhile, and gives way to them again on dismissal.
 */
using Game.Competition;

namespace Game.Screens;

public partial class SpiderUIManager
{
    private KDRListViewController? localLeaderboardsSettings;

    /// <summary>Suits and dealing rule; empty for a type that Spider doesn't have.</summary>
    public static string GetSubHeaderTextForPersonalLeaderboard(int type)
    {
        if (!Enum.IsDefined((SpiderLocalLeaderboardType)type)) return "";
        const int LastUnrestricted = (int)SpiderLocalLeaderboardType.FourSuitUnRestricted;
        bool isUnrestricted = type <= LastUnrestricted;
        // Types 5 to 8 repeat the suits of 1 to 4 with restricted dealing: 6 less 4 is two suits.
        return $"{SpiderDeal.GetUserFacingSuitNumber(isUnrestricted ? type : type - LastUnrestricted)} - {SpiderDeal.GetUserFacingRestrictedStatus(isUnrestricted)}";
    }

    public override KDRLeaderboardController ShowLocalLeaderboard(int type, IReadOnlyList<string> names)
    {
        KDRLeaderboardController popup = base.ShowLocalLeaderboard(type, names);
        popup.SetSubHeaderText(GetSubHeaderTextForPersonalLeaderboard(type));
        return popup;
    }

    public override void OnLocalLeaderboardButtonPressed()
    {
        if (IsToolbarButtonsActive()) ShowLocalLeaderboard(GameLogic.GetPersonalLeaderboardIndex(), GetLocalLeaderboardNames());
    }

    /// <summary>A list that leads to the boards of each type.</summary>
    public void ShowLocalLeaderboardsSettings()
    {
        // The list has one link per enum member, so a new member gets its entry without a change
        // here.
        localLeaderboardsSettings = CreateSettingsMenu(KDRLocalization.Get(LocKey.KDR.LOCAL_LEADERBOARD_SETTING),
            [.. Enum.GetValues<SpiderLocalLeaderboardType>().Select(type => LinkTo((int)type))], DismissLocalLeaderboardsSettings, destroyOnDismiss: true);
        ShowInPlaceOfSettings(localLeaderboardsSettings);

        KDRListViewEntryModelLink LinkTo(int type)
        {
            string name = GetSubHeaderTextForPersonalLeaderboard(type);
            return new() { ID = name, name = name, icon = "icons/leaderboard", onSelected = () => ShowLocalLeaderboard(type, GetLocalLeaderboardNames()) };
        }
    }

    public void DismissLocalLeaderboardsSettings()
    {
        ReturnToSettingsFrom(localLeaderboardsSettings);
        localLeaderboardsSettings = null;
    }
}
