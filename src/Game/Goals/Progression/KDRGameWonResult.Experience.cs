using Game.Goals;

namespace Game.CardGame;

public sealed partial record KDRGameWonResult
{
    /// <summary>Null without progression.</summary>
    public KDRGameWonExpResult? expResult { get; set; }
}
