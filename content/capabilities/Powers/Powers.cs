using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>What people can't do: powers that leave the hand, and abilities with a key of their own. <see cref="Gifts"/> lists them.</summary>
sealed class Powers : Capability
{
    public static readonly SceneRecipe Recipe = new("Powers", () => Yard.Build(new Powers()));

    /// <summary>Of <see cref="playerStatesManager.playersMode"/>.</summary>
    public const string Mode = "Powers";

    public const string UseAbility = "Use the ability", UsePower = "Use the power", ArrangeAbilities = "Put abilities onto the wheel",
        ArrangePowers = "Put powers onto the wheel";

    const float MostEnergy = 100;

    public override string Name => Mode;
    public override string Hint => "Everything here is there to be thrown about";

    public override While During => While.OnFoot | While.Power;

    public override KeyAction[] Keys =>
    [
        new("Powers at hand, or not", KeyCode.Z, joystickButtons.Y)
        {
            // with the bumper, a gun in his hands needs it for itself
            OnPad = While.WithBumper | While.AnyHands & ~While.Gun, During = While.Hands | While.Playing,
            Pressed = c => new() { c.SceneObject.Get<CastingHand>().TakeUpOrLayDown }
        },
        new(UsePower, KeyCode.Mouse0, joystickButtons.RightTrigger)
        {
            Pressed = c => new() { { c.mainOtherPowers.inputHoldOrReleaseShootPower, true } }, Held = c => new() { c.mainOtherPowers.inputHoldShootPower },
            Released = c => new() { { c.mainOtherPowers.inputHoldOrReleaseShootPower, false } },
        },
        new("Aim the power", KeyCode.Mouse1, joystickButtons.LeftTrigger)
        {
            Pressed = c => new() { { c.mainOtherPowers.inputSetAimPowerState, true } },
            Released = c => new() { { c.mainOtherPowers.inputSetAimPowerState, false } },
        },
        new(UseAbility, KeyCode.Q, joystickButtons.RightBumper)
        {
            During = While.OnFoot | While.Soaring | While.Power,
            Pressed = c => new() { c.mainPlayerAbilitiesSystem.inputPressDownUseCurrentAbility },
            Held = c => new() { c.mainPlayerAbilitiesSystem.inputPressHoldUseCurrentAbility },
            Released = c => new() { c.mainPlayerAbilitiesSystem.inputPressUpUseCurrentAbility },
        },
        new("Next ability", KeyCode.R) { Pressed = c => new() { c.mainPlayerAbilitiesSystem.inputSetNextAbility } },
        new("Choose an ability", KeyCode.Tab, joystickButtons.Y)
        {
            During = While.Playing | While.Pages, OnPad = While.Playing | While.Menu,
            Pressed = c => new() { { Screen(c).inputOpenOrCloseAbilityWheel, true } },
            Released = c => new() { { Screen(c).inputOpenOrCloseAbilityWheel, false } },
        },
        new("Choose a power", KeyCode.LeftAlt, joystickButtons.LeftBumper)
        {
            Held = c => new() { c.SceneObject.Get<CastingHand>().ShowWheel },
            Released = c => new() { c.SceneObject.Get<CastingHand>().HideWheel },
        },
        .. quick.Select((one, place) => new KeyAction(one.Name, one.Key, one.Button)
        {
            // with the wheel open, they take what it points at
            During = While.Playing | While.Pages, OnPad = While.World | While.InReach | While.Menu,
            Pressed = c => new() { { Screen(c).inputUseDpadDirectionPressDown, place } }, Held = c => new() { Screen(c).inputUseDpadDirectionPressHold },
            Released = c => new() { Screen(c).inputUseDpadDirectionPressUp },
        }),
        new(ArrangeAbilities, KeyCode.K)
        {
            During = While.Playing | While.Pages, Pressed = c => new() { c.SceneObject.Get<playerAbilitiesUIEditorSystem>().inputOpenOrCloseAbilitiesUIEditor }
        },
        new(ArrangePowers, KeyCode.L)
        {
            During = While.Playing | While.Pages, Pressed = c => new() { c.mainOtherPowers.powersManager.inputEditPowerSlots }
        },
        new("Next power", KeyCode.RightBracket)
        {
            Pressed = c => new() { { c.mainOtherPowers.inputNextOrPreviousPowerByButton, true } },
            WheelNear = c => new() { { c.mainOtherPowers.inputNextOrPreviousPowerByMouse, true } },
        },
        new("Previous power", KeyCode.LeftBracket)
        {
            FormerName = "Power before",
            Pressed = c => new() { { c.mainOtherPowers.inputNextOrPreviousPowerByButton, false } },
            WheelAway = c => new() { { c.mainOtherPowers.inputNextOrPreviousPowerByMouse, false } },
        },
    ];

    /// <summary>Against the clock, as the cross of a gamepad lies before one.</summary>
    static readonly (string Name, KeyCode Key, joystickButtons Button)[] quick =
    [
        ("Ability above", KeyCode.Alpha7, joystickButtons.TopDPadY),
        ("Ability to the right", KeyCode.Alpha8, joystickButtons.RightDPadX),
        ("Ability below", KeyCode.Alpha9, joystickButtons.BottomDPadY),
        ("Ability to the left", KeyCode.Alpha0, joystickButtons.LeftDPadX),
    ];

    /// <summary>What uses the abilities of the cross.</summary>
    public static string[] AtHand => [.. quick.Select(static one => one.Name)];

    static playerAbilitiesUISystem Screen(playerComponentsManager character) => character.mainPlayerAbilitiesSystem.mainPlayerAbilitiesUISystem;

    public override Moves Moves(Creature who) => new() { Meanwhile = [.. Spells.Movements, .. SigningHand.Movements] };

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        var body = character.SceneObject;
        var view = character.mainPlayerCamera;
        Siphon.Fill(character, MostEnergy);
        if (character.mainPlayerStatesManager == null) body.Add(new playerStatesManager());

        // others may have made it for an ability of their own
        if (character.mainPlayerAbilitiesSystem == null) character.Add(new playerAbilitiesSystem());
        SceneObject muzzle = new("Powers leave here");
        body.Add(muzzle);
        // where his own eyes see the palm
        SceneObject palm = new("Palm before his eyes") { Position = new(.13f, -.15f, .5f) };
        view.mainCamera.SceneObject.Add(palm);
        var powers = character.Add(new otherPowers
        {
            mainCamera = view.mainCamera, mainCameraTransform = view.lookTransform, playerCollider = body.Get<Collider>(),
            layerToDamage = Firearm.Targets, targetForScorchLayer = GameLayers.Ground, canFirePowersWithoutAiming = true, freeFireIsLed = true,
            highestNumberKey = GiftWheels.LastPowerKey, raisesHandIn = .13f,
            regeneratePower = true, constantRegenerate = true, regenerateTime = 1.5f, regenerateSpeed = 14,
            aimsettings = new() { rightHand = CastingHand.Palm(character, Bone.RightHand), leftHand = CastingHand.Palm(character, Bone.LeftHand) },
            shootsettings = new()
            {
                powersSlotsAmount = GiftWheels.MostPowers, powerAmount = MostEnergy, maxPowerAmount = MostEnergy, shootZone = muzzle.Transform,
                firstPersonShootPosition = palm.Transform,
                targetToDamageLayer = Firearm.Targets,
            },
        });
        powers.parable = Armament.Arc(body);
        powers.parable.mainCameraTransform = view.lookTransform;
        CastingHand.Give(character);
        body.Add(new SigningHand { body = character.mainPlayerController.animator });
        foreach (var power in Gifts.Powers) power.Give(character);
        foreach (var ability in Gifts.Abilities) ability.Give(character);
        Plenty.Give(character);
        player.Add(GiftWheels.Make(character));
        player.Add(GiftDisplay.Make(character));
    }

    public override void Connect(playerComponentsManager character)
    {
        character.mainPlayerStatesManager.playersMode.Add(new()
        {
            nameMode = Mode, activatePlayerModeEvent = new() { { character.SceneObject.Get<CastingHand>().Follow, true } },
            deactivatePlayerModeEvent = new() { { character.SceneObject.Get<CastingHand>().Follow, false } },
        });
        var time = character.SceneObject.Get<timeBullet>();
        foreach (var wheel in (selectionWheel[])[Screen(character), character.mainOtherPowers.powersManager]) wheel.timeBulletManager = time;
        foreach (var gift in Gifts.Abilities) gift.Connect?.Invoke(character, character.mainPlayerAbilitiesSystem.getAbilityByName(gift.Name));
    }

    public override Corner Corner => new(TestingGround.Width, TestingGround.Depth, TestingGround.Build) { HasOwnGround = true };
}
