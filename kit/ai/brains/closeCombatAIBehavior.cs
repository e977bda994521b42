/*
 * Passes the calls of a mind on to the close combat brain. Updates, resets and switching on or off
 * go through EnabledBrain and are dropped while the behavior is disabled, the rest goes through
 * Brain and arrives regardless.
 */
namespace Qorvel;

/// <summary>Has a mind fight with fists and feet.</summary>
public class closeCombatAIBehavior : AIBehaviorInfo
{
    public AICloseCombatSystemBrain mainAICloseCombatSystemBrain;

    AICloseCombatSystemBrain Brain => mainAICloseCombatSystemBrain ??= Get<AICloseCombatSystemBrain>();
    AICloseCombatSystemBrain EnabledBrain => behaviorEnabled ? Brain : null;

    public override void updateAI() => EnabledBrain?.updateAI();
    public override void updateAIBehaviorState() => EnabledBrain?.updateMainCloseCombatBehavior();
    public override void resetBehaviorStates() => EnabledBrain?.resetBehaviorStates();
    /// <summary>
    /// To switch the brain off, call this while behaviorEnabled is still true; afterwards it
    /// reaches nothing.
    /// </summary>
    public override void setSystemActiveState(bool state) => EnabledBrain?.setCloseCombatSystemActiveState(state);

    public override void updateAIAttackState(bool canUseAttack)
    {
        if (EnabledBrain is { } brain) brain.canUseAttackActive = canUseAttack;
    }

    public override void updateInsideRangeDistance(bool state)
    {
        // Writes the field itself, so leaving the range has no further effect at this moment; the
        // brain finds the new value when it next reads it.
        if (EnabledBrain is { } brain) brain.insideMinDistanceToAttack = state;
    }

    public override void setBehaviorStatesPausedState(bool state) => Brain?.setBehaviorStatesPausedState(state);
    public override void setWaitToActivateAttackActiveState(bool state) => Brain?.setWaitToActivateAttackActiveState(state);
    public override void setUseRandomWalkEnabledState(bool state) => Brain?.setUseRandomWalkEnabledState(state);
    public override void setOriginalUseRandomWalkEnabledState() => Brain?.setOriginalUseRandomWalkEnabledState();
    /// <summary>
    /// Without a brain no attack can be in process, so the answer is false.
    /// </summary>
    public override bool isAIBehaviorAttackInProcess() => Brain?.isAIBehaviorAttackInProcess() ?? false;
    public override void changeCurrentAttackMode(string newModeName) => Brain?.changeCurrentAttackMode(newModeName);
    public override void stopCurrentAttackInProcess() => Brain?.stopCurrentAttackInProcess();
    public override void stopAttackState() => Brain?.stopAttackState();
}
