/*
 * Leads a character over the beam of the playground and checks his feet, his turns, his leaps and
 * his falls. Begin has to come first in each test: it builds the yard, fills who and corner, and
 * sets him down before the beam. Place then gives his position relative to that spot, so 0 in Y
 * means level with the terraces and a clearly negative Y means that he has fallen.
 */
namespace HollowHunt.Tests;

public class BalancingTests : SceneTest
{
    playerController who;
    Transform corner;

    /// <summary>Metres along the beam and aside from it, and above the terraces at its ends.</summary>
    Vector3 Place => corner.ToLocalPoint(who.Transform.Position) - Trail.Spot(Stretch.Beam).Place;

    void Begin(bool fromWithin = false)
    {
        Balancing way = new();
        foreach (var thing in Yard.Build(new Playground([way]), way)) Add(thing);
        Run(1);
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is Playground).Transform;
        // V changes to first person, and is pressed before he is set down so that the approach is
        // already made in that view.
        if (fromWithin) Tap(KeyCode.V);
        var (spot, yaw) = Trail.Spot(way.Stretch);
        var at = corner.ToWorldPoint(spot);
        Play(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"at {at.X} {at.Y} {at.Z} {corner.Angles.Y + yaw}\n wait .4"));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void One_key_leads_over_the_beam_with_both_feet_on_it(bool fromWithin)
    {
        Begin(fromWithin);
        Devices.Press(KeyCode.W);
        RunUntil(() => who.IsHeld, 3);
        Run(.6f);
        float worst = 0;
        for (int i = 0; i < 90; i++)
        {
            RunFrame();
            foreach (var foot in (Bone[])[Bone.LeftFoot, Bone.RightFoot])
            {
                var at = corner.ToLocalPoint(who.animator.GetBone(foot).Position);
                // A foot counts as standing when its bone is less than .1 m above the beam's
                // height; one in mid-stride may swing wide. The beam's middle runs along Z = 16.
                if (at.Y < Trail.High + .1f) worst = MathF.Max(worst, MathF.Abs(at.Z - 16));
            }
        }
        Assert.True(worst < .075f, $"a foot stands {worst} m beside the middle");
        RunUntil(() => !who.IsHeld, 9);
        Run(1);
        Assert.True(who.playerOnGround && Place.X > 10, $"is at {Place}");
        Assert.Equal(0, Place.Y, .05f);
    }

    [Fact]
    public void From_a_beam_that_ends_over_nothing_he_leaps()
    {
        Begin();
        var way = who.Get<walkOnBalanceSystem>();
        way.endOfSurfaceImpulse = new(0, 3, 3);
        Devices.Press(KeyCode.W);
        RunUntil(() => who.IsHeld, 3);
        way.setJumpOnEndState(true);
        // Pulls the last waypoint 4 m back along the beam, so that his way stops over nothing. It
        // waits until he is held, when the current way is known.
        way.currentSimpleWaypointSystem.wayPoints[^1].Position -= corner.ToWorldDirection(new(4, 0, 0));
        RunUntil(() => !who.IsHeld, 9);
        Assert.True(Place.X < 8 && !who.IsHeld, $"is at {Place}");
    }

    [Fact]
    public void He_turns_round_in_third_person_and_feels_his_way_back_in_first()
    {
        Begin();
        Play("key W 2.6\n wait .3");
        float at = Place.X, looked = who.Transform.Forward.Z;
        Play("key S 1.6\n wait .2");
        // The product of both Z parts comes near -1 when he looks the opposite way along Z, and
        // near 1 when he hasn't turned, as is asked of first person below.
        Assert.True(who.IsHeld && Place.X < at - .5f && who.Transform.Forward.Z * looked < -.9f, $"is at {Place}, looks to {who.Transform.Forward}");
        Tap(KeyCode.V);
        Run(1);
        (at, looked) = (Place.X, who.Transform.Forward.Z);
        Play("key W .8");
        at = Place.X;
        Play("key S 1");
        Assert.True(MathF.Abs(Place.X - at) > .3f && who.Transform.Forward.Z * looked > .9f, $"was at {at}, is at {Place}, looks to {who.Transform.Forward}");
    }

    [Fact]
    public void A_leap_comes_down_on_the_beam_and_whoever_lets_go_or_stays_too_long_falls_beside_it()
    {
        Begin();
        Play("down W\n wait 2\n key Space .05\n wait .2");
        Assert.False(who.IsHeld);
        RunUntil(() => who.IsHeld, 2);
        Run(.2f);
        Assert.Equal(0, Place.Y, .1f);
        // Without a key he stands still, and has to lose his balance within 12 s.
        Play("up W\n wait .5");
        RunUntil(() => !who.IsHeld, 12);
        RunUntil(() => Place.Y < -4, 2.5f);

        // The fall may hurt or kill him, so the next attempt waits until he can walk again.
        RunUntil(() => who.playerOnGround && who.canMove && !who.isDead, 15);
        var at = corner.ToWorldPoint(Trail.Spot(Stretch.Beam).Place);
        Play(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"at {at.X} {at.Y} {at.Z} 0\n wait .4\n key W 2\n key C .05"));
        RunUntil(() => Place.Y < -3, 2);
    }
}
