/*
 * Takes a visitor away from a device in use, by moving him or destroying him, and lets a second
 * player use it after him. The first must get his camera and his legs back, and the device must
 * not stay bound to him. Two more tests follow a message plate passed from one reader to the next,
 * and a sheet drawn nearer by a held key.
 */
namespace HollowHunt.Tests;

/// <summary>Somebody is taken away from what he uses: he sees and walks again, and the next one can have it.</summary>
public class InterruptionTests : HouseTest
{
    /// <summary>
    /// Eight devices with two ways of being taken away make 16 cases. Rooms go by their type names,
    /// which the test looks up again in HouseRoom.All.
    /// </summary>
    public static TheoryData<string, string, string> All
    {
        get
        {
            TheoryData<string, string, string> all = new();
            foreach (var (room, device) in new[]
            {
                (nameof(Study), "Note"), (nameof(Study), "Padlock"), (nameof(Gallery), "Statues"), (nameof(MusicRoom), "Piano"), (nameof(MusicRoom), "Radio"),
                (nameof(Vault), "Keypad"), (nameof(Vault), "Security camera"), (nameof(Office), "Computer"),
            })
                foreach (string how in (string[])["moved", "gone"]) all.Add(room, device, how);
            return all;
        }
    }

    [Theory, MemberData(nameof(All))]
    public void Whoever_is_taken_away_from_a_device_leaves_it_to_others(string room, string name, string how)
    {
        Visit(Array.Find(HouseRoom.All, r => r.GetType().Name == room));
        var device = Scenes.FindAll<deviceStringAction>().Find(d => d.deviceName == name).SceneObject;
        var before = device.Transform.ToWorldPoint(new(0, 0, -.7f));
        // A device higher than one storey stands upstairs, so the visitor is put on the upper
        // floor; otherwise he stands at 0.
        before.Y = before.Y > House.Storey ? House.Storey + .05f : 0;
        visitor.Transform.Position = before;
        // Half a unit to the side, so the second player is already within reach when the first is
        // gone.
        var other = Enter(before + device.Transform.Right.WithY(0) * .5f);
        Run(.8f);
        var eye = Hub.mainPlayerCamera.mainCamera.Transform;
        // Remembered before the device is used, because using it can hang the camera elsewhere.
        var home = eye.Parent;
        visitor.Get<usingDevicesSystem>().useCurrentDevice(device);
        Run(1);
        Assert.True(visitor.usingDevice);

        // The root above the camera's parent is destroyed, and with it whatever the player has
        // below it, camera included if it still hangs there. In the other case he is moved out of
        // reach while still holding the device.
        if (how == "gone") home.Root.SceneObject.Destroy();
        else visitor.Transform.Position = new(0, .05f, 5);
        Run(1.5f);
        if (how == "moved")
        {
            Assert.Equal((home, false), (eye.Parent, visitor.usingDevice));
            // Having his camera back isn't enough: he must also cover more than half a unit in .7
            // seconds of walking.
            visitor.playerInput.overrideInputValues(0, 1, true);
            Run(.7f);
            Assert.True(Vector3.Distance(new(0, .05f, 5), visitor.Transform.Position) > .5f, "stuck");
        }
        else Assert.Equal(1, Scenes.FindAll<Camera>().Count(c => c.Enabled && c.SceneObject.Tag == "MainCamera"));

        var finder = other.Get<usingDevicesSystem>();
        finder.useCurrentDevice(device);
        Run(1);
        Assert.True(other.usingDevice);
        var eyes = other.Get<playerComponentsManager>().mainPlayerCamera.mainCamera.Transform;
        // A device is in use in one of two ways: the camera has gone to the device, or the thing
        // has come before the camera, as a sheet does.
        Assert.True(eyes.IsBelow(device.Transform) || device.Get<moveDeviceToCamera>() is { deviceGameObject: { } thing } && thing.Transform.IsBelow(eyes));
    }

    [Fact]
    public void What_somebody_has_left_is_read_by_the_next_at_once()
    {
        Visit(new Gallery());
        var plate = Scenes.Find<interactionObjectMessage>();
        var before = plate.Transform.ToWorldPoint(new(0, 0, -.7f)).WithY(0);
        visitor.Transform.Position = before;
        Run(.5f);
        visitor.Get<usingDevicesSystem>().useCurrentDevice(plate.SceneObject);
        Run(.5f);
        visitor.Transform.Position = new(0, .05f, 5);
        Run(.5f);
        var other = Enter(before);
        Run(.8f);
        var finder = other.Get<usingDevicesSystem>();
        finder.useCurrentDevice(plate.SceneObject);
        // The wait is short on purpose: the message must be there at once and not after the first
        // reader's has run out.
        Run(.2f);
        // The plate must also know its new reader, or it would still belong to the one who left.
        Assert.True(finder.interactionMessageGameObject.ActiveInScene && plate.currentPlayer == other.SceneObject);
    }

    [Fact]
    public void A_sheet_comes_nearer_as_long_as_the_key_is_held()
    {
        Visit(new Study());
        var note = Scenes.FindAll<deviceStringAction>().Find(d => d.deviceName == "Note").SceneObject;
        visitor.Transform.Position = note.Transform.ToWorldPoint(new(0, 0, -.7f)).WithY(0);
        Run(.8f);
        visitor.Get<usingDevicesSystem>().useCurrentDevice(note);
        Run(1);
        var paper = note.Get<moveDeviceToCamera>().deviceGameObject.Transform;
        float far = paper.LocalPosition.Z;
        Devices.Press(KeyCode.Minus);
        Run(.2f);
        // After .2 seconds the sheet has come between .01 and .1 nearer, so it glides and doesn't
        // jump.
        Assert.InRange(paper.LocalPosition.Z, far - .1f, far - .01f);
        Run(1);
        Assert.True(paper.LocalPosition.Z < .3f);
        Devices.Release(KeyCode.Minus);
        Run(.7f);
        // It stops at .26 before the eyes, however long the key was held, and stays there after
        // the release.
        Assert.Equal(.26f, paper.LocalPosition.Z, .001f);
    }
}
