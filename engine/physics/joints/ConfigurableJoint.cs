/*
 * Holds a body to another one, or to the world, with three shifts and three turns set one by one.
 * Follow in the base class calls Tie while the body is put in its rest pose, so turn limits count
 * from there, and then HoldPlaces with the body back where it stands. Tie picks its constraints by
 * which turns are left open; HoldPlaces uses one ball socket or a plane for each axis that isn't
 * free.
 */
using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

namespace Engine;

public enum Freedom { Locked, Limited, Free }

/// <summary>Each of its six ways to move is locked, limited or free. Angles are in degrees, from how the two stood at first.</summary>
public sealed class ConfigurableJoint : Joint
{
    /// <summary>The joint's X axis, in the object's own space.</summary>
    public Vector3 Axis { get; set => Change(ref field, value); } = Vector3.UnitX;
    /// <summary>The joint's Y axis, in the object's own space.</summary>
    public Vector3 SecondAxis { get; set => Change(ref field, value); } = Vector3.UnitY;

    public Freedom MoveX { get; set => Change(ref field, value); } = Freedom.Free;
    public Freedom MoveY { get; set => Change(ref field, value); } = Freedom.Free;
    public Freedom MoveZ { get; set => Change(ref field, value); } = Freedom.Free;
    public Freedom TurnX { get; set => Change(ref field, value); } = Freedom.Free;
    public Freedom TurnY { get; set => Change(ref field, value); } = Freedom.Free;
    public Freedom TurnZ { get; set => Change(ref field, value); } = Freedom.Free;

    /// <summary>How far the anchors may part along each limited axis.</summary>
    public float MoveLimit { get; set => Change(ref field, value); }
    public float LowTurnX { get; set => Change(ref field, value); }
    public float HighTurnX { get; set => Change(ref field, value); }
    /// <summary>To both sides.</summary>
    public float TurnLimitY { get; set => Change(ref field, value); }
    public float TurnLimitZ { get; set => Change(ref field, value); }

    internal override void Tie(RigidBody other, RigidBody own)
    {
        var (x, y, z) = Axes(own.Orientation);
        switch (TurnX, TurnY, TurnZ)
        {
            case (Freedom.Free, Freedom.Free, Freedom.Free): break;
            case (Freedom.Locked, Freedom.Locked, Freedom.Locked): Hold<FixedAngle>(other, own).Initialize(); break;
            // Three locked turns were caught above, so TurnX is limited or free here, and a single
            // hinge about x is enough.
            case (_, Freedom.Locked, Freedom.Locked): Turn(other, own, x, TurnX, LowTurnX, HighTurnX); break;
            case (Freedom.Locked, _, Freedom.Locked): Turn(other, own, y, TurnY, -TurnLimitY, TurnLimitY); break;
            case (Freedom.Locked, Freedom.Locked, _): Turn(other, own, z, TurnZ, -TurnLimitZ, TurnLimitZ); break;
            // At least two turns are open here, though not all are free. A locked X becomes a
            // twist from 0 to 0. Turning clamps swings to between 1 and 175 degrees, so a locked
            // one gets 1 and a free one 175.
            default:
                Turning.Limit(this, other, own, Axis, SecondAxis,
                    TurnX switch { Freedom.Free => null, Freedom.Limited => (LowTurnX, HighTurnX), _ => (0, 0) }, Swing(TurnY, TurnLimitY),
                    Swing(TurnZ, TurnLimitZ));
                break;
        }
    }

    internal override void HoldPlaces(RigidBody other, RigidBody own)
    {
        if ((MoveX, MoveY, MoveZ) == (Freedom.Locked, Freedom.Locked, Freedom.Locked))
        {
            HoldPoint(other, own);
            return;
        }

        var (x, y, z) = Axes(own.Orientation);
        Slide(other, own, x, MoveX);
        Slide(other, own, y, MoveY);
        Slide(other, own, z, MoveZ);
    }

    static float Swing(Freedom freedom, float limit) => freedom switch { Freedom.Free => 180, Freedom.Limited => limit, _ => 0 };

    void Turn(RigidBody other, RigidBody own, Vector3 axis, Freedom freedom, float low, float high) =>
        Hold<HingeAngle>(other, own).Initialize(axis, freedom == Freedom.Free ? AngularLimit.Full : AngularLimit.FromDegree(low, high));

    void Slide(RigidBody other, RigidBody own, Vector3 axis, Freedom freedom)
    {
        if (freedom == Freedom.Free) return;

        // Locked means a range of 0; with a MoveLimit of .5 the anchors may part from -.5 to .5
        // along the axis.
        float limit = freedom == Freedom.Limited ? MoveLimit : 0;
        Hold<PointOnPlane>(other, own).Initialize(axis, HeldTo, HeldAt, new LinearLimit(-limit, limit));
    }

    (Vector3 X, Vector3 Y, Vector3 Z) Axes(Quaternion turn)
    {
        var x = Vector3.Transform(Axis.Normalized, turn);
        // SecondAxis needn't be square to Axis: with no turn, (1, 0, 0) and (1, 1, 0) give z = (0,
        // 0, 1) and y = (0, 1, 0).
        var z = Vector3.Cross(x, Vector3.Transform(SecondAxis.Normalized, turn)).Normalized;
        // Parallel axes leave z at zero, so a world axis stands in: Y, or X where x itself lies
        // close to Y.
        if (z == Vector3.Zero) z = Vector3.Cross(x, MathF.Abs(x.Y) < .9f ? Vector3.UnitY : Vector3.UnitX).Normalized;
        return (x, Vector3.Cross(z, x), z);
    }
}
