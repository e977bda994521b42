/*
 * Lets callers who hold just an object or transform query and command a character. Calls go one of
 * two ways: Own reads a component straight from the object, while Part first finds the
 * playerComponentsManager there and picks a part from it. Both give null when something is
 * missing, and the public methods turn that into null, 0, false, an empty string or no action. No
 * state is kept here, so each call looks its components up again. The same helpers serve the rest
 * of this partial class.
 */
namespace Qorvel;

/// <summary>Questions and commands to a character, for those who only hold its object. A part that it lacks answers as if nothing was asked.</summary>
public static partial class Qorvel_Utils
{
    /// <summary>A part of a character that really is there, found through the hub.</summary>
    static T Part<T>(SceneObject character, Func<playerComponentsManager, T> part) where T : EngineObject =>
        Own<playerComponentsManager>(character) is { } hub && part(hub) is var found && found != null ? found : null;

    /// <summary>
    /// Unwraps a transform or other component to its object; a null one travels on as a null
    /// character, which Own answers with null.
    /// </summary>
    static T Part<T>(Component character, Func<playerComponentsManager, T> part) where T : EngineObject => Part(character?.SceneObject, part);

    /// <summary>
    /// Looks on the object itself and not through the hub, so it also works for things that have no
    /// playerComponentsManager.
    /// </summary>
    static T Own<T>(SceneObject character) where T : class => character == null ? null : character.Get<T>();
    static T Own<T>(Component character) where T : class => Own<T>(character?.SceneObject);

    /// <summary>The hub of a character, or of whoever drives this vehicle.</summary>
    internal static playerComponentsManager WhoMoves(SceneObject thing) =>
        Own<playerComponentsManager>(thing) is { } own ? own
        : applyDamage.getVehicleHUDManager(thing) is { isBeingDriven: true } vehicle ? Own<playerComponentsManager>(vehicle.getCurrentDriver()) : null;

    public static Transform getMountPointTransformByName(string mountPointName, Transform characterTransform) =>
        Part(characterTransform, hub => hub.mainBodyMountPointsSystem)?.getMountPointTransformByName(mountPointName);

    /// <summary>
    /// Works for bodies without a hub as well, for which the bodyMountPointsSystem on the object
    /// itself is asked.
    /// </summary>
    public static Transform getHumanBoneMountPointTransformByName(string mountPointName, Transform characterTransform)
    {
        // The choice depends on the hub alone: a character with a hub but no
        // mainBodyMountPointsSystem ends with null, even if a bodyMountPointsSystem sits on the
        // same object.
        var points = Own<playerComponentsManager>(characterTransform) is null
            ? Own<bodyMountPointsSystem>(characterTransform)
            : Part(characterTransform, hub => hub.mainBodyMountPointsSystem);
        return points?.getHumanBoneMountPointTransformByName(mountPointName);
    }

    /// <summary>
    /// The controller is read from the object itself, so passing a child of the character gives 0
    /// unless that child carries a playerController too.
    /// </summary>
    public static float getCharacterRadius(Transform characterToCheck) => Own<playerController>(characterToCheck)?.characterRadius ?? 0;
    public static List<Collider> getCharacterExtraColliderList(Transform characterToCheck) => Own<playerController>(characterToCheck)?.getExtraColliderList();
    public static SceneObject getHudElementParent(SceneObject playerGameObject, string mainPanelName) =>
        Part(playerGameObject, hub => hub.gameInfoHudManager)?.getHudElementParent(mainPanelName);
    public static headTrack getCharacterHeadTrack(SceneObject playerGameObject) => Part(playerGameObject, hub => hub.mainHeadTrack);
    /// <summary>
    /// Null when hub or controller is missing, so callers must test the result before they use it.
    /// </summary>
    public static Animator getCharacterAnimator(SceneObject playerGameObject) => Part(playerGameObject, hub => hub.mainPlayerController)?.animator;
    public static void setAnimatorTriggerOnCharacter(SceneObject playerGameObject, string triggerName) =>
        Part(playerGameObject, hub => hub.mainPlayerController)?.setAnimatorTrigger(triggerName);
    public static void resetAnimatorTriggerOnCharacter(SceneObject playerGameObject, string triggerName) =>
        Part(playerGameObject, hub => hub.mainPlayerController)?.resetAnimatorTrigger(triggerName);
    public static bool isActionActiveOnCharacter(SceneObject playerGameObject) =>
        Part(playerGameObject, hub => hub.mainPlayerController)?.actionActive ?? false;
    public static bool isSharedActionActiveOnCharacter(SceneObject playerGameObject) =>
        Part(playerGameObject, hub => hub.mainPlayerActionSystem)?.isSharedActionActive() ?? false;
    /// <summary>
    /// The empty string covers a missing hub, a missing states manager and a mode name that is
    /// null, and callers can't tell these apart.
    /// </summary>
    public static string getCurrentPlayersModeName(Transform characterTransform) =>
        Part(characterTransform, hub => hub.mainPlayerStatesManager)?.currentPlayersModeName ?? "";
    public static void enableOrDisableFreeFloatingModeOnState(SceneObject currentPlayer, bool state) =>
        Own<gravitySystem>(currentPlayer)?.setfreeFloatingModeOnState(state);

    /// <summary>Makes a thing fall towards the small world that the character walks on.</summary>
    public static void setGravityValueOnObjectFromPlayerValues(artificialObjectGravity newArtificialObjectGravity, SceneObject currentPlayer,
        float gravityForceForCircumnavigationOnProjectile)
    {
        // All three must hold: an object to change, a player whose gravitySystem has found a
        // surface to walk around, and that surface still being there. The pattern comes before the
        // last test because it supplies gravity.
        if (newArtificialObjectGravity == null || Own<gravitySystem>(currentPlayer) is not { circumnavigableSurfaceFound: true } gravity
            || gravity.currentSurfaceBelowPlayer == null) return;

        // The surface is read once, at this call. If the player later walks on another one, this
        // method has to be called again for the object to follow.
        newArtificialObjectGravity.setUseCenterPointActiveState(true, gravity.currentSurfaceBelowPlayer);
        newArtificialObjectGravity.setGravityForceValue(false, gravityForceForCircumnavigationOnProjectile);
    }

    public static void addElementToPlayerScreenObjectivesManager(SceneObject currentPlayer, SceneObject placeToShoot, string locatedEnemyIconName)
    {
        // A missing target ends the call before the player is looked at, so no entry is made for
        // it.
        if (placeToShoot == null) return;

        // Caller input is limited to the object and the icon name; the rest is fixed here. The
        // icon also shows off screen, but has no map icon and no distance text, and the white
        // passed as colour goes with useCustomObjectiveColor being false.
        Part(currentPlayer, hub => hub.mainPlayerScreenObjectivesSystem)?.addElementToPlayerList(
            placeToShoot, addMapIcon: false, useCloseDistance: false, showOffScreen: true, showMapWindowIcon: false, showDistanceInfo: false,
            showDistanceOffScreenInfo: false, radiusDistance: 0, objectiveColor: Color.White, iconOffset: 0, objectiveIconName: locatedEnemyIconName,
            useCustomObjectiveColor: false, removeCustomObjectiveColor: true, buildingIndex: -1, addIconOnRestOfPlayers: false);
    }

    public static void removeElementToPlayerScreenObjectivesManager(SceneObject currentPlayer, SceneObject objectToRemove) =>
        Part(currentPlayer, hub => hub.mainPlayerScreenObjectivesSystem)?.removeElementFromListByPlayer(objectToRemove);

    public static void removeElementListToPlayerScreenObjectivesManager(SceneObject currentPlayer, List<Transform> objectToRemoveList) =>
        Part(currentPlayer, hub => hub.mainPlayerScreenObjectivesSystem)?.removeElementListFromListByPlayer(objectToRemoveList);

    /// <summary>
    /// A remoteEventSystem on the object itself wins. The socket is consulted when there is none
    /// and the caller allows it; otherwise the result is null.
    /// </summary>
    public static remoteEventSystem getRemoteEventSystemFromObject(SceneObject objectToCheck, bool checkForRemoteEventSocket) =>
        Own<remoteEventSystem>(objectToCheck) ?? (checkForRemoteEventSocket ? Own<remoteEventSocket>(objectToCheck)?.getMainRemoteEventSystem() : null);

    /// <summary>
    /// Needs the remoteEventSystem on the object itself. A remoteEventSocket is not followed here;
    /// for that, get the system from getRemoteEventSystemFromObject first.
    /// </summary>
    public static void activateRemoteEvent(string remoteEventName, SceneObject objectToCheck) =>
        Own<remoteEventSystem>(objectToCheck)?.callRemoteEvent(remoteEventName);

    public static void activateRemoteEvents(List<string> remoteEventNameList, SceneObject objectToCheck)
    {
        // Events run in list order, and the system is looked up again for each name. An empty list
        // does nothing, but the list itself must not be null.
        foreach (string name in remoteEventNameList) activateRemoteEvent(name, objectToCheck);
    }
}
