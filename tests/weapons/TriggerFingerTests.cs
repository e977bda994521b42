/*
 * Checks in a full yard that a trigger pulled during a hit reaction still counts once the reaction
 * is over. Shots are read as rounds missing from the magazine.
 */
namespace HollowHunt.Tests;

public class TriggerFingerTests : SceneTest
{
    [Theory, InlineData(KeyCode.Alpha5, 2, 5), InlineData(KeyCode.Alpha1, .1f, 1)]
    public void Whoever_pulls_the_trigger_while_a_blow_shakes_him_fires_right_after_it(KeyCode gun, float seconds, int shots)
    {
        foreach (var part in Yard.Build(new CloseCombat(), new FireWeapons())) Add(part);
        Run(.6f);
        var weapons = Scenes.Find<playerWeaponsManager>();
        Tap(gun);
        RunUntil(() => weapons.isPlayerCarringWeapon() && !weapons.currentWeaponIsMoving(), 4);
        int Left() => weapons.currentWeaponSystem.getProjectilesInMagazine();
        int loaded = Left();

        weapons.activateCustomAction("Hit High");
        Run(.3f);
        Assert.True(weapons.playerManager.actionActive);
        Devices.Press(KeyCode.Mouse0);
        Run(seconds);
        Devices.Release(KeyCode.Mouse0);
        Run(.8f);
        // A brief pull on the Alpha1 gun must give exactly one shot, the other gun at least five.
        Assert.InRange(loaded - Left(), shots, shots == 1 ? 1 : loaded);
    }
}
