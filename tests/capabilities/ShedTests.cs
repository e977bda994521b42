namespace HollowHunt.Tests;

/// <summary>What stands at the wall of boards in the corner of belongings, used with keys as a player does.</summary>
public class ShedTests : SceneTest
{
    readonly playerComponentsManager player;

    public ShedTests()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(HollowHunt.Belongings.Recipe);
        Scenes.Load(0);
        Run(.6f);
        player = Scenes.Find<GuidedTour>().Get<playerComponentsManager>();
    }

    inventoryManager Bag => player.mainInventoryManager;

    void StandBefore(Transform thing)
    {
        player.Transform.SetPose(thing.Position.WithY(0) - thing.Forward * .9f, thing.Rotation);
        player.mainPlayerController.playerCameraGameObject.Transform.Rotation = thing.Rotation;
        Run(.4f);
        Assert.Same(thing.SceneObject, player.mainUsingDevicesSystem.objectToUse);
    }

    static void Press(KeyCode key)
    {
        Devices.Press(key);
        RunFrame();
        Devices.Release(key);
        Run(.2f);
    }

    [Fact]
    public void Two_fuses_bring_light()
    {
        var box = Scenes.Find<useInventoryObject>();
        StandBefore(box.Transform);
        Press(KeyCode.E);
        Assert.Equal("You have no fuse.", Bag.usedObjectMessage.GetBelow<Label>(true).Text);
        Bag.tryToPickUpObjectByName("Fuse", 3);
        Press(KeyCode.E);
        Assert.Equal((2, false), (Bag.getInventoryObjectAmountByName("Fuse"), box.objectToEnable.Active));
        Press(KeyCode.E);
        Press(KeyCode.E);
        Assert.Equal((1, true), (Bag.getInventoryObjectAmountByName("Fuse"), box.objectToEnable.Active));
    }

    [Fact]
    public void The_strongbox_wants_its_key_and_keeps_it()
    {
        var box = Scenes.Find<StrongBox>();
        int lying = Scenes.FindAll<pickUpObject>().Count;
        StandBefore(box.Transform);
        Press(KeyCode.E);
        Assert.Equal(lying, Scenes.FindAll<pickUpObject>().Count);
        Bag.tryToPickUpObjectByName("Iron Key", 1);
        Press(KeyCode.E);
        Assert.Equal((lying + 1, -1), (Scenes.FindAll<pickUpObject>().Count, Bag.getInventoryObjectAmountByName("Iron Key")));
        Run(1.5f);
        Press(KeyCode.E);
        Run(.5f);
        Assert.Equal(lying, Scenes.FindAll<pickUpObject>().Count);
        Assert.Equal(1, Bag.getInventoryObjectAmountByName(box.gives.inventoryObjectName));
    }
}
