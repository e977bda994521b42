namespace Qorvel;

/// <summary>A row of the crafting menu: an object, an ingredient, or what is being made.</summary>
public class craftingObjectButtonInfo : Behaviour
{
    public Label objectNameText, amountAvailableToCreateText;
    /// <summary>Tells where it comes from.</summary>
    public Label objectOriginText;
    public Image objectImage;
    public Slider objectSlider;

    const float Dark = .55f;

    [RunTime] public string objectCategoryName = "", objectName = "";
    [RunTime] public bool objectAssigned;

    /// <param name="lit">What he can't have yet is darker.</param>
    internal void Show(string category, string name, Texture icon, string amount, Color? color = null, bool lit = true, string origin = "")
    {
        objectCategoryName = category;
        objectName = name;
        objectAssigned = true;
        SceneObject.Active = true;
        objectNameText?.Text = name;
        amountAvailableToCreateText?.Text = amount;
        if (color is { } told) amountAvailableToCreateText?.Color = told;
        objectOriginText?.Text = origin;
        objectNameText?.Color = objectNameText.Color.WithAlpha(lit ? 1 : Dark);
        if (objectImage == null) return;

        objectImage.Color = objectImage.Color.WithAlpha(lit ? 1 : Dark);
        objectImage.Texture = icon;
        objectImage.Enabled = icon is not null;
    }

    internal void Clear()
    {
        objectAssigned = false;
        SceneObject.Active = false;
    }
}
