/*
 * Writes an int as a Roman numeral by taking the largest table value that still fits, again and
 * again, until nothing is left.
 */
using System.Text;

namespace Game.Foundation;

public static class IntExtensions
{
    /// <summary>
    /// Must stay in falling order: 1994 becomes M, CM, XC, IV.
    /// </summary>
    private static readonly (int Value, string Numeral)[] RomanNumerals =
    [
        (1000, "M"), (900, "CM"), (500, "D"), (400, "CD"), (100, "C"), (90, "XC"), (50, "L"), (40, "XL"),
        (10, "X"), (9, "IX"), (5, "V"), (4, "IV"), (1, "I"),
    ];

    /// <summary>Empty for 0.</summary>
    public static string ToRomanNumeral(this int number)
    {
        var text = new StringBuilder(number < 0 ? "-" : "");
        // A long, because Math.Abs throws for int.MinValue as an int.
        long rest = Math.Abs((long)number);
        foreach (var (value, numeral) in RomanNumerals)
            for (; rest >= value; rest -= value) text.Append(numeral);
        return text.ToString();
    }
}
