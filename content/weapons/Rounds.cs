/*
 * Builds the templates of what guns fire and throw out, as static scene objects that weapons point
 * to; the sentry gun, for instance, fires Slug. Small methods supply what several have in common:
 * Streak the short trail, Heard the child that sounds on impact, Case the shape and the parts of
 * an ejected case. Static fields are filled from top to bottom, so the materials and the light
 * have to stay above the templates that use them, or those would be built with null.
 */
using Qorvel.Audio;

namespace HollowHunt;

/// <summary>What guns are loaded with, and what they leave on the ground.</summary>
public static class Rounds
{
    static readonly Material
        brass = new() { Surface = SurfaceKind.Metal, Color = new(.85f, .62f, .26f), Metal = .9f, Shine = .6f },
        steel = new() { Surface = SurfaceKind.Metal, Color = new(.5f, .5f, .5f), Metal = .9f, Shine = .5f },
        plastic = new() { Color = new(.5f, .05f, .04f), Shine = .4f }, olive = new() { Color = new(.24f, .255f, .155f), Shine = .25f };

    /// <summary>
    /// Exhaust carries this light as a part and also gives it to its Burst as Flash, so both mean
    /// the same light.
    /// </summary>
    static readonly Light glow = new() { Color = new(1, .6f, .28f), Intensity = 8, Range = 9 };

    /// <summary>Seen only as a streak.</summary>
    public static readonly SceneObject Bullet = new("Bullet") { new projectileSystem(), Streak(), Heard("Impact", 3, 60) };

    /// <summary>Hits what it was aimed at, and leaves its way in the air.</summary>
    public static readonly SceneObject Slug = new("Slug")
    {
        new projectileSystem(), Streak(), Heard("Impact", 3, 60),
        new SceneObject("Smoke")
        {
            new fakeProjectileTrailSystem { reduceTrailTimeSpeed = 2.5f },
            new TrailRenderer
            {
                StartWidth = .018f, EndWidth = .055f, LeastStep = .5f, StartColor = new(.95f, .93f, .9f, .42f), EndColor = new(.9f, .9f, .9f, 0)
            }
        },
    };

    static SceneObject Streak() => new("Streak")
    {
        new TrailRenderer
        {
            // Time sets the length together with the speed: at 300 metres a second, .022 seconds
            // leave 6.6 metres of trail, which narrows and fades out towards its end.
            Time = .022f, StartWidth = .014f, EndWidth = .002f, LeastStep = .5f, StartColor = new(1, .86f, .6f, .8f), EndColor = new(1, .6f, .3f, 0)
        }
    };

    /// <summary>Whatever it lands on sounds, and the sound stays there when it has gone.</summary>
    static SceneObject Heard(string name, float near, float far) => new(name)
    {
        new projectileImpactSystem(), new destroyGameObject { destroyObjectAtStart = false, sendObjectToPoolSystemToDisable = true },
        new SoundSource { NearDistance = near, FarDistance = far }
    };

    /// <summary>A short bar of light, which cuts.</summary>
    public static readonly SceneObject Plasma = new("Plasma")
    {
        new plasmaCutterProjectile
        {
            // The ability is called by name, and Severs answers to the same one. nameof follows a
            // rename in plasmaCutterProjectile only, so Severs.checkObjectDetected has to be
            // renamed with it, or boxes are no longer cut.
            abilityFunctionName = nameof(plasmaCutterProjectile.checkObjectDetected), activateDamageOnSlice = true, damageAmountToApplyOnSlice = 26,
            applyForcesOnObjectsDetected = true, addForceMultiplier = .6f, forceMode = ForceMode.Impulse,
        },
        new Severs(), Heard("Impact", 3, 60),
        new SceneObject("Streak")
        {
            new TrailRenderer
            {
                Time = .03f, StartWidth = .05f, EndWidth = .012f, LeastStep = .3f, StartColor = new(.55f, .85f, 1), EndColor = new(.1f, .35f, 1, 0)
            }
        },
    };

    /// <summary>Flies by itself, on a tail of fire and smoke, and bursts at whatever it meets.</summary>
    public static readonly SceneObject Rocket = new("Rocket")
    {
        new projectileSystem(), new NearMiss(),
        new SceneObject("Body")
        {
            new SceneObject("Head")
            {
                new MeshRenderer
                {
                    // Two cylinders end to end: the first widens from .033 to .041, and the second
                    // starts at z .1 with that same .041, so no step shows, and narrows almost to
                    // a point at .229.
                    Mesh = new MeshBuilder().Cylinder(new(0, 0, .015f), new(0, 0, .1f), .033f, .041f, 14).Cylinder(new(0, 0,
                        .1f), new(0, 0, .229f), .041f, .003f, 14).Build("Rocket head"), Material = olive
                }
            },
            new SceneObject("Tail")
            {
                new MeshRenderer
                {
                    Mesh = new MeshBuilder().Cylinder(new(0, 0, -.26f), new(0, 0, .02f), .018f, .018f, 10).Build("Rocket tail"), Material = steel
                }
            },
        },
        Heard("Blast", 9, 260),
    };

    /// <summary>Lobbed out of a short barrel, and bursts at whatever it meets.</summary>
    public static readonly SceneObject Grenade = new("Small grenade")
    {
        new projectileSystem(), new Body { Mass = .23f, Smooth = true }, new SphereCollider { Radius = .02f, IsTrigger = true },
        new SceneObject("Body")
        {
            new MeshRenderer
            {
                Mesh = new MeshBuilder().Cylinder(new(0, 0, -.03f), new(0, 0, .012f), .0195f, .0195f, 12).Cylinder(new(0, 0,
                    .012f), new(0, 0, .036f), .0195f, .006f, 12).Build("Small grenade"), Material = olive
            }
        },
        Heard("Blast", 8, 240),
    };

    public static readonly SceneObject Exhaust = new("Exhaust")
    {
        new SceneObject("Jet")
        {
            // In the rocket's measures this is .02 behind the tail, which ends at z -.26; half a
            // turn makes its front face to the rear. If the tail gets longer, this has to move
            // with it.
            Position = new(0, 0, -.28f), Angles = new(0, 180, 0),
            Parts = [new Burst { Seconds = 0, Puffs = [new(Sprays.RocketSmoke, 0, 170), new(Sprays.Jet, 0, 240)], Flash = glow, Flickers = true }, glow],
        },
    };

    /// <summary>What guns throw out.</summary>
    public static readonly SceneObject
        PistolCase = Case("Pistol case", brass, .0049f, .019f), RifleCase = Case("Rifle case", brass, .0048f, .045f),
        ShotgunCase = Case("Shotgun case", plastic, .0101f, .062f);

    /// <summary>A case on a hard floor.</summary>
    public static readonly Sound[] Clinks = [.. Enumerable.Range(0, 3).Select(i => new Sound($"brass {i}", () =>
        Gunfire.Clack(5200 + i * 700, .11f, i + 40).With(Gunfire.Clack(5600 + i * 600, .07f, i + 50), .5f, .11f)
            .With(Gunfire.Clack(6100, .04f, i + 60), .25f, .18f).Loud(-30).Samples))];

    static SceneObject Case(string name, Material material, float radius, float length) => new(name)
    {
        new weaponShellSystem { randomRotationMultiplier = 1, groundLayer = GameLayers.Ground }, new AudioElementHolder(),
        new SoundSource { NearDistance = .6f, FarDistance = 9 },
        new SceneObject("Case")
        {
            new MeshRenderer
            {
                // Lies with its middle on the origin, so that it tumbles about its centre, and
                // narrows by 4 percent to the front: the rifle case goes from z -.0225 to .0225
                // and from radius .0048 to about .0046.
                Mesh = new MeshBuilder().Cylinder(new(0, 0, -length / 2), new(0, 0, length / 2), radius, radius * .96f, 10).Build(name),
                Material = material, CastsShadows = false
            }
        },
    };
}
