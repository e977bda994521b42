namespace Qorvel;

/// <summary>A room without gravity, or with one of its own.</summary>
public class zeroGravityRoomSystem : Behaviour
{
    public void setObjectInsideState(SceneObject newObject) { }
    public void removeObjectFromRoom(SceneObject newObject) { }
}
