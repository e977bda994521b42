/*
 * Leads the player through a built stage once for each weapon and checks the camera on the way.
 * The constructor builds the stage and finds the player, his camera and the corner in whose own
 * metres the places are given. Go and Watch run one frame at a time and call Look after each, and
 * RunAndJump passes its time through Watch. Look carries hidden, seen and last from frame to
 * frame: it fails at once when he is unseen too long or the camera jumps, while the order of the
 * views is compared at the end.
 */
namespace HollowHunt.Tests;

/// <summary>Through all views of the stage, as a player walks, fights and drives there.</summary>
public class StageTests : SceneTest
{
    /// <summary>The way through it, in the corner's own metres: across and away from the avenue.</summary>
    static readonly Vector2[] way =
    [
        new(-7.5f, 2.5f), new(-7.5f, 5), new(-9.6f, 7.5f), new(-9.6f, 10.5f), new(-6, 13), new(-9.8f, 15.8f), new(-9.8f, 18.5f), new(-10, 24), new(-10, 28.6f),
        new(-6.2f, 28.6f), new(10.4f, 28.6f), new(10.4f, 21), new(10.4f, 17), new(10.4f, 11), new(7, 10.5f), new(2.2f, 10.5f), new(2, 7.4f), new(6, 4),
        new(6, -1.5f),
    ];

    readonly playerComponentsManager who;
    readonly playerCamera rig;
    readonly Transform corner;
    readonly List<string> seen = [];
    /// <summary>
    /// Seconds without a break in which he could not be seen. One frame with him in view sets it
    /// back to 0.
    /// </summary>
    float hidden;
    (lockedCameraSystem.cameraAxis View, Vector3 Place, Quaternion Turn) last;

    public StageTests()
    {
        foreach (var thing in StageOfViews.Recipe.Build(null)) Add(thing);
        Run(1);
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>();
        rig = who.mainPlayerCamera;
        corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is StageOfViews).Transform;
    }

    Vector3 Place => corner.ToLocalPoint(who.Transform.Position);
    string View => rig.isCameraTypeFree() ? "Own" : rig.currentLockedCameraAxisInfo.name;
    string Tell() => $"{Place} in \"{View}\", camera at {corner.ToLocalPoint(rig.mainCamera.Transform.Position)}";

    [Theory]
    [InlineData(Duel.BareHands)]
    [InlineData("Pistol")]
    [InlineData("Rifle")]
    [InlineData("Axe")]
    [InlineData(Duel.Bow)]
    [InlineData("Powers")]
    public void Whoever_goes_through_with_a_weapon_is_always_seen(string weapon)
    {
        // He is set down before the first place, turned as the corner is, and does the rest on
        // foot.
        Go(new(-7.5f, -1), teleports: true);
        if (weapon == "Powers") Tap(KeyCode.Z);
        else Duel.Arm(who, weapon == "Axe" ? MeleeArms.Axe.Thing.Name : weapon);
        Watch(1.5f);
        foreach (var place in way)
        {
            // Only the point (10.4, 28.6) lies beyond both limits. He leaps along this stretch as
            // far as X 9.4, and Go walks what is left.
            if (place.X > 10 && place.Y > 28) RunAndJump(10);
            Go(place);
            // He aims, turns the mouse in six small moves and attacks while still aiming, so that
            // Look judges the views in a fight as well as on a walk.
            Devices.Press(KeyCode.Mouse1);
            Watch(.5f);
            for (int i = 0; i < 6; i++)
            {
                Devices.MoveMouse(new(10, 4));
                Watch(.02f);
            }
            Devices.Press(KeyCode.Mouse0);
            Watch(.2f);
            Devices.Release(KeyCode.Mouse0);
            Watch(.3f);
            Devices.Release(KeyCode.Mouse1);
            Watch(.2f);
        }
        // Look adds a view only when it differs from the last one. "Own" can therefore stand at
        // both ends, while a flicker to another view and back, even for one frame, would add
        // entries and fail.
        Assert.Equal(["Own", "Standing", "Looking at him", "On a track", "From the side", "Slanting", "From above", "Own"], seen);
        Assert.Same(rig.mainCameraParent, rig.mainCamera.Transform.Parent);
    }

    void Go(Vector2 place, bool teleports = false)
    {
        var at = corner.ToWorldPoint(new(place.X, 0, place.Y));
        string step = teleports ? $"at {at.X} 0 {at.Z} {corner.Angles.Y}" : $"walk {at.X} {at.Z}";
        Hands hands = new(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{step}"));
        // The script is run here step by step and not by Play, so that Look has its turn after
        // each frame.
        while (hands.GoOn())
        {
            RunFrame();
            Look();
        }
    }

    /// <summary>Over the steps of the street.</summary>
    void RunAndJump(float until)
    {
        Devices.Press(KeyCode.D);
        for (float end = Time.Now + 15; Place.X < until - .6f;)
        {
            Assert.True(Time.Now < end, $"gets no further than {Tell()}");
            Devices.Press(KeyCode.Space);
            Watch(.2f);
            Devices.Release(KeyCode.Space);
            Watch(.3f);
        }
        Devices.Release(KeyCode.D);
        Watch(.5f);
    }

    void Watch(float seconds)
    {
        for (float end = Time.Now + seconds; Time.Now < end;)
        {
            RunFrame();
            Look();
        }
    }

    /// <summary>He is in the picture with nothing before him, and the camera goes without a jump.</summary>
    void Look()
    {
        var camera = rig.mainCamera;
        var chest = who.Transform.Position + Vector3.Up * 1.2f;
        var at = camera.WorldToViewport(chest);
        // The picture goes from 0 to 1 both ways, so a border of 3 percent counts as outside. Z
        // must be above 0, as a point behind the camera could otherwise pass.
        bool isIn = at.Z > 0 && at.X is > .03f and < .97f && at.Y is > .03f and < .97f;
        // Only the Ground layer can hide him, and nothing that hangs below his own parent does.
        bool isBehind = Physics.Line(camera.Transform.Position, chest, out var hit, GameLayers.Ground, triggers: false)
            && !hit.SceneObject.Transform.IsBelow(who.Transform.Parent);
        hidden = isIn && !isBehind ? 0 : hidden + Time.FrameTime;
        Assert.True(hidden < .5f, $"hidden at {Tell()}, {(isBehind ? "behind " + hit.SceneObject.Name : $"out of the picture at {at}")}");

        if (seen.Count == 0 || seen[^1] != View) seen.Add(View);
        var now = (rig.isCameraTypeFree() ? null : rig.currentLockedCameraAxisInfo, camera.Transform.Position, camera.Transform.Rotation);
        // Frames are compared only while the same locked view lasts. A change of view may leap,
        // his own camera is not measured, and in the first frame the last view is still null.
        if (now.Item1 != null && now.Item1 == last.View)
        {
            float moved = Vector3.Distance(now.Position, last.Place), turned = Quaternion.Angle(now.Rotation, last.Turn);
            Assert.True(moved < .2f && turned < 4, $"the camera jumps by {moved} m and {turned} degrees at {Tell()}");
        }
        last = now;
    }
}
