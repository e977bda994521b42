namespace Qorvel;

/// <summary>Steps in a fight: round the target, and to random points beside or behind.</summary>
public partial class findObjectivesSystem
{
    /// <summary>Nearer than this, the character faces its target however it moves.</summary>
    public float minDistanceToTargetToUseStrafeMode;

    [RunTime] public bool strafeModeActive, strafeCurrentlyActive;
    [RunTime] public bool randomWalkPositionActive;
    [RunTime] public bool ignoreRandomWalkInFrontDirectionEnabled = true;

    public void setStrafeModeActive(bool state) => strafeModeActive = state;
    public void setignoreRandomWalkInFrontDirectionEnabledState(bool state) => ignoreRandomWalkInFrontDirectionEnabled = state;

    /// <summary>Goes to a random point so near; 0 sends the character back to its target.</summary>
    public void setRandomWalkPositionState(float newRadius) { }
}
