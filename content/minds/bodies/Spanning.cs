namespace HollowHunt;

/// <summary>Steps with one post after the other; what hangs between them swings. Whoever ducks isn't there for it, until it loses its patience.</summary>
public sealed class Spanning : Bearing
{
    public Spans form;

    /// <summary>Metres over the ground at which walls are looked for.</summary>
    const float Feels = 1.6f;

    /// <summary>Metres from a wall to a post.</summary>
    const float FromWalls = .14f;

    /// <summary>Metres to a post on either side, at the least.</summary>
    const float Least = .4f;

    /// <summary>Metres that a post stays behind before it steps.</summary>
    const float Behind = .3f;

    /// <summary>Metres by which a post is lifted in a step.</summary>
    const float Lift = .22f;

    /// <summary>Seconds that a step of a post takes.</summary>
    const float Steps = .24f;

    /// <summary>Metres by which the line sags.</summary>
    const float Sags = .16f;

    /// <summary>Metres from it at which somebody is in it.</summary>
    const float Within = .36f;

    /// <summary>Metres within which it waits for who ducks.</summary>
    const float Waits = 5;

    /// <summary>Metres by which the line sinks over whoever ducks.</summary>
    const float Sinks = .8f;

    /// <summary>Metres from its middle within which nobody can be who isn't in it.</summary>
    const float Corners = .45f;

    /// <summary>Seconds for which one can stay down at first.</summary>
    const float Endures = 9;

    /// <summary>Minutes of a hunt after which the line sinks; after twice as many nobody can stay down.</summary>
    const float Settles = 2.4f;

    /// <summary>Degrees by which they hang askew, but for the one in the middle: from its end, too, one sees that it is washing.</summary>
    const float Twists = 26;

    /// <summary>Degrees for each metre a second by which cloths stay behind.</summary>
    const float Swings = 5.5f;

    /// <summary>How soon its cloths come after.</summary>
    const float Late = 4;

    /// <summary>Seconds for which it looks elsewhere for somebody who has ducked.</summary>
    const float Forgets = 9;

    /// <summary>Metres within which it has gone over him.</summary>
    const float Over = .8f;

    /// <summary>Degrees by which the whole line swings round in a second.</summary>
    const float Turns = 150;

    readonly Vector3[] feet = new Vector3[2], from = new Vector3[2];
    readonly float[] steps = [1, 1];
    float low, swings, wind;
    bool isOver;

    public override bool IsSolid => false;

    Quaternion turned;

    protected override void Begin()
    {
        turned = Walker.Rotation;
        (feet[0], feet[1]) = (Home(-1, default), Home(1, default));
    }

    protected override void Take()
    {
        var goes = Walker.Get<Body>().Velocity.WithY(0);
        turned = Quaternion.RotateTowards(turned, Walker.Rotation, Turns * Time.FrameTime);
        for (int side = 0; side < 2; side++)
        {
            var home = Home(side * 2 - 1, goes);
            if (WasPut) (feet[side], steps[side]) = (home, 1);
            if (steps[side] >= 1 && steps[1 - side] >= 1 && Vector3.Distance(feet[side], home) > Behind) (from[side], steps[side]) = (feet[side], 0);
            if (steps[side] < 1)
            {
                steps[side] += Time.FrameTime / Steps;
                float lift = Lift * MathF.Sin(MathF.Min(steps[side], 1) * MathF.PI);
                feet[side] = Vector3.Lerp(from[side], home, Maths.SmoothStep(steps[side])) + new Vector3(0, lift, 0);
                if (steps[side] >= 1 && Mind.creature.Tread is { } tread) Get<SoundSource>().PlayOnce(tread);
            }
            feet[side] = ThisSide(feet[side]);
        }
        Wait();
        Hang(Vector3.Dot(goes, Walker.Forward));
    }

    Vector3 Home(int side, Vector3 goes)
    {
        var right = turned * Vector3.UnitX;
        float most = form.Wide / 2, free = MathF.Min(Free(Walker.Position), Free(Walker.Position + goes * Steps));
        return Walker.Position + right * (side * MathF.Max(free - FromWalls, Least)) + goes * Steps / 2;

        float Free(Vector3 place) =>
            Physics.Ray(place + new Vector3(0, Feels, 0), right * side, out var wall, most, GameLayers.Ground, triggers: false) ? wall.Distance : most;
    }

    /// <summary>A post that is late at a door is drawn through it.</summary>
    Vector3 ThisSide(Vector3 foot)
    {
        var way = (foot - Walker.Position).WithY(0);
        float far = way.Length();
        bool isBlocked = Physics.Ray(Walker.Position + new Vector3(0, Feels, 0), way / MathF.Max(far, .01f), out var wall, far + FromWalls,
            GameLayers.Ground, triggers: false);
        return far > Least && isBlocked ? (Walker.Position + way / far * MathF.Max(wall.Distance - FromWalls, 0)).WithY(foot.Y) : foot;
    }

    /// <summary>The longer he stays down, the lower it hangs.</summary>
    void Wait()
    {
        bool ducks = Mind.Prey is { crouching: true };
        low = Math.Clamp(low + (ducks && Mind.Distance < Waits ? 1 : -1) * Time.FrameTime / Endures, Math.Clamp(Mind.Minutes / Settles - 1, 0, 1), 1);
        bool gone = ducks && low < 1;
        if (gone && !Mind.IsBlind)
        {
            Mind.Forget();
            Mind.Senses.resetAITargets();
            if (Mind.Distance < Mind.Temper.Sight / 2) Mind.GiveUp();
            isOver = false;
        }
        Mind.IsBlind = gone;
        if (!gone) return;

        // on to where he stood, and then wherever people stand
        isOver |= Mind.Distance < Over;
        if (isOver) Mind.LoseTrack(Forgets);
        else Mind.PlayOn();
    }

    void Hang(float speed)
    {
        wind += Time.FrameTime;
        swings = float.Lerp(swings, Math.Clamp(speed * Swings, -30, 36), Maths.Approach(Late, Time.FrameTime));
        var (left, right) = (feet[0], feet[1]);
        var turn = Quaternion.Look(Vector3.Cross(right - left, Vector3.UnitY).WithY(0).Normalized);
        var up = new Vector3(0, form.High - Sinks * low * low, 0);
        // where it is narrow they are pushed together like a curtain
        float folds = MathF.Acos(MathF.Min((right - left).WithY(0).Length() / form.Wide, 1)) / Maths.Radians;
        Animator.GetBone("Left Post").SetPose(left, turn * Quaternion.Euler(0, 0, -6));
        Animator.GetBone("Right Post").SetPose(right, turn * Quaternion.Euler(0, 0, 6));
        for (int i = 0; i < form.Hung.Length; i++)
        {
            float share = (i + .5f) / form.Hung.Length, sag = Sags * 4 * share * (1 - share);
            float late = swings * (.8f + .25f * MathF.Sin(i * 2.3f)), breeze = 4 * MathF.Sin(wind * 2.1f + i * 1.3f);
            var sways = Quaternion.Euler(late + breeze, 7 * MathF.Sin(wind * 1.3f + i) + Twists * MathF.Sin(i * 2.1f) + (i % 2 * 2 - 1) * folds, 0);
            Animator.GetBone(form.Hung[i]).SetPose(Vector3.Lerp(left, right, share) + up - new Vector3(0, sag, 0), turn * sways);
        }
    }

    public override bool LetsPass(playerController somebody) => somebody.crouching && low < 1;

    public override bool Touches(playerController somebody)
    {
        Vector3 him = somebody.Transform.Position, way = (feet[1] - feet[0]).WithY(0);
        if (MathF.Abs(him.Y - Walker.Position.Y) > 1.2f || LetsPass(somebody)) return false;

        var nearest = feet[0] + way * Math.Clamp(Vector3.Dot(him - feet[0], way) / MathF.Max(way.LengthSquared(), .01f), 0, 1);
        // its posts step late, and the last step is too short for them
        return (him - nearest).WithY(0).Length() < Within || (him - Walker.Position).WithY(0).Length() < Corners;
    }
}
