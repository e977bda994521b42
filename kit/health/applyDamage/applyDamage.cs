namespace Qorvel;

/// <summary>The one way to damage, heal or kill whatever can be hurt, and to ask about it.</summary>
/// <remarks>It looks for the damage target on the very object that was hit. Without one nothing happens, and questions are answered as for a thing.</remarks>
public static partial class applyDamage
{
    static healthManagement Target(SceneObject hit) => Own<healthManagement>(hit);
    static playerComponentsManager Hub(SceneObject character) => Own<playerComponentsManager>(character);
    static T Own<T>(SceneObject owner) where T : class => owner == null ? null : owner.Get<T>();

    /// <returns>Whether there was somebody to hurt.</returns>
    public static bool Hurt(SceneObject hit, in Damage blow)
    {
        if (Target(hit) is not { } target) return false;

        target.Receive(blow);
        return true;
    }

    public static void HurtOverTime(SceneObject hit, LastingDamage harm) => Target(hit)?.ReceiveOverTime(harm);

    /// <summary>An ordinary hit on a character.</summary>
    public static void checkToDamageQorvelCharacterExternally(float damageAmount, SceneObject characterToDamage, SceneObject attacker)
    {
        if (characterToDamage != null) Hurt(characterToDamage, new(damageAmount, Vector3.Forward, characterToDamage.Transform.Position, attacker));
    }

    public static void killCharacter(SceneObject objectToDamage) => Target(objectToDamage)?.killCharacterWithHealthManagement();

    /// <summary>Has a driver get off and die.</summary>
    public static void killCharacterIfCurrentlyDrivingVehicle(SceneObject objectToCheck)
    {
        if (Own<playerController>(objectToCheck) is not { driving: true }) return;

        activateGetOffFromVehicleIfDriving(objectToCheck);
        killCharacter(objectToCheck);
    }

    public static void activateGetOffFromVehicleIfDriving(SceneObject objectToCheck)
    {
        if (Own<playerController>(objectToCheck) is { driving: true }) Own<usingDevicesSystem>(objectToCheck)?.useDevice();
    }

    /// <summary>Destroys the vehicle under its driver, who isn't thrown out.</summary>
    public static void explodeVehicleIfCharacterCurrentlyDriving(SceneObject objectToCheck)
    {
        if (Own<playerController>(objectToCheck) is not { driving: true } driver || Target(driver.currentVehicle) is not { } vehicle) return;

        Own<IKDrivingSystem>(driver.currentVehicle)?.setEjectPlayerWhenDestroyedState(false);
        vehicle.killCharacterWithHealthManagement();
    }

    /// <summary>A player gets up again; another character comes back in the way that its scene gives it.</summary>
    public static void resurrectCharacter(SceneObject character)
    {
        if (Hub(character) is not { mainPlayerController.isDead: true } hub) return;

        if (hub.mainPlayerController.usedByAI) hub.mainHealth?.resurrectFromExternalCall();
        else hub.mainRagdollActivator?.setcheckToGetUpState();
    }

    public static void removeDamagetTargetOverTimeState(SceneObject objectToDamage) =>
        Target(objectToDamage)?.removeDamagetTargetOverTimeStateWithHealthManagement();

    public static void sedateCharacter(
        SceneObject objectToDamage, Vector3 position, float sedateDelay, bool useWeakSpotToReduceDelay, bool sedateUntilReceiveDamage, float sedateDuration) =>
        Target(objectToDamage)?.sedateCharacterithHealthManagement(position, sedateDelay, useWeakSpotToReduceDelay, sedateUntilReceiveDamage, sedateDuration);

    /// <summary>Lets every player's camera go of a target that has just died.</summary>
    public static void checkIfPlayerIsLookingAtDeadTarget(Transform deadTarget, Transform placeToShoot)
    {
        if (deadTarget == null) return;

        var players = playerCharactersManager.Instance;
        if (players is null)
        {
            players = Scenes.Find<playerCharactersManager>();
            players?.getComponentInstanceOnApplicationPlaying();
        }
        players?.checkIfPlayerIsLookingAtDeadTarget(deadTarget, placeToShoot);
    }
}
