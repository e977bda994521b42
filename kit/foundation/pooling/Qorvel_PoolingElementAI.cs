/*
 * Resets an AI character through the two hooks of Qorvel_PoolingElement. After a spawn it revives
 * the character if it was dead, clears its old targets, lets its AI run again and frees its body;
 * before a despawn it pauses the AI, gathers the model and gravity parts back and freezes the
 * body. The two hooks mirror each other, so a change in one usually needs its counterpart in the
 * other.
 */
namespace Qorvel;

/// <summary>Brings a pooled AI character back alive, unhurt and at its post.</summary>
public class Qorvel_PoolingElementAI : Qorvel_PoolingElement
{
    public bool setRandomPlayerModeOnSpawnEnabled;
    public bool setMainPlayerAsTargetOnSpawnEnabled;

    public playerController mainPlayerController;
    public health mainHealth;
    public ragdollActivator mainRagdollActivator;
    public findObjectivesSystem mainFindObjectivesSystem;
    public AINavMesh mainAINavMesh;
    public gravitySystem mainGravitySystem;
    public playerStatesManager mainPlayerStatesManager;

    public override void checkObjectStateAfterSpawn()
    {
        if (mainHealth is null) return;

        // Remembered before Resurrect changes the answer, because the later steps for the formerly
        // dead still depend on it.
        bool wasDead = mainHealth.isDead();
        if (wasDead) Resurrect();
        // If the revival did not take, nothing below runs and the AI stays paused.
        if (mainHealth.isDead()) return;

        mainFindObjectivesSystem.clearFullEnemiesList();
        mainFindObjectivesSystem.removeCharacterAsTargetOnSameFaction();
        mainFindObjectivesSystem.resetAITargets();
        mainFindObjectivesSystem.removeTargetInfo();

        if (wasDead)
        {
            mainHealth.setHealthAmountOnMaxValue();
            mainPlayerController.setCharacterMeshGameObjectState(true);
            mainRagdollActivator.setCharacterBodyActiveState(true);
        }
        mainAINavMesh.pauseAI(false);

        // Needs both this element's switch and the character's own setting.
        if (setRandomPlayerModeOnSpawnEnabled && mainPlayerStatesManager.useRandomPlayerModeOnStart)
        {
            mainPlayerStatesManager.checkUseRandomPlayerModeOnStart();
            if (wasDead) mainPlayerStatesManager.setDefaultPlayersModeAsCurrentOne();
        }
        if (wasDead) mainFindObjectivesSystem.resetAIToOriginalPosition();

        mainFindObjectivesSystem.checkAIBehaviorStateOnCharacterSpawn();
        mainAINavMesh.resetInitialTargetCheckedOnCharacterSpawn();
        if (setMainPlayerAsTargetOnSpawnEnabled && Qorvel_Utils.findMainPlayerTransformOnScene() is { } player) mainAINavMesh.follow(player);
        mainPlayerController.mainRigidbody.IsKinematic = false;
    }

    public override void checkObjectStateBeforeDespawn()
    {
        if (mainAINavMesh is null) return;

        mainAINavMesh.pauseAI(true);
        mainRagdollActivator.setModelAndSkeletonParentInsideCharacter();
        mainGravitySystem?.removeParent();
        // Hung below the pooled object so that it goes to rest and comes back together with it.
        mainGravitySystem?.setNewParent(mainPoolGameObject.Transform);
        mainFindObjectivesSystem.resetAIToOriginalPosition();
        mainPlayerController.mainRigidbody.IsKinematic = true;
    }

    void Resurrect()
    {
        mainPlayerController.resetAnimator();
        // Stays on afterwards, while forceQuickGetUpOnCharacter is raised only around the
        // resurrecting call and lowered again.
        mainRagdollActivator.activateQuickGetUpInsteadOfRegularGetUp = true;
        mainRagdollActivator.forceQuickGetUpOnCharacter = true;
        mainRagdollActivator.disabledCheckGetUpPaused();
        mainRagdollActivator.setCharacterBodyParentOut();
        mainHealth.resurrectFromExternalCall();
        mainRagdollActivator.forceQuickGetUpOnCharacter = false;
    }
}
