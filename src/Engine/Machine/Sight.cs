/*
 * Answers the script's questions about the screen from what the painter collects and what the
 * pointer would hit. Shows, ReadTexts and FindPlaceToClick filter the elements that Look yields,
 * while FindGrip and FindPile search the tree of active nodes, where a pile goes by its exact name
 * only. Nothing is kept between calls, so each answer holds for the current frame.
 */
using System.IO.Enumeration;
using System.Numerics;
using System.Text.RegularExpressions;
using Engine.Drawing;
using Engine.Layout;
using Engine.Scene;
using Engine.Widgets;

namespace Engine.Machine;

/// <summary>What a person sees in the window: nothing that is faded, scrolled away or behind a dialog. Things are called by
/// their name or their text, in which * stands for anything.</summary>
internal static partial class Sight
{
    private const float LeastOpacity = 0.3f;

    public static bool Shows(Stage stage, string wanted) => Look(stage).Any(element => IsCalled(element, wanted));

    public static IEnumerable<string> ReadTexts(Stage stage) => Look(stage).Select(TextOf).Where(text => text.Length > 0).Reverse().Distinct();

    /// <summary>Null while it isn't there, or wouldn't answer.</summary>
    public static Vector2? FindPlaceToClick(Stage stage, string wanted) =>
        Look(stage).FirstOrDefault(element => IsCalled(element, wanted) && AnswersClick(element))?.ScreenBox.Centre ?? FindGrip(stage, wanted, 1);

    /// <summary>
    /// Null without such a pile, while it offers no grip, or while Pointer.Hit finds something at
    /// the point.
    /// </summary>
    public static Vector2? FindGrip(Stage stage, string pile, int count) =>
        FindPile(stage, pile)?.FindGrip(count) is { } point && stage.Pointer.Hit(point) is null ? point : null;

    public static IPile? FindPile(Stage stage, string name)
    {
        var all = new List<Node>();
        stage.Root.FindAll(all, withInactive: false);
        return all.Where(node => node.Name == name).OfType<IPile>().FirstOrDefault();
    }

    /// <summary>The topmost first.</summary>
    private static IEnumerable<Element> Look(Stage stage)
    {
        var window = new Rect(Vector2.Zero, stage.WindowSize);
        var above = new List<PaintItem>();
        // Goes backwards from the last item, so that the list already holds what lies above an
        // element when its turn comes.
        foreach (PaintItem item in stage.Painter.Collect().ToArray().Reverse())
        {
            if (item.Node is not Element element) continue;
            Vector2 middle = element.ScreenBox.Centre;
            // Only the middle decides, so an element that is partly cut off still counts. Its own
            // descendants don't hide it.
            if (item.Opacity >= LeastOpacity && window.Contains(middle) && item.Clip?.Contains(middle) != false
                && !above.Exists(other => Covers(other, middle) && !IsWithin(other.Node, element))) yield return element;
            // Added even when the element itself was too faded to be yielded: it still hides what
            // lies below. An item that takes no input hides nothing.
            if (item.TakesInput) above.Add(item);
        }
    }

    private static bool Covers(PaintItem item, Vector2 point) => item.Clip?.Contains(point) != false && ((Element)item.Node).ContainsScreenPoint(point);

    /// <summary>The text of a row may lie on its button without being a part of it.</summary>
    private static bool AnswersClick(Element element) =>
        element.Stage.Pointer is { Enabled: true } pointer
        && pointer.FindClickable(element.ScreenBox.Centre) is { } target and not Control { State: ControlState.Disabled } && IsWithin(element, target.Parent ?? target);

    private static bool IsWithin(Node? node, Node whole) => node is not null && (node == whole || IsWithin(node.Parent, whole));

    /// <summary>
    /// The text is a pattern and case matters: 'Level *' finds 'Level 12' but not 'level 12'.
    /// </summary>
    private static bool IsCalled(Element element, string wanted) =>
        element.Name == wanted || FileSystemName.MatchesSimpleExpression(wanted, TextOf(element), ignoreCase: false);

    /// <summary>
    /// White space is joined after the tags are gone, so a line break in the text matches a single
    /// space in the script.
    /// </summary>
    private static string TextOf(Element element) => element is IShowsText shown ? Spaces().Replace(Tags().Replace(shown.Text, ""), " ").Trim() : "";

    [GeneratedRegex("<[^<>]+>")]
    private static partial Regex Tags();

    [GeneratedRegex(@"\s+")]
    private static partial Regex Spaces();
}
