using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>How types are named and laid out in binary files, whatever namespace or library they live in today.</summary>
static class StoredTypes
{
    public const string Library = "Game, Version=0.0.0.0, Culture=neutral, PublicKeyToken=null";
    const string SystemLibrary = "mscorlib, Version=4.0.0.0, Culture=neutral, PublicKeyToken=b77a5c561934e089";

    /// <summary>Each stands at its number in the format.</summary>
    static readonly Type[] primitives =
    [
        null, typeof(bool), typeof(byte), typeof(char), null, typeof(decimal), typeof(double), typeof(short), typeof(int), typeof(long),
        typeof(sbyte), typeof(float), typeof(TimeSpan), typeof(DateTime), typeof(ushort), typeof(uint), typeof(ulong),
    ];

    static readonly ConcurrentDictionary<Type, FieldInfo[]> members = new();

    /// <summary>The number of a type whose values stand in the file as they are; 0 for all others.</summary>
    public static byte PrimitiveNumber(Type type) => (byte)Math.Max(0, Array.IndexOf(primitives, type, 1));

    public static bool IsList(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>);

    /// <summary>Known to every reader, unlike the game's own types.</summary>
    public static bool IsSystem(Type type) => PrimitiveNumber(type) > 0 || type == typeof(string) || IsList(type);

    /// <summary>Whether any of the game's own types can be in it.</summary>
    public static bool NeedsLibrary(Type type) => IsList(type) ? NeedsLibrary(type.GetGenericArguments()[0]) : !IsSystem(type);

    public static string NameOf(Type type) =>
        type.IsArray ? NameOf(type.GetElementType()) + "[]"
        : IsList(type) ? $"System.Collections.Generic.List`1[[{NameInList(type.GetGenericArguments()[0])}]]"
        : IsSystem(type) ? type.FullName
        : type.DeclaringType is { } outer ? $"{NameOf(outer)}+{type.Name}"
        : type.Name;

    /// <summary>Public fields in the order of their declaration. A list's own fields are private, and their names fixed for this purpose.</summary>
    public static FieldInfo[] MembersOf(Type type) => members.GetOrAdd(type, static type =>
    {
        if (!IsList(type) && (type.Namespace?.StartsWith("System") == true || type.IsArray || type.IsAssignableTo(typeof(EngineObject))))
            throw new NotSupportedException($"{type} can't be stored");

        var visible = IsList(type) ? BindingFlags.NonPublic : BindingFlags.Public;
        return [.. type.GetFields(BindingFlags.Instance | visible).Where(f => !f.IsDefined(typeof(NonSerializedAttribute))).OrderBy(f => f.MetadataToken)];
    });

    static string NameInList(Type type) => $"{NameOf(type)}, {(IsSystem(type) ? SystemLibrary : Library)}";
}
