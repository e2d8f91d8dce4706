namespace Game.CardGame;

/// <summary>What lies under the cards. The pictures are square; a window shows the part of them that has its own
/// proportions.</summary>
public class KDRBackgroundDefinition : KDRResourceDefinition
{
    public const int PREVIEW_THUMBNAIL_WIDTH = 256, PREVIEW_THUMBNAIL_HEIGHT = 256;

    public enum BgScaleMode { Crop, ScaleToFit }

    public enum BgRotationMode { DontRotate, RotateInLandscape }

    public enum BgPortraitCropMode { Center, Left, Right }

    public enum BgLandscapeCropMode { Bottom, Center, Top }

    /// <summary>The name of a small picture for menus. Drawings need none: they are drawn at every size.</summary>
    public string miniAsset { get; init; } = "";

    public BgScaleMode scaleMode { get; init; }
    public BgRotationMode rotationMode { get; init; }
    public BgPortraitCropMode horizontalJustification { get; init; }
    public BgLandscapeCropMode verticalJustification { get; init; } = BgLandscapeCropMode.Center;

    // moves and enlarges what is shown, for windows that are wider than high, and for all others
    public float xCropPercentOffsetLandscape { get; init; }
    public float yCropPercentOffsetLandscape { get; init; }
    public float xScaleLandscape { get; init; } = 1;
    public float yScaleLandscape { get; init; } = 1;
    public float xCropPercentOffsetPortrait { get; init; }
    public float yCropPercentOffsetPortrait { get; init; }
    public float xScalePortrait { get; init; } = 1;
    public float yScalePortrait { get; init; } = 1;

    /// <summary>Multiplied with the picture.</summary>
    public Color backgroundTint { get; init; } = Color.White;

    /// <summary>The picture is cut, not stretched, for a window of other proportions than its own.</summary>
    public virtual bool KeepsProportions => false;

    /// <summary>The drawing, or the player's own file.</summary>
    public string GetPath() => GetDefaultAssetName() ?? "";

    public override IReadOnlyList<string> GetCustomizationUIAssetNames(KDRLayout.LayoutOrientations orientation) =>
        [miniAsset.Length > 0 ? GetPath(miniAsset, default) : GetPath()];

    /// <summary>The picture that was loaded last is no longer the right one.</summary>
    public virtual bool ShouldReloadBackground() => false;

    /// <summary>The part of the picture that a window shows, from (0, 0) at the lower left to (1, 1).</summary>
    public virtual Rect GetUVRectForBackground(float width, float height) => GetUVRectForBackgroundAspectRatio(scaleMode, width / height);

    public virtual Rect GetUVRectForThumbnails(float width, float height) =>
        GetUVRectForBackgroundAspectRatio(scaleMode, width / height);

    public virtual Rect GetUVRectForThumbnailsAspectRatio(float aspectRatio) => GetUVRectForBackgroundAspectRatio(scaleMode, aspectRatio);

    public Rect GetUVRectForBackgroundAspectRatio(BgScaleMode mode, float aspectRatio)
    {
        if (mode == BgScaleMode.ScaleToFit) return Rect.Unit;
        bool isLandscape = aspectRatio > 1;
        Vector2 size = isLandscape
            ? new(1 / xScaleLandscape, 1 / yScaleLandscape / aspectRatio)
            : new(aspectRatio / xScalePortrait, 1 / yScalePortrait);
        Vector2 offset = isLandscape
            ? new(xCropPercentOffsetLandscape, yCropPercentOffsetLandscape)
            : new(xCropPercentOffsetPortrait, yCropPercentOffsetPortrait);
        return new((offset + new Vector2(GetPortraitCropOffset(), GetLandscapeCropOffset())) * (Vector2.One - size), size);
    }

    /// <summary>Whether the picture is shown turned by a quarter.</summary>
    public bool RotateBackgroundIfNeeded(float width, float height) =>
        rotationMode == BgRotationMode.RotateInLandscape && width > height;

    private float GetPortraitCropOffset() =>
        horizontalJustification switch { BgPortraitCropMode.Left => 0, BgPortraitCropMode.Right => 1, _ => 0.5f };

    private float GetLandscapeCropOffset() =>
        verticalJustification switch { BgLandscapeCropMode.Bottom => 0, BgLandscapeCropMode.Top => 1, _ => 0.5f };
}
