namespace Game.Screens;

/// <summary>Shows a tip, at each start the next one. They are written in English and shown to its readers only.</summary>
public sealed class KDRTextHintsLoader : Label
{
    public const string AdParamsHintKey = "Hints";

    private const string HintsTextKey = "Hints", CurrentHintIndexKey = "Hint_Index";
    private const char HintDelimiter = '{';

    private bool isHidden;

    public KDRTextHintsLoader()
    {
        (AnchorMin, AnchorMax) = (new(0, 1 / 3f), new(1, 1 / 3f));
        (Style, Align, Wraps, Margins) = (Typography.RowValue, Anchor.Centre, true, new(Metrics.PanelPadding, 0));
        this.Tone = Tones.OnFelt;
        Active = false;
    }

    /// <summary>The boot screen comes before all settings, so the tips wait here for the next start.</summary>
    public static void KeepForNextStart(string hints)
    {
        if (hints != EnginePreferences.Current.GetString(HintsTextKey)) EnginePreferences.Current.SetString(HintsTextKey, hints);
    }

    public void ShowHintIfAble()
    {
        string all = EnginePreferences.Current.GetString(HintsTextKey);
        if (all.Length == 0 || !KDRLocalization.IsLanguageEnglish()) return;
        string[] hints = all.Split(HintDelimiter);
        int index = EnginePreferences.Current.GetInt(CurrentHintIndexKey);
        if (index < 0 || index >= hints.Length) index = 0;
        Text = hints[index];
        Active = !isHidden;
        EnginePreferences.Current.SetInt(CurrentHintIndexKey, index + 1);
    }

    /// <summary>For the rest of this start.</summary>
    public void HideHint() => (isHidden, Active) = (true, false);
}
