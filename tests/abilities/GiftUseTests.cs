/*
 * Tries single gifts of a character on a flat ground and checks what they do to him, to others and
 * to his energy. The constructor builds ground, controls, factions and character, and leaves him
 * with his powers taken up, which the tests rely on. A test then sets a person, a crate or a wall
 * in front of him, starts a gift through Use, Fire or plain key presses, lets time run and reads
 * health, energy or position. The waits decide how far a gift has come when it is judged.
 */
namespace HollowHunt.Tests;

/// <summary>What somebody finds who tries his gifts for the first time.</summary>
public class GiftUseTests : SceneTest
{
    readonly playerComponentsManager who;

    playerAbilitiesSystem Abilities => who.mainPlayerAbilitiesSystem;
    otherPowers Powers => who.mainOtherPowers;

    public GiftUseTests()
    {
        // One array goes to the controls manager and to the character, so that keys and gifts are
        // made for the same capabilities.
        Capability[] all = Capability.With(new HollowHunt.Powers(), new SlowMotion());
        // A centre at -0.5 and a height of 1 put the surface at y = 0, where the targets are
        // placed.
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(300, 1, 300) }] });
        Add(Controls.Manager(all));
        Add(new("Factions") { Factions.Make() });
        who = Add(PlayerTemplate.Make(fromBehind: true, capabilities: all)).GetBelow<playerComponentsManager>();
        Run(1);
        // The call switches to and fro, so without the question it would lay down powers that are
        // already up.
        if (!Powers.powersModeActive) who.SceneObject.Get<CastingHand>().TakeUpOrLayDown();
        Run(.3f);
    }

    SceneObject Stand(float ahead)
    {
        var somebody = Add(StandIn.Make(Pip.Creature, new(0, 0, ahead)));
        Run(.3f);
        return somebody;
    }

    /// <summary>
    /// The key is only tapped: held is the time that passes afterwards, in which the ability goes
    /// on or takes effect.
    /// </summary>
    void Use(string ability, float held = .05f)
    {
        Abilities.setCurrentAbilityByName(ability);
        Tap(KeyCode.Q);
        Run(held);
    }

    [Theory]
    [InlineData("Shield", 18)]
    [InlineData("Cutting look", 7)]
    public void What_costs_as_long_as_it_lasts_ends_with_the_energy(string name, float seconds)
    {
        // The shield goes on after a tap, while the look needs its key down. That key stays
        // pressed until the checks are done, so it is not the release that ends the look.
        if (name == "Shield") Use(name, seconds);
        else
        {
            Abilities.setCurrentAbilityByName(name);
            Devices.Press(KeyCode.Q);
            Run(seconds);
        }
        Assert.False(Abilities.getAbilityByName(name).updateAbilityInProcess);
        Assert.False(who.SceneObject.GetBelow<playerShieldSystem>().shieldActive);
        Assert.False(who.SceneObject.GetBelow<laserVisionSystem>().laserVisionActive);
        Devices.Release(KeyCode.Q);
        Run(3);
        Assert.InRange(Powers.getCurrentEnergyAmount(), 5, 60);
    }

    [Theory, InlineData(1.6f), InlineData(5)]
    public void Energy_is_drawn_from_whoever_stands_ahead(float ahead)
    {
        var somebody = Stand(ahead);
        Siphon.Fill(somebody.Get<playerComponentsManager>(), 50);
        Use("Drain", .6f);
        Assert.True(who.SceneObject.Get<drainStatSystem>().drainActive, $"nobody within reach, and means {Powers.getCharacterAimedAt()?.Name}");
    }

    [Theory]
    [InlineData(1.6f)]
    [InlineData(5)]
    [InlineData(11)]
    public void A_click_hits_whoever_stands_straight_ahead(float ahead)
    {
        var target = Stand(ahead);
        Tap(KeyCode.Mouse0);
        Run(.6f);
        Assert.True(target.Get<health>().healthAmount < 100);
    }

    [Theory]
    [InlineData("Repulsion")]
    [InlineData("Gust")]
    public void Whoever_pushes_others_does_not_bleed(string name)
    {
        var target = Stand(2.2f);
        if (name == "Gust")
        {
            Powers.setCurrentPowerByName(name);
            Tap(KeyCode.Mouse0);
        }
        else Use(name);
        Run(.5f);
        // The blow must lie within .6 of the target's place on the ground. One dealt to the pusher
        // himself, near the origin, would be about 2.2 away.
        Assert.True(Vector3.Distance(target.Get<health>().lastBlow.Position.WithY(0), new(0, 0, 2.2f)) < .6f);
    }

    void Fire(string power, string step)
    {
        Powers.setCurrentPowerByName(power);
        Play(step);
        Run(1);
    }

    [Fact]
    public void Nothing_is_paid_for_a_heart_that_can_not_change()
    {
        Stand(3);
        Fire("Change of heart", "key Mouse0");
        Assert.Equal(100, Powers.getCurrentEnergyAmount());
    }

    [Theory]
    [InlineData("Spark", "key Mouse0 .8", 3)]
    [InlineData("Blades", "key Mouse0", 2)]
    [InlineData("Frost", "key Mouse0", 1)]
    public void Held_sought_and_marked_powers_meet_whoever_stands_ahead(string power, string step, int hits)
    {
        var target = Stand(5);
        Fire(power, step);
        // Frost is known by the component it leaves below its target, and its number of hits is
        // not read. For the others 3 hits mean at most 70 health, and 2 at most 80.
        if (power == "Frost") Assert.NotNull(target.GetBelow<slowObjectsColor>());
        else Assert.True(target.Get<health>().healthAmount <= 100 - hits * 10);
    }

    [Fact]
    public void A_look_that_is_drawn_across_a_box_cuts_it()
    {
        Site room = new();
        // A kinematic body stays in the air at 1.2, so the crate is still where the look goes.
        room.Loose(Stuffs.Crate, new(0, 1.2f, 4), new(.8f), 8).Get<Body>().IsKinematic = true;
        Add([.. room.Finish()]);
        Abilities.setCurrentAbilityByName("Cutting look");
        // The look starts left of the crate at x = 0 and is drawn to the right with Q down, so the
        // line crosses it.
        Play("""
            look -2 1.3 4
            down Q
            mouse 500 0 .5
            up Q
            wait .2
            """);
        Assert.True(Scenes.FindAll<Divisible>().Count > 1);
    }

    [Fact]
    public void Whoever_walks_into_a_beam_trap_is_held_and_let_go()
    {
        Add(new("Wall") { Position = new(0, 2, 12), Parts = [new BoxCollider { Size = new(8, 4, .4f) }] });
        Fire("Beam trap", "key Mouse0");
        var victim = Add(StandIn.Make(Survivor.Creature, new(3, 0, 8), default, new(-6, 0, 0))).Transform;
        RunUntil(() => victim.Get<health>().healthAmount < 100);
        Run(.5f);
        // Held means moved by less than .1 in the next 1.5 seconds. Let go means beyond x = -.6
        // two seconds later, though he came from x = 3.
        var caught = victim.Position;
        Run(1.5f);
        Assert.True(Vector3.Distance(caught, victim.Position) < .1f && victim.Get<health>().healthAmount < 100);
        Run(2);
        Assert.True(victim.Position.X < -.6f, $"still stands at {victim.Position.X}");
    }

    [Fact]
    public void A_thing_is_undone_and_somebody_only_hurt()
    {
        Site room = new();
        var box = room.Loose(Stuffs.Crate, new(0, 1.2f, 4), new(.8f), 8);
        box.Get<Body>().IsKinematic = true;
        Add([.. room.Finish()]);
        Fire("Undoing", "key Mouse0");
        Run(1);
        Assert.True(box.IsDestroyed);

        var somebody = Stand(4);
        Fire("Undoing", "key Mouse0");
        Run(1);
        Assert.InRange(somebody.Get<health>().healthAmount, 50, 90);
    }
}
