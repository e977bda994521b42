namespace Qorvel;

/// <summary>Draws a bow, aims and looses the arrow.</summary>
public class bowSystem : Behaviour
{
    public bool ignoreUseDrawHolsterActionAnimations;
    public bool aimingBowActive;

    public void inputFireArrow() { }
    public void inputStopFireArrowWithoutAim() { }
}
