using System.Reflection;

namespace HollowHunt;

/// <summary>All things: whatever a class offers in a public static field.</summary>
public static class Things
{
    public static readonly Thing[] All =
    [
        .. from type in typeof(Things).Assembly.GetTypes()
           from field in type.GetFields(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly)
           where field.FieldType == typeof(Thing)
           orderby type.Name, field.Name
           select (Thing)field.GetValue(null),
    ];
}
