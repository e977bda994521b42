namespace HollowHunt;

/// <summary>What a character's state machine is told, by the names that the kit writes to.</summary>
static class BodyParameter
{
    /// <summary>A number of the movement that holds the body.</summary>
    public const string Movement = "Action ID";
    /// <summary>On while a way to move has hold of him.</summary>
    public const string IsHeld = "External Behavior Active";
    public const string IsFree = "!" + IsHeld;

    /// <summary>The condition that this movement is asked for.</summary>
    public static string Is(int movement) => $"{Movement} = {movement}";
    public static string IsNot(int movement) => $"{Movement} != {movement}";

    // Each chooses one of several ways; 0 is the usual one.
    public const string Stands = "Idle ID", Goes = "Player Status ID", Strafes = "Strafe ID", Crouches = "Crouch ID", Steers = "Player Mode ID";
    /// <summary>-1 in an ordinary jump or fall, for which "Jump" is the speed upwards.</summary>
    public const string InAir = "Air ID";

    internal static readonly ParameterList All = new()
    {
        // written by the character controller
        "Forward", "Turn", "Horizontal", "Vertical", "Horizontal Strafe", "Vertical Strafe", { "OnGround", 1 }, "Crouch", "Moving", "Jump", "JumpLeg",
        "Strafe Mode Active", "Movement Input Active", "Movement Relative To Camera", "Movement ID", Steers, { "Movement Speed", 1 },
        "Last Time Input Pressed",
        "Carrying Weapon", "Aiming Mode Active", Goes, Stands, Strafes, Crouches, InAir, { "Air Speed", 1 },
        "Quick Turn Direction ID", "Shield Active", "Input Amount", "Use Strafe Landing", "Weapon ID", "Right Arm ID", "Left Arm ID",
        "Time On Air", "FBA Active",

        // written by what the character does
        "Action Active", "Action Active Upper Body", Movement, "Horizontal Action", "Vertical Action", "Raw Horizontal Action",
        "Raw Vertical Action", "Last Horizontal Direction", "Last Vertical Direction", "Disable Has Exit Time State", IsHeld,
        "Attack ID", "Right Hand Grabbing ID", "Left Hand Grabbing ID", "Dead", IKSystem.LowHands, IKSystem.Burden,
    };

    internal static readonly string[] Triggers = ["Quick Turn Right Direction", "Quick Turn Left Direction", "Get Up From Belly", "Get Up From Back"];
}

/// <summary>Movements that the kit asks for by number.</summary>
static class MovementNumber
{
    public const int Climbs = 8632946, Sits = 666778, OverTheEdge = 5654234, SwingsDown = 92782, SwingsUp = 92783;
}
