namespace Qorvel;

/// <summary>How a character flinches, staggers and parries.</summary>
public class damageHitReactionSystem : Behaviour
{
    [RunTime] public bool damageReactionPaused;
    [RunTime] public bool ignoreParryActive;

    public void checkDamageReceived(float damageReceived, Vector3 damagePosition, SceneObject attacker) { }
    /// <summary>Even while ordinary hits cause no reaction.</summary>
    public void checkDamageReceivedTemporally(float damageReceived, Vector3 damagePosition, SceneObject attacker) { }
    public void checkDamageReceivedUnblockable(float damageReceived, Vector3 damagePosition, SceneObject attacker) { }
    public void checkDamageBlocked(float damageReceived, float originalDamageAmountReceived, Vector3 damagePosition, bool damageBlocked, SceneObject attacker) { }
    public void checkDamageStateTemporally(float damageReceived, bool damageBlockedByShieldSystem) { }
    public void activateDamageReactionByID(float damageReceived, Vector3 damagePosition, SceneObject attacker, int damageReactionID) { }
    public void setHitReactionBlockIDValue(int newBlockID) { }
}
