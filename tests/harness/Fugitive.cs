namespace HollowHunt.Tests;

/// <summary>Plays the hunted with simple good sense, by the player's own keys: runs where no hunter comes first, and waits where none sees it.</summary>
/// <remarks>It knows only of those who are in sight or near enough to be heard.</remarks>
public class Fugitive : Runner
{
    const float Heard = 16, Sees = 40;

    /// <summary>Seconds for which he looks the same way.</summary>
    const float Looks = 3;

    /// <summary>Seconds from one look over his shoulder to the next; it lasts until he thinks again.</summary>
    const float GlancesAgain = 2.5f;

    readonly NavPath tried = new(), theirs = new();
    /// <summary>Where those are of whom he knows.</summary>
    protected readonly List<Vector3> feared = [];
    float looksAgain, glancesAt, slipsUntil;
    bool wasSilent;

    /// <summary>Gets into the nearest place to hide, before anybody hunts.</summary>
    public static void Hide(playerController player)
    {
        var place = Scenes.FindAll<hideCharacterFixedPlaceSystem>().MinBy(p => Vector3.Distance(p.Transform.Position, player.Transform.Position)).Transform;
        player.Transform.Position = (place.Position + place.Forward * .7f).WithY(place.Position.Y - Usable.High);
        for (int i = 0; i < 30; i++) GameLoop.Frame(1 / 60f);
        player.Get<usingDevicesSystem>().useCurrentDevice(place.SceneObject);
    }

    protected override void Think(Vector3 here)
    {
        feared.Clear();
        bool chased = false;
        foreach (var hunter in SpawnManager.Instance.monstersSpawned)
        {
            var there = hunter.Transform.Position;
            float far = Vector3.Distance(here, there);
            bool seen = far < Sees && !Physics.Line(here + Vector3.Up * 1.6f, there + Vector3.Up * 1.4f, out _, GameLayers.Hides);
            if (far < Heard || seen) feared.Add(there);
            chased |= seen || far < Heard / 2;
        }
        runs = chased || runs && way.Length > 1;
        LookBack();
        if (!runs || !GetsAway) watched = WhereOneCanCome(here);
        if (!chased) return;

        float best = Safety(goal, here) + 5;
        foreach (var place in places)
            if (Safety(place.Position, here) is var safe && safe > best) (best, goal) = (safe, place.Position);
        if (Time.Now < slipsUntil || Vector3.Distance(goal, here) < 1) SlipPast(here);
    }

    /// <summary>Whoever stands in a corner waits until it is near, and then runs round it, if there is room.</summary>
    void SlipPast(Vector3 here)
    {
        const float nearest = 3, near = 5.5f, aside = 2.3f, beyond = 4, lasts = .7f;
        var hunter = feared.MinBy(hunter => Vector3.Distance(hunter, here));
        var ahead = (hunter - here).WithY(0);
        if (Time.Now >= slipsUntil && ahead.Length() is < nearest or > near || MathF.Abs(hunter.Y - here.Y) > 1) return;

        ahead = ahead.Normalized;
        foreach (int side in (int[])[-1, 1])
        {
            var by = hunter + Vector3.Cross(Vector3.UnitY, ahead) * (side * aside);
            var behind = by + ahead * beyond;
            if (NavMesh.Raycast(here, by, NavMesh.AllAreas, out _) || NavMesh.Raycast(by, behind, NavMesh.AllAreas, out _)) continue;

            goal = Time.Now < slipsUntil ? behind : by;
            if (Time.Now >= slipsUntil) slipsUntil = Time.Now + lasts;
            return;
        }
    }

    /// <summary>Whoever has nowhere to run looks at what comes.</summary>
    bool GetsAway => runs && way.Length > .5f;

    /// <summary>Over his shoulder now and then, while he hears somebody behind him, and when it falls silent.</summary>
    void LookBack()
    {
        bool wants = GetsAway && feared.Count > 0 && (Time.Now > glancesAt + GlancesAgain || Sounds.Hushed && !wasSilent);
        wasSilent = Sounds.Hushed;
        if (wants) glancesAt = Time.Now;
        Hold(KeyCode.X, wants);
    }

    /// <summary>Along the way by which the nearest would come that he hears; else to where there is most to see.</summary>
    Vector3? WhereOneCanCome(Vector3 here)
    {
        if (feared.Count > 0 && NavMesh.FindPath(here, feared.MinBy(hunter => Vector3.Distance(hunter, here)), NavMesh.AllAreas, tried) && tried.Count > 1)
            return tried[1];
        if (watched != null && Time.Now < looksAgain) return watched;

        looksAgain = Time.Now + Looks;
        return Enumerable.Range(0, 12).Select(way => here + Quaternion.About(Vector3.Up, way * 30 + Chance.Range(0, 30)) * Vector3.Forward * Sees)
            .MaxBy(there => Physics.Line(here + Vector3.Up * 1.6f, there + Vector3.Up * 1.6f, out var wall, GameLayers.Hides) ? wall.Distance : Sees);
    }

    /// <summary>How many metres of the way there nobody can cut off, and how far from all it ends.</summary>
    protected virtual float Safety(Vector3 place, Vector3 here)
    {
        const float step = 2;
        if (!NavMesh.FindPath(here, place, NavMesh.AllAreas, tried)) return float.NegativeInfinity;

        float gone = 0;
        for (int i = 1; i < tried.Count; i++)
        {
            float length = Vector3.Distance(tried[i - 1], tried[i]);
            for (float at = step / 2; at < length; at += step)
            {
                var point = Vector3.Lerp(tried[i - 1], tried[i], at / length);
                foreach (var hunter in feared)
                    if (CanCutOff(hunter, point, gone + at)) return gone + at;
            }
            gone += length;
        }
        return gone + feared.Min(hunter => Vector3.Distance(place, hunter));
    }

    /// <summary>Whether a hunter is there first. It runs a little slower; but through walls it only seems near.</summary>
    bool CanCutOff(Vector3 hunter, Vector3 point, float myWay)
    {
        float mostWay = myWay * .85f + 1;
        return Vector3.Distance(hunter, point) < mostWay && NavMesh.FindPath(hunter, point, NavMesh.AllAreas, theirs) && theirs.Length < mostWay;
    }
}
