/*
 * Gives whoever carries a playerComponentsManager a named action, a pretended hit, or both, when
 * applyEffectOnArea hands the object over. The hit goes to the character's
 * damageHitReactionSystem, by reaction ID or as an ordinary hit, and costs no health here. Anyone
 * without these components is passed over.
 */
namespace Qorvel;

/// <summary>Makes whoever comes in act, or stagger as if hit.</summary>
public class activateReactionSystem : applyEffectOnArea
{
    public bool activateCustomAction;
    public string customActionName = "";
    public bool activateReaction;
    public float damageToSendOnReaction;
    public bool checkToActivateReactionSystemTemporally;
    public bool useCustomDamageReactionID;
    public int damageReactionID;
    /// <summary>Where the blow seems to come from; the area itself when unset.</summary>
    public Transform mainReactionTransform;
    public SceneObject objectBlocked;

    protected override void applyEffect(SceneObject objectToAffect)
    {
        if (objectToAffect.Get<playerComponentsManager>() is not { } hub) return;

        if (activateCustomAction) hub.mainPlayerActionSystem?.activateCustomAction(customActionName);
        if (!activateReaction || hub.mainDamageHitReactionSystem is not { } reactions) return;

        bool wasActive = reactions.hitReactionActive;
        // checkReactionToTriggerExternally does nothing while hitReactionActive is off, so the
        // flag can be raised for this one call and is put back below.
        reactions.hitReactionActive |= checkToActivateReactionSystemTemporally;
        var (from, attacker) = ((mainReactionTransform ?? Transform).Position, objectBlocked == null ? SceneObject : objectBlocked);
        if (useCustomDamageReactionID) reactions.activateDamageReactionByID(damageToSendOnReaction, from, attacker, damageReactionID);
        else reactions.checkReactionToTriggerExternally(damageToSendOnReaction, from, attacker);
        if (checkToActivateReactionSystemTemporally) reactions.hitReactionActive = wasActive;
    }
}
