namespace HollowHunt;

/// <summary>Who hunts, and where.</summary>
public static class Catalogue
{
    public static readonly List<MonsterData> Monsters = [.. Bestiary.Monsters.Select((creature, i) => new MonsterData
    {
        Name = creature.Name, id = (MonsterId)i, monsterName = creature.Name, description = creature.Description, rareType = creature.Rarity,
        voice = creature.Voice.Idle, scream = creature.Voice.Scream,
    })];

    public static readonly List<MapData> Maps = [];
}
