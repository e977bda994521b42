/*
 * Lets the player turn and shift the held thing, mostly by changing what Pull works from. In free
 * holding holdDistance counts from the eyes; in fixed position it counts from
 * fixedGrabedTransform, starts at 0 and turns negative when the thing comes nearer. ComeNear moves
 * that transform back over several frames, and zooming stops it first because both write
 * holdDistance.
 */
namespace Qorvel;

/// <summary>Turning what is held, and moving it nearer or farther.</summary>
public partial class grabObjects
{
    /// <summary>What counts as being there.</summary>
    const float Near = .01f, NearestHold = .001f;

    public bool objectCanBeRotated;
    /// <summary>How far it turns with the look.</summary>
    public float rotateSpeed;
    public bool canUseZoomWhileGrabbed;
    /// <summary>The mouse wheel moves the thing, not the camera.</summary>
    public bool pauseCameraMouseWheelWhileObjectGrabbed;
    /// <summary>Metres a second.</summary>
    public float zoomSpeed;
    public float maxZoomDistance, minZoomDistance;
    /// <summary>The nearest for what stays where it was taken.</summary>
    public float closestHoldDistanceInFixedPosition;

    /// <summary>
    /// While set, Pull doesn't turn the thing to the camera, which would undo the player's turning.
    /// </summary>
    [RunTime] public bool rotatingObject;

    Routine setFixedGrabbedTransformCoroutine;

    public bool isPauseCameraMouseWheelWhileObjectGrabbedActive() => pauseCameraMouseWheelWhileObjectGrabbed;

    public void inputSetRotateObjectState(bool rotationEnabled)
    {
        bool mayTurn = !grabObjectsInputPaused && canUseInput() && objectCanBeRotated && objectHeld != null && !usingDoor && !carryingPhysicalObject;
        // Starting needs all the conditions, ending only a turn under way; otherwise a pause in
        // the middle would keep the Turning claim.
        if (rotationEnabled ? !mayTurn : !rotatingObject) return;

        playerCameraManager?.Claims.Set(this, Claim.Turning, rotationEnabled);
        rotatingObject = rotationEnabled;
    }

    public void inputZoomObject(bool zoomIn)
    {
        if (CanZoom()) changeGrabbedZoom(zoomIn ? 1 : -1);
    }

    public void inputResetFixedGrabedTransformPosition()
    {
        if (CanZoom()) resetFixedGrabedTransformPosition();
    }

    /// <param name="zoomType">1 for farther, -1 for nearer.</param>
    public void changeGrabbedZoom(int zoomType)
    {
        stopResetFixedGrabedTransformPositionCoroutine();
        // Any zoomType below 1 brings it nearer, 0 too. At zoomSpeed 2 and a frame of .02 seconds
        // the step is .04.
        holdDistance += Time.FrameTime * (zoomType >= 1 ? zoomSpeed : -zoomSpeed);
        if (!grabInFixedPosition)
        {
            holdDistance = MathF.Max(MathF.Min(holdDistance, maxZoomDistance), minZoomDistance);
            return;
        }
        holdDistance = MathF.Min(holdDistance, currentMaxDistanceHeld);
        // Taken 5 metres away with a hold of 3, currentMaxDistanceHeld is 8. If
        // closestHoldDistanceInFixedPosition is 1, nearest is 3 - 8 + 1 = -4, which leaves the
        // thing 1 metre from the eyes.
        float nearest = orignalHoldDistance - currentMaxDistanceHeld + closestHoldDistanceInFixedPosition;
        if (holdDistance < 0) holdDistance = MathF.Max(holdDistance, nearest);
    }

    /// <summary>Brings what was taken from afar to where things are held.</summary>
    public void resetFixedGrabedTransformPosition()
    {
        if (grabInFixedPosition) StartRoutine(ref setFixedGrabbedTransformCoroutine, ComeNear());
    }

    public void stopResetFixedGrabedTransformPositionCoroutine() => StopRoutine(ref setFixedGrabbedTransformCoroutine);

    bool CanZoom() => !grabObjectsInputPaused && canUseInput() && objectHeld != null && regularObject && canUseZoomWhileGrabbed;

    void TurnByInput()
    {
        if (objectHeld == null || playerInput == null) return;

        var look = playerInput.getPlayerMouseAxis() * (rotateSpeed * Maths.Radians);
        // Around the camera's axes, so the thing follows the look however it is turned itself.
        objectHeld.Transform.Turn(mainCameraTransform.Up, -look.X);
        objectHeld.Transform.Turn(mainCameraTransform.Right, look.Y);
    }

    IEnumerator<Wait> ComeNear()
    {
        var goal = new Vector3(0, 0, orignalHoldDistance + currentGrabExtraDistance);
        // 6 metres at zoomSpeed 3 give about 2 seconds; with no speed the loop is skipped and the
        // transform jumps to its goal.
        float seconds = zoomSpeed > 0 ? Vector3.Distance(fixedGrabedTransform.Position, mainCameraTransform.ToWorldPoint(goal)) / zoomSpeed : 0;
        float passed = 0;
        while (passed < seconds && Vector3.Distance(fixedGrabedTransform.LocalPosition, goal) > Near)
        {
            passed += Time.FrameTime;
            fixedGrabedTransform.LocalPosition = Vector3.Blend(fixedGrabedTransform.LocalPosition, goal, passed / seconds);
            yield return Wait.Frame;
        }
        fixedGrabedTransform.LocalPosition = goal;
        // What zooming added goes back to 0. With 0 seconds the step of 1 ends this after one pass
        // and avoids dividing by zero.
        for (float share = 0; share < 1 && MathF.Abs(holdDistance) > NearestHold; share += seconds > 0 ? Time.FrameTime / seconds : 1)
        {
            holdDistance = Maths.Lerp(holdDistance, 0, share);
            yield return Wait.Frame;
        }
        holdDistance = 0;
    }
}
