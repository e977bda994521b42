using Jitter2.Dynamics;

namespace Engine;

/// <summary>Lets an object move as a thing with mass, made of the colliders on it and below it.</summary>
public sealed partial class Body : Behaviour
{
    Presence presence;
    // the simulation doesn't know yet how it may move
    bool rulesOld;

    /// <summary>Tied to it by joints that let the two pass through each other; null for none.</summary>
    internal List<Body> Partners;

    /// <summary>Those that carry it; renewed at every step.</summary>
    internal readonly List<Wheel> Wheels = [];

    /// <summary>The last step in which it was awake.</summary>
    internal int TookPartIn;

    /// <summary>Null while the object is inactive or physics hasn't heard of it yet.</summary>
    internal RigidBody Real;

    public float Mass
    {
        get;
        set
        {
            field = MathF.Max(value, 1e-4f);
            WeighAgain();
        }
    } = 1;

    /// <summary>The share of its speed that it loses in a second.</summary>
    public float Drag { get; set; }
    public float AngularDrag { get; set; } = .05f;
    public bool UseGravity { get; set; } = true;

    /// <summary>Moved by code alone; pushes others and isn't pushed. It stops when it becomes so.</summary>
    public bool IsKinematic
    {
        get;
        set
        {
            if (field == value) return;

            Stop();
            field = value;
            RulesChanged();
            foreach (var collider in Colliders) collider.BodyChanged();
        }
    }

    /// <summary>Axes of the world along or about which it doesn't move.</summary>
    public Locks Locks
    {
        get;
        set
        {
            if (field == value) return;

            field = value;
            RulesChanged();
        }
    }

    /// <summary>Shown between the last two physics steps, so that it doesn't jerk at any frame rate.</summary>
    public bool Smooth { get; set; }

    /// <summary>Never passes through thin things, however fast it is.</summary>
    public bool Continuous { get; set; } = true;

    /// <summary>Touches others; casts see it all the same.</summary>
    public bool Collides { get; set; } = true;

    public bool IsSleeping => Real is { IsActive: false };

    /// <summary>Rests until something touches or pushes it.</summary>
    public void Sleep()
    {
        Stop();
        Real?.SetActivationState(false);
    }

    public void WakeUp() => Real?.SetActivationState(true);

    protected override void OnEnable()
    {
        presence = Presence.Of(this);
        presence.Body = this;
        rulesOld = true;
        Presence.NoteBelow(Transform);
    }

    protected override void OnDisable()
    {
        Stop();
        Physics.Leaving.Add(this);
        Presence.NoteBelow(Transform);
    }

    void RulesChanged()
    {
        if (!Running) return;

        rulesOld = true;
        WeighAgain();
        presence.Note();
    }

    /// <summary>Brings the simulation up to what the body is and where its object stands now.</summary>
    internal void Follow()
    {
        if (!Running) return;

        if (Real is null)
        {
            Real = Physics.World.CreateRigidBody();
            Real.Tag = this;
            Real.Damping = (0, 0);
            weightOld = true;
            Physics.ToWeigh.Add(this);
            StandWhereShown();
        }
        if (rulesOld)
        {
            rulesOld = false;
            bool isFreed = !IsKinematic && Real.MotionType == MotionType.Kinematic;
            Real.MotionType = IsKinematic ? MotionType.Kinematic : MotionType.Dynamic;
            // from now on it meets what never pushed it
            if (isFreed) foreach (var part in Real.Shapes) Physics.World.DynamicTree.Update(part);
            // their bits stand in the same order
            Real.AllowedMotion = MotionAxes.All & (MotionAxes)~((int)Locks >> 1);
        }
        FollowTransform();
    }

    /// <summary>Leaves the simulation, once its colliders have left it.</summary>
    internal void Leave()
    {
        if (Running || Real is null) return;

        Physics.World.Remove(Real);
        Real = null;
        if (ReferenceEquals(presence.Body, this)) presence.Body = null;
    }
}

/// <summary>Bits that stored settings hold as numbers.</summary>
[Flags]
public enum Locks
{
    None = 0,
    PositionX = 2, PositionY = 4, PositionZ = 8, Position = 14,
    RotationX = 16, RotationY = 32, RotationZ = 64, Rotation = 112,
    Everything = 126,
}
