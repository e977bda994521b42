namespace HollowHunt.Bench;

/// <summary>By which ways he runs.</summary>
sealed partial class Obedient
{
    /// <summary>Metres that a door or a crossing is worth.</summary>
    const float Worth = 12;

    protected override float Safety(Vector3 place, Vector3 here)
    {
        float safety = base.Safety(place, here);
        if (float.IsInfinity(safety) || Its is not ("Inchmeal" or "Pip" or "Miss Curtsey" or "Hither and Yon" or "Brolly" or "Heel")
            || !NavMesh.FindPath(here, place, NavMesh.AllAreas, theWay)) return safety;

        return Its switch
        {
            "Hither and Yon" or "Brolly" => safety + DoorsOnTheWay() * Worth,
            "Heel" => safety + (CrossesHisWay() ? Worth * 2 : 0),
            _ => safety - InSight(),
        };
    }

    /// <summary>Metres of his way: rather behind something than far away.</summary>
    float InSight()
    {
        float seen = 0;
        for (int i = 1; i < theWay.Count; i++)
        {
            var corner = theWay[i];
            if (!Engine.Physics.Line(Hunter.Transform.Position + Vector3.Up * 1.5f, corner + Vector3.Up * 1.5f, GameLayers.Ground, triggers: false))
                seen += Vector3.Distance(theWay[i - 1], corner);
        }
        return seen;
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

    /// <summary>Where he went so long ago that there is a detour to be smelt.</summary>
    bool CrossesHisWay()
    {
        const int old = 25;
        const float step = 2, within = 1;
        var trail = Scent.Of(player.SceneObject);
        for (float at = step; at < theWay.Length; at += step)
            if (trail.Find(theWay.At(at), within) is { } mark && mark < trail.Newest - old) return true;
        return false;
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

    /// <summary>Once it rolls.</summary>
    bool StepsAside()
    {
        if (Hunter.Now is not Rolls || !IsBefore(13)) return false;

        var (here, ahead) = (player.Transform.Position, Hunter.Transform.Forward);
        var side = Vector3.Cross(Vector3.UnitY, ahead);
        // to where he is already, if there is room
        if (Vector3.Dot(here - Hunter.Transform.Position, side) < 0) side = -side;
        if (NavMesh.Raycast(here, here + side * 1.5f, NavMesh.AllAreas, out _)) side = -side;
        if (TurnTo(side) > 60) return Stands();

        Hold(KeyCode.LeftShift, true);
        player.playerInput.overrideInputValues(0, 1, true);
        return true;
    }
}
