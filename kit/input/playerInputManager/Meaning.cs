namespace Qorvel;

/// <summary>A key means one thing at a time: an action is done only while it holds, and whatever has begun is also ended.</summary>
public partial class playerInputManager
{
    /// <summary>By the actions' places in the scene's table.</summary>
    Press[][] presses = [];

    playerComponentsManager character;
    While now;
    int askedIn = -1;

    /// <summary>Frames for which an action is held that somebody chose in another way than by its key.</summary>
    const int ChosenFor = 6;

    (int Group, int Action, int Since) chosen = (-1, -1, 0);
    /// <summary>Whether the last answer of the devices was a gamepad's.</summary>
    bool byButton;

    /// <summary>What the character was at when this frame began: a press that changes it does no second thing.</summary>
    public While Now
    {
        get
        {
            if (askedIn == Time.FrameCount) return now;

            if (character == null && playerControllerManager != null) character = playerControllerManager.SceneObject.Get<playerComponentsManager>();
            (now, askedIn) = (character == null ? 0 : character.Now, Time.FrameCount);
            if (input != null) now |= input.IsInSecondRow(gamepadPlayerID) ? While.WithBumper : While.Plain;
            return now;
        }
    }

    /// <summary>No ladder, rock, wing or water needs both of his hands.</summary>
    public bool HasHandForWeapons => (Now & (While.HoldingOn | While.Anywhere & ~While.WithWeapons)) == 0;

    /// <summary>Whether an action of the scene's table means something now: for hints, prompts and buttons on the screen.</summary>
    public bool HoldsNow(string actionName) => input?.ActionCalled(actionName) is { actionEnabled: true } action && action.During.Meets(Now);

    bool IsUsed(int group, int action, inputManager.buttonType type, bool inPauses)
    {
        if (type == inputManager.buttonType.getKeyUp) return Ends(group, action, inPauses);
        if (!DevicesSay(group, action, type, inPauses)) return false;

        bool holds = Holds(input.multiAxesList[group].axes[action]);
        ref var press = ref PressOf(group, action);
        if (type == inputManager.buttonType.getKeyDown) press.Is = holds ? Course.Taken : Course.Refused;
        else if (type == inputManager.buttonType.getKey)
        {
            if (press.Is == Course.Refused) return false;
            if (holds) press.Is = Course.Taken;
        }
        return holds;
    }

    /// <summary>Whatever he is at by then, and also if the key was let go while nobody asked.</summary>
    bool Ends(int group, int action, bool inPauses)
    {
        bool comesUp = DevicesSay(group, action, inputManager.buttonType.getKeyUp, inPauses);
        if (input.ActionIn(group, action) is not { } known) return false;

        ref var press = ref PressOf(group, action);
        // somebody else may have asked in this frame
        if (press.Is == Course.None) return press.EndedIn == Time.FrameCount || comesUp && Holds(known);
        if (!comesUp && (DevicesSay(group, action, inputManager.buttonType.getKey, inPauses)
            || DevicesSay(group, action, inputManager.buttonType.getKeyDown, inPauses))) return false;

        bool wasTaken = press.Is == Course.Taken;
        press = new() { EndedIn = wasTaken ? Time.FrameCount : -1 };
        return wasTaken;
    }

    /// <summary>Presses an action for a moment, whatever its key: for those that are chosen from a list.</summary>
    public void press(string actionName)
    {
        if (PlaceOf(actionName) is { Group: >= 0 } place) chosen = (place.Group, place.Action, Time.FrameCount + 1);
    }

    /// <summary>In this frame, by a key or button that means it now.</summary>
    public bool WasPressed(string actionName) => PlaceOf(actionName) is { Group: >= 0 } place
        && checkPlayerInputButtonWithoutEvents(place.Group, place.Action, inputManager.buttonType.getKeyDown);

    (int Group, int Action) PlaceOf(string actionName)
    {
        for (int group = 0; group < (input?.multiAxesList.Count ?? 0); group++)
            if (input.multiAxesList[group].axes.FindIndex(action => action.Name == actionName) is >= 0 and var found) return (group, found);
        return (-1, -1);
    }

    bool Holds(inputManager.Axes action) => (byButton ? action.ButtonDuring : action.During).Meets(Now);

    bool DevicesSay(int group, int action, inputManager.buttonType type, bool inPauses)
    {
        int held = Time.FrameCount - chosen.Since;
        if (chosen.Group == group && chosen.Action == action && held is >= 0 and <= ChosenFor)
        {
            byButton = false;
            return type switch
            {
                inputManager.buttonType.getKeyDown => held == 0, inputManager.buttonType.getKey => held is > 0 and < ChosenFor,
                inputManager.buttonType.getKeyUp => held == ChosenFor, _ => false,
            };
        }
        if (clicked == (group, action))
        {
            byButton = false;
            return type == inputManager.buttonType.getKey && !isLetGo;
        }
        bool answer = LeavesKeyboard ? input.getJoystickButtonFromMultiAxesList(group, action, type, playerID, inPauses)
            : input.checkPlayerInputButtonFromMultiAxesList(group, action, type, playerID, inPauses, useOnlyKeyboard);
        byButton = answer && (LeavesKeyboard || input is { lastButtonPressedOnGamepad: true, usingTouchControls: false });
        return answer;
    }

    ref Press PressOf(int group, int action)
    {
        if (presses.Length < input.multiAxesList.Count) Array.Resize(ref presses, input.multiAxesList.Count);
        ref var row = ref presses[group];
        if (row is null || row.Length <= action) Array.Resize(ref row, input.multiAxesList[group].axes.Count);
        return ref row[action];
    }

    enum Course : byte { None, Taken, Refused }

    struct Press
    {
        public Course Is;
        public int EndedIn;
    }
}
