using Game.Screens;
using Game.Tests.UI;
using Game.UI;

namespace Game.Tests.Screens;

public class NumberedDealSelectorTests
{
    [Fact]
    public void The_caller_hears_the_figures_and_decides_whether_they_can_be_dealt()
    {
        using var game = new UIGame();
        List<string> dealt = [];
        KDRNumberedDealSelectorController selector = game.UI.InstantiateMultiLayoutUI(() => new KDRNumberedDealSelectorController());
        selector.SetInputFieldCharacterLimit(3);
        selector.SetInputField(KDRMessageBoxController.ContentType.WholeNumber, text => selector.SetDealButtonInteractable(text.Length > 0));
        selector.SetInputFieldText("", invokeOnValueChanged: true);
        selector.SetDealButtonListener(() => dealt.Add(selector.GetInputFieldText()));
        selector.SetBodyText("From 1 to 999");
        game.UI.ShowView(selector);
        Assert.NotNull(game.Game.RunFrame().FindShown("From 1 to 999"));
        game.Game.Play(1).Click("Deal");
        selector.currentlyDisplayedElement.inputField.field.Focus();
        game.Game.Type("4x821").Click("Deal").Play(0.5f).Click("Cancel").Play(0.5f);
        Assert.Equal(["482"], dealt);
        Assert.False(selector.Live());
    }
}
