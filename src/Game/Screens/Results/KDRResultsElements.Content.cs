/*
 * Gives foreign elements a place in one of four columns of the results. Header and Stats hold a
 * built-in block, and the placement is taken relative to it; Top and Bottom have none, so there
 * the section alone decides the position.
 */
namespace Game.Screens;

// places for what other features have to tell
public sealed partial class KDRResultsElements
{
    private readonly Column contentTopContainer, contentHeadersContainer, contentStatsContainer, contentBottomContainer;

    public enum ModularContentSection { Top, Header, Stats, Bottom }

    public enum ModularContentPlacement { Before, Replacement, After }

    /// <summary>Only the header and the table have something that can be replaced.</summary>
    public void AttachCustomContent(ModularContentSection section, ModularContentPlacement placement, Element content)
    {
        (Column container, Element? embedded) = section switch
        {
            ModularContentSection.Top => (contentTopContainer, null),
            ModularContentSection.Header => (contentHeadersContainer, headers),
            ModularContentSection.Stats => (contentStatsContainer, table),
            _ => (contentBottomContainer, (Element?)null),
        };
        // Top and Bottom start inactive because they are built empty, so the first content has to
        // switch them on.
        container.Active = true;
        if (embedded is not null)
        {
            // With the table at index 0, Before inserts at 0 and pushes it to 1, while After
            // inserts at 1. Of two contents attached After, the later one stands nearer to the
            // table.
            container.Insert(embedded.SiblingIndex + (placement == ModularContentPlacement.After ? 1 : 0), content);
            // The replaced block is only hidden, so code that fills it goes on working.
            if (placement == ModularContentPlacement.Replacement) embedded.Active = false;
            return;
        }
        if (placement == ModularContentPlacement.Replacement) KDRLogger.LogError("Attempting to find embedded objects for unsupported section.");
        // Top puts the newest content first, Bottom puts it last.
        container.Insert(section == ModularContentSection.Top ? 0 : container.Children.Count, content);
    }

    private static Column Section(params Element[] embedded) =>
        new() { Spacing = Metrics.RowGap, Active = embedded.Length > 0, Children = embedded };
}
