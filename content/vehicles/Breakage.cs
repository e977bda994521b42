namespace HollowHunt;

/// <summary>How a vehicle shows what it has been through: panes burst, parts come off, it smokes, burns, and is a black wreck in the end.</summary>
public class Breakage : Behaviour
{
    /// <summary>The share of its health below which no pane is whole.</summary>
    const float GlassHolds = .7f;

    /// <summary>What a part that comes off can take, and seconds until it is gone.</summary>
    const float PartHolds = 22, Litter = 25;

    /// <summary>Metres a second from which on a blow throws sparks, and does harm; and what each of them costs.</summary>
    const float Sparkling = 4, Harmful = 5, Harm = 4;

    /// <summary>What each metre a second costs whoever sits in it, above those that belts and seats take from a blow.</summary>
    const float Bruises = 2.8f;

    /// <summary>Metres a second of a fall that wheels and skids take.</summary>
    const float Springs = 11;

    /// <summary>Nobody staggers in his seat.</summary>
    const int NoReaction = -2;

    static readonly Material smoke = new(Shader.LitTransparent) { Texture = Paintings.Puffs },
        fire = new(Shader.Burning) { Texture = Paintings.Flames, Color = new(2.2f, 2.2f, 2.2f) };

    public vehicleHUDManager hub;
    public SceneObject glass, engine;
    /// <summary>Metres a second.</summary>
    public float belted = 8;

    /// <param name="solid">What can be hit of it.</param>
    /// <param name="engineAt">Where it smokes from.</param>
    /// <param name="loose">Pieces of the chassis that come off, with their middles as seen from where they hang.</param>
    public static void Give(vehicleHUDManager hub, SceneObject chassis, SceneObject solid, Vector3 engineAt, params (string Piece, Vector3 Middle)[] loose)
    {
        SceneObject engine = new("Fire") { Position = engineAt, Angles = new(-90, 0, 0), Parts = [Smoke(), new SceneObject("Flames") { Flames() }] };
        chassis.Add(engine);
        Breakage breakage = new() { hub = hub, engine = engine, glass = chassis.Transform.FindBelow("Glass")?.SceneObject };
        hub.SceneObject.Add(breakage);

        (hub.damageParticles, hub.healthPercentageDamageParticles) = (engine, 50);
        hub.destroyedParticles = Effects.Explosion;
        hub.destroyedSound = Impacts.Explosion;
        hub.destroyedSource = new() { NearDistance = 25 };
        chassis.Add(hub.destroyedSource);
        hub.timeToFadePieces = 14;
        (hub.useImpactSurface, hub.impactDecalIndex) = (true, (int)Stuffing.Metal);
        solid.Add(new vehicleDamageReceiver());
        RunInto(hub);
        hub.useEventsOnStateChanged = true;
        hub.eventOnDestroyed.Add(breakage.Char);

        hub.useCustomVehiclePartsToDestroy = true;
        hub.customVehiclePartsExplosionForce = 9;
        hub.customVehiclePartsExplosionRadius = 7;
        hub.customVehiclePartsExplosionForceMode = ForceMode.VelocityChange;
        hub.useWeakSpots = true;
        foreach (var (name, middle) in loose)
        {
            if (chassis.Transform.FindBelow(name)?.SceneObject is not { } piece) continue;

            SceneObject mark = new("Middle") { Position = middle };
            piece.Add(mark);
            vehicleHUDManager.damageReceiverInfo spot = new()
            {
                name = name, spotTransform = mark.Transform, useHealthAmountOnSpot = true, healhtAmountOnSpot = PartHolds
            };
            spot.eventOnEmtpyHealthAmountOnSpot.Add(breakage.Lose, piece);
            hub.advancedSettings.damageReceiverList.Add(spot);
            hub.customVehiclePartsListToDestroy.Add(new() { vehiclePartGameObject = piece, addCollider = true });
        }
        // the others hold the wreck up
        if (hub.Transform.Find("Rim") is { } wheel)
            hub.customVehiclePartsListToDestroy.Add(new() { vehiclePartGameObject = wheel.SceneObject, addCollider = true });
    }

    /// <summary>What it runs into suffers, and people are thrown down.</summary>
    internal static void RunInto(vehicleHUDManager hub)
    {
        (hub.minCollisionVelocityToDamage, hub.minVehicleVelocityToDamage) = (5, 4);
        hub.damageMultiplierOnCollision = 5;
        hub.SceneObject.Add(new damageCharacterOnCollision
        {
            killCharacterOnCollision = false, pushCharacterOnCollision = true, addForceToRigidbodies = false,
            useMinimumCollisionSpeed = true, minimumCollisionSpeed = 3.5f, checkMinimumSpeedOnMainRigidbody = true, minimumSpeedOnMainRigidbody = 2.5f,
        });
    }

    protected override void OnFrame()
    {
        if (glass is { Active: true } && hub.healthAmount < hub.maxHealthAmount * GlassHolds) Shatter();
    }

    protected override void OnContactEnter(Contact contact)
    {
        float blow = Felt(contact);
        if (blow < Sparkling) return;

        Effects.Show(Effects.HitMetal, contact.Point, contact.Normal);
        Sprays.Dust.Throw(8, contact.Point, Quaternion.Look(contact.Normal));
        if (blow > Harmful) applyDamage.Hurt(SceneObject, new(blow * Harm, contact.Normal, contact.Point, SceneObject, SceneObject));
        if (blow > belted) Bruise((blow - belted) * Bruises, contact.Normal);
    }

    void Bruise(float harm, Vector3 way)
    {
        foreach (var rider in hub.getPassengerGameObjectList().ToArray())
        {
            if (rider?.Get<health>() is not { driving: true } life) continue;

            // the body of the car keeps everything else from him
            life.setIgnoreIfCharacterDrivingOnDamageReceiverState(true);
            applyDamage.Hurt(rider, new Damage(harm, way, rider.Transform.Position, SceneObject, SceneObject) { Reaction = NoReaction }.Unstoppable);
            life.setIgnoreIfCharacterDrivingOnDamageReceiverState(false);
        }
    }

    /// <summary>Metres a second that it loses: few to a crate, and none to what it slides along or lands on softly.</summary>
    float Felt(Contact contact)
    {
        float speed = MathF.Abs(Vector3.Dot(contact.RelativeVelocity, contact.Normal));
        if (Vector3.Dot(contact.Normal, Transform.Up) > .7f) return MathF.Max(speed - Springs, 0);

        return contact.Body is { IsKinematic: false } other ? speed * other.Mass / (other.Mass + hub.mainRigidbody.Mass) : speed;
    }

    /// <summary>It comes off and stays behind.</summary>
    public void Lose(SceneObject piece)
    {
        if (piece == null || !piece.Transform.IsBelow(Transform)) return;

        hub.customVehiclePartsListToDestroy.RemoveAll(part => part.vehiclePartGameObject == piece);
        hub.vehiclePartInfoList.RemoveAll(part => part.vehiclePartGameObject.Transform.IsBelow(piece.Transform));
        piece.Get<CarDoor>()?.Destroy();
        var place = piece.Transform.Position;
        var away = (place - Transform.Position).OnPlane(Transform.Up).Normalized;
        piece.Transform.SetParent(null);
        piece.Layer = GameLayers.Unseen;
        BoxCollider box = new();
        if (piece.Get<MeshRenderer>()?.Mesh is { } mesh) (box.Center, box.Size) = (mesh.Bounds.Center, mesh.Bounds.Size);
        Body body = new() { Mass = 20, Smooth = true };
        piece.Add(box);
        piece.Add(body);
        hub.ignoreCollisionWithSolidVehicleColliderList(box, true);
        body.Velocity = (hub.mainRigidbody?.VelocityAt(place) ?? default) + away * 2.2f + new Vector3(0, 1.5f, 0);
        body.AngularVelocity = Vector3.Cross(Vector3.UnitY, away) * 3;
        Effects.Show(Effects.HitMetal, place, away);
        piece.Destroy(Litter);
    }

    /// <summary>Nothing but soot is left of its paint.</summary>
    public void Char()
    {
        foreach (var renderer in hub.vehicleRendererList)
            if (renderer is MeshRenderer)
                foreach (var material in renderer.OwnMaterials)
                {
                    material.Color = new(.1f, .085f, .075f);
                    material.Shine = .1f;
                    material.Glow = Color.Black;
                }
        foreach (var part in hub.customVehiclePartsListToDestroy) part.vehiclePartGameObject.Get<CarDoor>()?.Destroy();
        if (glass is { Active: true }) Shatter();
        var flames = Effects.Fire.Clone(engine.Transform.Position, engine.Transform.Rotation, Transform);
        flames.Destroy(hub.timeToFadePieces);
    }

    void Shatter()
    {
        glass.Active = false;
        for (int i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            var way = Transform.ToWorldDirection(new(cos, .1f, sin));
            Sprays.Glass.Throw(24, Transform.ToWorldPoint(new(cos * .75f, 1.3f, sin * 1.2f - .4f)), Quaternion.Look(way), hub.currentVehicleVelocity());
        }
        hub.destroyedSource.PlayOnce(Impacts.Glass, .5f);
    }

    static Particles Smoke() => new()
    {
        Material = smoke, Frames = Paintings.Variants, PlaysAtStart = false, Most = 120, Rate = 16, Life = 2.6f, Speed = 1.4f, Angle = 24,
        Drag = .5f, Area = new(.7f, .5f, .1f), Size = .09f, EndSize = .45f, Growth = .5f, Gravity = -.14f, Whirl = .35f, Color = new(.2f, .19f, .18f, .75f),
        EndColor = new(.3f, .29f, .28f, 0),
    };

    static Particles Flames() => new()
    {
        Material = fire, Frames = Paintings.Variants, PlaysAtStart = false, Upright = true, Most = 120, Rate = 42, Life = .55f, Speed = 1, Angle = 12,
        Area = new(.8f, .5f, .05f), Size = .12f, EndSize = .04f, Gravity = -.12f, Whirl = .3f, Color = new(1, .8f, .5f),
            EndColor = new(.75f, .13f, .03f, .15f),
    };
}
