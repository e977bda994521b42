namespace Qorvel;

/// <summary>Names the object that a thing belongs to, wherever it hangs.</summary>
public class parentAssignedSystem : Behaviour
{
    public void assignParent(SceneObject newParent) { }
}
