namespace Qorvel;

/// <remarks>What is seen of it: his movements, his view, how that trembles.</remarks>
public partial class grapplingHookSystem
{
    public bool changeCameraStateOnThirdPerson;
    public string cameraStateNameOnGrapplingHookActivate = "", cameraStateNameOnGrapplingHookDeactivate = "";
    /// <summary>Until he stands again.</summary>
    public bool keepCameraStateActiveWhileOnAir;
    public bool changeFovOnHookActive;
    // degrees, and how fast they change
    public float regulaFov, increaseSpeedFov, changeFovSpeed;
    public bool useCameraShake;
    public string regularCameraShakeName = "", increaseCamaraShakeName = "";

    public bool setAnimatorState;
    /// <summary>Played as he is pulled off, and just before he is there.</summary>
    public string hookStartActionName = "", hookEndActionName = "";
    // "Action ID" meanwhile
    public int hookStartActionID, hookEndActionID;
    /// <summary>The share of the way that is left then.</summary>
    public float minDistancePercentageToUseHookEndAction = .1f;

    /// <summary>As it begins, and whenever the view changes meanwhile.</summary>
    public bool useEventsOnChangeCameraView;
    public EventList eventOnSetFirstPersonView = new(), eventOnSetThirdPersonView = new();

    bool? sawFromWithin;
    Routine waitsForGround;

    void ShowTaken()
    {
        sawFromWithin = null;
        if (setAnimatorState && hookStartActionName != "") mainPlayerController.playerCrossFadeInFixedTime(hookStartActionName);
        StopRoutine(ref waitsForGround);
        if (mainPlayerCamera == null) return;

        if (changeCameraStateOnThirdPerson) mainPlayerCamera.setCameraStateOnlyOnThirdPerson(cameraStateNameOnGrapplingHookActivate);
        ShowSpeed();
    }

    /// <summary>What is faster is seen wider, and trembles more.</summary>
    void ShowSpeed()
    {
        if (mainPlayerCamera == null || attracted != null) return;

        if (changeFovOnHookActive) mainPlayerCamera.setMainCameraFov(increaseSpeedActive ? increaseSpeedFov : regulaFov, changeFovSpeed);
        if (useCameraShake) mainPlayerCamera.setShakeCameraState(true, increaseSpeedActive ? increaseCamaraShakeName : regularCameraShakeName);
    }

    void ShowGivenBack()
    {
        if (mainPlayerCamera == null) return;

        if (changeFovOnHookActive) mainPlayerCamera.setOriginalCameraFov();
        if (useCameraShake)
        {
            mainPlayerCamera.setShakeCameraState(false, "");
            mainPlayerCamera.stopShakeCamera();
        }
        if (!changeCameraStateOnThirdPerson) return;

        if (keepCameraStateActiveWhileOnAir && SceneObject.ActiveInScene) StartRoutine(ref waitsForGround, AfterLanding());
        else mainPlayerCamera.setCameraStateOnlyOnThirdPerson(cameraStateNameOnGrapplingHookDeactivate);

        IEnumerator<Wait> AfterLanding()
        {
            while (!mainPlayerController.playerOnGround && mainPlayerController.IsOnHisFeet) yield return Wait.PhysicsStep;
            // whoever has changed it meanwhile keeps his own
            if (mainPlayerCamera.currentStateName == cameraStateNameOnGrapplingHookActivate)
                mainPlayerCamera.setCameraStateOnlyOnThirdPerson(cameraStateNameOnGrapplingHookDeactivate);
        }
    }

    void Arrive()
    {
        arrives = true;
        if (!setAnimatorState) return;

        ShowMovement(hookEndActionID);
        if (hookEndActionName != "") mainPlayerController.playerCrossFadeInFixedTime(hookEndActionName);
    }

    void ShowMovement(int movement)
    {
        if (movement != 0) mainAnimator?.SetInteger("Action ID", movement);
    }

    void TellView()
    {
        bool isWithin = mainPlayerController.fullBodyAwarenessActive || mainPlayerController.firstPersonActive;
        if (!useEventsOnChangeCameraView || isWithin == sawFromWithin) return;

        sawFromWithin = isWithin;
        (isWithin ? eventOnSetFirstPersonView : eventOnSetThirdPersonView).Call();
    }
}
