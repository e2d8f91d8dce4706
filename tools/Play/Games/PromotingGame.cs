/*
 * Builds a Spider scene, adds a play menu promotion with fixed contents to it, and lets a
 * countdown started in the first update open that menu.
 */
using Engine.Scene;
using Game.App;
using Game.EngineServices;
using Game.Services;
using Game.Spider;
using Game.UI;

namespace Play;

/// <summary>A Spider whose play menu promotes an invented app. The menu opens by itself.</summary>
public sealed class PromotingGame : SpiderGameLogic
{
    /// <summary>
    /// Clicking the promotion opens a text block inside the game, not a store.
    /// </summary>
    public static void Build(Stage stage) => GameScene.Build(stage, new PromotingGame()).Add(new KDRCrossPromoPlayMenuManager
    {
        featureSupported = true,
        currentPromo = new("example.app1")
        {
            appIcon = "icons/more-games", secondaryIcon = "icons/star-full", mainText = "Try Marble Run",
            backgroundColor = Tones.GoldField, downloadButtonColor = ButtonLook.Blue,
            clickAction = () => KDRUIManager.instance!.ShowTextBlockMenu("Marble Run", "This would lead to the store."),
        },
    });

    /// <summary>Nobody needs the rules explained here.</summary>
    public override bool IsFirstDeal() => false;

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        // The menu waits for the countdown rather than opening inside the first update.
        KDRTimerManager.instance!.StartCountdownTimer(1, _ => KDRUIManager.instance!.ShowPlayMenu());
    }
}
