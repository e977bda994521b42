namespace Qorvel;

/// <summary>A thing in the world that a character can use.</summary>
public class electronicDevice : Behaviour
{
    [RunTime] public SceneObject currentPlayer;

    public void setPlayerManually(SceneObject player) { }
}
