namespace Qorvel;

/// <summary>The parts of one slot in a menu.</summary>
public class inventoryMenuIconElement : Behaviour
{
    public Button button;
    public Label iconName, amount;
    public Image icon;
    public SceneObject pressedIcon, combineIcon, equipedIcon;
    public SceneObject activeSlotContent, emptySlotContent;
    public SceneObject amountPerUnitPanel;
    public Label amountPerUnitText;
    public SceneObject infiniteAmountIcon;
    /// <summary>Where the slot's commands open.</summary>
    public Pane inventoryOptionsOnSlotPanelPosition;
    public SceneObject durabilitySliderGameObject;
    public Slider durabilitySlider;
    public SceneObject objectBrokenIconGameObject;
}
