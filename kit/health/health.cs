/*
 * Names what other code can ask of a character's health, from constant damage, sedation and
 * resurrection to the bar and names that show it, and holds the ragdoll that takes over the body
 * at death.
 */
namespace Qorvel;

/// <summary>A character's health, from the first scratch to its death.</summary>
public class health : healthManagement
{
    public ragdollActivator ragdollManager;

    public void takeConstantDamage(float damageAmount) { }
    public void setHealthAmountOnMaxValue() { }
    public void resurrect() { }
    public void resurrectFromExternalCall() { }
    public void setSedateState(bool state) { }
    public void checkIfEnabledStateCanChange(bool state) { }

    public void setSliderVisibleState(bool state) { }
    public void setAllyNewNameIngame(string newName) { }
    public void setEnemyNewNameIngame(string newName) { }
    public void updateNameWithAlly() { }
    public void updateNameWithEnemy() { }
}
