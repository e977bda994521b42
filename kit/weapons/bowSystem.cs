namespace Qorvel;

/// <summary>Draws a bow, aims and looses the arrow.</summary>
public class bowSystem : Behaviour
{
    public bool ignoreUseDrawHolsterActionAnimations;
    public bool aimingBowActive;

    public void inputFireArrow() { }
    public void inputStopFireArrowWithoutAim() { }

    /// <summary>What an arrow does on a surface of this name.</summary>
    public class arrowSurfaceTypeInfo
    {
        public string Name = "";
        public bool isObstacle;
        public bool arrowBounceOnSurface;
        public bool dropArrowPickupOnBounce;
        public bool addExtraForceOnBounce;
        public float extraForceOnBounce;
    }
}
