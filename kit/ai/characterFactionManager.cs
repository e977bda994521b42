/*
 * Ties one character to a faction and answers, from that character's side, questions that the
 * scene's factionSystem decides. On start it finds the factionSystem, turns factionName into
 * factionIndex and enters itself in the list of members; questions about relations then pass that
 * index on. Without a manager the questions answer false and the calls to the faction do nothing.
 * News from the faction to the character goes the other way, as messages sent by name to the
 * character's object.
 */
namespace Qorvel;

/// <summary>The faction that a character belongs to, and who its enemies are.</summary>
public class characterFactionManager : Behaviour
{
    /// <summary>
    /// The manager finds members by this name but relations by factionIndex, so the two must change
    /// together, as in TakeIndex.
    /// </summary>
    public string factionName = "";
    /// <summary>
    /// When false, attackers from another faction seen as friend or neutral aren't struck back at;
    /// known enemies and the own faction are decided before this is looked at.
    /// </summary>
    public bool checkForFriendlyFactionAttackers = true;
    /// <summary>
    /// Lets an attack change the relation for the whole faction, though only if that faction has
    /// both turnToEnemyIfAttack and turnFactionToEnemy set.
    /// </summary>
    public bool changeFactionRelationWithFriendlyAttackers = true;
    /// <summary>The character itself; by default the object with this component.</summary>
    public Transform characterTransform;

    /// <summary>The faction's place in the scene's list.</summary>
    [RunTime] public int factionIndex = -1;
    /// <summary>Whom this character has found; all factions can ask for it.</summary>
    [RunTime] public List<SceneObject> currentDetectedEnemyList = [];
    [RunTime] public factionSystem factionManager;

    public bool factionManagerAssigned => factionManager != null;

    protected override void OnStart() => addCharacterFromFaction();

    protected override void OnDestroy()
    {
        // RemoveAll and not Remove, because a character that was registered repeatedly has several
        // entries; null entries go with them.
        if (factionManagerAssigned) factionManager.characterFactionManagerList.RemoveAll(m => m == null || ReferenceEquals(m, this));
    }

    public string getFactionName() => factionName;
    public Transform getCharacterTransform() => characterTransform;

    /// <summary>
    /// While factionIndex is still -1 the manager finds no faction for it, so this and the next two
    /// answer false.
    /// </summary>
    public bool isCharacterFriendly(string factionNameToCheck) =>
        factionManagerAssigned && factionManager.isCharacterFriendly(factionIndex, factionNameToCheck);
    /// <summary>
    /// A faction without an entry among the relations counts as enemy and as neutral at once, so
    /// one answer can't be taken for the opposite of the other.
    /// </summary>
    public bool isCharacterEnemy(string factionNameToCheck) => factionManagerAssigned && factionManager.isCharacterEnemy(factionIndex, factionNameToCheck);
    public bool isCharacterNeutral(string factionNameToCheck) => factionManagerAssigned && factionManager.isCharacterNeutral(factionIndex, factionNameToCheck);

    /// <summary>Whether to strike back at somebody of that faction.</summary>
    public bool isAttackerEnemy(string attackerFactionName) =>
        factionManagerAssigned
            && factionManager.isAttackerEnemy(factionIndex, attackerFactionName, checkForFriendlyFactionAttackers, changeFactionRelationWithFriendlyAttackers);

    /// <summary>
    /// Judges the character passed in by its own component, not this one.
    /// </summary>
    public bool checkIfCharacterBelongsToFaction(string factionNameToCheck, SceneObject character) =>
        factionManagerAssigned && factionManager.checkIfCharacterBelongsToFaction(factionNameToCheck, character);

    /// <summary>
    /// Searches the lists of all registered members, those of this character's own faction
    /// included.
    /// </summary>
    public bool isCharacterDetectedAsEnemyByOtherFaction(SceneObject characterToCheck) =>
        factionManagerAssigned && factionManager.isCharacterDetectedAsEnemyByOtherFaction(characterToCheck);

    /// <summary>
    /// Changes only how this faction sees the other, for all its members; the other faction's view
    /// of this one stays.
    /// </summary>
    public void changeFactionRelation(string otherFactionName, factionSystem.relationType relation)
    {
        if (factionManagerAssigned) factionManager.changeFactionRelation(factionIndex, otherFactionName, relation);
    }

    public void setFriendRelationWithFactionByName(string otherFactionName) => TakeSides(otherFactionName, factionSystem.relationType.friend);
    public void setEnemyRelationWithFactionByName(string otherFactionName) => TakeSides(otherFactionName, factionSystem.relationType.enemy);
    public void setNeutralRelationWithFactionByName(string otherFactionName) => TakeSides(otherFactionName, factionSystem.relationType.neutral);

    public void alertFactionOnSpotted(float alertCloseFactionRadius, SceneObject currentTarget, Vector3 alertPosition)
    {
        if (factionManagerAssigned) factionManager.alertFactionOnSpotted(factionIndex, alertCloseFactionRadius, currentTarget, alertPosition);
    }

    public void removeCharacterAsTargetOnSameFaction(SceneObject characterToRemove)
    {
        if (factionManagerAssigned) factionManager.removeCharacterAsTargetOnSameFaction(characterToRemove, factionIndex);
    }

    public void addDetectedEnemyFromFaction(SceneObject enemy)
    {
        // Keeps entries unique, so that the single Remove below is enough to forget an enemy.
        if (!currentDetectedEnemyList.Contains(enemy)) currentDetectedEnemyList.Add(enemy);
    }

    public void removeDetectedEnemyFromFaction(SceneObject enemy) => currentDetectedEnemyList.Remove(enemy);
    public void clearDetectedEnemyFromFaction() => currentDetectedEnemyList.Clear();

    /// <summary>Registers the character with the scene's factions, once more each time.</summary>
    public void addCharacterFromFaction()
    {
        characterTransform ??= Transform;
        FindFactions();
        if (!factionManagerAssigned) return;

        // A name that no faction has leaves the index as it was, -1 at first, and the character is
        // registered all the same.
        TakeIndex(factionName);
        factionManager.addCharacterToList(this);
    }

    public void removeCharacterDeadFromFaction()
    {
        clearDetectedEnemyFromFaction();
        if (factionManagerAssigned) factionManager.removeCharacterToList(this);
    }

    /// <summary>Nothing changes for a name that no faction has.</summary>
    public void changeCharacterToFaction(string factionToChange)
    {
        // Looks the manager up itself, so it doesn't depend on OnStart having run; it doesn't
        // register the character.
        FindFactions();
        if (factionManagerAssigned) TakeIndex(factionToChange);
    }

    /// <summary>Changes it while the game runs: the character is registered anew and forgets its enemies.</summary>
    public void changeCharacterToFactionAndCleanTargetListIngame(string factionToChange)
    {
        if (!factionManagerAssigned) FindFactions();
        // The name must be taken before the registration below, which reads factionName again. An
        // unknown name ends it here, with the old faction kept.
        if (!factionManagerAssigned || !TakeIndex(factionToChange)) return;

        addCharacterFromFaction();
        // Comes last, because the manager looks for this transform among the registered members of
        // the new faction.
        factionManager.removeEnemiesFromCharacter(factionIndex, characterTransform);
    }

    // told to whatever mind the character has
    public void sendSignalToRemoveCharacterAsTargetOnSameFaction(SceneObject target) =>
        characterTransform.SceneObject.Send("sendSignalToRemoveCharacterAsTarget", target);
    /// <summary>
    /// The method is found by its name in a string, so renaming checkCharactersAroundAI in
    /// findObjectivesSystem would break this without a compile error.
    /// </summary>
    public void checkCharactersAround() => characterTransform.SceneObject.Send("checkCharactersAroundAI");
    public void alertFaction(SceneObject target) => characterTransform.SceneObject.Send("enemyAlert", target);

    void TakeSides(string otherFactionName, factionSystem.relationType relation)
    {
        if (!factionManagerAssigned) return;

        factionManager.changeFactionRelation(factionIndex, otherFactionName, relation);
        // Only after the relation has changed, since the members look around anew and would
        // otherwise judge by the old one.
        factionManager.removeEnemiesFromNewFriendFaction(factionIndex);
    }

    void FindFactions() => factionManager = Qorvel_Utils.Manager<factionSystem>();

    /// <summary>
    /// Needs a factionManager. When it returns false, index and name are both untouched.
    /// </summary>
    bool TakeIndex(string name)
    {
        int index = factionManager.getFactionIndex(name);
        if (index < 0) return false;

        (factionIndex, factionName) = (index, name);
        return true;
    }
}
