namespace Qorvel;

/// <summary>How the target shows that it is one, and who is told.</summary>
public partial class playerCamera
{
    public bool useLookTargetIcon;
    public SceneObject lookAtTargetIcon, lookAtTargetRegularIconGameObject, lookAtTargetIconWhenNotAiming;
    public bool useObjectToGrabFoundShader;
    public Shader objectToGrabFoundShader;
    public float shaderOutlineWidth;
    public Color shaderOutlineColor;

    public bool useEventsOnLockOn;
    public EventList eventOnLockOnStart = new(), eventOnLockOnEnd = new();
    /// <summary>Names of events that are called on the target.</summary>
    public bool useRemoteEventsOnLockOn;
    public List<string> remoteEventOnLockOnStart = [], remoteEventOnLockOnEnd = [];

    bool originalUseLookTargetIconValue;

    public void setUseLookTargetIconState(bool state) => useLookTargetIcon = state;
    public void setOriginalUseLookTargetIconValue() => useLookTargetIcon = originalUseLookTargetIconValue;

    public void checkEventOnLockedOnStart()
    {
        if (useEventsOnLockOn) eventOnLockOnStart.Call();
    }

    public void checkEventOnLockOnEnd()
    {
        if (useEventsOnLockOn) eventOnLockOnEnd.Call();
    }

    /// <summary>Draws a line around the target; null for nobody.</summary>
    public void checkTargetToLookShader(Transform target) { }
}
