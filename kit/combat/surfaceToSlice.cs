namespace Qorvel;

/// <summary>A surface that can be cut.</summary>
public class surfaceToSlice : Behaviour
{
    public bool objectIsCharacter;

    public void setMainSimpleSliceSystem(SceneObject newObject) { }
}
