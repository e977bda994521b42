namespace Qorvel;

/// <summary>Says of a surface how it may be climbed, and has those look for it who come near.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class freeClimbZoneSystem : WayVolume
{
    public bool climbZoneActive = true;
    public bool activateClimbCheckOnTriggerEnter = true;
    public bool stopClimbOnTriggerExit;
    public bool activateClimbStateAutomaticallyOnEnter;
    public bool climbAutomaticallyOnlyIfPlayerOnAir;
    public bool ignoreSurfaceToClimbEnabled;
    public bool allowClimbSurfaceOnInputEnabled;
    public bool activateAutoSlideDownOnSurface;
    public bool movementInputDisabledOnSurface;
    public bool setPlayerAsChild;
    public Transform playerParentTransform;
}
