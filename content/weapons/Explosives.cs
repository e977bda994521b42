namespace HollowHunt;

/// <summary>What is thrown or flies far before it blows up.</summary>
public static class Explosives
{
    /// <summary>Rolls about until its fuse is burnt down. Made when first asked for: it shows the thing itself.</summary>
    public static SceneObject Grenade => field ??= new("Grenade")
    {
        new projectileSystem
        {
            useCustomValues = true,
            currentProjectileInfo = new()
            {
                launchProjectile = true, isExplosive = true, useExplosionDelay = true, explosionDelay = 2.4f, explosionRadius = 6.5f, explosionDamage = 110, explosionForce = 9, forceMode = ForceMode.VelocityChange,
                pushCharacters = true, targetToDamageLayer = Firearm.Targets, targetForScorchLayer = GameLayers.Ground, useDisableTimer = true, impactDisableTimer = .4f, projectilesPoolEnabled = true,
                maxAmountOfPoolElementsOnWeapon = 4, impactParticles = Effects.Explosion, impactSoundEffect = Impacts.Explosion,
            },
        },
        new Body { Mass = HollowHunt.Grenade.Thing.Weight, Smooth = true }, new SphereCollider { Radius = .036f },
        Model(HollowHunt.Grenade.Thing), Sound(),
    };

    static SceneObject Model(Thing thing)
    {
        SceneObject model = new("Model");
        model.Add(thing.Make());
        return model;
    }

    /// <summary>What is heard where it ends, also when it is gone.</summary>
    public static SceneObject Sound() => new("Impact") { new projectileImpactSystem(), new SoundSource { NearDistance = 5, FarDistance = 220 }, new destroyGameObject { destroyObjectAtStart = false } };
}
