using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

namespace Engine;

static class Turning
{
    // a cone can't be a needle, nor fold right back
    const float Narrowest = 1, Widest = 175;

    /// <summary>Lets a body twist about one axis and swing about two others, all in degrees.</summary>
    /// <param name="twist">Null for as far as it likes.</param>
    public static void Limit(Joint joint, RigidBody other, RigidBody own, Vector3 axis, Vector3 swingAxis, (float Low, float High)? twist,
        float swing1, float swing2)
    {
        Quaternion turn = own.Orientation;
        axis = Vector3.Transform(axis.Normalized, turn);
        var square = Vector3.Cross(axis, Vector3.Transform(swingAxis.Normalized, turn)).Normalized;
        if (square == Vector3.Zero) square = Vector3.Cross(axis, MathF.Abs(axis.Y) < .9f ? Vector3.UnitY : Vector3.UnitX).Normalized;

        // about the swing axis, the twist axis leans towards the one square to both
        joint.Hold<EllipticalConeLimit>(other, own).Initialize(axis, square, Cone(swing1), Cone(swing2));
        if (twist is var (low, high)) joint.Hold<TwistAngle>(other, own).Initialize(axis, axis, AngularLimit.FromDegree(low, high));
    }

    static AngularLimit Cone(float degrees) => AngularLimit.FromDegree(0, Math.Clamp(degrees, Narrowest, Widest));
}
