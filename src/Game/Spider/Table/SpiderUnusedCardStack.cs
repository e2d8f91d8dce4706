namespace Game.Spider;

/// <summary>The second deck of cards while Spiderette is played with one: out of sight, and out of the player's reach.</summary>
public sealed class SpiderUnusedCardStack : ClosedCardStack;
