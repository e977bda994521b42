using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

namespace Engine;

/// <summary>Ties the body on its object to another one, or to the world.</summary>
public abstract class Joint : Behaviour
{
    readonly List<Constraint> constraints = [];
    // the two bodies as they were tied
    RigidBody tied, tiedTo;
    Body self, partner;
    Quaternion? restTurn;
    Vector3? restAnchor;
    bool old;

    /// <summary>Null for the world.</summary>
    public Body ConnectedBody { get; set => Change(ref field, value); }
    /// <summary>Where it holds, in the object's own space.</summary>
    public Vector3 Anchor { get; set => Change(ref field, value); }
    /// <summary>Where it holds, in the other object's space, or in the world; until it is set, the place where the anchor is at first.</summary>
    public Vector3? ConnectedAnchor { get; set => Change(ref field, value); }
    /// <summary>How the object stands to the other one, or in the world, where all angles are 0; until it is set, as the two stand at first.</summary>
    public Quaternion? RestTurn { get => restTurn; set => Change(ref restTurn, value); }
    /// <summary>Whether the two bodies touch each other.</summary>
    public bool Collides { get; set => Change(ref field, value); }
    /// <summary>The joint is destroyed by more than this.</summary>
    public float BreakForce { get; set; } = float.PositiveInfinity;
    public float BreakTorque { get; set; } = float.PositiveInfinity;

    public Body Body => Get<Body>();

    internal static readonly List<Joint> All = [];

    /// <summary>The anchor in the world.</summary>
    protected Vector3 HeldAt => Body is { } body ? body.Position + Vector3.Transform(Anchor * Transform.Scale, body.Rotation) : Transform.ToWorldPoint(Anchor);

    /// <summary>The other body's anchor in the world.</summary>
    protected Vector3 HeldTo
    {
        get
        {
            var anchor = ConnectedAnchor ?? restAnchor ?? HeldAt;
            return ConnectedBody == null || ConnectedAnchor is null && restAnchor is null ? anchor
                : ConnectedBody.Position + Vector3.Transform(anchor * ConnectedBody.Transform.Scale, ConnectedBody.Rotation);
        }
    }

    /// <summary>From how the two stood to each other at first to how they stand now, seen from the other one.</summary>
    protected Quaternion Turned =>
        restTurn is { } rest && Body is { } body ? Quaternion.Normalize(OtherTurn.Inverted * body.Rotation * rest.Inverted) : Quaternion.Identity;

    Quaternion OtherTurn => ConnectedBody == null ? Quaternion.Identity : ConnectedBody.Rotation;

    protected sealed override void OnEnable()
    {
        old = true;
        All.Add(this);
    }

    protected sealed override void OnDisable()
    {
        Untie();
        All.Remove(this);
    }

    /// <summary>Takes a setting over that is read at every step.</summary>
    protected void Adjust<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value)) return;

        setting = value;
        if (tied is { IsValid: true }) tied.SetActivationState(true);
    }

    /// <summary>Takes a setting over for which the two are tied anew.</summary>
    protected void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value)) return;

        setting = value;
        old = true;
    }

    /// <summary>Makes what holds the two together. They stand as they did at first; the other one comes first.</summary>
    internal abstract void Tie(RigidBody other, RigidBody own);

    /// <summary>Nothing has moved for a while, so nothing has to be pulled.</summary>
    internal bool Rests => tied is not { IsActive: true } && tiedTo is not { IsActive: true };

    /// <summary>Before each step: what pulls instead of holding.</summary>
    internal virtual void Pull(float seconds) { }

    /// <summary>Holds two places together, or the second to what the first one allows.</summary>
    internal T Hold<T>(RigidBody other, RigidBody own) where T : Constraint, new()
    {
        var constraint = Physics.World.CreateConstraint<T>(other, own);
        constraints.Add(constraint);
        return constraint;
    }

    internal void HoldPoint(RigidBody other, RigidBody own)
    {
        var socket = Hold<BallSocket>(other, own);
        socket.Initialize(HeldAt);
        socket.Anchor1 = HeldTo;
        socket.Anchor2 = HeldAt;
    }

    /// <summary>Ties bodies that have come into the simulation, or whose joint was changed.</summary>
    internal void Follow()
    {
        var body = Body;
        RigidBody own = body?.Real, other = ConnectedBody is null ? Physics.World.NullBody : ConnectedBody.Real;
        if (!old && ReferenceEquals(own, tied) && ReferenceEquals(other, tiedTo)) return;

        Untie();
        if (own is null || other is null || ReferenceEquals(own, other)) return;

        old = false;
        (tied, tiedTo) = (own, other);
        restTurn ??= Quaternion.Normalize(OtherTurn.Inverted * body.Rotation);
        restAnchor ??= ConnectedBody == null ? HeldAt
            : Transform.Divide(Vector3.Transform(HeldAt - ConnectedBody.Position, ConnectedBody.Rotation.Inverted),
                ConnectedBody.Transform.Scale);

        // angles count from the first pose, so the body takes it while it is tied
        var now = own.Data.Orientation;
        own.Data.Orientation = Quaternion.Normalize(OtherTurn * restTurn.Value);
        Tie(other, own);
        own.Data.Orientation = now;
        HoldPlaces(other, own);

        own.SetActivationState(true);
        if (ConnectedBody is null || Collides) return;

        (self, partner) = (body, ConnectedBody);
        (body.Partners ??= []).Add(partner);
        (partner.Partners ??= []).Add(body);
    }

    /// <summary>Makes what holds places rather than angles; the bodies stand as they do now.</summary>
    internal virtual void HoldPlaces(RigidBody other, RigidBody own) => HoldPoint(other, own);

    /// <summary>After each step: whether something was too strong in its last part, which took so long.</summary>
    internal bool Breaks(float seconds)
    {
        if (BreakForce == float.PositiveInfinity && BreakTorque == float.PositiveInfinity) return false;

        float force = PullingForce * seconds, torque = 0;
        foreach (var constraint in constraints)
            switch (constraint)
            {
                case BallSocket held: force += held.Impulse.Length(); break;
                case PointOnPlane held: force += MathF.Abs(held.Impulse); break;
                case FixedAngle held: torque += held.Impulse.Length(); break;
                case HingeAngle held: torque += held.Impulse.Length(); break;
                case TwistAngle held: torque += MathF.Abs(held.Impulse); break;
                case EllipticalConeLimit held: torque += MathF.Abs(held.Impulse); break;
            }
        return force > BreakForce * seconds || torque > BreakTorque * seconds;
    }

    internal virtual float PullingForce => 0;

    void Untie()
    {
        // those of a body that has gone went with it
        foreach (var constraint in constraints)
            if (constraint.IsValid) Physics.World.Remove(constraint);
        constraints.Clear();
        (tied, tiedTo) = (null, null);
        if (partner is null) return;

        self.Partners.Remove(partner);
        partner.Partners.Remove(self);
        partner = null;
    }
}
