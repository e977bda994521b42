/*
 * Teaches a character to walk a narrow beam and builds one over a gap. Give sets up the walking
 * system, Moves supplies the animations it calls for by number, and Beam makes the timber with the
 * trigger and the two waypoints that the system follows.
 */
using Qorvel.Audio;

namespace HollowHunt;

/// <summary>Beams are walked foot before foot, with arms spread out; who stays too long in one place begins to sway.</summary>
sealed class Balancing : WayAbout
{
    /// <summary>
    /// Moves and Give have to use the same numbers, or the walk runs without its animation.
    /// </summary>
    const int OnBeam = 8632970, TurningRound = 8632971;

    /// <summary>Metres: the gap, and how wide and thick the beam is.</summary>
    const float Gap = 8, Wide = .15f, Thick = .2f;

    static readonly Material timber = new() { Surface = SurfaceKind.Wood, Color = new(.5f, .35f, .22f), Wear = .5f, Size = .5f };

    public override string Name => "Balancing";
    public override string Hint => "Step onto the beam, and don't stand still for long";
    public override Stretch Stretch => Stretch.Beam;

    public override Moves Moves(Creature who) => new()
    {
        FromAny = [On("On A Beam", OnBeam, .16f), On("Turning On A Beam", TurningRound, .08f)],
        States =
        [
            new("On A Beam", Clips.Balancing) { Next = Off, Softness = .06f }, new("Turning On A Beam", Clips.TurnsOnBeam) { Next = Off },
        ],
    };

    /// <summary>
    /// Standing still is punished sooner: he falls after 11 seconds, against 14 while moving.
    /// </summary>
    public override void Give(playerComponentsManager character, SceneObject player) => Teach(character, new walkOnBalanceSystem
    {
        behaviorName = Name, actionID = OnBeam, turningID = TurningRound, movementSpeed = Clips.BeamWalk, turboSpeed = Clips.BeamRun,
        backwardSpeed = Clips.BeamBack, delayToResumeMovementOnReverseDirection = .7f, adjustPlayerToMovementSpeed = 2.4f,
        impulseOnJump = new(0, 3.6f, 2.2f), canBeActivatedIfOthersBehaviorsActive = true,
        fallAfterDelayIfMoving = true, delayToFallIfMoving = 14, fallAfterDelayIfNotMoving = true, delayToFallIfNotMoving = 11,
    });

    public override void Build(Site at) => Beam(at.At(0, 0, Trail.ToEdge), Gap);

    /// <summary>Lies over a gap that begins here.</summary>
    internal static void Beam(Site at, float far)
    {
        const float rests = .4f;
        // The waypoints lie .4 beyond both ends, so for a gap of 8 the way runs from -.4 to 8.4,
        // past the trigger, which covers -.2 to 8.2.
        SceneObject from = new("Beginning") { Position = new(0, 0, -rests) }, to = new("End") { Position = new(0, 0, far + rests) };
        simpleWaypointSystem way = new() { wayPoints = [from.Transform, to.Transform] };
        // One object shared by the moving beam and its trigger, so that whoever walks on it can
        // make it bend.
        BendingBeam bends = new() { creaks = [new AudioElement { clip = Strays.Creak }] };
        at.Prepare(Strays.Creak);
        at.Moving("Beam", own =>
        {
            own.Box(timber, new(0, -Thick / 2, far / 2), new(Wide, Thick, far));
            foreach (float end in (float[])[.12f, far - .12f]) own.Box(Stuffs.Iron, new(0, -Thick / 2, end), new(Wide + .03f, Thick + .02f, .08f));
        }, from, to, way, bends, new SoundSource { NearDistance = 2, FarDistance = 18 },
            new walkOnBalanceTriggerSystem { mainSimpleWaypointSystem = way, bends = bends },
            new BoxCollider { IsTrigger = true, Center = new(0, .7f, far / 2), Size = new(1.2f, 2, far + .4f) });
        // What bears the weight is separate from the moving beam and lies a centimetre below its
        // drawn top.
        at.Solid(new(0, -Thick / 2 - .01f, far / 2), new(Wide, Thick, far), Ground.Wood);
    }
}
