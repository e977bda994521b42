namespace Qorvel;

/// <summary>An engine of what floats on its own wind: it lifts, or it drives.</summary>
public class hoverEngineSettings
{
    public string Name = "";
    /// <summary>Blows along its down.</summary>
    public Transform engineTransform;
    /// <summary>Dust that it raises.</summary>
    public Particles ParticleSystem;
    /// <summary>Particles a second when it lifts with all its strength, and metres above the ground at which they rise.</summary>
    public float maxEmission = 250, dustHeight = .1f;
    /// <summary>Metres above the ground at which it no longer lifts.</summary>
    public float maxHeight = 2;
    /// <summary>Newtons right above the ground, and how its strength falls off with the height.</summary>
    public float engineForce = 4000, Exponent = 2;
    public float damping = 150;
    /// <summary>Degrees that its wind turns towards straight down.</summary>
    public float maxEngineAngle = 10;
    /// <summary>Drives and levels instead of lifting.</summary>
    public bool mainEngine;
    /// <summary>Revolutions a minute of its turbine.</summary>
    public float minRPM = 100, maxRPM = 150;
    public Transform turbine;

    /// <summary>The ground below it, if there is any.</summary>
    [RunTime] public Hit hit;
    /// <summary>The share of its strength with which it lifts.</summary>
    [RunTime] public float maxEnginePower;

    /// <summary>One physics step of lift.</summary>
    internal void Lift(hoverVehicleController craft, Vector3 up)
    {
        up = Quaternion.Blend(Quaternion.Identity, Quaternion.Between(engineTransform.Up, up),
            maxEngineAngle / MathF.Max(Vector3.Angle(engineTransform.Up, up), maxEngineAngle)) * engineTransform.Up;
        maxEnginePower = 0;
        var place = engineTransform.Position;
        if (!craft.Feels(place, -up, maxHeight, out hit)) return;

        maxEnginePower = MathF.Pow((maxHeight - hit.Distance) / maxHeight, Exponent);
        var body = craft.mainRigidbody;
        float rises = Vector3.Dot(up, body.VelocityAt(place) - (hit.Body?.VelocityAt(hit.Point) ?? default));
        body.AddForceAt(up * (maxEnginePower * engineForce - MathF.Abs(rises) * rises * damping), place);
    }

    internal void Show(bool runs)
    {
        if (turbine != null && runs)
            turbine.LocalRotation = Quaternion.Normalize(
                turbine.LocalRotation * Quaternion.About(Vector3.UnitY, float.Lerp(minRPM, maxRPM, Math.Clamp(maxEnginePower, 0, 1)) * 6 * Time.FrameTime));
        if (ParticleSystem == null) return;

        ParticleSystem.Rate = runs ? maxEmission * maxEnginePower : 0;
        if (hit.Collider is not null) ParticleSystem.Transform.SetPose(hit.Point + hit.Normal * dustHeight, Quaternion.Look(hit.Normal));
    }
}
