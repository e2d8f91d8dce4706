using static Game.Screens.KDRReplayElements;

namespace Game.Screens;

/// <summary>Controls a solution that plays by itself.</summary>
public sealed class KDRReplayController() : KDRMultiLayoutUI<KDRReplayElements>(() => new()), KDRIPersistentUI
{
    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        SelectButton(ButtonType.Play);
    }

    public void SelectButton(ButtonType type) => ForEachLayout(elements => elements.SelectButton(type));

    /// <summary>Of the lit buttons only Pause answers: it plays one more move.</summary>
    public void SetButtonAction(ButtonType type, Action action) => ForEachLayout(elements =>
        elements.GetButtonByType(type).onToggleValueChanged = (_, isOn) =>
        {
            SelectButton(type);
            if (isOn || type == ButtonType.Pause) action();
        });
}
