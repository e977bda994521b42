namespace Qorvel;

/// <summary>Is on or off, and says so once at each turn.</summary>
public class simpleThrowFireWaveAbility : Behaviour
{
    public bool currentState;
    public EventList eventOnActivateState = new(), eventOnDeactivateState = new();

    public void toggleCurrentState() => setCurrentState(!currentState);

    public void setCurrentState(bool state)
    {
        if (state == currentState) return;

        currentState = state;
        (state ? eventOnActivateState : eventOnDeactivateState).Call();
    }
}
