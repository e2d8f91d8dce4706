using Engine.Layout;
using Engine.Scene;

namespace Engine.Machine;

/// <summary>An element whose text can be looked for.</summary>
public interface IShowsText
{
    string Text { get; }
}

/// <summary>How tests find what a person would point at. Scripts look closer, see <see cref="Sight"/>.</summary>
public static class ShownElements
{
    /// <summary>The active element with this name, or the one that shows this text.</summary>
    public static Element? FindShown(this Stage stage, string nameOrText)
    {
        var all = new List<Element>();
        stage.Root.FindAll(all, withInactive: false);
        return all.FirstOrDefault(element => element.Name == nameOrText)
            ?? all.FirstOrDefault(element => element is IShowsText shown && shown.Text == nameOrText);
    }
}
