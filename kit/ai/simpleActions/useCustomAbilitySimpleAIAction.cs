/*
 * Turns an AI to currentTarget and activates one ability along the way. startAIAction resets the
 * flags and may pause the walk. updateSystem, which runs only with useUpdateSystemCoroutine set,
 * hands over the target, keeps the eyes on it and uses the ability when due.
 * resetStatesOnActionEnd makes up for an ability not yet used and then lets go of the target.
 */
namespace Qorvel;

/// <summary>Turns an AI character to a target first, and has it use an ability then.</summary>
public class useCustomAbilitySimpleAIAction : simpleAIAction
{
    public string currentAbilityName = "";
    /// <summary>Seconds before its end counts, and those until it is used.</summary>
    public float minWaitTimeToFinishAbility = .4f, waitTimeToUseAbility = .5f;
    /// <summary>It doesn't walk meanwhile; for so many seconds, or at 0 until the end.</summary>
    public bool setMoveNavMeshPaused;
    public float moveNamveshPausedDuration;

    [RunTime] public bool abilityInProcess;
    public AIAbilitiesSystemBrain mainAIAbilitiesSystemBrain;
    public findObjectivesSystem mainFindObjectivesSystem;
    public AINavMesh mainAINavmesh;

    float lastTimeAbilityUsed;
    bool targetInfoAssigned, abilityActivated;
    Routine resuming;

    public void setCurrentAbilityName(string abilityName) => currentAbilityName = abilityName;

    public void setCurrentAbilityNameAndStartAIAction(string abilityName)
    {
        setCurrentAbilityName(abilityName);
        startAIAction();
    }

    public override void startAIAction()
    {
        base.startAIAction();
        // The base does nothing while actionEnabled is false, and then the walk mustn't be paused
        // either, as no end would come to resume it.
        if (!actionActive) return;

        targetInfoAssigned = abilityActivated = false;
        abilityInProcess = true;
        lastTimeAbilityUsed = Time.Now;
        if (!setMoveNavMeshPaused || mainAINavmesh is not { } legs) return;

        legs.setMoveNavMeshPausedDuringActionState(true);
        if (moveNamveshPausedDuration > 0) StartRoutine(ref resuming, Resume());

        IEnumerator<Wait> Resume()
        {
            yield return Wait.Seconds(moveNamveshPausedDuration);
            legs.setMoveNavMeshPausedDuringActionState(false);
        }
    }

    public override void updateSystem()
    {
        // With the default waits and an idle brain the action ends just after .4 seconds, before
        // the .5 is reached, and resetStatesOnActionEnd uses the ability. A brain that is busy
        // keeps the action going past that.
        if (mainFindObjectivesSystem is not { } mind || mind.playerControllerManager is { isDead: true }
            || mainAIAbilitiesSystemBrain is not { abilityInProcess: true } && Time.Now > lastTimeAbilityUsed + minWaitTimeToFinishAbility)
        {
            endAIAction();
            return;
        }

        // The target is handed over on one step and looked at from the next on, so placeToShoot is
        // read only after mind has been given the target.
        if (targetInfoAssigned)
        {
            mind.lookAtTarget(mind.placeToShoot);
            mainAINavmesh?.lookAtTaget(true);
            mainAINavmesh?.moveNavMesh(default, false, false);
        }
        else if (currentTarget != null)
        {
            mind.setCustomTargetToLook(currentTarget.SceneObject);
            targetInfoAssigned = true;
        }
        if (Time.Now > lastTimeAbilityUsed + waitTimeToUseAbility) UseOnce();
    }

    public override void resetStatesOnActionEnd()
    {
        // Comes before the targets are reset, so the ability is activated while they still stand.
        // A dead character doesn't use it any more.
        if (mainFindObjectivesSystem is { playerControllerManager: not { isDead: true } }) UseOnce();
        if (mainFindObjectivesSystem is { } mind)
        {
            mind.AINavMeshManager.lookAtTaget(false);
            mind.AINavMeshManager.moveNavMesh(default, false, false);
            mind.resetAITargets();
        }
        // A pause with a duration is left to Resume, which lifts it even if the action has ended
        // by then.
        if (setMoveNavMeshPaused && moveNamveshPausedDuration <= 0) mainAINavmesh?.setMoveNavMeshPausedDuringActionState(false);
        abilityInProcess = false;
        currentTarget = null;
        abilityActivated = false;
    }

    /// <remarks>By its end at the latest: the usual waits are over before the ability is due.</remarks>
    void UseOnce()
    {
        if (abilityActivated) return;

        abilityActivated = true;
        mainAIAbilitiesSystemBrain?.setAndActivateAbilityByName(currentAbilityName);
    }
}
