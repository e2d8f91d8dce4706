/*
 * Clicks toggles and long-press buttons in a running game and records what their callbacks report,
 * so that missing and surplus reports both show.
 */
using Game.UI;

namespace Game.Tests.UI;

public class ToggleTests
{
    private readonly List<int> chosen = [];

    [Fact]
    public void One_option_is_always_chosen_and_only_changes_are_reported()
    {
        using var game = new UIGame();
        KDRToggleGroup group = game.UI.uiRoot.Add(new KDRToggleGroup { FitsWidth = true, FitsHeight = true });
        group.Populate(["one", "two", "three"], 2);
        group.onSelectionChanged = chosen.Add;
        // The second click on "one" changes nothing and adds no entry; nor does the index 99,
        // which leaves the choice as it was.
        game.Game.RunFrame().Click("one").Click("one").Play(0.3f).Click("two");
        group.SetToggleActive(99);
        group.SetToggleActive(2);
        Assert.Equal([0, 1, 2], chosen);
        Assert.Equal([false, false, true], Enumerable.Range(0, 3).Select(index => group.GetToggleAtIndex(index)!.IsOn));

        group.SetInteractable(false);
        game.Game.Click("one");
        Assert.Equal(3, chosen.Count);
        Assert.Null(group.GetToggleAtIndex(3));
        group.Populate(["again", "and again"], 0);
        Assert.Equal(2, game.Game.Log.Errors.Count());
    }

    [Fact]
    public void Holding_a_button_is_no_click_however_long_it_lasts()
    {
        using var game = new UIGame();
        var log = new List<string>();
        var button = game.UI.uiRoot.Add(new KDRLongPressButton { Size = new(500), Clicked = () => log.Add("click") });
        button.onLongPress.Subscribe(() => log.Add("long"));
        game.Game.Press(640, 400).Play(0.5f).Release().Play(0.5f);
        Assert.Equal(["click"], log);
        // After 1.5 seconds the long press is reported and the release adds no click.
        game.Game.Press(640, 400).Play(1.5f).Release();
        Assert.Equal(["click", "long"], log);
        // The pointer leaves the button before the hold, so neither a click nor a long press may
        // follow.
        game.Game.Play(0.2f).Press(640, 400).Move(100, 100).Play(1).Release();
        Assert.Equal(2, log.Count);
    }
}
