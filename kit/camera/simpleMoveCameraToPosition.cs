/*
 * Borrows a player's camera through a CameraLoan, hangs it on cameraPosition and glides it to that
 * object's origin; moveCamera(false) has the loan bring it back. setCurrentPlayer supplies the
 * camera, and without one moveCamera does no more than note the state. The loan lasts from the
 * first moveCamera(true) until Return has finished or End breaks it off, which happens on
 * disabling, on a change of player or when the loan no longer holds.
 */
namespace Qorvel;

/// <summary>Takes a character's camera to a place from which something is seen closely, and back.</summary>
public class simpleMoveCameraToPosition : Behaviour
{
    public bool cameraMovementActive = true;
    public bool smoothCameraMovement = true;
    /// <summary>Takes the same time from everywhere.</summary>
    public bool useFixedLerpMovement = true;
    /// <summary>Ways a second.</summary>
    public float fixedLerpMovementSpeed = 2;
    /// <summary>Metres a second.</summary>
    public float cameraMovementSpeedThirdPerson = 1, cameraMovementSpeedFirstPerson = .2f;
    /// <summary>By default this object.</summary>
    public SceneObject cameraPosition;

    [RunTime] public bool movingCamera, moveCameraActive;
    [RunTime] public Camera mainCamera;
    [RunTime] public SceneObject currentPlayer;
    [RunTime] public playerCamera playerCameraManager;

    CameraLoan loan;
    Routine cameraState;

    protected override void OnFrame()
    {
        if (loan is { Holds: false }) End();
    }

    protected override void OnDisable() => End();

    public void setCurrentPlayer(SceneObject player)
    {
        // Gives the camera back before the fields below turn to another player's.
        if (loan is not null && player != currentPlayer) End();
        currentPlayer = player;
        if (player?.Get<playerComponentsManager>() is not { } hub) return;

        playerCameraManager = hub.mainPlayerCamera;
        mainCamera = playerCameraManager?.getMainCamera();
    }

    public void moveCamera(bool state)
    {
        moveCameraActive = state;
        if (!cameraMovementActive || mainCamera == null) return;

        if (cameraPosition == null) cameraPosition = SceneObject;
        if (state)
        {
            // Called again during a move, it goes on with the same loan.
            loan ??= new(mainCamera.Transform, playerCameraManager);
            loan.Hang(cameraPosition.Transform);
        }
        if (loan is null) return;

        if (state) StartRoutine(ref cameraState, Go());
        else StartRoutine(ref cameraState, Return());
    }

    public void stopMovement() => StopRoutine(ref cameraState);

    float Seconds(float metres)
    {
        float speed = useFixedLerpMovement ? fixedLerpMovementSpeed
            : playerCameraManager != null && playerCameraManager.isFirstPersonActive() ? cameraMovementSpeedFirstPerson : cameraMovementSpeedThirdPerson;
        // At a fixed speed of 2 the move takes 1 / 2 = 0.5 s from any distance; otherwise 3 m at 1
        // m a second take 3 s. Zero seconds means a jump.
        return !smoothCameraMovement || speed <= 0 ? 0 : (useFixedLerpMovement ? 1 : metres) / speed;
    }

    IEnumerator<Wait> Go()
    {
        movingCamera = true;
        var (from, turn) = (loan.Eye.LocalPosition, loan.Eye.LocalRotation);
        // The goal is the local origin, so the length of the local position is the way still to
        // go.
        float seconds = Seconds(from.Length());
        for (float passed = 0; passed < seconds; passed += Time.FrameTime)
        {
            float share = Maths.SmoothStep(passed / seconds);
            loan.Eye.SetLocalPose(Vector3.Lerp(from, default, share), Quaternion.Slerp(turn, Quaternion.Identity, share));
            yield return Wait.Frame;
        }
        // The loop stops before share reaches 1, and with zero seconds doesn't run at all, so the
        // exact pose is set here.
        loan.Eye.SetLocalPose(default, Quaternion.Identity);
        movingCamera = false;
    }

    IEnumerator<Wait> Return()
    {
        movingCamera = true;
        // The loan is dropped only after the last step, so that End can still give the camera back
        // if the return is broken off.
        var way = loan.BringBack(Seconds(loan.Distance));
        while (way.MoveNext()) yield return way.Current;
        (loan, movingCamera) = (null, false);
    }

    void End()
    {
        // Stopped first, or the routine could go on moving a camera that has been given back.
        stopMovement();
        loan?.GiveBack();
        loan = null;
        moveCameraActive = movingCamera = false;
    }
}
