/*
 * Puts a character with a usingDevicesSystem among usable things and checks which one he is
 * offered, what the button does and how a device learns of its user. Begin adds the things first
 * and then the character, with the finder already wired to his controller and his reach. The
 * finder looks for things within that reach, while an electronicDevice notices people through its
 * own trigger, and several tests depend on the gap between the two. Since offers and hints are
 * renewed while the scene runs, most changes are followed by a short Run before the check.
 */
namespace HollowHunt.Tests;

/// <summary>Finding and using things, whatever they are.</summary>
public class DeviceTests : SceneTest
{
    readonly usingDevicesSystem finder = new()
    {
        canUseDevices = true, tagsForDevices = ["device"], holdInteractionButtonEnabled = true, layer = 1, raycastDistance = 5
    };
    SceneObject character;

    /// <summary>
    /// Works on the one finder of the test, so whatever a test sets on it beforehand is in force
    /// from the first frame. The character is the first child of the made root, and moving him
    /// leaves the root where it is.
    /// </summary>
    void Begin(params SceneObject[] things)
    {
        var all = KitCharacter.Make("Player", false, finder, new Body { IsKinematic = true },
            new CapsuleCollider { Height = 1.8f, Radius = .3f, Center = new(0, .9f, 0) });
        character = all.Transform.Children[0].SceneObject;
        // The reach is a sphere of radius 3 around a point 1 above his feet. Things at a distance
        // of 1 or 2 lie within it, and a move to -9 takes him or them well out.
        character.Add(new SceneObject("Reach")
        {
            Position = new(0, 1, 0), Layer = GameLayers.Reach, Parts = [finder.reach = new SphereCollider { Radius = 3, IsTrigger = true }]
        });
        finder.playerControllerManager = character.Get<playerController>();
        foreach (var thing in things) Add(thing);
        Add(all);
        Run(.2f);
    }

    /// <summary>
    /// The tag has to be one of the finder's tagsForDevices. Unless a test passes its own device,
    /// the thing works by button alone and ignores who stands near.
    /// </summary>
    static SceneObject Thing(string name, Vector3 at, deviceStringAction settings = null, electronicDevice device = null) => new(name)
    {
        Position = at, Tag = "device", Layer = GameLayers.Usable,
        Parts = [new BoxCollider { IsTrigger = true, Size = new(.4f, 2, .4f) }, settings ?? new deviceStringAction { deviceAction = "Use", showIcon = true },
            device ?? new electronicDevice { useOnlyForTrigger = true }],
    };

    static bool IsUsed(SceneObject thing) => thing.Get<electronicDevice>().usingDevice;

    [Fact]
    public void The_nearest_thing_is_used_unless_something_forbids_it()
    {
        SceneObject near = Thing("Near", new(0, 0, 1), new() { deviceAction = "Use", checkIfObstacleBetweenDeviceAndPlayer = true }),
            far = Thing("Far", new(0, 0, -2));
        Begin(near, far);
        Assert.Equal(near, finder.objectToUse);

        // what is too far, out of reach or behind a wall can't be used
        (finder.useMinDistanceToUseDevices, finder.minDistanceToUseDevices) = (true, .9f);
        // The limit of .9 is shorter than the way to either thing (1 and 2), so nothing is
        // offered; the 4 set next takes in both again.
        Run(.1f);
        Assert.Null(finder.objectToUse);
        finder.minDistanceToUseDevices = 4;
        finder.ignoreCheckIfObstacleBetweenDeviceAndPlayer = false;
        // The wall fills .55 to .65 in front of him and so stands between him and the near thing.
        // The far one lies behind his back, where nothing is in the way.
        var wall = Add(new("Wall") { Position = new(0, 1, .6f), Parts = [new BoxCollider { Size = new(3, 3, .1f) }] });
        Run(.1f);
        Assert.Equal(far, finder.objectToUse);
        wall.Destroy();
        near.Destroy();
        Run(.1f);
        Assert.Equal(far, finder.objectToUse);

        // Here true adds a block and false takes one away. After true, true, false one block is
        // left and the press does nothing; the next false clears the last one.
        finder.setUseDeviceButtonEnabledStateByCounter(true);
        finder.setUseDeviceButtonEnabledStateByCounter(true);
        finder.setUseDeviceButtonEnabledStateByCounter(false);
        finder.inputActivateDevice();
        Assert.False(IsUsed(far));
        finder.setUseDeviceButtonEnabledStateByCounter(false);
        finder.inputActivateDevice();
        Assert.True(IsUsed(far));
        far.Transform.Position = new(0, 0, -9);
        Run(.1f);
        Assert.False(finder.anyDeviceDetected());
    }

    /// <summary>The prompt follows the thing, in this player's part of the screen alone.</summary>
    [Fact]
    public void Who_shares_the_screen_reads_hints_only_in_his_own_part()
    {
        SceneObject hint = new("Hint") { Pane.At(Align.Bottom, 0, 60, 100, 30) },
            eye = new("Eye") { Position = new(0, 1, -3), Parts = [finder.mainCamera = new() { Viewport = new(0, 0, .5f, 1) }] };
        (finder.iconButton, finder.iconButtonRectTransform) = (hint, hint.Get<Pane>());
        Add(new("Hints") { new Canvas(), hint });
        // A second camera with the usual tag: the hint must follow the finder's own camera and not
        // this one.
        Add(new("The other's eye") { Tag = "MainCamera", Parts = [new Camera()] });
        Add(eye);
        var thing = Thing("Thing", new(0, 0, 1), new() { deviceAction = "Use", showIcon = true, actionOffset = 1 });
        Begin(thing);
        Assert.True(hint.Active);
        // The finder's camera fills the left half of the screen, whose middle is at a quarter of
        // the width. A camera over the whole screen would put the hint at one half.
        Assert.Equal(Screen.Width / 4f, hint.Transform.Position.X, 1f);

        eye.Transform.Angles = new(0, -50, 0);
        Run(.1f);
        Assert.False(hint.Active);
        finder.showInteractionPanelIfObjectNotOnScreen = true;
        Run(.1f);
        // With the thing out of sight the hint goes back to the place it was made with, 60 above
        // the bottom edge.
        Assert.Equal((true, new Vector2(0, 60)), (hint.Active, hint.Get<Pane>().AnchoredPosition));

        character.Active = false;
        // Checked without running a frame, so switching the character off must itself clear the
        // hint and the list of things.
        Assert.False(hint.Active || finder.anyDeviceDetected());
        character.Active = true;
        Run(.2f);
        Assert.True(hint.Active && finder.objectToUse == thing);
    }

    [Fact]
    public void What_was_used_from_afar_is_offered_as_soon_as_one_can_reach_it()
    {
        var thing = Thing("Thing", new(0, 0, 1));
        finder.showInteractionPanelIfObjectNotOnScreen = true;
        Begin(thing);
        Assert.True(finder.iconButtonActive);
        character.Transform.Position = new(0, 0, -9);
        Run(.2f);
        // The thing is 10 away and not on offer, yet a direct call still uses it. That use must
        // not keep it from being offered when he returns.
        finder.useCurrentDevice(thing);
        Run(.2f);
        Assert.False(finder.iconButtonActive);
        character.Transform.Position = default;
        Run(.2f);
        Assert.Equal((thing, true), (finder.objectToUse, finder.iconButtonActive));
    }

    [Theory]
    [InlineData(.1f, true)]
    [InlineData(.6f, false)]
    public void Whoever_runs_past_something_can_use_it_a_moment_after_its_hint_has_gone(float late, bool counts)
    {
        var thing = Thing("Thing", new(0, 0, 1));
        finder.showInteractionPanelIfObjectNotOnScreen = true;
        Begin(thing);
        character.Transform.Position = new(0, 0, -9);
        Run(late);
        Assert.False(finder.iconButtonActive);
        // The device switches on and off with each use, so a second press that still counted would
        // switch it off again. The thing staying used shows that the late press is granted once;
        // after .6 neither press does anything.
        for (int i = 0; i < 2; i++)
        {
            finder.inputActivateDevice();
            Assert.Equal(counts, IsUsed(thing));
            Run(.1f);
        }
    }

    [Fact]
    public void Seen_from_behind_he_is_offered_what_one_looks_at_though_it_lies_behind_his_back()
    {
        SceneObject eye = new("Eye") { Position = new(0, 1.5f, 2), Angles = new(0, 180, 0) };
        Add(eye);
        var thing = Thing("Thing", new(0, 0, -1), new()
        {
            deviceAction = "Use", showIcon = true, useCustomMinAngleToUse = true, useRelativeDirectionBetweenPlayerAndObject = true,
            customMinAngleToUseDevice = 80
        });
        Begin(thing);
        // The thing lies at 180 degrees from where he faces, far beyond the 80 allowed. The eye in
        // front of him looks back over him, so measured from there the thing is almost straight
        // ahead.
        Assert.Null(finder.objectToUse);
        finder.mainCameraTransform = eye.Transform;
        Run(.1f);
        Assert.Equal(thing, finder.objectToUse);
        eye.Transform.Angles = default;
        Run(.1f);
        Assert.Null(finder.objectToUse);
    }

    [Theory, InlineData(1.5f, false), InlineData(2.2f, true), InlineData(1.5f, false, true)]
    public void What_takes_a_held_button_is_used_once_and_only_after_its_time(float held, bool used, bool blocked = false)
    {
        int uses = 0;
        var thing = Thing("Lever", new(0, 0, 1), new() { deviceAction = "Pull", useHoldInteractionButton = true, holdInteractionButtonDuration = 2 });
        Begin(thing);
        thing.Get<electronicDevice>().functionToUseDevice.AddListener(() => uses++);
        finder.inputActivateDevice();
        Run(held);
        // In the blocked case the button is switched off while it is still held, and the release
        // must nevertheless end the pull.
        if (blocked) finder.setUseDeviceButtonEnabledState(false);
        finder.inputReleaseToPickObjectsAround();
        // A pull of 1.5 and this wait make 2.5, more than the 2 required, so a timer that ran on
        // after the release would show up as a use.
        Run(1);
        Assert.Equal(used ? 1 : 0, uses);
    }

    /// <summary>A device can wait for the button, move the camera, or work while somebody is near.</summary>
    [Theory]
    [InlineData(true, false, false, "enter -, use on, use off, leave -")]
    [InlineData(false, true, false, "enter -, use on, use off, leave -")]
    [InlineData(false, false, false, "enter on, use -, use -, leave -")]
    [InlineData(true, false, true, "enter -, use on, use free, leave -")]
    public void Devices_begin_and_end_their_use_as_they_are_set(bool onlyTrigger, bool moves, bool free, string expected)
    {
        string told = "-";
        List<string> story = [];
        electronicDevice device = new()
        {
            useOnlyForTrigger = onlyTrigger, useMoveCameraToDevice = moves, useFreeInteraction = free, useFreeInteractionEvent = free
        };
        Add(new("Device") { device });
        // Reads usingDevice inside the event, so the device has to change its state before it
        // raises it.
        device.functionToUseDevice.AddListener(() => told = device.usingDevice ? "on" : "off");
        device.freeInteractionEvent.AddListener(() => told = "free");
        var user = Add(new("Player") { Tag = "Player", Parts = [new BoxCollider()] });
        Run(.1f);
        // Hands the collider to the device directly, so the result doesn't depend on physics or on
        // the user's place.
        Tell("enter", () => device.checkTriggerInfo(user.Get<Collider>(), true));
        // A button device answers on and then off. One that works by nearness is on since the
        // entry and answers neither press, and with free interaction the second press raises the
        // other event.
        for (int i = 0; i < 2; i++) Tell("use", device.activateDevice);
        Tell("leave", () => device.checkTriggerInfo(user.Get<Collider>(), false));
        Assert.Equal(expected, string.Join(", ", story));

        void Tell(string what, Action act)
        {
            // Reset before each step, so a dash in the story means that the step raised no event.
            told = "-";
            act();
            story.Add($"{what} {told}");
        }
    }

    /// <summary>An arm reaches farther than what notices who comes.</summary>
    [Fact]
    public void Whoever_uses_something_from_beside_it_is_known_to_it()
    {
        SceneObject user = null;
        var thing = Thing("Thing", new(0, 0, 1), device: new() { useOnlyForTrigger = true, sendCurrentPlayerOnEvent = true });
        thing.Get<electronicDevice>().setCurrentPlayerEvent.AddListener(who => user = who);
        Begin(thing);
        // His body reaches .3 forward and the thing's trigger begins at .8, so the device hasn't
        // noticed him. It learns who he is from the use alone.
        Assert.Null(user);
        finder.inputActivateDevice();
        Assert.Equal((character, true), (user, IsUsed(thing)));
    }

    /// <summary>He comes anew once he stands there again.</summary>
    [Theory]
    [InlineData("dies", false, "1 in, 0 in, 1 in")]
    [InlineData("is put away", false, "1 in, 0 in, 1 in")]
    [InlineData("drives off", false, "1 in, 0 in, 1 in")]
    [InlineData("dies", true, "1 in on, 0 in, 1 in on")]
    public void Whoever_vanishes_before_a_device_has_left_it_at_once(string how, bool worksWhileSomebodyIsNear, string expected)
    {
        // At .3 the trigger spans .1 to .5 and overlaps his body, so here the device notices him
        // by itself.
        var thing = Thing("Thing", new(0, 0, .3f), device: new() { useOnlyForTrigger = !worksWhileSomebodyIsNear });
        thing.Layer = 0;
        Begin(thing);
        var (device, who) = (thing.Get<electronicDevice>(), character.Get<playerController>());
        List<string> story = [];
        Tell();
        if (how == "dies") who.isDead = true;
        else if (how == "drives off") who.driving = true;
        else character.Active = false;
        Tell();
        // Undoes all three ways at once, whichever was taken. He hasn't moved, so he must be
        // counted again without walking in anew.
        who.isDead = who.driving = false;
        character.Active = true;
        Tell();
        Assert.Equal(expected, string.Join(", ", story));

        void Tell()
        {
            Run(.1f);
            // The list, currentPlayer and playerInside have to agree at every step; a device that
            // forgot just one of them would fail here.
            Assert.Equal(device.playerFoundList.Count > 0, device.currentPlayer == character && device.playerInside);
            story.Add($"{device.playerFoundList.Count} in{(device.usingDevice ? " on" : "")}");
        }
    }
}
