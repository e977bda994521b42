/*
 * Makes the character crouch and stand, and fits the capsule to it. inputCrouch filters the button
 * and calls crouch, which toggles: it refuses, slides, or flips crouching and passes the new state
 * on to hands, camera, health and capsule. Standing up to jump takes two steps, as StandUpToJump
 * stretches the body and LandCrouched settles the flag. MeasureCapsule must run before the height
 * is first changed, because scaleCapsule and playerCanGetUpFromCrouch go by the standing size that
 * it stores.
 */
namespace Qorvel;

/// <summary>Crouching, by the player's wish or under something low, and the size of the capsule.</summary>
public partial class playerController
{
    public float capsuleHeightOnCrouch = 1;
    public bool setCustomCapsuleCenter;
    public Vector3 customCapsuleCenter;
    public Vector3 customCapsuleCenterOnCrouch;
    public float characterRadius;
    public bool canCrouchWhenUsingWeaponsOnThirdPerson = true;

    public bool useAutoCrouch;
    public int layerToCrouch;
    public float raycastDistanceToAutoCrouch;
    public Transform autoCrouchRayPosition;
    public Vector3 secondRaycastOffset;

    [RunTime] public bool crouching;
    [RunTime] public bool crouchInputPaused;
    /// <summary>Of the standing capsule.</summary>
    [RunTime] public float originalHeight, originalRadius;
    [RunTime] public float currentHeight;

    /// <summary>Has stood up to jump, and no longer counts as crouching once it lands.</summary>
    bool standsOnLanding;

    public void inputCrouch()
    {
        if (!MayAct || crouchInputPaused || usingSubMenu || playerMenuActive || usingGenericModelActive) return;
        // A busy weapon holds up only the way down; while crouching is true he may still try to
        // stand.
        if (!crouching && !firstPersonActive && isPlayerUsingWeapons() && weaponsManager.checkIfWeaponStateIsBusy()) return;
        if (Get<slideSystem>() is { } slope && slope.TakesCrouch()) return;

        crouch();
    }

    /// <summary>Crouches, or stands up where there is room; out of a run it slides.</summary>
    public void crouch()
    {
        // In third person the slide takes the place of crouching: crouching stays false, and the
        // next call only ends the slide.
        if (slidindOnThirdPersonActive && useCrouchSlidingOnThirdPersonEnabled)
        {
            slidindOnThirdPersonActive = false;
            eventOnCrouchSlidingThirdPersonEnd.Call();
            return;
        }
        if (gravityPowerActive || !checkWeaponsStateToCrouch()) return;
        if (!playerOnGround)
        {
            CrouchInAir();
            return;
        }

        bool slides = running && crouchSlidingEnabled;
        if (!crouching && slides && !firstPersonActive && useCrouchSlidingOnThirdPersonEnabled)
        {
            slidindOnThirdPersonActive = true;
            eventOnCrouchSlidingThirdPersonStart.Call();
            return;
        }
        // Under something low the call changes nothing, so a caller of setCrouchState(false) can't
        // count on him standing and has to ask isCrouching.
        if (crouching && !playerCanGetUpFromCrouch()) return;

        crouching = !crouching;
        PutHandsOnWeapon(!crouching);
        setCrouchComponentsState(crouching);
        if (!firstPersonActive || !slides) return;

        if (crouching) StartSlide();
        else stopCrouchSliding();
    }

    public void setCrouchState(bool state)
    {
        if (state != crouching) crouch();
    }

    /// <summary>For a body on its way up from the ground, under something low.</summary>
    public void crouchWhereItLies()
    {
        if (crouching) return;

        // Set directly, because crouch could refuse over a weapon or take the way for the air, and
        // a body without room to rise has to be low in any case.
        crouching = true;
        setCrouchComponentsState(true);
        animator?.SetBool(crouchAnimatorName, true);
    }

    /// <summary>For whoever takes on a body that doesn't crouch, and may be lower than he was.</summary>
    internal void StopCrouching()
    {
        if (!crouching) return;

        crouching = false;
        PutHandsOnWeapon(true);
        setCrouchComponentsState(false);
    }

    public bool isCrouching() => crouching;
    /// <summary>Crouches when there is no room to stand.</summary>
    public void checkIfActivateCrouchState()
    {
        if (!crouching && !playerCanGetUpFromCrouch()) crouch();
    }

    public bool playerCanGetUpFromCrouch()
    {
        // Half the standing radius, so that things close beside him don't count as a ceiling. With
        // height 1.8 and radius 0.3 the sphere has 0.15, starts 0.15 above the feet and travels
        // 1.65, so its centre ends at 1.8 and its top at 1.95, a little above the standing height.
        float radius = originalRadius / 2;
        return !Physics.SphereCast(playerTransform.Position + playerTransform.Up * radius, radius, playerTransform.Up, originalHeight - radius,
            layer, triggers: false);
    }

    /// <summary>Crouches where the lower of two rays ahead is free and the upper is not.</summary>
    public void updateAutoCrouchCheck()
    {
        if (crouching || autoCrouchRayPosition == null) return;

        Vector3 from = autoCrouchRayPosition.Position, ahead = playerTransform.Forward;
        // If the lower ray hits, there is no opening to crouch into, and the upper one isn't cast.
        // The offset is added in the world's axes and doesn't turn with him.
        if (!Physics.Ray(from, ahead, raycastDistanceToAutoCrouch, layerToCrouch)
            && Physics.Ray(from + secondRaycastOffset, ahead, raycastDistanceToAutoCrouch, layerToCrouch)) crouch();
    }

    public void setCrouchInputPausedState(bool state) => crouchInputPaused = state;
    public bool isCanCrouchWhenUsingWeaponsOnThirdPerson() => canCrouchWhenUsingWeaponsOnThirdPerson;
    /// <summary>
    /// In third person, aiming refuses only together with ignoreCrouchWhileWeaponActive, whereas
    /// checkWeaponsState refuses with any aiming, of powers too.
    /// </summary>
    public bool checkWeaponsStateToCrouch() =>
        firstPersonActive || weaponsManager == null || !(weaponsManager.isAimingWeapons() && weaponsManager.ignoreCrouchWhileWeaponActive) && WeaponsLetCrouch;
    public bool checkWeaponsState() =>
        firstPersonActive || !aimingPowers && (weaponsManager == null || !weaponsManager.isAimingWeapons() && WeaponsLetCrouch);

    bool WeaponsLetCrouch => !playerUsingWeapons || canCrouchWhenUsingWeaponsOnThirdPerson;

    /// <summary>
    /// Leaves crouching alone, which the caller sets; StandUpToJump depends on that to stretch the
    /// body while he still counts as crouching.
    /// </summary>
    public void setCrouchComponentsState(bool state)
    {
        playerCameraManager?.crouch(state);
        healthManager?.changePlaceToShootPosition(state);
        scaleCapsule(state);
        setLastTimeMoved();
    }

    public void scaleCapsule(bool state)
    {
        setPlayerColliderCapsuleScale(state ? capsuleHeightOnCrouch : originalHeight);
        // Has to follow the call above, which puts the centre at half the height.
        if (setCustomCapsuleCenter) capsule.Center = state ? customCapsuleCenterOnCrouch : customCapsuleCenter;
    }

    public void setPlayerColliderCapsuleScale(float height)
    {
        currentHeight = height;
        // Half the height keeps the capsule's lower end at the character's origin: height 1 gives
        // centre 0.5, so crouching lowers the head and doesn't lift the feet.
        if (capsule != null) (capsule.Height, capsule.Center) = (height, new(0, height / 2, 0));
    }

    public void setPlayerColliderCapsuleCenter(Vector3 newValue) => capsule?.Center = newValue;
    public void setPlayerCapsuleColliderDirection(int newValue) => capsule?.Axis = (Axis)newValue;
    public void setPlayerCapsuleColliderRadius(float newValue) => capsule?.Radius = newValue;
    public void setOriginalPlayerCapsuleColliderRadius() => capsule?.Radius = originalRadius;
    public void setOriginalPlayerColliderCapsuleScale() => scaleCapsule(false);
    public void setOriginalPlayerColliderCapsuleScaleIfCrouchNotActive()
    {
        if (crouching) healthManager?.changePlaceToShootPosition(true);
        else scaleCapsule(false);
    }

    public void setCharacterRadius(float newValue) => characterRadius = newValue;
    public float getCharacterRadius() => characterRadius;
    public float getCharacterHeight() => originalHeight;

    public void setPlaceToShootPositionOffset(float newValue)
    {
        // Zero or less means no offset and puts back the standing place.
        if (newValue > 0) healthManager?.setPlaceToShootPositionOffset(newValue);
        else healthManager?.changePlaceToShootPosition(false);
    }

    public void setPlaceToShootLocalPosition(Vector3 newValue) => healthManager?.setPlaceToShootLocalPosition(newValue);

    void MeasureCapsule()
    {
        if (capsule == null) return;

        (originalHeight, originalRadius) = (capsule.Height, capsule.Radius);
        currentHeight = capsule.Height;
        capsule.Center = setCustomCapsuleCenter ? customCapsuleCenter : new(0, capsule.Height / 2, 0);
    }

    void PutHandsOnWeapon(bool state)
    {
        // While he aims, the hands stay as they are unless ignoreCrouchWhileWeaponActive is set.
        if (!firstPersonActive && !fullBodyAwarenessActive && weaponsManager != null
            && (weaponsManager.ignoreCrouchWhileWeaponActive || !weaponsManager.isAimingWeapons()))
            weaponsManager.enableOrDisableIKOnHands(state);
    }

    /// <summary>The body stretches at once, while the legs stay bent until the landing.</summary>
    void StandUpToJump()
    {
        bool always = firstPersonActive ? getUpIfJumpOnCrouchInFirstPerson : getUpIfJumpOnCrouchInThirdPerson;
        if (!crouching || !always && !stopCrouchOnJumpEnabled || !playerCanGetUpFromCrouch()) return;

        PutHandsOnWeapon(true);
        setCrouchComponentsState(false);
        // Where a jump in first person is set to end the crouch, the flag falls at once; otherwise
        // crouching stays true until LandCrouched.
        if (firstPersonActive && always) crouching = false;
        else standsOnLanding = true;
        if (firstPersonActive && running && crouchSlidingEnabled) stopCrouchSliding();
    }

    void LandCrouched()
    {
        // A crouch from the air wins over standing up on landing. Otherwise only the flag and the
        // hands are left to do, since StandUpToJump has already restored camera and capsule.
        if (crouchingOnAir) (crouching, crouchingOnAir) = (true, false);
        else if (standsOnLanding)
        {
            crouching = false;
            // for one that has come into his hands since
            PutHandsOnWeapon(true);
        }
        standsOnLanding = false;
    }
}
