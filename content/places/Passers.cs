namespace HollowHunt;

/// <summary>By these tags bodies are known to what they touch.</summary>
public static class Passers
{
    /// <summary>Somebody's touch ends a hunt, but not while it only wanders.</summary>
    public const string Player = "Player", Hunter = "enemy", Wanderer = "wanderer", Friend = "friend";

    /// <summary>Doors open to them all.</summary>
    public static List<string> All => [Player, Hunter, Wanderer, Friend];
}
