namespace Qorvel;

/// <summary>A slope to slide down: whoever is within slides wherever his feet find hold.</summary>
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

    protected override bool IsOn => slideZoneActive;

    protected override bool Enter(playerComponentsManager who)
    {
        if (!setEnterStateActive || who.slideExternalControllerBehavior is not slideSystem slider) return false;

        if (setResetGravityDirectionOnSlideExitEnabledState)
            slider.setResetGravityDirectionOnSlideExitEnabledState(resetGravityDirectionOnSlideExitEnabledState);
        if (justActivateJumpStateOnSlide) slider.setJumpActive(impulseOnJump);
        else if (justSetAdhereToSurfacesActiveState) slider.setAdhereToSurfacesActiveState(adhereToSurfacesActiveState);
        else
        {
            slider.setCurrentSlideTransform(slideTransform);
            if (justUpdateSlideTransform) return true;

            slider.setSlideSpeedMultiplier(slideSpeedMultiplier);
            slider.EnterZone(this);
        }
        return true;
    }

    protected override bool Leave(playerComponentsManager who)
    {
        if (!setExitStateActive || who.slideExternalControllerBehavior is not slideSystem slider) return false;

        slider.LeaveZone(this);
        if (slider.currentSlideTransform == slideTransform) slider.setCurrentSlideTransform(null);
        return true;
    }

    protected override void Stay(playerComponentsManager who)
    {
        // for whoever was thrown off and is on his feet again
        if (who.slideExternalControllerBehavior is slideSystem { checkIfDetectSlideActive: false } slider && slider.IsWithin(this))
            slider.setCheckIfDetectSlideActiveState(true, true);
    }
}
