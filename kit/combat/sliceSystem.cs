namespace Qorvel;

/// <summary>Cuts what is in its reach.</summary>
public class sliceSystem : Behaviour
{
    [RunTime] public bool objectsDetectedOnLastSlice;

    public void activateCutExternally() { }
    public List<SceneObject> getLastCollidersListDetected() => [];
    /// <summary>Of the next cut alone.</summary>
    public void setCustomCutTransformValues(Vector3 cutOverlapBoxSize, Transform cutPositionTransform, Transform cutDirectionTransform, Transform planeDefiner1, Transform planeDefiner2, Transform planeDefiner3) { }
}
