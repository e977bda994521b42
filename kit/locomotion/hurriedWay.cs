namespace Qorvel;

/// <summary>A way to move on which one can hurry: up a rope, over a beam, along a rail.</summary>
public abstract class hurriedWay : externalControllerBehavior
{
    public bool turboEnabled;
    public bool useEventUseTurbo;
    public EventList eventOnStarTurbo = new(), eventOnEndTurbo = new();

    [RunTime] public bool turboActive, canUseTurboPausedState;

    public virtual void enableOrDisableTurbo(bool state)
    {
        if (state == turboActive || state && canUseTurboPausedState) return;

        turboActive = state;
        if (useEventUseTurbo) (state ? eventOnStarTurbo : eventOnEndTurbo).Call();
    }

    public void inputChangeTurboState(bool state)
    {
        if (behaviorCurrentlyActive && turboEnabled) enableOrDisableTurbo(state);
    }

    public void setCanUseTurboPausedState(bool state)
    {
        if (!state && turboActive) enableOrDisableTurbo(false);
        canUseTurboPausedState = state;
    }
}
