namespace HollowHunt.Tests;

/// <summary>Whoever comes with empty hands finds all that he needs beside each other.</summary>
public class WorkshopTests : SceneTest
{
    public WorkshopTests()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(Crafting.Recipe);
        Scenes.Load(0);
        Run(.6f);
    }

    [Fact]
    public void Out_of_a_rock_and_a_log_comes_a_weapon_in_a_minute()
    {
        var told = Play($"""
            at -10 0 8.2 270
            wait .5
            key E
            wait 2
            at -10.6 0 6 270
            {Again("key Mouse0\nwait 1.6", 5)}
            look -9.8 .2 6.8
            {Again("key E\nwait .4", 10)}
            at -12.2 0 11.4 270
            wait .5
            key E
            wait 1
            click "Put all in"
            wait .3
            key Escape
            wait .5
            at -12.2 0 12.65 270
            wait .4
            key E
            wait 14
            at -12.2 0 11.4 270
            wait .4
            key E
            wait 1
            click "Take all"
            wait .3
            key Escape
            wait .5
            at -6.1 0 5.6 270
            {Again("key Mouse0\nwait 1.6", 3)}
            at -5.6 0 6.9 200
            wait .3
            {Again("key E\nwait .4", 3)}
            key Insert
            wait .6
            click "Weapons"
            wait .3
            click "Cleaver"
            wait .3
            click "Make it"
            wait 5
            key Escape
            wait .6
            tell
            """);

        Assert.Contains("\"Cleaver\"", told[^1]);
    }

    [Fact]
    public void A_lamp_shines_as_long_as_a_cable_leads_to_it()
    {
        var player = Scenes.Find<GuidedTour>().Get<playerComponentsManager>();
        foreach (string thing in (string[])["Work Lamp", "Generator"]) player.mainInventoryManager.tryToPickUpObjectByName(thing, 1);
        Play("key F10\nwait .5\nat -5 0 20 90\nwait .5\nkey Mouse0\nwait .5\nat -5 0 22 90\nwait .5\nkey Mouse0\nwait .5");
        Assert.Equal(2, Scenes.FindAll<craftedObjectPlacedHelper>().Count(placed => placed.objectPlaced));
        var lamp = Scenes.FindAll<simpleDeviceStationSystem>().Find(station => station.SceneObject.Get<craftedObjectPlacedHelper>().objectPlaced);

        Play("at -3 0 22 90\nlook -.7 .25 22\nwait .2\nkey K\nwait .3\nat -3 0 20 90\nlook -.7 .25 20\nwait .3\nkey K\nwait .3");
        Assert.True(lamp.GetBelow<Light>() is { ActiveAndEnabled: true });

        Play("key L\nwait .3");
        Assert.Null(lamp.GetBelow<Light>());

        Play("key Mouse1\nwait .4\nkey F10\nwait .3");
        Assert.Equal(1, player.mainInventoryManager.getInventoryObjectAmountByName("Work Lamp"));
    }

    static string Again(string steps, int times) => string.Join('\n', Enumerable.Repeat(steps, times));
}
