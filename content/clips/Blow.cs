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

    /// <summary>One after the other, each a little harder; the last drives them away.</summary>
    public static readonly Blow[] Fists =
    [
        new(Clips.Jab, .17f, .3f, .32f, 8) { Reach = .98f, Limb = Bone.LeftHand }, new(Clips.Cross, .2f, .37f, .4f, 12) { Reach = .98f, Limb = Bone.RightHand },
        new(Clips.Hook, .2f, .38f, .42f, 14) { Reach = .72f, Answer = Clips.HitFromRight, Limb = Bone.LeftHand },
        new(Clips.Uppercut, .24f, .43f, .48f, 18) { Reach = .72f, Limb = Bone.RightHand },
        new(Clips.Kick, .33f, .53f, .7f, 24) { Reach = 1.02f, Answer = Clips.KnockedBack, Limb = Bone.RightFoot },
    ];

    public static readonly Blow[]
        Axe = [new(Clips.Chop, .29f, .47f, .62f, 26) { Answer = Clips.HitFromLeft }, new(Clips.Backhand, .27f, .45f, .6f, 24) { Answer = Clips.HitFromRight },
            new(Clips.Cleave, .41f, .59f, .86f, 40) { Answer = Clips.KnockedRound }],
        Knife = [new(Clips.Stab, .2f, .36f, .44f, 18) { Reach = 1f, Answer = Clips.HitLow },
            new(Clips.Backhand, .27f, .45f, .56f, 15) { Answer = Clips.HitFromRight }, new(Clips.Chop, .29f, .47f, .6f, 20) { Answer = Clips.HitFromLeft }],
        Hammer = [new(Clips.HammerSweep, .42f, .68f, .9f, 38) { Answer = Clips.KnockedRound },
            new(Clips.HammerDown, .59f, .78f, 1.08f, 55) { Answer = Clips.KnockedBack }],
        Spear = [new(Clips.SpearThrust, .25f, .46f, .56f, 24) { Reach = 1.9f, Answer = Clips.HitLow },
            new(Clips.SpearSweep, .37f, .6f, .76f, 22) { Reach = 1.7f, Answer = Clips.HitFromLeft }],
        Knives = [new(Clips.TwoCuts, .18f, .6f, .66f, 16) { Reach = .95f },
            new(Clips.TornApart, .31f, .53f, .7f, 26) { Reach = .95f, Answer = Clips.KnockedBack }];

    /// <summary>Each movement once.</summary>
    public static readonly Blow[] All = [.. Fists.Concat(Axe).Concat(Knife).Concat(Hammer).Concat(Spear).Concat(Knives).DistinctBy(blow => blow.Name)];
}
