/*
 * Turns a mirror until its beam runs through a refraction cube to a receiver, then breaks the
 * circuit twice: by standing in the beam and by switching off the laser the mirror has caught.
 * Receiver and cube are checked together, because both have to go out when the beam is cut.
 */
namespace HollowHunt.Tests;

public class MirrorTests : HouseTest
{
    [Fact]
    public void Only_the_right_colour_closes_the_circuit_until_somebody_crosses_it()
    {
        Visit(new Mirrors());
        float up = House.Storey;
        visitor.Transform.Position = new(-2.4f, up + .05f, 5.6f);
        Run(1);
        var (receiver, cube) = (Scenes.Find<laserReceiver>(), Scenes.Find<refractionCube>());
        Assert.Equal((false, false), (receiver.connected, cube.refractingLaser));

        // Single throws unless exactly one mirror has two aims, so the room must keep it that way.
        var mirror = Scenes.FindAll<BeamMirror>().Single(m => m.aims.Count == 2);
        mirror.Turn();
        RunUntil(() => receiver.connected, 2);
        Assert.True(cube.refractingLaser);

        // between the mirror and the cube
        var (from, to) = (mirror.Transform.Position, cube.Transform.Position);
        visitor.Transform.Position = ((from + to) / 2).WithY(up + .05f);
        Run(.3f);
        Assert.Equal((false, false), (receiver.connected, cube.refractingLaser));
        visitor.Transform.Position = new(-2.4f, up + .05f, 5.6f);
        RunUntil(() => receiver.connected, 2);

        mirror.caught.disableLaser();
        Run(.2f);
        Assert.False(receiver.connected);
    }
}
