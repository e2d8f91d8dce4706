/*
 * Asks the player to choose between the female and the male form of the titles. The elements lay
 * out two columns, in which the card and the button below it do the same; the controller's Init
 * writes the actual titles on the buttons where the forms differ. A choice is only passed to the
 * callback from SetGenderPickedCallback, which has to store it and close the popup.
 */
namespace Game.Goals;

/// <summary>A queen and a king, each above its form of the player's newest title.</summary>
public sealed class KDRGenderPickerElements : PanelElements
{
    private const float CardWidth = 240;

    /// <summary>
    /// Each button is assigned to its property while it is passed to Choice, which then adds the
    /// look and the click. The general words set here stay unless Init replaces them.
    /// </summary>
    public KDRGenderPickerElements() => Panel = new()
    {
        Spacing = Metrics.GroupGap,
        Children =
        [
            Line(LocKey.KDR.GENDER_PICKER_TITLE, Typography.PanelTitle),
            Line(LocKey.KDR.GENDER_PICKER_DESCRIPTION, Typography.Body),
            new ButtonRow
            {
                Children =
                [
                    Choice(KDRGender.Female, "h12", buttonFemale = new() { Text = KDRLocalization.Get(LocKey.KDR.PROGRESSION_FEMALE) }),
                    Choice(KDRGender.Male, "s13", buttonMale = new() { Text = KDRLocalization.Get(LocKey.KDR.PROGRESSION_MALE) }),
                ],
            },
        ],
    };

    public KDRTMPButton buttonFemale { get; }

    public KDRTMPButton buttonMale { get; }

    /// <summary>
    /// Looked up at the click, so it can be set after the buttons are built. While it is null, a
    /// click does nothing.
    /// </summary>
    public Action<KDRGender>? genderPicked { get; set; }

    private static Label Line(LocKey.KDR text, TextStyle style) =>
        new() { Text = KDRLocalization.Get(text), Style = style, Tone = Tones.Text, Align = Anchor.Centre, Wraps = true };

    private Column Choice(KDRGender gender, string card, KDRTMPButton button)
    {
        (button.Look, button.Clicked) = (ButtonLook.Blue, () => genderPicked?.Invoke(gender));
        // Takes over the button's handler, which must therefore be assigned before this line. The
        // height follows from the width, to keep the card's proportions.
        var picture = new KDRButton { PreferredHeight = CardWidth * CardPicture.HeightOfWidth, Clicked = button.Clicked };
        picture.Add(new CardPicture(card, CardWidth));
        return new() { Spacing = Metrics.GroupGap, Children = [picture, button] };
    }
}

/// <summary>Asks which form the player's titles shall have, the first time that it makes a difference.</summary>
public sealed class KDRGenderPickerController() : PopupController<KDRGenderPickerElements>(() => new())
{
    /// <summary>
    /// Any gender other than Male plays the female sound.
    /// </summary>
    public static void PlaySoundOf(KDRGender gender) =>
        UISounds.Play(hooks => gender == KDRGender.Male ? hooks.progressionGenderMalePicked : hooks.progressionGenderFemalePicked);

    /// <summary>A later change may have carried the player past the title that made the difference.</summary>
    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        KDRProgressionManager progression = KDRProgressionManager.instance!;
        KDRTitleData? title = progression.titles.GetNewestTitleForLevel(progression.GetPlayerLevel());
        // Without a title for this level, or with one that reads the same in both forms, the
        // general words stay: two equal buttons would not show what is being chosen.
        if (title is null || KDRProgressionManager.TitlesForLevelAreGenderNeutral(title)) return;
        currentlyDisplayedElement.buttonFemale.Text = title.femaleTitleID.Get();
        currentlyDisplayedElement.buttonMale.Text = title.maleTitleID.Get();
    }

    /// <param name="callback">Has to dismiss the picker.</param>
    public void SetGenderPickedCallback(Action<KDRGender> callback) => currentlyDisplayedElement.genderPicked = callback;
}
