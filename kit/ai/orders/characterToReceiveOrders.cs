/*
 * Looks up orders by name and carries them out. activateOrder remembers the order, then raises its
 * event, starts its timed work and starts its simple AI action, as far as each is switched on.
 * setCustomTarget passes a target on to the remembered order, so it has to come after
 * activateOrder. orderInProcess is only raised by orders with a duration, through Work, and falls
 * when that ends or stopOrderAction is called.
 */
namespace Qorvel;

/// <summary>An AI character that takes orders by their name, from the one it follows or in a fight by turns.</summary>
public class characterToReceiveOrders : Behaviour
{
    public List<characterOrderInfo> characterOrderInfoList = [];
    public bool showDebugPrint;

    /// <summary>An order that takes its time isn't done yet.</summary>
    [RunTime] public bool orderInProcess;
    [RunTime] public Transform currentTarget;
    /// <summary>Asked for last, even if it was disabled.</summary>
    [RunTime] public characterOrderInfo newCharacterOrderInfo;

    Routine working;

    public bool isOrderInProcess() => orderInProcess;
    public bool containsOrderName(string orderName) => characterOrderInfoList.Exists(order => order.orderEnabled && order.Name == orderName);

    public void activateOrder(string orderName)
    {
        Log.If(showDebugPrint, $"order to Check {orderName}");
        // The first entry with the name counts, even if it is disabled and a later one of that
        // name isn't. An unknown name leaves the previous order in place.
        if (characterOrderInfoList.Find(info => info.Name == orderName) is not { } order) return;

        newCharacterOrderInfo = order;
        if (!order.orderEnabled) return;

        Log.If(showDebugPrint, $"order activated {orderName}");
        if (order.useEventOnOrderReceived) order.eventOnOrderReceived.Call();
        if (order.useOrderActionDuration) StartRoutine(ref working, Work(order.orderActionDuration));
        if (order.useSimpleAIAction) order.mainSimpleAIAction?.startAIAction();
    }

    /// <summary>For the order that was given before.</summary>
    public void setCustomTarget(Transform newTarget)
    {
        // Null clears the stored target but is not sent on.
        currentTarget = newTarget;
        if (newTarget == null || newCharacterOrderInfo is not { } order) return;

        if (order.useEventToSendTarget) order.eventToSendTarget.Call(newTarget);
        if (order is { sendTargetOnSimpleAIAction: true, useSimpleAIAction: true }) order.mainSimpleAIAction?.setCustomTarget(newTarget);
    }

    public void stopOrderAction()
    {
        // The rest of Work no longer runs, so the flag must be cleared here, and
        // eventOnOrderActionComplete isn't raised.
        StopRoutine(ref working);
        orderInProcess = false;
    }

    IEnumerator<Wait> Work(float seconds)
    {
        orderInProcess = true;
        yield return Wait.Seconds(seconds);
        // Listeners still find orderInProcess true, as it falls only after the event.
        newCharacterOrderInfo.eventOnOrderActionComplete.Call();
        orderInProcess = false;
    }

    public class characterOrderInfo
    {
        public string Name = "";
        public bool orderEnabled = true;
        public bool useEventOnOrderReceived;
        public EventList eventOnOrderReceived = new();
        /// <summary>Takes so many seconds.</summary>
        public bool useOrderActionDuration;
        public float orderActionDuration;
        public EventList eventOnOrderActionComplete = new();
        public bool useEventToSendTarget;
        public EventList<Transform> eventToSendTarget = new();
        public bool useSimpleAIAction;
        public simpleAIAction mainSimpleAIAction;
        public bool sendTargetOnSimpleAIAction;
    }
}
