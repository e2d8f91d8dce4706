/*
 * Walks once through the tokens and appends a curve to the path for each drawing command. Read
 * picks up the command letter, and Draw takes as many numbers as that command needs; numbers that
 * follow without a new letter repeat the command. The position in next, the current point and the
 * last control point carry over from step to step, so a reader serves for one call of Read.
 */
namespace Game.Foundation;

/// <summary>Turns the commands of an SVG path into curves. SVG's y grows downwards, that of the curves upwards.</summary>
internal sealed class SvgPathReader(string[] tokens, float scaleFactor)
{
    private readonly KDRBezierPath path = new();
    private int next;
    private bool relative;
    private Vector2 last, lastControl;

    /// <summary>Arcs are left out, and closing a path draws no line.</summary>
    public KDRBezierPath Read()
    {
        char command = ' ';
        while (next < tokens.Length)
        {
            // Tokens must not be empty, as the first character decides; the parser filters empty
            // ones out before.
            if (char.IsAsciiLetter(tokens[next][0]))
            {
                char letter = tokens[next++][0];
                relative = char.IsLower(letter);
                command = char.ToUpperInvariant(letter);
            }
            // Each round uses up at least one token, a letter here above or a number in Draw, so
            // the loop ends.
            Draw(command);
            if (command == 'M') command = 'L'; // further points of a move are lines
        }
        return path;
    }

    private void Draw(char command)
    {
        switch (command)
        {
            case 'M': last = ReadPoint(); break;
            case 'L': AddLine(ReadPoint()); break;
            case 'H': AddLine(last with { X = Origin.X + ReadNumber() }); break;
            // Y is subtracted to turn it upwards: from y = -5 at scale 1, "v 3" leads to -8 and "V
            // 3" to -3.
            case 'V': AddLine(last with { Y = Origin.Y - ReadNumber() }); break;
            case 'C': AddCubic(ReadPoint(), ReadPoint(), ReadPoint()); break;
            // Mirrors the last control point at the current point, so the curve goes on smoothly:
            // last (10, 0) and control (8, 2) give (12, -2).
            case 'S': AddCubic(2 * last - lastControl, ReadPoint(), ReadPoint()); break;
            case 'Q': AddQuadratic(ReadPoint(), ReadPoint()); break;
            case 'T': AddQuadratic(2 * last - lastControl, ReadPoint()); break;
            default: ReadNumber(); break; // belongs to nothing that is drawn
        }
    }

    /// <summary>
    /// In a relative curve all points count from its start, because last moves only after they have
    /// been read.
    /// </summary>
    private Vector2 Origin => relative ? last : Vector2.Zero;

    /// <summary>
    /// Arguments are evaluated from left to right, so x is read before y.
    /// </summary>
    private Vector2 ReadPoint() => new(Origin.X + ReadNumber(), Origin.Y - ReadNumber());

    /// <summary>A missing number is 0.</summary>
    private float ReadNumber() =>
        next < tokens.Length && !char.IsAsciiLetter(tokens[next][0]) ? tokens[next++].ToFloat() * scaleFactor : 0;

    private void AddLine(Vector2 end)
    {
        path.AddBezierCurve(new(new(last, 0), new Vector3(end, 0)));
        last = end;
    }

    private void AddCubic(Vector2 controlOne, Vector2 controlTwo, Vector2 end)
    {
        path.AddBezierCurve(new(new(last, 0), new(controlOne, 0), new(controlTwo, 0), new(end, 0)));
        (last, lastControl) = (end, controlTwo);
    }

    private void AddQuadratic(Vector2 control, Vector2 end)
    {
        // Three points select the quadratic constructor, which converts the curve to a cubic one.
        path.AddBezierCurve(new(new(last, 0), new(control, 0), new Vector3(end, 0)));
        (last, lastControl) = (end, control);
    }
}
