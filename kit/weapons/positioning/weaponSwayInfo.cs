namespace Qorvel;

/// <summary>How a weapon trails behind the view and bobs with the steps of its bearer, in one view.</summary>
public class weaponSwayInfo
{
    public bool useSway;
    /// <summary>Looking about less than this moves nothing.</summary>
    public float minMouseAmountForSway = 0.2f;

    /// <summary>Metres for each unit of looking about.</summary>
    public bool usePositionSway;
    public float swayPositionVertical = 0.02f, swayPositionHorizontal = 0.03f;
    public float swayPositionMaxAmount = 0.03f;
    public float swayPositionSmooth = 2, resetSwayPositionSmooth = 2;
    public bool useSwayPositionClamp;
    public Vector2 swayPositionHorizontalClamp, swayPositionVerticalClamp;

    /// <summary>Degrees for each unit of looking about.</summary>
    public bool useRotationSway;
    public float swayRotationVertical = 20, swayRotationHorizontal = 30;
    public float swayRotationSmooth = 3, resetSwayRotationSmooth = 3;
    public bool useSwayRotationClamp;
    public Vector2 swayRotationClampX = new(-20, 20), swayRotationClampZ = new(-15, 15);

    public bool useBobPosition;
    public Vector3 bobPositionSpeed = new(5, 10, 3), bobPositionAmount = new(0.01f, 0.05f, 0.05f);
    public bool useInputMultiplierForBobPosition;
    /// <summary>While the character walks on or back.</summary>
    public Vector3 movingExtraPosition;

    /// <summary>Degrees for each unit of walking.</summary>
    public bool useBobRotation;
    public float bobRotationVertical = 15, bobRotationHorizontal = 10;
    public bool useInputMultiplierForBobRotation;

    public float resetSwayValueSpeed = 5;

    public float swayPositionRunningMultiplier = 1, swayRotationRunningMultiplier = 1;
    public float bobPositionRunningMultiplier = 1, bobRotationRunningMultiplier = 1;

    // what is left of each while the weapon is aimed
    public float swayPositionPercentageAiming, swayRotationPercentageAiming;
    public float bobPositionPercentageAiming, bobRotationPercentageAiming;
}
