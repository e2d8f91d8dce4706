/*
 * Shows an avatar's picture and lets the carousel's owner style it by distance from the middle.
 */
namespace Game.Competition;

/// <summary>One avatar in a carousel.</summary>
public class KDRAvatarSelectorCell : KDRCarouselScrollerCellView
{
    /// <summary>
    /// The carousel advances 360 per cell, so full-size pictures of neighbours would overlap by 40.
    /// </summary>
    public const float cellSize = 360, PictureSize = 400;

    public KDRAvatarSelectorCell() => avatarImage = Add(new AvatarPicture(PictureSize));

    protected AvatarPicture avatarImage { get; }

    public void SetImage(KDRAvatarDefinition avatar) => avatarImage.Art = avatar.Art;

    public void SetAlphaAndScale(float value) => avatarImage.Opacity = avatarImage.Scale = value;
}

/// <summary>One that fades and shrinks by separate measures.</summary>
public sealed class KDRAvatarSelectorCellV2 : KDRAvatarSelectorCell
{
    /// <summary>
    /// Fades the whole cell; clamped because a curve can leave 0 to 1.
    /// </summary>
    public void SetAlpha(float value) => Opacity = Math.Clamp(value, 0, 1);

    public void SetScale(float value) => avatarImage.Scale = value;
}
