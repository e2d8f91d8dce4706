using System.Globalization;
using System.Text;

namespace Game.EngineServices;

public static partial class KDRLocalization
{
    private static readonly LocKey.KDR[] Months =
    [
        LocKey.KDR.JANUARY, LocKey.KDR.FEBRUARY, LocKey.KDR.MARCH, LocKey.KDR.APRIL, LocKey.KDR.MAY, LocKey.KDR.JUNE,
        LocKey.KDR.JULY, LocKey.KDR.AUGUST, LocKey.KDR.SEPTEMBER, LocKey.KDR.OCTOBER, LocKey.KDR.NOVEMBER, LocKey.KDR.DECEMBER,
    ];

    private static readonly LocKey.KDR[] MonthAbbreviations =
    [
        LocKey.KDR.JANUARY_ABBREVIATION, LocKey.KDR.FEBRUARY_ABBREVIATION, LocKey.KDR.MARCH_ABBREVIATION,
        LocKey.KDR.APRIL_ABBREVIATION, LocKey.KDR.MAY_ABBREVIATION, LocKey.KDR.JUNE_ABBREVIATION,
        LocKey.KDR.JULY_ABBREVIATION, LocKey.KDR.AUGUST_ABBREVIATION, LocKey.KDR.SEPTEMBER_ABBREVIATION,
        LocKey.KDR.OCTOBER_ABBREVIATION, LocKey.KDR.NOVEMBER_ABBREVIATION, LocKey.KDR.DECEMBER_ABBREVIATION,
    ];

    private static readonly LocKey.KDR[] NumberWords =
    [
        LocKey.KDR.NUMBER_STRING_ZERO, LocKey.KDR.NUMBER_STRING_ONE, LocKey.KDR.NUMBER_STRING_TWO,
        LocKey.KDR.NUMBER_STRING_THREE, LocKey.KDR.NUMBER_STRING_FOUR, LocKey.KDR.NUMBER_STRING_FIVE,
        LocKey.KDR.NUMBER_STRING_SIX, LocKey.KDR.NUMBER_STRING_SEVEN, LocKey.KDR.NUMBER_STRING_EIGHT,
        LocKey.KDR.NUMBER_STRING_NINE, LocKey.KDR.NUMBER_STRING_TEN, LocKey.KDR.NUMBER_STRING_ELEVEN,
        LocKey.KDR.NUMBER_STRING_TWELVE, LocKey.KDR.NUMBER_STRING_THIRTEEN, LocKey.KDR.NUMBER_STRING_FOURTEEN,
        LocKey.KDR.NUMBER_STRING_FIFTEEN, LocKey.KDR.NUMBER_STRING_SIXTEEN, LocKey.KDR.NUMBER_STRING_SEVENTEEN,
        LocKey.KDR.NUMBER_STRING_EIGHTEEN, LocKey.KDR.NUMBER_STRING_NINETEEN, LocKey.KDR.NUMBER_STRING_TWENTY,
    ];

    public static string GetMonthName(int month, bool titleCase)
    {
        string name = GetTranslatedValue(GetMonthLocKey(month));
        return titleCase ? Capitalize(name) : name;
    }

    /// <summary>With a capital at its beginning. The invariant culture knows those of all our languages; the player's would first load
    /// the order in which it sorts, which takes longer than a frame.</summary>
    public static string Capitalize(string text) => text.Length == 0 ? text : char.ToUpperInvariant(text[0]) + text[1..];

    public static string GetMonthAbbreviation(int month) => GetTranslatedValue(GetMonthAbbrevLocKey(month));

    public static LocKey.KDR GetMonthLocKey(int month) => Months[CheckMonth(month) - 1];

    public static LocKey.KDR GetMonthAbbrevLocKey(int month) => MonthAbbreviations[CheckMonth(month) - 1];

    /// <summary>"Seven" for 7; from 21 on the digits.</summary>
    public static string GetWrittenOutFormForInt(int number, bool lowerCase = false, bool forceEnglish = false)
    {
        if (number < 0 || number >= NumberWords.Length) return number.ToString(currentCulture);
        string word = forceEnglish ? GetEnglishString(NumberWords[number]) : GetTranslatedValue(NumberWords[number]);
        return lowerCase ? word.ToLowerInvariant() : word;
    }

    /// <summary>The form that a word takes after this number.</summary>
    /// <param name="many">In Russian two forms with | between them: the one after 2 and the one after 5.</param>
    public static string ChooseForm(long count, string one, string many) => currentLoadedLanguage switch
    {
        "RU" when count % 100 is >= 11 and <= 14 => many.Split('|')[^1],
        "RU" => (count % 10) switch { 1 => one, 2 or 3 or 4 => many.Split('|')[0], _ => many.Split('|')[^1] },
        "FR" => count < 2 ? one : many,
        _ => count == 1 ? one : many,
    };

    /// <summary>Minutes and seconds in the language's own form.</summary>
    public static string ToTimeString(int seconds) => Get(LocKey.KDR.TIME_VALUE_MINUTES, seconds / 60, seconds % 60);

    /// <summary>Writes a clock such as 2:05 without allocating.</summary>
    public static void ToTimeString(int seconds, StringBuilder text)
    {
        text.Clear().Append(seconds / 60);
        AppendTwoDigits(seconds % 60, text.Append(':'));
    }

    /// <summary>Appends a clock such as 01:02:05 without allocating.</summary>
    public static void AppendTimeStringHours(int seconds, StringBuilder text)
    {
        AppendTwoDigits(seconds / 3600, text);
        AppendTwoDigits(seconds / 60 % 60, text.Append(':'));
        AppendTwoDigits(seconds % 60, text.Append(':'));
    }

    /// <summary>12.34% for 0.1234, with the decimal sign of the player's language.</summary>
    public static string ToPercent(float fraction, int decimals = 2)
    {
        NumberFormatInfo format = Language.percentFormat;
        format.PercentDecimalDigits = decimals;
        return fraction.ToString("P", format);
    }

    private static int CheckMonth(int month) =>
        month is >= 1 and <= 12 ? month : throw new ArgumentException($"Tried to get the name of an invalid month: {month}.");

    private static void AppendTwoDigits(int number, StringBuilder text)
    {
        if (number < 10) text.Append('0');
        text.Append(number);
    }
}
