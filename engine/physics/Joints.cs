namespace Engine;

/// <summary>Ties the body on its object to another one, or to the world.</summary>
public abstract class Joint : Behaviour
{
    /// <summary>Null for the world.</summary>
    public Body ConnectedBody { get; set; }
    /// <summary>Where it holds, in the object's own space.</summary>
    public Vector3 Anchor { get; set; }
    /// <summary>The same place seen from the other body, or in the world; found by itself unless it is set.</summary>
    public Vector3? ConnectedAnchor { get; set; }
    /// <summary>Whether the two bodies touch each other.</summary>
    public bool Collides { get; set; }
    /// <summary>The joint is destroyed by more than this.</summary>
    public float BreakForce { get; set; } = float.PositiveInfinity;
    public float BreakTorque { get; set; } = float.PositiveInfinity;

    public Body Body => Get<Body>();
}

/// <summary>Holds the two as they stand to each other.</summary>
public sealed class FixedJoint : Joint;

/// <summary>Turns about one axis, like a door.</summary>
public sealed class HingeJoint : Joint
{
    /// <summary>In the object's own space.</summary>
    public Vector3 Axis { get; set; } = Vector3.UnitX;

    public bool UseLimits { get; set; }
    /// <summary>Degrees, from how the two stood at first.</summary>
    public float MinAngle { get; set; }
    public float MaxAngle { get; set; }

    public bool UseMotor { get; set; }
    /// <summary>Degrees a second.</summary>
    public float MotorSpeed { get; set; }
    public float MotorForce { get; set; }

    public bool UseSpring { get; set; }
    public float Spring { get; set; }
    public float Damper { get; set; }
    /// <summary>The angle that the spring turns to.</summary>
    public float TargetAngle { get; set; }

    public float Angle => 0;
    /// <summary>Degrees a second.</summary>
    public float Speed => 0;
}

/// <summary>Pulls two points together like a rubber band, or keeps them apart.</summary>
public sealed class SpringJoint : Joint
{
    public float Spring { get; set; } = 10;
    public float Damper { get; set; } = .2f;
    /// <summary>Between these two distances it doesn't pull.</summary>
    public float MinDistance { get; set; }
    public float MaxDistance { get; set; }
}

/// <summary>A limb's joint: swings within a cone and twists within limits.</summary>
public sealed class CharacterJoint : Joint
{
    /// <summary>Twists about this axis, in the object's own space.</summary>
    public Vector3 Axis { get; set; } = Vector3.UnitX;
    public Vector3 SwingAxis { get; set; } = Vector3.UnitY;
    /// <summary>Degrees.</summary>
    public float LowTwist { get; set; } = -20;
    public float HighTwist { get; set; } = 70;
    /// <summary>Degrees to both sides about the swing axis, and about the axis square to both.</summary>
    public float Swing1 { get; set; } = 40;
    public float Swing2 { get; set; } = 40;
}

public enum Freedom { Locked, Limited, Free }

/// <summary>Each of its six ways to move is locked, limited or free.</summary>
public sealed class ConfigurableJoint : Joint
{
    /// <summary>The joint's X axis, in the object's own space.</summary>
    public Vector3 Axis { get; set; } = Vector3.UnitX;
    /// <summary>The joint's Y axis, in the object's own space.</summary>
    public Vector3 SecondAxis { get; set; } = Vector3.UnitY;

    public Freedom MoveX { get; set; } = Freedom.Free;
    public Freedom MoveY { get; set; } = Freedom.Free;
    public Freedom MoveZ { get; set; } = Freedom.Free;
    public Freedom TurnX { get; set; } = Freedom.Free;
    public Freedom TurnY { get; set; } = Freedom.Free;
    public Freedom TurnZ { get; set; } = Freedom.Free;

    /// <summary>How far the limited axes let the anchors part.</summary>
    public float MoveLimit { get; set; }
    /// <summary>Degrees.</summary>
    public float LowTurnX { get; set; }
    public float HighTurnX { get; set; }
    /// <summary>Degrees to both sides.</summary>
    public float TurnLimitY { get; set; }
    public float TurnLimitZ { get; set; }

    /// <summary>Pulls the anchors together; 0 for none.</summary>
    public float Spring { get; set; }
    public float Damper { get; set; }
    /// <summary>Turns the two back to how they stood at first; 0 for none.</summary>
    public float TurnSpring { get; set; }
    public float TurnDamper { get; set; }
}
