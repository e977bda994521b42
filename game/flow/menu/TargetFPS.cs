/// <summary>How many frames a second the scene wants.</summary>
public class TargetFPS : Behaviour
{
    public int targetFPS = 60;

    protected override void OnStart() => GameLoop.FrameRateLimit = targetFPS;
}
