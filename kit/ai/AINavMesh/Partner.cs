/*
 * Keeps track of whom the character follows and moves it out of the way at close quarters.
 * partnerFound makes the newcomer the target and records it; setPartnerFoundInfo only records it
 * and reports this character through the partner's remoteEventSystem. removePartner takes back the
 * report, the target and the record, in that order. MakeRoomForPartner overwrites
 * targetCurrentPosition with a place aside, and leavingSpaceToPartner makes ChooseDestination go
 * there however near the target is, so it has to run before that choice.
 */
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

    remoteEventSystem partnerRemoteEventSystem;
    readonly NavPath wayAside = new();
    Vector3 placeAside;

    public void partnerFound(Transform newPartner)
    {
        setTarget(newPartner);
        setPartnerFoundInfo(newPartner);
    }

    /// <summary>
    /// Null is accepted: it clears partnerLocated, but still ends patrolling and calls the event.
    /// </summary>
    public void setPartnerFoundInfo(Transform newPartner)
    {
        partner = newPartner;
        partnerLocated = newPartner != null;
        patrolling = false;
        eventOnPartnerFound.Call();
        if (!addAIAsPlayerPartner) return;

        partnerRemoteEventSystem = partnerLocated ? partner.Get<remoteEventSystem>() : null;
        partnerRemoteEventSystem?.callRemoteEventWithGameObject(addAIToFriendListManagerEventName, AITransform.SceneObject);
    }

    public Transform getCurrentPartner() => partner;

    public void removePartner()
    {
        if (!partnerLocated) return;

        // Has to come before partner is cleared, as the removal event is sent only while partner
        // is set.
        removeFromPartnerList();
        if (currentTarget == partner) removeTarget();
        partner = null;
        followingPartner = partnerLocated = leavingSpaceToPartner = false;
    }

    public void removeFromPartnerList()
    {
        if (!addAIAsPlayerPartner) return;

        // The paused state holds back only the message to the partner; removePartner still forgets
        // the partner itself.
        if (removePartnerPausedState) Log.If(showDebugPrint, "trying to remove partner on dead AI during turn combat system active, cancelling");
        else if (partner != null && partnerRemoteEventSystem != null)
            partnerRemoteEventSystem.callRemoteEventWithTransform(removeAIToFriendListManagerEventName, AITransform);
    }

    public void setRemovePartnerPausedState(bool state) => removePartnerPausedState = state;

    /// <summary>Whoever is followed at close quarters is given way, to one side if that is free, or to the other.</summary>
    void MakeRoomForPartner()
    {
        followingPartner = partnerLocated && currentTarget == partner;
        if (!followingPartner || !checkToLeaveSpaceToPartner)
        {
            leavingSpaceToPartner = false;
            return;
        }

        if (!leavingSpaceToPartner && currentDistanceToTarget < minDistanceWithPartner)
        {
            float side = Chance.Range(0, 2) == 1 ? 3 : -3;
            // IsFree leaves its place in placeAside, so that field holds the side that passed. The
            // second side is tried only if the first fails.
            leavingSpaceToPartner = IsFree(side) || IsFree(-side);
        }
        if (!leavingSpaceToPartner) return;

        targetCurrentPosition = placeAside;
        // Ends once the partner is beyond the limit or the place is less than .3 metres away;
        // placeAside isn't moved along with the partner meanwhile.
        leavingSpaceToPartner = currentDistanceToTarget <= maxDistanceToReturnWithPartner && Vector3.Distance(currentPosition, placeAside) >= .3f;
    }

    bool IsFree(float side)
    {
        placeAside = partner.Position + partner.Right * side + partner.Forward * 1.5f;
        // A path that ends short of the place counts as blocked.
        return agent.FindPath(placeAside, wayAside) && wayAside.Status == NavStatus.Complete;
    }
}
