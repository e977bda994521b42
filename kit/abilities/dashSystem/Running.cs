/*
 * Carries out the first-person dash by steering the character in the player's place. BeginRunning
 * notes the old speed and camera state and claims the view keys, Run renews the steering each
 * frame, and StopRunning gives it all back. The field runs tells OnFrame and disableDashState that
 * this kind of dash is on.
 */
namespace Qorvel;

/// <summary>Where no body is seen: a short run to one side, which nothing can steer.</summary>
public partial class dashSystem
{
    public bool useDashOnFirstPerson = true;
    public bool onlyDashOnGround;
    public bool useDoubleTapToDashOnFirstPersonEnabled;
    /// <summary>Seconds, and metres a second.</summary>
    public float dashDuration, dashSpeed;
    public string dashCameraState = "";
    /// <summary>Seconds after which the camera is as before.</summary>
    public float timeToDisableDashCamera;

    float speedBefore;
    string cameraStateBefore = "";

    void BeginRunning()
    {
        var who = mainPlayerController;
        runs = true;
        (speedBefore, who.noAnimatorSpeed) = (who.noAnimatorSpeed, dashSpeed);
        who.Claims.Take(this, Claim.ViewKeys);
        if (dashCameraState == "" || mainPlayerCamera == null) return;

        cameraStateBefore = mainPlayerCamera.currentStateName;
        mainPlayerCamera.setCameraStateExternally(dashCameraState);
    }

    void Run()
    {
        playerInput?.overrideInputValues(dashMovementDirection.X, dashMovementDirection.Y, true);
        mainPlayerController.inputStartToRun();
        // The camera may go back before the dash ends: with 0.2 here and a dashDuration of 0.4, he
        // runs on for another 0.2 seconds.
        if (Time.Now > lastTimeDashActive + timeToDisableDashCamera) ResetCamera();
    }

    void StopRunning()
    {
        var who = mainPlayerController;
        runs = false;
        playerInput?.overrideInputValues(0, 0, false);
        who.inputStopToRun();
        who.noAnimatorSpeed = speedBefore;
        who.Claims.GiveBack(this);
        ResetCamera();
    }

    void ResetCamera()
    {
        if (cameraStateBefore != "") mainPlayerCamera?.setCameraStateExternally(cameraStateBefore);
        // Forgotten once restored, so later frames and StopRunning don't set the camera again.
        cameraStateBefore = "";
    }
}
