namespace Qorvel;

/// <summary>Steers round whatever the navigation mesh doesn't know: other characters, things that move.</summary>
public partial class AINavMesh
{
    public bool useDynamicObstacleDetection;
    public bool useDynamicObstacleWhenTargetIsEnemyEnabled = true;
    public int dynamicObstacleLayer;
    /// <summary>How quickly the character turns to its new direction.</summary>
    public float dynamicAvoidSpeed = 4;
    public float dynamicRaycastDistanceForward = 3;
    public float dynamicRaycastDistanceDiagonal = .5f;
    public float dynamicRaycastDistanceSides = 1;
    public float dynamicRaycastDistanceAround = 4;
    // degrees, for obstacles nearer than 3, 2 and 1
    public float minObstacleRotation = 45, mediumObstacleRotation = 65, maximumObstacleRotation = 85;

    [RunTime] public bool obstacleDetected;

    public void setUseDynamicObstacleDetectionState(bool state) => useDynamicObstacleDetection = state;
    public void setOriginalUseDynamicObstacleDetection() { }
    public void setMinObstacleRotation(float newValue) => minObstacleRotation = newValue;
    public void setMediumObstacleRotation(float newValue) => mediumObstacleRotation = newValue;
    public void setMaximumObstacleRotation(float newValue) => maximumObstacleRotation = newValue;
}
