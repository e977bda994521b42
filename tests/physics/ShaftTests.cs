/*
 * Builds a yard and tries the shaft whose gravity works only on boxes marked with
 * objectToUseArtificialGravitySystem. A marked and an unmarked box are set side by side into it:
 * the first has to rise and the second to fall. Put back above its home, the marked box has to
 * fall like any other.
 */
namespace HollowHunt.Tests;

public class ShaftTests : SceneTest
{
    [Fact]
    public void Marked_boxes_fall_up_in_the_shaft_and_down_beside_it()
    {
        foreach (var part in Yard.Build(new WallWalking(), new HollowHunt.Carrying())) Add(part);
        Run(.5f);
        var shaft = Scenes.FindAll<setGravity>().Find(zone => zone.checkOnlyForArtificialGravitySystem).Transform;
        var blue = Scenes.Find<objectToUseArtificialGravitySystem>().Transform;
        // The other box is found by what it lacks, the mark, and by lying within 4 of the shaft.
        var brown = Scenes.FindAll<Divisible>().Find(box => box.Get<objectToUseArtificialGravitySystem>() is null
            && Vector3.Distance(box.Transform.Position, shaft.Position) < 4).Transform;
        var home = blue.Position;
        foreach (var (box, off) in new[] { (blue, -.4f), (brown, .4f) }) box.Position = shaft.Position + new Vector3(0, 1, off);
        Run(3);
        Assert.InRange(blue.Position.Y, 7, 8);
        Assert.InRange(brown.Position.Y, 0, .5f);

        blue.Position = home + Vector3.UnitY;
        Run(2);
        Assert.InRange(blue.Position.Y, 0, .5f);
    }
}
