/*
 * Breaks an object up once. destroyObject plays the effects, turns the renderers below the object
 * into loose bodies, tells the map, and can deal a blast to the surroundings through applyDamage,
 * with an event on either side of that blast. From then on OnFrame counts down timeToFadePieces,
 * fades the materials that FallToPieces gathered in rendererParts and finally removes the object.
 * The destroyed flag links the two halves: it keeps destroyObject from running twice and lets
 * OnFrame begin.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>Falls to pieces when it is destroyed, and may take along what is around it. Bind <see cref="destroyObject"/> to whatever destroys it.</summary>
public class destroyableObject : Behaviour
{
    /// <summary>
    /// Alpha drops by frame time / 5, so an opaque piece is gone after 5 seconds. Upward goes into
    /// the push that throws the pieces.
    /// </summary>
    const float SecondsToFade = 5, Upward = 3;

    /// <summary>
    /// Gates the whole of destroyObject, not just the blast; while it is off, nothing here can be
    /// destroyed.
    /// </summary>
    public bool explosionEnabled = true;
    public SceneObject destroyedParticles;
    public Sound destroyedSound;
    public AudioElement destroyedAudioElement = new();
    public SoundSource destroyedSource;
    public Body mainRigidbody;
    public mapObjectInformation mapInformationManager;

    public bool useExplosionForceWhenDestroyed;
    public Transform explosionCenter;
    public float explosionRadius, explosionForce, explosionDamage;
    public bool ignoreShield;
    /// <summary>
    /// health looks up only types from 1 upwards, so -1 matches no entry in its list.
    /// </summary>
    public int damageTypeID = -1;
    public bool damageCanBeBlocked = true;
    public bool killObjectsInRadius;
    public ForceMode forceMode;
    public bool applyExplosionForceToVehicles = true;
    public float explosionForceToVehiclesMultiplier = .2f;
    public bool pushCharactersOnExplosion = true;
    public bool searchClosestWeakSpot;
    public bool damageTargetOverTime;
    public float damageOverTimeDelay, damageOverTimeDuration, damageOverTimeAmount, damageOverTimeRate;
    public bool damageOverTimeToDeath;
    public bool userLayerMask;
    public int layer;
    public bool useRemoteEventOnObjectsFound;
    public string removeEventName = "";

    public bool storeRendererParts = true;
    public bool useExtraParts;
    public List<SceneObject> extraParts = [];
    public bool disableColliders = true;
    /// <summary>
    /// These push the object's own pieces; explosionForce and explosionRadius act on what stands
    /// around it.
    /// </summary>
    public float meshesExplosionForce = 500, meshesExplosionRadius = 50;
    public ForceMode meshesExplosionForceMode;
    /// <summary>Seconds before the pieces fade, or before all is gone.</summary>
    public float timeToFadePieces;
    public bool fadePiecesEnabled = true;
    public bool destroyObjectAfterFacePieces = true;
    public Shader transparentShader;
    public string defaultShaderName = "Transparent";

    public bool useEventOnObjectBeforeDestroyed;
    public EventList eventOnObjectBeforeDestroyed = new();
    public bool useEventOnObjectDestroyed;
    public EventList eventOnObjectDestroyed = new();

    [RunTime] public bool destroyed;

    readonly List<Material> rendererParts = [];

    protected override void OnStart()
    {
        mainRigidbody ??= Get<Body>();
        mapInformationManager ??= Get<mapObjectInformation>();
        destroyedSource ??= Get<SoundSource>();
        // A sound given here replaces the clip in destroyedAudioElement; without one, the element
        // keeps its own.
        if (destroyedSound != null) destroyedAudioElement.clip = destroyedSound;
        if (destroyedSource != null) destroyedAudioElement.audioSource = destroyedSource;
    }

    protected override void OnFrame()
    {
        // With destroyObjectAfterFacePieces off, the pieces neither fade nor vanish.
        if (!destroyed || !destroyObjectAfterFacePieces) return;

        // Counts down in the public field itself, so the configured delay is used up once the
        // object is destroyed.
        timeToFadePieces -= Time.FrameTime;
        if (timeToFadePieces > 0) return;

        foreach (var material in rendererParts) material.Color = material.Color.WithAlpha(material.Color.A - Time.FrameTime / SecondsToFade);
        // TrueForAll holds for an empty list too: if no materials were gathered, the object goes
        // as soon as the delay is over, without a fade.
        if (rendererParts.TrueForAll(material => material.Color.A <= 0)) SceneObject.Destroy();
    }

    public void destroyObject()
    {
        if (!explosionEnabled || destroyed) return;

        // Set before any effect or event, so a listener or the blast that calls destroyObject
        // again is turned away above.
        destroyed = true;
        destroyedParticles?.Clone(Transform.Position, Transform.Rotation, Transform);
        AudioPlayer.PlayOneShot(destroyedAudioElement, SceneObject);
        if (mainRigidbody != null) mainRigidbody.IsKinematic = true;

        if (storeRendererParts) FallToPieces();
        // Colliders that share an object with a renderer stay on, since the loose pieces need them
        // to land on something.
        if (disableColliders)
            foreach (var collider in GetAllBelow<Collider>())
                if (collider.Get<Renderer>() is null) collider.Enabled = false;
        mapInformationManager?.removeMapObject();
        // Despite its name, it comes when the pieces are already loose and destroyed is set; only
        // the blast is still ahead.
        if (useEventOnObjectBeforeDestroyed) eventOnObjectBeforeDestroyed.Call();
        if (useExplosionForceWhenDestroyed) Explode();
        if (useEventOnObjectDestroyed) eventOnObjectDestroyed.Call();
    }

    void FallToPieces()
    {
        if (transparentShader == null) transparentShader = Shader.Find(defaultShaderName);
        var center = Transform.Position;
        foreach (var whole in (SceneObject[])[SceneObject, .. useExtraParts ? extraParts : []])
            foreach (var renderer in whole.GetAllBelow<MeshRenderer>())
            {
                if (!renderer.Enabled || Layers.NameOf(renderer.SceneObject.Layer) == "Scanner") continue;

                // Only materials stored here are faded by OnFrame, and they need a shader that
                // shows alpha.
                if (fadePiecesEnabled)
                    foreach (var material in renderer.OwnMaterials)
                    {
                        material.Shader = transparentShader;
                        rendererParts.Add(material);
                    }

                var piece = renderer.SceneObject;
                // A body without a collider would drop through the ground, so a bare mesh gets a
                // box the size of its bounds.
                if (piece.Get<Collider>() is null && renderer.Mesh is { } mesh)
                    piece.Add(new BoxCollider { Center = mesh.Bounds.Center, Size = mesh.Bounds.Size });
                var body = piece.Get<Body>() ?? piece.Add<Body>();
                (body.IsKinematic, body.UseGravity) = (false, true);
                // shots and looks pass what lies about
                piece.Layer = Math.Max(Layers.Find("Ignore Raycast"), 0);
                body.AddExplosion(meshesExplosionForce, center, meshesExplosionRadius, Upward, meshesExplosionForceMode);
            }
    }

    /// <summary>
    /// A deadly blow takes none of the settings for amount, shield, block, type or weak spot; those
    /// shape the ordinary blow alone.
    /// </summary>
    void Explode()
    {
        var blow = killObjectsInRadius ? Damage.Deadly(default, default, SceneObject, SceneObject)
            : new(explosionDamage, default, default, SceneObject, SceneObject)
            {
                SearchesWeakSpot = searchClosestWeakSpot, IgnoresShield = ignoreShield, CanBeBlocked = damageCanBeBlocked, Type = damageTypeID,
            };
        // Options that are switched off go in as null, and layer counts only when userLayerMask is
        // on. The object's own transform is spared, and is also the centre when explosionCenter is
        // missing.
        applyDamage.Explode(new((explosionCenter ?? Transform).Position, explosionRadius, blow)
        {
            Reaches = userLayerMask ? layer : Layers.Everything, Spares = Transform,
            Afterwards = damageTargetOverTime
                ? new(damageOverTimeDelay, damageOverTimeDuration, damageOverTimeAmount, damageOverTimeRate, damageOverTimeToDeath, damageTypeID) : null,
            PushesCharacters = pushCharactersOnExplosion, Force = explosionForce, ForceMode = forceMode,
            ForceOnVehicles = applyExplosionForceToVehicles ? explosionForceToVehiclesMultiplier : null,
            RemoteEvent = useRemoteEventOnObjectsFound ? removeEventName : null,
        });
    }
}
