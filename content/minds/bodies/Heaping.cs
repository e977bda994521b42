namespace HollowHunt;

/// <summary>Swims through the floor. Whoever stands higher than it is isn't there for it, until it has come up farther.</summary>
public sealed class Heaping : Bearing
{
    public Heaps form;

    /// <summary>Metres that it is taller each time it comes back.</summary>
    const float Hand = .24f;

    /// <summary>Metres that it is taller each time once it is as high as a table.</summary>
    const float Finger = .04f;

    /// <summary>Metres that a table is high.</summary>
    const float Table = .9f;

    /// <summary>Seconds until it may grow again.</summary>
    const float Again = 5;

    /// <summary>Seconds until it may grow again in earnest.</summary>
    const float Hurries = 1;

    /// <summary>Metres to which it comes to whoever stands up there before it takes him for gone.</summary>
    const float Comes = 4.5f;

    /// <summary>Seconds after which it feels again where his feet are.</summary>
    const float Feels = .15f;

    /// <summary>Metres aside from his feet to the floor on which it could come.</summary>
    const float Beside = 2.2f;

    /// <summary>Metres below his feet within which that floor is.</summary>
    const float Storey = 1.75f;

    /// <summary>Metres within which it takes an ankle.</summary>
    const float Grasps = .5f;

    /// <summary>Metres more for each of its height, as it falls over whoever stands on something.</summary>
    const float Falls = .8f;

    /// <summary>Metres by which it sinks for each metre a second.</summary>
    const float Dives = .018f;

    /// <summary>How strongly it is drawn to the height that fits its pace.</summary>
    const float Heavy = 60;

    /// <summary>How soon it comes to rest there.</summary>
    const float Holds = 5;

    /// <summary>Metres from one time at which it is heard to the next.</summary>
    const float Heard = .9f;

    /// <summary>Degrees by which its hair stays behind for each metre a second.</summary>
    const float Late = 7;

    /// <summary>Degrees by which its hair stays behind at most.</summary>
    const float Most = 46;

    /// <summary>Metres below its feet at which there is still floor.</summary>
    const float Step = .4f;

    /// <summary>Seconds in which it has come out of a floor that ends.</summary>
    const float Leaps = .16f;

    /// <summary>Degrees by which it bows in the air for each metre a second at which it falls.</summary>
    const float Bows = 7;

    readonly NavPath way = new();
    Vector3 swings;
    float leapt, high, grown, deep, sinks, above, feels, growsAt, time, gone;
    bool isFooled;

    /// <summary>Metres to which it reaches: whoever stands higher is out of it.</summary>
    public float Tall => high;

    public override bool IsSolid => false;

    protected override void Begin() => high = grown = form.Low;

    protected override void Take()
    {
        Feel();
        var goes = Walker.Get<Body>().Velocity.WithY(0);
        time += Time.FrameTime;
        // whoever turns round to it, or stands before it, has it rise to his eyes
        grown = float.Lerp(grown, IsBeforeHim ? form.High * .9f : high, Maths.Approach(IsFaced ? 9 : 4, Time.FrameTime));
        // bobs when it stops
        float pull = (goes.Length() * Dives - deep) * Heavy - sinks * Holds;
        sinks += pull * Time.FrameTime;
        deep += sinks * Time.FrameTime;
        Leap();
        float tall = MathF.Max(grown, form.Whole * leapt), size = MathF.Max(1, tall / form.Whole), up = tall - form.Low * size;
        Transform.LocalScale = new(size);
        Transform.Position += new Vector3(0, up - deep * (1 - leapt), 0);
        Transform.Rotation *= Quaternion.Euler(-Walker.Get<Body>().Velocity.Y * Bows * leapt, 0, 0);
        Animator.GetBone("Neck").LocalPosition = Animator.Skeleton.Offset(Animator.Skeleton.Find("Neck").Value)
            + new Vector3(0, MathF.Max(form.Neck - up, 0), 0);
        gone += goes.Length() * Time.FrameTime;
        if (gone > Heard)
        {
            gone = 0;
            Get<SoundSource>().PlayOnce(Mind.creature.Tread);
        }

        LookUp();
        swings = Vector3.Lerp(swings, Quaternion.Inverse(Walker.Rotation) * goes, Maths.Approach(6, Time.FrameTime));
        for (int i = 0; i < form.Locks.Length; i++)
        {
            var bone = Animator.Skeleton.Find(form.Locks[i]).Value;
            var away = (Animator.Skeleton.Tip(bone) - Animator.Skeleton.Position(bone)).WithY(0).Normalized;
            float out_ = Math.Clamp(-Vector3.Dot(swings, away) * Late, -4, Most) + 3 * MathF.Sin(time * 2.6f + i * 1.9f);
            Animator.GetBone(form.Locks[i]).LocalRotation = Quaternion.About(Vector3.Cross(away, Vector3.UnitY), out_);
        }
    }

    /// <summary>Where the floor ends it jumps out of that whole, as a fish does, and dives into the next one.</summary>
    void Leap()
    {
        bool swims = Physics.Ray(Walker.Position + new Vector3(0, Step, 0), Vector3.Down, 2 * Step, GameLayers.Ground, triggers: false);
        leapt = Maths.MoveTowards(leapt, swims ? 0 : 1, Time.FrameTime / Leaps);
    }

    void Feel()
    {
        if (Time.Now < feels) return;

        feels = Time.Now + Feels;
        above = Mind.Prey is { } prey ? Above(prey.Transform.Position) : 0;
        if (isFooled && Time.Now > growsAt && !Mind.HasLostTrack)
        {
            isFooled = false;
            high = MathF.Min(high + (high < Table ? Hand : Finger), form.High);
            Get<SoundSource>().PlayOnce(Treads.Comb, 2);
        }
        bool up = above >= high;
        if (up && !isFooled && Mind.Distance < Comes)
        {
            // what went away upwards has gone somewhere else
            Mind.BelieveGone();
            (isFooled, growsAt) = (true, Time.Now + (Mind.IsInEarnest ? Hurries : Again));
        }
        Mind.IsBlind = up;
        Walker.Get<Leaping>().staysDown = up;
    }

    /// <summary>Metres from his feet down to the floor on which it comes: stairs lead up to him.</summary>
    float Above(Vector3 feet)
    {
        if (!NavMesh.FindPath(Walker.Position, feet, NavMesh.AllAreas, way) || way.Count == 0) return 0;

        var floor = way[way.Count - 1];
        float up = feet.Y - floor.Y;
        return (floor - feet).WithY(0).Length() < Beside && up < Storey ? up : 0;
    }

    public override bool Touches(playerController somebody)
    {
        var way = somebody.Transform.Position - Walker.Position;
        return way.Y < high && way.Y > -.6f && way.WithY(0).Length() < (above > .25f ? Grasps + Falls * high : Grasps);
    }
}
