using Game.EventArt;

namespace Game.Daily;

/// <summary>A month looks like one of its holidays.</summary>
public sealed record KDRDailyChallengeTheme(int month, int holidayWeek)
{
    public const float PictureHeight = 400;

    /// <summary>The drawing that stands for the month.</summary>
    public string Emblem => $"motifs/{EventThemes.Holiday(holidayWeek).Emblem}";

    public EventPicture LoadBackgroundImage() => EventThemes.Holiday(holidayWeek).Banner(new(Metrics.ListWidth, PictureHeight));
}

public sealed record KDRDailyChallengeThemeList(params KDRDailyChallengeTheme[] themes)
{
    public static readonly KDRDailyChallengeThemeList Shipped =
        new(new(1, 2), new(2, 6), new(3, 10), new(4, 15), new(5, 20), new(6, 24), new(7, 28), new(8, 33), new(9, 37), new(10, 43), new(11, 46), new(12, 51));

    public KDRDailyChallengeTheme? GetThemeForMonth(int month) => themes.FirstOrDefault(theme => theme.month == month);
}

/// <summary>The picture above a month's days.</summary>
public sealed class KDRThemedDailyChallengeUI : EventImage
{
    private KDRDailyChallengeTheme? currentTheme;

    public void SetTheme(int month)
    {
        if (currentTheme?.month == month) return;
        currentTheme = KDRDailyChallengesManager.instance?.themes.GetThemeForMonth(month);
        Picture = currentTheme?.LoadBackgroundImage();
    }

    public void UnloadCurrentTheme() => (currentTheme, Picture) = (null, null);
}
