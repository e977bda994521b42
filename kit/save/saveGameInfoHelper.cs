namespace Qorvel;

/// <summary>Tells the home menu whether there is a game to continue.</summary>
public class saveGameInfoHelper : Behaviour
{
    public bool checkSaveStateOnStartEnabled = true;
    public saveGameSystem mainSaveGameSystem;
    public EventList eventOnHomeMenuOpened = new();
    public EventList eventOnGameSavesLocated = new();
    public EventList eventOnGameSavesNotLocated = new();

    [RunTime] public int currentSaveNumberOnPlayerPrefs = -1;

    protected override void OnStart()
    {
        if (checkSaveStateOnStartEnabled) checkIfGameCanContinue();
    }

    public void checkIfGameCanContinue()
    {
        eventOnHomeMenuOpened.Call();
        mainSaveGameSystem?.startGameSystem();
        if (mainSaveGameSystem?.isThereSaveSlotsLoaded() == true) eventOnGameSavesLocated.Call();
        else eventOnGameSavesNotLocated.Call();
    }

    /// <summary>The next scene takes over what the categories keep in this slot, but not the place.</summary>
    public void storeSaveNumberOnPlayerPrefs(int newValue)
    {
        currentSaveNumberOnPlayerPrefs = newValue;
        Preferences.Set("saveNumber", newValue);
        Preferences.Set("Delete Player Prefs Active", 1);
    }

    public void removeSaveNumberOnPlayerPrefs()
    {
        if (currentSaveNumberOnPlayerPrefs == -1 || Preferences.GetInt("saveNumber", -1) != currentSaveNumberOnPlayerPrefs) return;

        Preferences.Delete("saveNumber");
        Preferences.Delete("Delete Player Prefs Active");
        currentSaveNumberOnPlayerPrefs = -1;
    }
}
