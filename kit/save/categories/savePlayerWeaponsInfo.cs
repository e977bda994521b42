/*
 * Stores the rounds, attachments, wear and pairing of each usable entry in weaponsList, together
 * with the player's mode, and restores them. getPersistanceList makes one record per weapon with
 * its place and name, and loadInfoOnMainComponent finds the weapon again by these. If picked
 * weapons are kept in the inventory, loading restores rounds and attachments and names the current
 * weapon, but leaves possession, wear and pairs alone. Otherwise it restores these too, and then
 * chooses the weapon to begin with.
 */
namespace Qorvel;

/// <summary>Keeps a player's fire weapons: their rounds and attachments and, where no bag knows it, which he has and which is in his hands.</summary>
public class savePlayerWeaponsInfo : saveCategory<persistanceWeaponListBySaveSlotInfo, persistanceWeaponListByPlayerInfo, persistanceWeaponInfo>
{
    public playerWeaponsManager mainPlayerWeaponsManager;

    protected override CategoryWords Words { get; } = new("Saving player weapons", "Loading player weapons", "Number of weapons: ",
        "Weapons Loaded in Save Number ", "Weapons amount: ");

    protected override bool MaySave => mainPlayerWeaponsManager is { saveCurrentPlayerWeaponsToSaveFile: true };
    protected override bool MayLoad => mainPlayerWeaponsManager != null;
    protected override bool TakesSaved => mainPlayerWeaponsManager.loadCurrentPlayerWeaponsFromSaveFile;

    playerComponentsManager Character => mainPlayerWeaponsManager.Get<playerComponentsManager>();
    /// <summary>
    /// Null when the character has no components manager, so users of it have to allow for that.
    /// </summary>
    playerStatesManager Ways => Character?.mainPlayerStatesManager;

    public override persistanceWeaponListByPlayerInfo getPersistanceList(int playerID, bool showDebugInfo)
    {
        if (mainPlayerWeaponsManager is null) return null;

        var weapons = mainPlayerWeaponsManager;
        // in another body he fights as that does
        string mode = Character?.mainCustomCharacterControllerManager is { customCharacterControllerActive: true, previousCharacterModeName: not "" } other
            ? other.previousCharacterModeName : Ways?.currentPlayersModeName;
        // An empty name means that no mode is known, and Take then leaves the starting mode alone.
        persistanceWeaponListByPlayerInfo record = new() { playerID = playerID, playersModeName = mode ?? "" };
        // Counts by index because the place is both stored and compared with choosedWeapon.
        for (int i = 0; i < weapons.weaponsList.Count; i++)
        {
            // Entries without a weapon or weapon system are passed over, but the others keep their
            // place: with a gap at 1, the records have index 0 and 2.
            if (weapons.weaponsList[i] is not { weaponSystemManager: { } gun } weapon || weapon == null) continue;

            // while he changes, none is the current one
            bool isChosen = weapon.currentWeapon || weapons.changingWeapon && i == weapons.choosedWeapon;
            // Null if attachments aren't to be saved or the weapon has none; the record then says
            // that it uses none and gets an empty list.
            var attachments = weapons.saveWeaponAttachmentsInfoToSaveFile ? weapon.getWeaponAttachmentSystem() : null;
            // The magazine size is added to the rounds here and taken off again on loading. The
            // second weapon of a pair is named in the record of the right one alone, so that a
            // pair is joined once.
            record.weaponList.Add(new()
            {
                Name = weapon.getWeaponSystemName(), index = i, isWeaponEnabled = weapon.weaponEnabled,
                isCurrentWeapon = isChosen, isInHands = isChosen && weapons.IsArmed, remainingAmmo = gun.getRegularRemainAmmo() + gun.getMagazineSize(),
                magazineSize = gun.getMagazineSize(), projectilesInMagazine = gun.getProjectilesInMagazine(), durabilityAmount = gun.getDurabilityAmount(),
                secondaryWeaponName = weapon is { weaponConfiguredAsDualWeapon: true, usingRightHandDualWeapon: true } ? weapon.linkedDualWeaponName : "",
                weaponUsesAttachment = attachments != null,
                weaponAttachmentPlaceList = attachments == null ? [] : attachments.getPersistanceAttachmentWeaponInfoList(),
            });
        }
        return record;
    }

    protected override void Take(persistanceWeaponListByPlayerInfo found)
    {
        base.Take(found);
        if (!string.IsNullOrEmpty(found.playersModeName)) Ways?.setInitialPlayersModeOnStart(found.playersModeName);
    }

    public override void loadInfoOnMainComponent()
    {
        // Has to come before the saved values, which are laid over what it sets up, and runs for a
        // new game too.
        initializeValues();
        if (!isSaved) return;

        var weapons = mainPlayerWeaponsManager;
        bool isInBag = weapons.storePickedWeaponsOnInventory;
        foreach (var saved in persistanceInfoList)
        {
            // Comes before the search, so that a weapon which it adds to the list can be found.
            weapons.instantiateWeaponInRunTime(saved.Name);
            if (Recalled.Find(weapons.weaponsList, saved.index, saved.Name,
                weapon => weapon.getWeaponSystemName()) is not { weaponSystemManager: { } gun } weapon) continue;

            // A count of -1 means that none was saved, and the rounds stay as they are. With 90
            // spare rounds and a magazine of 30, the record holds 120, and 120 - 30 gives the 90
            // back.
            if (saved.projectilesInMagazine >= 0) gun.Recall(saved.projectilesInMagazine, saved.remainingAmmo - saved.magazineSize);
            if (saved.weaponUsesAttachment && weapons.loadWeaponAttachmentsInfoFromSaveFile)
                weapon.getWeaponAttachmentSystem()?.initializeAttachmentValues(saved.weaponAttachmentPlaceList);
            if (isInBag) continue;

            weapon.setWeaponEnabledState(saved.isWeaponEnabled);
            // A weapon that doesn't wear has -1 here and is left alone.
            if (saved.durabilityAmount >= 0) gun.initializeDurabilityValue(saved.durabilityAmount, -1);
        }
        if (isInBag)
        {
            // Nothing is drawn here even if the record says that the weapon was in his hands.
            weapons.BeginWith(persistanceInfoList.Find(saved => saved.isCurrentWeapon)?.Name ?? "", isDrawn: false);
            return;
        }

        // Needs a loop of its own: the partner may stand later in the list, and must have its
        // saved state before the two are joined.
        foreach (var saved in persistanceInfoList)
            if (!string.IsNullOrEmpty(saved.secondaryWeaponName)) weapons.JoinPair(saved.Name, saved.secondaryWeaponName);
        // The saved choice counts only while that weapon is available. Otherwise the first enabled
        // weapon is named, or "" if there is none, and it begins undrawn.
        var chosen = persistanceInfoList.Find(saved => saved.isCurrentWeapon && weapons.checkIfWeaponIsAvailable(saved.Name));
        weapons.BeginWith(chosen?.Name ?? weapons.weaponsList.Find(weapon => weapon.weaponEnabled)?.getWeaponSystemName() ?? "", chosen is { isInHands: true });
    }

    public override void initializeValuesOnComponent() => initializeValues();
    public void initializeValues() => mainPlayerWeaponsManager?.initializePlayerWeaponsValues();
}

public class persistanceWeaponListBySaveSlotInfo : ISlotRecord<persistanceWeaponListByPlayerInfo>
{
    public int saveNumber;
    public List<persistanceWeaponListByPlayerInfo> playerWeaponList = [];

    int ISlotRecord<persistanceWeaponListByPlayerInfo>.Number { get => saveNumber; set => saveNumber = value; }
    List<persistanceWeaponListByPlayerInfo> ISlotRecord<persistanceWeaponListByPlayerInfo>.Players { get => playerWeaponList; set => playerWeaponList = value; }
}

public class persistanceWeaponListByPlayerInfo : IPlayerRecord<persistanceWeaponInfo>
{
    public int playerID;
    public List<persistanceWeaponInfo> weaponList = [];
    /// <summary>Whether he fights with guns, blades or his hands.</summary>
    public string playersModeName = "";

    int IPlayerRecord<persistanceWeaponInfo>.ID => playerID;
    List<persistanceWeaponInfo> IPlayerRecord<persistanceWeaponInfo>.Entries => weaponList;
}

/// <summary>A weapon that the character could have, whether he has it or not: what he gave away with its rounds must not be full when it comes back.</summary>
public class persistanceWeaponInfo
{
    public string Name;
    /// <summary>
    /// The place in weaponsList at the time of the save, not in the saved list, which may have left
    /// some out.
    /// </summary>
    public int index;
    public bool isWeaponEnabled;
    public bool isCurrentWeapon;
    /// <summary>The rounds besides, and as many as go into the magazine.</summary>
    public int remainingAmmo;
    public bool weaponUsesAttachment;
    public List<persistanceWeaponAttachmentPlaceInfo> weaponAttachmentPlaceList = [];
    public int magazineSize;
    /// <summary>
    /// Stays at -1 in a record without this value, which tells the loading code to leave the rounds
    /// alone.
    /// </summary>
    public int projectilesInMagazine = -1;
    /// <summary>-1 for one that doesn't wear.</summary>
    public float durabilityAmount = -1;
    /// <summary>
    /// True only together with isCurrentWeapon, since it is worked out from the same choice.
    /// </summary>
    public bool isInHands;
    /// <summary>What is in the left hand when this is in the right; "" for nothing.</summary>
    public string secondaryWeaponName = "";
}
