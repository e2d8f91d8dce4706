/*
 * Compares two trees of layout elements built from the same seed. One goes through four rounds of
 * random changes with its layout read after each, the other gets just the last round. Change sets
 * the same properties from its seed each time, so both end with equal inputs and must end with
 * equal sizes and places. Any difference means that an older layout has left a trace.
 */
using System.Numerics;
using Engine.Layout;
using Engine.Machine;
using Engine.Scene;

namespace Engine.Tests;

/// <summary>Layouts are computed only in part after a change. The result must not depend on what was there before.</summary>
public class LayoutHistoryTests
{
    private const int Changes = 4;

    [Fact]
    public void A_tree_that_changed_often_lies_like_one_made_anew()
    {
        using var game = new HeadlessGame();
        for (int seed = 0; seed < 300; seed++)
        {
            List<Element> changed = MakeTree(seed), fresh = MakeTree(seed);
            for (int i = 0; i < Changes; i++)
            {
                Change(changed, seed + i * 1000);
                // Reading the places makes the layout be worked out for this round; without it the
                // rounds would merge into one and leave no old results behind.
                foreach (Element element in changed) _ = element.LocalPosition;
            }
            // The seed of the last round above, where i is 3: seed + 3000.
            Change(fresh, seed + (Changes - 1) * 1000);

            foreach ((Element one, Element other) in changed.Zip(fresh))
            {
                // What is hidden, itself or through a parent, is not compared.
                if (!IsShown(one)) continue;
                Assert.True(Vector2.Distance(one.Size, other.Size) < 0.01f, $"Tree {seed}: {one.Size} instead of {other.Size}");
                Assert.True(Vector3.Distance(one.LocalPosition, other.LocalPosition) < 0.01f, $"Tree {seed}: at {one.LocalPosition} instead of {other.LocalPosition}");
                Assert.True(one is { Width: >= 0, Height: >= 0 }, $"Tree {seed}: size {one.Size}");
            }
        }
    }

    private static bool IsShown(Node node) => node.Active && (node.Parent is null || IsShown(node.Parent));

    private static List<Element> MakeTree(int seed)
    {
        var all = new List<Element>();
        Make(new Random(seed), depth: 0).FindAll(all);
        return all;
    }

    private static Element Make(Random random, int depth)
    {
        Element made = random.Next(6) switch { 0 => new Row(), 1 => new Column(), 2 => new Grid(), 3 => new AspectFitter(), _ => new Element() };
        // Elements at depth 4 get no children, all above get one to three. The one Random is
        // passed down, so a seed gives the same tree in the same order.
        for (int i = depth < 4 ? random.Next(1, 4) : 0; i > 0; i--) made.Add(Make(random, depth + 1));
        return made;
    }

    private static void Change(List<Element> all, int seed)
    {
        var random = new Random(seed);
        foreach (Element element in all)
        {
            element.Active = random.Next(5) > 0;
            element.MinWidth = Perhaps(100);
            element.MinHeight = Perhaps(100);
            element.PreferredWidth = Perhaps(200);
            element.FlexibleWidth = Perhaps(3);
            element.FlexibleHeight = Perhaps(3);
            element.Size = new(random.Next(20, 300), random.Next(20, 300));
            element.LocalScale = new(random.Next(3) / 2f, random.Next(3) / 2f, 1);
            if (element is Group group)
            {
                group.Padding = new(random.Next(20), random.Next(20));
                group.Align = Anchor.At(random.Next(3) / 2f, random.Next(3) / 2f);
                group.CountsScale = random.Next(2) == 0;
            }
            if (element is Line line)
            {
                line.Spacing = random.Next(20);
                line.StretchesAcross = random.Next(2) == 0;
                line.SharesRoom = random.Next(2) == 0;
            }
            if (element is Grid grid) (grid.Columns, grid.Cell) = (random.Next(4), new(random.Next(10, 50)));
        }

        // One time in three a whole number from 0 to most - 1, otherwise -1. A value drawn in one
        // round can thus be taken back in the next.
        float Perhaps(int most) => random.Next(3) == 0 ? random.Next(most) : -1;
    }
}
