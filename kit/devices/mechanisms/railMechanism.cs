namespace Qorvel;

/// <summary>Something that is pushed along a rail by whoever holds it, and connects at the end.</summary>
public class railMechanism : Behaviour
{
    /// <summary>Metres: what counts as being there for a thing that is pushed, and for one that goes by itself.</summary>
    const float Reached = .05f, Arrived = .01f;

    public bool checkIfFinalPositionReached = true;
    /// <summary>Once connected it settles somewhere else.</summary>
    public bool usePositionToMoveOnFinal;
    public bool resetToInitialPositionOndrop;
    /// <summary>Metres a second: back to the beginning, pushed by somebody, and going by itself.</summary>
    public float resetToInitialPositionSpeed, displaceRailSpeed = 1, movementSpeed = 2;
    public float multiplierValue = 1;
    public bool mechanismCanBeEngaged = true;

    public Transform objectOnRail;
    /// <summary>The end at which nothing connects, and the one at which it does.</summary>
    public Transform stopPosition, finalPosition;
    /// <summary>Where it settles after each of them, and where it rests at first.</summary>
    public Transform positionToMoveOnStop, positionToMoveOnFinal, initialPositionTransform;

    /// <summary>These slide along, as far as it has come.</summary>
    public bool moveObjectsWhileRailIsMoving;
    public List<Transform> objectsToMoveList = [];

    public EventList eventOnMechanismConnected = new(), eventOnMechanismStopped = new();
    public bool useEventOnUsingRail, useEventOnDropRail;
    public EventList eventOnUsingRail = new(), eventOnDropRail = new();

    /// <summary>It is connected for good.</summary>
    [RunTime, Kept] public bool activated;
    [RunTime] public bool usingRail;
    [RunTime] public float distanceToPositionToMoveOnFinal, distanceToFinalPosition;

    float originalMultiplierValue = 1;
    Routine moving;

    Transform Moved => objectOnRail ?? Transform;

    protected override void OnStart()
    {
        originalMultiplierValue = multiplierValue;
        if (finalPosition == null) return;

        if (positionToMoveOnFinal != null) distanceToPositionToMoveOnFinal = Vector3.Distance(positionToMoveOnFinal.Position, finalPosition.Position);
        distanceToFinalPosition = Vector3.Distance(initialPositionTransform?.Position ?? Moved.Position, finalPosition.Position);
        if (!activated) return;

        SceneObject.Tag = "Untagged";
        Moved.Position = (usePositionToMoveOnFinal && positionToMoveOnFinal != null ? positionToMoveOnFinal : finalPosition).Position;
    }

    protected override void OnFrame()
    {
        if (!usingRail || activated) return;

        if (DistanceTo(stopPosition) < Reached) StopAtEnd();
        else if (DistanceTo(finalPosition) < Reached || DistanceTo(positionToMoveOnFinal) < distanceToPositionToMoveOnFinal) Connect();
        if (moveObjectsWhileRailIsMoving && finalPosition != null) Slide();
    }

    public float getDisplaceRailSpeed() => displaceRailSpeed;
    public void setMechanismCanBeEngagedState(bool state) => mechanismCanBeEngaged = state;

    public void setUsingRailState(bool state)
    {
        usingRail = state;
        if (state)
        {
            if (useEventOnUsingRail) eventOnUsingRail.Call();
            stopResetCoroutine();
            return;
        }

        if (!activated && resetToInitialPositionOndrop) GoHome();
        if (useEventOnDropRail) eventOnDropRail.Call();
    }

    public void engageRailAutomatically()
    {
        checkToDropObjectOnRail();
        resetPosition(usePositionToMoveOnFinal ? positionToMoveOnFinal : finalPosition, movementSpeed, true);
    }

    /// <summary>Sends it back to the beginning, slower than usual.</summary>
    public void setReducedVelocity(float newMultiplierValue)
    {
        multiplierValue = newMultiplierValue;
        GoHome();
    }

    public void setNormalVelocity() => multiplierValue = originalMultiplierValue;

    /// <summary>Moves it to where the target is now.</summary>
    public void resetPosition(Transform target, float speed, bool connectAfter)
    {
        if (target != null) StartRoutine(ref moving, GoTo(target.Position, speed, connectAfter));
    }

    public void stopResetCoroutine() => StopRoutine(ref moving);

    public void engaged()
    {
        activated = true;
        SceneObject.Tag = "Untagged";
        eventOnMechanismConnected.Call();
    }

    public void checkToDropObjectOnRail() => Qorvel_Utils.checkDropObject(SceneObject);

    float DistanceTo(Transform end) => end == null ? float.PositiveInfinity : Vector3.Distance(Moved.Position, end.Position);

    void GoHome() => resetPosition(initialPositionTransform, resetToInitialPositionSpeed, false);

    void StopAtEnd()
    {
        checkToDropObjectOnRail();
        resetPosition(positionToMoveOnStop, movementSpeed, false);
        eventOnMechanismStopped.Call();
    }

    void Connect()
    {
        if (!mechanismCanBeEngaged)
        {
            StopAtEnd();
            return;
        }

        bool connects = checkIfFinalPositionReached;
        // whoever lets go of what is connected sends it nowhere
        if (connects) activated = true;
        checkToDropObjectOnRail();
        if (!connects) return;

        engaged();
        if (usePositionToMoveOnFinal) resetPosition(positionToMoveOnFinal, movementSpeed, false);
    }

    void Slide()
    {
        float come = Math.Clamp(distanceToFinalPosition - DistanceTo(finalPosition), 0, distanceToFinalPosition);
        foreach (var part in objectsToMoveList)
            if (part != null) part.LocalPosition = part.LocalPosition with { Z = come };
    }

    IEnumerator<Wait> GoTo(Vector3 goal, float speed, bool connectAfter)
    {
        var thing = Moved;
        float seconds = speed > 0 ? Vector3.Distance(thing.Position, goal) / speed : 0, share = 0;
        while (Vector3.Distance(thing.Position, goal) > Arrived)
        {
            share += seconds > 0 ? Time.FrameTime / seconds * multiplierValue : 1;
            thing.Position = Vector3.Blend(thing.Position, goal, share);
            yield return Wait.Frame;
        }
        if (connectAfter) engaged();
    }
}
