/*
 * Looks for a partner and has that partner's own sharedActionSystem carry out a shared action by
 * name. checkSharedActionSystemByExternalDetection settles the name, lets FindTarget choose
 * somebody, and stores his system, the name and this character in fields.
 * activateSharedActionByName works from these fields: it hands this character over as the external
 * one, sends the request and reads the result back at once. The outcome then goes to the general
 * events and to those registered for the name.
 */
namespace Qorvel;

/// <summary>Finds somebody to do something with, and asks him: the other one's <see cref="sharedActionSystem"/> has what they do.</summary>
public class sharedActionSystemRemoteActivator : Behaviour
{
    public bool remoteActivatorEnabled = true;
    /// <summary>
    /// Handed to the other one as his partner; this object itself if left empty.
    /// </summary>
    public SceneObject characterGameObject;

    // whom he sees
    public bool useRaycastDetection;
    public float raycastDistance;
    public int raycastLayermask;
    public Transform raycastPositionTransform;
    public Vector3 raycastOffset;

    // or whom he would strike, or who follows him
    public bool useMatchTargetSystemToGetTarget;
    public matchPlayerToTargetSystem mainMatchPlayerToTargetSystem;
    /// <summary>
    /// Counts only together with useMatchTargetSystemToGetTarget, and only while nobody has been
    /// found otherwise.
    /// </summary>
    public bool checkOnFriendListManagerToGetTarget;
    public friendListManager mainFriendListManager;

    // or whom he hunts, or follows
    public bool useFindObjectivesSystemToGetTarget;
    public findObjectivesSystem mainFindObjectivesSystem;
    /// <summary>
    /// Without it, having nobody to hunt means no target at all, whatever the ray has seen.
    /// </summary>
    public bool getPartnerIfNotTargetDetected;

    public bool useActionsToIgnoreList;
    public List<string> actionsToIgnoreList = [];

    public List<remoteSharedActionSystemInfo> remoteSharedActionSystemInfoList = [];
    public bool useEventsItTargetDetected;
    public EventList eventsItTargetDetected = new();
    public bool useEventsItTargetNotDetected;
    public EventList eventsItTargetNotDetected = new();
    public bool showDebugPrint;

    /// <summary>
    /// Kept after a request, so activateSharedActionByName can ask the same one again without a new
    /// search.
    /// </summary>
    [RunTime] public string sharedActionName = "";
    /// <summary>Who asks: the other one's partner.</summary>
    [RunTime] public SceneObject currentExternalCharacter;
    /// <summary>Of whoever was found.</summary>
    [RunTime] public sharedActionSystem mainSharedActionSystem;
    [RunTime] public string customSharedActionName = "";

    public bool customSharedActionNameActive => customSharedActionName != "";

    protected override void OnCreate()
    {
        if (characterGameObject == null) characterGameObject = SceneObject;
        if (raycastPositionTransform == null) raycastPositionTransform = Transform;
    }

    public void setRemoteActivatorEnabledState(bool state) => remoteActivatorEnabled = state;
    /// <summary>
    /// Null becomes empty, because customSharedActionNameActive takes anything but an empty name as
    /// set.
    /// </summary>
    public void setCustomSharedActionNameToUse(string newName) => customSharedActionName = newName ?? "";
    public void removeCustomSharedActionName() => customSharedActionName = "";

    public void checkSharedActionSystemByExternalDetection(string actionName)
    {
        if (!remoteActivatorEnabled || !useRaycastDetection && !useMatchTargetSystemToGetTarget && !useFindObjectivesSystemToGetTarget) return;

        // Replaced before the ignore list is read, so the list and the events deal with the custom
        // name, not with the one passed in.
        if (customSharedActionNameActive)
        {
            actionName = customSharedActionName;
            Log.If(showDebugPrint, $"custom shared action name active {actionName}");
        }
        if (useActionsToIgnoreList && actionsToIgnoreList.Contains(actionName))
        {
            Log.If(showDebugPrint, $"action found on the action to ignore list {actionName}");
            checkEventOnTargetDetectedResult(false, actionName);
            return;
        }

        var target = FindTarget();
        Log.If(showDebugPrint, $"checking if target detected {actionName} {target != null}");
        if (target == null)
        {
            checkEventOnTargetDetectedResult(false, actionName);
            return;
        }
        Log.If(showDebugPrint, $"target detected {target.Name}");
        var asked = applyDamage.getCharacter(target)?.Get<playerComponentsManager>()?.mainPlayerActionSystem;
        if (asked?.getSharedActionSystem() is not { } shared || shared == null) return;

        Log.If(showDebugPrint, "target detected has shared action system, sending info");
        (mainSharedActionSystem, sharedActionName) = (shared, actionName);
        // The roles turn round here: in the other one's system he is the character himself and
        // this one the external. Orientation is therefore judged from where he faces, and his
        // infos decide who is first.
        currentExternalCharacter = characterGameObject;
        activateSharedActionByName();
    }

    /// <summary>
    /// Later sources outrank earlier ones. If the ray sees a door and the match system has an
    /// enemy, the enemy is taken; if it has none, the door stays and no friend is looked for.
    /// </summary>
    SceneObject FindTarget()
    {
        SceneObject target = null;
        var eye = raycastPositionTransform;
        // The offset is added along the world's axes and doesn't turn with the eye.
        if (useRaycastDetection && Physics.Ray(eye.Position + raycastOffset, eye.Forward, out var seen, raycastDistance, raycastLayermask))
            target = seen.SceneObject;
        if (useMatchTargetSystemToGetTarget)
        {
            if (mainMatchPlayerToTargetSystem?.getCurrentTargetToMatchPosition() is { } struck) target = struck.SceneObject;
            else if (target == null && checkOnFriendListManagerToGetTarget) target = mainFriendListManager?.getClosestByDistanceFriend()?.SceneObject;
        }
        if (!useFindObjectivesSystemToGetTarget || mainFindObjectivesSystem is not { } mind) return target;

        // Once this source is in use, its answer replaces what was found above, even when it is
        // null.
        return mind.getCurrentTargetToAttack() is { } hunted && hunted != null ? hunted : getPartnerIfNotTargetDetected ? mind.partner : null;
    }

    public void activateSharedActionByName()
    {
        if (!remoteActivatorEnabled || mainSharedActionSystem is not { } shared || shared == null) return;

        // A disabled system isn't asked at all and counts as not found.
        bool found = shared.isSharedActionEnabled();
        if (found)
        {
            // Has to come before the request, which refuses when it has no external character.
            shared.setExternalCharacter(currentExternalCharacter);
            shared.activateSharedActionByName(sharedActionName);
            // Can be read right away, since Request has either refused or been through Begin by
            // the time it returns.
            found = shared.isLastSharedActionFound();
        }
        else Log.If(showDebugPrint, $"character {shared.Name} has his shared action system disabled");
        checkEventOnTargetDetectedResult(found, sharedActionName);
    }

    /// <summary>
    /// From this class, state is true only when the shared action has begun. A target who was found
    /// but refused is reported like no target.
    /// </summary>
    public void checkEventOnTargetDetectedResult(bool state, string actionName)
    {
        Log.If(showDebugPrint, $"checking events on target detected result {state} {actionName}");
        if (state && useEventsItTargetDetected) eventsItTargetDetected.Call();
        if (!state && useEventsItTargetNotDetected) eventsItTargetNotDetected.Call();
        remoteSharedActionSystemInfo.Tell(remoteSharedActionSystemInfoList, state, actionName);
    }

    /// <summary>Hears what came of a shared action.</summary>
    public class remoteSharedActionSystemInfo
    {
        public string Name = "";
        public bool checkSharedActionSystmeResultEnabled = true;
        public EventList eventOnSharedActionActivated = new(), eventOnSharedActionNotActivated = new();

        /// <summary>
        /// Only the first entry of that name hears of it; an unknown name, or an entry with its
        /// check switched off, calls nothing. sharedActionSystem reports its own results through it
        /// as well.
        /// </summary>
        internal static void Tell(List<remoteSharedActionSystemInfo> all, bool state, string actionName)
        {
            if (all.Find(known => known.Name == actionName) is { checkSharedActionSystmeResultEnabled: true } info)
                (state ? info.eventOnSharedActionActivated : info.eventOnSharedActionNotActivated).Call();
        }
    }
}
