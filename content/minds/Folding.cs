namespace HollowHunt;

/// <summary>Opens and shuts by the room that there is, and sails on its beat.</summary>
public sealed class Folding : Bearing
{
    public Folds form;

    /// <summary>Metres over the ground at which it needs room, those that it must have to see, and seconds by which it looks ahead.</summary>
    const float High = 1.7f, Sees = .8f, Ahead = .3f;

    /// <summary>Shares by which it opens in a second, and those by which it beats.</summary>
    const float Opens = 3.4f, Beats = .16f;

    /// <summary>Metres that it floats over the ground, and by which it rises in each beat; beats in a second, and for each metre.</summary>
    const float Floats = .16f, Rises = .12f, Rests = .35f, Each = .22f;

    /// <summary>Degrees by which it lies on the air when it is fast, and by which it bows when it is shut.</summary>
    const float Leans = 16, Bows = 34;

    /// <summary>The share below which it is shut, and seconds after which it peeps out: nobody is safe in a narrow place for ever.</summary>
    const float Shut = .3f, Peeps = 4;

    /// <summary>Seconds within which it has to shut twice for that, and metres within which it has him all the same.</summary>
    const float Twice = 12, Near = 3.5f;

    float open = 1, shut, beat, leans, squeezed = float.NegativeInfinity;
    bool wasBlind;

    protected override void Take()
    {
        var goes = Walker.Get<Body>().Velocity.WithY(0);
        float speed = goes.Length(), room = MathF.Min(Room(Walker.Position), Room(Walker.Position + goes * Ahead));
        open = Maths.MoveTowards(open, room < Sees ? 0 : MathF.Min(1, .25f + .75f * room / form.Wide), Time.FrameTime * Opens);
        shut = open < Shut ? shut + Time.FrameTime : 0;
        Mind.IsBlind = shut > 0 && shut < Peeps;
        if (Mind.IsBlind != wasBlind) Get<SoundSource>().PlayOnce(Treads.Silk, 1.6f);
        if (Mind.IsBlind && !wasBlind) Squeeze();
        wasBlind = Mind.IsBlind;

        float before = beat;
        beat += Time.FrameTime * (Rests + Each * speed);
        if ((int)beat != (int)before && Mind.creature.Tread is { } tread) Get<SoundSource>().PlayOnce(tread);
        // strikes down at once, and rises slowly
        float stroke = MathF.Pow(MathF.Sin(Maths.Repeat(beat, 1) * MathF.PI), 3);
        leans = Maths.MoveTowards(leans, float.Lerp(Bows, Leans, open) * MathF.Min(speed / 4, 1), Time.FrameTime * 60);
        Transform.Position += new Vector3(0, open * Floats + Rises * stroke, 0);
        Transform.Rotation *= Quaternion.Euler(leans, 0, 4 * MathF.Sin(beat * 2.1f));
        for (int i = 0; i < form.Ribs.Length; i++)
        {
            float now = open - Beats * stroke * (.4f + .6f * open) + .03f * MathF.Sin(beat * 5 + i * 1.7f);
            Animator.GetBone(form.Ribs[i]).LocalRotation = form.Rib(Animator.Skeleton, i, now);
            Animator.GetBone(form.Ends[i]).LocalRotation = form.End(Animator.Skeleton, i, now);
        }
    }

    /// <summary>After the second door it doesn't know any more where he turned off.</summary>
    void Squeeze()
    {
        if (Mind.Chases && Time.Now < squeezed + Twice && Mind.Distance > Near) Mind.BelieveGone();
        squeezed = Time.Now;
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
