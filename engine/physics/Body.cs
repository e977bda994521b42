namespace Engine;

/// <summary>Lets an object move as a thing with mass, made of the colliders on it and below it.</summary>
public sealed class Body : Behaviour
{
    public float Mass { get; set; } = 1;
    /// <summary>The share of its speed that it loses in a second.</summary>
    public float Drag { get; set; }
    public float AngularDrag { get; set; } = .05f;
    public bool UseGravity { get; set; } = true;
    /// <summary>Moved by code alone; pushes others and isn't pushed.</summary>
    public bool IsKinematic { get; set; }
    /// <summary>Axes along or about which it doesn't move.</summary>
    public Locks Locks { get; set; }
    /// <summary>Shown between the last two physics steps, so that it doesn't jerk at any frame rate.</summary>
    public bool Smooth { get; set; }
    /// <summary>Never passes through thin things, however fast it is.</summary>
    public bool Continuous { get; set; }
    /// <summary>Touches others; casts see it all the same.</summary>
    public bool Collides { get; set; } = true;
    /// <summary>Radians a second.</summary>
    public float MaxAngularSpeed { get; set; } = 7;

    public Vector3 Velocity { get; set; }
    /// <summary>Radians a second about the world's axes.</summary>
    public Vector3 AngularVelocity { get; set; }

    /// <summary>Where it truly is; while it is shown smoothly, its transform may be a little behind.</summary>
    public Vector3 Position { get; set; }
    public Quaternion Rotation { get; set; } = Quaternion.Identity;

    /// <summary>In the object's own space; told by the colliders until it is set.</summary>
    public Vector3 CenterOfMass { get; set; }
    public Vector3 WorldCenterOfMass => default;
    public void ResetCenterOfMass() { }

    public bool IsSleeping => false;
    public void Sleep() { }
    public void WakeUp() { }

    public void AddForce(Vector3 force, ForceMode mode = ForceMode.Force) { }
    /// <summary>Along the object's own axes.</summary>
    public void AddLocalForce(Vector3 force, ForceMode mode = ForceMode.Force) { }
    public void AddForceAt(Vector3 force, Vector3 point, ForceMode mode = ForceMode.Force) { }
    public void AddTorque(Vector3 torque, ForceMode mode = ForceMode.Force) { }
    /// <summary>About the object's own axes.</summary>
    public void AddLocalTorque(Vector3 torque, ForceMode mode = ForceMode.Force) { }

    /// <summary>Pushes away from a centre, weaker with the distance.</summary>
    /// <param name="radius">0 for the full force at any distance.</param>
    /// <param name="upward">How far below the centre the push seems to come from.</param>
    public void AddExplosion(float force, Vector3 center, float radius, float upward = 0, ForceMode mode = ForceMode.Force) { }

    /// <summary>Goes there during the next physics step, pushing what is in the way.</summary>
    public void MovePosition(Vector3 position) { }
    public void MoveRotation(Quaternion rotation) { }

    /// <summary>Of a point of the body, given in the world.</summary>
    public Vector3 VelocityAt(Vector3 point) => Velocity;
}

[Flags]
public enum Locks
{
    None = 0,
    PositionX = 2, PositionY = 4, PositionZ = 8, Position = 14,
    RotationX = 16, RotationY = 32, RotationZ = 64, Rotation = 112,
    Everything = 126,
}

/// <summary>Whether a push lasts as long as the step or is sudden, and whether mass resists it.</summary>
public enum ForceMode { Force, Impulse, VelocityChange, Acceleration = 5 }
