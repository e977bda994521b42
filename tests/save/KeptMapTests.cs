/*
 * Lets the player discover a halt and a room and set a mark, then checks that this knowledge stays
 * with its scene through loads and journeys. Place adds the halt to both scenes, so the second has
 * one that he hasn't visited. Everything tells the marks, the rooms known on the first floor and
 * the state of the halt.
 */
namespace HollowHunt.Tests;

/// <summary>What a player has found and marked on his map.</summary>
public class KeptMapTests : KeptGame
{
    protected override Capability[] Abilities =>
        [new HollowHunt.Belongings(), new Carrying(), new FireWeapons(), new HollowHunt.Looks(), new MeleeWeapons(), new Mapping(), new SavedGames()];

    static mapSystem Map => Player.mainMapSystem;

    protected override string Everything => string.Join(", ",
        Map.markList.Select(mark => $"mark at {mark.Transform.Position}").Concat(
            Map.floors[0].mapTileBuilderList.Where(room => room.mapPartEnabled).Select(room => room.mapPartName))
            .Append($"halt known: {Halt.stationActivated}"));

    static quickTravelStationSystem Halt => Scenes.FindAll<quickTravelStationSystem>().Find(one => one.Name == "Halt");

    /// <summary>Whoever walks by can travel there from then on.</summary>
    protected override SceneObject[] Place()
    {
        mapObjectInformation mark = new() { activateAtStart = false, typeName = MapIcons.Stop };
        SceneObject halt = new("Halt")
        {
            Position = new(3, 0, -8), Parts = [new BoxCollider { IsTrigger = true, Size = new(2, 3, 2) }, mark, new quickTravelStationSystem()]
        };
        // Put after the base objects, which keep the pistol that wears out.
        return [.. base.Place(), halt];
    }

    [Fact]
    public void Marks_and_what_was_found_are_there_again_after_saving_and_after_a_visit_elsewhere()
    {
        // Taken before he has moved, as the text for a place where nothing is known.
        string unknown = Everything;
        // Stands him inside the halt's trigger box, and the run after it gives the trigger time to
        // act.
        Player.Transform.Position = Halt.Transform.Position + new Vector3(0, .05f, 0);
        Run(.5f);
        var corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is HollowHunt.Belongings).Transform;
        Player.Transform.Position = corner.ToWorldPoint(new(0, .05f, 2));
        Run(.5f);
        Tap(KeyCode.M);
        Run(.5f);
        // Off the middle of the screen, to the right and to one side of the centre line.
        Input.MovePointer(Screen.Size * new Vector2(.6f, .4f));
        Tap(KeyCode.Mouse1);
        Tap(KeyCode.M);
        Run(.4f);
        string before = Everything;
        Assert.Single(Map.markList);
        Assert.True(Halt.stationActivated);
        Assert.Contains("Belongings", before);
        Assert.DoesNotContain("Belongings", unknown);

        SaveIn(1);
        Load(1);
        Assert.Equal(before, Everything);
        TravelTo(1);
        // The other scene must look untouched: nothing learnt in Here may show in There.
        Assert.Equal(unknown, Everything);
        // also in another slot
        SaveIn(0);
        Load(0);
        TravelTo(0);
        Assert.Equal(before, Everything);
    }
}
