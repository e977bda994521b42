namespace Engine;

/// <summary>What a state plays: a clip, or several mixed by parameters.</summary>
public abstract class Motion : DataAsset
{
    /// <summary>Adds the clips that play now, with their shares of the whole.</summary>
    internal abstract void Collect(ParameterValues parameters, float share, List<ClipShare> to);
}

/// <summary>A clip that plays, and how much of the pose it makes; a free one keeps its own time instead of that of the whole motion.</summary>
record struct ClipShare(Clip Clip, float Share, bool Free = false);

/// <summary>Motions along one parameter, or on a plane of two; in between, the nearest are mixed.</summary>
/// <remarks>What moves the body keeps in step: all steps reach their ends together. Loops on the spot keep their own time.</remarks>
public sealed class Blend(string across, string along = null) : Motion, System.Collections.IEnumerable
{
    readonly int x = Animator.Hash(across), y = along == null ? 0 : Animator.Hash(along);
    readonly List<(Vector2 At, Motion Motion)> places = [];

    public void Add(float at, Motion motion) => places.Add((new(at, 0), motion));
    public void Add(float across, float along, Motion motion) => places.Add((new(across, along), motion));

    internal override void Collect(ParameterValues parameters, float share, List<ClipShare> to)
    {
        Vector2 here = new(parameters.Get(x), y == 0 ? 0 : parameters.Get(y));
        Span<float> shares = stackalloc float[places.Count];
        float sum = 0;
        for (int i = 0; i < places.Count; i++)
        {
            // A motion fades on the way to each of the others, and is gone where one of them is reached.
            float left = 1;
            for (int j = 0; j < places.Count && left > 0; j++)
            {
                if (i == j) continue;

                var way = places[j].At - places[i].At;
                left = MathF.Min(left, 1 - Vector2.Dot(here - places[i].At, way) / way.LengthSquared());
            }
            sum += shares[i] = MathF.Max(left, 0);
        }
        for (int i = 0; i < places.Count; i++)
        {
            if (shares[i] <= .001f * sum) continue;

            if (places[i].Motion is Clip { Loops: true, Moves: false } still) to.Add(new(still, share * shares[i] / sum, Free: true));
            else places[i].Motion.Collect(parameters, share * shares[i] / sum, to);
        }
    }

    System.Collections.IEnumerator System.Collections.IEnumerable.GetEnumerator() => places.GetEnumerator();
}
