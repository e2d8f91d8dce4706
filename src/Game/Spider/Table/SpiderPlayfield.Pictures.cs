namespace Game.Spider;

public partial class SpiderPlayfield
{
    private Vector2 pictureSize;

    public override void UpdatePlayfield()
    {
        base.UpdatePlayfield();
        if (!Stage.Platform.Graphics.DrawsPictures) return;
        Vector2 size = positioner.cardRect.Size;
        if (size != pictureSize) pictures.Draw((int)MathF.Round(size.X), (int)size.Y);
        pictureSize = size;
        foreach (KDRCard card in deck.myCards) card.ShowPictures(pictures);
        foreach (SpiderTableauCardStack column in tableaus) column.SetBackground(pictures.Material, pictures.Spot);
    }
}
