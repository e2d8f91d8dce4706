using System.Text.Json;

namespace Game.EventArt;

/// <summary>The look of one event: an emblem, a palette and a landscape. <see cref="EventPictures"/> makes its pictures.</summary>
public sealed class EventTheme
{
    private readonly EventThemes table;
    private Dictionary<string, Color>? colours;

    internal EventTheme(EventThemes table, EventKind kind, int id) => (this.table, Kind, Id) = (table, kind, id);

    public EventKind Kind { get; }

    /// <summary>The week of the year.</summary>
    public int Id { get; }

    public bool IsTravel => Kind == EventKind.Travel;

    public LocString Name => new(Enum.Parse<LocKey.KDR>(Text(Row, "name")));

    /// <summary>The name of a motif, such as "snowman".</summary>
    public string Emblem => Text(Row, "emblem");

    /// <summary>The motifs on the five cards of a holiday; a journey has none.</summary>
    public IReadOnlyList<string> Decorations => Row.TryGetProperty("decorations", out JsonElement motifs) ? Texts(motifs) : [];

    /// <summary>The emblem needs water under it.</summary>
    public bool IsAfloat => Row.TryGetProperty("afloat", out JsonElement afloat) && afloat.GetBoolean();

    /// <summary>Open water lies on one side of the path.</summary>
    public bool IsByTheSea => Landscape.GetProperty("sea").GetBoolean();

    /// <summary>A colour by its name in the table, such as "header".</summary>
    public Color this[string name] => (colours ??= MixColours())[name];

    /// <summary>What lies behind a motif on a card.</summary>
    internal Color CardField(string motif) => Color.Hex(Text(table["cardFields"], motif));

    /// <summary>The props that may stand for "tree", "house", "peak", "small" or "boat".</summary>
    internal string[] Props(string what) => Texts(Landscape.GetProperty("props").GetProperty(what));

    /// <summary>What stands on a plot of the grid.</summary>
    /// <param name="row">From 0, the lowest.</param>
    /// <param name="column">From 0, the leftmost.</param>
    internal IEnumerable<(string What, Vector2 Foot, float Size)> Plot(int row, int column, bool isAtSea)
    {
        JsonElement grid = table["plotGrid"];
        string[] plots = Texts(grid[grid.GetArrayLength() - 1 - row]);
        string plot = plots[Id % 2 == 1 ? ^(column + 1) : column];
        if (isAtSea) plot = Text(table["seaPlots"], plot);
        else if (Landscape.GetProperty("plots").TryGetProperty(plot, out JsonElement own)) plot = own.GetString()!;
        else if (plot == "farm" && !(IsTravel && Landscape.GetProperty("colours").TryGetProperty("crop", out _))) plot = "yard";

        return table["plots"].GetProperty(plot).EnumerateArray()
            .Select(thing => (thing[0].GetString()!, new Vector2(thing[1].GetSingle(), -thing[2].GetSingle()), thing[3].GetSingle()));
    }

    private JsonElement Row => table[IsTravel ? "travels" : "holidays"][Id - 1];

    private JsonElement Landscape => table["landscapes"].GetProperty(Text(Row, "landscape"));

    private Dictionary<string, Color> MixColours()
    {
        Dictionary<string, Color> all = [];
        JsonElement[] given = [table["fixed"], table["palettes"].GetProperty(Text(Row, "palette")), Landscape.GetProperty("colours")];
        foreach (JsonElement group in given)
            foreach (JsonProperty colour in group.EnumerateObject()) all[colour.Name] = Color.Hex(colour.Value.GetString()!);
        foreach (JsonProperty rule in table["colours"].EnumerateObject())
            all[rule.Name] = Color.Lerp(all[rule.Value[0].GetString()!], all[rule.Value[1].GetString()!], rule.Value[2].GetSingle());
        return all;
    }

    // the table is our own and holds no nulls
    private static string Text(JsonElement row, string name) => row.GetProperty(name).GetString()!;

    private static string[] Texts(JsonElement list) => [.. list.EnumerateArray().Select(text => text.GetString()!)];
}
