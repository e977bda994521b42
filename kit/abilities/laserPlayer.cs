namespace Qorvel;

/// <summary>Carries a beam on that its character has caught with his shield, to wherever he looks. It shines as long as its object is there.</summary>
public class laserPlayer : weaponLaser
{
    public bool ignoreShield;
    public int damageTypeID = -1;
    public bool damageCanBeBlocked = true;

    int? thrownBack;

    /// <summary>How often the beam is thrown back, whether it has ever shone or not.</summary>
    internal void SetReflections(int times)
    {
        thrownBack = times;
        reflactionLimit = times + 1;
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (thrownBack is { } times) SetReflections(times);
    }

    protected override void OnEnable() => enableWeaponLaser();

    protected override Damage Blow(Damage blow) => blow with { IgnoresShield = ignoreShield, CanBeBlocked = damageCanBeBlocked, Type = damageTypeID };
}
