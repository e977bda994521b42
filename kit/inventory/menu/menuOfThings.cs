/*
 * Keeps the chosen number and the turning model for menus that derive from it. The button handlers
 * mostly just set flags, and FollowButtons, which has to be called again and again while the menu
 * is open, turns those flags into counting, turning and zooming. The methods here change the
 * number through SetNumber, which holds it within the Numbers of the derived class. RememberView
 * has to run before ShowModel, because ShowModel falls back on the field of view stored there.
 */
namespace Qorvel;

/// <summary>A menu in which one thing is looked at from all sides and taken in numbers.</summary>
public abstract class menuOfThings : Behaviour
{
    public Label numberOfObjectsToUseText;
    /// <summary>Seconds between steps while a button is held: at first, and after a while.</summary>
    public float configureNumberObjectsToUseRate = .4f, fasterNumberObjectsToUseRate = .1f, waitTimeToUseFasterNumberObjectsToUseRate = 1;

    public Camera inventoryCamera;
    public Image inventoryMenuRenderTexture;
    public Transform lookObjectsPosition;
    /// <summary>Degrees for a whole axis, in a frame.</summary>
    public float rotationSpeed;
    /// <summary>Degrees of the field of view per second, and the ends of its way: close, and far.</summary>
    public float zoomSpeed;
    public float maxZoomValue, minZoomValue;

    public playerInputManager playerInput;

    [RunTime] public int numberOfObjectsToUse = 1;
    [RunTime] public SceneObject objectInCamera;

    inventoryObject shownHow;
    float originalFov, heldSince, lastStep;
    int heldButton;
    bool enableRotation, zoomingIn, zoomingOut;

    /// <summary>The numbers that can be chosen.</summary>
    protected abstract (int Least, int Most) Numbers { get; }

    public void addObjectToUse() => SetNumber(numberOfObjectsToUse + 1);
    public void removeObjectToUse() => SetNumber(numberOfObjectsToUse - 1);
    public void resetNumberOfObjectsToUse() => SetNumber(1);
    public void startToAddObjectToUse() => Hold(1);
    public void stopToAddObjectToUse() => heldButton = 0;
    public void startToRemoveObjectToUse() => Hold(-1);
    public void stopToRemoveObjectToUse() => heldButton = 0;

    public virtual void resetAndDisableNumberOfObjectsToUseMenu()
    {
        // Let go first, or FollowButtons would count on from the number that is reset here.
        heldButton = 0;
        resetNumberOfObjectsToUse();
    }

    public void enableObjectRotation() => enableRotation = objectInCamera != null;
    public void disableObjectRotation() => enableRotation = false;
    public void zoomInEnabled() => zoomingIn = true;
    public void zoomInDisabled() => zoomingIn = false;
    public void zoomOutEnabled() => zoomingOut = true;
    public void zoomOutDisabled() => zoomingOut = false;

    /// <summary>
    /// Numbers is read anew at each call, so the limits may change between steps. With limits of 1
    /// and 5, a 0 becomes 1 and a 6 becomes 5. Least must not exceed Most, since Math.Clamp throws
    /// then.
    /// </summary>
    protected virtual void SetNumber(int number)
    {
        var (least, most) = Numbers;
        numberOfObjectsToUse = Math.Clamp(number, least, most);
        numberOfObjectsToUseText?.Text = $"{numberOfObjectsToUse}";
    }

    protected void RememberView()
    {
        if (inventoryCamera != null) originalFov = inventoryCamera.FieldOfView;
        Switch(false);
    }

    /// <summary>
    /// Switches the camera and ends both zooms, so that a zoom button still held when the menu
    /// closes doesn't go on zooming at the next opening.
    /// </summary>
    protected void Switch(bool state)
    {
        inventoryCamera?.Enabled = state;
        (zoomingIn, zoomingOut) = (false, false);
    }

    /// <summary>Null for nothing.</summary>
    protected void ShowModel(inventoryInfo thing)
    {
        objectInCamera?.Destroy();
        // Cleared at once, because a new model is made only if the thing has one and there is a
        // place to stand it.
        objectInCamera = null;
        enableRotation = false;
        inventoryMenuRenderTexture?.Enabled = thing is not null;
        shownHow = thing is null ? null
            : Qorvel_Utils.Manager<inventoryListManager>()?.getInventoryObjectComponentByInventoryGameObject(thing.inventoryGameObject);
        // A thing with its own zoom range starts at its initialZoom. Any other goes back to the
        // remembered view, which undoes the zoom left by the thing before it.
        inventoryCamera?.FieldOfView = shownHow is { useZoomRange: true } ? shownHow.initialZoom : originalFov;
        if (thing?.inventoryGameObject is { IsDestroyed: false } model && lookObjectsPosition != null)
            objectInCamera = inventoryManager.Stand(model, shownHow, lookObjectsPosition);
    }

    /// <summary>Turns the thing, comes closer, and counts while a button is held.</summary>
    protected void FollowButtons()
    {
        // With the default times, a button held since second 10 counts every 0.4 seconds until
        // second 11, and every 0.1 seconds after that.
        float now = Time.RealNow,
            pause = now > heldSince + waitTimeToUseFasterNumberObjectsToUseRate ? fasterNumberObjectsToUseRate : configureNumberObjectsToUseRate;
        if (heldButton != 0 && now > lastStep + pause)
        {
            lastStep = now;
            SetNumber(numberOfObjectsToUse + heldButton);
        }
        if (inventoryCamera == null) return;

        if (enableRotation && objectInCamera != null && playerInput != null)
            inventoryManager.Turn(objectInCamera, inventoryCamera, playerInput.getPlayerMouseAxis() * rotationSpeed);
        // A smaller angle brings the thing closer, so the "max" zoom is the lower bound and the
        // "min" zoom the upper one.
        var (close, far) = shownHow is { useZoomRange: true } ? (shownHow.maxZoom, shownHow.minZoom) : (maxZoomValue, minZoomValue);
        float step = zoomSpeed * Time.RealFrameTime;
        if (zoomingIn) inventoryCamera.FieldOfView = MathF.Max(close, inventoryCamera.FieldOfView - step);
        if (zoomingOut) inventoryCamera.FieldOfView = MathF.Min(far, inventoryCamera.FieldOfView + step);
    }

    void Hold(int button)
    {
        (heldButton, heldSince) = (button, Time.RealNow);
        // Makes any pause count as over, so the first step comes at the next FollowButtons.
        lastStep = float.NegativeInfinity;
    }
}
