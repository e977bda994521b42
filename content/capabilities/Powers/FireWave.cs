/*
 * Sends a front of fire over the ground ahead of the character. Pressing the key sets a state,
 * whose event calls Wildfire.Begin; that starts the routine Run, which moves the front step by
 * step, throws flames and hurts what is near. When the front has run its way or meets a wall or an
 * edge, Run clears the state, and the event of that calls End. The sparks report what they touch
 * to the same Burn, and the set of those already burnt, emptied at each Begin, keeps a wave from
 * hurting anyone twice.
 */
namespace HollowHunt;

/// <summary>Fire runs ahead of him over the ground, as wide as a door.</summary>
static class FireWave
{
    public static readonly Ability Ability = new("Wave of fire", new Sigil().Line((-.75f, -.6f), (.75f, -.6f))
        .Line((-.55f, -.35f), (-.35f, .35f), (-.15f, -.1f), (.05f, .7f), (.3f, -.05f),
        (.45f, .25f), (.6f, -.35f)), Make)
    {
        Says = "Fire runs ahead of you over the ground", Gesture = Clips.PressDown
    };

    static customAbilitySystem Make(playerComponentsManager character)
    {
        simpleThrowFireWaveAbility state = new();
        // what they touch burns
        Particles sparks = new()
        {
            Material = new(Shader.Glowing) { Color = new(4, 2.2f, .8f) }, PlaysAtStart = false, Loops = false, Most = 120, Life = .5f, Speed = 4, Angle = 50,
                Size = .03f,
            EndSize = .01f, Stretch = .02f, Gravity = .8f, Touches = true, TouchMask = Firearm.Targets, Area = new(1.6f, .3f, .1f),
                EndColor = new(1, .2f, .05f, 0),
        };
        Wildfire fire = new() { state = state, sparks = sparks };
        // Burn has to know what was touched, so only the event that carries the object is in use.
        particleCollisionDetection touch = new()
        {
            mainParticleSystem = sparks, useEventOnCollision = false, useEventOnCollisionWithGameObject = true,
                eventOnCollisionWithGameObject = new() { fire.Burn }
        };
        // The state and the fire need each other: the fire clears the state at its end, and the
        // state's events call the fire. So both are made first and joined here.
        state.eventOnActivateState.Add(fire.Begin);
        state.eventOnDeactivateState.Add(fire.End);
        character.SceneObject.Add(state);
        character.SceneObject.Add(fire);
        character.SceneObject.Add(new SceneObject("Sparks of fire") { sparks, touch });
        return new()
        {
            useInputOnPressDown = true, useEventOnPressDown = true, eventOnPressDown = new() { { state.setCurrentState, true } }, canBeUsedOnlyOnGround = true,
            useEnergyOnAbility = true, useEnergyOnPressDown = true, energyAmountUsed = 25,
            useCoolDown = true, coolDownDuration = 1.5f, useCoolDownOnPressDown = true, useCoolDownWhenAbilityCurrentlyActiveFromPress = true,
        };
    }

    internal static readonly Sound Roar = new("wave of fire", () => Wave.Noise(1.3f, 181).Low(t => 300 + 1400 * MathF.Exp(-t * 2)).Shape(t =>
        MathF.Min(t * 12, 1) * MathF.Exp(-t * 2.2f))
        .With(Wave.Tone(1.3f, t => 60 + 30 * MathF.Exp(-t * 8)).Struck(.8f), .7f).With(Wave.Noise(1.3f, 182).Band(1900, 1.5f).Struck(.5f), .3f)
            .Loud(-17).Samples);
}

/// <summary>The front of the fire.</summary>
public class Wildfire : Behaviour
{
    /// <summary>
    /// A step of .45 at 15 metres a second takes .03 seconds. On open ground there are 23 steps, at
    /// 0 to 9.9, and the whole run lasts about .7 seconds.
    /// </summary>
    const float Far = 10, Runs = 15, Wide = 1.1f, Step = .45f, Climbs = .7f, Falls = 2.5f;

    public simpleThrowFireWaveAbility state;
    public Particles sparks;

    readonly List<Collider> near = [];
    readonly HashSet<SceneObject> burnt = [];
    Routine running;

    public void Begin()
    {
        // The next wave may hurt the same ones again. The cooldown of 1.5 seconds outlasts the run
        // of about .7 and the .5 that a spark lives, so late sparks of one wave hardly meet the
        // emptied set of the next.
        burnt.Clear();
        Sounds.PlayAt(FireWave.Roar, Transform.Position + Transform.Forward * 2, nearDistance: 4, farDistance: 60);
        StartRoutine(ref running, Run());
    }

    public void End() => StopRoutine(ref running);

    /// <summary>
    /// A routine cut off by disabling would never reach its last line, and the state would stay
    /// set.
    /// </summary>
    protected override void OnDisable() => state.setCurrentState(false);

    IEnumerator<Wait> Run()
    {
        var at = Transform.Position;
        // Taken once at the start, so turning round afterwards does not steer the fire.
        var way = Transform.Forward;
        var up = Transform.Up;
        var (aside, ahead) = (Vector3.Cross(up, way), Quaternion.Look(way, up));
        at += way * .8f;
        float due = 0;
        for (float far = 0; far < Far; far += Step)
        {
            // it goes over steps and down stairs, and ends at walls and edges
            if (Physics.Ray(at + up * Climbs, way, Step, GameLayers.Ground, triggers: false)) break;
            // Looks down one step ahead, from .7 above the present ground and 3.2 deep. Ground up
            // to .7 higher or 2.5 lower is followed; with none in that range the fire ends.
            if (!Physics.Ray(at + way * Step + up * Climbs, -up, out var ground, Climbs + Falls, GameLayers.Ground, triggers: false)) break;

            at = ground.Point;
            // Three bursts side by side, at -.88, 0 and .88 metres from the middle.
            for (int i = -1; i <= 1; i++) Sprays.Flames.Throw(4, at + aside * (i * Wide * .8f), Quaternion.Look(up, way), way * 3);
            if (Chance.Share < .5f) Sprays.Smoke.Throw(1, at + up * .5f, Quaternion.Look(up, way));
            sparks.Emit(7, at + up * .5f, ahead);
            Touch(at + up * .6f);
            due += Step / Runs;
            // Waits until frames have paid for the step, and carries the rest over. At frames of
            // .1 seconds .03 - .1 leaves -.07, so the next two steps follow without waiting. This
            // keeps the speed the same at any frame rate.
            while (due > 0)
            {
                yield return Wait.Frame;
                due -= Time.FrameTime;
            }
        }
        // Reached after a wall or an edge too, as those only leave the loop.
        state.setCurrentState(false);
    }

    void Touch(Vector3 middle)
    {
        Physics.OverlapSphere(middle, Wide, near, Firearm.Targets, triggers: false);
        foreach (var one in near) Burn(one.SceneObject);
    }

    /// <summary>At once, and for a while.</summary>
    public void Burn(SceneObject found)
    {
        // The many colliders of one character or vehicle count as one; a thing that is neither
        // stands for itself.
        var whole = applyDamage.getCharacterOrVehicle(found) ?? found;
        // The set is asked last, because asking also enters him: a part that cannot be damaged
        // must not use up the one burn of its owner.
        if (whole == SceneObject || !applyDamage.objectCanBeDamaged(found) || !burnt.Add(whole)) return;

        var place = applyDamage.getSurfaceTowards(found, Transform.Position + Transform.Up);
        applyDamage.Hurt(found, new(18, Transform.Forward, place, SceneObject, SceneObject) { CanBeBlocked = false });
        applyDamage.HurtOverTime(found, new(.3f, 2.5f, 4, .4f));
    }
}
