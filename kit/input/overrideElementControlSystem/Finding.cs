/*
 * Turns a look or a given object into a control that has begun, or refuses it. A ray finds a
 * place, the colliders around it are tried in turn, and overrideElementControl takes the first
 * that will do. It prefers the ordinary way of getting on; otherwise it resolves the owner, checks
 * that it can be carried or can obey, ends any current control, and only then fills the shared
 * fields and pauses the player.
 */
namespace Qorvel;

/// <summary>Finds what can be controlled, and decides how.</summary>
public partial class overrideElementControlSystem
{
    /// <summary>
    /// Limits both the ray and the sphere around its hit.
    /// </summary>
    public int layer;
    public float raycastDistance;
    /// <summary>Around the place that the ray hits.</summary>
    public float raycastRadius = .3f;
    /// <summary>From where one looks for something to control, and which way.</summary>
    public Transform raycastPosition;
    /// <summary>What has one of these tags needs no mark of its own.</summary>
    public bool useTagsToCheck;
    public List<string> allowedTagsToControl = [];
    /// <summary>Gets on whatever can be driven or ridden, from afar.</summary>
    public bool checkForExternalObjectsToDriveOrRideEnabled = true;

    /// <summary>
    /// Kept between checks and emptied before each one, to spare a new list every time.
    /// </summary>
    readonly List<Collider> found = [];

    public void checkElementToControl() => checkElementToControl(raycastPosition);

    public void checkElementToControl(Transform origin)
    {
        // The ray only gives the middle of the search, so something within raycastRadius of the
        // hit can be chosen though the ray missed it.
        if (origin == null || !Physics.Ray(origin.Position, origin.Forward, out var hit, raycastDistance, layer, triggers: false)) return;

        found.Clear();
        Physics.OverlapSphere(hit.Point, raycastRadius, found, layer);
        foreach (var collider in found)
            if (overrideElementControl(collider.SceneObject)) return;
    }

    /// <returns>Whether the control, or getting on, has begun.</returns>
    public bool overrideElementControl(SceneObject objectToControl)
    {
        // Every refusal comes before EndAtOnce, so an unfit target leaves the present control as
        // it is.
        if (objectToControl == null || playerControllerManager is null or { isDead: true }) return false;
        Log.If(showDebugPrint, $"Checking to control {objectToControl.Name}");
        if (checkForExternalObjectsToDriveOrRideEnabled && GetOn(objectToControl)) return true;
        if (FindTarget(objectToControl, out var marker) is not { ActiveInScene: true } target || target == mainPlayerTransform.SceneObject
            || applyDamage.checkIfDead(target)) return false;

        // A plain thing has a body to move, but no place to shoot, no controller and no vehicle.
        // It needs CanCarry; the others need an intact vehicle, or a free input with a camera
        // controller.
        bool isThing = applyDamage.getPlaceToShoot(target) == null && target.Get<Body>() != null && target.Get<playerController>() == null
            && !applyDamage.isVehicle(target);
        if (isThing ? !CanCarry(target) : !CanObey(target)) return false;

        // straight from one to the next: the camera goes on from where it is
        var eye = playerCameraManager.getMainCamera().Transform;
        // EndAtOnce cuts the camera back to the player, so the pose is kept here and restored
        // after it.
        var (place, turn) = (eye.Position, eye.Rotation);
        // Must precede the new values: resetValuesOnStop sends the end events to the marker held
        // then, and sets it to null.
        if (playerComponentsPaused) EndAtOnce();
        eye.SetPose(place, turn);

        (currentObjectToOverrideSystem, currentCharacter) = (marker, target);
        targetTransformPosition = applyDamage.getPlaceToShoot(target) ?? target.Transform;
        // Before the lookups below, as they read currentCharacter, which for a plain thing is what
        // carries it.
        if (isThing) Carry(target);
        currentOverrideInputManager = InputOf(currentCharacter);
        currentOverrideCameraController = currentOverrideInputManager?.overrideCameraControllerManager;
        currentVehicleHUDManager = currentCharacter.Get<vehicleHUDManager>();
        // Set before the parts are paused, since pauseOrPlayPlayerComponents picks its flag by it.
        controllingVehicle = currentVehicleHUDManager != null;

        pauseOrPlayPlayerComponents(true);
        launchCameraToTarget(true);
        checkCharacterMesh(true);
        checkRemoteEventsOnStateChange(true);
        return true;
    }

    /// <summary>By the ordinary way of getting on.</summary>
    bool GetOn(SceneObject vehicle)
    {
        var seats = mainRiderSystem.Of(vehicle);
        // Leaves before anything is changed, so the caller can still try the object as a target.
        // When it succeeds, playerComponentsPaused is not set here, so End has nothing to undo.
        if (seats?.GetBelow<electronicDevice>() is not { } device || devicesManager == null) return false;

        device.setPlayerManually(SceneObject);
        devicesManager.clearDeviceList();
        seats.setEnteringOnVehicleFromDistanceState(true);
        var ridden = seats.getVehicleGameObject() ?? seats.SceneObject;
        devicesManager.addDeviceToList(ridden);
        devicesManager.setCurrentVehicle(ridden);
        devicesManager.useCurrentDevice(ridden);
        Log.If(showDebugPrint, $"Controlling {ridden.Name}");
        return true;
    }

    /// <summary>Whoever or whatever an object belongs to, if it may be controlled.</summary>
    SceneObject FindTarget(SceneObject hit, out objectToOverrideSystem marker)
    {
        // A part with a body of its own counts for itself, unless its owner is a vehicle. A loose
        // crate gives the crate, a vehicle's door the vehicle, and a wall with neither body nor
        // input gives null.
        var owner = applyDamage.getCharacterOrVehicle(hit);
        if (owner == null || hit.Get<Body>() != null && !applyDamage.isVehicle(owner))
            owner = hit.Get<Body>() != null || hit.Get<overrideInputManager>() != null ? hit : null;
        marker = owner?.Get<objectToOverrideSystem>();
        // An allowed tag is enough, even with a marker that forbids control or none at all;
        // without a marker no remote events are called.
        if (owner != null && useTagsToCheck && allowedTagsToControl.Contains(owner.Tag)) return owner;
        return marker is { canBeOverriden: true } ? marker.getObjectToOverride() : null;
    }

    static overrideInputManager InputOf(SceneObject target) =>
        target.Get<overrideInputManager>() ?? target.Get<playerComponentsManager>()?.mainOverrideInputManager;

    /// <remarks>Nobody serves two players.</remarks>
    static bool CanObey(SceneObject target) =>
        target.Get<vehicleHUDManager>() is { destroyed: false } || InputOf(target) is { IsControlled: false, overrideCameraControllerManager: not null };

    /// <summary>
    /// When off, a vehicle is no longer boarded but goes through FindTarget, and can be driven from
    /// afar if its tag or marker allows.
    /// </summary>
    public void setCheckForExternalObjectsToDriveOrRideEnabledState(bool state) => checkForExternalObjectsToDriveOrRideEnabled = state;
    public bool isCheckForExternalObjectsToDriveOrRideEnabled() => checkForExternalObjectsToDriveOrRideEnabled;
}
