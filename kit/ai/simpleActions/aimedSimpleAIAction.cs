/*
 * Frames an aimed action: the camera is freed, the subclass's Begin runs, Act follows on each
 * update, and End comes before the camera and legs are given back. For an AI character it holds
 * the legs and turns the eyes; for the player it works through the camera instead. A subclass
 * supplies Begin, Act and End and may end the action from within Act.
 */
namespace Qorvel;

/// <summary>An action for which its character stands still and faces a target; the player's own character has his camera turned to it.</summary>
public abstract class aimedSimpleAIAction : simpleAIAction
{
    // by default the character's own
    public findObjectivesSystem mainFindObjectivesSystem;
    public playerCamera mainPlayerCamera;

    /// <summary>
    /// What the camera was barred from before the action. startAIAction ends a running action
    /// first, or these would record the camera already freed and it would not rest again.
    /// </summary>
    bool cameraRested, cameraStood;

    protected AINavMesh Legs => mainFindObjectivesSystem?.AINavMeshManager;
    /// <summary>Its eyes go by the target alone, not by the way it walks.</summary>
    protected virtual bool KeepsEyesOnTarget => false;

    public override void startAIAction()
    {
        // whoever begins again holds what he held
        if (actionActive) endAIAction();
        base.startAIAction();
        // The base may decline to start; nothing must be held then.
        if (!actionActive) return;

        if (!actionUsedByPlayer && mainFindObjectivesSystem is { } mind)
        {
            mind.setPossibleTargetForTurnBasedCombatSystemAsCustomTargetToLook();
            if (KeepsEyesOnTarget) mind.setIgnoreLookAtDirectionActiveState(true);
        }
        FreeCamera();
        Begin();
        if (actionUsedByPlayer) mainPlayerCamera?.lookAtTemporalObjectToLookAtTarget();
    }

    public override void setCustomTarget(Transform newTarget)
    {
        base.setCustomTarget(newTarget);
        if (!actionUsedByPlayer && newTarget != null) mainFindObjectivesSystem?.setCustomTargetToLook(newTarget.SceneObject);
    }

    public override void updateSystem()
    {
        if (mainFindObjectivesSystem is { playerControllerManager.isDead: true })
        {
            endAIAction();
            return;
        }
        Act();
        // Act may have ended the action, and the character must not be held again after that.
        if (!actionActive || actionUsedByPlayer || Legs is not { } legs) return;

        mainFindObjectivesSystem.lookAtTarget(mainFindObjectivesSystem.placeToShoot);
        // Repeated on every update, together with a zero move, so that the legs stay still while
        // the body turns to the target.
        legs.setMoveNavMeshPausedDuringActionState(true);
        legs.lookAtTaget(true);
        legs.moveNavMesh(default, false, false);
    }

    public override void resetStatesOnActionEnd()
    {
        End();
        if (actionUsedByPlayer) mainPlayerCamera?.setLookAtTargetStateInput(false);
        RestCamera();
        if (actionUsedByPlayer || Legs is not { } legs) return;

        legs.setMoveNavMeshPausedDuringActionState(false);
        legs.lookAtTaget(false);
        legs.moveNavMesh(default, false, false);
        // Undoes what startAIAction set, under the same condition.
        if (KeepsEyesOnTarget) mainFindObjectivesSystem.setIgnoreLookAtDirectionActiveState(false);
    }

    protected override void OnDisable() => endAIAction();

    protected abstract void Begin();
    protected abstract void Act();
    protected abstract void End();

    /// <summary>It may rest between two turns of a fight.</summary>
    void FreeCamera()
    {
        if (mainPlayerCamera is not { } view) return;

        (cameraRested, cameraStood) = (!view.cameraCanBeUsed, !view.cameraCanRotate);
        view.pauseOrPlayCamera(true);
        view.changeCameraRotationState(true);
    }

    void RestCamera()
    {
        if (mainPlayerCamera is not { } view) return;

        // Puts back only what was barred before: a camera that was paused but free to rotate is
        // paused again and keeps its rotation.
        if (cameraRested) view.pauseOrPlayCamera(false);
        if (cameraStood) view.changeCameraRotationState(false);
    }
}
