/*
 * Lets a test act as a player who starts the game, clicks, types and comes back days later. Files
 * and settings outlive the single run, which Start replaces with a new one, so what one run saves
 * is there for the next. After Start comes GetToTable, which accepts the question on the first
 * picture and clears the table. Most methods return the player itself, so steps can be chained,
 * and they let game time pass so that views can open.
 */
using Engine.Widgets;
using Game.Services;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.Services;

/// <summary>The program from its very first picture on, again and again over the same files.</summary>
internal sealed class NewPlayer(IFiles? files = null) : IDisposable
{
    /// <summary>
    /// Null before the first Start and after Dispose; the members that use Program may be called
    /// only in between.
    /// </summary>
    private HeadlessGame? running;

    public IFiles Files { get; } = files ?? PlayedGame.NewFiles();

    public Dictionary<string, string> Settings { get; init; } = [];

    public HeadlessGame Program => running!;

    public bool IsAsked => Shows("Accept");

    public static string PrivacyString => EnginePreferences.Current.GetString("IABUSPrivacy_String");

    /// <summary>Ends the run before it.</summary>
    public NewPlayer Start(string region = "DE", int width = 1280, int height = 800, int daysLater = 0, bool isTablet = true)
    {
        // The old program has to end before a new one works on the same files.
        Dispose();
        // The files are kept from the run before, which may have left them dropping writes; then
        // nothing of the new run would be saved.
        Files.DropsWrites = false;
        running = new(width, height, Files, new()
        {
            ProductName = "Spider", InstallationId = "installation", Region = region, Settings = Settings, IsTablet = isTablet, HasNetwork = () => true,
        });
        // Set before the scene starts, so that the game wakes up on the later day.
        running.Clock.Now += TimeSpan.FromDays(daysLater);
        GameScene.Start(running.Stage);
        return Wait(0.5f);
    }

    /// <summary>Goes on to a table with nothing over it.</summary>
    public NewPlayer GetToTable()
    {
        // The question is missing once it has been answered in an earlier run.
        if (IsAsked) Click("Accept");
        Wait(2);
        SpiderGameManager.AsGM!.KnowTheGame();
        KDRUIManager.instance!.DismissAllViewsImmediately();
        return this;
    }

    public NewPlayer OpenFromSettings(params string[] rows)
    {
        KDRUIManager.instance!.ShowSettingsMenu();
        Wait(0.5f);
        // Scrolls to the start of the list, so that the position does not depend on an earlier
        // visit.
        KDRUIManager.instance.settingsMenu!.currentlyDisplayedElement.scrollRect.Position = Vector2.Zero;
        return Wait(0.1f).Click(rows);
    }

    /// <summary>
    /// Clicks the texts in turn, each after a second in which the view of the one before can open.
    /// </summary>
    public NewPlayer Click(params string[] texts)
    {
        foreach (string text in texts)
        {
            Program.Click(text);
            Wait(1);
        }
        return this;
    }

    public NewPlayer Type(string text)
    {
        Program.Type(text);
        return this;
    }

    /// <summary>Clicks where the words of a link are, when any of them can be reached.</summary>
    public NewPlayer ClickLink(string link)
    {
        var popups = new List<ConsentPopup>();
        Program.Stage.Root.FindAll(popups, withInactive: false);
        // There must be exactly one popup, otherwise Single throws.
        Label text = popups.Single().Body.Label;
        Rect box = text.ScreenBox;
        // Tries a grid of 40 by 40 points over the label's box, from -0.4875 to 0.4875 of its size
        // around the centre, and takes the first that hits the link. If none does, First throws.
        Vector2 point = Enumerable.Range(0, 1600).Select(i => box.Centre + box.Size * new Vector2(i % 40 - 19.5f, i / 40 - 19.5f) / 40).First(at => text.LinkAt(at) == link);
        // The window counts from the other edge: at a height of 800, a label's point at 700 is
        // clicked at 100.
        Program.Click(point.X, Program.Window.Size.Y - point.Y);
        return Wait(0.2f);
    }

    /// <summary>
    /// Runs frames of a tenth of a second; 0.5 gives five of them.
    /// </summary>
    public NewPlayer Wait(float seconds)
    {
        for (int i = 0; i < seconds * 10; i++) Program.RunFrame(0.1f);
        return this;
    }

    /// <summary>
    /// Adds a second after the condition holds, so that what has just appeared can settle.
    /// </summary>
    public NewPlayer WaitUntil(Func<bool> isDone)
    {
        Program.WaitUntil(isDone);
        return Wait(1);
    }

    public NewPlayer WaitFor(string text) => WaitUntil(() => Shows(text));

    public bool Shows(string text) => Program.FindShown(text) is not null;

    public bool ShowsPartOf(string text)
    {
        var labels = new List<Label>();
        Program.Stage.Root.FindAll(labels, withInactive: false);
        return labels.Exists(label => label.Text.Replace('\u00A0', ' ').Contains(text)); // some spaces hold words together
    }

    /// <summary>
    /// May be called repeatedly, which Start and tests that dispose early rely on.
    /// </summary>
    public void Dispose()
    {
        running?.Dispose();
        running = null;
    }
}
