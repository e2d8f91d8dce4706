using static Game.UI.KDRMessageBoxController;

namespace Game.App;

/// <summary>A message box whose one button is the only way out.</summary>
internal static class Notice
{
    public static KDRMessageBoxController Create(string title, string text, string image, Action? onRead, LocKey.KDR button = LocKey.KDR.OK) =>
        KDRUIManager.instance!.CreateMessageBox()
            .SetTitle(title)
            .SetMainText(text)
            .SetImage(image)
            .First(button, ButtonColor.Blue, onRead)
            .SetCancelable(false);
}
