namespace Qorvel;

/// <summary>Asks how many units are meant.</summary>
public partial class inventoryManager
{
    public bool activeNumberOfObjectsToUseMenu;
    public SceneObject numberOfObjectsToUseMenu;
    public Pane numberOfObjectsToUseMenuRectTransform;
    /// <summary>The two buttons beside which it opens.</summary>
    public Pane numberOfObjectsToUseMenuPosition, numberOfObjectsToDropMenuPosition;
    public Label numberOfObjectsToUseText;
    /// <summary>Seconds between steps while a button is held: at first, and after a while.</summary>
    public float configureNumberObjectsToUseRate = .4f, fasterNumberObjectsToUseRate = .1f, waitTimeToUseFasterNumberObjectsToUseRate = 1;

    /// <summary>For the next use or drop.</summary>
    [RunTime] public int numberOfObjectsToUse = 1;
}
