/*
 * Tries single parts of places, each in as little of a map as it needs. Hall makes one walled room
 * that a test furnishes, and Enter loads it and begins a hunt with one monster; the test of the
 * hole builds two storeys by itself and needs no hunt. Movement is real: a script or held keys for
 * the player, the navigation agent for the monster.
 */
namespace HollowHunt.Tests;

/// <summary>What places are built of that hunters have to know how to deal with.</summary>
public class PlacePartsTests : SceneTest
{
    static readonly Material stone = new();

    static Map Hall(Action<Site> furnish) => new("Hall")
    {
        Air = () => new(), Bed = Beds.Pipes, Backdrop = (new(0, 2, -8), Vector3.Zero), Card = (new(0, 2, -8), Vector3.Zero),
        Shape = site =>
        {
            new FloorPlan("""
                +--+--+--+--+--+--+--+--+--+--+
                |a1 a  a  a  a  a  a  a  a  a2|
                +                             +
                |a  a  a  a  a  a  a  a  a  a |
                +                             +
                |a3 a  a@ a  a  a  a  a  a  a4|
                +--+--+--+--+--+--+--+--+--+--+
                """)
            {
                // Each digit in the drawing becomes a lair and the @ the player's start, so the
                // hall has what a hunt looks for.
                Rooms = new() { ['a'] = new() { Floor = stone, Walls = stone, Ceiling = stone } },
                Things = new("1234".ToDictionary(digit => digit, _ => (Action<Site>)(at => at.Lair()))) { ['@'] = at => at.Put(new("PlayerStart")) },
            }.Build(site);
            furnish(site);
        },
    };

    static void Enter(Action<Site> furnish)
    {
        Scenes.BuildList.Add(HuntScene.Of(Hall(furnish)));
        foreach (var service in Services.All()) Add(service);
        Add(new("Game") { new GameSystem() });
        // Has to come after the services are added and before the scene is loaded, or the spawning
        // would not begin with this one monster.
        SpawnManager.Instance.monsters = [Catalogue.Monsters[0]];
        Scenes.Load(0);
        Run(.1f);
        Scenes.Find<StartOfHunt>().Begin();
        Run(.5f);
    }

    [Fact]
    public void Whoever_crawls_under_something_low_is_dragged_out()
    {
        // The block hangs low enough that he has to crouch; the script does so before it walks him
        // in, and the next assertion makes sure that he is really beneath it.
        Enter(site => site.Block(stone, new(6, 1.65f, 0), new(3, 1, 3)));
        Play("at 6 0 -3 0\n key C\n wait .5\n key W 2.5");
        var player = Qorvel_Utils.findMainPlayerOnScene();
        Assert.InRange(player.Transform.Position.Z, -1.3f, 1.3f);
        Run(HuntScene.Wandering);
        RunUntil(() => player.Get<health>().dead, HuntScene.Wandering + 15);
        // Where he dies tells the two cases apart: outside the block's edges he was pulled out
        // first, inside he was killed where he lay.
        Assert.True(player.Transform.Position.Z is < -1.4f or > 1.4f || player.Transform.Position.X is < 4.6f or > 7.4f, "it died in there");
    }

    [Fact]
    public void Whoever_hunts_jumps_through_a_hole_in_the_floor()
    {
        const float falls = 2.7f;
        // Neither storey has stairs, so the hatch in the upper one is the sole link between the
        // floors.
        FloorPlan Storey(string drawing) => new(drawing)
        {
            Rooms = new() { ['a'] = new() { Floor = stone, Walls = stone } }, Hatches = new() { ['h'] = new(1.4f, 1.4f, falls) }
        };
        // Both storeys hang below one navigation surface, so that a way can lead from one floor to
        // the other.
        SceneObject place = new("Ground") { new NavSurface() };
        Site site = new();
        Storey("+--+--+--+\n|a  a  a |\n+--+--+--+").Build(site);
        Storey("+--+--+--+\n|a  ah a |\n+--+--+--+").Build(site.At(0, falls, 0));
        place.Add([.. site.Finish()]);
        Add(place);
        SceneObject monster = AiTemplate.Make(Bundle.Creature);
        monster.Transform.Position = new(-4, falls, 0);
        Add(monster);
        var legs = monster.GetBelow<AINavMesh>();
        legs.setTarget(Add(new("Prey") { Position = new(4, 0, 0) }).Transform);
        // The monster begins 8 m to the side and 2.7 m above its prey, so coming within 1.2 m
        // means that it went down the hole.
        RunUntil(() => Vector3.Distance(legs.Transform.Position, new(4, 0, 0)) < 1.2f, 9);
    }

    [Fact]
    public void What_hangs_in_the_way_sways_after_whoever_passes_and_comes_to_rest()
    {
        Enter(site => site.At(6, 2.4f, 0).Swaying(new(0, -1.2f, 0), .8f, at => at.Box(stone, new(0, -1, 0), new(1, 2, .02f))));
        var curtain = Scenes.Find<Sways>().Transform;
        Play("at 6 0 -2 0");
        Assert.Equal(0, Foot().Z, .001f);
        float farthest = 0;
        Devices.Press(KeyCode.W);
        // Ninety frames are a second and a half, in which he walks through along +Z. The farthest
        // swing is kept, as the curtain may be on its way back by the end.
        for (int i = 0; i < 90; i++)
        {
            RunFrame();
            farthest = MathF.Max(farthest, Foot().Z);
        }
        Devices.Release(KeyCode.W);
        Assert.True(farthest > .15f, $"{farthest}");
        Run(6);
        Assert.Equal(0, Foot().Z, .02f);

        // The lower edge: the box is 2 m high and its middle hangs 1 m below the pivot.
        Vector3 Foot() => curtain.ToWorldPoint(new(0, -2, 0));
    }
}
