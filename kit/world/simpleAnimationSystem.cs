/*
 * Runs one clip as a small state machine that OnFrame drives. The play methods only set flags,
 * speed and time and call the start event; the next OnFrame in which the clip isn't playing starts
 * it, and a later one that finds it stopped clears the flags and calls the end event.
 * playAnimation means wanted, playingAnimation means started, and playingAnimationForward keeps
 * the direction that picks the end event.
 */
namespace Qorvel;

/// <summary>Plays one movement of its object forward and backward.</summary>
public class simpleAnimationSystem : Behaviour
{
    public string animationName = "";
    public float forwardSpeed = 1, backwardSpeed = 1;
    public bool resetAnimationOnEnable, resetAnimationOnDisable;
    /// <summary>Its own, when empty.</summary>
    public ClipPlayer mainAnimation;

    public bool useEventOnPlayAnimationForward, useEventOnEndOfAnimationForward, useEventOnPlayAnimationBackward, useEventOnEndOfAnimationBackward;
    public EventList eventOnPlayAnimationForward = new(), eventOnEndOfAnimationForward = new(), eventOnPlayAnimationBackward = new(),
        eventOnEndOfAnimationBackward = new();

    /// <summary>Somebody wants it to play, and it does.</summary>
    [RunTime] public bool playAnimation, playingAnimation;
    [RunTime] public bool playingAnimationForward;

    /// <summary>
    /// Looked up by name at each use, so a changed animationName counts at once; without a player
    /// it is null.
    /// </summary>
    ClipRun run => player?[animationName];

    ClipPlayer player
    {
        get
        {
            if (mainAnimation == null) mainAnimation = Get<ClipPlayer>();
            // Gives a plain null when the comparison finds none, so that ?. at the callers stops
            // there.
            return mainAnimation == null ? null : mainAnimation;
        }
    }

    protected override void OnEnable()
    {
        if (resetAnimationOnEnable) player?.Rewind();
    }

    protected override void OnDisable()
    {
        if (resetAnimationOnDisable) player?.Rewind();
    }

    protected override void OnFrame()
    {
        if (!playAnimation || run == null || player.IsPlaying(animationName)) return;

        if (!playingAnimation)
        {
            player.CrossFade(animationName);
            playingAnimation = true;
            return;
        }
        // The direction is read and the flags are cleared before the event, so a listener may ask
        // for the next run without losing it.
        bool wasForward = playingAnimationForward;
        playAnimation = playingAnimation = playingAnimationForward = false;
        if (wasForward) Call(useEventOnEndOfAnimationForward, eventOnEndOfAnimationForward);
        else Call(useEventOnEndOfAnimationBackward, eventOnEndOfAnimationBackward);
    }

    public void playForwardAnimation()
    {
        if (run is not { } clip) return;

        playAnimation = playingAnimationForward = true;
        clip.Speed = forwardSpeed;
        Call(useEventOnPlayAnimationForward, eventOnPlayAnimationForward);
    }

    /// <summary>From its end or, while it plays, from where it is.</summary>
    public void playBackwardAnimation()
    {
        if (run is not { } clip) return;

        // Backward needs time left to run down: a clip of 2 seconds starts at 2.
        if (!playingAnimation) clip.Time = clip.Length;
        (playAnimation, playingAnimationForward) = (true, false);
        clip.Speed = -backwardSpeed;
        Call(useEventOnPlayAnimationBackward, eventOnPlayAnimationBackward);
    }

    public void playForwardNewAnimation(string newName)
    {
        animationName = newName;
        playForwardAnimation();
    }

    public void playBackwardNewAnimation(string newName)
    {
        animationName = newName;
        playBackwardAnimation();
    }

    public void playAnimationForwardIfAlreadyInProcess()
    {
        if (playingAnimation) playForwardAnimation();
    }

    public void playAnimationBackwardIfAlreadyInProcess()
    {
        if (playingAnimation) playBackwardAnimation();
    }

    public void rewindAnimation()
    {
        // With the flag down, playBackwardAnimation jumps to the clip's end even in the middle of
        // a run.
        playingAnimation = false;
        playBackwardAnimation();
    }

    static void Call(bool used, EventList events)
    {
        if (used) events.Call();
    }
}
