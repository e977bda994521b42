/*
 * Opens and closes the attachment editor of a weapon, and reads and sets the wear of weapons by
 * name. The constructor puts one pause menu behind both the weapons manager and the character, and
 * the tests read the editor's state from its menu entry and from canMove. They give a weapon its
 * attachments with Attach, take it in hand with Draw, and use the same input for opening and
 * closing. The pair test sets both hands directly and goes without Draw.
 */
namespace HollowHunt.Tests;

/// <summary>Somebody who holds his gun up and looks after its attachments.</summary>
public class AttachmentEditingTests : SceneTest
{
    /// <summary>
    /// The numbers are also the names of the weapons: "1" is weaponsList[0] and "2" is
    /// weaponsList[1].
    /// </summary>
    readonly Carrier carrier = new(1, 2);
    readonly menuPause menus;

    playerWeaponsManager weapons => carrier.Weapons;

    public AttachmentEditingTests()
    {
        menus = weapons.pauseManager = carrier.Who.Get<playerComponentsManager>().mainPauseManager;
        menus.playerControllerManager = carrier.Who;
        menus.ingameMenuInfoList.Add(new() { Name = "Player Weapons Manager" });
        Run(.1f);
    }

    weaponAttachmentSystem Attach(IKWeaponSystem weapon)
    {
        weaponAttachmentSystem attachments = new();
        weapon.weaponGameObject.Add(attachments);
        weapon.setWeaponAttachmentSystem(attachments);
        return attachments;
    }

    void Draw()
    {
        weapons.inputDrawWeapon();
        Run(.2f);
        Assert.True(carrier.Carries);
    }

    [Theory, InlineData("key"), InlineData("broken off"), InlineData("gun is gone"), InlineData("death")]
    public void His_hands_are_busy_until_the_editor_closes(string end)
    {
        var attachments = Attach(weapons.weaponsList[0]);
        // The gun has attachments but isn't drawn yet, so the key must do nothing.
        weapons.inputEditWeaponAttachments();
        Assert.False(weapons.editingWeaponAttachments);
        Draw();

        weapons.inputEditWeaponAttachments();
        Run(.5f);
        Assert.Equal((true, true, false, true),
            (weapons.editingWeaponAttachments, weapons.playerIsBusy(), carrier.Who.canMove, menus.ingameMenuInfoList[0].menuOpened));

        if (end == "key") weapons.inputEditWeaponAttachments();
        else if (end == "broken off") attachments.cancelWeaponAttachmentEditor();
        else if (end == "gun is gone") weapons.weaponsList[0].SceneObject.Active = false;
        else
        {
            // which holds him as well
            carrier.Who.changeScriptState(false);
            weapons.setDeadState(true);
        }
        Run(.1f);
        Assert.Equal((false, false, false), (weapons.editingWeaponAttachments, weapons.playerIsBusy(), menus.ingameMenuInfoList[0].menuOpened));
        // Closing gives movement back, except after death, where changeScriptState(false) has to
        // stay in force.
        Assert.Equal(end != "death", carrier.Who.canMove);
    }

    [Fact]
    public void A_device_in_reach_keeps_the_editor_shut_but_not_open()
    {
        Attach(weapons.weaponsList[0]);
        weapons.usingDevicesManager = new() { objectToUse = new("Lever") };
        Draw();
        weapons.inputEditWeaponAttachments();
        Assert.False(weapons.editingWeaponAttachments);

        weapons.ignoreCheckUsingDevicesOnWeaponAttachmentsActive = true;
        weapons.inputEditWeaponAttachments();
        Run(.5f);
        Assert.True(weapons.editingWeaponAttachments);
        // The lever is still in reach and the exception is withdrawn, yet the key closes the
        // editor: a device only bars the opening.
        weapons.ignoreCheckUsingDevicesOnWeaponAttachmentsActive = false;
        weapons.inputEditWeaponAttachments();
        Assert.False(weapons.editingWeaponAttachments);
    }

    [Fact]
    public void Of_a_pair_only_the_right_one_brings_the_camera()
    {
        weapons.currentRightIKWeapon = weapons.weaponsList[0];
        weapons.currentLeftIkWeapon = weapons.weaponsList[1];
        weapons.usingDualWeapon = true;
        // Neither gun has attachments, so there is nothing to open.
        weapons.editWeaponAttachments();
        Assert.False(weapons.editingWeaponAttachments);

        var left = Attach(weapons.weaponsList[1]);
        weapons.editWeaponAttachments();
        // The left one opens alone, knows that it is one of a pair, and doesn't move the camera.
        Assert.Equal((true, true, false), (left.editingAttachments, left.usingDualWeapon, left.adjustThirdPersonCameraActive));
        weapons.editWeaponAttachments();

        var right = Attach(weapons.weaponsList[0]);
        weapons.editWeaponAttachments();
        // With attachments on both, the right one leads and holds the left as its secondary, and
        // one more call closes both.
        Assert.Equal((true, true, left), (right.editingAttachments, right.adjustThirdPersonCameraActive, right.secondaryWeaponAttachmentSystem));
        weapons.editWeaponAttachments();
        Assert.Equal((false, false, false), (weapons.editingWeaponAttachments, left.editingAttachments, right.editingAttachments));
    }

    [Fact]
    public void The_bag_asks_about_the_wear_of_those_that_the_character_has()
    {
        foreach (var weapon in weapons.weaponsList)
        {
            var fires = weapon.weaponSystemManager;
            fires.useObjectDurability = true;
            fires.SceneObject.Add(fires.mainDurabilityInfo = new() { durabilityAmount = 4, maxDurabilityAmount = 10 });
        }
        weapons.weaponsList[1].weaponEnabled = false;
        // -1 means no answer: here because checkDurabilityOnObjectEnabled is off, below because
        // weapon 2 is disabled and a weapon 3 doesn't exist.
        Assert.Equal(-1, weapons.getDurabilityAmountStateOnObjectByName("1"));

        weapons.checkDurabilityOnObjectEnabled = true;
        Assert.Equal((4, -1, -1), (weapons.getDurabilityAmountStateOnObjectByName("1"), weapons.getDurabilityAmountStateOnObjectByName("2"),
            weapons.getDurabilityAmountStateOnObjectByName("3")));
        weapons.initializeDurabilityValue(7, "1", 3);
        Assert.Equal((7, 3),
            (weapons.getDurabilityAmountStateOnObjectByName("1"), weapons.weaponsList[0].weaponSystemManager.mainDurabilityInfo.inventoryObjectIndex));

        // Nothing is in his hands, so nothing breaks and the 7 stays.
        weapons.breakFullDurabilityOnCurrentWeapon();
        Assert.Equal(7, weapons.getDurabilityAmountStateOnObjectByName("1"));
        Draw();
        weapons.breakFullDurabilityOnCurrentWeapon();
        Assert.Equal(0, weapons.getDurabilityAmountStateOnObjectByName("1"));

        // Repair reaches a disabled weapon too, up to its maximum of 10. The value is then read
        // from the weapon itself, since the lookup by name gives -1 for it.
        weapons.repairObjectFully("2");
        Assert.Equal(10, weapons.weaponsList[1].getDurabilityAmount());
    }
}
