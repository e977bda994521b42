/*
 * Draws the beam and harms what it meets, once per frame while laserActive is set.
 * changeLaserState switches it and notes the driver; Burn then picks a ray, asks the vehicle's
 * MeetsOther for a hit, turns the beam, deals harm at its rate and sets the line's two ends. The
 * ray comes from updateCustomRayPosition if that was called since the last frame, otherwise from
 * the camera, or from the laser itself without one.
 */
namespace Qorvel;

/// <summary>The beam of a vehicle's weapon: it burns whatever the driver looks at.</summary>
public class vehicleLaser : laser
{
    /// <summary>Metres that it is long where nothing stops it, and behind its given beginning at which it starts.</summary>
    const float Farthest = 1000, Behind = .2f;

    /// <summary>
    /// For each hit, not each second: .3 at a rate of .5 comes to at most about .6 a second.
    /// </summary>
    public float laserDamage = .3f;
    /// <summary>Seconds between two hits.</summary>
    public float laserDamageRate = .5f;
    public bool ignoreShield;
    public int damageTypeID = -1;
    public bool damageCanBeBlocked = true;
    public int layer;
    public SceneObject hitParticles, hitSparks;

    public SceneObject vehicle, vehicleCamera;
    public vehicleCameraController vehicleCameraManager;
    public vehicleHUDManager vehicleHUD;

    [RunTime] public bool laserActive;
    [RunTime] public SceneObject currentDriver;
    /// <summary>The far end.</summary>
    [RunTime] public Vector3 laserPosition;
    /// <summary>For one frame it goes another way than the driver looks.</summary>
    [RunTime] public bool usingCustomRayPosition;
    [RunTime] public Vector3 customRayPosition, customRayDirection;

    float lastTimeDamageActive = float.NegativeInfinity;

    protected override void OnStart()
    {
        // Hides the line and the hit effects, unless the beam was switched on before the start.
        if (!laserActive) changeLaserState(false);
    }

    protected override void OnFrame()
    {
        if (laserActive) Burn();
    }

    protected override void OnDisable() => changeLaserState(false);

    public void changeLaserState(bool state)
    {
        if (lRenderer != null) lRenderer.Enabled = state;
        laserActive = state;
        if (!state)
        {
            ShowHit(false);
            return;
        }
        // Lets the first hit after switching on do harm at once, without waiting for the rate.
        lastTimeDamageActive = float.NegativeInfinity;
        // Read when the beam is switched on, and then named as the source of each hit until it is
        // switched on again.
        currentDriver = vehicleHUD == null ? null : vehicleHUD.getCurrentDriver();
    }

    /// <summary>
    /// Holds for one Burn, which clears the flag; a caller who wants to keep steering has to call
    /// it for every frame.
    /// </summary>
    public void updateCustomRayPosition(Vector3 position, Vector3 direction)
    {
        customRayPosition = position;
        customRayDirection = direction;
        usingCustomRayPosition = true;
    }

    void Burn()
    {
        var eyes = vehicleCameraManager == null ? null : vehicleCameraManager.getCurrentCameraTransform();
        var (from, way) = usingCustomRayPosition ? (customRayPosition - customRayDirection * Behind, customRayDirection)
            : eyes == null ? (Transform.Position, Transform.Forward) : (eyes.Position, eyes.Forward);
        usingCustomRayPosition = false;
        // Without a vehicleHUD nothing is looked for, and the beam is drawn at full length without
        // harm.
        if (vehicleHUD != null && vehicleHUD.MeetsOther(from, way, float.PositiveInfinity, layer, out var hit))
        {
            // Has to come before Hurt, which takes the direction of the harm from
            // Transform.Forward.
            Transform.LookAt(hit.Point);
            if (Time.Now > lastTimeDamageActive + laserDamageRate) Hurt(hit);
            (laserDistance, laserPosition) = (Vector3.Distance(Transform.Position, hit.Point), hit.Point);
            ShowHit(true);
            Place(hit);
        }
        else
        {
            ShowHit(false);
            // The beam starts at the laser, not at the eyes, so with nothing hit it runs parallel
            // to the look.
            Transform.Rotation = Quaternion.Look(way);
            (laserDistance, laserPosition) = (Farthest, Transform.Position + Transform.Forward * Farthest);
        }
        if (lRenderer != null)
        {
            lRenderer.PointCount = 2;
            (lRenderer.Points[0], lRenderer.Points[1]) = (Transform.Position, laserPosition);
        }
        animateLaser();
    }

    void Hurt(in Hit hit)
    {
        const float within = .25f;
        lastTimeDamageActive = Time.Now;
        // The point of harm lies .25 beneath the surface, against its normal, and the direction
        // given points back along the beam.
        applyDamage.Hurt(hit.SceneObject, new(laserDamage, -Transform.Forward, hit.Point - hit.Normal * within, currentDriver, SceneObject)
        {
            IsConstant = true, SearchesWeakSpot = true, IgnoresShield = ignoreShield, CanBeBlocked = damageCanBeBlocked, Type = damageTypeID,
        });
    }

    void ShowHit(bool state)
    {
        if (hitSparks != null) hitSparks.Active = state;
        if (hitParticles != null) hitParticles.Active = state;
    }

    void Place(in Hit hit)
    {
        // Draws the effects 2% of the way back to the laser, so that they don't sink into the
        // surface: at 50 metres they stand 1 metre before it.
        var near = Vector3.Lerp(hit.Point, Transform.Position, .02f);
        hitParticles?.Transform.SetPose(near, Quaternion.Identity);
        hitSparks?.Transform.SetPose(near, Quaternion.Look(hit.Normal, Transform.Up));
    }
}
