using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>An action with the key and the gamepad's button that players find it on, and what it calls on their character.</summary>
/// <example><code>new("Crouch", KeyCode.C, joystickButtons.B) { Pressed = c => new() { c.mainPlayerController.inputCrouch } }</code></example>
public sealed record KeyAction(string Name, KeyCode Key, joystickButtons Button = joystickButtons.None)
{
    public Func<playerComponentsManager, EventList> Pressed { get; init; }
    /// <summary>In every frame.</summary>
    public Func<playerComponentsManager, EventList> Held { get; init; }
    public Func<playerComponentsManager, EventList> Released { get; init; }
    /// <summary>The mouse wheel does it too, away from the hand or towards it.</summary>
    public Func<playerComponentsManager, EventList> WheelAway { get; init; }
    public Func<playerComponentsManager, EventList> WheelNear { get; init; }

    /// <summary>
    /// While what it means something. What it doesn't name it takes from its page, and else it holds on foot, with
    /// anything in the hands and no menu open.
    /// </summary>
    public While During { get; init; }

    /// <summary>
    /// What narrows the button's meaning, but not the key's. <see cref="While.WithBumper"/> gives it to whoever holds the bumper of the wheel.
    /// </summary>
    public While OnPad { get; init; }

    /// <summary>A stick does it.</summary>
    public bool NeedsNoButton { get; init; }

    /// <summary>Whoever has a stick for it needn't hold that down: one click does until the stick rests, or is clicked again.</summary>
    public bool IsHeldByClick { get; init; }

    /// <summary>It is told, but nobody can choose another key or button for it.</summary>
    public bool IsFixed { get; init; }

    /// <summary>Whether it does anything where he is and with what he has by now, if that isn't so with all of its page.</summary>
    public Func<playerComponentsManager, bool> HasUse { get; init; }

    /// <summary>What it was called before: keys that were chosen for it then are still its own.</summary>
    public string FormerName { get; init; }

    public bool HasTouchButton { get; init; }
    public bool WorksWhilePaused { get; init; }

    internal Axes InTable => new()
    {
        Name = Name, FormerName = FormerName, key = Key, joystickButton = Button, During = During, ButtonDuring = OnPad, NeedsNoButton = NeedsNoButton,
        IsHeldByClick = IsHeldByClick, showActionInRebindPanel = !IsFixed, HasUse = HasUse,
        touchButtonPanel = HasTouchButton ? TouchControls.Panel : null, touchButtonName = HasTouchButton ? Name : null,
    };

    /// <summary>What a character does about it, in the place that it has in the table.</summary>
    internal IEnumerable<playerInputManager.Axes> For(playerComponentsManager character, int place)
    {
        foreach (var (type, calls) in new[]
        {
            (buttonType.getKeyDown, Pressed), (buttonType.getKey, Held), (buttonType.getKeyUp, Released), (buttonType.posMouseWheel, WheelAway),
            (buttonType.negMouseWheel, WheelNear)
        })
            if (calls != null)
                yield return new()
                {
                    actionName = Name, Name = Name, axesStringIndex = place, buttonPressType = type, canBeUsedOnPausedGame = WorksWhilePaused,
                    buttonEvent = calls(character)
                };
    }
}

/// <summary>Actions that share a page in the menu of keys.</summary>
/// <param name="During">While what they hold that don't say so themselves.</param>
public sealed record KeyPage(string Name, KeyAction[] Actions, While During = 0)
{
    /// <summary>Also while somebody else has his eyes and shows him something.</summary>
    public bool WorksInFilms { get; init; }

    public Func<playerComponentsManager, bool> HasUse { get; init; } = static _ => true;

    /// <summary>With everything said.</summary>
    internal KeyPage Complete => this with
    {
        Actions = [.. Actions.Select(action =>
        {
            var during = action.During.Else(During).Else(While.OnFoot | While.AnyHands | (action.WorksWhilePaused ? While.Anything : While.Playing));
            // the bumper itself is pressed in both rows
            return action with
            {
                HasUse = action.HasUse ?? HasUse, During = during,
                OnPad = action.OnPad.Else(during | (action.Button == WheelButton ? While.EitherRow : While.Plain))
            };
        })],
    };

    internal const joystickButtons WheelButton = joystickButtons.LeftBumper;
}
