using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Services;

/// <summary>What the promotion server delivers. An absent text reads as "".</summary>
public sealed class CrossPromoJsonConfigObject
{
    /// <summary>Goes back with the next request.</summary>
    public string validationId { get; set; } = "";

    public GetXPromoJsonObject?[]? getx { get; set; }
    public CrossPromoTrayJsonConfigObject? tray { get; set; }
    public CrossPromoResultsJsonConfigObject? resultscreen { get; set; }

    /// <exception cref="JsonException">It is no configuration.</exception>
    public static CrossPromoJsonConfigObject? Parse(ReadOnlySpan<byte> json) =>
        JsonSerializer.Deserialize(json, PromotionJson.Default.CrossPromoJsonConfigObject);
}

public abstract class PromotionListJsonObject
{
    public string zqxPromotionOrderTracker { get; set; } = "";
    public SpotPromoJsonObject?[]? promotions { get; set; }
    public CrossPromoTrayPromotionOrdering?[]? promotionOrderings { get; set; }
}

public sealed class CrossPromoTrayJsonConfigObject : PromotionListJsonObject
{
    /// <summary>A new one marks the toolbar's button.</summary>
    public string badgeId { get; set; } = "";

    public string zqxTrayOpenTracker { get; set; } = "";
}

public sealed class CrossPromoResultsJsonConfigObject : PromotionListJsonObject
{
    /// <summary>A new one starts the round with the first promotion again.</summary>
    public string resetIndexId { get; set; } = "";
}

public sealed record CrossPromoTrayPromotionOrdering(int[]? orderedPromotionIds);

[JsonSourceGenerationOptions(Converters = [typeof(NullAsEmptyText)])]
[JsonSerializable(typeof(CrossPromoJsonConfigObject))]
internal sealed partial class PromotionJson : JsonSerializerContext;

internal sealed class NullAsEmptyText : JsonConverter<string>
{
    public override bool HandleNull => true;

    public override string Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) => reader.GetString() ?? "";

    public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WriteStringValue(value);
}
