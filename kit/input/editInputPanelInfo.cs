namespace Qorvel;

/// <summary>The template of a page of the menu that changes keys.</summary>
public class editInputPanelInfo : Behaviour
{
    /// <summary>The template of a button, with an <see cref="editButtonInput"/>.</summary>
    public SceneObject editButtonInputGameObject;
    public Transform buttonsParent;
    /// <summary>Stays the last one below the buttons.</summary>
    public SceneObject bottomGameObject;
}
