/*
 * Holds a character's health and steers it from its start through death and back. OnCreate and
 * OnStart save settings that can be put back later, then set up shield, bars, receivers and aim
 * point. After that, OnFrame either waits for the resurrection of the dead or regenerates the
 * living. The value events, weak spots and shield work on the same healthAmount, dead flag and
 * advancedSettings. Many overrides only hand out these fields, so that code holding a plain
 * healthManagement can ask for them.
 */
namespace Qorvel;

/// <summary>A character's health, from the first scratch to its death and back.</summary>
/// <remarks>Every harm ends in <see cref="Receive"/>, however it came.</remarks>
public partial class health : healthManagement
{
    public float healthAmount = 100;
    /// <summary>0 for the amount that it starts with.</summary>
    public float maxHealthAmount = 100;
    public advancedSettingsClass advancedSettings = new();
    /// <summary>False for a thing that is hurt like a character.</summary>
    public bool objectIsCharacter = true;

    /// <summary>Where enemies aim; made where it is missing.</summary>
    public Transform placeToShoot;
    public bool placeToShootActive = true;
    public bool useImpactSurface;
    public int impactDecalIndex;
    public string impactDecalName = "";

    public playerStatsSystem playerStatsManager;
    public string healthStatName = "Current Health";
    public string maxHealthStatName = "Max Health";

    public bool showDamageReceivedDebugInfo;

    /// <summary>Health together with all that pickups on their way have promised.</summary>
    [RunTime] public float auxHealthAmount;
    [RunTime] public bool driving, drivingRemotely, ignoreIfCharacterDrivingOnDamageReceiver;
    [RunTime] public bool playerMenuActive;
    /// <summary>
    /// Set at the end of the first frame's check for value events, not by OnStart.
    /// </summary>
    [RunTime] public bool initialized;
    [RunTime] public string originalTag = "";

    Vector3 originalPlaceToShootPosition;

    protected override void OnCreate()
    {
        // These two are saved here, while the other originals are saved in OnStart; a change made
        // in between doesn't become the original.
        originalUseShieldState = useShield;
        originalUseWeakSpots = advancedSettings.useWeakSpots;
    }

    protected override void OnStart()
    {
        // Has to come before anything that divides by the maximum, such as a value event in
        // percent. With health 80 and maximum 0, the maximum becomes 80.
        if (maxHealthAmount == 0) maxHealthAmount = healthAmount;
        auxHealthAmount = healthAmount;
        originalTag = SceneObject.Tag;

        PrepareEffects();
        // Passing the flag its own value looks idle, but this is what starts or disables the
        // shield's components and fills maxShieldAmount.
        setShieldState(useShield);
        StartBars();
        FindReceivers();
        PreparePlaceToShoot();

        // Saved once the setup above is done, so these hold the values as they stand after it.
        originalGeneralDamageMultiplier = generalDamageMultiplier;
        originalInvincibleValue = invincible;
        originalUseEventOnHealthValueList = useEventOnHealthValueList;
        originalActivateRagdollOnDamageReceivedState = advancedSettings.activateRagdollOnDamageReceived;
        updateSlider(healthAmount);
    }

    protected override void OnFrame()
    {
        if (!initialized)
        {
            // Lets a character that starts out hurt call its events without a hit: a start at 20
            // calls an entry for falling below 25.
            checkEventOnHealthValueList(receivingDamage: true);
            initialized = true;
        }
        // Runs for the dead as well, so it stands before the test for death.
        ForgetOldHits();

        if (dead)
        {
            ResurrectWhenDue();
            // Skips regeneration and the shield's slider for this frame, even if the character has
            // just been resurrected.
            return;
        }
        Regenerate();
        if (HasShield) mainShieldSystem.updateSliderState();
    }

    protected override void OnDestroy()
    {
        // At a time scale of 0 the bar isn't removed.
        if (Time.Scale > 0) removeHealthSlider();
    }

    public override bool isDead() => dead;
    public override bool checkIfDeadWithHealthManagement() => dead;
    public override float getCurrentHealthAmount() => healthAmount;
    public override float getCurrentHealthAmountWithHealthManagement() => healthAmount;
    public float getMaxHealthAmount() => maxHealthAmount;
    public override float getMaxHealthAmountWithHealthManagement() => maxHealthAmount;
    /// <summary>
    /// Health above the maximum also counts as full.
    /// </summary>
    public override bool checkIfMaxHealthWithHealthManagement() => healthAmount >= maxHealthAmount;

    public override bool isCharacterWithHealthManagement() => objectIsCharacter;
    public override SceneObject getCharacterWithHealthManagement() => SceneObject;
    public override SceneObject getCharacterOrVehicleWithHealthManagement() => SceneObject;
    public override void killCharacterIfCurrentlyDrivingVehicle() => applyDamage.killCharacterIfCurrentlyDrivingVehicle(SceneObject);
    public override void explodeVehicleIfCharacterCurrentlyDriving() => applyDamage.explodeVehicleIfCharacterCurrentlyDriving(SceneObject);

    public Transform getPlaceToShoot() => placeToShoot;
    public override Transform getPlaceToShootWithHealthManagement() => placeToShoot;
    public override SceneObject getPlaceToShootGameObjectWithHealthManagement() => placeToShoot == null ? null : placeToShoot.SceneObject;
    public override void changePlaceToShootPosition(bool state) => setPlaceToShootPositionOffset(state ? 1 : 0);
    /// <summary>
    /// Measured from the saved position and not from the current one, so repeated calls don't add
    /// up: an offset of 1 twice is still 1 down, and 0 puts the point back.
    /// </summary>
    public override void setPlaceToShootPositionOffset(float newValue) => setPlaceToShootLocalPosition(originalPlaceToShootPosition - Vector3.Up * newValue);

    public override void setPlaceToShootLocalPosition(Vector3 newValue)
    {
        // Does nothing without an aim point, as when placeToShootActive is off and none was
        // assigned.
        if (placeToShoot != null) placeToShoot.LocalPosition = newValue;
    }

    public bool isUseImpactSurfaceActive() => useImpactSurface;
    public override bool isUseImpactSurfaceActiveWithHealthManagement() => useImpactSurface;
    public int getDecalImpactIndex() => impactDecalIndex;
    public override int getDecalImpactIndexWithHealthManagement() => impactDecalIndex;

    public void setDrivingState(bool state) => driving = state;
    public void setDrivingRemotelyState(bool state) => drivingRemotely = state;
    public void setIgnoreIfCharacterDrivingOnDamageReceiverState(bool state) => ignoreIfCharacterDrivingOnDamageReceiver = state;
    public override void setPlayerMenuActiveState(bool state) => playerMenuActive = state;
    public bool isPlayerMenuActive() => playerMenuActive;

    /// <summary>Who still takes damage when dead has to stay awake.</summary>
    public void checkIfEnabledStateCanChange(bool state)
    {
        if (!receiveDamageEvenDead) Enabled = state;
    }

    void PreparePlaceToShoot()
    {
        // Without this, no point is made and no original position is saved for the offsets.
        if (!placeToShootActive) return;

        if (placeToShoot == null)
        {
            SceneObject place = new("Place To Shoot");
            SceneObject.Add(place);
            placeToShoot = place.Transform;
        }
        // Saved after a missing point has been made and added to the character, so both cases have
        // a position to return to.
        originalPlaceToShootPosition = placeToShoot.LocalPosition;
    }

    /// <summary>What makes this body differ from others when it is hit.</summary>
    public class advancedSettingsClass
    {
        /// <summary>Weak spots don't multiply the damage.</summary>
        public bool notHuman;
        public bool useWeakSpots;
        public List<weakSpot> weakSpots = [];
        public bool useHealthAmountOnSpotEnabled = true;
        public bool haveRagdoll;
        public bool allowPushCharacterOnExplosions = true;
        public bool activateRagdollOnDamageReceived = true;
        /// <summary>Harder hits throw the character down.</summary>
        public float minDamageToEnableRagdoll;
        public bool ragdollCanReceiveDamageOnImpact;
        /// <summary>Throws the character down.</summary>
        public EventList ragdollEvent = new();
    }
}
