/*
 * Answers questions about an object by finding the right component on it and passing the question
 * on. Most go through Target, which looks for healthManagement on the object itself; height,
 * model, sounds and remote events are looked up on their own components instead. When the
 * component is missing the answer is a default: false, 0, null, or a negative value where a
 * comment says so. Callers therefore needn't check first, but they can't tell a missing target
 * from a real false or 0 by the answer alone.
 */
namespace Qorvel;

/// <summary>What others ask about a target.</summary>
public static partial class applyDamage
{
    public static healthManagement getHealthManagement(SceneObject objectToCheck) => Target(objectToCheck);
    /// <summary>
    /// Separates what has no target from what merely answers false or 0 to the questions below.
    /// </summary>
    public static bool objectCanBeDamaged(SceneObject objectToCheck) => Target(objectToCheck) is not null;

    /// <summary>
    /// False covers both the living and things that can't die, such as a wall without a target.
    /// </summary>
    public static bool checkIfDead(SceneObject objectToCheck) => Target(objectToCheck)?.checkIfDeadWithHealthManagement() ?? false;
    /// <summary>
    /// Searches downward with GetBelow, while checkIfDead looks only at the object itself, so this
    /// one also finds a target that sits on a child. GetBelow is called on the object directly and
    /// not through Own, hence the null test here.
    /// </summary>
    public static bool checkIfDeadOnObjectChilds(SceneObject objectToCheck) =>
        objectToCheck != null && (objectToCheck.GetBelow<healthManagement>()?.checkIfDeadWithHealthManagement() ?? false);
    public static bool checkIfMaxHealth(SceneObject objectToCheck) => Target(objectToCheck)?.checkIfMaxHealthWithHealthManagement() ?? false;
    /// <summary>
    /// Without a target this and the maximum are both 0, so a caller that divides one by the other
    /// gets NaN and should ask objectCanBeDamaged first.
    /// </summary>
    public static float getCurrentHealthAmount(SceneObject objectToCheck) => Target(objectToCheck)?.getCurrentHealthAmountWithHealthManagement() ?? 0;
    public static float getMaxHealthAmount(SceneObject objectToCheck) => Target(objectToCheck)?.getMaxHealthAmountWithHealthManagement() ?? 0;

    /// <summary>Whom or what an object belongs to, as far as it can be hurt.</summary>
    public static SceneObject getCharacterOrVehicle(SceneObject objectToCheck) => Target(objectToCheck)?.getCharacterOrVehicleWithHealthManagement();
    public static bool isCharacter(SceneObject objectToCheck) => Target(objectToCheck)?.isCharacterWithHealthManagement() ?? false;
    public static SceneObject getCharacter(SceneObject objectToCheck) => Target(objectToCheck)?.getCharacterWithHealthManagement();
    public static bool isCharacterInRagdollState(SceneObject objectToCheck) => Target(objectToCheck)?.isCharacterInRagdollState() ?? false;
    public static Transform getCharacterRootMotionTransform(SceneObject objectToCheck) => Target(objectToCheck)?.getCharacterRootMotionTransform();

    /// <summary>Where enemies aim.</summary>
    public static Transform getPlaceToShoot(SceneObject objectToCheck) => Target(objectToCheck)?.getPlaceToShootWithHealthManagement();
    public static SceneObject getPlaceToShootGameObject(SceneObject objectToCheck) => Target(objectToCheck)?.getPlaceToShootGameObjectWithHealthManagement();

    /// <summary>Where it is met by what comes from somewhere.</summary>
    public static Vector3 getSurfaceTowards(SceneObject met, Vector3 from) =>
        met?.GetAll<Collider>().FirstOrDefault(static part => part is { Enabled: true, IsTrigger: false })?.ClosestPoint(from)
            ?? met?.Transform.Position ?? from;

    /// <summary>Whose place to aim at this is. Looks through the whole scene.</summary>
    public static SceneObject getCharacterFromPlaceToShoot(Transform placeToShoot) =>
        placeToShoot == null ? null
        : Scenes.FindAll<playerComponentsManager>()
            .Find(hub => hub.mainHealth?.placeToShoot == placeToShoot)?.mainHealth.getCharacterOrVehicleWithHealthManagement();

    public static bool characterHasWeakSpotList(SceneObject objectToCheck) => Target(objectToCheck)?.characterHasWeakSpotListWithHealthManagement() ?? false;
    /// <summary>
    /// Without a target this is null and not an empty list, so test it before looping.
    /// </summary>
    public static List<health.weakSpot> getCharacterWeakSpotList(SceneObject objectToCheck) =>
        Target(objectToCheck)?.getCharacterWeakSpotListWithHealthManagement();
    public static bool checkIfWeakSpotListContainsTransform(SceneObject objectToCheck, Transform transformToCheck) =>
        Target(objectToCheck)?.checkIfWeakSpotListContainsTransformWithHealthManagement(transformToCheck) ?? false;
    public static bool checkIfDamagePositionIsCloseEnoughToWeakSpotByName(SceneObject objectToCheck, Vector3 collisionPosition, List<string> weakSpotNameList,
        float maxDistanceToWeakSpot) =>
        Target(objectToCheck)?.checkIfDamagePositionIsCloseEnoughToWeakSpotByNameWithHealthManagement(collisionPosition, weakSpotNameList,
            maxDistanceToWeakSpot) ?? false;
    /// <returns>(-1, -1, -1) when there is none.</returns>
    public static Vector3 getClosestWeakSpotPositionToPosition(
        SceneObject objectToCheck, Vector3 positionToCheck, List<string> weakListNameToCheck, bool checkWeakListName, float maxDistanceToBodyPart) =>
        Target(objectToCheck)?.getClosestWeakSpotPositionToPositionWithHealthManagement(positionToCheck, weakListNameToCheck, checkWeakListName,
            maxDistanceToBodyPart) ?? -Vector3.One;

    /// <summary>
    /// Goes past Target, so it also finds the controller of an object that has no healthManagement.
    /// </summary>
    public static playerController getPlayerControllerComponent(SceneObject objectToCheck) => Own<playerController>(objectToCheck);
    /// <returns>-1 for what is no character.</returns>
    public static float getCharacterHeight(SceneObject objectToCheck) => Own<playerController>(objectToCheck)?.originalHeight ?? -1;
    public static bool isUsingGenericModelActive(SceneObject objectToCheck) => Own<playerController>(objectToCheck)?.usingGenericModelActive ?? false;

    /// <summary>
    /// Asks the character's sounds first and the vehicle's second. The vehicle is also asked when
    /// playerStatesManager exists but has null for this name, because ?? sees only the null and not
    /// where it came from.
    /// </summary>
    public static SoundSource getAudioSource(SceneObject objectToCheck, string audioSourceName) =>
        Own<playerStatesManager>(objectToCheck)?.getAudioSourceElement(audioSourceName)
            ?? getVehicleHUDManager(objectToCheck)?.getAudioSourceElement(audioSourceName);

    /// <summary>
    /// The caller chooses the event by name and the target travels as its argument. Without a
    /// remoteEventSystem on the player the call is dropped silently.
    /// </summary>
    public static void sendCharacterAroundToAdd(SceneObject currentPlayer, Transform targetToAdd, string sendCharacterAroundToAddName) =>
        Own<remoteEventSystem>(currentPlayer)?.callRemoteEventWithTransform(sendCharacterAroundToAddName, targetToAdd);

    /// <summary>
    /// Differs from sendCharacterAroundToAdd only in the name it is given, so a wrong name here
    /// would raise the wrong event without any error.
    /// </summary>
    public static void sendCharacterAroundToRemove(SceneObject currentPlayer, Transform targetToRemove, string sendCharacterAroundToRemoveName) =>
        Own<remoteEventSystem>(currentPlayer)?.callRemoteEventWithTransform(sendCharacterAroundToRemoveName, targetToRemove);
}
