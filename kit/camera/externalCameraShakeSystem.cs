/*
 * Finds the characters whose colliders touch a sphere around this object, or takes the one current
 * player, and has each one's headBob play a shake by name. The public calls differ only in where
 * the name and events come from; they meet in the last Shake, which works out the strength. That
 * method hands the events to headBob before asking for the shake, because headBob reads them as
 * the shake begins.
 */
namespace Qorvel;

/// <summary>Shakes the cameras of the characters around it, or of one of them.</summary>
public class externalCameraShakeSystem : Behaviour
{
    public bool externalCameraShakeEnabled = true;
    public string externalShakeName;
    /// <summary>The farther a character, the weaker its shake.</summary>
    public bool shakeUsingDistance;
    public float minDistanceToShake;
    public int layer = Layers.Everything;
    public List<shakeTriggeredByActionInfo> shakeTriggeredByActionList = [];
    public bool useShakeEvent;
    public EventList eventAtStart = new(), eventAtEnd = new();
    /// <summary>Only the current player, wherever that is.</summary>
    public bool setPlayerManually;
    public SceneObject currentPlayer;

    public void setCameraShake() => Shake(externalShakeName, useShakeEvent, eventAtStart, eventAtEnd);
    public void setCameraShakeByName(string shakeName) => Shake(shakeName, false, null, null);

    /// <summary>Shakes the current player from now on.</summary>
    public void setCameraShakeByAction(string actionName)
    {
        if (!externalCameraShakeEnabled || shakeTriggeredByActionList.Find(a => a.actionName == actionName) is not { } action) return;

        // Stays set, so later calls also go to the current player instead of searching the sphere.
        // An unknown action returns before this.
        setPlayerManually = true;
        Shake(action.shakeName, action.useShakeEvent, action.eventAtStart, action.eventAtEnd);
    }

    public void setExternalShakeSignal(SceneObject objectToCall, string shakeName) => Shake(objectToCall, shakeName, false, null, null);

    public void setCurrentPlayer(SceneObject player)
    {
        if (player != null) currentPlayer = player;
    }

    public void setCurrentPlayerAndActivateCameraShake(SceneObject player)
    {
        setCurrentPlayer(player);
        setCameraShake();
    }

    void Shake(string shakeName, bool useEvents, EventList atStart, EventList atEnd)
    {
        if (setPlayerManually)
        {
            Shake(currentPlayer, shakeName, useEvents, atStart, atEnd);
            return;
        }
        // a list of its own, since what happens at the start may set off the next one
        List<Collider> found = [];
        Physics.OverlapSphere(Transform.Position, minDistanceToShake, found, layer, triggers: false);
        foreach (var collider in found) Shake(collider.SceneObject, shakeName, useEvents, atStart, atEnd);
    }

    void Shake(SceneObject who, string shakeName, bool useEvents, EventList atStart, EventList atEnd)
    {
        if (!externalCameraShakeEnabled || who == null || who.Get<playerComponentsManager>()?.mainHeadBob is not { } bob || bob == null) return;

        // Measured to the character's position, while the sphere finds colliders: one that only
        // reaches in with its edge can still be too far away here.
        float distance = shakeUsingDistance ? Vector3.Distance(who.Transform.Position, Transform.Position) : 0;
        if (distance > minDistanceToShake) return;

        // Events left over from an earlier request would otherwise be called with this shake.
        if (useEvents) bob.setCurrentExternalCameraShakeSystemEvents(atStart, atEnd);
        else bob.disableUseShakeEventState();
        // Falls evenly with distance: with a reach of 10, a character 4 away gets 1 - 4 / 10 =
        // 0.6. The test for 0 also avoids dividing by a reach of 0.
        bob.setExternalShakeStateByName(shakeName, distance > 0 ? 1 - distance / minDistanceToShake : 1);
    }

    public class shakeTriggeredByActionInfo
    {
        public string actionName = "", shakeName = "";
        public bool useShakeEvent;
        public EventList eventAtStart = new(), eventAtEnd = new();
    }
}
