using System.Numerics;
using Game.Foundation;

namespace Content.Animations;

/// <summary>Makes the files of the winning animations that are drawn or modelled rather than computed.</summary>
internal static class AnimationTool
{
    public const int Cards = 52;
    public const float CardProportions = 43f / 64;

    private const string Folder = "content/animations";

    public static void Run()
    {
        foreach ((string name, string text) in CardPictures.All().Concat(CardPaths.All()).Concat(CardModels.All()).Concat(Effects.All()).Append(Butterfly.File()))
        {
            string path = Path.Combine(Folder, name);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, text.ReplaceLineEndings("\n").TrimEnd() + "\n");
        }
    }

    /// <summary>"1h" for 0, and on through hearts, diamonds, spades and clubs.</summary>
    public static string CardName(int index, string suits = "hdsc") => $"{index % 13 + 1}{suits[index / 13]}";

    public static string Svg(string content) => $"""
        <svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink">
        {content}
        </svg>
        """;

    public static KDRBezierPath ReadPath(string data) => KDRBezierPathSVGParser.CreateBezierPathFromTextAsset(Svg($"<path d=\"{data}\"/>"))!;

    /// <summary>Anticlockwise from the right.</summary>
    public static Vector2 Towards(float degrees) => new(float.CosPi(degrees / 180), float.SinPi(degrees / 180));

    /// <summary>Short, and never -0.</summary>
    public static float[] Rounded(params float[] numbers) => Array.ConvertAll(numbers, number => MathF.Round(number, 3) + 0);
}
