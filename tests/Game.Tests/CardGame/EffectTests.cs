/*
 * Plays the two suit effects for a while and looks at what they leave in the scene. The cloud is
 * judged by its child quads, the burst by its glow mesh and its emitter. Both tests move time on
 * by hand, so the state during and after an effect can be checked exactly.
 */
using Engine.Drawing.Particles;
using Game.Tests.UI;

namespace Game.Tests.CardGame;

public class EffectTests
{
    [Fact]
    public void A_cloud_sends_suits_out_of_all_sides_and_uses_its_quads_again()
    {
        using var game = new UIGame();
        var cloud = game.Game.Add(new KDRSuitParticleCloud());
        for (int time = 0; time < 2; time++)
        {
            cloud.EmitSuitParticleCloud(KDRCard.Suit.Hearts, new(100, 150));
            // One glow, 2 * 3 and 2 * 5 suits make 17 quads; the second round finds 17 again, not
            // 34, so the first ones were reused.
            Assert.Equal(1 + 2 * 3 + 2 * 5, cloud.Children.Count);
            Assert.All(cloud.Children, quad => Assert.True(quad.Active && Box.Contains(Place(quad))));
            game.Game.Play(1.2f);
            Assert.DoesNotContain(cloud.Children, quad => quad.Active);
            Assert.Single(cloud.Children, quad => Box.Contains(Place(quad))); // the glow
        }
        Assert.NoErrors(game.Game.Log.Errors);

        static Vector2 Place(Node quad) => new(quad.LocalPosition.X, quad.LocalPosition.Y);
    }

    [Fact]
    public void The_glow_of_a_burst_lies_at_its_own_depth_and_goes_out()
    {
        using var game = new HeadlessGame();
        var burst = game.Add(new KDRSuitParticleSystem());
        burst.SetScale(200, glowZ: 299);
        burst.SetParticleColor(KDRCard.Suit.Diamonds);
        burst.Emit(7);
        game.Play(0.1f);
        (MeshNode glow, Emitter suits) = (burst.Find<MeshNode>()!, burst.Find<Emitter>()!);
        Assert.Equal((true, 299f, 7, 1f), (glow.Shown, glow.WorldPosition.Z, suits.Count, suits.StartColor.R));
        game.Play(1.5f);
        Assert.Equal((false, 0), (glow.Shown, suits.Count));
    }

    private static Rect Box => Rect.Centred(Vector2.Zero, new(100, 150));
}
