namespace HollowHunt;

/// <summary>What joiners put on a wall, so that none of it is bare: posts where cells meet, a rail, a cornice, and frames between them.</summary>
public sealed record Joinery(Material Stuff)
{
    /// <summary>Metres from one frame to the next, or about that; 0 for none.</summary>
    public float Apart { get; init; } = 1.25f;

    /// <summary>Of the frames, if they are of something else.</summary>
    public Material Frames { get; init; }

    /// <summary>How much larger all of it is where one is small.</summary>
    public float Scale { get; init; } = 1;

    public bool HasPosts { get; init; } = true;

    /// <summary>Between two posts one beam rises from the foot of the first to the head of the next, as in barns.</summary>
    public bool HasBraces { get; init; }
}

public sealed partial class FloorPlan
{
    /// <summary>From the left end of a part of a wall to its right, and from one height to another.</summary>
    void Join(Site site, Room room, float left, float right, float low, float high)
    {
        if (room.Joinery is not { } joinery || right - left < .05f) return;

        float scale = joinery.Scale, rail = .07f * scale, cornice = .13f * scale, beyond = .05f * scale, skirting = MathF.Max(.16f, room.SkirtingHeight + .05f);
        float dado = room.Wainscot is null ? 0 : .02f, split = room.Level + (room.Wainscot is null ? 0 : room.WainscotHeight);
        if (room.Wainscot is not null) Strip(split, rail, dado + .025f);
        Strip(room.Top - cornice / 2 - .01f, cornice, .05f);

        float from = left;
        for (int i = (int)MathF.Ceiling(left / Cell - .01f); i * Cell <= right + .01f; i++)
        {
            if (joinery.HasPosts)
            {
                float first = MathF.Max(left, i * Cell - Wall / 2 - beyond), last = MathF.Min(right, i * Cell + Wall / 2 + beyond);
                site.Box(joinery.Stuff, new((first + last) / 2, (low + high) / 2, -Wall / 2 - .018f), new(last - first, high - low, .036f));
            }
            Fill(from, i * Cell);
            from = i * Cell;
        }
        Fill(from, right);

        void Strip(float middle, float tall, float deep)
        {
            if (middle - tall / 2 < low || middle + tall / 2 > high) return;

            site.Box(joinery.Stuff, new((left + right) / 2, middle, -(Wall + deep) / 2), new(right - left + deep * 2, tall, deep));
        }

        void Fill(float begins, float ends)
        {
            float margin = joinery.HasPosts ? Wall / 2 + beyond + .12f : .15f, wide = ends - begins - margin * 2;
            if (joinery.HasBraces && wide > 2.5f && low <= room.Level && high >= room.Top)
            {
                float tall = high - low - cornice - .1f, middle = (begins + ends) / 2;
                bool isLeft = site.At(middle, 0, 0).Luck() < .5f;
                site.At(middle, low + tall / 2, -Wall / 2 - .022f).Turned(roll: MathF.Atan2(isLeft ? wide : -wide, tall) * Maths.Degrees)
                    .Box(joinery.Stuff, default, new(.15f, MathF.Sqrt(wide * wide + tall * tall), .044f));
            }
            if (joinery.Apart <= 0 || wide < .3f) return;

            int count = (int)MathF.Max(1, MathF.Round(wide / joinery.Apart));
            for (int i = 0; i < count; i++)
            {
                float middle = begins + margin + (i + .5f) * wide / count, half = wide / count / 2 - (count > 1 ? .06f : 0);
                Frame(middle, half, room.Level + skirting, split - rail, dado, .012f);
                Frame(middle, half, split + rail + .08f, room.Top - cornice - .12f, 0, .007f);
            }
        }

        // lies on what stands before the wall by so much: edges that are no higher than they look are left out sooner
        void Frame(float middle, float half, float foot, float top, float before, float deep)
        {
            float thick = .032f * scale;
            if (foot < low || top > high || top - foot < .3f) return;

            float z = -(Wall + deep) / 2 - before;
            var stuff = joinery.Frames ?? joinery.Stuff;
            foreach (int side in (int[])[-1, 1])
                site.Box(stuff, new(middle + side * half, (foot + top) / 2, z), new(thick, top - foot, deep))
                    .Box(stuff, new(middle, side < 0 ? foot : top, z), new(half * 2 + thick, thick, deep));
        }
    }
}
