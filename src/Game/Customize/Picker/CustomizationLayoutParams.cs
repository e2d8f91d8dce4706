using static Game.Customize.KDRCustomizePickerController;

namespace Game.Customize;

/// <summary>How the choices of one kind are laid out. Lengths are canvas units.</summary>
/// <param name="gridCellSize">Of one cell; a grid that fills its width keeps the proportions.</param>
public sealed record CustomizationLayoutParams(CustomizationType Type, LocKey.KDR tabNameLocKey, Vector2 gridCellSize)
{
    public static readonly CustomizationLayoutParams
        Backgrounds = new(CustomizationType.Backgrounds, LocKey.KDR.SETTINGS_CUSTOMIZE_BACKGROUND, new(240, 208)) { cropImageForView = true },
        CardFaces = new(CustomizationType.CardFace, LocKey.KDR.SETTINGS_CUSTOMIZE_CARD_FACE, Card(165)) { columnCount = 4, selectRow = true },
        CardBacks = new(CustomizationType.CardBack, LocKey.KDR.SETTINGS_CUSTOMIZE_CARD_BACK, Card(240));

    /// <summary>Below 1 as many as fit.</summary>
    public int columnCount { get; init; }

    /// <summary>A choice is a row of <see cref="columnCount"/> cells.</summary>
    public bool selectRow { get; init; }

    /// <summary>A cell shows the part of the picture that has its proportions, with round corners.</summary>
    public bool cropImageForView { get; init; }

    public bool HasRows => selectRow && columnCount >= 1;

    public float HeightOf(float width) => width * gridCellSize.Y / gridCellSize.X;

    private static Vector2 Card(float width) => new(width, width * CardPicture.HeightOfWidth);
}
