/*
 * Remembers whether a player has been at this place, and brings a player or a vehicle here.
 * Entering the trigger, or OnStart when activateAtStart is set, leads to activateStation, which
 * does its work once and puts the mark on the map. travelToThisStation finds a point on the
 * ground, moves the traveller there, sets gravity where asked and calls the event last. A small
 * second class passes an orientation to the map of the player it was given.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>A place to which a player who has been there can travel from his map.</summary>
public class quickTravelStationSystem : Behaviour
{
    const float AboveGround = .3f;

    /// <summary>Where he arrives, and looks to.</summary>
    public Transform quickTravelTransform;
    /// <summary>The ground there, at most so many metres below.</summary>
    public int layer;
    public float maxDistanceToCheck = 4;
    public bool activateAtStart;
    public string animationName = "";
    public ClipPlayer stationAnimation;
    public Sound enterAudioSound;
    public AudioElement enterAudioElement;
    public mapObjectInformation mapObjectInformationManager;

    public bool setGravityDirection;
    public setGravity setGravityManager;
    /// <summary>Only for the first one who travels there, unless each counts.</summary>
    public bool callEventOnTeleport, callEventOnEveryTeleport;
    public EventList eventOnTeleport = new();

    [RunTime] public bool stationActivated;
    /// <summary>
    /// Reads the live state but writes activateAtStart, so a value set before OnStart goes through
    /// activateStation and brings the animation and the map mark with it.
    /// </summary>
    [Kept] bool IsKnown { get => stationActivated; set => activateAtStart = value; }

    bool eventCalled;

    protected override void OnStart()
    {
        stationAnimation ??= Get<ClipPlayer>();
        mapObjectInformationManager ??= Get<mapObjectInformation>();
        // A sound given here replaces the clip of the element, which is made first if there is
        // none.
        if (enterAudioSound != null) (enterAudioElement ??= new()).clip = enterAudioSound;
        if (activateAtStart) activateStation();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        // Once the station is active the trigger does nothing more, so the sound is heard on the
        // first visit only.
        if (stationActivated || other.Tag != "Player") return;

        AudioPlayer.PlayOneShot(enterAudioElement, SceneObject);
        activateStation();
    }

    public void activateStation()
    {
        if (stationActivated) return;

        stationActivated = true;
        if (animationName != "") stationAnimation?.Play(animationName);
        mapObjectInformationManager?.createMapIconInfo();
    }

    public void travelToThisStation(Transform currentPlayer)
    {
        if (currentPlayer is null) return;

        // Falls back to the station's own transform when the other is unset or destroyed.
        var arrival = quickTravelTransform is { IsDestroyed: false } place ? place : Transform;
        // Looks down along the station's own up, not the world's. With ground 2 below, he arrives
        // .3 above it; with ground 5 below and a reach of 4 nothing is hit, and he arrives at the
        // height of the transform itself.
        var point = Physics.Ray(arrival.Position, -Transform.Up, out var ground, maxDistanceToCheck, layer, triggers: false)
            ? ground.Point + Transform.Up * AboveGround : arrival.Position;
        if (currentPlayer.Get<playerComponentsManager>() is { } who) who.Arrive(point, arrival.Rotation);
        else
        {
            currentPlayer.SetPose(point, arrival.Rotation);
            applyDamage.getVehicleHUDManager(currentPlayer.SceneObject)?.vehicleCameraManager?.resetAxisCameraRotationToVehicleForwardDirection();
            // Without this a moving body would keep its old speed after the jump.
            if (currentPlayer.Get<Body>() is { IsKinematic: false } body) (body.Velocity, body.AngularVelocity) = (default, default);
        }

        if (setGravityDirection && setGravityManager != null && currentPlayer.Get<Collider>() is { } shape) setGravityManager.checkTriggerType(shape, true);
        // With only callEventOnTeleport the event is called once; with both flags, on each travel;
        // with only callEventOnEveryTeleport, not at all.
        if (!callEventOnTeleport || eventCalled && !callEventOnEveryTeleport) return;

        eventCalled = true;
        eventOnTeleport.Call();
    }
}

/// <summary>Has a player's map look along another axis, for levels that are seen from the side.</summary>
public class setMapOrientationSystem : Behaviour
{
    public int mapCameraMovementType;
    public Transform mapOrientationTransform;

    [RunTime] public SceneObject currentPlayer;

    public void setCurrentPlayer(SceneObject newPlayer) => currentPlayer = newPlayer;
    /// <summary>
    /// Needs setCurrentPlayer first; without a player, or where he has no map, nothing happens.
    /// </summary>
    public void setMapOrientation() =>
        currentPlayer?.Get<playerComponentsManager>()?.mainMapSystem?.setMapOrientation(mapCameraMovementType, mapOrientationTransform);
}
