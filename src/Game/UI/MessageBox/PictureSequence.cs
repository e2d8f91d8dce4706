using Engine.Files;

namespace Game.UI;

/// <summary>A short film without an end: the pictures of a folder in the order of their names.</summary>
internal sealed class PictureSequence : RawImage
{
    private const float PicturesPerSecond = 12;

    private readonly Texture[] pictures;
    private float seconds;

    private PictureSequence(Texture[] pictures)
    {
        this.pictures = pictures;
        Texture = pictures[0];
        Size = new(pictures[0].Width, pictures[0].Height);
    }

    /// <summary>Null, and an error in the log, for a folder without pictures.</summary>
    public static PictureSequence? Load(string folder)
    {
        Texture[] pictures = ContentFiles.LoadAll<Texture>(folder);
        if (pictures.Length > 0) return new(pictures);
        KDRLogger.LogError($"There are no pictures in '{folder}'");
        return null;
    }

    protected override void Update(float seconds)
    {
        this.seconds += seconds;
        Texture = pictures[(int)(this.seconds * PicturesPerSecond) % pictures.Length];
    }

    protected override void Destroying() => Array.ForEach(pictures, static picture => picture.Destroy());
}
