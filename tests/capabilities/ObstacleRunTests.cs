/*
 * Puts a runner onto the devices of an obstacle course and checks what each does to him: timed
 * path, turning bridge, hammer, recharger, spring and gate. The constructor builds the yard and
 * finds the runner, and Stand sets him at a place and lets the scene run so that the device can
 * react. Switches are used through usingDevicesSystem directly, without a key.
 */
namespace HollowHunt.Tests;

public class ObstacleRunTests : SceneTest
{
    readonly playerController runner;

    public ObstacleRunTests()
    {
        Add(new("Marks") { ScreenMarks.Kinds() });
        foreach (var thing in Yard.Build(new ObstacleRun(), new Carrying())) Add(thing);
        Run(.5f);
        runner = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
    }

    void Stand(Vector3 place, float seconds = .3f)
    {
        runner.Transform.Position = place;
        Run(seconds);
    }

    [Fact]
    public void Whoever_passes_all_points_in_order_wins_a_tin()
    {
        var run = Scenes.Find<waypointPlayerPathSystem>();
        // The right switch is known by what it turns on, which is the path itself.
        var button = Scenes.FindAll<simpleSwitch>().Find(s => s.objectToActive == run.SceneObject);
        Stand(button.Transform.Position - button.Transform.Forward * .6f - Vector3.UnitY * 1.2f);
        runner.Get<usingDevicesSystem>().useCurrentDevice(button.SceneObject);
        Assert.True(run.pathActive && run.screenTimerText.SceneObject.ActiveInScene);
        int tins = Scenes.FindAll<Knocking>().Count;
        // The list itself and not a copy, so its count follows the marks as points are reached.
        var marks = Qorvel_Utils.Manager<screenObjectivesSystem>().objectiveList;
        foreach (var point in run.wayPoints)
        {
            // Checked before each step: with 5 points and 2 reached, 3 marks must be left and the
            // path still active.
            Assert.Equal((true, run.wayPoints.Count - run.pointsReached), (run.pathActive, marks.Count));
            Stand(point.point.Position - Vector3.UnitY);
        }
        Assert.Equal((false, run.wayPoints.Count, 0), (run.pathActive, run.pointsReached, marks.Count));
        // The prize is one more tin than was counted before the run.
        Assert.Equal(tins + 1, Scenes.FindAll<Knocking>().Count);
    }

    [Fact]
    public void The_bridge_turns_with_who_stands_on_it()
    {
        var bridge = Scenes.Find<rotatingPlatform>().Transform;
        Stand(bridge.ToWorldPoint(new(0, .12f, 1.6f)), .2f);
        var side = bridge.Forward;
        RunUntil(() => Vector3.Angle(side, bridge.Forward) > 85, 5);
        // The place is fixed to the bridge and has turned with it. Someone left behind at a radius
        // of 1.6 would be about 2.2 away after 85 degrees, so .5 proves that he was carried.
        Assert.InRange(Vector3.Distance(runner.Transform.Position, bridge.ToWorldPoint(new(0, .1f, 1.6f))), 0, .5f);
    }

    [Fact]
    public void A_hammer_knocks_down_and_the_recharger_heals()
    {
        var hammer = Scenes.Find<damageCharacterOnCollision>().Transform;
        var life = runner.Get<health>();
        var bridge = Scenes.Find<rotatingPlatform>().Transform;
        // No time passes in Stand here, so a hit cannot come before the wait below begins.
        Stand(bridge.Position + bridge.Forward * 4.1f + Vector3.UnitY * .12f, 0);
        RunUntil(() => life.healthAmount < life.maxHealthAmount, 6);
        Assert.True(runner.Get<ragdollActivator>().isRagdollActive());
        runner.Get<ragdollActivator>().getUp();
        RunUntil(() => runner.IsOnHisFeet, 9);

        var station = Scenes.Find<rechargerStation>();
        Stand(station.Transform.Position - station.Transform.Forward * .8f);
        runner.Get<usingDevicesSystem>().useCurrentDevice(station.button);
        RunUntil(() => life.healthAmount == life.maxHealthAmount, 4);
    }

    [Fact]
    public void The_spring_throws_through_the_grating_and_a_crate_on_the_plate_opens_the_gate()
    {
        Stand(Scenes.Find<jumpPlatform>().Transform.Position, 2.5f);
        // He must come to rest on top of the grating, having passed through it from below.
        Assert.Equal(Scenes.Find<oneWayPlatformSystem>().Transform.Position.Y + .05f, runner.Transform.Position.Y, .1f);

        var (plate, grille) = (Scenes.Find<pressurePlate>(), Scenes.Find<moveObjectSmoothlySystem>().Transform);
        float shut = grille.Position.Y;
        // The crate is picked out by its mass of 14.
        var crate = Scenes.FindAll<Body>().Find(body => body.Mass == 14).Transform;
        var beside = crate.Position;
        crate.SetPose(plate.Transform.Position + Vector3.UnitY * .5f, Quaternion.Identity);
        Run(3);
        Assert.True(grille.Position.Y > shut + 2);
        crate.Position = beside;
        Run(3);
        // With the crate taken off the plate, the gate must sink back to where it began.
        Assert.Equal(shut, grille.Position.Y, .02f);
    }
}
