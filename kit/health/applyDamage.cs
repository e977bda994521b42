namespace Qorvel;

/// <summary>The one way to damage, heal or kill whatever can be hurt.</summary>
public static class applyDamage
{
    public static void checkHealth(
        SceneObject projectile, SceneObject objectToDamage, SceneObject projectileOwner, bool damageConstant, bool searchClosestWeakSpot,
        bool ignoreShield, bool ignoreDamageInScreen, bool damageCanBeBlocked, float damageAmount, Vector3 direction, Vector3 position,
        bool canActivateReactionSystemTemporally, int damageReactionID, int damageTypeID) { }

    public static bool checkIfWeakSpotListContainsTransform(SceneObject objectToCheck, Transform transformToCheck) => false;
    /// <summary>Whom or what an object belongs to, as far as it can be hurt.</summary>
    public static SceneObject getCharacterOrVehicle(SceneObject objectToCheck) => null;
    public static Transform getPlaceToShoot(SceneObject objectToCheck) => null;
    public static vehicleHUDManager getVehicleHUDManager(SceneObject objectToCheck) => null;
    public static bool isVehicle(SceneObject objectToCheck) => false;
}
