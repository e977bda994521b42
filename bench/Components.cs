/*
 * Finds what idle components add to a frame, as the difference between a scene with ten thousand
 * of them and one without, and what cloning a hunter costs.
 */
namespace HollowHunt.Bench;

class Components : Room
{
    class Idle : Behaviour;

    public override void Measure()
    {
        // The mean of 20 frames, since the difference sought is small beside the scatter of a
        // single one.
        double Frame() => Enumerable.Range(0, 20).Average(_ => Milliseconds(() => GameLoop.Frame(1 / 60f)));

        GameLoop.Frame(1 / 60f);
        double empty = Frame();
        SceneObject crowd = new("Crowd");
        for (int i = 0; i < 10_000; i++) crowd.Add(new SceneObject("One") { new Idle() });
        Scenes.Current.Add(crowd);
        // Whatever the newcomers cost only once falls into this frame, outside the measurement.
        GameLoop.Frame(1 / 60f);
        // Scatter can make the crowded frame the faster one, hence the floor of 0.
        Measure("what 10,000 components without a frame step add to a frame", .02, "ms", () => Math.Max(0, Frame() - empty));
        Measure("what such a frame allocates", 0, "bytes", () => Bytes(() => GameLoop.Frame(1 / 60f)));
        crowd.DestroyNow();

        Measure("cloning a hunter with all its parts", 10, "ms", () => Milliseconds(() => template.Clone().DestroyNow()));
    }

    readonly SceneObject template = Hunter.Make(Bestiary.Monsters[0]);
}
