/*
 * Passes a call on to the entries of the list that bear the given name and are enabled; with the
 * whole system switched off, none is told. The call with duration and amount and the call with a
 * bool reach different overloads, and an entry reacts only to the one its class overrides.
 */
namespace Qorvel;

/// <summary>Named states that others put on a character, such as slowed or frozen.</summary>
public class characterPropertiesSystem : Behaviour
{
    public bool characeterStatesAffectedEnabled = true;
    public List<characterStateAffectedInfo> characterStateAffectedInfoList = [];

    public void activateStateAffected(string stateName, float stateDuration, float stateAmount)
    {
        foreach (var state in Called(stateName)) state.activateStateAffected(stateDuration, stateAmount);
    }

    public void activateStateAffected(string stateName) => activateOrDeactivateStateAffected(stateName, true);
    public void deactivateStateAffected(string stateName) => activateOrDeactivateStateAffected(stateName, false);

    public void activateOrDeactivateStateAffected(string stateName, bool state)
    {
        foreach (var affected in Called(stateName)) affected.activateStateAffected(state);
    }

    /// <summary>
    /// Unlike Called, this looks past both enabled switches and stops at the first match, so it
    /// also finds an entry that can't be activated now.
    /// </summary>
    public characterStateAffectedInfo getCharacterStateAffectedInfoByName(string stateName) =>
        characterStateAffectedInfoList.Find(state => state != null && state.stateAffectedName == stateName);
    public SceneObject getCharacterStateAffectedInfoGameObjectByName(string stateName) => getCharacterStateAffectedInfoByName(stateName)?.SceneObject;

    List<characterStateAffectedInfo> Called(string name) =>
        characeterStatesAffectedEnabled
            ? characterStateAffectedInfoList.FindAll(state => state != null && state.stateEnabled && state.stateAffectedName == name) : [];
}
