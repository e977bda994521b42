/// <summary>Breathes: a little larger, a little smaller.</summary>
public class EffectBubble : Behaviour
{
    public float scale;
    public float minScale = .95f, maxScale = 1;
    public float speed = .05f;

    bool isBigger;

    protected override void OnEnable() => scale = Transform.LocalScale.X;

    protected override void OnFrame()
    {
        scale += (isBigger ? speed : -speed) * Time.FrameTime;
        if (isBigger && scale > maxScale) isBigger = false;
        else if (scale < minScale) isBigger = true;
        Transform.LocalScale = new(scale, scale, 0);
    }
}
