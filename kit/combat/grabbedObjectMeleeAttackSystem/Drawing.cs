namespace Qorvel;

/// <summary>What is seen of a weapon that is drawn and put away.</summary>
/// <remarks>The manager has it in the hand already when it begins to be drawn, and no longer when it begins to be put
/// away. The animations tell when it is seen where.</remarks>
public partial class grabbedObjectMeleeAttackSystem
{
    /// <summary>Weapons come to hand and go at once.</summary>
    public bool ignoreUseDrawKeepWeaponAnimation;

    /// <summary>The next step of drawing or putting away is left out.</summary>
    [RunTime] public bool checkDrawKeepWeaponAnimationPauseState;

    /// <summary>The weapon that was in the hand last, and how that held it.</summary>
    (grabPhysicalObjectMeleeAttackSystem Weapon, Transform Hand, Vector3 Position, Quaternion Rotation) lastDrawn;
    bool originalIgnoreUseDrawKeepWeaponAnimation;
    Routine showing;

    public void activateStartDrawAnimation()
    {
        if (LeavesStepOut() || currentMeleeWeapon is not { objectThrown: false } weapon || currentGrabbedWeaponInfo is null || !IsAnimated(weapon)) return;

        weapon.enableOrDisableWeaponMeshActiveState(false);
        // the hand has only just been sent for it
        if (mainPlayerController?.IKSystemManager?.KeepFetched(() => ShowIfHeld(weapon)) == true)
        {
            Carried?.enableOrDisableMeleeWeaponMeshOnCharacterBodyByName(false, weapon.getWeaponName());
            return;
        }
        ShowOnBody(weapon, true);
        mainPlayerController?.activateCustomAction(weapon.drawWeaponActionName);
        StartRoutine(ref showing, After(weapon.drawWeaponActionName, () => ShowIfHeld(weapon)));
    }

    void ShowIfHeld(grabPhysicalObjectMeleeAttackSystem weapon)
    {
        if (weapon != null && weapon == currentMeleeWeapon && !objectThrown) ShowInHand();
    }

    public void activateEndDrawAnimation()
    {
        if (!LeavesStepOut() && currentMeleeWeapon is { } weapon && currentGrabbedWeaponInfo is not null && IsAnimated(weapon)) ShowInHand();
    }

    void ShowInHand()
    {
        currentMeleeWeapon.enableOrDisableWeaponMeshActiveState(true);
        Carried?.enableOrDisableMeleeWeaponMeshOnCharacterBodyByName(false, currentMeleeWeapon.getWeaponName());
        RememberHold();
    }

    internal void RememberHold()
    {
        // the one before may still be on its way to its place
        if (IsPuttingAway && lastDrawn.Weapon.Transform.Parent == lastDrawn.Hand) PutAway();
        lastDrawn = (currentMeleeWeapon, currentGrabbedObjectTransform.Parent, currentGrabbedObjectTransform.LocalPosition,
            currentGrabbedObjectTransform.LocalRotation);
    }

    public void activateStartKeepAnimation()
    {
        if (LeavesStepOut() || lastDrawn.Weapon is not { } weapon || weapon == null || weapon.objectThrown || !IsAnimated(weapon)
            || Carried?.isWeaponInGrabbedInfoList(weapon.getWeaponName()) != true)
        {
            removeDrawKeepWeaponAnimationInfo();
            return;
        }
        mainPlayerController?.activateCustomAction(weapon.keepWeaponActionName);
        StartRoutine(ref showing, After(weapon.keepWeaponActionName, PutAway));
    }

    /// <summary>Puts it back there, to be seen on its way to its place on the body.</summary>
    public void placeLastWeaponOnCharacterHand()
    {
        if (LeavesStepOut())
        {
            removeDrawKeepWeaponAnimationInfo();
            return;
        }
        if (!IsPuttingAway) return;

        var weapon = lastDrawn.Weapon;
        weapon.Transform.SetParent(lastDrawn.Hand);
        weapon.Transform.SetLocalPose(lastDrawn.Position, lastDrawn.Rotation);
        SetSolid(weapon, false);
        weapon.SceneObject.Active = true;
        if (weapon.Get<Body>() is { } body) body.IsKinematic = true;
        Carried?.enableOrDisableMeleeWeaponMeshOnCharacterBodyByName(false, weapon.getWeaponName());
    }

    public void activateEndKeepAnimation()
    {
        if (LeavesStepOut()) removeDrawKeepWeaponAnimationInfo();
        else PutAway();
    }

    void PutAway()
    {
        if (!IsPuttingAway) return;

        var weapon = lastDrawn.Weapon;
        weapon.Transform.SetParent(null);
        weapon.SceneObject.Active = false;
        SetSolid(weapon, true);
        ShowOnBody(weapon, true);
        removeDrawKeepWeaponAnimationInfo();
    }

    public void removeDrawKeepWeaponAnimationInfo() => lastDrawn = default;

    /// <summary>Not once it is in the hand again.</summary>
    bool IsPuttingAway => lastDrawn.Weapon != null && lastDrawn.Weapon != currentMeleeWeapon;

    bool IsAnimated(grabPhysicalObjectMeleeAttackSystem weapon) => weapon.useDrawKeepWeaponAnimation && !ignoreUseDrawKeepWeaponAnimation;

    bool LeavesStepOut()
    {
        bool leaves = checkDrawKeepWeaponAnimationPauseState;
        checkDrawKeepWeaponAnimationPauseState = false;
        return leaves;
    }

    void ShowOnBody(grabPhysicalObjectMeleeAttackSystem weapon, bool state)
    {
        string name = weapon.getWeaponName();
        if (Carried is { } carried && !carried.checkIfHideWeaponMeshWhenNotUsedByName(name))
            carried.enableOrDisableMeleeWeaponMeshOnCharacterBodyByName(state, name);
    }

    static void SetSolid(grabPhysicalObjectMeleeAttackSystem weapon, bool state)
    {
        weapon.setMainObjectColliderEnabledState(state);
        weapon.getGrabPhysicalObjectMeleeAttackSystem()?.setGrabObjectTriggerState(state);
    }

    /// <summary>An animation that is interrupted, or that the character doesn't have, leaves no weapon between hand and body.</summary>
    IEnumerator<Wait> After(string actionName, Action finish)
    {
        do yield return Wait.Frame;
        while (Plays(actionName));
        finish();
    }

    internal bool Plays(string actionName) =>
        string.Equals(mainPlayerController?.mainPlayerActionSystem?.currentCustomActionName, actionName, StringComparison.OrdinalIgnoreCase);

    public void enableOrDisableWeaponMeshActiveState(bool state) => currentMeleeWeapon?.enableOrDisableWeaponMeshActiveState(state);

    /// <param name="state">True when it is put away.</param>
    public void checkEventWhenKeepingOrDrawingMeleeWeapon(bool state)
    {
        if (currentMeleeWeapon == null || !state && !carryingObject) return;

        currentMeleeWeapon.checkEventWhenKeepingOrDrawingMeleeWeapon(state);
        if (currentGrabbedWeaponInfo is { useEventsOnKeepOrDrawMeleeWeapon: true } info)
            (state ? info.eventsOnKeepMeleeWeapon : info.eventsOnDrawMeleeWeapon).Call();
    }

    public void setCheckDrawKeepWeaponAnimationPauseState(bool state) => checkDrawKeepWeaponAnimationPauseState = state;
    public void setIgnoreUseDrawKeepWeaponAnimationState(bool state) => ignoreUseDrawKeepWeaponAnimation = state;
    public void setOriginalIgnoreUseDrawKeepWeaponAnimationState() => ignoreUseDrawKeepWeaponAnimation = originalIgnoreUseDrawKeepWeaponAnimation;
}
