namespace Qorvel;

/// <remarks>Which power is chosen.</remarks>
public partial class otherPowers
{
    public int initialPowerIndex;
    public bool changePowersWithNumberKeysActive = true, changePowersWithMouseWheelActive = true, changePowersWithKeysActive = true;

    /// <summary>In the list.</summary>
    [RunTime] public int choosedPower;
    [RunTime] public string currentPowerName = "";
    [RunTime] public Powers currentPower;

    public void setCurrentPowerByName(string powerName) { }
    public void chooseNextPower() { }
    public void choosePreviousPower() { }
    public void inputNextOrPreviousPowerByButton(bool setNextPower) { }
    public void inputNextOrPreviousPowerByMouse(bool setNextPower) { }
    public void enableRegularPowerListElement(string powerName) { }
    public void disableRegularPowerListElement(string powerName) { }
}
