using System.Reflection;

namespace HollowHunt;

/// <summary>Where vehicles of a kind stand on the Test Track.</summary>
public enum Berth { Road, Airstrip, Shore, Stable }

/// <summary>What a vehicle's page offers: its name, and a new one to be parked.</summary>
public sealed record Vehicle(string Name, Func<SceneObject> Make)
{
    public Berth Berth { get; init; }
}

/// <summary>All vehicles: whatever a class offers in a public static field.</summary>
public static class Vehicles
{
    public static readonly Vehicle[] All =
    [
        .. from type in typeof(Vehicles).Assembly.GetTypes()
           from field in type.GetFields(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly)
           where field.FieldType == typeof(Vehicle)
           orderby type.Name
           select (Vehicle)field.GetValue(null),
    ];

    /// <summary>New ones of all that stand there.</summary>
    public static IEnumerable<SceneObject> On(Berth berth) =>
        All.Where(vehicle => vehicle.Berth == berth).Select(static vehicle => Salvaged.Lasting(vehicle.Make));

    public static SceneObject Make(string name) => Array.Find(All, vehicle => vehicle.Name == name)?.Make();
}
