/*
 * Tests how playerComponentsManager, the hub of a character, hands parts to the fields that ask
 * for them. The first test builds a tiny character by hand and follows single fields through
 * Introduce and the start of the scene. The second builds whole characters from the templates and
 * uses reflection to find parts reported twice and fields left null.
 */
using System.Reflection;

namespace HollowHunt.Tests;

/// <summary>The parts of a character find each other.</summary>
public class HubTests : SceneTest
{
    public class Wishes : Behaviour
    {
        public headTrack own;
        /// <summary>
        /// A field marked RunTime is left null by Introduce, and the reflection check below passes
        /// over it for the same reason.
        /// </summary>
        [RunTime] public headTrack somebodyElses;
        public externalControllerBehavior swimExternalControllerBehavior;
    }

    /// <summary>
    /// Its base type alone does not tell which field it belongs in: it must land in the swim fields
    /// and leave the slide field null.
    /// </summary>
    public class swimSystem : externalControllerBehavior;

    [Fact]
    public void Whoever_needs_a_part_is_given_the_one_that_its_character_has()
    {
        playerComponentsManager hub = new();
        Wishes wishes = new();
        headTrack head = new(), chosen = new();
        swimSystem strokes = new();
        SceneObject character = new("Ada") { hub, wishes, new SceneObject("Head") { head }, new SceneObject("Arms") { strokes } };
        hub.Introduce(character);
        Assert.Same(head, hub.mainHeadTrack);
        Assert.Same(head, wishes.own);
        Assert.Null(wishes.somebodyElses);
        Assert.Same(strokes, hub.swimExternalControllerBehavior);
        Assert.Same(strokes, wishes.swimExternalControllerBehavior);
        Assert.Null(hub.slideExternalControllerBehavior);

        // what is said by hand holds, and who comes later is told to those who begin
        wishes.own = chosen;
        footStepManager feet = new();
        character.Add(feet);
        Add(character);
        Assert.Same(chosen, wishes.own);
        Assert.Same(feet, hub.mainFootStepManager);

        character.Add(new headTrack());
        hub.Introduce(character);
        AssertLogged("Ada has a second headTrack");
        Assert.Same(head, hub.mainHeadTrack);
    }

    [Theory, InlineData("player"), InlineData("hunted"), InlineData("monster"), InlineData("fighter"), InlineData("sparring partner")]
    public void No_character_has_a_part_twice_or_forgets_one_that_he_has(string who)
    {
        List<string> twice = [];
        // Listening starts before the character is made, so a duplicate reported during building
        // counts as well.
        Log.Written += (_, line) =>
        {
            if (line.Contains("has a second")) twice.Add(line);
        };
        SceneObject all = who switch
        {
            "player" => PlayerTemplate.Make(fromBehind: true, capabilities: Capability.All), "hunted" => PlayerTemplate.Make(),
            "sparring partner" => StandIn.Make(Survivor.Creature, default), _ => AiTemplate.Make(Neighbour.Creature),
        };
        var hub = all.GetBelow<playerComponentsManager>(inactiveToo: true);
        // "monster" and "fighter" come from the same switch arm and differ only from here on; the
        // fists must be given before Add starts the character.
        if (who == "fighter") FistMind.Give(hub.SceneObject);
        Add(all);
        Assert.Empty(twice);

        // Keyed by the exact runtime type, so a field declared with a base type is not examined
        // below. A lookup accepts two hub fields that hold parts of one type, where a dictionary
        // would throw.
        var known = typeof(playerComponentsManager).GetFields().Select(field => field.GetValue(hub)).OfType<Behaviour>().ToLookup(part => part.GetType());
        var forgotten = from part in (who is "player" or "hunted" ? all : hub.SceneObject).GetAllBelow<Behaviour>(inactiveToo: true)
                        from field in part.GetType().GetFields()
                        where known.Contains(field.FieldType) && !field.IsDefined(typeof(RunTimeAttribute)) && field.GetValue(part) is null
                        select $"{part.GetType().Name}.{field.Name} of {part.Name}";
        Assert.Empty(forgotten);
    }
}
