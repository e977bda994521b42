namespace HollowHunt;

/// <summary>All who hunt, or those for whom --hunters asks, side by side in a dark street as far away as one has to know them: before lamps, and
/// with nothing but one's own.</summary>
public static class LineUp
{
    const float Far = 30, Apart = 2.4f;

    /// <summary>Degrees: half from the front and half from the side, as most of them are seen first.</summary>
    const float Turned = 140;

    public static readonly SceneRecipe Recipe = new("Line-up", Build);

    static readonly Mesh block = new MeshBuilder().Box(default, Vector3.One).Build("Block");
    static readonly Material road = new() { Surface = SurfaceKind.WetConcrete, Color = new(.4f, .4f, .4f) },
        wall = new() { Surface = SurfaceKind.Plaster, Color = new(.5f, .48f, .42f), Wear = .8f };

    static IEnumerable<SceneObject> Build()
    {
        yield return new("Air") { Village.Map.Air() };
        var hunters = Meetings.Chosen;
        float width = MathF.Max(hunters.Length * Apart, 12) + 1;
        yield return Part(road, new(0, -.5f, Far / 2), new(MathF.Max(width * 2 + 10, 80), 1, 80));
        // there are lamps before this one, and none before the next
        for (int street = 0; street < 2; street++)
        {
            float aside = (street - .5f) * (width + 2);
            yield return Part(wall, new(aside, 3, Far + 8), new(width, 6, .3f));
            for (float at = 4; street == 0 && at < width; at += 8)
                yield return new("Lamp")
                {
                    Position = new(aside - width / 2 + at, 3.4f, Far + 6), Parts = [new Light { Color = new(1, .7f, .36f), Intensity = 2, Range = 9 }]
                };
            for (int i = 0; i < hunters.Length; i++)
                yield return Walker(hunters[i], new(aside + (i - (hunters.Length - 1) / 2f) * Apart, 0, Far));
        }
        yield return new("Eyes")
        {
            Position = new(0, 1.65f, 0), Tag = "MainCamera",
            Parts = [new Camera { FieldOfView = 65 }, new SceneObject("Flashlight") { Position = new(.22f, -.22f, .1f), Parts = [Flashlight.Lamp] }],
        };
    }

    static SceneObject Part(Material material, Vector3 middle, Vector3 size) =>
        new("Part") { Position = middle, Scale = size, Parts = [new MeshRenderer { Mesh = block, Material = material }, new BoxCollider()] };

    static SceneObject Walker(Creature creature, Vector3 at)
    {
        if (creature.Beast is not { } beast) return Human(creature, at);

        var body = beast.Make();
        bool hangs = beast.Support == Support.Ceiling;
        body.Transform.SetPose(hangs ? at + new Vector3(0, 3, 0) : at, Quaternion.Euler(0, Turned, hangs ? 180 : 0));
        if (beast.Wears is { } worn) body.Get<Animator>().GetBone(worn.Bone).SceneObject.Add(worn.Make());
        // nobody sees one without a wall
        if (beast.Form is Seeps)
        {
            body.Add(Part(wall, new(0, 1.4f, -.17f), new(3.4f, 2.8f, .3f)));
            body.Add(Soaked.Around());
        }
        return body;
    }

    static SceneObject Human(Creature creature, Vector3 at)
    {
        Animator animator = new() { Skeleton = creature.Skeleton, Machine = new() { Layers = [new("Base") { States = [new("Only", creature.Prowl)] }] } };
        SkinnedMeshRenderer skin = new() { Meshes = creature.Meshes, Skeleton = creature.Skeleton, Material = Skin.Material };
        SceneObject body = new(creature.Name) { Position = at, Angles = new(0, Turned, 0), Parts = [animator, new SceneObject("Skin") { skin }] };
        if (creature.Wears is { } worn) animator.GetBone(worn.Bone).SceneObject.Add(worn.Make());
        return body;
    }
}
