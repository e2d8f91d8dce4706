namespace Game.Winning;

/// <summary>Reads a figure in space. Each line is a card ("1s" to "13h"), its place, its angles in radians and its scale, three
/// numbers each, on axes of which the third points up.</summary>
public static class KDRWinningAnimationModel3DParser
{
    /// <summary>Of a card of scale 1, in the model's units.</summary>
    public const float MODEL_3D_CARD_HEIGHT = 64;

    private const int FieldCount = 10;

    /// <summary>The first line that can't be read is logged and ends the figure. Null when the deck lacks cards.</summary>
    public static List<KDRWinningAnimationCardDestination>? ParseModel(string modelString, KDRDeck deck)
    {
        if (ModelDeck.Of(deck) is not { } modelCards)
        {
            KDRLogger.LogErrorFormat("A full deck of cards was not generated for winning animation: {0}", modelString);
            return null;
        }
        List<KDRWinningAnimationCardDestination> destinations = [];
        try
        {
            using var lines = new StringReader(modelString);
            while (lines.ReadLine() is { } line) destinations.Add(ParseLine(line, modelCards));
        }
        catch (FormatException error)
        {
            KDRLogger.LogErrorFormat("Error parsing Model3D: {0}", error.Message);
        }
        return destinations;
    }

    private static KDRWinningAnimationCardDestination ParseLine(string line, ModelDeck modelCards)
    {
        string[] fields = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (fields.Length < FieldCount) throw new FormatException($"'{line}' has fewer than {FieldCount} fields");
        float[] numbers = Array.ConvertAll(fields, ModelDeck.NumberOrZero);
        return new()
        {
            name = fields[0],
            card = modelCards.Find(fields[0], rankLength: fields[0].Length == 2 ? 1 : 2),
            position = new(numbers[1], numbers[3], numbers[2]),
            rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -numbers[6])
                * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -numbers[5]) * Quaternion.CreateFromAxisAngle(Vector3.UnitX, -numbers[4]),
            scale = new(numbers[7], numbers[9], numbers[8]),
        };
    }
}
