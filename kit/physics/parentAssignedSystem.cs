namespace Qorvel;

/// <summary>Names the object that whatever attaches itself here becomes a child of, such as the whole platform instead of one of its parts.</summary>
public class parentAssignedSystem : Behaviour
{
    public SceneObject parentGameObject;

    public void assignParent(SceneObject newParent) => parentGameObject = newParent;
    public SceneObject getAssignedParent() => parentGameObject != null ? parentGameObject : parentGameObject = SceneObject;
    public Transform getAssignedParentTransform() => getAssignedParent()?.Transform;
}
