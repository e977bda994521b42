namespace Qorvel;

/// <summary>The least that an ability can be: something happens as its key is pressed.</summary>
public class templateAbilitySystem : abilityInfo
{
    public override void useAbilityPressDown() => checkUseEventOnUseAbility();
}
