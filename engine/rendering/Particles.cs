using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Many small pictures that are thrown out, fly, change and fade: dust, sparks, smoke, rain.</summary>
/// <remarks>Without a texture each is a soft dot.</remarks>
public sealed class Particles : FlatRenderer
{
    struct Particle
    {
        public Vector3 Position, Velocity;
        public float Age, Life, Size, Turn;
        public int Frame;
    }

    // what is only seen must not change what the game draws by lot
    static readonly Random random = new(3);

    public bool PlaysAtStart = true, Loops = true;
    /// <summary>Seconds of one round; without <see cref="Loops"/> nothing new comes after it.</summary>
    public float Duration = 5;
    /// <summary>Begins as if it had run for a while.</summary>
    public bool StartsFull;

    /// <summary>How fast all of it goes: 1 as it was made, .5 half as fast, 0 stands still.</summary>
    public float Pace = 1;

    /// <summary>New ones a second, and at the beginning of each round.</summary>
    public float Rate = 10;
    public int Burst;
    public int Most = 1000;

    /// <summary>Seconds that one lives, its speed and its size; each differs by up to the share <see cref="Spread"/>.</summary>
    public float Life = 2, Speed = 1, Size = .1f, Spread = .3f;
    /// <summary>The size and the colour at the end of its life.</summary>
    public float EndSize = .1f;
    public Color Color = Color.White, EndColor = Color.White.WithAlpha(0);
    /// <summary>Below 1 they grow quickly at first, and slowly later.</summary>
    public float Growth = 1;
    /// <summary>How many pictures the texture has side by side. Each of them shows one, by lot.</summary>
    public int Frames = 1;
    /// <summary>Their pictures keep their upper side up, instead of lying any way.</summary>
    public bool Upright;
    /// <summary>They are there at once instead of coming softly.</summary>
    public bool Sudden;
    /// <summary>They lie and drift like leaves on a pond, instead of turning to whoever looks.</summary>
    public bool Flat;
    /// <summary>Longer in the direction of flight: metres for each metre a second.</summary>
    public float Stretch;

    /// <summary>They start in a ball of this size, within an angle around the object's +Z.</summary>
    public Vector3 Area;
    public float Angle = 25;

    /// <summary>Multiplies the world's gravity; below 0 they rise.</summary>
    public float Gravity;
    /// <summary>The share of speed that the air takes in a second.</summary>
    public float Drag;
    /// <summary>How strongly the air whirls them about, in metres a second.</summary>
    public float Whirl;
    /// <summary>Whether they stay behind when the object moves on.</summary>
    public bool InWorld = true;

    /// <summary>Whether they end at what they touch, and on which layers.</summary>
    public bool Touches;
    public int TouchMask = Layers.Everything;

    /// <summary>They end where they fall into water.</summary>
    public bool EndsInWater;

    /// <summary>The share of speed with which they bounce off what they touch, instead of ending there.</summary>
    public float Bounce;

    /// <summary>One of them has touched something; needs <see cref="Touches"/>.</summary>
    public event Action<Hit> Touched;

    readonly List<Particle> particles = [];
    float roundTime, due;

    public bool IsPlaying { get; private set; }
    public int Count => particles.Count;

    public override Box Bounds
    {
        get
        {
            Box box = new(Transform.Position, Transform.Position);
            foreach (ref readonly var particle in CollectionsMarshal.AsSpan(particles))
                box = box.With(InWorld ? particle.Position : Transform.ToWorldPoint(particle.Position));
            return box.Grown(MathF.Max(Size, EndSize) * (1 + Spread));
        }
    }

    protected override void OnStart()
    {
        if (PlaysAtStart) Play();
        if (!StartsFull) return;

        for (float time = 0; time < Life; time += .1f) Advance(.1f);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Clear();
    }

    protected override void OnFrame() => Advance(Time.FrameTime * Pace);

    public void Play()
    {
        if (IsPlaying) return;

        IsPlaying = true;
        roundTime = due = 0;
        Emit(Burst);
    }

    /// <summary>Nothing new comes; what flies ends by itself.</summary>
    public void Stop() => IsPlaying = false;

    public void Clear() => particles.Clear();

    public void Emit(int count) => Emit(count, Transform.Position, Transform.Rotation);

    /// <summary>Throws them out elsewhere, ahead as seen from there, with the speed of what they come from.</summary>
    public void Emit(int count, Vector3 from, Quaternion turn, Vector3 carried = default)
    {
        for (count = Math.Min(count, Most - particles.Count); count > 0; count--)
        {
            float tilt = Angle * Maths.Radians * MathF.Sqrt(random.NextSingle()), around = random.NextSingle() * MathF.Tau;
            var (sin, cos) = MathF.SinCos(tilt);
            Vector3 way = new(sin * MathF.Cos(around), sin * MathF.Sin(around), cos), place = Area / 2 * InBall(), flies = (InWorld ? turn * way : way) * Speed;
            if (Flat) flies.Y = 0;
            particles.Add(new()
            {
                Position = InWorld ? from + turn * place : place,
                Velocity = flies * Differing() + carried,
                Life = MathF.Max(Life * Differing(), .01f), Size = Differing(),
                Turn = Upright ? (random.NextSingle() - .5f) * .7f : random.NextSingle() * MathF.Tau, Frame = random.Next(Frames),
            });
        }
    }

    /// <summary>A single one that flies straight through the world for so many seconds.</summary>
    public void Send(Vector3 from, Vector3 velocity, float seconds)
    {
        if (particles.Count < Most)
            particles.Add(new() { Position = from, Velocity = velocity, Life = MathF.Max(seconds, .001f), Size = 1, Frame = random.Next(Frames) });
    }

    internal override void Paint(FlatShapes shapes, Vector3 eye)
    {
        foreach (ref readonly var particle in CollectionsMarshal.AsSpan(particles))
        {
            float age = particle.Age / particle.Life, grown = Growth == 1 ? age : MathF.Pow(age, Growth),
                size = (Size + (EndSize - Size) * grown) * particle.Size / 2;
            // comes softly instead of popping up
            Color color = Color.Lerp(Color, EndColor, age);
            if (!Sudden) color.A *= MathF.Min(age * 12, 1);
            var position = InWorld ? particle.Position : Transform.ToWorldPoint(particle.Position);
            var toEye = (eye - position).Normalized;
            Vector3 right, up;
            if (Flat)
            {
                var (sin, cos) = MathF.SinCos(particle.Turn);
                (right, up) = (new Vector3(cos, 0, sin) * size, new Vector3(-sin, 0, cos) * size);
            }
            else if (Stretch > 0 && particle.Velocity.LengthSquared() > 1e-6f)
            {
                var velocity = InWorld ? particle.Velocity : Transform.ToWorldDirection(particle.Velocity);
                right = Vector3.Cross(velocity, toEye).Normalized * size;
                up = velocity.Normalized * (size + velocity.Length() * Stretch / 2);
            }
            else
            {
                var side = Vector3.Cross(toEye, MathF.Abs(toEye.Y) < .99f ? Vector3.UnitY : Vector3.UnitX).Normalized;
                var over = Vector3.Cross(side, toEye);
                var (sin, cos) = MathF.SinCos(particle.Turn);
                (right, up) = ((side * cos + over * sin) * size, (over * cos - side * sin) * size);
            }
            float left = (float)particle.Frame / Frames, end = (particle.Frame + 1f) / Frames;
            shapes.Add(new(position - right - up, new(left, 0), color), new(position - right + up, new(left, 1), color),
                new(position + right + up, new(end, 1), color), new(position + right - up, new(end, 0), color));
        }
    }

    void Advance(float seconds)
    {
        if (seconds <= 0) return;

        if (IsPlaying) Bring(seconds);
        float keep = MathF.Max(1 - Drag * seconds, 0), clock = Time.Now;
        var pull = Physics.Gravity * Gravity * seconds;
        if (!InWorld) pull = Transform.ToLocalDirection(pull);
        for (int i = particles.Count - 1; i >= 0; i--)
        {
            ref var particle = ref CollectionsMarshal.AsSpan(particles)[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                Remove(i);
                continue;
            }

            particle.Velocity = particle.Velocity * keep + pull;
            var step = particle.Velocity * seconds;
            if (Whirl > 0)
            {
                // slow waves that differ from place to place
                var p = particle.Position * 1.7f;
                step +=
                    new Vector3(MathF.Sin(p.Y + clock * .7f + particle.Turn), MathF.Sin(p.Z + clock * .9f), MathF.Sin(p.X + clock * .8f)) * (Whirl * seconds);
            }
            var from = particle.Position;
            particle.Position += step;
            if (EndsInWater && particle.Velocity.Y < 0 && Water.At(particle.Position) != null)
            {
                Remove(i);
                continue;
            }
            if (!Touches || !InWorld || !Physics.Line(from, from + step, out var hit, TouchMask, triggers: false)) continue;

            if (Bounce > 0)
            {
                // the next step begins a little off the surface
                particle.Position = hit.Point + hit.Normal * .005f;
                particle.Velocity = Vector3.Reflect(particle.Velocity, hit.Normal) * Bounce;
            }
            else Remove(i);
            Touched?.Invoke(hit);
        }
    }

    void Bring(float seconds)
    {
        roundTime += seconds;
        if (roundTime >= Duration)
        {
            roundTime -= Duration;
            if (!Loops)
            {
                IsPlaying = false;
                return;
            }
            Emit(Burst);
        }
        due += Rate * seconds;
        Emit((int)due);
        due -= (int)due;
    }

    void Remove(int index)
    {
        particles[index] = particles[^1];
        particles.RemoveAt(particles.Count - 1);
    }

    float Differing() => 1 + (random.NextSingle() * 2 - 1) * Spread;

    static Vector3 InBall()
    {
        Vector3 place;
        do place = new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle()) * 2 - Vector3.One;
        while (place.LengthSquared() > 1);
        return place;
    }
}
