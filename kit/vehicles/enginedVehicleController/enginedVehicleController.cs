using Qorvel.Audio;

namespace Qorvel;

/// <summary>What vehicles with an engine have in common: how one hears and sees it, its horn, blows and boost.</summary>
public abstract partial class enginedVehicleController : vehicleController
{
    /// <summary>Metres a second from which on a blow is heard.</summary>
    public int collisionForceLimit = 5;
    /// <summary>What a driver reads who pushes where it can't run.</summary>
    public string messageIfEngineCantRun = "";

    protected abstract EngineParts Engine { get; }

    protected override void OnStart()
    {
        if (!isTurnedOn) Silence(stop: false);
        originalJumpPower = vehicleControllerSettings.jumpPower;
        foreach (var particles in Engine.boostingParticles) particles.SceneObject.Active = false;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // nobody turns it any more
        rotating = false;
    }

    public override float getCurrentSpeed() => currentSpeed;
    public void setCanJumpState(bool state) => vehicleControllerSettings.canJump = state;

    public override void InitializeAudioElements()
    {
        var parts = Engine;
        Bind(parts.engineStartAudioElement, parts.engineStartClip, parts.engineStartAudio);
        Bind(parts.engineAudioElement, parts.engineClip, parts.engineAudio);
        Bind(parts.engineEndAudioElement, parts.engineEndClip, parts.engineAudio);
        Bind(parts.hornAudioElement, parts.hornClip, parts.hornAudio);
        parts.crashAudioElements = Bound(parts.crashClips, parts.crashAudio);
    }

    public override void setTurnOnState()
    {
        setAudioState(Engine.engineAudioElement, 5, 0, true, true, false);
        setAudioState(Engine.engineStartAudioElement, 5, .7f, false, true, false);
    }

    /// <summary>It coughs where it can't run: below water, or without fuel.</summary>
    protected override void StartByThrottle(bool isNew)
    {
        if (vehicleDestroyed || usingGravityControl || mainVehicleHUDManager is not { autoTurnOnWhenGetOn: true } hub) return;

        if (!ignoreToTurnOnOrOffInputActive && hub.hasFuel()) turnOnOrOff(true, false);
        else if (isNew)
        {
            const float told = 3;
            setAudioState(Engine.engineStartAudioElement, 5, .5f, false, true, false);
            if (messageIfEngineCantRun != "") hub.getCurrentDriver()?.Get<usingDevicesSystem>()?.checkShowObjectMessage(messageIfEngineCantRun, told);
        }
    }

    public override void setTurnOffState(bool previouslyTurnedOn)
    {
        base.setTurnOffState(previouslyTurnedOn);
        if (!previouslyTurnedOn) return;

        setAudioState(Engine.engineAudioElement, 5, 0, false, false, true);
        setAudioState(Engine.engineEndAudioElement, 5, 1, false, true, false);
    }

    public override void disableVehicle()
    {
        Silence(stop: true);
        base.disableVehicle();
        stopVehicleParticles();
    }

    public virtual void stopVehicleParticles()
    {
        foreach (var exhaust in Engine.normalExhaust) Play(exhaust, false);
        foreach (var exhaust in Engine.heavyExhaust) Play(exhaust, false);
        foreach (var particles in Engine.boostingParticles) particles.Loops = false;
    }

    public override void pressHorn()
    {
        base.pressHorn();
        setAudioState(Engine.hornAudioElement, 5, 1, false, true, false);
    }

    /// <summary>The vehicle passes on what it runs into.</summary>
    public override void setCollisionDetected(Contact currentCollision) => SoundBlow(currentCollision, collisionForceLimit, Engine.crashAudioElements);

    // on a rail one can only let go
    public override void inputHoldOrReleaseJump(bool holdingButton)
    {
        if (!usingHoverBoardWaypoint || !holdingButton) base.inputHoldOrReleaseJump(holdingButton);
    }

    public override void usingBoosting() => ShowBoosting(Engine.boostingParticles);

    protected virtual void Silence(bool stop)
    {
        setAudioState(Engine.engineAudioElement, 5, 0, true, false, stop);
        setAudioState(Engine.engineStartAudioElement, 5, .7f, false, false, stop);
    }

    /// <summary>A little while it is slow; heavily while it is fast and pushes so much.</summary>
    protected void Smoke(float slow, float fast, float push)
    {
        foreach (var exhaust in Engine.normalExhaust) Play(exhaust, isTurnedOn && currentSpeed < slow);
        foreach (var exhaust in Engine.heavyExhaust) Play(exhaust, isTurnedOn && currentSpeed > fast && motorInput > push);
    }

    /// <summary>What is heard and seen of an engine.</summary>
    public class EngineParts
    {
        /// <summary>Marks where the mass lies.</summary>
        public Transform COM;
        public SceneObject chassis;

        public Sound engineStartClip, engineClip, engineEndClip, hornClip;
        public Sound[] crashClips = [];
        public AudioElement engineStartAudioElement = new(), engineAudioElement = new(), engineEndAudioElement = new(), hornAudioElement = new();
        public List<AudioElement> crashAudioElements = [];
        public SoundSource engineStartAudio, engineAudio, crashAudio, hornAudio;

        public List<Particles> normalExhaust = [], heavyExhaust = [], boostingParticles = [];
    }
}
