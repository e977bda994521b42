namespace Qorvel;

/// <summary>At a stop the bike leans on its rider's foot.</summary>
public partial class motorBikeController
{
    /// <summary>Metres in which a foot looks for ground.</summary>
    const float Reach = 20;

    public bool placeDriverFeetOnGroundOnLowSpeed;
    public float minimumLowSpeed = 5;
    /// <summary>Degrees.</summary>
    public float lowSpeedChassisRotationAmount = 20;
    public float chassisRotationSpeed = 1;
    /// <summary>Metres a second.</summary>
    public float adjustFeetToGroundSpeed = 4;
    /// <summary>From here down each foot looks for ground.</summary>
    public Transform rightRaycastPositionToFeet, leftRaycastPositionToFeet;
    /// <summary>To the bike's right, up and ahead.</summary>
    public Vector3 footOnGroundPositionOffset;
    /// <summary>What the rider's feet follow, and where they are while he rides.</summary>
    public Transform rightFootTransform, lefFootTransform, originalRightFootPosition, originalLeftFootPosition;

    [RunTime] public bool lowSpeedDetected, useRightFootForGround;
    /// <summary>In the bike's own measure.</summary>
    [RunTime] public Vector3 raycastPositionFoundForFeet;

    bool previoslyLowSpeedDetected, standsOnFoot;
    /// <summary>Share of its way from the peg to the ground.</summary>
    float footDown;
    Routine chassisRotationCoroutine;

    /// <summary>Tilts the body, in degrees.</summary>
    public void setChassisRotation(float x, float y, float z)
    {
        if (otherCarParts.chassis != null) StartRoutine(ref chassisRotationCoroutine, Tilt(Quaternion.Euler(x, y, z)));
    }

    public void stopSetChassisRotationCoroutine() => StopRoutine(ref chassisRotationCoroutine);

    /// <summary>Puts the foot down, or back onto its peg.</summary>
    public void adjustFeetToGround(bool adjustToGround) => standsOnFoot = adjustToGround;

    /// <summary>Once when it gets slow, and once when it gets faster again.</summary>
    public void checkDriverFootPosition()
    {
        if (lowSpeedDetected == previoslyLowSpeedDetected) return;

        previoslyLowSpeedDetected = lowSpeedDetected;
        if (lowSpeedDetected && !FindGround()) return;

        adjustChassisLean = false;
        setChassisRotation(0, 0, !lowSpeedDetected ? 0 : useRightFootForGround ? -lowSpeedChassisRotationAmount : lowSpeedChassisRotationAmount);
        adjustFeetToGround(lowSpeedDetected);
    }

    void PutFootDown()
    {
        lowSpeedDetected = placeDriverFeetOnGroundOnLowSpeed && currentSpeed < minimumLowSpeed && anyOnGround && !dropped && !usingHoverBoardWaypoint;
        checkDriverFootPosition();
        MoveFoot();
    }

    bool FindGround()
    {
        // the other foot is still on its way up
        if (footDown == 0) useRightFootForGround = Vector3.SignedAngle(Transform.Up, currentNormal, Transform.Forward) <= 0;
        if ((useRightFootForGround ? rightRaycastPositionToFeet : leftRaycastPositionToFeet) is not { } from
            || !Physics.Ray(from.Position, -currentNormal, out var ground, Reach, settings.layer)) return false;

        var offset = footOnGroundPositionOffset;
        raycastPositionFoundForFeet =
            Transform.ToLocalPoint(ground.Point + Transform.Right * offset.X + ground.Normal * offset.Y + Transform.Forward * offset.Z);
        return true;
    }

    IEnumerator<Wait> Tilt(Quaternion to)
    {
        const float Longest = 2;
        var chassis = otherCarParts.chassis.Transform;
        for (float t = 0, seconds = 0; seconds < Longest && Quaternion.Angle(chassis.LocalRotation, to) > .1f; seconds += Time.FrameTime)
        {
            t += Time.FrameTime * chassisRotationSpeed;
            chassis.LocalRotation = Quaternion.Blend(chassis.LocalRotation, to, t);
            yield return Wait.Frame;
        }
        if (!lowSpeedDetected) adjustChassisLean = true;
    }

    void MoveFoot()
    {
        var (foot, peg) = useRightFootForGround ? (rightFootTransform, originalRightFootPosition) : (lefFootTransform, originalLeftFootPosition);
        if (foot == null || peg == null || footDown == 0 && !standsOnFoot) return;

        // the bike may still roll, and the foot goes along
        var ground = Transform.ToWorldPoint(raycastPositionFoundForFeet);
        footDown = Maths.MoveTowards(footDown, standsOnFoot ? 1 : 0,
            Time.FrameTime * adjustFeetToGroundSpeed / MathF.Max(Vector3.Distance(peg.Position, ground), .01f));
        foot.SetPose(Vector3.Lerp(peg.Position, ground, footDown), Quaternion.Blend(peg.Rotation, Transform.Rotation, footDown));
    }
}
