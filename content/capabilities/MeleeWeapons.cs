/*
 * Lets a character take melee weapons from a rack, draw them, fight with them and throw them. Give
 * puts the components for it on the character, and Connect ties the existing managers together
 * through two named player modes, one for guns or empty hands and one for blades. The bag and its
 * quick slots switch between these modes by name. Keys go partly to Swing and partly to the
 * grabbed-object attack system, and the corner builds the rack with things to try the weapons on.
 */
using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>Weapons to strike with, from a rack into the bag, onto the body and into the hand.</summary>
sealed class MeleeWeapons : Capability
{
    /// <summary>The rack alone.</summary>
    public static readonly SceneRecipe Recipe = new("Weapon rack",
        () => Yard.Build(new Belongings(), new Carrying(), new FireWeapons(), new Looks(), new MeleeWeapons(), new QuickHands()));

    /// <summary>Of <see cref="playerStatesManager.playersMode"/>.</summary>
    const string Guns = "Weapons", Blades = "Melee Weapons";

    /// <summary>
    /// Connect also uses this as the input name of the attack axes. It differs from the mode name
    /// in Blades by one capital letter, so the two can't stand in for each other.
    /// </summary>
    public override string Name => "Melee weapons";
    public override string Hint => "Take a weapon from the wall";

    /// <summary>Not with a shield alone.</summary>
    public const string Strike = "Strike with it";

    /// <summary>
    /// Names both the key action and the block input that Connect sets, which is why it is a
    /// constant.
    /// </summary>
    const string Block = "Block with it";

    public override While During => While.Blade;

    /// <summary>
    /// Some pad buttons serve twice, and the OnPad conditions tell them apart: the right bumper
    /// alone is the weapon's art, while following a throw and dropping ask for While.WithBumper.
    /// Drawing leaves out While.SeveralWays on the pad. Blocking and throwing are held, so they
    /// need their release as well, or they would never end.
    /// </summary>
    public override KeyAction[] Keys =>
    [
        new(Strike, KeyCode.Mouse0, joystickButtons.RightTrigger)
        {
            Pressed = c => new() { c.SceneObject.Get<Swing>().Strike }
        },
        new(Block, KeyCode.Mouse1, joystickButtons.LeftTrigger)
        {
            Pressed = c => new() { c.mainGrabbedObjectMeleeAttackSystem.inputActivateBlock },
            Released = c => new() { c.mainGrabbedObjectMeleeAttackSystem.inputDeactivateBlock }
        },
        new("Draw it or put it away", KeyCode.Tab, joystickButtons.Y)
        {
            OnPad = While.Playing & ~While.SeveralWays,
            During = While.Blade | While.BladeAtHand, Pressed = c => new() { c.mainMeleeWeaponsGrabbedManager.inputDrawOrKeepMeleeWeapon }
        },
        new(Swing.Art, KeyCode.Mouse2, joystickButtons.RightBumper)
        {
            Pressed = c => new()
            {
                c.mainGrabbedObjectMeleeAttackSystem.inputPressDownThrowObject,
                c.mainGrabbedObjectMeleeAttackSystem.inputActivateCurrentExtraActionOnMeleeWeapon
            },
            Released = c => new() { c.mainGrabbedObjectMeleeAttackSystem.inputPressUpThrowObject }
        },
        new("Follow what you have thrown", KeyCode.LeftControl, joystickButtons.RightBumper)
        {
            OnPad = While.WithBumper, Pressed = c => new() { c.mainGrabbedObjectMeleeAttackSystem.inputActivateTeleport }
        },
        new("Another way to use it", KeyCode.BackQuote) { Pressed = c => new() { c.SceneObject.Get<Swing>().ChangeWay } },
        new("Drop it", KeyCode.Delete, joystickButtons.B)
        {
            OnPad = While.WithBumper, Pressed = c => new() { c.mainGrabbedObjectMeleeAttackSystem.dropMeleeWeaponsExternallyWithoutResult }
        },
    ];

    /// <summary>
    /// Only adds what belongs to the body and the view. Modes, bag and quick slots are left to
    /// Connect.
    /// </summary>
    public override void Give(playerComponentsManager character, SceneObject player)
    {
        MeleeArming.Give(character);
        Swing.Give(character);
        FightingEye.Give(character.SceneObject);
        ThrowMark.Show(player, character);
    }

    /// <summary>The mode in which one begins: with empty hands, or a gun.</summary>
    internal static playerStatesManager.playerMode HandsFree(playerWeaponsManager guns)
    {
        // Marked as current, because a character starts out in this mode and not with a blade
        // drawn.
        playerStatesManager.playerMode mode = new() { nameMode = Guns, isCurrentState = true };
        // Without guns the mode still has to exist, so that there is something to go back to when
        // a blade is put away; it just does nothing on entering or leaving.
        if (guns == null) return mode;

        mode.activatePlayerModeEvent.Add(guns.setWeaponsModeActive, true);
        mode.deactivatePlayerModeEvent.Add(guns.setWeaponsModeActive, false);
        return mode;
    }

    /// <summary>
    /// Works in stages and stops where something is missing: modes and inputs come first and need
    /// no bag, then what needs the bag, then what needs its quick slots. It adds a mode and
    /// listeners without looking for earlier ones, so it should run once for a character.
    /// </summary>
    public override void Connect(playerComponentsManager character)
    {
        var carries = character.mainMeleeWeaponsGrabbedManager;
        var guns = character.mainPlayerWeaponsManager;
        var bag = character.mainInventoryManager;
        var states = character.mainPlayerStatesManager;
        (character.mainGrabbedObjectMeleeAttackSystem.mainMeleeCombatAxesInputName,
            character.mainGrabbedObjectMeleeAttackSystem.mainMeleeCombatBlockInputName) = (Name, Block);
        // what is in the hand stays there until it is put away
        character.mainGrabObjects.ignoreDropMeleeWeaponIfCarried = true;
        // Another capability may have brought a mode of this name already. A second one would make
        // the name ambiguous, so it is added only if missing.
        if (!states.playersMode.Exists(static mode => mode.nameMode == Guns)) states.playersMode.Add(HandsFree(guns));
        states.playersMode.Add(new()
        {
            nameMode = Blades, activatePlayerModeEvent = new() { { carries.enableOrDisableMeleeWeaponsGrabbedManager, true } },
            deactivatePlayerModeEvent = new() { { carries.enableOrDisableMeleeWeaponsGrabbedManager, false } },
        });
        // A shield taken up alone has to bring on the blade mode too, as there is no weapon to do
        // it.
        character.mainGrabbedObjectMeleeAttackSystem.eventToActivateMeleeModeWhenUsingShieldWithoutMeleeWeapon.Add(states.setPlayerModeByName, Blades);
        // Whoever has no bag can still fight; what follows only concerns storing and choosing
        // weapons.
        if (bag == null) return;

        Whetting.Give(character);
        carries.storePickedWeaponsOnInventory = true;
        // what was taken last comes into the hand, whichever kind it is
        bag.changeToMeleeWeaponsModeWhenPickingMeleeWeapon = bag.changeToFireWeaponsModeWhenPickingFireWeapon = true;
        if (bag.mainInventoryQuickAccessSlotsSystem is not { } row) return;

        // The slots change the mode by its name, so these must be the very strings under which the
        // modes were added above.
        row.eventToSetFireWeaponsMode.Add(states.setPlayerModeByName, Guns);
        row.eventToSetMeleeWeaponsMode.Add(states.setPlayerModeByName, Blades);
    }

    /// <summary>What hangs on the boards can be taken, and after a while there is another one. Beside them is something to throw it at.</summary>
    public override Corner Corner => new(13, 13, corner =>
    {
        ThrowingRange.Build(corner.At(3, 0, 0));
        corner.Put(Dummy.Make(new(.2f, 0, 8), 1.7f));
        // for whoever jumps and strikes down
        Buried.Put(corner.At(-4.6f, 0, 10), "Spirit", "Iron Bar", "Bandage");
        Buried.Put(corner.At(-2.2f, 0, 11.4f), "Apple", "Iron Ore", "Coffee");
        var at = corner.At(-3.2f, 0, 0);
        // The rack's measures, from which boards, posts and rails are worked out. The places of
        // the weapons are given as plain numbers and don't follow if these change.
        const float wide = 4.4f, high = 2.5f;
        at.Block(Stuffs.Oak, new(0, .05f, 3.3f), new(wide + .8f, .1f, 2.4f), Ground.Wood);
        var wall = at.At(0, .1f, 4.2f);
        wall.Block(Stuffs.Crate, new(0, high / 2, .06f), new(wide, high, .08f), Ground.Wood)
            .Block(Stuffs.Oak, new(0, high + .05f, -.3f), new(wide + .3f, .08f, 1), Ground.Wood);
        // The posts are .14 wide and centred at 2.13, so their outer edges are flush with the
        // boards at 2.2. The rails below are 4.4 - .28 = 4.12 long and just fit in between.
        foreach (int side in (int[])[-1, 1]) wall.Box(Stuffs.Oak, new(side * (wide / 2 - .07f), high / 2, .01f), new(.14f, high + .1f, .14f));
        foreach (float y in (float[])[.55f, 1.75f]) wall.Box(Stuffs.Oak, new(0, y, 0), new(wide - .28f, .1f, .05f));
        wall.At(0, 0, -1.1f).HangingLamp(2.3f, .5f, Lamps.Warm, 5, 7);

        // From left to right, measured from the middle of the wall, inside posts that begin at
        // 2.06 on either side. Hang sets them at -.07, in front of the rails, whose faces are at
        // -.025.
        Hang(Spear.Thing, -1.85f, 1.05f);
        Hang(Axe.Thing, -1.2f, 1.2f);
        Hang(Sledgehammer.Thing, -.62f, 1.25f);
        Hang(HuntingKnife.Pair, -.05f, 1.5f);
        Hang(Cleaver.Thing, .42f, 1.42f);
        Hang(Sabre.Thing, .9f, 1.1f);
        Hang(Shield.Thing, 1.6f, 1.35f, new(0, 180, 0));

        // seen from its side
        void Hang(Thing thing, float x, float y, Vector3? turned = null) =>
            wall.Put(new("On the rack") { Position = new(x, y, -.07f), Angles = turned ?? new(0, 90, 0), Parts = [new HungUp { thing = thing }] });
    });
}
