namespace Qorvel;

/// <summary>What a character is at. Of each row one holds at any time, so two actions can share a key if they differ in one row.</summary>
/// <remarks>A row of which an action names nothing doesn't matter to it.</remarks>
[Flags]
public enum While : long
{
    // how he gets about
    OnGround = 1 << 0, Climbing = 1 << 1, Swimming = 1 << 2, Flying = 1 << 3, InVehicle = 1 << 4, Hidden = 1 << 5, ControllingAfar = 1 << 6,
    /// <summary>Beside the driver, or behind him.</summary>
    Passenger = 1 << 26,
    /// <summary>In a jump or a fall, whose end is the ground.</summary>
    InAir = 1 << 7,
    /// <summary>Carried through the air by wings, a jetpack or himself, or in a long fall. Without weight he is <see cref="Flying"/>.</summary>
    Soaring = 1 << 27,
    /// <summary>In a ball that he rolls.</summary>
    Rolling = 1 << 30,
    /// <summary>At the controls of something without pedals: a plane, a flyer, a gun that turns with him.</summary>
    AtControls = 1L << 33,
    /// <summary>On his feet, on something that carries him and jumps with him.</summary>
    OnBoard = 1L << 35,
    /// <summary>On the back of something that has legs.</summary>
    OnBack = 1L << 40,
    OnFoot = OnGround | InAir,
    OnHisOwn = OnFoot | Climbing | Swimming | Flying | Soaring,
    Anywhere = OnHisOwn | InVehicle | Rolling | AtControls | OnBoard | OnBack | Passenger | Hidden | ControllingAfar,

    // what he has in his hands; with free ones, which weapons he would draw
    Gun = 1 << 8, Blade = 1 << 9, Bow = 1 << 10, Fists = 1 << 11, Load = 1 << 12, GunAtHand = 1 << 13, BladeAtHand = 1 << 14,
    /// <summary>What leaves his bare hands is no weapon.</summary>
    Power = 1 << 15,
    /// <summary>Something that he is about to put into the world.</summary>
    ToPlace = 1L << 31,
    /// <summary>In another body, which has no hands.</summary>
    Teeth = 1L << 42,
    FreeHands = GunAtHand | BladeAtHand,
    /// <summary>He has some, whatever they hold.</summary>
    Hands = Gun | Blade | Bow | Fists | Load | Power | ToPlace | FreeHands,
    AnyHands = Hands | Teeth,

    // what he attends to
    World = 1 << 16, SeatsOfVehicle = 1 << 17, OwnSeat = 1 << 18, SeveralWays = 1 << 19, Device = 1 << 20, Puzzle = 1 << 21, Cut = 1 << 22, Menu = 1 << 23,
    /// <summary>One press uses what lies before him, if it is nothing of the others.</summary>
    InReach = 1 << 24,
    /// <summary>His free hands lie on a gun that stands fast.</summary>
    MountedGun = 1 << 25,
    /// <summary>His map is open.</summary>
    Map = 1L << 32,
    /// <summary>He flies about with his camera, and time rests.</summary>
    TakingPictures = 1L << 34,
    /// <summary>In a fight that goes by turns, which has keys of its own.</summary>
    InTurns = 1L << 41,
    /// <summary>Some page of his lies over the game, and the key of another one opens that.</summary>
    Pages = Menu | Map,
    Playing = World | SeatsOfVehicle | OwnSeat | SeveralWays | InReach | MountedGun,
    Anything = Playing | Device | Puzzle | Cut | Menu | Map | TakingPictures | InTurns,

    // which meaning a gamepad's buttons have: the other one with the bumper held that opens the wheel. Keys need no second one
    Plain = 1 << 28, WithBumper = 1 << 29, EitherRow = Plain | WithBumper,

    /// <summary>Walking about with nothing in mind.</summary>
    Usual = OnFoot | FreeHands | World,
}

/// <summary>The questions behind <see cref="While"/>, each asked in one place.</summary>
public static class Whiles
{
    static readonly While[] rows = [While.Anywhere, While.AnyHands, While.Anything, While.EitherRow];

    extension(While one)
    {
        /// <summary>Whether both can hold together.</summary>
        public bool Meets(While other)
        {
            foreach (var row in rows)
                if ((one & row) != 0 && (other & row) != 0 && (one & other & row) == 0) return false;
            return true;
        }

        /// <summary>For what is written: whoever walks is told what he could do in a jump, too.</summary>
        public While Told => (one & While.OnFoot) == 0 ? one : one | While.OnFoot;

        /// <summary>Takes the rows of which it names nothing from another one.</summary>
        public While Else(While other)
        {
            foreach (var row in rows)
                if ((one & row) == 0) one |= other & row;
            return one;
        }
    }

    extension(playerComponentsManager who)
    {
        /// <summary>One of each row.</summary>
        public While Now => who.GetsAbout | who.Holds | who.AttendsTo;

        While GetsAbout => who.mainPlayerController switch
        {
            { driving: true } rider => rider.isPassenger() ? While.Passenger
                : rider.currentVehicle?.Get<vehicleController>()?.DrivenWhile ?? While.InVehicle,
            _ when who.mainOverrideElementControlSystem is { playerComponentsPaused: true } => While.ControllingAfar,
            _ when who.mainHideCharacterFixedPlaceSystemPlayerManagement is { playerHiding: true } => While.Hidden,
            { HeldWhile: { } held } => held,
            { ladderFound: true } or { freeClimbActive: true } => While.Climbing,
            { swimModeActive: true } => While.Swimming,
            { zeroGravityModeOn: true } or { freeFloatingModeOn: true } or { flyModeActive: true } or { usingJetpack: true } => While.Flying,
            _ when who.mainGravitySystem is { powerActivated: true } => While.Flying,
            // who has a gun in his hands aims it
            { fallsFreely: true } when who.mainPlayerWeaponsManager is not { IsArmed: true } => While.Soaring,
            { playerOnGround: false } => While.InAir,
            _ => While.OnGround,
        };

        While Holds =>
            who.mainCustomCharacterControllerManager is { customCharacterControllerActive: true } ? While.Teeth
            : who.mainCraftingSystem is { IsPlacing: true } ? While.ToPlace
            : who.mainGrabObjects is { } hands && hands.isGrabbedObject() && !hands.isCarryingMeleeWeapon() ? While.Load
            : who.mainGrabbedObjectMeleeAttackSystem is { carryingObject: true } or { objectThrown: true }
                ? who.SceneObject.Get<bowSystem>() is { bowActive: true } ? While.Bow : While.Blade
            : who.mainPlayerWeaponsManager is { IsArmed: true } ? While.Gun
            : who.mainCloseCombatSystem is { currentPlayerMode: true } ? While.Fists
            : who.mainOtherPowers is { powersModeActive: true } ? While.Power
            : who.mainMeleeWeaponsGrabbedManager is { meleeWeaponsGrabbedManagerActive: true } ? While.BladeAtHand : While.GunAtHand;

        While AttendsTo => who.mainPlayerController switch
        {
            _ when who.mainPuzzleSystemPlayerManagement is { usingPuzzle: true } || who.mainPadlockSystemPlayerManagement is { usingPadlock: true }
                || who.mainExamineObjectSystemPlayerManagement is { examiningObject: true } => While.Puzzle,
            _ when who.mainMapSystem is { mapOpened: true } => While.Map,
            { turnBasedCombatActionActive: true } => While.InTurns,
            { playerMenuActive: true } or { usingSubMenu: true } => While.Menu,
            _ when who.mainPhotoModeSystem is { photoModeActive: true } or { resetingCamera: true } => While.TakingPictures,
            { driving: true } => While.OwnSeat,
            { overridingElement: true } => While.World,
            _ when who.mainHideCharacterFixedPlaceSystemPlayerManagement is { playerHiding: true } => While.InReach,
            _ when who.mainGrabbedObjectMeleeAttackSystem is { cuttingModeActive: true } => While.Cut,
            { usingDevice: true } => While.Device,
            _ when who.SceneObject.Get<vehicleInteractionPanelSystem>() is { vehicleDetected: true } => While.SeatsOfVehicle,
            _ when who.holdsMountedGun => While.MountedGun,
            _ => who.mainUsingDevicesSystem switch
            {
                { OffersSeveralWays: true } => While.SeveralWays,
                { objectToUse: { IsDestroyed: false } } => While.InReach,
                _ => While.World,
            },
        };
    }
}
