namespace HollowHunt;

/// <summary>How he keeps up with his leader without being in his way.</summary>
partial class Companion
{
    /// <summary>Metres behind him, and metres a second of the fastest run.</summary>
    const float Heel = 2.1f, Runs = 4.2f;

    /// <summary>Metres behind him where it is narrow, and those that are free on one side of him where it isn't.</summary>
    const float Closely = 1.1f, Elbow = .45f;

    /// <summary>Metres behind him from which on he sprints, those at which he has caught up, and those at which he leaves a fight to come after him.</summary>
    const float Hurries = 5, CaughtUp = 3.2f, Deserted = 20;

    /// <summary>Seconds from one look at the map to the next, and those after which he comes by another way that nobody sees.</summary>
    const float Looks = .3f, GivesUp = 4;

    /// <summary>Metres that he may fall behind, and those to where he turns up again.</summary>
    const float Left = 28, Near = 4, Nearest = 2.5f;

    /// <summary>Metres: to a place that he has reached, of a step, and down to where he still goes.</summary>
    const float Touches = .2f, Step = .45f, Drops = 1.3f;

    /// <summary>Metres from his corner of a lift to his leader, and those from which he walks straight to it.</summary>
    const float InHisWay = .7f, FromAfar = 6;

    /// <summary>Metres to each side of what his leader looks at that stay free, those before him, and seconds until he notices that he stands there.</summary>
    const float Aisle = 1.1f, Ahead = 1.8f, Notices = .5f;

    /// <summary>Metres from the eyes within which he hides half of what there is to see, and makes room at once.</summary>
    const float RightBefore = 1.5f;

    readonly Footsteps footsteps = new();
    readonly NavPath way = new();
    readonly AINavMeshMoveInfo steps = new();
    bool isReached = true, fights, clearsView;
    float nextLook, lostSince, clearSince;
    Carrier rides;
    Vector3 corner;

    /// <summary>Where he takes up his leader's track.</summary>
    Transform track;

    void Keep(SceneObject leader)
    {
        var who = leader.Get<playerController>();
        footsteps.Take(who);
        if (now != Commands.Follow || who.driving || mind.onSpotted)
        {
            if (mind.onSpotted && !fights) legs.resetCustomSpeedAndDistanceValues();
            (fights, lostSince) = (mind.onSpotted, Time.Now);
            body.stopRun();
            // he has run away from it, or wants to drive away
            if (now == Commands.Follow && fights && (who.driving || Vector3.Distance(leader.Transform.Position, Transform.Position) > Deserted)) BreakOff();
            return;
        }

        fights = clearsView = false;
        if (who.Claims.Meanwhile.HasFlag(While.Swimming))
        {
            // the map would lead him over the bottom of the lake
            if (legs.getCurrentTarget() != null) legs.removeTarget();
            lostSince = Time.Now;
            return;
        }
        // he has come to where the track begins
        if (legs.getCurrentTarget() == null) FollowAgain(leader.Transform);
        Look(who);
        // as fast as he goes, and a little faster the farther he is
        float pace = who.mainRigidbody.Velocity.WithY(0).Length() / Runs, far = Vector3.Distance(leader.Transform.Position, Transform.Position);
        // nobody takes hold of a ladder by halves
        pace = legs.agent.Crossing is not null ? 1 : Math.Clamp(pace + (far - Heel) * .25f, .4f, 1);
        if (leadsTo != null)
        {
            legs.enableCustomNavMeshSpeed(MathF.Max(pace, LeadingPace));
            lostSince = Time.Now;
            return;
        }
        legs.enableCustomNavMeshSpeed(pace);
        Sprint(far, pace);
        if (StandsInDoorway()) legs.enableCustomMinDistance(Closely);
        else legs.disableCustomMinDistance();
        if (Under(who) is { } ride) RideAlong(ride, leader.Transform, pace);
        // it may go back without asking
        else if (Under(body) != null && far < FromAfar) GoStraight(leader.Transform.Position, pace);
        else if (!isReached && far > Heel) GoInHisSteps(pace);
        else ClearView(who);
        if (isReached && far < Left || rides != null && Under(who) == rides && Under(body) == rides) lostSince = Time.Now;
        else if (Time.Now > lostSince + GivesUp) TurnUp(leader);
    }

    /// <summary>A camera that follows his leader would else look him in the face, or at his back.</summary>
    void ClearView(playerController leader)
    {
        if (leader.Get<usingDevicesSystem>()?.mainCamera is not { } eyes) return;

        Vector3 from = eyes.Transform.Position, look = (leader.Transform.Position - from).WithY(0), way = (Transform.Position - from).WithY(0);
        float along = Vector3.Dot(way, look.Normalized);
        var aside = way - look.Normalized * along;
        bool isInView = look.Length() > Step && along > -Step && along < look.Length() + Ahead && aside.Length() < Aisle;
        bool hurries = way.Length() < RightBefore;
        if (!isInView || !hurries && legs.currentMovementDirection.Length() > .1f || leader.mainRigidbody.Velocity.Length() > Step) clearSince = Time.Now;
        else if ((hurries || Time.Now > clearSince + Notices) && !IsWall(aside.Normalized))
        {
            GoStraight(Transform.Position + aside.Normalized * Step, hurries ? .8f : .4f);
            clearsView = true;
        }
    }

    /// <summary>As long as he is far behind; and whoever has left a fight looks for no other one meanwhile.</summary>
    void Sprint(float far, float pace)
    {
        bool climbs = legs.agent.Crossing is not null;
        if (far > Hurries && pace == 1 && !climbs && !body.running) body.activateRun();
        else if ((far < CaughtUp || climbs) && body.running) body.stopRun();
        if (far < CaughtUp && mind.ignoreAttackTargetsIfFollowingPartner) mind.setIgnoreAttackTargetsIfFollowingPartnerState(false);
    }

    void BreakOff()
    {
        mind.setIgnoreAttackTargetsIfFollowingPartnerState(true);
        mind.resetAITargets();
    }

    static Carrier Under(playerController who) =>
        (who.getCurrentTemporalPlayerParent() ?? who.currentSurfaceBelowPlayer)?.SceneObject.GetAbove<Carrier>();

    /// <summary>There he would be in everybody's way, and comes nearer instead.</summary>
    bool StandsInDoorway() => IsWall(Transform.Right) && IsWall(-Transform.Right) || IsWall(Transform.Forward) && IsWall(-Transform.Forward);

    bool IsWall(Vector3 aside) => legs.agent.Map.Raycast(Transform.Position, Transform.Position + aside * Elbow, legs.agent.AreaMask, out _);

    /// <summary>Whether a way leads to his leader, or else to where he went.</summary>
    void Look(playerController leader)
    {
        if (Time.Now < nextLook || !leader.playerOnGround) return;

        nextLook = Time.Now + Looks;
        isReached = LeadsTo(leader.Transform.Position);
        if (isReached)
        {
            if (legs.getCurrentTarget() == track) FollowAgain(leader.Transform);
            return;
        }
        if (footsteps.Next(Transform.Position, out _, out _)) return;

        foreach (var step in footsteps.Back(every: 4))
        {
            if (!LeadsTo(step)) continue;

            track ??= MakeMark("Track");
            track.Position = step;
            if (legs.getCurrentTarget() == track) return;

            legs.setTarget(track);
            legs.setTargetType(false, true);
            return;
        }
    }

    bool LeadsTo(Vector3 place) => legs.agent.FindPath(place, way) && way.Status == NavStatus.Complete && Vector3.Distance(way[way.Count - 1], place) < 1;

    void FollowAgain(Transform leader)
    {
        legs.setTarget(leader);
        legs.setTargetType(true, false);
    }

    static Transform MakeMark(string name)
    {
        SceneObject made = new(name);
        Scenes.Current.Add(made);
        return made.Transform;
    }

    /// <summary>Straight from one to the next, with a jump where he jumped.</summary>
    void GoInHisSteps(float pace)
    {
        if (footsteps.Next(Transform.Position, out var step, out bool jumps)) GoStraight(step, jumps ? 1 : pace, jumps);
    }

    void GoStraight(Vector3 place, float pace, bool jumps = false)
    {
        var ahead = (place - Transform.Position).WithY(0);
        // a gap that he steps over is none
        bool isThere = ahead.Length() < Touches, isGround = jumps || !body.playerOnGround || IsGround(Step) || IsGround(Step * 1.7f);
        steps.moveInput = isThere || !isGround ? default : ahead.Normalized * pace;
        steps.jumpInput = jumps && body.playerOnGround;
        body.Move(steps);

        bool IsGround(float far) => Physics.Ray(Transform.Position + ahead.Normalized * far + Vector3.Up * .5f, -Vector3.Up, out _, Drops, GameLayers.Ground,
            triggers: false);
    }

    /// <summary>Into the corner of a lift or a platform that is farthest from his leader.</summary>
    void RideAlong(Carrier ride, Transform leader, float pace)
    {
        if (ride != rides || corner == default || Vector3.Distance(ride.Transform.ToWorldPoint(corner), leader.Position) < InHisWay)
            (rides, corner) = (ride, FarthestCorner(ride, leader.Position));
        var goal = ride.Transform.ToWorldPoint(corner);
        if (MathF.Abs(goal.Y - Transform.Position.Y) > Drops) return;

        if (Physics.Line(Transform.Position + Vector3.Up, goal + Vector3.Up, GameLayers.Ground, triggers: false)) GoInHisSteps(pace);
        else if (Vector3.Distance(goal, Transform.Position) < FromAfar) GoStraight(goal, pace);
    }

    static Vector3 FarthestCorner(Carrier ride, Vector3 leader)
    {
        var room = ride.SceneObject.GetAll<BoxCollider>().Find(part => part.IsTrigger);
        if (room == null) return default;

        var (half, away) = (room.Size * .3f, ride.Transform.ToLocalPoint(leader));
        return new(MathF.CopySign(half.X, -away.X), away.Y, MathF.CopySign(half.Z, -away.Z));
    }

    /// <summary>Behind his leader, where nobody has seen him come.</summary>
    void TurnUp(SceneObject leader)
    {
        if (leader.Get<usingDevicesSystem>()?.mainCamera is not { } eyes || Prompter.Shows(eyes, Transform.Position)
            || Room(leader, -eyes.Transform.Forward.WithY(0).Normalized, Near, Nearest, place => !Prompter.Shows(eyes, place)) is not { } room) return;

        legs.placeAIOnNewPosition(room);
        FollowAgain(leader.Transform);
        (isReached, lostSince) = (true, Time.Now);
    }

    /// <summary>So far from his leader, most of all to that side of him.</summary>
    Vector3? Room(SceneObject leader, Vector3 side, float far, float least, Predicate<Vector3> suits)
    {
        for (int turn = 0; turn < 8; turn++)
        {
            var aside = Quaternion.About(Vector3.UnitY, (turn + 1) / 2 * 40 * (turn % 2 * 2 - 1)) * side;
            if (NavMesh.Sample(leader.Transform.Position + aside * far, 1.5f, legs.agent.AreaMask, out var ground)
                && MathF.Abs(ground.Position.Y - leader.Transform.Position.Y) <= Drops
                && Vector3.Distance(ground.Position, leader.Transform.Position) >= least && suits(ground.Position)) return ground.Position;
        }
        return null;
    }
}
