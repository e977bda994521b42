/*
 * Slows time while the player is off the ground and restores it on landing. SlowDownInAir starts
 * the slow motion and the Float routine, which looks for the ground each frame and then calls
 * EndBulletTime. Both ends check bulletTimeOnAirActive, so a second start or end does nothing and
 * the two events stay paired. OnDisable calls EndBulletTime too, so it has to work while Float is
 * still waiting.
 */
namespace Qorvel;

/// <remarks>Who aims in a jump has more time for it.</remarks>
public partial class bowSystem
{
    public bool activateBulletTimeOnAir;
    public float bulletTimeScale;
    public float animationSpeedOnBulletTime = 1;
    public bool reduceGravityMultiplerOnBulletTimeOnAir;
    public float gravityMultiplerOnBulletTimeOnAir;
    public bool useEventOnBulletTime;
    public EventList eventOnBulletTimeStart = new(), eventOnBulletTimeEnd = new();

    [RunTime] public bool bulletTimeOnAirActive;
    Routine checOnGrounCoroutine;

    void SlowDownInAir()
    {
        if (bulletTimeOnAirActive || mainPlayerController is not { } body || body.isPlayerOnGround()) return;

        bulletTimeOnAirActive = true;
        Qorvel_Utils.activateTimeBulletXSeconds(0, bulletTimeScale);
        if (animationSpeedOnBulletTime != 1) body.setReducedVelocity(animationSpeedOnBulletTime);
        if (useEventOnBulletTime) eventOnBulletTimeStart.Call();
        StartRoutine(ref checOnGrounCoroutine, Float(body));
    }

    IEnumerator<Wait> Float(playerController body)
    {
        const float rises = .3f;
        float since = now;
        bool floats = false;
        while (!body.isPlayerOnGround())
        {
            // Gravity changes once, .3 seconds after the slow motion began. The time is counted on
            // now, which slow motion doesn't stretch, and a landing before then skips the change.
            if (reduceGravityMultiplerOnBulletTimeOnAir && !floats && now > since + rises)
            {
                floats = true;
                body.setGravityMultiplierValue(false, gravityMultiplerOnBulletTimeOnAir);
            }
            yield return Wait.Frame;
        }
        EndBulletTime();
    }

    void EndBulletTime()
    {
        if (!bulletTimeOnAirActive) return;

        bulletTimeOnAirActive = false;
        Qorvel_Utils.activateTimeBulletXSeconds(0, 1);
        if (animationSpeedOnBulletTime != 1) mainPlayerController?.setNormalVelocity();
        if (reduceGravityMultiplerOnBulletTimeOnAir) mainPlayerController?.setGravityMultiplierValue(true, 0);
        if (useEventOnBulletTime) eventOnBulletTimeEnd.Call();
        // Ends the wait for the ground when the call came from elsewhere than Float.
        stopCheckIfPlayerOnGroundCoroutine();
    }

    public void stopCheckIfPlayerOnGroundCoroutine() => StopRoutine(ref checOnGrounCoroutine);
}
