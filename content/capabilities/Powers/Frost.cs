/*
 * Holds two ways to slow others: a bolt that seeks up to three targets and slows those it hits,
 * and an ability that slows all characters led by AI for five seconds. Make builds the ability
 * round a slowDownAllAIOnSceneSystem, whose start and end events play a sound each and call
 * Breath. While the slowing is active, Breath looks twice a second for characters it has taken
 * hold of and gives them mist and a rim of ice. At the end it takes back the rims it has set.
 */
namespace HollowHunt;

/// <summary>Others grow slow: one by one, or all at once.</summary>
static class Frost
{
    internal static readonly Color Ice = new(.4f, .7f, 1.7f);

    public static readonly Power Bolt = new("Frost", new Sigil().Line((0, -.75f), (0, .75f)).Line((-.65f, -.38f), (.65f, .38f))
        .Line((-.65f, .38f), (.65f, -.38f)), static (_, power) =>
    {
        // Static fields are set from top to bottom, and the shard and the sounds stand further
        // down. They are read here only when the delegate runs; as arguments of the constructor
        // they would still be null.
        power.projectile = Shard;
        power.amountPowerNeeded = 12;
        power.fireRate = .5f;
        power.projectileWithAbility = true;
        (power.isHommingProjectile, power.homingProjectilesMaxAmount) = (true, 3);
        // Only what bears one of these tags is sought out by the homing shards.
        power.tagToLocate = ["enemy", Passers.Hunter];
        power.projectileSpeed = 34;
        power.useDisableTimer = true;
        (power.noImpactDisableTimer, power.impactDisableTimer) = (2, .1f);
        (power.shootSoundEffect, power.impactSoundEffect) = (thrown, freezes);
    }) { Says = "Hold it and look at up to three: they grow slow" };

    public static readonly Ability Standstill = new("Standstill", new Sigil().Arc(0, 0, .66f).Line((-.16f, -.28f), (-.16f, .28f))
        .Line((.16f, -.28f), (.16f, .28f)), Make)
    {
        Says = "Everybody else stands still for a while", Gesture = Clips.PressOut
    };

    static readonly Sound
        thrown = new("frost thrown", 3, i => Wave.Noise(.5f, 410 + i).Band(t => 5200 - 4200 * t, 3).Struck(.14f)
            .With(Wave.Tone(.5f, 1760 + 90 * i).Struck(.08f), .3f).Loud(-22).Samples),
        freezes = new("frost freezes", 3, i => Wave.Noise(.8f, 420 + i).Band(4300, 2).Struck(.1f).With(Wave.Tone(.8f, 2093 + 120 * i).Struck(.3f), .3f)
            .With(Wave.Tone(.8f, 3136).Struck(.2f), .2f).Loud(-20).Samples),
        stops = new("time stops", () => Wave.Tone(1.4f, t => 520 - 330 * t).Swell(.02f, 1.3f)
            .With(Wave.Noise(1.4f, 430).Low(t => 2400 - 1600 * t).Swell(.02f, 1), .4f)
            .Loud(-19).Samples),
        goesOn = new("time goes on", () => Wave.Tone(.7f, t => 190 + 600 * t).Swell(.3f, .6f).Loud(-21).Samples);

    /// <summary>
    /// The shard slows what it strikes for 6 seconds; the callback is given by name, so it has to
    /// stay a method of slowDownTarget.
    /// </summary>
    static readonly SceneObject Shard = new("Frost")
    {
        new slowDownTarget { abilityFunctionName = nameof(slowDownTarget.checkObjectDetected), slowObjectsColor = Ice, slowDownDuration = 6, slowValue = .2f },
        new SceneObject("Streak")
        {
            Glints.Ball(new(1.4f, 2, 2.6f), .035f), Glints.Trail(Ice * 1.4f, .2f, .08f), new Light { Color = new(.55f, .8f, 1), Intensity = 4, Range = 5 },
        },
    };

    static customAbilitySystem Make(playerComponentsManager character)
    {
        const float lasts = 5;
        // Without a place in space, both are equally loud wherever the camera is.
        SoundSource stop = new() { Sound = stops, Spatial = 0 }, on = new() { Sound = goesOn, Spatial = 0 };
        Breath breath = new();
        // Its events are bound to the sounds and to Breath, so those are made before it. Breath
        // needs it in turn and gets it further down, before any frame can ask for it.
        slowDownAllAIOnSceneSystem still = new()
        {
            eventOnStart = new() { stop.Play, breath.Begin }, eventOnEnd = new() { on.Play, breath.End },
        };
        character.SceneObject.Add(still);
        character.SceneObject.Add(breath);
        foreach (var heard in (SoundSource[])[stop, on]) character.SceneObject.Add(new SceneObject("Standstill is heard") { heard });
        breath.still = still;
        // A press costs 35 and lasts 5 seconds, and the cooldown of 4 begins only after that, so 9
        // seconds lie between two uses. Both the time limit and a deactivation lead to the same
        // switch, so the others do not stay slow when the ability is taken away early.
        return new()
        {
            useInputOnPressDown = true, useEventOnPressDown = true, eventOnPressDown = new() { { still.setSlowDownState, true } },
            useEnergyOnAbility = true, useEnergyOnPressDown = true, energyAmountUsed = 35,
            useTimeLimit = true, timeLimit = lasts, useTimeLimitOnPressDown = true, useLimitWhenAbilityCurrentActiveFromPress = true,
            avoidAbilityInputWhileLimitActive = true, resetAbilityCurrentlyActiveFromPressStateOnTimeLimit = true,
            eventOnTimeLimitAfter = new() { { still.setSlowDownState, false } }, eventToDeactivateAbility = new() { { still.setSlowDownState, false } },
            useCoolDown = true, coolDownDuration = 4, activateCoolDownAfterTimeLimit = true,
        };
    }
}

/// <summary>Whoever stands still has a rim of ice, and a mist before him.</summary>
public class Breath : Behaviour
{
    public slowDownAllAIOnSceneSystem still;

    /// <summary>Metres, and metres a second, that the moment runs out from him.</summary>
    const float Far = 30, Runs = 45, Rim = .02f;

    /// <summary>
    /// Holds just the rims that were switched on here, so that End knows which to switch off.
    /// </summary>
    readonly List<outlineObjectSystem> rims = [];
    float due;

    public void Begin()
    {
        // Lets the first marking come with the next frame instead of waiting for the half second
        // of an earlier use.
        due = 0;
        // The ring needs 30 / 45, about .67 seconds, to reach its full width.
        RunningRing.Begin(Get<playerController>(), Frost.Ice, Far, Runs);
    }

    public void End()
    {
        // Somebody may have been destroyed while he stood still, and his rim with him. The list is
        // emptied afterwards, so a second call, as from OnDisable, does nothing.
        foreach (var rim in rims)
            if (rim != null) rim.setOutlineState(false, Shader.Outlined, Rim, Frost.Ice, Get<playerController>());
        rims.Clear();
    }

    protected override void OnDisable() => End();

    protected override void OnFrame()
    {
        if (!still.slowDownActive || Time.Now < due) return;

        due = Time.Now + .5f;
        foreach (var one in playerController.All)
        {
            // The character who uses this is not led by AI and drops out here. Of the others only
            // those count whose animation speed is being overridden, which is how the slowing
            // shows on them.
            if (one is not { usedByAI: true, ActiveAndEnabled: true, overrideAnimationSpeedActive: true }) continue;

            Sprays.Mist.Throw(8, one.Transform.ToWorldPoint(new(0, 1.4f, .1f)), one.Transform.Rotation);
            var rim = one.Get<outlineObjectSystem>() ?? one.SceneObject.Add<outlineObjectSystem>();
            // Mist is thrown again at each pass, but a rim is switched on once. Whoever is slowed
            // later gets his at the next pass.
            if (rims.Contains(rim)) continue;

            rims.Add(rim);
            rim.setOutlineState(true, Shader.Outlined, Rim, Frost.Ice, Get<playerController>());
        }
    }
}
