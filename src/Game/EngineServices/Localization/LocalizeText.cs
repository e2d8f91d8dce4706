namespace Game.EngineServices;

/// <summary>A label that shows the text of a key as soon as it is seen.</summary>
public class LocalizeText : Label
{
    private LocString? overrideText;
    private object?[] overrideParams = [];
    private List<string>? origSizeTags;

    public enum StringModification { None, ToUpper, ToLower }

    public LocKey.KDR kdrId { get; init; }

    /// <summary>Counts only without <see cref="kdrId"/>.</summary>
    public LocKey.Game gameId { get; init; }

    /// <summary>Either key, as it was stored.</summary>
    public int localizeId
    {
        get => kdrId != LocKey.KDR.INVALID_KEY ? (int)kdrId : (int)gameId;
        init => (kdrId, gameId) = (LocString.IdAsKDRKey(value), LocString.IdAsGameKey(value));
    }

    /// <summary>Shows a key's text only while it is overridden; at other times code writes the text.</summary>
    public bool isSetInCode { get; init; }

    public bool alwaysUseEnglish { get; init; }

    public StringModification stringMod { get; init; }

    /// <summary>Shows another key's text, its placeholders filled, until <see cref="RevertOverride"/>.</summary>
    public void SetOverrideId(LocKey.KDR key, params object?[] args) => Override(new(key), args);

    public void SetOverrideId(LocKey.Game key, params object?[] args) => Override(new(key), args);

    public void SetOverrideId(LocString text) => Override(text, []);

    public void RevertOverride() => Override(null, []);

    public bool HasValidKey() => (overrideText ?? BaseText).IsValid();

    /// <summary>For a label that is to follow <see cref="KDRLocalization.LanguageWillChange"/>; none does by itself.</summary>
    public void HandleLocalizationWillChange()
    {
        if (!Destroyed && !isSetInCode && HasValidKey()) Text = "";
    }

    public void HandleLocalizationChanged()
    {
        if (!Destroyed) Enabled();
    }

    protected override void Enabled()
    {
        if (!isSetInCode || overrideText is not null) ApplyLocalizationChange();
    }

    private LocString BaseText => kdrId != LocKey.KDR.INVALID_KEY ? new(kdrId) : new(gameId);

    private void Override(LocString? text, object?[] args)
    {
        overrideText = text;
        overrideParams = args;
        ApplyLocalizationChange();
    }

    private void ApplyLocalizationChange()
    {
        if (!HasValidKey()) return;
        LocString shown = overrideText ?? BaseText;
        SetTextWithModifiers(alwaysUseEnglish ? shown.GetEnglish(overrideParams) : shown.Get(overrideParams));
    }

    private void SetTextWithModifiers(string text)
    {
        if (SizeTags.Has(text)) text = SizeTags.Replace(text, origSizeTags ??= SizeTags.Find(Text));
        Text = stringMod switch
        {
            StringModification.ToUpper => text.ToUpperInvariant(),
            StringModification.ToLower => text.ToLowerInvariant(),
            _ => text,
        };
    }
}
