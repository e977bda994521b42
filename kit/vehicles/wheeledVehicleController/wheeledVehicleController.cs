using Qorvel.Audio;

namespace Qorvel;

/// <summary>What cars and motorbikes have in common: gears, tyres and the sounds of an engine.</summary>
public abstract partial class wheeledVehicleController : vehicleController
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
        if (!isTurnedOn) Silence(stop: false);
        originalJumpPower = vehicleControllerSettings.jumpPower;
        if (otherCarParts.boostParticles?.GetAllBelow<Particles>(true) is { } found) boostingParticles.AddRange(found);
        foreach (var particles in boostingParticles) particles.SceneObject.Active = false;
    }

    public override float getCurrentSpeed() => currentSpeed;
    public override bool isVehicleOnGround() => anyOnGround;

    public void setCanJumpState(bool state) => vehicleControllerSettings.canJump = state;

    public abstract IReadOnlyList<RoadWheel> AllWheels { get; }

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

    public class OtherCarParts
    {
        public Transform SteeringWheel, steeringHandlebar;
        /// <summary>Marks where the mass lies.</summary>
        public Transform COM;
        public SceneObject wheelSlipPrefab, chassis;

        public Sound engineStartClip, engineClip, engineEndClip, skidClip, hornClip;
        public Sound[] crashClips = [];
        public AudioElement engineStartAudioElement = new(), engineAudioElement = new(), engineEndAudioElement = new(), skidAudioElement = new(),
            hornAudioElement = new();
        public List<AudioElement> crashAudioElements = [];
        public SoundSource engineStartAudio, engineAudio, skidAudio, crashAudio, gearShiftingSound, hornAudio;

        public List<Particles> normalExhaust = [], heavyExhaust = [];
        public SceneObject boostParticles;
    }
}
