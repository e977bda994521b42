namespace Qorvel;

/// <summary>A thing in the world that a character can pick up.</summary>
public class pickUpObject : Behaviour
{
    public void getComponents() { }
    public void checkTriggerInfoByGameObject(SceneObject objectToCheck) { }
}
