namespace Engine;

/// <summary>Plays the states of one layer for one character.</summary>
sealed class LayerPlayer(Animator owner, AnimationLayer layer, int index, ParameterValues parameters)
{
    /// <summary>A state that plays, and the clips that make its motion right now.</summary>
    sealed class Track
    {
        public State State;
        /// <summary>In lengths of the motion: past 1 a loop is in its second round.</summary>
        public float At, Before;
        public float Length = 1;
        /// <summary>Seconds played, for clips that keep their own time.</summary>
        public float Played;
        public readonly List<ClipShare> Clips = [];
        /// <summary>What is seen of a soft state, on the way to its shares.</summary>
        public readonly List<ClipShare> Shown = [];

        /// <summary>Some of it is more than standing there. Whoever comes from another state may be in the middle of a step.</summary>
        public bool Goes = true;

        public bool Loops => Clips.Count > 0 && Clips[0].Clip.Loops;

        public void Begin(State state, float at)
        {
            State = state;
            At = Before = at;
            Length = 1;
            Played = 0;
            Goes = true;
            Clips.Clear();
            Shown.Clear();
        }

        public void Soften(float seconds)
        {
            float nearer = Shown.Count == 0 ? 1 : 1 - MathF.Exp(-seconds / State.Softness);
            for (int i = Shown.Count - 1; i >= 0; i--)
            {
                Shown[i] = Shown[i] with { Share = Shown[i].Share * (1 - nearer) };
                if (Shown[i].Share < 1e-4f) Shown.RemoveAt(i);
            }
            foreach (var part in Clips)
            {
                int at = 0;
                while (at < Shown.Count && Shown[at].Clip != part.Clip) at++;
                if (at == Shown.Count) Shown.Add(part with { Share = 0 });
                Shown[at] = Shown[at] with { Share = Shown[at].Share + part.Share * nearer };
            }
        }

        public float TimeOf(ClipShare part) => part.Free ? Played / part.Clip.Length : At;
    }

    readonly float[] mask = layer.MaskFor(owner.Skeleton);

    Track now = new(), next = new();
    bool fading;
    float faded, fadeSeconds;

    // A fade that is cut short goes on from the pose it had reached.
    float[] last = new float[owner.Skeleton.Rest.Length], frozen = new float[owner.Skeleton.Rest.Length];
    float lastCover, frozenCover;
    bool fromFrozen;

    public float Weight = layer.Weight;

    public AnimationLayer Layer => layer;
    public bool IsFading => fading;
    public bool MovesBody => (layer.Parts & BodyParts.Hips) != 0 && !layer.Adds;
    bool MovesTorsoAlone => (layer.Parts & (BodyParts.Hips | BodyParts.Torso)) == BodyParts.Torso && !layer.Adds;
    public StateInfo Current => Info(now);
    public StateInfo Next => fading ? Info(next) : default;

    static StateInfo Info(Track track) => new(track.State, track.At, track.Length, track.Loops);

    public void Reset()
    {
        Weight = layer.Weight;
        fading = fromFrozen = false;
        now.Begin(layer.States.FirstOrDefault(), 0);
        Choose(now);
        now.State?.Enter(owner, index);
    }

    public bool Play(int state, float at)
    {
        if (layer.Find(state) is not { } found) return false;

        EndFade();
        now.State?.Exit(owner, index);
        now.Begin(found, at);
        Choose(now);
        now.State.Enter(owner, index);
        return true;
    }

    public bool Fade(int state, float seconds, float at)
    {
        if (layer.Find(state) is not { } found) return false;
        if (seconds <= 0) return Play(state, at);

        if (fading)
        {
            (frozen, last) = (last, frozen);
            frozenCover = lastCover;
            EndFade();
            fromFrozen = true;
        }
        next.Begin(found, at);
        Choose(next);
        fading = true;
        faded = 0;
        fadeSeconds = seconds;
        next.State.Enter(owner, index);
        return true;
    }

    /// <summary>Goes on by so much time, and answers the way that the body covers meanwhile.</summary>
    public Way Advance(float seconds)
    {
        if (now.State == null) return default;

        if (fading && (faded += seconds / fadeSeconds) >= 1) EndFade();

        float share = Share;
        var way = new Way();
        // what a clip tells may lead to another state, whose time begins with the next step
        var coming = fading ? next : null;
        if (!fromFrozen) way = Step(now, seconds, 1 - share);
        if (fading && next == coming)
        {
            var more = Step(next, seconds, share);
            way = new(way.Place + more.Place, way.Heading + more.Heading);
        }
        return way;
    }

    /// <summary>Takes the first transition that is due; to be asked after the time has passed.</summary>
    public void Decide()
    {
        if (now.State == null) return;

        var latest = fading ? next : now;
        foreach (var transition in layer.FromAny)
            if ((transition.ToItself || transition.ToId != latest.State.Id) && Take(transition, latest)) return;
        if (fading) return;

        foreach (var transition in now.State.Next)
            if (Take(transition, now)) return;
    }

    /// <summary>Lays the layer's pose over that of the layers before it.</summary>
    public void Cover(Span<float> to)
    {
        if (now.State == null || !fading && !fromFrozen && now.Clips.Count == 0) return;

        var numbers = last.AsSpan();
        numbers.Clear();
        float share = Share;
        if (fromFrozen) Mix(numbers, frozen, 1 - share);
        else Sample(now, 1 - share, numbers);
        if (fading) Sample(next, share, numbers);

        float cover = lastCover = Covered;

        if (mask == null && Weight * cover >= 1 && !layer.Adds)
        {
            numbers.CopyTo(to);
            return;
        }
        var ease = owner.Skeleton.Rest;
        for (int i = 0; i < to.Length; i++)
            to[i] += (numbers[i] - cover * (layer.Adds ? ease[i] : to[i])) * Weight * (mask == null ? 1 : mask[i]);

        // the chest faces where it does in the clip, whichever way the legs go and have turned the hips
        if (MovesTorsoAlone && owner.Skeleton.IsHuman)
            Pose.Of(to).TurnTorsoAsHips((Pose.Of(numbers).HipsTurn.Y - cover * Pose.Of(to).HipsTurn.Y) * Weight);
    }

    /// <summary>The pose and the way still to go at a later moment of the state that plays.</summary>
    public void Foresee(float at, Span<float> pose, out Way way)
    {
        pose.Clear();
        way = default;
        foreach (var (clip, share, _) in now.Clips)
        {
            clip.Add(at, share, pose, owner.Skeleton);
            var between = clip.Between(now.At, at);
            way = new(way.Place + between.Place * share, way.Heading + between.Heading * share);
        }
    }

    /// <summary>How much of the present time step lies in a window of the state that plays, as a share of what was left of it.</summary>
    public float Reached(float from, float to)
    {
        float round = now.Loops ? MathF.Floor(now.Before) : 0, begin = MathF.Max(now.Before - round, from), end = now.At - round;
        return end <= from || begin >= to ? 0 : Math.Clamp((end - begin) / (to - begin), 0, 1);
    }

    /// <summary>How much of the body it takes over: a state without a motion leaves it to the layers before.</summary>
    public float Covered => (fromFrozen ? frozenCover * (1 - Share) : now.Clips.Count > 0 ? 1 - Share : 0) + (fading && next.Clips.Count > 0 ? Share : 0);

    float Share => fading ? Maths.SmoothStep(faded) : 0;

    void EndFade()
    {
        if (!fading) return;

        fading = fromFrozen = false;
        (now, next) = (next, now);
        next.State.Exit(owner, index);
    }

    bool Take(Transition transition, Track from)
    {
        if (transition.After is { } after && !Passed(from, after) || !transition.Holds(parameters)) return false;

        transition.Spend(parameters);
        float at = transition.InStep ? from.At - MathF.Floor(from.At) : transition.StartAt;
        if (!Fade(transition.ToId, transition.Fade, at)) Log.Warning($"{owner.Name}: no state {transition.To} to go to from {from.State.Name}");
        return true;
    }

    static bool Passed(Track track, float after) =>
        !track.Loops || after > 1 ? track.At >= after : MathF.Floor(track.At - after) > MathF.Floor(track.Before - after);

    /// <summary>Mixes the motion anew, as the parameters are now.</summary>
    void Choose(Track track)
    {
        track.Clips.Clear();
        track.Length = 1;
        if (track.State?.Motion == null) return;

        track.State.Motion.Collect(parameters, 1, track.Clips);
        float length = 0, shares = 0;
        foreach (var (clip, share, free) in track.Clips)
        {
            float counts = free ? share * 1e-4f : share; // the length of what keeps its own time matters only when nothing else plays
            length += clip.Length * counts;
            shares += counts;
        }
        track.Length = MathF.Max(length / shares, .001f);
    }

    Way Step(Track track, float seconds, float weight)
    {
        Choose(track);
        SetOut(track);
        float speed = track.State.Speed * (track.State.SpeedBy == null ? 1 : parameters.Get(Animator.Hash(track.State.SpeedBy)));
        track.Before = track.At;
        track.At += seconds * speed / track.Length;
        track.Played += seconds * speed;
        if (track.State.Softness > 0) track.Soften(seconds);

        Way way = default;
        foreach (var (clip, share, _) in track.Clips)
        {
            if (clip.Moves)
            {
                var step = clip.Between(track.Before, track.At);
                way = new(way.Place + step.Place * share * weight, way.Heading + step.Heading * share * weight);
            }
        }
        // whoever hears it may begin the track anew
        for (int i = 0; i < track.Clips.Count; i++)
            if (track.Clips[i] is { Clip.Events.Length: > 0 } part && part.Share * weight > .1f) Tell(part.Clip, track);
        return way;
    }

    /// <summary>The first step begins as he stood.</summary>
    static void SetOut(Track track)
    {
        const float noticed = .01f;
        float goes = 0;
        ClipShare most = default;
        foreach (var part in track.Clips)
        {
            if (part.Free) continue;

            goes += part.Share;
            if (part.Share > most.Share) most = part;
        }
        if (goes > noticed && !track.Goes && most.Clip.SetsOut is { } first) track.At = first;
        track.Goes = goes > noticed;
    }

    void Tell(Clip clip, Track track)
    {
        foreach (var happening in clip.Events)
        {
            float at = happening.Time / clip.Length;
            bool now = clip.Loops ? MathF.Floor(track.At - at) > MathF.Floor(track.Before - at) : track.Before <= at && track.At > at;
            if (now) owner.SceneObject.Send(happening.Message, happening.Argument);
        }
    }

    void Sample(Track track, float weight, Span<float> numbers)
    {
        if (weight <= 0) return;

        foreach (var part in track.Shown.Count > 0 ? track.Shown : track.Clips)
            part.Clip.Add(track.TimeOf(part), part.Share * weight, numbers, owner.Skeleton);
    }

    static void Mix(Span<float> to, ReadOnlySpan<float> from, float weight)
    {
        for (int i = 0; i < to.Length; i++) to[i] += from[i] * weight;
    }
}

/// <summary>What a layer plays: a state, and how far it is, in lengths of its motion.</summary>
public readonly record struct StateInfo(State State, float Time, float Length, bool Loops)
{
    public string Name => State?.Name;
    public string Tag => State?.Tag;
    public int Id => State?.Id ?? 0;

    public bool Is(string name) => State != null && State.Name == name;
    public bool HasTag(string tag) => State != null && State.Tag == tag;
}
