/*
 * Puts attachments on a gun and takes them off, and compares the gun's values, the visible objects
 * and the order of events. Make builds an attachment whose events write "+name" or "-name" into
 * the shared list done. Attach hands the places to the system, connects it to the weapon, waits
 * out its start and empties the list, so a test sees only the events it causes itself. Tests then
 * go through setAttachmentState, pickupAttachment or the checks for drawing and keeping. The laser
 * test builds its own scene and goes without Make and Attach.
 */
using static Qorvel.weaponAttachmentSystem;

namespace HollowHunt.Tests;

/// <summary>What is put on a gun changes it, and what is taken off gives it back.</summary>
public class AttachmentTests : SceneTest
{
    readonly Carrier carrier = new(1);
    readonly List<string> done = [];
    readonly weaponAttachmentSystem attachments = new();

    playerWeaponsManager weapons => carrier.Weapons;
    playerWeaponSystem gun => weapons.weaponsList[0].weaponSystemManager;

    /// <summary>
    /// The callback set runs last, so it can override what is filled in here.
    /// </summary>
    attachmentInfo Make(string name, Action<attachmentInfo> set = null)
    {
        attachmentInfo one = new() { Name = name, attachmentGameObject = new(name) };
        gun.SceneObject.Add(one.attachmentGameObject);
        one.activateEvent.AddListener(() => done.Add("+" + name));
        one.deactivateEvent.AddListener(() => done.Add("-" + name));
        set?.Invoke(one);
        return one;
    }

    void Attach(params attachmentPlace[] places)
    {
        attachments.attachmentInfoList.AddRange(places);
        gun.SceneObject.Add(attachments);
        weapons.weaponsList[0].setWeaponAttachmentSystem(attachments);
        Run(.6f);
        // The start fires events of its own, such as switching off what isn't in use, and these
        // would spoil the exact lists compared later.
        done.Clear();
    }

    [Fact]
    public void One_at_a_time_is_on_each_place_and_has_the_last_word()
    {
        SceneObject usual = new("Usual magazine");
        var (drum, box) = (Make("Drum"), Make("Box"));
        drum.activateEvent.Add(weapons.setMagazineSize, 60);
        box.activateEvent.Add(weapons.setMagazineSize, 20);
        foreach (var one in (attachmentInfo[])[drum, box]) one.deactivateEvent.Add(weapons.setOriginalMagazineSize);
        Attach(new attachmentPlace { attachmentPlaceInfoList = [drum, box], objectToReplace = [usual] });
        (int, bool, bool, bool) Now() => (gun.getMagazineSize(), drum.attachmentGameObject.Active, box.attachmentGameObject.Active, usual.Active);
        Assert.Equal((5, false, false, true), Now());

        attachments.setAttachmentState(true, 0, 0, "Drum");
        Assert.Equal((60, true, false, false), Now());
        // The order matters: -Box resets the magazine to 5, then +Drum sets 60. The other way
        // round it would end at 5.
        Assert.Equal(["-Box", "+Drum"], done);
        attachments.setAttachmentState(true, 0, 1, "Box");
        Assert.Equal((20, false, true, false), Now());
        // With no name given the place is emptied, and the usual magazine returns with its size.
        attachments.setAttachmentState(false, 0, 1, "");
        Assert.Equal((5, false, false, true), Now());
    }

    [Fact]
    public void What_only_works_in_the_hands_comes_and_goes_with_the_weapon()
    {
        bool shines = true;
        var laser = Make("Laser", one => one.onlyEnabledWhileCarrying = one.attachmentActive = true);
        laser.deactivateEvent.AddListener(() => shines = false);
        Attach(new attachmentPlace { attachmentPlaceInfoList = [laser, Make("Lamp")] });
        // The laser was switched off at the start although it is marked active, because the gun
        // isn't in his hands.
        Assert.False(shines);
        attachments.setAttachmentState(true, 0, 0, "Laser");
        Assert.True(attachments.isAttachmentAlreadyActiveOnWeapon("Laser"));
        // Chosen while the gun is away, the laser counts as active, but only the lamp's event has
        // come; +Laser waits for the draw.
        Assert.Equal(["-Lamp"], done);

        gun.setWeaponCarryStateAtOnce(true);
        attachments.checkAttachmentsOnDrawWeapon();
        attachments.checkAttachmentsOnDrawWeapon();
        Assert.Equal(["-Lamp", "+Laser"], done);
        gun.setWeaponCarryStateAtOnce(false);
        attachments.checkAttachmentsOnKeepWeapon();
        Assert.Equal(["-Lamp", "+Laser", "-Laser"], done);
    }

    [Fact]
    public void What_is_found_fits_once_and_is_still_there_in_a_saved_game()
    {
        // Makes a new place with new attachments at each call, so the loaded gun shares no state
        // with the first.
        attachmentPlace Sights() =>
            new() { attachmentPlaceInfoList = [Make("Dot", one => one.attachmentEnabled = false), Make("Scope", one => one.attachmentEnabled = false)] };
        Attach(Sights());
        // With none of its attachments enabled the place is closed as well, and a name that isn't
        // on the gun is refused.
        Assert.False(attachments.attachmentInfoList[0].attachmentPlaceEnabled || weapons.pickupAttachment("1", "Grip"));
        Assert.True(weapons.pickupAttachment("1", "Scope"));
        Assert.False(weapons.pickupAttachment("1", "Scope"));
        Assert.Equal(["+Scope"], done);

        weaponAttachmentSystem later = new()
        {
            attachmentInfoList = [Sights(), new() { attachmentPlaceInfoList = [Make("Grip", one => one.attachmentActive = true)] }]
        };
        // The saved list goes in before the system joins the scene and starts. It holds one place,
        // so the second one, with the grip, keeps the state it was made with.
        later.initializeAttachmentValues(attachments.getPersistanceAttachmentWeaponInfoList());
        done.Clear();
        Add(new("Loaded") { later });
        Run(.6f);
        Assert.Equal(["+Scope", "+Grip"], done);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_second_barrel_fires_its_own_rounds_or_those_of_the_first(bool shares)
    {
        weaponSystem second = new()
        {
            useAmmoFromMainPlayerWeaponSystem = shares, weaponProjectile = new("Shot") { new projectileSystem() },
            weaponSettings = new() { clipSize = 2, remainAmmo = 3, reloadTime = .5f, projectilesPerShoot = 1, fireRate = .1f, autoReloadWhenClipEmpty = false },
        };
        var launcher = Make("Launcher", one => (one.attachmentUseHUD, one.useEventOnPressDown) = (true, true));
        launcher.attachmentGameObject.Add(second);
        launcher.eventOnPressDown.Add(second.inputShootWeaponOnPressDown);
        second.weaponSettings.projectilePosition.Add(launcher.attachmentGameObject.Transform);
        (weapons.attachmentPanel, weapons.attachmentAmmoText) = (new("Panel"), new Label());
        Attach(new attachmentPlace { attachmentPlaceInfoList = [launcher] });
        gun.weaponSettings.remainAmmo = 10;
        weapons.inputDrawWeapon();
        Run(.3f);
        // The launcher isn't on yet, so this press fires nothing, as the full counts below show.
        // The next one finds it on but fires nothing either, because he doesn't aim.
        attachments.useEventOnPressDown();
        Assert.False(weapons.attachmentPanel.Active);

        attachments.setAttachmentState(true, 0, 0, "Launcher");
        Run(.1f);
        Assert.Equal((true, shares ? "5" : "2"), (weapons.attachmentPanel.Active, weapons.attachmentAmmoText.Text));
        attachments.useEventOnPressDown();
        Assert.Equal(shares ? 5 : 2, second.getClipSize());

        gun.setWeaponAimState(true, false);
        attachments.useEventOnPressDown();
        Run(.2f);
        // One round is gone, from the gun's 5 when shared and from the launcher's own 2 otherwise.
        // The reserves of 10 and 3 are untouched.
        Assert.Equal((shares ? (4, 10, "4") : (1, 3, "1")), (second.getClipSize(), second.getRemainAmmo(), weapons.attachmentAmmoText.Text));
        Assert.Equal(shares ? 4 : 5, gun.getWeaponClipSize());

        second.manualReload();
        Run(1.5f);
        // The reload adds the one missing round and takes it from the reserve: 10 to 9, or 3 to 2.
        Assert.Equal((shares ? (5, 9) : (2, 2)), (second.getClipSize(), second.getRemainAmmo()));

        // another gun's display is left alone
        weapons.weaponsList[0].currentWeapon = false;
        // Tried once hidden and once shown: with another weapon current, neither the check nor the
        // removal may touch the panel.
        weapons.attachmentPanel.Active = false;
        attachments.checkAttachmentsHUD();
        Assert.False(weapons.attachmentPanel.Active);
        weapons.attachmentPanel.Active = true;
        attachments.setAttachmentState(false, 0, 0, "");
        Assert.True(weapons.attachmentPanel.Active);
    }

    [Fact]
    public void A_laser_marks_what_its_owner_looks_at_unless_something_is_in_its_way()
    {
        SceneObject eyes = new("Eyes") { Position = new(0, 1.6f, 0) }, dot = new("Dot"),
            wall = new("Wall") { Position = new(0, 1.5f, 10), Parts = [new BoxCollider { Size = new(8, 3, .2f) }] };
        int touched = 0;
        laserAttachment laser = new()
        {
            layer = Layers.Everything, useLaserDot = true, laserDot = dot, sendMessageOnContact = true, weaponsManager = weapons, weaponManager = gun,
            animateLaserEnabled = false
        };
        laser.contantFunctions.AddListener(() => touched++);
        dot.Active = false;
        foreach (var thing in (SceneObject[])[eyes, dot, wall, new("Emitter") { Position = new(1, 1.2f, 0), Parts = [new LineRenderer(), laser] }]) Add(thing);
        weapons.mainCameraTransform = eyes.Transform;
        carrier.Who.Transform.Position = new(0, 0, -20);
        gun.setWeaponCarryStateAtOnce(true);
        Run(.3f);
        // A lasting contact is reported once in .3 s, not again in later frames.
        Assert.True(dot.Active && touched == 1);
        // Straight ahead of the eyes, on the near face of the wall: 10 - .2 / 2 = 9.9.
        Assert.True(Vector3.Distance(dot.Transform.Position, new(0, 1.6f, 9.9f)) < .05f, $"{dot.Transform.Position}");

        // The crate sits on the line from the emitter at (1, 1.2, 0) to the dot: at z = 2.5 that
        // line is at x = 1 - 2.5 / 9.9 = .75 and y = 1.3. The eyes look along x = 0, past the
        // crate, so only the laser's own way is blocked.
        SceneObject crate = new("Crate") { Position = new(.75f, 1.3f, 2.5f), Parts = [new BoxCollider { Size = new(.5f, 1, .5f) }] };
        Add(crate);
        foreach (bool straight in (bool[])[false, true])
        {
            weapons.useForwardDirectionOnLaserAttachments = straight;
            crate.Active = true;
            Run(.1f);
            Assert.False(dot.Active);
            crate.Active = false;
            Run(.1f);
            Assert.True(dot.Active);
        }

        laser.setLaserEnabledState(false);
        Assert.False(dot.Active);
        laser.setLaserEnabledState(true);
        Run(.05f);
        Assert.True(dot.Active);
    }
}
