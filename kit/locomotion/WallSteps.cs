namespace Qorvel;

/// <summary>Sets the steps of a run onto a wall beside the body, which leans away from it: as far ahead and as high off it as off the ground.</summary>
/// <remarks>Whoever carries the body says in each physics step where the wall is.</remarks>
public class WallSteps : OnAnimatorIKComponent
{
    public Animator animator;
    public IKSystem IKManager;
    /// <summary>Has them heard.</summary>
    public footStepManager steps;
    /// <summary>Metres above the body's place at which the foot beside the wall meets it, and by which the other one comes lower.</summary>
    public float high = .5f, lower = .16f;
    /// <summary>Where a foot has touched the wall.</summary>
    public EventList<Vector3> eventOnStep = new();

    /// <summary>The hand beside the wall feels it, where his own eyes see that.</summary>
    [RunTime] public bool brushes;

    /// <summary>Metres above the body's place and ahead of it where that hand is, and from the wrist to the fingers that touch.</summary>
    const float HandHigh = 1.4f, HandAhead = .68f, Palm = .085f;
    /// <summary>Seconds in which the feet are taken and given back.</summary>
    const float Takes = .14f;
    /// <summary>From the sole to the ankle, and off the wall at which a foot counts as set down.</summary>
    const float Ankle = .085f, Down = .035f;
    /// <summary>Shares: how far a foot is lifted off a wall, of what it would be off the ground; and how far its sole looks up.</summary>
    const float Lifts = .8f, Tilts = .5f;

    Hit wall;
    Vector3 away, along;
    float weight, felt;
    bool touches;
    readonly bool[] isDown = new bool[2];

    public void Touch(Hit wall, Vector3 away, Vector3 along)
    {
        this.wall = wall;
        this.away = away;
        this.along = along;
        if (touches) return;

        touches = true;
        IKManager?.setTemporalOnAnimatorIKComponent(this, true);
    }

    public void LetGo() => touches = false;

    public override void updateOnAnimatorIKState()
    {
        weight = Maths.MoveTowards(weight, touches ? 1 : 0, Time.FrameTime / Takes);
        if (weight == 0 && !touches) IKManager?.removeThisTemporalOnAnimatorIKComponentIfIsCurrent(this);
        else for (var foot = LimbGoal.LeftFoot; foot <= LimbGoal.RightFoot; foot++) Set(foot);
        felt = Maths.MoveTowards(felt, touches && brushes ? 1 : 0, Time.FrameTime / Takes);
        if (felt > 0) Brush(Vector3.Dot(away, animator.Transform.Right) < 0 ? LimbGoal.RightHand : LimbGoal.LeftHand);
    }

    void Brush(LimbGoal hand)
    {
        var up = animator.Transform.Up;
        var before = animator.Transform.Position + up * HandHigh + along * (HandAhead + MathF.Sin(Time.Now * 12) * .04f);
        var touched = before - away * Vector3.Dot(before - wall.Point, away);
        var fingers = (along + up * .6f).Normalized;
        float eased = Maths.SmoothStep(felt);
        animator.SetIkPositionWeight(hand, eased);
        animator.SetIkRotationWeight(hand, eased);
        animator.SetIkPosition(hand, touched - fingers * Palm + away * .03f);
        animator.SetIkRotation(hand, Quaternion.Look(fingers, away));
        animator.SetIkHintPositionWeight((LimbHint)hand, eased);
        animator.SetIkHintPosition((LimbHint)hand, touched - up * .5f - along * .2f + away * .2f);
    }

    void Set(LimbGoal foot)
    {
        var body = animator.Root != null ? animator.Root : animator.Transform;
        Vector3 up = animator.Transform.Up, step = body.ToLocalPoint(animator.GetIkPosition(foot));
        // the wall is on his right if what leads away from it points to the left
        bool isInner = Vector3.Dot(away, animator.Transform.Right) < 0 == (foot == LimbGoal.RightFoot);
        float off = MathF.Max(0, step.Y - Ankle) * Lifts, eased = Maths.SmoothStep(weight);
        var place = wall.Point.OnPlane(up) + animator.Transform.Position.Along(up) + up * (isInner ? high : high - lower)
            + along * (Vector3.Dot(animator.Transform.Position - wall.Point, along) + step.Z) + away * (Ankle + off);
        var turn = Quaternion.Look(along, (away + up * Tilts).Normalized) * (body.Rotation.Inverted * animator.GetIkRotation(foot));

        animator.SetIkPositionWeight(foot, eased);
        animator.SetIkRotationWeight(foot, eased);
        animator.SetIkPosition(foot, place);
        animator.SetIkRotation(foot, turn);
        animator.SetIkHintPositionWeight((LimbHint)foot, eased * .6f);
        animator.SetIkHintPosition((LimbHint)foot, place + along * .7f + up * .5f + away * .35f);

        bool wasDown = isDown[(int)foot];
        isDown[(int)foot] = touches && off < Down * Lifts;
        if (!isDown[(int)foot] || wasDown) return;

        (foot == LimbGoal.LeftFoot ? steps?.leftFootStep : steps?.rightFootStep)?.StepOn(wall.SceneObject);
        eventOnStep.Call(place - away * Ankle);
    }
}
