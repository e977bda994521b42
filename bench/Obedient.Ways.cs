namespace HollowHunt.Bench;

/// <summary>By which ways he runs.</summary>
sealed partial class Obedient
{
    /// <summary>Metres that a door or a crossing is worth.</summary>
    const float Worth = 12;

    /// <summary>Metres from one that stands with its back to him at which he gets by.</summary>
    const float Clear = 2.5f;

    protected override float Safety(Vector3 place, Vector3 here)
    {
        // it can neither turn nor cut off anybody's way
        if (Hunter.Now is Rolls or Curtsies && NavMesh.FindPath(here, place, NavMesh.AllAreas, theWay)
            && theWay.DistanceTo(Hunter.Transform.Position) > MathF.Min(Clear, Hunter.Distance * .8f))
            return Vector3.Distance(place, Hunter.Transform.Position) * 2;

        float safety = base.Safety(place, here);
        if (float.IsInfinity(safety) || Its is not ("Miss Curtsey" or "Hither and Yon" or "Heel" or "The Subtenant" or "Tuft")
            || !NavMesh.FindPath(here, place, NavMesh.AllAreas, theWay)) return safety;

        return Its switch
        {
            "Hither and Yon" => safety + DoorsOnTheWay() * Worth + (IsSoonGone() ? Worth : 0),
            "Heel" => safety - (WasAt(place) ? Worth * 2 : 0),
            "The Subtenant" => safety + (HidesNear(place) ? Worth * 2 : 0),
            "Miss Curtsey" => safety + (IsSoonGone() ? Worth : 0),
            "Tuft" => safety + (heights.GetValueOrDefault(place) > Tall ? Worth * 2 : 0),
            _ => safety,
        };
    }

    /// <summary>Where he has never been.</summary>
    bool HidesNear(Vector3 place) => refuges.Exists(refuge => IsNew(refuge) && Vector3.Distance(refuge.Transform.Position, place) < Worth / 2);

    /// <summary>Before she looks up.</summary>
    bool IsSoonGone()
    {
        const float meanwhile = 11;
        Vector3 eyes = new(0, 1.4f, 0);
        return Engine.Physics.Line(Hunter.Transform.Position + eyes, theWay.At(MathF.Min(meanwhile, theWay.Length)) + eyes, GameLayers.Opaque, triggers: false);
    }

    /// <summary>Seconds of a bow for which he runs, and then goes without a sound, metres that he gets in one, and those at which he has got away.</summary>
    const float Bolts = 3, Gets = 6, Farther = 18;

    float bowsSince;

    /// <summary>Before she looks up, and past her where there is no other way.</summary>
    void GetAway(Vector3 here)
    {
        if (GetOutOfSight(here, (Hunter.Temper.Bows - (Time.Now - bowsSince)) * Gets, Farther)) return;

        if (feared.Count == 0) feared.Add(Hunter.Transform.Position);
        (goal, runs) = (places.MaxBy(place => Safety(place.Position, here)).Position, true);
    }

    /// <summary>Behind whatever is nearest that hides him from it, or so many metres away from it.</summary>
    bool GetOutOfSight(Vector3 here, float most, float farther = float.PositiveInfinity)
    {
        var there = Hunter.Transform.Position;
        if (IsGone(here)) return true;

        float best = most;
        for (int i = 0; i < 16; i++)
            for (float far = 1.5f; far < best; far += 1.5f)
            {
                var place = here + Quaternion.About(Vector3.Up, i * 22.5f) * Vector3.Forward * far;
                if (!NavMesh.Sample(place, .5f, NavMesh.AllAreas, out var ground) || !IsGone(ground.Position)
                    || !NavMesh.FindPath(here, ground.Position, NavMesh.AllAreas, theWay) || theWay.Length > best || theWay.DistanceTo(there) < 2) continue;

                (goal, best) = (ground.Position, theWay.Length);
                runs = true;
            }
        return best < most;

        bool IsGone(Vector3 place) => IsHidden(place) || Vector3.Distance(place, there) > farther;
    }

    /// <summary>All of him.</summary>
    bool IsHidden(Vector3 place)
    {
        const float deep = .7f;
        Vector3 breast = new(0, 1.2f, 0);
        var there = Hunter.Transform.Position;
        var aside = Vector3.Cross(Vector3.UnitY, place - there).Normalized * deep;
        return IsBehind(place) && IsBehind(place + aside) && IsBehind(place - aside);

        bool IsBehind(Vector3 place) => Engine.Physics.Line(there + breast, place + breast, GameLayers.Opaque, triggers: false);
    }

    /// <summary>Those that he can shut behind him.</summary>
    int DoorsOnTheWay()
    {
        const float within = .9f;
        int passed = 0;
        foreach (var door in doors)
        {
            var at = door.Transform.Position - Vector3.Up * Usable.High;
            for (int i = 1; i < theWay.Count; i++)
            {
                var (from, way) = (theWay[i - 1], theWay[i] - theWay[i - 1]);
                float share = Math.Clamp(Vector3.Dot(at - from, way) / MathF.Max(way.LengthSquared(), .01f), 0, 1);
                if (Vector3.Distance(from + way * share, at) > within) continue;

                passed++;
                break;
            }
        }
        return passed;
    }

    /// <summary>Some time ago: that is where he will be looked for.</summary>
    bool WasAt(Vector3 place)
    {
        const int old = 25;
        const float near = 2.5f;
        var trail = Scent.Of(player.SceneObject);
        return trail.Find(place, near) is { } mark && mark < trail.Newest - old;
    }

    /// <summary>Where he still has to go for it, the next first.</summary>
    readonly Queue<Vector3> ring = [];
    /// <summary>Where he has run in one, when, and how often he had been lost before.</summary>
    (Vector3 Place, float Since, int Lost) crossing = (default, float.NegativeInfinity, 0);

    /// <summary>Seconds until which he has to be through, and from which on he tries again.</summary>
    float ringEnds, ringAgain;

    /// <summary>His way to here leads through a ring.</summary>
    bool IsBehindRing => Time.Now < crossing.Since + 60 && crossing.Lost == Hunter.TimesFooled
        && Vector3.Distance(crossing.Place, player.Transform.Position) < 40;

    /// <summary>Before he comes to where he means to rest, or there: it is to lose him.</summary>
    bool RunsInRing()
    {
        const float wide = 2.2f, near = 14, soon = 18, arrived = .7f, lasts = 4, again = 6;
        const int corners = 8;
        var here = player.Transform.Position;
        if (ring.Count == 0)
        {
            bool isTime = Time.Now > ringAgain && (!runs || way.Length < soon) && Hunter.Prey != null && Hunter.Distance > near;
            if (IsBehindRing || !isTime) return false;

            for (int side = 0; side < 360 && ring.Count == 0; side += 45)
            {
                var middle = here + Quaternion.About(Vector3.Up, side) * Vector3.Forward * wide;
                var round = Enumerable.Range(1, corners + 1).Select(i => middle + Quaternion.About(Vector3.Up, i * 360f / corners) * (here - middle)).ToList();
                if (!WasAt(middle) && round.TrueForAll(place => !NavMesh.Raycast(middle, place, NavMesh.AllAreas, out _))) round.ForEach(ring.Enqueue);
            }
            if (ring.Count == 0) return false;

            ringEnds = Time.Now + lasts;
        }

        while (ring.Count > 0 && Vector3.Distance(ring.Peek().WithY(here.Y), here) < arrived) ring.Dequeue();
        if (ring.Count == 0 || Hunter.Chases || Time.Now > ringEnds)
        {
            if (ring.Count > 0) ringAgain = Time.Now + again;
            else crossing = (here, Time.Now, Hunter.TimesFooled);
            ring.Clear();
            return false;
        }

        Hold(KeyCode.X, false);
        Hold(KeyCode.LeftShift, true);
        player.playerInput.overrideInputValues(0, TurnTo(ring.Peek() - here) < 70 ? 1 : .2f, true);
        return true;
    }

    /// <summary>Metres from where he has run in a ring at which he is out of the way.</summary>
    const float OffRing = 5;

    /// <summary>Stands still beyond it while he is looked for in there: it looks up only for who runs.</summary>
    bool LetsItSniff() => IsBehindRing && Hunter.Now is Tracks && Hunter.IsBlind && Hunter.Distance < Detour
        && Vector3.Distance(crossing.Place, player.Transform.Position) > OffRing && LooksAtIt();

    /// <summary>As far beyond it as there is room; and to where there is room for one, if there was none.</summary>
    void GetOffRing(Vector3 here)
    {
        if (runs && way.Length > 1 || Hunter.Prey == null) return;
        if (!IsBehindRing && ring.Count == 0 && !IsRidOfIt) GoAway(here, Elsewhere, Behind);
        if (!IsBehindRing || Vector3.Distance(crossing.Place, here) > OffRing) return;

        float best = 0;
        for (int i = 0; i < 16; i++)
            for (float far = OffRing; far < OffRing * 2; far++)
            {
                var place = crossing.Place + Quaternion.About(Vector3.Up, i * 22.5f) * Vector3.Forward * far;
                float good = MathF.Min(Vector3.Distance(place, Hunter.Transform.Position), Detour * 2) + far - (WasAt(place) ? Worth : 0);
                if (good <= best || NavMesh.Raycast(here, place, NavMesh.AllAreas, out _)) continue;

                (best, goal) = (good, place);
                runs = true;
            }
    }

    /// <summary>Metres to somewhere else, and from it on his way there; and the same for one that follows his trail.</summary>
    const float Elsewhere = 9, Aloof = 6, Detour = 22, Behind = 12;

    /// <summary>While it has lost him: it will come again to where his way ends.</summary>
    void GoElsewhere(Vector3 here, float far, float clear)
    {
        if (IsRidOfIt && !runs && Hunter.Distance >= far) GoAway(here, far, clear);
    }

    void GoAway(Vector3 here, float far, float clear)
    {
        var there = Hunter.Transform.Position;
        var free = places.FindAll(place => Vector3.Distance(place.Position, here) > far
            && NavMesh.FindPath(here, place.Position, NavMesh.AllAreas, theWay) && theWay.DistanceTo(there) > clear);
        if (free.Count > 0) (goal, runs) = (free.MaxBy(Good).Position, true);

        float Good(Transform place) => Vector3.Distance(place.Position, there) - (Its == "Heel" && WasAt(place.Position) ? Detour : 0);
    }

    /// <summary>Out of whatever it sees by, to its side.</summary>
    void StepOut(Vector3 here, float degrees)
    {
        const float near = 9, far = 3.5f, clear = 2.4f;
        if (IsRidOfIt || !IsBefore(near)) return;

        var (there, ahead) = (Hunter.Transform.Position, Hunter.Transform.Forward);
        float best = Aside(here);
        for (int i = 0; i < 12; i++)
        {
            var place = here + Quaternion.About(Vector3.Up, i * 30) * Vector3.Forward * far;
            if (Vector3.Distance(place, there) < clear || NavMesh.Raycast(here, place, NavMesh.AllAreas, out _) || Aside(place) <= best) continue;

            best = Aside(place);
            (goal, runs) = (place, true);
        }

        float Aside(Vector3 place) => MathF.Min(Vector3.Angle(ahead, (place - there).WithY(0)), degrees * 2);
    }

    /// <summary>Behind him, as one does who looks back for that.</summary>
    void ShutDoor()
    {
        var here = player.Transform.Position;
        if (Hunter.Distance < 3 || way.Count < 2) return;

        var door = doors.Find(door => door.isDoorOpened() && !door.moving && door.charactersInside
            && Vector3.Dot((way[1] - here).WithY(0).Normalized, (here - door.Transform.Position).WithY(0)) > .5f);
        if (door != null) player.Get<usingDevicesSystem>().useCurrentDevice(door.SceneObject);
    }

    void Charge()
    {
        const float near = 8.5f;
        if (!IsBefore(near) || !Hunter.State<Scatters>().IsAfraid || Hunter.Now is Scatters) return;

        (goal, runs) = (Hunter.Transform.Position, true);
    }

    /// <summary>To the middle of the room, and stays there for as long as it stands at a loss.</summary>
    bool KeepsOff()
    {
        const float near = 14, least = 1.2f;
        if (!IsRidOfIt) ridSince = Time.Now;
        if (!IsBefore(Hunter.Temper.Sight)) return false;
        // with the next step it would know him again, as long as it doesn't turn away
        if (Hunter.IsBlind) return !Steals() && Stands();
        if (Hunter.Distance > near) return false;

        var here = player.Transform.Position;
        var middle = Middle(here, least);
        if (middle == here) return !Hunter.Senses.isOnSpotted() && FromWall(here) > least && Stands();

        if (TurnTo(middle - here) > 60) return Stands();

        Hold(KeyCode.LeftShift, true);
        player.playerInput.overrideInputValues(0, 1, true);
        return true;
    }

    /// <summary>Metres that are plenty.</summary>
    const float Plenty = 3.2f;

    static float FromWall(Vector3 place) => Seeping.Walls(place, Plenty).Select(static wall => wall.Distance).DefaultIfEmpty(Plenty).Min();

    /// <summary>Where the nearest wall is farther away than here, and than the least.</summary>
    static Vector3 Middle(Vector3 here, float least)
    {
        var middle = here;
        float best = MathF.Max(FromWall(here), least);
        for (int i = 0; i < 16; i++)
            for (float far = 1; far < 5; far += 1)
            {
                var place = here + Quaternion.About(Vector3.Up, i * 22.5f) * Vector3.Forward * far;
                if (!NavMesh.Raycast(here, place, NavMesh.AllAreas, out _) && FromWall(place) > best + .2f) (middle, best) = (place, FromWall(place));
            }
        return middle;
    }

    /// <summary>He waits there for whatever comes.</summary>
    void RestInMiddle(Vector3 here)
    {
        if (!runs && Middle(here, 0) is var middle && Vector3.Distance(middle, here) > .7f) (goal, runs) = (middle, true);
    }

    /// <summary>Seconds after which he goes without a sound, if it has lost him and doesn't get on.</summary>
    const float Lets = 3;

    float ridSince;

    bool Steals() => walks = Time.Now > ridSince + Lets;

    /// <summary>Beside its way.</summary>
    Vector3? beside;

    /// <summary>Lets it come, goes aside once it can't turn any more, and away from behind it.</summary>
    bool StepsAside()
    {
        const float near = 4, far = 13, arrived = .3f;
        var (here, there) = (player.Transform.Position, Hunter.Transform.Position);
        bool rolls = Hunter.Now is Rolls;
        if (!rolls) beside = null;
        bool isPast = rolls && (Hunter.State<Rolls>().HasPassed || Vector3.Dot(here - there, Hunter.Transform.Forward) < 0);
        if (isPast || !IsBefore(far)) return false;

        if (!rolls)
        {
            // it has to come straight at him
            if (Hunter.Now is not (Comes or Stares) || Hunter.Distance < near || !Hunter.State<Rolls>().IsReady
                || NavMesh.Raycast(there, here, NavMesh.AllAreas, out _) || Beside() == null) return false;

            Hold(KeyCode.X, false);
            return LooksAtIt();
        }
        beside ??= Beside();
        if (beside is not { } place) return false;

        Hold(KeyCode.X, false);
        var way = (place - here).WithY(0);
        if (way.Length() < arrived) return LooksAtIt();
        if (TurnTo(way) > 60) return Stands();

        Hold(KeyCode.LeftShift, true);
        player.playerInput.overrideInputValues(0, 1, true);
        return true;

        // where there is more room
        Vector3? Beside()
        {
            const float least = 1.4f, most = 2.6f;
            var side = Vector3.Cross(Vector3.UnitY, (here - there).WithY(0).Normalized) * most;
            Vector3 left = End(-side), right = End(side), best = Vector3.Distance(left, here) > Vector3.Distance(right, here) ? left : right;
            return Vector3.Distance(best, here) < least ? null : best;
        }

        Vector3 End(Vector3 side) => NavMesh.Raycast(here, here + side, NavMesh.AllAreas, out var wall) ? wall.Position : here + side;
    }
}
