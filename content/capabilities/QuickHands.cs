using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>From the gun to a blow and back to a shot, each in one press: the thumb on the mouse always attacks with what isn't in the hand.</summary>
sealed class QuickHands : Capability
{
    const string Blade = "Blade", Gun = "Gun";

    public override string Name => "Quick hands";

    public override KeyAction[] Keys =>
    [
        new("Strike at once", KeyCode.Mouse3, joystickButtons.RightBumper)
        {
            During = While.Gun | While.FreeHands, OnPad = While.WithBumper | While.Gun, Pressed = c => new() { Of(c).Strike }
        },
        new("Shoot at once", KeyCode.Mouse3, joystickButtons.LeftTrigger)
        {
            During = While.Blade, OnPad = While.WithBumper, Pressed = c => new() { Of(c).Shoot }, Released = c => new() { Of(c).LetGo }
        },
    ];

    static Thumb Of(playerComponentsManager character) => character.SceneObject.Get<Thumb>();

    public override void Give(playerComponentsManager character, SceneObject player) => character.SceneObject.Add(new Thumb
    {
        quick = character.Add(new quickPlayerModeChangeSystem
        {
            // as soon as it lies in the hand
            minWaitTimeToChangeMode = .16f, checkIfInputActiveModePressUpDuringModeCompleteCheck = true,
            quickModeInfoList =
            [
                new() { quickModeName = Blade, useWeaponOnMode = true, weaponIsMelee = true },
                new() { quickModeName = Gun, useWeaponOnMode = true, modeUsesPressDownAndUpInput = true },
            ],
        }),
    });

    public override void Connect(playerComponentsManager character) =>
        Of(character).quick.mainInventoryQuickAccessSlotsSystem = character.mainInventoryManager?.mainInventoryQuickAccessSlotsSystem;

    /// <summary>Takes what was in the hand last of the other kind; who carries none attacks with what he holds.</summary>
    sealed class Thumb : Behaviour
    {
        public quickPlayerModeChangeSystem quick;

        public void Strike()
        {
            if (quick.mainMeleeWeaponsGrabbedManager is { } blades && blades.getFirstRegularMeleeWeaponTypeAvailableName() is not "" and var first)
                Use(Blade, blades.getCurrentWeaponName() is var last && last != "" && last != blades.getFirstBowMeleeWeaponTypeAvailableName() ? last : first);
            else quick.mainPlayerWeaponsManager?.inputWeaponMeleeAttack();
        }

        public void Shoot()
        {
            if (quick.mainPlayerWeaponsManager is { } guns && guns.checkIfWeaponsAvailable()) Use(Gun, guns.getCurrentWeaponName());
            else Get<Swing>()?.Strike();
        }

        public void LetGo() => quick.inputActiveModePressUp(Gun);

        void Use(string mode, string weapon)
        {
            quick.quickModeInfoList.Find(one => one.quickModeName == mode).weaponNameToUse = weapon;
            quick.inputActivateMode(mode);
        }
    }
}
