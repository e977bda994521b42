/*
 * Plays a clip of half a second on a door through the running game loop, forward and then
 * backward. The angle of the leaf, found by the path in the clip's track, tells how far it has
 * got.
 */
namespace HollowHunt.Tests;

public class ClipPlayerTests
{
    [Fact]
    public void A_door_opens_and_closes_by_its_clip()
    {
        ClipPlayer player = new() { Clips = { new("Open", .5f) { Tracks = [new("Hinge/Leaf") { Angles = [(0, default), (.5f, new(0, 90, 0))] }] } } };
        SceneObject door = new("Door") { player, new SceneObject("Hinge") { new SceneObject("Leaf") } };
        Scenes.Current.Add(door);
        var leaf = door.Transform.Find("Hinge/Leaf");
        void Pass(float seconds)
        {
            for (; seconds > .001f; seconds -= .05f) GameLoop.Frame(.05f);
        }

        player.CrossFade("Open", 0);
        Pass(.25f);
        Assert.Equal(45, leaf.LocalAngles.Y, 1f);
        Assert.True(player.IsPlaying("Open"));
        Pass(.35f);
        Assert.Equal(90, leaf.LocalAngles.Y, .1f);
        // The clip has ended, yet the leaf keeps its last angle.
        Assert.False(player.IsPlaying());

        // backward from its end
        player["Open"].Speed = -2;
        player["Open"].Time = player["Open"].Length;
        player.Play("Open");
        Pass(.1f);
        Assert.InRange(leaf.LocalAngles.Y, 50, 70);
        Pass(.25f);
        Assert.Equal(0, leaf.LocalAngles.Y, .1f);
        Assert.False(player.Play("No such clip"));
    }
}
