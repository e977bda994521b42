/*
 * Registers its object with the shared manager as something numbers rise from, then reports each
 * wound or healing under the ID it got. The manager hands the report to the players' screens.
 * OnStart has to run first: until then the ID is -1, which matches no target.
 */
namespace Qorvel;

/// <summary>Has numbers rise from its object when that is hurt or healed.</summary>
public class damageInScreen : Behaviour
{
    public bool showScreenInfoEnabled = true;
    public bool pauseDamageInScreen;
    public bool removeDamageInScreenOnDeath = true;
    public Vector3 iconOffset;
    /// <summary>Where they rise from; the object itself when unset.</summary>
    public Transform targetTransform;
    public damageOnScreenInfoSystem damageOnScreenInfoManager;

    [RunTime] public int damageOnScreenId = -1;

    protected override void OnStart()
    {
        targetTransform ??= Transform;
        if (damageOnScreenInfoManager == null) damageOnScreenInfoManager = Qorvel_Utils.Manager<damageOnScreenInfoSystem>();
        // The ID may still be -1 after this, when the manager shows nothing at the time; reports
        // then find no target.
        if (damageOnScreenInfoManager == null) showScreenInfoEnabled = false;
        else damageOnScreenId = damageOnScreenInfoManager.addNewTarget(targetTransform, removeDamageInScreenOnDeath, iconOffset);
    }

    /// <param name="damage">False for healing.</param>
    /// <param name="criticalDamageProbability">1 for a critical hit.</param>
    public void showScreenInfo(float amount, bool damage, Vector3 direction, float healthAmount, float criticalDamageProbability)
    {
        if (showScreenInfoEnabled && !pauseDamageInScreen)
            damageOnScreenInfoManager?.setDamageInfo(damageOnScreenId, amount, damage, direction, healthAmount, criticalDamageProbability);
    }

    public void pauseOrPlayDamageInScreen(bool state) => pauseDamageInScreen = state;
    public void setShowScreenInfoEnabledState(bool state) => showScreenInfoEnabled = state;

    public void ShowDamageInScreen(bool state)
    {
        // Sets the flag of the shared manager, so it stops or allows the numbers of all objects,
        // not just this one's.
        if (damageOnScreenInfoManager != null) damageOnScreenInfoManager.showDamageActive = state;
    }
}
