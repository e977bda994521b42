/*
 * Tests the hiding of boxes behind what the last picture showed. Remember has the camera's view
 * taken down, and Look runs a frame, writes made-up depths in place of a drawn picture and has
 * them evaluated. After that Hides is asked about boxes. The order matters: a test changes the
 * camera between Remember and Look, so that the depths belong to the old view and the question to
 * the new one.
 */
using HollowHunt.Desktop;

namespace HollowHunt.Tests;

public class BehindThingsTests : SceneTest
{
    const int Columns = 240, Rows = 135;

    readonly Camera camera = new();
    readonly BehindThings before = new();

    /// <summary>In the last picture a wall was seen five metres ahead, with a gap in its middle through which one sees twenty metres far.</summary>
    public BehindThingsTests()
    {
        Add(new("Eye") { camera });
        // The test runner makes a new object for each test, so each starts from a picture taken
        // straight ahead.
        Remember();
    }

    void Remember() => before.Take(camera, camera.View * camera.Projection, Columns, Rows);

    void Look()
    {
        Run(1 / 60f);
        if (!before.Knows(camera, out var depths)) return;

        // Columns 109 to 131, those less than 12 from the middle one, are the gap.
        for (int i = 0; i < depths.Length; i++) depths[i] = DepthAt(Math.Abs(i % Columns - Columns / 2) < 12 ? 20 : 5);
        before.Look(camera);

        // Depth as a picture stores it: the projection's z divided by w, which is the distance
        // ahead, then moved from -1..1 to 0..1.
        float DepthAt(float metres) => (camera.Projection.M33 + camera.Projection.M43 / metres + 1) / 2;
    }

    static Box Thing(float x, float z, float size = .5f) => new(new Vector3(x, 0, z) - new Vector3(size / 2), new Vector3(x, 0, z) + new Vector3(size / 2));

    [Fact]
    public void Only_what_something_stood_before_is_left_out()
    {
        Look();
        Assert.True(before.Hides(Thing(3, 8)));
        // Even the gap hides something: what lies at 30 is behind the 20 seen through it.
        Assert.True(before.Hides(Thing(0, 30)));
        // whoever stands still sees nothing new at the edge of the picture
        Assert.True(before.Hides(new Box(new(-60, -1, 29), new(60, 1, 31))));
        (string, Box)[] shown =
        [
            ("before the wall", Thing(3, 4)), ("on the wall", Thing(2, 5, .01f)), ("in the gap", Thing(0, 8)), ("beside the gap", Thing(1.1f, 8)),
            ("from before the wall to behind it", Thing(3, 6, 4)), ("around the eye", Thing(0, 0, 3)),
        ];
        foreach (var (where, box) in shown) Assert.False(before.Hides(box), where);
    }

    [Fact]
    public void Nothing_new_is_left_out_for_whoever_turns_or_walks()
    {
        camera.Transform.Rotation = Quaternion.Euler(0, 10, 0);
        Look();
        Assert.True(before.Hides(Thing(3, 8)));
        Assert.False(before.Hides(Thing(12, 8, 8)), "at the edge to which he turns");

        // A fresh picture from where the camera now is, so that only the step aside can make the
        // difference.
        Remember();
        camera.Transform.Position += new Vector3(1, 0, 0);
        Look();
        Assert.False(before.Hides(Thing(4, 8)), "from another place");

        Remember();
        // The camera stays put here; the age of the picture alone must keep the box shown.
        Run(1);
        Look();
        Assert.False(before.Hides(Thing(4, 8)), "a second later");
    }
}
