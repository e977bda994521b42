namespace Qorvel;

/// <summary>A laser on a weapon: its beam goes to where the player looks, as long as nothing is in its way, and leaves a dot there.</summary>
public class laserAttachment : laser
{
    /// <summary>What looks and beams can meet.</summary>
    public int layer;
    public bool laserEnabled = true;
    /// <summary>How fast the emitter follows the view.</summary>
    public float laserRotationSpeed = 20;
    /// <summary>While the weapon kicks, too.</summary>
    public bool alwaysLookInCameraDirection;

    public bool useLaserDot;
    public SceneObject laserDot;
    /// <summary>The dot is a mark on the player's screen instead.</summary>
    public bool useLaserDotIconOnScreen;
    public laserDotOnScreenSystem mainLaserDotOnScreenSystem;

    /// <summary>Called whenever the beam touches something else.</summary>
    public bool sendMessageOnContact;
    public EventList contantFunctions = new();

    /// <summary>Shifts the end of the beam, along what is up there.</summary>
    public Vector3 hitPointOffset;
    public Transform offsetReference;

    public playerWeaponsManager weaponsManager;
    public playerWeaponSystem weaponManager;
    public IKWeaponSystem IkWeaponManager;

    /// <summary>The beam reaches what the player looks at.</summary>
    [RunTime] public bool sameObjectFound;
    [RunTime] public bool hittingSurface, laserCanBeUsed, laserDotActive;
    [RunTime] public SceneObject lastObjectDetected;
    [RunTime] public Vector3 hitPointPosition;

    const float Farthest = 1000;

    /// <summary>For which view the dot was put where it is.</summary>
    bool? dotInFirstPerson;

    Transform eyes => weaponsManager?.getMainCameraTransform();

    protected override void OnEnable()
    {
        // whatever was shown of it went with the weapon
        if (lRenderer != null) lRenderer.Enabled = laserEnabled;
    }

    protected override void OnDisable() => ShowDot(false);

    public void setLaserEnabledState(bool state)
    {
        laserEnabled = state;
        if (weaponsManager == null && weaponManager != null) weaponsManager = weaponManager.weaponsManager;
        if (lRenderer != null) lRenderer.Enabled = state;
        Transform.LocalRotation = Quaternion.Identity;
        dotInFirstPerson = null;
        if (!state) ShowDot(false);
    }

    // the weapon has moved by then
    protected override void OnAfterFrame()
    {
        if (!laserEnabled) return;

        var from = Transform.Position;
        laserCanBeUsed = eyes != null && PointsAhead();
        var direction = Aim(from);
        if (weaponsManager is { useForwardDirectionOnLaserAttachments: true }) direction = Transform.Forward;
        bool meets = Physics.Ray(from, direction, out var hit, float.PositiveInfinity, layer);
        if (meets && hit.SceneObject != lastObjectDetected)
        {
            lastObjectDetected = hit.SceneObject;
            if (sendMessageOnContact) contantFunctions.Call();
        }

        hittingSurface = meets && sameObjectFound;
        if (hittingSurface)
        {
            hitPointPosition = hit.Point + (offsetReference == null ? Vector3.Zero : offsetReference.Up * hitPointOffset);
            laserDistance = hit.Distance;
            MarkEnd(hitPointPosition, hit.Normal);
        }
        else
        {
            laserDistance = Farthest;
            ShowDot(false);
        }
        if (lRenderer != null)
            lRenderer.Points = [from,
                hittingSurface ? hitPointPosition : laserCanBeUsed ? eyes.Position + eyes.Forward * Farthest : from + Transform.Forward * Farthest];
    }

    bool PointsAhead() =>
        weaponManager != null && (weaponManager.aimingInThirdPerson || weaponManager.carryingWeaponInFirstPerson) && !weaponsManager.editingWeaponAttachments
        && (IkWeaponManager == null || IkWeaponManager is { moving: false, surfaceDetected: false, weaponInRunPosition: false, meleeAtacking: false }
            && (alwaysLookInCameraDirection || !IkWeaponManager.weaponOnRecoil));

    /// <summary>Turns the emitter to what the player looks at, or back, if something hides that from it.</summary>
    Vector3 Aim(Vector3 from)
    {
        if (!laserCanBeUsed)
        {
            sameObjectFound = false;
            TurnTo(Transform.Parent == null ? Quaternion.Identity : Transform.Parent.Rotation);
            return Transform.Forward;
        }

        bool sees = Physics.Ray(eyes.Position, eyes.Forward, out var seen, float.PositiveInfinity, layer);
        var way = (sees ? seen.Point : eyes.Position + eyes.Forward * Farthest) - from;
        bool reaches = Physics.Ray(from, way, out var reached, float.PositiveInfinity, layer);
        sameObjectFound = (sees ? seen.SceneObject : null) == (reaches ? reached.SceneObject : null);
        TurnTo(sameObjectFound || Transform.Parent == null ? Quaternion.Look(way) : Transform.Parent.Rotation);
        return way.Normalized;
    }

    void TurnTo(Quaternion turn) => Transform.Rotation = Quaternion.Blend(Transform.Rotation, turn, Time.FrameTime * laserRotationSpeed);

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

    // each view has a camera of its own for what belongs to a weapon
    void HangDot()
    {
        bool inFirstPerson = weaponManager is { carryingWeaponInFirstPerson: true };
        if (dotInFirstPerson == inFirstPerson) return;

        dotInFirstPerson = inFirstPerson;
        laserDot.Transform.SetParent(inFirstPerson ? Transform.Parent : weaponsManager?.temporalParentForWeapons);
        weaponsManager?.setWeaponPartLayerFromCameraView(laserDot, inFirstPerson);
    }

    void ShowDot(bool state)
    {
        if (laserDotActive == state) return;

        laserDotActive = state;
        if (useLaserDotIconOnScreen) mainLaserDotOnScreenSystem?.setLasetDotIconActiveState(state);
        else laserDot?.Active = state;
    }
}
