/*
 * Tells which faction a character or driven vehicle belongs to, and moves characters from one side
 * to another. activateBrainWashOnCharacter does the whole change: membership, tag, name,
 * navigation, targets, partner and events, in an order that matters. It shares its last steps,
 * ForgetEnemies and BeNoticedAnew, with removeEnemiesFromNewFriendFaction, which leaves the
 * membership as it is. Components are fetched with Own and Part, so a character that lacks one
 * skips the step that needs it.
 */
namespace Qorvel;

/// <summary>Friends, enemies and changes of side.</summary>
public static partial class Qorvel_Utils
{
    /// <summary>Of a character, or of a vehicle's driver; "" for anything else.</summary>
    public static string getCharacterFactionName(SceneObject newTarget)
    {
        if (newTarget == null) return "";
        // A faction manager on the object itself decides, before any question of a vehicle.
        if (Own<characterFactionManager>(newTarget) is { } own) return own.factionName;

        // A parked vehicle has no side: without a driver the answer is "", as it is for a driver
        // who has no faction manager.
        return applyDamage.getVehicleHUDManager(newTarget) is { isBeingDriven: true } vehicle
            ? Own<characterFactionManager>(vehicle.getCurrentDriver())?.factionName ?? "" : "";
    }

    public static void removeEnemiesFromNewFriendFaction(Transform characterTransform)
    {
        ForgetEnemies(characterTransform?.SceneObject);
        BeNoticedAnew(characterTransform?.SceneObject);
    }

    /// <summary>Makes a character a member of another faction.</summary>
    public static void activateBrainWashOnCharacter(SceneObject currentCharacter, string factionToConfigure, string newTag, bool setNewName, string newName,
        bool AIIsFriend, bool followPartnerOnTriggerEnabled, bool setPlayerAsPartner, SceneObject newPartner, bool useRemoteEvents,
        List<string> remoteEventNameList)
    {
        // Without a faction manager behind the hub nothing is changed at all, not even the tag or
        // the name.
        if (Part(currentCharacter, hub => hub.mainCharacterFactionManager) is not { } faction) return;

        // The removal comes before the change and the new entry after it, so that each call meets
        // the faction it is about.
        faction.removeCharacterDeadFromFaction();
        faction.changeCharacterToFaction(factionToConfigure);
        faction.addCharacterFromFaction();
        currentCharacter.Tag = newTag;
        if (setNewName) Rename(Part(currentCharacter, hub => hub.mainHealth), newName, AIIsFriend);

        if (Own<AINavMesh>(currentCharacter) is { } navigation)
        {
            // Pausing and at once releasing leaves the navigation with pauseAI(false) as the last
            // word, also when it was paused before.
            navigation.pauseAI(true);
            navigation.pauseAI(false);
        }

        // Must follow the change of faction, because one of its steps compares sides. It also
        // precedes the partner, so the reset of targets is over when the partner is added.
        ForgetEnemies(currentCharacter);
        if (Own<findObjectivesSystem>(currentCharacter) is { } mind)
        {
            mind.followPartnerOnTrigger = followPartnerOnTriggerEnabled;
            if (setPlayerAsPartner) mind.addPlayerAsPartner(newPartner);
        }

        // Listeners find the new faction, tag, name and partner already in place. The list may be
        // null as long as useRemoteEvents is false.
        if (useRemoteEvents) activateRemoteEvents(remoteEventNameList, currentCharacter);
        BeNoticedAnew(currentCharacter);
    }

    public static void setAICharacterOnVehicle(SceneObject newVehicle, SceneObject currentCharacter) =>
        Part(currentCharacter, hub => hub.mainFindObjectivesSystem)?.setAICharacterOnVehicle(newVehicle);
    public static void getOffFromVehicleToDriverAI(Transform currentCharacter) =>
        Part(currentCharacter, hub => hub.mainFindObjectivesSystem)?.getOffFromVehicle();

    /// <summary>
    /// With "" the present name stays but the display is still refreshed: for a friend and "",
    /// updateNameWithAlly runs alone. The friend flag comes from the caller and is not compared
    /// with the faction.
    /// </summary>
    static void Rename(health character, string newName, bool friend)
    {
        if (character == null) return;

        if (friend)
        {
            if (newName != "") character.setAllyNewNameIngame(newName);
            character.updateNameWithAlly();
        }
        else
        {
            if (newName != "") character.setEnemyNewNameIngame(newName);
            character.updateNameWithEnemy();
        }
    }

    static void ForgetEnemies(SceneObject character)
    {
        if (Own<findObjectivesSystem>(character) is not { } mind) return;

        mind.clearFullEnemiesList();
        mind.removeCharacterAsTargetOnSameFaction();
        mind.resetAITargets();
    }

    /// <summary>
    /// Switches the main collider off and on, so that whatever senses the character by it can meet
    /// it afresh. It ends switched on, whatever it was before.
    /// </summary>
    static void BeNoticedAnew(SceneObject character)
    {
        if (Part(character, hub => hub.mainPlayerController) is not { } controller) return;

        controller.setMainColliderState(false);
        controller.setMainColliderState(true);
    }
}
