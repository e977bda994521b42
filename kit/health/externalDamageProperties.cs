namespace Qorvel;

/// <summary>Remembers who sent a thing flying, and so has done what it hits.</summary>
public class externalDamageProperties : Behaviour
{
    public EventList<SceneObject> eventToSetDamageOwner = new();

    [RunTime] public SceneObject currentDamageOwner;

    public void setDamageOwner(SceneObject newOwner)
    {
        currentDamageOwner = newOwner;
        eventToSetDamageOwner.Call(newOwner);
    }
}
