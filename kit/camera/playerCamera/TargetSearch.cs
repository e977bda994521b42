namespace Qorvel;

/// <summary>Whom the view can be kept on, and which of them is meant.</summary>
public partial class playerCamera
{
    /// <summary>From the rig's root.</summary>
    public float maxDistanceToFindTarget;
    /// <summary>Asks the layer for them in place of the tags. What lies on it also hides them.</summary>
    public bool useLayerToSearchTargets;
    public int layerToLook;
    public List<string> tagToLookList = [];
    public bool searchPointToLookComponents;
    public int pointToLookComponentsLayer;

    public bool lookOnlyIfTargetOnScreen, checkObstaclesToTarget;
    /// <summary>The one nearest the middle of the view instead of the one nearest to the character.</summary>
    public bool getClosestToCameraCenter;
    public bool useMaxDistanceToCameraCenter;
    public float maxDistanceToCameraCenter;
    public bool lookAtBodyPartsOnCharacters;
    public List<string> bodyPartsToLook = [];
    public bool showDebugPrint;

    /// <summary>All that the last search found.</summary>
    [RunTime] public List<Transform> targetsListToLookTransform = [];
    [RunTime] public int currentTargetToLookIndex;

    float originalMaxDistanceToFindTarget, originalMaxDistanceToCameraCenterValue;
    bool originalUsemaxDistanceToCameraCenterValue;

    public void setMaxDistanceToFindTargetValue(float newValue) => maxDistanceToFindTarget = newValue;
    public void setOriginalmaxDistanceToFindTargetValue() => maxDistanceToFindTarget = originalMaxDistanceToFindTarget;
    public void setMaxDistanceToCameraCenter(bool useMaxDistance, float newValue) =>
        (useMaxDistanceToCameraCenter, maxDistanceToCameraCenter) = (useMaxDistance, newValue);

    public bool getClosestTargetToLook() => false;
    public bool getClosestTargetToLookOnLockedCamera() => false;
}
