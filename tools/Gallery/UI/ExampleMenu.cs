/*
 * Demonstrates how a popup menu is put together from two classes. The elements class builds the
 * whole tree of widgets in its constructor and keeps those that the controller must reach in
 * properties. The controller hands its base a factory for that tree, and Init then fills in text
 * and click handlers through ForEachLayout.
 */
using Engine.Layout;
using Engine.Widgets;
using Game.UI;

namespace Gallery;

/// <summary>How a screen is written: one class says what is on it, and its indentation is the picture...</summary>
internal sealed class ExampleMenuElements : PanelElements
{
    /// <summary>
    /// An assignment among the children does two things at once: it puts the widget into the tree
    /// and keeps it in its property. The properties have no setter, so this works only within the
    /// constructor.
    /// </summary>
    public ExampleMenuElements() => Panel = new()
    {
        Children =
        [
            new Column
            {
                Children =
                [
                    new Label { Text = "Play", Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre },
                    Rules = new Label { Style = Typography.RowValue, Tone = Tones.TextSoft, Align = Anchor.Centre },
                ],
            },
            Deal = new KDRTMPButton { Text = "New Deal", Art = "icons/new-deal", Look = ButtonLook.Green, IsMain = true },
            Replay = new MenuRow
            {
                Title = "Replay This Deal", Caption = "Start again with the same cards", Art = "icons/replay", Look = ButtonLook.Blue,
            },
            new MenuRow
            {
                Title = "Daily Challenge", Caption = "Friday, 18 December", Art = "icons/calendar", Look = ButtonLook.Gold, Badge = "New",
            },
            new MenuRow { Title = "Events", Caption = "Snowed In: 3 days left", Art = "icons/event", Look = ButtonLook.Red },
            new MenuRow { Title = "Spiderette", Caption = "One deck, seven columns", Art = "icons/cards", Look = ButtonLook.Grey },
            Close = new KDRTMPButton { Text = "Close", Look = ButtonLook.Bare },
        ],
    };

    public Label Rules { get; }
    public KDRTMPButton Deal { get; }
    public MenuRow Replay { get; }
    public KDRTMPButton Close { get; }
}

/// <summary>... and one class says what it does.</summary>
internal sealed class ExampleMenu() : PopupController<ExampleMenuElements>(() => new())
{
    public override bool clickingDimmerDismissesView => true;

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements =>
        {
            elements.Rules.Text = "Spider, 2 suits";
            // All three share one handler, so here a new deal and a replay merely close the menu,
            // just as Close does. The other rows get no handler at all.
            elements.Deal.Clicked = elements.Replay.Clicked = elements.Close.Clicked = Dismiss;
        });
    }
}
