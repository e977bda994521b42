namespace Qorvel;

/// <summary>The scene's factions, how each of them sees the others, and who belongs to them.</summary>
/// <remarks>A faction is known by its name or by its place in the list. A place outside the list has neither friends nor enemies.</remarks>
public partial class factionSystem : basicSingleManager<factionSystem>, INamedManager
{
    public enum relationType { friend, enemy, neutral }

    public class relationInfo
    {
        public string factionName = "";
        public int factionIndex;
        public relationType relation;
    }

    public class factionInfo
    {
        public string Name = "";
        /// <summary>Friends and neutrals who attack are taken for enemies,</summary>
        public bool turnToEnemyIfAttack;
        /// <summary>and their whole faction as well.</summary>
        public bool turnFactionToEnemy;
        public bool friendlyFireTurnIntoEnemies;
        /// <summary>One-way: how this faction sees the others. Whoever is missing here is an enemy, and neutral too.</summary>
        public List<relationInfo> relationWithFactions = [];
    }

    public List<factionInfo> factionList = [];

    /// <summary>In the order in which they came.</summary>
    [RunTime] public List<characterFactionManager> characterFactionManagerList = [];

    public static string getMainManagerName() => "Faction System";

    /// <summary>-1 for a name that no faction has.</summary>
    public int getFactionIndex(string factionName) => factionList.FindIndex(f => f.Name == factionName);

    public bool isCharacterFriendly(int ownFactionIndex, string attackerFactionName) =>
        Faction(ownFactionIndex) is { } own && (own.Name == attackerFactionName || Relation(own, attackerFactionName) is { relation: relationType.friend });

    public bool isCharacterEnemy(int ownFactionIndex, string attackerFactionName) =>
        Faction(ownFactionIndex) is { } own && own.Name != attackerFactionName
            && Relation(own, attackerFactionName) is null or { relation: relationType.enemy };

    public bool isCharacterNeutral(int ownFactionIndex, string attackerFactionName) =>
        Faction(ownFactionIndex) is { } own && own.Name != attackerFactionName
            && Relation(own, attackerFactionName) is null or { relation: relationType.neutral };

    /// <summary>Whether to strike back; it may turn the two factions into enemies.</summary>
    public bool isAttackerEnemy(int ownFactionIndex, string attackerFactionName, bool checkForFriendlyFactionAttackers,
        bool changeFactionRelationWithFriendlyAttackers)
    {
        if (Faction(ownFactionIndex) is not { } own) return false;
        if (own.Name == attackerFactionName) return own.friendlyFireTurnIntoEnemies;
        if (Relation(own, attackerFactionName) is null or { relation: relationType.enemy }) return true;
        if (!checkForFriendlyFactionAttackers || !own.turnToEnemyIfAttack) return false;

        if (changeFactionRelationWithFriendlyAttackers && own.turnFactionToEnemy)
            changeFactionRelation(ownFactionIndex, attackerFactionName, relationType.enemy);
        return true;
    }

    /// <summary>Changes how a faction sees another; all its members look anew at who is around them.</summary>
    public void changeFactionRelation(int ownFactionIndex, string otherFactionName, relationType relation)
    {
        if (Faction(ownFactionIndex) is not { } own) return;

        if (own.Name != otherFactionName)
            foreach (var known in own.relationWithFactions)
                if (known.factionName == otherFactionName) known.relation = relation;
        foreach (var member in MembersOf(own)) member.checkCharactersAround();
    }

    factionInfo Faction(int index) => index >= 0 && index < factionList.Count ? factionList[index] : null;

    static relationInfo Relation(factionInfo own, string otherFactionName)
    {
        foreach (var known in own.relationWithFactions)
            if (known.factionName == otherFactionName) return known;
        return null;
    }
}
