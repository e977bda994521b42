namespace Qorvel;

/// <summary>Boots that hold on anything: whoever has them on walks up walls and along ceilings.</summary>
public class gravityBootsSystem : walksAnywhere
{
    public bool gravityBootsEnabled;
    /// <summary>How fast he turns to what he walks onto.</summary>
    public float gravityBootsRotationSpeed = 10;
    /// <summary>Metres ahead from which a wall is his ground, and below him within which he comes back to it.</summary>
    public float raycastDistance = 2, groundRaycastDistance = 5;
    /// <summary>Round edges, too.</summary>
    public bool useExtraRaycastDetectionOnGravityBootsEnabled = true;
    /// <summary>Handed to his gravity: what he walks round even without the boots' help, and what not.</summary>
    public bool allowCircumnavigationOnAllSurfacesWithIgnoretagList;
    public List<string> circumnavigationOnAllSurfacesWithIgnoretagList = [];

    public bool useEventOnGravityBootsStart, useEventOnGravityBootsEnd;
    public EventList eventOnGravityBootsStart = new(), eventOnGravityBootsEnd = new();

    /// <summary>They hold him now.</summary>
    [RunTime] public bool gravityBootsActive;

    protected override bool IsActive => gravityBootsActive;
    protected override (float, float, bool) Steps => (gravityBootsRotationSpeed, raycastDistance, useExtraRaycastDetectionOnGravityBootsEnabled);
    protected override float GroundWithin => groundRaycastDistance;

    protected override void OnStart()
    {
        if (gravityBootsEnabled) Remember();
    }

    protected override void OnPhysicsStep()
    {
        if (!gravityBootsEnabled) return;

        if (IsCarried) stopGravityBoots();
        else gravityBootsActive = !mainPlayerController.wallRunningActive;
        Adhere();
    }

    public void setGravityBootsEnabledState(bool state)
    {
        if (gravityBootsEnabled == state || mainGravitySystem is null) return;

        gravityBootsEnabled = state;
        if (state) Remember();
        else stopGravityBoots();
        mainGravitySystem.setAllowCircumnavigationOnAllSurfacesWithIgnoretagListState(state && allowCircumnavigationOnAllSurfacesWithIgnoretagList);
        if (state) mainGravitySystem.setCircumnavigationOnAllSurfacesWithIgnoretagList(circumnavigationOnAllSurfacesWithIgnoretagList);
        if (state ? useEventOnGravityBootsStart : useEventOnGravityBootsEnd) (state ? eventOnGravityBootsStart : eventOnGravityBootsEnd).Call();
    }

    public void toggleGravityBootsEnabledState() => setGravityBootsEnabledState(!gravityBootsEnabled);
    public void disableGravityBootsState() => setGravityBootsEnabledState(false);
    public bool areGravityBootsActive() => gravityBootsActive;

    public void stopGravityBoots()
    {
        if (!gravityBootsActive) return;

        gravityBootsActive = false;
        LetGo();
    }
}
