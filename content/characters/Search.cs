namespace HollowHunt;

/// <summary>How a hunter looks for somebody whom it doesn't see: from room to room, and into what one can hide in.</summary>
/// <remarks>The colder the trail, the wider it searches; but time always leads it nearer.</remarks>
public sealed class Search(findObjectivesSystem mind)
{
    /// <summary>Metres around a hidden player in which it searches: who was seen a moment ago, who wasn't, and after long.</summary>
    const float Warm = 9, Cold = 44, Least = 6;

    /// <summary>Metres by which the search narrows in a second.</summary>
    const float Narrows = .35f;

    /// <summary>Seconds for which it stands and listens before it opens, for which nobody looks there again, and after which it gives a goal up.</summary>
    const float Listens = 2.2f, LooksAgain = 30, GivesUp = 40;

    /// <summary>Every so many goals it opens something; the others are rooms.</summary>
    const int RoomsBetween = 3;

    /// <summary>Metres from which it reaches in.</summary>
    const float Reach = 1.4f;

    /// <summary>Metres from the eyes of whoever is in there to its own face, and to its feet at the least and at the most.</summary>
    const float Close = .34f, Nearest = .3f, Farthest = 1.1f;

    /// <summary>Metres by which its eyes are higher than his: there is a slit, and none between.</summary>
    const float Slit = .058f;

    /// <summary>Metres by which it leans aside, to try one eye and then the other.</summary>
    const float Tries = .07f;

    /// <summary>Metres a second in which it shuffles there, and how low it can bow.</summary>
    const float Shuffles = 1, Lowest = 1.4f;

    /// <summary>Metres by which it bows less than that, as it bends its neck besides.</summary>
    const float Lightly = .14f;

    /// <summary>Degrees to which it looks aside on its way, and seconds for which it looks there.</summary>
    static readonly Vector2 aside = new(25, 80), looks = new(.45f, 1.5f);

    List<Hidden> hideouts;
    Hidden opens;
    float mayGoOn, goneSince, listensSince, looksAside, looksUntil;
    int goals;
    bool peers;

    AINavMesh Legs => mind.AINavMeshManager;
    Vector3 Here => mind.Transform.Position;

    public bool HasArrived => !Legs.anyTargetToReach() || Legs.currentMovementDirection == default;

    public void GoTo(Vector3 place)
    {
        mind.emptyTargetPositionTransform.Position = place;
        Legs.setTarget(mind.emptyTargetPositionTransform);
        Legs.setTargetType(false, true);
        Legs.setPatrolState(false);
        Legs.setPatrolPauseState(true);
        // it takes a moment to set out
        mayGoOn = Time.Now + .5f;
        goneSince = Time.Now;
    }

    public void GoThroughRooms(Vector3 around, float within)
    {
        if (IsOnItsWay) return;
        if (SpawnManager.Instance?.patrol?.patrolList[0].wayPoints is not { Count: > 0 } rooms)
        {
            // where nobody has told it of any, it looks about on foot all the same
            var aside = Chance.InCircle * within;
            if (NavMesh.Sample(around + new Vector3(aside.X, 0, aside.Y), 1, NavMesh.AllAreas, out var ground)) GoTo(ground.Position);
            return;
        }

        var near = rooms.FindAll(room => Vector3.Distance(room.Position, around) < within && Vector3.Distance(room.Position, Here) > 3);
        GoTo(Chance.Pick(near.Count > 0 ? near : rooms).Position);
    }

    /// <summary>Into one corner after the other, as one who searches does.</summary>
    public void LookAbout()
    {
        if (Time.Now > looksUntil)
        {
            looksUntil = Time.Now + Chance.Range(looks);
            looksAside = Chance.Range(aside) * (looksAside > 0 ? -1 : 1);
        }
        mind.lookAtDirection(Quaternion.About(Vector3.UnitY, looksAside) * mind.Transform.Forward);
    }

    public void LookForHidden(playerController prey)
    {
        if (opens is not null && Open()) return;

        LookAbout();
        if (IsOnItsWay) return;

        var refuge = prey.Get<playerComponentsManager>().mainHideCharacterFixedPlaceSystemPlayerManagement?.currentFixedHideSystem?.Get<Hidden>();
        float within = refuge == null ? Cold : MathF.Max(Least, (refuge.WasFollowed ? Warm : Cold) - Narrows * refuge.SecondsOfSearch);
        if (++goals % RoomsBetween != 0 || NextHideout(prey.Transform.Position, within) is not { } next)
        {
            GoThroughRooms(prey.Transform.Position, within + 4);
            return;
        }
        (opens, next.SearchedAt, listensSince, peers) = (next, Time.Now, 0, false);
        GoTo(next.Before + next.Transform.Forward * Close);
    }

    bool IsOnItsWay => Time.Now < mayGoOn && Legs.anyTargetToReach()
        || !HasArrived && Legs.getCurrentTarget() == mind.emptyTargetPositionTransform && Time.Now < goneSince + GivesUp;

    /// <returns>Whether it is still busy there.</returns>
    bool Open()
    {
        if (Vector3.Distance(Here, opens.Before) > Reach)
        {
            LookAbout();
            if (IsOnItsWay) return true;

            // somebody else may get there
            opens.SearchedAt = float.NegativeInfinity;
            opens = null;
            return false;
        }

        // the one inside hears it breathe, and may still hope
        if (listensSince == 0) listensSince = Time.Now;
        mind.lookAtDirection(-opens.Transform.Forward);
        if (HasArrived) Peer();
        if (Time.Now < listensSince + Listens) return true;

        opens.LookInto();
        opens = null;
        return false;
    }

    /// <summary>With its face before the slits, however it came and however tall it is.</summary>
    void Peer()
    {
        var (body, eyes, ahead) = (mind.Get<Animator>(), opens.view.Transform.Position, opens.Transform.Forward);
        var (face, skeleton) = (mind.Get<Skin>()?.Creature.Face ?? Face.OfHead(body.Skeleton), body.Skeleton);
        (Legs as Striding)?.Face(-ahead);
        mind.Get<Stooping>()?.Bow(MathF.Max(Lowest, eyes.Y - Here.Y + skeleton.Tip(Bone.Head).Y - skeleton.Position(face.Bone).Y - face.Middle.Y + Lightly));
        if (body.GetBone(face.Bone) is { } head)
        {
            var (before, side) = (Here - head.ToWorldPoint(face.Middle), opens.Transform.Right);
            float leans = Vector3.Dot(before, side);
            var stand = eyes + ahead * Math.Clamp(Close + Vector3.Dot(before, ahead), Nearest, Farthest) + side * (leans - Math.Clamp(leans, -Tries, Tries));
            mind.Get<DoorSpace>()?.Rise(eyes.Y + Slit - Here.Y + before.Y);
            mind.Transform.Position = Vector3.MoveTowards(Here, stand.WithY(Here.Y), Shuffles * Time.FrameTime);
        }
        if (peers) return;

        peers = true;
        if (mind.Get<Skin>()?.Creature.Kneels == true) body.CrossFade("Kneel", .6f, 0);
        body.CrossFade("Peer", .35f, body.LayerIndex("Meanwhile"));
    }

    /// <summary>The nearest into which nobody has looked for a while.</summary>
    Hidden NextHideout(Vector3 prey, float within)
    {
        hideouts ??= Scenes.FindAll<Hidden>();
        Hidden nearest = null;
        foreach (var place in hideouts)
            if (place != null && Time.Now > place.SearchedAt + LooksAgain && Vector3.Distance(place.Before, prey) < within
                && (nearest is null || Vector3.DistanceSquared(place.Before, Here) < Vector3.DistanceSquared(nearest.Before, Here))) nearest = place;
        return nearest;
    }
}
