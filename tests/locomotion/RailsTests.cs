/*
 * Checks riding a rail: that it carries the player between terraces, turns back when he steers
 * against it, lets him leap off and leaves him free to shoot. Begin builds the yard, finds the
 * player, his railSystem and the playground's corner, and puts him where the rail's stretch
 * begins. The tests then play keys and compare his progress, his speed and the places of his feet
 * with the spline he rides.
 */
namespace HollowHunt.Tests;

public class RailsTests : SceneTest
{
    playerController who;
    railSystem rider;
    Transform corner;

    Vector3 Place => corner.ToLocalPoint(who.Transform.Position);

    void Begin(bool fromWithin = false)
    {
        // One object serves the playground and the yard, and its Stretch tells below where to put
        // him.
        Rails way = new();
        foreach (var thing in Yard.Build(new Playground([way]), way, new FireWeapons())) Add(thing);
        Run(1);
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        rider = who.Get<railSystem>();
        corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is Playground).Transform;
        if (fromWithin) Tap(KeyCode.V);
        var (spot, yaw) = Trail.Spot(way.Stretch);
        var at = corner.ToWorldPoint(spot);
        Play(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"at {at.X} {at.Y} {at.Z} {corner.Angles.Y + yaw}\n wait .4"));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_rail_carries_him_from_terrace_to_terrace_with_both_feet_on_it(bool fromWithin)
    {
        Begin(fromWithin);
        Devices.Press(KeyCode.W);
        RunUntil(() => rider.railSystemActive, 2);
        Devices.Release(KeyCode.W);
        Run(.5f);
        float worst = 0, fastest = 0;
        // The last twentieth is left out, so stepping off the end doesn't count against the feet.
        while (rider is { railSystemActive: true, progress: < .95f })
        {
            RunFrame();
            fastest = MathF.Max(fastest, rider.speed);
            foreach (var foot in (Bone[])[Bone.LeftFoot, Bone.RightFoot])
            {
                var at = who.animator.GetBone(foot).Position;
                // Keeps the worst distance of either foot in any frame, so a single slip is enough
                // to fail.
                worst = MathF.Max(worst, Vector3.Distance(at, rider.currentSpline.FindNearestPointTo(at, 100, 30, .025f)));
            }
        }
        Assert.True(worst < .16f, $"a foot is {worst} m off the rail");
        Assert.InRange(fastest, 5, 11);
        RunUntil(() => who.playerOnGround && !who.IsHeld, 3);
        Run(1.5f);
        Assert.Equal(Trail.AfterRail, Place.Y, .05f);
        Assert.Equal(100, who.Get<health>().healthAmount);
    }

    [Fact]
    public void Who_steers_against_it_rides_back_and_a_leap_goes_on_with_its_speed()
    {
        Begin();
        Play("key W 1.6");
        float came = rider.progress;
        Assert.True(rider.movingForward);
        Play("key S 1.6\n wait .6");
        // He may coast a little farther before he turns, but by no more than .1 of progress.
        Assert.True(rider is { railSystemActive: true, movingForward: false } && rider.progress < came + .1f, $"is at {rider.progress} after {came}");
        Play("key W 1\n wait 1");
        var from = Place;
        Play("key Space .05\n wait .5");
        Assert.False(rider.railSystemActive);
        // Height is taken out, so a mere drop beside the rail doesn't pass for a leap.
        Assert.True(Vector3.Distance(Place.WithY(0), from.WithY(0)) > 2, $"flew from {from} to {Place}");
    }

    [Fact]
    public void He_can_aim_and_shoot_from_a_rail_and_his_feet_stay_on_it()
    {
        Begin();
        Play("key Tab\n wait 1.5\n key W .9\n down Mouse1\n mouse 500 0 .3\n wait .3");
        Assert.True(rider.railSystemActive && who.isPlayerAiming());
        int rounds = Rounds();
        Play("key Mouse0 .1\n wait .1");
        Assert.Equal(rounds - 1, Rounds());
        var foot = who.animator.GetBone(Bone.RightFoot).Position;
        Assert.True(Vector3.Distance(foot, rider.currentSpline.FindNearestPointTo(foot, 100, 30, .025f)) < .2f);
        Play("up Mouse1");

        // Read anew on each call; clipSize goes down with a shot, which is why one less proves it.
        int Rounds() => who.Get<playerWeaponsManager>().currentWeaponSystem.weaponSettings.clipSize;
    }
}
