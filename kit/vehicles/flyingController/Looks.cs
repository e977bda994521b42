using Qorvel.Audio;

namespace Qorvel;

/// <summary>What is seen and heard of it: engines that tilt, levers that move, and how hard it works.</summary>
public partial class flyingController
{
    /// <summary>How much of the sound the driver's wish makes, and not the speed.</summary>
    public float audioEngineSpeed;
    public float engineMinVolume = .5f, engineMaxVolume = 1, minAudioPitch = .5f, maxAudioPitch = 1.2f;
    /// <summary>Metres a second from which on a blow is heard.</summary>
    public int collisionForceLimit = 5;

    public Transform leftEngineTransform, rightEngineTransform, leftEngineArmTransform, rightEngineArmTransform;
    /// <summary>Degrees for each direction in which it is steered, and beyond those for two together.</summary>
    public float engineArmRotationAmountForward, engineArmRotationAmountRight, engineArmExtraRotationAmount;
    /// <summary>Shares a second, and degrees.</summary>
    public float engineArmRotationSpeed, engineRotationSpeed = 10;

    [RunTime] public float audioPower, maxEnginePower;
    /// <summary>One for each hand.</summary>
    public readonly handLevers levers = new();

    bool checkVehicleTurnedOn;

    public override void InitializeAudioElements()
    {
        var parts = otherCarParts;
        Bind(parts.engineStartAudioElement, parts.engineStartClip, parts.engineStartAudio);
        Bind(parts.engineAudioElement, parts.engineClip, parts.engineAudio);
        Bind(parts.engineEndAudioElement, parts.engineEndClip, parts.engineAudio);
        Bind(parts.hornAudioElement, parts.hornClip, parts.hornAudio);
        parts.crashAudioElements = Bound(parts.crashClips, parts.crashAudio);
    }

    public override void setTurnOnState()
    {
        setAudioState(otherCarParts.engineAudioElement, 5, 0, true, true, false);
        setAudioState(otherCarParts.engineStartAudioElement, 5, .7f, false, true, false);
    }

    public override void pressHorn()
    {
        base.pressHorn();
        setAudioState(otherCarParts.hornAudioElement, 5, 1, false, true, false);
    }

    /// <summary>The vehicle passes on what it runs into.</summary>
    public override void setCollisionDetected(Contact currentCollision) =>
        SoundBlow(currentCollision, collisionForceLimit, otherCarParts.crashAudioElements);

    public override void usingBoosting() => ShowBoosting(otherCarParts.boostingParticles);

    public void stopVehicleParticles()
    {
        foreach (var exhaust in otherCarParts.normalExhaust) Play(exhaust, false);
        foreach (var exhaust in otherCarParts.heavyExhaust) Play(exhaust, false);
        foreach (var particles in otherCarParts.boostingParticles) particles.Loops = false;
    }

    void Silence()
    {
        setAudioState(otherCarParts.engineAudioElement, 5, 0, true, false, vehicleDestroyed);
        setAudioState(otherCarParts.engineStartAudioElement, 5, .7f, false, false, vehicleDestroyed);
    }

    void SoundStop()
    {
        setAudioState(otherCarParts.engineAudioElement, 5, 0, false, false, true);
        setAudioState(otherCarParts.engineEndAudioElement, 5, 1, false, true, false);
    }

    void Hum()
    {
        if (!isTurnedOn || otherCarParts.engineAudio is not { } sound) return;

        // in shares of full speed and of full push
        maxEnginePower = currentSpeed;
        float work = MathF.Min(MathF.Max(MathF.Abs(motorInput), MathF.Max(MathF.Abs(heightInput), MathF.Abs(horizontalAxis))), 1);
        audioPower = Maths.Lerp(maxSpeed > 0 ? currentSpeed / maxSpeed : 0, work, audioEngineSpeed);
        sound.Volume = float.Lerp(sound.Volume, Maths.Lerp(engineMinVolume, engineMaxVolume, audioPower), Share(5));
        sound.Pitch = float.Lerp(sound.Pitch, Maths.Lerp(minAudioPitch, maxAudioPitch, audioPower), Share(5));
    }

    void TiltEngines()
    {
        float ahead = engineArmRotationAmountForward, aside = engineArmRotationAmountRight, more = engineArmExtraRotationAmount;
        Tilt(leftEngineArmTransform, aside * (motorInput - rollDirection), ahead * (heightInput - horizontalAxis));
        Tilt(rightEngineArmTransform, aside * (motorInput + rollDirection), -ahead * (heightInput + horizontalAxis));
        foreach (var rotor in (ReadOnlySpan<Transform>)[leftEngineTransform, rightEngineTransform])
            if (rotor != null) rotor.LocalRotation = Quaternion.Normalize(rotor.LocalRotation * Quaternion.Euler(0, engineRotationSpeed * Time.PhysicsStep, 0));

        void Tilt(Transform arm, float x, float z)
        {
            if (arm == null) return;

            var to = Quaternion.Euler(Math.Clamp(x, -aside - more, aside + more), 0, Math.Clamp(z, -ahead - more, ahead + more));
            arm.LocalRotation = Quaternion.Blend(arm.LocalRotation, to, Time.PhysicsStep * engineArmRotationSpeed);
        }
    }

    void Smoke()
    {
        const float fast = 20, slow = 10, push = .1f;
        if (isTurnedOn)
        {
            checkVehicleTurnedOn = true;
            foreach (var exhaust in otherCarParts.normalExhaust) Play(exhaust, currentSpeed < fast);
            foreach (var exhaust in otherCarParts.heavyExhaust) Play(exhaust, currentSpeed > slow && motorInput > push);
        }
        else if (checkVehicleTurnedOn)
        {
            stopVehicleParticles();
            checkVehicleTurnedOn = false;
        }
    }

    public class otherVehicleParts
    {
        public SceneObject rightHandLebar, leftHandLebar, chassis;
        public Transform COM;
        public Sound engineStartClip, engineClip, engineEndClip, hornClip;
        public Sound[] crashClips = [];
        public AudioElement engineStartAudioElement = new(), engineAudioElement = new(), engineEndAudioElement = new(), hornAudioElement = new();
        public List<AudioElement> crashAudioElements = [];
        public SoundSource engineStartAudio, engineAudio, crashAudio, hornAudio;
        public List<Particles> normalExhaust = [], heavyExhaust = [], boostingParticles = [];
    }
}
