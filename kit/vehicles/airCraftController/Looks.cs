/*
 * Fits the look and sound of the aircraft to the state that its flight code leaves behind. OnStart
 * calls PrepareLooks, which notes how fast each exhaust blows and gives the craft its parked look.
 * While it is driven, vehicleUpdate calls MoveSticks and Hum in each frame, after the axes are
 * read, and the physics step calls Blow whenever the craft moves. Turning it off goes through
 * SoundStop and Fold, disabling it through Silence. The entries in exhaustParticles carry the
 * state between PrepareLooks, ShowExhausts and Blow.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>What is seen and heard of it: sticks, wings and wheels that fold, smoke, trails, engine and wind.</summary>
public partial class airCraftController
{
    public float engineMasterVolume = .5f, windMasterVolume = .5f;
    /// <summary>How loud its engine is that runs without load.</summary>
    public float engineIdleVolume;
    /// <summary>
    /// Engine pitch without power and at full power, and what each metre a second ahead adds on
    /// top.
    /// </summary>
    public float m_EngineMinThrottlePitch = .4f, m_EngineMaxThrottlePitch = 2, m_EngineFwdSpeedMultiplier = .002f;
    /// <summary>
    /// Wind pitch at rest, what each metre a second adds to it, and the speed, not a volume, at
    /// which the wind reaches windMasterVolume.
    /// </summary>
    public float m_WindBasePitch = .2f, m_WindSpeedPitchFactor = .004f, m_WindMaxSpeedVolume = 100;
    /// <summary>Metres a second from which on a blow is heard.</summary>
    public int collisionForceLimit = 5;
    public List<Particles> boostingParticles = [];

    /// <summary>Degrees: aside and ahead.</summary>
    [RunTime] public Vector2 rightJoystickAngle, leftJoystickAngle;
    [RunTime] public List<exhaustsParticlesInfo> exhaustParticles = [];

    Routine trailing;

    public override void InitializeAudioElements()
    {
        var parts = vehicleParts;
        Bind(parts.engineStartAudioElement, parts.engineStartClip, parts.engineStartAudio);
        Bind(parts.engineAudioElement, parts.engineClip, parts.engineAudio);
        Bind(parts.windAudioElement, parts.windClip, parts.windAudio);
        // The end clip is bound to engineAudio, the source of the running engine, so SoundStop
        // deals with the engine's element before it plays this one.
        Bind(parts.engineEndAudioElement, parts.engineEndClip, parts.engineAudio);
        // Built anew from crashClips, so elements put into this list beforehand are lost.
        parts.crashAudioElements = Bound(parts.crashClips, parts.crashAudio);
    }

    /// <summary>The vehicle passes on what it runs into.</summary>
    public override void setCollisionDetected(Contact currentCollision) => SoundBlow(currentCollision, collisionForceLimit, vehicleParts.crashAudioElements);

    public override void usingBoosting() => ShowBoosting(boostingParticles);

    /// <summary>The bands behind the tips of its wings grow, or fade.</summary>
    public void enableOrDisableTrailsState(bool state)
    {
        // An inactive craft starts no routine: its trails go to 0 at once, even when state asks
        // for them.
        if (!ActiveAndEnabled)
        {
            foreach (var trail in vehicleParts.trails) trail?.Time = 0;
            return;
        }
        StartRoutine(ref trailing, Steps());

        IEnumerator<Wait> Steps()
        {
            for (float t = 0; t < 1;)
            {
                t += Time.FrameTime;
                // Each step starts from the length reached so far, so it closes in faster than t
                // alone. With trailsTime 5 and frames of .1 second the length goes 0, .5, 1.4,
                // 2.48.
                foreach (var trail in vehicleParts.trails) trail?.Time = Maths.Lerp(trail.Time, state ? settings.trailsTime : 0, t);
                yield return Wait.Frame;
            }
        }
    }

    void PrepareLooks()
    {
        if (vehicleParts.exhausts is { } pipes)
            foreach (var particles in pipes.GetAllBelow<Particles>(true))
            {
                // The speed has to be stored before it is set to 0, since Blow takes startSpeed as
                // the full reach.
                exhaustParticles.Add(new() { particles = particles, startSpeed = particles.Speed });
                particles.Speed = 0;
                particles.SceneObject.Active = false;
            }
        foreach (var particles in boostingParticles) particles.SceneObject.Active = false;
        foreach (var trail in vehicleParts.trails) trail?.Time = 0;
        Silence();
        // Forward folds the wings, as Fold(false) does after a flight; the landing gear is left as
        // it stands in the scene.
        playAnimation(true, vehicleParts.wings, settings.wingsAnimation);
        landMark(false);
    }

    void Silence()
    {
        setAudioState(vehicleParts.engineAudioElement, 5, 0, true, false, vehicleDestroyed);
        setAudioState(vehicleParts.windAudioElement, 5, 0, true, false, vehicleDestroyed);
        setAudioState(vehicleParts.engineStartAudioElement, 5, .7f, false, false, vehicleDestroyed);
    }

    void SoundStart()
    {
        setAudioState(vehicleParts.engineAudioElement, 5, 0, true, true, false);
        setAudioState(vehicleParts.windAudioElement, 5, 0, true, true, false);
        setAudioState(vehicleParts.engineStartAudioElement, 5, .7f, false, true, false);
    }

    void SoundStop()
    {
        setAudioState(vehicleParts.engineAudioElement, 5, 0, false, false, true);
        setAudioState(vehicleParts.windAudioElement, 5, 0, false, false, true);
        setAudioState(vehicleParts.engineEndAudioElement, 5, 1, false, true, false);
    }

    /// <summary>Folds its wheels away for the flight and its wings out, or the other way round.</summary>
    void Fold(bool flies)
    {
        // The two clips run opposite ways: played forward, one folds the wheels away and the other
        // folds the wings. Both start over on each call, even if the parts are already there.
        playAnimation(flies, vehicleParts.landingGear, settings.landingGearAnimation);
        playAnimation(!flies, vehicleParts.wings, settings.wingsAnimation);
    }

    /// <summary>
    /// Does nothing when animations are off or the part, its player or the clip is missing.
    /// Backward has to start at the end: a clip of 2 seconds runs from 2 down to 0.
    /// </summary>
    void playAnimation(bool forward, SceneObject part, string clip)
    {
        if (!settings.useAnimations || clip == "" || part?.Get<ClipPlayer>() is not { } player || player[clip] is not { } run) return;

        (run.Speed, run.Time) = forward ? (1, 0) : (-1, run.Length);
        player.Play(clip);
    }

    void ShowExhausts(bool state)
    {
        foreach (var exhaust in exhaustParticles)
        {
            // Without this, a repeated call would start the particles over.
            if (exhaust.particlesActive == state) continue;

            // Switching off only ends the looping; the object stays active, so smoke already in
            // the air isn't cut off.
            exhaust.particlesActive = exhaust.particles.Loops = state;
            if (!state) continue;

            exhaust.particles.SceneObject.Active = true;
            exhaust.particles.Play();
        }
    }

    /// <summary>The faster it flies, the farther its exhausts reach.</summary>
    void Blow()
    {
        float more = usingBoost ? .5f * boostInput : 0;
        foreach (var exhaust in exhaustParticles)
        {
            // At 20 of at most 50 metres a second, a startSpeed of 10 gives 4; a boostInput of 2
            // adds 1 and lifts the limit from 10 to 11.
            float wanted = currentSpeed / nonRealisticSettings.maxForwardSpeed * exhaust.startSpeed + more;
            // With a physics step of .02 seconds it goes a tenth of the way each time, so the
            // smoke doesn't jump.
            exhaust.currentSpeed = Maths.Lerp(exhaust.currentSpeed, Math.Clamp(wanted, 0, exhaust.startSpeed + more), 5 * Time.PhysicsStep);
            exhaust.particles.Speed = exhaust.currentSpeed;
        }
    }

    void MoveSticks()
    {
        // as far in a frame as the hand moves in a sixtieth of a second
        float speed = settings.joysticksSensitivity, push = speed * 60 * Time.FrameTime;
        rightJoystickAngle = Held(new(Follow(rightJoystickAngle.X, horizontalAxis), Follow(rightJoystickAngle.Y, verticalAxis)));
        // The left stick shows thrust: boost pushes it ahead and wins over the brake, which pulls
        // it back. With neither it returns to the middle.
        float throttle = usingBoost ? leftJoystickAngle.Y + .5f * push : Brakes ? leftJoystickAngle.Y - .5f * push
            : float.Lerp(leftJoystickAngle.Y, 0, Share(speed));
        leftJoystickAngle = Held(new(Follow(leftJoystickAngle.X, -rollInput), throttle));
        Turn(vehicleParts.rightJoystick, rightJoystickAngle);
        Turn(vehicleParts.leftJoystick, leftJoystickAngle);

        // An input of up to .1 counts as let go and draws the stick back to the middle. Beyond
        // that it adds up: at sensitivity 5, full input makes 300 degrees a second, until Held
        // stops it.
        float Follow(float angle, float input) => MathF.Abs(input) <= .1f ? float.Lerp(angle + input * push, 0, Share(speed)) : angle + input * push;
        // X of joystickClamps limits both axes below zero and Y both above; they don't stand for
        // aside and ahead.
        Vector2 Held(Vector2 angle) => Vector2.Clamp(angle, new(-settings.joystickClamps.X), new(settings.joystickClamps.Y));

        static void Turn(SceneObject stick, Vector2 angle)
        {
            // Replaces the whole local rotation, so a stick that rests at a slant needs a parent
            // to hold that slant.
            if (stick != null) stick.Transform.LocalRotation = Quaternion.Euler(angle.Y, 0, -angle.X);
        }
    }

    void Hum()
    {
        var (engine, wind) = (vehicleParts.engineAudio, vehicleParts.windAudio);
        if (!enginesOn)
        {
            // While the placing routine runs, the engine winds up to its lowest pitch and idle
            // volume. Otherwise only the pitch sinks, and the volume stays where it was.
            bool starts = placing is { IsRunning: true };
            engine?.Pitch = float.Lerp(engine.Pitch, starts ? m_EngineMinThrottlePitch : 0, Share(2));
            if (starts) engine?.Volume = float.Lerp(engine.Volume, engineIdleVolume, Share(2));
            wind?.Pitch = float.Lerp(wind.Pitch, 0, Share(2));
            return;
        }
        // A maximum of 0 would divide by zero, so it counts as no power.
        float power = maxEnginePower > 0 ? Math.Clamp(EnginePower / maxEnginePower, 0, 1) : 0;
        // By default, half power gives 1.2, and 100 metres a second ahead add .2, which makes 1.4.
        engine?.Pitch = Maths.Lerp(m_EngineMinThrottlePitch, m_EngineMaxThrottlePitch, power) + ForwardSpeed * m_EngineFwdSpeedMultiplier;
        engine?.Volume = engineMasterVolume > 0 ? Math.Clamp(EnginePower / (maxEnginePower * engineMasterVolume), engineIdleVolume, 1) : 0;
        wind?.Pitch = m_WindBasePitch + m_WindSpeedPitchFactor * currentSpeed;
        // By default, 50 metres a second give half of .5, so .25; from 100 on it stays at .5.
        wind?.Volume = Math.Clamp(currentSpeed / m_WindMaxSpeedVolume, 0, 1) * windMasterVolume;
    }

    /// <summary>
    /// Has to stay a class: ShowExhausts and Blow change the entries while they loop over the list.
    /// </summary>
    public class exhaustsParticlesInfo
    {
        public Particles particles;
        public bool particlesActive;
        /// <summary>The most, and that of now.</summary>
        public float startSpeed, currentSpeed;
    }

    public class otherVehicleParts
    {
        public SceneObject wings, landingGear, rightJoystick, leftJoystick, chassis;
        public Transform COM;
        /// <summary>Shown on the ground below; its first part spins.</summary>
        public SceneObject landMark;
        /// <summary>Looks down from here; from the middle when unset.</summary>
        public Transform landMarkRaycasPosition;
        public SceneObject exhausts;
        public List<TrailRenderer> trails = [];
        public Sound engineStartClip, engineClip, windClip, engineEndClip;
        public Sound[] crashClips = [];
        public AudioElement engineStartAudioElement = new(), engineAudioElement = new(), windAudioElement = new(), engineEndAudioElement = new();
        public List<AudioElement> crashAudioElements = [];
        public SoundSource engineStartAudio, engineAudio, windAudio, crashAudio;
    }
}
