using Game.EventArt;

namespace Game.Goals;

/// <summary>How an event dresses the banner of its objectives: a picture and a coloured sprig on each side.</summary>
public sealed record KDRObjectiveHeaderTheme(EventPicture? headerDecorationLeft, EventPicture? headerDecorationRight, Color bandColor, Color trackColor, Color footColor)
{
    public KDRObjectiveHeaderTheme(EventTheme theme) : this(theme.Medallion(), theme.Medallion(), theme["header"], theme["track"], theme["footer"]) =>
        leftHeaderDecorationColor = rightHeaderDecorationColor = theme["sprig"];

    public Color leftHeaderDecorationColor { get; init; } = Color.White;

    public Color rightHeaderDecorationColor { get; init; } = Color.White;
}
