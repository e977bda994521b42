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
    /// <summary>His followers, or else his team; null when he has neither.</summary>
    [RunTime] public List<SceneObject> currentPlayerFriendList;
    /// <summary>-1 when nobody ran since the last fight began.</summary>
    [RunTime] public float lastTimeCombatRunActive = -1;

    float lastTimeCheckingMinWaitTimeToActiveCombatOnSpotted;

    protected override void OnPhysicsStep()
    {
        if (!checkingMinWaitTimeToActiveCombatOnSpotted || turnBasedCombatActive) return;
        if (lastTimeCombatRunActive >= 0 && Time.Now < lastTimeCombatRunActive + minExtraWaitToReactivateCombatAfterRun) return;
        if (Time.Now <= lastTimeCheckingMinWaitTimeToActiveCombatOnSpotted + minWaitTimeToActiveCombatOnSpotted || !IsSomebodyNear()) return;

        checkingMinWaitTimeToActiveCombatOnSpotted = false;
        activateTurnBasedCombat();
    }

    public void enableWaitTimeToActivateTurnBasedCombat()
    {
        if (!turnBasedCombatEnabled || freeCombatActive || checkingMinWaitTimeToActiveCombatOnSpotted) return;

        checkingMinWaitTimeToActiveCombatOnSpotted = true;
        WatchAnew();
    }

    public void disableWaitTimeToActivateTurnBasedCombat()
    {
        if (turnBasedCombatEnabled && !freeCombatActive) checkingMinWaitTimeToActiveCombatOnSpotted = false;
    }

    public void updateLastTimeCombatRunActive(float newTime) => lastTimeCombatRunActive = newTime;

    void WatchAnew()
    {
        lastTimeCheckingMinWaitTimeToActiveCombatOnSpotted = Time.Now;
        findMainPlayer();
        currentPlayerFriendList = mainFriendListManager?.getAllFriendList()
            ?? mainPlayer?.Get<playerComponentsManager>()?.mainTurnBasedCombatTeamInfo?.characterTeamList;
    }

    bool IsSomebodyNear()
    {
        if (mainPlayer == null || mainAIAroundManager is not { } around) return false;
        if (around.checkIfPlayerDetectedByAIAround(mainPlayer) && IsNear(ofAnyTarget: false)) return true;

        return currentPlayerFriendList?.Exists(around.checkIfPlayerDetectedByAIAround) == true && IsNear(ofAnyTarget: true);
    }

    bool IsNear(bool ofAnyTarget) =>
        mainAIAroundManager.getMinDistanceToPlayer(mainPlayer.Transform, ofAnyTarget) is >= 0 and var distance && distance < minDistanceToPlayerToStartCombat;
}
