namespace Qorvel;

/// <summary>Marks a part of a thing: who takes it, takes the whole.</summary>
public class grabObjectParent : Behaviour
{
    public SceneObject objectToGrab;

    public SceneObject getObjectToGrab() => objectToGrab;
}
