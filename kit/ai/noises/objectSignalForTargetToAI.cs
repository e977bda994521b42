namespace Qorvel;

/// <summary>Calls characters of the AI to itself, all within reach or only the nearest, until that one has come.</summary>
public class objectSignalForTargetToAI : Behaviour
{
    public float rangeToDetectAI = 20;
    public int layerDetection;
    public bool activateDetectionAtStart;
    /// <summary>Seconds between two calls to all of them.</summary>
    public float sendDetectionSignalRate;

    public bool checkToSendToSingleAI;
    public bool disableSignalOnceAIReached;
    public int noiseID = -1;

    [RunTime] public bool singleAIDetected;
    [RunTime] public SceneObject currentAIDetected;
    [RunTime] public findObjectivesSystem currentFindObjectivesSystem;
    [RunTime] public AINavMesh currentAINavMesh;

    Routine signal;

    protected override void OnStart()
    {
        if (activateDetectionAtStart) activateSignalWithRate();
    }

    public void activateSignalWithRate() => StartRoutine(ref signal, Call());
    public void stopActivateSignalWithRate() => StopRoutine(ref signal);

    IEnumerator<Wait> Call()
    {
        const float there = .5f;
        float? calledAt = null;
        while (true)
        {
            // whom it has called may be gone
            singleAIDetected &= currentAINavMesh != null;
            if (singleAIDetected)
            {
                if (!IsComing) checkToDetectAI();
                else if (disableSignalOnceAIReached && Away(currentAIDetected.Transform.Position) < there + currentAINavMesh.minDistanceToObjects) yield break;
            }
            else if (calledAt is not { } last || Time.Now > last + sendDetectionSignalRate)
            {
                calledAt = Time.Now;
                checkToDetectAI();
            }
            yield return Wait.PhysicsStep;
        }
    }

    /// <summary>It goes to where it has heard the call, which may have moved on since.</summary>
    bool IsComing => currentAINavMesh.getCurrentTarget() is { } target && (target == Transform || Away(target.Position) < 1);

    float Away(Vector3 place) => (place - Transform.Position).WithY(0).Length();

    public void checkToDetectAI()
    {
        var place = Transform.Position + Vector3.Up;
        if (!checkToSendToSingleAI)
        {
            applyDamage.sendNoiseSignal(rangeToDetectAI, place, layerDetection, 0, true, noiseID);
            return;
        }
        currentAIDetected = applyDamage.sendNoiseSignalToClosestAI(rangeToDetectAI, place, layerDetection, 0, true, noiseID);
        singleAIDetected = currentAIDetected != null;
        currentFindObjectivesSystem = currentAIDetected?.Get<findObjectivesSystem>();
        currentAINavMesh = currentAIDetected?.Get<AINavMesh>();
    }
}
