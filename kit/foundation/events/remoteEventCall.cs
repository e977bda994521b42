namespace Qorvel;

/// <summary>A named event to call on some object, with the first of the values that is switched on.</summary>
public class remoteEventCall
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

    internal void Run(remoteEventSystem table, string eventName)
    {
        if (useAmount) table.callRemoteEventWithAmount(eventName, amountValue);
        else if (useBool) table.callRemoteEventWithBool(eventName, boolValue);
        else if (useGameObject) table.callRemoteEventWithGameObject(eventName, gameObjectToUse);
        else if (useTransform) table.callRemoteEventWithTransform(eventName, transformToUse);
        else table.callRemoteEvent(eventName);
    }

    /// <summary>Runs this call, or instead of it a list of others, which may all go to the event of this one.</summary>
    internal void Run(remoteEventSystem table, bool useList, List<remoteEventActivator.removeEventInfo> list, bool useSameEvent)
    {
        if (!useList) Run(table, remoteEventToCall);
        else
            foreach (var call in list) call.Run(table, useSameEvent ? remoteEventToCall : call.remoteEventToCall);
    }
}
