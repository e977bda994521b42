namespace Qorvel;

/// <remarks>What is held floats before the eyes.</remarks>
public partial class gravityGun
{
    /// <summary>Seconds until what was taken counts as being there, and metres by which it may lag behind that.</summary>
    const float Comes = .5f, Slack = 2, Beside = .5f;
    /// <summary>Metres a second, and what counts as being there.</summary>
    const float Nears = 10, There = .01f;

    /// <summary>Metres before the eyes, and how far away it may be besides.</summary>
    public float holdDistance = 3, maxDistanceHeld = 4;
    /// <summary>Its speed for each metre that it is away from where it shall be.</summary>
    public float holdSpeed = 10;
    /// <summary>It stays where it was taken, as seen from the eyes.</summary>
    public bool grabInFixedPosition;
    public bool rotateToCameraInFixedPosition, rotateToCameraInFreePosition;
    /// <summary>Of that turn, in shares a second.</summary>
    public float rotationSpeed;

    /// <summary>It has arrived: it can be thrown, and it can be lost.</summary>
    [RunTime] public bool grabbed;
    [RunTime] public Transform fixedGrabedTransform;
    [RunTime] public float currentMaxDistanceHeld, currentDistanceToGrabbedObject;

    float orignalHoldDistance, currentGrabExtraDistance, timer;
    Routine setFixedGrabbedTransformCoroutine;

    void StartPull()
    {
        (timer, holdTimer) = (0, 0);
        if (powerSlider != null) (powerSlider.Most, powerSlider.Value) = (maxThrowForce, 0);
        if (!grabInFixedPosition)
        {
            currentMaxDistanceHeld = maxDistanceHeld + holdDistance + orignalHoldDistance + Beside;
            return;
        }

        if (fixedGrabedTransform == null) fixedGrabedTransform = new SceneObject("Fixed Grabbed Transform").Transform;
        fixedGrabedTransform.SetParent(eyes);
        fixedGrabedTransform.SetPose(objectHeld.Transform.Position, eyes.Rotation);
        currentMaxDistanceHeld = Vector3.Distance(objectHeld.Transform.Position, eyes.Position) + holdDistance;
        holdDistance = 0;
    }

    void Hold()
    {
        rotateRotor(chargingThrowObject ? rotorRotationSpeedOnThrowCharge : rotorRotationSpeed);
        var goal = HoldPoint(ref holdDistance, objectHeld.Transform.LocalScale.X);
        if (grabInFixedPosition) goal = fixedGrabedTransform.Position + fixedGrabedTransform.Forward * holdDistance;

        var place = objectHeld.Transform.Position;
        currentDistanceToGrabbedObject = Vector3.Distance(place, looksFrom);
        if (!grabbed)
        {
            timer += Time.FrameTime;
            if (timer > Comes && (grabInFixedPosition || currentDistanceToGrabbedObject <= currentMaxDistanceHeld)) (timer, grabbed) = (0, true);
        }
        if (grabbed && currentDistanceToGrabbedObject > currentMaxDistanceHeld + Slack || Afloat.CarriesItsHolder(playerControllerManager, place))
        {
            dropObject();
            return;
        }

        objectHeldRigidbody.Velocity = (goal - place) * holdSpeed;
        if (grabInFixedPosition ? rotateToCameraInFixedPosition : rotateToCameraInFreePosition)
            objectHeld.Transform.Rotation = Quaternion.Blend(objectHeld.Transform.Rotation, eyes.Rotation, Time.FrameTime * rotationSpeed);
    }

    /// <summary>Brings what was taken from afar to where things are held.</summary>
    public void inputResetFixedGrabedTransformPosition()
    {
        if (objectHeld != null && weaponActive && fixedGrabedTransform != null) StartRoutine(ref setFixedGrabbedTransformCoroutine, ComeNear());
    }

    IEnumerator<Wait> ComeNear()
    {
        Vector3 goal = new(0, 0, orignalHoldDistance + currentGrabExtraDistance);
        float seconds = Vector3.Distance(fixedGrabedTransform.LocalPosition, goal) / Nears;
        for (float gone = Time.FrameTime; gone < seconds && Vector3.Distance(fixedGrabedTransform.LocalPosition, goal) > There; gone += Time.FrameTime)
        {
            fixedGrabedTransform.LocalPosition = Vector3.Blend(fixedGrabedTransform.LocalPosition, goal, gone / seconds);
            yield return Wait.Frame;
        }
        fixedGrabedTransform.LocalPosition = goal;
    }
}
