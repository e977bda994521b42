namespace Qorvel;

/// <summary>Driving while the camera looks from the side.</summary>
public partial class vehicleController
{
    /// <summary>Metres off the view's plane, degrees off its line, and seconds after a turn, from which on it is put right.</summary>
    const float OffPlane = .3f, OffLine = 3, AfterTurn = .6f;

    /// <summary>The stick says where to, and the vehicle always drives forwards.</summary>
    public bool update2_5dInputEnabled = true;
    public bool ignoreVerticalInputOn2_5d;
    public bool keepVelocityOnChangeOfDirectionOn2_5dView;
    public bool forceVehicleRotationTo2_5dViewDirection = true;
    public bool update2_5dRotationLeftOrRightEnabled = true;
    public bool updateOnlyRightAxisRotationOn2_5d;
    public bool set3dWolrdStateOnGettingOff;

    [RunTime] public bool cameraTypeFree = true, playerMovingOn3dWorld = true, moveInXAxisOn2_5d;
    [RunTime] public bool rotatingVehicleIn2_5dToRight, rotatingVehicleIn2_5dToRLeft;

    Vector3 lastLookingInRightDirectionOn2_5d;
    float lastTimeRotatedToLeftOrRight;

    /// <summary>Takes over how the camera looks.</summary>
    public void checkCameraType()
    {
        if (mainVehicleCameraController is not { } view) return;

        cameraTypeFree = view.cameraTypeFree;
        playerMovingOn3dWorld = view.playerMovingOn3dWorld;
        moveInXAxisOn2_5d = view.moveInXAxisOn2_5d;
    }

    public bool isCameraTypeFree() => cameraTypeFree;
    public bool isPlayerMovingOn3dWorld() => playerMovingOn3dWorld;

    /// <summary>Where it was turned to last; along the view's plane if it never was.</summary>
    public Vector3 getLastLookingInRightDirectionOn2_5d() =>
        lastLookingInRightDirectionOn2_5d != default ? lastLookingInRightDirectionOn2_5d : moveInXAxisOn2_5d ? Vector3.Right : Vector3.Forward;

    protected void StayInSideView()
    {
        if (mainVehicleCameraController is not { } view || mainRigidbody is not { } body || view.getLockedCameraTransform() is not { } look) return;

        Vector3 pivot = view.getOriginalLockedCameraPivotPosition(), at = body.Position;
        if (MathF.Abs(moveInXAxisOn2_5d ? at.Z - pivot.Z : at.X - pivot.X) > OffPlane)
            body.Position = moveInXAxisOn2_5d ? at with { Z = pivot.Z } : at with { X = pivot.X };

        if (!forceVehicleRotationTo2_5dViewDirection && !update2_5dRotationLeftOrRightEnabled) return;

        // only a stick that is pushed all the way turns the vehicle round
        if (rawAxisValues.X == 1) TurnRound(look, 1, ref rotatingVehicleIn2_5dToRight, ref rotatingVehicleIn2_5dToRLeft);
        else if (rawAxisValues.X == -1) TurnRound(look, -1, ref rotatingVehicleIn2_5dToRLeft, ref rotatingVehicleIn2_5dToRight);
        if (forceVehicleRotationTo2_5dViewDirection && update2_5dRotationLeftOrRightEnabled && lastTimeRotatedToLeftOrRight > 0
            && Time.Now >= lastTimeRotatedToLeftOrRight + AfterTurn)
            KeepInLine(view.Transform.Up, look.Forward);
    }

    /// <param name="side">1 for the view's right, -1 for its left.</param>
    void TurnRound(Transform look, int side, ref bool turned, ref bool turnedAway)
    {
        var to = look.Right * side;
        float speed = mainRigidbody.Velocity.Length();
        if (!turned && forceVehicleRotationTo2_5dViewDirection)
        {
            // on a slope it stands as it stood, only the other way round; whatever came across the line stands level
            bool turnsBack = !updateOnlyRightAxisRotationOn2_5d && Vector3.Dot(Transform.Forward, to) < -.5f;
            var target = Quaternion.Look(turnsBack ? -Transform.Forward : to);
            mainRigidbody.Rotation = target;
            if (keepVelocityOnChangeOfDirectionOn2_5dView) mainRigidbody.Velocity = target.Forward * speed;
            if (showDebugPrint) Log.Info((side > 0 ? "rotatingVehicleIn2_5dToRight " : "rotatingVehicleIn2_5dToRLeft ") + target.Angles);
            lastTimeRotatedToLeftOrRight = Time.Now;
        }
        else if (!turned && keepVelocityOnChangeOfDirectionOn2_5dView) mainRigidbody.Velocity = to * speed;
        (turned, turnedAway) = (true, false);
        lastLookingInRightDirectionOn2_5d = to;
    }

    void KeepInLine(Vector3 up, Vector3 ahead)
    {
        float off = Vector3.SignedAngle(Transform.Right, ahead, up), size = MathF.Abs(off);
        if (size >= 100) off = 180 - size;
        if (MathF.Abs(off) > OffLine) mainRigidbody.Rotation = Quaternion.Normalize(mainRigidbody.Rotation * Quaternion.About(Vector3.UnitY, off));
    }
}
