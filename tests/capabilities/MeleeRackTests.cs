/*
 * Drives a player by keys and mouse through a built yard and checks where each melee weapon ends
 * up: rack, bag, body, hand or ground. The constructor builds the scene and finds the managers
 * that the tests read. A test usually calls Take, waits until InHand names the weapon, and calls
 * Settle before the next key, because a draw still under way would blur the result. InHand and
 * OnBody turn the state of the carrying manager into strings, so that one tuple can compare hand,
 * body and bag at once.
 */
namespace HollowHunt.Tests;

/// <summary>A player with a bag before the rack of weapons to strike with.</summary>
public class MeleeRackTests : SceneTest
{
    /// <summary>
    /// Found through the object that holds the carrying manager, so the constructor has to set
    /// carries before it.
    /// </summary>
    readonly playerComponentsManager player;
    readonly meleeWeaponsGrabbedManager carries;
    inventoryManager Bag => player.mainInventoryManager;

    public MeleeRackTests()
    {
        // The guns, the bow and the belongings are built too, because the tests switch between
        // them and the blades.
        foreach (var part in Yard.Build(new Archery(), new HollowHunt.Belongings(), new Carrying(), new FireWeapons(), new HollowHunt.Looks(),
            new MeleeWeapons(), new QuickHands())) Add(part);
        Run(.6f);
        carries = Scenes.Find<meleeWeaponsGrabbedManager>();
        player = carries.Get<playerComponentsManager>();
        // he looks out of his own eyes
        Tap(KeyCode.V);
    }

    /// <summary>
    /// The corner whose exhibit is MeleeWeapons. Its transform is also the frame in which the tests
    /// measure places: Z runs from the corner towards the wall, X sideways.
    /// </summary>
    static Transform Rack => Scenes.FindAll<CornerMark>().Find(c => c.exhibit is MeleeWeapons).Transform;

    /// <summary>
    /// Only a thing more than 3 along the local Z of the corner counts, so one of the same name
    /// lying nearer or elsewhere is passed over.
    /// </summary>
    void Take(string name) =>
        Take(Scenes.FindAll<pickUpObject>().Find(p => p.getPickupObjectName() == name && Rack.ToLocalPoint(p.Transform.Position).Z > 3));

    /// <summary>Goes there, looks at it and uses it.</summary>
    void Take(pickUpObject thing)
    {
        var rack = Rack;
        var place = thing.Transform.Position;
        // The player stands .8 short of the thing on the forward axis of the corner and faces the
        // same way as the corner, so the thing is straight ahead.
        player.Transform.SetPose((place - rack.Forward * .8f).WithY(.1f), rack.Rotation);
        player.mainPlayerController.playerCameraGameObject.Transform.Rotation = player.Transform.Rotation;
        // The angle comes from an eye height of 1.7 and the distance of .8. A thing at height .9
        // gives atan(.8 / .8), which is 45 degrees down, and one at 1.7 gives 0.
        player.mainPlayerCamera.setLookAngleValue(new(0, MathF.Atan((1.7f - place.Y) / .8f) * Maths.Degrees));
        // E uses whatever objectToUse holds, so the key has to wait until that is this very thing
        // and not a neighbour on the rack. GetAbove is needed because the usable object may sit
        // below the one with the pickUpObject.
        RunUntil(() => player.mainUsingDevicesSystem.objectToUse?.GetAbove<pickUpObject>() == thing, 3);
        Tap(KeyCode.E);
        Run(.2f);
    }

    /// <summary>
    /// Empty hands give an empty string, which the tuples below compare with. The name is asked for
    /// only while a weapon is carried.
    /// </summary>
    string InHand => carries.characterIsCarryingWeapon() ? carries.getCurrentWeaponName() : "";
    /// <summary>
    /// Names the weapons whose body mesh is shown, in the order of meleeWeaponGrabbedInfoList, so
    /// an expected "Fire Axe, Boar Spear" depends on that order too. Entries without a mesh are
    /// skipped by the pattern.
    /// </summary>
    string OnBody => string.Join(", ", carries.meleeWeaponGrabbedInfoList.Where(weapon => weapon.weaponMesh is { Active: true }).Select(weapon => weapon.Name));

    /// <summary>It takes a moment to draw a weapon.</summary>
    void Settle()
    {
        // The half second comes first because the action may not have begun yet. Without it
        // actionActive could still be false and the wait below would end at once.
        Run(.5f);
        RunUntil(() => !player.mainPlayerController.actionActive, 3);
        Run(.2f);
    }

    [Fact]
    public void Weapons_go_from_the_rack_into_the_bag_onto_the_body_into_the_hand_and_back_to_the_ground()
    {
        Take("Fire Axe");
        RunUntil(() => InHand == "Fire Axe", 5);
        Settle();
        // The spear is taken while the axe is in the hand, so this also checks that the newer
        // weapon pushes the older one onto the body.
        Take("Boar Spear");
        RunUntil(() => InHand == "Boar Spear", 5);
        Settle();
        // The spear is missing from the expected string on purpose: a weapon in the hand must not
        // show on the body as well.
        Assert.Equal("Fire Axe", OnBody);
        Assert.True(Bag.checkIfInventoryObjectEquipped("Fire Axe") && Bag.checkIfInventoryObjectEquipped("Boar Spear"));

        // the pistol is the first in the row
        Tap(KeyCode.Alpha2);
        RunUntil(() => InHand == "Fire Axe", 5);
        Settle();
        var hand = player.mainPlayerController.getCharacterHumanBone(Bone.RightHand);
        // The name alone would not show that the axe moved, so its distance from the bone of the
        // right hand is measured too.
        Assert.InRange(Vector3.Distance(carries.getCurrentGrabbedObjectTransform().Position, hand.Position), 0, .12f);
        Assert.Equal(("Boar Spear", false), (OnBody, player.mainPlayerWeaponsManager.isUsingWeapons()));
        Tap(KeyCode.Alpha3);
        RunUntil(() => InHand == "Boar Spear", 5);
        Settle();
        Assert.Equal("Fire Axe", OnBody);

        // Drawing the gun must empty the hand of blades, and both of them then show on the body.
        Tap(KeyCode.Alpha1);
        RunUntil(() => player.mainPlayerWeaponsManager.isUsingWeapons(), 6);
        Assert.Equal(("", "Fire Axe, Boar Spear"), (InHand, OnBody));

        // while the gun is on its way, the row hears no key
        Run(1.5f);
        Tap(KeyCode.Alpha3);
        RunUntil(() => InHand == "Boar Spear", 6);
        Settle();
        player.mainGrabbedObjectMeleeAttackSystem.dropMeleeWeaponsExternally();
        Settle();
        // The amount is -1, not 0, for a weapon that has left the bag. The axe on the body must be
        // untouched by the drop.
        Assert.Equal(("", "Fire Axe", -1), (InHand, OnBody, Bag.getInventoryObjectAmountByName("Boar Spear")));
        Assert.Equal("Boar Spear", Bag.lastObjectDropped.Get<pickUpObject>().getPickupObjectName());
    }

    [Fact]
    public void The_thumb_goes_from_the_gun_to_a_blow_and_back_to_a_shot()
    {
        Take("Fire Axe");
        RunUntil(() => InHand == "Fire Axe", 5);
        Settle();
        // Moves him away from the rack and turns body and camera the same way, so that the blows
        // and shots below start from a fixed pose.
        player.Transform.SetPose(new(0, .1f, -6), Quaternion.Identity);
        player.mainPlayerController.playerCameraGameObject.Transform.Rotation = Quaternion.Identity;
        var (guns, blades) = (player.mainPlayerWeaponsManager, player.mainGrabbedObjectMeleeAttackSystem);
        Tap(KeyCode.Alpha1);
        RunUntil(() => guns.isUsingWeapons(), 6);
        Run(1);

        // One short tap of the thumb button with the gun drawn. The blow has to begin within .3
        // seconds with the axe already in hand, and the 1.5 seconds after it let the blow run out
        // before the next key.
        void Strike()
        {
            Tap(KeyCode.Mouse3, .05f);
            RunUntil(() => blades.attackInProcess, .3f);
            Assert.Equal("Fire Axe", InHand);
            Run(1.5f);
        }
        Strike();
        // Read after the blow, so that a round lost here can only come from the tap that follows.
        int rounds = guns.currentWeaponSystem.getWeaponClipSize();
        Tap(KeyCode.Mouse3, .05f);
        // The same button now goes the other way: with the axe in hand it brings back the gun and
        // fires it, all within .4 seconds.
        RunUntil(() => guns.currentWeaponSystem.getWeaponClipSize() == rounds - 1, .4f);
        Run(1);
        // Looks again a second later, since a tap taken for two shots would show only then, as
        // rounds - 2.
        Assert.Equal(rounds - 1, guns.currentWeaponSystem.getWeaponClipSize());

        // whoever takes his gun by its number strikes as quickly the next time
        Strike();
        Tap(KeyCode.Alpha1);
        RunUntil(() => guns.isUsingWeapons(), 6);
        Run(1);
        Strike();

        // without a blade it is the gun that strikes
        blades.dropMeleeWeaponsExternally();
        Run(1);
        Tap(KeyCode.Alpha1);
        RunUntil(() => guns.isUsingWeapons(), 6);
        Run(1);
        // With the axe dropped there is no blade to switch to. The same button must start an
        // action while the gun stays in hand.
        Tap(KeyCode.Mouse3);
        RunUntil(() => player.mainPlayerController.actionActive, .6f);
        Assert.True(guns.isUsingWeapons());
    }

    [Fact]
    public void Who_takes_his_bow_keeps_his_axe()
    {
        Take("Fire Axe");
        RunUntil(() => InHand == "Fire Axe", 5);
        Settle();
        Tap(KeyCode.Period);
        RunUntil(() => player.SceneObject.Get<bowSystem>().bowActive, 3);
        Settle();
        // The same key that took the bow puts it away again, and the axe must have stayed on the
        // body and in the bag throughout.
        Tap(KeyCode.Period);
        Settle();
        Assert.Equal(("", "Fire Axe", 1), (InHand, OnBody, Bag.getInventoryObjectAmountByName("Fire Axe")));
    }

    [Fact]
    public void A_raised_axe_comes_up_again_after_whatever_took_it_down()
    {
        Take("Fire Axe");
        RunUntil(() => InHand == "Fire Axe", 5);
        Settle();
        // The name of the state now playing on the "Meanwhile" layer, which shows whether the axe
        // is raised.
        string Arms() => player.Get<Animator>().CurrentState(player.Get<Animator>().LayerIndex("Meanwhile")).Name;
        // Pressed and not tapped: the button stays down through the parry, so the raised pose has
        // to return without a new press.
        Devices.Press(KeyCode.Mouse1);
        RunUntil(() => Arms() == Clips.BlockArmed.Name, 1);
        // The parry is started directly, as an action that interrupts the raised pose. The wait
        // after it leaves time for it to end and for the pose to come back.
        player.mainPlayerController.activateCustomAction("Parry");
        Run(1.8f);
        Assert.Equal(Clips.BlockArmed.Name, Arms());
        Devices.Release(KeyCode.Mouse1);
        Run(.6f);
        // Once the button is up, the layer must fall back to its empty state, or the axe would
        // stay raised for good.
        Assert.Equal("Nothing", Arms());
    }

    [Fact]
    public void A_shield_is_put_on_the_back_and_held_on_the_arm_with_or_without_a_weapon()
    {
        Take("Round Shield");
        // Kept in a local so that both checks look at the same shield, first stored and then held.
        var shield = carries.currentShieldGrabbedInfo;
        Assert.True(Bag.checkIfInventoryObjectEquipped("Round Shield") && shield.shieldStored.Active);
        Tap(KeyCode.Alpha2);
        RunUntil(() => player.mainGrabbedObjectMeleeAttackSystem.shieldActive, 5);
        // The stored shield object itself is moved to the arm, so its parent tells where it is. No
        // weapon was taken in this test, so the shield is held alone.
        Assert.Equal("Grip", shield.shieldStored.Transform.Parent.SceneObject.Name);
    }

    [Fact]
    public void An_axe_is_thrown_at_the_wall_comes_back_and_is_followed()
    {
        Take("Fire Axe");
        RunUntil(() => InHand == "Fire Axe", 5);
        Settle();
        var corner = Rack;
        // The transform is kept because the axe leaves the hand when it is thrown, and Throw has
        // to follow it to the wall.
        var axe = carries.getCurrentGrabbedObjectTransform();
        var arms = player.mainGrabbedObjectMeleeAttackSystem;
        var body = player.Transform;
        // The start of every throw at the wall: 3 to the side and 1.6 forward in the frame of the
        // corner.
        body.SetPose(corner.ToWorldPoint(new(3, .05f, 1.6f)), corner.Rotation);
        player.mainPlayerController.playerCameraGameObject.Transform.Rotation = corner.Rotation;
        player.mainPlayerCamera.setLookAngleValue(new(0, 1));
        Run(.5f);

        void Throw()
        {
            Tap(KeyCode.Mouse2, .7f);
            // Both conditions are needed: the axe has to stick to a surface and to have ended its
            // flight before its place means anything.
            RunUntil(() => arms.isAttachedToSurface && !arms.isObjectThrownTravellingToTarget(), 3);
            var place = corner.ToLocalPoint(axe.Position);
            // The wall is met between 9.5 and 11.2 along Z. From the start at 1.6 that is a flight
            // of about 8 to 9.6, and it may stray less than 1 sideways from X = 3.
            Assert.True(place.Z is > 9.5f and < 11.2f && MathF.Abs(place.X - 3) < 1, $"sticks at {place}");
        }

        Throw();
        // A plain tap of the button that threw the axe calls it back into the hand.
        Tap(KeyCode.Mouse2);
        RunUntil(() => !arms.objectThrown, 3);
        Settle();
        Assert.Equal("Fire Axe", InHand);

        Throw();
        // This key brings the player to the axe instead. He starts at Z = 1.6 and must end beyond
        // 8, close to where it sticks.
        Tap(KeyCode.LeftControl);
        RunUntil(() => !arms.objectThrown, 5);
        Assert.True(corner.ToLocalPoint(body.Position).Z > 8);
        Run(1);
        // The pull takes over his movement, so walking, ground contact and gravity must all be
        // given back afterwards.
        Assert.True(player.mainPlayerController is { canMove: true, playerOnGround: true, gravityForcePaused: false });

        body.Position = corner.ToWorldPoint(new(3, .05f, 1.6f));
        Run(.5f);
        // whoever asks for it while it flies has it again, and keeps it
        Tap(KeyCode.Mouse2, .7f);
        // Waits for the flight itself, so that the key falls while the axe is in the air and not
        // after it has stuck.
        RunUntil(arms.isObjectThrownTravellingToTarget, 1);
        Tap(KeyCode.Alpha2);
        RunUntil(() => !arms.objectThrown, 5);
        // Two more seconds show that the axe is not thrown or put away again once it is back.
        Run(2);
        Assert.Equal("Fire Axe", InHand);

        // and whoever wants his gun has that next, even if there was nothing to stop the axe
        var view = player.mainPlayerController.playerCameraGameObject.Transform;
        // Turned half round, away from the wall, so that the throw meets nothing to stick in.
        view.Rotation = corner.Rotation * Quaternion.Euler(0, 180, 0);
        Run(.5f);
        Tap(KeyCode.Mouse2, .7f);
        RunUntil(arms.isObjectThrownTravellingToTarget, 1);
        Tap(KeyCode.Alpha1);
        RunUntil(() => player.mainPlayerWeaponsManager.isUsingWeapons(), 8);
        Run(1);
        Assert.True(player.mainPlayerWeaponsManager.isUsingWeapons());
        Assert.Equal(("", "Fire Axe"), (InHand, OnBody));
        // A throw cut short by another weapon must leave no input paused, or the next grab, blow
        // or block would go unheard.
        Assert.False(player.mainGrabObjects.grabObjectsInputPaused || arms.meleeAttackInputPaused || arms.blockInputPaused);

        // thrown and left behind, it lies there and can be taken
        view.Rotation = corner.Rotation;
        Settle();
        // The row ignores keys while it is busy, so the test waits until a slot can be chosen
        // again.
        RunUntil(player.mainInventoryManager.mainInventoryQuickAccessSlotsSystem.canSelectSlot, 5);
        Tap(KeyCode.Alpha2);
        RunUntil(() => InHand == "Fire Axe", 6);
        Settle();
        // Throw reads this variable and not a copy, so setting it anew makes it measure the axe
        // now in hand.
        axe = carries.getCurrentGrabbedObjectTransform();
        Throw();
        Tap(KeyCode.Delete);
        Run(1);
        Assert.Equal(("", -1), (InHand, Bag.getInventoryObjectAmountByName("Fire Axe")));
        var left = Bag.lastObjectDropped;
        // The dropped axe must have fallen to the ground near the wall, below .5, and not have
        // come back to the player.
        Assert.True(corner.ToLocalPoint(left.Transform.Position) is { Y: < .5f, Z: > 9.5f });
        Take(left.Get<pickUpObject>());
        RunUntil(() => InHand == "Fire Axe", 5);
        // Exactly 1 shows that dropping and taking it again neither lost nor doubled the axe.
        Assert.Equal(1, Bag.getInventoryObjectAmountByName("Fire Axe"));
    }
}
