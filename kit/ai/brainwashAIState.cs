/*
 * Holds the settings for a change of faction and hands them to activateBrainWashOnCharacter when
 * activateState is called.
 */
namespace Qorvel;

/// <summary>Has a character change sides when it is told to.</summary>
public class brainwashAIState : Behaviour
{
    public string factionToConfigure = "Friend Soldiers";
    public bool setNewName;
    public string newName = "";
    public bool AIIsFriend;
    public string newTag = "friend";
    public bool followPartnerOnTriggerEnabled = true;
    public bool setPlayerAsPartner = true;
    public bool useRemoteEvents;
    public List<string> remoteEventNameList = [];
    public SceneObject characterGameObject;
    public SceneObject newPartnerGameObject;

    /// <summary>
    /// Has to come before activateState, which reads the partner at the moment of the call.
    /// </summary>
    public void setnewPartnerGameObject(SceneObject newPartner) => newPartnerGameObject = newPartner;

    /// <summary>
    /// Does nothing without a character. It keeps no record of having run, so a second call passes
    /// the current settings again.
    /// </summary>
    public void activateState()
    {
        if (characterGameObject != null)
            Qorvel_Utils.activateBrainWashOnCharacter(characterGameObject, factionToConfigure, newTag, setNewName, newName, AIIsFriend,
                followPartnerOnTriggerEnabled, setPlayerAsPartner, newPartnerGameObject, useRemoteEvents, remoteEventNameList);
    }
}
