/*
 * Plays through the choice of weapon attachments with simulated keys, clicks and a gamepad, in a
 * scene built from Yard and FireWeapons. The constructor draws the rifle and waits until it is in
 * hand and still, since each test starts from there. Tests then open the menu or set attachments
 * directly, and compare Chosen, Selected and the camera with what the player should have. These
 * properties read the live objects on each use, because the current weapon, the menu and the
 * selection change during a test.
 */
namespace HollowHunt.Tests;

/// <summary>A player holds his rifle up and chooses what is on it.</summary>
public class RifleWithEverythingTests : SceneTest
{
    readonly playerWeaponsManager weapons;

    weaponAttachmentSystem attachments => weapons.currentIKWeapon.mainWeaponAttachmentSystem;
    /// <summary>
    /// Lists the active choices in the order of places and not of choosing, so expected lists must
    /// follow that order: Silencer before Red Dot Sight.
    /// </summary>
    string[] Chosen => [.. attachments.attachmentInfoList.SelectMany(place => place.attachmentPlaceInfoList).Where(one => one.currentlyActive)
        .Select(one => one.Name)];
    /// <summary>
    /// Gives null while nothing is selected, so the loops that compare it with a name just go on.
    /// </summary>
    static string Selected => Interface.Selected?.GetBelow<Label>()?.Text;
    Transform camera => weapons.getMainCamera().Transform;

    public RifleWithEverythingTests()
    {
        foreach (var part in Yard.Build(new FireWeapons())) Add(part);
        Run(.6f);
        weapons = Scenes.Find<playerWeaponsManager>();
        weapons.changeCurrentWeaponByName("Rifle");
        weapons.inputDrawWeapon();
        RunUntil(() => weapons.isPlayerCarringWeapon() && !weapons.currentWeaponIsMoving(), 5);
    }

    /// <summary>
    /// Time passes both with the key down and after it is up, so two presses of one key in a row
    /// count as two.
    /// </summary>
    void Press(KeyCode key)
    {
        Devices.Press(key);
        Run(.1f);
        Devices.Release(key);
        Run(.1f);
    }

    void Open()
    {
        Press(KeyCode.K);
        // The pattern also covers a menu that is still null, so waiting can begin before there is
        // one.
        RunUntil(() => attachments.currentWeaponAttachmentsMenu is { ActiveInScene: true }, 5);
    }

    [Fact]
    public void He_chooses_by_number_by_arrow_keys_or_by_click()
    {
        Press(KeyCode.K);
        Assert.Empty(Chosen);
        // Comes only .2 s after K, while the menu isn't visible yet, as the next line checks. The
        // choice has to count all the same.
        Press(KeyCode.Alpha5);
        Assert.False(attachments.currentWeaponAttachmentsMenu.Active);
        Assert.Equal(["Drum Magazine"], Chosen);
        Assert.Equal(60, weapons.currentWeaponSystem.getMagazineSize());
        RunUntil(() => attachments.currentWeaponAttachmentsMenu.Active, 5);
        // The same number again takes the attachment off.
        Press(KeyCode.Alpha5);
        Assert.Empty(Chosen);

        attachments.attachmentInfoList[0].attachmentPlaceInfoList[0].attachmentSlotManager.slotButton.Click();
        Assert.Equal(["Silencer"], Chosen);
        Assert.True(attachments.attachmentInfoList[0].attachmentPlaceInfoList[0].attachmentSlotManager.attachmentSelectedIcon.Active);

        // Gives up after 12 steps, so a missing entry ends in a failed assertion and not in an
        // endless loop.
        for (int i = 0; i < 12 && Selected != "Red Dot Sight"; i++) Press(KeyCode.RightArrow);
        Press(KeyCode.Return);
        Assert.Equal(["Silencer", "Red Dot Sight"], Chosen);

        Press(KeyCode.K);
        Run(1.5f);
        Assert.False(attachments.currentWeaponAttachmentsMenu.Active || !weapons.playerManager.canMove);
        Assert.Equal(["Silencer", "Red Dot Sight"], Chosen);
    }

    [Fact]
    public void The_light_of_a_hidden_laser_is_on_his_screen_alone_while_he_aims_at_something()
    {
        attachments.setAttachmentState(true, 1, 0, "Hidden Laser");
        var dot = Scenes.Find<laserDotOnScreenSystem>().laserDotIcon;
        Run(.3f);
        Assert.False(dot.Active);
        Devices.Press(KeyCode.Mouse1);
        Play("look 0 0 2\nwait .5");
        Assert.True(dot.ActiveInScene);
        Assert.InRange(Vector2.Distance(dot.Get<Pane>().Middle, new(640, 360)), 0, 12);
        // He still aims, but with nothing ahead the dot has to go out.
        Play("look 0 8 2\nwait .3");
        Assert.False(dot.Active);
        // Brings the dot's conditions back first, so that letting go of the button is what puts it
        // out in the last check.
        Play("look 0 0 2\nwait .5");
        Devices.Release(KeyCode.Mouse1);
        Run(.5f);
        Assert.False(dot.Active);
    }

    [Fact]
    public void With_a_gamepad_he_goes_from_choice_to_choice_until_he_is_done()
    {
        const int pad = 1;
        // Returns the axis to 0 after each push, so that every call is a step of its own.
        void Push(GamepadAxis cross)
        {
            Devices.Move(pad, cross, 1);
            Run(.1f);
            Devices.Move(pad, cross, 0);
            Run(.1f);
        }
        void Choose(string name)
        {
            for (int i = 0; i < 14 && Selected != name; i++) Push(GamepadAxis.CrossX);
            // Checks the name before pressing A, so a search that ran out of steps fails here
            // instead of choosing something else.
            Assert.Equal(name, Selected);
            Devices.Press(pad, GamepadButton.A);
            Run(.1f);
            Devices.Release(pad, GamepadButton.A);
            Run(.1f);
        }
        Devices.Connect(pad, "Pad");
        Run(1.2f);
        Push(GamepadAxis.CrossX);
        RunUntil(() => attachments.currentWeaponAttachmentsMenu is { ActiveInScene: true }, 5);

        Choose("Silencer");
        Choose("Red Dot Sight");
        Assert.Equal(["Silencer", "Red Dot Sight"], Chosen);
        // Choose steps along CrossX only, so one push along CrossY has to come before the search
        // for Done.
        Push(GamepadAxis.CrossY);
        Choose("Done");
        Run(1.5f);
        Assert.False(attachments.editingAttachments || !weapons.playerManager.canMove);
        Assert.Equal(["Silencer", "Red Dot Sight"], Chosen);

        // Keeps the menu in a variable, because the way to it leads through the attachment system
        // that is destroyed next. The menu must go along with it.
        var menu = attachments.currentWeaponAttachmentsMenu;
        attachments.SceneObject.Destroy();
        Run(.1f);
        Assert.True(menu == null);
    }

    /// <summary>
    /// Each case leaves the menu in another way, and all have to end in the same state.
    /// </summary>
    [Theory, InlineData("closes it"), InlineData("pauses"), InlineData("dies"), InlineData("loses the gun")]
    public void However_it_ends_he_looks_out_of_his_own_eyes_again(string what)
    {
        // Remembered before opening. The check after Open proves that the camera really left,
        // without which the last comparison would mean nothing.
        var head = camera.Parent;
        Open();
        Assert.NotEqual(head, camera.Parent);

        if (what == "closes it") Press(KeyCode.K);
        if (what == "pauses") Press(KeyCode.Escape);
        if (what == "dies") applyDamage.killCharacter(weapons.SceneObject);
        if (what == "loses the gun") weapons.currentIKWeapon.SceneObject.Active = false;
        Run(.5f);
        // The second Escape ends the pause, so the check is made in a running game.
        if (what == "pauses") Press(KeyCode.Escape);
        Run(1);
        Assert.Equal((false, head), (weapons.editingWeaponAttachments, camera.Parent));
        // Being under the right parent isn't enough: the camera must also have come back to its
        // origin there.
        Assert.True(camera.LocalPosition.Length() < .01f);
    }

    [Fact]
    public void What_is_below_the_barrel_blows_up_where_he_aims()
    {
        attachments.enableAllAttachments();
        // Looks places up by name, so the test doesn't depend on their order. A name that isn't
        // found gives -1 and makes the indexing below throw.
        var rail = attachments.attachmentInfoList.FindIndex(place => place.Name == "Lower rail");
        int launcher = attachments.attachmentInfoList[rail].attachmentPlaceInfoList.FindIndex(one => one.Name == "Grenade Launcher");
        attachments.setAttachmentState(true, rail, launcher, "Grenade Launcher");
        var ahead = weapons.playerManager.Transform.Forward;
        var place = weapons.playerManager.Transform.Position + ahead * 15;
        health life = new() { healthAmount = 500, maxHealthAmount = 500 };
        Add(new("Target") { Position = place + new Vector3(0, 1, 0), Parts = [life, new BoxCollider { Size = new(3, 3, .3f) }] });

        Devices.Press(KeyCode.Mouse1);
        RunUntil(() => weapons.isAimingWeapons() && !weapons.currentWeaponIsMoving(), 3);
        Run(.3f);
        Press(KeyCode.Mouse2);
        Run(2);
        Assert.True(life.healthAmount < 500);
        // The clip must read 30 after the shot, which shows that the launcher didn't take a round
        // of the rifle's.
        Assert.Equal(30, weapons.currentWeaponSystem.getWeaponClipSize());
    }
}
