/*
 * Sets up what the inventory tests share: a master list of kinds, a bag with its settings and the
 * character who carries it. The constructor does the whole work and ends with one frame, after
 * which the bag is ready. Template, Hang and Connect add pickups and guns, and Slots, Pick and
 * Held give tests a short way to fill and read the bag.
 */
namespace HollowHunt.Tests;

/// <summary>A scene with a master list, and a character who can carry things.</summary>
class Belongings
{
    public readonly inventoryListManager List;
    public readonly inventoryManager Bag;
    public readonly SceneObject Character;

    public Belongings(Action<inventoryManager> set, params inventoryInfo[] kinds) : this(set, null, kinds) { }

    public Belongings(Action<inventoryManager> set, Component[] parts, params inventoryInfo[] kinds)
    {
        List = new() { inventoryCategoryInfoList = { new() { Name = "Things", inventoryList = [.. kinds] } } };
        foreach (var kind in kinds)
        {
            // A model or prefab that a test brings itself is kept; only gaps are filled.
            kind.inventoryGameObject ??= new(kind.Name + "'s model");
            kind.inventoryObjectPrefab ??= Template();
        }
        Bag = new() { inventoryEnabled = true, inventorySlotAmount = 4, amountPerSlot = 10 };
        // Runs after the defaults of 4 slots with 10 each, so a test can override them, and before
        // the character is made, so Character is still null in it.
        set?.Invoke(Bag);
        var character = KitCharacter.Make("Character", false, [Bag, .. parts ?? []]);
        Character = Bag.SceneObject;
        Bag.playerControllerManager = Character.Get<playerController>();
        Scenes.Current.Add(new SceneObject("List") { List });
        Scenes.Current.Add(character);
        GameLoop.Frame(1 / 60f);
    }

    public static SceneObject Template(objectOnInventory behaviour = null)
    {
        inventoryObject bearer = new() { mainObjectOnInventory = behaviour };
        SceneObject thing = new("Thing") { bearer, new pickUpObject { moveToPlayerOnTrigger = false }, new inventoryPickup { storePickupOnInventory = true } };
        if (behaviour is null) return thing;

        // Thing and behaviour point at each other, and the behaviour must also sit on the same
        // object.
        behaviour.mainInventoryObject = bearer;
        thing.Add(behaviour);
        return thing;
    }

    /// <summary>Gives the character a gun that he can equip.</summary>
    public playerWeaponSystem Hang(playerWeaponsManager weapons, weaponInfo settings, float sound = 100)
    {
        // The gun starts unworn: sound is both its greatest and its present durability.
        playerWeaponSystem gun = new()
        {
            weaponSettings = settings, useObjectDurability = true,
            mainDurabilityInfo = new durabilityInfoOnFireWeapons { objectName = settings.Name, maxDurabilityAmount = sound, durabilityAmount = sound },
        };
        SceneObject model = new("Model") { gun, new SoundSource() };
        IKWeaponSystem place = new() { weaponGameObject = model, weaponSystemManager = gun, weaponsManager = weapons, player = Character };
        Character.Add(new SceneObject(settings.Name) { place, gun.mainDurabilityInfo, model });
        weapons.weaponsList.Add(place);
        return gun;
    }

    /// <summary>His guns lie in his bag like everything else.</summary>
    public void Connect(playerWeaponsManager weapons)
    {
        (weapons.playerInventoryManager, weapons.playerManager) = (Bag, Character.Get<playerController>());
        Character.Get<playerComponentsManager>().mainPlayerWeaponsManager = weapons;
    }

    /// <summary>Name and amount of every slot that holds something.</summary>
    public string Slots => string.Join(", ", Bag.inventoryList.FindAll(s => s.amount > 0).Select(s => $"{s.Name} {s.amount}"));

    /// <summary>
    /// Returns how many were taken, which can be fewer than asked, or -1 for a name that the list
    /// does not know.
    /// </summary>
    public int Pick(string name, int amount) => Bag.tryToPickUpObjectByName(name, amount);
    /// <summary>
    /// A negative answer counts as nothing held, so results can be added up.
    /// </summary>
    public int Held(string name) => Math.Max(0, Bag.getInventoryObjectAmountByName(name));
}
