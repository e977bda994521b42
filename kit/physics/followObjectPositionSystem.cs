/*
 * Copies the pose of a target onto mainTransform through updatePositionOnce, which the two
 * subclasses call at their own pace, one by frame and one by physics step. Both need
 * followObjectActive and a target that was there when OnStart ran.
 */
namespace Qorvel;

/// <summary>Stands where another object stands.</summary>
public abstract class objectFollower : Behaviour
{
    public bool followObjectActive = true;
    public Transform objectToFollow;
    public bool followPosition = true, followRotation = true;
    public Transform mainTransform;

    /// <summary>Somebody to follow was there from the beginning.</summary>
    protected bool objectToFollowLocated { get; private set; }

    protected override void OnStart()
    {
        mainTransform ??= Transform;
        objectToFollowLocated = objectToFollow != null;
    }

    /// <summary>
    /// Replaces the target for the repeated following only if one was set at the start; otherwise
    /// just updatePositionOnce makes use of it.
    /// </summary>
    public void setObjectToFollow(Transform newObject) => objectToFollow = newObject;
    public void setFollowObjectActiveState(bool state) => followObjectActive = state;
    public void setEnabledState(bool state) => Enabled = state;

    public void updatePositionOnce()
    {
        if (objectToFollow == null) return;

        // Repeated here because a caller may come before OnStart has filled it.
        mainTransform ??= Transform;
        // The half that isn't followed is written back with its present value.
        mainTransform.SetPose(followPosition ? objectToFollow.Position : mainTransform.Position,
            followRotation ? objectToFollow.Rotation : mainTransform.Rotation);
    }

    public void enabledStateAndUpdatePositionOnce()
    {
        Enabled = true;
        updatePositionOnce();
    }
}

/// <summary>In each frame.</summary>
public class followObjectPositionUpdateSystem : objectFollower
{
    protected override void OnFrame()
    {
        if (followObjectActive && objectToFollowLocated) updatePositionOnce();
    }
}

/// <summary>In each physics step.</summary>
public class followObjectPositionSystem : objectFollower
{
    /// <summary>Stops for good when the other one is gone.</summary>
    public bool checkIfObjectToFollowNull;
    public bool showDebugPrint;

    protected override void OnPhysicsStep()
    {
        if (!followObjectActive || !objectToFollowLocated) return;

        // Without this check a missing target only makes updatePositionOnce return, and following
        // goes on as soon as another is set.
        if (checkIfObjectToFollowNull && objectToFollow == null)
        {
            followObjectActive = false;
            return;
        }
        updatePositionOnce();
        Log.If(showDebugPrint, "Following target active");
    }
}
