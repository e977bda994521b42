namespace Engine;

/// <summary>Many small pictures that are thrown out, fly, change and fade: dust, sparks, smoke, rain.</summary>
public sealed class Particles : Renderer
{
    public bool PlaysAtStart = true, Loops = true;
    /// <summary>Seconds of one round; without <see cref="Loops"/> nothing new comes after it.</summary>
    public float Duration = 5;

    /// <summary>New ones a second, and at the beginning of each round.</summary>
    public float Rate = 10;
    public int Burst;
    public int Most = 1000;

    /// <summary>Seconds that one lives, its speed and its size; each differs by up to the share <see cref="Spread"/>.</summary>
    public float Life = 2, Speed = 1, Size = .1f, Spread = .3f;
    /// <summary>The size and the colour at the end of its life.</summary>
    public float EndSize = .1f;
    public Color Color = Color.White, EndColor = Color.White.WithAlpha(0);
    /// <summary>Longer in the direction of flight: metres for each metre a second.</summary>
    public float Stretch;

    /// <summary>They start in a ball of this size, within an angle around the object's +Z.</summary>
    public Vector3 Area;
    public float Angle = 25;

    /// <summary>Multiplies the world's gravity; below 0 they rise.</summary>
    public float Gravity;
    /// <summary>The share of speed that the air takes in a second.</summary>
    public float Drag;
    /// <summary>How strongly the air whirls them about.</summary>
    public float Whirl;
    /// <summary>Whether they stay behind when the object moves on.</summary>
    public bool InWorld = true;

    public bool IsPlaying { get; private set; }
    public int Count => 0;

    public override Box Bounds => default;

    public void Play() => IsPlaying = true;

    /// <summary>Nothing new comes; what flies ends by itself.</summary>
    public void Stop() => IsPlaying = false;

    public void Clear() { }

    public void Emit(int count) { }
}
