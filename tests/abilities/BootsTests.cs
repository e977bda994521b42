/*
 * Plays a person in gravity boots through the built Yard and checks which way is up for him on a
 * wall, under a ceiling and after the boots let go. Begin has to run first in a test: it fills the
 * shared fields and leaves him before the wall with the boots switched on. From there keys and
 * Play scripts move him, while Up and Place give the outcome in the corner's own axes, so the
 * limits hold however the exhibit is placed or turned.
 */
namespace HollowHunt.Tests;

/// <summary>Boots that hold on anything, on the ledges of the testing ground.</summary>
public class BootsTests : SceneTest
{
    playerController who;
    gravityBootsSystem boots;
    Transform corner;

    void Begin(bool fromWithin)
    {
        foreach (var thing in Yard.Build(new Powers())) Add(thing);
        Run(1);
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        boots = who.Get<gravityBootsSystem>();
        corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is Powers).Transform;
        var abilities = who.Get<playerComponentsManager>().mainPlayerAbilitiesSystem;
        // The ability has to be off at first, or the wait below would prove nothing: being put at
        // this spot must enable it within 2 seconds, and then it is chosen by name.
        Assert.False(abilities.getAbilityByName("Gravity boots").abilityEnabled);
        who.Transform.Position = corner.ToWorldPoint(new(5.5f, .1f, 33.2f));
        RunUntil(() => abilities.getAbilityByName("Gravity boots").abilityEnabled, 2);
        abilities.setCurrentAbilityByName("Gravity boots");
        if (fromWithin) Tap(KeyCode.V);
        var at = corner.ToWorldPoint(new(-10, 0, 33));
        Play(FormattableString.Invariant($"at {at.X} 0 {at.Z} {corner.Angles.Y}\n wait .3\n key Q .05"));
    }

    /// <summary>
    /// In the corner's axes Y near 1 is standing on the ground, Z near -1 standing on the wall and
    /// Y near -1 hanging head down; a limit of .98 allows about 11 degrees of tilt.
    /// </summary>
    Vector3 Up => corner.ToLocalDirection(who.Transform.Up);
    Vector3 Place => corner.ToLocalPoint(who.Transform.Position);

    [Theory, InlineData(false), InlineData(true)]
    public void He_runs_up_a_wall_and_over_its_edge_without_losing_his_footing(bool fromWithin)
    {
        Begin(fromWithin);
        Devices.Press(KeyCode.W);
        RunUntil(() => Up.Z < -.98f, 4);
        Assert.InRange(Place.Y, 0, 2.5f);
        float air = 0;
        RunUntil(() =>
        {
            // Time without footing grows by a sixtieth of a second per check and drops to 0 on
            // contact, so about 18 checks in a row off the ground fail.
            air = who.playerOnGround ? 0 : air + 1 / 60f;
            Assert.True(air < .3f, "flies off the edge");
            return Up.Y > .98f;
        }, 3);
        Devices.Release(KeyCode.W);
        Run(.5f);
        Assert.InRange(Place.Y, 2.9f, 3.1f);
    }

    [Fact]
    public void He_stays_on_the_ground_before_a_wall_that_they_do_not_hold()
    {
        Begin(false);
        boots.layer = 1 << GameLayers.Vehicles;
        // The mask changes while the boots are on, so they are switched off and on again before he
        // walks.
        Play("key Q .05\n wait .3\n key Q .05\n down W");
        for (int i = 0; i < 180; i++)
        {
            RunFrame();
            Assert.True(Up.Y > .98f, "walks up the wall");
        }
    }

    [Fact]
    public void Whoever_takes_them_off_on_a_wall_or_dies_there_stands_like_everybody_else()
    {
        Begin(false);
        foreach (var ends in (Action[])[() => Tap(KeyCode.Q), () => who.Get<health>().Receive(new(1000, Vector3.Forward, who.Transform.Position))])
        {
            Devices.Press(KeyCode.W);
            RunUntil(() => Up.Z < -.98f, 5);
            Devices.Release(KeyCode.W);
            Run(.2f);
            ends();
            RunUntil(() => who is { playerOnGround: true, isDead: false } && who.Transform.Up.Same(Vector3.UnitY), 14);
            // The second ending needs the same start as the first, with boots on and the wall
            // ahead. The key toggles, so it is pressed only when they are off.
            if (!boots.gravityBootsEnabled) Tap(KeyCode.Q);
            var at = corner.ToWorldPoint(new(-10, 0, 33));
            Play(FormattableString.Invariant($"at {at.X} 0 {at.Z} {corner.Angles.Y}\n wait 1.5"));
        }
    }

    [Fact]
    public void Whoever_turns_over_stands_on_what_is_above_him_and_never_falls_into_the_sky()
    {
        Begin(false);
        var abilities = who.Get<playerComponentsManager>().mainPlayerAbilitiesSystem;
        string why = "";
        abilities.eventOnRefused.AddListener(text => why = text);
        abilities.setCurrentAbilityByName("Turn over");
        Tap(KeyCode.Q);
        Assert.Equal("Your gravity boots hold you here", why);

        boots.disableGravityBootsState();
        Tap(KeyCode.Q);
        Run(1);
        Assert.True(who.playerOnGround && Up.Y > .98f, "falls into the sky");

        var at = corner.ToWorldPoint(new(-3.7f, 0, 42));
        Play(FormattableString.Invariant($"at {at.X} 0 {at.Z} {corner.Angles.Y}\n wait 1\n key Q .05\n wait .3"));
        RunUntil(() => who.playerOnGround && Up.Y < -.98f, 3);
        Assert.InRange(Place.Y, 4.8f, 5.2f);

        Devices.Press(KeyCode.W);
        RunUntil(() => who.playerOnGround && Up.Y > .98f, 8);
        Devices.Release(KeyCode.W);
        Assert.True(Place.Y < 5.5f && !who.isDead, $"comes down at {Place}");
    }
}
