/*
 * Tries to slice what it hits, and hurts or pushes it only when the slicing helper reports no cut.
 * checkObjectDetected is the way in from a hit: it passes the object to processObject, then lets
 * the projectile fly on or stops and destroys it. processObject leaves the flight alone.
 * currentNumberOfCuts and objectsDetected last from hit to hit until resetProjectile clears them
 * for the next shot.
 */
namespace Qorvel;

/// <summary>Goes through things like a blade. Its template names <see cref="checkObjectDetected"/> as its ability.</summary>
/// <remarks>Nothing falls into pieces here: what could be cut stays whole, people die of it, and the rest is damaged and pushed.</remarks>
public class plasmaCutterProjectile : projectileSystem
{
    /// <summary>Flies on after a cut, as long as there are fewer than the limit.</summary>
    public bool cutMultipleTimesActive;
    public bool useCutLimit;
    public int cutLimit;
    /// <summary>Seconds.</summary>
    public float minDelayToSliceSameObject = .01f;

    // what isn't cut
    public bool activateDamageOnSlice;
    public float damageAmountToApplyOnSlice;
    public bool ignoreShieldOnDamage = true;
    public bool canActivateReactionSystemTemporally;
    public int damageReactionID = -1, damageTypeID = -1;

    public bool applyForcesOnObjectsDetected;
    public float addForceMultiplier;
    public ForceMode forceMode;
    public bool applyImpactForceToVehicles;
    public float impactForceToVehiclesMultiplier;
    /// <summary>Pushes only these.</summary>
    public bool checkObjectLayerAndTagToApplyForces;
    public int targetToApplyForceLayer;
    public List<string> tagetToApplyForceTagList = [];

    /// <summary>Where it cuts, and along what; its own, when empty.</summary>
    public Transform cutPositionTransform, cutDirectionTransform;

    /// <summary>Breaks things into shards instead.</summary>
    [RunTime] public bool shatterObjectActive;
    [RunTime] public int currentNumberOfCuts;

    readonly HashSet<SceneObject> objectsDetected = [];

    Transform Edge => cutPositionTransform == null ? Transform : cutPositionTransform;
    Vector3 Way => (cutDirectionTransform == null ? Transform : cutDirectionTransform).Forward;

    public void checkObjectDetected(Collider surface)
    {
        if (!canActivateEffect(surface)) return;

        createImpactSound(currentProjectileInfo.impactAudioElement);
        processObject(surface.SceneObject);
        // Only cuts that worked are counted, and only with useCutLimit. At a limit of 3 it flies
        // on after the first and second and ends at the third; what was merely hurt doesn't bring
        // the end nearer.
        if (cutMultipleTimesActive && currentNumberOfCuts < cutLimit) return;

        projectileUsed = true;
        setKinematicState(true);
        destroyProjectile();
    }

    public void processObject(SceneObject met)
    {
        // Add gives false for what is in the set already, so an object met again in the same
        // flight is passed over. Without multiple cuts nothing is stored.
        if (met == null || cutMultipleTimesActive && !objectsDetected.Add(met)) return;

        if (sliceSystemUtils.processObjectToSlice(met,
            new(SceneObject, currentProjectileInfo.owner, Edge.Position, Edge.Forward, Edge.Up, minDelayToSliceSameObject)))
        {
            if (useCutLimit) currentNumberOfCuts++;
            return;
        }

        var surface = met.Get<surfaceToSlice>();
        // A thing without surfaceToSlice doesn't match this pattern and goes on to be hurt; one
        // that is switched off can ask to be left alone.
        if (surface is { cutSurfaceEnabled: false, ignoreRegularDamageIfCutSurfaceNotEnabled: true }) return;

        // For those dead before this blow it is placed at their own position, for others at the
        // edge.
        if (activateDamageOnSlice)
            applyDamage.Hurt(met,
                new(damageAmountToApplyOnSlice, -Edge.Forward, applyDamage.checkIfDead(met) ? met.Transform.Position : Edge.Position,
                    currentProjectileInfo.owner, SceneObject)
                {
                    IsConstant = true, IgnoresShield = ignoreShieldOnDamage, ReactsTemporally = canActivateReactionSystemTemporally,
                    Reaction = damageReactionID, Type = damageTypeID,
                });
        // A switched-off surface that still takes regular damage gets this far, but isn't pushed.
        if (surface is null or { cutSurfaceEnabled: true }) checkForceToApplyOnObject(met);
    }

    void checkForceToApplyOnObject(SceneObject met)
    {
        // With the check on, both layer and tag must fit, so an empty tag list pushes nothing.
        if (!applyForcesOnObjectsDetected
            || checkObjectLayerAndTagToApplyForces && !(Layers.Has(targetToApplyForceLayer, met.Layer) && tagetToApplyForceTagList.Contains(met.Tag))) return;

        var body = applyImpactForceToVehicles ? applyDamage.applyForce(met) : applyDamage.canApplyForce(met) ? met.Get<Body>() : null;
        float force = addForceMultiplier * (applyImpactForceToVehicles && applyDamage.isVehicle(met) ? impactForceToVehiclesMultiplier : 1);
        // Times the mass, so in a mode that divides by it light and heavy bodies gain the same
        // speed. A multiplier of 10, a vehicle factor of 3 and a mass of 2 give 60. Without a body
        // the mass isn't read either.
        body?.AddForce(Way * (force * body.Mass), forceMode);
    }

    public override void resetProjectile()
    {
        base.resetProjectile();
        currentNumberOfCuts = 0;
        // Otherwise a projectile used again would pass over what it met in its last flight.
        objectsDetected.Clear();
    }

    public override void setProjectileSpecialActionActiveState(bool state) => setShatterObjectActiveState(state);
    public void setShatterObjectActiveState(bool state) => shatterObjectActive = state;
}
