namespace Qorvel;

/// <summary>Following surfaces that bend or move below the character.</summary>
public partial class gravitySystem
{
    [RunTime] public bool circumnavigableSurfaceFound;
    [RunTime] public Transform currentSurfaceBelowPlayer;
    /// <summary>What the character rides on.</summary>
    [RunTime] public SceneObject fatherDetected;
    [RunTime] public bool recalculatingSurface;

    public bool isCurcumnavigating() => circumnavigableSurfaceFound;

    /// <summary>Hangs the character and its camera on something, or on nothing.</summary>
    public void setNewParent(Transform newParent)
    {
        Transform.SetParent(newParent);
        CameraRig.SetParent(newParent);
    }

    public void setCorrectParent() => setNewParent(fatherDetected?.Transform);
}
