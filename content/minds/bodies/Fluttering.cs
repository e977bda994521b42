namespace HollowHunt;

/// <summary>Beats its wings, goes up and down as it likes, and comes down to whoever it has found.</summary>
public sealed class Fluttering : Bearing
{
    public Flutters form;

    /// <summary>Beats in a second at rest.</summary>
    const float Rests = 1.5f;

    /// <summary>Beats more in a second for each metre a second.</summary>
    const float Each = .28f;

    /// <summary>Degrees by which a wing beats.</summary>
    const float Beats = 38;

    /// <summary>Degrees by which a wing is folded back.</summary>
    const float Folded = 74;

    /// <summary>Metres by which it rises at most.</summary>
    const float Highest = 1.7f;

    /// <summary>Metres by which it rises in a second.</summary>
    const float Climbs = 1.8f;

    /// <summary>Metres by which it strays aside.</summary>
    const float Strays = .7f;

    /// <summary>Metres to somebody for whom it comes down.</summary>
    const float Near = 6;

    /// <summary>Metres over its feet that it needs for itself.</summary>
    const float Tall = 2.25f;

    /// <summary>Metres over the ground at which it feels for walls.</summary>
    const float Feels = 1.5f;

    /// <summary>Shares by which wings open in a second.</summary>
    const float Opens = 3.5f;

    /// <summary>Shares in a second by which what hangs on its wings comes after.</summary>
    const float Late = 7;

    float beat, high, open = 1, astray, lags;

    protected override void Take()
    {
        var goes = Walker.Get<Body>().Velocity.WithY(0);
        float speed = goes.Length(), before = beat;
        beat += Time.FrameTime * (Rests + Each * speed);
        if ((int)beat != (int)before && Mind.creature.Tread is { } tread) Get<SoundSource>().PlayOnce(tread);

        float room = MathF.Min(Room(Walker.Position), Room(Walker.Position + goes * .3f));
        open = Maths.MoveTowards(open, Maths.Share(.7f, form.Wide, room), Time.FrameTime * Opens);
        Rise(Mind.IsHunting && Mind.Distance < Near && Mind.Now is not Dotes, room);
        float stroke = MathF.Sin(beat * MathF.Tau);
        lags = float.Lerp(lags, stroke, Maths.Approach(Late, Time.FrameTime));
        Transform.Position += new Vector3(0, high + .09f * -stroke, 0) + Walker.Right * astray;
        Transform.Rotation *= Quaternion.Euler(MathF.Min(speed * 5, 24), 0, -16 * MathF.Cos(beat * .9f) * open);
        Beat(stroke, speed);
    }

    void Rise(bool comesDown, float room)
    {
        float free = Physics.Ray(Walker.Position + new Vector3(0, 1, 0), Vector3.Up, out var ceiling, Highest + Tall, GameLayers.Ground, triggers: false)
            ? ceiling.Distance + 1 - Tall : Highest;
        high = Maths.MoveTowards(high, comesDown ? 0 : Math.Clamp(free, 0, Highest) * (.6f + .4f * MathF.Sin(beat * .37f)), Time.FrameTime * Climbs);
        float strays = comesDown ? 0 : MathF.Min(Strays, MathF.Max(0, room - .6f));
        astray = Maths.MoveTowards(astray, strays * MathF.Sin(beat * .61f), Time.FrameTime * Climbs);
    }

    void Beat(float stroke, float speed)
    {
        for (int side = -1; side < 2; side += 2)
            for (int i = 0; i < form.Wings.Length; i++)
            {
                string name = side < 0 ? form.Wings[i] : form.Wings[i].Replace("Left", "Right"),
                    hung = side < 0 ? form.Hangs[i] : form.Hangs[i].Replace("Left", "Right");
                float beats = Beats * (.25f + .75f * open) * (i == 0 ? stroke : .6f * lags), folds = i == 0 ? Folded * (1 - open) : 0;
                Animator.GetBone(name).LocalRotation = Quaternion.Euler(0, side * -folds, side * beats);
                // cloth hangs down, however the rod is turned, and is blown back
                Animator.GetBone(hung).LocalRotation = Quaternion.Euler(speed * 4 - 14 * lags, 0, side * -beats * .7f);
            }
    }

    /// <summary>Metres to the nearest wall on the narrower side.</summary>
    float Room(Vector3 place)
    {
        return MathF.Min(Free(Walker.Right), Free(-Walker.Right));

        float Free(Vector3 way) =>
            Physics.Ray(place + new Vector3(0, Feels, 0), way, out var wall, form.Wide, GameLayers.Ground, triggers: false) ? wall.Distance : form.Wide;
    }
}
