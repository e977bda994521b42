namespace Qorvel;

/// <summary>A button in the world that tells an object to act.</summary>
public class simpleActionButton : Behaviour
{
    public string functionName = "";
    public SceneObject objectToActive;

    public void activateDevice() => objectToActive?.Send(functionName);
}
