namespace Qorvel;

/// <summary>Lets a character throw what the inventory has: a throw begins, and is confirmed or not.</summary>
public class throwGrenadeSystem : Behaviour
{
    public bool throwGrenadeEnabled = true;
    public string grenadeInventoryObjectName = "Grenade";
    /// <summary>Without it there is always one more.</summary>
    public bool checkInventoryInfo = true;
    public inventoryManager mainInventoryManager;

    public EventList eventOnStartThrowGrenade = new(), eventOnConfirmThrowGrenade = new();

    public SceneObject grenadeInfoPanel;
    public Label grenadeAmountText;

    bool canConfirmThrowGrenade;

    protected override void OnStart() => checkGrenadesInfo();

    public void checkGrenadesInfo()
    {
        if (throwGrenadeEnabled) updateGrenadeAmountText();
        else grenadeInfoPanel?.Active = false;
    }

    public void updateGrenadeAmountText()
    {
        if (throwGrenadeEnabled && grenadeAmountText != null) grenadeAmountText.Text = Left.ToString();
    }

    public void inputStartThrowGrenade()
    {
        if (!throwGrenadeEnabled) return;

        canConfirmThrowGrenade = !checkInventoryInfo || Left > 0;
        if (canConfirmThrowGrenade) eventOnStartThrowGrenade.Call();
    }

    public void inputConfirmThrowGrenade()
    {
        if (!throwGrenadeEnabled || !canConfirmThrowGrenade) return;

        // one throw, however often the key is let go
        canConfirmThrowGrenade = false;
        eventOnConfirmThrowGrenade.Call();
        updateGrenadeAmountText();
    }

    int Left => mainInventoryManager == null ? 0 : Math.Max(mainInventoryManager.getInventoryObjectAmountByName(grenadeInventoryObjectName), 0);
}
