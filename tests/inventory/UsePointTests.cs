/*
 * Puts a use point six metres from a character and checks what it takes from the bag, what it
 * shows and how often it is solved. Make builds the point from a list of needs, and Walk moves the
 * character in or out of its trigger and lets time pass. From there units arrive through the menu,
 * a button, automatically or as things thrown in. The later tests cover its counterparts, one that
 * asks the player for objects and one that gives them.
 */
using static Qorvel.useInventoryObject;

namespace HollowHunt.Tests;

/// <summary>Places that want things, ask for them or give them.</summary>
public class UsePointTests : SceneTest
{
    /// <summary>
    /// Sits beside the point, which overwrites the action text while it wants something; "Look" is
    /// back once it is solved.
    /// </summary>
    readonly deviceStringAction prompt = new() { deviceAction = "Look" };
    readonly Belongings owner;
    /// <summary>
    /// Goes up with each solving of a point from Make. The test class is created anew for each test
    /// and each data row, so it starts at 0.
    /// </summary>
    int solved;

    /// <summary>
    /// The kinematic body and the capsule let the point's trigger notice a character that is moved
    /// by setting its position.
    /// </summary>
    public UsePointTests() => owner = new(
        bag => (bag.infiniteSlots, bag.playerControllerManager) = (true, null), [new Body { IsKinematic = true }, new CapsuleCollider()],
        new inventoryInfo { Name = "Key", canBeUsed = true }, new inventoryInfo { Name = "Fuse", canBeUsed = true },
        new inventoryInfo { Name = "Coin", canBeUsed = true });

    inventoryManager Bag => owner.Bag;

    /// <summary>Six metres to the side of the character.</summary>
    useInventoryObject Make(useInventoryObjectType type, Action<useInventoryObject> set, params (string Name, int Amount)[] needs)
    {
        useInventoryObject point = new() { useInventoryType = type, inventoryObjectAction = "It lacks something" };
        // Attached before the point enters the scene, so that a solving on the first contact is
        // counted too.
        point.unlockFunctionCall.AddListener(() => solved++);
        foreach (var (name, amount) in needs)
            point.inventoryObjectNeededList.Add(
                new() { useObjectNeededName = true, objectNeededName = name, amountNeeded = amount, useObjectAction = true, objectAction = name });
        // Runs after the needs are filled in and before the point joins the scene, so a test can
        // still change both.
        set?.Invoke(point);
        // The trigger reaches from x = 5 to x = 7, so Walk(6) stands inside and Walk(0) outside.
        Add(new SceneObject("Point") { Position = new(6, 0, 0), Parts = [point, prompt, new SphereCollider { IsTrigger = true, Radius = 1 }] });
        return point;
    }

    void Walk(float x)
    {
        owner.Character.Transform.Position = new(x, 0, 0);
        // Contacts are found while time runs; without this the point would not know of the move.
        Run(.1f);
    }

    [Theory]
    [InlineData(useInventoryObjectType.menu, true), InlineData(useInventoryObjectType.button, true), InlineData(useInventoryObjectType.button, false),
        InlineData(useInventoryObjectType.automatic, true)]
    public void A_lock_opens_once_it_has_both_keys_and_the_fuse(useInventoryObjectType type, bool oneByOne)
    {
        var point = Make(type, p => p.useObjectsOneByOneUsingButton = oneByOne, ("Key", 2), ("Fuse", 1));
        owner.Pick("Key", 5);
        Walk(6);
        void Use(string name)
        {
            // The menu names the thing to use, while the other kinds are just activated and find
            // it in the bag themselves.
            if (type == useInventoryObjectType.menu) Bag.useInventoryObjectByName(name, 1);
            else point.activateDevice();
        }
        // An automatic point has taken both keys on arrival, so there is no first prompt to read.
        if (type != useInventoryObjectType.automatic)
        {
            Assert.Equal("Key x 2", prompt.getDeviceAction());
            Use("Key");
            // One by one, the first use takes one key and leaves "Key x 1"; otherwise a single
            // press takes both.
            if (oneByOne)
            {
                Assert.Equal(("Key x 1", 1), (prompt.getDeviceAction(), point.currentNumberOfObjectsNeeded));
                Use("Key");
            }
        }
        // A use too many: the fuse is wanted now, so the three spare keys must stay.
        Use("Key");
        Assert.Equal(("Key 3", "It lacks something", 0), (owner.Slots, prompt.getDeviceAction(), solved));

        // found while he stands there
        owner.Pick("Fuse", 2);
        Use("Fuse");
        // The lock is open by now, so the second fuse is kept.
        Use("Fuse");
        Assert.Equal(("Key 3, Fuse 1", "Look", 1), (owner.Slots, prompt.getDeviceAction(), solved));
        Assert.True(point.objectUsed && Bag.currentUseInventoryObject == null);
    }

    [Fact]
    public void A_machine_takes_every_coin_however_many_there_were()
    {
        Make(useInventoryObjectType.automatic, p => p.canBeReUsed = true, ("Coin", 1));
        owner.Pick("Coin", 130);
        Walk(6);
        // Each coin solves the point once, so one arrival empties the bag and solves it 130 times.
        Assert.Equal(("", 130), (owner.Slots, solved));

        // one at a time, or it would never end
        owner.Pick("Coin", 1);
        Walk(0);
        owner.Pick("Coin", 1);
        // An endless stack doesn't shrink, so it may pay just once for an arrival: 132, with the
        // coin still there.
        Bag.inventoryList[0].infiniteAmount = true;
        Walk(6);
        Assert.Equal(("Coin 1", 132), (owner.Slots, solved));
    }

    [Fact]
    public void Of_what_is_thrown_in_the_rest_stays_there()
    {
        Scenes.Current.Add(new SceneObject("Players") { new playerCharactersManager() });
        var point = Make(useInventoryObjectType.button, null, ("Coin", 3), ("Key", 1));
        // Drops a pickup right inside the trigger and returns it after a tenth of a second, or
        // null if the point used it up.
        pickUpObject Throw(string name, int amount)
        {
            var thing = owner.List.spawnInventoryObjectByName(name, amount, new(6, 0, 0), Quaternion.Identity);
            thing.Add(new BoxCollider { Size = new(.1f) });
            thing.Add(new Body { IsKinematic = true });
            Run(.1f);
            return thing.Get<pickUpObject>();
        }
        Assert.True(Throw("Coin", 2) == null);
        // Two of three coins are in, so one of these five is taken and four stay lying there.
        Assert.Equal(4, Throw("Coin", 5).amount);
        Assert.Equal((3, 0, ""), (point.numberOfObjectsUsed, solved, owner.Slots));
        // The pickup now stays in the scene after its unit has been used.
        point.removeInventoryPickupObjectOnTrigger = false;
        var key = Throw("Key", 1);
        Assert.Equal(1, solved);
        key.setCurrentUser(owner.Character);
        key.pickObjectByButton();
        // The key counted for the lock, so picking up what still lies there must yield nothing.
        Assert.Equal("", owner.Slots);
    }

    [Fact]
    public void Whoever_leaves_dies_or_stands_at_the_next_place_uses_nothing_here()
    {
        var body = owner.Character.Get<playerController>();
        var first = Make(useInventoryObjectType.menu, null, ("Key", 1));
        owner.Pick("Key", 1);
        Walk(6);
        Assert.Same(first, Bag.currentUseInventoryObject);
        // Death must release the point by the next frame though he still stands in the trigger.
        body.isDead = true;
        RunFrame();
        Assert.True(Bag.currentUseInventoryObject == null);

        body.isDead = false;
        // Leaving and coming back makes the contact afresh.
        Walk(0);
        Walk(6);
        useInventoryObject next = new();
        Add(new SceneObject("Next") { next });
        next.setCharacterDirectly(owner.Character);
        // The first point lets go of him after the next one has taken over, and must not clear the
        // newer entry.
        first.SceneObject.Active = false;
        Assert.Same(next, Bag.currentUseInventoryObject);
        Bag.useInventoryObjectByName("Key", 1);
        // The next place needs nothing and the first is left, so the key isn't spent.
        Assert.Equal(("Key 1", 0), (owner.Slots, solved));
    }

    [Fact]
    public void Nobody_pays_for_a_lock_that_is_open()
    {
        var point = Make(useInventoryObjectType.menu, null, ("Key", 1));
        owner.Pick("Key", 1);
        Walk(6);
        // Solves it without a key, which already counts as 1; the use after it must change
        // nothing.
        point.solveThisInventoryObject();
        Bag.useInventoryObjectByName("Key", 1);
        Assert.Equal(("Key 1", 1), (owner.Slots, solved));
    }

    [Fact]
    public void Whoever_gave_too_much_is_asked_for_the_rest_alone()
    {
        Make(useInventoryObjectType.automatic, null, ("Coin", 2), ("Fuse", 2));
        owner.Pick("Coin", 2);
        // One coin now counts for 3 against a need of 2. The surplus must not count towards the
        // fuses, so both of those go and one coin is left.
        Bag.inventoryList[0].amountPerUnit = 3;
        owner.Pick("Fuse", 2);
        Walk(6);
        Assert.Equal(("Coin 1", 1), (owner.Slots, solved));
    }

    [Fact]
    public void Of_two_who_wait_at_a_lock_either_may_find_the_key()
    {
        inventoryManager other = new() { inventoryEnabled = true, inventorySlotAmount = 4, amountPerSlot = 10 };
        Make(useInventoryObjectType.automatic, null, ("Key", 2));
        Walk(6);
        // The second character comes in last with an empty bag, and must not push out the one
        // already waiting.
        Add(KitCharacter.Make("Other", false, [other, new Body { IsKinematic = true }, new CapsuleCollider()]));
        other.Transform.Position = new(6, 0, 0);
        Run(.1f);
        owner.Pick("Key", 1);
        // One key of two is taken from the first character while both stand there.
        Assert.Equal(("", 0), (owner.Slots, solved));
        // When the other leaves, the first must still be served.
        other.Transform.Position = default;
        Run(.1f);
        owner.Pick("Key", 1);
        Assert.Equal(("", 1), (owner.Slots, solved));
    }

    [Fact]
    public void A_place_shows_each_unit_that_it_got_and_counts_anew_when_it_can_be_used_again()
    {
        List<SceneObject> shown = [new("One") { Active = false }, new("Two") { Active = false }];
        shown.ForEach(o => Add(o));
        int complete = 0;
        var point = Make(useInventoryObjectType.menu, p =>
        {
            p.canBeReUsed = true;
            // This need names its object through the Fuse entry's mesh and not by name.
            p.inventoryObjectNeededList.Add(new()
            {
                objectNeeded = owner.List.getInventoryMeshByName("Fuse"), amountNeeded = 2, useEventOnObjectsPlaced = true,
                inventoryObjectNeededList = [.. shown.Select(o => new inventoryElementNeededInfo { enableObject = true, objectToEnable = o })],
            });
            p.inventoryObjectNeededList[0].eventOnObjectsPlaced.AddListener(() => complete++);
        });
        owner.Pick("Fuse", 5);
        Walk(6);
        // Three are asked for, but one use places one unit.
        void Use() => Bag.useInventoryObjectByName("Fuse", 3);
        Use();
        Assert.Equal("True False", $"{shown[0].Active} {shown[1].Active}");
        Use();
        // The second fuse completes the need and solves the point; being reusable, it starts again
        // at 0.
        Assert.Equal((true, 1, 1, 0), (shown[1].Active, complete, solved, point.numberOfObjectsUsed));
        Use();
        point.useObjectAmountExternallyByName("", 5);
        point.inventoryObjectNeededList[0].objectNeededName = "Fuse";
        point.useObjectAmountExternallyByName("Fuse", 5);
        // Three uses took three of the five fuses. Units reported from outside leave the bag
        // alone, and five at once finish one round, not several.
        Assert.Equal(("Fuse 2", 2, 2), (owner.Slots, complete, solved));
    }

    [Fact]
    public void A_driver_fills_the_tank_up_out_of_his_bag_and_keeps_what_finds_no_room()
    {
        useInventoryObject tank = null;
        int fuel = 0;
        tank = Make(useInventoryObjectType.menu, p => p.canBeReUsed = true, ("Coin", 1));
        // The tank closes its own trigger at the third coin, in the middle of taking, and the
        // taking must stop there.
        tank.unlockFunctionCall.AddListener(() => tank.enableOrDisableTrigger(++fuel < 3));
        owner.Pick("Coin", 5);
        owner.Character.Get<playerController>().driving = true;
        for (int i = 0; i < 2; i++)
        {
            // Automatic just for this call, so that the coins go in without a press; then the type
            // is put back.
            tank.setUseInventoryType(useInventoryObjectType.automatic);
            tank.setCharacterDirectly(owner.Character);
            tank.setOriginalUseInventoryType();
            // The second round finds the trigger closed and takes nothing: 5 - 3 = 2 coins both
            // times.
            Assert.Equal((3, "Coin 2", useInventoryObjectType.menu), (fuel, owner.Slots, tank.useInventoryType));
        }
        RunFrame();
        Assert.True(Bag.currentUseInventoryObject == null && tank.currentPlayer == null);
    }

    [Fact]
    public void The_bag_opens_beside_a_place_and_looks_as_usual_afterwards()
    {
        Bag.mainInventoryMenuPanelsSystem = new() { inventoryPanelsInfoList = [new() { Name = "Default" }, new() { Name = "Inventory On Side" }] };
        var point = Make(useInventoryObjectType.inventoryOnSide, p => p.openPlayerInventoryMenu = p.setNewInventoryPanel = true, ("Key", 2));
        owner.Pick("Key", 2);
        Walk(6);
        for (int i = 0; i < 2; i++)
        {
            point.openOrClosePlayerInventoryMenu();
            Assert.Equal((true, "Inventory On Side"), (Bag.inventoryOpened, Bag.mainInventoryMenuPanelsSystem.currentState));
            // a use closes it
            Bag.useInventoryObjectByName("Key", 1);
            // The lock needs two keys, so solved is 0 after the first use and 1 after the second,
            // which is i.
            Assert.Equal((false, "Default", i), (Bag.inventoryOpened, Bag.mainInventoryMenuPanelsSystem.currentState, solved));
        }
    }

    /// <summary>
    /// With 3 coins a price of 2 leaves 1, and a price of 4 is refused with all 3 kept. Endless
    /// supply covers a price of 1 but not 2, and coins in the bag still go first. An extra of 3
    /// pays a price of 2 by itself.
    /// </summary>
    [Theory]
    [InlineData(3, 0, false, 2, true, 1), InlineData(3, 0, false, 4, false, 3), InlineData(0, 0, true, 1, true, 0), InlineData(0, 0, true, 2, false, 0),
        InlineData(3, 0, true, 1, true, 2), InlineData(0, 3, false, 2, true, 0)]
    public void Somebody_is_asked_for_coins_and_pays_them(int held, int extra, bool endless, int price, bool pays, int left)
    {
        int paid = 0, refused = 0;
        getObjectFromInventorySystem till = new() { inventoryObjectName = "Coin", useInfiniteObjects = endless };
        till.eventOnAmountAvailable.AddListener(() => paid++);
        till.eventOnAmountNotAvailable.AddListener(() => refused++);
        // Without a player the answer is no and neither event fires, or the counts below would be
        // off.
        Assert.False(till.useInventoryObjectAndGetResult(1));
        till.setCurrentPlayer(owner.Character);
        // Taking from nothing must stop at 0, or the extra added next would be swallowed.
        till.addExtraInventoryObjectAmount(-10);
        till.addExtraInventoryObjectAmount(extra);
        if (held > 0) owner.Pick("Coin", held);
        Assert.Equal(pays, till.useInventoryObjectAndGetResult(price));
        // The extra is read back whole: it counts towards the price but isn't used up.
        Assert.Equal((pays ? 1 : 0, pays ? 0 : 1, left, extra), (paid, refused, owner.Held("Coin"), till.extraInventoryObjectAmount));
    }

    [Fact]
    public void A_gift_is_given_once_and_a_list_of_gifts_as_far_as_it_lacks()
    {
        int stored = 0;
        getInventoryObjectSystem giver = new() { objectAmount = 2, disableGetObjectAfterObtained = true, useEventIfObjectStored = true };
        giver.eventIfObjectStored.AddListener(() => stored++);
        Add(new SceneObject("Giver") { giver });
        // Keeps the giver from finding the player itself, so that the first call meets the case of
        // none.
        giver.searchPlayerByTagIfNotAssigned = false;
        giver.giveObjectToPlayer();
        // Both failed calls must not count as the one gift allowed, since the coins are still
        // given below.
        AssertLogged("Make sure to configure a player");
        giver.getCurrentPlayer(owner.Character);
        giver.giveObjectToPlayer();
        AssertLogged("Make sure to configure an inventory object name");
        giver.inventoryObjectName = "Coin";
        giver.giveObjectToPlayer();
        // The second call gives nothing, so there are 2 coins and not 4.
        giver.giveObjectToPlayer();
        Assert.Equal(("Coin 2", 1), (owner.Slots, stored));

        giver.disableGetObjectAfterObtained = false;
        giver.giveInventoryObjectList = true;
        // Coins are only filled up to 5: he has 2, so 3 are added.
        giver.inventoryElementInfoList = [new() { Name = "Coin", inventoryObjectAmount = 5, onlyRefillCertainAmountOfInventoryObjectAmount = true },
            new() { Name = "Key", inventoryObjectAmount = 1 }];
        giver.giveObjectToPlayer();
        giver.removeCurrentPlayer(owner.Character);
        // Nobody is there to receive any more, so the bag stays as it is.
        giver.giveObjectToPlayer();
        Assert.Equal("Coin 5, Key 1", owner.Slots);
    }
}
