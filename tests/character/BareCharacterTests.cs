/*
 * Calls the public methods of many components through reflection while the things they usually
 * work with are missing, and fails if one throws. For each method and each of two boolean values,
 * Make builds a lone component in the scene and Something invents the arguments. A new method on a
 * listed type is thus covered without a new test.
 */
using System.Reflection;

namespace HollowHunt.Tests;

/// <summary>Characters may do without an animator, a camera, a health and weapons, and devices without whatever belongs to them.</summary>
public class BareCharacterTests : SceneTest
{
    [Theory, InlineData(typeof(playerController)), InlineData(typeof(IKSystem)), InlineData(typeof(usingDevicesSystem)), InlineData(typeof(doorSystem)),
        InlineData(typeof(playerWeaponsManager)),
        InlineData(typeof(grabbedObjectMeleeAttackSystem)), InlineData(typeof(grabPhysicalObjectMeleeAttackSystem)),
        InlineData(typeof(matchPlayerToTargetSystem)), InlineData(typeof(searchMeleeSurfaceSystem)), InlineData(typeof(dualWieldMeleeWeaponObjectSystem)),
        InlineData(typeof(perfectDodgeSystem)), InlineData(typeof(airAttackToLandSystem)),
        InlineData(typeof(sliceSystem)), InlineData(typeof(sliceObject)), InlineData(typeof(cuttingModeSystem)), InlineData(typeof(simpleSliceSystem)),
        InlineData(typeof(meleeWeaponTransformInfoSystem))]
    public void Whatever_is_asked_of_a_part_without_its_neighbours_does_no_harm(Type part)
    {
        List<string> failed = [];
        // Inherited methods count if they come from the part's own assembly, which leaves out
        // those of object. Property accessors are methods too and are called as well.
        foreach (var call in part.GetMethods(BindingFlags.Public | BindingFlags.Instance)
            .Where(m => m.DeclaringType.Assembly == part.Assembly && !m.IsGenericMethod))
            foreach (bool state in (bool[])[true, false])
            {
                // A new part for each call keeps what one call changed from hiding or causing a
                // failure in the next.
                var alone = Make(part);
                try
                {
                    call.Invoke(alone, [.. call.GetParameters().Select(p => Something(p.ParameterType, state))]);
                }
                catch (TargetInvocationException error)
                {
                    // Reflection wraps what the method threw, so the inner exception is the one
                    // worth reading. Failures are gathered to show them together at the end.
                    failed.Add($"{call.Name}({state}): {error.InnerException}");
                }
            }
        Assert.True(failed.Count == 0, string.Join('\n', failed));
    }

    /// <summary>
    /// A playerController still gets a body, a capsule and an input, set as fields and added to the
    /// same object before it enters the scene. The other types stand alone.
    /// </summary>
    static Component Make(Type part)
    {
        var component = (Component)Activator.CreateInstance(part);
        SceneObject alone = new("Alone") { component };
        if (component is playerController who)
        {
            CapsuleCollider capsule = new();
            who.mainRigidbody = new Body { UseGravity = false };
            who.capsule = capsule;
            who.mainCollider = capsule;
            who.playerInput = new();
            foreach (var other in (Component[])[who.mainRigidbody, capsule, who.playerInput]) alone.Add(other);
        }
        Add(alone);
        return component;
    }

    /// <summary>
    /// A float becomes 0 and a plain class with a public empty constructor a new instance. Engine
    /// objects become null, as do classes without such a constructor, which stands for the missing
    /// neighbour.
    /// </summary>
    static object Something(Type type, bool state) =>
        type == typeof(bool) ? state : type == typeof(string) ? ""
            : type.IsValueType || !type.IsAssignableTo(typeof(EngineObject)) && type.GetConstructor([]) != null ? Activator.CreateInstance(type) : null;
}
