/*
 * Tests how cameras turn places into pixels and back, what they hold to be in view, and how a
 * director moves one between virtual cameras. AddCamera puts a camera into the scene at a place
 * and angles, and Near compares points with a tolerance. Most checks go there and back, or hold
 * the camera's pixel functions against its View and Projection matrices, so that what is drawn and
 * what is pointed at agree.
 */
namespace HollowHunt.Tests;

public class CameraTests : SceneTest
{
    static Camera AddCamera(Camera camera, Vector3 at = default, Vector3 angles = default)
    {
        Add(new SceneObject("Eyes") { Position = at, Angles = angles, Parts = [camera] });
        return camera;
    }

    static void Near(Vector3 expected, Vector3 actual, float by = .01f) =>
        Assert.True(Vector3.Distance(expected, actual) <= by, $"{expected} expected, but {actual}");

    [Fact]
    public void Points_are_seen_where_they_are()
    {
        Screen.Changed(1000, 500);
        var camera = AddCamera(new() { FieldOfView = 90 }, new(1, 2, 3), new(0, 90, 0));

        // looking along +X, so +Z lies to the left
        Near(new(500, 250, 10), camera.WorldToScreen(new(11, 2, 3)));
        // At 90 degrees the picture reaches 10 up and 10 down at a distance of 10, which is 250
        // pixels each way. A point 10 to the left thus lies at 500 - 250 = 250, and one 10 higher,
        // below, at 250 + 250 = 500, for y counts upwards.
        Near(new(250, 250, 10), camera.WorldToScreen(new(11, 2, 13)));
        Near(new(500, 500, 10), camera.WorldToScreen(new(11, 12, 3)));
        // The third number is the distance ahead, so it turns negative behind the camera.
        Assert.True(camera.WorldToScreen(new(-5, 2, 3)).Z < 0);
    }

    [Theory]
    [InlineData(false, 0, 0, 1, 1)]
    [InlineData(true, 0, 0, 1, 1)]
    [InlineData(false, .5f, .25f, .5f, .5f)]
    [InlineData(true, .5f, .25f, .5f, .5f)]
    public void What_lies_under_a_pixel_is_drawn_there(bool orthographic, float x, float y, float width, float height)
    {
        var camera = AddCamera(new() { Orthographic = orthographic, Viewport = new(x, y, width, height) }, new(4, 1, -2), new(20, 130, 5));
        // Counted from the corner of the camera's own area, 7 ahead, so that a camera with a part
        // of the window is tested within that part.
        Vector3 pixel = new(camera.Area.X + 100, camera.Area.Y + 70, 7);

        var point = camera.ScreenToWorld(pixel);
        Near(pixel, camera.WorldToScreen(point));

        var ray = camera.ScreenRay(new(pixel.X, pixel.Y));
        // The dot product gives how far along the ray the point lies; taking the ray that far must
        // lead back to the point, or the ray misses it.
        Near(point, ray.At(Vector3.Dot(point - ray.Origin, ray.Direction)));

        var clip = Vector4.Transform(new Vector4(point, 1), camera.View * camera.Projection);
        // 100 pixels into the area become 100 / width * 2 - 1, in the matrix's range of -1 to 1.
        // The area's size counts here, not the window's.
        Near(new(100 / camera.Area.Width * 2 - 1, 70 / camera.Area.Height * 2 - 1, 0), new(clip.X / clip.W, clip.Y / clip.W, 0), 1e-3f);
        Assert.InRange(clip.Z / clip.W, -1, 1);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(.4f)]
    [InlineData(1)]
    public void A_projection_that_was_set_holds_for_places_too(float share)
    {
        var camera = AddCamera(new(), new(4, 1, -2), new(70, 130, 5));
        // Share 0 is a flat projection, 1 a perspective one, and .4 a mixture that no field of
        // view describes; the camera has to go by the matrix itself.
        camera.Projection = Matrix4x4.Lerp(Camera.Flat(-3, 5, -2, 4, .3f, 40), Camera.Perspective(50, 1.5f, .3f, 40), share);
        Vector3 pixel = new(300, 200, 7);
        var point = camera.ScreenToWorld(pixel);
        Near(pixel, camera.WorldToScreen(point));
        var clip = Vector4.Transform(new Vector4(point, 1), camera.View * camera.Projection);
        // 640 and 360 are half the width and height of a screen of 1280 by 720.
        Near(new(300 / 640f - 1, 200 / 360f - 1, 0), new(clip.X / clip.W, clip.Y / clip.W, 0), 1e-3f);

        camera.ResetProjection();
        // The same point must fall on another pixel once the camera's own projection is back,
        // which shows that the set one had been in use.
        Assert.True(Vector3.Distance(pixel, camera.WorldToScreen(point)) > 5);
    }

    [Fact]
    public void Only_what_is_in_view_is_drawn()
    {
        var camera = AddCamera(new() { Far = 50 }, new(0, 1, 0));
        Frustum seen = new(camera.View * camera.Projection);
        bool Sees(float x, float y, float z, float size) =>
            seen.Sees(new Box(new Vector3(x, y, z) - new Vector3(size / 2), new Vector3(x, y, z) + new Vector3(size / 2)));

        Assert.True(Sees(0, 1, 10, 1));
        // The box lies around the eye, so its middle is in no direction at all and yet it is in
        // view.
        Assert.True(Sees(0, 1, 0, 4));
        // The middle lies far to the left, but the box reaches to x = -9 and so into the picture.
        Assert.True(Sees(-14, 1, 10, 10));
        Assert.False(Sees(0, 1, -10, 1));
        // Straight ahead, yet beyond Far, which is 50.
        Assert.False(Sees(0, 1, 60, 1));
        Assert.False(Sees(30, 1, 10, 1));
        Assert.False(Sees(0, 12, 10, 1));
    }

    [Fact]
    public void A_window_folded_away_does_no_harm()
    {
        // With a size of zero the ratio of width to height has no value; the checks below fail on
        // infinity as well as on NaN.
        Screen.Changed(0, 0);
        var camera = AddCamera(new());

        Assert.True(float.IsFinite(camera.WorldToScreen(new(1, 2, 3)).X));
        Assert.True(float.IsFinite(camera.ScreenRay(default).Direction.X));
    }

    [Fact]
    public void The_foremost_virtual_camera_is_shown_and_the_view_glides_to_it()
    {
        AddCamera(new());
        var director = Scenes.Find<Camera>().SceneObject;
        director.Add(new CameraDirector { BlendTime = 1 });
        VirtualCamera near = new() { Priority = 10, FieldOfView = 40 }, far = new() { Priority = -1000, FieldOfView = 80 };
        Add(new SceneObject("Near") { Position = new(0, 0, 5), Parts = [near] });
        Add(new SceneObject("Far") { Position = new(0, 0, 25), Parts = [far] });

        // The first view is taken at once, without gliding.
        RunFrame();
        Near(new(0, 0, 5), director.Transform.Position);
        Assert.Equal(40, director.Get<Camera>().FieldOfView);

        far.Priority = 1000;
        Run(.5f);
        // Half of the blend time of 1 is over, so the camera is around the middle between 5 and
        // 25, which is 15; the range leaves the curve of the glide open.
        Assert.InRange(director.Transform.Position.Z, 12, 18);
        // .5 and .6 seconds together go past the blend time.
        Run(.6f);
        Near(new(0, 0, 25), director.Transform.Position);

        far.Noise.Amplitude = 4;
        RunFrame();
        // The noise has to move the camera, hence the lower bound, but only a little around its
        // place.
        Assert.InRange(Vector3.Distance(new(0, 0, 25), director.Transform.Position), 1e-4f, .5f);
    }
}
