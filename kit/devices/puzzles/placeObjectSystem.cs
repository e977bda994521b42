namespace Qorvel;

/// <summary>The place of one certain thing. Once that is near enough, and turned the right way, it takes it and keeps it.</summary>
public class placeObjectSystem : Behaviour
{
    /// <summary>Seconds after which the thing counts as placed, whatever held it up.</summary>
    const float Longest = 3;

    public SceneObject objectToPlace;
    /// <summary>Others come first: exactly so many.</summary>
    public bool needsOtherObjectPlacedBefore;
    public int numberOfObjectsToPlaceBefore;
    /// <summary>It must be turned as the place is, but for so many degrees.</summary>
    public bool useRotationLimit;
    public float maxUpRotationAngle = 30, maxForwardRotationAngle = 30;
    public bool usePositionLimit;
    public float maxPositionDistance;
    /// <summary>Metres a second on the way there.</summary>
    public float placeObjectPositionSpeed;
    public EventList objectPlacedEvent = new();
    /// <summary>Lets go of the thing when it is taken.</summary>
    public puzzleSystem puzzleManager;

    [RunTime, Kept] public bool objectPlaced;
    [RunTime] public bool objectInsideTrigger, movingObject, objectInCorrectPosition, objectInCorrectRotation;
    [RunTime, Kept] public int currentNumberObjectsPlaced;

    Routine placing;

    protected override void OnStart()
    {
        if (!objectPlaced || objectToPlace == null) return;

        if (objectToPlace.Get<Body>() is { } body) body.IsKinematic = true;
        objectToPlace.Transform.SetPose(Transform.Position, Transform.Rotation);
    }

    protected override void OnFrame()
    {
        if (!objectInsideTrigger || objectPlaced || objectToPlace == null) return;

        objectInCorrectRotation = !useRotationLimit || IsTurnedRight(objectToPlace.Transform);
        objectInCorrectPosition = !usePositionLimit || Vector3.Distance(objectToPlace.Transform.Position, Transform.Position) <= maxPositionDistance;
        if (objectInCorrectRotation && objectInCorrectPosition) checkIfCanBePlaced();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (objectPlaced || canBeDragged(other.SceneObject) == null) return;

        objectInsideTrigger = true;
        if (!useRotationLimit && !usePositionLimit) checkIfCanBePlaced();
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (!objectPlaced && canBeDragged(other.SceneObject) != null) objectInsideTrigger = false;
    }

    // whoever comes back to it finds the thing in its place
    protected override void OnDisable()
    {
        if (movingObject) Arrive();
    }

    /// <summary>The thing that belongs here, if this is it or a part of it.</summary>
    public SceneObject canBeDragged(SceneObject objectToCheck) =>
        objectToCheck != null && objectToPlace != null && objectToCheck.Transform.IsBelow(objectToPlace.Transform) ? objectToPlace : null;

    public void checkIfCanBePlaced()
    {
        if (objectToPlace is null || needsOtherObjectPlacedBefore && currentNumberObjectsPlaced != numberOfObjectsToPlaceBefore) return;

        Qorvel_Utils.checkDropObject(objectToPlace);
        puzzleManager?.checkIfObjectGrabbed(objectToPlace);
        if (objectToPlace.Get<Body>() is { } body) body.IsKinematic = true;
        objectPlaced = true;
        moveObjectToPlace();
    }

    public void moveObjectToPlace()
    {
        if (objectToPlace is not null) StartRoutine(ref placing, MoveIn());
    }

    public void increaseNumberObjectsPlaced() => currentNumberObjectsPlaced++;

    public void resetNumberObjectsPlaced()
    {
        StopRoutine(ref placing);
        currentNumberObjectsPlaced = 0;
        objectPlaced = objectInsideTrigger = movingObject = false;
    }

    bool IsTurnedRight(Transform thing) =>
        MathF.Abs(Vector3.SignedAngle(Transform.Forward, thing.Forward, Transform.Up)) <= maxForwardRotationAngle
        && MathF.Abs(Vector3.SignedAngle(Transform.Up, thing.Up, Transform.Forward)) <= maxUpRotationAngle;

    IEnumerator<Wait> MoveIn()
    {
        movingObject = true;
        var thing = objectToPlace.Transform;
        float seconds = placeObjectPositionSpeed > 0 ? Vector3.Distance(thing.Position, Transform.Position) / placeObjectPositionSpeed : 0;
        float share = 0, passed = 0;
        do
        {
            share += seconds > 0 ? Time.FrameTime / seconds : 1;
            thing.SetPose(Vector3.MoveTowards(thing.Position, Transform.Position, share), Quaternion.Blend(thing.Rotation, Transform.Rotation, share));
            yield return Wait.Frame;
            passed += Time.FrameTime;
        }
        while (objectToPlace != null && passed < Longest && !(share >= 1 && IsThere(thing)));
        Arrive();
    }

    bool IsThere(Transform thing) => thing.Position.Same(Transform.Position) && Quaternion.Angle(thing.Rotation, Transform.Rotation) == 0;

    void Arrive()
    {
        movingObject = false;
        if (objectToPlace == null) return;

        objectToPlace.Transform.SetPose(Transform.Position, Transform.Rotation);
        if (objectPlacedEvent.HasBoundCalls) objectPlacedEvent.Call();
    }
}
