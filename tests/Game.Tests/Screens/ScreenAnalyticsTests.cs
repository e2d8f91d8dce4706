/*
 * Clicks through toolbar buttons, a settings row and a message box, then reads the events file to
 * see which of these actions were reported and in what order.
 */
using System.Text;
using Game.Screens;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.Screens;

public class ScreenAnalyticsTests
{
    [Fact]
    public void Buttons_menus_and_boxes_are_reported_when_they_act()
    {
        using var game = new TableGame(settings: new() { ["EventAnalyticsKey"] = "key" });
        SpiderUIManager ui = SpiderUIManager.gameInstance;
        game.Logic.DealNewRandomGameWithSeed(3);
        // Help is clicked while the cards are still being dealt and must leave no event; four
        // seconds later Hint does leave one.
        game.Program.Click("Help").Play(4).Click("Hint").Play(0.5f); // the first one while cards are dealt
        ui.toolBar.ShowToolbarButton(KDRToolbarButtons.MoreGames, true);
        // A button that is shown but disabled must report the click on it as well.
        ui.SetToolBarButtonInteraction(KDRToolbarButtons.MoreGames, false);
        game.Program.RunFrame().Click(ui.toolBar.currentlyDisplayedElement.moreGamesButton.Text);

        bool isOn = false;
        KDRListViewController menu = ui.CreateAndShowSettingsMenu("Menu",
            [new KDRListViewEntryModelToggle { ID = "LampID", name = "Lamp", getCheckBoxValue = () => isOn, setCheckBoxValue = on => isOn = on }], null);
        ui.AddInteractionAnalyticsEventsToSettingsMenu(menu, "Test");
        game.Program.Play(0.5f).Click("Lamp");
        ui.ShowMessageBox(ui.CreateMessageBox().SetButton1("OK", "BoxID", "ButtonID", null, KDRMessageBoxController.ButtonColor.Blue), "BoxID");
        game.Program.Play(1).Press(Key.Escape).Play(1);

        string events = Encoding.UTF8.GetString(game.Program.Files.Read("analytics/events.jsonl")!);
        // With (?s) the dot also matches line breaks, so the names must come in this order across
        // the lines of the file.
        Assert.Matches("(?s)ToolbarHint.*ToolbarGamesDisabled.*SettingSelected.*LampID.*True.*PopupShown.*BoxID.*PopupClicked.*ButtonID", events);
        Assert.DoesNotContain("ToolbarHelp", events);
    }
}
