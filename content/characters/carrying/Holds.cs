namespace HollowHunt;

/// <summary>How arms hold a thing while a parameter has a number: while it is carried, and while "Aiming Mode Active" is on.</summary>
public sealed record Holding(BodyParts Arms, string Name, string Parameter, int Id, Clip Carried, Clip Ready = null)
{
    /// <summary>Seconds in which arms take it up.</summary>
    public float Comes { get; init; } = .2f;

    public const BodyParts Both = BodyParts.Arms, Right = BodyParts.RightArm | BodyParts.RightFingers, Left = BodyParts.LeftArm | BodyParts.LeftFingers;
}

/// <summary>The ways in which things are held, and the numbers that weapons and carried things ask for them with.</summary>
public static class Holds
{
    /// <summary>For "Weapon ID".</summary>
    public const int Pistol = 1, Rifle = 2, Shotgun = 3, Launcher = 4, PistolInEachHand = 6, ShortGun = 7, PistolInOneHand = 8;
    /// <summary>For "Crouch ID".</summary>
    public const int LowWithGun = 1;
    /// <summary>For "Player Status ID".</summary>
    public const int Blade = 11, LongBlade = 12, Load = 13;
    /// <summary>For "Right Arm ID" and "Left Arm ID".</summary>
    public const int Lamp = 1, OneHand = 2, Bow = 5;

    public static readonly Holding[] All =
    [
        new(Holding.Both, "Pistol", "Weapon ID", Pistol, Clips.PistolCarried, Clips.PistolReady),
        new(Holding.Both, "Rifle", "Weapon ID", Rifle, Clips.RifleCarried, Clips.RifleReady),
        new(Holding.Both, "Shotgun", "Weapon ID", Shotgun, Clips.ShotgunCarried, Clips.ShotgunReady),
        new(Holding.Both, "Short Gun", "Weapon ID", ShortGun, Clips.ShortGunCarried, Clips.ShortGunReady),
        new(Holding.Both, "Launcher", "Weapon ID", Launcher, Clips.LauncherCarried, Clips.LauncherReady),
        new(Holding.Both, "Pistols", "Weapon ID", PistolInEachHand, Clips.PistolsCarried, Clips.PistolsReady),
        new(Holding.Both, "Blade", BodyParameter.Goes, Blade, Clips.BladeHeld),
        new(Holding.Both, "Long Blade", BodyParameter.Goes, LongBlade, Clips.LongBladeHeld),
        new(Holding.Both, "Load", BodyParameter.Goes, Load, Clips.LoadHeld),
        new(Holding.Both, "Ready", "Aiming Mode Active", 1, Clips.HoldReady),

        new(Holding.Right, "Pistol Alone", "Weapon ID", PistolInOneHand, Clips.OneHandCarried, Clips.OneHandReady),
        new(Holding.Right, "Lamp", "Right Arm ID", Lamp, Clips.HoldLamp),
        new(Holding.Right, "One Hand", "Right Arm ID", OneHand, Clips.OneHandCarried, Clips.OneHandReady),
        new(Holding.Left, "Lamp", "Left Arm ID", Lamp, Clips.HoldLamp),
        new(Holding.Left, "One Hand", "Left Arm ID", OneHand, Clips.OneHandCarried, Clips.OneHandReady),
        new(Holding.Left, "Shield", "Shield Active", 1, Clips.ShieldHeld),
        new(Holding.Left, "Shield Raised", "Shield Active", 2, Clips.ShieldRaised),
    ];

    /// <summary>The arms are free until one of their holds is asked for.</summary>
    internal static AnimationLayer Layer(string name, BodyParts arms, Holding[] holds)
    {
        Holding[] ours = [.. holds.Where(h => h.Arms == arms)];
        return new(name)
        {
            Parts = arms,
            States = [new("Free") { Next = [.. ours.Select(h => new Transition(h.Name, h.Comes, From(h), To(h)))] }, .. ours.SelectMany(States)],
        };
    }

    static IEnumerable<State> States(Holding hold)
    {
        Transition[] gone = [new("Free", .25f, $"{hold.Parameter} < {hold.Id - Near}"), new("Free", .25f, $"{hold.Parameter} > {hold.Id + Near}")];
        if (hold.Ready == null)
        {
            yield return new(hold.Name, hold.Carried) { Next = gone };
            yield break;
        }
        yield return new(hold.Name, hold.Carried) { Next = [.. gone, new(hold.Name + " Ready", .14f, "Aiming Mode Active")] };
        yield return new(hold.Name + " Ready", hold.Ready) { Next = [.. gone, new(hold.Name, .25f, "!Aiming Mode Active")] };
    }

    // some of the parameters glide to their number, and pass others on the way
    const float Near = .2f;
    static string From(Holding hold) => $"{hold.Parameter} > {hold.Id - Near}";
    static string To(Holding hold) => $"{hold.Parameter} < {hold.Id + Near}";
}
