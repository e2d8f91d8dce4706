namespace Game.UI;

/// <summary>Every colour of the interface.</summary>
public static class Tones
{
    // the table, and what floats above it
    public static readonly Tone Felt = new("#205B47", "#1F242B"), FeltLit = new("#3B855E", "#3A424B"), LockedFelt = new("#153F32", "#1A1F25");
    public static readonly Tone CardsInDrawing = new("#FFFFFF", "#C4C2BC"); // drawn in the light of the day
    public static readonly Tone Chrome = new(Color.Black.Fade(0.6f), Color.Hex("#080A0D", 0.62f));
    public static readonly Tone ChromeSolid = new("#0E211B", "#0E1216");
    public static readonly Tone ChromeButton = new Tone("#FFFFFF").Fade(0.12f);
    public static readonly Tone ChromePressed = new Tone("#FFFFFF").Fade(0.24f);
    public static readonly Tone OnFelt = new("#FFFFFF");
    public static readonly Tone OnFeltSoft = OnFelt.Fade(0.78f);

    // panels and screens, from the deepest to the highest
    public static readonly Tone Sunk = new("#ECE6D8", "#1B2026");
    public static readonly Tone Surface = new("#FBF8F0", "#262C33");
    public static readonly Tone Raised = new("#FFFFFF", "#313840");
    public static readonly Tone Hover = new("#F4EFE3", "#3A424B");
    public static readonly Tone Line = new("#E2DBCB", "#3A424B");

    public static readonly Tone Text = new("#1C2530", "#ECE8DD");
    public static readonly Tone TextSoft = new("#59626A", "#A7AEB2");
    public static readonly Tone Accent = new("#205B47", "#2F7D5B");
    public static readonly Tone OnAccent = new("#FFFFFF");
    public static readonly Tone AccentText = new("#205B47", "#8FD0B0");
    public static readonly Tone Link = new("#2B63A6", "#9DC4EE");
    public static readonly Tone Glow = new("#F7CE70");

    // what lies behind panels, and behind message boxes
    public static readonly Tone Dim = new(Color.Hex("#060C0C", 0.55f), Color.Black.Fade(0.6f));
    public static readonly Tone MessageDim = new(Color.Black.Fade(0.5f), Color.Black.Fade(0.5f));

    public static readonly Tone Disabled = new("#DDD6C6", "#3A424B");
    public static readonly Tone DisabledText = new("#6B7278", "#8D969B");
    public static readonly Tone SwitchOff = new("#8C8778", "#6C7780");
    public static readonly Tone Error = new("#B5333A", "#FF8A7E");
    public static readonly Tone Knob = new("#FFFFFF");
    public static readonly Tone Clear = new(Color.Clear, Color.Clear);

    /// <summary>The ground of something that lights up under the pointer.</summary>
    public static Tone Ground(ControlState state, Tone atRest) => state switch
    {
        ControlState.Highlighted => Hover,
        ControlState.Pressed => Line,
        _ => atRest,
    };

    // rewards written on a panel, and a field that holds one
    public static readonly Tone GoldText = new("#7A5510", "#F0C66A");
    public static readonly Tone GoldField = new("#F4DFA8", "#5A4A22");

    // trophies, and the ring around a challenge of the coming week
    public static readonly Tone GoldRays = new("#EDC46E");
    public static readonly Tone Gold = new("#E0AE48"), Silver = new("#B9C2CB"), Bronze = new("#C58A5A");
    public static readonly Tone FutureDay = new("#F7B000");

    // the trophy room: its shelves, a chosen month in more light with its name on paper, and trophies that aren't won yet
    public static readonly Tone Wood = new("#593A28", "#31251F"), WoodEdge = new("#6E4A33", "#3D3029"), Niche = new("#123529", "#161A20");
    public static readonly Tone ShelfShade = new Tone("#000000").Fade(0.2f), NicheDisc = OnFelt.Fade(0.05f), NicheDiscLit = OnFelt.Fade(0.13f);
    public static readonly Tone Paper = new("#FBF8F0"), OnPaper = new("#1C2530");
    public static readonly Tone TrophyInShade = new("#D2D2D2"), TrophyToWin = OnFelt.Fade(0.17f), TrophyToWinEmblem = new Tone("#000000").Fade(0.4f);
    public static readonly Tone TrophyRays = Glow.Fade(0.07f), NicheWeb = OnFelt.Fade(0.08f);

    // over the darkened table, for a won game and for one that was the player's best
    public static readonly Tone Victory = new("#F0C66A");
    public static readonly Tone Record = new("#B4D3F3");
    public static readonly Tone VictoryRays = Glow.Fade(0.17f), RecordRays = new Tone("#9DC4EE").Fade(0.22f), LevelRays = Glow.Fade(0.26f);
    public static readonly Tone CardRays = OnFelt.Fade(0.07f), Gleam = OnFelt.Fade(0.18f);
    public static readonly Tone RedSpark = new("#EE5A57");
}
