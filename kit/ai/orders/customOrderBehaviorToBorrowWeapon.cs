/*
 * Makes a follower drop his weapon and sends it to the one who gave the order. activateOrder has
 * Drop let go of the melee or fire weapon and report what really fell, pushes its body towards the
 * giver, and may then have him pick it up directly.
 */
namespace Qorvel;

/// <summary>Has a follower throw the weapon in his hands to whoever asks for it.</summary>
public class customOrderBehaviorToBorrowWeapon : customOrderBehavior
{
    public ForceMode dropForceMode;
    public float extraForceAmount = 5;
    /// <summary>Flies in an arc that ends at his feet.</summary>
    public bool useParableSpeed;
    /// <summary>He has it at once.</summary>
    public bool pickWeaponDirectlyOnPlayer;

    public override void activateOrder(Transform character, Transform orderOwner)
    {
        // Drop stands last among the conditions because it acts: nothing is let go of unless giver
        // and follower have passed the tests before it.
        if (!orderEnabled || orderOwner == null || character?.Get<playerComponentsManager>() is not { } hub
            || character.SceneObject.GetBelow<findObjectivesSystem>() is not { } mind || Drop(hub, mind) is not { } weapon || weapon == null) return;

        Log.If(showDebugPrint, "weapon dropped located");
        if (weapon.Get<Body>() is { } body)
        {
            Vector3 from = weapon.Transform.Position, to = orderOwner.Position;
            // The arc is computed as a speed, so it is applied as a velocity change, whatever the
            // weapon's mass. extraForceAmount and dropForceMode count only for the straight push.
            if (useParableSpeed) body.AddForce(Qorvel_Utils.getParableSpeed(character, true, false, from, to, default, 0), ForceMode.VelocityChange);
            else body.AddForce((to - from).Normalized * extraForceAmount, dropForceMode);
        }

        var owner = orderOwner.SceneObject;
        // If the taker is busy, the weapon has still been thrown and he can fetch it himself.
        if (!pickWeaponDirectlyOnPlayer || owner.Get<playerComponentsManager>()?.mainPlayerController is not { } taker || taker.playerIsBusy()) return;

        Qorvel_Utils.useObjectExternally(owner, weapon.GetBelow<deviceStringAction>()?.SceneObject ?? weapon);
    }

    SceneObject Drop(playerComponentsManager hub, findObjectivesSystem mind)
    {
        var guns = hub.mainPlayerWeaponsManager;
        if (guns == null || !guns.isWeaponsModeActive())
        {
            var held = hub.mainMeleeWeaponsGrabbedManager?.getCurrentGrabbedObjectTransform();
            if (held == null) return null;

            Log.If(showDebugPrint, "dropping melee weapon");
            mind.dropWeapon();
            // he may not be able to let go of it just now
            return hub.mainMeleeWeaponsGrabbedManager.getCurrentGrabbedObjectTransform() == held ? null : held.SceneObject;
        }
        // Weapons mode may be on with no weapon in use; then there is nothing to drop.
        if (!guns.isUsingWeapons()) return null;

        Log.If(showDebugPrint, "dropping fire weapon");
        // The last dropped object may stem from an earlier drop, so only one that differs after
        // dropWeapon counts as dropped now.
        var before = guns.getLastWeaponDroppedObject();
        mind.dropWeapon();
        return guns.getLastWeaponDroppedObject() is { } dropped && dropped != before ? dropped : null;
    }
}
