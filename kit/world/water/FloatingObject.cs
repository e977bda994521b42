/*
 * Keeps a body afloat by adding an upward force for each submerged box every physics step, and
 * blends its drag by how much is under water. setWaterVolumeState is the way in and out: Enter
 * saves the dry drag and sets up density and boxes the first time, then starts the Float routine,
 * which runs Rise, TakePushes and a hook for derived classes. Pushes from outside wait until that
 * routine takes them. Leaving one of several volumes hands over to the last one listed; leaving
 * the last stops the routine and restores the drag.
 */
namespace Qorvel;

/// <summary>A body that floats by its shape: it is cut into small boxes, and each that is under water pushes it up with its share.</summary>
public class FloatingObject : objectOnWater
{
    /// <summary>From the mass and the mesh, when it first comes into water.</summary>
    public bool calculateDensity;
    /// <summary>Less than the water's, and it floats.</summary>
    public float density = .75f;
    /// <summary>Hold the density between them unless the greater is 0.</summary>
    public float maxDensity, minDensity;
    /// <summary>The edge of the small boxes, as a share of the collider's.</summary>
    public float normalizedVoxelSize = .5f;
    public float dragInWater = 1, angularDragInWater = 1;
    public bool updateBoundsValuesFromCollider = true;
    public Box bounds;
    public bool updateGravityFroceFromWaterVolume = true;
    public Vector3 gravityForce = new(0, -9.8f, 0);
    public bool applyBuoyancyActive = true;

    public bool useEventsOnEnterExitWater;
    public EventList eventonEnterWater = new(), eventOnExitWater = new();

    public Collider mainCollider;
    public Body mainRigidbody;
    public MeshRenderer mainMeshFilter;

    [RunTime] public bool objectOnWaterActive;
    [RunTime] public waterSurfaceSystem mainWaterSurfaceSystem;
    /// <summary>When all of it is under water.</summary>
    [RunTime] public Vector3 maxBuoyancyForce;

    /// <summary>
    /// 0 means not yet taken: the first entry then copies density here, while a value set
    /// beforehand stays.
    /// </summary>
    [RunTime] public float originalDensity;

    // it may be in several at once, and floats in the one that it entered last
    readonly List<waterSurfaceSystem> volumes = [];
    /// <summary>In the object's own space; made once.</summary>
    Vector3[] voxels;
    /// <summary>
    /// Keeps a later entry, perhaps straight from one volume into another, from saving drag that
    /// water has already changed as the dry values.
    /// </summary>
    bool initialValuesAssigned;
    float initialDrag, initialAngularDrag;
    Vector3? push;
    (float Degrees, Vector3 Axis, Vector3 Point)? turn;
    Routine floating;

    protected override void OnCreate()
    {
        mainCollider ??= Get<Collider>();
        mainRigidbody ??= Get<Body>();
    }

    protected override void OnDisable()
    {
        // Emptied first, or another volume still listed would take over in the call below and the
        // routine wouldn't be stopped.
        volumes.Clear();
        if (objectOnWaterActive) setWaterVolumeState(mainWaterSurfaceSystem, false);
    }

    public void setWaterVolumeState(waterSurfaceSystem newWaterSurfaceSystem, bool state)
    {
        if (mainRigidbody == null || mainCollider == null) return;

        volumes.RemoveAll(volume => volume == null || volume == newWaterSurfaceSystem);
        if (state) volumes.Add(newWaterSurfaceSystem);
        else if (volumes.Count > 0)
        {
            mainWaterSurfaceSystem = volumes[^1];
            return;
        }

        objectOnWaterActive = state;
        if (state) Enter(newWaterSurfaceSystem);
        else
        {
            StopRoutine(ref floating);
            mainWaterSurfaceSystem = null;
            (mainRigidbody.Drag, mainRigidbody.AngularDrag) = (initialDrag, initialAngularDrag);
        }
        // Comes after Enter because an override reads mainWaterSurfaceSystem on entry; on leaving
        // it is already null.
        checkObjectStateOnWaterEnterOrExit(state);
        if (useEventsOnEnterExitWater) (state ? eventonEnterWater : eventOnExitWater).Call();
    }

    /// <summary>At the end of each physics step in water.</summary>
    protected virtual void checkObjectStateOnWater() { }
    protected virtual void checkObjectStateOnWaterEnterOrExit(bool state) { }

    public override void updateExternalForces(Vector3 newValues, bool externalForcesActiveValue) => push = externalForcesActiveValue ? newValues : null;
    public override void updateExternalRotationForces(float rotationAmount, Vector3 rotationAxis, Vector3 externalRotationForcePointValue) =>
        turn = (rotationAmount, rotationAxis, externalRotationForcePointValue);

    public override bool isObjectOnWaterActive() => objectOnWaterActive;
    public override float getDensity() => density;
    /// <summary>
    /// With limits of 0.5 and 2, a value of 3 becomes 2 and 0.1 becomes 0.5. The lower limit is
    /// capped at the upper because Math.Clamp throws when they are the wrong way round.
    /// </summary>
    public override void setNewDensity(float newValue) =>
        density = maxDensity == 0 ? newValue : Math.Clamp(newValue, MathF.Min(minDensity, maxDensity), maxDensity);
    public override void addOrRemoveDensity(float newValue) => setNewDensity(density + newValue);
    public override void setOriginalDensity() => setNewDensity(originalDensity);

    public void setApplyBuoyancyActiveState(bool state) => applyBuoyancyActive = state;
    public void setNewGravityForce(Vector3 newValue) => gravityForce = newValue;
    public Collider getMainCollider() => mainCollider;

    public void updateMaxBuoyancyForce()
    {
        // A density of 0 or less can't be divided by sensibly, so the force from before stays.
        if (mainWaterSurfaceSystem == null || density <= 0) return;

        // down may change while it floats
        if (updateGravityFroceFromWaterVolume) gravityForce = mainWaterSurfaceSystem.getGravityForce();
        // Mass by density is the body's volume, and times the water's density the mass of water it
        // displaces. 500 kg at a density of 0.5, in water of 1, gives 1000 * 9.8 = 9800 upwards,
        // twice the weight.
        maxBuoyancyForce = -gravityForce * (mainRigidbody.Mass / density * mainWaterSurfaceSystem.getDensity());
    }

    void Enter(waterSurfaceSystem water)
    {
        mainWaterSurfaceSystem = water;
        if (!initialValuesAssigned)
        {
            initialValuesAssigned = true;
            (initialDrag, initialAngularDrag) = (mainRigidbody.Drag, mainRigidbody.AngularDrag);
            mainMeshFilter ??= Get<MeshRenderer>();
            // A result of 0 or less means that no volume was found, and the density stays as set.
            // 800 kg in 1000 litres give 0.8.
            if (calculateDensity && water.CalculateVolume_Mesh(mainMeshFilter?.Mesh, Transform) is > 0 and var volume)
                setNewDensity(mainRigidbody.Mass / volume);
            if (originalDensity == 0) originalDensity = density;
        }
        if (updateBoundsValuesFromCollider) bounds = mainCollider.Bounds;
        voxels ??= Cut();
        updateMaxBuoyancyForce();
        StartRoutine(ref floating, Float());
    }

    /// <summary>The middles of the small boxes that lie within the collider.</summary>
    Vector3[] Cut()
    {
        var turned = Transform.Rotation;
        // The grid below runs along the world's axes, so the rotation is taken off while cutting
        // to line them up with the object's own.
        Transform.Rotation = Quaternion.Identity;
        var whole = mainCollider.Bounds;
        // An edge of 0.5 gives 2 boxes a side, 8 at most, with middles at 0.25 and 0.75 of the
        // size.
        int count = (int)MathF.Round(1 / normalizedVoxelSize);
        List<Vector3> within = [];
        for (int x = 0; x < count; x++)
            for (int y = 0; y < count; y++)
                for (int z = 0; z < count; z++)
                {
                    var middle = whole.Min + whole.Size * normalizedVoxelSize * new Vector3(x + .5f, y + .5f, z + .5f);
                    if (mainWaterSurfaceSystem.IsPointInsideCollider(middle, mainCollider, whole)) within.Add(Transform.ToLocalPoint(middle));
                }
        Transform.Rotation = turned;
        return [.. within];
    }

    IEnumerator<Wait> Float()
    {
        while (true)
        {
            // Without boxes the share in Rise would be 0 / 0, and the drag would become NaN.
            if (applyBuoyancyActive && voxels.Length > 0)
            {
                Rise();
                TakePushes();
            }
            checkObjectStateOnWater();
            yield return Wait.PhysicsStep;
        }
    }

    void Rise()
    {
        updateMaxBuoyancyForce();
        var up = mainWaterSurfaceSystem.Transform.Up;
        float high = MathF.Max(bounds.Size.Y * normalizedVoxelSize, 1e-4f), sum = 0;
        foreach (var voxel in voxels)
        {
            var place = Transform.ToWorldPoint(voxel);
            // Half under when the surface is at the middle. For a box 0.4 high, water 0.1 above
            // the middle gives 0.1 / 0.4 + 0.5 = 0.75, and water 0.2 below it gives 0.
            float under = Math.Clamp((mainWaterSurfaceSystem.GetWaterLevel(place) - place.Y) / high + .5f, 0, 1);
            sum += under;
            if (under == 0) continue;

            // at the surface it slides down the waves
            var lean = Quaternion.Slerp(Quaternion.Between(up, mainWaterSurfaceSystem.GetSurfaceNormal(place)), Quaternion.Identity, under);
            // The less of a box is under, the weaker its push and the more it leans to the wave's
            // normal; fully under, it gets its whole share without any lean.
            mainRigidbody.AddForceAt(lean * (maxBuoyancyForce / voxels.Length * under), place);
        }
        float share = sum / voxels.Length;
        mainRigidbody.Drag = float.Lerp(initialDrag, dragInWater, share);
        mainRigidbody.AngularDrag = float.Lerp(initialAngularDrag, angularDragInWater, share);
    }

    void TakePushes()
    {
        if (push is { } force) mainRigidbody.AddForce(force);
        if (turn is var (degrees, axis, point) && axis != Vector3.Zero)
        {
            var by = Quaternion.About(axis, degrees);
            // Swings the position round the point as well as turning the body: half a turn about Y
            // around X = 1 takes a body from X = 3 to X = -1.
            Transform.SetPose(point + by * (Transform.Position - point), Quaternion.Normalize(by * Transform.Rotation));
        }
        (push, turn) = (null, null);
    }
}
