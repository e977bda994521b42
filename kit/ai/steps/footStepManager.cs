/*
 * Decides how a character's steps come about and plays those that no foot makes. While
 * usingAnimator is set, the footStep components call getSound themselves; otherwise OnFrame asks
 * StepsAs whether the character is stepping, and StepWithoutFeet finds the ground with a ray,
 * keeps the interval and plays the sound. OnStart has to turn the plain clips into audio elements
 * first, since getSound and the custom lists work with those alone.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>The steps of a character: their sound, their prints and the noise that others hear.</summary>
/// <remarks>Steps are heard where a foot touches the ground while the animator moves the legs, and at regular intervals otherwise.</remarks>
public partial class footStepManager : Behaviour
{
    public enum footStepType { triggers, raycast }

    public bool stepsEnabled = true;
    public bool soundsEnabled;
    public footStepType typeOfFootStep = footStepType.triggers;
    /// <summary>The ground.</summary>
    public int layer;
    public playerController playerManager;
    public SceneObject leftFoot, rightFoot;
    public footStep leftFootStep, rightFootStep;
    public Collider leftFootCollider, rightFootCollider;
    /// <summary>Plays the steps that no foot makes.</summary>
    public SoundSource cameraAudioSource;

    /// <summary>The feet themselves tell when they touch the ground.</summary>
    [RunTime] public bool usingAnimator = true;
    [RunTime] public bool footStepPaused;
    [RunTime] public bool wallRunningActive, wallRunningOnRightSide;

    AudioElement lastSound;
    float lastFootstepTime;

    /// <summary>
    /// While running along a wall, that wall is the ground, for the ray of StepWithoutFeet as well
    /// as for prints.
    /// </summary>
    Vector3 TowardsGround => !wallRunningActive ? -Transform.Up : wallRunningOnRightSide ? Transform.Right : -Transform.Right;

    protected override void OnStart()
    {
        foreach (var state in footStepStateList)
        {
            if (state.customSound != null) state.customSoundAudioElement.clip = state.customSound;
            if (state.poolCustomSounds.Length > 0) state.poolCustomSoundsAudioElements = ElementsOf(state.poolCustomSounds);
        }
        // Surfaces without plain clips keep the elements entered for them; one with neither has no
        // sound, and getSound returns null for it.
        foreach (var surface in footSteps)
            if (surface.poolSounds.Length > 0) surface.poolSoundsAudioElements = ElementsOf(surface.poolSounds);

        // Called directly because setFootStepState would turn down a name that is already the
        // current one.
        if (useFootStepStateList) ApplyState(currentFootStepStateName);
        else setDefaultFeelVolumeRange();
    }

    protected override void OnFrame()
    {
        // Steps at intervals need a current state, so without one only the feet can be heard.
        if (stepsEnabled && !footStepPaused && !usingAnimator && currentFootStepState is { } state && StepsAs(state)) StepWithoutFeet(state);
        // Stands outside the condition so that prints go in time even while steps are paused.
        RemovePrintsInTime();
    }

    public void changeFootStespType(bool state)
    {
        // The raycast type never uses the feet, whatever state says. Switching their objects off
        // keeps them from reporting touches while steps come at intervals.
        usingAnimator = state && typeOfFootStep != footStepType.raycast;
        leftFoot?.Active = usingAnimator;
        rightFoot?.Active = usingAnimator;
    }

    public void enableOrDisableFootSteps(bool state)
    {
        if (leftFootCollider != null) leftFootCollider.Enabled = state;
        if (rightFootCollider != null) rightFootCollider.Enabled = state;
    }

    public void enableOrDisableFootStepsComponents(bool state)
    {
        leftFootStep?.enableOrDisableFootStep(state);
        rightFootStep?.enableOrDisableFootStep(state);
    }

    public void enableOrDisableFootStepsWithDelay(bool state, float delayAmount)
    {
        leftFootStep?.setFooStepStateWithDelay(state, delayAmount);
        rightFootStep?.setFooStepStateWithDelay(state, delayAmount);
    }

    public void setRightFootStep(SceneObject newFoot) => rightFoot = newFoot;
    public void setLeftFootStep(SceneObject newFoot) => leftFoot = newFoot;
    public void setWallRunningState(bool wallRunningActiveValue, bool wallRunningOnRightSideValue) =>
        (wallRunningActive, wallRunningOnRightSide) = (wallRunningActiveValue, wallRunningOnRightSideValue);
    public void setFootStepPausedState(bool state) => footStepPaused = state;

    static AudioElement[] ElementsOf(Sound[] sounds) => Array.ConvertAll(sounds, sound => new AudioElement { clip = sound });

    /// <summary>
    /// The one sound of playSoundOnce passes by itself. Otherwise the character has to move without
    /// an obstacle ahead, and be on the ground, on a wall or in a state that ignores the ground.
    /// </summary>
    bool StepsAs(footStepState state) =>
        state.playSoundOnce && !state.soundPlayed
        || (playerManager.playerOnGround || wallRunningActive || state.ignoreOnGround) && playerManager.isPlayerMoving(0)
            && !playerManager.isObstacleToAvoidMovementFound();

    void StepWithoutFeet(footStepState state)
    {
        // Starts .1 above the character's origin and is .5 long, so on level ground it reaches .4
        // below.
        bool found = Physics.Ray(Transform.Position + Transform.Up * .1f, TowardsGround, out var ground, .5f, layer, triggers: false);
        // Faster animation shortens the interval: .3 seconds at a multiplier of 2 make .15.
        if (!found && state.checkPlayerOnGround || Time.Now <= lastFootstepTime + state.stepInterval / playerManager.animSpeedMultiplier) return;

        // A custom sound doesn't go through getSound and so leaves no prints, particles or noise.
        // With neither a custom sound nor ground found, lastSound is heard again.
        if (state.playCustomSound) lastSound = state.useCustomSoundList ? Chance.Pick(state.poolCustomSoundsAudioElements) : state.customSoundAudioElement;
        else if (found) lastSound = getSound(Transform.Position, ground.SceneObject, footStep.footType.center);
        // Without a sound lastFootstepTime stays, so the next frame tries again instead of waiting
        // out the interval.
        if (lastSound != null)
        {
            float volume = Chance.Range(state.feetVolumeRange);
            // Here the quiet end binds too: with clamps of (.8, 1.2), a volume of .5 is raised to
            // .8.
            if (useFeetVolumeRangeClamps) volume = Math.Clamp(volume, feetVolumeRangeClamps.X, feetVolumeRangeClamps.Y);
            if (cameraAudioSource != null) (lastSound.audioSource, lastSound.audioSourceAssigned) = (cameraAudioSource, true);
            if (soundsEnabled) AudioPlayer.PlayOneShot(lastSound, SceneObject, volume);
            lastFootstepTime = Time.Now;
        }
        // Set even if nothing was heard, so the free pass of playSoundOnce is used up by the first
        // attempt that gets this far.
        state.soundPlayed = true;
    }
}
