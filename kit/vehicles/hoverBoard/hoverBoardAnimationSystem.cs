/*
 * Poses a hoverboard's rider while he is seen from outside. hoverBoardController calls
 * changeVehicleState with whether somebody rides, which finds his animator and arms and sets the
 * flags that Poses reads. From then on OnFrame leans playerGravityCenter through LeanRider, which
 * also measures angleZ, and OnAfterFrame uses that angleZ to turn his upper body and swing his
 * arms, so the lean has to come first. Each step of OnAfterFrame has its own switch and is left
 * out when its transform is null.
 */
namespace Qorvel;

/// <summary>Leans whoever stands on a hoverboard against its tilt, and turns him sideways to where it goes.</summary>
public class hoverBoardAnimationSystem : Behaviour
{
    /// <summary>Shares of the way that he follows in a second.</summary>
    const float Follows = 5;

    /// <summary>Degrees; both turn round when the board goes back.</summary>
    public float extraBodyRotation = -20, extraSpineRotation = 30;
    public float limitBodyRotationX = 30, limitBodyRotationZ = 30;
    /// <summary>Degrees from 0 up, and up to 360, that he can bend.</summary>
    public float minSpineRotationX = 20, maxSpineRotationX = 330;
    public float maxArmsRotation = 25;
    /// <summary>His upper body turns to <see cref="bodyLookCenter"/>.</summary>
    public bool addMovementToBody;
    /// <summary>Places <see cref="bodyLookPivot"/>, on which that hangs.</summary>
    public bool addExtraMovementToBody;
    public bool addMovementToArms, addMovementToHead;
    /// <summary>Degrees by which he looks back, how fast, and metres a second from which on he does at once.</summary>
    public float maxHeadRotationBackward, headRotationSpeed, minBackwardVelocityToHeadRotation;
    public Transform headLookCenter, bodyLookCenter, bodyLookPivot;

    public Body mainRigidbody;
    public hoverBoardController mainHoverBoardController;
    /// <summary>Whoever rides it is below here.</summary>
    public Transform hoverBoardTransform;
    /// <summary>Carries him.</summary>
    public Transform playerGravityCenter;

    [RunTime] public upperBodyRotationSystem mainUpperBodyRotationSystem;
    [RunTime] public Animator animator;
    [RunTime] public Transform rightArm, leftArm;
    [RunTime] public bool driving, animationActive;
    /// <summary>
    /// Eased from frame to frame, so they are kept here; they aim at the reverse of the board's
    /// tilt.
    /// </summary>
    [RunTime] public float gravityCenterAngleX, gravityCenterAngleZ;
    /// <summary>Degrees that the board leans to the side.</summary>
    [RunTime] public float angleZ;
    [RunTime] public float currentExtraBodyRotation, currentExtraSpineRotation, headLookCenterCurrentRotation;

    /// <summary>
    /// The pattern also fails on a null controller, so what runs behind this check uses
    /// mainHoverBoardController without testing it.
    /// </summary>
    bool Poses => driving && animationActive && mainHoverBoardController is { firstPersonActive: false };

    /// <summary>
    /// Starts at the full turn, so that the first ride doesn't ease in from 0 degrees.
    /// </summary>
    protected override void OnStart() => (currentExtraBodyRotation, currentExtraSpineRotation) = (extraBodyRotation, extraSpineRotation);

    protected override void OnFrame()
    {
        if (Poses) LeanRider();
    }

    protected override void OnAfterFrame()
    {
        if (!Poses) return;

        if (addExtraMovementToBody && bodyLookPivot != null) TurnUpperBody();
        if (addMovementToArms && rightArm != null && leftArm != null) SwingArms();
        if (addMovementToHead && headLookCenter != null) LookBack();
    }

    public void changeVehicleState(bool state)
    {
        driving = animationActive = state;
        // Looked up only when he gets on; when he gets off, the system found then is still needed
        // below to be released.
        if (state) (animator, mainUpperBodyRotationSystem) = (hoverBoardTransform?.SceneObject.GetBelow<Animator>(),
            hoverBoardTransform?.SceneObject.GetBelow<upperBodyRotationSystem>());
        if (addMovementToBody && mainUpperBodyRotationSystem != null)
        {
            mainUpperBodyRotationSystem.enableOrDisableIKUpperBody(state);
            mainUpperBodyRotationSystem.setTemporalObjectToFollow(state ? bodyLookCenter : null);
        }
        if (!state) return;

        // TurnUpperBody measures from the pivot's present pose, so a twist left from the last ride
        // would carry over into this one.
        if (bodyLookPivot != null) bodyLookPivot.LocalRotation = Quaternion.Identity;
        (rightArm, leftArm) = (animator?.GetBone(Bone.RightUpperArm), animator?.GetBone(Bone.LeftUpperArm));
    }

    void LeanRider()
    {
        var board = mainHoverBoardController;
        // The cross product of two unit vectors is as long as the sine of the angle between them.
        // In the board's own axes X is its tilt forward or back and Z its tilt to the side, and
        // both are 0 when it stands square to the normal.
        var tilt = board.Transform.ToLocalDirection(Vector3.Cross(board.getNormal().Normalized, board.Transform.Up));
        angleZ = Degrees(tilt.Z);
        float x = Degrees(tilt.X), share = Math.Clamp(Follows * Time.FrameTime, 0, 1);
        // A tilt of up to 1 degree counts as none. With x at 12 and a frame of 1/60 s the share is
        // 5/60, so the angle goes from 0 to -1 in the first frame.
        gravityCenterAngleX = Math.Clamp(float.Lerp(gravityCenterAngleX, MathF.Abs(x) > 1 ? -x : 0, share), -limitBodyRotationX, limitBodyRotationX);
        gravityCenterAngleZ =
            Math.Clamp(float.Lerp(gravityCenterAngleZ, MathF.Abs(angleZ) > 1 ? -angleZ : 0, share), -limitBodyRotationZ, limitBodyRotationZ);
        if (playerGravityCenter != null) playerGravityCenter.LocalAngles = new(gravityCenterAngleX, currentExtraBodyRotation, gravityCenterAngleZ);

        // Back means faster than 2/3 of a metre a second against its forward; below that, or
        // without a body, he keeps the forward stance. By the defaults his body then eases from
        // -20 to 20 degrees.
        int way = mainRigidbody != null && mainRigidbody.Transform.ToLocalDirection(mainRigidbody.Velocity).Z * 3 < -2 ? -1 : 1;
        currentExtraBodyRotation = float.Lerp(currentExtraBodyRotation, way * extraBodyRotation, share);
        currentExtraSpineRotation = float.Lerp(currentExtraSpineRotation, way * extraSpineRotation, share);

        // Rounding can push a sine just past 1, for which Asin gives NaN.
        static float Degrees(float sine) => MathF.Asin(Math.Clamp(sine, -1, 1)) * Maths.Degrees;
    }

    void TurnUpperBody()
    {
        var board = mainHoverBoardController.Transform;
        float pitch = Quaternion.Between(bodyLookPivot.ToLocalDirection(board.Right), bodyLookPivot.ToLocalDirection(board.Forward)).Angles.X;
        pitch = Maths.Repeat(pitch, 360);
        // Angles past 180 are bends the other way, so each half has its own limit: by the defaults
        // 45 becomes 20, 300 becomes 330, and 350 stays.
        pitch = pitch > 180 ? MathF.Max(pitch, maxSpineRotationX) : MathF.Min(pitch, minSpineRotationX);
        // The board's lean is taken off after the limits, so the result can go past them.
        bodyLookPivot.LocalAngles = new(pitch - angleZ, bodyLookPivot.LocalAngles.Y, -currentExtraSpineRotation);
    }

    void SwingArms()
    {
        // The swing is added to the angles that the bones have now, so they must be posed anew
        // each frame or it would pile up. With angleZ at 40 and the default limit the right arm
        // loses 25 degrees and the left gains 25.
        float swing = Math.Clamp(angleZ, -maxArmsRotation, maxArmsRotation);
        rightArm.LocalAngles -= new Vector3(swing, 0, 0);
        leftArm.LocalAngles += new Vector3(swing, 0, 0);
    }

    void LookBack()
    {
        float push = mainHoverBoardController.motorInput;
        // currentSpeed has no sign, so the input alone tells back from ahead: -.9 turns his head
        // at any speed, -.5 only above minBackwardVelocityToHeadRotation.
        bool back = push < 0 && (push < -.8f || mainHoverBoardController.currentSpeed > minBackwardVelocityToHeadRotation);
        headLookCenterCurrentRotation = Maths.Lerp(headLookCenterCurrentRotation, back ? maxHeadRotationBackward : 0, Time.FrameTime * headRotationSpeed);
        headLookCenter.LocalAngles = new(0, headLookCenterCurrentRotation, 0);
    }
}
