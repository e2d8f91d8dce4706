/*
 * Checks which language is chosen, how texts, numbers and times are written in it, and what
 * happens when a text or a whole file is missing. Each test starts a game whose system facts give
 * the language and region of the device, then asks the static localization class. Language files
 * are read only when a text or the loaded language is needed, so settings made before that still
 * count. Where files themselves are under test, a temporary folder takes the place of the real
 * content.
 */
using System.Text;
using Engine.Files;
using Engine.Text;

namespace Game.Tests.EngineServices;

public class LocalizationTests
{
    /// <summary>
    /// Compared with literal numbers, so that any change in how the ids come about is noticed.
    /// </summary>
    [Fact]
    public void Ids_of_texts_never_change()
    {
        Assert.Equal(545137756, (int)LocKey.KDR.JANUARY);
        Assert.Equal(503491296, (int)LocKey.KDR.OK);
        Assert.Equal(-111392736, (int)LocKey.Game.APPTITLE);
    }

    /// <summary>
    /// The region is dropped where it makes no difference, as in de-CH, but decides the script for
    /// Chinese. Portuguese of any region here gets the Brazilian texts, and a language without
    /// texts gets English.
    /// </summary>
    [Theory]
    [InlineData("de", "DE")]
    [InlineData("de-CH", "DE")]
    [InlineData("zh-Hant", "ZH-HANT")]
    [InlineData("zh-TW", "ZH-HANT")]
    [InlineData("zh-CN", "ZH-HANS")]
    [InlineData("nb-NO", "NO")]
    [InlineData("pt-PT", "PT-BR")]
    [InlineData("la", "EN")]
    [InlineData("unknown", "EN")]
    public void The_device_chooses_the_language(string device, string expected) =>
        Assert.Equal(expected, KDRLocalization.ConvertSystemLanguageToLocalization(device));

    /// <summary>
    /// The region picks the separators: German in Switzerland has a decimal point and apostrophes,
    /// German in Germany a decimal comma and points. An unknown region with English is written as
    /// in the US.
    /// </summary>
    [Theory]
    [InlineData("de", "DE", "12,34%", "1.234.567")]
    [InlineData("de", "CH", "12.34%", "1’234’567")]
    [InlineData("en", "US", "12.34%", "1,234,567")]
    [InlineData("en", "unknown", "12.34%", "1,234,567")]
    public void Numbers_follow_language_and_country(string language, string region, string percent, string delimited)
    {
        using var game = GameIn(language, region);
        Assert.Equal(percent, KDRLocalization.ToPercent(0.1234f));
        Assert.Equal("12%", KDRLocalization.ToPercent(0.1234f, decimals: 0));
        Assert.Equal(delimited, 1234567.ToDelimitedString());
    }

    [Fact]
    public void A_missing_text_or_language_is_read_in_English()
    {
        using var game = GameIn("de", "DE");
        Assert.Equal("Januar", KDRLocalization.Get(LocKey.KDR.JANUARY));
        Assert.Equal("January", KDRLocalization.GetEnglishString(LocKey.KDR.JANUARY));
        Assert.Equal("DE", KDRLocalization.currentLoadedLanguage);

        // An unknown language is kept as the chosen mode while English is loaded in its place, and
        // this is not logged as an error. An unknown text id, below, is.
        KDRLocalization.SetLanguage("XX");
        Assert.Equal("January", KDRLocalization.Get(LocKey.KDR.JANUARY));
        Assert.Equal(("XX", "EN", "en-GB"),
            (KDRLocalization.currentLanguageMode, KDRLocalization.currentLoadedLanguage, KDRLocalization.currentCulture.Name));
        Assert.NoErrors(game.Log.Errors);

        Assert.Equal("", KDRLocalization.GetTranslatedValue((LocKey.KDR)12345));
        Assert.Single(game.Log.Errors);
    }

    [Fact]
    public void The_chosen_language_is_kept()
    {
        IFiles files;
        using (var game = GameIn("sv", "SE"))
        {
            // The files outlive the first game, and the second one finds the choice in them. It is
            // given no system facts, so the German text can come only from there.
            files = game.Files;
            Assert.Equal("SYSTEM", KDRLocalization.currentLanguageMode);
            KDRLocalization.SetLanguage("DE");
        }
        using (new HeadlessGame(files: files))
            Assert.Equal(("DE", "Januar"), (KDRLocalization.currentLanguageMode, KDRLocalization.Get(LocKey.KDR.JANUARY)));
    }

    [Fact]
    public void Times_are_clocks()
    {
        using var game = new HeadlessGame();
        Assert.Equal("2:05", KDRLocalization.ToTimeString(125));

        var text = new StringBuilder("old");
        // This overload replaces what the builder held, while the one with hours appends to it.
        KDRLocalization.ToTimeString(125, text);
        Assert.Equal("2:05", text.ToString());

        KDRLocalization.AppendTimeStringHours(3725, text.Clear());
        // 40000 seconds are 11 hours (39600) and 400 seconds, which is 6 minutes and 40 seconds.
        KDRLocalization.AppendTimeStringHours(40000, text.Append(' '));
        Assert.Equal("01:02:05 11:06:40", text.ToString());
    }

    [Fact]
    public void Numbers_and_months_have_names()
    {
        using var game = GameIn("de", "DE");
        Assert.Equal("seven", KDRLocalization.GetWrittenOutFormForInt(7, lowerCase: true, forceEnglish: true));
        Assert.Equal("Sieben", KDRLocalization.GetWrittenOutFormForInt(7));
        // Larger numbers such as 21 come back as digits instead of a word.
        Assert.Equal("21", KDRLocalization.GetWrittenOutFormForInt(21));
        Assert.Equal("Dezember", KDRLocalization.GetMonthName(12, titleCase: true));
        Assert.Contains("13", Assert.Throws<ArgumentException>(() => KDRLocalization.GetMonthName(13, titleCase: true)).Message);
    }

    [Fact]
    public void Korean_letters_come_from_a_Korean_font()
    {
        // The Korean file lacks UNDO, so that single text falls back to English while PLAY stays
        // Korean.
        using var texts = new TemporaryTexts { ["EN"] = "PLAY = Play\nUNDO = Undo", ["KO"] = "PLAY = 시작" };
        using var game = new HeadlessGame(files: texts.Files, facts: new SystemFacts { Language = "ko", Region = "KR" });
        Assert.Equal(("시작", "Undo"), (KDRLocalization.Get(LocKey.KDR.PLAY), KDRLocalization.Get(LocKey.KDR.UNDO)));

        var fonts = game.Stage.Shared<Fonts>();
        Assert.Equal([new FontFamily("ko")], fonts.Fallbacks);
        KDRLocalization.SetLanguage("EN");
        // The extra font family is there only while Korean is the language; switching has to
        // remove it from the same shared fonts.
        Assert.Empty(fonts.Fallbacks);
    }

    [Fact]
    public void A_broken_file_is_read_as_a_missing_one()
    {
        // The German line has no equals sign. The text then comes from the English file, and the
        // one error quotes the broken line.
        using var texts = new TemporaryTexts { ["EN"] = "PLAY = Play", ["DE"] = "PLAY Spielen" };
        using var game = new HeadlessGame(files: texts.Files, facts: new SystemFacts { Language = "de" });
        Assert.Equal("Play", KDRLocalization.Get(LocKey.KDR.PLAY));
        Assert.Contains("PLAY Spielen", Assert.Single(game.Log.Errors));
    }

    [Fact]
    public void Only_English_and_the_language_of_the_player_are_read_and_not_before_a_text_is_needed()
    {
        // Every file is broken on purpose: reading one logs an error with its name, so the log
        // shows which files were opened. French must never appear there.
        using var texts = new TemporaryTexts { ["EN"] = "broken English", ["DE"] = "broken German", ["FR"] = "broken French" };
        using var game = new HeadlessGame(files: texts.Files, facts: new SystemFacts { Language = "de" });
        Assert.Empty(ComplainedOf(game.RunFrame()));
        KDRLocalization.SetLanguage("SYSTEM");
        Assert.Equal(["English", "German"], ComplainedOf(game));

        static IEnumerable<string> ComplainedOf(HeadlessGame game) =>
            ((string[])["English", "German", "French"]).Where(language => game.Log.Errors.Any(error => error.Contains($"broken {language}")));
    }

    /// <summary>
    /// Lower case is accepted for an existing language, but a stored value that names none, or is
    /// empty, leaves the choice to the device.
    /// </summary>
    [Theory]
    [InlineData("../../x", "DE")]
    [InlineData("", "DE")]
    [InlineData("fr", "FR")]
    public void A_stored_language_that_does_not_exist_gives_way_to_that_of_the_device(string stored, string expected)
    {
        using HeadlessGame game = GameIn("de", "DE");
        // Written straight to the preferences after the game has started; it still counts because
        // no language has been loaded yet.
        EnginePreferences.Current.SetString("LANG", stored);
        Assert.Equal(expected, KDRLocalization.currentLoadedLanguage);
    }

    [Fact]
    public void A_value_brings_its_own_format_in_the_culture_of_the_player()
    {
        using HeadlessGame game = GameIn("de", "DE");
        // The format N1 asks for one decimal, and the German culture turns 1234.5 into 1.234,5.
        // Only the end is compared, since the translated text stands before it.
        Assert.EndsWith("1.234,5", KDRLocalization.Get(LocKey.KDR.DEAL_NUMBER, new KDRLocalizationFormatPair(1234.5, "{0:N1}")));
    }

    private static HeadlessGame GameIn(string language, string region) =>
        new(facts: new SystemFacts { Language = language, Region = region });

    /// <summary>Language files of a test's own.</summary>
    private sealed class TemporaryTexts : IDisposable
    {
        private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

        /// <summary>
        /// Each call wraps the folder anew, so a game sees the language files that were written to
        /// disk before.
        /// </summary>
        public IFiles Files => new MemoryFiles(new DiskFiles(folder.FullName, folder.FullName));

        public string this[string language]
        {
            // Stores the text at once as a file named after the language in the texts folder,
            // which is created on first use.
            set => File.WriteAllText(Path.Combine(folder.CreateSubdirectory("texts").FullName, language + ".txt"), value);
        }

        /// <summary>
        /// Tests declare the texts before the game, so the game is disposed first and the folder is
        /// deleted after it.
        /// </summary>
        public void Dispose() => folder.Delete(recursive: true);
    }
}
