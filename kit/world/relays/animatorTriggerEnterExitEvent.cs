namespace Qorvel;

/// <summary>Sends the animated object one message when a state begins and another when it ends.</summary>
public sealed class animatorTriggerEnterExitEvent : StateHook
{
    public bool eventEnabled = true, eventEnterEnabled = true, eventExitEnabled = true;
    public string enterEventMessage = "", enterEventMessageParameter = "";
    public string exitEventMessage = "", exitEventMessageParameter = "";

    public override void OnEnter(Animator animator, int layer)
    {
        if (eventEnabled && eventEnterEnabled) animator.SceneObject.Send(enterEventMessage, enterEventMessageParameter);
    }

    public override void OnExit(Animator animator, int layer)
    {
        if (eventEnabled && eventExitEnabled) animator.SceneObject.Send(exitEventMessage, exitEventMessageParameter);
    }
}
