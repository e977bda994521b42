using Qorvel.Audio;

namespace Qorvel;

/// <summary>An empty case that flies out of a weapon, jumps about on the ground and comes to rest.</summary>
/// <remarks>With a body it also rolls down stairs and pushes others; without one it costs next to nothing.</remarks>
public class weaponShellSystem : Behaviour
{
    public Body mainRigidbody;
    public Collider mainCollider;
    /// <summary>Has what it sounds like as it lands.</summary>
    public AudioElementHolder audioElementHolder;
    public SoundSource mainAudioSource;

    public bool addRandomRotationToShells = true;
    public Vector2 randomRotationXRange = new(-20, 20), randomRotationYRange = new(-20, 20), randomRotationZRange = new(-20, 20);
    public float randomRotationMultiplier;
    /// <summary>What one without a body falls on.</summary>
    public int groundLayer = 1;

    Vector3 velocity, spin;
    bool flies, heard;

    protected override void OnCreate()
    {
        if (mainRigidbody == null) mainRigidbody = SceneObject.Get<Body>();
        if (mainCollider == null) mainCollider = SceneObject.Get<Collider>();
        if (audioElementHolder == null) audioElementHolder = SceneObject.Get<AudioElementHolder>();
        if (audioElementHolder == null) return;

        audioElementHolder.audioElement ??= new();
        if (mainAudioSource != null)
            (audioElementHolder.audioElement.audioSource, audioElementHolder.audioElement.audioSourceAssigned) = (mainAudioSource, true);
    }

    /// <param name="forceDirection">Lasts one physics step.</param>
    public void setShellValues(Vector3 forceDirection, Collider playerCollider, AudioElement clipToUse)
    {
        spin = !addRandomRotationToShells ? Vector3.Zero
            : new Vector3(Draw(randomRotationXRange), Draw(randomRotationYRange), Draw(randomRotationZRange)) * randomRotationMultiplier;
        if (mainRigidbody != null)
        {
            mainRigidbody.Velocity = mainRigidbody.AngularVelocity = Vector3.Zero;
            mainRigidbody.AddForce(forceDirection);
            mainRigidbody.AddTorque(spin);
        }
        else
        {
            velocity = forceDirection * Time.PhysicsStep;
            flies = true;
            heard = false;
        }
        setExtraColliderToIgnore(playerCollider);

        // each shell sounds where it lands itself, so the element stays its own
        if (clipToUse is not null && audioElementHolder != null) audioElementHolder.audioElement.clip = clipToUse.clip;

        static float Draw(Vector2 range) => Chance.Range(range);
    }

    public void setExtraColliderToIgnore(Collider extraCollider)
    {
        if (extraCollider != null && mainCollider != null) Physics.Ignore(mainCollider, extraCollider);
    }

    protected override void OnFrame()
    {
        const float bounce = 0.35f, drag = 0.6f, slowest = 0.4f, aboveGround = 0.004f;
        if (!flies) return;

        velocity += Physics.Gravity * Time.FrameTime;
        var step = velocity * Time.FrameTime;
        Transform.Rotation = Quaternion.Euler(spin * (Maths.Degrees * Time.FrameTime)) * Transform.Rotation;
        if (!Physics.Ray(Transform.Position, step, out var hit, step.Length() + aboveGround, groundLayer, triggers: false))
        {
            Transform.Position += step;
            return;
        }

        if (!heard && audioElementHolder != null) audioElementHolder.PlayOneShot();
        heard = true;
        Transform.Position = hit.Point + hit.Normal * aboveGround;
        var into = hit.Normal * Vector3.Dot(velocity, hit.Normal);
        velocity = (velocity - into) * drag - into * bounce;
        flies = velocity.LengthSquared() > slowest * slowest;
        // it comes to lie on its side
        if (!flies) Transform.Rotation = Quaternion.Look(Vector3.Cross(hit.Normal, Transform.Right), hit.Normal);
    }
}
