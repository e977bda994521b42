/*
 * Makes movement jerky by storing the local poses of the animator's bones and writing them back
 * after the animation, with a fresh set numberOfFrames times a second. In its other mode it leaves
 * the bones alone and sets the player's animation speed to 0. A timed pause starts either mode
 * from a routine, and End undoes it, whether time ran out, a new pause begins or the component is
 * disabled.
 */
namespace Qorvel;

/// <summary>Has a body move in jerks, as in an old film, or stand still for a moment.</summary>
public class pauseAnimationSystem : Behaviour
{
    public bool pauseAnimationEnabled = true;
    /// <summary>Poses per second.</summary>
    public int numberOfFrames = 1;
    /// <summary>It stops instead.</summary>
    public bool pauseAnimatorStateInsteadOfReduceFrames;
    public playerController mainPlayerController;
    public Animator animator;

    [RunTime] public bool pauseAnimationActive;

    readonly List<(Transform Bone, Vector3 Position, Quaternion Rotation)> held = [];
    float updateTime;
    Routine pauseCoroutine;

    protected override void OnDisable()
    {
        if (pauseCoroutine is not null) End();
    }

    protected override void OnAfterFrame()
    {
        animator ??= GetBelow<Animator>();
        if (!pauseAnimationActive || animator == null) return;

        // With 4 poses per second, a pose is held for .25 seconds; 0 or less counts as 1. An empty
        // list forces a new pose whatever the time.
        if (held.Count == 0 || Time.Now > updateTime + 1f / Math.Max(1, numberOfFrames))
        {
            updateTime = Time.Now;
            held.Clear();
            foreach (var bone in animator.Bones)
                if (bone != null) held.Add((bone, bone.LocalPosition, bone.LocalRotation));
        }
        foreach (var (bone, position, rotation) in held) bone.SetLocalPose(position, rotation);
    }

    public void setPauseAnimationActiveState(bool state)
    {
        pauseAnimationActive = state && pauseAnimationEnabled;
        // Drops the old pose, so that the next activation doesn't throw the body back into it.
        held.Clear();
    }

    public void activatPauseAnimationXSeconds(float newDuration)
    {
        if (!pauseAnimationEnabled) return;

        // The earlier pause must be undone first, or Pause would find its speed override still on
        // and take it for somebody else's.
        if (pauseCoroutine is not null) End();
        StartRoutine(ref pauseCoroutine, Pause(newDuration));
    }

    public void setNumberOfFrames(int newValue) => numberOfFrames = newValue;

    IEnumerator<Wait> Pause(float seconds)
    {
        // somebody else may have given him another pace
        if (!pauseAnimatorStateInsteadOfReduceFrames) setPauseAnimationActiveState(true);
        else if (mainPlayerController is { overrideAnimationSpeedActive: false } who)
        {
            who.setOverrideAnimationSpeedActiveState(true);
            who.setReducedVelocity(0);
        }
        yield return Wait.Seconds(seconds);
        End();
    }

    void End()
    {
        StopRoutine(ref pauseCoroutine);
        if (!pauseAnimatorStateInsteadOfReduceFrames) setPauseAnimationActiveState(false);
        else if (mainPlayerController is { overrideAnimationSpeedActive: true, animSpeedMultiplier: 0 } who
            && !who.isAnimSpeedMultiplierChangedDuringXTimeActive())
        {
            who.setOverrideAnimationSpeedActiveState(false);
            who.setReducedVelocity(1);
        }
    }
}
