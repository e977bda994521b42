namespace HollowHunt;

/// <summary>How far a scene goes, the sky as well: whoever leaves it finds himself where he stood a moment before, and things lie where they lay.</summary>
public sealed class SceneEnd : Behaviour
{
    /// <summary>Metres up from the highest ground, down from the lowest, and to the sides.</summary>
    const float Sky = 45, Deep = 8, Aside = 6;

    /// <summary>Seconds between two looks, and between two places that are kept, so that nobody comes back to the very edge.</summary>
    const float Looks = .2f, Keeps = 1;

    /// <summary>Metres below somebody in which there has to be ground for him to come back to.</summary>
    const float Footing = 1.5f;

    /// <summary>Metres a second and metres within which a thing lies where it lay; what was never still is litter, and may go.</summary>
    const float Still = .2f, Same = .3f;

    readonly Dictionary<playerController, (Vector3 Before, Vector3 Last, float At)> stood = [];
    /// <summary>For whoever is out of the world from the first, as a game may have been saved in a fall.</summary>
    readonly Dictionary<playerController, Vector3> began = [];
    readonly Dictionary<Body, OldPlace> lay = [];
    Box? inside;
    float looked;
    /// <summary>For whoever falls upwards, though others may fly higher here.</summary>
    float highest;

    protected override void OnCreate()
    {
        foreach (var who in Scenes.FindAll<playerController>()) began[who] = who.Transform.Position;
    }

    protected override void OnFrame()
    {
        if (Time.Now < looked + Looks) return;

        looked = Time.Now;
        inside ??= Measure();
        if (inside == null) return;

        foreach (var who in playerController.All)
            if (who.SceneObject.ActiveInScene) Watch(who);
        foreach (var thing in Physics.Awake)
            if (thing != null && !thing.IsKinematic) Watch(thing);
    }

    /// <summary>All that is built; nothing where there is no ground at all.</summary>
    Box? Measure()
    {
        Vector3[] corners = [.. Scenes.FindAll<Collider>()
            .Where(static part => !part.IsTrigger && part.Body == null && Layers.Has(GameLayers.Built, part.SceneObject.Layer))
            .SelectMany(static part => new[] { part.Bounds.Min, part.Bounds.Max })];
        if (corners.Length == 0) return null;

        var ground = Box.Around(corners);
        highest = ground.Max.Y + Sky;
        // pilots are turned back before
        float sky = Scenes.Find<Homeward>() is { } wide ? wide.highest * 2 : Sky;
        return new(ground.Min - new Vector3(Aside, Deep, Aside), ground.Max + new Vector3(Aside, sky, Aside));
    }

    /// <summary>A place may have grown since it was measured.</summary>
    bool HasLeft(Vector3 at) => !inside.Value.Contains(at) && (inside = Measure() ?? inside) is { } now && !now.Contains(at);

    void Watch(playerController who)
    {
        if (who.usedByAI && who.driving) return;

        var at = who.Transform.Position;
        bool known = stood.TryGetValue(who, out var kept);
        if (!known && began.TryGetValue(who, out var first) && HasLeft(at)) BringBack(who, first);
        else if (known && (HasLeft(at) || at.Y > highest && !who.driving && !who.isUsingRegularGravity())) BringBack(who, kept.Before);
        else if ((!known || Time.Now > kept.At + Keeps) && StandsFirmly(who)) stood[who] = (known ? kept.Last : at, at, Time.Now);
    }

    static bool StandsFirmly(playerController who) =>
        !who.isDead && who.isUsingRegularGravity() && (who.playerOnGround || who.driving) && HasGround(who.Transform.Position);

    static bool HasGround(Vector3 at) => Physics.Ray(at + Vector3.Up * .5f, Vector3.Down, out _, Footing, GameLayers.Built, triggers: false);

    static void BringBack(playerController who, Vector3 place)
    {
        who.Get<gravitySystem>()?.stopGravityPower();
        if (who.driving && who.currentVehicle != null) Lay(who.currentVehicle, place + Vector3.Up);
        else if (who.Get<ragdollActivator>() is { } limbs && limbs.isRagdollActive()) Carry(limbs, place + Vector3.Up);
        else Lay(who.SceneObject, place);
        who.setPlayerVelocityToZero();
        who.setLastTimeFalling();
        who.playerCameraGameObject?.Transform.Position = who.Transform.Position;
    }

    /// <summary>Whoever is limp is where his limbs are, which hang on nothing.</summary>
    static void Carry(ragdollActivator limp, Vector3 place)
    {
        var by = place - limp.getRootMotion().Position;
        Body[] limbs = [.. limp.getRootMotion().SceneObject.GetAllBelow<Body>()];
        foreach (var (limb, at) in limbs.Select(limb => (limb, limb.Transform.Position + by)).ToArray())
        {
            limb.Transform.Position = at;
            if (!limb.IsKinematic) limb.Velocity = limb.AngularVelocity = default;
        }
        limp.Transform.Position = place;
    }

    void Watch(Body thing)
    {
        if (BelongsToSomebody(thing)) return;

        var at = thing.Transform.Position;
        bool known = lay.TryGetValue(thing, out var kept);
        if (known && HasLeft(at)) kept.PutBack();
        else if (thing.Velocity.LengthSquared() < Still * Still && (!known || kept.Away > Same) && HasGround(at))
            lay[thing] = OldPlace.Of(thing.SceneObject);
    }

    /// <summary>Limbs come back with their character, and a car with the player who drives it.</summary>
    static bool BelongsToSomebody(Body thing) => thing.GetAbove<playerController>() != null
        || thing.Get<vehicleHUDManager>() is { isBeingDriven: true } car && car.getCurrentDriver()?.Get<playerController>() is { usedByAI: false };

    static void Lay(SceneObject one, Vector3 place) => new OldPlace(one, place, Quaternion.Euler(0, one.Transform.Angles.Y, 0)).PutBack();
}
