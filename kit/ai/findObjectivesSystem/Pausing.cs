namespace Qorvel;

/// <summary>Pauses, death, and what the mind has the body do.</summary>
public partial class findObjectivesSystem
{
    [RunTime] public bool AIPaused, AIDead;
    [RunTime] public bool targetDetectionActiveOnPausedAIState;

    public bool isAIPaused() => AIPaused;
    public void setAIPausedState(bool state) => AIPaused = state;
    public void setTargetDetectionActiveOnPausedAIState(bool state) => targetDetectionActiveOnPausedAIState = state;

    /// <summary>Bound to the navigation's pause: when the character falls, dies or gets up.</summary>
    public void pauseAction(bool state) { }

    public bool isAIOnGround() => false;
    public bool isActionActive() => playerControllerManager is { actionActive: true };
    public void activateJumpExternally(float newJumpDistance) { }
    public void setJumpPower(float newValue) { }
    public void setOriginalJumpPower() { }
    public void placeAIOnNewPosition(Vector3 newPosition) { }
    public void setAINewRotation(Vector3 newRotation) { }
    public void takeObject(SceneObject objectToTake) { }
}
