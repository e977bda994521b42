namespace Qorvel;

/// <summary>Spins its object for as long as it is told to.</summary>
public class rotateObjects : Behaviour
{
    /// <summary>How much of the speed goes round each of the object's own axes.</summary>
    public Vector3 direccion;
    /// <summary>Degrees a second.</summary>
    public float speed = 1;
    public bool rotationEnabled = true;
    /// <summary>Seconds that it takes to stand upright again.</summary>
    public float resetRotationSpeed = 5;
    public Transform mainTransform;

    Tween resetting;

    protected override void OnStart() => mainTransform ??= Transform;

    protected override void OnPhysicsStep()
    {
        if (rotationEnabled) mainTransform.LocalRotation *= Quaternion.Euler(direccion * (speed * Time.FrameTime));
    }

    public void enableOrDisableRotation() => rotationEnabled = !rotationEnabled;
    public void enableRotation() => setRotationEnabledState(true);
    public void disableRotation() => setRotationEnabledState(false);

    public void setRotationEnabledState(bool state)
    {
        stopRotation();
        rotationEnabled = state;
    }

    public void stopRotation() => resetting?.Stop();

    public void resetRotation()
    {
        stopRotation();
        var from = Transform.LocalRotation;
        resetting = Tween.Run(this, resetRotationSpeed, share => Transform.LocalRotation = Quaternion.Slerp(from, Quaternion.Identity, share));
    }

    public void increaseRotationSpeedTenPercentage() => speed *= 1.1f;
    public void setNewRotationSpeed(float newValue) => speed = newValue;
    public void setRandomDirectionToCurrent() => direccion *= Chance.Share < .5f ? 1 : -1;
    public void setEnabledState(bool state) => Enabled = state;
}
