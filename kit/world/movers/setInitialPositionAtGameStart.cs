/*
 * Gives every listed transform the same position and rotation, at the start if enabled or whenever
 * setInitialPosition is called. The pose comes from a custom transform or from the two offsets,
 * and the height can be taken from the ground below.
 */
namespace Qorvel;

/// <summary>Puts things into one place when the game begins.</summary>
public class setInitialPositionAtGameStart : Behaviour
{
    const float AboveGround = .1f;

    public bool setInitialPositionEnabled;
    public Vector3 positionOffset, rotationOffset;
    /// <summary>Where this is, instead.</summary>
    public bool useCustomTransform;
    public Transform customTransform;
    /// <summary>On the ground below it.</summary>
    public bool adjustObjectToSurface;
    public int layerToPlaceElements;
    public List<Transform> objectsToMoveList = [];

    protected override void OnStart()
    {
        if (setInitialPositionEnabled) setInitialPosition();
    }

    public void setInitialPosition()
    {
        // Without a custom transform the offsets are themselves the world position and angles;
        // they are not added to anything.
        var (place, angles) = useCustomTransform && customTransform != null ? (customTransform.Position, customTransform.Angles)
            : (positionOffset, rotationOffset);
        // If the ray meets nothing, the place stays as it was; ground at height 2 gives 2.1.
        if (adjustObjectToSurface && Physics.Ray(place, -Vector3.UnitY, out var ground, layers: layerToPlaceElements))
            place = ground.Point + Vector3.UnitY * AboveGround;
        foreach (var thing in objectsToMoveList) thing?.SetPose(place, Quaternion.Euler(angles));
    }
}
