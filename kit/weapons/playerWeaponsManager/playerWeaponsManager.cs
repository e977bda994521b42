/*
 * Decides in each frame which weapon is chosen, changed or put away, and answers questions about
 * what the character carries and aims. OnStart builds the weapon list at once for an AI, but for a
 * player it only reads the mounting places; then it picks a first weapon and notes the cameras'
 * fields of view. OnFrame refreshes the movement state, lets ActOnWishes deal with keys or waiting
 * AI wishes, and afterwards carries on a change that is under way. The questions at the end only
 * read the flags and current weapons that these steps share.
 */
namespace Qorvel;

/// <summary>A character's fire weapons: which it has, draws, aims and fires.</summary>
/// <remarks>It only decides. Each weapon moves itself (<see cref="IKWeaponSystem"/>) and fires itself (<see cref="playerWeaponSystem"/>).</remarks>
public partial class playerWeaponsManager : Behaviour
{
    public List<IKWeaponSystem> weaponsList = [];
    /// <summary>Somebody else than a player decides.</summary>
    public bool usedByAI;
    /// <summary>Fire weapons are what the character fights with.</summary>
    public bool weaponsModeActive;
    public bool showDebugLog;

    public playerController playerManager;
    public playerCamera playerCameraManager;
    public headBob headBobManager;
    public playerInputManager playerInput;
    public menuPause pauseManager;
    public IKSystem IKManager;
    public upperBodyRotationSystem upperBodyRotationManager;
    public headTrack headTrackManager;
    public ragdollActivator ragdollManager;
    public Collider mainCollider;
    public grabObjects grabObjectsManager;
    public inventoryManager playerInventoryManager;
    public usingDevicesSystem usingDevicesManager;
    public playerScreenObjectivesSystem playerScreenObjectivesManager;
    public weaponListManager mainWeaponListManager;
    public Camera mainCamera;
    public Transform mainCameraTransform;

    [RunTime] public bool anyWeaponAvailable;
    [RunTime] public IKWeaponSystem currentIKWeapon;
    [RunTime] public playerWeaponSystem currentWeaponSystem;
    [RunTime] public string currentWeaponName = "";

    [RunTime] public bool carryingWeaponInThirdPerson, carryingWeaponInFirstPerson;
    [RunTime] public bool aimingInThirdPerson, aimingInFirstPerson;
    /// <summary>One weapon goes, and the next one comes.</summary>
    [RunTime] public bool changingWeapon
    {
        get;
        set
        {
            // The field still holds the old value here, so the time is taken when a change begins,
            // and setting true again in the middle of it does not restart the clock.
            if (!field) changingSince = Time.Now;
            field = value;
            // Comes after the field is written, because IsArmed reads changingWeapon.
            TellGun();
        }
    }
    [RunTime] public bool keepingWeapon;

    // how the character is, read once a frame
    [RunTime] public bool canMove, playerOnGround, playerCurrentlyBusy;
    [RunTime] public bool playerIsDead;
    /// <summary>In full-body awareness, too.</summary>
    [RunTime] public bool isThirdPersonView = true;

    /// <summary>What an AI waits to do until nothing speaks against it.</summary>
    [RunTime] public bool drawWhenItIsReady, keepWhenItIsReady, aimWhenItIsReady, stopAimWhenItIsReady;

    // as the cameras were at first
    float originalFov, originalWeaponsCameraFov;
    // where all weapons hang in each view
    (Vector3 Position, Quaternion Rotation) placeInThirdPerson = (default, Quaternion.Identity), placeInFirstPerson = (default, Quaternion.Identity);
    /// <summary>
    /// False until the first frame has gone through BeginInView, which therefore still sees it as
    /// false.
    /// </summary>
    internal bool startInitialized;

    protected override void OnStart()
    {
        // a player's are made ready by his saved game, if he has one
        if (usedByAI) initializePlayerWeaponsValues();
        else getComponents();
        ChooseFirst();

        RememberCameras();

        // the digit 0 counts as well
        if (weaponsSlotsAmount <= 9) weaponsSlotsAmount++;
        if (storePickedWeaponsOnInventory && !notActivateWeaponsAtStart) StoreOwned();
        if (!weaponCursorActive) enableOrDisableGeneralWeaponCursor(false);
    }

    protected override void OnFrame()
    {
        if (!startInitialized) BeginInView();
        startInitialized = true;
        playerOnGround = playerManager is { playerOnGround: true };
        // Has to precede the wishes, since they are only looked at while canMove holds.
        updateCanMoveValue();

        if (!weaponsModeActive)
        {
            // Outside weapons mode neither keys nor AI wishes are looked at.
            if (anyWeaponAvailable) BeginWithWeapon();
        }
        else if (canMove && ActOnWishes()) return;

        // Stands outside the tests above, so a change goes on even for a character who cannot move
        // or has left weapons mode. Only a frame in which a number key chose a weapon returns
        // before it.
        if (changingWeapon) GoOnChanging();
        if (comesIntoView) ComeIntoView();
        MoveExtraCollider();
    }

    /// <returns>Whether a weapon was chosen by its key.</returns>
    bool ActOnWishes()
    {
        // Kept in a field because canUseWeaponsInput reads it later. It grows stale while the
        // character cannot move or weapons mode is off, but canUseWeaponsInput tests both of those
        // first.
        playerCurrentlyBusy = playerIsBusy();
        // The view is read again only when the character is free, so isThirdPersonView keeps its
        // last value while he is busy.
        if (playerCurrentlyBusy) LetGoOfKeys();
        else checkTypeView();
        if (playerCurrentlyBusy || !anyWeaponAvailable)
        {
            initialWeaponChecked = true;
            return false;
        }

        if (HasChosen)
        {
            // isUsingWeapons is asked afresh on the next line, so a weapon that this call puts
            // away is not swiped any more.
            if (isUsingWeapons()) KeepWhenUnused();
            if (!usedByAI && isUsingWeapons() && playerInput != null && playerInput.isUsingTouchControls()) ChangeBySwipe();
        }
        // Number keys are for players only. True from them ends the whole frame early, without
        // BeginWithWeapon.
        if (usedByAI) TryAgain();
        else if (ChooseByNumberKey()) return true;

        BeginWithWeapon();
        return false;
    }

    /// <summary>
    /// With a pair, one chosen hand is enough. A missing weapon counts as not chosen.
    /// </summary>
    bool HasChosen => usingDualWeapon ? currentLeftIkWeapon is { currentWeapon: true } || currentRightIKWeapon is { currentWeapon: true }
        : currentIKWeapon is { currentWeapon: true };

    /// <summary>Makes the list ready for use; a saved game does it before it hands out what was carried.</summary>
    public void initializePlayerWeaponsValues()
    {
        // HangWeapons uses the places that this reads, so it must run first.
        getComponents();
        bool fromWithin = playerCameraManager != null && playerCameraManager.isFirstPersonActive();
        HangWeapons(fromWithin);

        // PutAway would fail on a null entry, and the numbering below would count it.
        weaponsList.RemoveAll(weapon => weapon == null);
        foreach (var weapon in weaponsList) PutAway(weapon, fromWithin);
        updateCanMoveValue();

        // The inventory takes precedence: with both options on, no templates are instantiated and
        // no number keys are given out here.
        if (storePickedWeaponsOnInventory) enableOrDisableWeaponsListInRuntime(false);
        else if (useUsableWeaponPrefabInfoList)
        {
            foreach (var template in usableWeaponPrefabInfoList) instantiateWeaponInRunTime(template.Name);
            enableOrDisableWeaponsListInRuntime(true);
            // Keys count from 1, the list from 0: the third weapon, at index 2, gets key 3.
            for (int i = 0; i < weaponsList.Count; i++) weaponsList[i].weaponSystemManager?.setNumberKey(i + 1);
        }
    }

    public void getComponents()
    {
        // A missing transform leaves the place as it was, at first the parent's own origin without
        // any rotation.
        if (weaponsTransformInThirdPerson is { } outside) placeInThirdPerson = (outside.LocalPosition, outside.LocalRotation);
        if (weaponsTransformInFirstPerson is { } within) placeInFirstPerson = (within.LocalPosition, within.LocalRotation);
    }

    /// <summary>For a character that is put together while the game runs.</summary>
    public void getPlayerWeaponsManagerComponents()
    {
        getComponents();
        anyWeaponAvailable = checkAndSetWeaponsAvailable();
        // The current weapon and its rotation are read only after the check has found one to read.
        if (anyWeaponAvailable)
        {
            getCurrentWeapon();
            getCurrentWeaponRotation(currentIKWeapon);
        }
        RememberCameras();
    }

    /// <summary>
    /// A camera that is missing is remembered with a field of view of 0.
    /// </summary>
    void RememberCameras()
    {
        getMainCameraTransform();
        (originalFov, originalWeaponsCameraFov) = (getMainCamera()?.FieldOfView ?? 0, weaponsCamera?.FieldOfView ?? 0);
    }

    /// <summary>On the body, or before the eyes.</summary>
    void HangWeapons(bool firstPerson)
    {
        var (parent, place) = firstPerson ? (firstPersonParent, placeInFirstPerson) : (thirdPersonParent, placeInThirdPerson);
        // Without a parent for this view the weapons stay where they hang.
        if (weaponsParent == null || parent == null) return;

        // The parent comes first, because the local pose counts from it.
        weaponsParent.SetParent(parent);
        weaponsParent.SetLocalPose(place.Position, place.Rotation);
    }

    static void PutAway(IKWeaponSystem weapon, bool firstPerson)
    {
        var place = (firstPerson ? weapon.firstPersonWeaponInfo : weapon.thirdPersonWeaponInfo).keepPosition;
        if (weapon.weaponGameObject == null || place == null) return;

        // The local values of keepPosition count from its own parent, so in third person the
        // weapon goes under that same parent and lies exactly in the holster. In first person they
        // are applied below the weapon's own transform instead.
        weapon.weaponGameObject.Transform.SetParent(firstPerson ? weapon.Transform : place.Parent);
        weapon.weaponGameObject.Transform.SetLocalPose(place.LocalPosition, place.LocalRotation);
    }

    /// <summary>Things of the inventory have to be there as well; it may have begun before and given them out itself.</summary>
    void StoreOwned()
    {
        // Without an inventory the comparison is null == false, which is false, so nothing is
        // picked up. A weapon that is there already is passed over, or it would be added a second
        // time.
        foreach (var weapon in weaponsList)
            if (weapon != null && weapon.weaponEnabled && playerInventoryManager?.existInPlayerInventoryFromName(weapon.getWeaponSystemName()) == false)
                playerInventoryManager.tryToPickUpObjectByName(weapon.getWeaponSystemName(), 1);
    }

    /// <summary>
    /// Without a camera manager the view counts as third person.
    /// </summary>
    public void checkTypeView() => isThirdPersonView = playerCameraManager == null || !playerCameraManager.isFirstPersonActive();
    public void checkTypeViewBeforeStart() => checkTypeView();

    /// <summary>Also while one takes the place of another.</summary>
    internal bool IsArmed => isUsingWeapons() || changingWeapon;
    /// <summary>
    /// IsArmed is handed over as it is at this moment, so code that changes a carrying flag has to
    /// call this again for the claim to follow.
    /// </summary>
    void TellGun() => playerManager?.Claims.Set(this, While.Gun, IsArmed);
    public bool isUsingWeapons() => carryingWeaponInThirdPerson || carryingWeaponInFirstPerson;
    public bool isAimingWeapons() => aimingInThirdPerson || aimingInFirstPerson;
    public bool isAimingInThirdPerson() => aimingInThirdPerson;
    public bool isAimingInFirstPerson() => aimingInFirstPerson;
    public bool weaponsAreMoving() => changingWeapon || keepingWeapon;

    /// <summary>
    /// One moving hand is enough here: right moving and left still gives true.
    /// isPlayerCarringWeapon asks for both hands instead.
    /// </summary>
    public bool currentWeaponIsMoving() => usingDualWeapon
        ? currentRightIKWeapon != null && currentRightIKWeapon.moving || currentLeftIkWeapon != null && currentLeftIkWeapon.moving
        : currentIKWeapon != null && currentIKWeapon.moving;

    public bool isPlayerCarringWeapon() => usingDualWeapon
        ? currentRightIKWeapon != null && currentRightIKWeapon.isPlayerCarringWeapon() && currentLeftIkWeapon != null
            && currentLeftIkWeapon.isPlayerCarringWeapon()
        : currentIKWeapon != null && currentIKWeapon.isPlayerCarringWeapon();

    /// <summary>
    /// With a pair, the name of either weapon matches.
    /// </summary>
    public bool isPlayerUsingWeapon(string weaponNameToCheck) => usingDualWeapon
        ? weaponNameToCheck == currentRighWeaponName || weaponNameToCheck == currentLeftWeaponName
        : weaponNameToCheck == currentWeaponName;

    public bool isPlayerCrouching() => playerManager is { crouching: true };
    public bool isPlayerOnZeroGravityMode() => playerManager != null && playerManager.isPlayerOnZeroGravityMode();
    public bool isCameraTypeFree() => !lockedCameraActive;
    public bool canPlayerMove() => canMove;

    /// <summary>A device, a menu or something in the hands leaves no time for weapons.</summary>
    public bool playerIsBusy() => carryingPhysicalObject || editingWeaponAttachments ||
        playerManager != null && (playerManager.usingDevice || !turnBasedCombatActionActive && (playerManager.usingSubMenu || playerManager.playerMenuActive));

    /// <summary>
    /// True without a playerManager as well; only a close combat attack in process forbids input.
    /// </summary>
    public bool canUseInput() => playerManager is not { closeCombatAttackInProcess: true };
    /// <summary>
    /// A pair passes without a look at its weapons, whereas a single weapon has to be the chosen
    /// one.
    /// </summary>
    public bool canUseWeaponsInput() => canMove && weaponsModeActive && !playerCurrentlyBusy && anyWeaponAvailable &&
        (usingDualWeapon || currentIKWeapon is { currentWeapon: true }) && canUseInput() && playerManager is not { usingGenericModelActive: true };
    public bool canUseCarriedWeaponsInput() => canUseWeaponsInput() && isUsingWeapons();
}
