namespace HollowHunt;

// What one who fights lets out.
partial class Throat
{
    const int Cries = 5;

    Sound effort, pain, last;

    /// <summary>With a blow of his own.</summary>
    public Sound Effort => effort ??= new("effort", Cries, i => Let(.15f + .03f * i, t => 1.35f + .1f * i - 2 * t, .55f, .7f).Loud(-25).Samples);

    /// <summary>At a blow that hits him.</summary>
    public Sound Pain => pain ??= new("cry of pain", Cries, i => Let(.24f + .05f * i, t => 1.9f + .16f * (i * 2 % 5) - 1.6f * t, .9f, .35f).Loud(-20).Samples);

    /// <summary>And then nothing more.</summary>
    public Sound Last => last ??= new("last sigh", 3, i => Let(.8f + .15f * i, t => 1.5f - (.8f + .1f * i) * t, .6f, .9f).Loud(-21).Samples);

    Wave Let(float seconds, Func<float, float> glide, float open, float air) =>
        Sing(seconds, glide, t => open * (1 - .5f * t / seconds), _ => .2f, .25f)
            .With(Cords.Air(seconds, _ => open, _ => .3f, Seed + 3, Length).Normalized(1), Breath > 0 ? air : 0)
            .Shape(t => Cords.Held(t, seconds, 50, 2.2f / seconds));
}
