/*
 * Plays long rows of random inventory moves and adds up after each one where everything is, so
 * that a unit lost or doubled shows at the move that did it. One test covers plain things, one
 * guns with their rounds, and one melee weapons. Each seeds Chance, builds a Belongings with its
 * own kinds of item, then loops: roll a move, make it through the bag or the systems around it,
 * and compare the sums with a ledger kept in local variables. A case that takes something out of
 * the counted places, or wears it, must write that into the ledger itself, or the sums fail.
 */
namespace HollowHunt.Tests;

/// <summary>Nothing is lost and nothing is made, whatever is done with one's things.</summary>
public partial class ConservationTests : SceneTest
{
    /// <summary>
    /// The kinds of the first test. Its moves, its ledger and its sums run over this list, so a
    /// kind that is only added to the bag's items would go uncounted. The melee test hides it
    /// behind a local of the same name.
    /// </summary>
    static readonly string[] names = ["Bandage", "Arrow", "Cartridges", "Stone", "Dust"];

    /// <summary>
    /// Seed 1 plays with an ordinary bag, and the others switch on one thing each: endless slots,
    /// endless amounts per slot, or a weight limit.
    /// </summary>
    [Theory]
    [InlineData(1, false, false, false), InlineData(2, true, false, false), InlineData(3, false, true, false), InlineData(4, false, false, true)]
    public void Thousands_of_random_moves_keep_every_unit(int seed, bool infiniteSlots, bool infiniteAmounts, bool isWeighed)
    {
        // The same seed gives the same rolls, so the move number in a failure message can be
        // reached again.
        Chance.Seed(seed);
        inventoryWeightManager weight = new() { inventoryWeightLimit = 60 };
        Belongings world = new(
            bag =>
            {
                (bag.infiniteSlots, bag.infiniteAmountPerSlot) = (infiniteSlots, infiniteAmounts);
                (bag.checkWeightLimitToPickObjects, bag.mainInventoryWeightManager) = (isWeighed, weight);
                // The seed decides this as well: seeds 2 and 4 combine at the drop, 1 and 3 do
                // not.
                bag.combineElementsAtDrop = seed % 2 == 0;
                // Bag and weight manager need each other. The bag only exists inside this
                // callback, so the link back is made here.
                weight.mainInventoryManager = bag;
            },
            [weight, new Body { IsKinematic = true }, new CapsuleCollider()],
            new inventoryInfo { Name = "Bandage", canBeUsed = true, weight = 1, canBeDropped = true },
            new inventoryInfo { Name = "Arrow", canBeUsed = true, weight = .3f, setMaximumAmountPerSlot = true, maximumAmountPerSlot = 5 },
            new inventoryInfo { Name = "Cartridges", canBeUsed = true, weight = 10, amountPerUnit = 25, storeTotalAmountPerUnit = true },
            new inventoryInfo { Name = "Stone", canBeUsed = true, weight = 7, setMaximumAmountPerSlot = true, maximumAmountPerSlot = 1 },
            new inventoryInfo { Name = "Dust", canBeUsed = true, amountPerUnit = 3 });
        var bag = world.Bag;
        inventoryInfo bandage = bag.getInventoryInfoByName("Bandage"), arrow = bag.getInventoryInfoByName("Arrow");
        // A bandage and an arrow together make a stone. Both are marked as combinable, but the
        // partner and the result stand on the bandage, which case 10 therefore selects first.
        bandage.canBeCombined = arrow.canBeCombined = true;
        bandage.objectToCombine = arrow.inventoryGameObject;
        bandage.combinedObject = world.List.getInventoryMeshByName("Stone");
        // No other kind gets this flag here, and case 11 counts on that.
        bandage.canBeDiscarded = true;
        int combined = 0;
        // The bag starts empty, so the ledger begins with all 40 units of every kind. It is a
        // copy: `store` changes with the moves while `all` stays as the measure.
        Dictionary<string, int> all = names.ToDictionary(n => n, _ => 40), store = new(all);
        List<pickUpObject> ground = [];

        for (int move = 0; move < 4000; move++)
        {
            string name = names[Chance.Range(0, names.Length)];
            // The ranges reach past what is valid on purpose. Amounts run from -1 to 13, and slots
            // from -1 to one past the last, so refusals are played as often as they are rolled and
            // must leave the sums alone.
            int amount = Chance.Range(-1, 14), slot = Chance.Range(-1, bag.inventoryList.Count + 1);
            bag.setTotalAmountWhenDropObject = Chance.Share < .5f;
            // Most cases carry a condition. If it does not hold, no case runs and the move does
            // nothing, but the sums are still checked.
            switch (Chance.Range(0, 12))
            {
                case 0:
                    // No more can be picked than the ledger has left; with 3 in store, a roll of 9
                    // becomes 3. Rolls of 0 and -1 pass through unchanged.
                    amount = Math.Min(amount, store[name]);
                    // The forecast has to be asked for before the pick, as the pick changes the
                    // room there is.
                    bool fits = !isWeighed && amount > 0 && bag.checkIfObjectCanBeStored(world.List.getInventoryMeshByName(name), amount);
                    int taken = world.Pick(name, amount);
                    store[name] -= taken;
                    // The forecast must be exact both ways: true if the whole amount went in,
                    // false if even one unit stayed out. With a weight limit, or an amount below
                    // one, no forecast is made and none is compared.
                    Assert.True(isWeighed || amount < 1 || fits == (taken == amount), $"{name} {amount}: {fits}, {taken}");
                    break;
                case 1:
                    // The answer is taken at its word. True must mean that the full amount has
                    // left the bag, and false that nothing has, or the sum below is off.
                    if (bag.removeObjectAmountFromInventoryByName(name, amount)) store[name] += amount;
                    break;
                // The name is read before the move, because the slot may hold something else, or
                // nothing, afterwards. An index out of range has to give null here, which skips
                // the case.
                case 2 when bag.getInventoryInfoByIndex(slot) is { Name: var given }:
                    if (bag.moveObjectToBank(slot, amount)) store[given] += amount;
                    break;
                case 3 when bag.getInventoryInfoByIndex(slot) is { amount: > 0 } chosen:
                    bag.setCurrentInventoryObject(chosen);
                    // This may be more than the slot holds, or zero or less. The ledger is not
                    // touched: whatever leaves the bag must turn up as a pickup.
                    bag.numberOfObjectsToUse = amount;
                    bag.dropCurrentObject(true);
                    // A drop may leave several pickups. Those already known are left out, since
                    // one listed twice would be counted twice.
                    ground.AddRange(Scenes.FindAll<pickUpObject>().Except(ground));
                    break;
                case 4 when ground.Count > 0:
                    var pickup = ground[Chance.Range(0, ground.Count)];
                    pickup.takeWithTrigger = false;
                    pickup.getComponents();
                    pickup.setCurrentUser(world.Character);
                    // Sets the flag and branches on it in one go, so that both ways of taking a
                    // thing are played on the same pickup.
                    if (pickup.takeWithTrigger = Chance.Share < .5f) pickup.mainPickupType.takePickupByTrigger();
                    else pickup.pickObjectByButton();
                    // What found no room stays in the pickup, which remains in the list with its
                    // smaller amount. If 2 of 5 fit, 3 still lie there.
                    if (pickup.amount > 0) break;

                    ground.Remove(pickup);
                    // Destroyed at once and not at the end of a frame, since later moves search
                    // the scene again, often with no frame in between, and would find the empty
                    // pickup as a new one.
                    pickup.SceneObject.DestroyNow();
                    break;
                // The size of a slot changes from 1 to 11 while things lie in the bag, so slots
                // can suddenly hold more than they may. One more slot is added if this case falls
                // on a multiple of 500.
                case 5:
                    (bag.amountPerSlot, bag.inventorySlotAmount) = (Chance.Range(1, 12), bag.inventorySlotAmount + (move % 500 == 0 ? 1 : 0));
                    break;
                // Frames are rare here, so the sums must hold straight after a call, without
                // waiting for an update.
                case 6 when move % 50 == 0:
                    RunFrame();
                    break;
                case 7:
                    useInventoryObject.inventoryObjectNeededInfo need = new()
                    {
                        useObjectNeededName = true, objectNeededName = name, amountNeeded = Chance.Range(1, 9)
                    };
                    useInventoryObject place = new()
                    {
                        useInventoryType = (useInventoryObject.useInventoryObjectType)Chance.Range(0, 3), inventoryObjectNeededList = [need]
                    };
                    Add(new SceneObject("Place") { place });
                    // In about three rolls of ten, a pickup of the right kind is put into the
                    // place from the ground, if one lies there. Otherwise the character uses the
                    // thing out of the bag.
                    if (Chance.Share < .3f && ground.Find(p => p.inventoryObjectManager.inventoryObjectInfo.Name == name) is { } thrown)
                    {
                        place.setCurrentPlayer(world.Character);
                        place.TakeIn(thrown);
                        // The place may take a part of the pickup. It leaves the list only when
                        // nothing is left of it.
                        if (thrown.amount < 1)
                        {
                            ground.Remove(thrown);
                            thrown.SceneObject.DestroyNow();
                        }
                    }
                    else
                    {
                        place.setCharacterDirectly(world.Character);
                        // The rolled amount may be 0 or -1, so at least one is used.
                        bag.useInventoryObjectByName(name, Math.Max(1, amount));
                    }
                    // What the place has used goes back to the ledger. Dust counts there in parts,
                    // three to a unit: 6 used give back 2 units. Cartridges have parts too, but
                    // are stored by their total, so they are not divided.
                    store[name] += need.amountOfObjectsUsed / (name == "Dust" ? 3 : 1);
                    place.SceneObject.DestroyNow();
                    break;
                case 8:
                    getObjectFromInventorySystem till = new() { inventoryObjectName = name, mainInventoryManager = bag };
                    // The amount is checked first, so the till is not asked for zero or less.
                    if (amount > 0 && till.useInventoryObjectAndGetResult(amount)) store[name] += amount;
                    break;
                // What is given comes out of the ledger, so it must hold that much.
                case 9 when amount > 0 && amount <= store[name]:
                    getInventoryObjectSystem giver = new() { inventoryObjectName = name, objectAmount = amount, currentPlayer = world.Character };
                    Add(new SceneObject("Giver") { giver });
                    int had = world.Held(name);
                    giver.giveObjectToPlayer();
                    var beside = Scenes.FindAll<pickUpObject>().Except(ground).ToList();
                    // The giver may put into the bag what fits and lay the rest beside it. If 8
                    // are given and the bag goes from 10 to 15, with 3 on the ground, the ledger
                    // loses 5 + 3 = 8.
                    store[name] -= world.Held(name) - had + beside.Sum(p => p.amount);
                    ground.AddRange(beside);
                    giver.SceneObject.DestroyNow();
                    break;
                // Both parts must be in the bag, or there is nothing to combine.
                case 10 when bag.getPlayerInventoryInfoByName("Bandage") is { } first && bag.getPlayerInventoryInfoByName("Arrow") is { } second:
                    (int Bandages, int Arrows, int Stones) Have() => (world.Held("Bandage"), world.Held("Arrow"), world.Held("Stone"));
                    var before = Have();
                    bag.setObjectInfo(first);
                    bag.setCombiningObjectsState(true);
                    bag.setObjectInfo(second);
                    // Nothing changed, so the combination was refused, which is allowed. Anything
                    // else must be exactly one of each part for one stone.
                    if (Have() == before) break;

                    Assert.Equal((before.Bandages - 1, before.Arrows - 1, before.Stones + 1), Have());
                    combined++;
                    // Combining does change the numbers, so the ledger balances it: the two used
                    // parts count as returned, and the new stone as handed out. The sum of each
                    // kind stays at 40.
                    store["Bandage"]++;
                    store["Arrow"]++;
                    store["Stone"]--;
                    break;
                case 11 when bag.getInventoryInfoByIndex(slot) is { amount: > 0 } unwanted:
                    // Only bandages may be thrown away, and then the whole slot goes. For any
                    // other kind the ledger expects no change, so a discard that worked on it
                    // would show below. The amount is read before the call empties it.
                    int units = unwanted.Name == "Bandage" ? unwanted.amount : 0;
                    bag.setCurrentInventoryObject(unwanted);
                    bag.discardCurrentObject();
                    store["Bandage"] += units;
                    break;
            }

            foreach (string n in names)
            {
                // Every unit is in one of three places: the ledger, the bag or a pickup on the
                // ground.
                int there = store[n] + world.Held(n) + ground.Sum(p => p.inventoryObjectManager.inventoryObjectInfo.Name == n ? p.amount : 0);
                Assert.True(all[n] == there, $"{n}: {there} instead of {all[n]} after move {move}");
            }
        }
        // Combining needs both parts and the right roll. This makes sure that it happened at least
        // ten times, so that its check above was not passed by never being reached.
        Assert.True(combined > 9);
    }

    /// <summary>The rifle is loaded out of the bag; the others have their own rounds besides the magazine. Each one is as worn as it was.</summary>
    [Theory, InlineData(1, false), InlineData(2, true)]
    public void Weapons_and_rounds_are_kept_whoever_picks_equips_fires_and_drops_them(int seed, bool hasPockets)
    {
        Chance.Seed(seed);
        // A quarter is exact in binary, and so are its sums with whole numbers of this size. That
        // is why wear can be compared with == below; a step of .1 would gather rounding errors.
        const float sound = 100, wearing = .25f;
        string[] guns = ["Pistol", "Revolver", "Rifle"];
        // Wear is summed by kind and not by piece, as three guns share a name.
        var worn = guns.ToDictionary(name => name, _ => 0f);
        playerWeaponsManager weapons = new()
        {
            weaponsModeActive = true, useQuickDrawWeapon = true, weaponsSlotsAmount = 5, canDropWeapons = true, storePickedWeaponsOnInventory = true,
            drawWeaponWhenPicked = true, checkDurabilityOnObjectEnabled = true,
        };
        Belongings world = new(
            bag =>
            {
                // Nine guns at one to a slot cannot all lie in seven slots, so picking and
                // unequipping also meet a full bag.
                bag.inventorySlotAmount = 7;
                bag.weaponsManager = weapons;
                bag.storePickedWeaponsOnInventory = bag.equipWeaponsWhenPicked = true;
            },
            [weapons, new Body { IsKinematic = true }, new CapsuleCollider()],
            [new inventoryInfo { Name = "Rifle Ammo", canBeDropped = true }, .. guns.Select(name => new inventoryInfo
            {
                Name = name, isWeapon = true, canBeEquiped = true, canBeDropped = true, setMaximumAmountPerSlot = true, maximumAmountPerSlot = 1,
                useDurability = true, inventoryObjectPrefab = Gun(name),
            })]);
        world.Connect(weapons);
        // The rifle draws on the Rifle Ammo in the bag, while the other two keep a reserve of
        // their own. The count of rounds below depends on this difference.
        weaponInfo[] settings = [.. guns.Select((name, i) => world.Hang(weapons, new()
        {
            Name = name, numberKey = i + 1, clipSize = 5, startWithEmptyClip = true, ammoName = name + " Ammo", useRemainAmmoFromInventory = name == "Rifle"
        }, sound).weaponSettings)];
        // The first two guns share one pocket, so they must not both be carried. The loop checks
        // this for the pistol and the revolver.
        if (hasPockets) weapons.weaponPocketList =
        [
            new() { weaponOnPocketList = [new() { weaponList = [.. weapons.weaponsList.Take(2).Select(weapon => weapon.SceneObject)] }] }
        ];
        RunFrame();

        // Every gun brings 4 rounds along, so there are 3 * 3 * 4 + 30 = 66 in all. Being
        // constants, these can also be used in the static function Gun.
        const int each = 3, load = 4, rifleRounds = 30;
        int fired = 0;
        foreach (string name in guns)
            for (int i = 0; i < each; i++) world.List.spawnInventoryObjectByName(name, 1, default, Quaternion.Identity);
        world.Pick("Rifle Ammo", rifleRounds);
        RunFrame();
        for (int move = 0; move < 1500; move++)
        {
            string name = guns[Chance.Range(0, guns.Length)];
            var gun = weapons.getWeaponSystemByName(name);
            var ground = Scenes.FindAll<pickUpObject>();
            switch (Chance.Range(0, 9))
            {
                case 0 or 1 when ground.Count > 0:
                    var pickup = Chance.Pick(ground);
                    pickup.setCurrentUser(world.Character);
                    pickup.pickObjectByButton();
                    break;
                case 2:
                    world.Bag.equipObjectByName(name);
                    break;
                case 3 when world.Bag.inventoryList.Find(slot => slot.isEquipped && slot.Name == name) is { } held:
                    world.Bag.setCurrentInventoryObject(held);
                    world.Bag.unEquipCurrentObject();
                    break;
                case 4:
                    weapons.dropWeapon();
                    break;
                // The slot found may be that of an equipped gun, so this also drops guns straight
                // from the hand.
                case 5 when world.Bag.inventoryList.Find(slot => slot.amount > 0 && slot.Name == name) is { } thing:
                    world.Bag.setCurrentInventoryObject(thing);
                    world.Bag.dropAllUnitsObjectAtOnce();
                    break;
                // Each shot uses up a round and wears the gun by a quarter. With 66 rounds that
                // makes at most 16.5, so no gun comes near to breaking.
                case 6 when weapons.checkIfWeaponIsAvailable(name) && gun.getProjectilesInMagazine() > 0:
                    gun.useAmmo(1);
                    fired++;
                    gun.mainDurabilityInfo.addOrRemoveDurabilityAmountToObjectByName(-wearing, false);
                    worn[name] += wearing;
                    break;
                case 7 when weapons.checkIfWeaponIsAvailable(name):
                    // The rifle's reserve is taken from the bag again before loading, since rounds
                    // may have come or gone since the last time.
                    weapons.setWeaponRemainAmmoFromInventory(gun);
                    gun.reloadSingleProjectile();
                    break;
                case 8 when weapons.checkIfWeaponIsAvailable(name):
                    // The magazine is widened to 8, filled as far as the rounds last, and set back
                    // to its old size. Rounds that are then too many must still be found in the
                    // count.
                    gun.setMagazineSize(8);
                    weapons.setWeaponRemainAmmoFromInventory(gun);
                    for (int i = 0; i < 8; i++) gun.reloadSingleProjectile();
                    gun.setOriginalMagazineSize();
                    break;
            }
            RunFrame();

            // Searched again, because the move has added or removed pickups since the first
            // search.
            ground = Scenes.FindAll<pickUpObject>();
            foreach (string n in guns)
            {
                int there = world.Held(n) + ground.Sum(p => p.getPickupObjectName() == n ? p.amount : 0);
                Assert.True(there == each, $"{n}: {there} instead of {each} after move {move}");
                // Bag and weapons manager each keep their own record of what is equipped, and the
                // two must agree both ways.
                Assert.Equal(weapons.checkIfWeaponIsAvailable(n), world.Bag.checkIfInventoryObjectEquipped(n));
                // While a gun is equipped, the weapon itself knows its state; otherwise the slot
                // does, or the pickup on the ground. Reading the slot of an equipped gun would
                // miss the wear of the latest shots.
                float wear = world.Bag.inventoryList.Sum(s => s.Name != n ? 0
                    : sound - (s.isEquipped ? weapons.getDurabilityAmountStateOnObjectByName(n) : s.durabilityAmount))
                    + ground.Sum(p => p.getPickupObjectName() == n && p.useDurability ? sound - p.durabilityAmount : 0);
                Assert.True(wear == worn[n], $"{n}: wear of {wear} instead of {worn[n]} after move {move}");
            }
            // The count takes clipSize as the rounds now in the magazine. The rifle's reserve is
            // left out, since it stands for the rounds in the bag and would count them twice. A
            // gun on the ground may carry a negative amount, which counts as none.
            int rounds = fired + settings.Sum(s => s.clipSize + (s.useRemainAmmoFromInventory ? 0 : s.remainAmmo)) + world.Held("Rifle Ammo")
                + ground.Sum(p => p.getPickupObjectName() == "Rifle Ammo" ? p.amount : Math.Max(0, p.Get<weaponOnInventory>().remainingAmmo));
            Assert.True(rounds == guns.Length * each * load + rifleRounds, $"{rounds} rounds after move {move}");
            Assert.False(hasPockets && weapons.checkIfWeaponIsAvailable("Pistol") && weapons.checkIfWeaponIsAvailable("Revolver"));
            // If he is using weapons, the current one must be his, unless he is just changing it.
            Assert.True(!weapons.isUsingWeapons() || weapons.currentIKWeapon.weaponEnabled || weapons.changingWeapon,
                $"holds what he hasn't after move {move}");
        }

        static SceneObject Gun(string name)
        {
            weaponPickup kind = new() { weaponName = name, storePickupOnInventory = true };
            inventoryObject bearer = new() { inventoryObjectInfo = new() { Name = name } };
            // The two parts point at each other, so the second is made after the first and then
            // tied to it.
            bearer.mainObjectOnInventory = new weaponOnInventory { mainInventoryObject = bearer, mainWeaponPickup = kind, remainingAmmo = load };
            return new("Gun")
            {
                bearer, bearer.mainObjectOnInventory, kind, new pickUpObject { takeWithTrigger = false, pickUpOption = pickUpObject.pickUpMode.button }
            };
        }
    }

    /// <summary>Some are taken up by hand, some out of the bag, and some are thrown and stay where they stick. Each is as worn as it was.</summary>
    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Melee_weapons_are_kept_whoever_picks_equips_draws_throws_and_drops_them(int seed)
    {
        Chance.Seed(seed);
        const float sound = 100, wearing = .25f;
        string[] names = ["Axe", "Sword", "Club"];
        var worn = names.ToDictionary(name => name, _ => 0f);
        Blades blades = new(names);
        // Again there is less room than there are pieces, six slots for nine. With seed 2, picked
        // weapons are not equipped of themselves.
        Belongings world = new(bag => (bag.inventorySlotAmount, bag.equipWeaponsWhenPicked) = (6, seed != 2), blades.Parts,
            [.. names.Select(name => new inventoryInfo
            {
                Name = name, isWeapon = true, isMeleeWeapon = true, canBeEquiped = true, canBeDropped = true, setMaximumAmountPerSlot = true,
                maximumAmountPerSlot = 1, useDurability = true, durabilityAmount = sound, maxDurabilityAmount = sound, inventoryObjectPrefab = Lying(name),
            })]);
        blades.Connect(world.Bag);
        world.Character.Get<playerController>().Enabled = false;
        var carries = blades.Carries;
        var fights = blades.Fights;
        var hands = blades.Hands;

        const int each = 3;
        int held = 0;
        foreach (string name in names)
            for (int i = 0; i < each; i++) world.List.spawnInventoryObjectByName(name, 1, default, Quaternion.Identity);
        for (int move = 0; move < 1500; move++)
        {
            string name = names[Chance.Range(0, names.Length)];
            var ground = Scenes.FindAll<pickUpObject>();
            // Taken before the move, so that case 7 chooses among weapons that are not in the hand
            // now.
            var free = Free();
            int did = Chance.Range(0, 11);
            switch (did)
            {
                case 0 or 1 when ground.Count > 0:
                    var pickup = Chance.Pick(ground);
                    pickup.setCurrentUser(world.Character);
                    pickup.pickObjectByButton();
                    break;
                case 2:
                    world.Bag.equipObjectByName(name);
                    break;
                case 3 when world.Bag.inventoryList.Find(slot => slot.isEquipped && slot.Name == name) is { } equipped:
                    world.Bag.setCurrentInventoryObject(equipped);
                    world.Bag.unEquipCurrentObject();
                    break;
                case 4 when world.Bag.inventoryList.Find(slot => slot.amount > 0 && slot.Name == name) is { } thing:
                    world.Bag.setCurrentInventoryObject(thing);
                    world.Bag.dropAllUnitsObjectAtOnce();
                    break;
                case 5:
                    fights.dropMeleeWeaponsExternally();
                    break;
                case 6 when fights.currentMeleeWeapon != null:
                    // The mark has to be set before the drop, which then treats the weapon as
                    // thrown.
                    fights.currentMeleeWeapon.objectThrown = true;
                    fights.dropMeleeWeaponsExternally();
                    break;
                case 7 when free.Count > 0:
                    // The hand takes the weapon directly, past the bag. This is how a weapon can
                    // come to be carried without a slot.
                    hands.grabPhysicalObjectExternally(Chance.Pick(free).SceneObject);
                    break;
                case 8:
                    carries.inputDrawOrKeepMeleeWeapon();
                    break;
                case 9:
                    carries.checkWeaponToSelectOnQuickAccessSlots(name);
                    break;
                // A blade is worn only while more than a quarter is left, so this step never
                // brings it to zero.
                case 10 when fights.currentMeleeWeapon is { } blade && blade.getDurabilityAmount() > wearing:
                    fights.currentMeleeWeapon.mainDurabilityInfo.addOrRemoveDurabilityAmountToObjectByName(-wearing, false);
                    worn[fights.currentMeleeWeapon.weaponName] += wearing;
                    break;
            }
            // what the hand has just taken is firm in it
            Run(.25f);

            (ground, free) = (Scenes.FindAll<pickUpObject>(), Free());
            foreach (string n in names)
            {
                var lying = free.FindAll(weapon => weapon.weaponName == n);
                // there was no room for it in the bag
                var alone = carries.checkIfCarryingWeaponByName(n) && !world.Bag.checkIfInventoryObjectEquipped(n)
                    ? (grabPhysicalObjectMeleeAttackSystem)carries.getWeaponGrabbedByName(n) : null;
                // A melee weapon can be in four places: the bag, a pickup, lying free, or carried
                // without the bag knowing of it. The last adds one at most.
                int there = world.Held(n) + ground.Sum(p => p.getPickupObjectName() == n ? p.amount : 0) + lying.Count + (alone != null ? 1 : 0);
                Assert.True(there == each, $"{n}: {there} instead of {each} after move {move} ({did})");
                // This holds one way only, unlike with the guns: what the bag calls equipped must
                // be carried, but a weapon taken by hand may be carried without being equipped in
                // the bag.
                Assert.True(carries.checkIfCarryingWeaponByName(n) || !world.Bag.checkIfInventoryObjectEquipped(n),
                    $"{n} is equipped, but nobody has it after move {move} ({did})");
                // The same four places again, each with its own record of the state. The carrier
                // answers for an equipped weapon, the weapon itself for one that lies free or is
                // carried alone.
                float wear = world.Bag.inventoryList.Sum(s => s.Name != n ? 0
                    : sound - (s.isEquipped ? carries.getDurabilityAmountStateOnObjectByName(n) : s.durabilityAmount))
                    + ground.Sum(p => p.getPickupObjectName() == n && p.useDurability ? sound - p.durabilityAmount : 0)
                    + lying.Sum(weapon => sound - weapon.getDurabilityAmount()) + (alone == null ? 0 : sound - alone.getDurabilityAmount());
                Assert.True(wear == worn[n], $"{n}: wear of {wear} instead of {worn[n]} after move {move} ({did})");
            }
            // The hand and the carrier must name the same weapon, or both none.
            Assert.Equal(hands.objectHeld?.Name ?? "", carries.getCurrentWeaponName());
            if (hands.objectHeld != null) held++;
        }
        // Of 1500 moves, the hand must be full after some and empty after others. Outside these
        // bounds the rolls would hardly have tried one of the two.
        Assert.InRange(held, 300, 1400);

        // weapons that nobody has
        List<grabPhysicalObjectMeleeAttackSystem> Free() =>
            Scenes.FindAll<grabPhysicalObjectMeleeAttackSystem>().FindAll(weapon => weapon.SceneObject != hands.objectHeld);

        static SceneObject Lying(string name)
        {
            inventoryObject bearer = new() { inventoryObjectInfo = new() { Name = name } };
            bearer.mainObjectOnInventory = new meleeWeaponOnInventory { mainInventoryObject = bearer };
            return new("Weapon")
            {
                bearer, bearer.mainObjectOnInventory, new meleeWeaponPickup { weaponName = name, storePickupOnInventory = true },
                new pickUpObject { takeWithTrigger = false, pickUpOption = pickUpObject.pickUpMode.button }
            };
        }
    }
}
