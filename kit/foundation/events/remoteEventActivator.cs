/*
 * Calls a named event on one object through its remoteEventSystem. callRemoteEvent sets the target
 * and calls; setObjectToCall followed by callEvent does the same in two steps. What is sent, and
 * whether a list of calls replaces the single one, is decided in remoteEventCall.
 */
namespace Qorvel;

/// <summary>Calls a named event, or several, on an object.</summary>
public class remoteEventActivator : Behaviour
{
    public string remoteEventToCall;
    public bool useAmount;
    public float amountValue;
    public bool useBool;
    public bool boolValue;
    public bool useGameObject;
    public SceneObject gameObjectToUse;
    public bool useTransform;
    public Transform transformToUse;

    public bool useRemoveEventInfoList;
    public bool useSameRemoteEvenToCall = true;
    public List<removeEventInfo> removeEventInfoList = [];

    public bool assignObjectManually;
    public SceneObject objectToAssign;
    public bool searchPlayerOnSceneIfNotAssigned;
    public bool showDebugPrint;

    SceneObject currentObjectToCall;

    public void setObjectToCall(SceneObject objectToCall) => currentObjectToCall = objectToCall;

    public void callRemoteEvent(SceneObject objectToCall)
    {
        setObjectToCall(objectToCall);
        callEvent();
    }

    public void callEvent()
    {
        if (assignObjectManually)
        {
            // A player found here is kept in objectToAssign, so later calls don't search again
            // while it is there.
            if (objectToAssign == null) findPlayerOnScene();
            if (objectToAssign == null)
            {
                Log.Warning("WARNING: no object has been assigned manually on remote event activator");
                return;
            }
            // Overrides whatever object callRemoteEvent or setObjectToCall has given.
            currentObjectToCall = objectToAssign;
        }
        if (currentObjectToCall == null || currentObjectToCall.Get<remoteEventSystem>() is not { } table) return;

        Log.If(showDebugPrint, $"object detected on remote event activator {currentObjectToCall.Name}");
        // With the list on, the values set here go unused and only the event name may be shared;
        // an empty list calls nothing.
        Own.Run(table, useRemoveEventInfoList, removeEventInfoList, useSameRemoteEvenToCall);
    }

    public void findPlayerOnScene()
    {
        if (searchPlayerOnSceneIfNotAssigned) objectToAssign = Qorvel_Utils.findMainPlayerOnScene();
    }

    /// <summary>
    /// Built anew at each use, so fields changed while the game runs count from the next call on.
    /// </summary>
    remoteEventCall Own => new()
    {
        remoteEventToCall = remoteEventToCall,
        useAmount = useAmount, amountValue = amountValue, useBool = useBool, boolValue = boolValue,
        useGameObject = useGameObject, gameObjectToUse = gameObjectToUse, useTransform = useTransform, transformToUse = transformToUse,
    };

    public class removeEventInfo : remoteEventCall
    {
        public string Name;
    }
}
