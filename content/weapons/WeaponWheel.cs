/*
 * Builds the menu in which a player picks a gun, and wires it to his weapons manager and his pause
 * manager. Make creates the wheel's manager with its settings, registers it as an in-game menu and
 * then fills its fields with the objects for the screen. Slot builds a single place on the wheel,
 * complete with picture, rounds and mark. The face around it comes from WheelFace.
 */
namespace HollowHunt;

/// <summary>The guns that a player has, in a circle around the middle of the screen. Time nearly stands still while he chooses.</summary>
public static class WeaponWheel
{
    /// <summary>How large the pictures are.</summary>
    const float Picture = 170;
    /// <summary>
    /// Far above the -1 of the weapon display, which stays on its own canvas.
    /// </summary>
    const int Order = 20;

    /// <summary>Belongs among the player's parts.</summary>
    public static SceneObject Make(playerComponentsManager character)
    {
        var body = character.SceneObject;
        var weapons = character.mainPlayerWeaponsManager;
        var menus = character.mainPauseManager;
        // The number of slots is read once, here, so the player's weapons must be in the list
        // already. At a time scale of .15, one second of the game takes nearly seven real ones.
        weaponListManager wheel = weapons.mainWeaponListManager = new()
        {
            weaponListManagerEnabled = true, numberOfWeaponSlots = weapons.weaponsList.Count, drawSelectedWeapon = true, selectWeaponOnMenuClose = true,
            useBlurUIPanel = false, slowDownTimeWhenMenuActive = true, timeScaleWhenMenuActive = .15f, playerCanMoveStatePausedOnMenuOpened = false,
            changeCurrentSlotSize = true, changeCurrentSlotMultiplier = 1.3f, distanceFromCenterToSelectWeapon = 40, useSoundOnSlot = true,
            soundEffect = Signals.Hover,
        };
        body.Add(wheel);
        // Closing the menu calls selectWeaponsSlots with false, and pausing the game closes it as
        // well.
        menus.ingameMenuInfoList.Add(
            new() { Name = weaponListManager.MenuName, closeMenuIfGamePaused = true, closeMenuEvent = new() { { wheel.selectWeaponsSlots, false } } });

        SceneObject slots = new("Slots") { Pane.At(Align.Center, 0, 0) };
        // Only one slot is built, though the wheel is told to have as many as there are weapons.
        wheel.weaponsListElement = Slot();
        slots.Add(wheel.weaponsListElement);
        wheel.weaponsSlotsWheel = slots.Transform;
        wheel.currentWeaponNameText = WheelFace.Name();
        wheel.dualHandIcon = Pane.At(Align.Center, 0, -62, 210, 28);
        // WheelFace.Make gets the wheel itself, so its slots, name label and icon for pairs are
        // set beforehand.
        wheel.completeWeaponsWheel = WheelFace.Make(wheel, slots, WheelFace.Words(wheel.currentWeaponNameText), new SceneObject("Of a pair")
        {
            wheel.dualHandIcon,
            new Label { Text = "For the right hand", Font = Look.Texts, Size = Look.SmallSize, Color = Look.Ember, TakesPointer = false }
        });
        wheel.weaponSlotsMenu = new("Weapons to choose from") { Pane.Fill(), wheel.completeWeaponsWheel };
        return new("Wheel of weapons") { new Canvas { Order = Order }, wheel.weaponSlotsMenu };
    }

    static SceneObject Slot()
    {
        Label rounds = new() { Font = Look.Texts, Size = Look.SmallSize, Color = Look.Bone, TakesPointer = false };
        Image picture = new() { KeepsAspect = true, TakesPointer = false };
        SceneObject amount = new("Rounds") { Pane.At(Align.Bottom, 0, -40, 120, 28), rounds };
        SceneObject marked = new("In hand") { Pane.At(Align.Bottom, 0, -45, 56, 3), new Image { Color = Look.Ember, TakesPointer = false } };
        // The picture lies a radius away from the slot's own middle, so turning the slot carries
        // it around the circle.
        SceneObject shown = new("Weapon")
        {
            // black guns have to stand out from a dark cellar
            Pane.At(Align.Center, 0, WheelFace.Radius, Picture, Picture), new Image { Color = Look.Ash.WithAlpha(.3f), Radius = 99, TakesPointer = false },
            new SceneObject("Picture") { Pane.Fill(12, 12, 12, 12), picture, amount, marked },
        };
        // Without size and at the centre, it serves as the hub for the picture.
        SceneObject slot = new("Slot") { Pane.At(Align.Center, 0, 0), shown };
        // The braces fill the slotInfo that the element already has instead of replacing it. They
        // point to the objects made above, so changes made through it show on the screen.
        slot.Add(new weaponSlotElement
        {
            slotInfo =
            {
                slot = slot, slotCenter = shown.Transform, weaponIcon = picture, ammoAmountIcon = amount, weaponAmmoText = rounds,
                currentWeaponSelectedIcon = marked
            },
        });
        return slot;
    }
}
