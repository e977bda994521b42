using Engine;

namespace HollowHunt;

/// <summary>A car that stands still, to see how people sit in it.</summary>
public static class Passengers
{
    public static readonly SceneRecipe Recipe = new("Passengers", Build);

    static IEnumerable<SceneObject> Build()
    {
        foreach (var part in Stage.Day()) yield return part;
        var car = Estate.Make();
        car.Transform.Position = new(0, .1f, 0);
        yield return car;
        yield return Stage.Eyes(new(-4, 1.8f, 4), new(10, 135, 0));
    }
}
