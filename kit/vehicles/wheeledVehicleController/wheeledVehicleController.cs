using Qorvel.Audio;

namespace Qorvel;

/// <summary>What cars and motorbikes have in common: gears and tyres.</summary>
public abstract partial class wheeledVehicleController : enginedVehicleController
{
    public OtherCarParts otherCarParts = new();
    public skidsManager skidMarksManager;

    [RunTime] public bool anyOnGround, reversing;
    /// <summary>Of the driver's wish, which the wheels follow.</summary>
    [RunTime] public float steerInput;
    /// <summary>Degrees by which the body leans.</summary>
    [RunTime] public float horizontalLean, verticalLean;

    /// <summary>Degrees that the steered wheels can turn at rest.</summary>
    protected float defSteerAngle;

    protected override void OnStart()
    {
        foreach (var wheel in AllWheels) wheel.Prepare();
        if (otherCarParts.boostParticles?.GetAllBelow<Particles>(true) is { } found) otherCarParts.boostingParticles.AddRange(found);
        base.OnStart();
    }

    public override bool isVehicleOnGround() => anyOnGround;

    public abstract IReadOnlyList<RoadWheel> AllWheels { get; }

    protected override EngineParts Engine => otherCarParts;

    /// <summary>Where the mark is now; a new centre has the whole body weighed anew.</summary>
    protected void PlaceMass()
    {
        if (otherCarParts.COM is { } mark && mark.LocalPosition * Transform.LocalScale is var middle && !middle.Same(mainRigidbody.CenterOfMass))
            mainRigidbody.CenterOfMass = middle;
    }

    protected void JumpFromGround()
    {
        mainRigidbody.AddForce(Transform.Up * (mainRigidbody.Mass * vehicleControllerSettings.jumpPower));
        (jumpInputPressed, lastTimeJump) = (false, Time.Now);
    }

    public class OtherCarParts : EngineParts
    {
        public Transform SteeringWheel, steeringHandlebar;
        public SceneObject wheelSlipPrefab;
        public Sound skidClip;
        public AudioElement skidAudioElement = new();
        public SoundSource skidAudio, gearShiftingSound;
        public SceneObject boostParticles;
    }
}
