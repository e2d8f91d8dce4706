/*
 * Shows how the layout groups place their children: rows, columns, grids, fixed proportions and a
 * panel sized by its text. Build lists the samples, Block and Blocks supply plain children, and
 * Framed puts each group on a sunken box so that the room it has to share out is visible. The
 * first two sections use a common Cell; the last passes its panel directly.
 */
using System.Numerics;
using Engine.Layout;
using Engine.Widgets;
using Game.UI;
using Box = Engine.Widgets.Box;

namespace Gallery;

internal static class LayoutPage
{
    private static readonly Vector2 Cell = new(420, 260);

    /// <summary>
    /// Blocks of different size, such as 60, 90 and 60, show how a row or column aligns its
    /// children across its direction; equal ones would hide it. Where room is shared or flexible
    /// the blocks are alike, so any difference comes from the layout.
    /// </summary>
    public static Element Build() => Samples.Sheet(
        Samples.Section("Rows and columns", Cell,
            ("row, left", Framed(new Row { Spacing = 10, Children = [Block(60), Block(90), Block(60)] })),
            ("row, centred", Framed(new Row { Spacing = 10, Align = Anchor.Centre, Children = [Block(60), Block(90), Block(60)] })),
            ("row, lower right", Framed(new Row { Spacing = 10, Align = Anchor.BottomRight, Children = [Block(60), Block(90), Block(60)] })),
            ("last one flexible", Framed(new Row { Spacing = 10, StretchesAcross = true, Children = [Block(60), Block(60), new Box { FlexibleWidth = 1, Tone = Tones.Accent }] })),
            ("room shared", Framed(new Row { Spacing = 10, StretchesAcross = true, SharesRoom = true, Children = [Block(60), Block(60), Block(60)] })),
            ("column", Framed(new Column { Spacing = 10, Children = [Block(50), Block(50), Block(50)] })),
            ("column, centred", Framed(new Column { Spacing = 10, StretchesAcross = false, Align = Anchor.Centre, Children = [Block(60), Block(90), Block(30)] })),
            ("nested", Framed(new Row
            {
                Spacing = 10, StretchesAcross = true,
                Children =
                [
                    Block(80),
                    new Column
                    {
                        FlexibleWidth = 1, Spacing = 10,
                        Children = [Block(50), new Row { Spacing = 10, SharesRoom = true, Children = [Block(50), Block(50)] }, Block(50)],
                    },
                ],
            }))),
        Samples.Section("Grids and fixed proportions", Cell,
            ("as many as fit", Framed(Blocks(new Grid { Cell = new(70), Spacing = new(10) }))),
            ("three columns", Framed(Blocks(new Grid { Cell = new(70), Spacing = new(10), Columns = 3, Align = Anchor.Top }))),
            ("2 : 1 inside", Framed(new AspectFitter { Aspect = 2, Children = [Block(0)] })),
            ("1 : 1 inside", Framed(new AspectFitter { Children = [Block(0)] }))),
        Samples.Section("A panel that is as high as its texts", new Box
        {
            Radius = 36, Tone = Tones.Raised, BorderWidth = 3, BorderColor = Tones.Line.Now,
            Children =
            [
                new Column
                {
                    // The panel around this column states no size, so the height has to follow
                    // from the padding, the two gaps of 16, the buttons and the text, which takes
                    // more lines as the panel gets narrower.
                    Anchor = Anchor.Fill, Padding = new(40, 32), Spacing = 16,
                    Children =
                    [
                        new Label { Text = "No more moves", Style = Samples.Title, Tone = Tones.Text },
                        new Label { Wraps = true, Tone = Tones.TextSoft,
                            Text = "You can undo some moves and try another way, or begin a new game. Games that were given up count as lost in the statistics." },
                        new Row { Align = Anchor.Right, Spacing = 28, Children = [Samples.Button("Undo", ButtonLook.Grey), Samples.Button("New Deal", ButtonLook.Green)] },
                    ],
                },
            ],
        }));

    /// <summary>
    /// A square. Size 0 is for parents that set the size themselves, as the grids and the aspect
    /// fitters do here.
    /// </summary>
    private static Box Block(float size) => new() { Size = new(size), Radius = 12, Tone = Tones.Accent };

    /// <summary>
    /// Adds eight blocks to the given grid and returns it. Three columns give rows of 3, 3 and 2.
    /// Without a column count, a frame of the full 420 has 388 left inside its padding: four cells
    /// need 310 and five would need 390, so four fit.
    /// </summary>
    private static Grid Blocks(Grid grid)
    {
        for (int i = 0; i < 8; i++) grid.Add(Block(0));
        return grid;
    }

    /// <summary>
    /// Overwrites the group's Anchor and Padding, so a sample can't set its own; spacing, alignment
    /// and children stay as given.
    /// </summary>
    private static Element Framed(Group group)
    {
        (group.Anchor, group.Padding) = (Anchor.Fill, new(16));
        return new Box { Anchor = Anchor.Fill, Radius = 20, Tone = Tones.Sunk, Children = [group] };
    }
}
