namespace Qorvel;

/// <summary>The parts of a mark on the screen.</summary>
public class objectiveIconInfo : Behaviour
{
    /// <summary>Shown at the object, or at the edge of the screen nearest to it.</summary>
    public SceneObject onScreenIcon, offScreenIcon;
    public Label iconText;
    /// <summary>Says what is marked, where the kind of mark has it.</summary>
    public Label nameText;
}
