namespace HollowHunt;

/// <summary>A blow as data: its movement, and the seconds between which it hurts. The state that plays it has the name of the clip.</summary>
/// <param name="Next">From when on another blow may follow.</param>
public sealed record Blow(Clip Clip, float From, float To, float Next, float Damage)
{
    /// <summary>What of the body hurts; a weapon does it by itself.</summary>
    public Bone? Limb { get; init; }

    /// <summary>What whoever is struck does about it.</summary>
    public Clip Answer { get; init; } = Clips.HitHigh;

    /// <summary>Metres between the middles of both bodies at which it lands well.</summary>
    public float Reach { get; init; } = 1.15f;

    public string Name => Clip.Name;

    /// <summary>What it takes of somebody's strength: a light one nothing.</summary>
    public float Effort => Damage < 20 ? 0 : Damage * .45f;

    /// <summary>One after the other, each a little harder; the last drives them away.</summary>
    public static readonly Blow[] Fists =
    [
        new(Clips.Jab, .17f, .3f, .32f, 7) { Reach = 1.08f, Limb = Bone.LeftHand },
        new(Clips.Cross, .2f, .37f, .4f, 10) { Reach = 1.1f, Limb = Bone.RightHand },
        new(Clips.Hook, .2f, .38f, .42f, 12) { Reach = .96f, Answer = Clips.HitFromRight, Limb = Bone.LeftHand },
        new(Clips.Uppercut, .24f, .43f, .48f, 15) { Reach = .94f, Limb = Bone.RightHand },
        new(Clips.Kick, .33f, .53f, .7f, 24) { Reach = 1.15f, Answer = Clips.KnockedBack, Limb = Bone.RightFoot },
    ];

    /// <summary>Out of a run, on the way up and on the way down.</summary>
    public static readonly Blow
        Running = new(Clips.RunningBlow, .22f, .46f, .74f, 18) { Reach = 1.2f, Limb = Bone.RightHand, Answer = Clips.KnockedBack },
        Rising = new(Clips.RisingBlow, .1f, .34f, .6f, 16) { Limb = Bone.RightHand },
        Falling = new(Clips.FlyingKick, .14f, .6f, .62f, 22) { Limb = Bone.RightFoot, Answer = Clips.KnockedBack };

    /// <summary>What opponents do, one row at a time. Each begins with a blow that one sees coming.</summary>
    public static readonly Blow[][] Announced =
    [
        [Later(Fists[1], Clips.DrawnCross), Fists[2]], [Later(Fists[3], Clips.DrawnUppercut)], [Later(Fists[1], Clips.DrawnCross), Fists[0], Fists[1]],
        [Later(Fists[4], Clips.DrawnKick)],
    ];

    static Blow Later(Blow blow, Clip clip) =>
        blow with { Clip = clip, From = blow.From + Clips.Later, To = blow.To + Clips.Later, Next = blow.Next + Clips.Later };

    public static readonly Blow[]
        Axe = [new(Clips.Chop, .29f, .47f, .62f, 19) { Answer = Clips.HitFromLeft }, new(Clips.Backhand, .27f, .45f, .6f, 19) { Answer = Clips.HitFromRight },
            new(Clips.Cleave, .41f, .59f, .86f, 32) { Answer = Clips.KnockedRound }],
        Knife = [new(Clips.Stab, .2f, .36f, .44f, 21) { Reach = 1f, Answer = Clips.HitLow },
            new(Clips.Backhand, .27f, .45f, .56f, 17) { Answer = Clips.HitFromRight }, new(Clips.Chop, .29f, .47f, .6f, 23) { Answer = Clips.HitFromLeft }],
        Sabre = [new(Clips.Chop, .29f, .47f, .56f, 18) { Answer = Clips.HitFromLeft },
            new(Clips.Backhand, .27f, .45f, .52f, 18) { Answer = Clips.HitFromRight },
            new(Clips.Stab, .2f, .36f, .5f, 26) { Reach = 1.2f, Answer = Clips.HitLow }],
        Hammer = [new(Clips.HammerSweep, .42f, .68f, .9f, 32) { Answer = Clips.KnockedRound },
            new(Clips.HammerDown, .59f, .78f, 1.08f, 45) { Answer = Clips.KnockedBack }],
        Spear = [new(Clips.SpearThrust, .25f, .46f, .56f, 20) { Reach = 1.9f, Answer = Clips.HitLow },
            new(Clips.SpearSweep, .37f, .6f, .76f, 18) { Reach = 1.7f, Answer = Clips.HitFromLeft }],
        Knives = [new(Clips.TwoCuts, .18f, .6f, .66f, 18) { Reach = .95f },
            new(Clips.TornApart, .31f, .53f, .7f, 30) { Reach = .95f, Answer = Clips.KnockedBack }];

    /// <summary>A row for an opponent: one sees the first blow coming.</summary>
    public static Blow[] Announce(Blow[] row) => [Later(row[0], announced[row[0].Clip]), .. row[1..]];

    static readonly Dictionary<Clip, Clip> announced = new()
    {
        [Clips.Chop] = Clips.DrawnChop, [Clips.Stab] = Clips.DrawnStab, [Clips.HammerSweep] = Clips.DrawnSweep, [Clips.SpearThrust] = Clips.DrawnThrust,
        [Clips.TwoCuts] = Clips.DrawnCuts,
    };

    /// <summary>With a weapon: out of a run, and down from the air.</summary>
    public static readonly Blow[]
        AxeLeaps = [new(Clips.RunningCut, .26f, .48f, .8f, 28) { Reach = 1.2f, Answer = Clips.KnockedBack },
            new(Clips.FallingCut, .26f, .6f, .9f, 36) { Answer = Clips.KnockedBack }],
        KnifeLeaps = [new(Clips.RunningCut, .26f, .48f, .8f, 22) { Reach = 1.1f, Answer = Clips.HitFromLeft },
            new(Clips.FallingCut, .26f, .6f, .9f, 26) { Answer = Clips.KnockedBack }],
        HammerLeaps = [new(Clips.RunningHammer, .26f, .5f, .94f, 36) { Reach = 1.2f, Answer = Clips.KnockedRound },
            new(Clips.FallingHammer, .28f, .6f, 1, 55) { Answer = Clips.KnockedBack }],
        SpearLeaps = [new(Clips.RunningThrust, .24f, .56f, .8f, 22) { Reach = 1.9f, Answer = Clips.KnockedBack },
            new(Clips.FallingThrust, .24f, .6f, .9f, 32) { Reach = 1.5f, Answer = Clips.KnockedBack }],
        KnivesLeaps = [new(Clips.RunningKnives, .24f, .5f, .8f, 23) { Reach = 1, Answer = Clips.KnockedBack },
            new(Clips.FallingKnives, .26f, .6f, .9f, 26) { Reach = 1, Answer = Clips.KnockedBack }];

    /// <summary>Each movement once.</summary>
    public static readonly Blow[] All =
    [
        .. ((Blow[][])[Fists, [Running, Rising, Falling], .. Announced, Axe, Knife, Hammer, Spear, Knives,
            .. ((Blow[][])[Axe, Knife, Hammer, Spear, Knives]).Select(Announce), AxeLeaps, HammerLeaps, SpearLeaps, KnivesLeaps])
            .SelectMany(row => row).DistinctBy(blow => blow.Name)
    ];
}
