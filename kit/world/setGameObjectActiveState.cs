namespace Qorvel;

/// <summary>Shows an object or puts it away.</summary>
public class setGameObjectActiveState : Behaviour
{
    public SceneObject objectToActive;
    public bool setInitialState, initialState;

    protected override void OnStart()
    {
        if (setInitialState) setActiveState(initialState);
    }

    public void setActiveState(bool state) => Switched.Active = state;
    public void changeActiveState() => setActiveState(!Switched.Active);

    // one that was never on hasn't started
    SceneObject Switched => objectToActive == null ? SceneObject : objectToActive;
}
