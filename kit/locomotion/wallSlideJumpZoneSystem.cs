namespace Qorvel;

/// <summary>Walls to cling to and to leap between: whoever is in it looks for one.</summary>
public class wallSlideJumpZoneSystem : WayVolume
{
    public bool slideZoneActive = true;
    public float slideDownSpeedMultiplier = 1;
    /// <summary>Nobody rests on these walls.</summary>
    public bool forceSlowDownOnSurfaceActive;

    protected override bool IsOn => slideZoneActive;

    protected override bool Enter(playerComponentsManager who)
    {
        if (who.wallSlideJumpExteralControllerBehavior is not wallSlideJumpSystem slider) return false;

        // he may have died in it and come back to life
        slider.zonesAround.Remove(this);
        slider.zonesAround.Add(this);
        slider.FollowZones();
        slider.setCheckIfDetectSlideActiveState(true);
        return true;
    }

    /// <summary>A leap ends the search, and the next wall is near.</summary>
    protected override void Stay(playerComponentsManager who)
    {
        if (who.wallSlideJumpExteralControllerBehavior is wallSlideJumpSystem { checkIfDetectSlideActive: false, MaySearchAgain: true } slider
            && slider.zonesAround.Contains(this))
            slider.setCheckIfDetectSlideActiveState(true);
    }

    protected override bool Leave(playerComponentsManager who)
    {
        if (who.wallSlideJumpExteralControllerBehavior is not wallSlideJumpSystem slider) return false;

        slider.zonesAround.Remove(this);
        slider.FollowZones();
        if (slider.zonesAround.Count == 0) slider.setCheckIfDetectSlideActiveState(false);
        return true;
    }
}
