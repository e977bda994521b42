/*
 * Holds the settings, references and shared state for throwing a melee weapon and calling it back.
 * The hands report what they take and let go through setNewGrabPhysicalObjectMeleeAttackSystem and
 * removeGrabPhysicalObjectMeleeAttackSystem, which fill or clear the fields that the throwing and
 * teleporting code reads. SetOut passes a change of objectThrown on to the attack system, the
 * player and the weapon in one go, so that they agree on whether it is out. Most of the other
 * methods are small switches and queries.
 */
namespace Qorvel;

/// <summary>Throws the melee weapon in the hand and calls it back.</summary>
/// <remarks>Meanwhile the weapon stays its owner's: the hands hold nothing else, and whatever makes them let go ends the flight.</remarks>
public partial class meleeCombatThrowReturnWeaponSystem : Behaviour
{
    public bool throwObjectEnabled = true, returnObjectEnabled = true;
    /// <summary>
    /// Bars throwing in the air, not calling back: inputThrowOrReturnObject asks about the ground
    /// only when the weapon isn't out.
    /// </summary>
    public bool playerOnGroundToActivateThrow;
    /// <summary>Of what ends a flight, and of what a throw is aimed at.</summary>
    public int throwObjectsLayerToCheck;
    public bool disableDropObjectWhenThrownOrReturning;

    public bool useEventsOnThrowReturnObject;
    public EventList eventOnThrowObject = new(), eventOnReturnObject = new();
    /// <summary>The weapon was taken away while it was out.</summary>
    public EventList eventOnDropObjectWhenIsThrown = new();

    public bool useStaminaOnThrowObjectEnabled = true, useStaminaOnReturnObjectEnabled = true;
    public string throwObjectStaminaState = "Throw Grabbed Object", returnObjectStaminaState = "Return Grabbed Object";
    /// <summary>
    /// Throw multiplies its amount by the attack system's generalStaminaUseMultiplier, so 10 at a
    /// multiplier of .5 costs 5.
    /// </summary>
    public float staminaToUseOnThrowObject = 10, staminaToUseOnReturnObject = 10;
    public float customRefillStaminaDelayAfterThrow, customRefillStaminaDelayAfterReturn;

    public grabbedObjectMeleeAttackSystem mainGrabbedObjectMeleeAttackSystem;
    public playerController mainPlayerController;
    public grabObjects mainGrabObjects;
    public staminaSystem mainStaminaSystem;
    public sliceSystem mainSliceSystem;
    public playerTeleportSystem mainPlayerTeleportSystem;
    public SceneObject playerControllerGameObject;
    public Transform mainCameraTransform;
    public playerCamera mainPlayerCamera;
    public headTrack mainHeadTrack;
    public SoundSource mainAudioSource;
    public bool showDebugPrint;

    /// <summary>From the throw until the weapon is in the hand again.</summary>
    [RunTime] public bool objectThrown;
    /// <summary>
    /// While returningThrownObject is set, throwObject refuses a new throw and
    /// inputActivateTeleport a teleport.
    /// </summary>
    [RunTime] public bool objectThrownTravellingToTarget, continueObjecThrowActivated, returningThrownObject;
    /// <summary>
    /// The first blocks throwing, calling back and teleporting alike through MayUse. The second is
    /// asked by inputThrowOrReturnObject alone, and only while stamina use is above 0.
    /// </summary>
    [RunTime] public bool throwWeaponActionPaused, throwObjectInputPausedForStamina;
    [RunTime] public float lastTimeObjectThrown, lastTimeObjectReturn;

    [RunTime] public grabPhysicalObjectMeleeAttackSystem currentMeleeWeapon;
    [RunTime] public grabPhysicalObjectSystem currentGrabPhysicalObjectSystem;
    [RunTime] public grabbedObjectMeleeAttackSystem.grabbedWeaponInfo currentGrabbedWeaponInfo;
    [RunTime] public Transform currentGrabbedObjectTransform;
    [RunTime] public Body currentObjectRigidbody;
    [RunTime] public hitCombat currentHitCombat;
    /// <summary>What spins, and where it belongs.</summary>
    [RunTime] public Transform objectRotationPoint, objectRotationPointParent;
    [RunTime] public Transform raycastCheckTransfrom;

    grabbedObjectMeleeAttackSystem Attacks => mainGrabbedObjectMeleeAttackSystem;
    /// <summary>
    /// Without a player object this component's own transform stands for the owner. Eyes falls back
    /// on it in turn, so without a camera he aims where his body faces.
    /// </summary>
    Transform Self => playerControllerGameObject != null ? playerControllerGameObject.Transform : Transform;
    Transform Eyes => mainCameraTransform != null ? mainCameraTransform : Self;

    protected override void OnStart()
    {
        // Assigned only when there is one, so that a clip already set on the audio element isn't
        // overwritten with nothing.
        if (soundOnTargetLocatedOnHoldThrowWeapon != null) onTargetLocatedOnHoldThrowWeaponAudioElement.clip = soundOnTargetLocatedOnHoldThrowWeapon;
        if (mainAudioSource != null) onTargetLocatedOnHoldThrowWeaponAudioElement.audioSource = mainAudioSource;
    }

    /// <summary>The hands have taken it.</summary>
    public void setNewGrabPhysicalObjectMeleeAttackSystem(grabPhysicalObjectMeleeAttackSystem weapon)
    {
        // Given null, only this field changes; the other fields still describe the former weapon
        // until a new one is taken.
        currentMeleeWeapon = weapon;
        if (weapon == null) return;

        // These are copies made when the weapon is taken. If the weapon's own references change
        // later, they stay as they are until this is called again.
        currentGrabbedObjectTransform = weapon.Transform;
        currentObjectRigidbody = weapon.Get<Body>();
        currentHitCombat = weapon.mainHitCombat;
        objectRotationPoint = weapon.objectRotationPoint;
        objectRotationPointParent = weapon.objectRotationPointParent;
        raycastCheckTransfrom = weapon.raycastCheckTransfrom;
    }

    /// <summary>The hands have let go of it.</summary>
    public void removeGrabPhysicalObjectMeleeAttackSystem()
    {
        // The transform, the body and the weapon info are not cleared here. Ask
        // currentMeleeWeapon, not currentGrabbedObjectTransform, whether a weapon is held.
        currentMeleeWeapon = null;
        currentGrabPhysicalObjectSystem = null;
        currentHitCombat = null;
        (objectRotationPoint, objectRotationPointParent) = (null, null);
        cancelHoldToThrowMeleeWeapon();
    }

    /// <summary>
    /// Comes separately from the weapon: taking a new weapon doesn't refresh it, though letting go
    /// clears it.
    /// </summary>
    public void setNewGrabPhysicalObjectSystem(grabPhysicalObjectSystem newGrabPhysicalObjectSystem) =>
        currentGrabPhysicalObjectSystem = newGrabPhysicalObjectSystem;
    public void setCurrentGrabbedWeaponInfo(grabbedObjectMeleeAttackSystem.grabbedWeaponInfo newGrabbedWeaponInfo) =>
        currentGrabbedWeaponInfo = newGrabbedWeaponInfo;

    public void setObjectThrownState(bool state)
    {
        // Tells only the attack system. Use SetOut where the player and the weapon have to know as
        // well, or they will disagree with this flag.
        objectThrown = state;
        Attacks?.setObjectThrownState(state);
    }

    /// <summary>It was neither destroyed nor taken away.</summary>
    bool Has(grabPhysicalObjectMeleeAttackSystem weapon) => weapon != null && currentMeleeWeapon == weapon;

    /// <summary>Everybody who has to know is told.</summary>
    void SetOut(bool state)
    {
        setObjectThrownState(state);
        mainPlayerController?.setPlayerMeleeWeaponThrownState(state);
        if (currentMeleeWeapon != null) currentMeleeWeapon.setObjectThrownState(state);
        // Comes last, so that anything it reads from the flags above already has the new value.
        Attacks?.LetHandsGrab();
    }

    public bool isCurrentWeaponThrown() => objectThrown;
    public bool isObjectThrownTravellingToTarget() => objectThrownTravellingToTarget;
    public bool isContinueObjecThrowActivated() => continueObjecThrowActivated;
    public float getLastTimeObjectThrown() => lastTimeObjectThrown;
    public float getLastTimeObjectReturn() => lastTimeObjectReturn;

    public void setThrowObjectEnabledState(bool state)
    {
        throwObjectEnabled = state;
        Log.If(showDebugPrint, $"throwObjectEnabled {state}");
    }

    /// <summary>
    /// This setter and those below only store a value; calling one doesn't itself stop or start a
    /// flight.
    /// </summary>
    public void setReturnObjectEnabledState(bool state) => returnObjectEnabled = state;
    public void setApplyDamageOnSurfaceDetectedOnReturnEnabledState(bool state) => applyDamageOnSurfaceDetectedOnReturnEnabled = state;
    public void setApplyDamageOnObjectReturnPathEnabledState(bool state) => applyDamageOnObjectReturnPathEnabled = state;
    public void setObjectThrownTravellingToTargetState(bool state) => objectThrownTravellingToTarget = state;
    public void setThrowObjectInputPausedForStaminaState(bool state) => throwObjectInputPausedForStamina = state;
    public void setThrowWeaponActionPausedState(bool state) => throwWeaponActionPaused = state;
    public void setSurfacecNotFoundState(bool state) => surfaceNotFound = state;
    public void setGeneralDamageMultiplierOnObjectReturnValue(float newValue) => generalDamageMultiplierOnObjectReturn = newValue;
    public void setGeneralDamageMultiplierOnReturnPathValue(float newValue) => generalDamageMultiplierOnReturnPath = newValue;
    public void setGeneralDamageOnSurfaceDetectedOnThrowValue(float newValue) => generalDamageOnSurfaceDetectedOnThrow = newValue;

    public void checkEventOnThrowOrReturnObject(bool state)
    {
        // True stands for the throw and false for the return; neither event is raised unless
        // useEventsOnThrowReturnObject is on.
        if (useEventsOnThrowReturnObject) (state ? eventOnThrowObject : eventOnReturnObject).Call();
    }
}
