using Game.EventArt;

namespace Game.Daily;

/// <summary>A month looks like one of its holidays.</summary>
public sealed record KDRDailyChallengeTheme(int month, int holidayWeek)
{
    /// <summary>The drawing that stands for the month.</summary>
    public string Emblem => $"motifs/{EventThemes.Holiday(holidayWeek).Emblem}";

    public EventPicture LoadBackgroundImage(Vector2 size) => EventThemes.Holiday(holidayWeek).Banner(size);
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
        (currentTheme, Picture) = (KDRDailyChallengesManager.instance?.themes.GetThemeForMonth(month), null);
    }

    public void UnloadCurrentTheme() => (currentTheme, Picture) = (null, null);

    /// <summary>Where there is little room for it, the picture is flatter, and still shows the whole motif.</summary>
    protected override void LateUpdate(float seconds)
    {
        if (currentTheme is not null && Picture?.Size != Size) Picture = currentTheme.LoadBackgroundImage(Size);
    }
}
