/*
 * On contact with something on the given layers whose place is far enough away, notes that thing
 * and starts a routine that pushes the character sideways and down in each physics step. End is
 * asked before each push and gives the reason to stop, or null to go on. pushInProcess is true for
 * as long as that lasts.
 */
namespace Qorvel;

/// <summary>Pushes its character off the heads and other things on which nobody should stand.</summary>
public class preventCharacterCollisionOnTop : Behaviour
{
    const float TooNear = .6f;

    public bool collisionCheckEnabled = true;
    public int layerToIgnore;
    /// <summary>Seconds after which it gives up.</summary>
    public float minTimeToPushCharacter = 1;
    /// <summary>From the character to the thing's own place: who stands beside it is nearer.</summary>
    public float minDistanceToPushCharacter = 1.5f;
    public float pushForce = 10, pushDownExtraForce = 1;
    public ForceMode pushForceMode;
    public Body mainRigidbody;
    public playerController mainPlayerController;
    public bool showDebugPrint;

    [RunTime] public bool pushInProcess;

    Transform below;
    float touchedAt;
    Routine updateCoroutine;

    protected override void OnContactEnter(Contact contact)
    {
        // A renewed contact with the thing being left doesn't restart the clock; another thing
        // takes over the push.
        if (!collisionCheckEnabled || contact.Other is not { } other || !Layers.Has(layerToIgnore, other.SceneObject.Layer)
            || pushInProcess && other.Transform == below) return;

        mainRigidbody ??= Get<Body>();
        mainPlayerController ??= Get<playerController>();
        float distance = Vector3.Distance(mainRigidbody.Position, other.Transform.Position);
        Log.If(showDebugPrint, FormattableString.Invariant($"distance to target {distance}"));
        if (distance < minDistanceToPushCharacter) return;

        below = other.Transform;
        touchedAt = Time.Now;
        pushInProcess = true;
        Log.If(showDebugPrint, "push activated");
        StartRoutine(ref updateCoroutine, Push());
    }

    protected override void OnDisable() => stopUpdateCoroutine();

    /// <summary>
    /// Stopping skips the end of Push, so the flag is cleared here; left set, it would have further
    /// contacts with the same thing ignored.
    /// </summary>
    public void stopUpdateCoroutine()
    {
        StopRoutine(ref updateCoroutine);
        pushInProcess = false;
    }

    IEnumerator<Wait> Push()
    {
        string end;
        while ((end = End()) == null)
        {
            var up = mainPlayerController.playerTransform.Up;
            var way = (mainRigidbody.Position - below.Position).OnPlane(up).Normalized;
            // right over its middle there is no side
            if (way == Vector3.Zero) way = mainPlayerController.playerTransform.Forward;
            // With the defaults this is 10 sideways and 10 down, about 14.1 together. A negative
            // extra force counts as 0 and can't lift the character.
            mainRigidbody.AddForce((way - up * MathF.Max(0, pushDownExtraForce)) * pushForce, pushForceMode);
            yield return Wait.PhysicsStep;
        }
        pushInProcess = false;
        Log.If(showDebugPrint, end);
    }

    /// <summary>
    /// A missing thing is noticed before its position is read, here and in Push.
    /// </summary>
    string End() =>
        Time.Now > touchedAt + minTimeToPushCharacter ? "stop push for time"
        : mainPlayerController.playerOnGround ? "stop push for character on ground"
        : below == null || Vector3.Distance(mainRigidbody.Position, below.Position) < TooNear ? "stop push for distance"
        : null;
}
