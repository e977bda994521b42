/*
 * Lets a character teleport: while the key is held a mark shows the place, and letting go takes
 * him there. Make sets up a playerTeleportSystem, which chooses the place and moves him, and ties
 * a BlinkLook to it through events. OnAfterFrame keeps the mark on the chosen place, Decide
 * answers the release of the key, and Leave and Arrive accompany the journey with trail, sound and
 * flash.
 */
namespace HollowHunt;

/// <summary>Hold to see where one would be, let go to be there.</summary>
static class Blink
{
    static readonly Color violet = new(1.1f, .55f, 2.6f);

    public static readonly Ability Ability = new("Teleport", new Sigil().Arc(-.35f, -.45f, .3f).Line((-.1f, -.2f), (.5f, .4f))
        .Line((.1f, .45f), (.55f, .45f), (.55f, 0)), Make)
    {
        Says = "Hold to choose a place, let go to be there"
    };

    /// <summary>
    /// Builds a set of its own for each character: the system, the mark, the trail and the look,
    /// which all refer to one another.
    /// </summary>
    static playerTeleportSystem Make(playerComponentsManager character)
    {
        playerTeleportSystem way = new()
        {
            useInputOnPressDown = true, useInputOnPressUp = true, updateAbilityActive = true, deactivateAbilityWhenChangeToAnother = true,
            useEnergyOnAbility = true, useEnergyOnPressUp = true, energyAmountUsed = 15,
            teleportingEnabled = true, teleportLayerMask = GameLayers.Ground | 1 << GameLayers.Edge, maxDistanceToTeleport = 24, maxDistanceToTeleportAir = 14,
            holdButtonTimeToActivateTeleport = .12f, teleportSpeed = 55, rotateTowardTeleportPosition = true, teleportRotationSpeed = 30,
            useSmoothCameraFollowStateOnTeleport = false, changeCameraFovOnTeleport = true, cameraFovOnTeleport = 88, cameraFovOnTeleportSpeed = 14,
            useActionSystemOnTeleport = false, useBulletTimeOnTeleport = true, bulletTimeScaleOnTeleport = .3f, mainTimeBullet = SlowMotion.Time(character),
            useEventsOnStartTeleport = true, useEventsOnEndTeleport = true,
        };
        // The mark is later turned so that its forward points up. That is why the rings lie flat
        // on the ground and the light, .5 along Z, hangs above them.
        SceneObject mark = new("Where one will be")
        {
            Glints.Ring(violet * 1.4f, .5f, .045f), Glints.Ring(violet, .7f, .025f, gaps: 3), Glints.Ring(violet * .5f, .92f, .02f),
            new SceneObject("Glow") { Position = new(0, 0, .5f), Parts = [new Light { Color = new(.6f, .35f, 1), Intensity = 3, Range = 3 }] }
        };
        // Emits nothing until Leave, or ordinary walking would draw it too.
        TrailRenderer trail = new()
        {
            Material = new(Shader.Glowing) { Color = violet * 1.5f, Texture = Glints.Streaks }, Time = .4f, StartWidth = 1.7f, EndWidth = .9f, LeastStep = .2f,
            Emitting = false
        };
        character.SceneObject.Add(new SceneObject("Trail") { Position = new(0, .9f, 0), Parts = [trail] });
        LineRenderer fall = new() { Material = new(Shader.Glowing) { Color = violet * .6f }, StartWidth = .05f, EndWidth = .02f };
        // As a child of the mark, the line vanishes together with it.
        mark.Add(new SceneObject("Fall") { fall });
        BlinkLook look = new() { way = way, mark = mark, fall = fall, trail = trail };
        mark.Active = false;
        character.SceneObject.Add(mark);
        // The look sits on the character and not on the mark, since it has to keep running while
        // the mark is off in order to switch it on.
        character.SceneObject.Add(look);
        way.eventsOnStartTeleport.Add(look.Leave);
        way.eventsOnEndTeleport.Add(look.Arrive);
        // only a way that was gone is paid for
        way.useConditionCheckToActivateAbilityOnPressUp = true;
        // With the condition check on, letting go does not teleport by itself; Decide has to
        // confirm it.
        way.eventToCallToCheckConditionOnPressUp.Add(look.Decide);
        return way;
    }

    internal static readonly Spray Motes = Glints.Motes("Violet motes", violet * .5f, speed: 3.5f, life: .5f, size: .035f);
    /// <summary>
    /// Uses Motes while it is being set, so it has to stay below it.
    /// </summary>
    internal static readonly SceneObject Flash = Glints.Flash("Violet flash", new(.6f, .35f, 1), Motes, 26);

    internal static readonly Sound
        Ready = new("place chosen", () => Wave.Tone(.6f, t => 392 + 90 * t).With(Wave.Tone(.6f, 589), .5f).Swell(.12f, .45f).InRoom(.2f, .5f)
            .Loud(-30).Samples),
        Gone = new("gone", () => Wave.Noise(.34f, 141).Band(t => 500 + 7000 * t, 2).Shape(t => t * t * 9).With(Wave.Tone(.34f, t => 90 + 700 * t * t * 9), .4f)
            .Loud(-20).Samples),
        There = new("there", () => Wave.Tone(.5f, t => 70 + 120 * MathF.Exp(-t * 30)).Struck(.2f)
            .With(Wave.Noise(.5f, 142).Band(t => 3200 - 5000 * t, 2).Struck(.16f), .5f)
            .Loud(-19).Samples);
}

/// <summary>What is seen and heard of somebody who is elsewhere at once.</summary>
public class BlinkLook : Behaviour
{
    /// <summary>Metres down to the ground that he will fall to.</summary>
    const float Deep = 60, Steps = .7f;
    /// <summary>
    /// Degrees per second of real time.
    /// </summary>
    const float Turns = 140;

    public playerTeleportSystem way;
    public SceneObject mark;
    public LineRenderer fall;
    public TrailRenderer trail;

    /// <summary>
    /// What teleportCanBeExecuted was when last looked at, so that mark and sound react to a change
    /// only.
    /// </summary>
    bool shown;

    /// <summary>
    /// Taken off the character, so that his steps and turns don't drag it along. From then on it
    /// doesn't go away with him either, which is why OnDestroy and OnDisable see to it.
    /// </summary>
    protected override void OnStart() => mark.Transform.SetParent(null);
    protected override void OnDestroy() => mark?.Destroy();
    protected override void OnDisable() => mark?.Active = false;

    protected override void OnAfterFrame()
    {
        if (way.teleportCanBeExecuted != shown)
        {
            mark.Active = shown = way.teleportCanBeExecuted;
            if (shown) Sounds.Play(Blink.Ready, group: SoundGroup.Effects);
        }
        if (!shown) return;

        var place = way.currentTeleportPosition;
        var up = Transform.Up;
        // Raised by .04 so that it doesn't lie in the surface itself.
        mark.Transform.SetPose(place + up * .04f, Quaternion.Look(up));
        // whoever will fall sees how far
        fall.Enabled = !Physics.Ray(place + up * .1f, -up, Steps, GameLayers.Ground, triggers: false);
        // The look-out ray starts .1 above the place and is .7 long, so the line appears when the
        // ground is more than .6 below. It ends on the ground, or 60 m down if there is none so
        // near.
        if (fall.Enabled) fall.Points = [place, Physics.Ray(place, -up, out var ground, Deep, GameLayers.Ground, triggers: false) ? ground.Point
            : place - up * Deep];
        // from afar it is as large as from near by
        mark.Transform.LocalScale = new(MathF.Max(1, Vector3.Distance(place, way.mainPlayerController.mainCameraTransform.Position) / 8));
        // SetPose has just wiped out the last turn, so the whole angle is applied and not a step.
        // Real time keeps it turning at the same pace in slow motion.
        mark.Transform.Turn(mark.Transform.Forward, Time.RealNow * Turns % 360);
    }

    /// <summary>The key is let go.</summary>
    public void Decide()
    {
        // Without a valid place the ability is called off instead of confirmed. The press is ended
        // in both cases, or it would still count as held.
        if (way.getTeleportCanBeExecutedState()) way.mainPlayerAbilitiesSystem.confirmPressUpUseCurrentAbility();
        else way.deactivateAbility();
        way.disableAbilityCurrentActiveFromPressState();
    }

    public void Leave()
    {
        // Old points go first; otherwise the trail could join the last journey to this one.
        trail.Clear();
        trail.Emitting = true;
        way.mainPlayerController.playerCrossFadeInFixedTime(Clips.DashAhead.Name);
        var middle = Transform.Position + Transform.Up;
        Sounds.PlayAt(Blink.Gone, middle, nearDistance: 3);
        Effects.Show(Blink.Flash, middle, Vector3.UnitY);
    }

    public void Arrive()
    {
        // Only new points stop here; those already drawn fade within their .4 s.
        trail.Emitting = false;
        var middle = Transform.Position + Transform.Up;
        Sounds.PlayAt(Blink.There, middle, nearDistance: 3);
        Effects.Show(Blink.Flash, middle, Vector3.UnitY);
    }
}
