/*
 * Decides who is hostile and keeps the records of the enemies at hand. addEnemy reduces whatever
 * was touched to a whole character or vehicle and enters it in enemies and enemyInfoList, which
 * must stay in step; Forget takes it out of both. fullEnemyList outlives that removal, so whoever
 * was once an enemy counts as one until clearFullEnemiesList. A vehicle also counts its touched
 * parts and is forgotten when the last of them has gone.
 */
namespace Qorvel;

/// <summary>Who is an enemy, and the list of those at hand.</summary>
public partial class findObjectivesSystem
{
    /// <summary>Tells the players who are found that this one is around them, so that attackers take turns.</summary>
    public bool addAndRemoveEnemyAroundToDetectedPlayers;
    public string sendCharacterAroundToAddName = "Add Character Around";
    public string sendCharacterAroundToRemoveName = "Remove Character Around";
    public bool sendRemoveEnemyAroundOnDeath;
    public bool useEventOnAnyTargetDetected;
    public EventList eventOnAnyTargetDetected = new();

    /// <summary>Whoever was an enemy since the last time that all was forgotten.</summary>
    [RunTime] public List<SceneObject> fullEnemyList = [];

    /// <summary>Whether somebody is an enemy, or becomes one by an attack. A hostile driver is found by way of the vehicle.</summary>
    public bool checkCharacterFaction(SceneObject character, bool damageReceived)
    {
        if (character == null) return false;
        // Comes before the faction test, so somebody who became an enemy by an attack remains one
        // even if the faction itself isn't hostile.
        if (fullEnemyList.Contains(character)) return true;
        if (character.Get<characterFactionManager>() is { } faction) return IsHostile(faction, damageReceived);

        // Reached only by objects without a faction of their own; a vehicle that nobody drives is
        // no enemy.
        if (applyDamage.getVehicleHUDManager(character) is not { isBeingDriven: true } vehicle || vehicle.getCurrentDriver() is not { } driver) return false;
        if (driver.Get<characterFactionManager>() is not { } driverFaction || !IsHostile(driverFaction, damageReceived)) return false;

        // A question with a side effect: the driver is added here, while the true answer leads
        // callers such as enemyDetected to add the vehicle they asked about.
        addEnemy(driver);
        return true;
    }

    public void enemyDetected(SceneObject enemy)
    {
        if (checkCharacterFaction(enemy, false)) addEnemy(enemy);
    }

    public void enemyLost(SceneObject enemy) => removeEnemy(enemy);
    public void clearFullEnemiesList() => fullEnemyList.Clear();

    public void addEnemy(SceneObject enemy)
    {
        // The list holds whole characters and vehicles, so a part of a known vehicle gets past
        // this test and is caught by InfoOf below.
        if (enemy == null || enemies.Contains(enemy)) return;

        // Called before the list grows, so it marks the first target after a time without any, not
        // each further one.
        if (enemies.Count == 0 && useEventOnAnyTargetDetected) eventOnAnyTargetDetected.Call();
        var whole = applyDamage.getCharacterOrVehicle(enemy) ?? enemy;
        if (InfoOf(whole) is { } known)
        {
            // Parts are noted once each. A vehicle touched with two parts has two entries here,
            // and the first part to leave doesn't end its stay.
            if (!known.vehicleParts.Contains(enemy)) known.vehicleParts.Add(enemy);
            return;
        }

        Log.If(showDebugPrint, $"adding {whole.Name} to character {Name}");
        enemyInfo info = new()
        {
            Name = whole.Name, enemyGameObject = whole, enemyTransform = whole.Transform,
            enemeyHealthManagement = applyDamage.getHealthManagement(whole), placeToShoot = applyDamage.getPlaceToShoot(whole),
            isCharacter = applyDamage.isCharacter(whole), isVehicle = applyDamage.isVehicle(whole), lastTimeEnemyVisible = Time.Now,
        };
        info.isOtherType = !info.isCharacter && !info.isVehicle;
        if (info.isVehicle) info.vehicleParts.Add(enemy);
        else if (info.isCharacter && whole.Get<playerController>() is { } controller)
        {
            info.enemyPlayerController = controller;
            info.characterRadius = controller.characterRadius;
            if (addAndRemoveEnemyAroundToDetectedPlayers) applyDamage.sendCharacterAroundToAdd(whole, AITransform, sendCharacterAroundToAddName);
        }
        enemies.Add(whole);
        enemyInfoList.Add(info);
        // Somebody may have been listed as neutral before turning hostile, and must not stand in
        // both lists.
        notEnemies.Remove(whole);
        if (!fullEnemyList.Contains(whole)) fullEnemyList.Add(whole);
        // Checked after fullEnemyList has grown, so a partner who has just become the enemy is
        // noticed: the partnership ends and the character leaves the vehicle.
        if (partnerFound && fullEnemyList.Contains(partner))
        {
            removePartner();
            getOffFromVehicle();
        }
    }

    public void removeEnemy(SceneObject enemy)
    {
        // A direct match is the whole character or vehicle, which is forgotten at once, however
        // many parts are still noted.
        if (InfoOf(enemy) is { } info)
        {
            Forget(info);
            return;
        }

        // Otherwise this may be a part, and its owner is looked up. With two parts noted, the
        // first removal leaves one and the vehicle stays; the second leaves none and Forget
        // follows. A part that was never noted changes nothing.
        if (applyDamage.getCharacterOrVehicle(enemy) is not { } whole || InfoOf(whole) is not { } owner) return;

        if (!owner.isVehicle) TellNotAround(owner);
        else if (owner.vehicleParts.Remove(enemy) && owner.vehicleParts.Count == 0)
        {
            Forget(owner);
            Log.Info("remove");
        }
    }

    /// <summary>
    /// Compares by reference and finds whole characters or vehicles, not their parts. Null means
    /// not at hand, though fullEnemyList may still know them.
    /// </summary>
    enemyInfo InfoOf(SceneObject enemy)
    {
        foreach (var info in enemyInfoList)
            if (ReferenceEquals(info.enemyGameObject, enemy)) return info;
        return null;
    }

    /// <summary>
    /// Leaves fullEnemyList alone and chooses no new target; that is up to the callers.
    /// </summary>
    void Forget(enemyInfo info)
    {
        factionManager?.removeDetectedEnemyFromFaction(info.enemyGameObject);
        TellNotAround(info);
        enemies.Remove(info.enemyGameObject);
        enemyInfoList.Remove(info);
    }

    void TellNotAround(enemyInfo info)
    {
        // Matches the condition under which addEnemy announced the character, so only those with a
        // playerController are told.
        if (addAndRemoveEnemyAroundToDetectedPlayers && info.isCharacter && info.enemyPlayerController != null)
            applyDamage.sendCharacterAroundToRemove(info.enemyGameObject, AITransform, sendCharacterAroundToRemoveName);
    }

    /// <summary>
    /// Being attacked asks the faction a different question than merely meeting. Without a
    /// factionManager nobody is hostile by faction.
    /// </summary>
    bool IsHostile(characterFactionManager other, bool damageReceived) =>
        factionManager != null && (damageReceived ? factionManager.isAttackerEnemy(other.factionName) : factionManager.isCharacterEnemy(other.factionName));
}
