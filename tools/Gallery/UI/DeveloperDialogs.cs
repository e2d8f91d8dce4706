/*
 * Opens the game's developer screens with made-up content: a text list, a log, the menu of winning
 * animations and an input dialog. Each method takes the manager, creates its view through a
 * factory, fills it and shows it. The text list and the log share the same sample lines.
 */
using Game.UI;
using Game.Winning;
using static Game.Winning.KDRWinningAnimationsDebugElements;

namespace Gallery;

/// <summary>Screens that no player sees.</summary>
internal static class DeveloperDialogs
{
    /// <summary>
    /// Every seventh line reports an error, so 8 of the 60 do.
    /// </summary>
    private static readonly string[] Lines = [.. Enumerable.Range(1, 60).Select(number => $"{number}: {(number % 7 == 0 ? "An error" : "All is well")}")];

    public static void TextList(KDRUIManager ui)
    {
        KDRTextScrollViewController view = ui.InstantiateMultiLayoutUI(() => new KDRTextScrollViewController());
        foreach (string line in Lines) view.AddEntry(line);
        ui.ShowView(view);
    }

    public static void Log(KDRUIManager ui) => ui.ShowView(ui.InstantiateMultiLayoutUI(() => new KDRLogViewController(() => Lines)));

    /// <summary>Goes through the names only: there is no table here.</summary>
    public static void Animations(KDRUIManager ui)
    {
        KDRWinningAnimationsDebugController menu = ui.InstantiateMultiLayoutUI(() => new KDRWinningAnimationsDebugController());
        List<KDRWinningAnimationObject> all = KDRWinningAnimationsList.Load().winningAnimationObjects;
        int shown = 0;
        menu.SetButtonText(ButtonType.PlayStop, "Play");
        menu.SetButtonText(ButtonType.TimeLimit, "Limit");
        menu.SetButtonAction(ButtonType.Exit, menu.Dismiss);
        menu.SetButtonAction(ButtonType.Previous, () => Go(-1));
        menu.SetButtonAction(ButtonType.Next, () => Go(1));
        // Zero steps change nothing but fill in the first name and the progress before the menu is
        // shown.
        Go(0);
        ui.ShowView(menu);

        void Go(int steps)
        {
            // Adding the count keeps the sum from going negative, so stepping back from the first
            // entry reaches the last: with 10 entries, (0 - 1 + 10) % 10 is 9. The list must not
            // be empty, as the remainder by zero throws.
            shown = (shown + steps + all.Count) % all.Count;
            menu.SetAnimationName(all[shown].name);
            menu.SetAnimationProgress((shown + 1f) / all.Count);
        }
    }

    public static void Input(KDRUIManager ui)
    {
        KDRDebugInputDialog dialog = ui.InstantiateMultiLayoutUI(() => new KDRDebugInputDialog());
        dialog.SetTextAreasText("Echo", "What you write becomes the title.", "Close", "Show");
        // The text is read at the moment of the press, and the dialog stays open, so the title can
        // be changed again and again.
        dialog.SetButtonCallbacks(dialog.Dismiss, () => dialog.SetTextAreasText(dialog.Text, "Once more?", "Close", "Show"));
        ui.ShowView(dialog);
    }
}
