/*
 * Builds an ability that switches gravity boots on and off. Make gives the character a
 * gravityBootsSystem, which does the holding, along with three sound sources and the Soles. A
 * press toggles the boots, and their own start and end events then drive sounds and light, so
 * these follow the boots and not the key. Connect makes sure that the character has a
 * gravitySystem. While they shine, Soles puts a glowing plate under each foot after every frame.
 */
namespace HollowHunt;

/// <summary>Boots that hold on whatever one walks onto. They hum, and their soles glow as long as they hold.</summary>
static class Boots
{
    public static readonly Ability Ability = new("Gravity boots", new Sigil().Line((-.2f, .75f), (-.2f, -.1f), (.5f, -.35f), (.5f, -.6f),
        (-.5f, -.6f), (-.5f, .75f), (-.2f, .75f)).Line((-.6f, -.82f), (.6f, -.82f)), Make)
    {
        Says = "Walk up walls and along ceilings", Gesture = Clips.PressDown, Connect = Connect, IsFound = true
    };

    /// <summary>
    /// The tone of off sinks from 250 to 90 in its .5 s; with this slope it would reach zero after
    /// .78 s.
    /// </summary>
    static readonly Sound
        on = new("boots hold", () => Wave.Tone(.5f, t => 90 + 240 * t).Struck(.2f).With(Knocks.Panel.Struck(1500, 3, .1f), .6f).Loud(-21).Samples),
        off = new("boots let go", () => Wave.Tone(.5f, t => 250 - 320 * t).Struck(.18f).With(Knocks.Panel.Struck(1900, 5, .06f), .4f).Loud(-23).Samples),
        hum = new("boots hum", () => Wave.Tone(3, 62).With(Wave.Tone(3, 124.7f), .4f).With(Wave.Tone(3, 186.2f), .15f).Seamless(.5f).Loud(-33).Samples);

    /// <summary>For whoever comes by.</summary>
    public static SceneObject Lying(Vector3 place) =>
        Helpful.Touched(GravityBoots.Thing, new abilityPickup { abilityName = Ability.Name }, 1, "They fit. Now every wall is a floor.", place);

    static abilityInfo Make(playerComponentsManager character)
    {
        // One source each, so that the hum can loop while the short sounds play over it.
        SoundSource hums = new() { Sound = hum, Loop = true, FarDistance = 8 },
            holds = new() { Sound = on, FarDistance = 20 }, loosens = new() { Sound = off, FarDistance = 20 };
        Soles soles = new() { animator = character.mainPlayerController.animator };
        gravityBootsSystem boots = new()
        {
            gravityBootsRotationSpeed = 7, raycastDistance = .75f, groundRaycastDistance = 3.2f, layer = GameLayers.Ground,
            avoidRigidbodiesOnRaycastEnabled = true,
            useEventOnGravityBootsStart = true, useEventOnGravityBootsEnd = true,
            eventOnGravityBootsStart = new() { { soles.Shine, true }, hums.Play, holds.Play },
            eventOnGravityBootsEnd = new() { { soles.Shine, false }, hums.Stop, loosens.Play },
        };
        character.SceneObject.Add(boots);
        character.SceneObject.Add(new SceneObject("Soles") { soles });
        foreach (var heard in (SoundSource[])[hums, holds, loosens]) character.SceneObject.Add(new SceneObject("Boots are heard") { heard });
        // Disabling and deactivating both let go of the boots, so they can't go on holding once
        // the ability is gone.
        return new customAbilitySystem
        {
            // they last until the next press
            updateAbilityActive = true,
            useInputOnPressDown = true, useEventOnPressDown = true, eventOnPressDown = new() { boots.toggleGravityBootsEnabledState },
            useEventOnDisableAbility = true, eventOnDisableAbility = new() { boots.disableGravityBootsState },
            useEventOnDeactivateAbility = true, eventOnDeactivateAbility = new() { boots.disableGravityBootsState },
        };
    }

    /// <summary>
    /// Only the presence of a gravitySystem matters here, so the result is dropped.
    /// </summary>
    static void Connect(playerComponentsManager character, abilityInfo ability) => GiveGravity(character);

    /// <summary>Without one nobody can be turned.</summary>
    internal static gravitySystem GiveGravity(playerComponentsManager character)
    {
        // Added only where it is missing, so this can be called repeatedly without giving a second
        // one.
        if (character.SceneObject.Get<gravitySystem>() is null) WallWalking.GiveGravity(character);
        return character.SceneObject.Get<gravitySystem>();
    }
}

/// <summary>Light below both feet.</summary>
public class Soles : Behaviour
{
    public Animator animator;

    /// <summary>
    /// Shared by the soles of all characters; changing it changes every one of them.
    /// </summary>
    static readonly Material light = new(Shader.Glowing) { Color = new(.6f, 1.5f, 2.6f) };

    /// <summary>
    /// The first is for the left foot, the second for the right.
    /// </summary>
    readonly SceneObject[] soles = [Make(), Make()];
    readonly SceneObject glow = new("Glow") { new Light { Color = new(.35f, .75f, 1), Intensity = 1.6f, Range = 1.8f } };

    static SceneObject Make()
    {
        Site own = new();
        own.Box(light, new(0, 0, .05f), new(.075f, .012f, .24f));
        return new("Sole") { own.Finish() };
    }

    protected override void OnCreate()
    {
        foreach (var part in (SceneObject[])[.. soles, glow])
        {
            // Switched off before it is added, so nothing glows until the boots hold.
            part.Active = false;
            SceneObject.Add(part);
        }
    }

    public void Shine(bool state)
    {
        foreach (var sole in soles) sole.Active = state;
        // Also serves as the sign for OnAfterFrame that there is something to place.
        glow.Active = state;
    }

    protected override void OnAfterFrame()
    {
        if (!glow.Active) return;

        var body = animator.Transform;
        for (int i = 0; i < 2; i++)
        {
            var (ankle, toes) = (animator.GetBone(i == 0 ? Bone.LeftFoot : Bone.RightFoot), animator.GetBone(i == 0 ? Bone.LeftToes : Bone.RightToes));
            // The foot's direction without its tilt: what points along the body's own up is taken
            // out, so the plates lie flat to the surface on walls and ceilings too.
            var along = (toes.Position - ankle.Position).OnPlane(body.Up);
            // With the toes straight below the ankle hardly any length is left and the direction
            // would be meaningless, so the body's forward is used.
            var turn = Quaternion.Look(along.Length() > .01f ? along : body.Forward, body.Up);
            // The plate reaches from -.07 to .17 around its origin. Set back by .09 from the toes,
            // it covers .08 ahead of them and .16 behind.
            soles[i].Transform.SetPose(toes.Position - turn.Forward * .09f - body.Up * .025f, turn);
        }
        glow.Transform.Position = body.Position + body.Up * .12f;
    }
}
