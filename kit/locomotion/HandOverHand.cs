using Qorvel.Audio;

namespace Qorvel;

/// <summary>
/// Hands and feet that go from hold to hold while the body moves along something, and rest on their holds when it stops.
/// </summary>
/// <remarks>
/// Whoever carries the body sets <see cref="way"/> in each physics step, and <see cref="place"/> to where a limb finds hold.
/// It is given the limbs with <see cref="Take"/>, and lets go of them gently with <see cref="LetGo"/>.
/// </remarks>
public class HandOverHand : OnAnimatorIKComponent
{
    /// <summary>A hold for a hand or a foot: where the wrist or the ankle is, and how it is turned.</summary>
    /// <param name="Joint">Where the elbow or the knee points to.</param>
    public readonly record struct Hold(Vector3 Position, Quaternion Rotation, Vector3 Joint);

    /// <summary>Answers the hold that lies nearest to so many metres of the way.</summary>
    public delegate Hold Finding(LimbGoal limb, float at);

    /// <summary>Metres of the way on which each limb goes once.</summary>
    public float stride = .6f;
    /// <summary>Metres by which hands and feet are ahead of the body's place.</summary>
    public float handsAhead = 1.5f, feetAhead = .2f;
    /// <summary>Metres by which a limb swings out between two holds.</summary>
    public float swing = .09f;
    /// <summary>Round a rope; else each foot goes with the hand of the other side.</summary>
    public bool feetTogether;
    public Animator animator;
    public IKSystem IKManager;
    /// <summary>Heard when a hand or a foot finds hold; any of them.</summary>
    public List<AudioElement> holdSounds = [];
    /// <summary>At full speed.</summary>
    public float loudness = .6f;

    /// <summary>Metres that the body has gone.</summary>
    [RunTime] public float way;
    [RunTime] public Finding place;
    /// <summary>Metres by which the hands are less far ahead: what is held before one's own eyes would fill the view.</summary>
    [RunTime] public float handsLower;
    /// <summary>They dangle, and the hands hold all of him; or he holds on by his right hand and foot alone.</summary>
    [RunTime] public bool feetAreLoose, leftIsLoose;

    /// <summary>The share of a stride in which a limb rests, and shares of it that a limb makes up for in a second.</summary>
    const float Rests = .56f, CatchesUp = 7;
    /// <summary>Seconds in which the limbs are taken and given back, and metres a second below which the body stands still.</summary>
    const float Takes = .22f, Still = .05f;

    // how many strides each limb has made; between two whole numbers it is on its way
    readonly float[] strides = new float[4];
    /// <summary>Where they were last; what they let go of may be gone.</summary>
    readonly Hold[] last = new Hold[4];
    /// <summary>How firmly each of them holds.</summary>
    readonly float[] weights = new float[4];
    float speed, lastWay;
    bool holds, begins;

    public void Take(Finding finding, float at)
    {
        place = finding;
        way = lastWay = at;
        holds = begins = true;
        speed = handsLower = 0;
        feetAreLoose = leftIsLoose = false;
        IKManager?.setTemporalOnAnimatorIKComponent(this, true);
        CloseHands(2);
    }

    public void LetGo()
    {
        if (!holds) return;

        holds = false;
        CloseHands(0);
    }

    public bool IsHolding => holds;

    /// <summary>-1 when the left hand is highest, 1 when the right one is: how the body leans.</summary>
    public float Lean => MathF.Cos(way / stride * MathF.Tau);

    public override void updateOnAnimatorIKState()
    {
        if (place is null || !holds && Array.TrueForAll(weights, static weight => weight == 0))
        {
            IKManager?.removeThisTemporalOnAnimatorIKComponentIfIsCurrent(this);
            return;
        }
        if (Time.FrameTime > 0) speed = Maths.Lerp(speed, MathF.Abs(way - lastWay) / Time.FrameTime, .3f);
        lastWay = way;
        for (var limb = LimbGoal.LeftFoot; limb <= LimbGoal.RightHand; limb++) Place(limb);
        begins = false;
    }

    void Place(LimbGoal limb)
    {
        if (holds) last[(int)limb] = Reach(limb);
        var hold = last[(int)limb];
        bool isLoose = feetAreLoose && limb < LimbGoal.LeftHand || leftIsLoose && (limb is LimbGoal.LeftFoot or LimbGoal.LeftHand);
        ref float weight = ref weights[(int)limb];
        weight = Maths.MoveTowards(weight, holds && !isLoose ? 1 : 0, Time.FrameTime / Takes);
        float eased = Maths.SmoothStep(weight);
        animator.SetIkPositionWeight(limb, eased);
        animator.SetIkRotationWeight(limb, eased);
        animator.SetIkPosition(limb, hold.Position);
        animator.SetIkRotation(limb, hold.Rotation);
        animator.SetIkHintPositionWeight((LimbHint)limb, eased * .8f);
        animator.SetIkHintPosition((LimbHint)limb, hold.Joint);
    }

    Hold Reach(LimbGoal limb)
    {
        float offset = limb is LimbGoal.RightHand or LimbGoal.LeftFoot || feetTogether && limb == LimbGoal.RightFoot ? 0 : .5f, through = way / stride + offset,
            whole = MathF.Floor(through), moved = Maths.SmoothStep((through - whole - Rests) / (1 - Rests));
        ref float strode = ref strides[(int)limb];
        // who stops puts his hand where it is nearer to
        float wanted = whole + (speed < Still ? MathF.Round(moved) : moved), before = strode;
        strode = begins ? MathF.Round(wanted) : Maths.MoveTowards(strode, wanted, MathF.Max(CatchesUp, speed / stride * 4) * Time.FrameTime);
        if (strode == MathF.Round(strode) && before != strode) Sound();

        float from = MathF.Floor(strode), share = strode - from;
        var hold = At(from);
        if (share == 0) return hold;

        var next = At(from + 1);
        var outwards = (animator.Transform.Position - hold.Position).OnPlane(next.Position - hold.Position).Normalized;
        return new(Vector3.Lerp(hold.Position, next.Position, share) + outwards * (swing * MathF.Sin(share * MathF.PI)),
            Quaternion.Slerp(hold.Rotation, next.Rotation, share), Vector3.Lerp(hold.Joint, next.Joint, share));

        // where the body is in the middle of the limb's rest
        Hold At(float stride)
        {
            float ahead = limb >= LimbGoal.LeftHand ? handsAhead - handsLower : feetAhead;
            return place(limb, (stride + Rests / 2 - offset) * this.stride + ahead * animator.Skeleton.Size);
        }
    }

    void Sound()
    {
        if (holdSounds.Count > 0) AudioPlayer.PlayOneShot(Chance.Pick(holdSounds), SceneObject, loudness * Math.Clamp(.3f + speed / 3, .3f, 1));
    }

    void CloseHands(int how)
    {
        IKManager?.setGrabbingHandState(how, isRightHand: true);
        IKManager?.setGrabbingHandState(how, isRightHand: false);
    }
}
