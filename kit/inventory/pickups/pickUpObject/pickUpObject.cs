namespace Qorvel;

/// <summary>A thing in the world that a character or a vehicle can take. What it is good for says its <see cref="pickupType"/>.</summary>
public partial class pickUpObject : Behaviour
{
    /// <summary>With the button, whatever <see cref="takeWithTrigger"/> says.</summary>
    public pickUpMode pickUpOption;
    /// <summary>Whoever touches it has it.</summary>
    public bool takeWithTrigger = true;
    /// <summary>It lies still, and is touched from within a metre.</summary>
    public bool staticPickUp;

    public pickupType mainPickupType;
    public inventoryObject inventoryObjectManager;
    public deviceStringAction deviceStringActionManager;
    /// <summary>From where it can be touched.</summary>
    public SphereCollider mainSphereCollider;
    public Collider mainCollider;
    public Body mainRigidbody;
    public bool showDebugPrint;

    protected override void OnStart()
    {
        if (pickUpSound != null) (pickUpSoundAudioElement ??= new()).clip = pickUpSound;
        getComponents();
    }

    /// <summary>Gets ready to be found.</summary>
    public void getComponents()
    {
        if (amount == 0) amount = 1;
        if (mainRigidbody == null) mainRigidbody = Get<Body>();
        if (mainCollider == null) mainCollider = Get<Collider>();
        if (mainSphereCollider == null) mainSphereCollider = GetBelow<SphereCollider>(inactiveToo: true);
        if (deviceStringActionManager == null) deviceStringActionManager = GetBelow<deviceStringAction>(inactiveToo: true);
        if (mainPickupType == null) mainPickupType = Get<pickupType>();
        if (mainPickupType is { mainPickupObject: null }) mainPickupType.mainPickupObject = this;
        ShowIcon();

        if (pickUpOption == pickUpMode.button) takeWithTrigger = false;
        if (staticPickUp)
        {
            if (mainRigidbody != null) mainRigidbody.IsKinematic = true;
            if (mainSphereCollider != null) mainSphereCollider.Radius = 1;
        }
        Describe();
        if (!takeWithTrigger || deviceStringActionManager is not { } prompt) return;

        // nobody is asked to use what he only has to touch
        prompt.setIconEnabledState(false);
        prompt.SceneObject.Tag = "Untagged";
    }

    public void setPickupOptionAsTrigger() => pickUpOption = pickUpMode.trigger;
    public void setPickupOptionAsButton() => pickUpOption = pickUpMode.button;
    public void activateObjectTrigger()
    {
        if (mainSphereCollider != null) mainSphereCollider.Enabled = true;
    }

    public enum pickUpMode { trigger, button }
}
