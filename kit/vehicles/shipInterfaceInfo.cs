/*
 * Shows a vehicle's angles, position, speed, compass, horizon, weapon and supplies on a canvas.
 * OnStart finds out once what the vehicle has and hides the displays of what it lacks.
 * enableOrDisableInterface then opens or closes the canvas, and OnFrame reads the vehicle anew
 * only while interfaceActive is set. Labels that OnFrame feeds get a new text only when their
 * value changes, which shown and shownWeapon remember. Landing and engine state aren't polled but
 * handed in by callers, whether the canvas is open or not.
 */
namespace Qorvel;

/// <summary>The instruments of a vehicle: they show themselves to whoever drives it.</summary>
public class shipInterfaceInfo : Behaviour
{
    /// <summary>What a degree measures on the compass.</summary>
    const float Degree = 2;

    public bool vehicleInterfaceEnabled = true;
    public SceneObject vehicle;
    /// <summary>The vehicle's other parts; the last is null where it has no weapons.</summary>
    public vehicleHUDManager HUDManager;
    public vehicleGravityControl gravityManager;
    public Body mainRigidbody;
    public vehicleWeaponSystem weaponManager;

    public SceneObject interfaceCanvas;
    /// <summary>A strip of letters that move, and a ladder that rises as the nose falls.</summary>
    public bool compassEnabled;
    public Pane compassBase, north, south, east, west;
    public Pane altitudeMarks;
    /// <summary>How fast the ladder follows.</summary>
    public float altitudeMarkSpeed;
    /// <summary>Lies as the horizon does.</summary>
    public Pane level;

    // each may be missing
    public Label pitchValue, yawValue, rollValue, altitudeValue, velocityValue, coordinateXValue, coordinateYValue, coordinateZValue;
    public string speedExtraString = " km/h";
    /// <summary>What a metre a second is in that unit.</summary>
    public float speedMultiplier = 1;
    public Label weaponName, weaponAmmo, canLand, enginesState;
    public Slider healthBar, energyBar, fuelBar;
    /// <summary>Hidden where the vehicle doesn't have such.</summary>
    public SceneObject healthContent, energyContet, fuelContent, weaponContent;

    [RunTime] public bool interfaceActive;
    [RunTime] public float currentSpeed;
    /// <summary>
    /// Whole degrees from 0 to 359.
    /// </summary>
    [RunTime] public int compassDirection;

    Transform vehicleTransform;
    /// <summary>
    /// The whole number last written to each label. The unit isn't compared, so a changed unit
    /// appears only with the next new number.
    /// </summary>
    readonly Dictionary<Label, int> shown = [];
    (string, int, int) shownWeapon;
    /// <summary>
    /// Decided in OnStart and not asked again, so a vehicle that gains fuel use or weapons later
    /// doesn't show them.
    /// </summary>
    bool showHealth, showEnergy, showFuel, hasWeapons;

    protected override void OnStart()
    {
        if (this.Lacks(vehicle)) return;

        vehicleTransform = vehicle.Transform;
        hasWeapons = weaponManager is { Enabled: true, weaponsEnabled: true };
        if (!hasWeapons) weaponContent?.Active = false;
        if (HUDManager is { } hub)
        {
            // Each bar starts full, with the vehicle's maximum as its top. OnFrame moves only the
            // value, so a maximum that changes later doesn't rescale the bar.
            Fill(healthBar, hub.maxHealthAmount);
            Fill(energyBar, hub.maxBoostAmount);
            Fill(fuelBar, hub.maxFuelAmount);
            showHealth = !hub.invincible;
            showEnergy = hub is { vehicleUseBoost: true, infiniteBoost: false };
            showFuel = hub is { vehicleUseFuel: true, infiniteFuel: false };
            if (!showHealth) healthContent?.Active = false;
            if (!showEnergy) energyContet?.Active = false;
            if (!showFuel) fuelContent?.Active = false;
        }
        // The interface may have been switched on before this ran, and then the canvas stays open.
        if (!interfaceActive) interfaceCanvas?.Active = false;

        static void Fill(Slider bar, float most)
        {
            if (bar != null) (bar.Most, bar.Value) = (most, most);
        }
    }

    public void enableOrDisableInterface(bool state)
    {
        // Holds for closing as well as for opening.
        if (!vehicleInterfaceEnabled) return;

        interfaceActive = state;
        interfaceCanvas?.Active = state;
    }

    public void shipCanLand(bool state) => canLand?.Text = state ? "YES" : "NO";
    public void shipEnginesState(bool state) => enginesState?.Text = state ? "ON" : "OFF";

    protected override void OnFrame()
    {
        if (!interfaceActive) return;

        var (angles, place) = (vehicleTransform.Angles, vehicleTransform.Position);
        currentSpeed = mainRigidbody == null ? 0 : mainRigidbody.Velocity.Length();
        if (compassEnabled)
        {
            TurnCompass(angles.Y);
            MoveLadder();
        }
        Write(pitchValue, angles.X, " º");
        Write(yawValue, angles.Y, " º");
        Write(rollValue, angles.Z, " º");
        Write(altitudeValue, place.Y, " m");
        Write(velocityValue, currentSpeed * speedMultiplier, speedExtraString);
        Write(coordinateXValue, place.X, "");
        Write(coordinateYValue, place.Y, "");
        Write(coordinateZValue, place.Z, "");
        if (level != null) level.Transform.LocalAngles = new(0, 0, angles.Z);
        if (hasWeapons) ShowWeapon();
        if (HUDManager is not { } hub) return;

        if (showHealth) Set(healthBar, hub.healthAmount);
        if (showEnergy) Set(energyBar, hub.boostAmount);
        if (showFuel) Set(fuelBar, hub.fuelAmount);

        static void Set(Slider bar, float value)
        {
            if (bar != null) bar.Value = value;
        }
    }

    void TurnCompass(float yaw)
    {
        // The cast comes before the remainder and cuts off the fraction: 359.7 gives 359.
        compassDirection = (int)MathF.Abs(yaw) % 360;
        // From -179 to 180, so that north and east glide on through yaw 0, while south and west,
        // which use the full 0 to 359, glide on through 180. At yaw 350 this is -10, which puts
        // north at 20, east at 200, south at -340 and west at -160.
        int around = compassDirection > 180 ? compassDirection - 360 : compassDirection;
        Put(north, -Degree * around);
        Put(east, Degree * (90 - around));
        Put(south, Degree * (180 - compassDirection));
        Put(west, Degree * (270 - compassDirection));

        static void Put(Pane letter, float x)
        {
            if (letter != null) letter.AnchoredPosition = new(x, 0);
        }
    }

    void MoveLadder()
    {
        if (altitudeMarks == null) return;

        // Without a gravity control, up is the world's Y axis.
        var up = gravityManager == null ? Vector3.UnitY : gravityManager.getCurrentNormal();
        // The cross product is as long as the sine of the angle between the two ups, and its local
        // X part is the pitch alone. With the nose 30 degrees down it is .5, which the next line
        // turns back into 30, one unit of the ladder per degree. The clamp keeps rounding errors
        // beyond 1 from making Asin return NaN.
        float tilt = vehicleTransform.ToLocalDirection(Vector3.Cross(up.Normalized, vehicleTransform.Up)).X;
        Vector2 now = altitudeMarks.AnchoredPosition, way = new Vector2(0, MathF.Asin(Math.Clamp(tilt, -1, 1)) * Maths.Degrees) - now;
        float most = altitudeMarkSpeed * Time.FrameTime;
        // Goes at most altitudeMarkSpeed units a second: with 10 to go and 2 allowed, the factor
        // is .2. A way within reach is taken whole, which prevents overshooting and also a
        // division by zero once the ladder has arrived.
        altitudeMarks.AnchoredPosition = now + way * (way.Length() <= most ? 1 : most / way.Length());
    }

    void ShowWeapon()
    {
        // Compared as a whole, so that the texts are built only when name, clip or remaining
        // ammunition differs.
        var now = (weaponManager.getCurrentWeaponName(), weaponManager.getCurrentWeaponClipSize(), weaponManager.getCurrentWeaponRemainAmmo());
        if (now == shownWeapon) return;

        shownWeapon = now;
        weaponName?.Text = now.Item1;
        weaponAmmo?.Text = $"{now.Item2}/{now.Item3}";
    }

    /// <summary>A new text only when it reads differently.</summary>
    void Write(Label label, float value, string unit)
    {
        // 11.6 and 12.4 both give 12 and leave the label alone. Halves go to the even number, so
        // 2.5 reads 2.
        int whole = (int)MathF.Round(value);
        if (label == null || shown.TryGetValue(label, out int before) && before == whole) return;

        shown[label] = whole;
        label.Text = whole + unit;
    }
}
