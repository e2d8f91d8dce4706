namespace Game.CardGame;

// The card itself is the quad with both faces; its shadow is a child that lies right behind it.
public partial class KDRCard
{
    private static readonly Color SelectedColor = Color.Hex("#999999");

    private readonly CardShadow shadow;

    public KDRCard()
    {
        Mesh = CardMesh.CreateCardMesh();
        shadow = Add(new CardShadow(this) { Name = "Shadow", Tie = -2 });
    }

    /// <summary>Tinted as chosen for the next move.</summary>
    public bool selected { get; private set; }

    public bool GetVisibility() => Shown;

    /// <summary>What isn't seen can't be touched.</summary>
    public virtual bool IsTouchable() => Shown;

    public void SetVisibility(bool visible, bool alsoSetShadowVisibility)
    {
        Shown = visible;
        if (alsoSetShadowVisibility) SetShadowVisibility(visible);
    }

    public void SetShadowVisibility(bool visible) => shadow.Shown = visible;

    public void SetSelected(bool selected)
    {
        if (selected == this.selected) return;
        this.selected = selected;
        SetVertexColor(selected ? SelectedColor : Color.White);
    }

    public void SetVertexColor(Color color) => SetVertexColorPerSide(color, color);

    /// <summary>For the edges as they are seen, whichever side the card shows.</summary>
    public void SetVertexColorPerSide(Color left, Color right)
    {
        if (GetLeftVertexColor() == left && GetRightVertexColor() == right) return;
        Color[] colors = Mesh!.Colors;
        colors[0] = colors[1] = colors[4] = colors[5] = left;
        colors[2] = colors[3] = colors[6] = colors[7] = right;
        Mesh.Touch();
    }

    public Color GetLeftVertexColor() => Mesh!.Colors[0];

    public Color GetRightVertexColor() => Mesh!.Colors[2];

    /// <summary>Of this card's shadow alone, although all of them have one shape.</summary>
    public void SetShadowVertColor(Color color) => shadow.Tint = color;

    /// <summary>Shows the pictures of the card's rank and suit, of its back and of its shadow.</summary>
    public virtual void ShowPictures(KDRCardLoader loader) => loader.SetCardImages(this, shadow);
}
