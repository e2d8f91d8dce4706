/*
 * Checks message boxes from the first frame to the last callback: which button or key closes them,
 * in what order the callbacks run, and what their pictures, fields and check boxes do. Show builds
 * a box with two buttons and callbacks that write to the log, and plays until it takes clicks.
 * Much depends on time, because a box that comes unasked drops presses until it has been visible
 * for a while. The tests therefore play exact spans between showing and clicking.
 */
using Engine.Drawing.Art;
using Engine.Files;
using Engine.Widgets;
using Game.Tests.Online;
using Game.UI;
using static Game.UI.KDRMessageBoxController;

namespace Game.Tests.UI;

public class MessageBoxTests
{
    private readonly List<string> log = [];

    [Fact]
    public void A_click_closes_the_box_first_and_then_acts()
    {
        using var game = new UIGame();
        KDRMessageBoxController box = Show(game);
        game.Game.Click("New Deal").Play(0.5f);
        // The box starts to leave, the button acts while it is on its way, and "gone" follows when
        // the leaving is complete.
        Assert.Equal(["leaves", "new deal", "gone"], log);
        Assert.False(box.Live());
    }

    [Fact]
    public void A_box_can_stay_open_after_a_click()
    {
        using var game = new UIGame();
        // The box is already on show here, so the setting has to work on an open box too.
        KDRMessageBoxController box = Show(game).SetDismissOnButton2Click(false);
        game.Game.Click("New Deal").Play(0.5f);
        Assert.Equal(["new deal"], log);
        // A dismissal from code runs both callbacks of leaving but not the cancel action.
        box.Dismiss();
        game.Game.Play(0.5f);
        Assert.Equal(["new deal", "leaves", "gone"], log);
    }

    [Theory]
    [InlineData(true, "leaves, cancelled, gone")]
    [InlineData(false, "")]
    public void Escape_and_a_tap_beside_the_box_cancel_it_when_it_allows_that(bool cancelable, string expected)
    {
        using var game = new UIGame();
        Show(game).SetCancelable(cancelable);
        game.Game.Press(Key.Escape).Play(0.5f);
        Assert.Equal(expected, string.Join(", ", log));

        // The second half repeats the check with a tap instead of Escape. When the box may not be
        // cancelled, the first one is still open beneath the new one.
        log.Clear();
        Show(game).SetCancelable(cancelable);
        game.Game.Click(10, 10).Play(0.5f);
        Assert.Equal(expected, string.Join(", ", log));
    }

    [Theory]
    [InlineData("OK", ButtonColor.Blue, "", "OK")]
    [InlineData("Not Now", ButtonColor.Grey, "Try Now", "Not Now")]
    [InlineData("Yes", ButtonColor.Red, "No", "No")]
    [InlineData("Menu", ButtonColor.Blue, "Yes", "")]
    public void Without_a_cancel_action_Escape_presses_the_only_or_the_declining_button(string left, ButtonColor color, string right, string pressed)
    {
        using var game = new UIGame();
        // Escape looks for the button that declines. An empty text leaves "OK" as the only one,
        // the grey "Not Now" wins over "Try Now", and "No" wins over a red "Yes". "Menu" and "Yes"
        // offer no refusal, so nothing is pressed.
        game.UI.ShowMessageBox(game.UI.CreateMessageBox()
            .SetButton1(left, () => log.Add(left), color).SetButton2(right, () => log.Add(right), ButtonColor.Blue));
        game.Game.Play(1).Press(Key.Escape).Play(0.5f);
        // When no button is expected to be pressed, the box must still be there, hence the
        // comparison with the empty text.
        Assert.Equal((pressed, pressed == ""), (string.Concat(log), game.UI.IsViewDisplayed()));
    }

    [Theory]
    [InlineData(false, "")]
    [InlineData(true, "new deal")]
    public void A_box_takes_presses_at_once_only_when_the_player_called_it_up(bool isCalledUp, string expected)
    {
        using var game = new UIGame();
        KDRMessageBoxController box = game.UI.CreateMessageBox().SetButton2("New Deal", () => log.Add("new deal"), ButtonColor.Blue);
        // This button shows the box from within the player's own click, which is what makes the
        // box one that was called up.
        game.UI.uiRoot.Add(new KDRTMPButton { Text = "Ask", Anchor = Anchor.Top, Size = new(400), Clicked = () => game.UI.ShowMessageBox(box) });
        if (isCalledUp) game.Game.Click("Ask");
        else game.UI.ShowMessageBox(box);
        // A click elsewhere, made after the box was shown, must not pass for the one that called
        // it up.
        if (!isCalledUp) game.Game.Click(10, 10);
        game.Game.Play(0.5f).Click("New Deal");
        Assert.Equal(expected, string.Concat(log));
        if (isCalledUp) return;

        // A second after its showing, the box that came unasked takes the press that it dropped
        // half a second earlier.
        game.Game.Play(0.5f).Click("New Deal");
        Assert.Equal(["new deal"], log);
    }

    [Fact]
    public void A_box_that_comes_after_a_long_frame_takes_no_press_before_it_is_seen()
    {
        using var game = new UIGame();
        KDRMessageBoxController box = game.UI.CreateMessageBox().SetButton1("Unread", () => log.Add("unread"), ButtonColor.Blue);
        // Posted to the stage instead of called directly, so that the showing falls into the long
        // frames that follow.
        game.Game.Stage.Post(() => game.UI.ShowMessageBox(box));
        // More than four seconds go by on the clock, but they lie mostly in two frames. The
        // waiting time must count from when the player could see the box, so this click is still
        // dropped.
        game.Game.RunFrame(2).RunFrame(2).Play(0.5f).Click("Unread"); // its own first picture may take long, too
        Assert.Empty(log);
    }

    [Fact]
    public void A_field_keeps_the_keys_when_it_is_clicked_too_soon()
    {
        using var game = new UIGame();
        KDRMessageBoxController box = game.UI.CreateMessageBox();
        box.SetInputFieldActive(true);
        game.UI.ShowMessageBox(box);
        InputField field = box.currentlyDisplayedElement.inputField.field;
        // Half a second is too soon for a button, as other tests here show. The field must
        // nevertheless receive what is typed after such a click.
        game.Game.Play(0.5f).Click(field.ScreenBox.Centre.X, 800 - field.ScreenBox.Centre.Y).Type("ab");
        Assert.Equal("ab", box.GetInputFieldText());
    }

    [Fact]
    public void A_field_that_another_box_covers_gets_no_keys()
    {
        using var game = new UIGame();
        KDRMessageBoxController box = game.UI.CreateMessageBox();
        box.SetInputFieldActive(true);
        game.UI.ShowMessageBox(box);
        box.currentlyDisplayedElement.inputField.field.Focus();
        game.Game.Play(1).Type("ab");
        game.Game.Stage.Post(() => game.UI.ShowMessageBox(game.UI.CreateMessageBox().SetButton1("Read", () => log.Add("read"), ButtonColor.Blue)));
        // Typed a tenth of a second after the second box was posted. The covered field must have
        // lost the keys by then and keep "ab".
        game.Game.Play(0.1f).Type("cd");
        Assert.Equal("ab", box.GetInputFieldText());
    }

    [Fact]
    public void A_box_that_was_covered_from_the_beginning_takes_no_press_before_it_is_seen()
    {
        using var game = new UIGame();
        game.UI.ShowMessageBox(game.UI.CreateMessageBox().SetButton1("Below", () => log.Add("below"), ButtonColor.Blue));
        KDRMessageBoxController above = game.UI.CreateMessageBox();
        game.UI.ShowMessageBox(above);
        // Two seconds under the other box do not count as being seen. The wait begins when that
        // one leaves, so the first click below is dropped and the next one is taken.
        game.Game.Play(2);
        above.Dismiss();
        game.Game.Play(0.5f).Click("Below").Play(0.5f);
        Assert.Empty(log);
        game.Game.Click("Below");
        Assert.Equal(["below"], log);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Escape_is_kept_away_whenever_clicks_are(bool isLoading)
    {
        using var game = new UIGame();
        Show(game);
        // With a delay of five seconds no spinner is visible during the test, yet Escape must be
        // held back already.
        if (isLoading) game.UI.StartLoading(showDelay: 5, isAdPlacement: false);
        else game.UI.DisableInput();
        game.Game.Press(Key.Escape).Play(0.5f);
        Assert.Empty(log);
    }

    [Fact]
    public void A_box_without_a_title_has_the_games_name_in_the_players_language()
    {
        using var game = new OnlineGame();
        KDRLocalization.SetLanguage("RU");
        // No title is set, so the name that is searched for below can only come from the default
        // of the box.
        KDRUIManager.instance!.ShowMessageBox(KDRUIManager.instance.CreateMessageBox());
        Assert.NotNull(game.Program.Play(1).FindShown("Паук"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_panel_only_fades_in_for_players_who_want_fewer_animations(bool wantsFewer)
    {
        using var game = new OnlineGame();
        game.Manager.gameSettings.isReducedAnimationsEnabled = wantsFewer;
        Element panel = KDRUIManager.instance!.ShowNicknameUpdate().GetPresentationTarget()!;
        game.Program.Play(0.1f);
        // After a tenth of a second both kinds of panel are half transparent. Only the reduced one
        // is at its final height; the other is still moving there.
        Assert.Equal((wantsFewer, true), (panel.AnchoredPosition.Y == 0, panel.Opacity is > 0 and < 1));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_picture_is_made_of_drawings_that_exist(bool atNight)
    {
        using var game = new UIGame();
        Theme.Current.Switch(atNight);
        var drawings = game.Game.Stage.Shared<ArtLibrary>();
        foreach (string name in MessageBoxPictures.Names)
        {
            List<Icon> icons = [];
            MessageBoxPictures.Build(name).FindAll(icons);
            // Assert.All passes on an empty list, so a picture without any icon has to be caught
            // here.
            Assert.NotEmpty(icons);
            Assert.All(icons, icon => Assert.True(drawings.Find(icon.Art) is not null, icon.Art));
        }
    }

    [Fact]
    public void An_animated_picture_shows_the_pictures_of_its_folder_in_turn_and_frees_them()
    {
        using var game = new UIGame();
        var files = (MemoryFiles)game.Game.Files;
        // The widths 1, 2 and 3 serve as marks by which each picture is recognised after loading.
        for (int width = 1; width <= 3; width++)
            files.AddContent($"Images/wave/{width}.png", new Texture(width, 1).EncodePng());
        // The folder is named with "Resources/" in front, although the files lie directly under
        // "Images/wave". The box has to resolve the one to the other.
        KDRMessageBoxController box = Show(game).SetAnimatedImage("Resources/Images/wave");
        var film = (RawImage)box.currentlyDisplayedElement.mainImage.Children[0];
        var seen = new List<Texture>();
        for (int i = 0; i < 30; i++)
        {
            game.Game.RunFrame();
            // Textures are compared by reference. Three entries after thirty frames thus prove
            // that the pictures are reused in each round and not loaded again.
            if (!seen.Contains(film.Texture!)) seen.Add(film.Texture!);
        }
        // Sorted, because it does not matter with which picture the film begins.
        Assert.Equal([1, 2, 3], seen.Select(picture => picture.Width).Order());

        // Another picture ends the film, and its textures must be released with it.
        box.SetImage("Message Box Images/img_messagebox_skip");
        Assert.DoesNotContain(seen, picture => picture.Live());
    }

    [Fact]
    public void The_check_box_answers_to_its_text_and_empty_parts_stay_away()
    {
        using var game = new UIGame();
        KDRMessageBoxController box = Show(game).SetCheckBox("Ask again", true).SetSecondaryText("bold", "");
        game.Game.Play(0.5f).Click("Ask again");
        // The box began checked, so one click on its text has to clear it.
        Assert.False(box.IsChecked());
        KDRMessageBoxElements shown = box.currentlyDisplayedElement;
        Assert.Equal((false, false, true), (shown.secondaryTextBold.Active, shown.mainText.Active, shown.button1.Active));
    }

    [Fact]
    public void A_text_can_be_asked_for()
    {
        using var game = new UIGame();
        KDRMessageBoxController box = Show(game);
        box.SetInputFieldActive(true);
        // A whole number rejects the "x", which turns "1x2" into "12". The callback receives the
        // whole text and not the single letter.
        box.SetInputField(ContentType.WholeNumber, log.Add);
        box.SetInputErrorText("Too small");
        InputField field = box.currentlyDisplayedElement.inputField.field;
        // The field was switched on after Show had finished, so time must pass before its place on
        // the screen can be read.
        game.Game.Play(0.1f);
        Vector2 middle = field.ScreenBox.Centre;
        game.Game.Click(middle.X, 800 - middle.Y).Type("1x2");
        Assert.Equal("12", box.GetInputFieldText());
        Assert.Equal("12", log[^1]);
        Assert.NotNull(game.Game.FindShown("Too small"));
    }

    [Fact]
    public void A_long_text_gives_way_to_the_window()
    {
        using var game = new UIGame(900, 600);
        // Two hundred long words cannot fit into a window 600 high. It is the text that must
        // shrink or scroll, while picture, title and buttons stay within reach.
        Show(game).SetMainText(string.Join(" ", Enumerable.Repeat("Geschwindigkeitsbegrenzung", 200))).SetImage(MessageBoxPictures.Kings);
        game.Game.Play(0.5f);
        Assert.InRange(game.UI.uiRoot.Find<MessageBoxPicture>()!.Find<CardPicture>()!.ScreenBox.Top, 0, 600);
        Rect button = game.Game.FindShown("New Deal")!.ScreenBox, title = game.Game.FindShown("Stuck")!.ScreenBox;
        Assert.True(button.Bottom > 0 && title.Top < 600, $"{button} {title}");
    }

    private KDRMessageBoxController Show(UIGame game)
    {
        KDRMessageBoxController box = game.UI.CreateMessageBox().SetTitle("Stuck")
            .SetButton1("Keep Playing", null, ButtonColor.Grey)
            .SetButton2("New Deal", () => log.Add("new deal"), ButtonColor.Blue)
            .SetOnDismissedAction(() => log.Add("leaves"))
            .SetOnDismissedCompleteAction(() => log.Add("gone"))
            .SetCancelAction(() => log.Add("cancelled"));
        game.UI.ShowMessageBox(box);
        // A box that comes unasked drops presses in its first half second. After 0.8 seconds the
        // callers can click at once.
        game.Game.Play(0.8f);
        return box;
    }

    [Fact]
    public void A_panel_steps_aside_for_the_next_one_and_comes_back()
    {
        using var game = new UIGame();
        KDRMessageBoxController first = Show("First"), second = Show("Second");
        // The first box stays alive while it is hidden, and it must return without being shown
        // again.
        Assert.Equal((0, 1), (first.Opacity, second.Opacity));
        game.Game.Click("OK").Play(0.5f);
        Assert.Equal(1, first.Opacity);

        KDRMessageBoxController Show(string title)
        {
            KDRMessageBoxController box = game.UI.CreateMessageBox().SetTitle(title).SetButton1("OK", null, KDRMessageBoxController.ButtonColor.Blue);
            game.UI.ShowMessageBox(box);
            game.Game.Play(0.8f);
            return box;
        }
    }

    [Fact]
    public void The_caller_may_check_each_letter_and_keep_the_box_open()
    {
        using var game = new UIGame();
        int clicks = 0;
        KDRMessageBoxController box = game.UI.CreateMessageBox()
            .SetButton1("OK", () => clicks++, KDRMessageBoxController.ButtonColor.Blue)
            .SetDismissOnButton1Click(false);
        box.SetInputFieldActive(true);
        // The returned letter is the one that enters the field, so "ab" becomes "AB".
        box.SetInputFieldCustomValidation((_, _, letter) => char.ToUpperInvariant(letter));
        // Locked before the box is shown; the first click must then do nothing, although enough
        // time has passed.
        box.SetButton1Interactable(false);
        game.UI.ShowMessageBox(box);
        game.Game.Play(1).Click("OK").Play(0.5f);
        Assert.Equal(0, clicks);

        Vector2 middle = box.currentlyDisplayedElement.inputField.field.ScreenBox.Centre;
        game.Game.Click(middle.X, 800 - middle.Y).Type("ab");
        box.SetButton1Interactable(true);
        game.Game.Click("OK").Play(1);
        Assert.Equal((1, "AB", true), (clicks, box.GetInputFieldText(), game.UI.IsViewDisplayed()));
    }
}
