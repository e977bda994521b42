namespace Qorvel;

/// <summary>Lets whoever uses a device press what is on this canvas, with the mouse, a finger, the arrow keys or a gamepad, and nobody else.</summary>
public class deviceScreen : Behaviour
{
    /// <summary>Above the canvas, unless another one is named.</summary>
    public electronicDevice device;

    Canvas canvas;
    CanvasGroup keys;

    protected override void OnStart()
    {
        device ??= GetAbove<electronicDevice>();
        if (this.Lacks(device)) return;

        canvas = Get<Canvas>();
        keys = Get<CanvasGroup>() ?? SceneObject.Add<CanvasGroup>();
        keys.Interactable = false;
    }

    protected override void OnFrame()
    {
        if (keys.Interactable == device.usingDevice) return;

        keys.Interactable = device.usingDevice;
        if (!keys.Interactable || device.getCurrentPlayer()?.Get<playerComponentsManager>() is not { } user) return;

        canvas.Camera = user.getPlayerCamera()?.getMainCamera();
        canvas.Player = user.getUsingDevicesSystem()?.iconButton?.GetAbove<Canvas>()?.Player ?? 0;
        // the floor where a lift stands can't be pressed
        (SceneObject.GetAllBelow<Control>().Find(static control => control.Interactable) ?? GetBelow<Control>())?.Select();
    }
}
