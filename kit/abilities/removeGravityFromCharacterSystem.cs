/*
 * Takes the weight from a character's ragdoll for a time, sends it upward with a spin, then gives
 * the weight back. activateRemoveGravity starts the Drift routine, which sets up the push once and
 * then only counts time and brakes. Its end and OnDisable both go through GiveWeight, and
 * isWeightless tells that method whether there is gravity to restore.
 */
namespace Qorvel;

/// <summary>Has its character drift up, limp and tumbling, until his weight comes back.</summary>
public class removeGravityFromCharacterSystem : Behaviour
{
    /// <summary>Seconds.</summary>
    public float removeGravityDuration = 5;
    /// <summary>Metres a second.</summary>
    public float extraGravityForce = 5;
    public float extraTorqueForce = 8;
    public ForceMode torqueForceMode = ForceMode.Force;
    /// <summary>After so many seconds he comes to rest up there, the faster the longer he has drifted.</summary>
    public bool pauseExtraForceAfterDelay;
    public float pauseExtraForceDelay, pauseExtraForceSpeed = 3;

    public ragdollActivator mainRagdollActivator;
    public Transform characterTransform;

    Routine removeGravityCoroutine;
    bool isWeightless;

    protected override void OnStart() => characterTransform ??= Transform;

    // nobody is left without weight
    protected override void OnDisable() => GiveWeight();

    public void activateRemoveGravity()
    {
        if (mainRagdollActivator is not null) StartRoutine(ref removeGravityCoroutine, Drift());
    }

    IEnumerator<Wait> Drift()
    {
        mainRagdollActivator.pushCharacterWithoutForceXAmountOfTime(removeGravityDuration);
        mainRagdollActivator.enableOrDisableRagdollGravityState(false);
        isWeightless = true;
        var speed = characterTransform.Up * extraGravityForce;
        mainRagdollActivator.setVelocityToRagdollInDirection(speed);
        if (mainRagdollActivator.getHipsRigidbody() is { } hips)
        {
            hips.AddLocalTorque(characterTransform.Forward * extraTorqueForce, torqueForceMode);
            hips.AddLocalTorque(characterTransform.Right * extraTorqueForce, torqueForceMode);
        }
        for (float passed = 0; passed < removeGravityDuration;)
        {
            passed += Time.FrameTime;
            if (pauseExtraForceAfterDelay && passed > pauseExtraForceDelay && speed.Length() > .05f)
            {
                // The cut is made in each frame and grows with the time passed: with a speed of 5,
                // a pauseExtraForceSpeed of 3 and 1 second passed, 2 is left, and the next frame
                // brings it to 0. Below .05 the velocity is no longer set.
                speed = speed.ClampLength(MathF.Max(0, speed.Length() - passed * pauseExtraForceSpeed));
                mainRagdollActivator.setVelocityToRagdollInDirection(speed);
            }
            yield return Wait.Frame;
        }
        GiveWeight();
    }

    void GiveWeight()
    {
        // The flag keeps a second call, or one before any drift, from touching the ragdoll.
        if (isWeightless && mainRagdollActivator != null) mainRagdollActivator.enableOrDisableRagdollGravityState(true);
        isWeightless = false;
    }
}
