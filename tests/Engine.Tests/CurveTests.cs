/*
 * Tests how a Curve runs between its keys, before the first, after the last and without any.
 */
using Engine.Scene.Animation;

namespace Engine.Tests;

public class CurveTests
{
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0.25f, 0.25f)]
    [InlineData(0.8f, 0.8f)]
    [InlineData(2, 1)]
    public void Slopes_of_one_give_a_straight_line_that_is_constant_outside(float time, float value)
    {
        var line = new Curve(new CurveKey(0, 0, 0, 1), new CurveKey(1, 1, 1, 0));
        Assert.Equal(value, line.Evaluate(time), 0.0001f);
    }

    [Fact]
    public void A_curve_passes_through_its_keys_and_is_flat_where_its_slopes_are()
    {
        var hill = new Curve(new CurveKey(0, 1), new CurveKey(2, 5), new CurveKey(6, 1));
        Assert.Equal([1, 3, 5, 3, 1], [hill.Evaluate(0), hill.Evaluate(1), hill.Evaluate(2), hill.Evaluate(4), hill.Evaluate(6)]);
        // A straight line from 1 to 5 would be at 4.98 here; only a curve that flattens towards
        // its key is within the range.
        Assert.InRange(hill.Evaluate(1.99f), 4.99f, 5);
        Assert.Equal(0, new Curve().Evaluate(1));
    }
}
