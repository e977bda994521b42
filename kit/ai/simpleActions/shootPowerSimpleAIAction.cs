/*
 * Aims the present power and fires it until the time or the number of shots is reached. Begin
 * takes the aim, each Act presses and releases the trigger once or ends the action, and End lets
 * go of trigger and aim.
 */
namespace Qorvel;

/// <summary>Fires the present power for a while, or so many times.</summary>
public class shootPowerSimpleAIAction : aimedSimpleAIAction
{
    public float shootPowerDuration = 2;
    public bool useAmountOfProjectilesToShoot;
    public int amountOfProjectilesToShoot;
    public otherPowers mainOtherPowers;

    [RunTime] public bool aimingPower, shootingPower;

    float lastTimeAiming;

    protected override void Begin()
    {
        if (mainOtherPowers is not { } powers) return;

        if (useAmountOfProjectilesToShoot) powers.resetLastAmountOfFiredProjectiles();
        if (!powers.isAimingPower())
        {
            powers.inputSetAimPowerState(true);
            Log.If(showDebugPrint, "aim power");
        }
        (lastTimeAiming, aimingPower) = (Time.Now, true);
    }

    protected override void Act()
    {
        if (!aimingPower) return;

        // Asking for shootingPower first means that one shot is tried even with a duration or an
        // amount of 0. The duration runs from Begin, not from that shot.
        if (shootingPower && (useAmountOfProjectilesToShoot ? mainOtherPowers.getLastAmountOfFiredProjectiles() >= amountOfProjectilesToShoot
            : Time.Now > lastTimeAiming + shootPowerDuration))
        {
            endAIAction();
            return;
        }
        mainOtherPowers.inputHoldOrReleaseShootPower(true);
        mainOtherPowers.inputHoldShootPower();
        mainOtherPowers.inputHoldOrReleaseShootPower(false);
        shootingPower = true;
    }

    protected override void End()
    {
        // The flags stand in for a null check: Begin sets aimingPower only when it has found the
        // powers, and Act needs that to set shootingPower.
        if (shootingPower) mainOtherPowers.inputHoldOrReleaseShootPower(false);
        if (aimingPower) mainOtherPowers.inputSetAimPowerState(false);
        aimingPower = shootingPower = false;
    }
}
