namespace Qorvel;

/// <summary>Plays the actions that a character is told to do: an animation with its place, its steps and its events.</summary>
public class playerActionSystem : Behaviour
{
    public bool actionActive;
    public string currentActionName;
    public string currentActionCategoryActive;
    public int currentCustomActionCategoryID;

    public void activateCustomAction(string actionName) { }
    public void stopCustomAction(string actionName) { }
    public void stopAllActions() { }
    /// <summary>Takes what an action's animation covers.</summary>
    public void updateOnAnimatorMove() { }
    public bool isSharedActionActive() => false;
}
