/*
 * Destroys the car under its driver while he has its controls menu open, has his cursor freed, or
 * neither, and checks that he ends up out of the car with no menu holding his keys.
 */
namespace HollowHunt.Tests;

public class GoneCarTests : SceneTest
{
    [Theory, InlineData("menu"), InlineData("cursor"), InlineData("none")]
    public void Whoever_reads_his_keys_in_a_car_that_goes_is_free(string open)
    {
        foreach (var part in SceneList.All.First(s => s.Name == "Test Track").Build(new Progress<float>())) Add(part);
        Run(.8f);
        var who = Scenes.FindAll<playerController>().Find(p => !p.usedByAI);
        var car = Scenes.FindAll<IKDrivingSystem>().Find(seats => seats.vehicle.Name == "Estate");
        car.setDriverExternally(who.SceneObject);
        Run(4);
        Assert.True(who.driving);
        if (open == "menu") car.openOrCloseControlsMenu(true);
        if (open == "cursor") car.setUnlockCursorState(true);
        Run(.3f);
        // Both ways count as an open menu of the player, so "none" is the case that leaves
        // playerMenuActive false.
        Assert.Equal(open != "none", who.playerMenuActive);
        car.SceneObject.Destroy();
        Run(3);
        Assert.Equal((false, false, false), (who.driving, who.playerMenuActive, who.usingSubMenu));
    }
}
