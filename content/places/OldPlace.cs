namespace HollowHunt;

/// <summary>Where a thing was, to put it back there.</summary>
public readonly record struct OldPlace(SceneObject Thing, Vector3 Place, Quaternion Turn)
{
    public static OldPlace Of(SceneObject thing) => new(thing, thing.Transform.Position, thing.Transform.Rotation);

    /// <summary>Metres from there to where it is now.</summary>
    public float Away => Vector3.Distance(Place, Thing.Transform.Position);

    /// <summary>Somebody holds it, or is in it or on it; or it is fixed where it is now.</summary>
    public bool IsTaken => Thing.Get<grabbedObjectState>() is { grabbed: true } || Thing.Get<Body>() is { IsKinematic: true }
        || Thing.GetBelow<playerController>() != null;

    public void PutBack()
    {
        if (Thing.Get<Body>() is { IsKinematic: false } body) body.Velocity = body.AngularVelocity = default;
        Thing.Transform.SetPose(Place, Turn);
    }
}
