using System.Globalization;

namespace Game.EngineServices;

public static class AppNameStringFormatter
{
    /// <summary>Fills {0} with the name of the game, which is the same in every language.</summary>
    public static void SetFormatedString(Label label, string format) =>
        label.Text = string.Format(CultureInfo.InvariantCulture, format, KDRLocalization.GetEnglishString(LocKey.Game.APPTITLE));
}
