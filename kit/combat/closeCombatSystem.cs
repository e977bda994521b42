namespace Qorvel;

/// <summary>Fists and feet: combos, hits and blocks.</summary>
public class closeCombatSystem : Behaviour
{
    public void useAttack(string attackName) { }
    public void disableCurrentAttackInProcess() { }
    public void setBlockStateWithoutInputCheck(bool state) { }
    public void enableOrDisableTriggers(bool state) { }
    public void enableTriggersIfCombatModeActive() { }
}
