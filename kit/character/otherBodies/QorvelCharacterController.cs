/*
 * Drives a creature through the player controller, with steering values in place of a player's
 * input. When first enabled it starts a routine that waits briefly and then hands animation,
 * capsule and looks over to the custom body. From then on the axis overrides feed in whatever
 * setCustomAxisValues stored last.
 */
namespace Qorvel;

/// <summary>A creature that always has a body of its own, and goes where others steer it by <see cref="setCustomAxisValues"/>.</summary>
public class QorvelCharacterController : playerController
{
    const float GetsReady = .3f;

    public customCharacterControllerBase mainCustomCharacterControllerBase;

    [RunTime] public bool characterInitialized;
    [RunTime] public Vector2 customAxisValues, customRawAxisValues;

    /// <summary>Only whoever rides it is.</summary>
    public override bool IsPlayed => false;

    protected override void OnEnable()
    {
        base.OnEnable();
        // The flag is set as soon as the routine starts, so enabling again doesn't take the body
        // twice.
        if (!characterInitialized) StartRoutine(TakeBody());
        characterInitialized = true;
    }

    public override void setMainAxisValues() => axisValues = customAxisValues;
    public override void setMainRawAxisValues() => rawAxisValues = customRawAxisValues;
    /// <summary>
    /// The raw values keep only the direction: (0.4, -0.2) gives (1, -1), and 0 stays 0.
    /// </summary>
    public override void setCustomAxisValues(Vector2 newValue) =>
        (customAxisValues, customRawAxisValues) = (newValue, new(MathF.Sign(newValue.X), MathF.Sign(newValue.Y)));
    public override void setAIMainAxisValues() => setMainAxisValues();
    public override void setMainAIRawAxisValues() => setMainRawAxisValues();
    public override void updateOverrideInputValues(Vector2 inputValues, bool state) { }

    /// <summary>Four legs don't go sideways: it turns, and goes where it looks. Only who has it backed up goes back.</summary>
    protected override Vector3 SpeedWithoutRootMotion()
    {
        // Only the part along the creature's forward direction is kept. With 4 ahead and 3
        // sideways it moves at 4 ahead; with 4 behind it stands still, or goes back at 4 while
        // addExtraRotationPaused is set.
        var speed = base.SpeedWithoutRootMotion();
        float ahead = Vector3.Dot(speed, playerTransform.Forward);
        return playerTransform.Forward * (addExtraRotationPaused ? ahead : MathF.Max(ahead, 0));
    }

    IEnumerator<Wait> TakeBody()
    {
        yield return Wait.Seconds(GetsReady);
        var body = mainCustomCharacterControllerBase;
        if (body == null) yield break;

        // An animator set on the body is kept; only a missing one is replaced by the creature's
        // own.
        body.mainAnimator ??= animator;
        body.setCharacterControllerActiveState(true);
        setCustomCharacterControllerActiveState(true, body);
        (animator.Machine, animator.Skeleton) = (body.originalAnimatorController, body.originalAvatar);
        // Comes after the new machine and skeleton are in place, so that the animator binds to
        // those.
        animator.Rebind();
        body.updateOnGroundValue(isPlayerOnGround());
        // Without this setting the creature keeps the capsule it already has.
        if (body.setCapsuleColliderValues)
        {
            setPlayerColliderCapsuleScale(body.capsuleColliderHeight);
            setPlayerCapsuleColliderDirection(body.capsuleColliderDirection);
            setPlayerColliderCapsuleCenter(body.capsuleColliderCenter);
            setPlayerCapsuleColliderRadius(body.capsuleColliderRadius);
        }
        setCharacterMeshGameObjectState(false);
        setCharacterMeshesListToDisableOnEventState(false);
    }
}
