namespace Qorvel;

/// <summary>A row that shows one stat of a thing.</summary>
public class objectStatButtonInfo : Behaviour
{
    public string objectCategoryName = "", objectName = "";
    public SceneObject buttonGameObject;
    public Label statNameText, statValueText, extraStatValueText;
    public Image statImage;
    public Slider statSlider;
    public Toggle statToggle;

    [RunTime] public bool objectAssigned;
}
