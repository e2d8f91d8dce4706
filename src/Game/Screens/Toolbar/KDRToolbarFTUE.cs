/*
 * Teaches in two taps how the toolbar is hidden and brought back. Init shows the toolbar and hands
 * the taps of every layout to HandleTargetAreaTapped. The first tap hides the toolbar and changes
 * the text; the second shows it again and closes the view. Whoever opens the view sets the height
 * of the dark area with SetScreenDarkeningHeight.
 */
namespace Game.Screens;

/// <summary>Darkens the upper part of the table and leaves the part that hides the toolbar.</summary>
public sealed class KDRToolbarFTUEElements : KDRMultiLayoutElementBase
{
    public KDRToolbarFTUEElements()
    {
        presentationParams = Presentations.Screen;
        Add(darkeningArea = new Image
        {
            Anchor = Anchor.FillTop, Tone = Tones.Dim,
            Children =
            [
                instructionText = new Label
                {
                    Anchor = Anchor.Fill, Margins = new(Metrics.PanelPadding), Align = Anchor.Bottom, Wraps = true,
                    Style = Typography.PanelTitle, Tone = Tones.OnFelt,
                },
            ],
        });
        // Spans the whole view and not just the part left clear, so the player needn't aim.
        Add(targetTouchArea = new KDRButton { Anchor = Anchor.Fill });
    }

    public Image darkeningArea { get; }
    public Label instructionText { get; }
    public KDRButton targetTouchArea { get; }
}

/// <summary>Shows once that a tap on the table hides the toolbar, and that another one brings it back.</summary>
public sealed class KDRToolbarFTUEController() : ViewController<KDRToolbarFTUEElements>(() => new())
{
    public enum TutorialSteps { Stage1, Stage2 }

    public TutorialSteps currentStep { get; private set; }

    /// <summary>After every tap.</summary>
    public Action? advanceCallback { get; set; }

    /// <summary>The back key counts as a tap.</summary>
    public override bool clickingDimmerDismissesView => true;

    public override void ViewDismissedByClickingDimmer() => HandleTargetAreaTapped();

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        // The first tap is to hide the toolbar, so it has to be there when the view opens.
        SpiderUIManager.gameInstance.SetToolbarShowing(true);
        ForEachLayout(elements => elements.targetTouchArea.Clicked = HandleTargetAreaTapped);
        SetText(LocKey.KDR.VX_TOOLBAR_FTUE_1);
    }

    /// <summary>In another window the table reacts elsewhere.</summary>
    public override void HandleScreenSizeChanged(KDRLayout currentLayout) => Dismiss();

    public void SetScreenDarkeningHeight(float height) => ForEachLayout(elements => elements.darkeningArea.Height = height);

    /// <summary>
    /// Reached from the touch area and from the back key, so both go through the same two steps.
    /// </summary>
    private void HandleTargetAreaTapped()
    {
        if (currentStep == TutorialSteps.Stage1)
        {
            SetText(LocKey.KDR.VX_TOOLBAR_FTUE_2);
            SpiderUIManager.gameInstance.SetToolbarShowing(false);
            currentStep = TutorialSteps.Stage2;
        }
        else
        {
            SpiderUIManager.gameInstance.SetToolbarShowing(true);
            Dismiss();
        }
        // Runs after the step's work, the second time after Dismiss. currentStep is Stage2 at both
        // calls, so it doesn't tell the callback which tap it was.
        advanceCallback?.Invoke();
    }

    private void SetText(LocKey.KDR text) => ForEachLayout(elements => elements.instructionText.Text = KDRLocalization.Get(text));
}
