/*
 * Deals out harm when its body touches another one hard enough. OnContactEnter lets IsHard decide,
 * then calls the events, then hurts what was hit, and last itself, if it has a healthManagement.
 * The two harms have separate settings, and in both killing goes before measured damage.
 */
namespace Qorvel;

/// <summary>Hurts what it hits, and itself on it.</summary>
public class checkCollisionToApplyDamage : hurtingObject
{
    public bool killDetectedObject, applyDamageOnDetectedObject, pushCharacterDetected;
    public float extraForceOnObjectDetected;
    public bool ignoreShieldOnObjectDetected, canActivateReactionSystemTemporallyOnObjectDetected;
    public int damageTypeIDOnObjectDetected = -1, damageReactionIDOnObjectDetected = -1;
    /// <summary>Damage for each metre a second.</summary>
    public float damageMultiplierOnObjectDetected = 1;
    /// <summary>
    /// Replaces the damage by speed, so damageMultiplierOnObjectDetected has no effect then.
    /// </summary>
    public bool applyFixedDamageValueOnObjectDetected;
    public float fixedDamageValueOnObjectDetected;

    // what it does to itself has the settings of every harm
    public bool killObjectOnCollision, applyDamageOnObject, pushCharacterOnCollision;
    public float extraForceOnCollision;

    public bool useRemoteEventOnCollision, useEventOnCollision;
    public EventList eventOnCollision = new();

    protected override void OnContactEnter(Contact contact)
    {
        if (!damageEnabled || contact.Other?.SceneObject is not { } hit) return;

        bool hard = IsHard(contact);
        Log.If(showDebugPrint, $"canActivateCollisionReaction result {hard}");
        if (!hard) return;

        // A contact may come without points; the object's own position stands in for the place.
        var (point, speed) = (contact.Points.Length > 0 ? contact.Points[0].Position : Transform.Position, contact.RelativeVelocity.Length());
        if (useRemoteEventOnCollision) CallRemoteEvents(hit);
        if (useEventOnCollision) eventOnCollision.Call();

        // Killing means damage as high as the health that is left. The push belongs to the other
        // branch, so there is none here.
        if (killDetectedObject) HurtDetected(hit, point, applyDamage.getCurrentHealthAmount(hit));
        else if (applyDamageOnDetectedObject)
        {
            if (pushCharacterDetected) Push(hit, point, extraForceOnObjectDetected);
            // At 12 metres a second and a multiplier of 2 this is 24; with a fixed value of 10 it
            // is 10 at any speed.
            HurtDetected(hit, point, applyFixedDamageValueOnObjectDetected ? fixedDamageValueOnObjectDetected : speed * damageMultiplierOnObjectDetected);
        }

        if (Get<healthManagement>() is null) return;

        if (killObjectOnCollision) Hurt(SceneObject, point, applyDamage.getCurrentHealthAmount(SceneObject));
        else if (applyDamageOnObject)
        {
            if (pushCharacterOnCollision) Push(hit, point, extraForceOnCollision);
            Log.If(showDebugPrint, $"applyDamageOnObject {DamageAt(speed)}");
            Hurt(SceneObject, point, DamageAt(speed));
        }
    }

    /// <summary>
    /// Adds the settings for shield, reaction and damage type that hold for the one hit; harm to
    /// itself calls Hurt without them.
    /// </summary>
    void HurtDetected(SceneObject hit, Vector3 point, float amount) =>
        Hurt(hit, point, amount, ignoreShieldOnObjectDetected, canActivateReactionSystemTemporallyOnObjectDetected, damageReactionIDOnObjectDetected,
            damageTypeIDOnObjectDetected);
}
