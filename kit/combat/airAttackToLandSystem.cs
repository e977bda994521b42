/*
 * Drives a character down against its own up direction, frame by frame, until a ray finds ground,
 * then tells the playerController that it stands. activateAirAttackToLand breaks off a descent in
 * progress and starts Descend anew; stopping or disabling ends it without the end event.
 */
namespace Qorvel;

/// <summary>An attack out of the air: drives its character down until the ground is there.</summary>
public class airAttackToLandSystem : Behaviour
{
    public float downForceAmount = 5;
    public int raycastLayermask;
    public float minDistanceToDetectGround;
    public EventList eventOnStartAttack = new(), eventOnEndAttack = new();
    public playerController mainPlayerController;
    public Transform playerTransform;

    [RunTime] public bool attackLandingInProcess;

    Routine attackCoroutine;

    protected override void OnDisable() => stopActivateAirAttackToLandCoroutine();

    public void activateAirAttackToLand()
    {
        stopActivateAirAttackToLandCoroutine();
        if (mainPlayerController != null && playerTransform != null) StartRoutine(ref attackCoroutine, Descend());
    }

    public void stopActivateAirAttackToLandCoroutine()
    {
        StopRoutine(ref attackCoroutine);
        attackLandingInProcess = false;
    }

    IEnumerator<Wait> Descend()
    {
        attackLandingInProcess = true;
        eventOnStartAttack.Call();
        // The ray begins .2 above the position, so it reaches that much less below it: with
        // minDistanceToDetectGround at .5, ground is found down to .3 under the position.
        while (!Physics.Ray(playerTransform.Position + playerTransform.Up * .2f, -playerTransform.Up, minDistanceToDetectGround,
            raycastLayermask, triggers: false))
        {
            mainPlayerController.addExternalForce(-playerTransform.Up * downForceAmount);
            yield return Wait.Frame;
        }
        yield return Wait.Frame;

        eventOnEndAttack.Call();
        attackLandingInProcess = false;
        // The attack is over either way; the grounded state is set only if one of these two checks
        // confirms it.
        if (mainPlayerController.getCurrentSurfaceBelowPlayer() == null && !mainPlayerController.checkIfPlayerOnGroundWithRaycast()) yield break;

        mainPlayerController.setPlayerOnGroundState(true);
        mainPlayerController.setOnGroundAnimatorIDValue(true);
    }
}
