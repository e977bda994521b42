namespace HollowHunt;

/// <summary>Something that a fighter can do when it is his turn.</summary>
/// <param name="Says">To whoever chooses it.</param>
/// <param name="Steps">From the first movement until he stands in his place again: the turn is over then.</param>
public sealed record Deed(string Name, string Says, Deed.Sort Kind, Func<Deeds, IEnumerator<Wait>> Steps)
{
    public enum Sort { Attack, Power, Care, Cover }

    /// <summary>Of his energy.</summary>
    public float Costs { get; init; }

    /// <summary>Whoever chooses it says against whom.</summary>
    public bool NeedsTarget => Kind == Sort.Attack || Kind == Sort.Power && !ReachesAll;
    public bool ReachesAll { get; init; }

    public static readonly Deed
        Strike = new("Strike", "Runs up and strikes", Sort.Attack, who => who.Strike(3)),
        Shoot = new("Shoot", "Two shots on the spot", Sort.Attack, who => who.Shoot(2)) { Costs = 16 },
        Spark = new("Spark", "A bolt of light that never misses", Sort.Power, who => who.Cast()) { Costs = 10 },
        Storm = new("Storm", "Lightning for all of them", Sort.Power, who => who.Storm()) { Costs = 35, ReachesAll = true },
        Mend = new("Mend", "Heals whoever of you is hurt most", Sort.Care, who => who.Mend()) { Costs = 20 },
        Guard = new("Guard", "Keeps most blows off until the next turn, and gathers energy", Sort.Cover, who => who.Cover());

    public static readonly Deed[] All = [Strike, Shoot, Spark, Storm, Mend, Guard];
}
