namespace Engine;

/// <summary>What neighbours may ask of the limbs in their OnIkPass: all weights are 0 again before the next one.</summary>
public sealed partial class Animator
{
    struct Goal
    {
        public Vector3 Position;
        public Quaternion Rotation;
        public Transform Place;
        public float PositionWeight, RotationWeight;
        /// <summary>The bone after the last one of the limb, and how it is turned in the world.</summary>
        public Bone? Toes;
        public Quaternion ToesTurn;
    }

    Goal[] goals = new Goal[4];
    (Vector3 Position, float Weight)[] hints = new (Vector3, float)[4];
    Vector3 lookAt;
    float lookWeight, lookBody, lookHead, lookEyes, lookClamp;

    /// <summary>Where the goal was set to, or else where the movement has the foot's ankle or the hand's wrist.</summary>
    public Vector3 GetIkPosition(LimbGoal goal) => goals[(int)goal].Position;
    /// <summary>Z runs along the foot or the fingers, Y up from the instep or from the back of the hand.</summary>
    public Quaternion GetIkRotation(LimbGoal goal) => goals[(int)goal].Rotation;

    public float GetIkPositionWeight(LimbGoal goal) => goals[(int)goal].PositionWeight;
    public void SetIkPosition(LimbGoal goal, Vector3 position) => (goals[(int)goal].Position, goals[(int)goal].Place) = (position, null);
    public void SetIkRotation(LimbGoal goal, Quaternion rotation) => goals[(int)goal].Rotation = rotation;

    /// <summary>For what may hang on the body itself: the limb goes to where it is once the body has bent and turned.</summary>
    public void SetIkPlace(LimbGoal goal, Transform place)
    {
        (goals[(int)goal].Position, goals[(int)goal].Rotation) = (place.Position, place.Rotation);
        goals[(int)goal].Place = place;
    }

    public void SetIkPositionWeight(LimbGoal goal, float weight) => goals[(int)goal].PositionWeight = Math.Clamp(weight, 0, 1);
    public void SetIkRotationWeight(LimbGoal goal, float weight) => goals[(int)goal].RotationWeight = Math.Clamp(weight, 0, 1);

    /// <summary>Where a knee or an elbow points to.</summary>
    public void SetIkHintPosition(LimbHint hint, Vector3 position) => hints[(int)hint].Position = position;
    public void SetIkHintPositionWeight(LimbHint hint, float weight) => hints[(int)hint].Weight = Math.Clamp(weight, 0, 1);

    public void SetLookAtPosition(Vector3 position) => lookAt = position;

    /// <param name="clamp">0 lets the head turn all the way round, 0.5 a quarter turn to each side, 1 not at all.</param>
    public void SetLookAtWeight(float weight, float body = 0, float head = 1, float eyes = 0, float clamp = .5f)
    {
        lookWeight = weight;
        lookBody = body;
        lookHead = head;
        lookEyes = eyes;
        lookClamp = clamp;
    }

    void PlaceLimbs()
    {
        if (!WantsIkPass) return;

        var limbs = Skeleton.Limbs;
        // whoever asks for a limb that this body lacks does no harm
        if (goals.Length < limbs.Length) (goals, hints) = (new Goal[limbs.Length], new (Vector3, float)[limbs.Length]);
        Array.Clear(hints);
        lookWeight = 0;
        for (int i = 0; i < limbs.Length; i++)
        {
            int end = (int)limbs[i].End;
            goals[i] = new()
            {
                Position = Trunk.ToWorldPoint(figure.Positions[end]),
                Rotation = Trunk.Rotation * figure.Turns[end] * GoalFrame(i),
            };
        }
        CallIkPass();

        bool moved = LookAt() | bodyMoved;
        if (moved) FollowPlaces();
        for (int i = 0; i < limbs.Length; i++) moved |= Reach(i);
        if (moved) WriteBones();
        bodyMoved = false;
    }

    void FollowPlaces()
    {
        if (!Array.Exists(goals, static g => g.Place is not null)) return;

        WriteBones();
        foreach (ref var goal in goals.AsSpan())
            if (goal.Place is { } place) (goal.Position, goal.Rotation) = (place.Position, place.Rotation);
    }

    /// <summary>Once more, for places that have moved after the animation: with a camera, which comes last.</summary>
    public void ReachPlaces()
    {
        for (int i = 0; i < Skeleton.Limbs.Length; i++)
        {
            ref var goal = ref goals[i];
            if (goal.Place is not { IsDestroyed: false } place) continue;

            (goal.Position, goal.Rotation) = (place.Position, place.Rotation);
            if (!Reach(i)) continue;

            var (upper, middle, end) = Skeleton.Limbs[i];
            WriteBone(upper);
            WriteBone(middle);
            WriteBone(end);
        }
    }

    /// <summary>How the goal's axes lie in the end of the limb: feet rest along the axes of the body, hands 45° down.</summary>
    Quaternion GoalFrame(int goal) => goal < 2 || !Skeleton.IsHuman ? Quaternion.Identity : handFrames[goal - 2];

    static readonly Quaternion[] handFrames = [Quaternion.Look(new(-1, -1, 0), new(-1, 1, 0)), Quaternion.Look(new(1, -1, 0), new(1, 1, 0))];

    bool Reach(int limb)
    {
        ref var goal = ref goals[limb];
        var hint = hints[limb];
        if (goal.PositionWeight <= 0 && goal.RotationWeight <= 0 && hint.Weight <= 0) return false;

        var end = Skeleton.Limbs[limb].End;
        var endTurn = figure.Turns[(int)end];
        if (goal.PositionWeight > 0 || hint.Weight > 0)
        {
            var target = Vector3.Lerp(figure.Positions[(int)end], Trunk.ToLocalPoint(goal.Position), goal.PositionWeight);
            figure.Reach(Skeleton.Limbs[limb], target, Trunk.ToLocalPoint(hint.Position), hint.Weight);
        }
        var wanted = Trunk.Rotation.Inverted * goal.Rotation * GoalFrame(limb).Inverted;
        figure.TurnTo(end, Quaternion.Slerp(endTurn, wanted, goal.RotationWeight));
        if (goal.Toes is { } toes) figure.TurnTo(toes, Quaternion.Slerp(figure.Turns[(int)toes], Trunk.Rotation.Inverted * goal.ToesTurn, goal.RotationWeight));
        return true;
    }

    /// <summary>Moves and turns the whole body on its legs, in the IK pass: metres, and a turn about the place of the object.</summary>
    internal void ShiftBody(Vector3 by, Quaternion turn)
    {
        var root = figure.Positions[(int)Skeleton.Order[0]];
        figure.Turn(Skeleton.Order[0], turn);
        figure.Move(Vector3.Transform(root, turn) - root + by);
        bodyMoved = true;
    }

    /// <summary>Turns the chest against the hips, in the IK pass, so that one shoulder comes forward: degrees to the right. The head stays as it is.</summary>
    public void TwistChest(float degrees)
    {
        if (!Skeleton.IsHuman || degrees == 0) return;

        var head = figure.Turns[(int)Bone.Head];
        var turn = Quaternion.About(Vector3.UnitY, degrees / 3);
        figure.Turn(Bone.Spine, turn);
        figure.Turn(Bone.Chest, turn);
        figure.Turn(Bone.UpperChest, turn);
        figure.TurnTo(Bone.Head, head);
        bodyMoved = true;
    }

    /// <summary>Keeps the toes as they are in the world, whatever the foot does.</summary>
    internal void SetToes(LimbGoal goal, Bone toes, Quaternion turn) => (goals[(int)goal].Toes, goals[(int)goal].ToesTurn) = (toes, turn);

    bool bodyMoved;

    bool LookAt()
    {
        if (lookWeight <= 0) return false;
        if (Skeleton.Find(Bone.Head) is not { } headBone) return false;

        var target = Trunk.ToLocalPoint(lookAt);
        if (lookBody > 0 && Skeleton.IsHuman)
        {
            var way = Ahead(target - figure.Positions[(int)Bone.Head]);
            var turn = Quaternion.Slerp(Quaternion.Identity, Quaternion.Look(way), lookWeight * lookBody / 3);
            figure.Turn(Bone.Spine, turn);
            figure.Turn(Bone.Chest, turn);
            figure.Turn(Bone.UpperChest, turn);
        }
        if (lookHead > 0)
        {
            var head = figure.Turns[(int)headBone];
            // one that hangs upside down looks at it upside down
            var wanted = Quaternion.Look(Ahead(target - figure.Positions[(int)headBone]), (head * Vector3.UnitY).Y < -.3f ? -Vector3.UnitY : Vector3.UnitY);
            var turn = Quaternion.Slerp(Quaternion.Identity, wanted * head.Inverted, lookWeight * lookHead);
            if (Skeleton.Find(Bone.Neck) is { } neck) figure.Turn(neck, Quaternion.Slerp(Quaternion.Identity, turn, .4f));
            figure.TurnTo(headBone, turn * head);
        }
        if (lookEyes > 0 && Skeleton.IsHuman)
            for (var eye = Bone.LeftEye; eye <= Bone.RightEye; eye++)
            {
                var ahead = figure.Turns[(int)eye];
                var wanted = Quaternion.RotateTowards(ahead, Quaternion.Look(target - figure.Positions[(int)eye]), 35);
                figure.TurnTo(eye, Quaternion.Slerp(ahead, wanted, lookWeight * lookEyes));
            }
        return true;
    }

    /// <summary>The direction, brought back to within what the clamp weight allows.</summary>
    Vector3 Ahead(Vector3 direction)
    {
        float most = 180 * (1 - lookClamp), angle = Vector3.Angle(Vector3.UnitZ, direction);
        return angle <= most ? direction
            : Vector3.Transform(Vector3.UnitZ, Quaternion.Slerp(Quaternion.Identity, Quaternion.Between(Vector3.UnitZ, direction), most / angle));
    }
}

public enum LimbGoal { LeftFoot, RightFoot, LeftHand, RightHand }

public enum LimbHint { LeftKnee, RightKnee, LeftElbow, RightElbow }
