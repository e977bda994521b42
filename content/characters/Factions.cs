using static Qorvel.factionSystem;

namespace HollowHunt;

/// <summary>Who is whose enemy. The monsters leave the player alone until a map sends them after him.</summary>
public static class Factions
{
    public const string Monsters = "Enemy Soldiers", Survivors = "Player";

    /// <summary>Guns that guard a place, and those that a survivor has on his side.</summary>
    public const string Sentries = "Sentries", FriendlySentries = "Friend Turrets";

    /// <summary>Boards to practise on: everybody's enemies.</summary>
    public const string Targets = "Targets";

    /// <summary>Those who fight beside the player, and those who have come to fight him.</summary>
    public const string Friends = "Friend Soldiers", Challengers = "Challengers";

    /// <summary>Whoever fights by arrangement, as long as there is none: nobody's enemies.</summary>
    public const string Peaceful = "Peaceful";

    static readonly string[] all = [Survivors, Monsters, Friends, Challengers, Sentries, FriendlySentries];

    public static factionSystem Make()
    {
        var factions = MakeSides();
        foreach (var side in factions.factionList) side.relationWithFactions.Add(To(Peaceful, relationType.neutral));
        factions.factionList.Add(new() { Name = Peaceful, relationWithFactions = [.. all.Select(static other => To(other, relationType.neutral))] });
        return factions;
    }

    static factionSystem MakeSides() => new()
    {
        factionList =
        [
            new()
            {
                Name = Survivors,
                relationWithFactions = [To(Monsters, relationType.enemy), To(Friends, relationType.friend), To(FriendlySentries, relationType.friend)]
            },
            new()
            {
                Name = Monsters, turnToEnemyIfAttack = true,
                relationWithFactions = [To(Survivors, relationType.neutral), To(Friends, relationType.neutral), To(Challengers, relationType.friend),
                    To(Sentries, relationType.friend), To(FriendlySentries, relationType.neutral)]
            },
            // they leave monsters alone that leave them alone
            new()
            {
                Name = Friends, turnToEnemyIfAttack = true,
                relationWithFactions = [To(Survivors, relationType.friend), To(Monsters, relationType.neutral), To(FriendlySentries, relationType.friend)]
            },
            new() { Name = Challengers, relationWithFactions = [To(Monsters, relationType.friend), To(Sentries, relationType.friend)] },
            new() { Name = Sentries, relationWithFactions = [To(Monsters, relationType.friend), To(Challengers, relationType.friend)] },
            new() { Name = FriendlySentries, relationWithFactions = [To(Survivors, relationType.friend), To(Friends, relationType.friend)] },
        ],
    };

    static relationInfo To(string other, relationType relation) => new() { factionName = other, relation = relation };
}
