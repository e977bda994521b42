/*
 * Sets up a power that fires glowing bolts automatically while it is held, and builds the bolt and
 * its sound.
 */
namespace HollowHunt;

/// <summary>A quick bolt of light.</summary>
static class Spark
{
    /// <summary>
    /// The lambda reads Bolt and sound, which are set further down, so it must not run before this
    /// class is initialised.
    /// </summary>
    public static readonly Power Power = new("Spark", new Sigil().Line((.18f, .8f), (-.32f, .05f), (.3f, .05f), (-.18f, -.8f)), static (_, power) =>
    {
        power.projectile = Bolt;
        power.amountPowerNeeded = 4;
        power.automatic = true;
        power.fireRate = .22f;
        (power.projectileDamage, power.projectileSpeed) = (12, 60);
        (power.impactForceApplied, power.forceMode) = (5, ForceMode.Impulse);
        // At speed 60 a bolt that hits nothing gets 120 far in its 2 seconds; after a hit it is
        // gone in .1.
        power.useDisableTimer = true;
        (power.noImpactDisableTimer, power.impactDisableTimer) = (2, .1f);
        power.shootParticles = Effects.PlasmaFlash;
        power.shootSoundEffect = sound;
    }) { Says = "Quick bolts of light, as long as you hold it" };

    static readonly Sound sound = new("spark", 5, i => Wave.Noise(.35f, 210 + i).Band(2400 + 200 * i, 2).Struck(.05f)
        .With(Wave.Tone(.35f, t => 1500 - 90 * i - 2600 * t).Struck(.07f), .5f).With(Wave.Tone(.35f, 120).Struck(.08f), .7f).Loud(-19).Samples);

    /// <summary>
    /// A single template, given to the power as its projectile, with the light and the trail as
    /// children that travel along.
    /// </summary>
    static readonly SceneObject Bolt = new("Spark")
    {
        new projectileSystem(),
        new SceneObject("Streak")
        {
            Glints.Ball(new(1.8f, 2.4f, 3), .03f), Glints.Trail(new(.9f, 1.7f, 3), .16f, .05f),
            new Light { Color = new(.5f, .75f, 1), Intensity = 5, Range = 5 },
        },
    };
}
