namespace Qorvel;

/// <summary>Tells which bodies come into its trigger, and which leave it.</summary>
public class Gatekeeper : Threshold
{
    public EventList<SceneObject> eventOnEntered = new(), eventOnLeft = new();

    protected override SceneObject WhoseIs(Collider part) => part.IsTrigger ? null : part.Body?.SceneObject;
    protected override void OnCome(SceneObject who) => eventOnEntered.Call(who);

    protected override void OnLeave(SceneObject who)
    {
        if (who != null) eventOnLeft.Call(who);
    }
}
