/*
 * Gives deriving classes the steps of a hit: test the speed with IsHard, work out the amount with
 * DamageAt, then pass it to Hurt, with Push and CallRemoteEvents as extras. It reacts to no
 * collision itself, so the deriving class decides when and in which order they run.
 */
namespace Qorvel;

/// <summary>Base of what does harm by hitting.</summary>
public abstract class hurtingObject : Behaviour
{
    /// <summary>
    /// None of the helpers below looks at this; the caller has to test it before it hurts.
    /// </summary>
    public bool damageEnabled = true;
    public bool useMinimumCollisionSpeed;
    /// <summary>Metres a second.</summary>
    public float minimumCollisionSpeed;
    public bool ignoreShield, damageCanBeBlocked = true, canActivateReactionSystemTemporally;
    public int damageTypeID = -1, damageReactionID = -1;
    /// <summary>Damage for each metre a second.</summary>
    public float damageMultiplier = 1;
    public bool applyFixedDamageValue;
    public float fixedDamageValue;
    public List<string> remoteEventNameList = [];
    public bool showDebugPrint;

    public void setDamageEnabledState(bool state) => damageEnabled = state;
    public void enableDamage() => damageEnabled = true;
    public void disableDamage() => damageEnabled = false;

    /// <summary>Whether it came fast enough.</summary>
    protected bool IsHard(Contact contact) => !useMinimumCollisionSpeed || contact.RelativeVelocity.Length() >= minimumCollisionSpeed;

    protected void CallRemoteEvents(SceneObject hit)
    {
        if (hit.Get<remoteEventSystem>() is not { } events) return;

        foreach (string name in remoteEventNameList) events.callRemoteEvent(name);
    }

    /// <summary>
    /// Only the direction from the centre to the point counts, not the distance; a force of 0 or
    /// less becomes 1.
    /// </summary>
    protected void Push(SceneObject hit, Vector3 point, float force) =>
        applyDamage.pushCharacter(hit, (point - Transform.Position).Normalized * (force > 0 ? force : 1));

    /// <summary>
    /// With a multiplier of 2, a speed of 6 gives 12; a fixed value ignores both.
    /// </summary>
    protected float DamageAt(float speed) => applyFixedDamageValue ? fixedDamageValue : speed * damageMultiplier;

    protected void Hurt(SceneObject hit, Vector3 point, float amount) =>
        Hurt(hit, point, amount, ignoreShield, canActivateReactionSystemTemporally, damageReactionID, damageTypeID);

    /// <summary>
    /// Whether the damage can be blocked still comes from the field, even here.
    /// </summary>
    protected void Hurt(SceneObject hit, Vector3 point, float amount, bool throughShields, bool reacts, int reaction, int type) =>
        applyDamage.Hurt(hit, new(amount, Transform.Forward, point, SceneObject, SceneObject)
        {
            IgnoresShield = throughShields, CanBeBlocked = damageCanBeBlocked, ReactsTemporally = reacts, Reaction = reaction, Type = type,
        });
}
