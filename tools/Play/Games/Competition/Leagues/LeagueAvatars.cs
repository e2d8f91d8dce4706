/*
 * Holds the player's chosen avatar id and answers the league screens' questions about names and
 * pictures. ShowAvatarSelectorView opens the selector with the current choice; its callbacks write
 * the new choice or nickname back and refresh the league UI. The choice is saved and loaded under
 * one key, while bots' pictures are looked up in the league configuration.
 */
using Game.App;
using Game.Competition;
using Game.EngineServices;
using Game.Foundation;
using Game.UI;

namespace Play;

/// <summary>Keeps the picture that the player has chosen.</summary>
public sealed class LeagueAvatars : ZRKIAvatarManager, KDRISaveable
{
    private readonly KDRAvatarDefinition[] avatars = SampleAvatars.Create();
    private int chosen;

    /// <summary>
    /// Falls back to the localized word for "you" when there is no game manager yet or the alias
    /// isn't valid.
    /// </summary>
    public static string PlayersName => KDRGameManagerBase.instance is { } game && game.PlayerHasValidAlias() ? game.GetPlayerAlias() : KDRLocalization.Get(LocKey.KDR.YOU);

    private static ZRKLeaguesManager Leagues => ZRKLeaguesManager.instance!;

    public KDRAvatarSelectorControllerV2 ShowAvatarSelectorView()
    {
        KDRUIManager ui = KDRUIManager.instance!;
        KDRAvatarSelectorControllerV2 selector = ui.InstantiateMultiLayoutUI(() => new KDRAvatarSelectorControllerV2());
        selector.LoadWithAvatarDefinitions(avatars);
        selector.SetData(chosen);
        selector.SetTitleText(KDRLocalization.Get(LocKey.KDR.AVATAR_SELECTION));
        selector.SetHeaderText("It stands beside your name in the league.");
        selector.SetEditNameText(PlayersName);
        selector.SetOnEditNameButtonPressed(() => KDRNicknameConfig.Show(name =>
        {
            selector.SetEditNameText(name);
            Leagues.uiManager.UpdateLeaguesAvatarUINickname(name);
        }));
        selector.SetOnBackButtonPressed(selector.Dismiss);
        // The id is stored before the refresh, so that GetUsersCurrAvatarId already returns the
        // new one when the hub is redrawn. The back button only dismisses, which leaves the old
        // choice in place.
        selector.SetOnDoneButtonPressed(id =>
        {
            chosen = id;
            UpdateAllAvatars();
            selector.Dismiss();
        });
        ui.ShowView(selector);
        return selector;
    }

    public string GetUsersCurrentName() => PlayersName;

    public int GetUsersCurrAvatarId() => chosen;

    public IReadOnlyList<string> GetAllPlayerAvatars() => [.. avatars.Select(avatar => avatar.Art)];

    /// <summary>
    /// An id that the configuration doesn't know gives an empty string instead of an exception.
    /// </summary>
    public string GetAvatarForUniqueBotId(int uniqueId) => Leagues.FindParticipantDefinitionFromConfig(uniqueId)?.avatar ?? "";

    public void UpdateAllAvatars() => Leagues.uiManager.RefreshHubUI(scrollToPlayer: false, playRankAnimation: false);

    public void SaveMyData(KDRIStorageWriter writer) => writer.SetInt("Avatar", chosen);

    /// <summary>
    /// The key must stay the same as in SaveMyData; without a stored value the choice is 0.
    /// </summary>
    public void LoadMyData(KDRIStorageReader reader) => chosen = reader.GetInt("Avatar", 0);
}
