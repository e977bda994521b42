/*
 * Sets up a thrown bubble that takes the weight from whatever is near where it bursts. The
 * function given to Power fills in the shot and hands over the shared Bubble. MakeBubble puts an
 * inactive room inside it, whose area search sends what it finds both to the projectile's
 * applyEffect and to Lifter.Lift. Lifter keeps the loose bodies it has taken and gives their
 * gravity back when it is disabled.
 */
namespace HollowHunt;

/// <summary>Where it lands, nothing has any weight for a while.</summary>
static class Lightness
{
    internal const float Wide = 3.2f, Lasts = 3.5f;

    static readonly Color sky = new(.5f, 1.2f, 2.4f);

    public static readonly Power Power = new("Weightless", new Sigil().Arc(0, .15f, .42f).Line((0, -.3f), (.12f, -.5f), (-.08f, -.68f), (.05f, -.85f)),
        static (_, power) =>
    {
        power.projectile = Bubble;
        power.amountPowerNeeded = 22;
        power.fireRate = .7f;
        power.projectileWithAbility = true;
        // thrown to where he looks; aiming shows the way
        power.launchProjectile = power.useParableSpeed = power.activateLaunchParableThirdPerson = power.activateLaunchParableFirstPerson = true;
        (power.useMaxDistanceWhenNoSurfaceFound, power.maxDistanceWhenNoSurfaceFound) = (true, 30);
        // Two clocks: 3 seconds if it hits nothing, and Lasts after it has hit, which is how long
        // the room has to work.
        power.useDisableTimer = true;
        (power.noImpactDisableTimer, power.impactDisableTimer) = (3, Lasts);
        power.shootSoundEffect = sound;
        power.impactSoundEffect = bursts;
    }) { Says = "Where it bursts, nothing has any weight" };

    static readonly Sound
        sound = new("bubble thrown", () => Wave.Tone(.4f, t => 300 + 900 * t).Struck(.22f).With(Wave.Noise(.4f, 261).Band(1800, 2).Struck(.1f), .3f)
            .Loud(-23).Samples),
        bursts = new("weight is gone", () => Wave.Tone(1.1f, t => 160 + 380 * t).Swell(.05f, .9f)
            .With(Wave.Tone(1.1f, t => 241 + 570 * t).Swell(.1f, .9f), .5f).Loud(-22).Samples);

    internal static readonly Spray Motes = Glints.Motes("Blue motes", sky, speed: .3f, life: 1.8f, size: .05f, rise: .3f);

    /// <summary>
    /// Static fields are set from top to bottom, and MakeBubble reads sky, so this must stay below
    /// it.
    /// </summary>
    static readonly SceneObject Bubble = MakeBubble();

    static SceneObject MakeBubble()
    {
        // The function is named by nameof, so renaming the method keeps the two together.
        removeGravityFromCharactersProjectile flight = new() { abilityFunctionName = nameof(removeGravityFromCharactersProjectile.checkObjectDetected) };
        Lifter lifts = new();
        applyEffectOnArea area = new()
        {
            effectActive = false, useColliderTriggerForDetection = false, useOverlapSphereForDetection = true, useOverlapOnUpdate = true,
                overlapSphereRadius = Wide, layerToAffect = Firearm.Targets,
            sendObjectsDetectedOnEvent = true, eventToSendObjectsDetected = new() { flight.applyEffect, lifts.Lift },
        };
        flight.mainAreaEffectOnArea = area;
        SceneObject room = new("Room without weight") { area, lifts, Glints.Ring(sky * .6f, Wide, .03f, gaps: 5),
            new Light { Color = new(.4f, .7f, 1), Intensity = 5, Range = 7 } };
        // Inactive in flight, so neither the search nor the Lifter's motes run until the room is
        // turned on.
        room.Active = false;
        return new("Bubble")
        {
            flight, new Body { Mass = .3f, Smooth = true }, new SphereCollider { Radius = .09f, IsTrigger = true },
            new SceneObject("Light")
            {
                Glints.Ball(sky * .35f, .09f), Glints.Ring(sky, .11f, .012f), Glints.Trail(sky * .8f, .22f, .09f),
                new Light { Color = new(.4f, .7f, 1), Intensity = 4, Range = 5 }
            },
            new SceneObject("Fallen"), room,
            Glints.Impact(),
        };
    }
}

/// <summary>Loose things rise, and fall when it is over.</summary>
public class Lifter : Behaviour
{
    const float Rises = 1.3f, Turns = 1.5f;

    /// <summary>
    /// Bodies whose gravity was taken here and is still to be given back.
    /// </summary>
    readonly List<Body> adrift = [];
    float due;

    public void Lift(SceneObject found)
    {
        // The search runs on update and finds the same body again and again; without the last test
        // it would be pushed up anew with each find. Characters are passed over, since applyEffect
        // is sent them too.
        if (applyDamage.isCharacter(found) || found.Get<Body>() is not { IsKinematic: false } body || adrift.Contains(body)) return;

        adrift.Add(body);
        body.UseGravity = false;
        // As a change of velocity it ignores mass: a crate and a cup both rise at .78 to 1.3
        // metres a second.
        body.AddForce(Vector3.Up * Chance.Range(Rises * .6f, Rises), ForceMode.VelocityChange);
        body.AngularVelocity += Chance.InSphere * Turns;
    }

    protected override void OnFrame()
    {
        // the ring lies on the ground, wherever the bubble burst
        Transform.Rotation = Quaternion.Look(Vector3.UnitY, Vector3.UnitZ);
        // Keeps the rate at 45 motes a second at any frame rate by carrying the rest over. At 60
        // frames due grows by .75: no mote, then one with .5 left, then one with .25 left.
        for (due += 45 * Time.FrameTime; due >= 1; due--)
        {
            var beside = Chance.InCircle * Lightness.Wide;
            Lightness.Motes.Throw(1, Transform.Position + new Vector3(beside.X, 0, beside.Y), Quaternion.Identity);
        }
    }

    protected override void OnDisable()
    {
        foreach (var body in adrift)
            if (body != null) body.UseGravity = true;
        adrift.Clear();
    }
}
