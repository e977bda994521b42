namespace Qorvel;

/// <summary>How something shakes a camera. Amounts in metres and degrees, speeds in radians a second, smoothness in shares a second.</summary>
public class externalShakeInfo
{
    /// <summary>Only first person is moved; all views are turned.</summary>
    public Vector3 shakePosition, shakePositionSpeed;
    public float shakePositionSmooth;
    public Vector3 shakeRotation, shakeRotationSpeed;
    public float shakeRotationSmooth;
    public float shakeDuration;

    /// <summary>Fades out, the faster the higher its speed.</summary>
    public bool decreaseShakeInTime;
    public float decreaseShakeSpeed;
    public bool useDelayBeforeStartDecrease;
    public float delayBeforeStartDecrease;

    public bool repeatShake;
    /// <summary>After the first time.</summary>
    public int numberOfRepeats;
    public float delayBetweenRepeats;
    /// <summary>Added to the duration.</summary>
    public float externalShakeDelay;
    public bool useUnscaledTime;

    /// <summary>A smaller shake is a slower one, too.</summary>
    internal externalShakeInfo Times(float strength)
    {
        var copy = (externalShakeInfo)MemberwiseClone();
        copy.shakePosition *= strength;
        copy.shakePositionSpeed *= strength;
        copy.shakeRotation *= strength;
        copy.shakeRotationSpeed *= strength;
        return copy;
    }
}

/// <summary>A shake that is asked for by its name.</summary>
public class externalShakeInfoListElement
{
    public string name = "";
    /// <summary>First person uses the values of third person.</summary>
    public bool sameValueBothViews;
    public bool useDamageShakeInThirdPerson;
    public externalShakeInfo thirdPersonDamageShake = new();
    public bool useDamageShakeInFirstPerson;
    public externalShakeInfo firstPersonDamageShake = new();
}
