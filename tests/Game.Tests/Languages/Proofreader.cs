using Engine.Widgets;
using Game.Screens;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.Languages;

/// <summary>Somebody who opens screens in one language and one window, and notes what is wrong with their texts.</summary>
internal sealed class Proofreader : IDisposable
{
    /// <summary>A holiday and a journey are running.</summary>
    public static readonly DateTime Today = new(2024, 3, 6, 10, 0, 0);

    public Proofreader(string language, int width, int height, IGraphics? display = null)
    {
        Program = new(width, height, PlayedGame.NewFiles(), new() { HasNetwork = () => false }, display);
        Program.Clock.Now = new(Today);
        KDRLocalization.SetLanguage(language);
        Manager = GameScene.Build(Program.Stage);
        Program.RunFrame();
        Manager.gameSettings.isAudioEnabled = false;
        Manager.gameSettings.skipWinningCardAnimations = true;
        Manager.KnowTheGame();
    }

    public HeadlessGame Program { get; }

    public SpiderGameManager Manager { get; }

    public SpiderGameLogic Logic => Manager.gameLogic;

    public SpiderUIManager UI => SpiderUIManager.gameInstance;

    public List<string> Faults { get; } = [];

    /// <summary>Opens a screen, reads it with all its pages, and closes it.</summary>
    /// <param name="choices">One of them is on the screen, where another player would see any of the others.</param>
    public void Visit(string name, Action open, IEnumerable<string>? choices = null)
    {
        UI.DismissAllViewsImmediately();
        open();
        Wait(0.8f);
        if (UI.GetTopDisplayedView() is not Node screen)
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

    public void Read(string name, Node screen, IEnumerable<string>? choices = null)
    {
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

    public Proofreader Wait(float seconds)
    {
        for (float waited = 0; waited < seconds - 0.1f; waited += 0.2f) Program.RunFrame(0.2f);
        return this;
    }

    public void WaitUntil(Func<bool> isDone)
    {
        for (int frame = 0; frame < 300 && !isDone(); frame++) Program.RunFrame(0.2f);
        Assert.True(isDone(), $"It never happens; on top is {UI.GetTopmostUI()}");
    }

    public void Dispose() => Program.Dispose();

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
