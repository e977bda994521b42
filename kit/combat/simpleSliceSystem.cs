namespace Qorvel;

/// <summary>Cuts an object, or a character, along a plane.</summary>
public class simpleSliceSystem : Behaviour
{
    public Transform[] severables = [];
    public SceneObject mainSurfaceToSlice;
    public SceneObject objectToSlice;
    public SceneObject alternatePrefab;
    /// <summary>What the inside looks like.</summary>
    public Material infillMaterial;

    public void searchBodyParts() { }
    public void setTagOnBodyParts(string newTag) { }
}
