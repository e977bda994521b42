namespace Qorvel;

/// <summary>Running away from the target.</summary>
public partial class AINavMesh
{
    public float minDistanceToRunFromTarget = 10;

    [RunTime] public bool runFromTarget;
    /// <summary>Runs towards it instead.</summary>
    [RunTime] public bool reverseMoveInputDirectionActive;

    public void avoidTarget(Transform targetToAvoid) => setTarget(targetToAvoid);
    public void setAvoidTargetState(bool state) => runFromTarget = state;
    public void setReverseMoveInputDirectionActiveState(bool state) => reverseMoveInputDirectionActive = state;

    Vector3 DirectionToFlee() => reverseMoveInputDirectionActive ? -AwayFromTarget() : AwayFromTarget();

    /// <summary>Ahead, where the character stands on its target.</summary>
    Vector3 AwayFromTarget()
    {
        var away = (currentPosition - targetCurrentPosition).Normalized;
        return away == default ? AITransform.Forward : away;
    }
}
