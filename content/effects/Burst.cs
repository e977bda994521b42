namespace HollowHunt;

/// <summary>An effect that comes, is seen and heard, and goes back to where it was taken from. It looks along its Z.</summary>
public class Burst : Behaviour
{
    /// <summary>What it throws out at once, and what it goes on throwing out, in a second.</summary>
    public Puff[] Puffs = [];
    /// <summary>How long it goes on; 0 until somebody takes it away.</summary>
    public float Seconds = .2f;

    /// <summary>Goes up, however it was turned.</summary>
    public bool Rises;
    /// <summary>It leaves one of these marks on the ground, if it comes close enough.</summary>
    public SceneObject[] Leaves = [];

    /// <summary>Its light fades within so many seconds, or flickers as long as it burns.</summary>
    public Light Flash;
    public float FlashSeconds = .08f;
    public bool Flickers;

    /// <summary>Metres around it in which whoever stands there is shaken.</summary>
    public float Shakes;

    public record struct Puff(Spray Spray, int AtOnce, float ASecond = 0);

    /// <summary>More lights than this at the same time would not be told apart.</summary>
    const int MostFlashes = 5;

    static int flashes;

    float age, brightness;
    bool lit;
    float[] due;

    protected override void OnEnable()
    {
        age = -1;
        if (Flash == null) return;

        if (brightness == 0) brightness = Flash.Intensity;
        Flash.Enabled = lit = flashes < MostFlashes;
        if (lit) flashes++;
    }

    protected override void OnDisable()
    {
        if (lit) flashes--;
        lit = false;
    }

    // whoever made it has put it in its place by now
    protected override void OnAfterFrame()
    {
        bool begins = age < 0;
        age = begins ? 0 : age + Time.FrameTime;
        if (Seconds > 0 && age >= Seconds)
        {
            Qorvel_PoolingSystem.Despawn(SceneObject);
            return;
        }

        if (Rises) Transform.Rotation = up;
        if (begins && Leaves.Length > 0) Scorch();
        if (begins && Shakes > 0) Shake();
        due ??= new float[Puffs.Length];
        for (int i = 0; i < Puffs.Length; i++)
        {
            int count = begins ? Puffs[i].AtOnce : 0;
            due[i] += Puffs[i].ASecond * Time.FrameTime;
            count += (int)due[i];
            due[i] -= (int)due[i];
            if (count > 0) Puffs[i].Spray.Throw(count, Transform.Position, Transform.Rotation);
        }
        if (!lit) return;

        Flash.Intensity = brightness * (Flickers ? .8f + .2f * MathF.Sin(age * 12.7f) * MathF.Sin(age * 5.9f + Id) : MathF.Max(1 - age / FlashSeconds, 0));
    }

    void Shake()
    {
        foreach (var bob in Scenes.FindAll<headBob>())
        {
            float share = 1 - Vector3.Distance(bob.Transform.Position, Transform.Position) / Shakes;
            if (share <= 0) continue;

            bob.disableUseShakeEventState();
            bob.setExternalShakeStateByName("Explosion", share * share);
        }
    }

    void Scorch()
    {
        const float near = 2.2f, beside = .45f;
        // drops fall somewhere around, a fire burns what it stands on
        var from = Transform.Position + new Vector3(0, .3f, 0);
        if (!Rises) from += new Vector3(Chance.Range(-beside, beside), 0, Chance.Range(-beside, beside));
        if (Physics.Ray(from, -Vector3.UnitY, out var hit, near, GameLayers.Ground, triggers: false))
            decalManager.setScorch(Quaternion.Euler(0, Chance.Range(0, 360f), 0), Leaves[Chance.Range(0, Leaves.Length)], hit, hit.SceneObject, true);
    }

    static readonly Quaternion up = Quaternion.Look(Vector3.UnitY, Vector3.UnitZ);
}
