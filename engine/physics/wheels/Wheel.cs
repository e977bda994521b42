namespace Engine;

/// <summary>A sprung wheel below a body: carries, drives, steers and brakes it. Its object is where the hub is when the spring is pressed together.</summary>
/// <remarks>A wheel is no collider: others touch the body's own, and the wheel feels its way over the ground with a tyre's shape.</remarks>
public sealed partial class Wheel : Behaviour
{
    /// <summary>Metres.</summary>
    public float Radius = .35f, Width = .22f;
    /// <summary>How far the hub can sink.</summary>
    public float Travel = .25f;
    /// <summary>Newtons a metre of travel, and for each metre a second of it.</summary>
    public float Spring = 35000, Damper = 4000;
    /// <summary>Of the wheel alone, which the motor has to turn.</summary>
    public float Mass = 20;
    /// <summary>What it rolls on.</summary>
    public int GroundLayers = Layers.Everything;
    public TyreGrip GripAhead = new() { BestSlip = .1f, Best = 1.05f, FullSlip = .5f, Full = .8f };
    public TyreGrip GripSideways = new() { BestSlip = .14f, Best = 1, FullSlip = .6f, Full = .75f };

    Body body;
    float sunk, sunkBefore, rolled, rolledBefore;

    /// <summary>Degrees to the right.</summary>
    public float SteerAngle { get; set => Change(ref field, value); }

    /// <summary>Newton metres; below 0 backwards.</summary>
    public float MotorTorque { get; set => Change(ref field, value); }

    /// <summary>The most that the brake holds with, in newton metres.</summary>
    public float BrakeTorque { get; set => Change(ref field, MathF.Max(value, 0)); }

    /// <summary>Radians a second; below 0 backwards.</summary>
    public float Spin { get; private set; }

    /// <summary>Revolutions a minute.</summary>
    public float Revolutions => Spin * 60 / MathF.Tau;

    /// <summary>Metres that the hub is below its object now.</summary>
    public float Sunk => sunk;

    public bool IsGrounded => Ground.Collider is not null;

    /// <summary>What the wheel stood on in the last physics step.</summary>
    public WheelGround Ground { get; private set; }

    /// <summary>Where the hub is shown now, and how the wheel is turned.</summary>
    public void Pose(out Vector3 position, out Quaternion rotation)
    {
        float share = Physics.ShowsTruth || body is not { Smooth: true } ? 1 : GameLoop.BetweenSteps;
        var turn = Transform.Rotation;
        position = Transform.Position - turn.Up * float.Lerp(sunkBefore, sunk, share) * Transform.Scale.Y;
        rotation = Quaternion.Normalize(turn * Steering * Quaternion.CreateFromAxisAngle(Vector3.UnitX, float.Lerp(rolledBefore, rolled, share)));
    }

    protected override void OnEnable()
    {
        Spin = 0;
        Ground = default;
        (sunk, sunkBefore) = (Travel, Travel);
        all.Add(this);
    }

    protected override void OnDisable()
    {
        Ground = default;
        all.Remove(this);
        body?.WakeUp();
    }

    Quaternion Steering => Quaternion.CreateFromAxisAngle(Vector3.UnitY, SteerAngle * Maths.Radians);

    void Change(ref float setting, float value)
    {
        if (setting == value || !float.IsFinite(value)) return;

        setting = value;
        stirred = true;
    }
}

/// <summary>What a wheel stands on.</summary>
public struct WheelGround
{
    public Collider Collider;
    public Vector3 Point, Normal;
    /// <summary>What the ground carries, in newtons.</summary>
    public float Load;
    /// <summary>From -1, locked, over 0, rolling, to 1, spinning on the spot.</summary>
    public float SlipAhead;
    /// <summary>How far the wheel slides to its right for each metre that it rolls; below 0 to its left.</summary>
    public float SlipSideways;
}
