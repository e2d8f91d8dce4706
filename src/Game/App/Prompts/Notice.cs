namespace Game.App;

/// <summary>A message box whose one button is the only way out.</summary>
internal static class Notice
{
    public static KDRMessageBoxController Create(string title, string text, string image, Action? onRead, LocKey.KDR button = LocKey.KDR.OK) =>
        KDRUIManager.instance!.CreateMessageBox()
            .SetTitle(title)
            .SetMainText(text)
            .SetImage(image)
            .SetButton1(KDRLocalization.Get(button), onRead, KDRMessageBoxController.ButtonColor.Blue)
            .SetCancelable(false);

    public static void Show(this KDRMessageBoxController box) => KDRUIManager.instance!.ShowMessageBox(box);
}
