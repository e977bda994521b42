/*
 * Sends a player down a chute, over sand and round a loop by scripted keys, and compares what
 * slideSystem reports with his position, health, weapon and camera. Begin builds the yard, lets it
 * run for a second, finds the player and puts him before the slide; Place and the tests read the
 * fields that it fills, so it has to come first. The loop test fills them itself, because it
 * starts from the corner of the Sliding exhibit and not from that of the playground. Slides are
 * mostly awaited through RunUntil with a time limit, and only then measured.
 */
namespace HollowHunt.Tests;

public class SlidingTests : SceneTest
{
    playerController who;
    slideSystem slider;
    Transform corner;

    /// <summary>Metres ahead of the terrace, to the right, and above the ground.</summary>
    Vector3 Place
    {
        get
        {
            var (spot, yaw) = Trail.Spot(Stretch.Slide);
            // The offset is taken in the corner's frame and then turned back by the yaw of the
            // stretch, so Z runs along the slide however it is laid out. Only the height of the
            // start is left out of the subtraction, so Y stays the height above the corner.
            return Vector3.Transform(corner.ToLocalPoint(who.Transform.Position) - spot.WithY(0), Quaternion.About(Vector3.UnitY, -yaw));
        }
    }

    /// <param name="aside">0 before the chute, 1.4 before the sand.</param>
    void Begin(float aside, bool fromWithin = false)
    {
        Sliding way = new();
        foreach (var thing in Yard.Build(new Playground([way]), way, new FireWeapons())) Add(thing);
        Run(1);
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        slider = who.Get<slideSystem>();
        corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is Playground).Transform;
        if (fromWithin) Tap(KeyCode.V);
        var (spot, yaw) = Trail.Spot(way.Stretch);
        // The step aside is turned with the stretch before it is added, so it leads across the
        // slide and not along it. At a yaw of 90, (1.4, 0, 0) becomes (0, 0, -1.4) in the corner's
        // frame.
        var at = corner.ToWorldPoint(spot + Vector3.Transform(new(aside, 0, 0), Quaternion.About(Vector3.UnitY, yaw)));
        // The script is plain text, so the numbers are written in the invariant culture; elsewhere
        // 1.5 could come out as 1,5.
        Play(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"at {at.X} {at.Y} {at.Z} {corner.Angles.Y + yaw}\n wait .4"));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_chute_carries_him_down_and_he_gets_up_where_it_ends(bool fromWithin)
    {
        Begin(0, fromWithin);
        Devices.Press(KeyCode.W);
        RunUntil(() => slider.slideActive, 3);
        // W is let go once the slide has begun, so that the slide carries him and not the key.
        Devices.Release(KeyCode.W);
        float fastest = 0, off = 0;
        // Stepping by single frames catches the peak speed and the widest gap to the touched
        // point. One frame in which he is 0.3 m or more off the surface fails the test, which a
        // look at the end would miss.
        while (slider.slideActive)
        {
            RunFrame();
            fastest = MathF.Max(fastest, slider.speed);
            off = MathF.Max(off, Vector3.Distance(who.Transform.Position, slider.slideHit.Point));
        }
        Assert.InRange(fastest, 4, 8);
        Assert.True(off < .3f, $"floats {off} m away from it");
        Run(2);
        // Z counts from the start of the stretch, so he has to be more than 11 m along it, on his
        // feet and no longer held.
        Assert.True(who.playerOnGround && !who.IsHeld && Place.Z > 11, $"is at {Place}");
        Assert.Equal(0, Place.Y, .06f);
        Assert.Equal(100, who.Get<health>().healthAmount);
    }

    [Fact]
    public void Whoever_falls_into_the_chute_slides_on_unhurt()
    {
        Begin(0);
        // Dropped from 3 m up and 9 m ahead, he meets the chute in a fall instead of walking onto
        // it.
        who.Transform.Position += who.Transform.Forward * 9 + Vector3.UnitY * 3;
        RunUntil(() => slider.slideActive, 3);
        Run(.5f);
        Assert.Equal(100, who.Get<health>().healthAmount);
        // the next fall counts again
        RunUntil(() => !slider.slideActive, 5);
        // This drop of 7 m begins after the slide is over, so it has to cost health; if it didn't,
        // the slide would have left him immune to falls.
        who.Transform.Position += who.Transform.Forward * 3 + Vector3.UnitY * 7;
        Run(3);
        Assert.True(who.Get<health>().healthAmount < 100);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Where_hands_have_to_be_free_his_gun_stays_away_until_he_stands(bool drawsAgain)
    {
        Begin(0);
        (slider.keepWeapons, slider.drawWeaponsIfCarriedPreviously) = (true, drawsAgain);
        var guns = who.Get<playerWeaponsManager>();
        // Tab draws the gun, and the 1.5 s let it come fully to hand before he walks into the
        // chute.
        Play("key Tab .1\n wait 1.5\n down W");
        Assert.True(guns.isUsingWeapons());
        RunUntil(() => slider.slideActive, 3);
        // Tab is pressed again in mid-slide, since the gun has to stay away even when he asks for
        // it.
        Play("up W\n wait .6\n key Tab .1\n wait .3");
        Assert.True(slider.slideActive && !guns.isUsingWeapons());
        // The wait is for the detection of slides to end, not just for slideActive; two more
        // seconds leave time for the gun to come back if drawsAgain is set.
        RunUntil(() => !slider.checkIfDetectSlideActive, 6);
        Run(2);
        Assert.Equal(drawsAgain, guns.isUsingWeapons());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void He_sees_the_slide_in_its_own_way_until_it_ends_also_if_he_aims_or_changes_his_eyes(bool fromWithin)
    {
        Begin(0, fromWithin);
        var view = who.getPlayerCameraManager();
        string State() => view.currentStateName;
        string before = State(), own = fromWithin ? CameraRig.SlideWithin : CameraRig.Slide;
        Play("key Tab\n wait 1.5\n down W\n wait 1\n up W");
        Assert.Equal(own, State());
        Play("down Mouse1\n wait .35");
        // Aiming during a slide has a state of its own only from outside; from within it is the
        // same one as on foot, so that name is expected again after the slide.
        Assert.Equal(fromWithin ? "Full Body Awareness Aim" : "Aim Right On Slide", State());
        // still aiming when it ends
        RunUntil(() => !slider.slideActive, 6);
        Assert.Equal(fromWithin ? "Full Body Awareness Aim" : "Aim Right", State());
        Play("wait .5\n up Mouse1\n wait .5");
        Assert.Equal(before, State());

        // Nine metres back and four up bring him over the chute for a second slide, in which the
        // view is changed instead of the aim.
        who.Transform.Position += who.Transform.Forward * -9 + Vector3.UnitY * 4;
        RunUntil(() => slider.slideActive, 3);
        Tap(KeyCode.V);
        Assert.Equal(fromWithin ? CameraRig.Slide : CameraRig.SlideWithin, State());
        // The second tap undoes the first, so the view from before the slide is still the right
        // one to expect when it ends.
        Tap(KeyCode.V);
        Assert.Equal(own, State());
        RunUntil(() => !slider.slideActive, 6);
        Assert.Equal(before, State());
    }

    [Fact]
    public void On_the_sand_he_walks_until_he_crouches_out_of_a_run_and_comes_to_rest_on_the_flat()
    {
        Begin(1.4f);
        Play("down W\n wait 1");
        Assert.False(slider.checkIfDetectSlideActive);
        // C comes while W and LeftShift are both down, because crouching starts the slide only out
        // of a run; the walk before it has shown that the sand alone doesn't.
        Play("down LeftShift\n wait .25\n key C .05\n wait .6\n up W\n up LeftShift");
        Assert.True(slider.slideActive && slider.speed > 3, $"slides at {slider.speed}");
        RunUntil(() => !slider.slideActive, 6);
        Run(.5f);
        Assert.True(who.playerOnGround && who.IsHeld is false, $"is at {Place}");
        Play("wait .3\n key W .5");
        Assert.False(slider.checkIfDetectSlideActive);
    }

    [Fact]
    public void A_leap_leaves_the_chute_and_comes_back_to_it_and_one_can_shoot_on_it()
    {
        Begin(0);
        Play("key Tab\n wait 1.5\n down W\n wait 1\n down Mouse1\n wait .35\n up W");
        Assert.True(slider.slideActive);
        int rounds = Rounds();
        Play("key Mouse0 .1\n wait .1\n up Mouse1");
        // clipSize goes down with the shot, so it is read here as the rounds left.
        Assert.Equal(rounds - 1, Rounds());
        Tap(KeyCode.Space);
        Run(.1f);
        Assert.False(slider.slideActive || who.playerOnGround);
        Run(1.5f);
        Assert.Equal(100, who.Get<health>().healthAmount);

        int Rounds() => who.Get<playerWeaponsManager>().currentWeaponSystem.weaponSettings.clipSize;
    }

    [Theory, InlineData(false, false), InlineData(true, false), InlineData(false, true), InlineData(true, true)]
    public void Round_a_loop_he_holds_on_to_what_is_below_him_and_stands_upright_afterwards(bool turnsWithGravity, bool fromWithin)
    {
        Sliding way = new();
        foreach (var thing in Yard.Build(turnsWithGravity ? [way, new WallWalking()] : [way])) Add(thing);
        Run(1);
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        slider = who.Get<slideSystem>();
        corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is Sliding).Transform;
        if (fromWithin) Tap(KeyCode.V);
        var at = corner.ToWorldPoint(new(0, 4.6f, 7));
        Play(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"at {at.X} {at.Y} {at.Z} {corner.Angles.Y}\n wait .5\n key W 1.2"));
        float highest = 0, headDown = 1;
        // The condition also takes the samples: each time it is asked, it updates the greatest
        // height and the lowest Up.Y, but only while he adheres to the surface. It ends the wait
        // once he is past X 1.5 and Z 21 from the corner.
        RunUntil(() =>
        {
            if (!slider.adhereToSurfacesActive) return false;

            (highest, headDown) = (MathF.Max(highest, who.Transform.Position.Y), MathF.Min(headDown, who.Transform.Up.Y));
            return corner.ToLocalPoint(who.Transform.Position) is { X: > 1.5f, Z: > 21 };
        }, 9);
        // Up.Y is 1 when he is upright, 0 on a vertical wall and -1 upside down, so -0.9 means
        // within about 26 degrees of hanging head down.
        Assert.True(highest > 4 && headDown < -.9f, $"comes up to {highest} and leans to {headDown}");
        RunUntil(() => who.playerOnGround && !who.IsHeld, 5);
        Run(1.5f);
        // His body, the normal he stands on and the camera are checked separately, as one of them
        // could stay tilted after the others are upright.
        Assert.True(who.Transform.Up.Y > .999f && who.currentNormal.Same(Vector3.UnitY), $"leans to {who.Transform.Up} on {who.currentNormal}");
        Assert.True(who.playerCameraTransform.Up.Y > .999f && who.Get<health>().healthAmount == 100);
    }
}
