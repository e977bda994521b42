/*
 * Raises a mound of earth that gives up something when struck and closes again later. Put builds
 * the mound and hands ComeUp to its melee surface; a blow then hides the heap, spawns the next of
 * finds and sets openUntil, and OnFrame shows the heap again once that time has passed. openUntil
 * is 0 while the earth is closed, and Show(true) sets it back to 0.
 */
namespace HollowHunt;

/// <summary>Lies in the ground where that is a little higher. A blow from above brings it up; later there is something else.</summary>
public class Buried : Behaviour
{
    /// <summary>Seconds until the earth has closed again.</summary>
    const float Closes = 30;

    static readonly Material earth = new() { Surface = SurfaceKind.Earth, Color = new(.33f, .25f, .17f), Wear = .6f };

    public string[] finds = [];

    int next;
    float openUntil;

    public static void Put(Site at, params string[] finds)
    {
        Buried own = new() { finds = finds };
        var mound = at.Moving("Mound",
            heap => heap.Ball(earth, new(0, -.02f, 0), new(.75f, .2f, .6f), 12).Ball(earth, new(.2f, 0, .16f), new(.3f, .15f, .28f), 8),
            own, new hiddenMeleeSurface(),
            new meleeAttackSurfaceInfo { surfaceName = nameof(Stuffing.Earth), useEventOnSurfaceDetected = true, eventOnSurfaceDeteceted = { own.ComeUp } });
        at.Prepare(Impacts.Earth);
        mound.Transform.LocalAngles += new Vector3(0, at.Luck(0, 360), 0);
    }

    public void ComeUp()
    {
        // With no finds it stops here, since finds[next] and the remainder by the length would
        // both throw on an empty array.
        if (Time.Now < openUntil || finds.Length == 0) return;

        Show(false);
        var place = Transform.Position + Vector3.UnitY * .15f;
        Sprays.Clods.Throw(26, place, Quaternion.Look(Vector3.UnitY));
        Sprays.Dust.Throw(8, place, Quaternion.Look(Vector3.UnitY));
        Sounds.PlayAt(Impacts.Earth, place, nearDistance: 3, farDistance: 40);
        Qorvel_Utils.Manager<inventoryListManager>()?.spawnInventoryObjectByName(finds[next], 1, place + Vector3.UnitY * .2f, Transform.Rotation);
        // Three finds come up as 0, 1, 2 and then 0 again.
        next = (next + 1) % finds.Length;
        openUntil = Time.Now + Closes;
    }

    protected override void OnFrame()
    {
        if (openUntil > 0 && Time.Now > openUntil) Show(true);
    }

    void Show(bool state)
    {
        if (state) openUntil = 0;
        Get<hiddenMeleeSurface>().setHiddenSurfaceEnabledState(state);
        foreach (var heap in SceneObject.GetAllBelow<MeshRenderer>()) heap.Enabled = state;
    }
}
