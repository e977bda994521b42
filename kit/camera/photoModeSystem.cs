/*
 * Flies a borrowed camera about on real time while the game may be slowed or frozen. Begin notes
 * the pose, takes the claims on the character and hangs the camera on the pivot; OnFrame then has
 * Fly turn it and MoveBy move it. Leaving has two stages: Stop lets the pace and the frozen
 * characters go on, and Arrive returns camera and claims once Return has brought the eye home. End
 * does both at once when the loan breaks or the component is disabled. The loan is there from
 * Begin to Arrive, so also on the way home.
 */
namespace Qorvel;

/// <summary>Lets a player's eye fly out of his head to take a picture, while time rests.</summary>
public class photoModeSystem : Behaviour
{
    const float UsualFrame = 1 / 60f;

    /// <summary>Degrees for an input of 1.</summary>
    public float rotationSpeed;
    /// <summary>Shares of a turn a second.</summary>
    public float smoothCameraRotationSpeedVertical, smoothCameraRotationSpeedHorizontal;
    /// <summary>Degrees up and down.</summary>
    public Vector2 clampTiltX;
    /// <summary>Metres a second, on the way home as well.</summary>
    public float movementSpeed;
    /// <summary>Degrees that the picture leans for each sixtieth of a second.</summary>
    public float sidesRotationSpeed = 1;
    public bool clampCameraDistance;
    /// <summary>Metres from where it began.</summary>
    public float maxCameraRadius;
    public bool setCustomTimeScale;
    public float customTimeScale;
    public bool freezeAllCharactersOnScene;
    public bool canUseTurboEnabled = true;
    public float turboSpeedMultiplier = 2;
    /// <summary>What the eye can't fly through, and how far it keeps from that.</summary>
    public int solidLayers;
    public float eyeRadius = .15f;
    /// <summary>Seconds that the way home takes at most.</summary>
    public float longestReturn = float.PositiveInfinity;
    /// <summary>The second is called when the eye is home.</summary>
    public EventList eventOnPhotoModeActive = new(), eventOnPhotoModeDeactive = new(), eventOnTakePhoto = new();

    /// <summary>Carries place, yaw and roll of the eye; the pivot below it the pitch.</summary>
    public Transform mainTransform, pivotTransform;
    public Transform mainCameraTransform;
    public playerInputManager playerInput;
    public playerCamera mainPlayerCamera;
    public menuPause pauseManager;

    [RunTime] public bool photoModeActive, photoModeInputActive, turboActive, resetingCamera;
    [RunTime] public bool cameraRotationActive = true;
    /// <summary>X: the yaw of this frame. Y: the pitch.</summary>
    [RunTime] public Vector2 currentLookAngle;
    [RunTime] public Vector3 moveInput, lastCameraPosition;
    [RunTime] public bool movingCameraUp, movingCameraDown, rotatingCameraToRight, rotatingCameraToLeft;

    /// <summary>The game's pace before, which it has again afterwards if nobody has changed it.</summary>
    [RunTime] public float previosScaleTime = 1;

    /// <summary>
    /// Degrees of yaw for one frame, trailing behind the X of currentLookAngle.
    /// </summary>
    float currentCameraUpRotation;
    /// <summary>
    /// Whether Begin has frozen the characters. Stop goes by this and not by the option, which may
    /// have changed since.
    /// </summary>
    bool rests;
    CameraLoan loan;
    Routine resetCameraPositionCoroutine;

    playerController Owner => mainPlayerCamera == null ? null : mainPlayerCamera.playerControllerManager;

    protected override void OnCreate()
    {
        mainTransform ??= new SceneObject("Photo Eye").Transform;
        // A pivot that was assigned is left where it hangs, so it has to be below mainTransform
        // already; otherwise turning and moving that transform wouldn't carry the camera along.
        if (pivotTransform is not null) return;

        pivotTransform = new SceneObject("Pivot").Transform;
        pivotTransform.SetParent(mainTransform, keepWorldPose: false);
    }

    protected override void OnFrame()
    {
        // Comes before the other checks, so a broken loan is cleared up even while the game is
        // paused or the eye is on its way home.
        if (loan is { Holds: false }) End();
        if (!photoModeActive || !photoModeInputActive || pauseManager is { gamePaused: true }) return;

        // Real time, since game time would hold the eye still at a pace of 0.
        if (Owner is not { playerMenuActive: true }) Fly(Time.RealFrameTime);
    }

    protected override void OnDisable() => End();

    public void inputEnableOrDisablePhotoMode() => enableOrDisablePhotoMode();
    public void enableOrDisablePhotoMode() => setPhotoModeActiveState(!photoModeActive);

    public void setPhotoModeActiveState(bool state)
    {
        // While the eye is on its way home a switch is ignored, so a second loan can't begin
        // before the first has ended.
        if (state == photoModeActive || resetingCamera) return;

        if (state) Begin();
        else
        {
            // Stop keeps the loan, which the way home still needs.
            Stop();
            resetCameraPosition();
        }
    }

    public void takePhoto() => eventOnTakePhoto.Call();

    public void inputTakePhoto()
    {
        if (photoModeActive) takePhoto();
    }

    public void inputToogleCameraRotation()
    {
        if (photoModeActive) cameraRotationActive = !cameraRotationActive;
    }

    public void inputSetTurboMode(bool state)
    {
        if (photoModeActive && canUseTurboEnabled) turboActive = state;
    }

    // each holds for the next frame
    public void inputMoveCameraUp() => movingCameraUp = true;
    public void inputMoveCameraDown() => movingCameraDown = true;
    public void inputRotategCameraToRight() => rotatingCameraToRight = true;
    public void inputRotateCameraToLeft() => rotatingCameraToLeft = true;

    /// <summary>The eye goes home, and the character looks the way that it did.</summary>
    public void resetCameraPosition()
    {
        // The direction is handed over before the eye leaves, while its transforms still show
        // where it looked.
        if (loan is null) return;

        setCameraDirection();
        StartRoutine(ref resetCameraPositionCoroutine, Return());
    }

    void Begin()
    {
        if (mainCameraTransform == null) mainCameraTransform = mainPlayerCamera?.getMainCamera()?.Transform;
        // Without a camera nothing has been changed yet, and the mode stays off.
        if (mainCameraTransform == null) return;

        // a camera sees nothing outside the scene
        if (!mainTransform.SceneObject.ActiveInScene) Scenes.Current.Add(mainTransform.Root.SceneObject);
        photoModeActive = true;
        previosScaleTime = Time.Scale;
        if (setCustomTimeScale) Time.SetPace(this, customTimeScale);
        rests = freezeAllCharactersOnScene;
        if (rests) Qorvel_Utils.pauseOrResumeAllCharactersScene(true);
        // These claims outlast Stop: the character is released only in Arrive, when his camera is
        // back.
        Owner?.Take(this, Claim.Movement | Claim.Steering | Claim.Actions | Claim.View | Claim.Turning | Claim.ViewKeys, While.TakingPictures);
        eventOnPhotoModeActive.Call();

        var eye = mainCameraTransform;
        lastCameraPosition = eye.Position;
        // Yaw goes to the main transform and pitch to the pivot, and any roll is dropped. This has
        // to be done before the camera is hung below them, so that it starts where it was.
        mainTransform.SetPose(eye.Position, Quaternion.Euler(0, eye.Angles.Y, 0));
        float pitch = Maths.AngleBetween(0, eye.Angles.X);
        pivotTransform.LocalRotation = Quaternion.Euler(pitch, 0, 0);
        // Starts from the present pitch; from an old value the first frame would begin to swing
        // the picture away.
        currentLookAngle = new(0, pitch);
        currentCameraUpRotation = 0;
        turboActive = false;
        loan = new(eye, mainPlayerCamera, Vector3.Zero);
        loan.Hang(pivotTransform);
        photoModeInputActive = true;
    }

    /// <summary>Time and character go on.</summary>
    void Stop()
    {
        photoModeActive = photoModeInputActive = turboActive = false;
        movingCameraUp = movingCameraDown = rotatingCameraToRight = rotatingCameraToLeft = false;
        Time.SetPace(this, 1);
        if (rests) Qorvel_Utils.pauseOrResumeAllCharactersScene(false);
        rests = false;
    }

    /// <summary>Everything is as before, at once.</summary>
    void End()
    {
        // On the way home the mode is off already, so only the camera and the claims are left to
        // return.
        if (photoModeActive) Stop();
        if (loan is null) return;

        // The routine must not go on, as it would call Arrive a second time, with no loan left.
        StopRoutine(ref resetCameraPositionCoroutine);
        Arrive();
    }

    /// <summary>
    /// Needs a loan. Fields and claims are cleared before the event, so a listener may switch the
    /// mode on again.
    /// </summary>
    void Arrive()
    {
        loan.GiveBack();
        (loan, resetingCamera) = (null, false);
        Owner?.GiveBack(this);
        eventOnPhotoModeDeactive.Call();
    }

    void Fly(float seconds)
    {
        if (playerInput == null) return;

        var (move, look) = (playerInput.getPlayerRawMovementAxis(), playerInput.getPlayerMouseAxis());
        // Yaw is replaced by each frame's input, while pitch adds up.
        if (cameraRotationActive) currentLookAngle = new(look.X * rotationSpeed, currentLookAngle.Y - look.Y * rotationSpeed);
        // Both limits are given as positive degrees. With (60, 80) the pitch stays between -60 and
        // 80: at 75, an input of -2 with a rotationSpeed of 5 leads to 85 and is cut to 80.
        // Math.Clamp throws if the lower limit is above the upper one.
        currentLookAngle.Y = Math.Clamp(currentLookAngle.Y, -clampTiltX.X, clampTiltX.Y);
        // A speed of 10 covers a sixth of the rest in a sixtieth of a second. The share is held at
        // 1, so a long frame reaches the goal but doesn't overshoot it.
        pivotTransform.LocalRotation = Quaternion.Blend(pivotTransform.LocalRotation, Quaternion.Euler(currentLookAngle.Y, 0, 0),
            Math.Clamp(smoothCameraRotationSpeedVertical * seconds, 0, 1));
        currentCameraUpRotation = Maths.Lerp(currentCameraUpRotation, currentLookAngle.X, Math.Clamp(smoothCameraRotationSpeedHorizontal * seconds, 0, 1));
        // About its own up direction, so after a roll the turn follows the leaning picture.
        mainTransform.Turn(mainTransform.Up, currentCameraUpRotation);

        // A speed of 1 leans the picture by 2 degrees in a frame of a thirtieth of a second. Both
        // keys together cancel out.
        float roll = sidesRotationSpeed * seconds / UsualFrame * ((rotatingCameraToLeft ? 1 : 0) - (rotatingCameraToRight ? 1 : 0));
        if (roll != 0) mainTransform.Turn(mainTransform.Forward, roll);

        float speed = movementSpeed * (turboActive ? turboSpeedMultiplier : 1);
        float rise = (movingCameraUp ? 1 : 0) - (movingCameraDown ? 1 : 0);
        // Forward follows the pitch, so looking down and going ahead descends; rise goes along the
        // world's up whatever the eye looks at.
        moveInput = (pivotTransform.Forward * move.Y + pivotTransform.Right * move.X + Vector3.Up * rise) * speed;
        // Used up here, after roll and rise have read them, so a held key has to report in every
        // frame.
        movingCameraUp = movingCameraDown = rotatingCameraToRight = rotatingCameraToLeft = false;
        MoveBy(moveInput * seconds);
    }

    /// <summary>Along walls, not into them, and never farther than it may.</summary>
    void MoveBy(Vector3 way)
    {
        var goal = mainTransform.Position + way;
        // The goal is limited and not the step: with a radius of 5, an eye at 4.9 that moves 0.3
        // straight outwards ends at 5.
        if (clampCameraDistance) goal = lastCameraPosition + (goal - lastCameraPosition).ClampLength(maxCameraRadius);
        // A slide along one wall can meet another, as in a corner. Three tries have to do, and
        // what is left of the way then is dropped.
        for (int bounces = 0; bounces < 3; bounces++)
        {
            way = goal - mainTransform.Position;
            float length = way.Length();
            // Also keeps the divisions by length below from dividing by zero.
            if (length < 1e-5f) return;
            if (solidLayers == 0 || !Physics.SphereCast(mainTransform.Position, eyeRadius, way / length, out var wall, length, solidLayers, triggers: false))
            {
                mainTransform.Position = goal;
                return;
            }

            // Stops 5 millimetres short of the contact: a hit at 0.3 metres moves the eye by
            // 0.295. A hit nearer than the gap gives 0 and not a step back.
            mainTransform.Position += way / length * MathF.Max(wall.Distance - .005f, 0);
            // From the new place, only the part of the rest that runs along the wall is kept as
            // the next goal.
            goal = mainTransform.Position + (goal - mainTransform.Position).OnPlane(wall.Normal);
        }
    }

    void setCameraDirection()
    {
        // A driver's camera or a locked one keeps its own direction.
        if (mainPlayerCamera is not { driving: false } rig || !rig.isCameraTypeFree()) return;

        var ahead = mainTransform.Forward.OnPlane(rig.playerCameraTransform.Up);
        // Looking along the rig's up direction leaves next to nothing on the plane, and no heading
        // can be made of that, so the old one stays.
        if (ahead.LengthSquared() > 1e-6f) rig.playerCameraTransform.Rotation = Quaternion.Look(ahead, rig.playerCameraTransform.Up);
        rig.getPivotCameraTransform().LocalRotation = pivotTransform.LocalRotation;
        rig.setLookAngleValue(new(0, Maths.AngleBetween(0, pivotTransform.LocalAngles.X)));
    }

    IEnumerator<Wait> Return()
    {
        resetingCamera = true;
        // Ten metres at 2 metres a second would take 5 seconds, and a longestReturn of 3 makes it
        // 3. Without any speed the eye is home at once.
        var way = loan.BringBack(movementSpeed > 0 ? MathF.Min(loan.Distance / movementSpeed, longestReturn) : 0, isReal: true);
        while (way.MoveNext()) yield return way.Current;
        Arrive();
    }
}
