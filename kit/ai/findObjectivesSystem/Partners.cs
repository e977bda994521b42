namespace Qorvel;

/// <summary>Whom the character follows when there is nobody to fight.</summary>
public partial class findObjectivesSystem
{
    /// <summary>Whoever of this faction comes near is followed.</summary>
    public bool followPartnerOnTrigger = true;
    public string factionToFollowAsPartner = "Player";
    public bool removePartnerIfTooFarFromAI;
    public float minDistanceToRemovePartner;
    public bool ignoreAttackTargetsIfFollowingPartner;
    public bool removePartnerIfDead;
    public bool removePartnerAfterDelay;
    public float delayToRemoveCurrentPartner;
    public bool useEventOnPartnerFound;
    public EventList eventOnPartnerFound = new();

    [RunTime] public SceneObject partner;
    [RunTime] public playerController playerControllerPartner;
    [RunTime] public bool partnerFound;
    [RunTime] public bool removePartnerPausedState;

    public bool isPartnerFound() => partnerFound;
    public Transform getCurrentPartner() => null;
    public void addPlayerAsPartner(SceneObject objectToCheck) { }
    public void removePartner() { }
    public void removeCurrentPartner() { }
    public void checkIfResumeAfterRemovingPartner() { }
    public void sendRemoteEventToPartner(string eventName) { }

    public void setRemovePartnerPausedState(bool state) { }
    public void setIgnoreAttackTargetsIfFollowingPartnerState(bool state) { }
    public void setRemovePartnerAfterDelayState(bool state) => removePartnerAfterDelay = state;
    public void setDelayToRemoveCurrentPartnerValue(float newValue) => delayToRemoveCurrentPartner = newValue;
    public void setFollowPartnerOnTriggerState(bool state) => followPartnerOnTrigger = state;
}
