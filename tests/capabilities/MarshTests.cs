/*
 * Walks a player through a yard with a marsh, a hide-and-seek corner and things to carry. The
 * constructor adds the yard's parts straight to the scene and keeps the player and the marsh for
 * the tests. Places are given in a corner's own axes, which Corner looks up and Approach turns
 * into world positions. The tests cover mud that slows, a stone with two keys, and a seeker drawn
 * by a thrown log.
 */
namespace HollowHunt.Tests;

public class MarshTests : SceneTest
{
    readonly playerController who;
    readonly Transform marsh;

    public MarshTests()
    {
        foreach (var part in Yard.Build(new Marsh(), new HideAndSeek(), new Carrying())) Add(part);
        // Walkers have controllers too, so those run by AI are passed over.
        who = Scenes.FindAll<playerController>().Find(c => !c.usedByAI);
        marsh = Corner("Marsh");
        Run(.3f);
    }

    static Transform Corner(string name) => Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit.Name == name).Transform;

    void Approach(Transform corner, Vector3 place)
    {
        // Body and camera are turned alike, so that he faces what lies along the corner's Z axis;
        // the wait gives prompts time to follow.
        who.Transform.SetPose(corner.ToWorldPoint(place), corner.Rotation);
        who.playerCameraGameObject.Transform.Rotation = corner.Rotation;
        Run(.6f);
    }

    /// <summary>
    /// Down and up fall into separate frames, so that the press is seen before the release.
    /// </summary>
    void Press(KeyCode key)
    {
        Devices.Press(key);
        RunFrame();
        Devices.Release(key);
        RunFrame();
    }

    [Fact]
    public void Players_wade_through_mud_and_walkers_are_held_by_it_for_a_while()
    {
        // Remembered so that leaving the mud can be checked to restore exactly this speed.
        float usual = who.walkSpeed;
        who.Transform.Position = marsh.ToWorldPoint(new(-2.6f, .1f, 7));
        Run(.2f);
        Assert.Equal((.3f, false), (who.walkSpeed, who.enabledRegularJump));
        who.Transform.Position = marsh.ToWorldPoint(new(0, .1f, 0));
        Run(.2f);
        Assert.Equal((usual, true), (who.walkSpeed, who.enabledRegularJump));

        var walker = Scenes.FindAll<characterSlowDownVelocity>()[0].mainPlayerController;
        // The walker comes to the mud by itself, so the test waits up to 8 seconds for it to be
        // held, then up to 6 for its full pace.
        RunUntil(() => walker.animSpeedMultiplier < .5f, 8);
        RunUntil(() => walker.animSpeedMultiplier == 1, 6);
    }

    [Fact]
    public void The_stone_answers_each_key_in_its_own_way()
    {
        var devices = who.Get<usingDevicesSystem>();
        // Reads the labels anew at each call, key and word in turn, so two keys give four texts.
        string[] Prompt() => [.. devices.iconButton.GetAllBelow<Label>().Select(label => label.Text)];
        Approach(Corner("Hide and seek"), new(0, .1f, 1.6f));
        Assert.Equal(["E", "Ring"], Prompt());
        Approach(marsh, new(4.6f, .1f, 5.6f));
        Assert.Equal(["M", "Knock", "P", "Listen"], Prompt());
        Press(KeyCode.M);
        Run(1);
        // Knocking is answered by a bright wisp and no message; listening brings the message.
        Assert.False(devices.interactionMessageGameObject.Active);
        Assert.Contains(Scenes.FindAll<Wisp>(), wisp => wisp.lamp.Intensity > 3);
        Press(KeyCode.P);
        Run(1);
        Assert.True(devices.interactionMessageGameObject.Active);
        // Max picks the highest of the keys, so a message above that one is clear of them all.
        Assert.True(Edge(devices.interactionMessageGameObject, 0) > devices.iconButton.GetAllBelow<Prompt>().Max(keys => Edge(keys.SceneObject, 1)),
            "what he hears lies below the keys");

        static float Edge(SceneObject part, int corner)
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            part.Get<Pane>().GetCorners(corners);
            return corners[corner].Y;
        }
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Who_throws_a_log_has_the_seeker_go_where_it_fell(bool throws)
    {
        var corner = Corner("Hide and seek");
        var log = Scenes.FindAll<grabObjectProperties>().Find(p => corner.ToLocalPoint(p.Transform.Position) is { Z: > 2 and < 3, X: > 1 and < 3 });
        var seeker = Scenes.Find<Seeker>().Get<findObjectivesSystem>();
        // Approach wants local places, hence the conversion; he stops 1 short of the log. One at Z
        // 2.5 puts him at Z 1.5, facing it.
        Approach(corner, corner.ToLocalPoint(log.Transform.Position) - new Vector3(0, 0, 1));
        var hands = who.Get<grabObjects>();
        hands.grabCurrenObject(log.SceneObject);
        Run(1);
        Assert.Equal(log.SceneObject, hands.objectHeld);
        Devices.Press(KeyCode.Mouse1);
        // Held for .8 the button throws, for .05 it just lets go. His hands are empty either way,
        // but the seeker goes to look after a throw alone.
        Run(throws ? .8f : .05f);
        Devices.Release(KeyCode.Mouse1);
        Run(2);
        Assert.Equal((throws, null), (seeker.checkingNoiseActive, hands.objectHeld));
    }
}
