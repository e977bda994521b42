/*
 * Turns a destroyed vehicle into a wreck, fades and removes it, or makes the vehicle drivable
 * again. Wreck sets the countdown and, where an explosion is wanted, has Explode freeze the body,
 * switch off colliders without a mesh and throw the pieces. ThrowPiece and ThrowCustomPieces share
 * Push and MakeSolid, which give a piece a moving body and a collider. Decay then works frame by
 * frame on timeLeft and on the materials gathered in rendererParts until vehicleDisabled is set.
 * PrepareDestruction has to run before Wreck, as it fills in the sound that Explode plays.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>It flies to pieces, and they fade.</summary>
public partial class vehicleHUDManager
{
    /// <summary>
    /// A material loses 1/5 of full opacity a second, so one at alpha 1 takes 5 seconds and one at
    /// 0.5 takes 2.5.
    /// </summary>
    const float SecondsToFade = 5, Upward = 3;

    /// <summary>
    /// When this is off, Wreck throws no pieces and gathers no materials, but Decay still counts
    /// down and can remove the vehicle.
    /// </summary>
    public bool explodeVehicleWhenDestroyedEnabled = true;
    /// <summary>
    /// Fading needs both: without removal Decay stops at once and the wreck stays, and without
    /// fading it vanishes when the countdown ends.
    /// </summary>
    public bool removePiecesWhenDestroyed = true, fadeVehiclePiecesOnDestroyed = true;
    /// <summary>Seconds.</summary>
    public float timeToFadePieces = 3;
    public Shader destroyedMeshShader;
    public string defaultShaderName = "Transparent";

    public bool useDestroyedParticles = true;
    public SceneObject destroyedParticles;
    public Sound destroyedSound;
    public SoundSource destroyedSource;
    public AudioElement destroyedAudioElement = new();

    /// <summary>
    /// When off, the vehicle's own pieces are neither pushed nor given colliders, though they still
    /// fade and change layer. The custom pieces don't depend on it.
    /// </summary>
    public bool setCollidersOnAllVehicleMeshParts = true;
    public float vehicleExplosionForce = 500, vehicleExplosionRadius = 50;
    public ForceMode vehicleExplosionForceMode = ForceMode.Impulse;
    /// <summary>Only these fly off.</summary>
    public bool useCustomVehiclePartsToDestroy;
    public List<vehiclePartInfo> customVehiclePartsListToDestroy = [];
    public bool useEventOnCustomVehicleParts;
    public EventList eventOnCustomVehicleParts = new();
    public float customVehiclePartsExplosionForce = 500, customVehiclePartsExplosionRadius = 50;
    public ForceMode customVehiclePartsExplosionForceMode = ForceMode.Impulse;

    /// <summary>Nothing more becomes of the wreck.</summary>
    [RunTime] public bool vehicleDisabled;
    /// <summary>
    /// ThrowPiece fills this, Decay fades what is in it, and a repair empties it so that nothing
    /// goes on fading.
    /// </summary>
    [RunTime] public List<Material> rendererParts = [];

    /// <summary>
    /// Remembers which colliders Explode switched off, so that a repair doesn't enable one that was
    /// already off before the blast.
    /// </summary>
    readonly List<Collider> hiddenParts = [];
    float timeLeft;

    public void setExplodeVehicleWhenDestroyedEnabledState(bool state) => explodeVehicleWhenDestroyedEnabled = state;
    public void setFadeVehiclePiecesOnDestroyedState(bool state) => fadeVehiclePiecesOnDestroyed = state;

    /// <summary>It is gone, without a wreck.</summary>
    public void destroyVehicleAtOnce() => IKDrivingManager?.destroyVehicle();

    /// <summary>It drives again. Pieces that have flown off stay lost.</summary>
    public void fixDestroyedVehicle()
    {
        // An intact vehicle is turned away here, or calling this would top up its health, fuel and
        // energy.
        if (!destroyed) return;

        destroyed = vehicleDisabled = false;
        rendererParts.Clear();
        foreach (var part in hiddenParts) part.Enabled = true;
        if (hiddenParts.Count > 0 && mainRigidbody != null) mainRigidbody.IsKinematic = false;
        hiddenParts.Clear();
        if (placeToShoot != null) placeToShoot.SceneObject.Active = true;

        getHealth(maxHealthAmount);
        getFuel(maxFuelAmount);
        getEnergy(maxBoostAmount);
        mainVehicleController?.fixDestroyedVehicle();
        IKDrivingManager?.fixDestroyedVehicle();
        eventOnFixDestroyedVehicle.Call();
    }

    void PrepareDestruction()
    {
        // The audio element keeps its own clip and source where these fields are empty.
        if (destroyedSound != null) destroyedAudioElement.clip = destroyedSound;
        if (destroyedSource != null) destroyedAudioElement.audioSource = destroyedSource;
    }

    void Wreck(Vector3 center)
    {
        timeLeft = timeToFadePieces;
        StopSelfDestruction();
        // Listeners are called before the blast, while the colliders and pieces are still as they
        // were.
        if (useEventsOnStateChanged) eventOnDestroyed.Call();
        if (explodeVehicleWhenDestroyedEnabled) Explode(center);
        IKDrivingManager?.disableVehicle();
        if (explodeVehicleWhenDestroyedEnabled) mapInformationManager?.removeMapObject();
    }

    void Explode(Vector3 center)
    {
        if (useDestroyedParticles) destroyedParticles?.Clone(Transform.Position, Transform.Rotation, Transform);
        AudioPlayer.PlayOneShot(destroyedAudioElement, SceneObject);
        if (placeToShoot != null) placeToShoot.SceneObject.Active = false;
        // The wreck stays where it is: its speed is dropped and the body no longer answers to
        // forces, while the pieces get bodies of their own.
        if (mainRigidbody != null) (mainRigidbody.Velocity, mainRigidbody.IsKinematic) = (default, true);
        foreach (var part in colliderWithoutMeshesParts)
        {
            if (part is not { Enabled: true } || colliderWithoutMeshesPartsToIgnore.Contains(part)) continue;

            part.Enabled = false;
            hiddenParts.Add(part);
        }

        // A passenger without a collider leaves a null in this list, which is handed on as it is
        // to MakeSolid.
        var passengers = getPassengerGameObjectList().ConvertAll(static passenger => passenger?.Get<Collider>());
        foreach (var piece in vehiclePartInfoList) ThrowPiece(piece, center, passengers);
        if (useCustomVehiclePartsToDestroy) ThrowCustomPieces(center, passengers);
    }

    void ThrowPiece(vehiclePartInfo piece, Vector3 center, List<Collider> passengers)
    {
        // Pieces whose renderer is off stay put, and so do those that carry particles.
        if (piece.mainRenderer is not { Enabled: true } shown || shown == null || piece.vehiclePartGameObject.Get<Particles>() is not null) return;

        if (fadeVehiclePiecesOnDestroyed && removePiecesWhenDestroyed)
            rendererParts.AddRange(shown.OwnMaterials);
        // A negative number means that there is no such layer, and the piece then keeps its own.
        if (Layers.Find("Ignore Raycast") is >= 0 and var unseen) piece.vehiclePartGameObject.Layer = unseen;
        if (!setCollidersOnAllVehicleMeshParts) return;

        // With custom parts in use these pieces still become solid but aren't pushed;
        // ThrowCustomPieces pushes its own list instead.
        if (!useCustomVehiclePartsToDestroy) Push(piece, center, vehicleExplosionForce, vehicleExplosionRadius, vehicleExplosionForceMode);
        MakeSolid(piece, passengers);
    }

    void ThrowCustomPieces(Vector3 center, List<Collider> passengers)
    {
        if (useEventOnCustomVehicleParts) eventOnCustomVehicleParts.Call();
        foreach (var piece in customVehiclePartsListToDestroy)
        {
            if (piece.vehiclePartGameObject == null) continue;

            Push(piece, center, customVehiclePartsExplosionForce, customVehiclePartsExplosionRadius, customVehiclePartsExplosionForceMode);
            if (piece.addCollider) MakeSolid(piece, passengers);
        }
    }

    static void Push(vehiclePartInfo piece, Vector3 center, float force, float radius, ForceMode mode)
    {
        // The body is kept in the piece, so a later push finds it and adds no second one.
        if (piece.mainRigidbody == null) piece.mainRigidbody = piece.vehiclePartGameObject.Get<Body>() ?? piece.vehiclePartGameObject.Add<Body>();
        (piece.mainRigidbody.IsKinematic, piece.mainRigidbody.UseGravity) = (false, true);
        piece.mainRigidbody.AddExplosion(force, center, radius, Upward, mode);
    }

    void MakeSolid(vehiclePartInfo piece, List<Collider> passengers)
    {
        if (piece.mainCollider != null) piece.mainCollider.Material = null;
        else
        {
            BoxCollider box = new();
            // The box takes the bounds of the first mesh found, so that it fits the piece. Without
            // a mesh it keeps the size it was made with.
            if (piece.vehiclePartGameObject.GetBelow<MeshRenderer>()?.Mesh is { } mesh) (box.Center, box.Size) = (mesh.Bounds.Center, mesh.Bounds.Size);
            piece.vehiclePartGameObject.Add(box);
            piece.mainCollider = box;
        }
        // ignoreCollisionWithVehicleColliderList and the layer setters work on this list, so a new
        // collider has to be entered, and just once.
        if (!colliderWithMeshesParts.Contains(piece.mainCollider)) colliderWithMeshesParts.Add(piece.mainCollider);
        foreach (var passenger in passengers) Physics.Ignore(piece.mainCollider, passenger);
    }

    /// <summary>Each frame, until nothing more becomes of the wreck.</summary>
    void Decay()
    {
        if (!removePiecesWhenDestroyed)
        {
            vehicleDisabled = true;
            return;
        }
        timeLeft -= Time.FrameTime;
        // With the default of 3 seconds and opaque materials the wreck stands for 3 seconds, fades
        // for 5 and is gone after about 8.
        if (timeLeft > 0) return;

        if (fadeVehiclePiecesOnDestroyed)
        {
            // until now it was as solid as before
            if (destroyedMeshShader == null) destroyedMeshShader = Shader.Find(defaultShaderName);
            foreach (var material in rendererParts)
                (material.Shader, material.Color) = (destroyedMeshShader, material.Color.WithAlpha(material.Color.A - Time.FrameTime / SecondsToFade));
            // The most opaque material decides when the fade is over. With no materials gathered,
            // it is over in the first frame.
            if (rendererParts.Exists(static material => material.Color.A > 0)) return;
        }
        vehicleDisabled = true;
        IKDrivingManager?.destroyVehicle();
    }
}
