using static HollowHunt.Poses;

namespace HollowHunt;

public static partial class Clips
{
    static readonly Pose Gripping = Pose.Standing with { Arms = Loose with { Curl = .9f } };

    /// <summary>Hip and shoulder carry what both hands hold into whoever is too near to be shot.</summary>
    public static readonly Clip GunBlow = new Movement("Gun Blow", .75f)
    {
        Loose = .2f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Gripping),
            new(.14f, Gripping with { Waist = new(-2, 8, 0), Chest = new(0, 6, 0), HeadSteady = .9f }),
            new(.27f, Gripping with { Waist = new(5, -7, 0), Chest = new(2, -8, 0), HeadSteady = .85f }),
            new(.36f, Gripping with { Waist = new(5, -8, 0), Chest = new(2, -9, 0), HeadSteady = .85f }),
            new(.75f, Gripping),
        ],
    };
}
