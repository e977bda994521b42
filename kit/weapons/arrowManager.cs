/*
 * Keeps the arrow display in step with the inventory, which holds the real number;
 * currentArrowAmount is just the last count. Checking recounts and calls one of two events, using
 * an arrow checks before it removes, and updating writes the text. With useArrowsEnabled off, the
 * public methods do nothing.
 */
namespace Qorvel;

/// <summary>Shows an archer his arrows, and takes them out of his bag.</summary>
public class arrowManager : Behaviour
{
    public bool useArrowsEnabled = true;
    public inventoryManager mainInventoryManager;
    public string currentArrowInventoryObjectName = "Regular Arrow";
    /// <summary>To be bound to <see cref="bowSystem.setArrowsAvailableToFireState"/>.</summary>
    public EventList eventOnArrowsFoundOnInventory = new(), eventOnArrowsNotFoundOnInventory = new();

    public SceneObject arrowInfoPanel;
    public Label arrowAmountText;
    public Image arrowTypeIcon;
    public SceneObject infiniteArrowsIcon;

    [RunTime] public int currentArrowAmount;

    protected override void OnStart() => updateArrowAmountText();

    public void checkIfArrowsFoundOnInventory()
    {
        if (!useArrowsEnabled) return;

        Count();
        (currentArrowAmount < 1 ? eventOnArrowsNotFoundOnInventory : eventOnArrowsFoundOnInventory).Call();
    }

    public void useArrowFromInventory(int amount)
    {
        if (!useArrowsEnabled) return;

        // The event tells of the number before the removal: with one arrow left the found event is
        // called, and the text then shows 0.
        checkIfArrowsFoundOnInventory();
        // A count above 0 also proves that there is an inventory, since Count gives 0 without one.
        if (currentArrowAmount > 0) mainInventoryManager.removeObjectAmountFromInventoryByName(currentArrowInventoryObjectName, amount);
        updateArrowAmountText();
    }

    public void updateArrowAmountText()
    {
        if (!useArrowsEnabled) return;

        Count();
        if (arrowAmountText != null) arrowAmountText.Text = currentArrowAmount.ToString();
    }

    /// <summary>
    /// A missing inventory or a negative answer counts as no arrows.
    /// </summary>
    void Count() => currentArrowAmount = mainInventoryManager == null ? 0
        : Math.Max(0, mainInventoryManager.getInventoryObjectAmountByName(currentArrowInventoryObjectName));

    public void enableOrDisableArrowInfoPanel(bool state)
    {
        if (useArrowsEnabled && arrowInfoPanel != null) arrowInfoPanel.Active = state;
    }

    public void setCurrentArrowInventoryObjectName(string newName)
    {
        // Does not recount; the number and the text still belong to the former arrow until the
        // next check or update.
        if (useArrowsEnabled) currentArrowInventoryObjectName = newName;
    }

    public void setArrowTypeIcon(Texture icon, bool infinite)
    {
        if (!useArrowsEnabled) return;

        if (arrowTypeIcon != null)
        {
            // Without an icon the image is hidden and keeps its former texture.
            arrowTypeIcon.SceneObject.Active = icon != null;
            if (icon != null) arrowTypeIcon.Texture = icon;
        }
        infiniteArrowsIcon?.Active = infinite;
        // The number gives way to the infinite sign, so just one of the two is shown.
        if (arrowAmountText != null) arrowAmountText.SceneObject.Active = !infinite;
    }
}
