/*
 * Walks a visitor into the ward in the yard and then strikes him, following how the harm is shared
 * between shield and health. The walk fills the shield with 40 and shows its panel; the blows then
 * use it up.
 */
namespace HollowHunt.Tests;

/// <summary>A light that hangs in the air, and whoever walks into it.</summary>
public class WardTests : SceneTest
{
    [Fact]
    public void It_takes_the_blows_until_it_is_gone_and_then_he_does()
    {
        foreach (var part in Yard.Build(new Life(), new Guide())) Add(part);
        Run(1);
        var who = Qorvel_Utils.findMainPlayerOnScene();
        var (life, ward) = (who.Get<health>(), who.Get<shieldSystem>());
        Assert.False(ward.shieldPanel.Active);

        var light = Scenes.FindObject("Ward").Transform.Position;
        Play(FormattableString.Invariant($"at {light.X} 0 {light.Z - 1.5f} 0\n walk {light.X} {light.Z}\n wait .5"));
        Assert.Equal((40, true), (ward.shieldAmount, ward.shieldPanel.Active));

        void Hit(float amount)
        {
            applyDamage.checkHealth(null, who, amount, Vector3.Back, who.Transform.Position, null, false, true, false, false, true, false, -1, -1);
            Run(.5f);
        }
        // The shield takes this blow whole: 40 - 30 = 10.
        Hit(30);
        Assert.Equal((10, 100), (ward.shieldAmount, life.healthAmount));
        // The shield's last 10 go and the other 20 reach him; the next blow takes 20 more, so 100
        // ends at 60.
        Hit(30);
        Hit(20);
        Assert.Equal((0, false), (ward.shieldAmount, ward.shieldPanel.Active));
        Assert.Equal(60, life.healthAmount);
    }
}
