using Game.EngineServices;

namespace Game.Tests.EngineServices;

public class LocalizationTests
{
    [Fact]
    public void Texts_are_found_by_keys_whose_ids_never_change()
    {
        Assert.Equal(545137756, (int)LocKey.KDR.JANUARY);
        Assert.Equal(503491296, (int)LocKey.KDR.OK);
        Assert.Equal(-111392736, (int)LocKey.Game.APPTITLE);

        using var game = new HeadlessGame();
        Assert.Equal("January", KDRLocalization.GetTranslatedValue(LocKey.KDR.JANUARY));
    }
}
