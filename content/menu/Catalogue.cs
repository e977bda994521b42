/*
 * Turns the creatures and maps of the game into the data that cards and draws work with. Both
 * lists are made once, when the class is first used, and keep the order of their sources, because
 * the place in the list becomes the id.
 */
namespace HollowHunt;

/// <summary>Who hunts, and where.</summary>
public static class Catalogue
{
    public static readonly List<MonsterData> Monsters = [.. Bestiary.Monsters.Select(Of)];

    /// <summary>
    /// place is cast to MonsterId, so the enum has to follow the bestiary's order. makePrefab only
    /// makes the hunter when it is called.
    /// </summary>
    internal static MonsterData Of(Creature creature, int place) => new()
    {
        Name = creature.Name, id = (MonsterId)place, monsterName = creature.Title, description = creature.Description, rareType = creature.Rarity,
        sprDemo = Photographs.Of(creature),
        voice = creature.Voice.Idle, scream = creature.Voice.Scream, makePrefab = () => Hunter.Make(creature),
    };

    /// <summary>Those whose names, or what players call them, hold one of these words.</summary>
    public static List<MonsterData> Named(string[] words)
    {
        foreach (string word in words)
            if (!Monsters.Exists(Is(word))) Log.Error($"Nobody who hunts is called {word}");
        // Keeps the order of Monsters and lists nobody twice, even if two words fit him.
        return Monsters.FindAll(monster => words.Any(word => Is(word)(monster)));

        static Predicate<MonsterData> Is(string word) => monster =>
            monster.Name.Contains(word, StringComparison.OrdinalIgnoreCase) || monster.monsterName.Contains(word, StringComparison.OrdinalIgnoreCase);
    }

    public static readonly List<MapData> Maps = [.. Gazetteer.Maps.Select((map, i) => new MapData
    {
        Name = map.Name, id = (MapId)i, mapName = map.Title, description = map.Description, sceneName = HuntScene.NameOf(map), sprDemo = Photographs.Of(map),
    })];
}
