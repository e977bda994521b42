namespace Qorvel;

/// <summary>Widens and narrows a camera's view, in steps or at once.</summary>
public class setCameraFOVValue : Behaviour
{
    public bool cameraFOVChangeEnabled = true;
    /// <summary>Degrees of a step.</summary>
    public float changeFOVAmount = .4f;
    /// <summary>The least and the most; without a most there are no limits.</summary>
    public Vector2 FOVClampValue;
    public Camera mainCamera;
    /// <summary>Looks for the main player's camera when there is none.</summary>
    public bool getMainPlayerCameraOnScene;
    public bool showDebugPrint;

    public void enableOrDisableCameraFOVChange(bool state) => cameraFOVChangeEnabled = state;
    public void setFOVClampValueX(float value) => FOVClampValue.X = value;
    public void setFOVClampValueY(float value) => FOVClampValue.Y = value;

    public void increaseFov()
    {
        if (cameraFOVChangeEnabled) changeFOV(1);
    }

    public void decreaseFOV()
    {
        if (cameraFOVChangeEnabled) changeFOV(-1);
    }

    public void changeFOV(float changeDirection)
    {
        if (!FindCamera()) return;

        float wanted = mainCamera.FieldOfView + changeFOVAmount * changeDirection;
        if (showDebugPrint) Log.Info(FormattableString.Invariant($"setting FOV value to {wanted}"));
        setCameraFOV(wanted);
    }

    public void setCameraFOV(float newValue)
    {
        if (!FindCamera()) return;

        if (FOVClampValue.Y > 0) newValue = newValue < FOVClampValue.X ? FOVClampValue.X : MathF.Min(newValue, FOVClampValue.Y);
        mainCamera.FieldOfView = Math.Clamp(newValue, 1, 179);
    }

    bool FindCamera()
    {
        if (mainCamera == null && getMainPlayerCameraOnScene)
            mainCamera = Qorvel_Utils.findMainPlayerCameraOnScene() is { } rig ? rig.getMainCamera() : Camera.Main;
        return mainCamera != null;
    }
}
