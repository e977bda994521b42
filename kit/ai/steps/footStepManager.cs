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

    [RunTime] public bool usingAnimator = true;
    [RunTime] public bool footStepPaused;
    [RunTime] public bool wallRunningActive, wallRunningOnRightSide;

    public void changeFootStespType(bool state) { }
    public void enableOrDisableFootSteps(bool state) { }
    public void enableOrDisableFootStepsComponents(bool state) { }
    public void enableOrDisableFootStepsWithDelay(bool state, float delayAmount) { }
    public void setRightFootStep(SceneObject newFoot) => rightFoot = newFoot;
    public void setLeftFootStep(SceneObject newFoot) => leftFoot = newFoot;
    public void setWallRunningState(bool wallRunningActiveValue, bool wallRunningOnRightSideValue) =>
        (wallRunningActive, wallRunningOnRightSide) = (wallRunningActiveValue, wallRunningOnRightSideValue);
    public void setFootStepPausedState(bool state) => footStepPaused = state;
}
