namespace Qorvel;

/// <summary>One blow on its way from whatever strikes to the health that it costs.</summary>
/// <param name="Projectile">What hits. The same thing hurts once within some moments, unless the damage is constant.</param>
public readonly record struct Damage(float Amount, Vector3 Direction, Vector3 Position, SceneObject Attacker = null, SceneObject Projectile = null)
{
    /// <summary>Comes again and again, like fire, and counts each time.</summary>
    public bool IsConstant { get; init; }
    public bool SearchesWeakSpot { get; init; } = true;
    /// <summary>How much of a weak spot's multiplier counts, from 0 to 1.</summary>
    public float WeakSpotShare { get; init; } = 1;
    /// <summary>The middle of the part that it touches; null where the weak spot nearest to its position counts.</summary>
    public Vector3? Part { get; init; }
    public bool IgnoresShield { get; init; }
    public bool HidesNumber { get; init; }
    public bool CanBeBlocked { get; init; } = true;
    public bool ReactsTemporally { get; init; }
    /// <summary>-1 lets whoever is hurt choose how to react.</summary>
    public int Reaction { get; init; } = -1;
    /// <summary>Below 1 for damage of no type.</summary>
    public int Type { get; init; } = -1;
    /// <summary>Takes all health, whatever the amount; only invincibility saves from it.</summary>
    public bool Kills { get; init; }

    /// <summary>What nothing stops on its way.</summary>
    public Damage Unstoppable => this with { SearchesWeakSpot = false, IgnoresShield = true, CanBeBlocked = false };

    public static Damage Deadly(Vector3 direction, Vector3 position, SceneObject attacker = null, SceneObject projectile = null) =>
        new Damage(0, direction, position, attacker, projectile).Unstoppable with { Kills = true };
}

/// <summary>Fire, poison and the like, which go on hurting for a while.</summary>
/// <param name="Delay">Seconds until it begins.</param>
/// <param name="Rate">Seconds from one pain to the next.</param>
/// <param name="ToDeath">Goes on however long that takes.</param>
public readonly record struct LastingDamage(float Delay, float Duration, float Amount, float Rate, bool ToDeath = false, int Type = -1);

/// <summary>A blast that hurts, pushes and signals whatever is around.</summary>
/// <param name="Blow">What it does to each; direction and place are found for each anew.</param>
public readonly record struct Explosion(Vector3 Position, float Radius, Damage Blow)
{
    public int Reaches { get; init; } = Layers.Everything;
    public bool HurtsOwner { get; init; }
    /// <summary>Whatever hangs on it isn't touched.</summary>
    public Transform Spares { get; init; }
    public LastingDamage? Afterwards { get; init; }

    public bool PushesAway { get; init; } = true;
    public bool PullsIn { get; init; }
    public bool PushesCharacters { get; init; }
    public float Force { get; init; }
    public ForceMode ForceMode { get; init; }
    /// <summary>The share of the force that vehicles feel, all by their weight; null for a force that knows no weight and no vehicles.</summary>
    public float? ForceOnVehicles { get; init; }

    /// <summary>Called on whatever it reaches, unless it is null.</summary>
    public string RemoteEvent { get; init; }
}
