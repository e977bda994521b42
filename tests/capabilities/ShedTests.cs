/*
 * Plays through the things in the corner of belongings: fuse box, money, strongbox, armour and the
 * bag menu. The constructor loads the scene of that corner, and StandBefore and Press then place
 * the player and use what is before him. What matters in most tests is the exchange between bag
 * and world, counted before and after a key. An amount of -1 from the bag means that it holds no
 * such thing.
 */
namespace HollowHunt.Tests;

/// <summary>What stands at the wall of boards in the corner of belongings, used with keys as a player does.</summary>
public class ShedTests : SceneTest
{
    readonly playerComponentsManager player;

    public ShedTests()
    {
        // The list is emptied first so that index 0 is this recipe.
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
        // Fails here, with the thing itself, if E would go to something else nearby.
        Assert.Same(thing.SceneObject, player.mainUsingDevicesSystem.objectToUse);
    }

    /// <summary>
    /// Held for a single frame, then .2 seconds for the effect, so two presses in a row count as
    /// two uses.
    /// </summary>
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
        // Of three fuses the first press uses one. That is not enough yet, so the light stays off.
        Assert.Equal((2, false), (Bag.getInventoryObjectAmountByName("Fuse"), box.objectToEnable.Active));
        Press(KeyCode.E);
        Press(KeyCode.E);
        // Two more presses take only one more fuse: the second completes the box, and the third
        // must not waste the last one.
        Assert.Equal((1, true), (Bag.getInventoryObjectAmountByName("Fuse"), box.objectToEnable.Active));
    }

    [Fact]
    public void Money_that_lies_about_goes_into_the_purse()
    {
        // one takes what one looks at, and here that is all there is
        foreach (var other in Scenes.FindAll<pickUpObject>())
            if (other.Get<moneyPickup>() == null) other.SceneObject.Destroy();
        var toBench = Quaternion.Euler(0, -90, 0);
        foreach (var notes in Scenes.FindAll<moneyPickup>())
        {
            // He stands .8 to the +X side of the notes and is turned by -90 degrees, so he looks
            // at them.
            player.Transform.SetPose(notes.Transform.Position.WithY(0) + Vector3.UnitX * .8f, toBench);
            player.mainPlayerController.playerCameraGameObject.Transform.Rotation = toBench;
            Run(.4f);
            Press(KeyCode.E);
        }
        // The sum is kept both in the currency system and as the stat "Money", and the two must
        // agree.
        Assert.Equal((70, 70), (player.mainCurrencySystem.currentMoneyAmount, player.mainPlayerStatsSystem.getStatValue("Money")));
        // The shown text may lag behind the amount, so it gets up to 4 seconds to reach it.
        RunUntil(() => player.mainCurrencySystem.totalMoneyAmountText.Text == "70 $", 4);
    }

    [Fact]
    public void The_strongbox_wants_its_key_and_keeps_it()
    {
        var box = Scenes.Find<StrongBox>();
        // Counted first, so that a piece given out by the box shows as one more and a taken one as
        // one less.
        int lying = Scenes.FindAll<pickUpObject>().Count;
        StandBefore(box.Transform);
        Press(KeyCode.E);
        // Without the key, E must give nothing.
        Assert.Equal(lying, Scenes.FindAll<pickUpObject>().Count);
        Bag.tryToPickUpObjectByName("Iron Key", 1);
        Press(KeyCode.E);
        Assert.Equal((lying + 1, -1), (Scenes.FindAll<pickUpObject>().Count, Bag.getInventoryObjectAmountByName("Iron Key")));
        Run(1.5f);
        // The newest pick-up is read as the last in the list, once it has had 1.5 seconds to come
        // to rest. It must lie inside the box.
        var place = box.Transform.ToLocalPoint(Scenes.FindAll<pickUpObject>()[^1].Transform.Position);
        Assert.True(MathF.Abs(place.X) < .3f && place.Y is > .3f and < .6f && place.Z is > 0 and < .5f, $"lies at {place}");
        // The same key on the open box now takes the piece, so the count returns to its start and
        // the bag holds one.
        Press(KeyCode.E);
        Run(.5f);
        Assert.Equal(lying, Scenes.FindAll<pickUpObject>().Count);
        Assert.Equal(1, Bag.getInventoryObjectAmountByName(box.gives.inventoryObjectName));
    }

    [Fact]
    public void Armour_from_the_rack_is_put_on_in_the_bag_seen_on_the_body_and_takes_half_of_a_blow()
    {
        foreach (string name in (string[])["Greaves", "Breastplate", "Gauntlets", "Helmet"]) Bag.tryToPickUpObjectByName(name, 1);
        // The menu is still closed at this point, so the search has to include inactive objects.
        var menu = Scenes.Find<BagMenu>(inactiveToo: true);
        var rows = Bag.mainInventorySlotOptionsButtons;
        Press(KeyCode.I);
        // A copy is taken because putting a piece on may change the list during the loop.
        foreach (var slot in Bag.inventoryList.Where(slot => slot.isArmorClothAccessory).ToArray())
        {
            // The option buttons act on the chosen slot, so the slot has to be pressed before the
            // equip button is.
            Bag.getPressedButton(slot.button);
            Assert.Equal((true, false), (rows.equipButton.Active, rows.unEquipButton.Active));
            rows.equipButton.Get<Button>().Clicked.Call();
            Assert.Equal((true, false, true), (slot.menuIconElement.equipedIcon.Active, rows.equipButton.Active, menu.mirror.Active));
        }
        var seen = player.SceneObject.GetBelow<characterCustomizationManager>(inactiveToo: true);
        // The worn piece must be visible on the figure and not only marked in the menu.
        Assert.True(seen.getcharacterObjectInfoByName("Breastplate").elementObject.ActiveInScene);

        var eye = player.mainPauseManager.getMainCameraTransform();
        menu.mirror.Get<Button>().Clicked.Call();
        Run(.2f);
        // In the mirror view the camera looks against the way he faces (dot below -.8) from 2.5 to
        // 5 away. Closing the bag must turn it back behind his eyes.
        Assert.True(Vector3.Dot(eye.Forward, player.Transform.Forward) < -.8f && Vector3.Distance(eye.Position, player.Transform.Position) is > 2.5f and < 5);
        Press(KeyCode.I);
        Run(.3f);
        Assert.True(Vector3.Dot(eye.Forward, player.Transform.Forward) > .8f);

        // Deals one blow of 20 and returns the health that it really cost.
        float Hurt()
        {
            float before = player.mainHealth.healthAmount;
            applyDamage.checkHealth(new("Blow"), player.SceneObject, 20, Vector3.UnitZ, player.Transform.Position, player.SceneObject, false, false, true,
                true, false, false, -1, -1);
            return before - player.mainHealth.healthAmount;
        }
        // With the four pieces on, 8 of the 20 get through, so the armour holds back 12.
        Assert.Equal(8, Hurt(), .01f);
        Bag.removeAllInventoryWithoutDrops();
        // Emptying the bag also takes the armour off the body, and the full 20 must then arrive.
        Assert.Equal(20, Hurt(), .01f);
    }

    [Fact]
    public void One_looks_at_oneself_in_the_piece_that_one_has_chosen()
    {
        foreach (string piece in (string[])["Gauntlets", "Breastplate"]) Bag.tryToPickUpObjectByName(piece, 1);
        // The breastplate is chosen although it was given second, so falling back to the first
        // piece would show. The look in the mirror between choosing and putting on must not change
        // the choice.
        Play("key I\nwait .6\nclick \"Breastplate\"\nwait .2\nclick \"Look at yourself\"\nwait .5\nclick \"Put on\"\nwait .3");
        Assert.Equal(("Breastplate", true), (Bag.currentInventoryObject.Name, Bag.currentInventoryObject.isEquipped));
    }
}
