namespace HollowHunt;

/// <summary>The town once more, on a table in its own market, with somebody in it who stands where you stand. Look away, and there are two.</summary>
public sealed class LittleTown : Behaviour
{
    /// <summary>How much smaller it is, and how high its table.</summary>
    const float Scale = 1 / 24f, High = .82f;

    /// <summary>Metres from which it is looked at, how exactly, and seconds for which one has to have looked away.</summary>
    const float Near = 6, Towards = .75f, Away = 1.2f;

    public Transform you, other;

    playerController player;
    float awaySince = float.PositiveInfinity;
    bool wasSeen;

    public bool HasTwo => other.SceneObject.Active;

    /// <param name="houses">Their outlines, around the middle of the town.</param>
    public static void At(Site at, Material wood, IEnumerable<(char Room, List<Vector2> Outline)> houses, Func<char, Material> paint)
    {
        const float half = 24 * Scale;
        at = at.North();
        at.Box(wood, new(0, High - .05f, 0), new(half * 2.1f, .08f, half * 2.1f)).Box(ModelTown.Cork, new(0, High - .005f, 0), new(half * 2, .02f, half * 2))
            .Solid(new(0, High / 2, 0), new(half * 2.1f, High, half * 2.1f), Ground.Wood);
        foreach (int x in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1]) at.Rod(wood, new(x * half * .9f, 0, z * half * .9f), new(x * half * .9f, High - .06f, z * half * .9f), .1f);
        foreach (var (room, outline) in houses)
        {
            if (paint(room) is not { } card) continue;

            Vector2 least = outline.Aggregate(Vector2.Min) * Scale, most = outline.Aggregate(Vector2.Max) * Scale, middle = (least + most) / 2,
                size = most - least;
            float tall = .11f + at.Luck(0, .05f, room);
            at.Box(card, new(middle.X, High + tall / 2, middle.Y), new(size.X - .01f, tall, size.Y - .01f));
            at.At(middle.X, High + tall, middle.Y).Turned(size.X > size.Y ? 0 : 90).Tube(ModelTown.Pink, new(-MathF.Max(size.X, size.Y) / 2, 0, 0),
                new(MathF.Max(size.X, size.Y) / 2, 0, 0), MathF.Min(size.X, size.Y) * .5f, sides: 4);
        }
        Transform Figure(string name, Color color) => at.Moving(name, own => own.Tube(new() { Color = color }, default, new(0, .075f, 0), .016f, .008f, 7)
            .Ball(new() { Color = color }, new(0, .085f, 0), new(.026f), 7)).Transform;
        at.Put(new("Little town") { new LittleTown { you = Figure("You", new(.75f, .08f, .05f)), other = Figure("Other", new(.02f, .02f, .02f)) } });
    }

    protected override void OnStart() => other.SceneObject.Active = false;

    protected override void OnFrame()
    {
        player ??= playerController.Played;
        if (player == null) return;

        var here = player.Transform;
        you.Position = Place(here.Position);
        var eyes = player.Get<playerComponentsManager>().mainPlayerCamera.getMainCamera().Transform;
        bool isSeen = Transform.Position + new Vector3(0, High, 0) - eyes.Position is var way && way.Length() < Near
            && Vector3.Dot(way.Normalized, eyes.Forward) > Towards;
        if (isSeen && !wasSeen && Time.Now > awaySince + Away)
        {
            // it comes from where one doesn't look
            other.SceneObject.Active = true;
            other.Position = Place(here.Position - here.Forward * 1.9f);
        }
        if (!isSeen && wasSeen) awaySince = Time.Now;
        wasSeen = isSeen;
    }

    Vector3 Place(Vector3 world) => Transform.Position + new Vector3(Math.Clamp(world.X, -24, 24) * Scale, High + .005f, Math.Clamp(world.Z, -24, 24) * Scale);
}
