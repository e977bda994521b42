namespace Qorvel;

/// <remarks>Who has found it, and whether he may have it.</remarks>
public partial class pickUpObject
{
    const string Ignored = "Ignore Raycast";

    public bool usableByAnything, usableByPlayer = true, usableByVehicles = true, usableByCharacters;
    public string playerTag = "Player", friendTag = "friend", enemyTag = "enemy";

    /// <summary>Of a vehicle that has found it, the driver.</summary>
    [RunTime] public SceneObject player;
    [RunTime] public SceneObject vehicle, npc;
    /// <summary>Whichever of them has it if it is taken now.</summary>
    [RunTime] public SceneObject finder;
    [RunTime] public bool finderIsPlayer, finderIsVehicle, finderIsCharacter;
    [RunTime] public vehicleHUDManager vehicleHUD;
    /// <summary>Stand close to it.</summary>
    [RunTime] public List<SceneObject> playerFoundList = [];

    SceneObject foundLast;
    pickUpsScreenInfo messages;

    protected override void OnTriggerEnter(Collider other) => checkTriggerInfo(other);

    protected override void OnTriggerExit(Collider other)
    {
        playerFoundList.Remove(other.SceneObject);
        // he may need it when he comes again
        if (other.SceneObject == foundLast) foundLast = null;
    }

    protected override void OnContactEnter(Contact contact)
    {
        if (mainCollider != null && Layers.NameOf(contact.Other.SceneObject.Layer) == Ignored) Physics.Ignore(contact.Other, mainCollider);
    }

    public void setCurrentUser(SceneObject newUser) => checkTriggerInfoByGameObject(newUser);
    public void checkTriggerInfoByGameObject(SceneObject objectToCheck) => checkTriggerInfo(objectToCheck?.Get<Collider>());

    /// <summary>Somebody has come near. The same one is heeded again after he has left, or after somebody else.</summary>
    public void checkTriggerInfo(Collider col)
    {
        if (touched || isGone || col == null || !ActiveAndEnabled) return;
        if (col.SceneObject == foundLast)
        {
            Log.If(showDebugPrint, $"character already set as current detected, cancelling the repeat of assignment {foundLast.Name}");
            return;
        }

        if (!Recognizes(col)) return;

        foundLast = col.SceneObject;
        if ((takeWithTrigger || finderIsVehicle) && checkIfCanBePicked()) mainPickupType?.takePickupByTrigger();
    }

    /// <summary>Whether it is meant for whoever has found it.</summary>
    public bool checkIfCanBePicked() =>
        usableByAnything || usableByPlayer && finderIsPlayer || usableByVehicles && finderIsVehicle || usableByCharacters && finderIsCharacter;

    public void setFinderType(bool isPlayer, bool isVehicle, bool isCharacter)
    {
        finderIsPlayer = isPlayer;
        finderIsVehicle = isVehicle;
        finderIsCharacter = isCharacter;
    }

    public void removeDeviceFromListExternalCall(SceneObject device)
    {
        foreach (var one in playerFoundList) Hub(one)?.mainUsingDevicesSystem?.removeDeviceFromListExternalCall(device);
    }

    bool Recognizes(Collider col)
    {
        var found = col.SceneObject;
        // on his way over an edge his body is a trigger, and his hands are free all the same
        if ((usableByAnything || usableByPlayer) && found.Tag == playerTag && (!col.IsTrigger || found.Get<playerController>()?.mainCollider == col))
        {
            if (!playerFoundList.Contains(found)) playerFoundList.Add(found);
            setFinderType(true, false, false);
            finder = player = found;
            messages = Hub(player)?.mainPickUpsScreenInfo;
            return true;
        }
        if ((usableByAnything || usableByVehicles) && applyDamage.getVehicleHUDManager(found) is { } hud)
        {
            if (!hud.isVehicleBeingDriven() || hud.getCurrentDriver() is not { } driver) return false;

            setFinderType(false, true, false);
            (vehicleHUD, player) = (hud, driver);
            finder = vehicle = found;
            messages = Hub(driver)?.mainPickUpsScreenInfo;
            return true;
        }
        if (!usableByAnything && !usableByCharacters || found.Get<AINavMesh>() is null && (col.IsTrigger || found.Tag != enemyTag && found.Tag != friendTag))
            return false;

        setFinderType(false, false, true);
        finder = npc = found;
        return true;
    }

    static playerComponentsManager Hub(SceneObject character) => character == null ? null : character.Get<playerComponentsManager>();
}
