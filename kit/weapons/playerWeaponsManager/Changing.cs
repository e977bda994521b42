/*
 * Carries a change of weapons through over several frames and handles what happens without input.
 * GoOnChanging is meant to be called repeatedly: each call either orders the put-away, returns
 * because something still moves, or draws the new weapon and clears the flags. keepingWeapon
 * remembers that the put-away was ordered. KeepWhenUnused ends what has gone on too long, and
 * TryAgain repeats an AI's requests until the character's state matches them.
 */
namespace Qorvel;

/// <remarks>What goes on from frame to frame: a change of weapons, and what ends by itself.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>What was in the hands as the change began; nothing comes before it is put away.</summary>
    [RunTime] public bool carryingSingleWeaponPreviously, carryingDualWeaponsPreviously;
    /// <summary>
    /// Kept apart from the current weapons, because those may already name the new ones while the
    /// old are still on their way.
    /// </summary>
    [RunTime] public IKWeaponSystem previousSingleIKWeapon, previousRightIKWeapon, previousLeftIKWeapon;

    /// <summary>Seconds after which nobody waits any more for a weapon that was stopped on its way.</summary>
    const float LongestWait = 3;

    /// <summary>
    /// Has to be set when a change begins, otherwise the wait is measured from an older one and
    /// everything is put away at once.
    /// </summary>
    float changingSince;

    /// <summary>Puts away what is carried, waits until it is there, and draws what was chosen.</summary>
    void GoOnChanging()
    {
        if (Time.Now > changingSince + LongestWait)
        {
            PutAwayAtOnce();
            // Starts a new wait, otherwise each following frame would force the weapons away
            // again.
            changingSince = Time.Now;
        }
        if (usingDualWeapon || changingDualWeapon) ChangeToPair();
        else ChangeToSingle();
    }

    void ChangeToPair()
    {
        // Orders the put-away once per change; repeating it each frame would disturb the movement
        // that is being waited for.
        if (!keepingWeapon)
        {
            keepDualWeapons();
            keepingWeapon = true;
        }
        if (Moves(currentRightIKWeapon) || Moves(currentLeftIkWeapon) || HandsAreOnWeapon) return;
        // What was carried before must be at rest too, or the new pair would be drawn while the
        // old weapon is still in the hands.
        if (carryingSingleWeaponPreviously && Moves(previousSingleIKWeapon)
            || carryingDualWeaponsPreviously && (Moves(previousRightIKWeapon) || Moves(previousLeftIKWeapon))) return;

        // The entries may be null or name the same weapon twice; EndSplit skips the first and
        // repeats harmlessly for the second.
        foreach (var weapon in (ReadOnlySpan<IKWeaponSystem>)[currentRightIKWeapon, currentLeftIkWeapon, currentIKWeapon, previousRightIKWeapon])
            EndSplit(weapon);
        weaponChanged();
        Log.If(showDebugLog, $"Draw dual weapons here: {currentRighWeaponName} {currentLeftWeaponName}");
        drawDualWeapons();
        // Cleared last, since the flags mark the change as under way until the pair has been
        // drawn.
        changingDualWeapon = changingWeapon = keepingWeapon = carryingSingleWeaponPreviously = carryingDualWeaponsPreviously = false;
    }

    void ChangeToSingle()
    {
        if (!keepingWeapon)
        {
            drawOrKeepWeapon(false);
            keepingWeapon = true;
        }
        // The weapons of a former pair are waited for as well, but only if a pair was carried when
        // the change began.
        if (Moves(currentIKWeapon) || HandsAreOnWeapon || carryingDualWeaponsPreviously && (Moves(currentRightIKWeapon) || Moves(currentLeftIkWeapon))) return;

        foreach (var weapon in (ReadOnlySpan<IKWeaponSystem>)[currentRightIKWeapon, currentLeftIkWeapon, currentIKWeapon]) EndSplit(weapon);
        weaponChanged();
        // A dead character still finishes the change, so no flag stays set, but his hands remain
        // empty.
        if (!playerIsDead) drawOrKeepWeapon(true);
        changingWeapon = keepingWeapon = false;
        // The rest concerns a change from a pair to one weapon. The references to the pair are
        // dropped only now, because the waiting and EndSplit above still needed them.
        if (!changingSingleWeapon) return;

        changingSingleWeapon = carryingDualWeaponsPreviously = false;
        currentRightIKWeapon = currentLeftIkWeapon = null;
        currentRightWeaponSystem = currentLeftWeaponSystem = null;
    }

    void PutAwayAtOnce()
    {
        foreach (var weapon in weaponsList)
        {
            // Weapons that neither move nor are carried nor are current are already away and are
            // left alone.
            if (weapon == null || !weapon.moving && !weapon.carrying && !weapon.currentWeapon) continue;

            if (isThirdPersonView) weapon.quickKeepWeaponThirdPerson();
            else weapon.quickKeepWeaponFirstPerson();
        }
        // Lets go of the hands too, since HandsAreOnWeapon would otherwise hold up the change even
        // with every weapon put away.
        IKManager?.stopIKWeaponsActions();
    }

    /// <summary>
    /// First person doesn't wait for the hands, whatever the inverse kinematics say.
    /// </summary>
    bool HandsAreOnWeapon => isThirdPersonView && IKManager is { usingWeapons: true };

    static bool Moves(IKWeaponSystem weapon) => weapon != null && weapon.moving;

    static void EndSplit(IKWeaponSystem weapon)
    {
        if (weapon != null) weapon.setDisablingDualWeaponState(false);
    }

    void KeepWhenUnused()
    {
        bool keeps = isThirdPersonView ? keepWeaponAfterDelayThirdPerson : keepWeaponAfterDelayFirstPerson;
        // With a delay of 5 and the last use at second 10, the weapon goes away after second 15,
        // unless it is aimed or firing then.
        if (keeps && IsCarried && !isAimingWeapons() && !shootingSingleWeapon && Time.Now > lastTimeWeaponUsed + keepWeaponDelay) drawOrKeepWeapon(false);

        if (stopAimingOnAirThirdPerson && aimingInThirdPerson && !canAimOnAirThirdPerson && !playerOnGround) aimCurrentWeapon(false);
        if (isThirdPersonView) checkForDisableFreeFireModeAfterStopFiring();
    }

    /// <summary>Goes on trying what an AI wants, until it is so.</summary>
    void TryAgain()
    {
        // The same input serves for drawing and keeping, so it is sent only while the state
        // differs from the wish; otherwise it would undo what was reached.
        if (drawWhenItIsReady && !isUsingWeapons() || keepWhenItIsReady && isUsingWeapons()) inputDrawWeapon();
        // A wish lapses as soon as it is fulfilled. Until then it stays set, and the next call
        // tries again.
        drawWhenItIsReady &= !isUsingWeapons();
        keepWhenItIsReady &= isUsingWeapons();

        if (aimWhenItIsReady && !isAimingWeapons() || stopAimWhenItIsReady && isAimingWeapons()) inputAimWeapon();
        aimWhenItIsReady &= !isAimingWeapons();
        stopAimWhenItIsReady &= isAimingWeapons();
    }
}
