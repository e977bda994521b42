namespace Qorvel;

/// <summary>Shows an object or puts it away.</summary>
public class setGameObjectActiveState : Behaviour
{
    public SceneObject objectToActive;
    public bool setInitialState, initialState;

    protected override void OnStart()
    {
        objectToActive ??= SceneObject;
        if (setInitialState) setActiveState(initialState);
    }

    public void setActiveState(bool state) => objectToActive.Active = state;
    public void changeActiveState() => setActiveState(!objectToActive.Active);
}
