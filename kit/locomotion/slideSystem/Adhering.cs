namespace Qorvel;

/// <summary>Holding on to what he slides on, wherever it leads: up a wall, and upside down.</summary>
public partial class slideSystem
{
    public bool adhereToSurfacesEnabled;
    public float adhereToSurfacesRotationSpeed;
    /// <summary>Whoever lets go of the surface slides no further.</summary>
    public bool disableSlideWhenDisablingAdhereState = true;
    /// <summary>Afterwards he stands again as he did before.</summary>
    public bool resetGravityDirectionOnSlideExitEnabled = true;

    [RunTime] public bool adhereToSurfacesActive;

    /// <summary>Degrees by which nobody has to turn back.</summary>
    const float NearlyUpright = 12;

    /// <summary>What was up for him when the slide began.</summary>
    Vector3 startedAt;
    /// <summary>Away from the surface that he holds on to, a little late.</summary>
    Vector3 holdsTo;

    gravitySystem Gravity => mainPlayerController?.SceneObject.Get<gravitySystem>();

    public void setAdhereToSurfacesActiveState(bool state)
    {
        if (!adhereToSurfacesEnabled || state == adhereToSurfacesActive || state && !slideActive) return;
        if (state)
        {
            (adhereToSurfacesActive, holdsTo) = (true, mainPlayerController.currentNormal);
            return;
        }
        if (disableSlideWhenDisablingAdhereState) stopSlide();
        else StopAdhering();
    }

    public void updateGravityValues()
    {
        float share = MathF.Min(1, adhereToSurfacesRotationSpeed * Time.FrameTime);
        holdsTo = (Quaternion.Blend(Quaternion.Identity, Quaternion.Between(holdsTo, slideHit.Normal), share) * holdsTo).Normalized;
        if (Gravity is not { } gravity)
        {
            // what sees him goes round with him; out of his own eyes his body turns with it
            var eyes = playerCameraTransform;
            if (eyes is null) return;

            eyes.Rotation = Quaternion.Normalize(Quaternion.Between(eyes.Up, holdsTo) * eyes.Rotation);
            return;
        }
        gravity.LeanTo(slideHit.Normal, share);
        mainPlayerController.currentNormal = gravity.currentNormal;
    }

    void StopAdhering()
    {
        if (!adhereToSurfacesActive) return;

        adhereToSurfacesActive = false;
        checkResetGravityState();
    }

    public void checkResetGravityState()
    {
        if (!resetGravityDirectionOnSlideExitEnabled || Gravity is not { } gravity) return;

        if (Vector3.Angle(gravity.currentNormal, startedAt) > NearlyUpright)
        {
            gravity.checkRotateToSurface(startedAt, 2);
            return;
        }
        gravity.LeanTo(startedAt, 1);
        mainPlayerController.currentNormal = gravity.currentNormal;
    }

    public void setResetGravityDirectionOnSlideExitEnabledState(bool state) => resetGravityDirectionOnSlideExitEnabled = state;
    public void setOriginalResetGravityDirectionOnSlideExitEnabled() =>
        resetGravityDirectionOnSlideExitEnabled = originalResetGravityDirectionOnSlideExitEnabled;
}
