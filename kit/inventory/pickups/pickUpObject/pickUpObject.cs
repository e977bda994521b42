namespace Qorvel;

/// <summary>A thing in the world that a character or a vehicle can pick up.</summary>
public partial class pickUpObject : Behaviour
{
    public pickUpMode pickUpOption;
    /// <summary>Whoever touches it has it.</summary>
    public bool takeWithTrigger = true;
    public bool moveToPlayerOnTrigger = true;
    public bool staticPickUp;
    public bool canBeExamined;
    public bool ignoreExamineObjectBeforeStoreEnabled;

    public bool usableByAnything, usableByPlayer = true, usableByVehicles = true, usableByCharacters;
    public string playerTag = "Player", friendTag = "friend", enemyTag = "enemy";

    public Sound pickUpSound;
    public Audio.AudioElement pickUpSoundAudioElement;
    public bool showPickupInfoOnTaken = true;
    public bool usePickupIconOnTaken;
    public Texture pickupIcon;
    public bool usePickupIconOnScreen = true;
    public string pickupIconGeneralName = "", pickupIconName = "";

    public bool useEventOnTaken;
    public EventList eventOnTaken = new();
    public bool useEventOnRemainingAmount;
    public EventList eventOnRemainingAmount = new();
    public bool sendPickupFinder;
    public EventList<SceneObject> sendPickupFinderEvent = new();
    public bool useRemoteEvent;
    public List<string> remoteEventList = [];
    public bool showDebugPrint;

    public pickupType mainPickupType;
    public inventoryObject inventoryObjectManager;
    public deviceStringAction deviceStringActionManager;
    public SphereCollider mainSphereCollider;
    public Collider mainCollider;
    public Body mainRigidbody;

    [RunTime] public SceneObject player, vehicle, npc, finder;
    [RunTime] public bool finderIsPlayer, finderIsVehicle, finderIsCharacter;
    [RunTime] public vehicleHUDManager vehicleHUD;

    protected override void OnStart() => getComponents();

    public void setCurrentUser(SceneObject newUser) { }
    public void checkTriggerInfoByGameObject(SceneObject objectToCheck) { }
    public void checkTriggerInfo(Collider col) { }
    public void pickObjectByButton() { }
    public void cancelPickObject() { }
    public void activateObjectTrigger()
    {
        if (mainSphereCollider != null) mainSphereCollider.Enabled = true;
    }

    public void checkEventOnRemainingAmount() { }
    public void playPickupSound() { }
    public void showRecieveInfo(string info) { }
    public void removePickupFromLevel() { }

    public enum pickUpMode { trigger, button }
}
