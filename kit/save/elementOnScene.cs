namespace Qorvel;

/// <summary>An object whose state is saved with its scene.</summary>
public class elementOnScene : Behaviour
{
    public int elementScene, elementID;
    public bool elementActiveState = true;

    public void setElementActiveState(bool state) => elementActiveState = state;
}
