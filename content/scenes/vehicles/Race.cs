namespace HollowHunt;

/// <summary>Six drivers on the Test Track, and a row of vehicles for whoever wants to race them.</summary>
public static class Race
{
    public static readonly SceneRecipe Recipe = new("Race", () => TestTrack.Build(race: true));

    /// <summary>Metres between two points of the circuit, and between two who stand at the start.</summary>
    const float Step = 14, Gap = 6;

    static readonly (Func<SceneObject> Make, Creature Who, float Fastest)[] field =
    [
        (Cricket.Make, Survivor.Creature, 122), (Motorbike.Make, MrLong.Creature, 94), (Estate.Make, Survivor.Creature, 112),
        (Hovercraft.Make, MrLong.Creature, 60), (Cricket.Make, MrLong.Creature, 110), (Kart.Make, Survivor.Creature, 84),
    ];

    /// <summary>The way round, and everybody at the start.</summary>
    internal static IEnumerable<SceneObject> Field()
    {
        var circuit = Circuit();
        yield return circuit.SceneObject;
        yield return Standings.Gantry(circuit);
        for (int i = 0; i < field.Length; i++)
        {
            var vehicle = field[i].Make();
            var (place, right) = TestTrack.At(-4 - i * Gap);
            vehicle.Transform.SetPose(place + right * (i % 2 == 0 ? -1.9f : 1.9f) + new Vector3(0, .1f, 0),
                Quaternion.Look(Vector3.Cross(right, Vector3.UnitY)));
            yield return vehicle;
            var driver = Chauffeur.For(vehicle, circuit, field[i].Who, field[i].Fastest);
            driver.Transform.Position = vehicle.Transform.ToWorldPoint(new(-2, 0, 0));
            yield return driver;
        }
    }

    public static WaypointCircuit Circuit()
    {
        WaypointCircuit circuit = new();
        SceneObject way = new("Circuit") { circuit };
        int count = (int)(TestTrack.Length / Step);
        for (int i = 0; i < count; i++)
        {
            SceneObject point = new($"{i + 1}") { Position = TestTrack.At(i * TestTrack.Length / count).Place };
            way.Add(point);
            circuit.waypointList.Add(point.Transform);
        }
        return circuit;
    }
}
