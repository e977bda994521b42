namespace Qorvel;

/// <summary>A character's powers: which it has, aims and uses.</summary>
public class otherPowers : Behaviour
{
    public bool aimingInThirdPerson;

    public bool isAimingPower() => false;
    public void deactivateAimMode() { }
    public void setCurrentPowerByName(string powerName) { }
    public void inputHoldOrReleaseShootPower(bool holding) { }
    public void inputHoldShootPower() { }
    public void setLastTimeFired() { }
    public void death(bool state) { }
}
