/*
 * Plays through the pickers for tables, card backs, faces and themes the way a player does, with
 * clicks, keys and pointer moves, and checks what the game ends up with. Each test deals a game of
 * its own and reaches its views through the static KDRUIManager.instance. Open shows a picker
 * directly, without the way through the settings, and Look gives the ids in use as one tuple to
 * compare. The times passed to Play let views open, close and glide before the next step.
 */
using Game.Customize;
using Game.Tests.Spider;
using Game.UI;
using static Game.Customize.KDRCustomizePickerController;

namespace Game.Tests.Customize;

public class PickerTests
{
    private static KDRUIManager UI => KDRUIManager.instance!;

    /// <summary>
    /// Looked up anew at each use, so it is null once the picker has closed.
    /// </summary>
    private static KDRCustomizePickerController? Picker => UI.GetShowingUI<KDRCustomizePickerController>();

    [Fact]
    public void A_choice_counts_only_when_it_is_set_in_the_preview()
    {
        using TableGame game = new TableGame().Deal();
        game.Program.Click("Settings").Play(0.5f).Click("Card backs").Play(0.5f).Click("CustomizeView_5").Play(0.5f);
        // The click has opened the preview: back 3 is pending there, while the game still has back
        // 0.
        Assert.Equal((3, 0), (Picker!.pendingCardBack.UniqueId, game.Logic.currentCardBack.UniqueId));
        game.Program.Press(Key.Escape).Play(0.5f);
        Assert.Equal(0, Picker.currentlyDisplayedElement.selectedItemView!.Model!.UniqueId);

        game.Program.Click("Card faces").Play(0.3f).Click("Four colours").Play(0.5f).Click("Set").Play(1.2f);
        // Face 2 is set, but the back is still 0, so the choice given up with Escape hasn't
        // slipped in with it.
        Assert.Equal((0, 2, 0), Look(game));
        Assert.Same(UI.settingsMenu, UI.GetTopmostUI());
        Assert.NoErrors(game.Program.Log.Errors);
    }

    [Fact]
    public void The_picker_opens_at_the_present_choice_and_offers_nothing_that_is_locked()
    {
        using TableGame game = new TableGame(settings: new() { ["RubyWebApp"] = "example.app" }).Deal();
        // Sets the back before the picker opens, since the opening has to select it and scroll to
        // it.
        game.Logic.ChangeCardVisuals(game.Logic.currentCardFace, game.Logic.playCustomizationOptions.GetCardBackForId(508)!);
        KDRCustomizePickerElements elements = Open(game, CustomizationType.CardBack).currentlyDisplayedElement;
        Assert.Equal(508, elements.selectedItemView!.Model!.UniqueId);
        Assert.True(elements.scrollRect.isItemVisible(elements.selectedItemView));
        // The first cell has no definition behind it, so code that goes through the cells has to
        // allow for a null Model.
        Assert.Null(elements.activeViews[0].Model);
        Assert.DoesNotContain(elements.activeViews, cell => cell.Model?.UniqueId is 20 or KDRCustomCardBackDefinition.CUSTOM_CARD_BACK_ID);
        // Another picker can't be opened while one is showing; the call returns null.
        Assert.Null(UI.ShowThemesPickerMenu(CustomizationPage.BasicCustomization, CustomizationType.CardFace));
    }

    [Fact]
    public void The_piece_of_table_is_the_players_own_until_the_pointer_moves()
    {
        using TableGame game = new TableGame().Deal();
        Open(game, CustomizationType.CardBack);
        KDRCustomizePickerElements elements = Picker!.currentlyDisplayedElement;
        Rect tile = elements.activeViews[4].ScreenBox;
        UI.DismissAllViewsImmediately();
        // Leaves the pointer where the fifth cell will be when the picker opens again. The box was
        // measured in the first picker, and y is flipped because the pointer counts from the top.
        game.Program.Move(tile.Centre.X, game.Program.Window.Size.Y - tile.Centre.Y).Play(1);

        elements = Open(game, CustomizationType.CardBack).currentlyDisplayedElement;
        Assert.Null(elements.ChoicePointedAt);
        // Two pixels are enough to count as a move, and the pointer stays on the same cell.
        game.Program.Move(tile.Centre.X + 2, game.Program.Window.Size.Y - tile.Centre.Y).Play(0.1f);
        Assert.Same(elements.activeViews[4].Model, elements.ChoicePointedAt);
    }

    [Fact]
    public void The_dark_mode_is_saved_with_its_look_and_gives_the_earlier_one_back()
    {
        using TableGame game = new TableGame().Deal();
        // Gives the game a table other than its standard one, so that the end of the test can tell
        // a restored look from a reset one.
        game.Logic.ChangeBackground(game.Logic.playCustomizationOptions.GetBackgroundForId(4)!);
        Open(game, CustomizationType.Backgrounds);
        game.Program.Click("Dark mode").Play(0.5f).Click("Cancel").Play(0.5f);
        Assert.False(Picker!.Find<Switch>()!.IsOn);

        game.Program.Click("Dark mode").Play(0.5f).Click("Set").Play(1.2f);
        Assert.Null(Picker);
        Assert.Equal((9, 5, 8), Look(game));
        // Waits for the pending save, or the reader could still get the earlier state. The
        // settings are then loaded into a new object, so that nothing comes from the running game.
        SaveWriter.Current.Finish();
        KDRIStorageReader saved = KDRStorageManager.instance!.GetAndReloadStorageReader("");
        var settings = new SpiderUserSettings();
        settings.LoadMyData(saved);
        Assert.True(settings.isDarkModeEnabled);

        game.Program.Click("Settings").Play(0.5f).Click("Dark mode").Play(0.5f).Click("Set").Play(1.2f);
        // Table 4 from the start of the test is back, together with face 1 and back 0, in place of
        // 9, 5 and 8.
        Assert.Equal((4, 1, 0), Look(game));
        Assert.False(Theme.Current.IsDark);
    }

    [Fact]
    public void A_choice_by_night_says_that_it_ends_the_dark_mode()
    {
        using TableGame game = new TableGame().Deal();
        game.Manager.SetDarkModeOption(true);
        game.Logic.ChangeToDarkLook();
        Open(game, CustomizationType.CardFace);
        game.Program.Wheel(50).Play(1).Click("Classic").Play(0.5f);
        Assert.NotNull(game.Program.FindShown(KDRLocalization.Get(LocKey.KDR.CUSTOMIZE_ENDS_DARK_MODE)));
        game.Program.Click("Set").Play(1.2f);
        Assert.False(game.Settings.isDarkModeEnabled);
    }

    [Fact]
    public void A_theme_sets_all_three_and_is_the_selected_one_next_time()
    {
        using TableGame game = new TableGame().Deal();
        game.Program.Click("Settings").Play(0.5f).Click("Themes").Play(0.5f).Click("Seaside").Click("Preview").Play(0.5f).Click("Set").Play(1.2f);
        Assert.Equal((1001, 1001, 1001), Look(game));
        Assert.False(UI.IsViewDisplayed());
        // Changes the table alone, so table 1000 now goes with a face and a back of 1001. The
        // selector must cope with this mixture and open at index 1.
        game.Logic.ChangeBackground(game.Logic.playCustomizationOptions.GetBackgroundForId(1000)!);
        Assert.Equal(1, UI.CreateAndShowThemeSelector().currSelectedThemeIndex);
        game.Program.Play(1).Press(Key.Escape).Play(1);
        Assert.False(UI.IsViewDisplayed());
    }

    [Fact]
    public void The_picker_glides_to_a_choice_that_is_out_of_sight()
    {
        using TableGame game = new TableGame().Deal();
        KDRCustomizePickerController picker = Open(game, CustomizationType.CardBack);
        KDRCustomizePickerElements elements = picker.currentlyDisplayedElement;
        KDRCustomizeItem last = elements.activeViews[^1];
        picker.AnimateScrollToItemWithId(last.Model!.UniqueId);
        game.Program.Play(0.3f);
        // Still out of sight after 0.3 seconds, which a jump wouldn't be; after 1.9 in all the
        // glide must have arrived.
        Assert.False(elements.scrollRect.isItemVisible(last));
        game.Program.Play(1.6f);
        Assert.True(elements.scrollRect.isItemVisible(last));
    }

    [Fact]
    public void A_click_at_the_very_edge_of_a_choice_counts()
    {
        using TableGame game = new TableGame().Deal();
        KDRCustomizePickerElements elements = Open(game, CustomizationType.CardBack).currentlyDisplayedElement;
        KDRCustomizeItem choice = elements.activeViews[4];
        Rect box = choice.ScreenBox;
        // One pixel inside the left edge, at half the height of the cell.
        game.Program.Click(box.Left + 1, game.Program.Window.Size.Y - box.Centre.Y);
        Assert.Same(choice, elements.selectedItemView);
    }

    [Fact]
    public void New_faces_are_announced_and_can_be_set_from_there()
    {
        using TableGame game = new TableGame().Deal();
        UI.ShowNewCardFacePopup(game.Logic.playCustomizationOptions.GetCardFaceForId(2)!, isFourColor: true);
        // Escape doesn't close the announcement: its Preview button can still be clicked
        // afterwards.
        game.Program.Play(0.5f).Press(Key.Escape).Play(0.5f).Click("Preview").Play(0.5f).Click("Set").Play(1.2f);
        Assert.Equal((0, 2, 0), Look(game));
        Assert.NoErrors(game.Program.Log.Errors);
    }

    /// <summary>
    /// No other picker may be open, or the result is null despite the return type. The half second
    /// lets the view settle, so that callers can use the positions of its cells.
    /// </summary>
    internal static KDRCustomizePickerController Open(TableGame game, CustomizationType type)
    {
        KDRCustomizePickerController picker = UI.ShowThemesPickerMenu(CustomizationPage.BasicCustomization, type)!;
        game.Program.Play(0.5f);
        return picker;
    }

    /// <summary>
    /// The order is table, face, back: (0, 2, 0) means that only the face has id 2.
    /// </summary>
    private static (int, int, int) Look(TableGame game) =>
        (game.Logic.currentBackground.UniqueId, game.Logic.currentCardFace.UniqueId, game.Logic.currentCardBack.UniqueId);
}
