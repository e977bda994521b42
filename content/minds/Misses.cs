namespace HollowHunt;

/// <summary>
/// Somebody has done what its card says, and isn't there for it any more: it stops short, looks about, and goes to look elsewhere. So does one that has looked
/// at him for long enough.
/// </summary>
/// <remarks>
/// It goes round the nearest corner, and where nobody sees it, it is somewhere else. Whoever breaks its rule before its eyes has it back at once, and
/// whoever runs at its heels is caught.
/// </remarks>
public sealed class Misses : MindState
{
    /// <summary>Seconds for which it stands before it turns away.</summary>
    const float Stands = 1.1f;

    /// <summary>Metres to which it goes from him, and the share of its distance that it keeps on its way there.</summary>
    const float Far = 24, Keeps = .75f;
    const int Ways = 14;

    /// <summary>Metres to a place where he doesn't see it, from one at which it looks for one to the next, and how much longer the way there may be.</summary>
    const float Corners = 15, Apart = 1.5f, Round = 1.5f;

    /// <summary>Metres from him to such a place: a low one would only crouch behind the next bench.</summary>
    const float Clear = 3;

    /// <summary>Seconds for which nobody has to see it until it is somewhere else.</summary>
    const float Unseen = .5f;

    /// <summary>Metres of its way by which he sees that it turns away, and how much more each of them counts.</summary>
    const float First = 4, Turned = 6;

    /// <summary>Metres within which it hears whoever breaks its rule by running, how fast that is, and the seconds that it takes.</summary>
    const float Hears = 12, Runs = 3.2f, Doubts = .3f;

    /// <summary>Metres behind it at which somebody runs at its heels, and seconds for which it bears that.</summary>
    const float Heels = 2, Bears = .45f;

    /// <summary>Metres of hearing below which it is deaf.</summary>
    const float Deaf = 1;

    readonly NavPath way = new();
    float since, broken, followed, seenAt;
    bool hasVanished;

    bool IsAtALoss => !mind.GoesOff && Time.Now < since + MathF.Max(Stands, Temper.Believes);

    public override bool IsDue => mind.HasLostTrack && mind.IsSentOut && !senses.isOnSpotted()
        && mind.Prey is { } prey && (Temper.Overlooks > 0 || prey.isCharacterVisibleToAI());
    public override float Pace => IsAtALoss || hasVanished ? Pursuit.OnTheSpot : 1;

    public override void Begin()
    {
        since = seenAt = Time.Now;
        broken = followed = 0;
        hasVanished = false;
        mind.TakeOver();
        legs.removeTarget();
        if (IsAtALoss && mind.creature.CoversEyes != null && mind.Get<Animator>() is var body) body.CrossFade("Cover Eyes", .2f, body.LayerIndex("Meanwhile"));
    }

    public override void End()
    {
        CoverEyes(false);
        mind.LetGo();
    }

    public override void GoOn()
    {
        CoverEyes(IsAtALoss);
        errand.LookAbout();
        broken = mind.Distance < Hears && Temper is { Notices: not null, Hearing: > Deaf } && mind.Prey is { } prey && mind.See(prey.SceneObject).Speed > Runs
            && mind.Notices(prey.SceneObject) ? broken + Time.FrameTime : 0;
        if (broken > Doubts) mind.WhirlRound();
        followed = IsRunAfter ? followed + Time.FrameTime : 0;
        if (followed > Bears)
        {
            mind.Player.Get<JumpScare>()?.Seize(mind.SceneObject);
            return;
        }
        if (IsAtALoss) return;

        if (mind.IsSeen) (seenAt, hasVanished) = (Time.Now, false);
        if (!hasVanished && Time.Now > seenAt + Unseen)
        {
            seenAt = Time.Now;
            hasVanished = mind.Vanish();
            if (hasVanished) legs.removeTarget();
        }
        if (hasVanished || errand.IsOnItsWay) return;

        if (mind.Distance < Far) errand.GoTo(Corner() ?? WayOff());
        else errand.GoThroughRooms(Here, Far);
    }

    /// <summary>As good as touched by him, though it is as fast as he is.</summary>
    bool IsRunAfter => mind.Distance < Heels && mind.Prey is { } prey && -mind.See(prey.SceneObject).Away > Runs
        && !Physics.Ignores(mind.Get<playerController>().capsule, prey.capsule) && mind.IsClearTo(prey);

    void CoverEyes(bool state)
    {
        if (mind.creature.CoversEyes != null) mind.IsBlind = state;
    }

    /// <summary>A room far from him to which it gets without passing him; best if it turns its back to him for that.</summary>
    Vector3 WayOff()
    {
        var (best, him) = (Here, mind.Player.Transform.Position);
        float most = 0, clear = MathF.Min(mind.Distance, Far / 2) * Keeps;
        var rooms = SpawnManager.Instance?.patrol?.patrolList[0].wayPoints ?? [];
        for (int i = 0; i < Ways && rooms.Count > 0; i++)
        {
            var room = Chance.Pick(rooms).Position;
            if (!NavMesh.FindPath(Here, room, NavMesh.AllAreas, way) || way.DistanceTo(him) < clear) continue;

            float good = MathF.Min(Vector3.Distance(room, him), Far * 2) + (Vector3.Distance(way.At(First), him) - mind.Distance) * Turned;
            if (good > most) (best, most) = (room, good);
        }
        return best;
    }

    /// <summary>The nearest place where he doesn't see it, if there is one to which it gets without passing him.</summary>
    Vector3? Corner()
    {
        var him = mind.Player.Transform.Position;
        float clear = MathF.Min(mind.Distance, Far / 2) * Keeps;
        for (float far = Apart; far < Corners; far += Apart)
            for (int side = 0; side < 360; side += 20)
                if (NavMesh.Sample(Here + Quaternion.About(Vector3.UnitY, side) * new Vector3(0, 0, far), Apart / 2, NavMesh.AllAreas, out var ground)
                    && Vector3.Distance(ground.Position, him) > Clear && mind.IsBehindSomething(ground.Position)
                    && NavMesh.FindPath(Here, ground.Position, NavMesh.AllAreas, way)
                    && way.Length < far * Round + 1 && way.DistanceTo(him) > clear) return ground.Position;
        return null;
    }
}
