namespace Qorvel;

/// <summary>A slope to slide down.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class slideZoneSystem : WayVolume
{
    public bool slideZoneActive = true;
    public float slideSpeedMultiplier = 1;
    public bool setEnterStateActive = true, setExitStateActive = true;
    /// <summary>Only gives those who slide already another direction, a jump, or another hold on the ground.</summary>
    public bool justUpdateSlideTransform, justActivateJumpStateOnSlide, justSetAdhereToSurfacesActiveState;
    public Vector3 impulseOnJump;
    public bool adhereToSurfacesActiveState;
    public bool setResetGravityDirectionOnSlideExitEnabledState, resetGravityDirectionOnSlideExitEnabledState;
    /// <summary>Looks down the slope.</summary>
    public Transform slideTransform;
}
