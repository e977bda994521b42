namespace Qorvel;

/// <summary>Following a partner, usually the player, and stepping aside for it.</summary>
public partial class AINavMesh
{
    public bool addAIAsPlayerPartner = true;
    public string addAIToFriendListManagerEventName = "Add AI To Friend List Manager";
    public string removeAIToFriendListManagerEventName = "Remove AI From Friend List Manager";
    public bool checkToLeaveSpaceToPartner;
    public float minDistanceWithPartner;
    public float maxDistanceToReturnWithPartner;
    public EventList eventOnPartnerFound = new();

    [RunTime] public Transform partner;
    [RunTime] public bool partnerLocated, followingPartner, leavingSpaceToPartner;
    [RunTime] public bool removePartnerPausedState;

    public void partnerFound(Transform newPartner) { }
    public void setPartnerFoundInfo(Transform newPartner) { }
    public Transform getCurrentPartner() => partner;
    public void removePartner() { }
    public void removeFromPartnerList() { }
    public void setRemovePartnerPausedState(bool state) => removePartnerPausedState = state;
}
