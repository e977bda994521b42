/*
 * Builds an ability that sends a burning beam from the eyes while its key is held. Make joins a
 * laser, which hurts what it rests on, a blade, which cuts, and a laserVisionSystem, which works
 * both, and returns the ability whose events switch that system on and off. The laser's own line
 * has no width and serves as a measure: EyeBeams reads its end and draws two visible beams to it.
 * Parting goes over what the blade last met and divides whatever is Divisible. The blade and
 * Parting share one frame, so things part where the cut was made.
 */
namespace HollowHunt;

/// <summary>A beam out of one's eyes: it burns what it rests on, and cuts what it is drawn across.</summary>
static class CuttingLook
{
    public static readonly Ability Ability = new("Cutting look", new Sigil().Arc(0, -.5f, .8f, 50, 130).Arc(0, .5f, .8f, 230, 310).Dot(0, 0, .17f)
        .Line((0, -.3f), (0, -.8f)).Line((-.3f, -.8f), (.3f, -.8f)), Make)
    {
        Says = "Cuts whatever you draw your eyes across", Gesture = Clips.HoldTemple
    };

    static readonly Color heat = new(1, .25f, .1f);

    static customAbilitySystem Make(playerComponentsManager character)
    {
        var (body, eyes) = (character.SceneObject, character.mainPlayerController.mainCameraTransform);
        SceneObject frame = new("Cut"), beam = new("Beam");
        // only measured: what is seen of it are two
        LineRenderer line = new() { StartWidth = 0, EndWidth = 0 };
        SoundSource burns = new() { Sound = Forces.Beam, Loop = true, PlayOnStart = true, FarDistance = 40 };
        // 5 of damage every .12 seconds makes about 42 a second on whatever the beam stays on, and
        // blocking does not help against it.
        simpleLaser laser = new()
        {
            lRenderer = line, animateLaserEnabled = false, layer = Firearm.Targets,
            laserCanBeUsed = true, mainCameraTransform = eyes, useObjectsToIgnoreList = true,
            objectsToIgnoreList = [body], applyDamageActive = true, damageAmount = 5, applyDamageRate = .12f, damageCanBeBlocked = false,
            useLaserDot = true,
            laserDot = new("Heat") { new Light { Color = heat, Intensity = 4, Range = 3 }, Glints.Ball(new(6, 2, .8f), .022f) },
        };
        // Both start switched off. The sound is a part of the beam and plays on start in a loop,
        // so it would be heard at once otherwise. The dot needs its own switch, as it does not
        // hang under the beam.
        beam.Active = laser.laserDot.Active = false;
        foreach (var part in (Component[])[line, laser, burns]) beam.Add(part);
        // The 20 of damage for a cut comes on top of what the laser does, and goes to things that
        // cannot be divided as well.
        sliceSystem blade = new()
        {
            playerGameObject = body, targetToDamageLayer = Firearm.Targets, activateDamageOnSlice = true, damageAmountToApplyOnSlice = 20,
            ignoreTimeBulletOnRegularSlice = true,
        };
        // The least movement of .35 keeps a resting beam from cutting, so that it only burns. The
        // box of the cut is wide and deep but just .04 high, which makes a blade of it.
        laserVisionSystem look = new()
        {
            mainLayermask = Firearm.Targets, laserRaycastDistance = 40, sliceObjectsActiveRate = .1f, minLaserMovementToActivateSlice = .35f,
            laserGameObject = beam, laserPositionTransform = eyes, laserDirectionTransform = eyes, mainSliceSystem = blade,
            cutOverlapBoxSize = new(1.2f, .04f, 2.4f),
            cutParentRefence = frame.Transform, cutPositionTransform = frame.Transform, cutDirectionTransform = frame.Transform,
        };
        body.Add(new SceneObject("Cutting look") { blade, look, frame, laser.laserDot, new Parting { blade = blade, frame = frame.Transform } });
        beam.Add(new EyeBeams { measured = line, view = character.mainPlayerCamera.mainCamera.Transform });
        Worn between = new() { body = character.mainPlayerController.animator, from = Bone.Head, to = Bone.Head, off = new(0, .105f, .11f) };
        // The beam hangs under this holder at the head, so the Transform of EyeBeams is the place
        // between the eyes.
        body.Add(new SceneObject("Between the eyes") { between, beam });
        // Pressing is the one way to start, but there are three ways to stop: letting go, the
        // ability being deactivated, and its being disabled. Without the last two the beam would
        // burn on when the ability ends while the key is still held.
        return new()
        {
            useInputOnPressDown = true, useInputOnPressUp = true, useEventOnPressDown = true,
            eventOnPressDown = new() { { look.setLaserVisionActiveState, true } },
            useEventOnPressUp = true, eventOnPressUp = new() { { look.setLaserVisionActiveState, false } },
            useEnergyOnAbility = true, useEnergyWithRate = true, energyAmountUsed = .45f, updateAbilityActive = true,
            useEventOnDeactivateAbility = true, eventOnDeactivateAbility = new() { { look.setLaserVisionActiveState, false } },
            useEventOnDisableAbility = true, eventOnDisableAbility = new() { { look.setLaserVisionActiveState, false } },
            deactivateAbilityWhenChangeToAnother = true,
        };
    }
}

/// <summary>Things that a beam was drawn across fall in two.</summary>
public class Parting : Behaviour
{
    public sliceSystem blade;
    public Transform frame;

    protected override void OnAfterFrame()
    {
        foreach (var met in blade.getLastCollidersListDetected())
        {
            // Something met may have been destroyed since, and what has no Divisible is left
            // whole.
            if (met == null || met.Get<Divisible>() is not { } thing) continue;

            var place = frame.Position + frame.Forward * laserVisionSystem.Before;
            // Divide says whether it really parted the thing, and sparks fly only then, from the
            // point of its surface nearest the cut.
            if (thing.Divide(place, frame.Up, frame.Right)) Sprays.PlasmaSparks.Throw(12, applyDamage.getSurfaceTowards(met, place), frame.Rotation);
        }
    }
}

/// <summary>One from each eye, to the same point.</summary>
public class EyeBeams : Behaviour
{
    public LineRenderer measured;
    public Transform view;

    /// <summary>Metres from the eyes within which the view is his own.</summary>
    const float Near = .5f;

    /// <summary>
    /// Two lines with two points each, a beginning and an end, which are written anew after each
    /// frame.
    /// </summary>
    readonly LineRenderer[] beams = [new() { Material = light, PointCount = 2 }, new() { Material = light, PointCount = 2 }];

    static readonly Material light = new(Shader.Glowing) { Color = new(5, 1.2f, .5f) };

    protected override void OnCreate()
    {
        foreach (var beam in beams) SceneObject.Add(new SceneObject("Beam of an eye") { beam });
    }

    protected override void OnAfterFrame()
    {
        // Until the laser has measured something there is no second point to read, and Points[1]
        // below would be out of range.
        if (measured.Points.Length < 2) return;

        // from within, both begin at the edges of the view
        bool within = Vector3.Distance(view.Position, Transform.Position) < Near;
        // Seen from within, beams that began at the eyes would start almost in the camera itself.
        // They take the camera's space there, and the head's otherwise.
        var from = within ? view : Transform;
        for (int i = 0; i < 2; i++)
        {
            // Gives -1 for the first beam and 1 for the second. From outside they begin .034 to
            // either side, so .068 apart; from within .38 to either side, below and ahead of the
            // view.
            float aside = i * 2 - 1;
            beams[i].Points[0] = from.ToWorldPoint(within ? new(aside * .38f, -.25f, .3f) : new(aside * .034f, 0, 0));
            beams[i].Points[1] = measured.Points[1];
            (beams[i].StartWidth, beams[i].EndWidth) = within ? (.003f, .012f) : (.008f, .014f);
        }
    }
}
