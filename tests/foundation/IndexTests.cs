/*
 * Calls the kit's public methods that take a whole number with -1 and 99, and fails if one runs
 * past the end of a list. Reflection finds the types through IsCalledByOthers, then the methods
 * whose arguments can be made up, and each call gets a fresh component. New methods are covered
 * without a change here.
 */
using System.Reflection;

namespace HollowHunt.Tests;

/// <summary>The kit's rule that nothing throws, for what designers get wrong most easily.</summary>
public class IndexTests : SceneTest
{
    [Fact]
    public void A_number_that_is_in_no_list_does_nothing()
    {
        List<string> failed = [];
        foreach (var type in typeof(playerController).Assembly.GetTypes().Where(IsCalledByOthers))
            foreach (var call in type.GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static)
                .Where(m => m.DeclaringType.Assembly == type.Assembly))
            {
                var parameters = call.GetParameters();
                // Left out are generic methods, those without an int, and those that want an
                // object or a reference, for which no value can be made up.
                if (call.IsGenericMethod || !parameters.Any(p => p.ParameterType == typeof(int))
                    || !parameters.All(p => p.ParameterType.IsValueType && !p.ParameterType.IsByRef || p.ParameterType == typeof(string))) continue;

                // One number lies before every list, the other past the end of the short or empty
                // lists of a new component.
                foreach (int number in (ReadOnlySpan<int>)[-1, 99])
                {
                    // An abstract type that got this far is a static class, which needs no
                    // instance. Others get a new one per number, so one call can't spoil the next.
                    var component = type.IsAbstract ? null : (Component)Activator.CreateInstance(type);
                    if (component is not null) new SceneObject(type.Name).Add(component);
                    try
                    {
                        // Each int gets the number, each string is empty, and other value types
                        // have their default.
                        call.Invoke(call.IsStatic ? null : component, [.. parameters.Select(p => p.ParameterType == typeof(int) ? number
                            : p.ParameterType == typeof(string) ? "" : Activator.CreateInstance(p.ParameterType))]);
                    }
                    catch (TargetInvocationException error) when (error.InnerException is ArgumentOutOfRangeException or IndexOutOfRangeException)
                    {
                        // Invoke wraps what the method throws, so the filter looks at the inner
                        // error. Only index errors count, and they are gathered to name every
                        // method at once.
                        failed.Add($"{type.Name}.{call.Name}({number})");
                    }
                    catch (TargetInvocationException)
                    {
                        // it lacks its other parts here
                    }
                }
            }
        Assert.True(failed.Count == 0, string.Join('\n', failed));
        for (int ways = 0; ways < 2; ways++) AssertLogged("There is no scene 99");
    }

    /// <summary>Components, and the classes that only have operations for all.</summary>
    static bool IsCalledByOthers(Type type) => !type.ContainsGenericParameters
        && (type.IsAbstract ? type is { IsSealed: true, IsVisible: true } : type.IsAssignableTo(typeof(Behaviour)) && type.GetConstructor([]) is not null);
}
