/*
 * Activates the named ability once in Begin, then has Act watch the brain and end the action when
 * the ability is over. End has nothing to undo.
 */
namespace Qorvel;

/// <summary>Uses an ability on its target.</summary>
public class useAbilitySimpleAIAction : aimedSimpleAIAction
{
    public string currentAbilityName = "";
    /// <summary>Seconds before its end counts.</summary>
    public float minWaitTimeToFinishAbility = .4f;
    public AIAbilitiesSystemBrain mainAIAbilitiesSystemBrain;

    float lastTimeAbilityUsed;

    protected override bool KeepsEyesOnTarget => true;

    public void setCurrentAbilityName(string abilityName) => currentAbilityName = abilityName;

    public void setCurrentAbilityNameAndStartAIAction(string abilityName)
    {
        setCurrentAbilityName(abilityName);
        startAIAction();
    }

    protected override void Begin()
    {
        lastTimeAbilityUsed = Time.Now;
        mainAIAbilitiesSystemBrain?.setAndActivateAbilityByName(currentAbilityName);
    }

    protected override void Act()
    {
        // Until .4 seconds are over by default, a brain that isn't busy doesn't count as finished,
        // which leaves the ability time to get going. Without a brain the action ends after the
        // same wait.
        if (mainAIAbilitiesSystemBrain is not { abilityInProcess: true } && Time.Now > lastTimeAbilityUsed + minWaitTimeToFinishAbility) endAIAction();
    }

    protected override void End() { }
}
