namespace Qorvel;

/// <summary>Splits the screen between two players when they are far apart.</summary>
public class dynamicSplitScreenSystem : Behaviour
{
    public void setDynamicSplitScreenActiveState(bool state, SceneObject newPlayer1, SceneObject newPlayer2, bool creatingCharactersOnEditor) { }
    public void setDynamicSplitScreenActiveState(bool state) { }
}
