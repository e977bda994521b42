/*
 * Answers a contact by throwing, killing, pushing or hurting what was hit, depending on its
 * switches. The contact first has to be hard enough; then remote events and force come before
 * harm. Killing ends the matter, so pushing and damage measured by speed happen only without it.
 */
namespace Qorvel;

/// <summary>A hazard that kills, pushes or hurts what it hits, and throws things about.</summary>
public class damageCharacterOnCollision : hurtingObject
{
    const float ThrowsTo = 100;

    public bool addForceToRigidbodies = true;
    public float forceAmountToRigidbodies = 1000;
    public bool killCharacterOnCollision = true, pushCharacterOnCollision, applyDamageWhenPushCharacter;
    public float extraForceOnCollision;
    /// <summary>It has to move itself.</summary>
    public bool checkMinimumSpeedOnMainRigidbody;
    public float minimumSpeedOnMainRigidbody;
    public bool useRemoteEventOnObjectsFound;

    protected override void OnContactEnter(Contact contact)
    {
        if (!damageEnabled || contact.Other?.SceneObject is not { } hit) return;

        float speed = contact.RelativeVelocity.Length();
        if (useMinimumCollisionSpeed) Log.If(showDebugPrint, $"collision magnitude {speed}");
        // The hazard's own speed counts only with both switches on and a Body present: with a
        // minimum of 5, one at rest does nothing to somebody who runs into it at 8.
        bool hard = IsHard(contact)
            && !(useMinimumCollisionSpeed && checkMinimumSpeedOnMainRigidbody && Get<Body>() is { } own && own.Velocity.Length() < minimumSpeedOnMainRigidbody);
        Log.If(showDebugPrint, $"can activate collision reaction result {hard}");
        if (!hard) return;

        var point = contact.Points.Length > 0 ? contact.Points[0].Position : Transform.Position;
        if (useRemoteEventOnObjectsFound) CallRemoteEvents(hit);
        if (addForceToRigidbodies && applyDamage.canApplyForce(hit))
            applyDamage.applyForce(hit)?.AddExplosion(forceAmountToRigidbodies, hit.Transform.Position, ThrowsTo);

        if (killCharacterOnCollision)
        {
            // Kills by taking exactly the health that is left.
            Hurt(hit, point, applyDamage.getCurrentHealthAmount(hit));
            return;
        }
        if (pushCharacterOnCollision) Push(hit, point, extraForceOnCollision);
        if (!applyDamageWhenPushCharacter) return;

        Log.If(showDebugPrint, $"apply damage {DamageAt(speed)}");
        Hurt(hit, point, DamageAt(speed));
    }
}
