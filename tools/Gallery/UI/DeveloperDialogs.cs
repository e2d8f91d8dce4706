using Game.UI;

namespace Gallery;

/// <summary>Screens that no player sees.</summary>
internal static class DeveloperDialogs
{
    private static readonly string[] Lines = [.. Enumerable.Range(1, 60).Select(number => $"{number}: {(number % 7 == 0 ? "An error" : "All is well")}")];

    public static void TextList(KDRUIManager ui)
    {
        KDRTextScrollViewController view = ui.InstantiateMultiLayoutUI(() => new KDRTextScrollViewController());
        foreach (string line in Lines) view.AddEntry(line);
        ui.ShowView(view);
    }

    public static void Log(KDRUIManager ui) => ui.ShowView(ui.InstantiateMultiLayoutUI(() => new KDRLogViewController(() => Lines)));

    public static void Input(KDRUIManager ui)
    {
        KDRDebugInputDialog dialog = ui.InstantiateMultiLayoutUI(() => new KDRDebugInputDialog());
        dialog.SetTextAreasText("Echo", "What you write becomes the title.", "Close", "Show");
        dialog.SetButtonCallbacks(dialog.Dismiss, () => dialog.SetTextAreasText(dialog.Text, "Once more?", "Close", "Show"));
        ui.ShowView(dialog);
    }
}
