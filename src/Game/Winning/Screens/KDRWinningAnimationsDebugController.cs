namespace Game.Winning;

/// <summary>A low panel at the window's lower edge, so that the table stays in sight.</summary>
public sealed class KDRWinningAnimationsDebugElements : KDRMultiLayoutElementBase
{
    private readonly KDRTMPButton[] buttons = Array.ConvertAll(Enum.GetNames<ButtonType>(), name => new KDRTMPButton { Text = name });

    public KDRWinningAnimationsDebugElements()
    {
        (presentationParams, constrainToSafeArea) = (Presentations.Panel, true);
        var panel = new Panel
        {
            Children =
            [
                nameLabel = new Label { Style = Typography.RowTitle, Tone = Tones.Text, Align = Anchor.Centre },
                progressFill = new KDRHorizontalFill(),
                new ButtonRow { Children = buttons[(int)ButtonType.Previous..(int)ButtonType.Save] },
                new ButtonRow { Children = [buttons[(int)ButtonType.Exit], .. buttons[(int)ButtonType.Save..]] },
            ],
        };
        presentationTarget = Add(new Column
        {
            Anchor = Anchor.Fill, Align = Anchor.Bottom, StretchesAcross = false, Padding = new(Metrics.PanelMargin), Children = [panel],
        });
    }

    public enum ButtonType { Exit, Previous, PlayStop, Next, Save, TimeLimit }

    public Label nameLabel { get; }

    public KDRHorizontalFill progressFill { get; }

    public KDRTMPButton? GetButtonByType(ButtonType type) => buttons.ElementAtOrDefault((int)type);

    /// <summary>As if the button had been pressed.</summary>
    public void InvokeButtonAction(ButtonType type) => GetButtonByType(type)?.Clicked?.Invoke();
}

/// <summary>The controls of a tool that goes through the animations one by one. Whoever opens it says what they do.</summary>
public sealed class KDRWinningAnimationsDebugController() : ViewController<KDRWinningAnimationsDebugElements>(() => new())
{
    /// <summary>Adds to what the button does already.</summary>
    public void SetButtonAction(KDRWinningAnimationsDebugElements.ButtonType type, Action action) =>
        ForEachLayout(elements => elements.GetButtonByType(type)?.Clicked += action);

    public void SetButtonText(KDRWinningAnimationsDebugElements.ButtonType type, string text) =>
        ForEachLayout(elements => elements.GetButtonByType(type)?.Text = text);

    public void SetAnimationName(string name) => ForEachLayout(elements => elements.nameLabel.Text = name);

    /// <param name="progress">From 0 to 1.</param>
    public void SetAnimationProgress(float progress) => ForEachLayout(elements => elements.progressFill.FillAmount = progress);
}
