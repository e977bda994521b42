namespace HollowHunt.Tests;

public class MarshTests : SceneTest
{
    readonly playerController who;
    readonly Transform marsh;

    public MarshTests()
    {
        foreach (var part in Yard.Build(new Marsh())) Add(part);
        who = Scenes.FindAll<playerController>().Find(c => !c.usedByAI);
        marsh = Scenes.Find<CornerMark>().Transform;
        Run(.3f);
    }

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
        float usual = who.walkSpeed;
        who.Transform.Position = marsh.ToWorldPoint(new(-2.6f, .1f, 7));
        Run(.2f);
        Assert.Equal((.3f, false), (who.walkSpeed, who.enabledRegularJump));
        who.Transform.Position = marsh.ToWorldPoint(new(0, .1f, 0));
        Run(.2f);
        Assert.Equal((usual, true), (who.walkSpeed, who.enabledRegularJump));

        var walker = Scenes.FindAll<characterSlowDownVelocity>()[0].mainPlayerController;
        RunUntil(() => walker.animSpeedMultiplier < .5f, 8);
        RunUntil(() => walker.animSpeedMultiplier == 1, 6);
    }

    [Fact]
    public void The_stone_answers_each_key_in_its_own_way()
    {
        who.Transform.SetPose(marsh.ToWorldPoint(new(4.6f, .1f, 5.6f)), marsh.Rotation);
        who.playerCameraGameObject.Transform.Rotation = marsh.Rotation;
        Run(.6f);
        var devices = who.Get<usingDevicesSystem>();
        Assert.True(devices.iconButtonActive);
        Press(KeyCode.M);
        Run(1);
        Assert.False(devices.interactionMessageGameObject.Active);
        Assert.Contains(Scenes.FindAll<Wisp>(), wisp => wisp.lamp.Intensity > 3);
        Press(KeyCode.P);
        Run(1);
        Assert.True(devices.interactionMessageGameObject.Active);
    }
}
