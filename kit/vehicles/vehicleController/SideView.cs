namespace Qorvel;

/// <summary>Driving while the camera looks from the side.</summary>
public partial class vehicleController
{
    /// <summary>The stick says where to, and the vehicle always drives forwards.</summary>
    public bool update2_5dInputEnabled = true;
    public bool ignoreVerticalInputOn2_5d;
    public bool keepVelocityOnChangeOfDirectionOn2_5dView;
    public bool forceVehicleRotationTo2_5dViewDirection = true;
    public bool update2_5dRotationLeftOrRightEnabled = true;
    public bool updateOnlyRightAxisRotationOn2_5d;
    public bool set3dWolrdStateOnGettingOff;

    [RunTime] public bool cameraTypeFree = true, playerMovingOn3dWorld = true, moveInXAxisOn2_5d;

    /// <summary>Takes over how the camera looks.</summary>
    public void checkCameraType()
    {
        if (mainVehicleCameraController is not { } view) return;

        (cameraTypeFree, playerMovingOn3dWorld, moveInXAxisOn2_5d) = (view.cameraTypeFree, view.playerMovingOn3dWorld, view.moveInXAxisOn2_5d);
    }

    public bool isCameraTypeFree() => cameraTypeFree;
    public bool isPlayerMovingOn3dWorld() => playerMovingOn3dWorld;
}
