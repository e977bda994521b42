namespace Qorvel;

/// <summary>The way back, once a noise, a partner or a hunt is over.</summary>
public partial class findObjectivesSystem
{
    public bool returnToPositionWhenNoiseChecked;
    public Transform positionToReturnAfterNoiseChecked;
    public bool adjustPlayerRotationAfterNoiseChecked;
    public bool returnToPositionWhenPartnerRemoved;
    public Transform positionToReturnAfterPartnerRemoved;
    public bool adjustPlayerRotationAfterPlayerRemoved;
    public bool returnToPositionAfterNoEnemiesFound;
    public Transform positionToReturnAfterNoEnemiesFound;
    public bool adjustPlayerRotationAfterNoEnemiesFound;

    [RunTime] public bool returningToPositionActive;

    public void resetAIToOriginalPosition() { }
    /// <summary>The patrol rests while the character plays an action.</summary>
    public void checkPauseOrResumePatrolStateDuringActionActive(bool state) { }
}
