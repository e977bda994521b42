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

    /// <summary>The share of its chase at which it takes its first steps.</summary>
    const float Heavily = .4f;

    /// <summary>Seconds until it has found its own pace as it goes.</summary>
    const float Gathers = 1;

    /// <summary>The share of its chase at which it goes then.</summary>
    const float Walks = .74f;

    /// <summary>Seconds for which he may look after it where no corner is near.</summary>
    const float Lingers = 2;

    /// <summary>Metres from him within which it doesn't part while he looks after it.</summary>
    const float Aloof = 3;

    /// <summary>Seconds for which he may look after it on its way to a corner.</summary>
    const float Turning = 4;

    /// <summary>Seconds for which it goes on losing him while he looks after it.</summary>
    const float Longest = 5;

    /// <summary>Seconds until it tries again to be gone.</summary>
    const float TriesAgain = .5f;

    /// <summary>Metres to which one on legs of its own backs away before it turns, as it would sweep over him.</summary>
    const float Apace = 3;

    /// <summary>Metres a second at which it backs away.</summary>
    const float Backs = 1.8f;

    /// <summary>Seconds for which it backs away at most.</summary>
    const float Back = .9f;

    /// <summary>Metres to which it goes from him.</summary>
    const float Far = 24;

    /// <summary>The share of its distance that it keeps on its way there.</summary>
    const float Keeps = .75f;

    const int Ways = 14;

    /// <summary>Metres to a place where he doesn't see it.</summary>
    const float Corners = 8;

    /// <summary>Metres from one place at which it looks for one to the next.</summary>
    const float Apart = 1.5f;

    /// <summary>How many times as long the way to a corner may be as it is far.</summary>
    const float Round = 1.5f;

    /// <summary>Metres from him to such a place: a low one would only crouch behind the next bench.</summary>
    const float Clear = 3;

    /// <summary>Seconds for which nobody has to see it until it is somewhere else.</summary>
    const float Unseen = .8f;

    /// <summary>Metres from him from which on it may vanish: he hears it go, and may look round.</summary>
    const float Heard = 5;

    /// <summary>Metres of its way by which he sees that it turns away.</summary>
    const float First = 4;

    /// <summary>How much more each metre of that counts.</summary>
    const float Turned = 6;

    /// <summary>Metres within which it hears whoever breaks its rule by running.</summary>
    const float Hears = 12;

    /// <summary>Metres a second from which on somebody runs.</summary>
    const float Runs = 3.2f;

    /// <summary>Seconds for which he has to run until it is sure of that.</summary>
    const float Doubts = .3f;

    /// <summary>Metres behind it at which somebody runs at its heels.</summary>
    const float Heels = 2;

    /// <summary>Seconds for which it bears somebody at its heels.</summary>
    const float Bears = .45f;

    /// <summary>Metres of hearing below which it is deaf.</summary>
    const float Deaf = 1;

    readonly NavPath way = new();
    float since, broken, followed, seenAt, setOut, partsAt;
    bool hasVanished, parts;

    bool IsAtALoss => !mind.GoesOff && Time.Now < since + MathF.Max(Stands, Temper.Believes);

    public override bool IsDue => Departure is { IsOn: true } || mind.HasLostTrack && mind.IsSentOut && !senses.isOnSpotted()
        && mind.Prey is { } prey && (Temper.Overlooks > 0 || prey.isCharacterVisibleToAI());
    public override float Pace => IsAtALoss || hasVanished || Departure.IsOn ? Pursuit.OnTheSpot
        : IsComeAfter ? 1 : float.Lerp(Heavily, Walks, Maths.Share(setOut, setOut + Gathers, Time.Now));
    public override bool IsCalm => true;

    Departure Departure => mind.Get<Departure>();

    /// <summary>It doesn't stand in the way of whoever runs where it goes.</summary>
    bool IsComeAfter => mind.Distance < Hears && mind.Prey is { } prey && -mind.See(prey.SceneObject).Away > Runs;

    public override void Begin()
    {
        since = seenAt = setOut = Time.Now;
        broken = followed = 0;
        partsAt = float.PositiveInfinity;
        hasVanished = parts = false;
        mind.TakeOver();
        legs.removeTarget();
        if (IsAtALoss && mind.creature.CoversEyes != null && mind.Get<Animator>() is var body) body.CrossFade("Cover Eyes", .2f, body.LayerIndex("Meanwhile"));
    }

    public override void End()
    {
        CoverEyes(false);
        Departure.End();
        mind.LetGo();
    }

    public override void GoOn()
    {
        CoverEyes(IsAtALoss);
        errand.LookAbout();
        broken = mind.Distance < Hears && Temper is { Notices: not null, Hearing: > Deaf } && mind.Prey is { } prey && mind.See(prey.SceneObject).Speed > Runs
            && mind.Notices(prey.SceneObject) ? broken + Time.FrameTime : 0;
        if (broken > Doubts)
        {
            Departure.End();
            mind.WhirlRound();
        }
        followed = IsRunAfter ? followed + Time.FrameTime : 0;
        if (followed > Bears)
        {
            Departure.End();
            mind.Mercy.Take(mind.Player, Taken.Chased);
            return;
        }
        if (BacksAway()) return;

        if (IsAtALoss) setOut = Time.Now;
        if (!hasVanished && Time.Now < setOut + Longest) mind.GoOnLosing();
        if (IsAtALoss || Departure.IsOn) return;

        if (mind.IsSeen) (seenAt, hasVanished) = (Time.Now, false);
        if (!hasVanished && Time.Now > seenAt + Unseen && mind.Distance > Heard)
        {
            seenAt = Time.Now;
            hasVanished = mind.Vanish();
        }
        hasVanished |= parts;
        parts = false;
        if (hasVanished) legs.removeTarget();
        else if (Time.Now > partsAt && mind.Distance > Aloof && mind.IsSeen) Part();
        if (hasVanished || parts || errand.IsOnItsWay) return;

        if (mind.Distance < Far) Go();
        else errand.GoThroughRooms(Here, Far);
    }

    bool BacksAway()
    {
        var away = (Here - mind.Player.Transform.Position).WithY(0);
        if (!mind.GoesOff || mind.creature.Beast == null || away.Length() > Apace || Time.Now > since + Back) return false;

        (legs as Striding)?.Face(-away);
        senses.lookAtDirection(-away);
        mind.StepBack(away, Backs * Maths.Share(since, since + Back / 2, Time.Now));
        setOut = Time.Now;
        return true;
    }

    void Go()
    {
        var corner = Corner();
        partsAt = setOut + (corner == null ? Lingers : Turning);
        errand.GoTo(corner ?? WayOff());
    }

    /// <summary>He looks after it for too long.</summary>
    void Part()
    {
        partsAt = Time.Now + TriesAgain;
        if (mind.Elsewhere() is not { } place) return;

        parts = true;
        legs.removeTarget();
        Departure.Begin(place);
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
