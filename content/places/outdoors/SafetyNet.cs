namespace HollowHunt;

/// <summary>Lies below all ground where a place has no edge. Whoever falls that far, on foot or with a vehicle, stands on its nearest side again.</summary>
public class SafetyNet : Behaviour
{
    /// <summary>Metres below the lowest ground, and down from there.</summary>
    const float Deep = 12, Endless = 4000;

    /// <summary>Metres from try to try on the way back, from the brink to where he stands, and above the ground from which he is let down.</summary>
    const float Step = 1, FromBrink = 2, Above = 3;

    Vector3 home;

    protected override void OnStart()
    {
        if (Scenes.Find<playerController>() is not { } first || Scenes.Find<Abyss>() != null) return;

        home = (Qorvel_Utils.findMainPlayerOnScene()?.Transform ?? first.Transform).Position;
        float lowest = home.Y;
        foreach (var ground in Scenes.FindAll<Collider>())
            if (!ground.IsTrigger && ground.Bounds.Min.Y > -Endless) lowest = MathF.Min(lowest, ground.Bounds.Min.Y);
        SceneObject.Layer = GameLayers.Edge;
        Transform.Position = new(home.X, lowest - Deep - Endless / 2, home.Z);
        SceneObject.Add(new BoxCollider { IsTrigger = true, Size = new(Endless) });
    }

    protected override void OnTriggerStay(Collider other)
    {
        // several limbs come here at once
        if (applyDamage.getCharacterOrVehicle(other.SceneObject) is { } who && other.Bounds.Center.Y < Transform.Position.Y + Endless / 2) PutBack(who);
    }

    void PutBack(SceneObject who)
    {
        var by = NearestGround(who.Transform.Position) - who.Transform.Position;
        List<Transform> parts = [who.Transform];
        if (who.Get<ragdollActivator>() is { } limbs && limbs.isRagdollActive()) parts.Add(limbs.getRootMotion());
        var bodies = parts.SelectMany(part => part.SceneObject.GetAllBelow<Body>()).Distinct().ToList();
        parts.AddRange(bodies.Select(body => body.Transform));
        foreach (var (part, place) in parts.Distinct().Select(part => (part, part.Position + by)).ToArray()) part.Position = place;
        foreach (var body in bodies)
            if (!body.IsKinematic) body.Velocity = body.AngularVelocity = default;
        if (who.Get<vehicleHUDManager>() != null) who.Transform.Angles = new(0, who.Transform.Angles.Y, 0);
        who.Get<playerController>()?.setLastTimeFalling();
    }

    /// <summary>On the way from below to where the game began.</summary>
    Vector3 NearestGround(Vector3 from)
    {
        var at = from.WithY(home.Y + Above);
        var way = home.WithY(at.Y) - at;
        var ahead = way.Normalized;
        for (float far = 0; far < way.Length(); far += Step)
            if (IsGround(at + ahead * far, out _) && IsGround(at + ahead * (far + FromBrink), out var found)) return found + Vector3.UnitY * .1f;
        return home + Vector3.UnitY * .1f;
    }

    static bool IsGround(Vector3 below, out Vector3 place)
    {
        bool isThere = Physics.Ray(below, -Vector3.UnitY, out var hit, Above * 4, GameLayers.Built, triggers: false);
        place = hit.Point;
        return isThere && hit.Normal.Y > .7f;
    }
}
