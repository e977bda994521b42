/*
 * Sets up a power that fires bursts of three seeking blades, all from the one prefab Blade. The
 * setup hands its numbers and sounds to the weapon when it runs. What a blade does on a hit is
 * left to nanoBlade; the other parts of the prefab are mesh, streak and impact effect.
 */
namespace HollowHunt;

/// <summary>Thin blades that stay where they went in.</summary>
static class Blades
{
    static readonly Color green = new(.5f, 2.4f, .9f);

    public static readonly Power Power = new("Blades", new Sigil().Line((-.6f, -.7f), (-.1f, .2f), (-.25f, .75f))
        .Line((-.1f, -.75f), (.25f, .1f), (.1f, .75f)).Line((.4f, -.7f), (.65f, 0), (.5f, .7f)),
        static (_, power) =>
    {
        // Blade and both sounds are set further down, so this must not run while Power is still
        // being constructed.
        power.projectile = Blade;
        power.amountPowerNeeded = 7;
        power.projectileWithAbility = true;
        power.automatic = power.useBurst = true;
        power.burstAmount = 3;
        power.fireRate = .08f;
        (power.useProjectileSpread, power.spreadAmount) = (true, .8f);
        (power.isSeeker, power.seekerAngle) = (true, 14);
        power.tagToLocate = ["enemy", Passers.Hunter];
        power.projectileDamage = 11;
        power.projectileSpeed = 45;
        (power.impactForceApplied, power.forceMode) = (3, ForceMode.Impulse);
        (power.useDisableTimer, power.noImpactDisableTimer) = (true, 9);
        power.shootSoundEffect = sound;
        power.impactSoundEffect = Struck;
    }) { Says = "Three blades that find whoever is near your aim" };

    /// <summary>
    /// The band falls from 5200 to 2950 within .25 s. It would reach zero after .58 s, which limits
    /// how long the sound can be made with this slope.
    /// </summary>
    static readonly Sound sound = new("blade thrown", 3, i => Wave.Noise(.25f, 251 + i).Band(t => 5200 - 9000 * t, 3).Struck(.12f)
        .With(Wave.Tone(.25f, 2600 + i * 240).Struck(.08f), .3f).Loud(-22).Samples),
        Struck = new("blade struck", 3, i => Wave.Tone(.3f, 1900 + i * 260).Struck(.14f).With(Wave.Noise(.3f, 255 + i).Band(1500, 2).Struck(.03f), .9f)
            .Loud(-20).Samples);

    /// <summary>
    /// Reads green while it is being set, so it has to stay below it.
    /// </summary>
    static readonly SceneObject Blade = new("Blade")
    {
        new nanoBlade { abilityFunctionName = nameof(nanoBlade.checkObjectDetected), disableProjectileMeshOnImpact = false },
        new SceneObject("Steel")
        {
            new MeshRenderer
            {
                // The box reaches from -.18 to .06 along Z and the four-sided point begins at .05,
                // so they overlap and leave no gap.
                Mesh = new MeshBuilder().Box(new(0, 0, -.06f), new(.035f, .006f, .24f)).Cylinder(new(0, 0, .05f), new(0, 0, .14f), .018f, .001f,
                    4).Build("Blade"),
                Material = new() { Surface = SurfaceKind.Metal, Color = new(.5f, .6f, .55f), Metal = .9f, Shine = .8f, Glow = green * .35f },
                    CastsShadows = false
            }
        },
        new SceneObject("Streak")
        {
            new TrailRenderer
            {
                Material = new(Shader.Glowing) { Color = green }, Time = .09f, StartWidth = .03f, EndWidth = .002f, LeastStep = .2f,
                    StartColor = Color.White.WithAlpha(.7f)
            }
        },
        Glints.Impact(),
    };
}
