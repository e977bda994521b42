namespace Qorvel;

/// <summary>The ground: whether the character stands on it, its slopes and stairs, and holding on to it.</summary>
public partial class playerController
{
    /// <summary>What counts as ground.</summary>
    public int layer;
    /// <summary>Measured from one metre above the feet.</summary>
    public float rayDistance;
    public bool useSphereRaycastForGroundDetection;
    public float sphereCastRadius = .4f;
    public float maxDistanceSphereCast = .5f;
    public float sphereCastOffset;
    public float maxExtraRaycastDistanceToGroundDetection = .4f;
    public bool checkIfSurfaceBelowIsTerrainEnabled = true;
    public bool useCaspsuleCastForGroundDetection;

    // metres a second by which the body is drawn to the ground
    public float regularGroundAdherence = 5;
    public float slopesGroundAdherenceUp = 2;
    public float slopesGroundAdherenceDown = 4;
    public float noAnimatorSlopesGroundAdherenceUp = 1;
    public float noAnimatorSlopesGroundAdherenceDown = 8;
    public float noAnimatorStairsGroundAdherence = 2;
    public float stairsGroundAdherence = 8;

    // how far ahead slopes and stairs are looked for
    public float maxRayDistanceRange = .5f;
    public float maxSlopeRayDistance = .5f;
    public float maxStairsRayDistance = .5f;

    public bool useMaxWalkSurfaceAngle;
    public float maxWalkSurfaceAngle;
    public bool useMaxDistanceToCheckSurfaceAngle;
    public float maxDistanceToCheckSurfaceAngle;
    public bool useMaxSlopeInclination = true;
    public float maxSlopeInclination = 80;
    public float minSlopeInclination = -80;
    public float stairsMinValue = .2f;
    public float stairsMaxValue = .25f;
    public bool checkStairsWithInclination;
    public float minStairInclination = -10;
    public float maxStairInclination = 10;
    public bool checkForStairAdherenceSystem;
    public bool useMaxAngleToCheckOnGroundStateZGFF;
    public float maxAngleToChekOnGroundStateZGFF;

    [RunTime] public bool playerOnGround;
    [RunTime] public bool checkOnGroungPaused, checkOnGroundStatePaused;
    [RunTime] public Vector3 currentNormal = Vector3.UnitY;
    [RunTime] public float hitAngle;
    [RunTime] public Transform currentSurfaceBelowPlayer;
    [RunTime] public bool terrainDetected;

    public bool isPlayerOnGround() => playerOnGround;
    /// <summary>Looks now, whatever the last step found.</summary>
    public bool checkIfPlayerOnGroundWithRaycast() => playerTransform != null && Physics.Ray(playerTransform.Position + playerTransform.Up, -playerTransform.Up, 1.3f, layer);
    public void checkOnGround() { }

    public void setOnGroundState(bool state) { }
    public void setPlayerOnGroundState(bool state) => playerOnGround = state;
    public void setCheckOnGroungPausedState(bool state) => checkOnGroungPaused = state;
    public void setcheckOnGroundStatePausedState(bool state) => checkOnGroundStatePaused = state;
    public void setCheckOnGrundStatePausedFFOrZGState(bool state) { }

    public void setCurrentNormalCharacter(Vector3 newNormal) => currentNormal = newNormal;
    public Transform getCurrentSurfaceBelowPlayer() => currentSurfaceBelowPlayer;
    public float getCurrentSurfaceHitAngle() => hitAngle;
    public bool isTerrainDetected() => terrainDetected;
    public void setTerrainDetectedState(bool state) => terrainDetected = state;
    public void setStairsValues(float stairsMin, float stairsMax, float stairsAdherence) { }
}
