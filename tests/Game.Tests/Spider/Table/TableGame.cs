namespace Game.Tests.Spider;

/// <summary>The whole game, played with the pointer as a person would.</summary>
internal sealed class TableGame : IDisposable
{
    /// <param name="files">Those of another game, to start where that one was left.</param>
    public TableGame(int width = 1280, int height = 800, float dotsPerInch = 96, IFiles? files = null, bool isTablet = true,
        bool hasQuickShow = false, Dictionary<string, string>? settings = null, Func<SpiderGameLogic>? createLogic = null,
        bool hasGoals = false, IGraphics? display = null)
    {
        settings = new(settings ?? []) { ["quick_victory"] = hasQuickShow.ToString() };
        Program = new(width, height, files ?? PlayedGame.NewFiles(), facts: new() { IsTablet = isTablet, Settings = settings }, display: display);
        Program.Window.DotsPerInch = dotsPerInch;
        Manager = GameScene.Build(Program.Stage, createLogic?.Invoke());
        if (!hasGoals) Manager.WithoutGoals();
        Program.RunFrame();
        Settings.isAudioEnabled = false; // or every deal would wait for the shuffling
        Assert.True(Manager.isInitialized, string.Join("\n", Program.Log.Errors));
        Manager.KnowTheGame();
    }

    public HeadlessGame Program { get; }

    public SpiderGameManager Manager { get; }

    public SpiderGameLogic Logic => Manager.gameLogic;

    public SpiderPlayfield Playfield => Logic.playfield;

    public SpiderUserSettings Settings => Manager.gameSettings;

    public TableGame Deal(int seed = 8, int suits = 1, bool isSpiderette = false)
    {
        Settings.numSuitsOptionDesired = suits;
        Settings.selectedGameModeIsSpiderette = isSpiderette;
        Logic.DealNewRandomGameWithSeed(seed);
        Program.Play(2.5f);
        Assert.Equal(KDRGameLogic.State.Normal, Logic.gameState);
        return this;
    }

    /// <summary>A point of the table as a point of the window.</summary>
    public Vector2 ToWindow(Vector2 place) => new(place.X + Program.Window.Size.X / 2, Program.Window.Size.Y / 2 - place.Y);

    /// <summary>Where a player takes a card: a little below its upper edge, which other cards don't cover.</summary>
    public Vector2 Grip(KDRCard card)
    {
        Rect area = card.GetHitRect();
        return ToWindow(new(area.Centre.X, area.Top - 3));
    }

    public TableGame Drag(KDRCard card, Vector2 by)
    {
        Vector2 start = Grip(card);
        Program.Press(start.X, start.Y).Move(start.X + by.X / 2, start.Y + by.Y / 2).Move(start.X + by.X, start.Y + by.Y).Release();
        return this;
    }

    /// <summary>Drags the top cards of a column over another one, or taps the stock.</summary>
    public TableGame DragMove(SpiderMove move)
    {
        if (move.IsDeal) return Tap(Logic.stock.GetTopCard()!);
        KDRCard card = Logic.tableaus[move.From].cards[^move.Cards];
        SpiderTableauCardStack to = Logic.tableaus[move.To];
        Vector3 goal = to.GetTopCard() is { } top ? top.LocalPosition - new Vector3(0, to.cardFaceUpYOffset, 0) : to.LocalPosition;
        return Drag(card, new(goal.X - card.LocalPosition.X, card.LocalPosition.Y - goal.Y));
    }

    public TableGame Tap(KDRCard card)
    {
        Vector2 place = Grip(card);
        Program.Click(place.X, place.Y);
        return this;
    }

    public void Dispose() => Program.Dispose();
}
