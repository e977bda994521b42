/// <summary>Shakes the camera that it sits on.</summary>
public class ShakePosition : Behaviour
{
    public float duration = 1;
    public float strength = 3;
    /// <summary>Shakes a second.</summary>
    public int vibrato = 100;

    [RunTime] public bool isShaking;

    Vector3 originalPosition;

    protected override void OnCreate() => originalPosition = Transform.LocalPosition;

    public void Shake()
    {
        if (isShaking) return;

        isShaking = true;
        Transform.ShakePosition(duration, new(strength), vibrato).Then(() =>
        {
            Transform.LocalPosition = originalPosition;
            isShaking = false;
        });
    }
}
