/*
 * Lays a bar with five toggles along the bottom of the window for the time a solution is played.
 * The toggles are made once in the constructor and found afterwards by the number of their
 * ButtonType, so fetching one and lighting one go through the same array. The bar decides nothing
 * itself: its user hangs actions on the toggles and says which one to light, with
 * ReplaySpeedToButtonType as the way from a speed to its button.
 */
namespace Game.Screens;

/// <summary>Round buttons in the toolbar's place; the one that holds now is lit.</summary>
public sealed class KDRReplayElements : HudElements
{
    private readonly Box bar;
    private readonly KDRToggle[] buttons;

    /// <summary>
    /// The order must match the array filled in the constructor, because a value is cast to an
    /// index: DoubleSpeed is 3 and finds "fast". A value without a button at its index makes
    /// GetButtonByType throw.
    /// </summary>
    public enum ButtonType { Stop, Pause, Play, DoubleSpeed, TripleSpeed }

    public KDRReplayElements()
    {
        buttons = [Button("stop"), Button("pause"), Button("play"), Button("fast"), Button("faster")];
        Add(bar = new Box
        {
            Anchor = Anchor.Bottom, Radius = Metrics.ToolbarCorner, Tone = Tones.Chrome, TakesInput = true,
            Children =
            [
                new Row { Anchor = Anchor.Fill, Align = Anchor.Centre, Spacing = Metrics.PanelPadding, Children = buttons },
            ],
        });
    }

    public KDRToggle GetButtonByType(ButtonType type) => buttons[(int)type];

    /// <summary>
    /// Normal has no case of its own and falls through to Play.
    /// </summary>
    public static ButtonType ReplaySpeedToButtonType(KDRDealReplayer.ReplaySpeed speed) => speed switch
    {
        KDRDealReplayer.ReplaySpeed.Double => ButtonType.DoubleSpeed,
        KDRDealReplayer.ReplaySpeed.Triple => ButtonType.TripleSpeed,
        _ => ButtonType.Play,
    };

    public void SelectButton(ButtonType type)
    {
        // Goes through all toggles, so the one lit before goes out in the same pass.
        foreach (KDRToggle button in buttons) button.SetSilently(button == GetButtonByType(type));
    }

    protected override void FitToWindow()
    {
        TableEdges edges = TableEdges.Current;
        bar.Size = new(edges.ToolbarWidth, TableEdges.ButtonBarHeight(KDRUIManager.isPortrait));
        bar.AnchoredPosition = new(SafeMiddle, KDRUIManager.safeAreaBottomOffset + edges.ToolbarOffset);
    }

    private static KDRToggle Button(string icon)
    {
        var disc = new Box { Anchor = Anchor.Fill, Radius = Metrics.ReplayButton };
        var picture = new Icon { Art = $"icons/{icon}", Size = new(Metrics.Icon) };
        // Disc and picture swap roles: OnFelt is the picture's tone while unlit and the disc's
        // while lit.
        return new KDRToggle
        {
            Size = new(Metrics.ReplayButton), Name = icon,
            Children = [disc, picture],
            colorTargets =
            [
                new(disc, on: Tones.OnFelt, off: Tones.ChromeButton),
                new(picture, on: Tones.ChromeSolid, off: Tones.OnFelt),
            ],
        };
    }
}
