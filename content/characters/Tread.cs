namespace HollowHunt;

/// <summary>What is heard of a foot beside the ground.</summary>
public class Tread : Behaviour
{
    /// <summary>Seconds; no foot comes down twice in so short a time.</summary>
    const float Next = .25f;

    public Sound sound;

    public SoundSource source = new() { NearDistance = 2.5f, FarDistance = 34, Group = SoundGroup.Danger };

    float next;

    protected override void OnCreate()
    {
        // a copy of somebody has it already
        if (source.SceneObject == null) SceneObject.Add(new SceneObject("Tread") { source });
        if (Drawing.Painter != null) Background.Prepare(sound.Prepare);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.IsTrigger || Time.Now < next) return;

        next = Time.Now + Next;
        source.PlayOnce(sound);
    }
}
