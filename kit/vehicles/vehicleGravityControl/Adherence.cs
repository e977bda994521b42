/*
 * Keeps the vehicle upright on curved ground and attached to objects that move under it.
 * FeelGround finds what lies below, RideAlong uses that to attach or release the vehicle and to
 * decide whether the surface must be followed, and FollowSurface then probes for the ground and
 * turns the vehicle towards its normal. They share currentNormal, fatherDetected and
 * recalculatingSurface with flight and turning, which suspend the following while searchingSurface
 * or rotating is set.
 */
namespace Qorvel;

/// <summary>Follows curved ground, and ground that moves.</summary>
public partial class vehicleGravityControl
{
    /// <summary>Metres in which it looks for curved ground after it has left it.</summary>
    const float Reach = 10;

    public float circumnavigateRotationSpeed = 10;
    public bool circumnavigateCurrentSurfaceActive;
    public bool useLerpRotation;
    /// <summary>Degrees below which it doesn't turn.</summary>
    public float minAngleDifferenceToAdhereToSurface = 4;
    public bool checkSurfaceBelowLedge;
    public float surfaceBelowLedgeRaycastDistance = 3, belowLedgeRotationSpeed = 10;
    /// <summary>Turns to where it goes, with a mark that looks down and back from there.</summary>
    public Transform gravityAdherenceRaycastParent, surfaceBelowRaycastTransform;
    public bool checkSurfaceBelowOnRegularState;
    /// <summary>For so long a vehicle that leaves the ground still goes along with what it rode on.</summary>
    public float timeToSetNullParentOnAir = .5f;

    [RunTime] public bool useCenterPointActive;
    [RunTime] public Transform currentCenterPoint;
    [RunTime] public bool circumnavigableSurfaceFound, recalculatingSurface;
    /// <summary>What it rides on.</summary>
    [RunTime] public SceneObject fatherDetected;

    SceneObject currentObjectBelowVehicle, previousSurfaceBelowVehicle;
    Vector3 surfaceNormal = Vector3.UnitY, previousNormalDetected = Vector3.UnitY;
    bool onGroundChecked;
    /// <summary>
    /// Refreshed while moving ground is below, so that the time in the air counts from the last
    /// contact and not from the first.
    /// </summary>
    float lastTimeParentFound;

    public void setUseCenterPointActiveState(bool state, Transform newCenterPoint) => (useCenterPointActive, currentCenterPoint) = (state, newCenterPoint);

    /// <summary>Rides on an object from now on.</summary>
    public void addParent(SceneObject obj)
    {
        if (obj is null) return;

        // An object may name another as the one to ride on; if it names none, the object itself is
        // taken.
        fatherDetected = obj.Get<parentAssignedSystem>()?.getAssignedParent() ?? obj;
        lastTimeParentFound = Time.Now;
        setFatherDetectedAsParent();
    }

    public void removeParent()
    {
        // Without a recorded object the parent is left alone, whoever set it.
        if (fatherDetected != null) setNullParent();
        fatherDetected = null;
    }

    public void setFatherDetectedAsParent() => HangOn(fatherDetected?.Transform);
    public void setNullParent() => HangOn(null);

    void HangOn(Transform parent)
    {
        // Vehicle and rig have to change parent together, or the moving object would carry one
        // away from the other.
        Transform.SetParent(parent);
        Rig?.SetParent(parent);
    }

    void FeelGround()
    {
        // Down is against currentNormal, not the world's down, so walls and ceilings count as
        // ground too.
        OnGround = Physics.Ray(Middle, -currentNormal, out var ground, settings.rayDistance, settings.layer, triggers: false);
        currentObjectBelowVehicle = OnGround ? ground.Collider.SceneObject : null;
        // True just on the step of landing, as onGroundChecked still holds the previous result.
        if (OnGround && !onGroundChecked)
        {
            StopShaking();
            recalculatingSurface = gravityPowerActive && (circumnavigableSurfaceFound || fatherDetected != null);
        }
        onGroundChecked = OnGround;
    }

    void FollowSurface()
    {
        // Needs recalculatingSurface and, besides, either curved ground or something to ride on.
        if (searchingSurface || rotating || !recalculatingSurface || !circumnavigableSurfaceFound && fatherDetected == null) return;

        float speed = circumnavigateRotationSpeed;
        // On the ground the ray is barely longer than the one in FeelGround; in the air it reaches
        // further, to find the curve again after a hop.
        bool found = Physics.Ray(Middle, -currentNormal, out var ground, OnGround ? settings.rayDistance + .05f : Reach, settings.layer, triggers: false);
        // No ground within 1 m under the vehicle itself means it hangs over an edge, so the mark,
        // turned to where it moves, looks for the face below. A hit there replaces the first one
        // and brings its own turning speed.
        if (checkSurfaceBelowLedge && surfaceBelowRaycastTransform != null
            && !Physics.Ray(Transform.Position + Transform.Up * .1f, -Transform.Up, 1, settings.layer, triggers: false))
        {
            if (gravityAdherenceRaycastParent is { } turned)
                turned.LocalRotation = Quaternion.Euler(0, Vector3.SignedAngle(Transform.Forward, mainRigidbody.Velocity, Transform.Up), 0);
            if (Physics.Ray(surfaceBelowRaycastTransform.Position, surfaceBelowRaycastTransform.Forward, out var below, surfaceBelowLedgeRaycastDistance,
                settings.layer, triggers: false))
            {
                found = true;
                ground = below;
                speed = belowLedgeRotationSpeed;
            }
        }
        // Losing the ground ends the ride, but surfaceNormal keeps its last value and the turn
        // below goes on towards it.
        if (!found) removeParent();
        else if (ground.Body == null) NoteSurface(ground);
        // At a speed of 10 and a frame of .02 s the share is .2; the clamp keeps a long frame from
        // overshooting.
        TurnTowardsSurface(Math.Clamp(speed * Time.FrameTime, 0, 1));
    }

    void NoteSurface(in Hit ground)
    {
        var below = ground.Collider.SceneObject;
        bool moves = below.Tag == settings.tagForMovingObjects;
        // Ground with neither tag leaves surfaceNormal as it was.
        if (!moves && below.Tag != settings.tagForCircumnavigate) return;

        // With a centre point up leads straight away from it, which is smoother than the normals
        // of single faces.
        surfaceNormal = useCenterPointActive && currentCenterPoint != null ? (Middle - currentCenterPoint.Position).Normalized : ground.Normal;
        if (moves && fatherDetected == null) addParent(below);
    }

    void TurnTowardsSurface(float share)
    {
        SetNormal(useLerpRotation ? Vector3.Lerp(currentNormal, surfaceNormal, share).Normalized
            : (Quaternion.Blend(Quaternion.Identity, Quaternion.Between(currentNormal, surfaceNormal), share) * currentNormal).Normalized);
        // If the surface tips by 30 degrees and the share is .2, currentNormal moves 6 degrees,
        // which is over 4, so the body turns and the mark becomes the surface's normal. From then
        // on the body turns until currentNormal is within 4 degrees of it. The rig has no such
        // threshold.
        if (Vector3.Angle(currentNormal, previousNormalDetected) > minAngleDifferenceToAdhereToSurface)
        {
            previousNormalDetected = surfaceNormal;
            Transform.Rotation = Quaternion.Blend(Transform.Rotation, gravitySystem.Standing(Transform, currentNormal), share);
        }
        if (Rig is { } rig) rig.Rotation = Quaternion.Blend(rig.Rotation, gravitySystem.Standing(rig, currentNormal), share);
    }

    /// <summary>Gets on what moves below it, and off on other ground or after a while in the air.</summary>
    void RideAlong()
    {
        bool follows = (gravityPowerActive || circumnavigateCurrentSurfaceActive) && !powerActivated;
        if (!follows && rotating) circumnavigableSurfaceFound = false;
        // Under regular gravity it rides along only if checkSurfaceBelowOnRegularState asks for it
        // and the hub hasn't already made the vehicle a child.
        if (!follows && (gravityPowerActive || !checkSurfaceBelowOnRegularState || HUDManager is { vehicleSetAsChildOfParent: true })) return;

        var below = currentObjectBelowVehicle;
        if (below == null)
        {
            previousSurfaceBelowVehicle = null;
            if (follows && rotating) circumnavigableSurfaceFound = false;
            // With the last contact at 12 s and a limit of .5, it lets go after 12.5 s, so a short
            // hop doesn't break the ride.
            if (!follows && fatherDetected != null && Time.Now > lastTimeParentFound + timeToSetNullParentOnAir) removeParent();
            return;
        }
        if (below.Tag == settings.tagForMovingObjects)
        {
            // Attaches once for each new object; time in the air clears the memory, so landing on
            // the same object attaches again.
            if (below != previousSurfaceBelowVehicle) addParent(below);
            (previousSurfaceBelowVehicle, lastTimeParentFound) = (below, Time.Now);
        }
        else if (fatherDetected != null && !below.Transform.IsBelow(fatherDetected.Transform)) removeParent();
        if (!follows) return;

        circumnavigableSurfaceFound = below.Tag == settings.tagForCircumnavigate;
        recalculatingSurface = circumnavigableSurfaceFound || fatherDetected != null;
    }
}
