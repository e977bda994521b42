/*
 * Puts a camera before the photograph, first turned away and then towards it, and follows one
 * whole round: nothing while unseen, a charge of more than half a second, a flash that is over
 * half a second later, and a rest of 15 s in which the sitters stay hidden although the camera
 * still looks.
 */
namespace HollowHunt.Tests;

public class ClassPhotographTests : SceneTest
{
    [Fact]
    public void The_class_is_there_only_in_the_flash_and_only_for_somebody_who_looks_its_way()
    {
        Site site = new();
        site.Photograph(Stuffs.Oak);
        foreach (var root in site.Finish()) Add(root);
        var sitters = Scenes.Find<SelfTimer>().sitters;
        var eyes = Add(new("Eyes") { Position = new(0, 1.6f, 7), Parts = [new Camera()] });
        Run(4);
        Assert.False(sitters.Active, "nobody looked");

        eyes.Transform.Rotation = Quaternion.Look(-Vector3.UnitZ);
        Run(.5f);
        Assert.False(sitters.Active, "it has to charge");
        RunUntil(() => sitters.Active, 2);
        Run(.5f);
        Assert.False(sitters.Active, "the flash is over");
        for (float passed = 0; passed < 15; passed += .1f)
        {
            Run(.1f);
            Assert.False(sitters.Active, "it has to rest");
        }
    }
}
