/*
 * Offers the calls by which other code asks about a character's energy and aim and gives orders to
 * his powers. The energy queries here answer 0, isAimingPower answers false, and the orders return
 * without changing any state.
 */
namespace Qorvel;

/// <summary>A character's powers: which it has, aims and uses.</summary>
public class otherPowers : Behaviour
{
    public bool aimingInThirdPerson;

    /// <summary>
    /// True while an action has the arms; the aiming code stores the reverse of the state it is
    /// given.
    /// </summary>
    [RunTime] public bool actionActive;
    [RunTime] public float auxPowerAmount;

    public void getEnergy(float amount) { }
    public void removeEnergy(float amount) { }
    public float getCurrentEnergyAmount() => 0;
    public float getMaxEnergyAmount() => 0;
    public float getEnergyAmountToLimit() => 0;
    public void addAuxEnergyAmount(float amount) { }
    public bool isAimingPower() => false;
    public void deactivateAimMode() { }
    public void setCurrentPowerByName(string powerName) { }
    public void inputHoldOrReleaseShootPower(bool holding) { }
    public void inputHoldShootPower() { }
    public void setLastTimeFired() { }
    public void changeCameraToThirdOrFirstView(bool state) { }
    public void setAimModeSide(bool state) { }
    public void death(bool state) { }
    public void enableOrDisableIKOnPowersDuringAction(bool state) { }
}
