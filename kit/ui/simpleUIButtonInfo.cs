namespace Qorvel;

/// <summary>What a button that was made from a template stands for.</summary>
public class simpleUIButtonInfo : Behaviour
{
    public string currentName;
    public int ID;
    public SceneObject buttonObject;
    public Label mainText;
    public Image mainIcon;

    public void setCurrentName(string newName) => currentName = newName;
    public string getCurrentName() => currentName;
}
