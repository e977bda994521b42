namespace HollowHunt;

/// <summary>What is heard of a foot beside the ground.</summary>
public class Tread : Behaviour
{
    /// <summary>Seconds; no foot comes down twice in so short a time.</summary>
    const float Pause = .25f;

    public Sound sound;
    public SoundSource source;

    float lastTime = float.NegativeInfinity;

    /// <summary>Both feet of a character, heard up to that many metres away.</summary>
    public static void Give(SceneObject character, Sound sound, SoundGroup group, float near, float far)
    {
        foreach (var foot in character.GetAllBelow<footStep>(inactiveToo: true))
        {
            SoundSource source = new() { NearDistance = near, FarDistance = far, Group = group };
            foot.SceneObject.Add(new SceneObject("Tread") { source });
            foot.SceneObject.Add(new Tread { sound = sound, source = source });
        }
    }

    protected override void OnCreate()
    {
        if (Drawing.Painter != null) Background.Prepare(sound.Prepare);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.IsTrigger || Time.Now < lastTime + Pause) return;

        lastTime = Time.Now;
        source.PlayOnce(sound);
    }
}
