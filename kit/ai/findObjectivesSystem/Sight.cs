namespace Qorvel;

/// <summary>Whether the nearest enemy is seen: in front, in plain sight and not hidden.</summary>
public partial class findObjectivesSystem
{
    /// <summary>What the looks at a target hit.</summary>
    public int layerMask;
    public bool checkRaycastToViewTarget = true;
    public int layerToCheckRaycastToViewTarget;
    public bool useVisionRange = true;
    /// <summary>Degrees, from one side to the other.</summary>
    public float visionRange = 90;
    /// <summary>Nearer than this, somebody behind the character is noticed too,</summary>
    public float minDistanceToAdquireTarget = 2;
    /// <summary>even if hidden, but not in stealth.</summary>
    public bool allowDetectionWhenTooCloseEvenNotVisible;
    public bool ignoreVisionRangeWhenGetUp;
    public float timeToIgnoreVisionRange = 1;
    public bool useMaxTimeToLoseTargetIfNotVisible;
    public float maxTimeToLoseTargetIfNotVisible = 4;
    public bool canSeeHiddenTargets, canSeeTargetsOnStealthMode;

    [RunTime] public bool seeingCurrentTarget, AICanSeeCurrentTarget, AICanDetectCurrentTarget;
    [RunTime] public bool ignoreVisionRangeActive;
    [RunTime] public float lastTimeEnemyVisible;

    public void setIgnoreVisionRangeActiveState(bool state) => ignoreVisionRangeActive = state;

    /// <summary>Whether a look from the eyes at the target meets it within so many metres; 0 is without end.</summary>
    public bool checkIfTargetVisible(float rayDistance) => false;
    public bool checkIfTargetIsPhysicallyVisible(SceneObject objectToCheck, bool checkingSuspect) => false;
    /// <summary>Chance in percent that the character notices a target behind it.</summary>
    public void checkIfAIDetectsTargetOnRangeOutOfViewWithProbability(float probability) { }
}
