using static HollowHunt.Burst;

namespace HollowHunt;

/// <summary>Templates of all effects; they begin when a copy comes into a scene and look along their Z. Copies come from the pool.</summary>
public static class Effects
{
    /// <summary>At a muzzle: for a pistol; for what fires so fast that its smoke would hide the target; for heavy barrels; through a silencer.</summary>
    public static readonly SceneObject
        MuzzleFlash = Lit("Muzzle flash", .12f, new(1, .72f, .4f), 9, 7, .07f, new(Sprays.Flash, 1), new(Sprays.Jet, 4), new(Sprays.GunSmoke, 3)),
        QuickMuzzleFlash = Lit("Quick muzzle flash", .08f, new(1, .72f, .4f), 5, 7, .05f, new(Sprays.SmallFlash, 1), new(Sprays.Jet, 3), new(Sprays.Wisp, 1)),
        HeavyMuzzleFlash = Lit("Heavy muzzle flash", .16f, new(1, .7f, .38f), 16, 9, .09f, new(Sprays.Flash, 3), new(Sprays.Jet, 9), new(Sprays.GunSmoke, 8),
            new(Sprays.Sparks, 5)),
        PlasmaFlash = Lit("Plasma flash", .12f, new(.4f, .7f, 1), 7, 6, .08f, [new(Sprays.PlasmaSparks, 8)]),
        SilencedPuff = Make("Silenced puff", .1f, [new(Sprays.GunSmoke, 3)]);

    /// <summary>What flies off a thing that is hit, by what it is made of.</summary>
    public static readonly SceneObject
        HitWood = Make("Hit wood", .1f, new(Sprays.Splinters, 18), new(Sprays.WoodDust, 9)),
        HitMetal = Lit("Hit metal", .1f, new(1, .75f, .45f), 2.2f, 3, .08f, [new(Sprays.Sparks, 24)]),
        HitConcrete = Make("Hit concrete", .1f, new(Sprays.Rubble, 14), new(Sprays.Dust, 5)),
        HitCloth = Make("Hit cloth", .1f, new(Sprays.Lint, 18), new(Sprays.Fluff, 2)),
        HitFlesh = Leaving(Marks.Blood, Make("Hit flesh", .1f, new(Sprays.Blood, 20), new(Sprays.BloodMist, 6))),
        HitWater = Make("Hit water", .1f, new(Sprays.Water, 34), new(Sprays.Mist, 5)),
        HitEarth = Make("Hit earth", .1f, new(Sprays.Clods, 12), new(Sprays.EarthDust, 6));

    /// <summary>Something as large as a crate or a jar comes apart.</summary>
    public static readonly SceneObject
        BrokenWood = Make("Broken wood", .12f, new(Sprays.Splinters, 60), new(Sprays.WoodDust, 26)),
        BrokenClay = Make("Broken clay", .12f, new(Sprays.Rubble, 34), new(Sprays.Dust, 14));

    /// <summary>A foot comes down there.</summary>
    public static readonly SceneObject
        StepInWater = Step("Step in water", [new(Sprays.Water, 11)]),
        StepInSnow = Step("Step in snow", [new(Sprays.Powder, 3)]);

    /// <summary>Burns until it is taken away.</summary>
    public static readonly SceneObject Fire = Burning("Fire");

    /// <summary>Only what is seen of it; see <see cref="Blast"/>.</summary>
    public static readonly SceneObject Explosion = Leaving(Marks.Soot, Lit("Explosion", .8f, new(1, .62f, .3f), 110, 30, .8f,
        new(Sprays.BlastFlash, 1), new(Sprays.Fireball, 26), new(Sprays.BlastSmoke, 20), new(Sprays.GroundDust, 14), new(Sprays.BlastSparks, 60),
        new(Sprays.BlastRubble, 22)), rises: true, shakes: 30);

    /// <summary>Of a cartridge or two.</summary>
    public static readonly SceneObject SmallExplosion = Leaving(Marks.Soot, Lit("Small explosion", .3f, new(1, .66f, .34f), 30, 12, .25f,
        new(Sprays.Flash, 4), new(Sprays.Jet, 14), new(Sprays.GunSmoke, 26), new(Sprays.Sparks, 40), new(Sprays.Rubble, 10)), shakes: 9);

    /// <summary>Shows an effect once.</summary>
    public static SceneObject Show(SceneObject effect, Vector3 at, Vector3 ahead) => Qorvel_PoolingSystem.Spawn(effect, at, Quaternion.Look(ahead));

    /// <summary>A shot that can be followed with the eye.</summary>
    public static void Trace(Vector3 from, Vector3 to) => Sprays.Tracers.Send(from, to, 260);

    /// <summary>An explosion that pushes away what stands around.</summary>
    /// <param name="push">Metres a second for what stands in its middle.</param>
    public static void Blast(Vector3 at, float radius = 6, float push = 9)
    {
        Show(Explosion, at, Vector3.UnitY);
        int count = Physics.OverlapSphere(at, radius, near, triggers: false);
        for (int i = 0; i < count; i++)
            if (near[i].Body is { } body && pushed.Add(body)) body.AddExplosion(push, at, radius, .4f, ForceMode.VelocityChange);
        pushed.Clear();
    }

    static readonly Collider[] near = new Collider[256];
    static readonly HashSet<Body> pushed = [];

    static SceneObject Make(string name, float seconds, params Puff[] puffs) => new(name) { new Burst { Seconds = seconds, Puffs = puffs } };

    static SceneObject Step(string name, params Puff[] puffs) => new(name) { new Burst { Seconds = .05f, Puffs = puffs, Rises = true } };

    static SceneObject Lit(string name, float seconds, Color color, float brightness, float range, float flashSeconds, params Puff[] puffs)
    {
        Light flash = new() { Color = color, Intensity = brightness, Range = range };
        return new(name) { new Burst { Seconds = seconds, Puffs = puffs, Flash = flash, FlashSeconds = flashSeconds }, Ahead(flash, range * .04f) };
    }

    static SceneObject Leaving(SceneObject[] marks, SceneObject effect, bool rises = false, float shakes = 0)
    {
        var burst = effect.Get<Burst>();
        burst.Leaves = marks;
        burst.Rises = rises;
        burst.Shakes = shakes;
        return effect;
    }

    static SceneObject Burning(string name)
    {
        Light glow = new() { Color = new(1, .56f, .24f), Intensity = 5, Range = 9 };
        return new(name)
        {
            new Burst
            {
                Seconds = 0, Puffs = [new(Sprays.Flames, 6, 48), new(Sprays.Embers, 0, 9), new(Sprays.Smoke, 0, 5)], Flash = glow, Flickers = true, Rises = true
            },
            Ahead(glow, .5f)
        };
    }

    /// <summary>A light that lies on a surface would only graze it.</summary>
    static SceneObject Ahead(Light light, float metres) => new("Glow") { Position = new(0, 0, metres), Parts = [light] };
}
