/*
 * Turns a hit into sound, mark and dust, chosen by the number of its surface kind in
 * impactListInfo. checkIfHasDecalImpact finds that number for an object, and setImpactDecal takes
 * such a number to Show, which plays the sound, picks the templates, finds the surface with a ray
 * and places both. Marks, including those from setScorch, go through PlaceMark, which queues them
 * and sends the oldest away beyond MostMarks. placeProjectileInSurface sticks the projectile
 * itself in and keeps no record of it.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>What shots leave on each kind of surface: a sound, a mark and a cloud of dust.</summary>
public class decalManager : basicSingleManager<decalManager>, INamedManager
{
    const int Room = 30, MostMarks = 100;
    const float AboveSurface = 0.03f, BeforeSurface = 0.4f;

    public bool disableFullDecallSystem;
    public bool decalsPlacedOnSurfacesEnabled = true, particlesPlacedOnSurfaceEnabled = true, soundsPlacedOnSurfaceEnabled = true;
    /// <summary>Marks that a projectile brings along fade; those of a surface say it themselves.</summary>
    public bool fadeDecals;
    public float fadeSpeed;
    /// <summary>The kinds of surfaces. Things name theirs by its number here.</summary>
    public List<impactInfo> impactListInfo = [];

    /// <summary>
    /// Oldest first. Clouds of dust aren't in it, so they don't count towards MostMarks.
    /// </summary>
    readonly Queue<SceneObject> marks = new();

    public static string getMainManagerName() => "Decal Manager";

    protected override void OnStart()
    {
        // createImpactSound is given the audio element and not the sound, so the clip has to be in
        // there before the first hit.
        foreach (var kind in impactListInfo)
            if (kind.impactSound != null) kind.impactAudioElement.clip = kind.impactSound;
    }

    /// <returns>-1 for an object that shows no hits.</returns>
    public static int checkIfHasDecalImpact(SceneObject objectToCheck)
    {
        if (objectToCheck == null) return -1;
        // A negative number from the health side doesn't end the search; the object's own
        // decalTypeInformation is asked next.
        if (applyDamage.getHealthManagement(objectToCheck) is { } target && target.isUseImpactSurfaceActiveWithHealthManagement() &&
            target.getDecalImpactIndexWithHealthManagement() is >= 0 and var index) return index;

        return objectToCheck.Get<decalTypeInformation>()?.getDecalImpactIndex() ?? -1;
    }

    /// <returns>False if the projectile has to show the hit by itself.</returns>
    public static bool setImpactDecal(int impactIndex, Transform projectile, SceneObject objectToDamage, float projectileRayDistance, int projectilelayer, bool useSorch, bool projectilesPoolEnabled) =>
        Instance is { disableFullDecallSystem: false } manager && manager.Show(impactIndex, projectile, objectToDamage, projectileRayDistance, projectilelayer, useSorch, projectilesPoolEnabled);

    bool Show(int impactIndex, Transform projectile, SceneObject met, float rayDistance, int layers, bool withMark, bool pooled)
    {
        // The only way to false here: a number outside the list, an empty row or a kind switched
        // off. After this the hit counts as handled, even if nothing can be placed.
        if (impactIndex < 0 || impactIndex >= impactListInfo.Count || impactListInfo[impactIndex] is not { decalEnabled: true } kind) return false;

        // Played ahead of the ray, so a hit is heard even when the ray then finds no surface.
        if (soundsPlacedOnSurfaceEnabled && kind.impactSound != null) projectile.SceneObject.Get<projectileSystem>()?.createImpactSound(kind.impactAudioElement);

        var mark = withMark && decalsPlacedOnSurfacesEnabled ? kind.useRandomScorch ? Chance.Pick(kind.randomScorchList) : kind.scorch : null;
        var dust = !particlesPlacedOnSurfaceEnabled ? null : kind.useRandomImpactParticles ? Chance.Pick(kind.randomImpactParticlesList) : kind.impactParticles;
        if (mark == null && dust == null) return true;

        var ahead = projectile.Forward;
        // Starts 0.4 behind the projectile, which may be in the surface already. A distance of 0
        // stands for 1, which reaches 0.6 beyond the projectile.
        if (!Physics.Ray(projectile.Position - ahead * BeforeSurface, ahead, out var hit, rayDistance == 0 ? 1 : rayDistance, layers, triggers: false)) return true;

        if (mark != null)
        {
            var placed = PlaceMark(projectile.Rotation, mark, hit, met, pooled, kind.scorchScale);
            if (kind.fadeScorch) placed.SceneObject.Get<fadeObject>()?.activeVanish(kind.timeToFade);
        }
        if (dust != null)
        {
            var cloud = Take(dust, pooled);
            // Dust follows the place to shoot, or else the object if it has a body; otherwise it
            // stays below the manager.
            cloud.SetParent(PlaceToShoot(met) ?? (met.Get<Body>() is null ? Transform : met.Transform));
            cloud.SetPose(hit.Point + hit.Normal * AboveSurface, Quaternion.Look(hit.Normal, Vector3.Cross(ahead, hit.Normal)));
        }
        return true;
    }

    /// <summary>Places a mark that the projectile brings along. Bodies get none.</summary>
    public static void setScorch(Quaternion currentRotation, SceneObject scorch, Hit hit, SceneObject objectToDamage, bool projectilesPoolEnabled)
    {
        if (Instance is not { } manager || objectToDamage.Get<characterDamageReceiver>() is not null) return;

        var placed = manager.PlaceMark(currentRotation, scorch, hit, objectToDamage, projectilesPoolEnabled);
        if (manager.fadeDecals) placed.SceneObject.Get<fadeObject>()?.activeVanish(manager.fadeSpeed);
    }

    Transform PlaceMark(Quaternion rotation, SceneObject template, in Hit hit, SceneObject met, bool pooled, float scale = 1)
    {
        var mark = Take(template, pooled, scale);
        // Set before the pose, so that the pose is given under the final parent. Holder decides
        // only where getPlaceToShoot gives nothing.
        mark.SetParent(PlaceToShoot(met) ?? Holder(met));
        mark.SetPose(hit.Point + hit.Normal * AboveSurface, Lying(rotation * Vector3.Right, rotation, hit.Normal));
        marks.Enqueue(mark.SceneObject);
        // The 101st mark sends the first one away.
        if (marks.Count > MostMarks) Qorvel_PoolingSystem.Despawn(marks.Dequeue());
        return mark;
    }

    static Transform Take(SceneObject template, bool pooled, float scale = 1)
    {
        var taken = pooled ? Qorvel_PoolingSystem.Spawn(template, Vector3.Zero, Quaternion.Identity, Room) : template.Clone();
        taken.Active = true;
        // it may come from something larger or smaller
        taken.Transform.SetParent(null);
        // Starts from the template's scale and not the copy's, which may still be that of its last
        // use: 0.5 at a scale of 2 gives 1 each time.
        taken.Transform.LocalScale = template.Transform.LocalScale * scale;
        return taken.Transform;
    }

    // a shot that comes straight at a wall still has a side
    static Quaternion Lying(Vector3 side, Quaternion rotation, Vector3 normal)
    {
        // Across the side and the normal lies a direction within the surface: side (1, 0, 0) and
        // normal (0, 0, -1) give (0, 1, 0). If the two are nearly parallel, this shrinks to
        // nothing, so the projectile's up takes the side's place.
        var ahead = Vector3.Cross(side, normal);
        return Quaternion.Look(ahead.LengthSquared() > 1e-4f ? ahead : Vector3.Cross(rotation * Vector3.Up, normal), normal);
    }

    static Transform PlaceToShoot(SceneObject met) => applyDamage.getPlaceToShoot(met);

    // what moves takes its marks along
    Transform Holder(SceneObject met) =>
        met.Get<Body>() is not null || met.Get<decalTypeInformation>() is { parentScorchOnThisObject: true } ? met.Transform
        : met.Get<parentAssignedSystem>()?.getAssignedParent() is { } assigned ? assigned.Transform : Transform;

    /// <summary>Sticks a projectile into what it hit.</summary>
    public static void placeProjectileInSurface(Quaternion currentRotation, Transform projectile, Hit hit, SceneObject objectToDamage, bool attachToLimbs, bool ignoreSetProjectilePositionOnImpact)
    {
        // Uses forward as the side, where marks use right. When skipped, the projectile keeps its
        // pose and is only handed on for its parent.
        if (!ignoreSetProjectilePositionOnImpact)
            projectile.SetPose(hit.Point + hit.Normal * AboveSurface, Lying(currentRotation * Vector3.Forward, currentRotation, hit.Normal));
        applyDamage.setObjectParentOnDetectedSurface(projectile, attachToLimbs, objectToDamage, ignoreCollisionsOnObjects: false);
    }

    /// <summary>
    /// False for -1 and other numbers outside the list.
    /// </summary>
    public bool surfaceUseNoise(int surfaceIndex) => surfaceIndex >= 0 && surfaceIndex < impactListInfo.Count && impactListInfo[surfaceIndex].useNoise;

    public class impactInfo
    {
        public string name = "";
        public bool decalEnabled = true;
        public Sound impactSound;
        public AudioElement impactAudioElement = new();
        /// <summary>Those who listen hear hits on it.</summary>
        public bool useNoise = true;

        public SceneObject scorch;
        public bool useRandomScorch;
        public List<SceneObject> randomScorchList = [];
        public float scorchScale = 1;
        public bool fadeScorch;
        public float timeToFade;

        public SceneObject impactParticles;
        public bool useRandomImpactParticles;
        public List<SceneObject> randomImpactParticlesList = [];
    }
}
