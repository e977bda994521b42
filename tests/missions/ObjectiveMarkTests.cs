namespace HollowHunt.Tests;

public class ObjectiveMarkTests : SceneTest
{
    readonly playerScreenObjectivesSystem marks = new();
    readonly Camera eyes = new();
    SceneObject who;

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
        who = Add(new("Somebody") { marks, new SceneObject("Eyes") { eyes } });
        RunFrame();
    }

    static SceneObject Thing(Vector3 place, mapObjectInformation mark)
    {
        (mark.typeName, mark.disableWhenPlayerHasReached, mark.triggerRadius) = ("Objective", true, 3);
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
        Assert.Equal((true, false, "20"), (shown.onScreenIcon.Active, shown.offScreenIcon.Active, shown.iconText.Text));
        Assert.Equal(Color.Red, thing.Get<MeshRenderer>().OwnMaterial.Color);

        foreach (var (yaw, side) in ((float, int)[])[(100, -1), (-100, 1), (170, -1)])
        {
            who.Transform.Rotation = Quaternion.Euler(0, yaw, 0);
            Run(.1f);
            Assert.Equal((false, true), (shown.onScreenIcon.Active, shown.offScreenIcon.Active));
            Assert.Equal(side, MathF.Sign(shown.iconTransform.AnchoredPosition.X));
        }

        who.Transform.Position = new(0, 0, 18);
        Run(.1f);
        Assert.Equal((1, 0), (reached.missionID, marks.objectiveList.Count));
        Run(1.5f);
        Assert.NotEqual(Color.Red, thing.Get<MeshRenderer>().OwnMaterial.Color);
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
