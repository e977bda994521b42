namespace HollowHunt.Desktop;

/// <summary>Has a processor draw a little of everything while it waits for a scene: it takes a hundredth of a second to learn each surface.</summary>
static class Rehearsal
{
    /// <summary>Doors and what is carried are drawn another way once they have moved. Nobody should have to wait for that when one opens.</summary>
    static readonly Queue<SurfaceKind> moved = new([SurfaceKind.Plain, SurfaceKind.Wood, SurfaceKind.Metal]);

    /// <summary>Where no lamp of the scene that is seen meanwhile throws their shadows.</summary>
    static readonly Vector3 aside = new(0, -1000, 0);

    static bool hasBegun, hasBled;

    /// <summary>There is still something to learn while one plays.</summary>
    public static bool GoesOn => !hasBled;

    /// <summary>To be called once a picture has been shown: what is learned later doesn't hold that up.</summary>
    public static void GoOn(Painter painter)
    {
        if (Gl.HasCard) return;
        if (!hasBegun) Begin(painter);
        hasBegun = true;
        if (moved.TryDequeue(out var kind)) Move(painter, kind);
        else if (!hasBled)
        {
            Bleed(painter);
            hasBled = true;
        }
    }

    /// <summary>By itself, because every frame would pay for what is handed over here.</summary>
    static void Begin(Painter painter) => Lessons.Learn(() =>
    {
        foreach (var each in moved) Move(painter, each);
        Bleed(painter);
    });

    static void Move(Painter painter, SurfaceKind kind)
    {
        var box = new MeshBuilder { Timber = kind == SurfaceKind.Wood }.Box(default, Vector3.One);
        SceneObject thing = new("Surface")
        {
            Position = new(0, 0, 4),
            Parts = [new MeshRenderer { Mesh = box.Build("Rehearsed"), Material = new() { Surface = kind } }]
        };
        var eye = Eye();
        SceneObject stage = new("Rehearsal") { new SceneObject("Eye") { eye }, thing };
        stage.Transform.Position = aside;
        Scenes.Current.Add(stage);
        painter.Draw(eye);
        thing.Transform.Position += new Vector3(.1f, 0, 0);
        painter.Draw(eye);
        End(stage);
    }

    static void Bleed(Painter painter)
    {
        var eye = Eye();
        var body = Body(new MeshBuilder().Box(default, Vector3.One).Build("Rehearsed"));
        SceneObject stage = new("Rehearsal") { new SceneObject("Eye") { eye }, new SceneObject("Body") { Position = new(0, 0, 3), Parts = [body] } };
        stage.Transform.Position = aside;
        Scenes.Current.Add(stage);
        body.Wound(aside + new Vector3(0, 0, 2.5f), Vector3.UnitZ, .1f);
        painter.Draw(eye);
        End(stage);
    }

    static SkinnedMeshRenderer Body(Mesh like)
    {
        Mesh body = new()
        {
            Positions = like.Positions, Normals = like.Normals, Uvs = like.Uvs, Triangles = like.Triangles,
            Skin = Array.ConvertAll(like.Positions, _ => new SkinWeight(0, 0, 0, 0, 1, 0, 0, 0))
        };
        body.Changed();
        return new() { Mesh = body, Material = new() { Surface = SurfaceKind.Skin } };
    }

    /// <summary>It is gone at the end of the frame only, and the picture is still to come.</summary>
    static void End(SceneObject stage)
    {
        stage.Active = false;
        stage.Destroy();
    }

    /// <summary>Sides that are powers of two would be drawn another way than the window is, at any of the steps that glare takes.</summary>
    static Camera Eye() => new() { Enabled = false, Target = new(200, 104), Backdrop = Backdrop.Sky };

    public static void Play(Painter painter)
    {
        if (Gl.HasCard) return;

        SurfaceKind[] common =
        [
            SurfaceKind.Plain, SurfaceKind.Bricks, SurfaceKind.Plaster, SurfaceKind.Wood, SurfaceKind.Planks,
            SurfaceKind.Tiles, SurfaceKind.Metal, SurfaceKind.Hedge,
        ];
        // part of a wall, as most of them are
        var box = new MeshBuilder { Stands = (0, 3) }.Box(default, Vector3.One).Build("Rehearsed");
        var eye = Eye();
        SceneObject stage = new("Rehearsal")
        {
            new SceneObject("Eye") { eye },
            new SceneObject("Sun") { Angles = new(50, 20, 0), Parts = [new Light { Kind = LightKind.Directional, CastsShadows = true }] },
            // air is drawn another way where a beam shows in it
            new SceneObject("Lamp") { Position = new(0, 2, 3), Parts = [new Light { Haze = .1f }] },
            new SceneObject("Body") { Position = new(0, 0, 3), Parts = [Body(box)] },
        };
        foreach (var material in common.Select(kind => new Material { Surface = kind })
            .Append(new() { Surface = SurfaceKind.Metal, Metal = .9f }).Append(new(Shader.Glowing)).Append(new(Shader.LitTransparent)))
            stage.Add(new SceneObject("Surface") { Position = new(0, 0, 4), Parts = [new MeshRenderer { Mesh = box, Material = material }] });
        Scenes.Current.Add(stage);
        painter.Draw(eye);
        End(stage);
    }
}
