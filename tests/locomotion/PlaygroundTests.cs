/*
 * Leads one player through a whole course of ways to get about, at two frame rates, by pressing
 * keys as somebody would who watches the screen. The constructor builds the scene and finds the
 * player and the playground's corner, to which the places of the course are relative. Lead is the
 * base of it: it chooses keys anew for each frame until a condition holds, and Walk, Leap and
 * FireJets add stopping, leaping and keeping a height. The stages follow one another without a
 * reset, so each has to end where the next begins.
 */
namespace HollowHunt.Tests;

/// <summary>The whole playground, from the avenue through every way to get about and back, by somebody who can do everything else, too.</summary>
public class PlaygroundTests : SceneTest
{
    /// <summary>
    /// Rest lets go of just these, so Shift, Space and C have to be released by whoever pressed
    /// them.
    /// </summary>
    static readonly KeyCode[] keys = [KeyCode.W, KeyCode.A, KeyCode.S, KeyCode.D];

    readonly playerController who;
    readonly Transform corner;

    public PlaygroundTests()
    {
        foreach (var thing in Yard.Recipe.Build(null)) Add(thing);
        Run(1);
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        // Turns and moves with the exhibit, so the course holds wherever the yard puts it.
        corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is Playground).Transform;
    }

    Vector3 Place => corner.ToLocalPoint(who.Transform.Position);

    string Tell() => $"{Place}, {(who.IsHeld ? "held" : who.playerOnGround ? "on the ground" : "in the air")}, {who.animator.CurrentState().Name}"
        + $", health {who.Get<health>().healthAmount}";

    /// <summary>Holds those keys that lead him there, as he sees it, until something has come true.</summary>
    void Lead(float x, float z, Func<bool> until, float atMost = 8)
    {
        // The condition is asked before a key is touched, and the last keys stay down on return. A
        // stage can thus flow into the next one, or end with Rest.
        for (float passed = 0; !until(); passed += FrameTime)
        {
            Assert.True(passed < atMost, $"gets no further than {Tell()}");
            // The goal gets his own height, so only the level distance counts. The direction goes
            // from the corner to the world and on to the camera, because the keys act as he sees
            // it.
            var way = who.playerCameraTransform.ToLocalDirection(corner.ToWorldDirection(new Vector3(x, Place.Y, z) - Place));
            // Small parts of the way press no key, which keeps him from jittering. With 3 m ahead
            // and .4 aside, least is .55 and only W goes down; half a metre off, .12 is enough. As
            // least is above zero, opposite keys are never down together.
            float far = new Vector2(way.X, way.Z).Length(), least = MathF.Max(far * .1f, far > 1 ? .55f : .12f);
            foreach (var (key, wish) in (ReadOnlySpan<(KeyCode, float)>)[(KeyCode.W, way.Z), (KeyCode.S, -way.Z), (KeyCode.D, way.X), (KeyCode.A, -way.X)])
            {
                if (wish > least) Devices.Press(key);
                else Devices.Release(key);
            }
            RunFrame();
        }
    }

    /// <summary>Whoever has gone past it stops and turns back, instead of circling round it.</summary>
    void Walk(float x, float z)
    {
        float Far() => Vector2.Distance(new(x, z), new(Place.X, Place.Z));
        float end = Time.Now + 20;
        // Rest runs after each attempt, the last one included, so he stands without keys on
        // return.
        for (bool isThere = false; !isThere; Rest(.4f))
        {
            Assert.True(Time.Now < end, $"comes no nearer than {Tell()}");
            float least = float.PositiveInfinity;
            // An attempt ends within .3 m, or once he is .05 farther off than he has been and had
            // come within 1 m. After .5 at best, .56 stops him for another try.
            Lead(x, z, () => (isThere = Far() < .3f) || Far() > (least = MathF.Min(least, Far())) + .05f && least < 1, 12);
        }
    }

    /// <summary>Off what he hangs on, to where he is led.</summary>
    void Leap(float x, float z)
    {
        // The direction keys stay down through the tap of Space, so the leap goes the way he was
        // led.
        Lead(x, z, After(.1f));
        Tap(KeyCode.Space, .05f);
    }

    static Func<bool> After(float seconds)
    {
        // The time counts from this call, not from the first question, so the condition has to be
        // made where it is used. After(0) still takes until the clock has moved on.
        float end = Time.Now + seconds;
        return () => Time.Now > end;
    }

    /// <summary>By jets, whose key is pressed as often as it takes to come to that height and to stay there.</summary>
    void FireJets(float high, Func<bool> until, Action meanwhile)
    {
        // The loop runs no frame by itself, so meanwhile has to, or neither the height nor the
        // clock would change.
        for (float end = Time.Now + 15; !until(); meanwhile())
        {
            Assert.True(Time.Now < end, $"gets no further than {Tell()}");
            // The wanted speed shrinks with the distance: 1 m too low asks for 1.2 upwards, 3 m
            // too high for -2.5 instead of -3.6. Space is down only while he is slower than that.
            if (who.getVerticalSpeed() < Math.Clamp((high - Place.Y) * 1.2f, -2.5f, 7)) Devices.Press(KeyCode.Space);
            else Devices.Release(KeyCode.Space);
        }
        Devices.Release(KeyCode.Space);
    }

    void Rest(float seconds)
    {
        foreach (var key in keys) Devices.Release(key);
        Run(seconds);
    }

    /// <summary>
    /// On the ground alone isn't enough: he must be free of whatever carried him, and within .1 m
    /// of that height.
    /// </summary>
    bool StandsAt(float high) => who.playerOnGround && !who.IsHeld && MathF.Abs(Place.Y - high) < .1f;

    /// <summary>What carries him has this name.</summary>
    Func<bool> IsOn(string way) =>
        () => who.currentExternalControllerBehavior is { behaviorCurrentlyActive: true } current && current.behaviorName == way;

    [Theory]
    [InlineData(60)]
    [InlineData(15)]
    public void One_course_leads_through_everything_by_keys_alone(int framesPerSecond)
    {
        // Set after the constructor has run its second, so the rate holds for the course itself.
        FrameTime = 1f / framesPerSecond;
        var (spot, yaw) = Trail.Spot(Stretch.Wall);
        var start = corner.ToWorldPoint(spot);
        // The script needs decimal points, whatever the culture of the machine.
        Play(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"at {start.X} {start.Y} {start.Z} {corner.Angles.Y + yaw}\n wait .5"));
        Lead(-13, 40, IsOn("Rock climbing"), 3);
        Lead(-13, 40, () => StandsAt(Trail.OnWall) && Place.Z > 9.2f, 12);
        // the edge lies higher than he reaches
        Tap(KeyCode.Space);
        Lead(-13, 40, () => StandsAt(Trail.OnLedges), 6);
        Lead(-13, 40, IsOn("Ladders"), 4);
        Lead(-13, 40, () => StandsAt(Trail.High), 9);
        OverTheRopes();

        Lead(3, 16, IsOn("Balancing"));
        Lead(13, 16, () => StandsAt(Trail.High), 15);
        Walk(12, 15.5f);
        Lead(12, 20, IsOn("Rails"), 3);
        Rest(1);
        // No direction key is down, so the rail alone has to bring him to its end.
        RunUntil(() => StandsAt(Trail.AfterRail), 8);

        Walk(11.5f, 36);
        Lead(0, 36, IsOn("Sliding"), 3);
        Rest(1);
        RunUntil(() => StandsAt(0), 8);

        UpTheChimney();
        // close to the wall
        Walk(-10.2f, 35);
        Lead(-10.2f, 50, () => Place.Z > 36.9f);
        Tap(KeyCode.Space, .05f);
        Lead(-10.2f, 50, () => who.wallRunningActive, 2);
        Lead(-10.2f, 50, () => StandsAt(Trail.OnChimney), 4);

        Walk(-10, 49);
        Lead(8, 49, IsOn("Swimming"), 4);
        Lead(9, 49, () => Place.X > 6.3f, 12);
        Tap(KeyCode.Space);
        Rest(0);
        RunUntil(() => StandsAt(0), 4);
        Walk(8.5f, 48);
        Walk(8.5f, 40.5f);
        FlyToTheTower();

        Lead(12, 40, () => !who.playerOnGround, 4);
        Run(.3f);
        Tap(KeyCode.J);
        RunUntil(IsOn("Glider"), 1);
        // Ends also on touching ground, so that an early landing is told by the assertion below
        // and not by a timeout.
        Lead(0, -20, () => Place.Z < 0 || who.playerOnGround, 20);
        Rest(0);
        RunUntil(() => who.playerOnGround, 20);
        Assert.True(Place.Z < 3, $"lands at {Tell()}");
        // Nothing on the whole course may have hurt him.
        Assert.Equal(100, who.Get<health>().healthAmount);
    }

    void OverTheRopes()
    {
        Walk(-15.5f, 15.8f);
        Walk(-14.5f, 16);
        // Held from the run-up through the first leap, until the rope has him.
        Devices.Press(KeyCode.LeftShift);
        Lead(-8, 16, () => Place.X > -10.9f);
        Tap(KeyCode.Space, .05f);
        Lead(-6, 16, IsOn("Ropes"), 2);
        Devices.Release(KeyCode.LeftShift);
        Rest(.5f);
        Leap(0, 16);
        Lead(0, 16, IsOn("Ropes"), 2);
        Rest(.7f);
        Leap(0, 16);
        Lead(0, 16, () => StandsAt(Trail.High), 3);
    }

    void UpTheChimney()
    {
        Walk(-3, 36);
        Lead(-12, 36, () => Place.X < -6.3f);
        Tap(KeyCode.Space, .05f);
        Lead(-12, 36, IsOn("Chimneys"), 2);
        Rest(.3f);
        // the last leap leads over the edge
        for (int leap = 0; leap < 4 && Place.Y < 3.6f; leap++)
        {
            Tap(KeyCode.Space, .05f);
            Run(.9f);
        }
        RunUntil(() => StandsAt(Trail.OnChimney), 3);
        Walk(-10.3f, 35);
    }

    void FlyToTheTower()
    {
        Lead(3.8f, 39.5f, IsOn("Flying"), 4);
        Devices.Press(KeyCode.Space);
        Lead(10, 45, After(.6f));
        Devices.Release(KeyCode.Space);
        Lead(12, 46.5f, () => Place.X > 10.5f, 6);
        Rest(.5f);
        Devices.Press(KeyCode.C);
        RunUntil(() => StandsAt(0), 6);
        Devices.Release(KeyCode.C);

        Walk(12, 46.5f);
        Lead(12, 49, () => Place.Z > 48.2f, 3);
        Rest(.5f);
        // First until the jets carry him, then until he is 1 m above the top, then forward over
        // it.
        FireJets(Trail.OnTower + 1.5f, IsOn("Jetpack"), RunFrame);
        FireJets(Trail.OnTower + 1.5f, () => Place.Y > Trail.OnTower + 1, RunFrame);
        // After(0) is made anew each time, so the height is looked after again as soon as the
        // clock has moved.
        FireJets(Trail.OnTower + 1.5f, () => Place.Z > 52, () => Lead(12, 53, After(0)));
        Rest(0);
        // A goal beneath the top keeps the wanted speed at -2.5 near it, so the jets only brake
        // his descent.
        FireJets(Trail.OnTower - 2, () => StandsAt(Trail.OnTower), RunFrame);
        // the last burst may have made him hop
        Run(.6f);
        RunUntil(() => StandsAt(Trail.OnTower), 5);
        Walk(12, 53);
    }
}
