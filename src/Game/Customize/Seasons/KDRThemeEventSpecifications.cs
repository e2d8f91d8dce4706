using static Game.Customize.KDRThemeEventSpecification.Month;
using static Game.EngineServices.LocKey.KDR;

namespace Game.Customize;

/// <summary>A time of the year with a table and a card back that suit it.</summary>
/// <param name="title">Unique; the save knows the season by it.</param>
public sealed record KDRThemeEventSpecification(
    string title, KDRThemeEventSpecification.Month startMonth, int startDay, KDRThemeEventSpecification.Month endMonth, int endDay)
{
    public enum Month { January = 1, February, March, April, May, June, July, August, September, October, November, December }

    public int backgroundCustomizationId { get; init; }
    public int cardBackCustomizationId { get; init; }
    public string messageBoxImage { get; init; } = MessageBoxPictures.Table;

    /// <summary>{0} stands for the game's title.</summary>
    public LocString? messageBoxTextKey { get; init; }

    /// <summary>For analytics, which hear nothing of a season without it.</summary>
    public string messageBoxShowEventName { get; init; } = "";
}

public sealed record KDRThemeEventSpecifications(params KDRThemeEventSpecification[] themeEventSpecifications)
{
    /// <summary>A week each, or the feast itself: the texts greet what has just begun, and who comes later isn't stopped for it.</summary>
    public static KDRThemeEventSpecifications Shipped => new(
        Season(new("SPD_EVENT_WINTER", December, 1, December, 7), 500, "winter", WINTER_THEME_MESSAGE),
        Season(new("SPD_EVENT_NEW_YEARS", January, 1, January, 3), 506, "new-year", NEW_YEARS_THEME_MESSAGE),
        Season(new("SPD_EVENT_VALENTINE", February, 14, February, 14), 501, "valentine", VALENTINE_THEME_MESSAGE),
        Season(new("SPD_EVENT_SPRING", March, 20, March, 26), 502, "spring", SPRING_THEME_MESSAGE),
        Season(new("SPD_EVENT_SUMMER", June, 21, June, 27), 503, "summer", SUMMER_THEME_MESSAGE),
        Season(new("SPD_EVENT_SPORTS", August, 15, August, 21), 508, "sports", SPORTS_THEME_MESSAGE),
        Season(new("SPD_EVENT_FALL", September, 22, September, 28), 504, "fall", FALL_THEME_MESSAGE),
        Season(new("SPD_EVENT_HALLOWEEN", October, 25, October, 31), 505, "halloween", HALLOWEEN_THEME_MESSAGE),
        Season(new("SPD_EVENT_RAINY_DAY", November, 8, November, 14), 507, "rain", RAINY_DAY_THEME_MESSAGE));

    private static KDRThemeEventSpecification Season(KDRThemeEventSpecification days, int id, string name, LocKey.KDR text) => days with
    {
        backgroundCustomizationId = id,
        cardBackCustomizationId = id,
        messageBoxShowEventName = name,
        messageBoxTextKey = new(text),
        messageBoxImage = MessageBoxPictures.Season(name),
    };
}
