namespace Qorvel;

/// <summary>What a force may move, and pushes that throw a character down.</summary>
public static partial class applyDamage
{
    static bool IsCharacterTag(string tag) => tag is "Player" or "enemy" or "friend";

    public static bool canApplyForce(SceneObject objectToCheck) =>
        BodyOf(objectToCheck) is { IsKinematic: false }
            && !(Own<characterDamageReceiver>(objectToCheck)?.character is { } character && IsCharacterTag(character.Tag));

    /// <summary>The body that a force on this object should move: a limb of the dead, the whole of a vehicle; null for the living.</summary>
    public static Body applyForce(SceneObject objectToCheck)
    {
        var body = BodyOf(objectToCheck);
        if (body is { IsKinematic: true }) return null;

        if (body is not null && Own<characterDamageReceiver>(objectToCheck) is { character: { } character } receiver)
        {
            if (receiver.isCharacterDead()) return body;
            if (!IsCharacterTag(character.Tag)) return Movable(character);
            return character.Tag != "Player" && receiver.isCharacterInRagdollState() ? body : null;
        }
        return getVehicle(objectToCheck) is { } vehicle ? Movable(vehicle) : body;
    }

    /// <summary>A limb's flesh may hang on the bone that has its weight.</summary>
    static Body BodyOf(SceneObject thing) => Own<Body>(thing) ?? (Own<characterDamageReceiver>(thing) is null ? null : Own<Collider>(thing)?.Body);

    static Body Movable(SceneObject owner) => Own<Body>(owner) is { IsKinematic: false } body ? body : null;

    public static bool isRagdollActive(SceneObject objectToCheck) => Own<characterDamageReceiver>(objectToCheck)?.isCharacterInRagdollState() ?? false;

    public static bool checkIfCharacterCanBePushedOnExplosions(SceneObject character) =>
        Own<health>(character)?.advancedSettings is { haveRagdoll: true, allowPushCharacterOnExplosions: true };

    static ragdollActivator Ragdoll(SceneObject character) =>
        Own<health>(character) is { advancedSettings.haveRagdoll: true } target ? target.ragdollManager : null;

    public static void pushCharacter(SceneObject character, Vector3 direction) => Ragdoll(character)?.pushCharacter(direction);
    public static void pushCharacterWithoutForce(SceneObject character) => Ragdoll(character)?.pushCharacterWithoutForce();
    public static void pushRagdoll(SceneObject character, Vector3 direction) => Own<ragdollActivator>(character)?.pushCharacter(direction);

    /// <summary>Leaves the character lying until somebody lets it get up.</summary>
    public static void pushCharacterWithoutForceAndPauseGetUp(SceneObject character)
    {
        if (Ragdoll(character) is not { } ragdoll) return;

        ragdoll.pushCharacterWithoutForce();
        ragdoll.setCheckGetUpPausedState(true);
    }
}
