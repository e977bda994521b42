namespace Qorvel;

/// <summary>Whoever hacks a turret has it on his side; whoever fails has drawn its attention.</summary>
public partial class manageAITarget
{
    public string factionToChangeName = "Friend Turrets";
    /// <summary>Has an <see cref="enemyHackPanel"/>.</summary>
    public SceneObject hackDevice;

    /// <summary>Somebody is at it, and it does nothing else.</summary>
    [RunTime] public bool hacking;
    [RunTime] public bool hackFailed;

    public void activateHack() => hacking = true;

    public void setCorrectlyHackedState()
    {
        hacking = false;
        hackDevice?.Get<enemyHackPanel>()?.disablePanelHack();
        SceneObject.Tag = "friend";
        factionManager?.changeCharacterToFaction(factionToChangeName);
        Get<mapObjectInformation>()?.addMapObject("Friend");
        GetBelow<health>()?.hacked();

        factionManager?.clearDetectedEnemyFromFaction();
        resetCheckThreatValues();
        foreach (var list in (List<SceneObject>[])[enemies, notEnemies, fullEnemyList, suspects]) list.Clear();
        LookAround();
    }

    /// <summary>Nobody hides from it by ducking for now.</summary>
    public void setIncorrectlyHackedState() => (hacking, hackFailed) = (false, true);
}
