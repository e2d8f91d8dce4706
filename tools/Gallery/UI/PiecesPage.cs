/*
 * Builds the gallery page that shows the interface's widgets side by side in their various states.
 * Build makes sure that the interface manager is running, then Sheet lists the sections from top
 * to bottom. The small helpers below it make the pieces that need shared settings, or calls that
 * an object initialiser can't hold. The data is fixed sample text, and nothing here reacts to
 * clicks.
 */
using Engine.Layout;
using Engine.Widgets;
using Game.UI;

namespace Gallery;

/// <summary>The dressed pieces from which screens are made.</summary>
internal static class PiecesPage
{
    public static Element Build()
    {
        // Reading the property is enough to make the manager, so its value is dropped. It has to
        // come before Sheet, which constructs the pieces at once.
        _ = GalleryUI.Running; // some pieces fade in with its tweens
        return Sheet();
    }

    /// <summary>
    /// Beside the ordinary states stand the extreme ones: a fill at 0.01 next to one left at its
    /// default, and a single very long word on a button that shares its row with five other pieces.
    /// Keep these when rearranging, since they show how a piece copes when space or content runs
    /// short.
    /// </summary>
    private static Element Sheet() => Samples.Sheet(
        Samples.Section("Buttons", Row(
            Button("Blue", ButtonLook.Blue), Button("Green", ButtonLook.Green), Button("Red", ButtonLook.Red),
            Button("Grey", ButtonLook.Grey), Button("Gold", ButtonLook.Gold))),
        Samples.Section("Disabled, called for, quiet, bare, long", Row(
            new KDRTMPButton { Text = "New Deal", Interactable = false },
            new KDRTMPButton { Text = "New Deal", Look = ButtonLook.Green, Glow = 1 },
            new KDRTMPButton { Text = "Quiet", Look = ButtonLook.Quiet }, new KDRTMPButton { SquareIcon = "icons/shuffle", Look = ButtonLook.Quiet },
            new KDRTMPButton { Text = "Bare", Look = ButtonLook.Bare },
            Button("Geschwindigkeitsbegrenzung aufheben", ButtonLook.Blue))),
        Samples.Section("Switch, check box, radio, segments", Row(
            new Switch { IsOn = true }, new Switch(), new CheckBox { IsOn = true }, new CheckBox(),
            new RadioButton { IsOn = true }, new RadioButton(),
            Choice(asTabs: false, "1", "2", "4"), Choice(asTabs: false, "Spider", "Spiderette"))),
        Samples.Section("Tabs", Choice(asTabs: true, "Spider", "Spiderette", "All games")),
        Samples.Section("Progress, slider", Row(
            new KDRHorizontalFill { FillAmount = 0.4f, FlexibleWidth = 1 }, new KDRHorizontalFill { FillAmount = 0.01f, FlexibleWidth = 1 },
            new KDRHorizontalFill { FlexibleWidth = 1 }, new ValueSlider { Value = 0.5f, FlexibleWidth = 1 })),
        Samples.Section("Input", Row(Input("", ""), Input("Ada", "This name is taken"))),
        Samples.Section("Values", Row(
            new ValueCard { Value = "214", Caption = "games won" }, new ValueCard { Value = "58 %", Caption = "of all games" },
            new ValueCard { Value = "9", Caption = "wins in a row" }, new ValueCard { IsQuiet = true, Value = "0:49", Caption = "best time" })),
        Samples.Section("Rows of a menu",
            new Column
            {
                Spacing = Metrics.RowGap,
                Children =
                [
                    new MenuRow
                    {
                        Title = "Daily Challenge", Caption = "Friday, 18 December", Badge = "New",
                        Art = "icons/calendar", Look = ButtonLook.Gold,
                    },
                    new MenuRow { Title = "Spiderette", Caption = "One deck, seven columns", Art = "icons/cards", Interactable = false },
                ],
            }),
        Samples.Section("Over the table", Felt()),
        Samples.Section("Good news", new GoldBand { Text = "Your fastest win so far" }),
        Samples.Section("Pictures, pages, discs", Row(
            Picture("web", isChosen: true), Picture("waves", isChosen: false), Picture("lattice", isChosen: false), Dots(),
            new NumberDisc { Text = "1" }, new NumberDisc { Text = "14", Tone = ButtonLook.Gold.Normal, TextTone = ButtonLook.Gold.Text })));

    /// <summary>
    /// Shares its name with the widget: Row(...) calls this method, while new Row makes the widget.
    /// The pieces go in one by one, in the order of the arguments, and spacing and padding are the
    /// same for every section that uses it.
    /// </summary>
    private static Row Row(params Element[] pieces)
    {
        var row = new Row { Spacing = 40, Align = Anchor.Left, Padding = new(16) };
        foreach (Element piece in pieces) row.Add(piece);
        return row;
    }

    /// <summary>
    /// The header row is anchored to the top edge and the toolbar to the bottom one, each with its
    /// own inset. The fixed height of 400 has to leave room for both, so change it together with
    /// the insets.
    /// </summary>
    private static Box Felt() => new()
    {
        Radius = Metrics.GroupCorner, Tone = Tones.Felt, PreferredHeight = 400,
        Children =
        [
            new Row
            {
                Anchor = Anchor.FillTop, Inset = new(24, -120, 24, 12), Align = Anchor.Centre, Spacing = 60,
                Children =
                [
                    new RoundButton { Art = "icons/goals" },
                    new HeaderValue { Caption = "Score", Value = "240" }, new HeaderValue { Caption = "Time", Value = "6:05" },
                    new RoundButton { Art = "icons/calendar" }, new RoundButton { Art = "icons/play", IsLit = true },
                    new RoundButton { Art = "icons/fast", Interactable = false },
                ],
            },
            new Box
            {
                Anchor = Anchor.FillBottom, Inset = new(24, 24, 24, -196), Radius = Metrics.ToolbarCorner, Tone = Tones.Chrome,
                Children =
                [
                    new Row
                    {
                        Anchor = Anchor.Fill, StretchesAcross = true,
                        Children =
                        [
                            new ToolbarButton { Text = "Settings", Art = "icons/settings" },
                            new ToolbarButton { Text = "Help", Art = "icons/help" },
                            new ToolbarButton { Text = "Play", Art = "icons/play", IsProminent = true },
                            new ToolbarButton { Text = "Hint", Art = "icons/hint" },
                            new ToolbarButton { Text = "Undo", Art = "icons/undo", IsOfUse = false },
                        ],
                    },
                ],
            },
        ],
    };

    /// <summary>
    /// The equal flexible width lets these buttons share the spare room of a row evenly. Buttons
    /// made directly in Sheet don't set it and keep the width that they have by default.
    /// </summary>
    private static KDRTMPButton Button(string text, ButtonLook look) => new() { Text = text, Look = look, FlexibleWidth = 1 };

    /// <summary>
    /// Whether the group looks like tabs is settled when it is made, while the options follow
    /// through Populate. Its second argument is the same for all callers, however many options they
    /// pass.
    /// </summary>
    public static KDRToggleGroup Choice(bool asTabs, params string[] options)
    {
        var group = new KDRToggleGroup(asTabs);
        group.Populate(options, 1);
        return group;
    }

    private static TextField Input(string text, string error)
    {
        // A preferred width of 0 with a flexible width of 1 takes the text out of the reckoning:
        // two inputs in one row come out equally wide, whatever they contain.
        var input = new TextField { FlexibleWidth = 1, PreferredWidth = 0, Error = error };
        // Placeholder and text belong to the inner field, which can be reached only once the outer
        // widget exists. The error belongs to the outer widget and is set with it.
        input.field.Placeholder.Text = "Your name";
        input.field.Text = text;
        return input;
    }

    /// <summary>
    /// The name is only the last part of the path: "web" becomes "cards/backs/web". Each picture is
    /// made on its own and knows nothing of its neighbours, so the caller must see to it that just
    /// one is chosen.
    /// </summary>
    private static PictureChoice Picture(string back, bool isChosen) =>
        new() { Size = new(130, 194), IsOn = isChosen, Picture = new Icon { Art = "cards/backs/" + back } };

    /// <summary>
    /// The dots are set by a method call and not by properties, so they can't be written straight
    /// into the list of the sheet.
    /// </summary>
    private static PageDots Dots()
    {
        var dots = new PageDots();
        dots.Show(1, 4);
        return dots;
    }
}
