/*
 * Lines up four vehicles and damages each by its own list of blows, to show states of wreckage
 * side by side. Build pairs each vehicle with a "Harm" object, whose EachFrame runs the action
 * that Harm returns; that action keeps its own count of blows dealt.
 */
namespace HollowHunt;

/// <summary>Cars that have been through something: one smokes, one burns, and one blows up again and again.</summary>
public static class Wrecks
{
    public static readonly SceneRecipe Recipe = new("Wrecks", Build);

    static IEnumerable<SceneObject> Build()
    {
        foreach (var part in Stage.Day()) yield return part;
        yield return new("Surfaces") { ImpactSurfaces.Manager() };
        // Picks by place: past 8 a Cricket, past 3 a Motorbike, otherwise an Estate.
        foreach (var (x, harm) in ((float, float[])[])[(-4, [40, 90]), (0, [40, 60, 60]), (4, [60, 40]), (8.5f, [140, 140])])
        {
            var car = x > 8 ? Cricket.Make() : x > 3 ? Motorbike.Make() : Estate.Make();
            car.Transform.SetPose(new(x, .1f, 0), Quaternion.Euler(0, 200, 0));
            yield return car;
            yield return new("Harm") { new EachFrame(Harm(car, harm)) };
        }
        yield return Stage.Eyes(new(2, 2.6f, -11), new(9, 0, 0), 55);
    }

    /// <summary>Blows against a door, one a second.</summary>
    static Action<SceneObject, float> Harm(SceneObject car, float[] blows)
    {
        int next = 0;
        return (_, since) =>
        {
            // The first blow falls after 1 second, the second after 2, and after the last nothing
            // more happens.
            if (next >= blows.Length || since < 1 + next) return;

            var hub = car.Get<Qorvel.vehicleHUDManager>();
            hub.Receive(new(blows[next++], car.Transform.Right, car.Transform.ToWorldPoint(new(-.85f, .7f, 0))) { IsConstant = true });
        };
    }
}
