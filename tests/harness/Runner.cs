/*
 * Steers a player by the input a person would give, along a path that is found anew each frame
 * while runs is set. A derived class sets goal, runs, walks and watched in Think, which OnFrame
 * calls at intervals. OnFrame then holds the keys and turns the view towards the next point, and
 * OpenWhatStops presses E when he gets no further.
 */
namespace HollowHunt.Tests;

/// <summary>Plays the hunted by the player's own keys: runs to a goal, and opens what is in the way.</summary>
public abstract class Runner : Behaviour
{
    const float TurnSpeed = 420, Thinks = .4f;

    public playerController player;

    protected readonly NavPath way = new();
    protected List<Transform> places;
    protected Vector3 goal;
    protected bool runs;
    /// <summary>He goes without hurry.</summary>
    protected bool walks;
    /// <summary>Where to look while he stands.</summary>
    protected Vector3? watched;

    Vector3 stoodAt;
    float nextThought, stoodSince;

    /// <summary>Chooses the goal, and whether to go there at all.</summary>
    protected abstract void Think(Vector3 here);

    protected override void OnStart()
    {
        places = SpawnManager.Instance.patrol.patrolList[0].wayPoints;
        goal = player.Transform.Position;
    }

    protected override void OnFrame()
    {
        var here = player.Transform.Position;
        if (Time.Now >= nextThought)
        {
            nextThought = Time.Now + Thinks;
            Think(here);
        }
        if (runs) NavMesh.FindPath(here, goal, NavMesh.AllAreas, way);
        bool goes = runs && way.Count > 1 && way.Length > .5f;
        player.playerInput.overrideInputValues(0, goes ? 1 : 0, true);
        Hold(KeyCode.LeftShift, goes && !walks);
        Hold(KeyCode.E, goes && player.Get<usingDevicesSystem>().objectToUse?.Get<doorSystem>() is { } door && door.isDoorClosed());
        if (!goes)
        {
            if (watched is { } place) TurnTo(place - here);
            return;
        }

        // Points nearer than half a metre are passed over, but not the last one, so next stays a
        // valid index.
        int next = 1;
        while (next < way.Count - 1 && Vector3.Distance(way[next], here) < .5f) next++;
        // Replaces the full forward value set above: with 70 degrees or more to turn he goes at a
        // fifth, and so doesn't run wide of the corner.
        player.playerInput.overrideInputValues(0, TurnTo(way[next] - here) < 70 ? 1 : .2f, true);
        OpenWhatStops(here);
    }

    /// <returns>Degrees that are missing.</returns>
    protected float TurnTo(Vector3 direction)
    {
        var eyes = player.Get<playerComponentsManager>().mainPlayerCamera;
        if (!eyes.cameraCanRotate) return 0;

        // At 60 frames a second 420 / 60 = 7 degrees are the most for one frame; what is returned
        // is the angle before this step.
        float turn = Vector3.SignedAngle(eyes.playerCameraTransform.Forward.OnPlane(Vector3.Up), direction.OnPlane(Vector3.Up), Vector3.Up),
            most = TurnSpeed * Time.FrameTime;
        eyes.setLookAngleValue(new(Math.Clamp(turn, -most, most), 0));
        return MathF.Abs(turn);
    }

    void OpenWhatStops(Vector3 here)
    {
        Hold(KeyCode.E, false);
        if (Vector3.Distance(here, stoodAt) > .25f) (stoodAt, stoodSince) = (here, Time.Now);
        if (Time.Now < stoodSince + .25f) return;

        Hold(KeyCode.E, true);
        // Lies in the future on purpose: if he stays where he is, the next press comes after .6 +
        // .25 = .85 seconds.
        stoodSince = Time.Now + .6f;
    }

    protected static void Hold(KeyCode key, bool down)
    {
        // Passes on changes only, so it can be called each frame without pressing a held key
        // again.
        if (Input.IsHeld(key) == down) return;

        if (down) Devices.Press(key);
        else Devices.Release(key);
    }
}
