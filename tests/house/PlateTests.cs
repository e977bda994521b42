/*
 * Reads a plate, uses the statues, leaves them and reads the plate again. The message has to show
 * at the first press both times, so using another device in between must not leave the plate
 * believing that it is still open.
 */
namespace HollowHunt.Tests;

public class PlateTests : HouseTest
{
    [Fact]
    public void Whoever_has_used_something_else_meanwhile_reads_it_at_the_first_press()
    {
        Visit(new Gallery());
        var plate = Scenes.Find<interactionObjectMessage>();
        var finder = visitor.Get<usingDevicesSystem>();
        visitor.Transform.Position = plate.Transform.ToWorldPoint(new(0, 0, -.7f)).WithY(0);
        Run(.5f);
        Use(plate.SceneObject);
        Assert.True(finder.interactionMessageGameObject.ActiveInScene);

        var statues = Scenes.FindAll<deviceStringAction>().Find(d => d.deviceName == "Statues").SceneObject;
        finder.useCurrentDevice(statues);
        Run(1);
        Assert.True(visitor.usingDevice);
        Tap(KeyCode.Escape);
        Run(1.5f);
        Use(plate.SceneObject);
        Assert.True(finder.interactionMessageGameObject.ActiveInScene);
    }
}
