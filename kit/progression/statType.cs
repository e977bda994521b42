namespace Qorvel;

/// <summary>Base of those to whom a stat belongs, and who hear of all that happens to it.</summary>
public class statType : Behaviour
{
    public virtual void eventToInitializeStat(float newValue) { }
    public virtual void eventToIncreaseStat(float newValue) { }
    public virtual void eventToUseStat(float newValue) { }
    public virtual void eventToAddAmount(float newValue) { }
    public virtual void eventToInitializeBoolStat(bool newValue) { }
    public virtual void eventToActivateBoolStat(bool newValue) { }
    public virtual void eventToInitializeStatOnComponent() { }
    public virtual void eventToInitializeBoolStatOnComponent() { }
    /// <summary>Takes over a new value without answering.</summary>
    public virtual void updateStatAmountWithoutUpdatingStatManager(int statId, float amount) { }
}
