namespace Mirthwell;

/// <summary>Lets a button open a scene.</summary>
public class ChangeScene : Behaviour
{
    public void ChangeToScene(string sceneName) => Utils.ChangeScene(sceneName);
}
