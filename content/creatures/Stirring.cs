namespace HollowHunt;

/// <summary>A part of a body that has a life of its own. It moves on the bone of an eye, and that hangs where <see cref="Proportions.EyesOn"/> says.</summary>
/// <param name="joint">What it turns about, seen from the joint of the bone that carries it.</param>
public abstract class Stirring(Bone bone, Vector3 joint)
{
    public Bone Bone => bone;
    public Vector3 Joint => joint;

    /// <summary>How far it has moved and turned, seen from the bone that carries it; asked for in every frame.</summary>
    public abstract (Vector3 Shift, Quaternion Turn) Move(Transform carrier, float time);

    /// <summary>How far it has moved so many seconds after somebody was caught, when nothing may come before the face; null where it just rests.</summary>
    public virtual (Vector3 Shift, Quaternion Turn)? Show(float passed) => null;
}

/// <summary>A door that stands ajar and that nobody holds.</summary>
/// <param name="axis">Along its hinges.</param>
/// <param name="shuts">Degrees until it is shut, and to the other side until it is wide open.</param>
public sealed class Flapping(Bone bone, Vector3 joint, Vector3 axis, float shuts, float opens) : Stirring(bone, joint)
{
    const float Springs = 30, Fades = 1.6f, Thrown = 260, Bounces = .45f, Wide = 128;

    public override (Vector3, Quaternion)? Show(float passed) => (default, Quaternion.About(axis, -Wide));

    float angle, speed;
    Vector3 place, moved;

    public override (Vector3, Quaternion) Move(Transform carrier, float time)
    {
        // the game stands still
        if (time <= 0) return (default, Quaternion.About(axis, angle));

        // it stays behind when the hinges are jerked along
        var now = carrier.ToWorldPoint(Joint);
        var step = (now - place) / time;
        if (place != default) speed += Math.Clamp(Vector3.Dot(step - moved, carrier.Forward), -1, 1) * Thrown;
        (place, moved) = (now, step);
        speed -= (angle * Springs + speed * Fades) * time;
        angle += speed * time;
        if (angle > shuts || angle < -opens) (angle, speed) = (Math.Clamp(angle, -opens, shuts), -speed * Bounces);
        return (default, Quaternion.About(axis, angle));
    }
}

/// <summary>A head that turns to whoever looks at it.</summary>
/// <param name="ahead">Where it looks at rest.</param>
/// <param name="most">Degrees by which it turns.</param>
public sealed class Watching(Bone bone, Vector3 joint, Vector3 ahead, float most = 34) : Stirring(bone, joint)
{
    const float Quick = 7;

    Quaternion turned = Quaternion.Identity;

    public override (Vector3, Quaternion) Move(Transform carrier, float time)
    {
        var wanted = Quaternion.Identity;
        if (Camera.Main is { } eyes)
            wanted = Quaternion.RotateTowards(Quaternion.Identity, Quaternion.Between(ahead, carrier.ToLocalPoint(eyes.Transform.Position) - Joint), most);
        return (default, turned = Quaternion.Blend(turned, wanted, time * Quick));
    }
}

/// <summary>A cover that clatters as it is carried, and is lifted for whoever comes close.</summary>
/// <param name="opens">Degrees by which that is.</param>
public sealed class Lifting(Bone bone, Vector3 joint, float opens) : Stirring(bone, joint)
{
    /// <summary>Metres from which it begins to be lifted, and at which it is, and shares of what is left in a second.</summary>
    const float From = 3.4f, Near = 1.5f, Quick = 5;

    /// <summary>Degrees by which it jumps, and how often for each metre; metres a second at which it does most.</summary>
    const float Jumps = 5, Each = 2.3f, Fast = 4;

    /// <summary>Degrees by which it is taken off at the end, and the seconds in which that is done.</summary>
    const float Wide = 46, Begins = .3f, Takes = .3f;

    /// <summary>When it is put on again, over whoever is there.</summary>
    const float Shuts = 1.66f, Falls = .1f;

    public override (Vector3, Quaternion)? Show(float passed) => (default, Quaternion.About(Vector3.UnitX,
        (-lifted - (Wide - lifted) * Maths.SmoothStep((passed - Begins) / Takes)) * (1 - Maths.SmoothStep((passed - Shuts) / Falls))));

    float lifted, gone;
    Vector3 place;

    public override (Vector3, Quaternion) Move(Transform carrier, float time)
    {
        var now = carrier.ToWorldPoint(Joint);
        float way = place == default ? 0 : Vector3.Distance(now, place), far = Camera.Main is { } eyes ? Vector3.Distance(now, eyes.Transform.Position) : From;
        (place, gone) = (now, gone + way);
        lifted = float.Lerp(lifted, opens * (1 - Maths.SmoothStep((far - Near) / (From - Near))), Maths.Approach(Quick, time));
        float jumps = time > 0 ? Jumps * MathF.Min(way / time / Fast, 1) * MathF.Max(0, MathF.Sin(gone * Each * MathF.Tau)) : 0;
        return (default, Quaternion.About(Vector3.UnitX, -lifted - jumps));
    }
}

/// <summary>Half of what is strung on the wires of a frame: it rattles when that is carried, and is pushed aside for whoever is to be counted.</summary>
/// <param name="aside">Metres.</param>
public sealed class Strung(Bone bone, float aside) : Stirring(bone, default)
{
    /// <summary>Shares of the way by which it slides, and how often in a second; metres a second at which it does most.</summary>
    const float Rattles = .2f, Often = 1.9f, Fast = 1.5f;

    /// <summary>Seconds after which it is pushed aside, and which that takes.</summary>
    const float Begins = .72f, Takes = .14f;

    float passed, slid;
    Vector3 place;

    public override (Vector3, Quaternion) Move(Transform carrier, float time)
    {
        var now = carrier.Position;
        float fast = time <= 0 || place == default ? 0 : Vector3.Distance(now, place) / time;
        (place, passed) = (now, passed + time);
        float wanted = Rattles * MathF.Min(fast / Fast, 1) * (MathF.Sin(passed * Often * MathF.Tau + aside * 9) > 0 ? 1 : 0);
        return (new(aside * (slid = float.Lerp(slid, wanted, Maths.Approach(24, time))), 0, 0), Quaternion.Identity);
    }

    public override (Vector3, Quaternion)? Show(float passed) => (new(aside * Maths.SmoothStep((passed - Begins) / Takes), 0, 0), Quaternion.Identity);
}
