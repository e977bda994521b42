namespace Qorvel;

/// <summary>Shakes one part of a body.</summary>
public class shakeCharacterBodyPartSystem : Behaviour
{
    public bool shakeAnimationEnabled = true;
    /// <summary>How often, and how far in degrees, about each axis.</summary>
    public Vector3 shakeRotationSpeed, shakeRotationAmount;
    /// <summary>Seconds until it calms down, how fast it does, and when it is over.</summary>
    public float waitTimeToResetShake, resetShakeSpeed, currentDuration;
    public Animator animator;

    Transform shaken;
    float startedAt;
    Vector3 angles;

    protected override void OnAfterFrame()
    {
        if (shaken == null) return;

        float since = Time.Now - startedAt;
        if (since > currentDuration)
        {
            shaken = null;
            return;
        }
        var phase = shakeRotationSpeed * Time.Now;
        angles = since <= waitTimeToResetShake ? shakeRotationAmount * new Vector3(MathF.Sin(phase.X), MathF.Sin(phase.Y), MathF.Cos(phase.Z))
            : Vector3.Lerp(angles, default, Maths.Approach(resetShakeSpeed, Time.FrameTime));
        shaken.Rotation = Quaternion.Euler(angles) * shaken.Rotation;
    }

    /// <param name="bodyPartName">What the bone's object is called.</param>
    public void activatShakeAnimationXSeconds(string bodyPartName)
    {
        animator ??= GetBelow<Animator>();
        if (!shakeAnimationEnabled || animator?.GetBone(bodyPartName) is not { } bone) return;

        shaken = bone;
        startedAt = Time.Now;
        angles = default;
    }

    public void setShakePartDuration(float newValue) => currentDuration = newValue;
}
