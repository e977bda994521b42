/*
 * Fires a dark seed that opens into a hole, pulls things in and closes with a flash. MakeSeed
 * joins a blackHoleProjectile, which does the pulling, to an Abyssal, which shows the hole and
 * lifts it off the ground. Abyssal reads the projectile's flags every frame, turns them into a
 * wanted size and lets core, rim, light and volume follow it. Opening and closing happen once in a
 * life, until OnEnable makes both possible again.
 */
namespace HollowHunt;

/// <summary>Something so heavy that all around falls into it.</summary>
static class BlackHole
{
    /// <summary>
    /// MakeSeed needs it while Seed is being set, so it has to stay above Seed.
    /// </summary>
    internal static readonly Color Rim = new(3, 1.2f, .35f);

    public static readonly Power Power = new("Black hole", new Sigil().Dot(0, 0, .3f).Arc(0, 0, .52f, 30, 170).Arc(0, 0, .52f, 210, 350)
        .Arc(0, 0, .8f, 120, 260), static (_, power) =>
    {
        power.projectile = Seed;
        power.amountPowerNeeded = 45;
        power.fireRate = 1.2f;
        power.projectileWithAbility = true;
        power.projectileSpeed = 17;
        power.projectileDamage = 3;
        power.projectileCanBeDeflected = false;
        (power.explosionForce, power.explosionRadius) = (8, 14);
        power.canDamageProjectileOwner = false;
        power.shootSoundEffect = Thrown;
    }) { Says = "Pulls everything around into it" };

    static readonly SceneObject Seed = MakeSeed();

    static SceneObject MakeSeed()
    {
        Abyssal look = new();
        SceneObject core = new("Core")
        {
            new MeshRenderer { Mesh = new MeshBuilder().Ball(default, new(2), 32).Build("Nothing"), Material = new(Shader.Unlit) { Color = Color.Black },
                CastsShadows = false }
        };
        SceneObject rim = new("Rim");
        for (int i = 0; i < 3; i++)
        {
            // From the inside out the rings get larger, thinner and dimmer: 1.12, 1.4 and 1.68 in
            // size, .09, .07 and .05 in width, with 100, 72 and 44 percent of the colour.
            var ring = Glints.Ring(Rim * (1 - i * .28f), 1.12f + i * .28f, .09f - i * .02f, gaps: 2 + i);
            ring.Transform.LocalRotation = Quaternion.Euler(78 + i * 5, 0, i * 40);
            rim.Add(ring);
        }
        Light light = new() { Color = new(1, .5f, .2f), Intensity = 5, Range = 9 };
        SoundSource hum = new() { Sound = Pull, Loop = true, NearDistance = 5, FarDistance = 70, Volume = 0 };
        look.core = core.Transform;
        look.rim = rim.Transform;
        look.light = light;
        look.hum = hum;
        return new("Black hole")
        {
            new blackHoleProjectile
            {
                // The function is passed as a string; nameof lets the compiler notice when the
                // method is renamed.
                abilityFunctionNameAtStart = nameof(blackHoleProjectile.activateProjectileAbility), disableProjectileMeshOnImpact = false,
                getObjectsRadius = 9, blackHoleAttractionForce = 26, minDistanceToStopAttraction = 1.3f, damageRate = .4f, stopBulletTimer = .55f,
                timeToOpenBlackHoleAfterShoot = .35f, timeToCloseBlackHole = 4, timeToActivateCloseParticles = 4, blackHoleDuration = 4.6f,
                tagToLocate = ["Untagged", Carryable.Tag, "enemy", "friend", "vehicle"],
            },
            new Body { Mass = 1, Smooth = true }, new SphereCollider { Radius = .08f, IsTrigger = true }, look,
            new SceneObject("Hole") { core, rim, light, hum },
        };
    }

    /// <summary>
    /// The falling sweeps are linear in seconds and fitted to their lengths. The filter of Thrown
    /// goes from 2400 to 160 in .7 s and would pass zero at .75, so a longer sound needs a gentler
    /// slope.
    /// </summary>
    internal static readonly Sound
        Thrown = new("seed thrown", () => Wave.Tone(.7f, t => 190 - 140 * t).Struck(.4f)
            .With(Wave.Noise(.7f, 241).Low(t => 2400 - 3200 * t).Struck(.25f), .7f).Loud(-19).Samples),
        Pull = new("black hole", () => Wave.Tone(3, 41.3f).With(Wave.Tone(3, 61.9f), .6f).With(Wave.Noise(3, 242).Low(240), 1.2f)
            .With(Wave.Tone(3, 123.7f), .25f)
            .Shape(t => .8f + .2f * MathF.Sin(t * MathF.Tau * 3)).Seamless(.5f).Loud(-19).Samples),
        Opens = new("black hole opens", () => Wave.Noise(.9f, 243).Band(t => 3400 - 3500 * t, 1.4f).Shape(t => t * t * 2)
            .With(Wave.Tone(.9f, t => 220 * MathF.Exp(-t * 3)), .8f).Loud(-18).Samples),
        Closes = new("black hole closes", () => Wave.Tone(1.4f, t => 34 + 70 * MathF.Exp(-t * 14)).Struck(.9f)
            .With(Wave.Noise(1.4f, 244).Low(t => 400 + 3000 * MathF.Exp(-t * 7)).Struck(.5f), .9f)
            .InRoom(.2f, 1).Loud(-14).Samples);
}

/// <summary>Grows when it opens, drinks dust and light, and is gone with a blow.</summary>
public class Abyssal : Behaviour
{
    /// <summary>
    /// Small and Large are sizes, Dust is motes per second, and High is the height above ground, in
    /// metres, to which it rises.
    /// </summary>
    const float Small = .1f, Large = 1.25f, Dust = 110, High = 1.9f;

    static readonly Quaternion tilt = Quaternion.Euler(12, 0, 8);

    public Transform core, rim;
    public Light light;
    public SoundSource hum;

    blackHoleProjectile hole;
    /// <summary>
    /// What is left of due, always less than one mote, is carried over to the next frame.
    /// </summary>
    float size, due;
    bool opened, closed;

    protected override void OnStart() => hole = Get<blackHoleProjectile>();

    protected override void OnEnable()
    {
        size = Small;
        opened = closed = false;
        // it is seen before its first frame
        core.LocalScale = rim.LocalScale = new(size * .5f);
        hum.Volume = 0;
        hum.Play();
    }

    // it begins at nobody's feet
    protected override void OnPhysicsStep()
    {
        // It is lifted only between being activated and having opened.
        if (!hole.blackHoleActivated || opened) return;

        // Ground .5 below leaves 1.4 to climb; none within 1.9 leaves 0. The distance can't exceed
        // the length of the ray, so it is never pushed down.
        float low = Physics.Ray(Transform.Position, Vector3.Down, out var ground, High, GameLayers.Ground, triggers: false) ? High - ground.Distance : 0;
        // Each step climbs a share of what is left, so it slows down towards the top.
        Transform.Position += Vector3.Up * (low * Maths.Approach(6, Time.FrameTime));
    }

    protected override void OnFrame()
    {
        // As long as opened is false, this is true just when objectsStored is, so the sound comes
        // once.
        if (hole.objectsStored != opened && !opened)
        {
            opened = true;
            Sounds.PlayAt(BlackHole.Opens, Transform.Position, nearDistance: 5, farDistance: 90);
        }
        if (hole.blackHoleCloseActivated && !closed) Close();

        // The first case that fits wins. Closing shrinks it to 0 even if it never opened; open, it
        // breathes by 5 percent, between 1.19 and 1.31; activated it waits at .2, and before that
        // at .1.
        float wanted = closed ? 0 : opened ? Large * (1 + .05f * MathF.Sin(Time.Now * 9)) : hole.blackHoleActivated ? Small * 2 : Small;
        size = Maths.Lerp(size, wanted, Maths.Approach(closed ? 22 : 7, Time.FrameTime));
        core.LocalScale = new(size * .5f);
        rim.LocalScale = new(size * .62f);
        // Set in world space each frame, so the hole keeps its tilt however the projectile is
        // turned.
        core.Parent.Rotation = tilt;
        rim.LocalRotation = Quaternion.Euler(0, Time.Now * -260 % 360, 0);
        light.Intensity = 3 + 14 * size;
        // Breathing can take the size past Large, to nearly 1.31 / 1.25 = 1.05, hence the clamp.
        hum.Volume = Math.Clamp(size / Large, 0, 1);
        if (!opened || closed) return;

        // At 60 frames a second 1.83 motes fall due per frame: one is sent and .83 kept, then 2.67
        // gives two. That way the rate doesn't hang on the frame rate.
        for (due += Dust * Time.FrameTime; due >= 1; due--)
        {
            var from = Transform.Position + Chance.OnSphere * Chance.Range(1.5f, 5.5f);
            Sprays.Sucked.Send(from, Transform.Position, 9);
        }
    }

    void Close()
    {
        // Keeps OnFrame from closing again, and ends the dust.
        closed = true;
        Sounds.PlayAt(BlackHole.Closes, Transform.Position, nearDistance: 7, farDistance: 160);
        Sprays.BlastFlash.Throw(1, Transform.Position, Quaternion.Identity);
        Sprays.BlastSparks.Throw(50, Transform.Position, Quaternion.Look(Vector3.UnitY));
        Sprays.Dust.Throw(20, Transform.Position, Quaternion.Look(Vector3.UnitY));
    }
}
