/*
 * Plays a survivor through scripted keys in a small yard and checks what running along a wall and
 * leaping between two walls do to his place, feet, hands, gun and health. Every test calls Begin
 * first, which builds the scene and fills who and corner; the rest of the test relies on both.
 * Play, Run and RunFrame then move the game on, and the assertions look at him in between. A key
 * pressed by "down" stays down past the end of its script, so some tests let go of W themselves.
 */
namespace HollowHunt.Tests;

/// <summary>Running along walls, and getting up between two of them.</summary>
public class WallsTests : SceneTest
{
    playerController who;
    Transform corner;

    /// <summary>
    /// Measured from the playground's corner, so that the numbers in the tests hold wherever that
    /// corner lies or turns. Worked out anew at each read, so it follows him.
    /// </summary>
    Vector3 Place => corner.ToLocalPoint(who.Transform.Position);

    void Begin(WayAbout way, bool fromWithin = false, params Exhibit[] others)
    {
        foreach (var thing in Yard.Build([new Playground([way]), way, .. others])) Add(thing);
        Run(1);
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is Playground).Transform;
        if (fromWithin) Tap(KeyCode.V);
        GoTo(way.Stretch);
    }

    void GoTo(Stretch stretch)
    {
        var (spot, yaw) = Trail.Spot(stretch);
        var at = corner.ToWorldPoint(spot);
        // Numbers are written with a point whatever the machine's language, since a decimal comma
        // would change the script. The yaw from the trail is local to the corner, so the corner's
        // own turn is added.
        Play(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"at {at.X} {at.Y} {at.Z} {corner.Angles.Y + yaw}\n wait .4"));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Over_the_gap_one_runs_along_the_wall_with_feet_on_it(bool fromWithin)
    {
        Begin(new WallRunning(), fromWithin);
        Play("down W\n wait .3\n key Space .05\n wait .45");
        Assert.True(who.wallRunningActive);

        var feet = new[] { Bone.LeftFoot, Bone.RightFoot };
        float highest = Place.Y, lowest = highest;
        int steps = 0, heard = 0;
        who.Get<WallSteps>().eventOnStep.AddListener(_ => steps++);
        // Since before is taken again ahead of each frame, heard counts the frames in which the
        // number of voices grew, not the voices themselves. The loop ends early if the run does.
        for (int i = 0, before = Mixer.VoiceCount; i < 45 && who.wallRunningActive; i++, before = Mixer.VoiceCount)
        {
            RunFrame();
            if (Mixer.VoiceCount > before) heard++;
            (highest, lowest) = (MathF.Max(highest, Place.Y), MathF.Min(lowest, Place.Y));
            // The wall's face is taken as the plane X = -10.72: a foot at -10.5 is .22 away from
            // it and passes. Only the nearer foot counts, as the other may be in mid-stride.
            float nearest = feet.Min(foot => corner.ToLocalPoint(who.animator.GetBone(foot).Position).X + 10.72f);
            Assert.InRange(nearest, .05f, .3f);
            // his own eyes see a hand on it
            if (fromWithin && i > 10 && who.wallRunningActive)
                Assert.InRange(corner.ToLocalPoint(who.animator.GetBone(Bone.LeftHand).Position).X + 10.72f, 0, .12f);
        }
        Assert.True(steps >= 2 && heard >= 2, $"{steps} steps, {heard} heard");
        Assert.True(highest - lowest < .8f, $"goes from {lowest} to {highest}");

        // W is still down from the script and stays so until he lands.
        RunUntil(() => who.playerOnGround, 3);
        Devices.Release(KeyCode.W);
        Run(.5f);
        Assert.Equal(Trail.OnChimney, Place.Y, .05f);
        Assert.True(Place.Z > 47, $"lands at {Place}");
    }

    [Fact]
    public void Who_stops_running_falls_and_who_leaps_gets_away_from_the_wall()
    {
        Begin(new WallRunning());
        const string toWall = "down W\n wait .3\n key Space .05\n wait .5\n";
        Play(toWall + "up W\n wait .25");
        Assert.False(who.wallRunningActive);
        Assert.True(who.getVerticalSpeed() < -1);

        // The first part ended with "up W", so the same script can press it afresh from the start
        // of the wall.
        GoTo(Stretch.WallRun);
        Play(toWall + "key Space .05\n wait .4");
        Assert.False(who.wallRunningActive);
        // That is more than 1.5 away from the wall's face at -10.72.
        Assert.True(Place.X > -9.2f, $"is at {Place}");
        Devices.Release(KeyCode.W);
    }

    [Fact]
    public void A_zone_forbids_its_walls_until_one_has_left_it_and_the_other_one()
    {
        Begin(new WallRunning());
        var runner = who.Get<wallRunningSystem>();
        SceneObject Zone(float size) => new("Zone")
        {
            Position = who.Transform.Position,
            Parts = [new wallRunningZoneSystem { wallRunningEnabled = false }, new BoxCollider { IsTrigger = true, Size = new(size, 4, size) }]
        };
        // Both are centred on the spot where he stands and reach 1 and 6 to each side. With the
        // small one destroyed he is still inside the large one, which alone has to keep the ban
        // up.
        var (small, large) = (Zone(2), Zone(12));
        Add(small);
        Add(large);
        Run(.2f);
        Assert.False(runner.wallRunningEnabled);
        small.Destroy();
        Run(.2f);
        Assert.False(runner.wallRunningEnabled);
        Play("down W\n wait .3\n key Space .05\n wait .5");
        Assert.False(who.wallRunningActive);
        Play("up W\n at 0 0 -6 0\n wait .3");
        Assert.True(runner.wallRunningEnabled);
    }

    [Fact]
    public void A_gun_is_put_away_on_the_wall_and_drawn_again_behind_it()
    {
        Begin(new WallRunning(), others: new FireWeapons());
        var guns = who.Get<playerWeaponsManager>();
        Tap(KeyCode.Tab);
        Run(1.5f);
        Assert.True(guns.isUsingWeapons());
        Play("down W\n wait .3\n key Space .05\n wait 1");
        Assert.False(guns.isUsingWeapons());
        // Nothing presses Tab here: the gun that the wall took from his hands has to come back by
        // itself.
        Play("wait 1.2\n up W\n wait 1.5");
        Assert.True(who.playerOnGround && guns.isUsingWeapons());
    }

    /// <summary>
    /// Leaves W down. Tests in which he shall only hang there add "up W".
    /// </summary>
    const string ToWall = "down W\n wait .75\n key Space .05\n wait .9\n";

    [Theory, InlineData(false), InlineData(true)]
    public void Leaps_from_wall_to_wall_lead_up_a_chimney_and_over_its_edge(bool fromWithin)
    {
        Begin(new Chimneys(), fromWithin);
        Play(ToWall);
        float last = 0;
        // the second one ends at the edge of the terrace, over which he gets by himself
        for (int leap = 0; leap < 2; leap++)
        {
            // As last begins at 0, the first hold must be higher than .4 and the second more than
            // .4 above the first.
            Assert.True(who.IsHeld && Place.Y > last + .4f, $"hangs at {Place} after {leap} leaps");
            last = Place.Y;
            // Flattening the view's direction leaves out looking up or down. As for the hands, the
            // ray starts .2 behind each one and is .36 long, so a wall up to .16 ahead of the hand
            // still counts.
            if (fromWithin)
                Assert.InRange(Vector3.Angle(who.playerCameraTransform.Forward.OnPlane(Vector3.UnitY), who.Transform.Forward), 0, 8);
            // hands on the wall, whichever it is
            foreach (var hand in (Bone[])[Bone.LeftHand, Bone.RightHand])
                Assert.True(Physics.Ray(who.animator.GetBone(hand).Position - who.Transform.Forward * .2f, who.Transform.Forward, .36f, GameLayers.Ground),
                    $"{hand} is off the wall after {leap} leaps");
            Play("key Space .05\n wait .9");
        }
        RunUntil(() => who.playerOnGround, 3);
        Devices.Release(KeyCode.W);
        Run(.5f);
        Assert.Equal(Trail.OnChimney, Place.Y, .05f);
        Assert.Equal(100, who.Get<health>().healthAmount);
    }

    [Fact]
    public void Who_waits_on_the_wall_slides_down_and_stands_and_still_feels_a_deep_fall_elsewhere()
    {
        Begin(new Chimneys());
        Play(ToWall + "up W");
        float high = Place.Y;
        Run(.2f);
        Assert.Equal(high, Place.Y, .05f);
        RunUntil(() => who.playerOnGround, 3);
        Run(1);
        Assert.True(who.playerOnGround && !who.IsHeld);
        // Away from the chimney, its pause of fall damage must not stay with him.
        Play("at 0 0 -6 0\n wait .3");
        Assert.False(who.fallDamageCheckPaused);
    }

    [Fact]
    public void Who_flies_up_on_a_jetpack_clings_to_the_wall_once_it_is_out()
    {
        Begin(new Chimneys(), others: new Jetpack());
        var jets = who.Get<jetpackSystem>();
        jets.setJetpackEnabledState(true);
        jets.enableOrDisableJetpack(true);
        Play("down W\n wait .75\n up W\n down Space\n wait .62");
        Assert.True(jets.usingJetpack);
        // Letting go of Space puts the jets out, and W takes him to the wall, which has to catch
        // him out of the air without a leap.
        Play("up Space\n key W .6");
        Assert.True(who.Get<wallSlideJumpSystem>().slideActive, $"falls past it to {Place}");
    }

    [Fact]
    public void Only_what_is_led_away_twice_lets_go_of_the_wall()
    {
        Begin(new Chimneys());
        Play(ToWall + "up W\n key S .05\n wait .1");
        Assert.True(who.IsHeld);
        Play("key S .05\n wait .1");
        Assert.False(who.IsHeld);
    }

    /// <summary>Whoever holds on to rock isn't hurt by falls either, and lets go of no more than that.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Where_one_leaps_from_wall_to_wall_no_fall_hurts_whatever_else_he_has_held_on_to(bool isThere)
    {
        Begin(new Chimneys(), others: new RockClimbing());
        BoxCollider space = new() { Size = new(3, 18, 3), IsTrigger = true };
        // The box is 18 high around Y = 8 and so spans -1 to 17: the fall from 14 begins inside
        // it.
        if (isThere) Add(new("Zone") { Position = new(0, 8, -6), Parts = [space, new wallSlideJumpZoneSystem()] });
        Play("at 0 14 -6 0\n wait .2");
        var rock = (freeClimbSystem)who.Get<playerComponentsManager>().freeClimbSystemBehavior;
        // Switching the search for rock on and off again must not cancel the protection that the
        // zone gives. Without the zone the same fall has to hurt, which shows that it is deep
        // enough.
        foreach (bool searches in (bool[])[true, false])
        {
            rock.setCheckIfDetectClimbActiveState(searches);
            Run(.1f);
        }
        RunUntil(() => who.playerOnGround, 5);
        Run(.5f);
        Assert.Equal(isThere, who.Get<health>().healthAmount == 100);
    }
}
