/*
 * Lists the gallery's pages in order, each as a name and a function that makes its content.
 * Holding a function instead of an element means that a page costs nothing until it is built, and
 * that state from an earlier showing isn't carried over.
 */
using Engine.Layout;
using Game.EventArt;
using Game.UI;

namespace Gallery;

/// <summary>One page of the gallery. It is built anew each time it is shown.</summary>
internal sealed record Page(string Name, Func<Element> Build)
{
    /// <summary>
    /// Pages with a plain Build method are passed by name, while the maps need a lambda to fix
    /// their theme, level and kind. DialogPage.Of is called while this list is being made, but the
    /// dialogs it gets are functions too. The one for Frames looks up its report in the overlay
    /// canvas when it runs, and throws if there is none.
    /// </summary>
    public static readonly IReadOnlyList<Page> All =
    [
        new("Drawing", DrawingPage.Build),
        new("Text", TextPage.Build),
        new("Layout", LayoutPage.Build),
        new("Widgets", WidgetsPage.Build),
        new("Lists", ListsPage.Build),
        new("Particles", ParticlesPage.Build),
        new("Easing", EasingPage.Build),
        new("Motion", MotionPage.Build),
        new("Sound", SoundPage.Build),
        new("Pieces", PiecesPage.Build),
        new("Carousel", CarouselPage.Build),
        DialogPage.Of("Menu", Dialogs.Menu),
        DialogPage.Of("Question", Dialogs.Question),
        DialogPage.Of("Long", Dialogs.LongQuestion),
        DialogPage.Of("Name", Dialogs.Name),
        DialogPage.Of("Document", Dialogs.TextBlock),
        DialogPage.Of("Lines", DeveloperDialogs.TextList),
        DialogPage.Of("Log", DeveloperDialogs.Log),
        DialogPage.Of("Input", DeveloperDialogs.Input),
        DialogPage.Of("Dances", DeveloperDialogs.Animations),
        DialogPage.Of("Pages", Dialogs.Pages),
        DialogPage.Of("Settings", Dialogs.Settings),
        DialogPage.Of("Statistics", Dialogs.Statistics),
        DialogPage.Of("Frames", ui => ui.overlayCanvas.Find<KDRFrameTimeReport>()!.ShowGatheringUI()),
        DialogPage.Of("Results", Dialogs.Results),
        DialogPage.Of("Play", HudDialogs.WholePlayMenu),
        DialogPage.Of("Number", HudDialogs.NumberedDeal),
        DialogPage.Of("Winnable", Dialogs.WinnableDeals),
        new("Events", EventPicturesPage.Build),
        new("Holiday", () => new MapPage(EventThemes.Holiday(43), level: 18)),
        new("Travel", () => new MapPage(EventThemes.Travel(12), level: 11)),
        new("Weekly map", () => new MapPage(EventThemes.Holiday(2), level: 3, isWeekly: true)),
        DialogPage.Of("Toast", Dialogs.Toast),
        DialogPage.Of("Waiting", Dialogs.Waiting),
    ];
}
