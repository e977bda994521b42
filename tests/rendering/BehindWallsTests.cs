/*
 * Tests the hiding of boxes behind the walls of a scene, worked out from their meshes and not from
 * a picture. Seen evaluates a camera's present view, and the test then asks the result about boxes
 * behind, before, beside and above two walls. Later it moves the eye and changes the material, and
 * has to call Seen again each time for that to count.
 */
using HollowHunt.Desktop;

namespace HollowHunt.Tests;

public class BehindWallsTests : SceneTest
{
    /// <summary>
    /// Starts from an empty BehindWalls at each call, so nothing from an earlier view can hide a
    /// box.
    /// </summary>
    static BehindWalls Seen(Camera camera)
    {
        var toClip = camera.View * camera.Projection;
        BehindWalls hidden = new();
        hidden.Look(camera, new(toClip), toClip);
        return hidden;
    }

    [Fact]
    public void Only_what_lies_wholly_behind_walls_is_left_out()
    {
        // two walls five metres ahead, with a door's width between them
        Mesh walls = new MeshBuilder().Box(new(-3.5f, 1.5f, 5), new(6, 3, .2f)).Box(new(3.5f, 1.5f, 5), new(6, 3, .2f)).Build();
        // The walls reach from .5 to 6.5 on either side, from the ground to 3 high and from 4.9 to
        // 5.1 ahead, which leaves a door 1 wide.
        MeshRenderer seen = new() { Mesh = walls };
        var eye = new SceneObject("Eye") { new Camera() };
        eye.Transform.Position = new(0, 1.6f, 0);
        Add(eye);
        Add(new("Walls") { seen });
        var camera = eye.Get<Camera>();
        var view = Seen(camera);

        static Box Thing(float x, float y, float z, float size = .5f) =>
            new(new Vector3(x, y, z) - new Vector3(size / 2), new Vector3(x, y, z) + new Vector3(size / 2));
        Assert.True(view.Hides(Thing(3, 1, 8)));
        // The line to x = -9 at 30 ahead crosses the left wall at -1.5.
        Assert.True(view.Hides(Thing(-9, 1, 30)));
        (string, Box)[] shown =
        [
            ("before a wall", Thing(3, 1, 4)), ("on a wall", Thing(2, 1, 5, .3f)), ("in the door", Thing(0, 1, 8)), ("beside the door", Thing(.9f, 1, 8)),
            ("higher than the walls", Thing(3, 5, 8, 2)), ("from before a wall to behind it", Thing(3, 1, 6, 4)), ("around the eye", Thing(0, 1, 0, 3)),
        ];
        // The box beside the door starts at x = .65 and 7.75 ahead; seen from the eye, that edge
        // passes the wall at about .43, inside the door's .5, so a strip of it shows.
        foreach (var (where, box) in shown) Assert.False(view.Hides(box), where);

        // from within a wall one sees out
        eye.Transform.Position = new(3, 1.6f, 4.95f);
        Assert.False(Seen(camera).Hides(Thing(3, 1, 8)));

        // Back at the first place, so that the material is all that differs from the view that hid
        // this box.
        eye.Transform.Position = new(0, 1.6f, 0);
        seen.Material = new(Shader.Stippled);
        Assert.False(Seen(camera).Hides(Thing(3, 1, 8)));
    }
}
