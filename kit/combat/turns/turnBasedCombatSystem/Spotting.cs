namespace Qorvel;

/// <summary>The fight begins once the player or a follower has been spotted from near by.</summary>
public partial class turnBasedCombatSystem
{
    /// <summary>Seconds from the first sight.</summary>
    public float minWaitTimeToActiveCombatOnSpotted = 2;
    /// <summary>Seconds for which nobody who ran away is drawn in again.</summary>
    public float minExtraWaitToReactivateCombatAfterRun = 3;
    public float minDistanceToPlayerToStartCombat = 10;

    [RunTime] public bool checkingMinWaitTimeToActiveCombatOnSpotted;
    [RunTime] public List<SceneObject> currentPlayerFriendList;
    /// <summary>-1 when nobody ran since the last fight began.</summary>
    [RunTime] public float lastTimeCombatRunActive = -1;

    public void enableWaitTimeToActivateTurnBasedCombat() { }
    public void disableWaitTimeToActivateTurnBasedCombat() { }
    public void updateLastTimeCombatRunActive(float newTime) => lastTimeCombatRunActive = newTime;
}
