namespace Qorvel;

/// <remarks>Where it sits while its bearer walks, runs, crouches, jumps or stands before a wall.</remarks>
public partial class IKWeaponSystem
{
    /// <summary>What may be right before the muzzle, and what a blow with it hits.</summary>
    public int layer;
    /// <summary>Seconds after a shot in which it neither gives way to walls nor is carried as for running.</summary>
    public float timeToCheckSurfaceCollision = 0.4f, timeToCheckRunPosition = 0.4f;

    [RunTime] public bool surfaceDetected, weaponInRunPosition, crouchingActive;
    [RunTime] public bool jumpingOnProcess, playerOnJumpStart, playerOnJumpEnd;
    [RunTime] public bool playerRunning;
    [RunTime] public bool cursorHidden;

    /// <summary>Keeps it in place from now on, until it has been out of use for a while.</summary>
    public void activateWeaponUpdate() { }
    public void stopActivateWeaponUpdate() { }
    public bool isWeaponUpdateActive() => false;

    public bool weaponCanFire() => true;
    public bool weaponCanAim() => true;

    public bool weaponUseJumpPositions() => fullBodyAwarenessActive ||
        (isPlayerCameraFirstPersonActive() ? firstPersonWeaponInfo : thirdPersonWeaponInfo).useJumpPositions;

    public bool isUseReticleEnabled() => weaponSystemManager != null && (seenFromWithin
        ? weaponSystemManager.weaponSettings.useReticleFirstPerson
        : weaponSystemManager.weaponSettings.useReticleThirdPerson);

    public bool isUseReticleOnAimingEnabled() => weaponSystemManager != null && (seenFromWithin
        ? weaponSystemManager.weaponSettings.useAimReticleFirstPerson
        : weaponSystemManager.weaponSettings.useAimReticleThirdPerson);

    bool seenFromWithin => fullBodyAwarenessActive || isPlayerCameraFirstPersonActive();
}
