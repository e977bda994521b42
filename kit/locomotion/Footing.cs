namespace Qorvel;

/// <summary>Keeps both feet where there is something to stand on, however the body turns above them.</summary>
public class Footing : OnAnimatorIKComponent
{
    /// <summary>Answers where a foot's ankle is, and how the foot is turned.</summary>
    public delegate (Vector3 Position, Quaternion Rotation) Finding(LimbGoal foot);

    public Animator animator;
    public IKSystem IKManager;

    /// <summary>Seconds in which the feet are taken and given back.</summary>
    const float Takes = .18f;

    readonly (Vector3 Position, Quaternion Rotation)[] last = new (Vector3, Quaternion)[2];
    Finding place;
    float weight;
    bool holds;

    public void Take(Finding finding)
    {
        (place, holds) = (finding, true);
        IKManager?.setTemporalOnAnimatorIKComponent(this, true);
    }

    public void LetGo() => holds = false;

    public override void updateOnAnimatorIKState()
    {
        weight = Maths.MoveTowards(weight, holds ? 1 : 0, Time.FrameTime / Takes);
        if (place is null || weight == 0 && !holds)
        {
            IKManager?.removeThisTemporalOnAnimatorIKComponentIfIsCurrent(this);
            return;
        }
        float eased = Maths.SmoothStep(weight);
        for (var foot = LimbGoal.LeftFoot; foot <= LimbGoal.RightFoot; foot++)
        {
            // what they have left may be gone
            if (holds) last[(int)foot] = place(foot);
            var (position, rotation) = last[(int)foot];
            animator.SetIkPositionWeight(foot, eased);
            animator.SetIkRotationWeight(foot, eased);
            animator.SetIkPosition(foot, position);
            animator.SetIkRotation(foot, rotation);
        }
    }
}
