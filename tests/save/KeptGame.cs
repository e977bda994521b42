/*
 * Gives the save tests two scenes built alike, short ways to act on the player, and texts that
 * describe his state. The constructor calls Open, which registers the scenes and loads the first.
 * Derived classes supply Abilities and Everything, and may change Place and Left. FindsAllAgain
 * takes those texts once and compares them after a save, a load, a journey and a restart. The
 * shortcuts to the player's parts search the current scene at each call, so nothing found before a
 * load need be kept.
 */
namespace HollowHunt.Tests;

/// <summary>Two places like the Yard, and a player whose pistol and axe wear out.</summary>
public abstract class KeptGame : SaveTest
{
    protected const string Here = "Here", There = "There";

    /// <summary>
    /// Calls Abilities and Place of the derived class before that class's constructor body has run,
    /// so overrides must not rely on anything set there.
    /// </summary>
    protected KeptGame() => Open();

    protected abstract Capability[] Abilities { get; }

    /// <summary>All that he has, as he could tell it.</summary>
    protected abstract string Everything { get; }

    /// <summary>What he has left in this place.</summary>
    protected virtual string Left => "";

    protected void Open()
    {
        // The order gives the numbers used by TravelTo: 0 is Here and 1 is There.
        foreach (string name in (string[])[Here, There]) Scenes.BuildList.Add(EveryScene.Complete(new(name, Place)));
        Scenes.Load(0);
        Run(.5f);
    }

    protected virtual SceneObject[] Place()
    {
        SceneObject[] place = [.. Yard.Build(Abilities)];
        // GetBelow may find no hub in a part, and null is passed over by the same test. First
        // throws if no part has a hub with weapons.
        var who = place.Select(part => part.GetBelow<playerComponentsManager>()).First(hub => hub?.mainPlayerWeaponsManager != null);
        var pistol = who.mainPlayerWeaponsManager.getIKWeaponSystem("Pistol");
        pistol.weaponSystemManager.useObjectDurability = true;
        pistol.SceneObject.Add(pistol.weaponSystemManager.mainDurabilityInfo =
            new durabilityInfoOnFireWeapons { objectName = "Pistol", maxDurabilityAmount = 100, durabilityAmount = 100 });
        // Without a bag in Abilities the whole chain is skipped. With one, its list must have a
        // "Pistol", or First throws.
        who.Transform.Parent.SceneObject.GetBelow<inventoryListManager>()?.inventoryCategoryInfoList.SelectMany(c => c.inventoryList)
            .First(kind => kind.Name == "Pistol").useDurability = true;
        return place;
    }

    protected static playerComponentsManager Player => Scenes.Find<playerWeaponsManager>().Get<playerComponentsManager>();
    protected static playerWeaponsManager Guns => Player.mainPlayerWeaponsManager;
    protected static meleeWeaponsGrabbedManager Blades => Player.mainMeleeWeaponsGrabbedManager;
    protected static saveGameSystem Saves => Player.mainSaveGameSystem;
    protected static inventoryManager Bag => Player.mainInventoryManager;
    protected static inventoryBankManager Bank => Scenes.Find<inventoryBankManager>();

    /// <summary>Waits until whatever was in the hands is there again.</summary>
    protected static void Settle()
    {
        // Lets the movement begin. Without this wait the condition below could hold at once,
        // before anything was drawn.
        Run(.5f);
        RunUntil(() => !Guns.currentWeaponIsMoving() && !Guns.weaponsAreMoving(), 8);
        Run(1.5f);
    }

    protected static void DrawOrPutAway()
    {
        Tap(KeyCode.Tab);
        Settle();
    }

    /// <summary>
    /// The cases are tried in order: two guns, one gun, a blade, nothing. A blade is named only if
    /// no gun is carried.
    /// </summary>
    protected static string InHands =>
        Guns.usingDualWeapon ? $"{Guns.currentRighWeaponName} and {Guns.currentLeftWeaponName}" : Guns.isPlayerCarringWeapon() ? Guns.currentWeaponName
        : Blades.characterIsCarryingWeapon() ? Blades.getCurrentWeaponName() : "nothing";

    /// <summary>
    /// The guns are sorted, so a different order in the list after loading makes no difference to
    /// the comparison.
    /// </summary>
    protected static string Loaded => "Guns: " + string.Join(", ", Guns.weaponsList.Where(w => w.weaponEnabled)
        .Select(w => $"{w.getWeaponSystemName()} {w.weaponSystemManager.getCurrentAmmoText()} of {w.weaponSystemManager.getMagazineSize()}{Fitted(w)}").Order())
        + $"\nIn his hands: {InHands}\nChosen: {Guns.currentWeaponName}\nWorn: {Guns.getWeaponSystemByName("Pistol").getDurabilityAmount()}, "
        + $"{Blades.getDurabilityAmountStateOnObjectByName("Fire Axe")}";

    /// <summary>Of somebody with a bag.</summary>
    protected static string Carried
    {
        get
        {
            // Must come before the text is put together, which reads durabilityAmount from the
            // bag. Reading this property therefore also updates the bag.
            Bag.updateDurabilityAmountStateOnAllInventoryObjects();
            return $"Bag: {Told(Bag.inventoryList.FindAll(s => s.amount > 0))}\nBank: {Told(Bank.bankInventoryList)}\nAt hand: "
                + string.Join(", ", Bag.mainInventoryQuickAccessSlotsSystem.quickAccessSlotInfoList.Select(
                    s => s.secondarySlotActive ? $"{s.firstElementName}+{s.secondElementName}" : s.slotActive ? s.Name : "-"))
                + $"\n{Loaded}\nProtection {Player.mainPlayerStatsSystem.getStatValue(Protection.Stat)}";
        }
    }

    /// <summary>
    /// A worn pistol that is equipped reads "Pistol 1 worn to 60 on him".
    /// </summary>
    protected static string Told(List<inventoryInfo> things) => string.Join(", ",
        things.Select(s => $"{s.Name} {s.amount}{(s.useDurability ? $" worn to {s.durabilityAmount}" : "")}{(s.isEquipped ? " on him" : "")}"));

    protected static void Fit(string gun, string name) => Assert.True(Guns.pickupAttachment(gun, name));

    protected static void Take(params string[] names)
    {
        // The result must be 1, the amount asked for, so a full bag fails here and not in a later
        // comparison.
        foreach (string name in names) Assert.Equal(1, Bag.tryToPickUpObjectByName(name, 1));
        Settle();
    }

    protected static void Choose(string weapon)
    {
        Bag.checkQuickAccessSlotToSelectByName(weapon);
        Settle();
    }

    protected static void PutOn(string thing)
    {
        // The thing is selected first, since the equip button names none itself.
        Bag.getPressedButton(Bag.getPlayerInventoryInfoByName(thing).button);
        Bag.mainInventorySlotOptionsButtons.equipButton.Get<Button>().Clicked.Call();
    }

    /// <summary>
    /// Takes a positive amount and negates it. The blade has to be among those he carries.
    /// </summary>
    protected static void WearDown(string blade, float by) =>
        ((grabPhysicalObjectMeleeAttackSystem)Blades.getWeaponGrabbedByName(blade)).mainDurabilityInfo.addOrRemoveDurabilityAmountToObjectByName(-by, false);

    /// <summary>
    /// A fitted part that is itself a weapon adds its ammunition. A weapon without an attachment
    /// system gives an empty text.
    /// </summary>
    static string Fitted(IKWeaponSystem weapon) => string.Concat(
        weapon.getWeaponAttachmentSystem()?.attachmentInfoList.SelectMany(p => p.attachmentPlaceInfoList).Where(a => a.currentlyActive || a.attachmentActive)
        .Select(a => $" with {a.Name}{(a.attachmentGameObject.Get<weaponSystem>() is { } second ? " " + second.getCurrentAmmoText() : "")}") ?? []);

    protected static void SaveIn(int slot)
    {
        // Slot and permission are set after the start and before saving, in place of the choices
        // made in the menu.
        Saves.startGameSystem();
        (Saves.currentButtonIndex, Saves.canSave) = (slot, true);
        Saves.saveGame();
    }

    protected static void Load(int slot)
    {
        Saves.loadGameBySlotIndex(slot);
        Settle();
    }

    protected void TravelTo(int place)
    {
        Player.SceneObject.Add(new levelManagerIngame { sceneNumberToLoad = place });
        Player.Get<levelManagerIngame>().setCurrentPlayerAndActivateChangeOfLevel(Player.SceneObject);
        Settle();
        // These scenes have no arrival point, so the message is expected here.
        AssertLogged("No place to arrive at");
    }

    /// <summary>In the same place, in another one and back, and after the program was started again.</summary>
    protected void FindsAllAgain()
    {
        var (before, left) = (Everything, Left);
        SaveIn(1);
        // Compared before any load, to show that saving by itself changes nothing.
        Assert.Equal(before, Everything);
        Assert.Equal(left, Left);
        Load(1);
        Assert.Equal(before, Everything);
        Assert.Equal(left, Left);

        // Goes to There and back to Here. What he has must be the same in both, while Left belongs
        // to Here and is compared once he is back.
        foreach (int place in (int[])[1, 0])
        {
            TravelTo(place);
            Assert.Equal((place == 0 ? Here : There, before), (Scenes.Current.Name, Everything));
        }
        Assert.Equal(left, Left);

        StartAgain();
        // The scenes have to be registered again after the restart before the slot can be loaded.
        Open();
        Load(1);
        Assert.Equal(before, Everything);
        Assert.Equal(left, Left);
    }
}
