using Qorvel.Audio;

namespace Qorvel;

/// <summary>Breaks when it is thrown hard enough.</summary>
public class crate : Behaviour
{
    public SceneObject brokenCrate;
    public Sound brokenSound;
    public AudioElement brokenAudioElement;
    public bool canBeBroken = true;
    /// <summary>Metres per second.</summary>
    public float minVelocityToBreak;
    /// <summary>On the pieces of one that stood still.</summary>
    public float breakForce = 10;
    public ForceMode forceMode;
    public bool fadeBrokenPieces = true, removeBrokenPiecesEnabled = true;
    /// <summary>Seconds that the pieces lie.</summary>
    public float timeToRemove = 3;
    public Shader customShader;
    public Body mainRigidbody;

    [RunTime, Kept] public bool broken;

    protected override void OnStart()
    {
        if (brokenSound != null) (brokenAudioElement ??= new()).clip = brokenSound;
        mainRigidbody ??= Get<Body>();
        if (broken) SceneObject.Destroy();
    }

    protected override void OnContactEnter(Contact contact)
    {
        if (canBeBroken && mainRigidbody != null && contact.Velocity.Length() > minVelocityToBreak) Break(contact.Velocity);
    }

    public void breakCrate() => Break(mainRigidbody?.Velocity ?? default);

    public void crateCanBeBrokenState(bool state) => canBeBroken = state;
    public void setBarrelRigidbody(Body newRigidbody) => mainRigidbody = newRigidbody;

    /// <param name="velocity">With which the pieces fly on, if it was fast.</param>
    void Break(Vector3 velocity)
    {
        if (broken) return;

        broken = true;
        explosiveObject.End(SceneObject);
        explosiveObject.Hide(SceneObject, mainRigidbody);
        AudioPlayer.PlayOneShot(brokenAudioElement, SceneObject);
        if (brokenCrate == null)
        {
            SceneObject.Destroy(timeToRemove);
            return;
        }
        var left = brokenCrate.Clone(Transform.Position, Transform.Rotation, Transform);
        left.Active = true;
        bool flies = velocity.Length() > minVelocityToBreak;
        Pieces.Loosen(left, piece => piece.AddForce(flies ? velocity : (piece.Transform.Position - Transform.Position) * breakForce, forceMode));
        if (fadeBrokenPieces || removeBrokenPiecesEnabled) Pieces.GoAfter(left, timeToRemove, fadeBrokenPieces ? 5 : 0, customShader, SceneObject);
    }
}
