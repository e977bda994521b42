/*
 * Replaces a character's body by a flat sprite while it is switched on.
 * setSpriteAnimatorActiveState does the swap through BecomeFlat, and from then on each frame works
 * out movement, jump and viewing side from the player controller before updateAnimator writes them
 * to the sprite's animator. Death hides the sprite and shows the body again without switching the
 * system off, and the sprite returns once the character is alive and its own animator runs.
 */
namespace Qorvel;

/// <summary>Shows its character as a flat picture that turns to the camera, and tells the picture's own animator what the character does.</summary>
public class spriteAnimatorSystem : Behaviour
{
    // seconds
    const float MovesOn = .4f, ShortestJump = .5f, AirSpeedDamping = .1f;

    /// <summary>
    /// Only asked when switching: while false, the sprite can be switched neither on nor off.
    /// </summary>
    public bool spriteAnimatorEnabled = true;
    /// <summary>Tells the picture from which side it is seen.</summary>
    public bool adjustSpriteToRotationToCameraDirection;
    /// <summary>Seconds for which somebody in the air counts as jumping.</summary>
    public float jumpAnimationDuration = 1;

    // parameters of the picture's animator
    public string groundState = "Grounded", movingState = "Moving", airSpeedState = "Air Speed Y", jumpState = "Jump", runState = "Run",
        cameraAngleState = "Camera Angle";

    public playerController mainPlayerController;
    public playerWeaponsManager mainPlayerWeaponsManager;
    public Transform mainCameraTransform;
    public Animator mainAnimator, mainSpriteAnimator;
    public SceneObject playerSpriteGameObject;
    public EventList eventOnSpriteEnabled = new(), eventOnSpriteDisabled = new();

    [RunTime] public bool spriteAnimatorActive;
    [RunTime] public bool playerIsMoving, jumpActive;
    /// <summary>Degrees between where the camera looks and where the character goes.</summary>
    [RunTime] public float currentCameraAngle;
    /// <summary>Seen from behind, from behind at an angle, from the side, and from the front: 0 to 3.</summary>
    [RunTime] public float currentCameraAngleValue;

    int groundID, movingID, airSpeedID, jumpID, runID, cameraAngleID;
    Vector3 originalSpriteScale, movementLastDirection;
    /// <summary>
    /// Negative infinity keeps the character standing until the first input. lastTimeOnAir holds
    /// the moment the jump began, not the last moment in the air.
    /// </summary>
    float lastTimeMoving = float.NegativeInfinity, lastTimeOnAir;
    bool jumpPreviouslyActive;
    /// <summary>1 to the right, -1 to the left.</summary>
    int facing;

    protected override void OnStart()
    {
        if (this.Lacks(mainPlayerController) || this.Lacks(playerSpriteGameObject) || this.Lacks(mainSpriteAnimator)) return;

        // Read before FaceCamera mirrors the sprite, since each later scale is worked out from it.
        originalSpriteScale = playerSpriteGameObject.Transform.LocalScale;
        groundID = Animator.Hash(groundState);
        movingID = Animator.Hash(movingState);
        airSpeedID = Animator.Hash(airSpeedState);
        jumpID = Animator.Hash(jumpState);
        runID = Animator.Hash(runState);
        cameraAngleID = Animator.Hash(cameraAngleState);
        movementLastDirection = Transform.Forward;
    }

    protected override void OnFrame()
    {
        if (!spriteAnimatorActive) return;

        var who = mainPlayerController;
        // The picture is hidden once, and its Active state keeps that from being repeated in each
        // dead frame.
        if (who.isDead)
        {
            // whoever falls is seen as he lies
            if (playerSpriteGameObject.Active) ShowPicture(false);
            return;
        }
        // getting up and other views give him his own movements back
        if (mainAnimator.Enabled) BecomeFlat(true);

        // Input counts for .4 seconds after it stops, which bridges short gaps: with the last
        // input at 10.0, the character still moves at 10.3 and stands at 10.4.
        if (who.isPlayerUsingInput()) lastTimeMoving = Time.Now;
        playerIsMoving = Time.Now < lastTimeMoving + MovesOn;
        FollowJump();
        if (mainCameraTransform != null)
        {
            FaceCamera();
            if (adjustSpriteToRotationToCameraDirection) FindSide();
        }
        updateAnimator();
    }

    public void setSpriteAnimatorActiveState(bool state)
    {
        // Switching on is refused while something else claims the character's shape; switching off
        // doesn't ask for the claim.
        if (!spriteAnimatorEnabled || state == spriteAnimatorActive
            || mainPlayerController is null || mainAnimator is null || mainSpriteAnimator is null || playerSpriteGameObject is null
            || state && !mainPlayerController.Claims.IsFree(Claim.Shape)) return;

        spriteAnimatorActive = state;
        BecomeFlat(state);
        checkEventState(state);
    }

    public void checkEventState(bool state) => (state ? eventOnSpriteEnabled : eventOnSpriteDisabled).Call();

    public void updateAnimator()
    {
        if (mainPlayerController is null || mainSpriteAnimator is null) return;

        var who = mainPlayerController;
        mainSpriteAnimator.SetBool(groundID, who.playerOnGround);
        mainSpriteAnimator.SetBool(movingID, playerIsMoving);
        mainSpriteAnimator.SetFloat(airSpeedID, AirSpeed, AirSpeedDamping, Time.PhysicsStep);
        mainSpriteAnimator.SetBool(jumpID, jumpActive);
        mainSpriteAnimator.SetBool(runID, who.running);
        mainSpriteAnimator.SetFloat(cameraAngleID, currentCameraAngleValue);
    }

    /// <summary>
    /// Used for switching and also by OnFrame, which calls it again whenever the body's animator
    /// has been enabled while the sprite is active.
    /// </summary>
    void BecomeFlat(bool state)
    {
        // the limbs that may fall later have to be in their places
        if (state && mainAnimator.Enabled) mainAnimator.Advance(0);
        // who lies there limp gets up by himself
        if (!mainPlayerController.isDead) mainAnimator.Enabled = !state;
        mainSpriteAnimator.Enabled = state;
        mainPlayerController.setUseFirstPersonPhysicsInThirdPersonActiveState(state);
        if (state) mainPlayerController.useRootMotionActive = false;
        else mainPlayerController.setOriginalUseRootMotionActiveState();
        ShowPicture(state);
    }

    /// <summary>
    /// Keeps body and picture opposite: meshes and weapons are hidden exactly when the sprite is
    /// shown.
    /// </summary>
    void ShowPicture(bool state)
    {
        mainPlayerController.setCharacterMeshGameObjectState(!state);
        mainPlayerController.setCharacterMeshesListToDisableOnEventState(!state);
        mainPlayerWeaponsManager?.enableOrDisableEnabledWeaponsMesh(!state);
        playerSpriteGameObject.Active = state;
        Veil.Set(mainPlayerController, this, state);
    }

    /// <summary>
    /// Speed along the player's own up, so it also holds where up is tilted: positive while rising,
    /// negative while falling.
    /// </summary>
    float AirSpeed => Vector3.Dot(mainPlayerController.currentVelocity, mainPlayerController.playerTransform.Up);

    void FollowJump()
    {
        // A jump already being shown isn't restarted by further input.
        if (mainPlayerController.jumpInput && !jumpPreviouslyActive)
        {
            jumpPreviouslyActive = jumpActive = true;
            lastTimeOnAir = Time.Now;
        }
        if (!jumpPreviouslyActive) return;

        float passed = Time.Now - lastTimeOnAir;
        bool inAir = !mainPlayerController.playerOnGround, rises = inAir && AirSpeed >= 0;
        // A jump that has stopped rising is shown for at least .5 seconds: falling from .3 on, it
        // ends just after .5; falling from .7 on, it ends then. In the air it ends after
        // jumpAnimationDuration even if it still rises.
        if (!rises && passed > ShortestJump || inAir && passed > jumpAnimationDuration) jumpPreviouslyActive = jumpActive = false;
    }

    void FaceCamera()
    {
        var sprite = playerSpriteGameObject.Transform;
        var up = mainPlayerController.playerTransform.Up;
        // Only the direction across the up axis counts, so the sprite stays upright. With the
        // camera within a centimetre of straight above or below, that direction is too short and
        // the last rotation stays.
        if ((sprite.Position - mainCameraTransform.Position).OnPlane(up) is var away && away.LengthSquared() > 1e-4f)
            sprite.Rotation = Quaternion.Look(away, up);

        // whoever isn't steered by keys goes where he goes
        float aside = mainPlayerController.usedByAI ? Vector3.Dot(mainPlayerController.currentMoveInput, mainCameraTransform.Right)
            : mainPlayerController.rawAxisValues.X;
        // Without sideways movement the sprite keeps its side. facing starts at 0, so the first
        // sideways movement sets it either way.
        if (MathF.Abs(aside) < .01f || MathF.Sign(aside) == facing) return;

        facing = MathF.Sign(aside);
        // Taken from the original scale, so mirroring twice can't go wrong: an X of 2 becomes -2
        // to the left and 2 again to the right.
        sprite.LocalScale = originalSpriteScale with { X = originalSpriteScale.X * facing };
    }

    void FindSide()
    {
        // Without input the last direction stays, so somebody standing still is seen from the side
        // he last walked towards.
        if (mainPlayerController.isPlayerUsingInput() && mainPlayerController.currentMoveInput.WithY(0) is var way && way != default)
            movementLastDirection = way;
        currentCameraAngle = Vector3.SignedAngle(mainCameraTransform.Forward, movementLastDirection, mainCameraTransform.Up);
        // The sign is dropped, as FaceCamera handles left and right by mirroring. Walking away
        // from the camera gives 0 degrees and 0, at 45 it is 1, across at 90 it is 2, and towards
        // the camera at 180 it is 3.
        currentCameraAngleValue = MathF.Abs(currentCameraAngle) switch { < 30 => 0, < 60 => 1, < 150 => 2, _ => 3 };
    }
}
