namespace Game.CardGame;

/// <summary>One game to be played: what kind of deal it is, and the order in which the cards come off the deck.</summary>
public abstract partial class KDRDealBase : KDRISaveable
{
    /// <summary>The numbers are stored.</summary>
    public enum Type
    {
        Invalid, Random, Winning, Daily, Tutorial, Multi, Numbered, SpecialEvent, WeeklyEvent, HolidayEvent, TravelEvent,
    }

    protected KDRDealBase(Type type, DateTime date)
    {
        this.type = type;
        this.date = date.Date;
        CreateLeaderboardsForDeal();
    }

    public Type type { get; private set; }

    /// <summary>Its wins and losses are not in the player's records.</summary>
    public bool IsEventLevel => type is Type.WeeklyEvent or Type.HolidayEvent or Type.TravelEvent;

    /// <summary>The kinds of which a server may keep a solution and leaderboards.</summary>
    private bool HasSolution => type is Type.Winning or Type.Daily or Type.Numbered;

    /// <summary>Whether the same deal is played again.</summary>
    public bool isDealReplay { get; private set; }

    /// <summary>A developer's tool has made it.</summary>
    public bool isDebugDeal { get; set; }

    /// <summary>The number under which players and servers know the deal; an event's level; a random deal's seed.</summary>
    public int gameId { get; set; }

    public int layoutId { get; protected set; }

    public int randomSeed { get; protected set; }

    public DateTime date { get; private set; }

    /// <summary>A known way to win, in the game's own notation; empty without one.</summary>
    public string solution { get; set; } = "";

    /// <summary>Where the player started the deal from.</summary>
    public string dealEntryPoint { get; private set; } = "";

    /// <summary>The moves of the known solution, or null when there is none that can be read.</summary>
    public abstract List<KDRMoveData>? GetSolutionMoves();

    /// <summary>0 without a solution.</summary>
    public abstract int GetNumSolutionMoves();

    public abstract string GetAnalyticsNameForLayout();

    public virtual bool IsValidDeal() => type != Type.Invalid && cardOrderList.Count > 0;

    /// <summary>Called each time the deal is dealt.</summary>
    public virtual void PrepareForNewDeal(bool isReplay) => isDealReplay = isReplay;

    /// <summary>An event's deal can go on as an ordinary one.</summary>
    public virtual void ChangeDealType(Type newType) => type = newType;

    public void SetDealEntryPoint(string entryPoint) => dealEntryPoint = entryPoint;

    public virtual bool CanViewShowMeHowToWin() => HasSolution;

    public virtual bool CanViewLeaderboard() => HasSolution;

    public virtual bool ShouldShowLeaderboardButton() => true;

    /// <summary>Whether the player has changed the settings that the deal was made for.</summary>
    public virtual bool IsOutOfSyncWithSettings() => false;
}
