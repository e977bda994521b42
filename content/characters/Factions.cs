namespace HollowHunt;

/// <summary>Who is whose enemy. The monsters leave the player alone until a map sends them after him.</summary>
public static class Factions
{
    public const string Monsters = "Enemy Soldiers", Survivors = "Player";

    /// <summary>Boards to practise on: everybody's enemies.</summary>
    public const string Targets = "Targets";

    /// <summary>Those who fight beside the player, and those who have come to fight him.</summary>
    public const string Friends = "Friend Soldiers", Challengers = "Challengers";

    public static factionSystem Make() => new()
    {
        factionList =
        [
            new()
            {
                Name = Survivors,
                relationWithFactions = [To(Monsters, factionSystem.relationType.enemy), To(Friends, factionSystem.relationType.friend)]
            },
            new()
            {
                Name = Monsters, turnToEnemyIfAttack = true,
                relationWithFactions = [To(Survivors, factionSystem.relationType.neutral), To(Friends, factionSystem.relationType.neutral),
                    To(Challengers, factionSystem.relationType.friend)]
            },
            // they leave monsters alone that leave them alone
            new()
            {
                Name = Friends, turnToEnemyIfAttack = true,
                relationWithFactions = [To(Survivors, factionSystem.relationType.friend), To(Monsters, factionSystem.relationType.neutral)]
            },
            new() { Name = Challengers, relationWithFactions = [To(Monsters, factionSystem.relationType.friend)] },
        ],
    };

    static factionSystem.relationInfo To(string other, factionSystem.relationType relation) => new() { factionName = other, relation = relation };
}
