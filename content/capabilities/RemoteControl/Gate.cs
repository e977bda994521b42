/*
 * Builds an arch with a lamp and a trigger, and remembers whether a body has gone through. The
 * gate that completes the set starts a routine that puts them all back to waiting after a pause.
 */
namespace HollowHunt;

/// <summary>Lights up when something rolls through it; when all of them shine, they go out together.</summary>
public class Gate : Behaviour
{
    const float Shines = 3;

    public Light lamp;

    static readonly Color waits = new(1, .45f, .15f), passed = new(.25f, 1, .45f);

    bool isPassed;

    public static void Build(Site at)
    {
        foreach (int side in (int[])[-1, 1]) at.Tube(Stuffs.Iron, new(side * .9f, 0, 0), new(side * .9f, 1.5f, 0), .05f, sides: 8);
        at.Tube(Stuffs.Iron, new(-.9f, 1.5f, 0), new(.9f, 1.5f, 0), .05f, sides: 8).Ball(Stuffs.Glow(new(.9f, .85f, .7f)), new(0, 1.62f, 0), new(.2f), 10);
        Light lamp = new() { Color = waits, Intensity = 3, Range = 4 };
        at.At(0, 1.3f, 0)
            .Put(new("Gate") { lamp, new Gate { lamp = lamp }, new BoxCollider { IsTrigger = true, Center = new(0, -.6f, 0), Size = new(1.7f, 1.3f, .3f) } });
    }

    protected override void OnTriggerEnter(Collider other)
    {
        // A gate that shines already stops here too, so one full set starts the routine once.
        if (isPassed || other.Body == null) return;

        Show(true);
        // The gates are looked up in the scene at each passing, so those of different courses
        // would count as one set.
        var all = Scenes.FindAll<Gate>();
        if (all.TrueForAll(gate => gate.isPassed)) StartRoutine(GoOut(all));
    }

    static IEnumerator<Wait> GoOut(List<Gate> all)
    {
        yield return Wait.Seconds(Shines);
        foreach (var gate in all) gate.Show(false);
    }

    void Show(bool state)
    {
        isPassed = state;
        (lamp.Color, lamp.Intensity) = state ? (passed, 6) : (waits, 3);
    }
}
