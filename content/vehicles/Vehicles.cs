using System.Reflection;

namespace HollowHunt;

/// <summary>What a vehicle's page offers: its name, and a new one to be parked.</summary>
public sealed record Vehicle(string Name, Func<SceneObject> Make);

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

    public static SceneObject Make(string name) => Array.Find(All, vehicle => vehicle.Name == name)?.Make();
}
