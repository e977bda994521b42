namespace Qorvel;

/// <summary>Calls up a turret that flies beside its owner and shoots at his enemies, or wherever he looks.</summary>
public class flyingTurretSystem : Behaviour
{
    /// <summary>With an <see cref="AITurret"/> and a <see cref="followObjectPositionUpdateSystem"/>.</summary>
    public SceneObject flyingTurretObjectPrefab;
    /// <summary>The place beside him that it keeps to.</summary>
    public Transform objectToFollow;
    public Transform currentCameraTransformDirection;
    /// <summary>He aims it from the beginning.</summary>
    public bool setManualFireOnTurretEnabled;
    /// <summary>His trigger fires it.</summary>
    public bool manualFireInputEnabled;
    /// <summary>It looks after itself again, so many seconds after his last shot.</summary>
    public bool reactivateAutoShootAfterDelay;
    public float delayToReactivateAutoShoot;

    [RunTime] public bool flyingTurretActive;
    [RunTime] public SceneObject flyingTurretObject;
    [RunTime] public AITurret currentAITurret;

    public bool manualControlActive => flyingTurretActive && currentAITurret is { controlOverriden: true };

    /// <summary>Whether it is there in one piece.</summary>
    public bool IsAtHand => flyingTurretActive && flyingTurretObject != null && currentAITurret is not { dead: true };

    protected override void OnDestroy()
    {
        if (flyingTurretObject != null) flyingTurretObject.Destroy();
    }

    public void enableOrDisableFlyingTurret() => setFlyingTurretActiveState(!IsAtHand);

    public void setFlyingTurretActiveState(bool state)
    {
        flyingTurretActive = state;
        // whoever lost one gets another
        if (flyingTurretObject == null || currentAITurret is { dead: true })
        {
            if (!state || flyingTurretObjectPrefab == null) return;

            Make();
        }
        if (state) flyingTurretObject.Active = true;
        enableOrDisableManualStateOnTurret(state && setManualFireOnTurretEnabled);
        if (!state) flyingTurretObject.Active = false;
        else if (setManualFireOnTurretEnabled && manualFireInputEnabled && currentAITurret is { weaponsActive: false } turret) turret.inputSetWeaponsState();
    }

    void Make()
    {
        var place = objectToFollow == null ? Transform : objectToFollow;
        flyingTurretObject = flyingTurretObjectPrefab.Clone(place.Position, place.Rotation);
        flyingTurretObject.GetBelow<followObjectPositionUpdateSystem>(inactiveToo: true)?.setObjectToFollow(place);
        currentAITurret = flyingTurretObject.GetBelow<AITurret>(inactiveToo: true);
        if (currentAITurret == null) return;

        (currentAITurret.turretAttacker, currentAITurret.currentCameraTransformDirection) = (SceneObject, currentCameraTransformDirection);
    }

    public void enableOrDisableManualStateOnTurret(bool state) => currentAITurret?.overrideTurretControlState(state);

    /// <summary>Bound to the trigger, for as long as it is held.</summary>
    public void enableOrDisableManualFireOnTurret(bool state)
    {
        if (!IsAtHand || !manualFireInputEnabled || currentAITurret is not { } turret) return;

        if (state)
        {
            turret.overrideTurretControlState(true);
            if (!turret.weaponsActive) turret.inputSetWeaponsState();
        }
        turret.inputSetShootState(state);
        if (!state && reactivateAutoShootAfterDelay) turret.disableOverrideAfterDelay(delayToReactivateAutoShoot);
    }

    public void inputToggleManualFire()
    {
        if (IsAtHand) enableOrDisableManualStateOnTurret(!manualControlActive);
    }
}
