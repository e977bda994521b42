namespace HollowHunt;

/// <summary>Lets the player use things: a reach around the body, and a hint that names the key.</summary>
public static class Usable
{
    /// <summary>Of whatever can be used.</summary>
    public const string Tag = "device";
    /// <summary>Of vehicles, which can be used as well.</summary>
    public const string Vehicle = "vehicle";

    /// <summary>Metres from the floor to where things are looked at, which one does from close by as well.</summary>
    public const float High = 1.5f;

    /// <summary>Metres of an arm and a step, and from the feet to the eyes' height so far away.</summary>
    const float Reach = 1.5f, Farthest = 2.2f;

    /// <summary>Something in front of the player can be used; its texts are in the language table.</summary>
    public static deviceStringAction Prompt(string name, string action, string secondAction) => new()
    {
        deviceName = name, deviceAction = action, secondaryDeviceAction = secondAction, showIcon = true, reloadDeviceActionOnPress = true,
        useCustomMinAngleToUse = true, useRelativeDirectionBetweenPlayerAndObject = true, customMinAngleToUseDevice = 86,
    };

    /// <summary>What hangs on a wall can be used: nobody reaches through that from the next room.</summary>
    public static deviceStringAction OnWall(string name, string action, string secondAction)
    {
        var prompt = Prompt(name, action, secondAction);
        prompt.checkIfObstacleBetweenDeviceAndPlayer = true;
        return prompt;
    }

    /// <summary>For people, who hear, and for what is read: one needn't reach it.</summary>
    public static deviceStringAction FromAfar(this deviceStringAction prompt)
    {
        (prompt.useCustomMinDistanceToUseDevice, prompt.customMinDistanceToUseDevice) = (true, 2.9f);
        return prompt;
    }

    /// <summary>Meanwhile the hint tells its user how he steps back.</summary>
    public static void TellsWayBack(this electronicDevice device, deviceStringAction prompt)
    {
        (device.useEventOnStartUsingDevice, device.useEventOnStopUsingDevice) = (true, true);
        device.eventOnStartUsingDevice.Add(prompt.changeActionName, true);
        device.eventOnStopUsingDevice.Add(prompt.changeActionName, false);
        foreach (var turn in (EventList[])[device.eventOnStartUsingDevice, device.eventOnStopUsingDevice]) turn.Add(device.reloadDeviceStringActionOnPlayer);
    }

    /// <summary>Is used from before it.</summary>
    /// <param name="own">Belongs to the same object; null for nothing.</param>
    /// <param name="setUser">Is told first who uses it.</param>
    /// <param name="isRead">From two steps away, too.</param>
    /// <param name="held">Seconds for which one has to hold the key.</param>
    /// <param name="hasBack">A wall or a board behind it, through which nobody reaches.</param>
    public static void Device(
        this Site at, string name, string action, Component own, Action<SceneObject> setUser, Action use, bool isRead = false, float held = 0,
        bool hasBack = false)
    {
        electronicDevice device = new() { useOnlyForTrigger = true, functionToUseDevice = new() { use } };
        if (setUser != null) (device.sendCurrentPlayerOnEvent, device.setCurrentPlayerEvent) = (true, new() { setUser });
        var prompt = isRead ? Prompt(name, action, "Back").FromAfar() : Prompt(name, action, "Back");
        (prompt.useHoldInteractionButton, prompt.holdInteractionButtonDuration) = (held > 0, held);
        prompt.checkIfObstacleBetweenDeviceAndPlayer = hasBack;
        SceneObject spot = new(name)
        {
            Position = new(0, High, 0), Tag = Tag, Layer = GameLayers.Usable,
            Parts =
            [
                new BoxCollider { IsTrigger = true, Center = new(0, -.4f, isRead ? -1.3f : -.6f), Size = isRead ? new(3, 2, 3) : new(2) },
                prompt, device
            ]
        };
        if (own != null) spot.Add(own);
        at.Put(spot);
    }

    public static SceneObject Give(playerComponentsManager character)
    {
        var body = character.SceneObject;
        SphereCollider reach = new() { IsTrigger = true, Radius = Reach };
        body.Add(new SceneObject("Reach") { Position = new(0, 1.1f, 0), Layer = GameLayers.Reach, Parts = [reach] });

        var hint = Pieces.KeyHint("E", "Open");
        Image held = new() { Color = Look.Ember, Fill = ImageFill.FromLeft, FillAmount = 0, TakesPointer = false };
        hint.Add(new SceneObject("Held")
        {
            new Pane { AnchorMin = Vector2.Zero, AnchorMax = new(1, 0), Pivot = new(.5f, 1), Size = new(16, 5), AnchoredPosition = new(4, -3) },
            new LayoutSize { IgnoredByLayout = true }, held
        });
        var words = hint.GetAllBelow<Label>(inactiveToo: true);
        Label message = new() { Font = Look.Texts, Size = Look.TextSize, Color = Look.Bone, Ground = Look.Ground, TakesPointer = false };
        SceneObject line = new("Message") { Pane.At(Align.Bottom, 0, 200, 1200, 44), new Prompt { row = 1 }, new Message(), message };
        hint.Active = line.Active = false;

        var devices = character.mainUsingDevicesSystem;
        (devices.reach, devices.mainCollider) = (reach, character.mainPlayerController.mainCollider);
        (devices.canUseDevices, devices.tagsForDevices) = (true, [Tag, Vehicle]);
        // whatever one looks at, if nothing stands between
        devices.getClosestDeviceToCameraCenter = true;
        (devices.useMinDistanceToUseDevices, devices.minDistanceToUseDevices) = (true, Farthest);
        devices.ignoreCheckIfObstacleBetweenDeviceAndPlayer = false;
        devices.layer = GameLayers.Ground;
        devices.raycastDistance = Reach;

        (devices.iconButton, devices.iconButtonRectTransform) = (hint, hint.Get<Pane>());
        (devices.keyText, devices.actionText) = (words[0], words[1]);
        devices.useFixedDeviceIconPosition = true;
        // nobody reaches for what lies behind an open page
        devices.ignoreIfUsingDeviceActiveState = true;
        devices.extraTextStartActionKey = devices.extraTextEndActionKey = "";
        devices.useDevicesActionName = KeyNames.Use;
        // what asks for it is used by holding the key, and the prompt fills up meanwhile
        devices.holdInteractionButtonEnabled = devices.useIconButtonInfoList = true;
        devices.defaultIconButtonName = "One";
        devices.iconButtonInfoList.Add(new()
        {
            Name = devices.defaultIconButtonName, keyText = devices.keyText, actionText = devices.actionText, extraTextStartActionKey = "",
            extraTextEndActionKey = "", holdInteractionSlider = held
        });
        (devices.interactionMessageGameObject, devices.interactionMessageText) = (line, message);
        Disturbed disturbed = new();
        body.Add(disturbed);
        character.mainHealth.useEventOnDamageWithAmount = true;
        character.mainHealth.eventOnDamageWithAmount.Add(disturbed.Feel);
        return new("Hints") { new Canvas { Order = 2 }, hint, line };
    }
}

/// <summary>Whoever is struck looks up from what he uses or reads.</summary>
public class Disturbed : Behaviour
{
    /// <summary>What burns or stings him takes less.</summary>
    const float Blow = 8;

    public void Feel(float damage)
    {
        if (damage < Blow || Get<playerController>() is not { driving: false, isDead: false, turnBasedCombatActionActive: false } who) return;

        Get<craftingSystem>()?.stopUsingWorkbenchOnDamageReceived();
        if (who.usingDevice) Get<usingDevicesSystem>().checkIfStopUseDevice();
        else Get<playerComponentsManager>().mainPauseManager?.checkCloseIngameMenusIfOpened();
    }
}

/// <summary>Of things that take free hands. Makes room for what is said about others, and for menus: one prompt at a time.</summary>
public class SecondPrompt : Behaviour
{
    public usingDevicesSystem finder;

    protected override void OnFrame() =>
        Get<CanvasGroup>().Opacity = finder.iconButtonActive || finder.playerControllerManager is { playerMenuActive: true }
            || (finder.playerInput.Now & While.FreeHands) == 0 ? 0 : 1;
}
