namespace Qorvel;

/// <summary>Turns a long fall into a free one, in which one can dive.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class freeFallCharacterActivator : Behaviour
{
    public bool checkCharacterFallEnabled = true;
    public float minTimeOnAirToActivateFreeFall = 2;
    public int regularAirID = -1;
    public int freeFallID = 3;
    public bool setNewCameraStateOnFreeFallActive;
    public string newCameraStateOnFreeFall = "";
    public Vector3 capsuleColliderCenter = new(0, 1, 0);
    public bool useMinFallSpeedToActivateState;
    public float minFallSpeedToActivateState;
    public bool avoidFallDamageOnFreeFall, avoidFallDamageOnFreeFallOnlyOnTurbo;
    public bool fallTurboEnabled = true;
    public float fallTurboMultiplier = 2;
    public bool useCameraShake;
    public string regularCameraShakeName = "";
    public bool useMaxFallSpeed;
    public float maxFallSpeed;
    public bool useEventOnLandingWithTurbo;
    public EventList eventOnLandingWithTurbo = new();

    public playerCamera mainPlayerCamera;
    public playerController mainPlayerController;

    [RunTime] public bool freeFallActive, fallTurboActive;

    public void setFreeFallState(bool state) { }
    public void stopFreeFallStateIfActive() { }
    public void inputEnableOrDisableFallTurbo(bool state) { }
}
