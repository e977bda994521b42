/*
 * Hangs a list of transforms on one parent when setObjectsParent is called, or at the start if
 * setParentOnStart is set; without a parent it acts only if setNullParent allows it.
 */
namespace Qorvel;

/// <summary>Hangs objects on another one, or on none.</summary>
public class setObjectParentSystem : Behaviour
{
    public Transform parentTransform;
    public bool resetChildLocalPosition, setParentOnStart;
    /// <summary>When there is no parent, they hang on nothing afterwards.</summary>
    public bool setNullParent;
    public List<Transform> childList = [];

    protected override void OnStart()
    {
        if (setParentOnStart) setObjectsParent();
    }

    public void setObjectsParent()
    {
        if (parentTransform == null && !setNullParent) return;

        foreach (var child in childList)
        {
            if (child == null) continue;

            child.SetParent(parentTransform);
            // Has to follow SetParent, since a local position is measured from the parent; with no
            // parent it is left alone.
            if (parentTransform != null && resetChildLocalPosition) child.LocalPosition = Vector3.Zero;
        }
    }

    public void setParentTransform(Transform newParent) => parentTransform = newParent;
    public Transform getParentTransform() => parentTransform;
    public void setParentOnStartState(bool state) => setParentOnStart = state;
}
