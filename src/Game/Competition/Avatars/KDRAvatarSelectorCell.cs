namespace Game.Competition;

/// <summary>One avatar in the carousel of either selector.</summary>
public sealed class KDRAvatarSelectorCell : KDRCarouselScrollerCellView
{
    public const float cellSize = 360, PictureSize = 400;

    private readonly AvatarPicture avatarImage;

    public KDRAvatarSelectorCell() => avatarImage = Add(new AvatarPicture(PictureSize));

    public void SetImage(KDRAvatarDefinition avatar) => avatarImage.Art = avatar.Art;
}
