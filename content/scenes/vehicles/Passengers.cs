/*
 * Sets up a daylight stage with a car, four riders beside it and a viewpoint. Each rider carries a
 * GetsIn, which asks the car for a seat on its first frame.
 */
namespace HollowHunt;

/// <summary>A car that stands still with four in it, to see how people sit.</summary>
public static class Passengers
{
    public static readonly SceneRecipe Recipe = new("Passengers", Build);

    static IEnumerable<SceneObject> Build()
    {
        foreach (var part in Stage.Day()) yield return part;
        var car = Estate.Make();
        car.Transform.Position = new(0, .1f, 0);
        yield return car;
        foreach (var place in (Vector3[])[new(-2, 0, 0), new(2, 0, 0), new(-2, 0, -1), new(2, 0, -1)])
        {
            // Just the place (-2, 0, 0) passes both tests, so one of the four can drive.
            var rider = CharacterTemplate.Make("Rider", Survivor.Creature,
                new() { usedByAI = true, canGetOnVehicles = true, canDrive = place.X < 0 && place.Z == 0 });
            rider.Get<Animator>().Machine = Survivor.Creature.AllStates;
            rider.Transform.Position = place;
            rider.Add(new GetsIn { Into = car });
            yield return rider;
        }
        yield return Stage.Eyes(new(-4, 1.8f, 4), new(10, 135, 0));
    }

    sealed class GetsIn : Behaviour
    {
        public SceneObject Into;

        protected override void OnFrame()
        {
            var hub = Into.Get<vehicleHUDManager>();
            // Goes first, because activateDevice isn't told who is getting in.
            hub.setCurrentPassenger(SceneObject);
            hub.activateDevice();
            // One request is enough; left enabled, it would ask again every frame.
            Enabled = false;
        }
    }
}
