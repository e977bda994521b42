namespace HollowHunt;

/// <summary>What is thrown or flies far before it blows up.</summary>
public static class Explosives
{
    /// <summary>Rolls about until its fuse is burnt down. Made when first asked for: it shows the thing itself.</summary>
    public static SceneObject Grenade => field ??= MakeGrenade();

    static SceneObject MakeGrenade()
    {
        const float explodesAfter = 2.4f;
        addGrenadeToThrowAwayFromCharacter offer = new();
        projectileSystem flight = new()
        {
            useCustomValues = true, useEventOnProjectileFiredExternally = true, eventOnProjectileFiredExternally = { offer.confirmThrowAwayGrenade },
            currentProjectileInfo = new()
            {
                launchProjectile = true, isExplosive = true, useExplosionDelay = true, explosionDelay = explodesAfter, explosionRadius = 6.5f,
                explosionDamage = 110, explosionForce = 9, forceMode = ForceMode.Impulse, pushCharacters = true, targetToDamageLayer = Firearm.Targets,
                targetForScorchLayer = GameLayers.Ground, useDisableTimer = true, impactDisableTimer = .4f, projectilesPoolEnabled = true,
                maxAmountOfPoolElementsOnWeapon = 4, impactParticles = Effects.Explosion, impactSoundEffect = Impacts.Explosion,
            },
        };
        return new("Grenade")
        {
            flight, offer, new Body { Mass = HollowHunt.Grenade.Thing.Weight, Smooth = true }, new SphereCollider { Radius = .036f },
            Model(HollowHunt.Grenade.Thing), Sound(), Fuse(explodesAfter), new Knocking { knock = HollowHunt.Grenade.Thing.Sounds.Hit },
            new SceneObject("Near")
            {
                Layer = GameLayers.Usable, Parts = [new SphereCollider { IsTrigger = true, Radius = 1.5f }, new AtTheFeet { offer = offer }]
            },
        };
    }

    /// <summary>Offers a grenade to whoever stands beside it, once it has left the hand that threw it.</summary>
    sealed class AtTheFeet : Threshold
    {
        const float Flies = .7f;

        public addGrenadeToThrowAwayFromCharacter offer;

        float since;

        protected override void OnEnable() => since = Time.Now;

        protected override SceneObject WhoseIs(Collider part) =>
            !part.IsTrigger && Time.Now > since + Flies && part.Body?.SceneObject is { } body && body.Get<playerComponentsManager>() is not null ? body : null;

        protected override void OnCome(SceneObject who) => offer.addGrenadeToCharacterSystem(who);

        protected override void OnLeave(SceneObject who)
        {
            if (offer.currentPlayer == who) offer.removeGrenadeToCharacterSystem();
        }
    }

    static readonly Sound tick = new("fuse ticks", () => Gunfire.Clack(2600, .03f, 4).Loud(-22).Samples);

    /// <summary>It ticks, faster and higher, until it is over.</summary>
    static SceneObject Fuse(float seconds) => new("Fuse")
    {
        new SoundSource { NearDistance = 2, FarDistance = 40 }, new audioClipBip
        {
            soundClip = tick, playTime = seconds, playBipAtStart = false, playBipOnEnable = true, playRate = .45f,
            increasePlayRateSpeed = .05f, increasePitchSpeed = .05f,
        },
    };

    static SceneObject Model(Thing thing)
    {
        SceneObject model = new("Model");
        model.Add(thing.Make());
        return model;
    }

    /// <summary>What is heard where it ends, also when it is gone.</summary>
    public static SceneObject Sound() => new("Impact")
    {
        new projectileImpactSystem(), new SoundSource { NearDistance = 5, FarDistance = 220 }, new destroyGameObject { destroyObjectAtStart = false }
    };
}
