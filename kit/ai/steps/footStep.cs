/*
 * Turns the touch of a foot's trigger on the ground into a step. OnTriggerEnter passes on solid
 * things in the ground layers, StepOn holds back touches that follow too soon, and the manager's
 * getSound picks the sound and leaves prints and noise. footStepEnabled, which the manager can
 * switch at once or after a delay, silences the foot alone.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>A foot whose touch on the ground is heard.</summary>
public class footStep : Behaviour
{
    public enum footType { left, right, center }

    public bool footStepEnabled = true;
    /// <summary>The ground.</summary>
    public int layer;
    public footType footSide;
    // seconds between two steps of the same foot, or it would stumble
    public float waitTimeBetweenWalkSteps = .4f;
    public float waitTimeBetwennRunSteps = .1f;
    public footStepManager mainFootStepManager;
    public SoundSource audioSource;
    public playerController playerControllerManager;

    [RunTime] public Vector2 volumeRange = new(.8f, 1.2f);

    Routine footStepStateDelayCoroutine;
    float lastTimeStep;

    // whoever stands there from the first moment on hasn't stepped anywhere
    protected override void OnStart() => lastTimeStep = Time.Now;

    protected override void OnTriggerEnter(Collider other)
    {
        if (!other.IsTrigger && Layers.Has(layer, other.SceneObject.Layer)) StepOn(other.SceneObject);
    }

    public void StepOn(SceneObject ground)
    {
        if (!footStepEnabled || mainFootStepManager is not { stepsEnabled: true }) return;

        float wait = playerControllerManager is { running: true } ? waitTimeBetwennRunSteps : waitTimeBetweenWalkSteps;
        // Walking with a wait of .4, after a step at 1.0 a touch at 1.3 is dropped and one at 1.5
        // counts.
        if (Time.Now <= lastTimeStep + wait) return;

        // Taken before the sound is looked up, so a touch on silent ground uses up the wait as
        // well.
        lastTimeStep = Time.Now;
        if (mainFootStepManager.getSound(Transform.Position, ground, footSide) is not { } sound) return;

        // The sounds belong to the manager's surfaces and both feet share them, so the source is
        // set anew for each step.
        if (audioSource != null) (sound.audioSource, sound.audioSourceAssigned) = (audioSource, true);
        // Asked only now because getSound has to run in either case: with sounds off, prints,
        // particles and noise are still made.
        if (mainFootStepManager.soundsEnabled) playSound(sound);
    }

    public void playSound(AudioElement soundEffect) => AudioPlayer.PlayOneShot(soundEffect, SceneObject, Chance.Range(volumeRange));
    public void setStepVolumeRange(Vector2 newVolumeRange) => volumeRange = newVolumeRange;
    public void setOriginalStepVolume() => volumeRange = mainFootStepManager?.feetVolumeRangeClamps ?? volumeRange;
    public void enableOrDisableFootStep(bool state) => footStepEnabled = state;

    public void setFooStepStateWithDelay(bool state, float delayAmount)
    {
        // An inactive foot keeps the state it has; the request isn't stored for later.
        if (SceneObject.ActiveInScene) StartRoutine(ref footStepStateDelayCoroutine, Change(state, delayAmount));
    }

    IEnumerator<Wait> Change(bool state, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        footStepEnabled = state;
    }
}
