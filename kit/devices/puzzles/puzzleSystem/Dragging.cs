/*
 * Moves one held piece at a time. FollowFingers runs on each frame of use: a touch that begins on
 * a loose piece picks it up, the same finger then steers it through Drag, and dropObject gives
 * back what PickUp changed once that finger is gone. The input methods set flags that Drag reads
 * on a later frame. The held piece, its body and its collider are set and cleared together, and
 * the saved locks and material mean something only between PickUp and dropObject.
 */
namespace Qorvel;

/// <summary>Dragging one piece with a finger or the mouse, turning it, and moving it nearer or farther.</summary>
public partial class puzzleSystem
{
    /// <summary>Seconds that one notch of the mouse wheel lasts.</summary>
    const float Notch = .1f;
    /// <summary>Turning by a held key is measured in degrees for each sixtieth of a second.</summary>
    const float Sixtieths = 60;
    /// <summary>Seconds for which a piece is held upright after it has been turned back.</summary>
    const float TurnsBack = 3;

    /// <summary>A piece's speed for each metre between it and the finger.</summary>
    public float dragVelocity = 8;
    /// <summary>What can be taken, and from how far away.</summary>
    public int layer;
    public float maxRaycastDistance;
    /// <summary>Metres a second.</summary>
    public float changeHoldDistanceSpeed = 2;
    public bool useColliderMaterialWhileGrabbed;
    public PhysicsMaterial grabbedColliderMaterial;
    public bool freezeRotationWhenGrabbed, objectCanBeRotated;
    public float rotateSpeed;
    public bool horizontalRotationEnabled = true, verticalRotationEnabled = true;
    /// <summary>A piece turns as the view does, so many shares a second.</summary>
    public bool rotateToCameraInFixedPosition;
    public float rotationSpeed;

    /// <summary>
    /// touching is set at the pick-up, but movingObject only by the first Drag on a later frame;
    /// the inputs for the distance wait for the second.
    /// </summary>
    [RunTime] public bool touching, movingObject, rotatingObject;
    [RunTime] public SceneObject currentGrabbedObject;
    [RunTime] public Body currentGrabbedObjectRigidbody;
    [RunTime] public Collider currentGrabbedObjectCollider;
    [RunTime] public float currentDistanceGrabbedObject;

    int finger;
    bool goesAway, comesNear, byWheel;
    float wheelTurnedAt;
    Locks locksBefore;
    PhysicsMaterial materialBefore;
    Routine turningBack;

    /// <summary>
    /// Lets a place take the piece out of the player's hand; any other object leaves the drag as it
    /// is.
    /// </summary>
    public void checkIfObjectGrabbed(SceneObject objectToCheck)
    {
        if (currentGrabbedObject != null && objectToCheck == currentGrabbedObject) dropObject();
    }

    public void dropObject()
    {
        // The turning stops first, or it would go on with a piece that nobody holds. Locks and
        // material go back before the references are cleared, because they are reached through
        // them.
        StopRoutine(ref turningBack);
        if (currentGrabbedObjectRigidbody != null) currentGrabbedObjectRigidbody.Locks = locksBefore;
        if (useColliderMaterialWhileGrabbed && currentGrabbedObjectCollider != null) currentGrabbedObjectCollider.Material = materialBefore;
        currentGrabbedObject = null;
        currentGrabbedObjectRigidbody = null;
        currentGrabbedObjectCollider = null;
        touching = movingObject = rotatingObject = goesAway = comesNear = byWheel = false;
    }

    public void inputSetRotateObjectState(bool state)
    {
        if (!usingPuzzle || !objectCanBeRotated || currentGrabbedObject == null) return;

        rotatingObject = state;
        // While keys turn the piece, its body must not turn by itself. The locks are always built
        // from locksBefore, so repeated calls do not pile up, and a lock that the piece had before
        // stays.
        if (currentGrabbedObjectRigidbody != null)
            currentGrabbedObjectRigidbody.Locks = state || freezeRotationWhenGrabbed ? locksBefore | Locks.Rotation : locksBefore;
    }

    public void inputIncreaseObjectHolDistanceByButton(bool state)
    {
        if (usingPuzzle && movingObject) goesAway = state;
    }

    public void inputDecreaseObjectHolDistanceByButton(bool state)
    {
        if (usingPuzzle && movingObject) comesNear = state;
    }

    /// <summary>
    /// The wheel has no release as a button has, so its time is noted and Drag ends the move after
    /// Notch. At the usual 2 metres a second, one notch shifts the piece by about 0.2 metres;
    /// another notch starts the time anew.
    /// </summary>
    public void inputSetObjectHolDistanceByMouseWheel(bool state)
    {
        if (usingPuzzle && movingObject)
        {
            (wheelTurnedAt, byWheel) = (Time.Now, true);
            goesAway = state;
            comesNear = !state;
        }
    }

    public void inputResetPuzzle()
    {
        if (!usingPuzzle || !canResetObjectsWhileUsing || puzzleSolved) return;

        // With a piece in hand only that piece is turned back; with empty hands all remembered
        // pieces go back to their places.
        if (currentGrabbedObject == null) resetObjects();
        else resetCurrentObjectRotation();
    }

    /// <summary>Turns the held piece as it was at first.</summary>
    public void resetCurrentObjectRotation()
    {
        if (currentGrabbedObject != null) StartRoutine(ref turningBack, TurnBack());
    }

    void FollowFingers()
    {
        // Worked out anew on each frame. It becomes true only through a pick-up or through the
        // holding finger, so a second finger can neither keep the piece nor take another.
        bool isHeld = false;
        foreach (var touch in Fingers.Down)
            if (!touching)
            {
                if (touch.Phase == TouchPhase.Began && !Interface.IsAt(touch.Position)) isHeld = PickUp(touch);
            }
            else if (touch.Finger == finger && touch.Phase < TouchPhase.Ended && currentGrabbedObject != null)
            {
                isHeld = true;
                Drag(touch.Position);
            }
        // lifted, or gone while the game stood still
        if (touching && !isHeld) dropObject();
    }

    bool PickUp(Touch touch)
    {
        var ray = mainCamera.ScreenRay(touch.Position);
        var piece = Physics.Ray(ray.Origin, ray.Direction, out var hit, maxRaycastDistance, layer, triggers: false) ? PieceOf(hit.SceneObject) : null;
        // what is in its place stays there
        if (piece == null || IsPlaced(piece))
        {
            Log.Info("object not detected ");
            return false;
        }

        Log.Info($"object detected {piece.Name}");
        touching = true;
        finger = touch.Finger;
        currentGrabbedObject = piece;
        (currentGrabbedObjectRigidbody, currentGrabbedObjectCollider) = (piece.Get<Body>(), piece.GetBelow<Collider>());
        // This is depth as the camera sees it, the Z of the screen point, and Drag hands it back
        // as Z. The piece thus stays at its depth when it is taken instead of jumping.
        currentDistanceGrabbedObject = mainCamera.WorldToScreen(piece.Transform.Position).Z;
        // A piece without a body can still be held and turned, but Drag does not move it. One with
        // a body loses its former motion here.
        if (currentGrabbedObjectRigidbody is { } body)
        {
            body.Velocity = body.AngularVelocity = Vector3.Zero;
            locksBefore = body.Locks;
            if (freezeRotationWhenGrabbed) body.Locks |= Locks.Rotation;
        }
        // Both values on the right are read before either is assigned, so the old material is
        // saved before the new one replaces it.
        if (useColliderMaterialWhileGrabbed && currentGrabbedObjectCollider != null)
            (materialBefore, currentGrabbedObjectCollider.Material) = (currentGrabbedObjectCollider.Material, grabbedColliderMaterial);
        return true;
    }

    void Drag(Vector2 pixel)
    {
        movingObject = true;
        var piece = currentGrabbedObject.Transform;
        // The speed grows with the gap: at 8, half a metre gives 4 metres a second, and the piece
        // slows down as it comes near. Setting the velocity instead of the position leaves
        // collisions to the physics.
        if (currentGrabbedObjectRigidbody != null)
            currentGrabbedObjectRigidbody.Velocity = (mainCamera.ScreenToWorld(new(pixel, currentDistanceGrabbedObject)) - piece.Position) * dragVelocity;

        if (rotatingObject) TurnByKeys(piece);
        else if (rotateToCameraInFixedPosition)
            piece.Rotation = Quaternion.Blend(piece.Rotation, mainCamera.Transform.Rotation, Time.FrameTime * rotationSpeed);

        // A notch that has run out is cleared before any movement, so that frame shifts nothing.
        // Coming nearer stops at the near plane of the camera; going away has no limit here.
        if (byWheel && Time.Now > wheelTurnedAt + Notch) byWheel = goesAway = comesNear = false;
        else if (goesAway) currentDistanceGrabbedObject += Time.FrameTime * changeHoldDistanceSpeed;
        else if (comesNear) currentDistanceGrabbedObject = MathF.Max(currentDistanceGrabbedObject - Time.FrameTime * changeHoldDistanceSpeed, mainCamera.Near);
    }

    void TurnByKeys(Transform piece)
    {
        // The frame time cancels the frame rate: a rotateSpeed of 2 with a full axis gives 2
        // degrees in a sixtieth of a second, or 120 in a second. Without input the axis is zero
        // and nothing turns.
        var by = (playerInput?.getPlayerMovementAxis() ?? default) * (rotateSpeed * Sixtieths * Time.FrameTime);
        if (horizontalRotationEnabled) piece.Turn(piece.Up, -by.X);
        if (verticalRotationEnabled) piece.Turn(piece.Right, by.Y);
    }

    IEnumerator<Wait> TurnBack()
    {
        Log.Info("reset current object rotation start");
        var piece = currentGrabbedObject;
        // The first rotation is known only if RememberPieces has stored it; otherwise the goal is
        // identity.
        var goal = grabableObjectsInfoList.Find(p => p.grabableGameObject == piece)?.originalRotation ?? Quaternion.Identity;
        // Goes on for at least TurnsBack seconds, and then until the angle is 0. Here rotateSpeed
        // is a share of the remaining way in a second, not degrees as in TurnByKeys.
        for (float passed = 0; piece != null && (passed < TurnsBack || Quaternion.Angle(piece.Transform.Rotation, goal) > 0); passed += Time.FrameTime)
        {
            piece.Transform.Rotation = Quaternion.Blend(piece.Transform.Rotation, goal, Time.FrameTime * rotateSpeed);
            yield return Wait.Frame;
        }
        Log.Info("reset current object rotation end");
    }
}
