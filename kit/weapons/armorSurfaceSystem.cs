namespace Qorvel;

/// <summary>Catches what is shot at it, and can send it back.</summary>
public class armorSurfaceSystem : Behaviour
{
    public bool armorActive = true;
    /// <summary>Whose the projectiles are that it sends back; its own object, when empty.</summary>
    public SceneObject armorOwner;
    public BoxCollider mainCollider;

    public bool throwProjectilesToPreviousOwnerEnabled = true;
    public bool useMinAngleToReturnProjectileToOwner;
    public float minAngleToReturnProjectileToOwner;
    public bool useNewDamageLayerOnReturnProjectiles;
    public int newDamageLayerOnReturnProjectiles;
    public bool setUseCustomIgnoreTagsOnReturnProjectilesState, useCustomIgnoreTagsOnReturnProjectilesState;
    public List<string> customTagsToIgnoreOnReturnProjectilesList = [];
    public bool returnProjectilesOnContact;
    public EventList eventToReturnProjectilesOnContact = new();
    public bool useEventOnDeflectProjectilesActivated;
    public EventList eventOnDeflectProjectilesActivated = new();

    /// <summary>Stops what goes through things, unless it has a higher number.</summary>
    public bool blockProjectilesFromBreakingThroughSurfaceEnabled;
    public int armorSurfacePriorityValue = -1;

    public bool useArmorHealthAmount;
    public float armorHealthAmount, maxArmorHealthAmount;
    public bool disableArmorOnEmptyHealth;
    public bool useEventOnArmorHealthEmpty;
    public EventList eventOnArmorHealthEmpty = new();
    public bool useEventOnArmorHealthDamaged;
    public EventList eventOnArmorHealthDamaged = new();

    [RunTime] public List<projectileSystem> projectilesStored = [];

    public void addProjectile(projectileSystem newProjectile) { }
    public bool thereAreProjectilesStored() => projectilesStored.Count > 0;
    public void throwProjectilesStored(Vector3 throwDirection) { }
    public void throwProjectilesStoredCheckingDirection(Transform playerTransform, Transform cameraTransform) { }
    public void destroyProjetilesOnShield() { }
    public void setArmorActiveState(bool state) => armorActive = state;
    /// <summary>For a time it is one way, and the other way after that.</summary>
    public void setEnableArmorSurfaceStateWithDuration(float delay, bool stateBefore, bool stateAfter) { }
    public void setTriggerScaleValues(Vector3 newCenter, Vector3 newSize) { }
    public void setArmorDamage(float damageAmount) { }
    public void addArmorHealth(float amount) { }
    public void setNewArmorOwner(SceneObject newOwner) => armorOwner = newOwner;
}
