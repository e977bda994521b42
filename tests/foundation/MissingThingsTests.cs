/*
 * Calls the public methods of the game's components through reflection, with nothing and then with
 * something in their arguments, and fails if one throws. The three tests differ in what they call:
 * whole characters, places and vehicles, then what pickups give, then single components at four
 * stages of their life. CallAll goes through the methods of a type, Value makes up an argument for
 * each parameter, and Part puts a lone component into the scene. Exceptions are gathered in thrown
 * and judged at the end, so one run shows them all.
 */
using System.Reflection;

namespace HollowHunt.Tests;

/// <summary>Designers bind events to whatever a character can do, and leave out what they don't need.</summary>
public class MissingThingsTests : SceneTest
{
    /// <summary>
    /// Gifted is both a case in the list and a key in the switch below, so the two must be the same
    /// text.
    /// </summary>
    const string Gifted = "player who can do everything", NoScene = "There is no scene 0 in the build list";

    readonly List<string> thrown = [];
    /// <summary>
    /// Two of them, so that a method with two objects gets different ones. The field can be
    /// replaced because the last test destroys its things and makes new ones in each round.
    /// </summary>
    SceneObject[] things = [new("Thing") { new BoxCollider() }, new("Other Thing") { new BoxCollider() }];

    /// <summary>
    /// The vehicles come from their own list, so a new one is tested without a change here. Its
    /// name falls through to the last arm of the switch.
    /// </summary>
    public static TheoryData<string> Wholes => [Gifted, "player", "monster", "place", .. Vehicles.All.Select(static vehicle => vehicle.Name)];

    [Theory, MemberData(nameof(Wholes))]
    public void Nothing_that_can_be_asked_of_a_character_a_place_or_a_vehicle_throws(string kind)
    {
        Add(new("Factions") { Factions.Make() });
        Hunter.AddGround();
        foreach (var thing in things) Add(thing);
        var all = Add(kind switch
        {
            "player" => PlayerTemplate.Make(),
            Gifted => PlayerTemplate.Make(capabilities: Capability.All),
            "monster" => AiTemplate.Make(Porter.Creature),
            "place" => new("Place")
            {
                new SphereCollider { IsTrigger = true }, new applyDamageOnArea(), new applyHealOnArea(), new applyDissolveOnArea(),
                new activateReactionSystem(), new damageOrHealTrigger(), new externalCameraShakeSystem()
            },
            _ => Vehicles.Make(kind),
        });
        RunFrame();
        // a pause leads out of the scene
        foreach (var part in all.GetAllBelow<Component>().Where(c => c.GetType().Assembly == typeof(health).Assembly && c is not menuPause))
            foreach (bool given in (bool[])[false, true])
            {
                CallAll(part.GetType(), part, given);
                // What the calls have started gets a frame to go on before the next calls come.
                RunFrame();
            }
        // Without a part CallAll turns to the static methods.
        CallAll(typeof(applyDamage), null, given: false);
        CallAll(typeof(applyDamage), null, given: true);
        // Gives delayed work time to come due while the test is still watching.
        Run(1);
        if (kind == Gifted) AssertLoggedOften(NoScene);
        Assert.True(thrown.Count == 0, string.Join('\n', thrown));
    }

    [Fact]
    public void Nothing_that_can_be_asked_of_what_a_pickup_gives_throws_without_the_pickup()
    {
        foreach (var thing in things) Add(thing);
        // A new kind of pickup is found by its base type and needs no entry here.
        foreach (var type in typeof(pickupType).Assembly.GetTypes().Where(static type => !type.IsAbstract && type.IsAssignableTo(typeof(pickupType))))
            foreach (bool given in (bool[])[false, true])
            {
                // A new part for each round, unlike above, so the calls with nulls leave nothing
                // behind for those with things.
                var part = Part(type);
                RunFrame();
                CallAll(type, part, given);
                RunFrame();
            }
        Assert.True(thrown.Count == 0, string.Join('\n', thrown));
    }

    [Fact]
    public void Nothing_that_can_be_asked_of_a_part_that_stands_alone_throws()
    {
        foreach (var type in typeof(health).Assembly.GetTypes().Where(static type => type.IsVisible && CanBeMade(type)))
            foreach (bool given in (bool[])[false, true])
            {
                // The round before has destroyed all roots, these things among them. Value reads
                // them from the field, so the field must be set before CallAll.
                things = [Add(new("Thing") { new BoxCollider() }), Add(new("Other Thing") { new BoxCollider() })];
                var part = Part(type);
                // before it has begun, at work, out of the scene for a while and gone for good
                CallAll(type, part, given);
                RunFrame();
                CallAll(type, part, given);
                RunFrame();
                part.SceneObject.Active = false;
                CallAll(type, part, given);
                RunFrame();
                // Destroying a root changes the list of roots, so the loop goes over a copy of it.
                foreach (var root in Scenes.Current.RootObjects.ToArray()) root.DestroyNow();
                CallAll(type, part, given);
            }
        // menus ask for the first one
        AssertLoggedOften(NoScene);
        Assert.True(thrown.Count == 0, string.Join('\n', thrown));
    }

    void CallAll(Type type, Component part, bool given)
    {
        foreach (var operation in type.GetMethods(BindingFlags.Public | (part is null ? BindingFlags.Static : BindingFlags.Instance)))
        {
            // Generic methods can't be invoked without type arguments. Inherited ones from
            // elsewhere, such as ToString, are not the game's.
            if (operation.ContainsGenericParameters || operation.DeclaringType.Assembly != type.Assembly) continue;

            try
            {
                // The place of the parameter picks the thing: the first and third get "Thing", the
                // second and fourth "Other Thing".
                operation.Invoke(part, [.. operation.GetParameters().Select(p => Value(p.ParameterType, given ? things[p.Position % 2] : null))]);
            }
            catch (TargetInvocationException error)
            {
                // Invoke wraps what the method throws, so the real error is the inner one. An
                // error of the call itself, such as an argument that doesn't fit, is not caught
                // and ends the test.
                thrown.Add($"{type.Name}.{operation.Name}, {(given ? "with" : "without")} a thing: {error.InnerException}");
            }
        }
    }

    /// <summary>
    /// Activator needs a public constructor without parameters, and an abstract type can't be made
    /// at all.
    /// </summary>
    static bool CanBeMade(Type type) => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && type.GetConstructor([]) is not null;

    /// <summary>It stands alone, too.</summary>
    static Component Part(Type type)
    {
        var part = (Component)Activator.CreateInstance(type);
        Add(new(type.Name) { part });
        return part;
    }

    /// <summary>
    /// The first match wins, so the order counts. bool and Quaternion must come before the other
    /// value types, whose default would be false in both rounds and a quaternion of zeros, which is
    /// no rotation. A component that can be made is a new one in the scene, or null without a
    /// thing. Other classes with a plain constructor, such as a list of strings, are made empty in
    /// both rounds, and what is left gets null.
    /// </summary>
    static object Value(Type type, SceneObject given) =>
        type == typeof(bool) ? given is not null
        : type == typeof(Quaternion) ? Quaternion.Identity
        : type.IsValueType ? Activator.CreateInstance(type)
        : type == typeof(string) ? "Nothing"
        : type == typeof(IEnumerable<string>) ? Array.Empty<string>()
        : type == typeof(SceneObject) ? given
        : type == typeof(Transform) ? given?.Transform
        : type == typeof(Collider) ? given?.Get<Collider>()
        : CanBeMade(type) ? given is null ? null : Part(type)
        : typeof(EngineObject).IsAssignableFrom(type) || type.GetConstructor([]) is null ? null
        : Activator.CreateInstance(type);
}
