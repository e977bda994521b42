namespace Qorvel;

/// <summary>Which character the player controls; the others go along on their own.</summary>
public partial class playerCharactersManager
{
    public bool setCurrentCharacterToControlAndAIAtStart;
    public string currentCharacterToControlName = "Player 1";
    /// <summary>Seconds from one change to the next.</summary>
    public float delayTimeToChangeBetweenCharacters = 1;

    [RunTime] public int currentCharacterToControlIndex;

    float lastTimeCharacterChange;

    public void inputSetNextCharacterToControl()
    {
        if (Time.Now <= lastTimeCharacterChange + delayTimeToChangeBetweenCharacters) return;
        if (currentPlayeraInfoActive?.playerControllerManager is { } character && (character.playerIsBusy() || character.driving)) return;

        setNextCharacterToControl();
        lastTimeCharacterChange = Time.Now;
    }

    public void setNextCharacterToControl()
    {
        if (playerList.Count > 1) setAsCurrentCharacterToControlByName(playerList[(currentCharacterToControlIndex + 1) % playerList.Count].Name);
    }

    public void setAsCurrentCharacterToControlByPlayerGameObject(SceneObject playerGameObjectToSearch)
    {
        if (playerList.Find(p => p.playerControllerGameObject == playerGameObjectToSearch) is { } player) setAsCurrentCharacterToControlByName(player.Name);
    }

    public void setAsCurrentCharacterToControlByPlayerTransform(Transform playerTransformToSearch)
    {
        if (playerTransformToSearch != null) setAsCurrentCharacterToControlByPlayerGameObject(playerTransformToSearch.SceneObject);
    }

    public void setAsCurrentCharacterToControlByName(string playerName)
    {
        if (Named(playerName) is not { } next) return;

        if (currentPlayeraInfoActive?.playerCameraManager is { } oldCamera && oldCamera.getMainCamera() is { } oldView && next.playerCameraManager != null)
            next.playerCameraManager.setPreviousCharacterControl(
                currentPlayeraInfoActive.playerControllerGameObject, oldView.Transform.Position, oldView.Transform.Rotation,
                oldCamera.isFirstPersonActive() || oldCamera.fullBodyAwarenessActive);

        bool touched = false;
        foreach (var player in playerList)
        {
            player.mainFriendListManager?.removeAllFriends();
            player.playerInput.switchPlayerID(1);
            SetControlled(player, player == next);
            if (!player.playerInput.isUsingTouchControls()) continue;

            player.pauseManager.useTouchControls = player == next;
            player.playerInput.enableOrDisableTouchCameraControl(player == next);
            player.playerInput.enableOrDisableTouchMovementJoystickForButtons(player == next);
            touched |= player == next;
        }
        currentPlayeraInfoActive = next;
        currentCharacterToControlIndex = playerList.IndexOf(next);

        if (touched && !menuPause.isCursorVisible())
        {
            menuPause.setCursorVisibleState(true);
            menuPause.setCursorLockState(false);
        }
        foreach (var player in playerList)
            if (player != next) SetPartner(player, next);
    }

    /// <summary>Puts another character in the place of the present one, which goes.</summary>
    public void setAsCurrentPlayerActive(string playerName)
    {
        if (Named(playerName) is not { } next || currentPlayeraInfoActive is not { } old) return;

        old.playerCameraGameObject.Transform.SetParent(old.pauseManager.Transform);
        old.playerControllerGameObject.Transform.SetParent(old.pauseManager.Transform);
        old.playerParentGameObject.Active = false;

        currentPlayeraInfoActive = next;
        var place = old.playerControllerGameObject.Transform;
        next.playerControllerGameObject.Transform.SetPose(place.Position, place.Rotation);
        next.playerCameraGameObject.Transform.Rotation = old.playerCameraGameObject.Transform.Rotation;
        next.playerParentGameObject.Active = true;
    }

    IEnumerator<Wait> ChooseCharacterAtStart()
    {
        yield return Wait.Seconds(.1f);
        if (setCurrentCharacterToControlAndAIAtStart && playerList.Count > 1) setAsCurrentCharacterToControlByName(currentCharacterToControlName);
    }

    playerInfo Named(string playerName)
    {
        var player = playerList.Find(p => p.Name == playerName);
        if (player is null) Log.Warning($"WARNING: There is no player character called {playerName}");
        return player;
    }

    static void SetControlled(playerInfo player, bool controlled)
    {
        player.useByAI = !controlled;
        if (controlled)
        {
            player.mainSwitchCompanionSystem?.activateEventToSetCharacterAsPlayer();
            player.eventToSetCharacterAsPlayer.Call();
        }
        else
        {
            player.mainSwitchCompanionSystem?.activateEventToSetCharacterAsAI();
            player.eventToSetCharacterAsAI.Call();
        }
    }

    static void SetPartner(playerInfo player, playerInfo leader)
    {
        if (player.playerControllerGameObject.GetBelow<findObjectivesSystem>() is not { } mind) return;

        if (mind.partnerFound) mind.removePartner();
        if (player.followMainPlayerOnSwitchCompanion) mind.addPlayerAsPartner(leader.playerControllerGameObject);
        else mind.removeCurrentPartner();
    }
}
