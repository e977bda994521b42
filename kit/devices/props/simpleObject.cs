/*
 * Whenever the clip has stopped while the machine works, OnFrame reverses its speed and plays it
 * again. Switching off only prevents the next run, and a clip under way plays out.
 */
namespace Qorvel;

/// <summary>A machine that plays its clip forwards and backwards by turns.</summary>
public class simpleObject : Behaviour
{
    public string animationName = "piston";
    public bool working;
    public ClipPlayer mainAnimation;

    protected override void OnStart() => mainAnimation ??= Get<ClipPlayer>();

    protected override void OnFrame()
    {
        if (!working || mainAnimation?[animationName] is not { } clip || mainAnimation.IsPlaying(animationName)) return;

        clip.Speed = -clip.Speed;
        // Backwards it must start from the end, for at time 0 nothing would be left to play.
        if (clip.Speed < 0) clip.Time = clip.Length;
        mainAnimation.Play(animationName);
    }

    public void activate() => working = true;
    public void changeState() => working = !working;
}
