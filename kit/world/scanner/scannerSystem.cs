/*
 * Runs a visor that finds things along the player's view, fills a bar while they are scanned, and
 * then shows what they hold. enableScanner switches it both ways. While it is on, OnAfterFrame
 * goes through Look, which picks the target, Scan, which fills the slider and writes the texts,
 * and Mark, which places the icon and the weak-spot labels. They share currentObjectToScan, and
 * Forget drops it together with the bar, the texts and the labels. The hold and zoom inputs set
 * flags that the next frame reads.
 */
using System.Globalization;

namespace Qorvel;

/// <summary>A visor that tells what one looks at, and where it is weak.</summary>
public class scannerSystem : Behaviour
{
    public bool scannerSystemEnabled;
    public bool infiniteScanDistance;
    public float scanDistance = 30;
    /// <summary>Whoever zooms sees farther.</summary>
    public bool scanDistanceAffectedByZoom;
    public float scanDistanceExtraWithZoom;
    public int layer = Layers.Everything;
    public bool ignoreChangeToFirstPersonEnabled;
    /// <summary>Shares per second.</summary>
    public float scanSpeed = .5f;
    /// <summary>Of the height of the screen, per second.</summary>
    public float scaneIconMovementSpeed = 6;
    /// <summary>The icon's clip, played backwards as it shows.</summary>
    public string scannerAnimationName = "scannerTarget";
    /// <summary>It needs no key held.</summary>
    public bool useAutoScanner;
    public bool useWeakSpotScanner;
    /// <summary>What is farther from the middle of the picture is forgotten.</summary>
    public bool useMaxDistanceToCameraCenter;
    public float maxDistanceToCameraCenter;

    public string scanCompleteString = "SCAN COMPLETED", scanVisorActiveString = "SCAN VISOR ACTIVE", scanningString = "SCANNING...",
        emptyScannerInfoString = "...";
    public EventList eventOnScannerEnabled = new(), eventOnScannerDisabled = new();

    /// <summary>All of it, the mark on what is scanned, and a label for each weak spot.</summary>
    public SceneObject scannerHUD, scanIcon, healthElement;
    public Transform healthInfoParent;
    public Slider slider;
    public Label objectName, objectInfo, scanStatus, objectScannedHealthNameText, objectScannedHealthAmountText;

    /// <summary>The visor's own eye, which sees things closer while it is on; degrees, at first and with the zoom, and how fast it changes.</summary>
    public Camera scannerMainCamera;
    public float initialCameraFov = 20, zoomCameraFov = 8, fovChangeSpeed = 60;

    public playerCamera mainPlayerCamera;
    public playerController playerControllerManager;

    [RunTime] public bool scannerModeIsActivated, holdScannerInputActive, zoomActive;
    [RunTime] public scanElementInfo currentObjectToScan;

    /// <summary>
    /// Labels made for the present target, each with the place it follows; Forget destroys them.
    /// </summary>
    readonly List<(SceneObject Label, Transform Spot)> spots = [];
    HudPanel panel;
    /// <summary>
    /// Taken as the visor goes on and still needed when it comes off, to know whether the view has
    /// to be turned back.
    /// </summary>
    bool wasFirstPerson;
    Vector2 iconPlace;

    public bool objectToScanLocated => currentObjectToScan != null;

    protected override void OnStart()
    {
        scannerHUD?.Active = false;
        healthElement?.Active = false;
    }

    protected override void OnDisable() => disableScanner();

    protected override void OnAfterFrame()
    {
        if (!scannerModeIsActivated) return;

        if (playerControllerManager is { isDead: true })
        {
            disableScanner();
            return;
        }
        if (scannerMainCamera is { } lens)
            lens.FieldOfView = Maths.MoveTowards(lens.FieldOfView, zoomActive ? zoomCameraFov : initialCameraFov, fovChangeSpeed * Time.FrameTime);
        Look();
        if (!objectToScanLocated) return;

        // Something already read shows its texts at once, with no key held.
        if (holdScannerInputActive || useAutoScanner || currentObjectToScan.isScanned()) Scan();
        Mark();
    }

    /// <summary>
    /// A toggle, also when called through activateScanner; code that wants the visor off calls
    /// disableScanner, which does nothing when it is off already.
    /// </summary>
    public void enableScanner()
    {
        // These conditions hold only for putting it on, so taking it off isn't refused, even for a
        // player who is using a device. Without a camera the last test passes, since null isn't
        // false.
        if (!scannerModeIsActivated && (!scannerSystemEnabled || playerControllerManager is { usingDevice: true } or { aimingInThirdPerson: true }
            || mainPlayerCamera?.isCameraTypeFree() == false)) return;

        scannerModeIsActivated = !scannerModeIsActivated;
        (scannerModeIsActivated ? eventOnScannerEnabled : eventOnScannerDisabled).Call();
        if (scannerModeIsActivated) wasFirstPerson = LooksOut;
        // Someone in third person is switched to first and, at the end, back. If he has left first
        // person himself meanwhile, LooksOut already matches and nothing is switched.
        if (!wasFirstPerson && !ignoreChangeToFirstPersonEnabled && LooksOut != scannerModeIsActivated) mainPlayerCamera?.changeCameraView();
        scannerHUD?.Active = scannerModeIsActivated;
        // Starts at the main camera's angle so that OnAfterFrame narrows it step by step: from 60
        // to 20 degrees at 60 per second takes two thirds of a second.
        if (scannerMainCamera is { } lens) (lens.Enabled, lens.FieldOfView) = (scannerModeIsActivated, mainPlayerCamera?.mainCamera?.FieldOfView ?? 60);
        Forget();
    }

    /// <summary>Out of his own eyes, with a body below them or without.</summary>
    bool LooksOut => mainPlayerCamera is { firstPersonActive: true } or { fullBodyAwarenessActive: true };

    public void disableScanner()
    {
        if (scannerModeIsActivated) enableScanner();
    }

    /// <summary>One press puts the visor on or takes it off; holding it scans.</summary>
    public void inputHoldScanner() => holdScannerInputActive = scannerSystemEnabled && playerControllerManager?.playerIsBusy() != true;

    public void inputReleaseScanner()
    {
        holdScannerInputActive = false;
        // An unfinished scan loses its progress on release; a finished one keeps its full bar.
        if (objectToScanLocated && !currentObjectToScan.isScanned()) slider?.SetQuietly(0);
    }

    public void activateScanner() => enableScanner();
    public void enableOrDisableScannerZoom(bool state) => zoomActive = state;
    public bool isScannerActivated() => scannerModeIsActivated;
    public void setScannerSystemEnabledState(bool state) => scannerSystemEnabled = state;

    void Look()
    {
        if (mainPlayerCamera?.getCameraTransform() is not { } eyes) return;

        float reach = infiniteScanDistance ? float.PositiveInfinity : scanDistance + (zoomActive && scanDistanceAffectedByZoom ? scanDistanceExtraWithZoom : 0);
        var seen = Physics.Ray(eyes.Position, eyes.Forward, out var hit, reach, layer, triggers: false) ? hit.SceneObject.GetAbove<scanElementInfo>() : null;
        // Looking away doesn't drop the target: a miss keeps it until its object is switched off,
        // or until Follow finds it out of the picture.
        if (seen != null && seen != currentObjectToScan) Begin(seen);
        else if (objectToScanLocated && !currentObjectToScan.SceneObject.ActiveInScene) Forget();
    }

    void Begin(scanElementInfo seen)
    {
        // Clears the labels and the bar of the last target first. ShowWeakSpots comes after the
        // assignment because it may read the name from currentObjectToScan.
        Forget();
        currentObjectToScan = seen;
        if (useWeakSpotScanner) ShowWeakSpots(seen.dataGameObject != null ? seen.dataGameObject : seen.SceneObject);
    }

    void Forget()
    {
        currentObjectToScan = null;
        slider?.SetQuietly(0);
        scanStatus?.Text = scanVisorActiveString;
        objectInfo?.Text = emptyScannerInfoString;
        objectName?.Text = "";
        objectScannedHealthNameText?.Text = "";
        objectScannedHealthAmountText?.Text = "";
        scanIcon?.Active = false;
        foreach (var (label, _) in spots) label?.Destroy();
        spots.Clear();
    }

    void Scan()
    {
        var seen = currentObjectToScan;
        if (!seen.isScanned())
        {
            scanStatus?.Text = scanningString;
            // Without a slider there is nothing to fill, so the scan finishes in this frame and
            // the texts follow below.
            if (slider == null) seen.scanObject();
            else
            {
                // With Most at 1, a speed of .5 fills the bar in two seconds.
                slider.SetQuietly(slider.Value + Time.FrameTime * (seen.useCustomScanSpeed ? seen.customScanSpeed : scanSpeed));
                if (slider.Value >= slider.Most) seen.scanObject();
            }
            if (!seen.isScanned()) return;
        }
        slider?.SetQuietly(slider.Most);
        objectInfo?.Text = seen.dataObject.info;
        objectName?.Text = seen.dataObject.name;
        scanStatus?.Text = scanCompleteString;
    }

    void Mark()
    {
        panel ??= HudPanel.Find(healthInfoParent, SceneObject, "", mainPlayerCamera, null);
        if (panel is null) return;

        // Goes first, since it may forget the target, which empties spots before the loop.
        if (scanIcon != null) Follow();
        foreach (var (label, spot) in spots)
            if (label != null && spot != null) label.Active = panel.Place(label, spot.Position);
    }

    /// <summary>The mark glides from one thing to the next. What has left the picture is forgotten.</summary>
    void Follow()
    {
        // Read before the icon is shown below: only one that was hidden plays its clip and starts
        // right at its goal. Begin hides it through Forget, so a new target starts that way, and
        // the gliding happens while one target is followed.
        bool wasShown = scanIcon.Active;
        // people stand on their places
        var shape = currentObjectToScan.GetBelow<Collider>();
        var middle = shape is { ActiveAndEnabled: true } ? shape.Bounds.Center : currentObjectToScan.Transform.Position;
        // Without a Pane the length is null and the comparison false, so the distance limit
        // doesn't apply.
        if (!panel.Place(scanIcon, middle)
            || useMaxDistanceToCameraCenter && scanIcon.Get<Pane>()?.AnchoredPosition.Length() > maxDistanceToCameraCenter)
        {
            Forget();
            return;
        }
        scanIcon.Active = true;
        if (!wasShown && scanIcon.Get<ClipPlayer>() is { } clips && clips[scannerAnimationName] is { } run)
        {
            (run.Speed, run.Time) = (-1, run.Clip.Length);
            clips.Play(scannerAnimationName);
        }
        if (scanIcon.Get<Pane>() is not { } pane) return;

        // The goal is read after Place has run, and the smoothed place is kept apart in iconPlace,
        // to go on from there in the next frame.
        var goal = pane.AnchoredPosition;
        iconPlace = wasShown ? Vector2.Lerp(iconPlace, goal, Maths.Approach(scaneIconMovementSpeed, Time.FrameTime)) : goal;
        pane.AnchoredPosition = iconPlace;
    }

    void ShowWeakSpots(SceneObject whose)
    {
        var target = applyDamage.getCharacterOrVehicle(whose) ?? whose;
        var life = target.Get<healthManagement>();
        objectScannedHealthNameText?.Text = target.Get<vehicleHUDManager>()?.getVehicleName() ?? currentObjectToScan.dataObject.name;
        // Read once per target, so the number stands still while he looks; 87.6 appears as 88.
        objectScannedHealthAmountText?.Text = life == null ? "" : life.getCurrentHealthAmountWithHealthManagement().ToString("0", CultureInfo.InvariantCulture);
        if (healthElement == null || healthInfoParent == null) return;

        if (target.Get<vehicleHUDManager>() is { } vehicle)
            foreach (var part in vehicle.advancedSettings.damageReceiverList) MarkSpot(part.spotTransform, part.killedWithOneShoot, part.damageMultiplier);
        else
            foreach (var spot in life?.getCharacterWeakSpotListWithHealthManagement() ?? [])
                if (!spot.ignoreWeakSpot) MarkSpot(spot.spotTransform, spot.killedWithOneShoot, spot.damageMultiplier);
    }

    void MarkSpot(Transform spot, bool kills, float multiplier)
    {
        // an arm as strong as the rest needs no label
        if (spot == null || !kills && multiplier == 1) return;

        var label = healthElement.Clone(healthInfoParent);
        // The copy comes from a pattern hidden in OnStart, so its label must be sought among
        // inactive ones too; a multiplier of 2.5 reads x2.5.
        label.GetBelow<Label>(inactiveToo: true)?.Text = kills ? "Death" : $"x{multiplier.ToString(CultureInfo.InvariantCulture)}";
        spots.Add((label, spot));
    }
}
