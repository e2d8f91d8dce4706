/*
 * Pins down that text which is no whole number, or has a decimal comma, gives the caller's
 * default, and that Roman numerals repeat M from 4000 on and leave zero empty.
 */
namespace Game.Tests.Foundation;

public class TextTests
{
    [Fact]
    public void Numbers_read_alike_everywhere_and_broken_ones_answer_the_default()
    {
        Assert.Equal([-7, 5, 5, 5], [" -7 ".ToInt32(5), "12a".ToInt32(5), "".ToInt32(5), ((string?)null).ToInt32(5)]);
        Assert.Equal(1.5f, "1.5".ToFloat());
        Assert.Equal(2, "1,5".ToDouble(2));
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(1994, "MCMXCIV")]
    [InlineData(3999, "MMMCMXCIX")]
    [InlineData(4000, "MMMM")]
    [InlineData(-12, "-XII")]
    public void Roman_numerals(int number, string expected) => Assert.Equal(expected, number.ToRomanNumeral());
}
