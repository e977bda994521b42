/*
 * Lets weapons reach the camera, body, inverse kinematics and screen markers of their bearer
 * through this one class. Nearly all of it passes a call straight on to the component concerned.
 * If that component is missing, commands do nothing and questions get a neutral answer such as
 * false, null or a zero vector. The main camera and its transform are the exception, being looked
 * up once and then kept.
 */
namespace Qorvel;

/// <remarks>Who carries them, for those that know his weapons alone.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>
    /// Kept after the first successful lookup, and looked up again if it has become null. The
    /// result can still be null when there is no camera manager.
    /// </summary>
    public Camera getMainCamera() => mainCamera != null ? mainCamera : mainCamera = playerCameraManager?.getMainCamera();
    /// <summary>
    /// Prefers the transform that the camera manager looks through and falls back to the main
    /// camera's own. Whichever is found is kept, so a later change of lookTransform goes unnoticed
    /// while the kept one exists.
    /// </summary>
    public Transform getMainCameraTransform() => mainCameraTransform != null ? mainCameraTransform
        : mainCameraTransform = playerCameraManager?.lookTransform ?? getMainCamera()?.Transform;
    public bool isUsingScreenSpaceCamera() => playerCameraManager is { usingScreenSpaceCamera: true };
    /// <summary>
    /// The comparison with true turns the null of a missing camera manager into false, that is,
    /// third person.
    /// </summary>
    public bool isCameraPlacedInFirstPerson() => playerCameraManager?.isCameraPlacedInFirstPerson() == true;
    /// <summary>
    /// A zero size stands for a missing camera manager; check for it before dividing by the result.
    /// </summary>
    public Vector2 getMainCanvasSizeDelta() => playerCameraManager?.mainCanvasSizeDelta ?? default;
    public Collider getHeadColliderOnFBA() => playerCameraManager?.headColliderOnFBA;
    public void setChangeTypeOfViewState() => playerCameraManager?.changeTypeView();
    public void setCameraPositionMouseWheelEnabledState(bool state) => playerCameraManager?.setCameraPositionMouseWheelEnabledState(state);

    public SceneObject getPlayerGameObject() => playerManager?.SceneObject;
    public Transform getPlayerManagersParentGameObject() => playerManager?.getPlayerManagersParentGameObject()?.Transform;
    /// <summary>
    /// Without a player manager the ground counts as level, so callers get a usable direction
    /// instead of a zero vector.
    /// </summary>
    public Vector3 getCurrentNormal() => playerManager?.getCurrentNormal() ?? Vector3.UnitY;
    public void setVisibleToAIState(bool state) => playerManager?.setVisibleToAIState(state);
    public void externalForce(Vector3 direction) => playerManager?.externalForce(direction);
    public bool isActionActiveInPlayer() => playerManager is { actionActive: true };

    /// <summary>
    /// These getters give the references as they are, null included if nothing was assigned.
    /// </summary>
    public IKSystem getIKSystem() => IKManager;
    public Transform getRightHandTransform() => rightHandTransform;
    public Transform getLeftHandTransform() => leftHandTransform;
    public Transform getRightHandMountPoint() => rightHandMountPoint;
    public Transform getLeftHandMountPoint() => leftHandMountPoint;
    public Transform getWeaponsParent() => weaponsParent;
    public Transform getTemporalParentForWeapons() => temporalParentForWeapons;

    /// <summary>
    /// Changes the limit on the upper body itself, so it outlasts the weapon that asked for it
    /// until the matching setOriginal method is called.
    /// </summary>
    public void setHorizontalMaxAngleDifference(float newValue) => upperBodyRotationManager?.setHorizontalMaxAngleDifference(newValue);
    public void setVerticalMaxAngleDifference(float newValue) => upperBodyRotationManager?.setVerticalMaxAngleDifference(newValue);
    public void setOriginalHorizontalMaxAngleDifference() => upperBodyRotationManager?.setOriginalHorizontalMaxAngleDifference();
    public void setOriginalVerticalMaxAngleDifference() => upperBodyRotationManager?.setOriginalVerticalMaxAngleDifference();

    public playerScreenObjectivesSystem getPlayerScreenObjectivesManager() => playerScreenObjectivesManager;
    public void removeLocatedEnemiesIcons(SceneObject objectToRemove) => playerScreenObjectivesManager?.removeElementFromListByPlayer(objectToRemove);

    /// <summary>
    /// Passes its arguments on by position. Many neighbours are bool, so two that change places
    /// would still compile; keep the order the same in the signature and in the call.
    /// </summary>
    public void addElementToPlayerList(
        SceneObject obj, bool addMapIcon, bool useCloseDistance, bool showOffScreen, bool showMapWindowIcon, bool showDistanceInfo,
        bool showDistanceOffScreenInfo, float radiusDistance, Color objectiveColor, float iconOffset, string objectiveIconName,
        bool useCustomObjectiveColor, bool removeCustomObjectiveColor, int buildingIndex, bool addIconOnRestOfPlayers) =>
        playerScreenObjectivesManager?.addElementToPlayerList(
            obj, addMapIcon, useCloseDistance, showOffScreen, showMapWindowIcon, showDistanceInfo, showDistanceOffScreenInfo, radiusDistance, objectiveColor,
            iconOffset, objectiveIconName, useCustomObjectiveColor, removeCustomObjectiveColor, buildingIndex, addIconOnRestOfPlayers);

    /// <summary>
    /// The flags from here on are only read or set. Setting one moves no weapon by itself; it takes
    /// effect where the flag is next looked at.
    /// </summary>
    public bool isCarryingWeaponInThirdPerson() => carryingWeaponInThirdPerson;
    public bool isCarryingWeaponInFirstPerson() => carryingWeaponInFirstPerson;
    public bool isDrawKeepWeaponWhenModeChangedEnabled() => drawKeepWeaponWhenModeChanged;
    public bool isCarryWeaponInLowerPositionActive() => carryWeaponInLowerPositionActive;
    public void setCarryWeaponInLowerPositionActiveState(bool state) => carryWeaponInLowerPositionActive = state;
}
