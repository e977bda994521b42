namespace HollowHunt;

/// <summary>Stretches his neck where there is more to see from above, and draws it in under lintels. His head goes first, and he comes after it.</summary>
public sealed class Stretching : Bearing
{
    public Stretches form;

    /// <summary>Metres over his feet from which room is looked for.</summary>
    const float Breast = 1;

    /// <summary>Metres that all of him takes but his neck.</summary>
    const float Others = 1.54f;

    /// <summary>Seconds by which he sees a lintel ahead.</summary>
    const float Ahead = .35f;

    /// <summary>Metres behind a lintel for which he stays down.</summary>
    const float Behind = .5f;

    /// <summary>Metres of neck while he goes.</summary>
    const float Goes = .74f;

    /// <summary>Metres of neck while he runs.</summary>
    const float Runs = .9f;

    /// <summary>Metres of neck while he looks into something.</summary>
    const float Peers = .42f;

    /// <summary>Metres of neck at most.</summary>
    const float Most = 1.6f;

    /// <summary>Metres of neck that he puts out in a second.</summary>
    const float Out = 2.2f;

    /// <summary>Metres of neck that he draws in in a second.</summary>
    const float In = 3.4f;

    /// <summary>Seconds for which he stands before he looks over everything.</summary>
    const float Stands = .9f;

    /// <summary>Metres from one thrust of his head to the next.</summary>
    const float Each = .5f;

    /// <summary>Metres more from one thrust to the next for each that he goes in a second.</summary>
    const float Faster = .24f;

    /// <summary>The share of the way from one thrust to the next that it takes.</summary>
    const float Thrusts = .3f;

    /// <summary>Degrees of each joint with a thrust.</summary>
    const float Nods = 6.5f;

    /// <summary>Degrees of each joint while he runs.</summary>
    const float Leans = 17;

    /// <summary>Degrees of each joint as he strikes.</summary>
    const float Pecks = 21;

    /// <summary>Shares by which he bows in a second.</summary>
    const float Bends = 9;

    Transform[] bones;
    (Vector3 Place, Vector3 Angles)[] lies;
    float high = Goes, lintel = Most, until, gone, stands, bows;

    protected override void Begin()
    {
        bones = Array.ConvertAll(form.Bones, Animator.GetBone);
        lies = new (Vector3, Vector3)[bones.Length];
    }

    protected override void Take()
    {
        var goes = Walker.Get<Body>().Velocity.WithY(0);
        float speed = goes.Length(), ahead = Room(Walker.Position + goes * Ahead);
        until -= speed * Time.FrameTime;
        if (ahead <= lintel || until < 0) (lintel, until) = (ahead, speed * Ahead + Behind);
        stands = speed > .3f ? 0 : stands + Time.FrameTime;
        var now = Animator.CurrentState();
        bool strikes = now.Is("Strike") || now.Is("Ram");
        float wanted = now.Is("Peer") ? Peers : now.Is("Greet") || stands > Stands && !strikes ? Most : speed > 3 ? Runs : Goes;
        wanted = MathF.Min(wanted, MathF.Min(Room(Walker.Position), lintel));
        high = Maths.MoveTowards(high, wanted, Time.FrameTime * (wanted > high ? Out : In));

        // it stays where it is while he comes after it
        float each = Each + Faster * speed, share = (gone = Maths.Repeat(gone + speed * Time.FrameTime / each, 1)) / (1 - Thrusts);
        float nods = share < 1 ? 1 - 2 * share : 2 * Maths.SmoothStep((gone - 1 + Thrusts) / Thrusts) - 1;
        float to = strikes ? Pecks : MathF.Min(speed, 1) * Nods * nods + Leans * Maths.SmoothStep((speed - 2) / 3);
        bows = float.Lerp(bows, to, Maths.Approach(Bends * (strikes ? 2 : 1), Time.FrameTime));
        form.Lie(high, bows, lies);
        for (int i = 0; i < bones.Length; i++) (bones[i].LocalPosition, bones[i].LocalRotation) = (lies[i].Place, Quaternion.Euler(lies[i].Angles));
    }

    /// <summary>For his neck.</summary>
    static float Room(Vector3 feet) =>
        Physics.Ray(feet + new Vector3(0, Breast, 0), Vector3.Up, out var above, Most + Others, GameLayers.Ground, triggers: false)
            ? Breast + above.Distance - Others : Most;
}
