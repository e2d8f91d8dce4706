/*
 * Checks how a LocalizeText label picks what it shows: its own key, an override, a text set in
 * code or a stored number. A label gets its text when it is added to the game, so the language is
 * chosen through SystemFacts before that and the fields are filled in the initializer. Later
 * changes go through SetOverrideId, RevertOverride or the two language events.
 */
namespace Game.Tests.EngineServices;

public class LocalizeTextTests
{
    [Fact]
    public void A_label_shows_its_key_or_the_one_that_overrides_it()
    {
        using var game = new HeadlessGame(facts: new SystemFacts { Language = "de" });
        var label = game.Add(new LocalizeText { kdrId = LocKey.KDR.UNDO });
        Assert.Equal("Rückgängig", label.Text);

        label.SetOverrideId(LocKey.KDR.GENERAL_LEVEL_X, 7);
        Assert.Equal("Level 7", label.Text);
        // An override may also be a ready LocString, here from the other key list, and it replaces
        // the earlier override. One revert then leads straight back to kdrId, not to "Level 7".
        label.SetOverrideId(KDRLocalization.GetLocString(LocKey.Game.TWO_SUIT));
        Assert.Equal("2 Farben", label.Text);
        label.RevertOverride();
        Assert.Equal("Rückgängig", label.Text);

        // The game still runs in German here, so this shows that alwaysUseEnglish wins over the
        // language, and that the upper case is applied to the English text.
        Assert.Equal("UNDO", game.Add(new LocalizeText
        {
            kdrId = LocKey.KDR.UNDO,
            alwaysUseEnglish = true,
            stringMod = LocalizeText.StringModification.ToUpper,
        }).Text);
    }

    /// <summary>
    /// With isSetInCode the label leaves "12:05" alone when it is added, although it has a key.
    /// Only an explicit override replaces it.
    /// </summary>
    [Fact]
    public void A_label_whose_text_is_set_in_code_changes_only_while_overridden()
    {
        using var game = new HeadlessGame();
        var label = game.Add(new LocalizeText { kdrId = LocKey.KDR.UNDO, isSetInCode = true, Text = "12:05" });
        Assert.Equal("12:05", label.Text);
        label.SetOverrideId(LocKey.KDR.PLAY);
        Assert.Equal("Play", label.Text);
    }

    [Fact]
    public void A_label_keeps_the_sizes_of_its_first_text()
    {
        using var game = new HeadlessGame();
        // The size of 40 in this first text is remembered and put in place of both the 60 and the
        // 20 that arrive with the arguments.
        var label = game.Add(new LocalizeText { isSetInCode = true, Text = "<size=40>first</size>" });
        label.SetOverrideId(LocKey.KDR.PROGRESSION_TITLE_LEVEL_FORMAT, "<size=60>one</size>", "<size=20>two</size>");
        Assert.Equal("<size=40>one</size> <size=20>two</size>", label.Text);
    }

    [Fact]
    public void A_label_made_from_a_stored_id_can_follow_a_change_of_language()
    {
        using var game = new HeadlessGame(facts: new SystemFacts { Language = "de" });
        var label = game.Add(new LocalizeText { localizeId = (int)LocKey.Game.TWO_SUIT });
        List<string> shown = [label.Text];
        // The order matters: the label clears itself before the second subscriber records its
        // text, hence the "" in the expected list. The new text arrives only with LanguageChanged.
        KDRLocalization.LanguageWillChange.Subscribe(label.HandleLocalizationWillChange);
        KDRLocalization.LanguageWillChange.Subscribe(() => shown.Add(label.Text));
        KDRLocalization.LanguageChanged.Subscribe(label.HandleLocalizationChanged);

        KDRLocalization.SetLanguage(KDRLocalization.ENGLISH_LANGUAGE_CODE);
        Assert.Equal(["2 Farben", ""], shown);
        Assert.Equal(KDRLocalization.GetEnglishString(LocKey.Game.TWO_SUIT), label.Text);
    }

    [Theory]
    [InlineData((int)LocKey.KDR.JANUARY, "KDR.JANUARY", true)]
    [InlineData((int)LocKey.Game.APPTITLE, "Game.APPTITLE", true)]
    [InlineData(12345, "12345", false)]
    public void A_stored_id_finds_its_list(int id, string name, bool isValid) =>
        Assert.Equal((name, isValid), (LocString.GetKeyName(id), new LocString(id).IsValid()));

    [Fact]
    [Obsolete("Calls what is refused.")]
    public void Texts_are_neither_found_by_name_nor_added()
    {
        using var game = new HeadlessGame();
        KDRLocalization.Add(new() { ["UNDO"] = "Back" });
        Assert.Equal("", KDRLocalization.Get("UNDO"));
        Assert.Equal(
            ["Adding to the localization at runtime is not supported!", "Localization via string is deprecated. Use the LocKey enums: UNDO"],
            game.Log.Errors);
    }
}
