namespace Game.UI;

/// <summary>Light or dark: the one switch that all themed pieces follow while the game runs.</summary>
public sealed class Theme
{
    public static Theme Current => Stage.Current.Shared<Theme>();

    public bool IsDark { get; private set; }

    /// <summary>At once: who does it while the player looks on lets a picture of before fade.</summary>
    public void Switch(bool toDark)
    {
        if (toDark == IsDark) return;
        IsDark = toDark;
        Stage.Current.Shared<TextTags>().SetColor("link", toDark ? Tones.Link.Dark : Tones.Link.Light);
        ToneExtensions.Repaint();
    }
}
