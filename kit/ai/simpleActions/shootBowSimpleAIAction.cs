/*
 * Aims a bow, presses its fire input on updates, and ends itself after a time or a number of
 * arrows. Begin sets aimingWeapon when there is a bow, and Act and End rely on that flag before
 * they use it.
 */
namespace Qorvel;

/// <summary>Shoots arrows for a while, or so many of them.</summary>
public class shootBowSimpleAIAction : aimedSimpleAIAction
{
    /// <summary>
    /// Counted from the start of aiming, not from the first arrow.
    /// </summary>
    public float shootWeaponDuration = 2;
    public bool useAmountOfProjectilesToShoot;
    public int amountOfProjectilesToShoot;
    /// <summary>Seconds from one arrow to the next.</summary>
    public bool useFireRate;
    public float fireRate;
    public bowSystem mainBowSystem;

    [RunTime] public bool aimingWeapon, shootingWeapon;

    float lastTimeAiming, lastTimeShoot;

    protected override bool KeepsEyesOnTarget => true;

    protected override void Begin()
    {
        if (mainBowSystem is not { } bow) return;

        // The count must start at zero, or arrows from an earlier action would end this one early.
        if (useAmountOfProjectilesToShoot) bow.resetLastAmountOfFiredProjectiles();
        bow.setArrowsManagedByInventoryState(false);
        bow.inputSetAimBowState(true);
        Log.If(showDebugPrint, "aim bow");
        lastTimeAiming = Time.Now;
        // Keeps the fire rate from holding back the first arrow once Time.Now exceeds fireRate.
        lastTimeShoot = 0;
        aimingWeapon = true;
    }

    protected override void Act()
    {
        if (!aimingWeapon) return;

        // Ends only after the fire input has been given once, so even an amount or duration of 0
        // gets one try. Aiming from second 10 for 2 seconds ends on the first update past 12.
        if (shootingWeapon && (useAmountOfProjectilesToShoot ? mainBowSystem.getLastAmountOfFiredProjectiles() >= amountOfProjectilesToShoot
            : Time.Now > lastTimeAiming + shootWeaponDuration))
        {
            endAIAction();
            return;
        }
        // With a fireRate of 0.5 and a shot at 10, the next comes after 10.5. Without useFireRate
        // the input is given on every update.
        if (useFireRate && Time.Now <= lastTimeShoot + fireRate) return;

        lastTimeShoot = Time.Now;
        setShootWeaponState(true);
    }

    public void setShootWeaponState(bool state)
    {
        mainBowSystem?.inputFireArrow();
        shootingWeapon = state;
    }

    protected override void End()
    {
        // Undoes only what Begin did; the flag also guarantees that a bow was there.
        if (aimingWeapon)
        {
            mainBowSystem.inputSetAimBowState(false);
            if (mainBowSystem.isAimingBowActive()) mainBowSystem.cancelBowLoadedStateIfActive();
            mainBowSystem.setOriginalArrowsManagedByInventoryState();
        }
        aimingWeapon = shootingWeapon = false;
    }
}
