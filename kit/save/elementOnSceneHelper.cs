namespace Qorvel;

/// <summary>Lets the save of a scene know about an object that came later.</summary>
public class elementOnSceneHelper : Behaviour
{
    public void setNewInstantiatedElementOnSceneManagerIngameWithInfo() { }
    public void setStatsSearchingByInfo(int currentElementScene, int currentElementID) { }
}
