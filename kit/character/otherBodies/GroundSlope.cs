namespace Qorvel;

/// <summary>The ground under a body that leans with it.</summary>
/// <param name="Angle">Degrees about the body's right side.</param>
/// <param name="Below">Metres from the body's place down to it; less than 0 above it.</param>
/// <param name="Found">There is some.</param>
readonly record struct GroundSlope(float Angle, float Below, bool Found)
{
    /// <summary>Metres above the body's place from which the ground is looked for.</summary>
    const float From = 1;

    /// <param name="most">Degrees to which it leans.</param>
    /// <param name="least">Less than that is none.</param>
    public static GroundSlope Under(Transform body, float reach, int layers, float most, float least)
    {
        if (!Physics.Ray(body.Position + body.Up * From, -body.Up, out var hit, reach, layers, triggers: false)) return default;

        float angle = Math.Clamp(Vector3.SignedAngle(body.Up, hit.Normal, body.Right), -most, most);
        return new(MathF.Abs(angle) < least ? 0 : angle, hit.Distance - From, true);
    }

    /// <summary>Leans a model that hangs on the body.</summary>
    public void Lean(Transform model, float speed)
    {
        // whoever stands upright already needn't be turned
        if (Angle != 0 || Maths.AngleBetween(0, model.LocalAngles.X) is > 2 or < -2)
            model.LocalRotation = Quaternion.Blend(model.LocalRotation, Quaternion.About(Vector3.UnitX, Angle), Math.Clamp(Time.FrameTime * speed, 0, 1));
    }
}
