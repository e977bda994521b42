/*
 * Hooks into an animation state and reports its beginning and end to the object that carries the
 * animator. OnEnter and OnExit check their own switch as well as the common one, then both go
 * through Tell, so the two moments send the same message or event.
 */
namespace Qorvel;

/// <summary>Tells the animated object when a state begins or ends, by a message or a named event.</summary>
public sealed class animatorTriggerEvent : StateHook
{
    public bool eventEnabled = true;
    public bool eventOnEnterEnabled = true, eventOnExitEnabled;
    public string eventMessage = "";
    public bool useMessageParameter = true;
    public string eventMessageParameter = "";
    public bool useRemoteAnimatorTriggerEventSystem;
    public string RemoteAnimatorTriggerEventName = "";

    public override void OnEnter(Animator animator, int layer)
    {
        if (eventEnabled && eventOnEnterEnabled) Tell(animator.SceneObject);
    }

    public override void OnExit(Animator animator, int layer)
    {
        if (eventEnabled && eventOnExitEnabled) Tell(animator.SceneObject);
    }

    void Tell(SceneObject animated)
    {
        // The named event replaces the message: if the object has no
        // remoteAnimatorEventTriggerSystem, nothing is sent.
        if (useRemoteAnimatorTriggerEventSystem) animated.Get<remoteAnimatorEventTriggerSystem>()?.callRemoteEvent(RemoteAnimatorTriggerEventName);
        else animated.Send(eventMessage, useMessageParameter ? eventMessageParameter : null);
    }
}
