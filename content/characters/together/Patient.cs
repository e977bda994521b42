namespace HollowHunt;

/// <summary>Somebody who sits on the ground and can't get up alone, until a hand is given to him. After a while his knees give in again.</summary>
public class Patient : Behaviour
{
    /// <summary>Seconds on his feet.</summary>
    const float Stands = 14;

    public bool Sits => actions.currentCustomActionName == Clips.SitHurt.Name && actions.isActionActive();

    playerActionSystem actions;
    sharedActionSystem shared;
    float until;

    public static void Give(SceneObject character)
    {
        var sits = Actions.Add(character, Clips.SitHurt.Name, 1);
        (sits.resumePlayerAfterAction, sits.stayInState) = (false, true);
        character.Add(new Patient());
    }

    protected override void OnStart() => (actions, shared) = (Get<playerActionSystem>(), Get<sharedActionSystem>());

    protected override void OnFrame()
    {
        if (shared is { sharedActionActive: true }) until = Time.Now + Stands;
        else if (!Sits && Time.Now > until && !applyDamage.checkIfDead(SceneObject)) actions.activateCustomAction(Clips.SitHurt.Name);
    }
}
