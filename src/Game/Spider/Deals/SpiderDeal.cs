namespace Game.Spider;

/// <summary>A deal of Spider or Spiderette with the rules that it was made for. Its order always holds 104 cards;
/// Spiderette plays with the first half.</summary>
public sealed partial class SpiderDeal : KDRDealBase
{
    /// <summary>An empty record that a stored deal is loaded into.</summary>
    public SpiderDeal() : this(Type.Invalid, default, SpiderRules.SPIDER_LAYOUT_ID, numSuits: 1, isUnrestricted: true) { }

    public SpiderDeal(Type type, DateTime date, int layoutId, int numSuits, bool isUnrestricted) : base(type, date)
    {
        spiderDealDate = date;
        this.layoutId = layoutId;
        this.numSuits = numSuits;
        this.isUnrestricted = isUnrestricted || isSpiderette;
    }

    /// <summary>1 to 4.</summary>
    public int numSuits { get; private set; }

    /// <summary>A row may be dealt while a column is empty.</summary>
    public bool isUnrestricted { get; private set; }

    /// <summary>The day of a daily challenge.</summary>
    public DateTime spiderDealDate { get; private set; }

    public bool isSpiderette => layoutId == SpiderRules.SPIDERETTE_LAYOUT_ID;

    public SpiderRules Rules => SpiderRules.ForLayout(layoutId);

    public override List<KDRMoveData>? GetSolutionMoves() => SpiderSolution.Read(solution, Rules);

    /// <summary>In characters, three for each move.</summary>
    public override int GetNumSolutionMoves() => solution.Length;

    public override string GetAnalyticsNameForLayout() => "Spider";

    public override KDRDeck GetDeck() => GameLogic.playfield.deck;

    /// <summary>Numbered deals come without a solution, and one for another dealing rule is of no use.</summary>
    public override bool CanViewShowMeHowToWin() =>
        type != Type.Numbered && base.CanViewShowMeHowToWin() && !GameLogic.unrestrictedDealWasChangedThisDeal;

    public override bool IsOutOfSyncWithSettings() =>
        numSuits != Settings.numSuitsOptionDesired || isUnrestricted != Settings.unrestrictedDealOption;

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetInt("numSuits", numSuits);
        writer.SetBool("isUnrestricted", isUnrestricted);
        writer.SetCalendarTime("date", spiderDealDate);
        writer.SetFloat("winningPercentage", winningPercentage);
        writer.SetBool("isModeSpiderette", isSpiderette);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        // the base checks the card order against these
        layoutId = SpiderRules.GetLayoutId(reader.GetBool("isModeSpiderette", false));
        numSuits = Math.Clamp(reader.GetInt("numSuits", 1), 1, 4);
        isUnrestricted = reader.GetBool("isUnrestricted", true);
        spiderDealDate = reader.GetDateTime("date", default);
        winningPercentage = reader.GetFloat("winningPercentage", 0);
        base.LoadMyData(reader);
        if (IsEventLevel) randomSeed = gameId; // a level's number is its seed
    }
}
