/*
 * Holds the table of things that characters can own and turns it into the scene's
 * inventoryListManager. List has Describe make a record of each Good, ties rag and spirit together
 * as a recipe for bandages, and then has Lying build the object that lies about to be picked up.
 * GoTogether takes the way back, from a record to its Good, by name, so names are what holds table
 * and records together. LaidOut has the same manager spawn things by name when the scene begins.
 */
namespace HollowHunt;

/// <summary>What characters can own, and what it is good for.</summary>
static class Goods
{
    /// <param name="Kind">Its category in menus.</param>
    /// <param name="InSlot">As many as lie in one slot.</param>
    sealed record Good(Thing Thing, string Kind, int InSlot)
    {
        /// <summary>How much a unit gives back, of health unless <see cref="Refills"/> says otherwise.</summary>
        public int Heals { get; init; }
        /// <summary>
        /// A function and not an object, so that each good gets a component of its own; Lying calls
        /// it just where Heals isn't 0.
        /// </summary>
        public Func<objectOnInventory> Refills { get; init; } = static () => new healthOnInventory();
        /// <summary>Spread on the weapon in one's hand.</summary>
        public bool IsSpread { get; init; }
        /// <summary>The gun that a box of cartridges is for, and how many are in it.</summary>
        public Firearm For { get; init; }
        public int Rounds { get; init; }
        /// <summary>What is said when there is no need for it.</summary>
        public string NotNow { get; init; } = "Nothing hurts just now.";
        public string Said { get; init; } = "";
        /// <summary>Some places want it.</summary>
        public bool IsWanted { get; init; }
        /// <summary>There is no other, so nothing may take it away for good.</summary>
        public bool IsTheOnlyOne { get; init; }
        /// <summary>What a shop asks for it; it pays half.</summary>
        public int Worth { get; init; } = 2;
        /// <summary>Put on instead of used.</summary>
        public Garment Worn { get; init; }
        /// <summary>Taken into the hands.</summary>
        public Firearm Gun { get; init; }
        /// <summary>To strike with, or to catch blows with.</summary>
        public MeleeArm Blade { get; init; }
        public bool IsMelee => Blade != null;
        public bool IsShield { get; init; }
        /// <summary>Becomes part of a gun that it is combined with.</summary>
        public bool IsFitted { get; init; }
        /// <summary>Carried before the chest, when it is out of the bag.</summary>
        public bool IsCarried { get; init; }

        /// <summary>Shots or blows until it breaks; 0 for what never does.</summary>
        public int Lasts => Gun?.Lasts ?? Blade?.Lasts ?? (IsShield ? MeleeArms.ShieldLasts : 0);

        /// <summary>
        /// Decides on quick slots and use in Describe. Pitch heals nothing and gets in by IsSpread;
        /// a fuse is left out and becomes usable by IsWanted alone.
        /// </summary>
        public bool IsUsedUp => Heals > 0 || IsSpread;
        public bool IsWielded => Gun != null || IsMelee || IsShield;
    }

    /// <summary>
    /// These three have names because List ties them together as a recipe. They have to stand above
    /// the table: static fields are set in the order of the text, and it would otherwise take up
    /// null for them.
    /// </summary>
    static readonly Good
        rag = new(Rag.Thing, "Medicine", 10) { Worth = 3 }, spirit = new(Spirit.Thing, "Medicine", 5) { Worth = 8 },
        bandage = new(Bandage.Thing, "Medicine", 10) { Worth = 14, Heals = 25, Said = "The bleeding stops." };

    /// <summary>
    /// Categories, records and GoTogether all read this table, so a new thing is added here. A name
    /// may occur just once, as Of stops at the first good that bears it. Soup sets Heals besides
    /// its own Refills, since Heals is what makes it usable and lets Lying add the refill.
    /// </summary>
    static readonly Good[] all =
    [
        new(Apple.Thing, "Food", 10) { Worth = 3, Heals = 5, Said = "A little mealy." },
        new(Beans.Thing, "Food", 5) { Worth = 6, Heals = 15, Said = "Cold, and gone in a minute." },
        new(Coffee.Thing, "Food", 3)
        {
            Worth = 9, Heals = 60, Refills = static () => new staminaOnInventory(), Said = "Your legs believe you again.", NotNow = "You are wide awake."
        },
        new(Tonic.Thing, "Medicine", 5)
        {
            Worth = 18, Heals = 40, Refills = static () => new energyOnInventory(), Said = "Your fingertips hum.", NotNow = "Your hands hum already."
        },
        new(Soup.Thing, "Food", 3)
        {
            Worth = 10, Heals = Soup.Fills, Refills = static () => new generalItemOnInventory { statInfoList = [.. Fed.Stats.Select(stat =>
                new generalItemOnInventory.statInfo { Name = stat, amountToAdd = Soup.Fills })] }, Said = "You can feel your feet again."
        },
        bandage, new(Medkit.Thing, "Medicine", 2) { Worth = 60, Heals = 100, Said = "As good as new." }, rag, spirit,
        new(Crate.Thing, "Tools", 1) { IsCarried = true, Worth = 10 },
        new(PowerFuse.Thing, "Tools", 5) { IsWanted = true, Worth = 16 }, new(IronKey.Thing, "Tools", 1) { IsTheOnlyOne = true },
        new(AirBottle.Thing, "Tools", 2)
        {
            Worth = 14, Heals = 15, Refills = static () => new oxygenOnInventory(), Said = "Fifteen more seconds.", NotNow = "There is air enough here."
        },
        new(AirBottle.Fuel, "Tools", 2)
        {
            Worth = 20, Heals = 7, Refills = static () => new jetpackFuelOnInventory(), Said = "The jets have a full tank again.",
            NotNow = "No jets on your back need it."
        },
        new(CaughtWard.Thing, "Medicine", 2)
        {
            Worth = 30, Heals = 40, Refills = static () => new shieldOnInventory(), Said = "It takes the next blows for you.",
            NotNow = "There is as much light around you as there can be."
        },
        .. Armour.All.Select(piece => new Good(piece.Thing, Armour.Kind, 1) { Worn = piece.Worn }),
        .. Firearms.All.Concat(Contraptions.All).Select(gun => new Good(gun.Thing, "Weapons", 1) { Gun = gun, Worth = 90 }),
        .. Attachments.All.Select(part => new Good(part, "Weapons", 1) { IsFitted = true, Worth = 30 }),
        .. Ammunition.Boxes.Select(box => new Good(box.Thing, "Weapons", 5) { For = box.Gun, Rounds = box.Rounds, Worth = 16 }),
        new(Pitch.Thing, "Weapons", 5)
        {
            IsSpread = true, Worth = 12, Said = "It burns, and so will they.", NotNow = "Take a weapon to strike with into your hand first."
        },
        .. Bows.Kinds.Select(kind => new Good(kind.Thing, "Weapons", 20)),
        .. MeleeArms.All.Select(arm => new Good(arm.Thing, "Weapons", 1) { Blade = arm, Worth = 40 }),
        new(Shield.Thing, "Weapons", 1) { IsShield = true, Worth = 36 },
        new(RawMaterials.Ore, "Materials", 20) { Worth = 4 }, new(RawMaterials.Coal, "Materials", 20),
        new(RawMaterials.Bar, "Materials", 20) { Worth = 12 },
        new(RawMaterials.Plank, "Materials", 20), new(Fittings.Lamp, "Materials", 2) { Worth = 24 }, new(Fittings.Generator, "Materials", 1) { Worth = 60 },
    ];

    /// <summary>The categories of the list.</summary>
    public static IEnumerable<string> Kinds => all.Select(good => good.Kind).Distinct();

    /// <summary>The scene's list of them.</summary>
    public static SceneObject List()
    {
        // The records have to exist before the recipe is tied, as each side points to the other's
        // inventoryGameObject. Good is a record type and compares by its values, so two equal
        // entries in the table would make ToDictionary throw.
        var records = all.ToDictionary(good => good, Describe);
        // what one makes bandages from
        foreach (var (one, other) in new[] { (rag, spirit), (spirit, rag) })
        {
            // Goes round twice, rag to spirit and spirit to rag, so that it doesn't matter which
            // is put on which. This also overrides the false that Describe gave canBeCombined.
            var record = records[one];
            record.canBeCombined = true;
            record.objectToCombine = records[other].inventoryGameObject;
            record.combinedObject = records[bandage].inventoryGameObject;
            record.combinedObjectMessage = "Clean enough for a wound.";
        }
        // Comes after the recipe, because Lying makes the bearer's info from the record as it is
        // at that moment.
        foreach (var (good, record) in records) record.inventoryObjectPrefab = Lying(good, record);
        return new("Goods")
        {
            new inventoryListManager
            {
                // Groups come in the order in which their kinds first turn up in the table: Food
                // by the apple, Medicine by the tonic, Tools by the crate. Bandages stand after
                // the soup and still go to Medicine.
                inventoryCategoryInfoList = [.. all.GroupBy(good => good.Kind).Select(kind =>
                    new inventoryListManager.inventoryCategoryInfo { Name = kind.Key, inventoryList = [.. kind.Select(good => records[good])] })],
                mainFullCraftingBlueprintInfoTemplateData = new() { craftingBlueprintInfoTemplateDataList = Blueprints.All },
            },
            new pickUpManager(),
        };
    }

    /// <summary>
    /// Derives the whole record from the good's few properties. amountPerUnit can be a plain sum
    /// since no entry in the table sets both Heals and Rounds: 5 + 0 for an apple. sellPrice is a
    /// division of whole numbers, so an apple worth 3 is sold for 1 and a bandage worth 14 for 7. A
    /// shield can be equipped but doesn't count as a weapon. A gun can be combined only if some
    /// part or box is made for it.
    /// </summary>
    static inventoryInfo Describe(Good good) => new()
    {
        Name = good.Thing.Name, objectInfo = good.Thing.Description, icon = Photographs.Of(good.Thing), weight = good.Thing.Weight,
        // a gun that is thrown away falls as it is
        inventoryGameObject = good.Gun == null ? good.Thing.Make() : good.Thing.MakeSolid(), setMaximumAmountPerSlot = true, maximumAmountPerSlot = good.InSlot,
        amountPerUnit = good.Heals + good.Rounds, canBeEquiped = good.Worn != null || good.IsWielded, isArmorClothAccessory = good.Worn != null,
        isWeapon = good.Gun != null || good.IsMelee, isMeleeWeapon = good.IsMelee,
        isMeleeShield = good.IsShield, canBeDropped = true, canBeHeld = good.IsCarried, canBePlaceOnQuickAccessSlot = good.IsUsedUp,
        canBeSetOnQuickSlots = good.IsUsedUp, canBeUsed = good.IsUsedUp || good.IsWanted, useNewBehaviorOnUse = good.IsUsedUp,
        newBehaviorOnUseMessage = good.Said, newBehaviorOnUnableToUseMessage = good.NotNow, useSoundOnUseObject = good.Thing.Sounds.Use != null,
        soundOnUseObject = good.Thing.Sounds.Use,
        canBeCombined = good.IsFitted || good.For != null || good.Gun is { } gun && TakesAnything(gun),
        useNewBehaviorOnCombine = good.IsFitted || good.For != null,
        useOneUnitOnNewBehaviourCombine = good.For != null,
        newBehaviorOnCombineMessage =
            good.IsFitted ? "It sits as if it had always been there." : good.For != null ? "Your pockets are full of cartridges." : "",
        vendorPrice = good.Worth, sellPrice = good.Worth / 2, sellMultiplierIfObjectIsBroken = .3f,
        useDurability = good.Lasts > 0, durabilityAmount = Wear(good), maxDurabilityAmount = Wear(good),
    };

    static bool TakesAnything(Firearm gun) => Attachments.AnyFits(gun.Thing) || Ammunition.Boxes.Any(box => box.Gun == gun);

    /// <summary>One of them is a part or rounds for the other, or something comes of both.</summary>
    public static bool GoTogether(inventoryInfo one, inventoryInfo other)
    {
        // A slot leads back to its good by name. One that isn't in the table gives null and goes
        // with nothing.
        var (first, second) = (Of(one), Of(other));
        if (first == null || second == null) return false;

        // Either may be the part, so both orders are tried. The recipe is tested from one side
        // only, which is enough because List ties rag and spirit both ways; the null test keeps
        // two missing objects from counting as a match.
        return Serves(first, second) || Serves(second, first) || one.objectToCombine != null && one.objectToCombine == other.inventoryGameObject;

        static Good Of(inventoryInfo slot) => Array.Find(all, good => good.Thing.Name == slot.Name);
        // For is null on goods other than cartridge boxes, but gun is never null here, so those
        // can't match by accident. A fitted part needs a Fits that is among the gun's Mounts.
        static bool Serves(Good part, Good good) =>
            good.Gun is { } gun && (part.For == gun || part.IsFitted && part.Thing.Fits is { } place && gun.Thing.Mounts.ContainsKey(place));
    }

    /// <summary>What a thing has before it is worn out. What never is has some too, for whoever lets it wear.</summary>
    static float Wear(Good good) => good.Lasts > 0 ? good.Lasts : 100;

    /// <summary>The thing as it lies about, to be taken along.</summary>
    static SceneObject Lying(Good good, inventoryInfo record)
    {
        // it fills the picture when it is looked at
        var parts = good.Thing.Solid;
        // Widens the first box by the corners of each further one. A thing needs at least one
        // solid part, as Aggregate without a seed throws on an empty sequence.
        var whole = parts.Aggregate((a, b) => a.With(b.Min).With(b.Max));
        var turn = Quaternion.Euler(0, 0, good.Thing.Portrait.Z) * Quaternion.Euler(good.Thing.Portrait.X, good.Thing.Portrait.Y, 0).Inverted;
        // The full opening angle at which .62 of the diagonal fits on either side of the middle;
        // half would just touch, the rest is margin. Were that length equal to Away, the angle
        // would be 45 * 2 = 90, with 30 at the closest and 144 at the widest.
        float view = MathF.Atan(whole.Size.Length() * .62f / BagMenu.Away) * 2 * Maths.Degrees;
        inventoryObject bearer = new()
        {
            inventoryObjectInfo = new(record), useZoomRange = true, initialZoom = view, maxZoom = view / 3, minZoom = view * 1.6f,
            meshPositionOffset = Vector3.Transform(-whole.Center, turn), meshRotationOffset = turn.Angles
        };
        pickUpObject pickup = new()
        {
            pickUpOption = pickUpObject.pickUpMode.button, inventoryObjectManager = bearer, pickUpSound = good.Thing.Sounds.Keep,
            pickupIconGeneralName = good.Kind, usableByCharacters = good.Gun != null, usePickupIconOnTaken = true, pickupIcon = record.icon
        };
        // The object gets its bearer and pickup first, then one kind of storing pickup, mostly
        // with a counterpart for the bag, then its reach. The assignments inside Add give the
        // bearer the same component that the thing gets.
        var thing = good.Thing.MakeLoose();
        thing.Add(bearer);
        thing.Add(pickup);
        if (good.IsTheOnlyOne) thing.Add(new dissolveObject { dissolveObjectEnabled = false });
        // Exactly one branch is taken. Food, bandages and the crate reach the one for Worn ==
        // null, which leaves mainObjectOnInventory unset for the refill or the carrying further
        // down.
        if (good.Gun != null)
        {
            weaponPickup gun = new() { storePickupOnInventory = true, objectTakenAsInventoryMessage = good.Thing.Name, weaponName = good.Thing.Name };
            thing.Add(gun);
            thing.Add(bearer.mainObjectOnInventory =
                new weaponOnInventory { mainInventoryObject = bearer, mainWeaponPickup = gun, remainingAmmo = good.Gun.FullLoad });
        }
        else if (good.IsMelee)
        {
            thing.Add(new meleeWeaponPickup { storePickupOnInventory = true, objectTakenAsInventoryMessage = good.Thing.Name, weaponName = good.Thing.Name });
            thing.Add(bearer.mainObjectOnInventory = new meleeWeaponOnInventory { mainInventoryObject = bearer });
        }
        else if (good.IsShield)
        {
            meleeShieldPickup shield = new() { storePickupOnInventory = true, objectTakenAsInventoryMessage = good.Thing.Name, shieldName = good.Thing.Name };
            thing.Add(shield);
            thing.Add(bearer.mainObjectOnInventory = new meleeShieldOnInventory { mainInventoryObject = bearer, mainMeleeShieldPickup = shield });
        }
        else if (good.IsFitted)
        {
            weaponAttachmentPickup part = new()
            {
                storePickupOnInventory = true, objectTakenAsInventoryMessage = good.Thing.Name, attachmentName = good.Thing.Name
            };
            thing.Add(part);
            thing.Add(bearer.mainObjectOnInventory = new weaponAttachmentOnInventory { mainInventoryObject = bearer, mainWeaponAttachmentPickup = part });
        }
        else if (good.For != null)
        {
            ammoPickup rounds = new() { storePickupOnInventory = true, objectTakenAsInventoryMessage = good.Thing.Name, ammoName = good.For.Thing.Name };
            thing.Add(rounds);
            thing.Add(bearer.mainObjectOnInventory = new ammoOnInventory { mainInventoryObject = bearer, mainAmmoPickup = rounds });
        }
        else if (good.IsSpread)
        {
            meleeWeaponConsumablePickup coat = new()
            {
                storePickupOnInventory = true, objectTakenAsInventoryMessage = good.Thing.Name, weaponConsumableName = good.Thing.Name
            };
            thing.Add(coat);
            thing.Add(bearer.mainObjectOnInventory =
                new meleeWeaponConsumableOnInventory { mainInventoryObject = bearer, mainMeleeWeaponConsumablePickup = coat });
        }
        else if (good.Worn == null)
            thing.Add(new inventoryPickup { storePickupOnInventory = true, objectTakenAsInventoryMessage = $"{good.Thing.Name} <b>-AMOUNT-</b>" });
        else
        {
            armorClothPickup piece = new()
            {
                storePickupOnInventory = true, objectTakenAsInventoryMessage = good.Thing.Name, objectName = good.Worn.Name, categoryName = good.Worn.Part
            };
            thing.Add(piece);
            thing.Add(bearer.mainObjectOnInventory = new armorClothOnInventory { mainInventoryObject = bearer, mainArmorClothPickup = piece });
        }
        thing.Add(Reach(good.Thing, pickup));
        if (good.IsCarried)
        {
            // Has to come before the lookup below, which expects the grab system on the thing.
            thing.TakesBothHands(whole.Size, good.Thing.Sounds.Hit);
            thing.Add(bearer.mainObjectOnInventory =
                new carryPhysicallyObjectFromInventory { mainInventoryObject = bearer, mainGrabPhysicalObjectSystem = thing.Get<grabPhysicalObjectSystem>() });
        }
        // Pitch ends here too, so no refill takes the place of its coat in mainObjectOnInventory.
        if (good.Heals == 0) return thing;

        var refill = good.Refills();
        (refill.mainInventoryObject, refill.useOnlyAmountNeeded) = (bearer, true);
        // A bandage gives health and isn't food, so it goes to the left lower arm; an apple gives
        // health but is food, and goes to the head. The caught ward refills the shield and goes to
        // the chest.
        if (refill is refillOnInventory fills)
            fills.isUsedOn = refill is healthOnInventory && good.Kind != "Food" ? Bone.LeftLowerArm : refill is shieldOnInventory ? Bone.Chest : Bone.Head;
        thing.Add(bearer.mainObjectOnInventory = refill);
        return thing;
    }

    /// <summary>Where players find a thing that lies about, to take it with a key.</summary>
    public static SceneObject Reach(Thing thing, pickUpObject pickup) => new("Reach")
    {
        Tag = Usable.Tag, Layer = GameLayers.Usable,
        Parts =
        [
            new SphereCollider { IsTrigger = true, Radius = .3f }, Usable.Prompt(thing.Name, $"Take <b>{thing.Name}</b>", ""),
            new electronicDevice { useOnlyForTrigger = true, functionToUseDevice = { pickup.pickObjectByButton } },
        ],
    };
}

/// <summary>Things that lie ready when the scene begins.</summary>
public class LaidOut : Behaviour
{
    /// <summary>
    /// Place is measured from this object, and Turn is in degrees about its upright axis, on top of
    /// its own rotation.
    /// </summary>
    public (string Name, int Amount, Vector3 Place, float Turn)[] things = [];

    protected override void OnStart()
    {
        // Otherwise what was already taken or moved would be laid out a second time.
        if (saveLyingThingsInfo.IsAsItWasLeft) return;

        foreach (var (name, amount, place, turn) in things)
            Qorvel_Utils.Manager<inventoryListManager>()?.spawnInventoryObjectByName(name, amount, Transform.ToWorldPoint(place),
                Transform.Rotation * Quaternion.Euler(0, turn, 0));
    }
}
