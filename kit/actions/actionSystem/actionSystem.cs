namespace Qorvel;

/// <summary>Something that a character can do here: records that follow each other, each an animation with all that happens around it.</summary>
/// <remarks>It plays nothing. It offers itself to the action player of whoever comes into its area, or is started by
/// name, and answers that player's questions.</remarks>
public partial class actionSystem : Behaviour
{
    public List<actionInfo> actionInfoList = [];

    // who may begin; AI characters only as far as the record says so
    public bool useMinDistanceToActivateAction;
    public float minDistanceToActivateAction;
    /// <summary>Between the character's direction and that of the place, in degrees.</summary>
    public bool useMinAngleToActivateAction;
    public float minAngleToActivateAction;
    /// <summary>The opposite direction will do as well.</summary>
    public bool checkOppositeAngle;
    /// <summary>Where the action is; by default the object with this component.</summary>
    public Transform actionTransform;
    /// <summary>The area; by default the object's own collider.</summary>
    public Collider mainTrigger;

    // beside other actions
    public string categoryName = "";
    /// <summary>Takes over from any other action.</summary>
    public bool canStopPreviousAction;
    /// <summary>Started by name, it begins even while another one plays.</summary>
    public bool canForceToPlayCustomAction;
    public bool canInterruptOtherActionActive;
    public List<string> actionListToInterrupt = [];
    public bool useCategoryToCheckInterrupt;
    public List<string> actionCategoryListToInterrupt = [];
    public EventList eventOnInterrupOtherActionActive = new();
    public bool useEventOnInterruptedAction;
    public EventList eventOnInterruptedAction = new();

    // what follows it
    public bool activateCustomActionAfterActionComplete;
    public string customActionToActiveAfterActionComplete = "";
    /// <summary>Waits in the character's queue when it is offered.</summary>
    public bool addActionToListStoredToPlay;
    public bool playActionAutomaticallyIfStoredAtEnd;
    public bool clearAddActionToListStoredToPlay;

    // animation and view
    public bool animationUsedOnUpperBody;
    public bool disableRegularActionActiveState, disableRegularActionActiveStateOnEnd;
    public bool enableAnimatorLayerOnAction;
    public string animatorLayerToEnableName = "";
    public bool changeCameraViewToThirdPersonOnAction;
    public bool changeCameraViewToThirdPersonOnActionOnFullBodyAwareness;
    /// <summary>The camera hangs on the head and shares its every movement.</summary>
    public bool keepCameraRotationToHeadOnFullBodyAwareness;
    public bool actionsCanBeUsedOnFirstPerson;
    public bool ignoreChangeToThirdPerson;
    public bool setPlayerParentDuringActionActive;
    public Transform playerParentDuringAction;

    public bool useEventsOnPlayerInsideOutside;
    /// <summary>The first character comes, and the last one leaves.</summary>
    public EventList eventOnPlayerInside = new(), eventOnPlayerOutside = new();
    public bool useEventBeforeStartAction;
    public EventList eventBeforeStartAction = new();
    public bool sendCurrentPlayerOnEvent;
    public EventList<SceneObject> eventToSendCurrentPlayer = new();
    public bool useEventsOnStartEndAction;
    public EventList eventOnStartAction = new(), eventOnEndAction = new();
    public bool useEventAfterResumePlayer;
    public EventList eventAfterResumePlayer = new();
    public bool useEventsToEnableDisableActionObject;
    public EventList eventToEnableActionObject = new(), eventToDisableActionObject = new();

    /// <summary>Who is inside doesn't matter; so for all that are started by name.</summary>
    public bool ignorePlayerList;
    public bool disableIgnorePlayerListChange;
    public bool showDebugPrint;

    [RunTime] public int currentActionInfoIndex;
    [RunTime] public List<SceneObject> playerList = [];

    Transform currentObjectToSetParent, objectToSetParentOriginalParent;
    Vector3 objectToSetParentOriginalPosition, objectToSetParentOriginalRotation;

    public void setPlayerActionActive(SceneObject playerDetected)
    {
        if (!ignorePlayerList)
        {
            if (playerList.Contains(playerDetected)) return;

            if (useEventsOnPlayerInsideOutside && playerList.Count == 0) eventOnPlayerInside.Call();
            playerList.Add(playerDetected);
        }
        if (actionTransform == null) actionTransform = Transform;
        if (PlayerOf(playerDetected) is not { } player) return;

        if (showDebugPrint && actionInfoList.Count > 0) Log.Info($"Sending action to player action system {actionInfoList[0].Name}");
        player.setPlayerActionActive(this);
    }

    public void setPlayerActionDeactivate(SceneObject playerDetected)
    {
        if (!ignorePlayerList && !playerList.Remove(playerDetected)) return;

        PlayerOf(playerDetected)?.setPlayerActionDeactivate(this);
        if (!ignorePlayerList && useEventsOnPlayerInsideOutside && playerList.Count == 0) eventOnPlayerOutside.Call();
    }

    /// <summary>Offers the action to somebody who needn't be in its area.</summary>
    public void activateCustomAction(SceneObject playerDetected)
    {
        PrepareForAnybody();
        setPlayerActionActive(playerDetected);
    }

    internal void PrepareForAnybody()
    {
        if (!disableIgnorePlayerListChange) ignorePlayerList = true;
        if (actionTransform == null) actionTransform = Transform;
    }

    public void setIgnorePlayerListValue(bool state) => ignorePlayerList = state;
    public void clearPlayerList() => playerList.Clear();
    public void removePlayerFromList(SceneObject playerToRemove) => playerList.Remove(playerToRemove);

    /// <summary>Takes the action back from everybody, and closes its area.</summary>
    public void disableAction()
    {
        foreach (var character in playerList.ToArray())
        {
            character.Get<playerComponentsManager>()?.mainUsingDevicesSystem?.removeDeviceFromList(SceneObject);
            setPlayerActionDeactivate(character);
        }
        if (mainTrigger == null) mainTrigger = Get<Collider>();
        if (mainTrigger != null) mainTrigger.Enabled = false;
    }

    /// <summary>Also destroys what its records give into the character's hands.</summary>
    public void destroyAction()
    {
        foreach (var info in actionInfoList)
            if (info.setObjectParent) info.objectToSetParent?.SceneObject.Destroy();
        SceneObject.Destroy();
    }

    public void inputPlayCurrentAnimation() => PlayForAll(player => player.inputPlayCurrentAnimation());
    public void inputPlayCurrentAnimationWithoutCheckingIfExistsOnaDeviceList() =>
        PlayForAll(player => player.inputPlayCurrentAnimationWithoutCheckingIfExistsOnaDeviceList());

    public actionInfo getCurrentactionInfo() => actionInfoList.Count == 0 ? null : actionInfoList[currentActionInfoIndex];
    public int getCurrentActionInfoIndex() => currentActionInfoIndex;
    public void setCurrentActionInfoIndex(int newIndex) => currentActionInfoIndex = Math.Clamp(newIndex, 0, Math.Max(actionInfoList.Count - 1, 0));
    public void increaseCurrentActionInfoIndex() => setCurrentActionInfoIndex(currentActionInfoIndex + 1);
    public void decreaseCurrentActionInfoIndex() => setCurrentActionInfoIndex(currentActionInfoIndex - 1);
    public void resetCurrentActionInfoIndex() => currentActionInfoIndex = 0;

    public void checkEventBeforeStartAction() => Call(useEventBeforeStartAction, eventBeforeStartAction);
    public void checkEventOnStartAction() => Call(useEventsOnStartEndAction, eventOnStartAction);
    public void checkEventOnEndAction() => Call(useEventsOnStartEndAction, eventOnEndAction);
    public void checkEventAfterResumePlayer() => Call(useEventAfterResumePlayer, eventAfterResumePlayer);
    public void checkEventOnEnableActionObject() => Call(useEventsToEnableDisableActionObject, eventToEnableActionObject);
    public void checkEventOnDisableActionObject() => Call(useEventsToEnableDisableActionObject, eventToDisableActionObject);

    public void checkSendCurrentPlayerOnEvent(SceneObject currentPlayer)
    {
        if (sendCurrentPlayerOnEvent) eventToSendCurrentPlayer.Call(currentPlayer);
    }

    public void setCustomActionTransform(Transform newTransform) => actionTransform = newTransform;
    public void setPlayerParentDuringActionActiveValues(bool state, Transform newParent) =>
        (setPlayerParentDuringActionActive, playerParentDuringAction) = (state, newParent);

    /// <summary>For the first record.</summary>
    public void setUseMovingPlayerToPositionTargetValues(bool state, float newSpeed, float newDelay)
    {
        if (actionInfoList.Count == 0) return;

        var first = actionInfoList[0];
        first.useMovingPlayerToPositionTarget = state;
        if (state) (first.movingPlayerToPositionTargetSpeed, first.movingPlayerToPositionTargetDelay) = (newSpeed, newDelay);
    }

    /// <summary>Remembers where a thing was before it went into the character's hands.</summary>
    public void setObjectToSetParentInfo(Transform currentObject, Vector3 position, Vector3 rotation, Transform originalParent)
    {
        currentObjectToSetParent = currentObject;
        objectToSetParentOriginalPosition = position;
        objectToSetParentOriginalRotation = rotation;
        objectToSetParentOriginalParent = originalParent;
    }

    public void checkResetObjectPositionAndParentAfterAction()
    {
        if (currentObjectToSetParent == null) return;

        currentObjectToSetParent.SetParent(objectToSetParentOriginalParent);
        currentObjectToSetParent.SetLocalPose(objectToSetParentOriginalPosition, Quaternion.Euler(objectToSetParentOriginalRotation));
        currentObjectToSetParent = null;
    }

    static void Call(bool used, EventList happened)
    {
        if (used) happened.Call();
    }

    static playerActionSystem PlayerOf(SceneObject character) => character == null ? null : character.Get<playerComponentsManager>()?.mainPlayerActionSystem;

    void PlayForAll(Action<playerActionSystem> play)
    {
        Log.If(showDebugPrint, $"players detected {playerList.Count}");
        // playing may take somebody off the list
        foreach (var character in playerList.ToArray())
        {
            if (PlayerOf(character) is not { } player) continue;

            character.Get<playerComponentsManager>().mainUsingDevicesSystem?.updateClosestDeviceList();
            if (player.currentActionSystem == this) play(player);
        }
    }
}
