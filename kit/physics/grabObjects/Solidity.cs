/*
 * Keeps a box collider the size of what is carried, so that walls stop the load, and decides when
 * it is solid. Switching it off works at once, while switching it on waits UntilSolid and ends in
 * the method that tests the size. After a drop, MeetAgainSoon waits AfterDrop, restores the
 * weapon, then asks the passed things in each frame until they report that they are done. The
 * routines need an active component, so without one the same steps run immediately.
 */
namespace Qorvel;

/// <summary>What is held stops at walls, but never pushes whoever holds it.</summary>
public partial class grabObjects
{
    /// <summary>Seconds until what was taken is solid in the hands, and until what was let go is solid for its last holder.</summary>
    const float UntilSolid = .6f, AfterDrop = .5f;

    /// <summary>A part of the carrier's body as large as what he carries.</summary>
    public Transform grabbedObjectClonnedColliderTransform;
    public BoxCollider grabbedObjectClonnedCollider;

    passedThings passed;
    Routine grabbedObjectClonnedColliderCoroutine, droppingCoroutine;

    public void setGrabbedObjectClonnedColliderEnabledState(bool state)
    {
        // A pending switch-on is ended first, or it could make the box solid again after a later
        // call had turned it off.
        stopSetGrabbedObjectClonnedColliderEnabledStateCoroutine();
        if (grabbedObjectClonnedCollider == null) return;

        if (!state) grabbedObjectClonnedCollider.Enabled = false;
        else if (ActiveAndEnabled) StartRoutine(ref grabbedObjectClonnedColliderCoroutine, BecomeSolid());
        else setGrabbedObjectClonnedColliderEnabledStateDirectly();

        IEnumerator<Wait> BecomeSolid()
        {
            yield return Wait.Seconds(UntilSolid);
            setGrabbedObjectClonnedColliderEnabledStateDirectly();
        }
    }

    public void setGrabbedObjectClonnedColliderEnabledStateDirectly()
    {
        // A box of zero size stays off, so a thing whose colliderScale is zero is carried without
        // one.
        if (grabbedObjectClonnedCollider != null) grabbedObjectClonnedCollider.Enabled = !grabbedObjectClonnedCollider.Size.Same(Vector3.Zero);
    }

    public void stopSetGrabbedObjectClonnedColliderEnabledStateCoroutine() => StopRoutine(ref grabbedObjectClonnedColliderCoroutine);

    /// <summary>Draws the weapon again that had to go for it, and ends what was between the thing and its carrier.</summary>
    public void checkStateAfterDroppingPhysicalObject()
    {
        if (carryingWeaponsPreviously && !carryingPhysicalObject && weaponsManager != null && !playerControllerManager.playerIsBusy()
            && !playerControllerManager.driving) weaponsManager.checkIfDrawSingleOrDualWeapon();
        // The memory of the weapon survives only if something is carried again, so it can still be
        // drawn after that is put down.
        carryingWeaponsPreviously &= carryingPhysicalObject;
        MeetAgain(atOnce: false);
    }

    void StartCarryCollider()
    {
        if (grabbedObjectClonnedCollider == null) return;

        playerControllerManager.setIgnoreCollisionOnExternalCollider(grabbedObjectClonnedCollider, true);
        // Something may already be in the hands when this runs at the start, and then its box
        // stays.
        if (!carryingPhysicalObject) HideCarryCollider();
    }

    void ShowCarryCollider()
    {
        if (grabbedObjectClonnedCollider == null) return;

        (grabbedObjectClonnedCollider.Size, grabbedObjectClonnedCollider.Center) =
            (currentGrabPhysicalObjectSystem.colliderScale, currentGrabPhysicalObjectSystem.colliderOffset);
        // Comes after the size is set, because enabling tests that size.
        setGrabbedObjectClonnedColliderEnabledState(true);
    }

    void HideCarryCollider()
    {
        setGrabbedObjectClonnedColliderEnabledState(false);
        if (grabbedObjectClonnedColliderTransform != null) grabbedObjectClonnedColliderTransform.LocalScale = Vector3.One;
    }

    /// <summary>
    /// Needs something in the hands, since the pose is read from currentPhysicalObjectGrabbed
    /// without a test.
    /// </summary>
    void MoveCarryCollider()
    {
        if (grabbedObjectClonnedColliderTransform != null)
            grabbedObjectClonnedColliderTransform.SetPose(currentPhysicalObjectGrabbed.Transform.Position, currentPhysicalObjectGrabbed.Transform.Rotation);
    }

    /// <summary>For longer than it takes to swing it past a corner.</summary>
    bool IsBehindWall(Vector3 from, Vector3 place)
    {
        bool hidden = Physics.Line(from, place, out var wall, layer, triggers: false) && wall.Body == null;
        // One clear frame sets the time back to zero. Each call adds a whole frame, so it should
        // be called once per frame.
        hiddenFor = hidden ? hiddenFor + Time.FrameTime : 0;
        return hiddenFor > Hidden;
    }

    void MeetAgainSoon()
    {
        // With no passed things left and no weapon to draw again, there is nothing to wait for.
        if (passed is not { None: false } && !carryingWeaponsPreviously) return;

        if (ActiveAndEnabled) StartRoutine(ref droppingCoroutine, Soon());
        else checkStateAfterDroppingPhysicalObject();

        IEnumerator<Wait> Soon()
        {
            yield return Wait.Seconds(AfterDrop);
            checkStateAfterDroppingPhysicalObject();
            while (!MeetAgain(atOnce: false)) yield return Wait.Frame;
        }
    }

    /// <summary>
    /// Without passed things the answer is true, which ends the waiting loop.
    /// </summary>
    bool MeetAgain(bool atOnce) => passed?.Release(IsHeld, atOnce) ?? true;
    bool IsHeld(Collider part) => objectHeld != null && (part.SceneObject == objectHeld || part.Transform.IsBelow(objectHeld.Transform));
}
