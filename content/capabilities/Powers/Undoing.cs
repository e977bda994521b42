namespace HollowHunt;

/// <summary>Things that it hits crumble into light.</summary>
static class Undoing
{
    static readonly Color ember = new(3, 1.1f, .3f);

    public static readonly Power Power = new("Undoing", new Sigil().Line((-.6f, -.6f), (-.6f, .6f), (.1f, .6f)).Line((-.6f, -.6f), (.1f, -.6f))
        .Dot(.35f, .35f, .09f).Dot(.6f, 0, .07f).Dot(.3f, -.2f, .08f).Dot(.7f, -.5f, .05f), static (character, power) =>
    {
        character.SceneObject.Add(new SparesTheUseful());
        power.projectile = Mote;
        power.amountPowerNeeded = 15;
        power.fireRate = .5f;
        power.projectileWithAbility = true;
        // who isn't a thing only feels it
        power.projectileDamage = 14;
        (power.impactForceApplied, power.forceMode) = (5, ForceMode.Impulse);
        power.projectileSpeed = 40;
        power.useDisableTimer = true;
        (power.noImpactDisableTimer, power.impactDisableTimer) = (2, .1f);
        (power.shootSoundEffect, power.impactSoundEffect) = (thrown, Crumbles);
    }) { Says = "A thing that it hits crumbles into nothing" };

    static readonly Sound
        thrown = new("undoing thrown", 3, i => Wave.Noise(.5f, 630 + i).Band(t => 3000 - 2400 * t, 2).Struck(.16f)
            .With(Wave.Tone(.5f, 196 + 12 * i).Struck(.2f), .6f)
            .Loud(-21).Samples),
        Crumbles = new("undoing crumbles", 3, i => Wave.Noise(1.3f, 634 + i).Band(t => 1500 + 2600 * t, 2).Swell(.03f, .9f)
            .With(Wave.Tone(1.3f, t => 420 - 180 * t).Struck(.6f), .3f).Loud(-20).Samples);

    static readonly SceneObject Mote = new("Undoing")
    {
        new UndoingMote
        {
            abilityFunctionName = nameof(dissolveProjectile.checkObjectDetected), layer = GameLayers.Ground, useLayerMaskToIgnore = true,
            layerMaskToIgnore = 1 << GameLayers.Characters | 1 << GameLayers.Hunters | 1 << GameLayers.Armor, timeToDestroyObject = 1.1f, dissolveSpeed = .95f,
            dissolveColor = ember, dissolveColorAlpha = 1,
        },
        new SceneObject("Streak")
        {
            Glints.Ball(ember, .045f), Glints.Trail(ember * .8f, .22f, .1f), new Light { Color = new(1, .5f, .2f), Intensity = 5, Range = 5 },
        },
        Glints.Impact(),
    };
}

/// <summary>Costs nothing where it can do nothing.</summary>
public class UndoingMote : dissolveProjectile
{
    protected override void Leave(dissolveObject met)
    {
        if (!met.dissolveObjectEnabled) currentProjectileInfo.owner?.Get<otherPowers>()?.TakeBack("This is still needed");
        base.Leave(met);
    }
}

/// <summary>Whoever has this power takes nothing that somebody may need later: it marks all that does more than lie about.</summary>
public class SparesTheUseful : Behaviour
{
    /// <summary>What crates and boxes have beside their weight and their shape.</summary>
    static readonly Type[] freight =
    [
        typeof(ThingParts), typeof(Divisible), typeof(FloatingObject), typeof(decalTypeInformation), typeof(outlineObjectSystem), typeof(Knocking),
        typeof(noiseSystem), typeof(grabObjectProperties), typeof(TakenByItsSides), typeof(grabPhysicalObjectSystem), typeof(keptElement),
    ];

    // before a saved game tells what is gone
    protected override void OnCreate()
    {
        foreach (var thing in Scenes.FindAll<Body>(inactiveToo: true))
            if (IsUseful(thing)) thing.SceneObject.Add(new dissolveObject { dissolveObjectEnabled = false });
    }

    /// <summary>Doors and platforms, what is driven, put on or counted; but not what breaks anyhow.</summary>
    static bool IsUseful(Body thing) => thing.GetAbove<playerController>() == null && thing.Get<dissolveObject>() == null
        && (thing.IsKinematic || thing.Get<Joint>() != null
            || thing.Get<health>() == null && thing.SceneObject.Components.Any(static part => part.GetType() is var kind
                && kind.Namespace != nameof(Engine) && !freight.Contains(kind)));
}
