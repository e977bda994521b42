using System.Linq.Expressions;
using System.Reflection;
using System.Runtime.CompilerServices;
using HollowHunt.Tests;
using Xunit.v3;

[assembly: Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]
[assembly: AssemblyFixture(typeof(ProgramStart))]
[assembly: StartsAfresh]

namespace HollowHunt.Tests;

/// <summary>Makes every test begin as a fresh program does: static state as at the start, an empty data folder.</summary>
/// <remarks>
/// Before the first test all static constructors run, and every object that static fields lead to is copied.
/// After each test the copies' contents go back into the same objects, because the compiler may have built
/// the value of a read-only field into the code. Out of reach are statics of generic classes that nobody
/// derives from, and what lies inside objects of other libraries, so create those when they are first needed.
/// </remarks>
public sealed class ProgramStart : IDisposable
{
    static readonly Assembly[] rooms = [typeof(Log).Assembly, .. new[] { "Kit", "Game", "Content" }.Select(Assembly.Load)];

    static readonly string data = Directory.CreateTempSubdirectory("hollow-hunt-test").FullName;
    static readonly List<(FieldInfo Field, object Value)> fields = [];
    static readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);
    static readonly List<(object Live, object Copy, Action<object, object> Write)> changing = [];
    static readonly Dictionary<Type, FieldInfo[]> fieldsOf = [];

    public ProgramStart()
    {
        Environment.SetEnvironmentVariable("HOLLOW_HUNT_DATA", data);
        // what can be made again is shared by all tests, because it takes long to make
        Environment.SetEnvironmentVariable("HOLLOW_HUNT_CACHE", Path.GetFullPath("../cache", AppContext.BaseDirectory));

        var types = rooms.SelectMany(room => room.GetTypes()).SelectMany(WithGenericBases).Distinct()
            .Where(type => !type.ContainsGenericParameters && !type.Name.StartsWith('<')).ToArray();
        foreach (var type in types) RuntimeHelpers.RunClassConstructor(type.TypeHandle);
        // the same lots in every run: a hunt that goes wrong once in a hundred must not fail somebody else's change
        Chance.Seed(1);
        // a second of play is over in a few hundredths: whatever is read or made beside the game would come at another moment each time
        Background.HoldsGame = true;
        const BindingFlags own = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        foreach (var field in types.SelectMany(type => type.GetFields(own)))
        {
            if (field.IsLiteral || field.IsDefined(typeof(ThreadStaticAttribute))) continue;

            object value = field.GetValue(null);
            if (!field.IsInitOnly) fields.Add((field, value));
            Remember(value);
        }
        foreach (var kind in copies.GroupBy(pair => pair.Key.GetType()))
            if (Writer(kind.Key) is { } write) changing.AddRange(kind.Select(pair => (pair.Key, pair.Value, write)));
    }

    public void Dispose() => Directory.Delete(data, true);

    /// <summary>All static state as it was before the first test.</summary>
    public static void Restore()
    {
        foreach (var (field, value) in fields) field.SetValue(null, value);
        foreach (var (live, copy, write) in changing) write(live, copy);
    }

    public static void EmptyDataFolder()
    {
        foreach (string file in Directory.GetFiles(data)) File.Delete(file);
        foreach (string folder in Directory.GetDirectories(data)) Directory.Delete(folder, true);
    }

    static IEnumerable<Type> WithGenericBases(Type type)
    {
        yield return type;
        for (var at = type.BaseType; at is { IsGenericType: true } && rooms.Contains(at.Assembly); at = at.BaseType) yield return at;
    }

    static void Remember(object value)
    {
        if (value is Delegate call)
            foreach (var one in call.GetInvocationList()) Remember(one.Target);
        if (value is null || !CanChange(value.GetType()) || copies.ContainsKey(value)) return;

        if (!value.GetType().IsValueType) copies.Add(value, MemberwiseClone(value));
        if (value is Array array)
        {
            if (CanChange(array.GetType().GetElementType()))
                foreach (object item in array) Remember(item);
        }
        else
            foreach (var field in FieldsOf(value.GetType()))
                if (!field.FieldType.IsPrimitive) Remember(field.GetValue(value));
    }

    /// <summary>Ours, and the framework's collections; other objects of the framework keep no state that matters here. A sound stays made.</summary>
    static bool CanChange(Type type) => !type.IsPrimitive && !type.IsEnum && type != typeof(string) &&
        (type.IsArray || type.IsInterface || type == typeof(object) || rooms.Contains(type.Assembly)
            || type.Namespace.StartsWith("System.Collections") || type.FullName.StartsWith("System.Random")
            || type.Namespace == "System" && type.IsGenericType && type != typeof(Lazy<Sound.Stored>));

    static FieldInfo[] FieldsOf(Type type)
    {
        if (fieldsOf.TryGetValue(type, out var known)) return known;

        List<FieldInfo> all = [];
        for (var at = type; at is not null; at = at.BaseType)
            all.AddRange(at.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly));
        return fieldsOf[type] = [.. all];
    }

    /// <summary>
    /// Writes into an object of this type what its copy holds. It is compiled, because that happens to thousands of them
    /// after every test. Null if nothing in them can change.
    /// </summary>
    static Action<object, object> Writer(Type type)
    {
        if (type.IsArray) return static (live, copy) => Array.Copy((Array)copy, (Array)live, ((Array)copy).Length);

        ParameterExpression live = Expression.Parameter(typeof(object)), copy = Expression.Parameter(typeof(object));
        Expression[] writes = [.. from field in FieldsOf(type) where !field.IsInitOnly
            select Expression.Assign(Expression.Field(Expression.Convert(live, type), field), Expression.Field(Expression.Convert(copy, type), field))];
        return writes.Length == 0 ? null : Expression.Lambda<Action<object, object>>(Expression.Block(writes), live, copy).Compile();
    }

    [UnsafeAccessor(UnsafeAccessorKind.Method)]
    static extern object MemberwiseClone(object original);
}

[AttributeUsage(AttributeTargets.Assembly)]
public sealed class StartsAfreshAttribute : BeforeAfterTestAttribute
{
    public override void After(MethodInfo method, IXunitTest test)
    {
        ProgramStart.Restore();
        ProgramStart.EmptyDataFolder();
    }
}
