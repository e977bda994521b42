namespace Engine;

// where the body truly is, and where its object is shown
partial class Body
{
    /// <summary>A correction up to this length goes on as movement; whatever is farther is a jump, of which nothing is seen in between.</summary>
    const float LongestCorrection = .25f, LargestTurn = 45;

    // the object's place now, as the last physics step left it, and as the one before it did
    Vector3 position, arrived, before;
    Quaternion rotation = Quaternion.Identity, turnArrived, turnBefore;
    // what its transform was last given or read as
    Vector3 shown;
    Quaternion shownTurn;
    Vector3? moveTo;
    Quaternion? turnTo;
    int posedIn;
    // for how many steps nothing has moved a kinematic body
    int rested = 2;

    /// <summary>Where it truly is; while it is shown smoothly, its transform may be a little behind.</summary>
    public Vector3 Position
    {
        get
        {
            if (!Running) return Transform.Position;

            Physics.Sync();
            return position;
        }
        set => SetPose(value, Rotation);
    }

    public Quaternion Rotation
    {
        get
        {
            if (!Running) return Transform.Rotation;

            Physics.Sync();
            return rotation;
        }
        set => SetPose(Position, value);
    }

    /// <summary>Goes there during the next physics step, pushing what is in the way.</summary>
    public void MovePosition(Vector3 position)
    {
        if (!IsSound(position)) return;

        moveTo = position;
        Pushed();
    }

    public void MoveRotation(Quaternion rotation)
    {
        if (!IsSound(rotation)) return;

        turnTo = rotation;
        Pushed();
    }

    void SetPose(Vector3 to, Quaternion turn)
    {
        if (!IsSound(to) || !IsSound(turn)) return;

        if (Running && !Physics.ShowsTruth)
        {
            Physics.Sync();
            position = arrived = before = to;
            rotation = turnArrived = turnBefore = turn;
            PoseReal();
            Pose(to, turn);
        }
        else Transform.SetPose(to, turn);
    }

    void StandWhereShown()
    {
        (shown, shownTurn) = (Transform.Position, Transform.Rotation);
        if (shown.IsSound && shownTurn.IsSound) (position, rotation) = (shown, shownTurn);
        arrived = position;
        before = position;
        (turnArrived, turnBefore) = (rotation, rotation);
        PoseReal();
        Real.Velocity = velocity;
        Real.AngularVelocity = spin;
    }

    /// <summary>Takes over what others did to the object's transform.</summary>
    void FollowTransform()
    {
        Vector3 now = Transform.Position, by = now - shown;
        var turn = Transform.Rotation;
        if (by == Vector3.Zero && turn == shownTurn || !now.IsSound || !turn.IsSound) return;

        // in a physics step, what it does to the body is part of the movement that will be shown
        bool jumped = by.LengthSquared() > LongestCorrection * LongestCorrection, shownTruly = Physics.ShowsTruth || !Smooth;
        if (jumped) arrived = before = now;
        else if (!shownTruly) (arrived, before) = (arrived + by, before + by);
        position = jumped || shownTruly ? now : position + by;

        if (turn != shownTurn)
        {
            if (!shownTruly || Quaternion.Angle(turn, turnArrived) > LargestTurn) turnArrived = turnBefore = turn;
            rotation = turn;
        }
        (shown, shownTurn) = (now, turn);
        PoseReal();
    }

    void PoseReal()
    {
        var center = position + Vector3.Transform(Center, rotation);
        bool moved = !center.Same(Real.Position), turned = (Quaternion)Real.Orientation != rotation;
        if (!moved && !turned) return;

        // the simulation has to learn how hard the body is to turn now
        bool isOtherwise = turned && !IsKinematic && (Locks & Locks.Rotation) != Locks.Rotation;
        if (Real.IsActive && !isOtherwise && !rulesOld)
        {
            Carry(center);
            return;
        }

        // setting either has the simulation look for new neighbours, and once is enough
        if (moved && turned) Real.Data.Position = center;
        else if (moved) Real.Position = center;
        if (turned) Real.Orientation = rotation;
    }

    /// <summary>Limbs are moved several times a frame, and seldom far: as long as they stay near, nobody looks for new neighbours.</summary>
    void Carry(Vector3 center)
    {
        ref var data = ref Real.Data;
        (data.Position, data.Orientation) = (center, rotation);
        Real.ClearContactCache();
        Real.SetActivationState(true);
        foreach (var collider in Colliders)
            foreach (var part in collider.Parts)
                if (part is ConvexPart convex) convex.Follow();
                else Physics.World.DynamicTree.Update(part);
    }

    /// <summary>Before the step: what code moves past the simulation's rules is there at once.</summary>
    internal void Jump()
    {
        if (IsKinematic || !Running || moveTo is null && turnTo is null) return;

        Transform.SetPose(moveTo ?? Transform.Position, turnTo ?? Transform.Rotation);
        (moveTo, turnTo) = (null, null);
    }

    /// <summary>Before the step: a kinematic body sets out for where it shall be at its end, or rests.</summary>
    void SetOut(float seconds)
    {
        if (moveTo is null && turnTo is null)
        {
            if (Velocity == Vector3.Zero && AngularVelocity == Vector3.Zero) return;

            Real.Velocity = Vector3.Zero;
            Real.AngularVelocity = Vector3.Zero;
            PoseReal();
            return;
        }

        var turn = turnTo ?? rotation;
        var way = (moveTo ?? position) + Vector3.Transform(Center, turn) - Real.Position;
        var round = Quaternion.Normalize(turn * rotation.Inverted);
        if (round.W < 0) round = -round;
        float angle = 2 * MathF.Acos(MathF.Min(round.W, 1));
        Real.Velocity = way / seconds;
        Real.AngularVelocity = new Vector3(round.X, round.Y, round.Z).Normalized * (angle / seconds);
    }

    /// <summary>One whose place or speed is no number any more would stop all others: it is put back where it was, at rest.</summary>
    /// <returns>Whether it was one.</returns>
    internal bool Mend()
    {
        ref var data = ref Real.Data;
        if (((Vector3)data.Position).IsSound && ((Quaternion)data.Orientation).IsSound
            && ((Vector3)data.Velocity + push).IsSound && ((Vector3)data.AngularVelocity + twist).IsSound) return false;

        Log.Error($"{this} was lost at {(Vector3)data.Position} with a speed of {(Vector3)data.Velocity}, and is put back");
        Stop();
        PoseReal();
        return true;
    }

    /// <summary>Before the steps of a frame: whatever code does to the place from here on belongs to the movement.</summary>
    internal void Depart() => (arrived, turnArrived) = (position, rotation);

    /// <summary>After the step: where it has come to.</summary>
    internal void Arrive()
    {
        (before, turnBefore) = (arrived, turnArrived);
        if (IsKinematic)
        {
            rested = moveTo is null && turnTo is null ? rested + 1 : 0;
            // exactly there, without what sums lose
            (position, rotation) = (moveTo ?? position, turnTo ?? rotation);
            (moveTo, turnTo) = (null, null);
        }
        else
        {
            Mend();
            ref var data = ref Real.Data;
            if ((Locks & Locks.Rotation) != Locks.Rotation) rotation = data.Orientation;
            position = data.Position - Vector3.Transform(Center, rotation);
        }
        Depart();
    }

    /// <summary>Poses the object, after those that it hangs on.</summary>
    /// <param name="share">Between the last two steps; 1 for where it truly is.</param>
    internal void Show(float share, int pass)
    {
        if (posedIn == pass || Real is null || TookPartIn != Physics.LastStep) return;

        posedIn = pass;
        for (var at = Transform.Parent; at is not null; at = at.Parent)
            if (at.Presence?.Body is { } above)
            {
                above.Show(share, pass);
                break;
            }

        // nobody moves it but what it hangs on
        if (IsKinematic && rested > 1) return;

        if (!Smooth || share == 1 || !Real.IsActive) Pose(position, rotation);
        else Pose(Vector3.Lerp(before, position, share), Quaternion.Slerp(turnBefore, rotation, share));
    }

    void Pose(Vector3 to, Quaternion turn)
    {
        var transform = Transform;
        if (transform.Position != to || transform.Rotation != turn)
        {
            Physics.BeingPosed = this;
            transform.SetPose(to, turn);
            Physics.BeingPosed = null;
        }
        (shown, shownTurn) = (transform.Position, transform.Rotation);
    }
}
