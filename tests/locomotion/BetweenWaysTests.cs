/*
 * Checks the moments when one way of moving hands over to another: drowning and diving again,
 * walls and ordinary ground, jets and flying, rocks and walking, wind and wings. Begin builds the
 * playground with the given ways and adds WallWalking and Carrying, then fills who and corner.
 * GoTo needs that corner; the other tests set him down at plain world coordinates, some before a
 * wall they add themselves.
 */
namespace HollowHunt.Tests;

/// <summary>Where one way to get about ends and the next begins.</summary>
public class BetweenWaysTests : SceneTest
{
    playerController who;
    Transform corner;

    void Begin(params WayAbout[] ways)
    {
        // The same instances go into the playground and stand as exhibits beside it. WallWalking
        // is there for each test that calls Begin, so its keys work without being asked for.
        foreach (var thing in Yard.Build([new Playground(ways), .. ways, new WallWalking(), new Carrying()])) Add(thing);
        Run(1);
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is Playground).Transform;
    }

    void GoTo(Stretch stretch)
    {
        var (spot, yaw) = Trail.Spot(stretch);
        var at = corner.ToWorldPoint(spot);
        Play(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"at {at.X} {at.Y} {at.Z} {corner.Angles.Y + yaw}\n wait .1"));
    }

    float Health => who.Get<health>().healthAmount;

    [Fact]
    public void Who_has_drowned_has_to_breathe_again()
    {
        Begin(new Swimming());
        Play("at 5 -1.9 -30 0\n wait .5\n down C\n wait 1");
        var air = who.Get<playerComponentsManager>().mainOxygenSystem;
        // Little air and little health make him drown within seconds.
        air.initializeOxygenAmount(.2f);
        who.Get<health>().healthAmount = 15;
        RunUntil(() => who.isDead, 10);
        Devices.Release(KeyCode.C);
        RunUntil(() => !who.isDead, 20);
        // More than 20 s of air shows that he was given new breath on coming back, not left with
        // the empty lungs he died with.
        Assert.True(air.oxygenAmount > 20, $"has air for {air.oxygenAmount} s");
        Run(6);
        Devices.Press(KeyCode.C);
        Run(4);
        // After 4 s under water at least 1 s must be gone from the full amount, so drowning once
        // hasn't switched off the need for air.
        Assert.True(air.usingOxygen && air.oxygenAmount < air.originalOxygenAmount - 1, $"has air for {air.oxygenAmount} s at {who.Transform.Position}");
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Past_the_top_of_a_wall_down_is_down_again(bool fromWithin)
    {
        Begin();
        Add(new SceneObject("Wall") { Position = new(0, 1, 3), Parts = [new BoxCollider { Size = new(8, 2, .6f) }] });
        if (fromWithin) Tap(KeyCode.V);
        // The wall is 2 m high, so 1.5 s of walking up it leads past its top, where his gravity
        // has to turn back to the world's.
        Play("at 0 0 2 0\n wait .5\n key Y\n wait 1.6\n key W 1.5\n wait 2.5");
        Assert.True(who.Get<gravitySystem>().isUsingRegularGravity());
        Assert.True(MathF.Abs(who.Transform.Position.Z - 3) < 4 && Health == 100, $"is at {who.Transform.Position} with {Health}");
    }

    [Fact]
    public void Who_falls_upwards_can_turn_back()
    {
        Begin();
        // The second U comes while he is still falling upwards, and has to bring him back to the
        // floor.
        Play("at 0 0 2 0\n wait .3\n key U\n wait 1.7\n key U\n wait 2.5");
        Assert.True(who.playerOnGround && who.Transform.Position.Y < .1f, $"is at {who.Transform.Position}");
        // with wings or in a fall of his own nobody turns over
        Play("at 0 30 2 0\n wait 1.6\n key U\n wait .3");
        Assert.True(who.Get<gravitySystem>().isUsingRegularGravity());
    }

    [Fact]
    public void A_somersault_turns_only_his_body()
    {
        // Built without Begin, since no playground is needed; corner stays unset here.
        foreach (var thing in Yard.Build([new Acrobatics(), new WallWalking()])) Add(thing);
        Run(1);
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        Play("key Space\n wait .5\n key Space\n wait .2");
        // The second press in the air has to count as a jump, or an upright landing would prove
        // nothing.
        Assert.Equal(1, who.jumpsAmount);
        Run(1.5f);
        Assert.True(who.playerOnGround && who.Transform.Up.Y > .99f, $"is at {who.Transform.Position}");
    }

    [Fact]
    public void Who_flies_with_jets_on_his_back_goes_on_flying_and_lands_softly()
    {
        // Both systems are switched on together, as F3 and Space must go on serving flight while
        // the jets are there too.
        Begin(new Flying(), new Jetpack());
        who.Get<jetpackSystem>().setJetpackEnabledState(true);
        who.Get<jetpackSystem>().enableOrDisableJetpack(true);
        who.Get<flySystem>().setFlyModeEnabledState(true);
        GoTo(Stretch.Flight);
        Play("key F3\n wait .4\n key Space 1.4\n wait .5");
        Assert.True(who.flyModeActive && who.Transform.Position.Y > 5, $"is at {who.Transform.Position}");
        Play("key F3");
        // He comes down from above 5 m, so full health after landing shows that the fall was
        // softened.
        RunUntil(() => who.playerOnGround, 6);
        Run(.5f);
        Assert.Equal((false, 100), (who.flyModeActive, Health));
    }

    [Fact]
    public void Who_has_let_go_of_a_rock_only_walks_at_the_next_one()
    {
        Begin(new RockClimbing());
        Add(new SceneObject("Wall") { Position = new(0, 4, 3.4f), Parts = [new BoxCollider { Size = new(8, 8, 1) }] });
        Play("at 0 3 2.3 0\n key G .05\n wait .6");
        Assert.True(who.IsHeld);
        // C drops him to the foot of the same wall. Walking against it for 1.5 s mustn't take hold
        // again, since G isn't pressed.
        Play("key C\n wait 1.2\n key W 1.5");
        Assert.False(who.IsHeld);
    }

    [Fact]
    public void Who_falls_into_water_swims_even_while_other_ways_are_paused()
    {
        Begin(new Swimming());
        // Pauses the other ways of moving; water has to take hold of him all the same, or he would
        // sink below -2.5.
        who.setUseExternalControllerBehaviorPausedState(true);
        Play("at 5 -1 -30 0\n wait 2");
        Assert.True(who.IsHeld && who.Transform.Position.Y > -2.5f, $"is at {who.Transform.Position}");
    }

    [Theory, InlineData(0, 9), InlineData(4, 13), InlineData(-4, 5)]
    public void Wind_carries_wings_along(float ahead, float fast)
    {
        Begin(new Gliding());
        var wings = who.Get<paragliderSystem>();
        Play("at 0 60 -20 0\n wait .3\n down W\n key J\n wait 1.2");
        Assert.True(wings.paragliderModeActive);
        wings.setExternalForceActiveState(true);
        wings.updateExternalForceActiveState(Vector3.Forward, ahead);
        Run(4);
        // Wings alone reach about 9 m/s, and the wind's speed is added to that: 9 + 4 = 13 with
        // it, 9 - 4 = 5 against it. The 4 s before let the speed settle.
        Assert.Equal(fast, who.mainRigidbody.Velocity.Z, 1f);
    }
}
