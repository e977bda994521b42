/*
 * Raises the gun in hand, fires it once it is ready and lowers it again. Begin starts the aim,
 * each Act then waits for the gun, keeps firing or calls endAIAction, and End lets go of the
 * trigger and lowers the gun. aimingWeapon and shootingWeapon carry the progress from one to the
 * next. To aim and fire, the player's character goes through the input calls and an AI through the
 * direct ones.
 */
namespace Qorvel;

/// <summary>Fires the gun in hand for a while, or so many rounds.</summary>
public class shootFireWeaponSimpleAIAction : aimedSimpleAIAction
{
    public float shootWeaponDuration = 2;
    public bool useAmountOfProjectilesToShoot;
    public int amountOfProjectilesToShoot;
    public playerWeaponsManager mainPlayerWeaponsManager;

    [RunTime] public bool aimingWeapon, shootingWeapon;

    /// <summary>
    /// Set once, by Fire, so shootWeaponDuration runs from the first shot, and the time spent
    /// waiting for the gun to be ready doesn't count.
    /// </summary>
    float lastTimeShooting;

    protected override void Begin()
    {
        if (mainPlayerWeaponsManager is not { } guns) return;

        if (useAmountOfProjectilesToShoot) guns.resetLastAmountOfFiredProjectiles();
        if (actionUsedByPlayer) guns.inputAimWeapon();
        else guns.aimCurrentWeaponWhenItIsReady(true);
        aimingWeapon = true;
    }

    protected override void Act()
    {
        if (!aimingWeapon) return;

        var guns = mainPlayerWeaponsManager;
        if (!shootingWeapon)
        {
            if (guns is { canMove: true, reloadingWithAnimationActive: false, currentIKWeapon: { } weapon } && !weapon.isReloadingWeapon()
                && !guns.currentWeaponIsMoving() && guns.isPlayerCarringWeapon() && !guns.isActionActiveInPlayer()) Fire();
        }
        else if (useAmountOfProjectilesToShoot ? guns.getLastAmountOfFiredProjectiles() >= amountOfProjectilesToShoot
            : Time.Now > lastTimeShooting + shootWeaponDuration) endAIAction();
        else PullTriggerAgain();
    }

    /// <summary>A gun that fires once for each pull has as many of them as it can take.</summary>
    void PullTriggerAgain()
    {
        var guns = mainPlayerWeaponsManager;
        // An AI asks for a shot on each Act. The player's trigger is still held since Fire, so an
        // automatic gun needs nothing more, and any other needs a release first.
        if (!actionUsedByPlayer) guns.shootWeapon(true);
        else if (guns.currentWeaponSystem is { weaponSettings.automatic: false })
        {
            guns.inputHoldOrReleaseShootWeapon(false);
            guns.inputHoldOrReleaseShootWeapon(true);
        }
    }

    void Fire()
    {
        if (actionUsedByPlayer) mainPlayerWeaponsManager.inputHoldOrReleaseShootWeapon(true);
        else mainPlayerWeaponsManager.shootWeapon(true);
        (shootingWeapon, lastTimeShooting) = (true, Time.Now);
    }

    protected override void End()
    {
        if (mainPlayerWeaponsManager is not { } guns) return;

        if (shootingWeapon) guns.inputHoldOrReleaseShootWeapon(false);
        if (guns.isCharacterShooting())
        {
            guns.resetWeaponFiringAndAimingIfPlayerDisabled();
            guns.setHoldShootWeaponState(false);
        }
        if (aimingWeapon) Lower(guns);
        aimingWeapon = shootingWeapon = false;
    }

    void Lower(playerWeaponsManager guns)
    {
        if (!actionUsedByPlayer)
        {
            guns.aimCurrentWeaponWhenItIsReady(false);
            guns.stopAimCurrentWeaponWhenItIsReady(true);
            return;
        }
        Log.If(showDebugPrint, guns.isAimingWeapons().ToString());
        // The call that raised the gun in Begin lowers it here, so it is made only while the gun
        // is up. If it is still up afterwards, the state is set outright.
        if (guns.isAimingWeapons()) guns.inputAimWeapon();
        if (guns.isAimingWeapons()) guns.setAimWeaponState(false);
        Log.If(showDebugPrint, guns.isAimingWeapons().ToString());
    }
}
