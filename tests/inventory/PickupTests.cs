/*
 * Tests how things in the world reach a character, by touch or by button, and what remains when he
 * can't use them all. The constructor makes one character with health, a purse, a bag and a panel
 * for messages; Lay puts a thing into the world, Press takes it for somebody, and Told and IsGone
 * read the outcome. Further tests cover things dropped by what breaks, the stacking of messages,
 * icons over things nearby and the filling in of templates.
 */
namespace HollowHunt.Tests;

/// <summary>Things that lie in the world, and who gets them.</summary>
public class PickupTests : SceneTest
{
    readonly health life = new() { maxHealthAmount = 100 };
    readonly currencySystem purse = new();
    /// <summary>
    /// Each message stays for a second and stands 20 above the one before; the tests on lines count
    /// on both numbers.
    /// </summary>
    readonly pickUpsScreenInfo lines = new()
    {
        pickUpScreenInfoEnabled = true, durationTimerPerText = 1, verticalDistance = 20, originalText = new("Text") { new Pane(), new Label() }
    };
    readonly SceneObject panel = new("Panel") { Pane.Fill() };
    readonly Belongings owner;

    public PickupTests()
    {
        lines.pickupsInfoParent = panel.Transform;
        Add(new("Screen") { new Canvas(), panel });
        owner = new(null, [life, purse, lines, new Body { IsKinematic = true }, new CapsuleCollider()], new inventoryInfo { Name = "Apple" },
            new inventoryInfo { Name = "Cartridges", storeTotalAmountPerUnit = true, amountPerUnit = 10 });
        // The hub exists only once the owner has been built, so purse and messages are connected
        // to it afterwards.
        var hub = owner.Character.Get<playerComponentsManager>();
        (hub.mainCurrencySystem, hub.mainPickUpsScreenInfo) = (purse, lines);
    }

    /// <summary>
    /// The messages now on the panel, in the order of its children, which is also that of their
    /// arrival.
    /// </summary>
    string Told => string.Join(", ", panel.GetAllBelow<Label>().Select(l => l.Text));

    /// <summary>
    /// Puts a pickup at a place and runs a frame, so that its parts have started before a test uses
    /// it. With a thing given it goes to the bag, as a copy of its info made for this pickup;
    /// without one the kind decides what happens.
    /// </summary>
    static pickUpObject Lay(Vector3 at, pickupType kind, int amount, bool byTouch, inventoryInfo thing = null)
    {
        pickUpObject pickup = new() { amount = amount, takeWithTrigger = byTouch, staticPickUp = true, usableByCharacters = true };
        // Without a custom text the pickup uses its standard message, such as "Apple x 3", which
        // Told is compared with.
        kind.useCustomPickupMessage = false;
        kind.storePickupOnInventory = thing is not null;
        SceneObject whole = new("Thing") { Position = at, Parts = [pickup, kind, new Body(), new SphereCollider { IsTrigger = true }] };
        if (thing is not null) whole.Add(new inventoryObject { inventoryObjectInfo = new(thing) });
        Add(whole);
        RunFrame();
        return pickup;
    }

    /// <summary>
    /// Removal takes effect with a frame, so one is run first; the comparison with null then holds
    /// for a destroyed pickup even though the variable still refers to it. Asking therefore moves
    /// the time on.
    /// </summary>
    static bool IsGone(pickUpObject pickup)
    {
        RunFrame();
        return pickup == null;
    }

    /// <summary>
    /// Names the taker first, since the pickup gives itself to its current user. No frame passes
    /// here, so two calls in a row happen at the same moment. Without a name it is the owner who
    /// takes it.
    /// </summary>
    void Press(pickUpObject pickup, SceneObject who = null)
    {
        pickup.setCurrentUser(who ?? owner.Character);
        pickup.pickObjectByButton();
    }

    /// <summary>The number is that of the cases in which a thing stays away.</summary>
    [Theory]
    [InlineData(0, false, 20)]
    [InlineData(100, false, 0)]
    [InlineData(100, true, 20)]
    public void What_breaks_gives_its_things_away_or_keeps_them(float probability, bool always, int dropped)
    {
        // The jar gets what it drops from this manager's list, so the manager has to be in the
        // scene before the jar.
        Add(new("Kinds")
        {
            new pickUpManager { mainPickUpList = [new() { pickUpTypeList = [new() { pickUpObject = new("Coin") { new pickUpObject() } }] }] }
        });
        // The probability works against dropping: at 0 the twenty entries all fall, at 100 none
        // does, and at 100 they fall again if they ignore it.
        dropPickUpSystem holds = new()
        {
            useGeneralProbabilityDropObjects = true, generalProbabilityDropObjects = probability, randomContent = true,
            dropPickUpList =
            [
                new()
                {
                    // Twenty entries of one object each, so that the number of fallen coins is
                    // that of the entries let through.
                    dropPickUpTypeList = [.. Enumerable.Range(0, 20).Select(_ => new dropPickUpSystem.dropPickUpTypeElementInfo
                    {
                        amountLimits = Vector2.One, quantityLimits = new(2, 4), ignoreProbabilityDropObjects = always
                    })]
                }
            ],
        };
        Add(new("Jar") { holds });
        holds.createDropPickUpObjects();
        var fallen = Scenes.FindAll<pickUpObject>();
        Assert.Equal(dropped, fallen.Count);
        // The upper limit of 4 is left out of the draw, so a coin is worth 2 or 3.
        Assert.All(fallen, coin => Assert.InRange(coin.amount, 2, 3));
    }

    [Fact]
    public void What_is_touched_flies_to_whoever_touched_it_and_is_his()
    {
        List<SceneObject> takers = [];
        var apples = Lay(new(6, 0, 0), new inventoryPickup(), 3, true, owner.List.getInventoryInfoFromName("Apple"));
        apples.sendPickupFinder = true;
        apples.sendPickupFinderEvent.AddListener(takers.Add);
        // Time passes with the owner out of reach, to show that nothing is taken from afar.
        Run(.2f);
        Assert.Equal("", owner.Slots);

        owner.Character.Transform.Position = new(3.2f, 0, 0);
        // He stands at 3.2 and the apples at 6, which is 2.8 apart and so within the new radius of
        // 3.
        apples.mainSphereCollider.Radius = 3;
        RunUntil(() => apples.touched, 1);
        // The button is pressed while the apples are already on their way. They must still arrive
        // once: 3 in the bag, one message and one taker.
        apples.pickObjectByButton();
        RunUntil(() => apples == null, 1);
        Assert.Equal(("Apple 3", "Apple x 3"), (owner.Slots, Told));
        Assert.Equal([owner.Character], takers);
    }

    /// <summary>
    /// The kit holds 50 and 20 are needed. By button 30 stay in it; by touch it is used up whole
    /// and nothing remains.
    /// </summary>
    [Theory, InlineData(true, 0), InlineData(false, 30)]
    public void Nobody_is_healed_more_than_he_needs(bool byTouch, int left)
    {
        int rests = 0;
        var kit = Lay(new(6, 0, 0), new healthPickup { unableToPickMessage = "Nothing hurts" }, 50, byTouch);
        kit.useEventOnRemainingAmount = true;
        kit.eventOnRemainingAmount.AddListener(() => rests++);
        // At full health nothing may be taken, and the event for a remaining amount mustn't fire
        // either, even though the whole 50 remain.
        Press(kit);
        Assert.Equal((50, 0), (kit.amount, rests));
        Assert.StartsWith("Nothing hurts", Told);

        life.takeHealth(20);
        if (!byTouch) Press(kit);
        else
        {
            // he comes, finds that he needs it by now, and has it
            kit.setCurrentUser(owner.Character);
            // Being named as the user isn't enough for a kit that works by touch; it has to be
            // there still.
            Assert.False(IsGone(kit));
            owner.Character.Transform.Position = new(6, 0, 0);
            Run(.1f);
            // He leaves and returns so that the touch begins anew.
            owner.Character.Transform.Position = new(-9, 0, 0);
            Run(.1f);
            owner.Character.Transform.Position = new(6, 0, 0);
            RunUntil(() => kit == null, 1);
        }
        // The event comes once, and only where something was left over.
        Assert.Equal((100, left == 0, left == 0 ? 0 : 1), (life.healthAmount, IsGone(kit), rests));
        if (left > 0) Assert.Equal(left, kit.amount);
    }

    [Fact]
    public void Two_who_reach_for_it_at_once_don_t_both_get_it()
    {
        currencySystem other = new();
        var friend = KitCharacter.Make("Friend", false, other, new CapsuleCollider());
        Add(friend);
        // The friend's hub must know his purse, or he would get nothing for the wrong reason and
        // the test would prove little.
        friend.GetBelow<playerComponentsManager>().mainCurrencySystem = other;
        var coins = Lay(new(6, 0, 0), new moneyPickup(), 7, false);
        Press(coins);
        // No frame has passed since the first press, so the coins still exist here. That he gets
        // nothing has to come from the pickup remembering that it is taken.
        Press(coins, other.SceneObject);
        Assert.Equal((7, 0, true), (purse.currentMoneyAmount, other.currentMoneyAmount, IsGone(coins)));
    }

    [Fact]
    public void What_is_offered_on_a_ladder_can_be_taken_there()
    {
        var coins = Lay(new(6, 0, 0), new moneyPickup(), 7, false);
        // There is no ladder here: the test only turns his collider into a trigger, and the taking
        // by button has to work all the same.
        owner.Character.Get<Collider>().IsTrigger = true;
        Press(coins);
        Assert.Equal((7, true), (purse.currentMoneyAmount, IsGone(coins)));
    }

    [Fact]
    public void Nothing_comes_into_the_bag_of_somebody_who_was_there_before()
    {
        var stranger = KitCharacter.Make("Stranger", true, new CapsuleCollider());
        Add(stranger);
        var apples = Lay(new(6, 0, 0), new generalPickup(), 3, false, owner.List.getInventoryInfoFromName("Apple"));
        // The owner is named first and then replaced by the stranger in Press. When the stranger
        // takes the apples, they mustn't end up with the earlier user, and all 3 stay where they
        // are.
        apples.setCurrentUser(owner.Character);
        Press(apples, stranger.GetBelow<playerController>().SceneObject);
        Assert.Equal(("", 3, false), (owner.Slots, apples.amount, IsGone(apples)));
    }

    [Fact]
    public void A_box_is_worth_what_it_contains_and_the_rest_stays_in_it()
    {
        // Five boxes of 10 make 50 cartridges. The bag takes four slots of 10, so 40 go in and 10
        // stay. The amount left is then counted in cartridges and no longer in boxes.
        var box = Lay(new(6, 0, 0), new inventoryPickup(), 5, false, owner.List.getInventoryInfoFromName("Cartridges"));
        Press(box);
        Assert.Equal(("Cartridges 10, Cartridges 10, Cartridges 10, Cartridges 10", 10, "Cartridges x 40"), (owner.Slots, box.amount, Told));
        Assert.False(IsGone(box));
    }

    [Fact]
    public void Ammunition_needs_its_weapon()
    {
        // There is room for 5 more rounds, 20 less 15.
        playerWeaponSystem gun = new() { weaponSettings = new() { Name = "Rifle", useAmmoLimit = true, ammoLimit = 20, remainAmmo = 15, auxRemainAmmo = 15 } };
        IKWeaponSystem hold = new() { weaponSystemManager = gun };
        // The weapon is known to the character but not yet enabled, which has to count as not
        // having it.
        playerWeaponsManager weapons = new() { weaponsList = { hold } };
        owner.Character.Add(new SceneObject("Rifle") { gun, hold });
        owner.Character.Get<playerComponentsManager>().mainPlayerWeaponsManager = weapons;
        var rounds = Lay(new(6, 0, 0), new ammoPickup { ammoName = "Rifle" }, 12, false);
        Press(rounds);
        Assert.Equal((12, "You haven't weapons with this ammo type"), (rounds.amount, Told));

        hold.weaponEnabled = true;
        Press(rounds);
        // Of 12 rounds 5 fit, so 7 stay and the weapon is at its limit of 20.
        Assert.Equal((7, 20), (rounds.amount, gun.weaponSettings.remainAmmo));
        // With the weapon full another press changes nothing, and the rest isn't thrown away.
        Press(rounds);
        Assert.Equal((7, false), (rounds.amount, IsGone(rounds)));
    }

    [Fact]
    public void Lines_stand_one_above_the_other_and_the_oldest_goes_first()
    {
        foreach (string line in (string[])["One", "Two", "Three"]) lines.recieveInfo(line);
        // From here on a menu is open, and a line that comes meanwhile is dropped, not kept for
        // later: three heights follow, not four.
        owner.Character.Get<playerController>().playerMenuActive = true;
        lines.mainPlayerController = owner.Character.Get<playerController>();
        lines.recieveInfo("Nobody reads this");
        float[] Heights() => [.. panel.GetAllBelow<Label>().Select(l => l.SceneObject.Get<Pane>().AnchoredPosition.Y)];
        Assert.Equal([0, 20, 40], Heights());
        // After 1.2 seconds one line has gone, not all three, though they came together: their
        // times run one after another. The two that remain move down to 0 and 20.
        Run(1.2f);
        Assert.Equal("Two, Three", Told);
        Assert.Equal([0, 20], Heights());
        Run(2);
        Assert.Equal("", Told);
    }

    [Fact]
    public void An_icon_floats_over_what_is_near_and_in_sight()
    {
        // He is moved out of the way of the line from the camera to the things.
        owner.Character.Transform.Position = new(9, 0, 0);
        Add(new("Eye") { Position = new(0, 1, 0), Parts = [new Camera()] });
        Texture red = new(), grey = new();
        pickUpManager manager = new()
        {
            mainPickUpList =
            {
                new() { pickUpType = "Food", useGeneralIcon = true, generalIcon = grey, pickUpTypeList = { new() { Name = "Apple", pickupIcon = red } } }
            }
        };
        Add(new("Manager") { manager });
        Image picture = new();
        SceneObject icon = new("Icon") { new Pane(), picture, new pickUpIcon { pickUpElementInfo = { pickupIconImage = picture } } };
        List<pickUpObject> food = [];
        // One is 8 ahead of the camera, one 30 ahead and one 8 behind it. Two are written in
        // another case than the list has, and the Pear isn't in the list at all.
        foreach (var (name, z) in new[] { ("APPLE", 8f), ("Pear", 30), ("apple", -8) })
        {
            pickUpObject one = new() { pickupIconGeneralName = "food", pickupIconName = name };
            Add(new(name) { Position = new(0, 1, z), Parts = [one] });
            food.Add(one);
        }
        // The manager and the things have to start before the player's icons are added, so that
        // these find them.
        RunFrame();
        playerPickupIconManager icons = new() { pickupObjectIconParent = panel.Transform, pickUpIconObject = icon, maxDistanceIconEnabled = 20, layer = 1 };
        Add(new("Player") { icons });
        // Runs a moment first, so that every change made by the test has reached the icons before
        // they are read.
        Texture[] Shown()
        {
            Run(.1f);
            return [.. panel.GetAllBelow<pickUpIcon>().Select(i => i.pickUpElementInfo.pickupIconImage.Texture)];
        }
        // The Apple ahead is found despite its capitals. The Pear is beyond 20, and the apple
        // behind the camera is out of sight.
        Assert.Equal([red], Shown());
        icons.maxDistanceIconEnabled = 40;
        // At 40 the Pear is near enough and gets the general icon of its kind, having none of its
        // own.
        Assert.Equal([red, grey], Shown());

        // The wall at 4 stands between the camera and both things, so neither may show.
        var wall = Add(new("Wall") { Position = new(0, 1, 4), Parts = [new BoxCollider { Size = new(4, 4, .2f) }] });
        Assert.Empty(Shown());
        wall.Active = false;
        // A pause can be undone, unlike the removal of the Pear further on, after which its icon
        // stays away.
        food[0].pausePickupIconState();
        Assert.Equal([grey], Shown());
        food[0].resumePickupIconState();
        food[1].removePickupFromLevel();
        Assert.Equal([red], Shown());
        icons.pauseOrResumeShowIcons(true);
        Assert.Empty(Shown());
    }

    [Fact]
    public void A_template_knows_what_its_object_is_called()
    {
        // Builds a template with the pickup and its filling side by side and the named object
        // below them, has the name carried over, and returns the pickup for a look at its fields.
        T Fill<T>(string name, T pickup, inventoryPrefabCreationSystem filling) where T : pickupType
        {
            Add(new SceneObject("Template")
            {
                pickup, filling, new SceneObject("Object") { new inventoryObject { inventoryObjectInfo = new() { Name = name } } }
            });
            filling.createInventoryPrefabObject();
            return pickup;
        }
        // The ammunition belongs to the Pistol, so " Ammo" is cut off the name; the others below
        // keep theirs whole.
        Assert.Equal("Pistol", Fill("Pistol Ammo", new ammoPickup(), new ammoInventoryPrefabCreationSystem()).ammoName);
        Assert.Equal("Pistol", Fill("Pistol", new weaponPickup(), new weaponInventoryPrefabCreationSystem()).weaponName);
        Assert.Equal("Axe", Fill("Axe", new meleeWeaponPickup(), new meleeWeaponInventoryPrefabCreationSystem()).weaponName);
        Assert.Equal("Oil", Fill("Oil", new meleeWeaponConsumablePickup(), new meleeWeaponConsumableInventoryPrefabCreationSystem()).weaponConsumableName);
        Assert.Equal("Shield", Fill("Shield", new meleeShieldPickup(), new meleeShieldInventoryPrefabCreationSystem()).shieldName);
        Assert.Equal("Sight", Fill("Sight", new weaponAttachmentPickup(), new weaponAttachmentInventoryPrefabCreationSystem()).attachmentName);
        Assert.Equal("Cap", Fill("Cap", new armorClothPickup(), new armorClothInventoryPrefabCreationSystem()).objectName);
        var apple = Fill("Apple", new generalPickup(), new consumableInventoryPrefabCreationSystem());
        // The amount stays as a mark in the text, as it isn't known until somebody takes the
        // thing.
        Assert.Equal(("Apple", "Apple x -AMOUNT-", "Apple x -AMOUNT- Stored"),
            (apple.pickupName, apple.objectTakenAsPickupMessage, apple.objectTakenAsInventoryMessage));
    }
}
