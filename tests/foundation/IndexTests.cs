using System.Reflection;

namespace HollowHunt.Tests;

/// <summary>The kit's rule that nothing throws, for what designers get wrong most easily.</summary>
public class IndexTests : SceneTest
{
    [Fact]
    public void A_number_that_is_in_no_list_does_nothing()
    {
        List<string> failed = [];
        foreach (var type in typeof(playerController).Assembly.GetTypes().Where(t => t.IsAssignableTo(typeof(Behaviour)) && !t.IsAbstract && !t.ContainsGenericParameters && t.GetConstructor([]) is not null))
            foreach (var call in type.GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static).Where(m => m.DeclaringType.Assembly == type.Assembly))
            {
                var parameters = call.GetParameters();
                if (call.IsGenericMethod || !parameters.Any(p => p.ParameterType == typeof(int)) || !parameters.All(p => p.ParameterType.IsValueType && !p.ParameterType.IsByRef || p.ParameterType == typeof(string))) continue;

                foreach (int number in (ReadOnlySpan<int>)[-1, 99])
                {
                    var component = (Component)Activator.CreateInstance(type);
                    SceneObject owner = new(type.Name) { component };
                    try
                    {
                        call.Invoke(call.IsStatic ? null : component, [.. parameters.Select(p => p.ParameterType == typeof(int) ? number : p.ParameterType == typeof(string) ? "" : Activator.CreateInstance(p.ParameterType))]);
                    }
                    catch (TargetInvocationException error) when (error.InnerException is ArgumentOutOfRangeException or IndexOutOfRangeException)
                    {
                        failed.Add($"{type.Name}.{call.Name}({number})");
                    }
                    catch (TargetInvocationException)
                    {
                        // it lacks its other parts here
                    }
                }
            }
        Assert.True(failed.Count == 0, string.Join('\n', failed));
        AssertLogged("There is no scene 99");
    }
}
