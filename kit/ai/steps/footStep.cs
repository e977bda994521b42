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
    public float waitTimeBetweenWalkSteps = .4f;
    public float waitTimeBetwennRunSteps = .1f;
    public footStepManager mainFootStepManager;
    public SoundSource audioSource;
    public playerController playerControllerManager;

    [RunTime] public Vector2 volumeRange = new(.8f, 1.2f);

    public void playSound(AudioElement soundEffect) { }
    public void setStepVolumeRange(Vector2 newVolumeRange) => volumeRange = newVolumeRange;
    public void setOriginalStepVolume() { }
    public void enableOrDisableFootStep(bool state) => footStepEnabled = state;
    public void setFooStepStateWithDelay(bool state, float delayAmount) { }
}
