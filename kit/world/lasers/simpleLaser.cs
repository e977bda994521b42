namespace Qorvel;

/// <summary>A beam that goes to where somebody looks, as long as nothing is in its way. It can hurt, call things, and leave a dot.</summary>
public class simpleLaser : laser
{
    public bool laserEnabled = true;
    /// <summary>How fast the emitter follows the view.</summary>
    public float laserRotationSpeed = 20;
    /// <summary>Straight ahead of the emitter, even before that has turned.</summary>
    public bool useForwardDirection;
    /// <summary>Else it reaches so many metres.</summary>
    public bool useInfiniteRaycastDistance = true;
    public float raycastDistance = 400;
    /// <summary>What looks and beams can meet.</summary>
    public int layer;
    /// <summary>It goes where the camera looks.</summary>
    public bool laserCanBeUsed;
    public Transform mainCameraTransform;

    /// <summary>These it neither hurts nor calls.</summary>
    public bool useObjectsToIgnoreList;
    public List<SceneObject> objectsToIgnoreList = [];
    public bool applyDamageActive;
    public float damageAmount;
    /// <summary>Seconds between two times.</summary>
    public float applyDamageRate;
    public bool ignoreShield, damageCanBeBlocked = true;
    public int damageTypeID = -1;

    /// <summary>Called whenever the beam touches something else.</summary>
    public bool sendMessageOnContact;
    public EventList contactFunctions = new();
    /// <summary>Called on what it reaches.</summary>
    public bool useRemoteEventOnObjectsFound;
    public List<string> remoteEventNameList = [];

    /// <summary>Shifts the end of the beam, along what is up there.</summary>
    public Vector3 hitPointOffset;
    public Transform offsetReference;
    public bool useLaserDot;
    public SceneObject laserDot;
    /// <summary>The dot is a mark on the player's screen instead.</summary>
    public bool useLaserDotIconOnScreen;
    public laserDotOnScreenSystem mainLaserDotOnScreenSystem;

    /// <summary>The beam reaches what the player looks at.</summary>
    [RunTime] public bool sameObjectFound;
    [RunTime] public bool hittingSurface, laserDotActive;
    [RunTime] public SceneObject lastObjectDetected;
    [RunTime] public Vector3 hitPointPosition;

    SceneObject lastReached;
    float lastTimeDamageApplied = float.NegativeInfinity;

    float Reach => useInfiniteRaycastDistance ? float.PositiveInfinity : raycastDistance;

    // whatever was shown of it went with it
    protected override void OnEnable() => ShowBeam();
    protected override void OnDisable() => ShowDot(false);

    // whoever has it has moved by then
    protected override void OnAfterFrame()
    {
        if (!laserEnabled) return;

        Shine();
        animateLaser();
    }

    public virtual void setLaserEnabledState(bool state)
    {
        laserEnabled = state;
        ShowBeam();
        Transform.LocalRotation = Quaternion.Identity;
        lastTimeDamageApplied = float.NegativeInfinity;
        if (!state) ShowDot(false);
    }

    protected void Shine()
    {
        var from = Transform.Position;
        laserCanBeUsed &= mainCameraTransform != null;
        var direction = Aim(from);
        if (useForwardDirection) direction = Transform.Forward;
        bool meets = Physics.Ray(from, direction, out var hit, Reach, layer);
        if (meets) Meet(hit);

        hittingSurface = meets && sameObjectFound;
        if (hittingSurface)
        {
            hitPointPosition = hit.Point + (offsetReference == null ? Vector3.Zero : offsetReference.Up * hitPointOffset);
            laserDistance = hit.Distance;
            MarkEnd(hitPointPosition, hit.Normal);
        }
        else
        {
            laserDistance = laserDevice.Farthest;
            ShowDot(false);
        }
        if (lRenderer == null) return;

        var eyes = laserCanBeUsed ? mainCameraTransform : Transform;
        lRenderer.PointCount = 2;
        (lRenderer.Points[0], lRenderer.Points[1]) = (from, hittingSurface ? hitPointPosition : eyes.Position + eyes.Forward * laserDevice.Farthest);
    }

    /// <summary>Turns the emitter to what the player looks at, or back, if something hides that from it.</summary>
    Vector3 Aim(Vector3 from)
    {
        if (!laserCanBeUsed)
        {
            sameObjectFound = false;
            TurnTo(Transform.Parent == null ? Quaternion.Identity : Transform.Parent.Rotation);
            return Transform.Forward;
        }

        var eyes = mainCameraTransform;
        bool sees = Physics.Ray(eyes.Position, eyes.Forward, out var seen, Reach, layer);
        var way = (sees ? seen.Point : eyes.Position + eyes.Forward * laserDevice.Farthest) - from;
        bool reaches = Physics.Ray(from, way, out var reached, Reach, layer);
        var found = reaches ? reached.SceneObject : null;
        sameObjectFound = (sees ? seen.SceneObject : null) == found;
        if (found != lastReached) Call(lastReached = found);
        TurnTo(sameObjectFound || Transform.Parent == null ? Quaternion.Look(way) : Transform.Parent.Rotation);
        return way.Normalized;
    }

    void TurnTo(Quaternion turn) => Transform.Rotation = Quaternion.Blend(Transform.Rotation, turn, Time.FrameTime * laserRotationSpeed);

    bool IsIgnored(SceneObject met) => useObjectsToIgnoreList && objectsToIgnoreList.Contains(met);

    void Meet(Hit hit)
    {
        if (hit.SceneObject != lastObjectDetected)
        {
            lastObjectDetected = hit.SceneObject;
            if (sendMessageOnContact) TellContact();
        }
        // nobody is hurt while the game stands still
        if (!applyDamageActive || Time.FrameTime <= 0 || Time.Now <= lastTimeDamageApplied + applyDamageRate) return;

        lastTimeDamageApplied = Time.Now;
        if (!IsIgnored(hit.SceneObject))
            applyDamage.Hurt(hit.SceneObject, new(damageAmount, -Transform.Forward, hit.Point, SceneObject, SceneObject)
            {
                IsConstant = true, IgnoresShield = ignoreShield, CanBeBlocked = damageCanBeBlocked, Type = damageTypeID,
            });
    }

    protected virtual void TellContact() => contactFunctions.Call();

    void Call(SceneObject found)
    {
        if (!useRemoteEventOnObjectsFound || found == null || IsIgnored(found) || found.Get<remoteEventSystem>() is not { } events) return;

        foreach (string name in remoteEventNameList) events.callRemoteEvent(name);
    }

    void ShowBeam()
    {
        if (lRenderer != null) lRenderer.Enabled = laserEnabled;
    }

    void MarkEnd(Vector3 place, Vector3 normal)
    {
        if (!useLaserDot) return;

        ShowDot(true);
        if (useLaserDotIconOnScreen) mainLaserDotOnScreenSystem?.updateLaserDotPosition(place);
        else if (laserDot != null)
        {
            const float above = .01f;
            HangDot();
            laserDot.Transform.SetPose(place + normal * above, Quaternion.Look(normal, Transform.Up));
        }
    }

    /// <summary>Before the dot is put where the beam ends.</summary>
    protected virtual void HangDot() { }

    protected void ShowDot(bool state)
    {
        if (laserDotActive == state) return;

        laserDotActive = state;
        if (useLaserDotIconOnScreen) mainLaserDotOnScreenSystem?.setLasetDotIconActiveState(state);
        else laserDot?.Active = state;
    }
}
