namespace Qorvel;

/// <summary>Whatever can be hurt. The base answers for something without health.</summary>
public class healthManagement : Behaviour
{
    public virtual void setDamageWithHealthManagement(
        float damageAmount, Vector3 fromDirection, Vector3 damagePos, SceneObject attacker, SceneObject projectile, bool damageConstant,
        bool searchClosestWeakSpot, bool ignoreShield, bool ignoreDamageInScreen, bool damageCanBeBlocked,
        bool canActivateReactionSystemTemporally, int damageReactionID, int damageTypeID) { }

    public virtual bool isDead() => false;
    public virtual float getCurrentHealthAmount() => -1;
    public virtual bool isUseShieldActive() => false;
    public virtual float getCurrentShieldAmount() => 0;

    /// <summary>Lowers the point at which enemies aim, or puts it back.</summary>
    public virtual void changePlaceToShootPosition(bool state) { }
    public virtual void setPlaceToShootPositionOffset(float newValue) { }
    public virtual void setPlaceToShootLocalPosition(Vector3 newValue) { }
    public virtual void setPlayerMenuActiveState(bool state) { }
    public virtual void setDamageReactionPausedState(bool state) { }
}
