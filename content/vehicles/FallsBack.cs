namespace HollowHunt;

/// <summary>A vehicle that flies or falls past everything comes down where all others do.</summary>
public class FallsBack : Behaviour
{
    /// <summary>Seconds without ground in flight or over a planet, and off the edge of a wall.</summary>
    const float Lost = 2.5f, OffWall = .8f;

    public vehicleGravityControl gravity;

    float stood;

    protected override void OnStart() => stood = Time.Now;

    protected override void OnFrame()
    {
        if (gravity.OnGround || gravity.rotating || gravity.isUsingRegularGravity() && !gravity.searchingSurface) stood = Time.Now;
        else if (Time.Now > stood + (gravity.powerActivated || gravity.circumnavigableSurfaceFound ? Lost : OffWall)) gravity.deactivateGravityPower();
    }
}
