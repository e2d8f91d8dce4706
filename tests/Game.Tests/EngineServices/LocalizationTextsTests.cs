/*
 * Checks the shipped texts themselves, then the checker that judges them. The first tests start a
 * HeadlessGame and read its real content through KDRLocalization or through Read, which turns a
 * language file into TextLine entries. TextCheck then compares each translation with the English
 * list, so the English file is loaded first. The last test feeds TextCheck small texts with known
 * mistakes, which shows that an empty result from the other tests means something.
 */
using System.Text;
using Content.Texts;
using Game.Services;

namespace Game.Tests.EngineServices;

/// <summary>The texts that ship with the game.</summary>
public class LocalizationTextsTests
{
    [Fact]
    public void Every_key_has_an_English_text()
    {
        using var game = new HeadlessGame();
        // INVALID_KEY is left out in both loops because it is a member of the enum without
        // standing for a text.
        foreach (LocKey.KDR key in Enum.GetValues<LocKey.KDR>().Where(key => key != LocKey.KDR.INVALID_KEY))
            Assert.True(KDRLocalization.GetEnglishString(key).Length > 0, $"{key} has no text");
        foreach (LocKey.Game key in Enum.GetValues<LocKey.Game>().Where(key => key != LocKey.Game.INVALID_KEY))
            Assert.True(KDRLocalization.GetEnglishString(key).Length > 0, $"{key} has no text");
    }

    [Fact]
    public void No_language_file_has_mistakes()
    {
        using var game = new HeadlessGame();
        List<TextLine> english = Read(game, "texts/EN.txt");
        Assert.Empty(TextCheck.FindInEnglish(english));
        foreach (string path in game.Files.ListContent("texts"))
            Assert.Empty(TextCheck.FindInTranslation(Read(game, path), english).Select(fault => $"{path}: {fault}"));
    }

    [Fact]
    public void Every_language_has_every_text()
    {
        using var game = new HeadlessGame();
        List<TextLine> english = Read(game, "texts/EN.txt");
        // These two codes are listed as supported but name modes, not files, so they are taken out
        // before a path is built from each code.
        string[] modes = [KDRLocalization.SYSTEM_LANGUAGE_CODE, KDRLocalization.DEBUG_LONGEST_CODE];
        Assert.Empty(KDRLocalization.GetSupportedLanguageCodes().Except(modes).SelectMany(language =>
            TextCheck.FindUntranslated(Read(game, $"texts/{language}.txt"), english).Select(fault => $"{language}: {fault}")));
    }

    /// <summary>
    /// Each page must have a second line found in no other page or language. The set drops
    /// duplicates, so with 3 languages it must hold 6 lines; a page left in English would repeat
    /// one and lower the count. A callback that never came would lower it too.
    /// </summary>
    [Fact]
    public void The_legal_pages_are_in_the_language_of_the_player_throughout()
    {
        using var game = new HeadlessGame();
        string[] languages = [.. game.Files.ListContent("texts").Select(path => Path.GetFileNameWithoutExtension(path))];
        HashSet<string> pages = [];
        foreach (string language in languages)
        {
            KDRLocalization.SetLanguage(language);
            LegalPage.PrivacyPolicy.Open((_, text) => Assert.Contains(KDRLocalization.Get(LocKey.KDR.PRIVACY_DATA_STAYS), text));
            foreach (LegalPage page in (LegalPage[])[LegalPage.PrivacyPolicy, LegalPage.TermsOfService])
                page.Open((_, text) => pages.Add(text.Split('\n')[1]));
        }
        Assert.Equal(2 * languages.Length, pages.Count);
    }

    [Theory]
    [InlineData(LocKey.KDR.DAILY_CHALLENGE_NOTIFICATION_PROMPT_TEXT)]
    [InlineData(LocKey.KDR.GOAL_NOTIFICATION_PROMPT_TEXT)]
    [InlineData(LocKey.KDR.ANDROID_COMEBACK_HOOK_PROMPT_BODY)]
    public void Who_is_asked_about_reminders_learns_that_none_comes_while_the_game_is_closed(LocKey.KDR question)
    {
        using var game = new HeadlessGame();
        Assert.EndsWith("runs in the background?", KDRLocalization.GetEnglishString(question));
    }

    [Fact]
    public void Mistakes_are_found()
    {
        List<TextLine> english = TextFile.Read("SCORE = Score {0}\nEMPTY =\nSCORE = Points\n");
        Assert.Equal(["EMPTY has no text", "SCORE and SCORE have the same id"], TextCheck.FindInEnglish(english));

        // In the German text SCORE asks for {1}, which the English lacks, TERMS loses its
        // underline, TYME is no English key and WIN leaves a brace open. TIME passes although its
        // placeholders swap places, since both keep their format.
        english = TextFile.Read("SCORE = Score {0}\nTIME = {0}:{1:00}\nTERMS = <u>Terms</u>\nWIN = {0} won");
        List<TextLine> german = TextFile.Read("SCORE = Punkte {1}\nTIME = {1:00} nach {0}\nTERMS = Regeln\nTYME = Zeit\nWIN = {0 gewonnen");
        string[] faults = [.. TextCheck.FindInTranslation(german, english)];
        Assert.Equal(["SCORE", "TERMS", "TYME", "WIN"], faults.Select(fault => fault.Split(' ')[0]));

        // A plural choice on {0} is accepted, but TIME drops the :00 format and WIN occurs twice.
        // TERMS is missing without being reported here; gaps are the business of FindUntranslated.
        german = TextFile.Read("SCORE = {0:Punkt|Punkte}\nTIME = {0}:{1}\nWIN = {0} gewonnen\nWIN = {0} Siege");
        Assert.Equal(["TIME", "WIN"], TextCheck.FindInTranslation(german, english).Select(fault => fault.Split(' ')[0]));

        // WIN stands below the [Game] heading, so it doesn't count as the WIN that the English
        // text has outside that section.
        german = TextFile.Read("SCORE = Punkte {0}\nTIME =\nTERMS = <u>Regeln</u>\n[Game]\nWIN = {0} gewonnen");
        Assert.Equal(["TIME has no text", "WIN has no text"], TextCheck.FindUntranslated(german, english));
    }

    private static List<TextLine> Read(HeadlessGame game, string path) =>
        TextFile.Read(Encoding.UTF8.GetString(game.Files.ReadContent(path)!));
}
