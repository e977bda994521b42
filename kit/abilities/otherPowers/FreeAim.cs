namespace Qorvel;

/// <remarks>Who fires without aiming runs on as he will, and only his arms turn: the nearer one.</remarks>
public partial class otherPowers
{
    public bool useFreeAimMode;
    public Transform armsPivotRotationTransform;
    public float armsPivotRotationSpeed = 10;
    /// <summary>Degrees to each side.</summary>
    public float armsPivotClampRotation = 60;
    public float armsPivotRotationMultiplier = 1;
    /// <summary>Behind his back an arm stays in use this many degrees longer.</summary>
    public float freeAimModLookInOppositeDirectionExtraRange = 10;
    public int freeAimModePlayerStatusID = -1;

    [RunTime] public bool freeAimModeeActive;

    bool usingRightArm = true;
    int statusBefore;
    float armsTurned;

    void TurnArms()
    {
        if (!useFreeAimMode) return;

        float wanted = 0;
        if (!firstPersonActive && aimingInThirdPerson && (aimsOnAfterFiring || usingFreeFireMode))
        {
            if (!freeAimModeeActive) BeginFreeAim();
            var body = playerControllerManager.Transform;
            wanted = ChooseArm(Vector3.SignedAngle(body.Forward, mainCameraTransform.Forward, body.Up));
        }
        else disableFreeAimArmsState();

        float most = armsPivotClampRotation;
        armsTurned = Maths.Lerp(armsTurned, Math.Clamp(wanted * armsPivotRotationMultiplier, -most, most), Time.FrameTime * armsPivotRotationSpeed);
        if (armsPivotRotationTransform != null) armsPivotRotationTransform.LocalRotation = Quaternion.Euler(0, 0, armsTurned);
    }

    /// <param name="angle">From where he goes to where he aims; below 0 to the left.</param>
    /// <returns>How far the arm turns.</returns>
    float ChooseArm(float angle)
    {
        const float front = 45, beside = 70;
        float size = MathF.Abs(angle);
        if (size <= front) UseArm(right: true);
        if (size <= beside) return angle;

        bool behind = size >= 180 - freeAimModLookInOppositeDirectionExtraRange;
        if (!behind) UseArm(right: angle > 0);
        return usingRightArm ? size : -size;
    }

    void UseArm(bool right)
    {
        if (usingRightArm != right) setAimModeSide(right);
    }

    void BeginFreeAim()
    {
        freeAimModeeActive = true;
        LookElsewhere(true);
        upperBodyRotationManager?.enableOrDisableIKUpperBody(false);
        playerControllerManager.setIgnoreStrafeModeInputCheckActiveState(true);
        statusBefore = playerControllerManager.playerStatusID;
        playerControllerManager.setPlayerStatusIDValue(freeAimModePlayerStatusID);
    }

    void LookElsewhere(bool state)
    {
        playerControllerManager.setIgnoreLookInCameraDirectionOnFreeFireActiveState(state);
        playerControllerManager.setIgnoreLookInCameraDirectionValue(state);
        headTrackManager?.setHeadTrackActiveWhileAimingState(state);
    }

    public void disableFreeAimArmsState()
    {
        if (!freeAimModeeActive) return;

        freeAimModeeActive = false;
        LookElsewhere(false);
        UseArm(right: true);
        playerControllerManager.setPlayerStatusIDValue(statusBefore);
    }

    /// <param name="state">The right hand aims.</param>
    public void setAimModeSide(bool state)
    {
        usingRightArm = state;
        aimsettings.handActive = state ? aimsettings.rightHand : aimsettings.leftHand;
        IKSystemManager?.changeArmSide(state);
        PlaceMuzzle();
    }

    void PlaceMuzzle()
    {
        if (shootsettings.shootZone is not { } muzzle) return;

        if (firstPersonActive && mainCameraTransform != null)
        {
            muzzle.SetParent(mainCameraTransform);
            muzzle.LocalPosition = shootsettings.firstPersonShootPosition?.LocalPosition ?? default;
        }
        else if (aimsettings.handActive != null)
        {
            muzzle.SetParent(aimsettings.handActive.Transform);
            muzzle.LocalPosition = default;
        }
        muzzle.LocalRotation = Quaternion.Identity;
    }
}
