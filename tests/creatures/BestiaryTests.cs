/*
 * Checks that the meshes of each creature are closed, have normals of length 1 and end at the
 * height that suits how it moves, and that the catalogue finds a creature by several spellings.
 * The theory hands over names only, and each case looks its creature up again.
 */
namespace HollowHunt.Tests;

public class BestiaryTests
{
    public static TheoryData<string> Names => [.. Everybody.Select(creature => creature.Name)];

    /// <summary>
    /// One of each name is kept, since Single in the test throws on two.
    /// </summary>
    static IEnumerable<Creature> Everybody => Bestiary.Monsters.Append(Survivor.Creature).Append(Doorman.Creature).DistinctBy(one => one.Name);

    [Theory]
    [MemberData(nameof(Names))]
    public void A_body_has_no_holes_at_any_distance_and_stands_on_the_ground(string name)
    {
        var creature = Everybody.Single(c => c.Name == name);
        Assert.True(creature.Meshes.Length >= 3);

        foreach (var mesh in creature.Meshes)
        {
            Dictionary<(int, int), int> edges = [];
            for (int i = 0; i < mesh.Triangles.Length; i++)
            {
                var edge = (mesh.Triangles[i], mesh.Triangles[i % 3 == 2 ? i - 2 : i + 1]);
                edges[edge] = edges.GetValueOrDefault(edge) + 1;
            }
            // In a closed surface each edge is walked as often one way as the other. A count
            // without its equal in reverse is a hole or a turned triangle.
            Assert.DoesNotContain(edges, edge => edges.GetValueOrDefault((edge.Key.Item2, edge.Key.Item1)) != edge.Value);
            // Negated, so that a length of NaN fails too.
            Assert.DoesNotContain(mesh.Normals, normal => !(MathF.Abs(normal.Length() - 1) < .01f));
            if (creature.Beast is { Support: Support.Air }) Assert.InRange(mesh.Bounds.Min.Y, .03f, 1);
            // most of it is in the floor
            else if (creature.Beast?.Form is Heaps heap) Assert.InRange(mesh.Bounds.Min.Y, heap.Low - heap.Whole - .05f, -.3f);
            else Assert.InRange(mesh.Bounds.Min.Y, -.03f, .03f);
        }
    }

    [Theory, InlineData("next door", "The Neighbour"), InlineData("Neighbour", "The Neighbour"), InlineData("pip", "Pip")]
    public void Whoever_hunts_is_found_by_its_name_and_by_what_players_call_it(string word, string name) =>
        Assert.Equal(name, Assert.Single(Catalogue.Named([word])).Name);
}
