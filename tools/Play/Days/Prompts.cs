/*
 * Tells prompts from other screens by their type and records what comes to the top. Sitting calls
 * Check when a different view has become the top one, while Player uses IsPrompt to decide whether
 * he must answer before he goes on.
 */
using Engine.Machine;
using Engine.Scene;
using Game.Competition;
using Game.Events;
using Game.Goals;
using Game.UI;
using Game.Winning;

namespace Play.Days;

/// <summary>The views that ask or tell the player something, and wait for his answer.</summary>
public static class Prompts
{
    public static bool IsPrompt(KDRIPresentableUIView? view) => view is KDRMessageBoxController or KDREventsPromptController
        or KDRPaginatedPopupController or KDRNicknameDialog or KDRNicknamePopupController or KDRGenderPickerController or KDRLevelUpController
        or KDRAnimationCollectionPopupController;

    /// <summary>For a view that has just come to the top.</summary>
    public static void Check(KDRIPresentableUIView top, Diary diary)
    {
        diary.Note($"[{Describe(top)}]");
        diary.Count(IsPrompt(top) ? $"prompt: {Describe(top)}" : $"screen: {Describe(top)}");
        KDRUIManager ui = KDRUIManager.instance!;
        // Views hang below two roots, so both are searched. Two displayed prompts are already a
        // fault.
        KDRIPresentableUIView[] open = [.. ui.uiRoot.Children.Concat(ui.overlayCanvas.Children).OfType<KDRIPresentableUIView>()
            .Where(view => IsPrompt(view) && ui.IsViewDisplayed(view))];
        if (open.Length > 1) diary.Fault($"Prompts on top of each other: {string.Join(", ", open.Select(Describe))}");
    }

    /// <summary>
    /// A message box is named by its text without digits, cut to 40 characters, so that "Level 12"
    /// and "Level 13" share one counter.
    /// </summary>
    private static string Describe(KDRIPresentableUIView view) => view is KDRMessageBoxController box
        ? string.Concat((box.Find<IShowsText>(withInactive: false)?.Text ?? "").Where(letter => !char.IsDigit(letter)).Take(40))
        : ((Node)view).Name;
}
