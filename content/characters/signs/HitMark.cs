namespace HollowHunt;

/// <summary>Tells whoever hits somebody that he did: a mark and a tick, another one for the last hit.</summary>
public class HitMark : Behaviour
{
    const float Shows = .16f, ShowsLast = .45f, Widest = 1.5f;

    // another player is a copy of the first, and has his own
    public SceneObject mark;
    public Image[] lines;
    public SoundSource voice;

    float begun = float.NegativeInfinity, lasts;

    /// <summary>What he sees of it belongs among the player's parts.</summary>
    public static SceneObject Make(SceneObject character)
    {
        const float from = 9, length = 14, thick = 3;
        Image[] lines = [.. Enumerable.Range(0, 4).Select(static _ => new Image { Color = Look.Bone, TakesPointer = false })];
        SceneObject mark = new("Hit") { Pane.At(Align.Center, 0, 0) };
        for (int i = 0; i < lines.Length; i++)
            mark.Add(new SceneObject("Corner")
            {
                Angles = new(0, 0, 45 + i * 90),
                Parts = [new Pane { AnchorMin = new(.5f), AnchorMax = new(.5f), Pivot = new(-from / length, .5f), Size = new(length, thick) }, lines[i]]
            });
        mark.Active = false;
        SoundSource voice = new() { Spatial = 0, Group = SoundGroup.Interface };
        character.Add(new HitMark { mark = mark, lines = lines, voice = voice });
        return new("Hits") { new Canvas { Order = -1 }, voice, mark };
    }

    /// <param name="hit">A point of the world. From above or from the side nothing is aimed at with the middle of the picture, so the mark lies there.</param>
    public void Show(bool isLast, Vector3 hit)
    {
        // nothing is louder than the last one
        if (!isLast && lasts == ShowsLast && Time.Now < begun + lasts) return;

        (begun, lasts) = (Time.Now, isLast ? ShowsLast : Shows);
        foreach (var line in lines) line.Color = isLast ? Look.Ember : Look.Bone;
        voice.PlayOnce(isLast ? last : tick);
        mark.Get<Pane>().AnchoredPosition = Get<playerComponentsManager>()?.mainPlayerCamera is { } view && !view.isCameraTypeFree()
            ? mark.GetAbove<Canvas>().PlaceOf(hit, view.mainCamera) ?? default : default;
        mark.Active = true;
    }

    protected override void OnFrame()
    {
        if (!mark.Active) return;

        float share = (Time.Now - begun) / lasts;
        mark.Active = share < 1;
        mark.Transform.LocalScale = new(float.Lerp(Widest, 1, MathF.Min(1, share * 4)) * (lasts == ShowsLast ? 1.3f : 1));
        foreach (var line in lines) line.Color = line.Color.WithAlpha(MathF.Min(1, 2 - 2 * share));
    }

    static readonly Sound
        tick = new("hit mark", 5, i => Wave.Tone(.05f, t => 1750 + 60 * i).Struck(.022f).With(Wave.Noise(.02f, i + 3).Band(3600, 1.5f).Struck(.008f), .7f)
            .Normalized(1).Loud(-25).Samples),
        last = new("last hit mark", () => Wave.Tone(.2f, t => 820 - 900 * t).Struck(.1f).With(Wave.Tone(.16f, t => 1240).Struck(.05f), .6f)
            .With(Wave.Noise(.05f, 5).Band(2400, 1.2f).Struck(.02f), .8f).Normalized(1).Loud(-21).Samples);
}
