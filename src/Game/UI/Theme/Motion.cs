namespace Game.UI;

/// <summary>How the interface moves by itself. Times are seconds.</summary>
public static class Motion
{
    public const float PanelIn = 0.25f, PanelOut = 0.18f, PanelRise = 80;
    public const float ExplanationOut = 0.35f;
    public const float Dim = 0.25f, Toolbar = 0.25f;
    public const float Toast = 0.25f, ToastStays = 3;
    public const float Switch = 0.15f;
    public const float Badge = 0.3f, BadgeFade = 0.25f;
    public const float ThemeFade = 0.35f;
    public const float SpinnerTurn = 1.2f;

    /// <summary>Begins and ends gently. Takes and gives shares from 0 to 1.</summary>
    public static float InOut(float share) => share * share * (3 - 2 * share);
}
