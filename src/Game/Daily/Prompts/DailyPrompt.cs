using static Game.UI.KDRMessageBoxController;

namespace Game.Daily;

/// <summary>What the questions around the challenges share.</summary>
internal static class DailyPrompt
{
    /// <summary>These prompts are only asked in a game that has one.</summary>
    public static KDRDailyChallengesManager Manager => KDRDailyChallengesManager.instance!;

    public static KDRGameLogic Logic => KDRGameManagerBase.instance!.gameLogicBase;

    public static KDRUIManager Hub => KDRUIManager.instance!;

    public static KDRMessageBoxController Ask(LocKey.KDR title, LocKey.KDR text, string image = MessageBoxPictures.Challenges) =>
        Hub.CreateMessageBox().SetTitle(KDRLocalization.Get(title)).SetMainText(KDRLocalization.Get(text)).SetImage(image);

    /// <summary>A prompt stands over the results, or over the play menu in their place.</summary>
    public static void LeaveMenusForChallenge()
    {
        if (Hub.IsShowingUI<KDRResultsController>()) Logic.OnEndGameFlowFinished();
        else Hub.DismissAllViewsImmediately();
        Logic.SetLastKnownEntryPoint(DealEntryPoint.DailyChallengePrompt);
    }

    extension(KDRMessageBoxController box)
    {
        public KDRMessageBoxController First(LocKey.KDR label, ButtonColor color, Action? action = null) => box.SetButton1(KDRLocalization.Get(label), action, color);

        public KDRMessageBoxController Second(LocKey.KDR label, ButtonColor color, Action action) => box.SetButton2(KDRLocalization.Get(label), action, color);
    }
}
