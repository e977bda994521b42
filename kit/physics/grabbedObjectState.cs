namespace Qorvel;

/// <summary>Marks a thing that someone holds.</summary>
public class grabbedObjectState : Behaviour
{
    public SceneObject currentHolder;
}
