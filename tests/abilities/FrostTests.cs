/*
 * Tries out Frost, loss of weight, the cutting look and the run up a rock, and checks that what
 * they change goes back afterwards. Begin puts a victim 6 metres before the player and aims at
 * him, so that a key press is enough to hit; the run starts from there too but uses the corner's
 * frame instead. Values are noted before the effect and compared with those after it.
 */
namespace HollowHunt.Tests;

/// <summary>What slows others down, burns them and carries one up a rock.</summary>
public class FrostTests : SceneTest
{
    playerComponentsManager hub;
    playerController victim;
    Transform corner;

    void Begin()
    {
        Drawing.Painter ??= new Deaths.Blind();
        foreach (var thing in Yard.Build(new Powers())) Add(thing);
        Run(1);
        hub = Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>();
        corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is Powers).Transform;
        victim = StandIn.Make(Survivor.Creature, default).GetBelow<playerController>();
        Add(victim.SceneObject);
        victim.Transform.Position = new(0, 0, -2);
        Play("at 0 0 -8 0\n wait .5\n look 0 1.2 -2\n wait .2");
    }

    /// <summary>
    /// Takes the first part that is not flat and has a material, so the same part is compared
    /// before and after; it throws if there is none.
    /// </summary>
    Color Skin => victim.SceneObject.GetAllBelow<Renderer>().First(part => part is not FlatRenderer && part.Material != null).Material.Color;

    [Fact]
    public void Frost_makes_somebody_slow_and_blue_until_it_melts()
    {
        Begin();
        var (pace, skin) = (victim.animSpeedMultiplier, Skin);
        hub.mainOtherPowers.setCurrentPowerByName("Frost");
        Tap(KeyCode.Mouse0);
        RunUntil(() => victim.animSpeedMultiplier < pace / 2, 2);
        Run(2);
        Assert.True(Skin.B > skin.B * 1.2f && Skin.R < skin.R, $"{skin} has become {Skin}");
        // By now the frost has lasted at least 6.5 seconds. Pace and colour must be exactly what
        // they were, and the component that coloured him must be gone.
        Run(4.5f);
        Assert.Equal((pace, skin), (victim.animSpeedMultiplier, Skin));
        Assert.Null(victim.Get<slowObjectsColor>());
    }

    [Fact]
    public void Whoever_loses_his_weight_drifts_up_and_stands_again_later()
    {
        Begin();
        // Height is measured at the hips, since a limp body can rise while the character's own
        // position tells little about it.
        var hips = victim.Get<ragdollActivator>().rootMotion;
        float before = hips.Position.Y, highest = 0;
        victim.Get<remoteEventSystem>().callRemoteEvent("Remove Gravity From Character");
        for (int i = 0; i < 240; i++)
        {
            RunFrame();
            // The highest point in 240 frames is kept, about 4 seconds, because he may already be
            // sinking when they are over.
            highest = MathF.Max(highest, hips.Position.Y - before);
        }
        Assert.InRange(highest, .6f, 5);
        RunUntil(() => victim is { canRagdollMove: true, playerOnGround: true } && MathF.Abs(hips.Position.Y - before) < .15f, 10);
    }

    [Fact]
    public void A_look_burns_only_as_long_as_the_key_is_held()
    {
        Begin();
        hub.mainPlayerAbilitiesSystem.setCurrentAbilityByName("Cutting look");
        var life = victim.Get<health>();
        float before = life.healthAmount;
        Tap(KeyCode.Q, .6f);
        float burnt = life.healthAmount;
        Assert.True(burnt < before - 5, $"{before} is {burnt}");
        // Health must not change at all in the half second after the key is let go.
        Run(.5f);
        Assert.Equal(burnt, life.healthAmount);
    }

    [Fact]
    public void Whoever_runs_at_the_rock_runs_over_it_and_is_like_before_once_he_stops()
    {
        Begin();
        var who = hub.mainPlayerController;
        float pace = who.animSpeedMultiplier;
        var at = corner.ToWorldPoint(new(5.5f, 0, 31.7f));
        Play(FormattableString.Invariant($"at {at.X} 0 {at.Z} {corner.Angles.Y}\n wait .3\n down LeftShift\n down W"));
        RunUntil(() => corner.ToLocalDirection(who.Transform.Up).Z < -.95f, 4);
        // First he has to be on the steep face, then upright above 7.8; checking in this order
        // rules out that he got there without running up it.
        RunUntil(() => corner.ToLocalPoint(who.Transform.Position).Y > 7.8f && who.Transform.Up.Y > .95f, 4);
        Play("up W\n up LeftShift\n wait 2.5");
        Assert.True(who.playerOnGround && who.Transform.Up.Same(Vector3.UnitY));
        Assert.Equal(pace, who.animSpeedMultiplier);
        Assert.All(who.SceneObject.GetAllBelow<TrailRenderer>().Where(trail => trail.Name.StartsWith("Run Power Trail")), trail => Assert.False(trail.Enabled));
    }
}
