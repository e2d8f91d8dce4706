using System.Globalization;

namespace Game.EngineServices;

/// <summary>Fills <c>{0:card|cards}</c> with the number and the form of the word that goes with it.</summary>
internal sealed class CountFormatter(CultureInfo culture) : IFormatProvider, ICustomFormatter
{
    public object? GetFormat(Type? type) => type == typeof(ICustomFormatter) ? this : culture.GetFormat(type);

    public string Format(string? format, object? value, IFormatProvider? provider)
    {
        if (format?.Split('|', 2) is not [string one, string many]) return (value as IFormattable)?.ToString(format, culture) ?? $"{value}";

        // goals hand their numbers over as texts, with the thousands set apart
        string number = string.Format(culture, "{0}", value);
        long.TryParse(string.Concat(number.Where(char.IsAsciiDigit)), out long count);
        return $"{number} {KDRLocalization.ChooseForm(count, one, many)}";
    }
}
