namespace HollowHunt;

/// <summary>Opens and shuts by the room that there is, and sails on its beat.</summary>
public sealed class Folding : Bearing
{
    public Folds form;

    /// <summary>Metres over the ground at which it needs room.</summary>
    const float High = 1.7f;

    /// <summary>Metres of room without which it doesn't see.</summary>
    const float Sees = .8f;

    /// <summary>Seconds by which it looks ahead.</summary>
    const float Ahead = .3f;

    /// <summary>Shares by which it opens in a second.</summary>
    const float Opens = 3.4f;

    /// <summary>The share by which it shuts a little in each beat.</summary>
    const float Beats = .16f;

    /// <summary>Metres that it floats over the ground.</summary>
    const float Floats = .16f;

    /// <summary>Metres by which it rises in each beat.</summary>
    const float Rises = .12f;

    /// <summary>Beats in a second at rest.</summary>
    const float Rests = .35f;

    /// <summary>Beats more in a second for each metre a second.</summary>
    const float Each = .22f;

    /// <summary>Degrees by which it lies on the air when it is fast.</summary>
    const float Leans = 16;

    /// <summary>Degrees by which it bows when it is shut.</summary>
    const float Bows = 34;

    /// <summary>Degrees by which it leans back to show its face.</summary>
    const float TiltsBack = 34;

    /// <summary>The share below which it is shut.</summary>
    const float Shut = .3f;

    /// <summary>Seconds after which it peeps out: nobody is safe in a narrow place for ever.</summary>
    const float Peeps = 4;

    /// <summary>Metres from which on it shuts, to open over him.</summary>
    const float Strikes = 7;

    /// <summary>The share of that distance that is left each time that this was in vain.</summary>
    const float Nearer = .9f;

    /// <summary>Seconds for which it stays shut before it opens over him.</summary>
    const float Lasts = 2;

    /// <summary>Seconds until it shuts again to open over him.</summary>
    const float Again = 5;

    /// <summary>Metres to which it hears somebody run while it is shut.</summary>
    const float Hears = 16;

    /// <summary>Metres a second from which on somebody runs.</summary>
    const float Runs = 4.5f;

    /// <summary>Seconds for which it gropes for whom it doesn't hear.</summary>
    const float Gropes = 2;

    /// <summary>Seconds for which it then crawls away.</summary>
    const float Crawls = 5;

    /// <summary>The share of its pace while it gropes.</summary>
    const float Slowly = .35f;

    float open = 1, shut, beat, leans, shutUntil, strikesAgain, near = Strikes, silent;
    Vector3 heard;
    bool wasShut, strikes, knew;

    /// <summary>It sees nobody.</summary>
    public bool IsShut => shut > 0 && (shut < Peeps || Time.Now < shutUntil);

    bool IsComing => Mind.Now is Comes && Mind.Prey != null && !Mind.IsInEarnest;

    bool HearsHim => Mind.Prey is { } prey && Mind.Distance < Hears && prey.Get<Body>().Velocity.Length() > Runs;

    protected override void Take()
    {
        var goes = Walker.Get<Body>().Velocity.WithY(0);
        float speed = goes.Length(), room = MathF.Min(Room(Walker.Position), Room(Walker.Position + goes * Ahead));
        if (!strikes && IsComing && Time.Now > strikesAgain && Mind.Distance < near) (strikes, shutUntil) = (true, Time.Now + Lasts);
        if (strikes) Strike();
        // in a narrow place too he has only to keep still
        bool knows = Mind.Senses.isOnSpotted();
        if (knew && !knows && IsShut && Mind.Distance < Hears && !HearsHim && !Mind.HasLostTrack) Mind.BelieveGone();
        knew = knows;
        open = Maths.MoveTowards(open, room < Sees || Time.Now < shutUntil ? 0 : MathF.Min(1, .25f + .75f * room / form.Wide), Time.FrameTime * Opens);
        shut = open < Shut ? shut + Time.FrameTime : 0;
        if (IsShut != wasShut) Get<SoundSource>().PlayOnce(Treads.Silk, 1.6f);
        wasShut = IsShut;
        Mind.IsBlind = IsShut && !HearsHim;
        Mind.Share = silent > 0 ? Slowly : 1;

        float before = beat;
        beat += Time.FrameTime * (Rests + Each * speed);
        if ((int)beat != (int)before && Mind.creature.Tread is { } tread) Get<SoundSource>().PlayOnce(tread);
        // strikes down at once, and rises slowly
        float stroke = MathF.Pow(MathF.Sin(Maths.Repeat(beat, 1) * MathF.PI), 3);
        // its rim would hide its face from whoever stands before it
        float wanted = IsBeforeHim ? -TiltsBack * open : float.Lerp(Bows, Leans, open) * MathF.Min(speed / 4, 1);
        leans = Maths.MoveTowards(leans, wanted, Time.FrameTime * 60);
        Transform.Position += new Vector3(0, open * Floats + Rises * stroke, 0);
        Transform.Rotation *= Quaternion.Euler(leans, 0, 4 * MathF.Sin(beat * 2.1f));
        for (int i = 0; i < form.Ribs.Length; i++)
        {
            float now = open - Beats * stroke * (.4f + .6f * open) + .03f * MathF.Sin(beat * 5 + i * 1.7f);
            Animator.GetBone(form.Ribs[i]).LocalRotation = form.Rib(Animator.Skeleton, i, now);
            Animator.GetBone(form.Ends[i]).LocalRotation = form.End(Animator.Skeleton, i, now);
        }
    }

    /// <summary>Shut, it goes to where it has heard him last, and opens over whoever runs; whoever doesn't is gone.</summary>
    void Strike()
    {
        if (HearsHim) silent = 0;
        else
        {
            if (silent == 0) heard = Mind.Player.Transform.Position;
            silent += Time.FrameTime;
            shutUntil = Time.Now + Lasts;
        }
        if (IsComing && silent < Gropes && Time.Now < shutUntil)
        {
            if (silent > 0 && !Mind.Errand.IsLedByIt) Mind.Errand.GoTo(heard);
            return;
        }

        if (silent >= Gropes)
        {
            Mind.BelieveGone();
            shutUntil = Time.Now + Crawls;
            near *= Nearer;
        }
        strikes = false;
        silent = 0;
        strikesAgain = Time.Now + Again;
        Mind.Errand.LeaveToEyes();
    }

    /// <summary>Metres to the nearest wall on the narrower of both sides: what stands before it alone doesn't shut it.</summary>
    float Room(Vector3 place)
    {
        var side = Walker.Right;
        return MathF.Min(Free(side), Free(-side));

        float Free(Vector3 way) =>
            Physics.Ray(place + new Vector3(0, High, 0), way, out var wall, form.Wide, GameLayers.Ground, triggers: false) ? wall.Distance : form.Wide;
    }
}
