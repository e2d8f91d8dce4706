namespace Game.Screens;

/// <summary>The interface of the Spider game.</summary>
public sealed class SpiderUIManager : KDRUIManager;
