/*
 * Checks how the marks for objectives appear on a player's screen, and when they go away again.
 * Begin builds the shared scene: a manager with the mark template, a screen panel, and a player at
 * the origin who carries the marks system and the camera. Tests then add things through Thing,
 * through a mission started by Begun, or directly through the two marks systems. They let frames
 * run and read the result from objectiveList, from the icons and from the thing's material. Begin
 * has to come first in each test, because Begun and the position checks rely on the player it
 * creates.
 */
namespace HollowHunt.Tests;

public class ObjectiveMarkTests : SceneTest
{
    readonly playerScreenObjectivesSystem marks = new();
    readonly Camera eyes = new();
    readonly playerComponentsManager hub = new();
    SceneObject who;

    /// <summary>
    /// The mark template holds both icons and the distance label and is itself inactive. The entry
    /// named "Objective" ties it to the colour red, which is how a thing marked with that typeName
    /// comes to be red.
    /// </summary>
    void Begin()
    {
        SceneObject on = new("On") { new Pane() }, beyond = new("Beyond") { new Pane() };
        Label far = new();
        objectiveIconInfo icon = new() { onScreenIcon = on, offScreenIcon = beyond, iconText = far };
        SceneObject template = new("Mark") { new Pane(), icon, on, beyond, new SceneObject("Distance") { new Pane(), far } };
        template.Active = false;
        screenObjectivesSystem all = new() { objectiveIconList = [new() { name = "Objective", iconInfoElement = icon, objectiveColor = Color.Red }] };
        SceneObject panel = new("Marks") { Pane.Fill() };
        marks.objectiveIconParent = panel.Transform;
        marks.mainCamera = eyes;
        Add(new("Manager") { all, template });
        Add(new("Screen") { new Canvas(), panel });
        who = Add(new("Somebody") { hub, marks, new SceneObject("Eyes") { eyes } });
        RunFrame();
    }

    /// <summary>
    /// Fills in the settings the tests have in common and leaves activateAtStart and the event to
    /// the caller. The radius of 3 decides later which player positions count as having arrived.
    /// </summary>
    static SceneObject Thing(Vector3 place, mapObjectInformation mark)
    {
        mark.typeName = "Objective";
        mark.disableWhenPlayerHasReached = true;
        mark.triggerRadius = 3;
        mark.callEventWhenPointReached = true;
        return Add(new("Thing") { Position = place, Parts = [mark, new MeshRenderer { Mesh = new MeshBuilder().Box(default, Vector3.One).Build() }] });
    }

    [Fact]
    public void What_one_seeks_is_marked_where_it_is_or_at_the_edge_until_one_is_there()
    {
        Begin();
        setMissionSubObjectiveStateRemotelySystem reached = new();
        Add(new("Counter") { reached });
        mapObjectInformation mark = new() { pointReachedEvent = { reached.increaseMissionID } };
        var thing = Thing(new(0, 0, 20), mark);
        Run(.1f);
        var shown = marks.objectiveList.Single();
        // The player stands at the origin and looks along z, so the thing at z = 20 is in view and
        // its label reads "20".
        Assert.Equal((true, false, "20"), (shown.onScreenIcon.Active, shown.offScreenIcon.Active, shown.iconText.Text));
        Assert.Equal(Color.Red, thing.Get<MeshRenderer>().OwnMaterial.Color);

        // Turning the view by 100 degrees leaves the thing on the left, so the edge icon has a
        // negative X; -100 degrees puts it on the right. At 170 degrees it is almost behind, but
        // still nearer by the left.
        foreach (var (yaw, side) in ((float, int)[])[(100, -1), (-100, 1), (170, -1)])
        {
            who.Transform.Rotation = Quaternion.Euler(0, yaw, 0);
            Run(.1f);
            Assert.Equal((false, true), (shown.onScreenIcon.Active, shown.offScreenIcon.Active));
            Assert.Equal(side, MathF.Sign(shown.iconTransform.AnchoredPosition.X));
        }

        // From z = 18 the thing is 2 m away, within the radius of 3. The event must fire once and
        // the mark must go.
        who.Transform.Position = new(0, 0, 18);
        Run(.1f);
        Assert.Equal((1, 0), (reached.missionID, marks.objectiveList.Count));
        Run(1.5f);
        Assert.NotEqual(Color.Red, thing.Get<MeshRenderer>().OwnMaterial.Color);
    }

    /// <summary>
    /// Starts a mission with a single objective that uses the given mark. The player is set before
    /// the start, so that the mission knows for whom it runs. Callers pass marks with
    /// activateAtStart = false, so these show up through the mission and not by themselves.
    /// </summary>
    objectiveEventSystem Begun(int id, mapObjectInformation mark)
    {
        objectiveEventSystem mission = new()
        {
            missionID = id, objectiveInfoList = [new() { Name = "Go", useMapObjectInformation = true, currentMapObjectInformation = mark }]
        };
        Add(new("Mission") { mission });
        mission.setCurrentPlayer(who);
        mission.startObjective();
        return mission;
    }

    [Fact]
    public void What_is_given_up_was_not_reached_and_nobody_is_sent_to_the_dead()
    {
        Begin();
        setMissionSubObjectiveStateRemotelySystem reached = new();
        Add(new("Counter") { reached });
        health life = new() { objectIsCharacter = false };
        objectiveEventSystem[] missions = [.. Enumerable.Range(0, 2).Select(i =>
        {
            mapObjectInformation mark = new() { activateAtStart = false, pointReachedEvent = { reached.increaseMissionID } };
            // Only the first thing can die. The second gets a component that plays no part here.
            Thing(new(i * 2, 0, 20), mark).Add(i == 0 ? life : new SoundSource());
            return Begun(i, mark);
        })];
        Run(.1f);
        Assert.All(marks.objectiveList, mark => Assert.True(mark.onScreenIcon.Active));
        life.killByButton();
        Run(.1f);
        Assert.True(marks.objectiveList.Single().onScreenIcon.Active);

        // Counted after the death, so that the comparison covers only what cancelling does to the
        // event.
        int before = reached.missionID;
        missions[1].cancelPreviousObjective();
        Assert.Equal((before, 0), (reached.missionID, marks.objectiveList.Count));
    }

    [Fact]
    public void Two_players_see_what_both_seek_and_each_what_only_he_does()
    {
        Begin();
        SceneObject panel = new("Marks") { Pane.Fill() };
        playerScreenObjectivesSystem others = new() { objectiveIconParent = panel.Transform, mainCamera = eyes };
        Add(new("Screen") { new Canvas(), panel });
        var other = Add(new("Somebody else") { Position = new(0, 0, -9), Parts = [others] });
        Run(.1f);
        Thing(new(0, 0, 20), new());
        var own = Add(new("Own") { Position = new(3, 0, 20) });
        marks.addElementToPlayerList(own, false, false, true, false, false, false, 0, Color.White, 0, "Objective", false, true, -1, false);
        mapObjectInformation errand = new() { activateAtStart = false };
        Thing(new(-3, 0, 20), errand);
        Begun(0, errand);
        Run(.1f);
        // The first player sees the shared thing, his own and the errand, which makes 3. The other
        // sees only the shared one.
        Assert.Equal((3, 1), (marks.objectiveList.Count, others.objectiveList.Count));

        // The other player is now 1 m from the shared thing, and his arrival removes it for both.
        // The two remaining things are about 3.16 m away from him (3 to the side, 1 ahead), just
        // outside the radius of 3.
        other.Transform.Position = new(0, 0, 19);
        Run(.1f);
        Assert.Equal((2, 0), (marks.objectiveList.Count, others.objectiveList.Count));
    }

    [Fact]
    public void What_was_marked_twice_has_its_own_colour_again_once_both_marks_are_gone()
    {
        Begin();
        var thing = Add(new("Thing") { Position = new(0, 0, 20), Parts = [new MeshRenderer { Mesh = new MeshBuilder().Box(default, Vector3.One).Build() }] });
        Color Seen() => thing.Get<MeshRenderer>().OwnMaterial.Color;
        // The thing's own colour has to be read before the first mark paints it.
        var (own, all) = (Seen(), screenObjectivesSystem.Instance);
        foreach (var (close, color) in ((float, Color)[])[(3, Color.Red), (0, Color.Blue)])
            all.addElementToScreenObjectiveList(thing, true, true, false, false, "Objective", true, close, color, 0, false);
        // At 2 m the red mark with its distance of 3 is reached and goes, while the blue one with
        // 0 stays. The thing must therefore be blue, and must not fall back to red when the last
        // mark is removed.
        who.Transform.Position = new(0, 0, 18);
        Run(1.5f);
        Assert.Equal(Color.Blue, Seen());
        all.removeGameObjectFromList(thing);
        Run(1.5f);
        Assert.Equal(own, Seen());
    }

    [Fact]
    public void A_mark_goes_with_its_thing()
    {
        Begin();
        var thing = Thing(new(0, 0, 20), new());
        Run(.1f);
        thing.Destroy();
        Run(.1f);
        Assert.Empty(marks.objectiveList);
    }
}
