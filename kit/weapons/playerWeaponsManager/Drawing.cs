namespace Qorvel;

/// <remarks>Into the hands and away again.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>Without a way between holster and hands.</summary>
    public bool useQuickDrawWeapon;
    /// <summary>The same, whatever each weapon says.</summary>
    public bool forceWeaponToUseQuickDrawKeepWeaponActive;
    public bool ignoreUseDrawKeepWeaponAnimation;
    public bool useDrawKeepWeaponAnimationOnAllWeaponsOnFBA;

    public bool drawWeaponWhenResurrect;
    public bool drawKeepWeaponWhenModeChanged;
    public bool keepWeaponAfterDelayThirdPerson, keepWeaponAfterDelayFirstPerson;
    public float keepWeaponDelay;

    public bool overrideOptionToHideWeaponMeshWhenNotUsed, hideWeaponMeshWhenNotUsed;

    public bool useEventsOnStateChange;
    public EventList evenOnStateEnabled = new(), eventOnStateDisabled = new();

    [RunTime] public bool drawWeaponsPaused;
    [RunTime] public float lastTimeWeaponUsed, lastTimeDrawWeapon;

    public void setWeaponsModeActive(bool state) { }
    public bool isWeaponsModeActive() => weaponsModeActive;

    public void inputDrawWeapon() { }
    public void drawOrKeepWeapon(bool state) { }
    public void drawOrKeepWeaponInput() { }
    public void drawWeaponAIInput() { }
    public void keepWeaponAIInput() { }
    public void drawCurrentWeaponWhenItIsReady(bool state) { }
    public void keepCurrentWeaponWhenItIsReady(bool state) { }
    public void quickDrawWeaponThirdPersonAction() { }
    public void quickKeepWeaponThirdPersonAction() { }
    public void checkIfDrawSingleOrDualWeapon() { }
    public void checkIfKeepSingleOrDualWeapon() { }
    public void checkIfDrawWeaponWithAnimationAfterAction() { }
    public void setDrawWeaponsPausedState(bool state) => drawWeaponsPaused = state;

    public bool checkIfWeaponStateIsBusy() => false;
    public bool isDrawingWeaponInProcess() => usingDualWeapon
        ? currentRightIKWeapon != null && currentRightIKWeapon.drawingWeaponInProcess || currentLeftIkWeapon != null && currentLeftIkWeapon.drawingWeaponInProcess
        : currentIKWeapon != null && currentIKWeapon.drawingWeaponInProcess;
    public bool isHolsteringWeaponInProcess() => usingDualWeapon
        ? currentRightIKWeapon != null && currentRightIKWeapon.holsteringWeaponInProcess || currentLeftIkWeapon != null && currentLeftIkWeapon.holsteringWeaponInProcess
        : currentIKWeapon != null && currentIKWeapon.holsteringWeaponInProcess;
    public bool isdrawKeepWeaponAnimationInProcess() => usingDualWeapon
        ? currentRightIKWeapon != null && currentRightIKWeapon.drawKeepWeaponAnimationInProcess || currentLeftIkWeapon != null && currentLeftIkWeapon.drawKeepWeaponAnimationInProcess
        : currentIKWeapon != null && currentIKWeapon.drawKeepWeaponAnimationInProcess;
    public bool isUseDrawKeepWeaponAnimationActiveOnCurrentWeapon() => currentIKWeapon != null && currentIKWeapon.isUseDrawKeepWeaponAnimationActiveOnThisWeapon();
    /// <summary>Nothing in the hands speaks against using them.</summary>
    public bool checkPlayerIsNotCarringWeapons() => true;

    /// <summary>The hands have reached the weapon, which may now be drawn or put away.</summary>
    public void weaponReadyToMove() { }
    public void weaponReadyToMoveDirectlyOnDrawHand() { }
    public void grabWeaponWithNoDrawHand() { }
    public void dualWeaponReadyToMove(bool isRightWeapon) { }
    public void dualWeaponReadyToMoveDirectlyOnDrawHand(bool isRightWeapon) { }

    public void enableOrDisableIKOnHands(bool state) { }
    public void enableOrDisableIKOnWeaponsDuringAction(bool state) { }
    public void setActionActiveState(bool state) { }
    public void resetWeaponHandIKWeight() { }

    public void enableOrDisableWeaponsMesh(bool state) { }
    public void enableOrDisableCurrentWeaponsMesh(bool state) { }
    public void enableOrDisableAllWeaponsMeshes(bool state) { }
    public void enableOrDisableEnabledWeaponsMesh(bool state) { }
    public bool checkIfHideWeaponMeshWhenNotUsed(bool hidesByItself) => overrideOptionToHideWeaponMeshWhenNotUsed ? hideWeaponMeshWhenNotUsed : hidesByItself;

    /// <summary>As the designer set them, before somebody was in a hurry.</summary>
    bool? originalUseQuickDrawWeapon, originalForceWeaponToUseQuickDrawKeepWeaponActive, originalIgnoreUseDrawKeepWeaponAnimation;

    public void setUseQuickDrawWeaponState(bool state) => Change(ref useQuickDrawWeapon, ref originalUseQuickDrawWeapon, state);
    public void setOriginalUseQuickDrawWeaponState() => useQuickDrawWeapon = originalUseQuickDrawWeapon ?? useQuickDrawWeapon;
    public void setForceWeaponToUseQuickDrawKeepWeaponActiveState(bool state) => Change(ref forceWeaponToUseQuickDrawKeepWeaponActive, ref originalForceWeaponToUseQuickDrawKeepWeaponActive, state);
    public void setOriginalForceWeaponToUseQuickDrawKeepWeaponActiveState() => forceWeaponToUseQuickDrawKeepWeaponActive = originalForceWeaponToUseQuickDrawKeepWeaponActive ?? forceWeaponToUseQuickDrawKeepWeaponActive;
    public void setIgnoreUseDrawKeepWeaponAnimationState(bool state) => Change(ref ignoreUseDrawKeepWeaponAnimation, ref originalIgnoreUseDrawKeepWeaponAnimation, state);
    public void setOriginalIgnoreUseDrawKeepWeaponAnimationState() => ignoreUseDrawKeepWeaponAnimation = originalIgnoreUseDrawKeepWeaponAnimation ?? ignoreUseDrawKeepWeaponAnimation;

    static void Change(ref bool value, ref bool? original, bool state)
    {
        original ??= value;
        value = state;
    }
}
