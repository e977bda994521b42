namespace Qorvel;

/// <summary>A hand goes to a thing that was taken and puts it away, and the body bends as low as hands have to go.</summary>
public partial class IKSystem
{
    /// <summary>Parameters of the animator: how low the hands are, and how heavy what they hold; both from 0 to 1.</summary>
    public const string LowHands = "Low Hands", Burden = "Burden";

    /// <summary>Metres above the feet to which hands come without bending, and to which they come at the lowest.</summary>
    const float Upright = 1, Lowest = .12f;

    // seconds in which the hand gets there, puts it away and is free again
    const float Reaches = .16f, PutsAway = .28f, Rests = .16f, UsesUp = .4f;
    /// <summary>Metres from the wrist to what the fingers hold, and from the shoulder to where the wrist can be.</summary>
    const float ToFingers = .1f, ArmsLength = .56f;
    /// <summary>How low he bends for each metre that his arm is too short.</summary>
    const float LeansFor = 1.7f;

    float lowForLoad, lowForFetching;
    /// <summary>Metres from the middle of a bone to what is held before it.</summary>
    const float BeforeSkin = .16f;

    Routine fetching;
    LimbGoal fetchingHand;
    float fetchingWeight;
    Vector3 fetchingPlace, inFingers;
    SceneObject fetched;
    Action keeps;
    Vector3 afar;
    int toldAfar = int.MinValue / 2;
    float afarWeight;

    /// <summary>How low a body has to bend for something at this height above its feet: 0 upright, 1 down to the ground.</summary>
    public float HowLow(float height) =>
        Math.Clamp((Upright - height) / (Upright - Lowest), 0, 1) * (playerControllerManager is { crouching: true } ? .4f : 1);

    /// <summary>For what both hands lift and carry.</summary>
    public void BendForLoad(float low, float burden)
    {
        lowForLoad = low;
        if (animator == null) return;

        animator.SetFloat(Burden, burden);
        Bend();
    }

    /// <summary>Takes a likeness of the thing from where it lies to the hip. The thing itself may be gone at once.</summary>
    public void Fetch(SceneObject thing)
    {
        if (!MayReach) return;

        // the next one of several: the hand goes on from where it is, without getting up between them
        var weight = fetchingWeight;
        var bent = lowForFetching;
        var from = fetchingPlace;
        var hand = fetchingHand;
        StopFetching();
        fetched = Likeness(thing);
        // the other hand keeps its weapon
        bool isLeft = weight > 0 ? hand == LimbGoal.LeftHand : Transform.ToLocalPoint(thing.Transform.Position).X < -.05f;
        fetchingHand = usingWeapons || isLeft ? LimbGoal.LeftHand : LimbGoal.RightHand;
        StartRoutine(ref fetching, Steps(fetched.Transform.Position));

        IEnumerator<Wait> Steps(Vector3 place)
        {
            var seen = Transform.ToLocalPoint(place);
            float side = fetchingHand == LimbGoal.RightHand ? 1 : -1, far = Vector3.Distance(seen, new(side * .18f, 1.4f, 0)) - ArmsLength - ToFingers;
            float low = Math.Clamp(MathF.Max(HowLow(seen.Y), far * LeansFor), 0, 1);
            for (float share = 0; share < 1;)
            {
                share += Time.FrameTime / Reaches;
                float eased = Maths.SmoothStep(share);
                (fetchingPlace, fetchingWeight) = (weight > 0 ? Vector3.Lerp(from, place, eased) : place, Maths.Lerp(weight, 1, eased));
                Bend(Maths.Lerp(bent, low, eased));
                yield return Wait.Frame;
            }
            bool isKept = EndKeeping();
            for (float share = 0; share < 1;)
            {
                share += Time.FrameTime / PutsAway;
                float eased = Maths.SmoothStep(share);
                fetchingPlace = Vector3.Lerp(place, Transform.ToWorldPoint(new(side * .24f, .98f, .1f)), eased);
                if (isKept)
                {
                    Bend(low * (1 - eased));
                    yield return Wait.Frame;
                    continue;
                }
                fetched.Transform.Position = Vector3.Lerp(place, inFingers, MathF.Min(share * 4, 1));
                // into a pocket
                fetched.Transform.LocalScale = new(MathF.Min(1, (1 - eased) * 4));
                Bend(low * (1 - eased));
                yield return Wait.Frame;
            }
            StopShowing();
            for (float share = 0; share < 1;)
            {
                share += Time.FrameTime / Rests;
                fetchingWeight = 1 - Maths.SmoothStep(share);
                yield return Wait.Frame;
            }
        }
    }

    public bool IsFetching => fetched != null;

    /// <summary>What the hand is on its way to stays in it.</summary>
    /// <param name="hold">Called when the hand is there.</param>
    /// <returns>False when no hand is on its way.</returns>
    public bool KeepFetched(Action hold)
    {
        if (fetched == null || fetchingWeight >= 1 || usingWeapons) return false;

        (keeps, fetchingHand) = (hold, LimbGoal.RightHand);
        return true;
    }

    bool EndKeeping()
    {
        if (keeps is not { } hold) return false;

        keeps = null;
        StopShowing();
        hold();
        return true;
    }

    /// <summary>Takes something of that shape from the hip to a part of the body, where it is used up.</summary>
    public void UseUp(SceneObject shape, Bone on)
    {
        if (!MayReach || usingWeapons || animator.GetBone(on) is not { } part) return;

        StopFetching();
        fetched = shape.Clone(Transform.Position, Quaternion.Identity);
        fetched.Active = true;
        fetchingHand = LimbGoal.RightHand;
        StartRoutine(ref fetching, Steps());

        IEnumerator<Wait> Steps()
        {
            const float seconds = Reaches + PutsAway + UsesUp;
            for (float passed = 0; passed < seconds; passed += Time.FrameTime)
            {
                float share = Maths.SmoothStep((passed - Reaches) / PutsAway), left = (seconds - passed) / UsesUp;
                fetchingWeight = Maths.SmoothStep(passed / Reaches);
                fetchingPlace = Vector3.Lerp(Transform.ToWorldPoint(new(.24f, .98f, .1f)), part.Position + Transform.Forward * BeforeSkin, share);
                fetched.Transform.Position = inFingers;
                fetched.Transform.LocalScale = new(passed < Reaches ? .01f : Math.Clamp(left * 2, .01f, 1));
                yield return Wait.Frame;
            }
            StopShowing();
            for (float share = 0; share < 1;)
            {
                share += Time.FrameTime / Rests;
                fetchingWeight = 1 - Maths.SmoothStep(share);
                yield return Wait.Frame;
            }
        }
    }

    bool MayReach => animator != null && ActiveAndEnabled && !driving && !usingZipline && !objectGrabbed && isThirdPersonView;

    void StopFetching()
    {
        StopRoutine(ref fetching);
        EndKeeping();
        StopShowing();
        fetchingWeight = 0;
        if (lowForFetching > 0) Bend(0);
    }

    void StopShowing()
    {
        if (fetched != null) fetched.Destroy();
        fetched = null;
    }

    void Bend(float lowToFetch)
    {
        lowForFetching = lowToFetch;
        Bend();
    }

    void Bend() => animator.SetFloat(LowHands, MathF.Max(lowForLoad, lowForFetching));

    void HoldFetched()
    {
        var way = Stretch(fetchingHand, fetchingPlace, fetchingWeight, static (way, body) => Quaternion.Look(way, body.Up + body.Forward * .3f));
        inFingers = animator.GetIkPosition(fetchingHand) + way * ToFingers;
    }

    /// <summary>An open hand holds what floats before the character; to be told in every frame.</summary>
    public void HoldFromAfar(Vector3 place) => (afar, toldAfar) = (place, Time.FrameCount);

    void ReachAfar()
    {
        // degrees; no arm goes back through its shoulder
        const float most = 100;
        bool holds = Time.FrameCount - toldAfar <= 1 && MayReach && !usingWeapons
            && Vector3.Angle(Transform.Forward, (afar - Transform.Position).OnPlane(Transform.Up)) < most;
        afarWeight = Maths.MoveTowards(afarWeight, holds ? 1 : 0, Time.FrameTime / Reaches);
        if (afarWeight > 0)
            Stretch(LimbGoal.RightHand, afar, Maths.SmoothStep(afarWeight), static (way, body) => Quaternion.Look(way * .5f + body.Up, body.Up * .5f - way));
    }

    /// <summary>As far as the arm goes. Answers the way from the shoulder.</summary>
    Vector3 Stretch(LimbGoal hand, Vector3 place, float weight, Func<Vector3, Transform, Quaternion> turn)
    {
        var shoulder = animator.GetBone(hand == LimbGoal.RightHand ? Bone.RightUpperArm : Bone.LeftUpperArm);
        if (shoulder == null) return default;

        var way = place - shoulder.Position;
        float length = Math.Clamp(way.Length() - ToFingers, .1f, ArmsLength);
        way = way.Normalized;
        Set(hand, shoulder.Position + way * length, turn(way, Transform), weight);
        return way;
    }

    static SceneObject Likeness(SceneObject thing)
    {
        SceneObject likeness = new("Fetched") { Position = thing.Transform.Position };
        foreach (var part in thing.GetAllBelow<MeshRenderer>())
        {
            SceneObject shape = new(part.Name) { new MeshRenderer { Meshes = part.Meshes, Materials = part.Materials, Grain = part.Grain } };
            shape.Transform.SetPose(part.Transform.Position, part.Transform.Rotation);
            shape.Transform.LocalScale = part.Transform.Scale;
            shape.Transform.SetParent(likeness.Transform);
        }
        Scenes.Current.Add(likeness);
        return likeness;
    }
}
