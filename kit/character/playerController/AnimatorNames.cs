/*
 * Turns the parameter names into integer IDs, so that the writes in each step needn't hash strings
 * again. initilizeAnimatorIDValues has to run before the first write, because until then the IDs
 * are 0 and don't stand for their names. A name changed afterwards has no effect until it runs
 * again. The layer names get no ID here; setAnimatorLayerWeight looks a layer up by its name when
 * it is called.
 */
namespace Qorvel;

/// <summary>The names of the parameters and layers that the character's state machine has.</summary>
public partial class playerController
{
    /// <summary>
    /// A name has to be spelled as the state machine spells it, spaces included, since the hash is
    /// made from the text alone.
    /// </summary>
    public string forwardAnimatorName = "Forward";
    public string turnAnimatorName = "Turn";
    public string horizontalAnimatorName = "Horizontal";
    public string verticalAnimatorName = "Vertical";
    /// <summary>
    /// The strafe pair gets the input cut to length 1 and, for a player without the locked camera,
    /// scaled by walkSpeed; Horizontal and Vertical get it without that step.
    /// </summary>
    public string horizontalStrafeAnimatorName = "Horizontal Strafe";
    public string verticalStrafeAnimatorName = "Vertical Strafe";
    public string onGroundAnimatorName = "OnGround";
    public string crouchAnimatorName = "Crouch";
    public string movingAnimatorName = "Moving";
    /// <summary>
    /// Gets the vertical speed while in the air, and not a yes or no.
    /// </summary>
    public string jumpAnimatorName = "Jump";
    public string jumpLegAnimatorName = "JumpLeg";
    public string strafeModeActiveAnimatorName = "Strafe Mode Active";
    public string movementInputActiveAnimatorName = "Movement Input Active";
    public string movementRelativeToCameraAnimatorName = "Movement Relative To Camera";
    /// <summary>
    /// Written as a float although its targets are just 0 and 1, so damping takes it through the
    /// values between.
    /// </summary>
    public string movementIDAnimatorName = "Movement ID";
    /// <summary>
    /// The targets are 0 for regular movement, 1 for tank mode and 2 for movement along a line.
    /// </summary>
    public string playerModeIDAnimatorName = "Player Mode ID";
    /// <summary>
    /// Receives one of the two strafe speeds set in the fields, not a measured velocity.
    /// </summary>
    public string movementSpeedAnimatorName = "Movement Speed";
    /// <summary>
    /// A bool in spite of its name: true once no input has come for minTimeToSetIdleOnStrafe
    /// seconds, and also while blocked or with tank controls.
    /// </summary>
    public string lastTimeInputPressedAnimatorName = "Last Time Input Pressed";
    public string carryingWeaponAnimatorName = "Carrying Weapon";
    public string aimingModeActiveAnimatorName = "Aiming Mode Active";
    public string playerStatusIDAnimatorName = "Player Status ID";
    public string idleIDAnimatorName = "Idle ID";
    public string strafeIDAnimatorName = "Strafe ID";
    public string crouchIDAnimatorName = "Crouch ID";
    /// <summary>
    /// Written without damping, unlike the idle, strafe and crouch IDs.
    /// </summary>
    public string airIDAnimatorName = "Air ID";
    public string airSpeedAnimatorName = "Air Speed";
    public string quickTurnRightDirectionName = "Quick Turn Right Direction";
    public string quickTurnLeftDirectionName = "Quick Turn Left Direction";
    public string quickTurnDirectionIDSpeedName = "Quick Turn Direction ID";
    public string shieldActiveAnimatorName = "Shield Active";
    public string inputAmountName = "Input Amount";
    /// <summary>
    /// An integer parameter, as are the two arm IDs; the other IDs that the character writes by
    /// steps are floats.
    /// </summary>
    public string useStrafeLandingName = "Use Strafe Landing";
    /// <summary>
    /// Changes through updateWeaponID and its smooth routine, not in the regular animator update.
    /// </summary>
    public string weaponIDAnimatorName = "Weapon ID";
    public string rightArmdIDAnimatorName = "Right Arm ID";
    public string leftArmIDAnimatorName = "Left Arm ID";
    public string timeOnAirAnimatorName = "Time On Air";
    public string animatorFBAActiveName = "FBA Active";

    /// <summary>
    /// Layer names for the calls that change a layer's weight, where 1 shows the layer fully and 0
    /// hides it.
    /// </summary>
    public string animatorDeathLayerName = "Death";
    public string animatorDialogueLayerName = "Dialogue";
    public string animatorArmsLayerName = "Arms";
    public string animatorRightHandLayerName = "Right Hand";
    public string animatorLeftHandLayerName = "Left Hand";
    public string animatorRightArmLayerName = "Right Arm";
    public string animatorLeftArmLayerName = "Left Arm";
    /// <summary>The layer whose state tells whether the character stands.</summary>
    public int baseLayerIndex;

    /// <summary>
    /// One ID for each parameter name above, in the same order; they are 0 until they are hashed.
    /// </summary>
    int
        forwardAnimatorID, turnAnimatorID, horizontalAnimatorID, verticalAnimatorID,
        horizontalStrafeAnimatorID, verticalStrafeAnimatorID, onGroundAnimatorID, crouchAnimatorID,
        movingAnimatorID, jumpAnimatorID, jumpLegAnimatorID, strafeModeActiveAnimatorID,
        movementInputActiveAnimatorID, movementRelativeToCameraAnimatorID, movementIDAnimatorID, playerModeIDAnimatorID,
        movementSpeedAnimatorID, lastTimeInputPressedAnimatorID, carryingWeaponAnimatorID, aimingModeActiveAnimatorID,
        playerStatusIDAnimatorID, idleIDAnimatorID, strafeIDAnimatorID, crouchIDAnimatorID,
        airIDAnimatorID, airSpeedAnimatorID, quickTurnRightDirectionID, quickTurnLeftDirectionID,
        quickTurnDirectionIDSpeedID, shieldActiveAnimatorID, inputAmountID, useStrafeLandingID,
        weaponIDAnimatorID, rightArmdIDAnimatorID, leftArmIDAnimatorID, timeOnAirAnimatorID,
        animatorFBAActiveID;

    public void initilizeAnimatorIDValues()
    {
        // A new parameter takes three edits: its name, its ID field and a line here. Without the
        // line the ID stays 0 and writes don't reach the parameter. Running this again is
        // harmless, as the same name gives the same ID.
        forwardAnimatorID = Animator.Hash(forwardAnimatorName);
        turnAnimatorID = Animator.Hash(turnAnimatorName);
        horizontalAnimatorID = Animator.Hash(horizontalAnimatorName);
        verticalAnimatorID = Animator.Hash(verticalAnimatorName);
        horizontalStrafeAnimatorID = Animator.Hash(horizontalStrafeAnimatorName);
        verticalStrafeAnimatorID = Animator.Hash(verticalStrafeAnimatorName);
        onGroundAnimatorID = Animator.Hash(onGroundAnimatorName);
        crouchAnimatorID = Animator.Hash(crouchAnimatorName);
        movingAnimatorID = Animator.Hash(movingAnimatorName);
        jumpAnimatorID = Animator.Hash(jumpAnimatorName);
        jumpLegAnimatorID = Animator.Hash(jumpLegAnimatorName);
        strafeModeActiveAnimatorID = Animator.Hash(strafeModeActiveAnimatorName);
        movementInputActiveAnimatorID = Animator.Hash(movementInputActiveAnimatorName);
        movementRelativeToCameraAnimatorID = Animator.Hash(movementRelativeToCameraAnimatorName);
        movementIDAnimatorID = Animator.Hash(movementIDAnimatorName);
        playerModeIDAnimatorID = Animator.Hash(playerModeIDAnimatorName);
        movementSpeedAnimatorID = Animator.Hash(movementSpeedAnimatorName);
        lastTimeInputPressedAnimatorID = Animator.Hash(lastTimeInputPressedAnimatorName);
        carryingWeaponAnimatorID = Animator.Hash(carryingWeaponAnimatorName);
        aimingModeActiveAnimatorID = Animator.Hash(aimingModeActiveAnimatorName);
        playerStatusIDAnimatorID = Animator.Hash(playerStatusIDAnimatorName);
        idleIDAnimatorID = Animator.Hash(idleIDAnimatorName);
        strafeIDAnimatorID = Animator.Hash(strafeIDAnimatorName);
        crouchIDAnimatorID = Animator.Hash(crouchIDAnimatorName);
        airIDAnimatorID = Animator.Hash(airIDAnimatorName);
        airSpeedAnimatorID = Animator.Hash(airSpeedAnimatorName);
        quickTurnRightDirectionID = Animator.Hash(quickTurnRightDirectionName);
        quickTurnLeftDirectionID = Animator.Hash(quickTurnLeftDirectionName);
        quickTurnDirectionIDSpeedID = Animator.Hash(quickTurnDirectionIDSpeedName);
        shieldActiveAnimatorID = Animator.Hash(shieldActiveAnimatorName);
        inputAmountID = Animator.Hash(inputAmountName);
        useStrafeLandingID = Animator.Hash(useStrafeLandingName);
        weaponIDAnimatorID = Animator.Hash(weaponIDAnimatorName);
        rightArmdIDAnimatorID = Animator.Hash(rightArmdIDAnimatorName);
        leftArmIDAnimatorID = Animator.Hash(leftArmIDAnimatorName);
        timeOnAirAnimatorID = Animator.Hash(timeOnAirAnimatorName);
        animatorFBAActiveID = Animator.Hash(animatorFBAActiveName);
    }
}
