namespace Qorvel;

/// <remarks>Each kind of arrow has a record, and a weapon of its own that fires it.</remarks>
public partial class bowSystem
{
    public List<bowWeaponSystemInfo> bowWeaponSystemInfoList = [];
    /// <summary>A bow that is drawn anew begins with its first kind.</summary>
    public bool resetArrowIndexOnBowStateChangeEnabled = true;
    public bool useCustomIgnoreTags;
    public List<string> customTagsToIgnoreList = [];

    public bool arrowsManagedByInventory;
    public arrowManager mainArrowManager;
    /// <summary>Seconds from the last arrow until the bow goes down.</summary>
    public float cancelBowStateOnEmptyArrowsWaitDelay = .5f;

    /// <summary>Where the hand holds the arrow, and how the arrow lies there.</summary>
    public SceneObject positionToPlaceArrow;
    public Transform arrowPositionReference;
    public SceneObject arrowMeshPrefab;

    [RunTime] public SceneObject arrowMesh;
    [RunTime] public bool arrowsAvailableToFire = true;
    [RunTime] public bool checkArrowsOnInventory;
    [RunTime] public int currentBowWeaponID;
    /// <summary>Among the kinds that the bow can shoot.</summary>
    [RunTime] public int currentMultipleArrowTypeIndex;
    [RunTime] public simpleWeaponSystem currentSimpleWeaponSystem;
    [RunTime] public bowWeaponSystemInfo currentBowWeaponSystemInfo;

    bool originalArrowsManagedByInventory;
    Routine cancelBowStateCoroutine;

    bool UsesArrowsOfInventory => arrowsManagedByInventory && checkArrowsOnInventory;

    void ChooseFirstArrow(bowHolderSystem bow)
    {
        bool keeps = !resetArrowIndexOnBowStateChangeEnabled && bow.canUseMultipleArrowType && bow.bowWeaponIDList.Count > 0;
        if (keeps) Choose(bow, currentMultipleArrowTypeIndex);
        else
        {
            setCurrentBowWeaponSystemByID(bow.getBowWeaponID());
            CountArrows();
        }
    }

    void Choose(bowHolderSystem bow, int index)
    {
        if (bow.bowWeaponIDList.Count == 0) return;

        setCurrentBowWeaponSystemByID(bow.bowWeaponIDList[index >= 0 && index < bow.bowWeaponIDList.Count ? index : 0]);
        CountArrows();
    }

    public void setCurrentBowWeaponSystemByID(int id)
    {
        // who goes first: two kinds may share one weapon
        foreach (var kind in bowWeaponSystemInfoList)
        {
            if (kind.bowWeaponID == id || !kind.isCurrentBowWeapon) continue;

            kind.isCurrentBowWeapon = false;
            if (kind.useEventOnBowSelected) kind.eventOnBowUnselected.Call();
            if (kind.mainSimpleWeaponSystem != null) kind.mainSimpleWeaponSystem.Enabled = false;
        }
        foreach (var kind in bowWeaponSystemInfoList)
            if (kind.bowWeaponID == id) Take(kind);
    }

    void Take(bowWeaponSystemInfo kind)
    {
        kind.isCurrentBowWeapon = true;
        currentBowWeaponSystemInfo = kind;
        currentSimpleWeaponSystem = kind.mainSimpleWeaponSystem;
        currentBowWeaponID = kind.bowWeaponID;
        currentMultipleArrowTypeIndex = Math.Max(0, currentBowHolderSystem?.bowWeaponIDList.IndexOf(kind.bowWeaponID) ?? 0);
        if (currentSimpleWeaponSystem != null)
        {
            currentSimpleWeaponSystem.Enabled = true;
            if (useCustomIgnoreTags) currentSimpleWeaponSystem.setCustomTagsToIgnore(customTagsToIgnoreList);
        }
        if (arrowsManagedByInventory)
        {
            checkArrowsOnInventory = kind.checkArrowsOnInventory;
            if (checkArrowsOnInventory) mainArrowManager?.setCurrentArrowInventoryObjectName(kind.arrowInventoryObjectName);
        }
        mainArrowManager?.enableOrDisableArrowInfoPanel(kind.showArrowTypeIcon);
        mainArrowManager?.setArrowTypeIcon(kind.bowIcon, !kind.checkArrowsOnInventory);
        if (kind.useEventOnBowSelected) kind.eventOnBowSelected.Call();
    }

    public void inputChangeArrowType()
    {
        if (bowActive && canUseWeaponsInput() && !aimingBowActive) changeArrowTypeByIndex(currentMultipleArrowTypeIndex + 1);
    }

    public void changeArrowTypeByIndex(int index)
    {
        if (currentBowHolderSystem is { canUseMultipleArrowType: true } bow) Choose(bow, index);
    }

    void CountArrows()
    {
        if (!UsesArrowsOfInventory) return;

        mainArrowManager?.updateArrowAmountText();
        checkIfArrowsFoundOnInventory();
    }

    void checkIfArrowsFoundOnInventory() => mainArrowManager?.checkIfArrowsFoundOnInventory();

    void checkIfArrowsFoundOnInventoryToCancelBowState()
    {
        checkIfArrowsFoundOnInventory();
        if (!arrowsAvailableToFire) StartRoutine(ref cancelBowStateCoroutine, LowerEmptyBow());
    }

    IEnumerator<Wait> LowerEmptyBow()
    {
        for (float since = now; now < since + cancelBowStateOnEmptyArrowsWaitDelay;) yield return Wait.Frame;
        cancelBowState();
    }

    void ShowArrow()
    {
        if (arrowMesh != null || arrowMeshPrefab == null || positionToPlaceArrow == null) return;

        arrowMesh = arrowMeshPrefab.Clone(positionToPlaceArrow.Transform);
        arrowMesh.Active = true;
        if (arrowPositionReference != null) arrowMesh.Transform.SetLocalPose(arrowPositionReference.LocalPosition, arrowPositionReference.LocalRotation);
    }

    public void setPositionToPlaceArrowActiveState(bool state)
    {
        positionToPlaceArrow?.Active = state;
    }

    public void stopCancelBowStateCoroutine() => StopRoutine(ref cancelBowStateCoroutine);
    public void setArrowsAvailableToFireState(bool state) => arrowsAvailableToFire = state;
    public void setArrowsManagedByInventoryState(bool state) => arrowsManagedByInventory = state;
    public void setOriginalArrowsManagedByInventoryState() => arrowsManagedByInventory = originalArrowsManagedByInventory;

    /// <summary>A kind of arrow, and what the string does for it.</summary>
    public class bowWeaponSystemInfo
    {
        public string Name = "";
        /// <summary>By which bows name it.</summary>
        public int bowWeaponID;
        public simpleWeaponSystem mainSimpleWeaponSystem;

        public bool checkArrowsOnInventory;
        public string arrowInventoryObjectName = "";
        /// <summary>Its arrows know how they meet each surface.</summary>
        public bool checkSurfaceTypeDetected;
        public List<arrowSurfaceTypeInfo> arrowSurfaceTypeInfoList = [];

        public bool showArrowTypeIcon = true;
        public Texture bowIcon;

        public bool usePullBowMultipliers;
        /// <summary>How much an arrow falls that wasn't pulled, and after how many seconds it falls less by 1.</summary>
        public float initialPullBowForceRateMultiplier = 30, pullBowForceRateMultiplier = .1f;
        /// <summary>Damage that a second adds, as a share of its own, and the most there is.</summary>
        public float pullBowDamageRateMultiplier = .1f, maxPullBowDamageRateMultiplier = 10;

        public bool useEventOnBowSelected;
        public EventList eventOnBowSelected = new(), eventOnBowUnselected = new();

        [RunTime] public bool isCurrentBowWeapon;
    }

    /// <summary>What an arrow does on a surface of this name.</summary>
    public class arrowSurfaceTypeInfo
    {
        public string Name = "";
        public bool isObstacle;
        public bool arrowBounceOnSurface;
        public bool dropArrowPickupOnBounce;
        public bool addExtraForceOnBounce;
        public float extraForceOnBounce;
    }
}
