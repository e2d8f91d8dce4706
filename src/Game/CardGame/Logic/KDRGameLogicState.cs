using Game.Competition;

namespace Game.CardGame;

/// <summary>The counters, moves and play time of one game.</summary>
public class KDRGameLogicState : KDRISaveable
{
    public KDRDealBase? currDealBase { get; set; }

    /// <summary>Dealt, and neither won nor given up.</summary>
    public bool gameInProgress { get; set; }

    /// <summary>The same deal was played before.</summary>
    public bool isCurrGameReplay { get; private set; }

    public int movesMade { get; set; }

    public int undosUsed { get; set; }

    public int hintsUsed { get; set; }

    /// <summary>What can be undone, the newest on top.</summary>
    public Stack<KDRMoveData> moveDataStack { get; } = new();

    /// <summary>All that the player did, undos included, the newest on top.</summary>
    public Stack<KDRMoveData> totalMovesDataStack { get; } = new();

    /// <summary>Runs from the first move on.</summary>
    public KDRCountupTimer gameplayTimer { get; private set; } = NewTimer(0);

    public string previousDealDescription { get; private set; } = "";

    public virtual void PrepareForNewDeal(KDRDealBase deal, bool isReplay)
    {
        ResetState();
        currDealBase = deal;
        gameInProgress = true;
        isCurrGameReplay = isReplay;
    }

    public virtual void ResetState()
    {
        previousDealDescription = GetCurrentDealDescription();
        currDealBase = null;
        ResetToBeginning();
    }

    /// <summary>Ends the game but keeps the deal.</summary>
    public virtual void ResetToBeginning()
    {
        gameInProgress = isCurrGameReplay = false;
        movesMade = undosUsed = hintsUsed = 0;
        moveDataStack.Clear();
        totalMovesDataStack.Clear();
        gameplayTimer.Stop();
        gameplayTimer = NewTimer(0);
    }

    /// <summary>Won or lost: the counters stay for whoever reports it.</summary>
    public void EndGame()
    {
        gameInProgress = false;
        gameplayTimer.Stop();
    }

    /// <summary>One character for each move that stands, oldest first: the stack that it came from, counted from '0'.</summary>
    public string GetEncodedMoves() => string.Concat(moveDataStack.Reverse().Select(move => (char)('0' + move.fromStackIdx)));

    /// <summary>The game as others can play against it; null without a deal.</summary>
    public virtual KDRMultiplayerGhostMatch? ToGhostMatch() => currDealBase is not { } deal ? null : new()
    {
        opponentDisplayName = KDRGameManagerBase.instance is { } game && game.PlayerHasValidAlias() ? game.GetPlayerAlias() : "",
        deckString = deal.GetEncodedDealOrder(),
        playTime = gameplayTimer.time,
        source = deal.type switch { KDRDealBase.Type.Multi => "multiplayer", KDRDealBase.Type.Daily => "daily", _ => "winning" },
        platform = "android",
        opponentMiniMoves = KDRMoveData.ToMiniMoveData(totalMovesDataStack.Reverse()),
    };

    public virtual string GetCurrentDealDescription()
    {
        if (currDealBase is not { } deal) return "";
        return (isCurrGameReplay ? "Replay of " : "") + deal.type switch
        {
            KDRDealBase.Type.Winning => $"Winning #{deal.gameId}",
            KDRDealBase.Type.Daily => FormattableString.Invariant($"Daily #{deal.gameId} {deal.date:dd/MM/yyyy}"),
            KDRDealBase.Type.Multi => "Multiplayer",
            KDRDealBase.Type.Numbered => $"Numbered #{deal.gameId}",
            KDRDealBase.Type.WeeklyEvent => "Weekly Event",
            KDRDealBase.Type.HolidayEvent => "Holiday Event",
            KDRDealBase.Type.TravelEvent => "Travel Event",
            _ => "Random",
        };
    }

    /// <summary>The moves are saved with the cards.</summary>
    public virtual void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetBool("GameInProgress", gameInProgress);
        writer.SetFloat("GameplayTimer", gameplayTimer.time);
        writer.SetInt("MovesMade", movesMade);
        writer.SetInt("HintsUsed", hintsUsed);
        writer.SetInt("UndosUsed", undosUsed);
        writer.SetBool("IsCurrGameReplay", isCurrGameReplay);
        writer.SetString("PreviousDealDescription", previousDealDescription);
    }

    public virtual void LoadMyData(KDRIStorageReader reader)
    {
        ResetToBeginning();
        gameInProgress = reader.GetBool("GameInProgress", false);
        gameplayTimer = NewTimer(reader.GetFloat("GameplayTimer", 0) is > 0 and < int.MaxValue and var seconds ? seconds : 0);
        movesMade = reader.GetInt("MovesMade", 0);
        hintsUsed = reader.GetInt("HintsUsed", 0);
        undosUsed = reader.GetInt("UndosUsed", 0);
        isCurrGameReplay = reader.GetBool("IsCurrGameReplay", false);
        previousDealDescription = reader.GetString("PreviousDealDescription", "") ?? "";
    }

    private static KDRCountupTimer NewTimer(float seconds) => new(KDRCountupTimer.INFINITE_COUNT_UP_TIME, seconds, onComplete: null);
}
