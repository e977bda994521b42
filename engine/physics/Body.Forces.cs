using Jitter2.LinearMath;

namespace Engine;

// velocities and pushes
partial class Body
{
    // kept for the time without a place in the simulation
    Vector3 velocity, spin;
    // changes that the next step will bring
    Vector3 push, twist;
    bool pushed;
    int ahead;

    /// <summary>Radians a second.</summary>
    public float MaxAngularSpeed { get; set; } = 7;

    /// <summary>That of the centre of mass. A kinematic body has one only while it moves to a position.</summary>
    public Vector3 Velocity
    {
        get => Real is null ? velocity : Real.Velocity;
        set
        {
            if (IsKinematic || !IsSound(value)) return;

            if (Real is null) velocity = value;
            else Real.Velocity = value;
            if (IsSleeping && value != Vector3.Zero) Pushed();
        }
    }

    /// <summary>Radians a second about the world's axes.</summary>
    public Vector3 AngularVelocity
    {
        get => Real is null ? spin : Real.AngularVelocity;
        set
        {
            if (IsKinematic || !IsSound(value)) return;

            if (Real is null) spin = value;
            else Real.AngularVelocity = value;
            if (IsSleeping && value != Vector3.Zero) Pushed();
        }
    }

    /// <summary>Changes the velocity when the next physics step comes, whatever the velocity is set to until then.</summary>
    public void AddForce(Vector3 force, ForceMode mode = ForceMode.Force)
    {
        if (IsKinematic || !IsSound(force)) return;

        push += force * ShareOf(mode) / (ResistsBy(mode) ? Mass : 1);
        Pushed();
    }

    /// <summary>Along the object's own axes.</summary>
    public void AddLocalForce(Vector3 force, ForceMode mode = ForceMode.Force) => AddForce(Vector3.Transform(force, Rotation), mode);

    public void AddForceAt(Vector3 force, Vector3 point, ForceMode mode = ForceMode.Force)
    {
        AddForce(force, mode);
        AddTorque(Vector3.Cross(point - WorldCenterOfMass, force) * (ResistsBy(mode) ? 1 : Mass),
            mode is ForceMode.Force or ForceMode.Acceleration ? ForceMode.Force : ForceMode.Impulse);
    }

    public void AddTorque(Vector3 torque, ForceMode mode = ForceMode.Force)
    {
        if (IsKinematic || !Running || !IsSound(torque)) return;

        torque *= ShareOf(mode);
        if (ResistsBy(mode))
        {
            Physics.Sync();
            torque = JVector.Transform(torque, Real.Data.InverseInertiaWorld);
        }
        twist += torque;
        Pushed();
    }

    /// <summary>About the object's own axes.</summary>
    public void AddLocalTorque(Vector3 torque, ForceMode mode = ForceMode.Force) => AddTorque(Vector3.Transform(torque, Rotation), mode);

    /// <summary>Pushes away from a centre, weaker with the distance.</summary>
    /// <param name="radius">0 for the full force at any distance.</param>
    /// <param name="upward">How far below the centre the push seems to come from.</param>
    public void AddExplosion(float force, Vector3 center, float radius, float upward = 0, ForceMode mode = ForceMode.Force)
    {
        var point = Position;
        float nearest = float.PositiveInfinity;
        foreach (var collider in Colliders)
        {
            if (collider.IsTrigger || !collider.ActiveAndEnabled) continue;

            var found = collider.ClosestPoint(center);
            if (Vector3.DistanceSquared(found, center) is var far && far < nearest) (nearest, point) = (far, found);
        }
        float distance = Vector3.Distance(point, center);
        if (radius > 0)
        {
            if (distance > radius) return;

            force *= 1 - distance / radius;
        }

        var way = point - (center - new Vector3(0, upward, 0));
        // from within the body itself
        if (way.LengthSquared() < 1e-8f) way = WorldCenterOfMass - center;
        AddForceAt((way.LengthSquared() < 1e-8f ? Vector3.UnitY : Vector3.Normalize(way)) * force, point, mode);
    }

    /// <summary>Of a point of the body, given in the world.</summary>
    public Vector3 VelocityAt(Vector3 point) => Velocity + Vector3.Cross(AngularVelocity, point - WorldCenterOfMass);

    /// <summary>The turning speed that a torque impulse of 1 about an axis brings about.</summary>
    internal float EaseOfTurning(Vector3 axis) =>
        IsKinematic || Real is null ? 0 : Vector3.Dot(axis, JVector.Transform(axis, Real.Data.InverseInertiaWorld));

    /// <summary>The speed that an impulse of 1 at a point brings about there.</summary>
    internal float EaseOfMoving(Vector3 point, Vector3 direction) =>
        IsKinematic || Real is null ? 0 : 1 / Mass + EaseOfTurning(Vector3.Cross(point - WorldCenterOfMass, direction));

    /// <summary>Before the step: what it came with, for those who are hit.</summary>
    internal Vector3 VelocityBefore { get; private set; }

    /// <summary>How it would move in the coming step if nothing touched it.</summary>
    internal (Vector3 Velocity, Vector3 Spin) Expected(float seconds) => IsKinematic ? (Real.Velocity, Real.AngularVelocity)
        : (Real.Data.Velocity + (JVector)(push + (UseGravity ? Physics.Gravity * seconds : Vector3.Zero)), Real.Data.AngularVelocity + (JVector)twist);

    /// <summary>Changes its movement in the coming step, whatever its mass.</summary>
    internal void Hasten(Vector3 velocity, Vector3 spin)
    {
        if (IsKinematic || !IsSound(velocity) || !IsSound(spin)) return;

        (push, twist) = (push + velocity, twist + spin);
        Pushed();
    }

    /// <summary>Hands the step its share of gravity, pushes and drag.</summary>
    internal void Prepare(float seconds)
    {
        pushed = false;
        Mend();
        if (IsKinematic)
        {
            SetOut(seconds);
            VelocityBefore = Real.Velocity;
            return;
        }

        ref var data = ref Real.Data;
        Vector3 now = data.Velocity, turning = data.AngularVelocity;
        var next = (now + push + (UseGravity ? Physics.Gravity * seconds : Vector3.Zero)) * MathF.Max(0, 1 - Drag * seconds);
        var nextTurning = ((turning + twist) * MathF.Max(0, 1 - AngularDrag * seconds)).ClampLength(MaxAngularSpeed);
        if (Locks != Locks.None)
        {
            next *= new Vector3((Locks & Locks.PositionX) == 0 ? 1 : 0, (Locks & Locks.PositionY) == 0 ? 1 : 0, (Locks & Locks.PositionZ) == 0 ? 1 : 0);
            nextTurning *= new Vector3((Locks & Locks.RotationX) == 0 ? 1 : 0, (Locks & Locks.RotationY) == 0 ? 1 : 0, (Locks & Locks.RotationZ) == 0 ? 1 : 0);
        }
        // given in equal parts
        data.DeltaVelocity = (next - now) / Physics.World.SubstepCount;
        data.DeltaAngularVelocity = (nextTurning - turning) / Physics.World.SubstepCount;
        VelocityBefore = next;
        LookAhead(next * seconds);
        (push, twist) = (Vector3.Zero, Vector3.Zero);
    }

    /// <summary>Has the simulation look for what a body will meet before the step is over.</summary>
    /// <remarks>That takes ten times as long as looking around, so only those do that could pass through something, or
    /// that fly and would sink into what they land on.</remarks>
    void LookAhead(Vector3 way)
    {
        const float LeastFall = .01f;
        const int StepsOfLanding = 5;

        float length = way.Length();
        // what can't tip over walks, and often a hair above the ground
        float fall = (Locks & Locks.Rotation) == Locks.Rotation ? MathF.Abs(Vector3.Dot(way, rotation.Up)) : length;
        if (Continuous && (length > thickness / 2 || fall > LeastFall && Real.Contacts.Count == 0)) ahead = StepsOfLanding;
        else if (ahead > 0) ahead--;
        if (Real.EnableCcd != ahead > 0) Real.EnableCcd = ahead > 0;
    }

    void Stop()
    {
        velocity = spin = push = twist = Vector3.Zero;
        moveTo = null;
        turnTo = null;
        pushed = false;
        if (Real is null) return;

        Real.Velocity = Vector3.Zero;
        Real.AngularVelocity = Vector3.Zero;
    }

    void Pushed()
    {
        if (pushed || !Running) return;

        pushed = true;
        Physics.Pushed.Add(this);
    }

    // a force lasts for the step, an impulse is all there at once
    static float ShareOf(ForceMode mode) => mode is ForceMode.Force or ForceMode.Acceleration ? Time.PhysicsStep : 1;

    static bool ResistsBy(ForceMode mode) => mode is ForceMode.Force or ForceMode.Impulse;

    bool IsSound(Vector3 value)
    {
        if (value.IsSound) return true;

        Log.Error($"{this} was to be moved by {value}");
        return false;
    }

    bool IsSound(Quaternion turn)
    {
        if (turn.IsSound) return true;

        Log.Error($"{this} was to be turned by {turn}");
        return false;
    }
}

/// <summary>Whether a push lasts as long as the step or is sudden, and whether mass resists it. Stored settings hold the numbers.</summary>
public enum ForceMode { Force = 0, Impulse = 1, VelocityChange = 2, Acceleration = 5 }
