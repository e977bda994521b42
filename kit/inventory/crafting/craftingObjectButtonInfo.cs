namespace Qorvel;

/// <summary>A row of the crafting menu: an object, an ingredient, or what is being made.</summary>
public class craftingObjectButtonInfo : Behaviour
{
    public Label objectNameText, amountAvailableToCreateText;
    public Image objectImage;
    public Slider objectSlider;

    [RunTime] public string objectCategoryName = "", objectName = "";
    [RunTime] public bool objectAssigned;

    internal void Show(string category, string name, Texture icon, string amount, Color? color = null)
    {
        (objectCategoryName, objectName, objectAssigned) = (category, name, true);
        SceneObject.Active = true;
        objectNameText?.Text = name;
        amountAvailableToCreateText?.Text = amount;
        if (color is { } told) amountAvailableToCreateText?.Color = told;
        if (objectImage == null) return;

        objectImage.Texture = icon;
        objectImage.Enabled = icon is not null;
    }

    internal void Clear()
    {
        objectAssigned = false;
        SceneObject.Active = false;
    }
}
