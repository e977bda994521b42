/*
 * Raises and lowers a shield by key, turns it with the camera and throws back the projectiles that
 * its armor surface has stored. The shield is up in one of two states: shieldActive, which the key
 * controls and which uses energy, or laserActive, which a beam sets and which takes the place of
 * the first. Show derives the visible object from both flags, so it has to follow each change of
 * them. Lower ends whichever state is on, and is the common way out on death, driving, disabling
 * and deactivation.
 */
namespace Qorvel;

/// <summary>A shield that catches what is shot at its character and sends it back. It can also catch a beam, and carry that on.</summary>
public class playerShieldSystem : abilityInfo
{
    /// <summary>How fast it turns to a beam, in shares a second.</summary>
    const float Turns = 10;
    /// <summary>Metres, where nothing is in sight.</summary>
    const float Far = 1000;

    public bool shieldEnabled;
    public bool laserAbilityEnabled = true;
    /// <summary>What the character can aim at.</summary>
    public int layerToDamage;
    /// <summary>As long as it holds something, the key sends that back instead of lowering it.</summary>
    public bool returnProjectilesDetectedEnabled = true;
    public bool destroProjectilesStoredIfShieldDisabled;

    public SceneObject shield;
    public armorSurfaceSystem armorSurfaceManager;
    public SceneObject playerLaserGameObject;
    public laserPlayer laserPlayerManager;
    public otherPowers mainOtherPowers;
    /// <summary>Turns up and down, and to the sides.</summary>
    public Transform pivotCameraTransform, playerCameraTransform;
    public Transform mainCameraTransform;
    public Collider playerCollider;

    /// <summary>
    /// Not set together with laserActive: the beam clears it on arrival, and setShieldState refuses
    /// to change it while the beam is held.
    /// </summary>
    [RunTime] public bool shieldActive;
    /// <summary>It holds a beam.</summary>
    [RunTime] public bool laserActive;
    [RunTime] public SceneObject currentLaser;
    [RunTime] public Vector3 laserPosition;
    [RunTime] public laserDevice.laserType lasertype;

    /// <summary>
    /// Without a hub the character counts as not busy.
    /// </summary>
    bool IsBusy => mainPlayerAbilitiesSystem?.playerIsBusy() ?? false;
    /// <summary>On his feet, and with his hands free of a wheel.</summary>
    bool CanHoldIt => mainPlayerAbilitiesSystem?.mainPlayerController is not ({ isDead: true } or { driving: true });

    protected override void OnFrame()
    {
        // Checked in each frame because he may die or start driving with the shield already up.
        if ((shieldActive || laserActive) && !CanHoldIt) Lower();
    }

    protected override void OnDisable() => Lower();

    public override void enableAbility() => shieldEnabled = true;

    public override void disableAbility()
    {
        Lower();
        shieldEnabled = false;
    }

    public override void deactivateAbility() => Lower();
    public override void activateSecondaryActionOnAbility() => returnEnemyProjectiles();

    public override void useAbilityPressDown()
    {
        // Sending projectiles back leaves the shield up and doesn't call the use event; with
        // nothing stored, the same press lowers it.
        if (shieldActive && returnProjectilesDetectedEnabled && armorSurfaceManager?.thereAreProjectilesStored() == true) returnEnemyProjectiles();
        else
        {
            setActiveShieldState(!shieldActive);
            checkUseEventOnUseAbility();
        }
        // not every press has turned it
        abilityCurrentlyActiveFromPressDown = shieldActive;
    }

    public void setActiveShieldState(bool state)
    {
        // Only this way in respects being busy. Lower goes to setShieldState directly, so a busy
        // character can still lose the shield.
        if (!IsBusy) setShieldState(state);
    }

    public void setShieldState(bool state)
    {
        // Raising needs the ability enabled and free hands, lowering needs neither. While a beam
        // is held both are refused.
        if (laserActive || state && !(shieldEnabled && CanHoldIt)) return;

        shieldActive = state;
        Show();
        if (!state) disableAbilityCurrentActiveFromPressState();
        if (destroProjectilesStoredIfShieldDisabled) armorSurfaceManager?.destroyProjetilesOnShield();
    }

    void Lower()
    {
        // The beam goes first, since setShieldState does nothing as long as laserActive is set.
        if (laserActive) deactivateLaserForceField();
        if (shieldActive) setShieldState(false);
    }

    void Show()
    {
        bool isUp = shieldActive || laserActive;
        if (shield != null && shield.Active != isUp) shield.Active = isUp;
    }

    /// <summary>To where he looks.</summary>
    public void returnEnemyProjectiles()
    {
        if (IsBusy || !shieldActive || laserActive || armorSurfaceManager?.thereAreProjectilesStored() != true) return;

        const float past = .2f;
        var (from, way) = (Specials.LookFrom(playerCollider?.SceneObject, mainCameraTransform), mainCameraTransform.Forward);
        // Stays the target if the rays find nothing, so the projectiles still fly in the direction
        // of his look.
        var target = from + way * Far;
        // If the first ray meets his own collider, a second starts .2 metres beyond that point to
        // look past him. If it finds nothing either, the far target is kept.
        if (Physics.Ray(from, way, out var hit, layers: layerToDamage, triggers: false) &&
            (hit.Collider != playerCollider || Physics.Ray(hit.Point + way * past, way, out hit, layers: layerToDamage, triggers: false))) target = hit.Point;
        armorSurfaceManager.throwProjectilesStored(target);
    }

    public override void updateAbilityState()
    {
        // A shield held up by a beam is neither turned by the camera nor charged for energy here.
        if (shieldActive && !laserActive)
        {
            Hold();
            if (!mainPlayerAbilitiesSystem.checkAbilityUseEnergyInUpdate(useEnergyOnAbility, useEnergyWithRate, energyAmountUsed))
                mainPlayerAbilitiesSystem.deactivateAbilityByName(Name);
        }
    }

    /// <summary>Before him; it follows his look up, but not down.</summary>
    void Hold()
    {
        if (shield == null || playerCameraTransform == null) return;

        // The sign of the pivot's local X decides which of the two is followed; without a pivot it
        // is the player camera.
        shield.Transform.Rotation = pivotCameraTransform != null && pivotCameraTransform.LocalRotation.X < 0
            ? pivotCameraTransform.Rotation : playerCameraTransform.Rotation;
    }

    /// <summary>Called in each frame in which a beam meets its character.</summary>
    public void activateLaserForceField(Vector3 position)
    {
        if (!laserAbilityEnabled || !isCurrentAbility || !abilityEnabled || !CanHoldIt) return;

        // The change of state happens in the first frame of a beam only; what follows is repeated
        // in each frame.
        if (!laserActive)
        {
            (shieldActive, laserActive) = (false, true);
            disableAbilityCurrentActiveFromPressState();
            Show();
            if (destroProjectilesStoredIfShieldDisabled) armorSurfaceManager?.destroyProjetilesOnShield();
        }
        laserPosition = position;
        if (shield != null && currentLaser != null)
        {
            var facing = Quaternion.Look(currentLaser.Transform.Position - shield.Transform.Position);
            // Covers a share of the remaining angle: a frame of 0.02 seconds turns it by 0.2 of
            // the way. The limit of 1 keeps frames longer than 0.1 seconds from turning it too
            // far.
            shield.Transform.Rotation = Quaternion.Slerp(shield.Transform.Rotation, facing, MathF.Min(1, Time.FrameTime * Turns));
        }
        if (playerLaserGameObject == null) return;

        // The beam is carried on only while he aims a power, or without a break if no powers are
        // assigned.
        playerLaserGameObject.Active = mainOtherPowers == null || mainOtherPowers.isAimingPower();
        if (playerLaserGameObject.Active) laserPlayerManager?.setLaserInfo(lasertype, currentLaser, laserPosition);
    }

    /// <summary>
    /// The shield is down afterwards even if the key had raised it before the beam came, because
    /// shieldActive was cleared then.
    /// </summary>
    public void deactivateLaserForceField()
    {
        laserActive = false;
        Show();
        playerLaserGameObject?.Active = false;
        laserPlayerManager?.removeLaserInfo();
    }

    /// <summary>
    /// Should precede activateLaserForceField, which turns the shield to this emitter and hands
    /// both values on.
    /// </summary>
    public void setLaser(SceneObject emitter, laserDevice.laserType kind) => (currentLaser, lasertype) = (emitter, kind);
    public void setLaserRefractionLimit(int newValue) => laserPlayerManager?.SetReflections(newValue);
    public void setLaserAbilityEnabledState(bool state) => laserAbilityEnabled = state;
    /// <summary>
    /// Read only on raising, so a shield that is already up stays up; disableAbility lowers it as
    /// well.
    /// </summary>
    public void setShieldEnabledState(bool state) => shieldEnabled = state;
}
