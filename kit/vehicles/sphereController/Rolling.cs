namespace Qorvel;

/// <summary>Turns what is seen of the ball.</summary>
public partial class sphereController
{
    /// <summary>Metres, below which it doesn't turn.</summary>
    const float Least = .001f;

    public Transform sphereTransform;
    public float sphereRadius = .5f;
    /// <summary>Degrees for each metre by which the ball's upper end turns to its side, like the hub of a wheel; 0 for a ball without one.</summary>
    public float sphereAlignSpeed = 45;
    /// <summary>Against rolling on the ground.</summary>
    public float sphereAirRotation = .5f, sphereSwimRotation = 2;

    void Roll()
    {
        if (sphereTransform == null) return;

        var (share, normal) = isSwimmingActive() ? (sphereSwimRotation, lastContactNormal)
            : stepsSinceLastGrounded == 0 ? (1, lastContactNormal)
            : isOnSteep() ? (1, lastSteepNormal) : (sphereAirRotation, lastContactNormal);
        if (connectedBody is { } carrier && carrier != null && carrier == previousConnectedBody && carrier.AngularVelocity is var spin && spin != default)
            sphereTransform.Rotation = Quaternion.About(spin.Normalized, spin.Length() * Time.FrameTime * Maths.Degrees) * sphereTransform.Rotation;

        var way = ((mainRigidbody.Velocity - lastConnectionVelocity) * Time.FrameTime).OnPlane(normal);
        float far = way.Length();
        if (far < Least) return;

        var hub = Vector3.Cross(normal, way).Normalized;
        var turn = Quaternion.About(hub, share * far * Maths.Degrees / sphereRadius) * sphereTransform.Rotation;
        float off = Vector3.Angle(turn.Up, hub), most = sphereAlignSpeed * far;
        if (most > 0 && off > .01f) turn = Quaternion.Blend(Quaternion.Identity, Quaternion.Between(turn.Up, hub), most / off) * turn;
        sphereTransform.Rotation = Quaternion.Normalize(turn);
    }
}
