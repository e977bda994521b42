namespace Qorvel;

/// <summary>A thing in the world that a character can pick up.</summary>
public class pickUpObject : Behaviour
{
    public int amount;
    public bool ignoreExamineObjectBeforeStoreEnabled;

    public void setCurrentUser(SceneObject newUser) { }
    public void getComponents() { }
    public void checkTriggerInfoByGameObject(SceneObject objectToCheck) { }
}
