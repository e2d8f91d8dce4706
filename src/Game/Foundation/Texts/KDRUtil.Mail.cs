namespace Game.Foundation;

public static partial class KDRUtil
{
    /// <summary>For a "mailto:" address: a space is "%20", never "+".</summary>
    public static string EscapeStringForEmail(string text) => Uri.EscapeDataString(text);

    /// <summary>Has the player's mail program begin a message.</summary>
    public static void OpenEmail(string address, string subject, string body) => Stage.Current.Platform.Window.OpenAddress(
        $"mailto:{EscapeStringForEmail(address).Replace("%40", "@")}?subject={EscapeStringForEmail(subject)}&body={EscapeStringForEmail(body)}");
}
