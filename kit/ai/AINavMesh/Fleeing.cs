namespace Qorvel;

/// <summary>Running away from the target.</summary>
public partial class AINavMesh
{
    public float minDistanceToRunFromTarget = 10;

    [RunTime] public bool runFromTarget;
    [RunTime] public bool reverseMoveInputDirectionActive;

    public void avoidTarget(Transform targetToAvoid) => setTarget(targetToAvoid);
    public void setAvoidTargetState(bool state) => runFromTarget = state;
    public void setReverseMoveInputDirectionActiveState(bool state) => reverseMoveInputDirectionActive = state;
}
