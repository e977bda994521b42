namespace Qorvel;

/// <summary>Leaning out to one side, to look round a corner.</summary>
public partial class playerCamera
{
    /// <summary>Leans the pivot, which hangs below the child meanwhile.</summary>
    public Transform pivotLeanTransform, pivotLeanChildTransform;
    public bool leanInputEnabled = true;

    [RunTime] public bool leanActive, leanToRightActive, leanToLeftActive;
    [RunTime] public bool obstacleOnLeanDetected;
    /// <summary>The lean has ended, and the camera is on its way back.</summary>
    [RunTime] public bool checkToRemoveMainCameraPivotFromLeanPivot;

    /// <summary>Roll of the head in the full-body view.</summary>
    float currentPivotRotationZ;
    Vector3 headAside;

    public bool isLeanActive() => leanActive || checkToRemoveMainCameraPivotFromLeanPivot;
    public void enableOrDisableLeanInput(bool state) => leanInputEnabled = state;
    public void enableOrDisableRightLean(bool state) => Lean(state, toRight: true);
    public void enableOrDisableLeftLean(bool state) => Lean(state, toRight: false);

    public void disableLean()
    {
        leanActive = obstacleOnLeanDetected = false;
        checkToRemoveMainCameraPivotFromLeanPivot = true;
    }

    /// <summary>Ends any lean at once.</summary>
    public override void checkResetLeanState(bool resetPivotCameraTransform)
    {
        if (!isLeanActive()) return;

        leanActive = obstacleOnLeanDetected = checkToRemoveMainCameraPivotFromLeanPivot = false;
        currentPivotRotationZ = 0;
        headAside = Vector3.Zero;
        removeMainCameraPivotFromLeanPivot();
        if (resetPivotCameraTransform) resetPivotCameraTransformLocalPosition();
    }

    /// <summary>Leaves the pivot nothing but its pitch.</summary>
    public void removeLeanRotationFromPivotCameraTransform() => pivotCameraTransform.LocalAngles = new(pivotCameraTransform.LocalAngles.X, 0, 0);

    void Lean(bool state, bool toRight)
    {
        if (state && !currentState.leanEnabled) return;

        leanActive = state;
        (leanToRightActive, leanToLeftActive) = (toRight, !toRight);
        obstacleOnLeanDetected = false;
        checkToRemoveMainCameraPivotFromLeanPivot = !state;
        if (state) setLeanState();
    }

    void Toggle(bool toRight)
    {
        bool leansOther = leanActive && leanToRightActive != toRight;
        Lean(leansOther || !leanActive, toRight);
    }

    /// <summary>After a change of state: the same lean goes on, or ends where there is none.</summary>
    void KeepLeaning()
    {
        // there the head leans by itself
        if (fullBodyAwarenessActive) removeMainCameraPivotFromLeanPivot();
        if (!leanActive) return;

        if (lerpState.leanEnabled) setLeanState();
        else disableLean();
    }

    /// <summary>The pivot is about to roll around a point at the height of the hips.</summary>
    public void setLeanState()
    {
        if (fullBodyAwarenessActive) return;

        pivotLeanTransform ??= Below(playerCameraTransform, "Lean");
        pivotLeanChildTransform ??= Below(pivotLeanTransform, "Lean Child");
        var height = Vector3.Up * lerpState.leanHeight;
        pivotLeanTransform.LocalPosition = height;
        pivotLeanChildTransform.LocalPosition = -height;
        pivotCameraTransform.SetParent(pivotLeanChildTransform);
    }

    public void removeMainCameraPivotFromLeanPivot()
    {
        if (pivotLeanTransform == null) return;

        pivotLeanTransform.LocalRotation = Quaternion.Identity;
        if (pivotCameraTransform.Parent == pivotLeanChildTransform) pivotCameraTransform.SetParent(playerCameraTransform, keepWorldPose: false);
    }

    /// <summary>First and third person: the whole pivot rolls.</summary>
    void LeanOver(float seconds)
    {
        if (fullBodyAwarenessActive || !isLeanActive() || pivotLeanTransform == null) return;

        float roll = WantedRoll(playerCameraTransform.Position + playerCameraTransform.ToWorldDirection(currentState.pivotPositionOffset));
        float now = Maths.AngleBetween(0, pivotLeanTransform.LocalAngles.Z);
        now = Maths.Lerp(now, roll, Maths.Approach(MathF.Max(currentState.leanSpeed, 1), seconds));
        pivotLeanTransform.LocalAngles = new(0, 0, now);
        if (leanActive || MathF.Abs(now) > .05f) return;

        removeMainCameraPivotFromLeanPivot();
        checkToRemoveMainCameraPivotFromLeanPivot = false;
    }

    /// <summary>Full-body view: the head rolls, and moves aside with the spine.</summary>
    void RollHead(float seconds)
    {
        if (!isLeanActive()) return;

        var head = currentState.transformToFollow;
        float roll = WantedRoll(head != null ? head.Position : pivotCameraTransform.Position);
        currentPivotRotationZ = Maths.Lerp(currentPivotRotationZ, roll, Maths.Approach(MathF.Max(currentState.leanSpeed, 1), seconds));
        if (leanActive || MathF.Abs(currentPivotRotationZ) > .05f) return;

        currentPivotRotationZ = 0;
        checkToRemoveMainCameraPivotFromLeanPivot = false;
    }

    /// <summary>Less beside a wall. A roll to the right is negative.</summary>
    float WantedRoll(Vector3 from)
    {
        if (!leanActive) return 0;

        var side = leanToRightActive ? mainCameraTransform.Right : -mainCameraTransform.Right;
        obstacleOnLeanDetected = currentState.maxLeanAngle != 0 && Physics.Ray(from, side, currentState.leanRaycastDistance, settings.layer, triggers: false);
        float angle = obstacleOnLeanDetected ? currentState.leanAngleOnSurfaceFound : currentState.maxLeanAngle;
        return leanToRightActive ? -angle : angle;
    }

    /// <summary>How far the head has moved aside in the full-body view.</summary>
    Vector3 HeadAside(float seconds)
    {
        var state = currentState;
        if (!state.isLeanOnFBA) return Vector3.Zero;

        Vector3 wanted = leanActive
            ? new(leanToRightActive ? state.FBALeanPositionOffsetX : -state.FBALeanPositionOffsetX, state.FBALeanPositionOffsetY, 0) : default;
        if (obstacleOnLeanDetected) wanted /= 2;
        return headAside = Vector3.Lerp(headAside, wanted, Maths.Approach(MathF.Max(state.leanSpeed, 1), seconds));
    }
}
