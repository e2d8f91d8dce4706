using Engine.Desktop;
using Engine.Widgets;
using Game.Screens;
using Game.Tests.Spider;
using Game.UI;
using Game.Winning;

namespace Game.Tests.Languages;

/// <summary>Somebody who opens screens in one language and one window, and notes what is wrong with their texts.</summary>
internal sealed class Proofreader : IDisposable
{
    /// <summary>A holiday and a journey are running.</summary>
    public static readonly DateTime Today = new(2024, 3, 6, 10, 0, 0);

    public static readonly DateTime ExperienceEventStart = new(2024, 9, 28);

    private static readonly Dictionary<string, string> Settings = new()
    {
        ["PE_EventID"] = "Autumn", ["PE_StartDate"] = "09/28/2024", ["PE_EndDate"] = "09/29/2024", ["PE_XPMultiplier"] = "1.5",
    };

    private static readonly string? PictureFolder = Environment.GetEnvironmentVariable("SCREEN_PICTURES");

    private readonly string language;

    /// <param name="build">One of the gallery's games in the place of Spider.</param>
    public Proofreader(string language, int width, int height, Action<Stage>? build = null)
    {
        this.language = language;
        Program = new(width, height, PlayedGame.NewFiles(), new() { Settings = Settings, HasNetwork = () => false },
            PictureFolder is null ? null : new OffscreenGraphics());
        Program.Clock.Now = new(Today);
        Program.Stage.Random = new(1);
        KDRLocalization.SetLanguage(language);
        if (build is null) GameScene.Build(Program.Stage);
        else build(Program.Stage);
        Program.RunFrame();
        Manager.gameSettings.isAudioEnabled = false;
        Manager.gameSettings.skipWinningCardAnimations = true;
        Manager.KnowTheGame();
    }

    public HeadlessGame Program { get; }

    public SpiderGameManager Manager => SpiderGameManager.AsGM!;

    public SpiderGameLogic Logic => Manager.gameLogic;

    public SpiderUIManager UI => SpiderUIManager.gameInstance;

    public List<string> Faults { get; } = [];

    /// <summary>The classes of the screens that were read.</summary>
    public HashSet<Type> Seen { get; } = [];

    /// <summary>Opens a screen, reads it with all its pages, and closes it.</summary>
    /// <param name="choices">One of them is on the screen, where another player would see any of the others.</param>
    public void Visit(string name, Action open, IEnumerable<string>? choices = null)
    {
        UI.DismissAllViewsImmediately();
        open();
        if (AwaitScreen() is not { } screen)
        {
            Faults.Add($"{name} doesn't open");
            return;
        }
        Read(name, screen, choices);
        if (screen.Find<KDRPaginatedPopupElements>(withInactive: false) is { } book)
        {
            for (int page = 1; page < book.GetPages().Count; page++)
            {
                book.ShowNextPage();
                Wait(0.6f).Read($"{name} {page + 1}", screen);
            }
        }
        UI.DismissAllViewsImmediately();
    }

    /// <summary>The screen on top, once it has faded in. Some open another as soon as they stand, and step aside for it.</summary>
    public Node? AwaitScreen()
    {
        KDRIPresentableUIView? top;
        do
        {
            top = UI.GetTopDisplayedView();
            Wait(0.8f);
        }
        while (top != UI.GetTopDisplayedView());
        return top as Node;
    }

    public void Read(string name, Node screen, IEnumerable<string>? choices = null)
    {
        Remember(name, screen);
        NoteFaults(name, screen);
        if (choices is not null) ReadChoices(name, screen, [.. choices]);
        if (screen.Find<ScrollView>(withInactive: false) is not { } list) return;

        // long lists build only the rows that are seen
        while (list.Offset.Y < list.Hidden.Y - 1)
        {
            list.Offset = list.Offset with { Y = Math.Min(list.Offset.Y + list.Height, list.Hidden.Y) };
            Program.RunFrame();
            NoteFaults(name, screen);
        }
    }

    /// <summary>Reads the banners of a win until they are over. Their texts fly in and out, so only what stays for half a second counts.</summary>
    public void WatchShows(string name, Func<bool> isOver)
    {
        List<string> last = [], beforeLast = [];
        int frames = 0;
        WaitUntil(() =>
        {
            List<KDRVictoryAnimation> shows = [];
            Program.Stage.Root.FindAll(shows, withInactive: false);
            if (shows.Count > 0 && ++frames % 5 == 0) Remember($"{name}.{frames / 5}", UI.uiRoot);
            List<string> faults = [.. shows.SelectMany(show => TextFaults.Find(TextFaults.ShownLabels(show), Program.Window.Size))];
            Faults.AddRange(faults.Intersect(last).Intersect(beforeLast).Select(fault => $"{name}: {fault}"));
            (beforeLast, last) = (last, faults);
            return isOver();
        });
    }

    public void WinAtOnce()
    {
        UI.DismissAllViewsImmediately();
        WaitUntil(Logic.CanCardsBeTouchedRightNow);
        AlmostWonGame.Lay(Logic);
        AlmostWonGame.Win(Logic);
        WaitUntil(() => !Logic.IsGameInProgress());
    }

    public Proofreader Wait(float seconds)
    {
        for (float waited = 0; waited < seconds - 0.1f; waited += 0.2f) Program.RunFrame(0.2f);
        return this;
    }

    public void WaitUntil(Func<bool> isDone) =>
        Assert.True(Program.PlayUntil(isDone, seconds: 60), $"It never happens; on top is {UI.GetTopmostUI()}");

    public void Dispose() => Program.Dispose();

    private void Remember(string name, Node screen)
    {
        List<Node> parts = [screen];
        screen.FindAll(parts, withInactive: false);
        Seen.UnionWith(parts.Select(part => part.GetType()));
        if (PictureFolder is null) return;
        string folder = Directory.CreateDirectory(Path.Combine(PictureFolder, $"{language}-{Program.Window.Size.X}")).FullName;
        Program.SavePicture(Path.Combine(folder, $"{name}.png"));
    }

    private void ReadChoices(string name, Node screen, HashSet<string> choices)
    {
        Label? label = TextFaults.ShownLabels(screen).Find(shown => choices.Contains(shown.Text));
        Assert.True(label is not null, $"{name} shows none of its choices");
        foreach (string choice in choices)
        {
            label.Text = choice;
            NoteFaults(name, screen);
        }
    }

    private void NoteFaults(string name, Node screen)
    {
        List<Label> labels = TextFaults.ShownLabels(screen);
        if (labels.Count == 0) Faults.Add($"{name} shows no text");
        Faults.AddRange(TextFaults.Find(labels, Program.Window.Size).Select(fault => $"{name}: {fault}"));
    }
}
