/*
 * Checks Bezier curves, paths made of them, and the parser that turns SVG text into a path. The
 * expected points are worked out by hand from the control points and compared through Near, which
 * allows a distance of 0.001. SVG counts y downwards, so the parsed points have their y negated.
 */
namespace Game.Tests.Foundation;

public class CurveTests
{
    [Fact]
    public void Time_is_shared_out_by_length()
    {
        var path = new KDRBezierPath();
        path.AddBezierCurve(new(new(0, 0, 0), new Vector3(1, 0, 0)));
        path.AddBezierCurve(new(new(1, 0, 0), new Vector3(1, 3, 0)));

        // The curves are 1 and 3 long, 4 together. Time 0.25 is therefore the joint, and time 0.5
        // is length 2, one unit into the second curve. Times past 1 stay at the end.
        Near(new(1, 0, 0), path.GetPointOnPath(0.25f));
        Near(new(1, 1, 0), path.GetPointOnPath(0.5f));
        Near(new(1, 3, 0), path.GetPointOnPath(2));
        path.GetPointAndTanAlongPath(0.1f, out _, out Vector3 tangent);
        Near(new(1, 0, 0), tangent);
    }

    [Fact]
    public void A_quadratic_curve_bends_towards_its_control_point()
    {
        var curve = new KDRBezierCurve(new(0, 0, 0), new(1, 1, 0), new Vector3(2, 0, 0));
        Near(new(1, 0.5f, 0), curve[0.5f]);
        // At the start the tangent is twice the way to the control point: 2 * (1, 1, 0).
        Near(new(2, 2, 0), curve.GetTangentAlongCurve(0));
        Near(new(2, 0, 0), curve[1.5f]);
        // The exact arc is about 2.2956 long. The expected number is the sum of ten straight
        // chords at even steps of time, so another step count would fail here.
        Assert.Equal(2.293228f, curve.Length, 1e-5f);
    }

    /// <summary>
    /// The rows cover implicit lines after a move, relative commands, numbers parted only by a sign
    /// or a dot, and exponents. Z adds no curve, and the numbers after Z or the unsupported A add
    /// none either.
    /// </summary>
    [Theory]
    [InlineData("M 10 20 L 30 20", 1, "10,-20 30,-20")]
    [InlineData("m 10 20 l 5 5", 1, "10,-20 15,-25")]
    [InlineData("M 0 0 10 0 10 10", 2, "0,0 10,0 10,-10")]
    [InlineData("M0,0C10,0 20,10 30,10S50,20 60,20", 2, "0,0 30,-10 60,-20")]
    [InlineData("M 0 0 H 10 V 10 h-5v-5", 4, "0,0 10,0 10,-10 5,-10 5,-5")]
    [InlineData("M0 0L10 0ZM20 0L30 0", 2, "0,0 10,0 30,0")]
    [InlineData("M0 0 5 5 Z 7 7 A 1 2 3", 1, "0,0 5,-5")]
    [InlineData("M.5-.5L1e1,1.5E-1", 1, "0.5,0.5 10,-0.15")]
    public void Svg_paths(string data, int curves, string ends)
    {
        using var game = new HeadlessGame();
        KDRBezierPath path = KDRBezierPathSVGParser.CreateBezierPathFromTextAsset(
            $"<!DOCTYPE svg [<!ENTITY a 'b'>]><svg xmlns='http://www.w3.org/2000/svg'><path d='{data}'/></svg>")!;
        Assert.Equal(curves, path.totalCurves);
        string[] points = ends.Split(' ');
        // The first and last of the listed points are compared; those between show where the
        // joints lie.
        Near(Read(points[0]), path.GetPointOnPath(0));
        Near(Read(points[^1]), path.GetPointOnPath(1));
    }

    [Fact]
    public void A_smooth_curve_mirrors_the_last_control_point()
    {
        using var game = new HeadlessGame();
        KDRBezierPath path = KDRBezierPathSVGParser.CreateBezierPathFromTextAsset(
            "<svg xmlns='http://www.w3.org/2000/svg'><path d='M0,0C10,0 20,10 30,10S50,20 60,20'/></svg>", 2)!;
        path.GetPointAndTanAlongPath(0.5f, out Vector3 middle, out Vector3 tangent);
        // Both curves have the same shape, so half the length is the joint (30, 10), scaled by 2
        // and turned over. The last control point (20, 10) is mirrored to (40, 10), which gives
        // the tangent 3 * (10, 0) * 2.
        Near(new(60, -20, 0), middle);
        Near(new(60, 0, 0), tangent);
    }

    /// <summary>
    /// The second text is valid and has a path, but a lone move draws no curve. Either way the
    /// caller gets null and the log one error.
    /// </summary>
    [Theory]
    [InlineData("no picture")]
    [InlineData("<svg xmlns='http://www.w3.org/2000/svg'><g><path d='M0 0'/></g></svg>")]
    public void What_has_no_path_is_logged(string text)
    {
        using var game = new HeadlessGame();
        Assert.Null(KDRBezierPathSVGParser.CreateBezierPathFromTextAsset(text));
        Assert.Single(game.Log.Errors);
    }

    private static Vector3 Read(string point) => new(point.Split(',')[0].ToFloat(), point.Split(',')[1].ToFloat(), 0);

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.001f, $"{actual} instead of {expected}");
}
