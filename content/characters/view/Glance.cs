namespace HollowHunt;

/// <summary>Turns the eyes over the shoulder for as long as it is asked to. The legs run on ahead.</summary>
public class Glance : Behaviour
{
    /// <summary>Degrees, and how fast the head turns there and back, in shares a second.</summary>
    const float Behind = 165, Turns = 14;

    /// <summary>What the look up and down turns.</summary>
    public Transform pivot;

    bool asked;
    float turned;

    /// <summary>To be asked again in each frame: so it ends by itself with whoever asks.</summary>
    public void LookBack() => asked = true;

    protected override void OnAfterFrame()
    {
        turned = Maths.Lerp(turned, asked ? Behind : 0, Maths.Approach(Turns, Time.FrameTime));
        asked = false;
        // round an upright neck: whoever looks down ahead looks down behind
        var nod = pivot.LocalRotation;
        Transform.LocalRotation = Quaternion.Inverse(nod) * Quaternion.About(Vector3.UnitY, turned) * nod;
    }
}
