/*
 * Plays through the weapon wheel in a built yard, from opening it to the gun that ends up in the
 * hands. Enter must run first, as it sets the weapons and the wheel that the other members use.
 * The wheel is worked either by keys, mouse and stick through Devices or straight through
 * selectWeaponsSlots, as Choose does. Pointing marks a slot, and closing the wheel makes the
 * choice count, after which drawing takes time and is waited for.
 */
namespace HollowHunt.Tests;

public class WeaponWheelTests : SceneTest
{
    playerWeaponsManager weapons;
    weaponListManager wheel;

    /// <summary>
    /// The capabilities must be added and have run for a while before the manager and its wheel are
    /// fetched from the scene.
    /// </summary>
    void Enter(params Capability[] besides)
    {
        foreach (var part in Yard.Build([new FireWeapons(), .. besides])) Add(part);
        Run(.6f);
        weapons = Scenes.Find<playerWeaponsManager>();
        wheel = weapons.mainWeaponListManager;
    }

    /// <summary>From the middle of the screen towards the picture of a weapon.</summary>
    Vector2 WayTo(string name)
    {
        // Finds a slot while it is active, so the wheel has to be open with that gun in it.
        // Otherwise Find gives null and the line throws.
        var at = wheel.weaponSlotInfoList.Find(slot => slot.slotActive && slot.Name == name).weaponIcon.Transform.Position;
        // Goes four fifths of the way: an icon 200 to the right of the middle gives (160, 0). The
        // direction is what picks the slot.
        return (new Vector2(at.X, at.Y) - Screen.Size / 2) * .8f;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_holds_the_wheel_open_gets_the_gun_he_points_at(bool withStick)
    {
        Enter(new SlowMotion());
        if (withStick)
        {
            Devices.Connect(1, "Pad");
            Run(1.2f);
        }
        Devices.Press(KeyCode.LeftAlt);
        Run(.1f);
        Assert.True(wheel.selectingWeapon && wheel.completeWeaponsWheel.ActiveInScene && Time.Scale < .5f);
        Assert.Equal(Firearms.All.Length, wheel.weaponSlotInfoList.Count(slot => slot.slotActive));
        Assert.False(wheel.slotArrow.SceneObject.Active);

        Vector2 way = WayTo("Rifle");
        if (withStick)
        {
            // A stick gives a direction of length 1 at most, so the way in pixels is cut down to
            // that.
            Vector2 stick = Vector2.Normalize(way);
            Devices.Move(1, GamepadAxis.RightX, stick.X);
            Devices.Move(1, GamepadAxis.RightY, stick.Y);
            Run(.02f);
            // whoever lets go of the stick has chosen
            Devices.Move(1, GamepadAxis.RightX, 0);
            Devices.Move(1, GamepadAxis.RightY, 0);
        }
        else
        {
            Devices.PointAt(Screen.Size / 2 + way);
            // The pointer's place and its movement are both fed in, as a real mouse would give
            // both.
            Devices.MoveMouse(way);
        }
        Run(.02f);
        Assert.Equal(("Rifle", "Rifle"), (wheel.closestSlot?.Name, wheel.currentWeaponNameText.Text));
        // Pointing must not change the gun yet. That waits for the key to be released.
        Assert.Equal("Pistol", weapons.currentWeaponName);

        Devices.Release(KeyCode.LeftAlt);
        Run(.1f);
        Assert.Equal((false, false, 1), (wheel.selectingWeapon, wheel.completeWeaponsWheel.ActiveInScene, Time.Scale));
        RunUntil(() => weapons.currentWeaponName == "Rifle" && weapons.isPlayerCarringWeapon() && !weapons.currentWeaponIsMoving(), 6);
        // his hands are his own again
        Assert.False(weapons.playerIsBusy());
        Assert.Equal(Cursor.Locked, Screen.Cursor);
    }

    [Fact]
    public void Arrows_lead_round_the_wheel_and_back_to_the_gun_in_use()
    {
        Enter();
        Devices.Press(KeyCode.LeftAlt);
        Run(.1f);
        int count = wheel.weaponSlotInfoList.Count(slot => slot.slotActive);
        HashSet<string> found = [];
        // As many steps as there are slots must meet each name once and end at the start: with 3
        // slots, two steps visit the others and the third returns to the Pistol.
        for (int i = 0; i < count; i++)
        {
            Tap(KeyCode.RightArrow, .05f);
            found.Add(wheel.closestSlot?.Name);
        }
        Assert.Equal((count, "Pistol"), (found.Count, wheel.closestSlot.Name));
        Tap(KeyCode.LeftArrow, .05f);
        // Read while the wheel is open, so that the expected name does not depend on what it keeps
        // after closing.
        string chosen = wheel.closestSlot.Name;
        Devices.Release(KeyCode.LeftAlt);
        RunUntil(() => weapons.currentWeaponName == chosen, 6);
    }

    [Theory]
    [InlineData("pause"), InlineData("death"), InlineData("no weapons")]
    public void Nothing_of_it_stays_when_something_comes_between(string what)
    {
        Enter(new SlowMotion());
        wheel.selectWeaponsSlots(true);
        Run(.05f);
        if (what == "pause") weapons.pauseManager.pauseGame();
        if (what == "death") applyDamage.killCharacter(weapons.SceneObject);
        if (what == "no weapons") weapons.setWeaponsModeActive(false);
        Run(.3f);
        Assert.False(wheel.selectingWeapon || wheel.completeWeaponsWheel.ActiveInScene || weapons.playerManager.playerMenuActive);
        // The key is let go after the interruption, and this late closing must not draw a gun.
        wheel.inputOpenOrCloseWeaponsWheel(false);
        // The same call ends the pause, and time must then run at 1, without the slowing of the
        // wheel.
        if (what == "pause") weapons.pauseManager.pauseGame();
        Run(.3f);
        Assert.Equal((1, false), (Time.Scale, weapons.isUsingWeapons()));
    }

    [Fact]
    public void Who_falls_while_he_chooses_draws_nothing_as_he_lies()
    {
        Enter();
        // The push comes while the wheel is open. It can still be pointed at, but closing it must
        // not lead to a gun in the hands.
        Choose("Rifle", () =>
        {
            weapons.ragdollManager.pushCharacter(new(0, 3, -6));
            Run(.2f);
        });
        Run(.3f);
        Assert.False(weapons.isUsingWeapons() || weapons.weaponsAreMoving());
        // Once he is up again, the same choice has to work, so the fall may not leave the wheel or
        // the weapons blocked.
        RunUntil(() => weapons.playerManager is { isDead: false, canMove: true }, 12);
        Choose("Rifle");
        RunUntil(() => weapons.currentWeaponName == "Rifle" && Holds, 8);
    }

    /// <summary>
    /// He starts with the Revolver and the Pistol. The Rifle ends the pair, and so does the Pistol,
    /// which is the left gun itself. The Revolver leaves the Pistol in the left hand.
    /// </summary>
    [Theory]
    [InlineData(false, "Rifle")]
    [InlineData(true, "Rifle")]
    [InlineData(true, "Pistol")]
    [InlineData(true, "Revolver", "Pistol")]
    public void Who_has_a_gun_in_each_hand_gets_what_he_points_at_and_keeps_the_left_one_if_he_can(bool outOfBag, string name, string inLeftHand = "")
    {
        Enter(outOfBag ? [new HollowHunt.Belongings()] : []);
        if (outOfBag)
            foreach (string found in (string[])["Revolver", "Rifle"]) weapons.playerInventoryManager.tryToPickUpObjectByName(found, 1);
        // Picking up may set weapons moving, so the pair is asked for when they are at rest.
        RunUntil(() => !weapons.currentWeaponIsMoving() && !weapons.weaponsAreMoving(), 8);
        weapons.changeDualWeapons("Revolver", "Pistol");
        RunUntil(() => weapons.usingDualWeapon && Holds, 8);
        Choose(name);
        // With a pair the chosen gun is looked for in the right hand, otherwise as the current
        // weapon.
        RunUntil(() => weapons.usingDualWeapon == (inLeftHand != "") && Holds
            && (weapons.usingDualWeapon ? weapons.currentRighWeaponName : weapons.currentWeaponName) == name, 8);
        Assert.Equal(outOfBag && inLeftHand != "", wheel.usingDualWepaon);
        if (inLeftHand != "") Assert.Equal(inLeftHand, weapons.currentLeftWeaponName);
    }

    [Fact]
    public void Who_chooses_for_one_hand_keeps_the_gun_that_he_has_in_the_other()
    {
        Enter(new HollowHunt.Belongings());
        weapons.playerInventoryManager.tryToPickUpObjectByName("Revolver", 1);
        Run(1.5f);
        weapons.selectWeaponByName("Pistol", true);
        RunUntil(() => weapons.currentWeaponName == "Pistol" && Holds, 8);
        // The hand is set between opening and pointing, and false means the left one: the Revolver
        // goes there and the Pistol stays in the right.
        Choose("Revolver", () => wheel.setRightOrLeftWeapon(false));
        RunUntil(() => weapons.usingDualWeapon && Holds, 8);
        Assert.Equal(("Pistol", "Revolver"), (weapons.currentRighWeaponName, weapons.currentLeftWeaponName));
    }

    /// <summary>
    /// Carrying alone is not enough, as a weapon may still be on its way.
    /// </summary>
    bool Holds => weapons.isPlayerCarringWeapon() && !weapons.currentWeaponIsMoving() && !weapons.weaponsAreMoving();

    /// <summary>
    /// Opens the wheel, runs first if there is one, points at the gun and closes the wheel again.
    /// It does not wait for the gun to be drawn, so callers do.
    /// </summary>
    void Choose(string name, Action first = null)
    {
        wheel.selectWeaponsSlots(true);
        Run(.05f);
        first?.Invoke();
        Vector2 way = WayTo(name);
        Devices.PointAt(Screen.Size / 2 + way);
        Devices.MoveMouse(way);
        Run(.05f);
        // Also checks that the icon for two hands is shown exactly when the wheel is set for a
        // pair.
        Assert.Equal((name, wheel.usingDualWepaon), (wheel.closestSlot?.Name, wheel.dualHandIcon.SceneObject.Active));
        wheel.selectWeaponsSlots(false);
    }

    [Fact]
    public void Guns_stand_evenly_around_it_with_the_clock()
    {
        Enter();
        // Leaves three guns enabled, so the slots must stand 360 / 3 = 120 degrees apart.
        foreach (var weapon in weapons.weaponsList.Skip(3)) weapon.weaponEnabled = false;
        wheel.selectWeaponsSlots(true);
        // Going with the clock lowers the angle: 0, -120 and -240 become 0, 240 and 120 once
        // brought into the range from 0 to 360.
        Assert.Equal([0, 240, 120],
            wheel.weaponSlotInfoList.Where(slot => slot.slotActive).Select(slot => (int)MathF.Round((slot.slot.Transform.LocalAngles.Z + 360) % 360)));
        wheel.selectWeaponsSlots(false);

        foreach (var weapon in weapons.weaponsList) weapon.weaponEnabled = false;
        // Without an enabled gun the wheel must refuse to open.
        wheel.selectWeaponsSlots(true);
        Assert.False(wheel.selectingWeapon);
    }
}
