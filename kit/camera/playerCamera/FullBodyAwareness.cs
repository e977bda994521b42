namespace Qorvel;

/// <summary>The camera in the head of a whole, animated body.</summary>
public partial class playerCamera
{
    /// <summary>
    /// How fast the eyes follow the head's own movement, in shares a second: they ride along with steps and crouching,
    /// but feel no hard tread, and little of the swaying that makes sick.
    /// </summary>
    const float EyesFollowHead = 14, EyesSway = 6;
    /// <summary>Metres by which the eyes of an armed man may be late before they hurry, and how many times faster for each metre more.</summary>
    const float EyesLate = .08f, EyesHurry = 40;

    /// <summary>A collider for the head, which otherwise could reach into a wall.</summary>
    public Collider headColliderOnFBA;
    public bool useHeadColliderOnFBA, useHeadColliderOnThirdPerson;
    public EventList eventToActivateHeadColliderOnFBA = new(), eventToDeactivateHeadColliderOnFBA = new();

    /// <summary>Carries the camera in this view.</summary>
    [RunTime] public Transform FBAPivotCameraTransform;
    /// <summary>It then hangs on the head itself and shares its every movement.</summary>
    [RunTime] public bool updateFBAPivotCameraTransformInsideHeadPositionActive;
    [RunTime] public bool updatePivotTransformPositionOnFBAIfCameraCantBeUsedActive;
    [RunTime] public bool pivotCameraTransformParentCurrentTransformToFollowWithDurationActive;
    [RunTime] public bool headColliderOnFBAActive;

    bool followsHead;
    /// <summary>In the character's own directions; the second follows the first, which takes all edges off.</summary>
    Vector3? eyes, softEyes;
    Vector3 extraOffset, wantedExtraOffset;
    float headColliderRadius;
    Routine hangsOnHead;

    /// <summary>Moves the camera into the head, or back.</summary>
    public override void setFBAPivotCameraTransformActiveState(bool state)
    {
        if (state)
        {
            if (FBAPivotCameraTransform == null) FBAPivotCameraTransform = Below(playerCameraTransform, "FBAPivotCameraTransform");
            if (updateFBAPivotCameraTransformInsideHeadPositionActive) HangOnHead();
            else
            {
                FBAPivotCameraTransform.SetParent(playerCameraTransform);
                updateFBAPivotCameraTransformValuesToMainPivotCameraTransform();
            }
        }
        mainCameraTransform.SetParent(state ? FBAPivotCameraTransform : pivotCameraTransform);
        mainCameraTransform.LocalRotation = Quaternion.Identity;
    }

    public override void startOrStopUpdatePivotPositionOnFBA(bool state)
    {
        followsHead = state;
        if (!state) return;

        eyes = softEyes = null;
        resetCurrentCameraStateAtOnce();
        configureCameraAndPivotPositionAtOnce();
        PlaceInHead(0);
    }

    public void stopUpdateCoroutine() => followsHead = false;

    public void setUpdateFBAPivotCameraTransformInsideHeadPositionActiveState(bool state)
    {
        updateFBAPivotCameraTransformInsideHeadPositionActive = state;
        if (!fullBodyAwarenessActive || FBAPivotCameraTransform == null) return;

        if (state) HangOnHead();
        else FBAPivotCameraTransform.SetParent(playerCameraTransform);
    }

    public bool isUpdateFBAPivotCameraTransformInsideHeadPositionActive() => updateFBAPivotCameraTransformInsideHeadPositionActive;
    public void setUpdatePivotTransformPositionOnFBAIfCameraCantBeUsedActiveState(bool state) =>
        updatePivotTransformPositionOnFBAIfCameraCantBeUsedActive = state;

    public void setFBAPivotCameraTransformParent(Transform newParent)
    {
        if (fullBodyAwarenessActive) FBAPivotCameraTransform?.SetParent(newParent);
    }

    public void updateFBAPivotCameraTransformValuesToMainPivotCameraTransform() =>
        FBAPivotCameraTransform?.SetPose(pivotCameraTransform.Position, pivotCameraTransform.Rotation);

    public void updateFBAPivotCameraTransformToPivotCameraTransform() => PlaceInHead(0);

    /// <summary>Moves the eyes, gradually; zero brings them back.</summary>
    public void setExtraFollowTransformPositionOffsetFBA(Vector3 newOffset) => wantedExtraOffset = newOffset;

    public void setPivotCameraTransformParent(Transform newParent)
    {
        pivotCameraTransform.SetParent(newParent);
        if (!fullBodyAwarenessActive || FBAPivotCameraTransform == null) return;

        if (newParent != Transform) FBAPivotCameraTransform.SetParent(updateFBAPivotCameraTransformInsideHeadPositionActive ? newParent : pivotCameraTransform);
        else if (updateFBAPivotCameraTransformInsideHeadPositionActive) HangOnHead();
        else FBAPivotCameraTransform.SetParent(playerCameraTransform);
    }

    public override void setPivotCameraTransformOriginalParent() => setPivotCameraTransformParent(Transform);

    public override void setPivotCameraTransformParentCurrentTransformToFollow()
    {
        if (currentState.transformToFollow != null) setPivotCameraTransformParent(currentState.transformToFollow);
    }

    /// <summary>Hangs the camera on the head for so many seconds, so that it takes part in what the body does.</summary>
    public void setPivotCameraTransformParentCurrentTransformToFollowWithDuration(float duration)
    {
        if (!UsesFullBody) return;

        stopPivotCameraTransformParentCurrentTransformToFollowWithDurationCoroutine();
        if (fullBodyAwarenessActive && !dead) StartRoutine(ref hangsOnHead, Steps());

        IEnumerator<Wait> Steps()
        {
            pivotCameraTransformParentCurrentTransformToFollowWithDurationActive = true;
            setPivotCameraTransformParentCurrentTransformToFollow();
            yield return Wait.Seconds(duration);
            LeaveHead();
        }
    }

    public void stopPivotCameraTransformParentCurrentTransformToFollowWithDurationCoroutine()
    {
        StopRoutine(ref hangsOnHead);
        if (pivotCameraTransformParentCurrentTransformToFollowWithDurationActive) LeaveHead();
    }

    /// <summary>Eases what the pivot took over from a bone, but for its pitch, back to nothing.</summary>
    public override void resetPivotCameraTransformLocalRotation()
    {
        var angles = pivotCameraTransform.LocalAngles;
        if (MathF.Abs(Maths.AngleBetween(0, angles.Y)) < .5f && MathF.Abs(Maths.AngleBetween(0, angles.Z)) < .5f) return;

        lookAngle.Y = Maths.AngleBetween(0, angles.X);
        (twist, twistLeft) = (pivotCameraTransform.LocalRotation, 1);
    }

    public void checkGetUpStateFromDeathOnFBA()
    {
        if (!fullBodyAwarenessActive) return;

        LeaveHead();
        // wherever the head lay, its owner gets up looking ahead
        resetVerticalCameraRotationActive = true;
    }

    public Collider getHeadColliderOnFBA() => headColliderOnFBA;
    public void setUseHeadColliderOnFBAState(bool state) => useHeadColliderOnFBA = state;
    public void setUseHeadColliderOnThirdPersonState(bool state) => useHeadColliderOnThirdPerson = state;

    public override void setHeadColliderStateOnFBA(bool state)
    {
        if (headColliderOnFBA == null || !useHeadColliderOnFBA && !useHeadColliderOnThirdPerson) return;
        if (fullBodyAwarenessActive && !fullBodyAwarenessEnabled && !useHeadColliderOnThirdPerson) return;

        headColliderOnFBA.Enabled = state && !usingGenericModelActive;
    }

    /// <summary>Decides by the view, whatever the flag says.</summary>
    public override void checkActivateOrDeactivateHeadColliderOnFBA(bool state)
    {
        bool wanted = fullBodyAwarenessActive ? fullBodyAwarenessEnabled && (useHeadColliderOnFBA || useHeadColliderOnThirdPerson)
            : useHeadColliderOnThirdPerson;
        if (wanted == headColliderOnFBAActive) return;

        headColliderOnFBAActive = wanted;
        (wanted ? eventToActivateHeadColliderOnFBA : eventToDeactivateHeadColliderOnFBA).Call();
    }

    public void setHeadColliderRadiusOnFBA(float newValue)
    {
        if (headColliderOnFBA is not SphereCollider ball || !useHeadColliderOnFBA && !useHeadColliderOnThirdPerson) return;

        if (headColliderRadius == 0) headColliderRadius = ball.Radius;
        ball.Radius = newValue;
    }

    public void setOriginalHeadColliderRadiusOnFBA()
    {
        if (headColliderRadius > 0) setHeadColliderRadiusOnFBA(headColliderRadius);
    }

    void HangOnHead()
    {
        resetCurrentCameraStateAtOnce();
        FBAPivotCameraTransform.SetParent(currentState.transformToFollow != null ? currentState.transformToFollow : pivotCameraTransform);
        FBAPivotCameraTransform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
    }

    /// <summary>The eyes go with the head, which is no place to look out of from its middle.</summary>
    void DieInHead()
    {
        // a time that was set before would end with a look from above the fallen body
        StopRoutine(ref hangsOnHead);
        pivotCameraTransformParentCurrentTransformToFollowWithDurationActive = false;
        setPivotCameraTransformParentCurrentTransformToFollow();
        pivotCameraTransform.LocalPosition = currentState.useFollowTransformPositionOffset ? currentState.followTransformPositionOffset : Vector3.Zero;
    }

    void LeaveHead()
    {
        pivotCameraTransformParentCurrentTransformToFollowWithDurationActive = false;
        setPivotCameraTransformOriginalParent();
        resetPivotCameraTransformLocalRotation();
    }

    /// <summary>Brings the pivot to the eyes, and the camera with it.</summary>
    void PlaceInHead(float seconds)
    {
        if (!followsHead || !fullBodyAwarenessActive || dead || usedByAI || !isCameraTypeFree()
            || !cameraCanBeUsed && !updatePivotTransformPositionOnFBAIfCameraCantBeUsedActive) return;

        // somebody else has hung it elsewhere and moves it
        bool isOurs = pivotCameraTransform.Parent == playerCameraTransform;
        if (isOurs && currentState is { followTransformPosition: true, transformToFollow: { } head }) pivotCameraTransform.Position = Eyes(head, seconds);
        if (FBAPivotCameraTransform == null) return;

        if (!updateFBAPivotCameraTransformInsideHeadPositionActive) updateFBAPivotCameraTransformValuesToMainPivotCameraTransform();
        else FBAPivotCameraTransform.LocalAngles = FBAPivotCameraTransform.LocalAngles with { Z = pivotCameraTransform.LocalAngles.Z };
    }

    Vector3 Eyes(Transform head, float seconds)
    {
        extraOffset = Vector3.Lerp(extraOffset, wantedExtraOffset, Maths.Approach(10, seconds));
        var place = head.Position + head.ToWorldDirection(extraOffset);
        if (currentState.useFollowTransformPositionOffset) place += head.ToWorldDirection(currentState.followTransformPositionOffset);

        var body = playerCameraTransform;
        var now = body.ToLocalPoint(place);
        // a gun hangs on the view, and hands that dive or fall with the body have to reach it
        float late = weaponsManager is { carryingWeaponInThirdPerson: true } ? MathF.Max(Vector3.Distance(softEyes ?? now, now) - EyesLate, 0) : 0;
        float haste = 1 + late * EyesHurry;
        Vector3 share = new(Maths.Approach(EyesFollowHead * haste, seconds)) { X = Maths.Approach(EyesSway * haste, seconds) };
        eyes = Vector3.Lerp(eyes ?? now, now, share);
        softEyes = Vector3.Lerp(softEyes ?? now, eyes.Value, share);
        var wanted = softEyes.Value + HeadAside(seconds);

        // the body keeps clear of walls, but a head leans out of it, and may be higher up than a body that has just ducked
        Vector3 chest = Vector3.Up * MathF.Min(pivotCameraCollisionHeightOffset, wanted.Y);
        wanted.Y = chest.Y + FreeWay(body, chest, Vector3.Up * (wanted.Y - chest.Y));
        var neck = Vector3.Up * wanted.Y;
        var ahead = wanted - neck;
        return body.ToWorldPoint(neck + ahead.Normalized * FreeWay(body, neck, ahead));
    }

    float FreeWay(Transform from, Vector3 start, Vector3 way)
    {
        if (way == Vector3.Zero) return 0;

        IsBlocked(from.ToWorldPoint(start), from.ToWorldDirection(way), way.Length(), false, out float free);
        return free;
    }
}
