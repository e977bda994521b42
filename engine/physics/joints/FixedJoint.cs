using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

namespace Engine;

/// <summary>Holds the two as they stood to each other at first.</summary>
public sealed class FixedJoint : Joint
{
    internal override void Tie(RigidBody other, RigidBody own) => Hold<FixedAngle>(other, own).Initialize();
}
