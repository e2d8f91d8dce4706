using System.Globalization;
using System.Xml.Linq;

namespace Game.CardGame;

/// <summary>Reads where the cards of a table lie:
/// <code>
/// &lt;layout name="Peak" id="1" normalWeight="2"&gt;
///   &lt;tableau cards="XX" x="0" y="1" blockedBy="1,2"/&gt;
///   &lt;tableau cards="OO" x="-0.5" y="0.5" rotation="10" CardsCount="3"/&gt;
/// &lt;/layout&gt;
/// </code></summary>
public class KDRLayoutsReader
{
    public const string DEFAULT_LAYOUT_XML_FILENAME = "allLayoutsXml";

    private const string FaceUp = "OO";

    private readonly Dictionary<int, Layout> allTableauLayouts = [];

    public class Layout
    {
        private int normalWeight = 1, overrideWeight = -1;

        public string name { get; set; } = "";
        public int id { get; set; }
        public List<TableauCard> cards { get; } = [];

        /// <summary>How often it is chosen, compared with the others.</summary>
        public virtual int weight { get => overrideWeight >= 0 ? overrideWeight : normalWeight; set => normalWeight = value; }

        public void SetOverrideWeight(int value) => overrideWeight = value;
    }

    /// <param name="blockedByList">The places that cover this one.</param>
    /// <param name="stackCount">How many cards lie there; 0 when the document doesn't say.</param>
    public sealed record TableauCard(bool showingFront, Vector2 position, float rotation, List<int> blockedByList, int stackCount);

    public int NumLayouts => allTableauLayouts.Count;

    public Layout? GetLayout(int id) => allTableauLayouts.GetValueOrDefault(id);

    /// <summary>Throws for a document that is missing or broken; the layouts before a broken one stay.</summary>
    /// <param name="fileName">Of a shipped document, without its extension.</param>
    public void LoadLayouts(string fileName = DEFAULT_LAYOUT_XML_FILENAME)
    {
        allTableauLayouts.Clear();
        string path = fileName + ".xml";
        byte[] file = Stage.Current.Platform.Files.ReadContent(path) ?? throw new FileNotFoundException($"There are no layouts in '{path}'");
        foreach (XElement node in XDocument.Load(new MemoryStream(file)).Descendants("layout")) AddLayout(ParseLayoutNode(node));
    }

    public void SetLayoutOverrideWeights(IReadOnlyDictionary<int, int> weights)
    {
        foreach ((int id, int weight) in weights) GetLayout(id)?.SetOverrideWeight(weight);
    }

    protected virtual Layout CreateLayout() => new();

    protected virtual void AddLayout(Layout layout) => allTableauLayouts[layout.id] = layout;

    protected virtual Layout ParseLayoutNode(XElement node)
    {
        Layout layout = CreateLayout();
        layout.name = Required(node, "name");
        layout.id = Number(Required(node, "id"), otherwise: 0);
        layout.weight = (int?)node.Attribute("normalWeight") ?? layout.weight;
        layout.cards.AddRange(node.Elements("tableau").Select(ParseTableauNode));
        return layout;
    }

    private static TableauCard ParseTableauNode(XElement node)
    {
        string[] covering = ((string?)node.Attribute("blockedBy") ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries);
        return new(
            showingFront: Required(node, "cards") == FaceUp,
            position: new(Number(Required(node, "x"), otherwise: 0f), Number(Required(node, "y"), otherwise: 0f)),
            rotation: Number((string?)node.Attribute("rotation"), otherwise: 0f),
            blockedByList: [.. covering.Select(place => Number(place, otherwise: -1))],
            stackCount: (int?)node.Attribute("CardsCount") ?? 0);
    }

    private static string Required(XElement node, string attribute) =>
        (string?)node.Attribute(attribute) ?? throw new FormatException($"A {node.Name} lacks its '{attribute}'");

    private static T Number<T>(string? text, T otherwise) where T : struct, IParsable<T> =>
        T.TryParse(text, CultureInfo.InvariantCulture, out T value) ? value : otherwise;
}
