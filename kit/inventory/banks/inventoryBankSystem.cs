using Qorvel.Audio;

namespace Qorvel;

/// <summary>A chest or a locker in which a player stores things: its own, or those of all banks. Also what a shop has to sell.</summary>
public class inventoryBankSystem : Behaviour
{
    /// <summary>Otherwise it opens what all banks hold together.</summary>
    public bool useInventoryFromThisBank;
    public List<inventoryListElement> inventoryListManagerList = [];
    /// <summary>In entries.</summary>
    public bool useMaxInventoryBankSlotsAmount;
    public int maxInventoryBankSlotsAmount;
    /// <summary>Names of all that can be put in; empty for anything.</summary>
    public List<string> takesOnly = [];

    /// <summary>Seconds until the menu opens.</summary>
    public float openBankDelay;
    /// <summary>Played backwards to close it.</summary>
    public string animationName = "";
    public ClipPlayer mainAnimation;
    public Sound openSound, closeSound;
    public AudioElement openAudioElement, closeAudioElement;
    public SoundSource mainAudioSource;

    public bool useAsVendorSystem;
    public bool useGeneralBuyPriceMultiplier, useGeneralSellPriceMultiplier;
    public float generalBuyPriceMultiplayerPercentage, generalSellPriceMultiplayerPercentage;
    public bool infiniteVendorAmountAvailable;
    /// <summary>Where a shop puts what is bought.</summary>
    public Transform positionToSpawnObjects;

    public bool useEventOnInventoryEmpty, repeatEventOnInventoryEmpty;
    public EventList eventOnInventoryEmpty = new();

    /// <summary>It moves along with something.</summary>
    public bool attachToTransformActive;
    public Transform transformToAttach;
    public Vector3 localOffset;
    /// <summary>Places what falls out of it.</summary>
    public spawnObject mainSpawnObject;

    [RunTime] public List<inventoryInfo> bankInventoryList = [];
    [RunTime] public bool usingInventoryBank;
    [RunTime] public bool eventOnInventoryEmptyActivated;

    SceneObject currentPlayer;
    Routine openCoroutine;
    bool hasPlayed, isFilled;

    protected override void OnStart()
    {
        if (mainAnimation == null) mainAnimation = Get<ClipPlayer>();
        if (mainAudioSource == null) mainAudioSource = Get<SoundSource>();
        if (openSound != null) (openAudioElement ??= new()).clip = openSound;
        if (closeSound != null) (closeAudioElement ??= new()).clip = closeSound;

        isFilled = true;
        foreach (var element in inventoryListManagerList)
        {
            if (!element.addObjectToList) continue;
            if (Stock.Make(element) is { } thing)
            {
                Stock.SetPrices(thing, element, useGeneralBuyPriceMultiplier ? generalBuyPriceMultiplayerPercentage : null,
                    useGeneralSellPriceMultiplier ? generalSellPriceMultiplayerPercentage : null, infiniteVendorAmountAvailable);
                bankInventoryList.Add(thing);
            }
            else if (Qorvel_Utils.Manager<inventoryListManager>() is not null)
                Log.Warning($"WARNING: The inventory bank system configured on the object {Name} hasn't the proper inventory objects to pick by the player "
                    + "properly configured. "
                    + "Make sure the inventory list on this component has the correct fields ");
        }
        if (!attachToTransformActive || transformToAttach == null) return;

        Transform.SetParent(transformToAttach);
        Transform.LocalPosition = localOffset;
    }

    /// <summary>Whoever looks into it looks up when it is gone.</summary>
    protected override void OnDisable()
    {
        if (!usingInventoryBank) return;

        usingInventoryBank = false;
        if (currentPlayer == null || currentPlayer.Get<playerComponentsManager>() is not { } hub) return;

        hub.mainPlayerController?.setUsingDeviceState(false, this);
        if (useAsVendorSystem) hub.mainVendorUISystem?.openOrCloseVendorMenu(false);
        else hub.mainInventoryManager?.openOrCloseInventoryBankMenu(false);
    }

    /// <summary>Whoever has it open is let go first.</summary>
    public void setCurrentPlayer(SceneObject newPlayer)
    {
        if (!usingInventoryBank || currentPlayer == null) currentPlayer = newPlayer;
    }

    /// <summary>Of several who stand before it, the one who uses it.</summary>
    public void setCurrentUser(SceneObject newUser) => setCurrentPlayer(newUser);

    /// <summary>Opens it, or closes it.</summary>
    public void activateInventoryBank() => StartRoutine(ref openCoroutine, OpenOrClose());

    public void setUsingInventoryBankState(bool state)
    {
        usingInventoryBank = state;
        if (!state) checkEventOnInventoryEmpty();
    }

    public void checkEventOnInventoryEmpty()
    {
        if (!useEventOnInventoryEmpty || eventOnInventoryEmptyActivated && !repeatEventOnInventoryEmpty
            || bankInventoryList.Exists(thing => thing.amount > 0)) return;

        eventOnInventoryEmpty.Call();
        eventOnInventoryEmptyActivated = true;
    }

    public void addInventoryObjectByName(string objectName, int amountToMove)
    {
        if (getBankInventoryListFromFullBank() is { } stock) Stock.Add(stock, objectName, amountToMove);
        else Log.Warning("WARNING: No Inventory Bank Manager found in the scene, make sure to add the Main Inventory Manager prefab to the scene");
    }

    /// <returns>-1 when there is none.</returns>
    public int getInventoryObjectAmountByName(string inventoryObjectName) =>
        getBankInventoryListFromFullBank() is { } stock ? Stock.Count(stock, inventoryObjectName) : -1;

    public void removeObjectAmountFromInventory(string objectName, int amountToMove)
    {
        if (getBankInventoryListFromFullBank() is { } stock) Stock.Remove(stock, objectName, amountToMove);
    }

    public List<inventoryInfo> getBankInventoryList() => bankInventoryList;
    /// <returns>Null when all banks' things are asked for and there are none.</returns>
    public List<inventoryInfo> getBankInventoryListFromFullBank() => useInventoryFromThisBank ? bankInventoryList : Shared?.bankInventoryList;
    public Transform getPositionToSpawnObjects() => positionToSpawnObjects;

    public void spawnRandomObjectFromInventoryBank()
    {
        if (mainSpawnObject == null || getBankInventoryListFromFullBank() is not { } stock
            || Chance.Pick(stock.FindAll(thing => thing.amount > 0)) is not { } thing) return;
        if (mainSpawnObject.createObject(Qorvel_Utils.getInventoryPrefabByName(thing.Name)) is not { } fallen) return;

        if (fallen.GetBelow<inventoryObject>(inactiveToo: true) is not null) inventoryListManager.Describe(fallen, thing, 1);
        if (--thing.amount < 1) stock.Remove(thing);
    }

    /// <summary>For a saved game; one that was never there yet holds what it will begin with.</summary>
    internal List<persistanceInventoryObjectInfo> Contents() => isFilled ? bankInventoryList.ConvertAll(thing => new persistanceInventoryObjectInfo(thing))
        : inventoryListManagerList.FindAll(element => element.addObjectToList).ConvertAll(element => new persistanceInventoryObjectInfo(element));

    static inventoryBankManager Shared =>
        Qorvel_Utils.Manager<inventoryListManager>()?.mainInventoryBankManager is { } shared && shared != null ? shared : null;

    IEnumerator<Wait> OpenOrClose()
    {
        usingInventoryBank = !usingInventoryBank;
        Move(usingInventoryBank);
        Qorvel_Utils.checkAudioSourcePitch(mainAudioSource);
        AudioPlayer.PlayOneShot(usingInventoryBank ? openAudioElement : closeAudioElement, SceneObject);
        var hub = currentPlayer?.Get<playerComponentsManager>();
        hub?.mainPlayerController?.setUsingDeviceState(usingInventoryBank, this);
        if (usingInventoryBank && openBankDelay > 0) yield return Wait.Seconds(openBankDelay);

        if (hub?.mainInventoryManager is { } inventory)
        {
            // whoever has walked away in the meantime, or died, doesn't get the menu
            if (usingInventoryBank && (hub.mainPlayerController is { isDead: true }
                || hub.mainUsingDevicesSystem is { } reach
                    && !reach.deviceGameObjectList.Exists(thing => thing != null && (thing == SceneObject || thing.Transform.IsBelow(Transform)))))
            {
                activateInventoryBank();
                yield break;
            }
            if (useAsVendorSystem)
            {
                if (usingInventoryBank) inventory.setCurrentVendorSystem(SceneObject);
                hub.mainVendorUISystem?.openOrCloseVendorMenu(usingInventoryBank);
            }
            else
            {
                if (usingInventoryBank)
                {
                    inventory.setCurrentInventoryBankObject(SceneObject);
                    inventory.setCurrentInventoryBankSystem(SceneObject);
                }
                inventory.openOrCloseInventoryBankMenu(usingInventoryBank);
            }
        }
        if (!usingInventoryBank) checkEventOnInventoryEmpty();
    }

    void Move(bool opens)
    {
        if (mainAnimation?[animationName] is not { } run) return;

        run.Speed = opens ? 1 : -1;
        if (!mainAnimation.IsPlaying(animationName)) run.Time = opens ? 0 : run.Length;
        if (hasPlayed) mainAnimation.CrossFade(animationName);
        else mainAnimation.Play(animationName);
        hasPlayed = true;
    }
}
