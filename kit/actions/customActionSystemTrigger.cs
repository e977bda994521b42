/*
 * Passes a named custom action on to the character that enters or leaves, as a start or a stop.
 * setPlayerOnEnter and setPlayerOnExit lead to activateCustomAction, which can also be called
 * directly and then skips the enter and exit switches. checkActionCondition must agree before the
 * character's playerActionSystem is told anything, and this holds for stops as well.
 */
namespace Qorvel;

/// <summary>Starts or stops a named action of whoever comes into its volume, or leaves it.</summary>
public class customActionSystemTrigger : Behaviour
{
    public bool activateActionOnEnter, activateActionOnExit;
    public string actionToActivateName = "";
    /// <summary>Stops it instead.</summary>
    public bool stopActionActive;

    // for characters that face the same way, in degrees, and are near enough
    public bool useMinAngleToActivateAction;
    public float minAngleToActivateAction;
    public bool checkOppositeAngle;
    /// <summary>By default the object with this component.</summary>
    public Transform actionSystemDirectionTransform;
    public bool useMinDistanceToActivateAction;
    public float minDistanceToActivateAction;

    /// <summary>The action takes place there.</summary>
    public bool setCustomActionSystemTransform;
    public Transform customActionSystemTransform;
    public bool showDebugPrint;

    public void setPlayerOnEnter(SceneObject newPlayer)
    {
        if (activateActionOnEnter) activateCustomAction(newPlayer);
    }

    public void setPlayerOnExit(SceneObject newPlayer)
    {
        if (activateActionOnExit) activateCustomAction(newPlayer);
    }

    public void activateCustomAction(SceneObject newPlayer)
    {
        if (newPlayer == null || !checkActionCondition(newPlayer.Transform)
            || newPlayer.Get<playerComponentsManager>()?.mainPlayerActionSystem is not { } player) return;

        if (stopActionActive)
        {
            player.stopCustomAction(actionToActivateName);
            return;
        }
        // Comes before the start, so that the action has its new place when it is taken up; the
        // place stays set afterwards.
        if (setCustomActionSystemTransform) player.setCustomActionTransform(actionToActivateName, customActionSystemTransform);
        player.activateCustomAction(actionToActivateName);
    }

    public bool checkActionCondition(Transform playerTransform)
    {
        if (actionSystemDirectionTransform == null) actionSystemDirectionTransform = Transform;
        if (useMinAngleToActivateAction
            && !playerActionSystem.Faces(playerTransform, actionSystemDirectionTransform, minAngleToActivateAction, checkOppositeAngle)) return Refuse("angle");
        // An upper limit in spite of the name: with 2, a character at 2 passes and one at 2.5 is
        // refused.
        if (useMinDistanceToActivateAction && Vector3.Distance(actionSystemDirectionTransform.Position, playerTransform.Position) > minDistanceToActivateAction)
            return Refuse("distance");
        return true;
    }

    /// <summary>
    /// Gives false every time, so a failed check can log its reason and return in one statement.
    /// </summary>
    bool Refuse(string reason)
    {
        Log.If(showDebugPrint, $"can't play animation for {reason}");
        return false;
    }
}
