/*
 * Relays the operations of a throwable weapon to the meleeCombatThrowReturnWeaponSystem behind
 * Thrower, which does the throwing and returning. Thrower is null while the system is switched off
 * or has none assigned, and then the setters reach nobody and the getters give false or 0. The
 * flags objectThrown and throwWeaponActionPaused exist here as well as in the thrower, so whoever
 * changes one side must think of the other.
 */
namespace Qorvel;

/// <summary>What others want of a weapon that can be thrown and called back.</summary>
public partial class grabbedObjectMeleeAttackSystem
{
    public bool useThrowReturnMeleeWeaponSystemEnabled;
    public meleeCombatThrowReturnWeaponSystem mainMeleeCombatThrowReturnWeaponSystem;
    /// <summary>Where a weapon that comes back is heading.</summary>
    public Transform handPositionReference;

    [RunTime] public bool objectThrown;
    /// <summary>The button is lent to what else the weapon can do.</summary>
    [RunTime] public bool throwWeaponActionPaused;
    // how the flight ended
    [RunTime] public bool isAttachedToSurface, surfaceDetectedIsDead;

    /// <summary>
    /// Ignores an assigned thrower while the flag is off, so turning off
    /// useThrowReturnMeleeWeaponSystemEnabled is enough to cut off what goes through here.
    /// </summary>
    meleeCombatThrowReturnWeaponSystem Thrower => useThrowReturnMeleeWeaponSystemEnabled ? mainMeleeCombatThrowReturnWeaponSystem : null;

    /// <summary>What was thrown and is taken on the way flies on into the hand.</summary>
    void CallBack(meleeCombatThrowReturnWeaponSystem thrower)
    {
        Log.If(showDebugPrint, "return weapon thrown");
        // One input operation serves for both throwing and returning, so the weapon is marked as
        // thrown on both sides before that operation is called below.
        thrower.objectThrown = thrower.surfaceNotFound = objectThrown = true;
        mainPlayerController?.setPlayerMeleeWeaponThrownState(true);
        if (currentGrabPhysicalObjectSystem is { } hands)
        {
            // These hands belong to the grabbed object, not to the character: they remember the
            // parent and pose it had before it was taken. Putting it back there lets the return
            // start from that place instead of from the hand.
            currentGrabbedObjectTransform.SetParent(hands.lastParentAssigned);
            currentGrabbedObjectTransform.SetPose(hands.lastPositionBeforeGrabbed, hands.lastRotationBeforeGrabbed);
        }
        thrower.inputThrowOrReturnObject();
    }

    /// <summary>Whoever lets go of it now doesn't have it in his hand.</summary>
    internal bool IsWeaponAway => Thrower is { IsAway: true };

    /// <summary>
    /// Changes the flag of this component alone; the thrower keeps its own objectThrown, unlike in
    /// CallBack, which sets both.
    /// </summary>
    public void setObjectThrownState(bool state) => objectThrown = state;
    public bool isCurrentWeaponThrown() => objectThrown;
    public bool isObjectThrownTravellingToTarget() => Thrower is { objectThrownTravellingToTarget: true };
    /// <returns>0 for who can't throw.</returns>
    public float getLastTimeObjectThrown() => Thrower?.lastTimeObjectThrown ?? 0;
    /// <returns>0 for who can't throw.</returns>
    public float getLastTimeObjectReturn() => Thrower?.lastTimeObjectReturn ?? 0;

    public void setThrowWeaponActionPausedState(bool state)
    {
        // Kept here even without a thrower. One that is enabled later isn't told until the next
        // call.
        throwWeaponActionPaused = state;
        if (Thrower is { } thrower) thrower.throwWeaponActionPaused = state;
    }

    public void setThrowObjectInputPausedForStaminaState(bool state)
    {
        // Nothing is remembered here: a call made while Thrower is null has no effect later on.
        if (Thrower is { } thrower) thrower.throwObjectInputPausedForStamina = state;
    }

    public void setThrowObjectEnabledState(bool state) => Thrower?.setThrowObjectEnabledState(state);

    public void setReturnObjectEnabledState(bool state)
    {
        if (Thrower is { } thrower) thrower.returnObjectEnabled = state;
    }

    public void setApplyDamageOnSurfaceDetectedOnReturnEnabledState(bool state)
    {
        if (Thrower is { } thrower) thrower.applyDamageOnSurfaceDetectedOnReturnEnabled = state;
    }

    public void setApplyDamageOnObjectReturnPathEnabledState(bool state)
    {
        if (Thrower is { } thrower) thrower.applyDamageOnObjectReturnPathEnabled = state;
    }

    public void setGeneralDamageMultiplierOnObjectReturnValue(float newValue)
    {
        if (Thrower is { } thrower) thrower.generalDamageMultiplierOnObjectReturn = newValue;
    }

    public void setGeneralDamageMultiplierOnReturnPathValue(float newValue)
    {
        if (Thrower is { } thrower) thrower.generalDamageMultiplierOnReturnPath = newValue;
    }

    public void setGeneralDamageOnSurfaceDetectedOnThrowValue(float newValue)
    {
        if (Thrower is { } thrower) thrower.generalDamageOnSurfaceDetectedOnThrow = newValue;
    }

    public void inputThrowOrReturnObject() => Thrower?.inputThrowOrReturnObject();
    public void inputPressDownThrowObject() => Thrower?.inputPressDownThrowObject();
    public void inputPressUpThrowObject() => Thrower?.inputPressUpThrowObject();
    public void inputActivateTeleport() => Thrower?.inputActivateTeleport();
}
