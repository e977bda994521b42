using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>In the player's hand: takes over what he looks at, and lets go of it with the same key.</summary>
public class Remote : Behaviour
{
    /// <summary>What the key does that fires, dashes and shoves.</summary>
    public const string Act = "Use what one controls", TakeControl = "Take control or let go";

    const float LookEvery = .1f;

    public overrideElementControlSystem control;
    public SceneObject hint, mark;
    /// <summary>What the controlled thing does for its own key.</summary>
    public SceneObject deedHint;

    Label key, text, deedKey, deedText;
    float nextLook;

    protected override void OnStart()
    {
        (key, text) = Words(hint);
        (deedKey, deedText) = Words(deedHint);
    }

    static (Label Key, Label Text) Words(SceneObject hint)
    {
        var words = hint.GetAllBelow<Label>(inactiveToo: true);
        return (words[0], words[1]);
    }

    protected override void OnFrame()
    {
        if (Time.Now < nextLook || inputManager.Instance is not { } table) return;

        nextLook = Time.Now + LookEvery;
        mark.Active = hint.Active = control.usingOverride || !control.playerComponentsPaused && !IsSeated && SeesSomething;
        key.Text = table.LabelOf(TakeControl);
        text.Text = control.usingOverride ? "Let go" : "Take control";
        // above what hands can do here, and what is answered to them; what he controls has no hands, and is seen there
        hint.Get<Pane>().AnchoredPosition = new(0, control.usingOverride ? 130 : 260);
        string deed = control.usingOverride ? control.currentOverrideInputManager?.Get<RemoteKeys>()?.deed : null;
        deedHint.Active = deed != null;
        (deedKey.Text, deedText.Text) = (table.LabelOf(Act), deed);
    }

    bool SeesSomething =>
        Physics.Ray(control.raycastPosition.Position, control.raycastPosition.Forward, out var hit, control.raycastDistance, control.layer, triggers: false)
        && hit.SceneObject.GetAbove<objectToOverrideSystem>() is { canBeOverriden: true };

    /// <summary>He can't leave his body alone at a wheel; one that he has from afar is none.</summary>
    bool IsSeated => Get<playerController>() is { driving: true, drivingRemotely: false };

    public void TakeOrLetGo()
    {
        if (Get<playerInputManager>().isAnyMenuActive()) return;

        if (control.playerComponentsPaused) control.inputStopOverrideControl();
        else if (!IsSeated) control.checkElementToControl();
    }

    /// <summary>The input of something that can be controlled, with the keys by which walkers run, jump and crouch.</summary>
    public static overrideInputManager Keys(EventList jump, EventList run, EventList walk, EventList crouch = null, EventList stand = null,
        EventList act = null, EventList held = null) => new()
        {
            activateActionScreen = false,
            multiAxesList =
            [
                new()
                {
                    axesName = KeyNames.WalkingPage,
                    axes = [.. Used((KeyNames.Jump, buttonType.getKeyDown, jump),
                        (KeyNames.Run, buttonType.getKey, run), (KeyNames.Run, buttonType.getKeyUp, walk),
                        (KeyNames.Crouch, buttonType.getKeyDown, crouch), (KeyNames.Crouch, buttonType.getKeyUp, stand))],
                },
                new() { axesName = "Remote control", axes = [.. Used((Act, buttonType.getKeyDown, act), (Act, buttonType.getKey, held))] },
            ],
        };

    static IEnumerable<ActionCaller.Axes> Used(params (string Name, buttonType Type, EventList Calls)[] keys) =>
        keys.Where(k => k.Calls != null)
            .Select(k => new ActionCaller.Axes { actionName = k.Name, Name = k.Name, buttonPressType = k.Type, buttonEvent = k.Calls });

    /// <summary>What a player sees a controlled thing through.</summary>
    /// <param name="high">Metres from the thing to what the camera circles.</param>
    public static SceneObject View(overrideInputManager keys, float high, float far, float aside = 0)
    {
        SceneObject place = new("Place") { Position = new(0, 0, -far) }, pivot = new("Pivot") { Position = new(aside, high, 0), Parts = [place] };
        keys.overrideCameraControllerManager = new()
        {
            overrideInput = keys, pivotTransform = pivot.Transform, cameraTransform = place.Transform, xLimits = new(-35, 70), rotationSpeed = 1.6f,
            cameraRotationSpeedVertical = 25, cameraRotationSpeedHorizontal = 25, layer = GameLayers.Ground, clipCastRadius = .15f, backClipSpeed = .25f,
            controllerRadius = 1.6f,
        };
        return new("View") { keys.overrideCameraControllerManager, pivot };
    }
}

/// <summary>Finds the keys of a controlled thing in the scene's table.</summary>
public class RemoteKeys : Behaviour
{
    /// <summary>What it does when it is used.</summary>
    public string deed;

    protected override void OnStart()
    {
        if (inputManager.Instance is not { } table) return;

        foreach (var group in Get<overrideInputManager>().multiAxesList)
        {
            group.multiAxesStringIndex = table.multiAxesList.FindIndex(page => page.axesName == group.axesName);
            if (group.multiAxesStringIndex < 0) continue;

            foreach (var action in group.axes)
                action.axesStringIndex = table.multiAxesList[group.multiAxesStringIndex].axes.FindIndex(known => known.Name == action.Name);
        }
    }
}
