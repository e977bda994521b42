/*
 * Casts one ray along raycastDirection when activePlacement is called, and moves mainTransform to
 * the hit, looking along the surface normal.
 */
namespace Qorvel;

/// <summary>Puts an object onto the surface ahead.</summary>
public class simpleRaycastPlacementDetector : Behaviour
{
    const float AboveSurface = .1f;

    public bool placementEnabled = true;
    public int raycastLayermask;
    public float raycastDistance = 2;
    public Transform raycastDirection, mainTransform;

    public void activePlacement()
    {
        // Without both transforms, or when the ray meets nothing within raycastDistance, the
        // object stays put.
        if (placementEnabled && raycastDirection is not null && mainTransform is not null
            && Physics.Ray(raycastDirection.Position, raycastDirection.Forward, out var surface, raycastDistance, raycastLayermask, triggers: false))
            mainTransform.SetPose(surface.Point + surface.Normal * AboveSurface, Quaternion.Look(surface.Normal));
    }
}
