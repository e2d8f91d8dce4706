namespace Game.Competition;

// All that the leagues know of the game that they are played in. Pictures are drawings, such as "events/motifs/fox".

public interface ZRKIGameLogic
{
    KDRDealBase? GetCurrentDealBase();

    bool IsTutorialDeal();

    bool IsGameInProgress();

    bool IsRoundResultsShowing();

    bool IsUndoAvailableForCurrentState();

    bool IsGameCompleted();

    /// <summary>Who plays in the player's place, in a game that has such a bot.</summary>
    ZRKIBotDefinition? GetPlayerBotDefinition();
}

public interface ZRKILeaguesGameLogic
{
    bool IsLeaguesDeal();

    void DealNewLeaguesGame();

    void DealNewLeaguesRound();
}

public interface ZRKILeaguesSuspendGameLogic
{
    void ResumeSuspendedLeaguesGame();

    void CleanGameLogicBeforeResumingSuspendedLeaguesGame();
}

/// <summary>A seat of a game.</summary>
public interface ZRKIPlayer
{
    int GetTotalScore();

    bool IsHumanPlayer();

    int GetPlayerIndex();
}

/// <summary>Marks the record by which a game's bots play.</summary>
public interface ZRKIBotParameters;

public interface ZRKIBotDefinition
{
    /// <summary>That of its <see cref="ZRKLeaguesParticipantDefinition"/>.</summary>
    int GetUniqueId();

    string GetAvatar();

    ZRKIBotParameters GetBotParameters();
}

public interface ZRKIAvatarManager
{
    KDRAvatarSelectorControllerV2 ShowAvatarSelectorView();

    string GetUsersCurrentName();

    /// <summary>A place in <see cref="GetAllPlayerAvatars"/>.</summary>
    int GetUsersCurrAvatarId();

    IReadOnlyList<string> GetAllPlayerAvatars();

    string GetAvatarForUniqueBotId(int uniqueId);

    void UpdateAllAvatars();
}

public abstract class ZRKBotDefinitionAsset
{
    public abstract ZRKIBotDefinition GetBotDefinition();
}

public abstract class ZRKBotParametersAsset
{
    public abstract ZRKIBotParameters GetBotParameters();
}

/// <summary>A deal for new players, with the bots that it was made for.</summary>
public abstract class ZRKDealAsset
{
    public abstract string GetEncodedStringForDeal();

    /// <summary>In the order of their seats.</summary>
    public abstract ZRKIBotDefinition[] GetOrderedBotDefinitions();
}
