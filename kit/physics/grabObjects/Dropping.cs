/*
 * Ends a hold, whether the thing floats or is carried. The public checks differ only in when they
 * let go; they lead to dropObject, which respects the short time until the grip is firm, or to
 * DropInAnyCase, which overrides it. From there LetGo restores the thing and tells its listeners,
 * dropPhysicalObject empties the hands if they are still full, and Forget clears the shared
 * fields. That order matters, because the earlier steps read what Forget erases.
 */
namespace Qorvel;

/// <summary>Letting go, and leaving the thing as it was found.</summary>
public partial class grabObjects
{
    public bool dropCurrentObjectOnDeathEnabled = true;
    /// <summary>Who dies with a melee weapon in his hand has it at his side, not on the ground.</summary>
    public bool keepMeleeWeaponOnDeathEnabled;
    public bool useEventOnCheckIfDropObject;
    /// <summary>Somebody wants this thing to be let go, whoever holds it.</summary>
    public EventList<SceneObject> eventOnCheckIfDropObject = new();

    [RunTime] public bool ignoreDropMeleeWeaponOnDeath;

    public void setIgnoreDropMeleeWeaponOnDeathState(bool state) => ignoreDropMeleeWeaponOnDeath = state;

    public void checkIfDropObject(SceneObject objectToCheck)
    {
        // Compared only while something is held, so a null argument never counts as a match.
        if (objectHeld != null && objectHeld == objectToCheck) dropObject();
        if (useEventOnCheckIfDropObject) eventOnCheckIfDropObject.Call(objectToCheck);
    }

    public void checkIfDropObject()
    {
        // Leaves a floating thing alone. With nothing held it still calls dropObject, which then
        // only resets the state.
        if (objectHeld == null || carryingPhysicalObject) dropObject();
    }

    public void checkIfDropObjectIfNotPhysical(bool disableAimState)
    {
        if (disableAimState) setAimingState(false);
        if (!carryingPhysicalObject) dropObject();
    }

    public void checkIfDropObjectIfPhysical()
    {
        if (carryingPhysicalObject) dropObject();
    }

    public void checkToDropObjectIfCarryingRegularPhysicalObject()
    {
        if (isCarryingRegularPhysicalObject()) DropInAnyCase();
    }

    public void checkToDropObjectOnDeath()
    {
        if (!dropCurrentObjectOnDeathEnabled) return;

        // Either flag is enough to keep the weapon; other things are dropped even if their grip
        // isn't firm yet.
        if (isCarryingMeleeWeapon() && (keepMeleeWeaponOnDeathEnabled || ignoreDropMeleeWeaponOnDeath))
            mainGrabbedObjectMeleeAttackSystem.checkToKeepWeaponWithoutCheckingInputActive();
        else DropInAnyCase();
    }

    public void checkToDropObjectIfNotPhysicalWeaponElseKeepWeapon()
    {
        if (isCarryingMeleeWeapon()) mainGrabbedObjectMeleeAttackSystem.checkToKeepWeaponWithoutCheckingInputActive();
        else DropInAnyCase();
    }

    /// <summary>What was only just taken into the hands stays there.</summary>
    public void dropObject()
    {
        if (carryingPhysicalObject && !grabbed) return;

        // A charge that is still running would go on with a thing no longer held.
        StopRoutine(ref throwing);
        // Taken while objectHeld is still set. A carried thing is aimed from the camera, a
        // floating one from its own position; without the layer option or without a thing the
        // direction is zero.
        throwObjectDirection = useThrowObjectsLayer && objectHeld != null
            ? DirectionFrom(carryingPhysicalObject ? mainCameraTransform.Position : objectHeld.Transform.Position, objectHeld.Transform.Position)
            : Vector3.Zero;
        grabbedObjectCursor?.Active = false;
        enableOrDisableFoundObjectToGrabCursor(false);
        playerCameraManager?.Claims.GiveBack(this, Claim.Turning);
        rotatingObject = usingDoor = carryingPhysicalObjectPreviously = false;

        if (objectHeld != null) LetGo();
        // it was destroyed in the hands
        if (carryingPhysicalObject)
        {
            dropPhysicalObject();
            mainGrabbedObjectMeleeAttackSystem?.removeGrabPhysicalObjectMeleeAttackSystem();
        }
        // Also runs when nothing was held, so a drop with empty hands still leaves a clean state.
        Forget();
        MeetAgainSoon();
    }

    void DropInAnyCase()
    {
        if (!holdsSomething) return;

        // Declares the grip firm, as dropObject would otherwise refuse during the first moments of
        // carrying.
        grabbed = true;
        dropObject();
        setPowerSliderState(false);
        holdingLaunchInputActive = false;
    }

    void LetGo()
    {
        var settings = currentCharacterGrabbed == null ? null : currentCharacterGrabbed.Get<grabObjectProperties>();
        // Null means no mass of its own. With 10 and a factor of 0.5 it is 5, unless LeastMass is
        // higher.
        massToThrow = settings is { useCustomMassToThrow: true }
            ? MathF.Max(settings.customMassToThrow * settings.customObjectMassDividerOnThrow, LeastMass) : null;
        if (tagBefore != null) objectHeld.Tag = tagBefore;
        foreach (var (part, before) in layersBefore)
            if (part != null) part.Layer = before;

        // Works on the local hands from here on, so the check for a melee weapon doesn't depend on
        // the field after the drop.
        if (currentGrabPhysicalObjectSystem is { objectGrabed: true } hands)
        {
            carryingPhysicalObjectPreviously = true;
            hands.dropObject();
            if (hands.useMeleeAttackSystem) mainGrabbedObjectMeleeAttackSystem?.removeGrabPhysicalObjectMeleeAttackSystem();
        }
        // Follows the drop from the hands, because PutDown makes the body movable and a thing on a
        // rail or hinge has to get its former state back.
        FreeBody();
        checkEnableOrDisableTransparencyOnPhysicalObject(false);
        LeaveMark();
        if (grabbedObjectIsRagdoll) currentCharacterGrabbed?.Get<ragdollActivator>()?.setCheckGetUpPausedState(false);
        if (rail) currentRailMechanism?.setUsingRailState(false);

        // The listeners hear of it once the body is free again but before Forget, so they find the
        // thing restored and objectHeld still set.
        settings?.checkEventsOnDropObject();
        if (useRemoteEventOnObjectsFound) Qorvel_Utils.activateRemoteEvents(remoteEventNameListOnDropObject, currentCharacterGrabbed);
        objectHeld.Get<objectToPlaceSystem>()?.setObjectInGrabbedState(false);
        objectHeld.Get<grabObjectEventSystem>()?.callEventOnDrop();
    }

    void FreeBody()
    {
        var gravity = objectHeld.Get<artificialObjectGravity>();
        // A thing with gravity of its own gets that back, and the usual gravity stays off below;
        // with both it would be pulled twice.
        if (gravity != null) gravity.active = true;
        if (objectHeldRigidbody == null) return;

        if (!objectIsVehicle) objectHeldRigidbody.UseGravity = gravity == null;
        objectHeldRigidbody.Locks = bodyBefore.Locks;
        // nothing falls off its rail or its hinges
        if (rail || gear || currentConfigurableJoint != null)
            (objectHeldRigidbody.IsKinematic, objectHeldRigidbody.UseGravity) = (bodyBefore.IsKinematic, bodyBefore.UseGravity);
    }

    /// <summary>What is let go in a room without gravity belongs to that room.</summary>
    void LeaveMark()
    {
        // Reset before the early return, so a thing without a mark doesn't inherit the answer of
        // the one before.
        currentObjectWasInsideGravityRoom = false;
        if (objectHeld.Get<grabbedObjectState>() is not { } mark) return;

        // Only for things taken by hand; the room must be noted before checkGravityRoomState is
        // called.
        if (currentGrabPhysicalObjectSystem != null && gravityManager is { playerInsideGravityRoom: true })
            (mark.insideZeroGravityRoom, mark.currentZeroGravityRoom) = (true, gravityManager.currentZeroGravityRoom);
        currentObjectWasInsideGravityRoom = mark.insideZeroGravityRoom;
        mark.checkGravityRoomState();
        mark.carryingObjectPhysically = false;
        mark.setGrabbedState(false);
        // In such a room the mark stays on the thing, since it holds the room it belongs to.
        if (!currentObjectWasInsideGravityRoom) mark.removeGrabbedObjectComponent();
    }

    void Forget()
    {
        (objectHeld, objectHeldRigidbody) = (null, null);
        currentGrabPhysicalObjectSystem = null;
        currentMovableDoor = null;
        currentConfigurableJoint = null;
        currentRailMechanism = null;
        playerControllerManager?.Claims.Set(this, While.Load | While.Floating, false);
        // With holdsSomething off, a further DropInAnyCase returns at once.
        holdsSomething = grabbed = gear = rail = regularObject = false;
        HidePower();
        stopResetFixedGrabedTransformPositionCoroutine();
        LoseFocus();
        currentPhysicalObjectToGrabFound = null;
        checkBodyAimState(false);
        playerControllerManager?.carryingPhysicalObject = false;
    }
}
