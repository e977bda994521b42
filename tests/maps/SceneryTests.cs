/*
 * Checks on each map that the line its menu camera looks along leaves at least one spot in view,
 * and that a block put near the camera leaves none.
 */
namespace HollowHunt.Tests;

public class SceneryTests : SceneTest
{
    /// <summary>
    /// Only names become test data; the test finds the map again by name.
    /// </summary>
    public static TheoryData<string> Places => [.. Gazetteer.Maps.Select(map => map.Name)];

    [Theory, MemberData(nameof(Places))]
    public void Behind_the_menus_there_is_room_for_somebody_who_was_not_there_before(string name)
    {
        var map = Gazetteer.Maps.First(m => m.Name == name);
        var place = Scenery.Of(map);
        var (from, to) = map.Backdrop;
        var spots = Scenery.SeenFrom(place, from, to);
        Assert.NotEmpty(spots);

        // a block right before the camera hides them all
        var ahead = (to - from).Normalized;
        var block = new MeshBuilder().Box(from + ahead * 2, new(3, 3, 3)).Build("Block");
        place.Add(new SceneObject("Block") { new MeshRenderer { Mesh = block } });
        Assert.Empty(Scenery.SeenFrom(place, from, to));
    }
}
