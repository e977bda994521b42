namespace Qorvel;

/// <summary>What the rig does when its character goes from the player to the AI, and back.</summary>
public partial class playerCamera
{
    /// <summary>The view of whoever becomes the player; without any it stays as it was.</summary>
    public bool setNewCharacterAlwaysInThirdPerson, setNewCharacterAlwaysInFirstPerson, setNewCharacterAlwaysInPreviousCharacterView;
    /// <summary>Looks where the camera before did, and flies over from there.</summary>
    public bool adjustCameraToPreviousCharacterDirectionActive, useSmoothCameraTransitionBetweenCharacters;
    /// <summary>Metres a second; 0 for no flight.</summary>
    public float smoothCameraTransitionBetweenCharactersSpeed;

    [RunTime] public SceneObject previousCharacterControl;
    [RunTime] public Vector3 previousCharacterControlCameraPosition;
    [RunTime] public Quaternion previousCharacterControlCameraRotation = Quaternion.Identity;
    [RunTime] public bool previousCharacterControlInFirstPersonView;

    Routine flying;

    /// <summary>Remembers whom the player controlled before, and how that one's camera stood.</summary>
    public void setPreviousCharacterControl(SceneObject newPpreviousCharacterControl, Vector3 cameraPosition, Quaternion cameraRotation,
        bool previousCharacterControlInFirstPersonViewValue)
    {
        previousCharacterControl = newPpreviousCharacterControl;
        previousCharacterControlCameraPosition = cameraPosition;
        previousCharacterControlCameraRotation = cameraRotation;
        previousCharacterControlInFirstPersonView = previousCharacterControlInFirstPersonViewValue;
    }

    // somebody else's element is led through this character meanwhile
    public void startOverride() => usedByAI = false;
    public void stopOverride() => overrideTurretControlState(false);
    public void overrideTurretControlState(bool state)
    {
        usedByAI = !state;
        if (!state) setOverrideCameraPosition(true);
    }

    /// <summary>For good: the state keeps the new place.</summary>
    /// <param name="state">True for the place that the rig began in, else for that of its camera before.</param>
    public void setOverrideCameraPosition(bool state)
    {
        if (playerCameraStates.FindLast(known => known.Name == defaultStateName) is not { } usual) return;

        usual.camPositionOffset = state ? offsetInitialPosition : cameraInitialPosition;
        setCameraState(defaultStateName);
        mainCameraTransform.LocalPosition = usual.camPositionOffset;
    }

    public void enableAICamera() => enableOrDisableAICamera(true);
    public void disableAICamera() => enableOrDisableAICamera(false);

    /// <param name="state">The AI has the character, so nobody looks and listens here.</param>
    public void enableOrDisableAICamera(bool state)
    {
        EndFlight();
        if (state)
        {
            // a view of the scene's is for players
            if (!isCameraTypeFree()) Free(currentLockedCameraAxisInfo);
            if (firstPersonActive) changeCameraToThirdOrFirstView();
            enableOrDisableMainCamera(false);
            enableOrDisableCameraAudioListener(false);
            setCameraState(defaultAICameraStateName);
            StandAtOnce();
            return;
        }

        enableOrDisableMainCamera(true);
        enableOrDisableCameraAudioListener(true);
        ChooseView();
        if (previousCharacterControl == null || previousCharacterControl == playerControllerManager?.SceneObject) return;

        if (adjustCameraToPreviousCharacterDirectionActive) adjustCameraToPreviousCharacter();
        if (useSmoothCameraTransitionBetweenCharacters) adjustCameraToPreviousCharacterSmoothly();
    }

    /// <summary>Looks the same way as the camera of the character before.</summary>
    public void adjustCameraToPreviousCharacter()
    {
        if (previousCharacterControl?.Get<playerController>()?.getPlayerCameraManager() is not { } before) return;

        playerCameraTransform.Rotation = before.playerCameraTransform.Rotation;
        lookAngle = new(0, before.lookAngle.Y);
        pivotCameraTransform.LocalRotation = Quaternion.Euler(lookAngle.Y, 0, 0);
        if (!useSmoothCameraTransitionBetweenCharacters) StandAtOnce();
        setLastTimeCameraRotated();
    }

    /// <summary>Flies from where the camera before stood.</summary>
    public void adjustCameraToPreviousCharacterSmoothly()
    {
        EndFlight();
        StandAtOnce();
        if (smoothCameraTransitionBetweenCharactersSpeed > 0 && getMainCamera() != null) StartRoutine(ref flying, Fly());
    }

    IEnumerator<Wait> Fly()
    {
        Claims.Take(this, Claim.View | Claim.Turning);
        var eye = mainCamera.Transform;
        eye.SetPose(previousCharacterControlCameraPosition, previousCharacterControlCameraRotation);
        var (from, turned) = (eye.LocalPosition, eye.LocalRotation);
        float lasts = from.Length() / smoothCameraTransitionBetweenCharactersSpeed;
        for (float seconds = 0; seconds < lasts; seconds += getCurrentDeltaTime())
        {
            float left = 1 - Maths.SmoothStep(seconds / lasts);
            eye.SetLocalPose(from * left, Quaternion.Blend(Quaternion.Identity, turned, left));
            yield return Wait.Frame;
        }
        EndFlight();
    }

    /// <summary>However it ends, the camera is back in its place and the player has it.</summary>
    void EndFlight()
    {
        if (flying == null) return;

        StopRoutine(ref flying);
        resetMainCameraLocalPositionRotation();
        Claims.GiveBack(this);
    }

    void StandAtOnce()
    {
        resetCurrentCameraStateAtOnce();
        configureCameraAndPivotPositionAtOnce();
    }

    void ChooseView()
    {
        bool within = firstPersonActive || fullBodyAwarenessActive, wanted = within;
        if (setNewCharacterAlwaysInPreviousCharacterView) wanted = previousCharacterControlInFirstPersonView;
        else if (setNewCharacterAlwaysInFirstPerson) wanted = true;
        else if (setNewCharacterAlwaysInThirdPerson) wanted = false;

        if (wanted != within) changeCameraToThirdOrFirstView();
        // the AI's own state is no view for a player
        else setCameraState(StandingState(crouching));
    }
}
