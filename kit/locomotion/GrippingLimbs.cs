using Qorvel.Audio;

namespace Qorvel;

/// <summary>
/// Hands and feet on a surface: each stays on its hold until the body has left it behind, and then reaches for the next one,
/// one hand and one foot at a time.
/// </summary>
/// <remarks>
/// Whoever carries the body gives them a way to find holds with <see cref="Take"/>, tells them his speed, and lets go of them gently
/// with <see cref="LetGo"/>. What moves on a line is better served by <see cref="HandOverHand"/>.
/// </remarks>
public class GrippingLimbs : OnAnimatorIKComponent
{
    /// <param name="Point">Where the surface is touched.</param>
    /// <param name="Position">Of the wrist or the ankle.</param>
    /// <param name="On">Takes the limb along when it moves.</param>
    public readonly record struct Hold(Vector3 Point, Vector3 Position, Quaternion Rotation, Transform On);

    /// <summary>Answers a hold near a place, or null where there is none.</summary>
    public delegate Hold? Finding(LimbGoal limb, Vector3 near);

    public Animator animator;
    public IKSystem IKManager;
    /// <summary>Heard when a hand or a foot finds hold; any of them.</summary>
    public List<AudioElement> holdSounds = [];
    public float loudness = .6f;
    /// <summary>Metres by which a limb falls behind before it moves, and by which it then reaches ahead.</summary>
    public float reach = .26f;
    /// <summary>Where the right ones are at ease, seen from between his feet; the left ones are opposite.</summary>
    public Vector3 handAtEase = new(.21f, 1.6f, .3f), footAtEase = new(.17f, .32f, .3f);

    /// <summary>Seconds for which his arms can hold all of him; for ever when 0.</summary>
    public float armsLast;

    /// <summary>Metres a second by which the body moves over the surface.</summary>
    [RunTime] public Vector3 speed;
    /// <summary>They dangle, and the hands hold all of him.</summary>
    [RunTime] public bool feetAreLoose;
    /// <summary>They slide over the surface with him, instead of going from hold to hold.</summary>
    [RunTime] public bool drag;
    /// <summary>They stay where they are.</summary>
    [RunTime] public bool stay;

    /// <summary>Seconds in which a limb is taken and given back, and after which one that found nothing looks again.</summary>
    const float Takes = .16f, LooksAgain = .15f;
    /// <summary>Metres by which a limb swings out between two holds.</summary>
    const float Swing = .1f;
    /// <summary>Seconds from one scrape to the next while they slide.</summary>
    const float Scrapes = .11f;

    sealed class Limb
    {
        public Hold From, To;
        public float Share = 1, Lasts = .2f, Weight, LooksAt;
        public bool Holds;
    }

    readonly Limb[] limbs = [new(), new(), new(), new()];
    Finding find;
    Vector3 hand;
    float lean, scrapesAt;

    public bool IsHolding { get; private set; }

    /// <summary>How much of their strength his arms have used up, and when that was.</summary>
    float tired, tiredAt;

    float Tired => MathF.Max(0, tired - (Time.Now - tiredAt) / MathF.Max(armsLast, 1) * 3);
    /// <summary>His hands tremble, and he breathes hard.</summary>
    public bool IsTired => Tired > .55f;
    /// <summary>They have given in, and can't hold him yet.</summary>
    public bool IsSpent => Tired > .7f;

    /// <param name="strain">1 when they hold all of him, below 0 when they rest.</param>
    /// <returns>Whether they give in.</returns>
    public bool Tire(float strain, float seconds)
    {
        if (armsLast <= 0) return false;

        (tired, tiredAt) = (Math.Clamp(tired + strain * seconds / armsLast, 0, 1), Time.Now);
        return tired == 1;
    }

    /// <summary>Above his feet, where his hands are at ease; as usual when 0.</summary>
    public float HandsHigh
    {
        set => hand = value > 0 ? handAtEase with { Y = value } : handAtEase;
    }

    /// <summary>-1 when the left hand is highest, 1 when the right one is: how the body leans.</summary>
    public float Lean => lean;

    /// <summary>One hand holds him alone, so he can't pull.</summary>
    public bool IsReaching => limbs[2].Share < 1 || limbs[3].Share < 1;

    /// <summary>Both hands have found hold.</summary>
    public bool HasHands => limbs[2].Holds && limbs[3].Holds;
    public bool HasFeet => !feetAreLoose && (limbs[0].Holds || limbs[1].Holds);

    /// <param name="place">Where his feet will be, and how he is turned by then.</param>
    /// <param name="handsHigh">Above his feet; where they are at ease when 0.</param>
    /// <param name="closes">Round something thin.</param>
    public void Take(Finding finding, Vector3 place, Quaternion turn, float handsHigh = 0, bool closes = false)
    {
        (HandsHigh, tired) = (handsHigh, Tired);
        tiredAt = Time.Now;
        find = finding;
        if (animator is null) return;

        IsHolding = true;
        speed = default;
        feetAreLoose = drag = stay = false;
        IKManager?.setTemporalOnAnimatorIKComponent(this, true);
        CloseHands(closes ? 2 : 0);
        for (var goal = LimbGoal.LeftFoot; goal <= LimbGoal.RightHand; goal++)
        {
            // a hand and the other side's foot are ahead
            float ahead = goal is LimbGoal.RightHand or LimbGoal.LeftFoot ? .5f : -.5f;
            var limb = limbs[(int)goal];
            limb.Holds = false;
            GoFor(goal, AtEase(goal, place, turn) + turn.Up * (ahead * reach), .22f);
        }
    }

    public void LetGo()
    {
        if (!IsHolding) return;

        IsHolding = false;
        CloseHands(0);
    }

    /// <summary>Reaches for the hold nearest to there now, whatever it holds.</summary>
    public bool GoFor(LimbGoal goal, Vector3 near, float seconds)
    {
        var limb = limbs[(int)goal];
        if (find?.Invoke(goal, near) is not { } hold)
        {
            limb.Holds = false;
            limb.Share = 1;
            limb.LooksAt = Time.Now + LooksAgain;
            return false;
        }
        var last = limb.Weight > .05f ? Now(limb) : hold with { Position = animator.GetIkPosition(goal), Rotation = animator.GetIkRotation(goal) };
        (limb.From, limb.To) = (Kept(last with { On = hold.On }), Kept(hold));
        limb.Share = 0;
        limb.Lasts = seconds;
        limb.Holds = true;
        return true;
    }

    /// <summary>Both hands lie on an edge while the body goes over it, and the feet push.</summary>
    public void PushOff(Vector3 edge)
    {
        if (animator is null) return;

        stay = feetAreLoose = true;
        foreach (var hand in (ReadOnlySpan<LimbGoal>)[LimbGoal.LeftHand, LimbGoal.RightHand])
            GoFor(hand, edge + animator.Transform.Right * (Side(hand) * .24f), .16f);
    }

    public override void updateOnAnimatorIKState()
    {
        if (IsHolding && !stay)
        {
            Move(LimbGoal.LeftFoot, LimbGoal.RightFoot);
            Move(LimbGoal.LeftHand, LimbGoal.RightHand);
        }
        float weight = 0;
        for (var goal = LimbGoal.LeftFoot; goal <= LimbGoal.RightHand; goal++) weight += Place(goal);
        if (!IsHolding && weight == 0) IKManager?.removeThisTemporalOnAnimatorIKComponentIfIsCurrent(this);

        float higher = HasHands ? Vector3.Dot(Now(limbs[3]).Point - Now(limbs[2]).Point, animator.Transform.Up) / reach : 0;
        lean = Maths.Lerp(lean, Math.Clamp(higher, -1, 1), Maths.Approach(9, Time.FrameTime));
    }

    /// <summary>Of two limbs, the one that has fallen behind.</summary>
    void Move(LimbGoal left, LimbGoal right)
    {
        if (drag)
        {
            foreach (var goal in (ReadOnlySpan<LimbGoal>)[left, right])
                if (find(goal, AtEase(goal)) is { } hold)
                {
                    limbs[(int)goal].To = Kept(hold);
                    limbs[(int)goal].Share = 1;
                    limbs[(int)goal].Holds = true;
                }
            if (Time.Now < scrapesAt) return;

            scrapesAt = Time.Now + Scrapes;
            Sound();
            return;
        }
        if (limbs[(int)left].Share < 1 || limbs[(int)right].Share < 1) return;

        float leftBehind = Behind(left), rightBehind = Behind(right), pace = speed.Length();
        if (MathF.Max(leftBehind, rightBehind) < reach) return;

        var next = leftBehind > rightBehind ? left : right;
        float seconds = Math.Clamp(reach / MathF.Max(pace, .1f) * .85f, .13f, .3f);
        var place = AtEase(next) + speed * seconds;
        // the farthest one first, then what is nearer
        if (!GoFor(next, place + speed.Normalized * (reach * .85f * MathF.Min(1, pace / .4f)), seconds)) GoFor(next, place, seconds);
    }

    float Behind(LimbGoal goal)
    {
        var limb = limbs[(int)goal];
        if (feetAreLoose && goal < LimbGoal.LeftHand) return 0;
        if (!limb.Holds) return Time.Now < limb.LooksAt ? 0 : reach * 1.5f;

        return (AtEase(goal) - Now(limb).Point).OnPlane(animator.Transform.Forward).Length();
    }

    float Place(LimbGoal goal)
    {
        var limb = limbs[(int)goal];
        bool wanted = IsHolding && limb.Holds && !(feetAreLoose && goal < LimbGoal.LeftHand);
        limb.Weight = Maths.MoveTowards(limb.Weight, wanted ? 1 : 0, Time.FrameTime / Takes);
        if (limb.Share < 1)
        {
            limb.Share = MathF.Min(1, limb.Share + Time.FrameTime / limb.Lasts);
            if (limb.Share == 1 && wanted) Sound();
        }
        if (limb.Weight == 0) return 0;

        var hold = Now(limb);
        var body = animator.Transform;
        if (goal >= LimbGoal.LeftHand && IsTired)
        {
            float shakes = (Tired - .55f) * .03f, at = Time.Now * 61 + (float)goal;
            hold = hold with { Position = hold.Position + body.Right * (shakes * MathF.Sin(at)) + body.Up * (shakes * MathF.Sin(at * 1.37f)) };
        }
        float eased = Maths.SmoothStep(limb.Weight), side = Side(goal);
        animator.SetIkPositionWeight(goal, eased);
        animator.SetIkRotationWeight(goal, eased);
        animator.SetIkPosition(goal, hold.Position);
        animator.SetIkRotation(goal, hold.Rotation);
        animator.SetIkHintPositionWeight((LimbHint)goal, eased * .8f);
        // elbows point down, knees outwards
        animator.SetIkHintPosition((LimbHint)goal, body.ToWorldPoint(
            (goal < LimbGoal.LeftHand ? new Vector3(side * .55f, .8f, .25f) : new(side * .6f, .95f, 0)) * animator.Skeleton.Size));
        return limb.Weight;
    }

    /// <summary>Where the limb is on its way from one hold to the next.</summary>
    Hold Now(Limb limb)
    {
        var to = InWorld(limb.To);
        if (limb.Share >= 1) return to;

        var from = InWorld(limb.From);
        float share = Maths.SmoothStep(limb.Share);
        return to with
        {
            Position = Vector3.Lerp(from.Position, to.Position, share) - animator.Transform.Forward * (Swing * MathF.Sin(share * MathF.PI)),
            Rotation = Quaternion.Slerp(from.Rotation, to.Rotation, share),
        };
    }

    static Hold Kept(Hold hold) => hold.On == null ? hold : hold with
    {
        Point = hold.On.ToLocalPoint(hold.Point), Position = hold.On.ToLocalPoint(hold.Position), Rotation = hold.On.Rotation.Inverted * hold.Rotation
    };

    static Hold InWorld(Hold kept) => kept.On == null ? kept : kept with
    {
        Point = kept.On.ToWorldPoint(kept.Point), Position = kept.On.ToWorldPoint(kept.Position), Rotation = kept.On.Rotation * kept.Rotation
    };

    protected static float Side(LimbGoal goal) => goal is LimbGoal.RightFoot or LimbGoal.RightHand ? 1 : -1;

    Vector3 AtEase(LimbGoal goal) => AtEase(goal, animator.Transform.Position, animator.Transform.Rotation);

    Vector3 AtEase(LimbGoal goal, Vector3 place, Quaternion turn)
    {
        var right = goal < LimbGoal.LeftHand ? footAtEase : hand;
        return place + Vector3.Transform(right with { X = right.X * Side(goal) } * animator.Skeleton.Size, turn);
    }

    void Sound()
    {
        if (holdSounds.Count > 0)
            AudioPlayer.PlayOneShot(Chance.Pick(holdSounds), SceneObject, loudness * Math.Clamp(.35f + speed.Length() / 3, .35f, 1));
    }

    void CloseHands(int how)
    {
        IKManager?.setGrabbingHandState(how, isRightHand: true);
        IKManager?.setGrabbingHandState(how, isRightHand: false);
    }
}
