namespace HollowHunt.Tests;

/// <summary>Plays the hunted with simple good sense, by the player's own keys: runs where no hunter comes first, and waits where none sees it.</summary>
/// <remarks>It knows only of those who are in sight or near enough to be heard.</remarks>
public class Fugitive : Behaviour
{
    const float Heard = 16, Sees = 40, TurnSpeed = 420, Thinks = .4f;

    public playerController player;

    readonly NavPath way = new(), tried = new(), theirs = new();
    readonly List<Vector3> feared = [];
    List<Transform> places;
    Vector3 goal, stoodAt;
    float nextThought, stoodSince;
    bool flees;

    /// <summary>Gets into the nearest place to hide, before anybody hunts.</summary>
    public static void Hide(playerController player)
    {
        var place = Scenes.FindAll<hideCharacterFixedPlaceSystem>().MinBy(p => Vector3.Distance(p.Transform.Position, player.Transform.Position)).Transform;
        player.Transform.Position = (place.Position + place.Forward * .7f).WithY(place.Position.Y - Usable.High);
        for (int i = 0; i < 30; i++) GameLoop.Frame(1 / 60f);
        player.Get<usingDevicesSystem>().useCurrentDevice(place.SceneObject);
    }

    protected override void OnStart()
    {
        places = SpawnManager.Instance.patrol.patrolList[0].wayPoints;
        goal = player.Transform.Position;
    }

    protected override void OnFrame()
    {
        var here = player.Transform.Position;
        if (Time.Now >= nextThought) Think(here);
        if (flees) NavMesh.FindPath(here, goal, NavMesh.AllAreas, way);
        bool goes = flees && way.Count > 1 && way.Length > .5f;
        player.playerInput.overrideInputValues(0, goes ? 1 : 0, true);
        Hold(KeyCode.LeftShift, goes);
        Hold(KeyCode.E, goes && player.Get<usingDevicesSystem>().objectToUse?.Get<doorSystem>() is { } door && door.isDoorClosed());
        if (!goes) return;

        int next = 1;
        while (next < way.Count - 1 && Vector3.Distance(way[next], here) < .5f) next++;
        var eyes = player.Get<playerComponentsManager>().mainPlayerCamera;
        float turn = Vector3.SignedAngle(eyes.playerCameraTransform.Forward.OnPlane(Vector3.Up), (way[next] - here).OnPlane(Vector3.Up), Vector3.Up),
            most = TurnSpeed * Time.FrameTime;
        eyes.setLookAngleValue(new(Math.Clamp(turn, -most, most), 0));
        player.playerInput.overrideInputValues(0, MathF.Abs(turn) < 70 ? 1 : .2f, true);
        OpenWhatStops(here);
    }

    void OpenWhatStops(Vector3 here)
    {
        Hold(KeyCode.E, false);
        if (Vector3.Distance(here, stoodAt) > .25f) (stoodAt, stoodSince) = (here, Time.Now);
        if (Time.Now < stoodSince + .25f) return;

        Hold(KeyCode.E, true);
        stoodSince = Time.Now + .6f;
    }

    void Think(Vector3 here)
    {
        nextThought = Time.Now + Thinks;
        feared.Clear();
        bool chased = false;
        foreach (var hunter in SpawnManager.Instance.monstersSpawned)
        {
            var there = hunter.Transform.Position;
            float far = Vector3.Distance(here, there);
            bool seen = far < Sees && !Physics.Line(here + Vector3.Up * 1.6f, there + Vector3.Up * 1.4f, out _, GameLayers.Ground);
            if (far < Heard || seen) feared.Add(there);
            chased |= seen || far < Heard / 2;
        }
        flees = chased || flees && way.Length > 1;
        if (!chased) return;

        float best = Safety(goal, here) + 5;
        foreach (var place in places)
            if (Safety(place.Position, here) is var safe && safe > best) (best, goal) = (safe, place.Position);
    }

    /// <summary>How many metres of the way there nobody can cut off, and how far from all it ends.</summary>
    float Safety(Vector3 place, Vector3 here)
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

    static void Hold(KeyCode key, bool down)
    {
        if (Input.IsHeld(key) == down) return;

        if (down) Devices.Press(key);
        else Devices.Release(key);
    }
}
