using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Copies an object tree: what a designer sets, with references inside the tree turned to the copy.</summary>
/// <remarks>Copied are public fields, public properties without code of their own, and fields marked [Setting]; records,
/// arrays and lists in them are copied as well, assets are shared. Everything else starts as in a new component.</remarks>
sealed class Cloner
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly ConcurrentDictionary<Type, FieldInfo[]> settings = new();

    readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);

    public static SceneObject Copy(SceneObject original)
    {
        Cloner cloner = new();
        var copy = cloner.Shape(original);
        cloner.Fill(original, copy);
        return copy;
    }

    /// <summary>What stands in the copy for a value of the original.</summary>
    public object Value(object value)
    {
        if (value is null or string || value.GetType() is { IsPrimitive: true } or { IsEnum: true }) return value;
        if (copies.TryGetValue(value, out var known)) return known;

        switch (value)
        {
            case EngineObject outside:
                return outside.IsDestroyed ? null : outside;
            case EventListBase events:
                return events.CopyWith(this);
            case Delegate call:
                return Turn(call);
            case Array { Rank: 1 } array:
                var elements = (Array)array.Clone();
                copies[value] = elements;
                if (IsPlain(array.GetType().GetElementType())) return elements;

                for (int i = 0; i < elements.Length; i++) elements.SetValue(Value(array.GetValue(i)), i);
                return elements;
            case IList list when value.GetType() is { IsGenericType: true } type && type.GetGenericTypeDefinition() == typeof(List<>):
                var items = (IList)Activator.CreateInstance(type);
                copies[value] = items;
                foreach (var item in list) items.Add(Value(item));
                return items;
        }
        return Record(value);
    }

    /// <summary>The copy's operation, where the original's target was copied.</summary>
    public T Turn<T>(T call) where T : Delegate =>
        call.Target is not null && copies.TryGetValue(call.Target, out var target) ? (T)Delegate.CreateDelegate(call.GetType(), target, call.Method) : call;

    // first the whole tree with empty components, so that every reference finds its counterpart
    SceneObject Shape(SceneObject original)
    {
        SceneObject copy = new(original.Name) { Tag = original.Tag, Layer = original.Layer, Active = original.Active };
        copies[original] = copy;
        copies[original.Transform] = copy.Transform;
        copy.Transform.SetLocalPose(original.Transform.LocalPosition, original.Transform.LocalRotation);
        copy.Transform.LocalScale = original.Transform.LocalScale;
        foreach (var component in original.Components)
        {
            if (component is Transform) continue;

            var fresh = (Component)Activator.CreateInstance(component.GetType());
            copies[component] = fresh;
            copy.Add(fresh);
        }
        foreach (var child in original.Transform.Children) copy.Add(Shape(child.SceneObject));
        return copy;
    }

    void Fill(SceneObject original, SceneObject copy)
    {
        for (int i = 1; i < original.Components.Count; i++) CopySettings(original.Components[i], copy.Components[i]);
        for (int i = 0; i < original.Transform.ChildCount; i++)
            Fill(original.Transform.Children[i].SceneObject, copy.Transform.Children[i].SceneObject);
    }

    object Record(object original)
    {
        var type = original.GetType();
        if (IsPlain(type)) return original;
        // what the platform made (a stream, a dictionary) is run-time state
        if (type.Namespace is { } space && (space == "System" || space.StartsWith("System.")))
            return type.IsValueType ? original : null;

        var copy = type.IsValueType || type.GetConstructor(Type.EmptyTypes) is null ? RuntimeHelpers.GetUninitializedObject(type)
            : Activator.CreateInstance(type);
        if (!type.IsValueType) copies[original] = copy;
        CopySettings(original, copy);
        return copy;
    }

    void CopySettings(object original, object copy)
    {
        foreach (var field in settings.GetOrAdd(original.GetType(), FindSettings))
        {
            var value = field.GetValue(original);
            var copied = Value(value);
            if (copied is not null || value is null or EngineObject) field.SetValue(copy, copied);
        }
    }

    static FieldInfo[] FindSettings(Type type)
    {
        List<FieldInfo> found = [];
        for (var at = type; at is not null && at != typeof(Component) && at != typeof(object); at = at.BaseType)
            foreach (var field in at.GetFields(Own))
                if (IsSetting(at, field)) found.Add(field);
        return [.. found];
    }

    static bool IsSetting(Type type, FieldInfo field)
    {
        if (field.IsDefined(typeof(SettingAttribute))) return true;
        if (field.IsInitOnly && !type.IsValueType && !IsAutoProperty(field) || field.IsDefined(typeof(RunTimeAttribute))) return false;
        if (field.IsPublic || type.IsValueType) return true;
        if (!IsAutoProperty(field)) return false;

        var property = type.GetProperty(field.Name[1..field.Name.IndexOf('>')], Own);
        return property is { GetMethod.IsPublic: true, SetMethod.IsPublic: true } && !property.IsDefined(typeof(RunTimeAttribute));
    }

    static bool IsAutoProperty(FieldInfo field) => field.Name.StartsWith('<') && field.Name.EndsWith(">k__BackingField");

    static readonly ConcurrentDictionary<Type, bool> plain = new();

    // values that hold no references can be taken over as they are
    static bool IsPlain(Type type) => plain.GetOrAdd(type, static t =>
        t.IsPrimitive || t.IsEnum || t == typeof(string) ||
        t.IsValueType && t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).All(f => f.FieldType != t && IsPlain(f.FieldType)));
}
