/*
 * Lets features put their own elements into the results and passes the frame update on to them.
 * Attaching builds one element for each layout and records it in modularContents, the list that
 * the showing and dismissing steps of this class also walk through.
 */
using static Game.Screens.KDRResultsElements;

namespace Game.Screens;

public partial class KDRResultsController
{
    private readonly List<IModularContent> modularContents = [];

    /// <summary>What a feature adds to the results. It is told all that happens to the screen.</summary>
    public interface IModularContent
    {
        void Init(KDRResultsController controller) { }

        void ContainerWasShown(KDRResultsController controller) { }

        void ContainerWillBeDismissed(KDRResultsController controller) { }

        void ContainerWasDismissed(KDRResultsController controller) { }

        void DoUpdate(KDRTimeVals timeVals) { }
    }

    public void AttachCustomContent<T>(ModularContentSection section, ModularContentPlacement placement, Func<T> template,
        Action<T>? onInstantiate = null) where T : Element, IModularContent => ForEachLayout(layout =>
    {
        T content = template();
        layout.AttachCustomContent(section, placement, content);
        // Init runs when the content already stands in its layout, and onInstantiate only after
        // Init.
        content.Init(this);
        onInstantiate?.Invoke(content);
        modularContents.Add(content);
    });

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        // A content must not attach another from here, as adding to the list during the loop makes
        // it throw.
        foreach (IModularContent content in modularContents) content.DoUpdate(timeVals);
    }
}
