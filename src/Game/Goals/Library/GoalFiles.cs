/*
 * Turns JSON files into goals and, through the generic Read, into other progression and reward
 * data. Read fetches the content from the platform and deserializes it with the generated metadata
 * in Json, whose options bring in the two converters for texts and comparisons. A converter
 * reports a bad value as a JsonException, so one mistake rejects the whole file. The public
 * methods then return something empty, while callers of Read get null and must handle it.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Game.Goals;

/// <summary>Reads the designers' files. They are JSON with comments; a text is written as the name of its key, a comparison as
/// "&gt;= 3".</summary>
public static partial class GoalFiles
{
    /// <summary>A file that can't be read is logged and holds no goals.</summary>
    public static KDRGoalLibrary ReadLibrary(string path)
    {
        LibraryFile? file = Read(path, Json.Default.LibraryFile);
        // The file keeps the starters in three lists by difficulty, which are gathered here into
        // one object.
        return file is null ? new() : new() { allGoals = file.goals, starterGoals = new(file.easyStarters, file.mediumStarters, file.hardStarters) };
    }

    public static SpiderObjectiveGoal[] ReadObjectives(string path) => Read(path, Json.Default.SpiderObjectiveGoalArray) ?? [];

    public static SpiderObjectiveGoal[][] ReadObjectiveGroups(string path) => Read(path, Json.Default.SpiderObjectiveGoalArrayArray) ?? [];

    /// <summary>
    /// T is limited to classes so that null can stand for failure. Only JsonException is caught;
    /// any other error reaches the caller.
    /// </summary>
    internal static T? Read<T>(string path, JsonTypeInfo<T> form) where T : class
    {
        try
        {
            // Missing content becomes empty input, which is not valid JSON, and so ends in the
            // same log entry as a malformed file.
            return JsonSerializer.Deserialize(Stage.Current.Platform.Files.ReadContent(path) ?? [], form);
        }
        catch (JsonException error)
        {
            KDRLogger.LogError($"{path} can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>
    /// All four lists must be present, even if empty, and an unknown property name is refused, so a
    /// misspelt one fails instead of being ignored. Starter lists may contain null entries.
    /// </summary>
    internal sealed record LibraryFile(SpiderGoal[] goals, SpiderGoal?[] easyStarters, SpiderGoal?[] mediumStarters, SpiderGoal?[] hardStarters);

    [JsonSourceGenerationOptions(
        GenerationMode = JsonSourceGenerationMode.Metadata, ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true,
        UseStringEnumConverter = true, UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectRequiredConstructorParameters = true, Converters = [typeof(TextConverter), typeof(ComparisonConverter)])]
    [JsonSerializable(typeof(LibraryFile))]
    [JsonSerializable(typeof(SpiderObjectiveGoal[]))]
    [JsonSerializable(typeof(SpiderObjectiveGoal[][]))]
    [JsonSerializable(typeof(KDRProgressionLevelData))]
    [JsonSerializable(typeof(KDRDailyLoginBonusData))]
    [JsonSerializable(typeof(List<KDRTitleData>))]
    [JsonSerializable(typeof(KDRCardBackReward[]))]
    internal sealed partial class Json : JsonSerializerContext;

    private sealed class TextConverter : JsonConverter<LocString>
    {
        public override LocString Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            string? name = reader.GetString();
            // Game keys are tried first, so they win where both enums have the same name.
            if (Enum.TryParse(name, out LocKey.Game gameKey)) return new(gameKey);
            return Enum.TryParse(name, out LocKey.KDR key) ? new(key) : throw new JsonException($"There is no text {name}");
        }

        /// <summary>
        /// These files are only read, so neither converter supports writing.
        /// </summary>
        public override void Write(Utf8JsonWriter writer, LocString value, JsonSerializerOptions options) => throw new NotSupportedException();
    }

    private sealed class ComparisonConverter : JsonConverter<KDRLogicOperatorInt>
    {
        /// <summary>
        /// The position is cast straight to the operator, so a new or moved sign must keep in step
        /// with the enum's values.
        /// </summary>
        private static readonly string[] Signs = ["<", "<=", "==", "!=", ">=", ">"]; // in the order of the operators

        public override KDRLogicOperatorInt Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            string? text = reader.GetString();
            // ">= 3" splits into ">=" and "3", giving position 4 and the target 3. Exactly one
            // space is needed: ">=3" gives one part and a double space three, and both end in the
            // exception below, as does null.
            if (text?.Split(' ') is [var sign, var number] && Signs.Contains(sign) && int.TryParse(number, out int target))
                return new() { logicOp = (KDRLogicOperatorInt.LogicalOperators)Array.IndexOf(Signs, sign), storedRhs = target };
            throw new JsonException($"'{text}' is no comparison");
        }

        public override void Write(Utf8JsonWriter writer, KDRLogicOperatorInt value, JsonSerializerOptions options) =>
            throw new NotSupportedException();
    }
}
