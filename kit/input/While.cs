namespace Qorvel;

/// <summary>What a character is at. Of each row one holds at any time, so two actions can share a key if they differ in one row.</summary>
/// <remarks>
/// Whoever takes hold of a character says it, see <see cref="Claims"/>. If several do, the one further down in its row holds.
/// A row of which an action names nothing doesn't matter to it.
/// </remarks>
[Flags]
public enum While : long
{
    // how he gets about
    OnGround = 1L << 0,
    /// <summary>In a jump or a fall, whose end is the ground.</summary>
    InAir = 1L << 1,
    Flying = 1L << 2,
    /// <summary>Carried through the air by wings, a jetpack or himself, or in a long fall. Without weight he is <see cref="Flying"/>.</summary>
    Soaring = 1L << 3,
    Swimming = 1L << 4,
    Climbing = 1L << 5,
    Hidden = 1L << 6,
    ControllingAfar = 1L << 7,
    InVehicle = 1L << 8,
    /// <summary>At the controls of something without pedals: a plane, a flyer, a gun that turns with him.</summary>
    AtControls = 1L << 9,
    /// <summary>In a ball that he rolls.</summary>
    Rolling = 1L << 10,
    /// <summary>On his feet, on something that carries him and jumps with him.</summary>
    OnBoard = 1L << 11,
    /// <summary>On the back of something that has legs.</summary>
    OnBack = 1L << 12,
    /// <summary>Beside the driver or behind him, or on something that nobody drives.</summary>
    Passenger = 1L << 13,
    OnFoot = OnGround | InAir,
    /// <summary>Where he has a hand for weapons.</summary>
    WithWeapons = OnFoot | Flying | Soaring,
    OnHisOwn = OnFoot | Climbing | Swimming | Flying | Soaring,
    Anywhere = (1L << 20) - 1,

    // what he has in his hands; with free ones, which weapons he would draw
    GunAtHand = 1L << 20,
    BladeAtHand = 1L << 21,
    /// <summary>What leaves his bare hands is no weapon.</summary>
    Power = 1L << 22,
    Fists = 1L << 23,
    Gun = 1L << 24,
    Load = 1L << 25,
    Blade = 1L << 26,
    Bow = 1L << 27,
    /// <summary>Something that he is about to put into the world.</summary>
    ToPlace = 1L << 28,
    /// <summary>A load that floats before him.</summary>
    Floating = 1L << 29,
    /// <summary>Both hold on to what carries him.</summary>
    HoldingOn = 1L << 30,
    /// <summary>In another body, which has no hands.</summary>
    Teeth = 1L << 39,
    FreeHands = GunAtHand | BladeAtHand,
    /// <summary>With something to fight with, were it his own fists.</summary>
    Armed = Fists | Teeth | Blade | Gun | Bow | Power,
    /// <summary>He has some, whatever they hold.</summary>
    Hands = AnyHands & ~Teeth,
    AnyHands = (1L << 40) - (1L << 20),

    // what he attends to
    World = 1L << 40,
    /// <summary>One press uses what lies before him, if it is nothing of the others.</summary>
    InReach = 1L << 41,
    SeveralWays = 1L << 42,
    SeatsOfVehicle = 1L << 43,
    /// <summary>His free hands lie on a gun that stands fast.</summary>
    MountedGun = 1L << 44,
    Device = 1L << 45,
    Cut = 1L << 46,
    OwnSeat = 1L << 47,
    /// <summary>He flies about with his camera, and time rests.</summary>
    TakingPictures = 1L << 48,
    Menu = 1L << 49,
    /// <summary>In one of several pages that he can turn to one after the other.</summary>
    Turning = 1L << 50,
    /// <summary>In a fight that goes by turns, which has keys of its own.</summary>
    InTurns = 1L << 51,
    /// <summary>His map is open.</summary>
    Map = 1L << 52,
    Puzzle = 1L << 53,
    /// <summary>Some page of his lies over the game, and the key of another one opens that.</summary>
    Pages = Menu | Turning | Map,
    Playing = World | SeatsOfVehicle | OwnSeat | SeveralWays | InReach | MountedGun,
    Anything = (1L << 60) - (1L << 40),

    // which meaning a gamepad's buttons have: the other one with the bumper held that opens the wheel. Keys need no second one
    Plain = 1L << 60, WithBumper = 1L << 61, EitherRow = Plain | WithBumper,

    /// <summary>Walking about with nothing in mind.</summary>
    Usual = OnFoot | FreeHands | World,
}

/// <summary>What <see cref="While"/> says together with others, and what a character is at now.</summary>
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

        /// <summary>Of each row only the one that lies furthest down.</summary>
        internal While Uppermost
        {
            get
            {
                While all = 0;
                foreach (var row in rows)
                    if ((one & row) != 0) all |= (While)(1L << BitOperations.Log2((ulong)(one & row)));
                return all;
            }
        }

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
        /// <summary>One of each row: what those say who hold him, and else on foot, with free hands, before whatever lies there.</summary>
        public While Now => (who.mainPlayerController?.Claims.Meanwhile ?? 0).Else(who.OnHisFeet | who.FreeHands | who.Before);

        While OnHisFeet => who.mainPlayerController is { playerOnGround: false } ? While.InAir : While.OnGround;
        While FreeHands => who.mainMeleeWeaponsGrabbedManager is { meleeWeaponsGrabbedManagerActive: true } ? While.BladeAtHand : While.GunAtHand;

        While Before => who.mainPlayerController is { usingDevice: true } ? While.Device
            : who.SceneObject.Get<vehicleInteractionPanelSystem>() is { vehicleDetected: true } ? While.SeatsOfVehicle
            : who.mainUsingDevicesSystem switch
            {
                { OffersSeveralWays: true } => While.SeveralWays,
                { objectToUse: { IsDestroyed: false } } => While.InReach,
                _ => While.World,
            };
    }
}
