namespace Game.UI;

/// <summary>A button that looks like whatever it holds.</summary>
public class KDRButton : HoldableButton
{
    public Label? label { get; set; }
}
