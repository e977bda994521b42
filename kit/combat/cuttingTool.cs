namespace Qorvel;

/// <summary>Cuts who can be cut. Whatever stays whole is damaged and pushed instead.</summary>
public abstract class cuttingTool : Behaviour
{
    public int targetToDamageLayer;
    /// <summary>Seconds before the same surface can be cut again.</summary>
    public float minDelayToSliceSameObject = .3f;
    /// <summary>Its cuts don't slow the game down.</summary>
    public bool ignoreTimeBulletOnRegularSlice;

    public bool activateDamageOnSlice;
    public float damageAmountToApplyOnSlice;
    public bool ignoreShieldOnDamage = true;
    public bool canActivateReactionSystemTemporally;
    public int damageReactionID = -1, damageTypeID = -1;

    public bool applyForcesOnObjectsDetected;
    /// <summary>For each kilogram.</summary>
    public float addForceMultiplier;
    public ForceMode forceMode;
    public bool applyImpactForceToVehicles;
    public float impactForceToVehiclesMultiplier;
    /// <summary>Pushes only these.</summary>
    public bool checkObjectLayerAndTagToApplyForces;
    public int targetToApplyForceLayer;
    public List<string> tagetToApplyForceTagList = [];

    /// <summary>The middle of the cut, which points along its Z; its own place, when empty.</summary>
    public Transform cutPositionTransform;
    /// <summary>Things are pushed to its right.</summary>
    public Transform cutDirectionTransform;
    /// <summary>Three points of the plane that it cuts along; without them it lies as <see cref="cutPositionTransform"/> does.</summary>
    public Transform planeDefiner1, planeDefiner2, planeDefiner3;

    protected virtual SceneObject Owner => SceneObject;

    protected Place OwnPlace =>
        Place.Of(cutPositionTransform == null ? Transform : cutPositionTransform, cutDirectionTransform, planeDefiner1, planeDefiner2, planeDefiner3);

    /// <returns>Whether it was cut.</returns>
    protected bool Strike(SceneObject met, in Place at, bool keepsTime)
    {
        if (sliceSystemUtils.processObjectToSlice(met, CutAt(at, keepsTime))) return true;

        var surface = met.Get<surfaceToSlice>();
        if (surface is { cutSurfaceEnabled: false, ignoreRegularDamageIfCutSurfaceNotEnabled: true }) return false;

        if (activateDamageOnSlice)
            applyDamage.Hurt(met,
                new(damageAmountToApplyOnSlice, -at.Forward, applyDamage.checkIfDead(met) ? met.Transform.Position : at.Position, Owner, SceneObject)
                {
                    IsConstant = true, IgnoresShield = ignoreShieldOnDamage, ReactsTemporally = canActivateReactionSystemTemporally,
                    Reaction = damageReactionID, Type = damageTypeID,
                });
        if (applyForcesOnObjectsDetected && surface is null or { cutSurfaceEnabled: true }) Push(met, at.Direction);
        return false;
    }

    protected Cut CutAt(in Place at, bool keepsTime) => new(SceneObject, Owner, at.Position, at.Forward, at.Normal, minDelayToSliceSameObject, keepsTime);

    void Push(SceneObject met, Vector3 direction)
    {
        if (checkObjectLayerAndTagToApplyForces && !(Layers.Has(targetToApplyForceLayer, met.Layer) && tagetToApplyForceTagList.Contains(met.Tag))) return;

        var body = applyImpactForceToVehicles ? applyDamage.applyForce(met) : applyDamage.canApplyForce(met) ? met.Get<Body>() : null;
        float force = addForceMultiplier * (applyImpactForceToVehicles && applyDamage.isVehicle(met) ? impactForceToVehiclesMultiplier : 1);
        body?.AddForce(direction * (force * body.Mass), forceMode);
    }

    public void processCharacter(SceneObject currentCharacter) =>
        sliceSystemUtils.processCharacter(currentCharacter, CutAt(OwnPlace, ignoreTimeBulletOnRegularSlice));

    /// <summary>How a blade lies at the moment of a cut.</summary>
    /// <param name="Direction">The way that things are pushed.</param>
    protected readonly record struct Place(Transform Blade, Vector3 Position, Quaternion Rotation, Vector3 Direction, Vector3 Normal)
    {
        public Vector3 Forward => Rotation * Vector3.Forward;

        public static Place Of(Transform blade, Transform direction, Transform point1, Transform point2, Transform point3)
        {
            var normal = point1 == null || point2 == null || point3 == null ? Vector3.Zero
                : Vector3.Cross(point2.Position - point1.Position, point3.Position - point1.Position);
            return new(blade, blade.Position, blade.Rotation, (direction == null ? blade : direction).Right,
                normal == Vector3.Zero ? blade.Up : normal.Normalized);
        }
    }
}
