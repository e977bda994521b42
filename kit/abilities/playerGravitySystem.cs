namespace Qorvel;

/// <summary>The ability to turn one's own gravity; what its key does is bound to its event.</summary>
public class playerGravitySystem : abilityInfo
{
    public bool gravitySystemEnabled = true;
    public gravitySystem mainGravitySystem;

    public override void useAbilityPressDown() => checkUseEventOnUseAbility();
    public override void disableAbility() => gravitySystemEnabled = false;
}
