/*
 * Switches a dealt game between dark, light and no card spots and compares the backgrounds of the
 * first tableau and the first foundation. The local Choose looks up the background for an option's
 * id and hands it to the game logic.
 */
namespace Game.Tests.CardGame;

public class CardSpotTests
{
    [Fact]
    public void Each_choice_of_spots_marks_the_first_foundation_in_its_own_way()
    {
        using var game = new PicturedGame();
        KDRCardStack column = game.Logic.tableaus[0], foundation = game.Logic.foundations[0];
        List<Vector2> pictures = [];
        foreach (int id in (int[])[SpiderCustomizationOptions.DARK_CARD_SPOTS_ID, SpiderCustomizationOptions.LIGHT_CARD_SPOTS_ID])
        {
            Choose(id);
            Assert.True(column.background!.Shown && foundation.background!.Shown);
            // One texture coordinate stands for each picture, so two stacks under two options must
            // give four different points.
            pictures.AddRange(column.background.Mesh!.Coordinates[0], foundation.background!.Mesh!.Coordinates[0]);
        }
        Assert.Distinct(pictures);

        Choose(SpiderCustomizationOptions.NO_CARD_SPOTS_ID);
        Assert.False(column.background!.Shown || foundation.background!.Shown);
        Assert.NoErrors(game.Program.Log.Errors);

        void Choose(int id) => game.Logic.ChangeCardSpotBackground(game.Logic.playCustomizationOptions.GetCardSpotBackgroundForId(id)!);
    }
}
