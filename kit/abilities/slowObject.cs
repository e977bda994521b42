namespace Qorvel;

/// <summary>Somebody or something that can be slowed down for a while: it says who is told, and how that is seen.</summary>
public class slowObject : characterStateAffectedInfo
{
    /// <summary>Instead of what others ask for.</summary>
    public bool useCustomSlowSpeed;
    public float customSlowSpeed;
    /// <summary>Whose parts are told and tinted; itself, when empty.</summary>
    public SceneObject objectToCallFunction;
    public bool useSlowObjectColor = true;
    public Color customSlowObjectsColor;
    /// <summary>These and all below them keep their colour.</summary>
    public bool useMeshesToIgnore;
    public List<Transform> meshesToIgnore = [];
    public EventList eventOnReducedSpeed = new(), eventOnRegularSpeed = new();

    public override void activateStateAffected(float stateDuration, float stateAmount) =>
        Slow(useSlowObjectColor, customSlowObjectsColor, stateAmount, stateDuration);

    /// <summary>Slows it down, or goes on from now if it is slow already.</summary>
    internal void Slow(bool isTinted, Color color, float pace, float seconds)
    {
        var told = getObjectToCallFunction();
        (told.Get<slowObjectsColor>() ?? told.Add<slowObjectsColor>()).startSlowObject(isTinted, color, pace, seconds, this);
    }

    public SceneObject getObjectToCallFunction() => objectToCallFunction == null ? SceneObject : objectToCallFunction;
    public bool isUseCustomSlowSpeedEnabled() => useCustomSlowSpeed;
    public float getCustomSlowSpeed() => customSlowSpeed;
    public bool useMeshesToIgnoreEnabled() => useMeshesToIgnore;
    public bool checkChildsObjectsToIgnore(Transform part) => meshesToIgnore.Exists(ignored => ignored != null && part.IsBelow(ignored));
    public void checkEventOnReducedSpeed() => eventOnReducedSpeed.Call();
    public void checkEventOnRegularSpeed() => eventOnRegularSpeed.Call();
}
