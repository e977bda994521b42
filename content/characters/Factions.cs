namespace HollowHunt;

/// <summary>The two sides of the hunt. The monsters leave the player alone until a map sends them after him.</summary>
public static class Factions
{
    public const string Monsters = "Enemy Soldiers", Survivors = "Player";

    /// <summary>Boards to practise on: everybody's enemies.</summary>
    public const string Targets = "Targets";

    public static factionSystem Make() => new()
    {
        factionList =
        [
            new() { Name = Survivors, relationWithFactions = [new() { factionName = Monsters, relation = factionSystem.relationType.enemy }] },
            new()
            {
                Name = Monsters, turnToEnemyIfAttack = true,
                relationWithFactions = [new() { factionName = Survivors, relation = factionSystem.relationType.neutral }]
            },
        ],
    };
}
