/*
 * Marks the chosen target with an icon and an outline, and calls local events and events on the
 * target itself. ShowLock runs whenever a lock has been set or let go, and MoveIcon whenever the
 * view follows the target. outlinedTarget and toldTarget remember who was marked and told, so that
 * the end reaches the same one as the start.
 */
namespace Qorvel;

/// <summary>How the target shows that it is one, and who is told.</summary>
public partial class playerCamera
{
    public bool useLookTargetIcon;
    public SceneObject lookAtTargetIcon, lookAtTargetRegularIconGameObject, lookAtTargetIconWhenNotAiming;
    public bool useObjectToGrabFoundShader;
    public Shader objectToGrabFoundShader;
    public float shaderOutlineWidth;
    public Color shaderOutlineColor;

    public bool useEventsOnLockOn;
    public EventList eventOnLockOnStart = new(), eventOnLockOnEnd = new();
    /// <summary>Names of events that are called on the target.</summary>
    public bool useRemoteEventsOnLockOn;
    public List<string> remoteEventOnLockOnStart = [], remoteEventOnLockOnEnd = [];

    bool originalUseLookTargetIconValue;
    outlineObjectSystem outlinedTarget;
    /// <summary>
    /// Who got the start events and is still owed the end events.
    /// </summary>
    Transform toldTarget;

    public void setUseLookTargetIconState(bool state) => useLookTargetIcon = state;
    public void setOriginalUseLookTargetIconValue() => useLookTargetIcon = originalUseLookTargetIconValue;

    public void checkEventOnLockedOnStart()
    {
        if (useEventsOnLockOn) eventOnLockOnStart.Call();
    }

    public void checkEventOnLockOnEnd()
    {
        if (useEventsOnLockOn) eventOnLockOnEnd.Call();
    }

    /// <summary>Draws a line around the target; null for nobody.</summary>
    public void checkTargetToLookShader(Transform target)
    {
        if (!useObjectToGrabFoundShader) return;

        var next = target == null ? null : target.SceneObject.GetBelow<outlineObjectSystem>();
        // A target without an outline gives null here, which still takes the line from the one
        // before.
        if (next == outlinedTarget) return;

        if (outlinedTarget != null) outlinedTarget.setOutlineState(false, null, 0, Color.White, playerControllerManager);
        outlinedTarget = next;
        if (next != null) next.setOutlineState(true, objectToGrabFoundShader, shaderOutlineWidth, shaderOutlineColor, playerControllerManager);
    }

    /// <summary>
    /// Tells one target once, however often it is called. When the target changes,
    /// checkRemoveEventOnLockOnEnd has to come first, or the old one is overwritten and never hears
    /// of its end.
    /// </summary>
    public void checkRemoveEventOnLockedOnStart(Transform target)
    {
        if (!useRemoteEventsOnLockOn || target == null || target == toldTarget) return;

        toldTarget = target;
        Tell(remoteEventOnLockOnStart);
    }

    public void checkRemoveEventOnLockOnEnd()
    {
        if (useRemoteEventsOnLockOn && toldTarget != null) Tell(remoteEventOnLockOnEnd);
        // Forgotten even with the events switched off, so that the same target can be told again
        // at the next lock.
        toldTarget = null;
    }

    void Tell(List<string> names)
    {
        if (toldTarget.SceneObject.Get<remoteEventSystem>() is not { } events) return;

        foreach (string name in names) events.callRemoteEvent(name);
    }

    void ShowLock()
    {
        if (!lookingAtTarget)
        {
            (useMaxDistanceToCameraCenter, maxDistanceToCameraCenter) = (originalUsemaxDistanceToCameraCenterValue, originalMaxDistanceToCameraCenterValue);
            checkTargetToLookShader(null);
            checkRemoveEventOnLockOnEnd();
        }
        if (useLookTargetIcon)
        {
            lookAtTargetIcon?.Active = lookingAtTarget && targetToLook != null;
            lookAtTargetRegularIconGameObject?.Active = !activateIconWhenNotAiming;
            lookAtTargetIconWhenNotAiming?.Active = activateIconWhenNotAiming;
        }
        // Holds for one call: whoever wants that icon sets the flag again before each ShowLock.
        activateIconWhenNotAiming = false;
    }

    void MoveIcon()
    {
        if (!useLookTargetIcon || lookAtTargetIcon == null) return;

        // a point has the cursor
        lookAtTargetIcon.Active = targetToLook != null;
        // Off the screen the icon stays where it was last, still active.
        if (!IsOnScreen(lookTargetPosition)) return;

        if (usingScreenSpaceCamera && lookAtTargetIcon.Get<Pane>() is { } pane) pane.AnchoredPosition = getIconPosition(lookTargetPosition);
        else lookAtTargetIcon.Transform.Position = new(OnScreen(lookTargetPosition), 0);
    }
}
