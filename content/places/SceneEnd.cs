namespace HollowHunt;

/// <summary>How far a scene goes, the sky as well: whoever leaves it finds himself where he stood a moment before, with what he drives.</summary>
public sealed class SceneEnd : Behaviour
{
    /// <summary>Metres up from the highest ground, down from the lowest, and to the sides.</summary>
    const float Sky = 45, Deep = 8, Aside = 6;

    /// <summary>Seconds between two looks, and between two places that are kept, so that nobody comes back to the very edge.</summary>
    const float Looks = .2f, Keeps = 1;

    /// <summary>Seconds after which it looks for people who have come since; that goes through the whole scene.</summary>
    const float Searches = 3;

    /// <summary>Metres below somebody in which there has to be ground for him to come back to.</summary>
    const float Footing = 1.5f;

    readonly Dictionary<playerController, (Vector3 Before, Vector3 Last, float At)> stood = [];
    Box? inside;
    float looked, searched = float.NegativeInfinity;
    List<playerController> people;

    protected override void OnFrame()
    {
        if (Time.Now < looked + Looks) return;

        looked = Time.Now;
        inside ??= Measure();
        if (Time.Now > searched + Searches) (people, searched) = (Scenes.FindAll<playerController>(), Time.Now);
        foreach (var who in people)
            if (who != null && who.SceneObject.ActiveInScene) Watch(who);
    }

    /// <summary>All that is built; nothing where there is no ground at all.</summary>
    static Box? Measure()
    {
        Vector3[] corners = [.. Scenes.FindAll<Collider>()
            .Where(static part => !part.IsTrigger && part.Body == null && Layers.Has(GameLayers.Built, part.SceneObject.Layer))
            .SelectMany(static part => new[] { part.Bounds.Min, part.Bounds.Max })];
        if (corners.Length == 0) return null;

        var ground = Box.Around(corners);
        return new(ground.Min - new Vector3(Aside, Deep, Aside), ground.Max + new Vector3(Aside, Sky, Aside));
    }

    void Watch(playerController who)
    {
        if (inside is not { } place || who.usedByAI && who.driving) return;

        var at = who.Transform.Position;
        bool known = stood.TryGetValue(who, out var kept);
        // a place may have grown since
        if (!place.Contains(at) && known && (inside = Measure()) is { } now && !now.Contains(at)) BringBack(who, kept.Before);
        else if ((!known || Time.Now > kept.At + Keeps) && StandsFirmly(who)) stood[who] = (known ? kept.Last : at, at, Time.Now);
    }

    static bool StandsFirmly(playerController who) =>
        !who.isDead && who.isUsingRegularGravity() && (who.playerOnGround || who.driving)
        && Physics.Ray(who.Transform.Position + Vector3.Up * .5f, Vector3.Down, out _, Footing, GameLayers.Built, triggers: false);

    static void BringBack(playerController who, Vector3 place)
    {
        who.Get<gravitySystem>()?.stopGravityPower();
        var moved = who.driving && who.currentVehicle != null ? who.currentVehicle.Transform : who.Transform;
        if (moved.SceneObject.Get<Body>() is { IsKinematic: false } body) (body.Velocity, body.AngularVelocity) = (default, default);
        moved.SetPose(place + (moved == who.Transform ? default : Vector3.Up), Quaternion.Euler(0, moved.Angles.Y, 0));
        who.setPlayerVelocityToZero();
        who.setLastTimeFalling();
        who.playerCameraGameObject?.Transform.Position = who.Transform.Position;
    }
}
