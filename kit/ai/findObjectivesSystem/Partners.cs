namespace Qorvel;

/// <summary>Whom the character follows when there is nobody to fight.</summary>
public partial class findObjectivesSystem
{
    /// <summary>Whoever of this faction comes near is followed.</summary>
    public bool followPartnerOnTrigger = true;
    public string factionToFollowAsPartner = "Player";
    public bool removePartnerIfTooFarFromAI;
    public float minDistanceToRemovePartner;
    public bool ignoreAttackTargetsIfFollowingPartner;
    public bool removePartnerIfDead;
    public bool removePartnerAfterDelay;
    public float delayToRemoveCurrentPartner;
    public bool useEventOnPartnerFound;
    public EventList eventOnPartnerFound = new();

    [RunTime] public SceneObject partner;
    [RunTime] public playerController playerControllerPartner;
    [RunTime] public bool partnerFound;
    [RunTime] public bool removePartnerPausedState;

    float lastTimePartnerFound;

    public bool isPartnerFound() => partnerFound;
    public Transform getCurrentPartner() => AINavMeshManager?.getCurrentPartner();

    public void addPlayerAsPartner(SceneObject objectToCheck)
    {
        followPartnerOnTrigger = true;
        checkObject(objectToCheck);
    }

    public void removeCurrentPartner()
    {
        followPartnerOnTrigger = false;
        bool rode = partnerFound && characterOnVehicle;
        removePartner();
        if (rode && !partnerFound) getOffFromVehicle();
    }

    public void removePartner()
    {
        if (removePartnerPausedState)
        {
            Log.Info("trying to remove partner on dead AI during turn combat system active, cancelling");
            return;
        }

        partnerFound = false;
        AINavMeshManager?.removePartner();
        partner = null;
        playerControllerPartner = null;
        lastTimePartnerFound = 0;
        Log.If(showDebugPrint, "remove partner");
    }

    public void checkIfResumeAfterRemovingPartner()
    {
        if (HasPatrol)
        {
            ReturnToPatrol();
            AINavMeshManager.setTargetType(false, true);
        }
        else if (returnToPositionWhenPartnerRemoved) WalkBack(positionToReturnAfterPartnerRemoved, adjustPlayerRotationAfterPlayerRemoved);
    }

    public void sendRemoteEventToPartner(string eventName)
    {
        if (partnerFound) Qorvel_Utils.activateRemoteEvent(eventName, partner);
    }

    public void setRemovePartnerPausedState(bool state)
    {
        removePartnerPausedState = state;
        AINavMeshManager?.setRemovePartnerPausedState(state);
    }

    public void setIgnoreAttackTargetsIfFollowingPartnerState(bool state)
    {
        ignoreAttackTargetsIfFollowingPartner = state;
        if (!state) resetAITargets();
    }

    public void setRemovePartnerAfterDelayState(bool state) => removePartnerAfterDelay = state;
    public void setDelayToRemoveCurrentPartnerValue(float newValue) => delayToRemoveCurrentPartner = newValue;
    public void setFollowPartnerOnTriggerState(bool state) => followPartnerOnTrigger = state;

    bool MindsOnlyItsPartner => partnerFound && ignoreAttackTargetsIfFollowingPartner;

    void MeetPossiblePartner(SceneObject character)
    {
        if (partnerFound || factionManager == null || !factionManager.checkIfCharacterBelongsToFaction(factionToFollowAsPartner, character)) return;

        if (checkCharacterFaction(character, false))
        {
            removeNotEnemy(character);
            enemyDetected(character);
        }
        else if (followPartnerOnTrigger) TakePartner(character);
    }

    void TakePartner(SceneObject character)
    {
        if (useEventOnPartnerFound && !onSpotted) eventOnPartnerFound.Call();

        partner = character;
        playerControllerPartner = character.Get<playerController>();
        if (onSpotted) AINavMeshManager.setPartnerFoundInfo(character.Transform);
        else FollowPartner();
        partnerFound = true;
        lastTimePartnerFound = Time.Now;
        Log.If(showDebugPrint, $"partner assigned {character.Name}");
    }

    void FollowPartner()
    {
        AINavMeshManager.partnerFound(partner.Transform);
        AINavMeshManager.setTargetType(true, false);
    }

    void LeavePartnerInTime()
    {
        if (!partnerFound) return;

        bool isFar = removePartnerIfTooFarFromAI && Vector3.Distance(partner.Transform.Position, AITransform.Position) > minDistanceToRemovePartner;
        if (isFar || removePartnerAfterDelay && Time.Now > lastTimePartnerFound + delayToRemoveCurrentPartner) LeavePartner();
    }

    /// <summary>Goes back to what it did before it had a partner.</summary>
    void LeavePartner()
    {
        if (removePartnerPausedState) return;

        removePartner();
        getOffFromVehicle();
        wanderEnabled |= originalWanderEnabled;
        if (!onSpotted) checkIfResumeAfterRemovingPartner();
    }
}
