namespace Mirthwell;

/// <summary>Gives way under the finger.</summary>
public class BounceOnClick : Behaviour
{
    Vector2 localScale;

    protected override void OnCreate()
    {
        localScale = new(Transform.LocalScale.X, Transform.LocalScale.Y);
        Get<Button>().Clicked.AddListener(Bounce);
    }

    void Bounce()
    {
        Transform.LocalScale = new(localScale, 0);
        EasyEffect.Bounce(SceneObject, .1f, .2f);
    }
}
