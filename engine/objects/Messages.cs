/*
 * Finds a component's method by name through reflection and calls it with one argument or none.
 * Send asks Choose for the overload that suits the argument; Choose picks among what Find
 * gathered, which is cached by type and name. A component without a suitable method is passed
 * over.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Calls operations by name on whoever has them.</summary>
static class Messages
{
    static readonly ConcurrentDictionary<(Type, string), MethodInfo[]> known = new();

    public static bool Send(List<Component> components, string operation, object argument)
    {
        bool answered = false;
        // Goes through a copy, as a called method may add or remove components; one destroyed on
        // the way is skipped by its flag.
        foreach (var component in components.ToArray())
        {
            if (component.IsDestroyed || Choose(component.GetType(), operation, argument) is not { } method) continue;

            // Set before the call, so a method that throws still counts as an answer.
            answered = true;
            try
            {
                method.Invoke(component, method.GetParameters().Length == 0 ? null : [argument]);
            }
            catch (TargetInvocationException error)
            {
                Log.Exception(error.InnerException, component);
            }
        }
        return answered;
    }

    // the overload that takes the argument's own type, else any that can take it, else the one without
    static MethodInfo Choose(Type type, string operation, object argument)
    {
        var all = known.GetOrAdd((type, operation), static key => Find(key.Item1, key.Item2));
        if (all.Length == 0) return null;

        MethodInfo fits = null, bare = null;
        foreach (var method in all)
        {
            var parameters = method.GetParameters();
            if (parameters.Length == 0)
            {
                bare ??= method;
                continue;
            }

            var wanted = parameters[0].ParameterType;
            if (argument is null ? false : wanted == argument.GetType()) return method;
            if (argument is null ? !wanted.IsValueType : wanted.IsInstanceOfType(argument)) fits ??= method;
        }
        // For null, () goes before (string), and (int) is never chosen; for a string, (object)
        // goes before ().
        return argument is null ? bare ?? fits : fits ?? bare;
    }

    /// <summary>
    /// Climbs class by class, since reflection doesn't list a base's private methods on a derived
    /// type. The most derived comes first, so an override keeps out what it overrides.
    /// </summary>
    static MethodInfo[] Find(Type type, string operation)
    {
        List<MethodInfo> found = [];
        for (var at = type; at != typeof(Component) && at is not null; at = at.BaseType)
            foreach (var method in at.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (method.Name == operation && method.GetParameters().Length <= 1 && !method.IsGenericMethod
                    && !found.Exists(f => f.GetBaseDefinition() == method.GetBaseDefinition())) found.Add(method);
        return [.. found];
    }
}
