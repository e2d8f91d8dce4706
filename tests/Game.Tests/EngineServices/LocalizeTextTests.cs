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
        label.SetOverrideId(KDRLocalization.GetLocString(LocKey.Game.TWO_SUIT));
        Assert.Equal("2 Farben", label.Text);
        label.RevertOverride();
        Assert.Equal("Rückgängig", label.Text);

        Assert.Equal("UNDO", game.Add(new LocalizeText
        {
            kdrId = LocKey.KDR.UNDO,
            alwaysUseEnglish = true,
            stringMod = LocalizeText.StringModification.ToUpper,
        }).Text);
    }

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
        var label = game.Add(new LocalizeText { isSetInCode = true, Text = "<size=40>first</size>" });
        label.SetOverrideId(LocKey.KDR.PROGRESSION_TITLE_LEVEL_FORMAT, "<size=60>one</size>", "<size=20>two</size>");
        Assert.Equal("<size=40>one</size> <size=20>two</size>", label.Text);
    }
}
