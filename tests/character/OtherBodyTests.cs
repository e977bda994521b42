namespace HollowHunt.Tests;

/// <summary>Somebody becomes a hound and himself again, whatever happens to him in between.</summary>
public class OtherBodyTests : SceneTest
{
    readonly playerController who;
    readonly playerComponentsManager hub;
    customCharacterControllerManager Bodies => hub.mainCustomCharacterControllerManager;

    public OtherBodyTests()
    {
        Add(new("Floor") { Layer = 0, Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(80, 1, 80) }] });
        var player = Add(PlayerTemplate.Make(fromBehind: true, capabilities: [new HoundShape(), new CloseCombat()]));
        who = player.GetBelow<playerController>();
        hub = who.Get<playerComponentsManager>();
        Run(.3f);
    }

    float Goes(float seconds)
    {
        var from = who.Transform.Position;
        who.playerInput.overrideInputValues(0, 1, true);
        Run(seconds);
        who.playerInput.overrideInputValues(0, 0, true);
        return Vector3.Distance(from, who.Transform.Position);
    }

    void Turn()
    {
        Bodies.toggleCustomCharacterController("Hound");
        Run(.3f);
    }

    [Fact]
    public void A_hound_runs_faster_fits_under_more_bites_and_is_himself_afterwards()
    {
        float asMan = Goes(2), tall = who.capsule.Height;
        Run(1);
        Turn();
        Assert.True(who.capsule.Height < 1 && who.animator.GetBone("Tail 1") != null);
        Assert.False(who.characterMeshGameObject is { Active: true });
        float asHound = Goes(2);
        Assert.InRange(asHound, asMan * 1.2f, 14);
        Assert.InRange(who.Transform.Position.Y, -.1f, .1f);

        Run(1);
        Turn();
        Assert.Equal(tall, who.capsule.Height);
        Assert.True(who.animator.Skeleton.IsHuman && who.useRootMotionActive && !who.customCharacterControllerActive);
        Assert.InRange(Goes(2), asMan * .9f, asMan * 1.1f);
    }

    [Fact]
    public void Whoever_looked_out_of_his_own_eyes_sees_the_hound_and_does_so_again_afterwards()
    {
        var view = hub.mainPlayerCamera;
        view.changeCameraToThirdOrFirstView();
        Run(.3f);
        Assert.True(view.fullBodyAwarenessActive);
        Turn();
        Assert.False(view.fullBodyAwarenessActive || view.isFirstPersonActive());
        Assert.InRange(Goes(1), 1, 8);

        // through the hound's own
        view.changeCameraToThirdOrFirstView();
        Assert.InRange(Goes(1), 1, 8);
        view.changeCameraToThirdOrFirstView();
        Turn();
        Assert.True(view.fullBodyAwarenessActive);
        Assert.InRange(Goes(1), 1, 8);
    }

    [Fact]
    public void Whoever_dies_as_a_hound_falls_as_one_and_gets_up()
    {
        Yard.Revive(who.SceneObject);
        Turn();
        hub.mainHealth.killCharacter();
        Run(1);
        // limp limbs keep their shape
        Bodies.toggleCustomCharacterController("Hound");
        Assert.True(Bodies.isCustomCharacterControllerActive());
        RunUntil(() => !who.isDead, 14);
        Run(3);
        Assert.InRange(Goes(1), 1, 8);
        Turn();
        Assert.False(Bodies.isCustomCharacterControllerActive());
        Assert.InRange(Goes(1), 1, 8);
    }
}
