namespace Engine;

/// <summary>Makes the scene's ground walkable for bodies of one size: whatever static colliders leave free. For other sizes a scene has others.</summary>
public sealed class NavSurface : Behaviour
{
    public NavSettings Walker = new();

    /// <summary>Metres from the object to where the ground ends for characters, if a collider reaches farther.</summary>
    public float Range = 200;

    /// <summary>Colliders on other layers are as if they weren't there: doors that open, things that are carried away.</summary>
    public int BakedLayers = Layers.Everything;

    readonly Dictionary<(int, int), TileBake.Tile> tiles = [];
    readonly List<Box> changed = [];
    NavMap map;
    Task ahead;

    /// <summary>Baked when it is first needed, at the latest when the scene starts.</summary>
    public NavMap Map
    {
        get
        {
            if (map is null || changed.Count > 0) BakeChanged();
            return map;
        }
    }

    internal bool IsBaked => map is not null && changed.Count == 0;

    protected override void OnEnable() => NavMesh.Use(this);

    protected override void OnStart() => _ = Map;

    protected override void OnDisable() => NavMesh.Leave(this);

    /// <summary>Looks at the scene as it stands now.</summary>
    public void Bake()
    {
        changed.Clear();
        BakeChanged();
    }

    /// <summary>Something solid has come, gone or moved there; the tiles around it are baked when somebody asks next.</summary>
    internal void Change(Box where)
    {
        if (map is not null) changed.Add(where);
    }

    /// <summary>Begins on other cores while the scene that it comes with is still put together.</summary>
    internal void BakeAhead(SceneObject[] scene)
    {
        if (Background.HoldsGame) return;

        NavGeometry geometry = new() { Bounds = Around };
        foreach (var collider in scene.SelectMany(root => root.GetAllBelow<Collider>()))
            if (collider.Enabled && Matters(collider)) Add(geometry, collider);
        foreach (var zone in scene.SelectMany(root => root.GetAllBelow<NavZone>()))
            if (zone.Enabled) Add(geometry, zone);
        ahead = Background.Run(() => NavBake.BakeAhead(geometry, Walker));
    }

    Box Around => new Box(Transform.Position, Transform.Position).Grown(Range);

    bool Matters(Collider collider) =>
        !collider.IsTrigger && Layers.Has(BakedLayers, collider.SceneObject.Layer) && collider.GetAbove<Body>() == null;

    void BakeChanged()
    {
        if (changed.Count == 0) tiles.Clear();
        Box[] places = [.. changed.Select(place => NavBake.Around(place, Walker))];
        NavGeometry geometry = new() { Bounds = Around };
        foreach (var collider in Scenes.FindAll<Collider>())
            if (collider.ActiveAndEnabled && Matters(collider)
                && (places.Length == 0 || Array.Exists(places, collider.Bounds.Touches))) Add(geometry, collider);
        foreach (var zone in Scenes.FindAll<NavZone>())
            if (zone.ActiveAndEnabled) Add(geometry, zone);

        var before = map;
        ahead?.Wait();
        map = NavBake.Bake(geometry, Walker, tiles, changed);
        ahead = null;
        map.TakeCosts(before);
        changed.Clear();
        foreach (var link in NavMesh.Links) map.Add(link.Crossing);
    }

    static void Add(NavGeometry geometry, NavZone zone) =>
        geometry.AddZone(Matrix4x4.CreateTranslation(zone.Center) * zone.Transform.ToWorld, zone.Size, zone.Area);

    static void Add(NavGeometry geometry, Collider collider)
    {
        var place = collider.Transform.ToWorld;
        switch (collider)
        {
            case BoxCollider box:
                geometry.AddBox(Matrix4x4.CreateTranslation(box.Center) * place, box.Size);
                break;
            case MeshCollider { Mesh: { } mesh } surface:
                geometry.Add(mesh.Positions, mesh.Triangles, place, solid: surface.Convex);
                break;
            case SphereCollider or CapsuleCollider:
                AddRound(geometry, collider);
                break;
        }
    }

    /// <summary>Balls and capsules stay round however their object is sized.</summary>
    static void AddRound(NavGeometry geometry, Collider collider)
    {
        var scale = Vector3.Abs(collider.Transform.Scale);
        Vector3 center, toEnd = default;
        float radius;
        if (collider is CapsuleCollider capsule)
        {
            int along = (int)capsule.Axis;
            center = capsule.Center;
            radius = capsule.Radius * Math.Max(scale[(along + 1) % 3], scale[(along + 2) % 3]);
            toEnd[along] = Math.Max(0, capsule.Height * scale[along] / 2 - radius);
        }
        else
        {
            center = ((SphereCollider)collider).Center;
            radius = ((SphereCollider)collider).Radius * Math.Max(scale.X, Math.Max(scale.Y, scale.Z));
        }

        // The flat sides lie half inside and half outside the true shape.
        const int sides = 16;
        radius *= 1.01f;
        MeshBuilder round = new();
        round.Ball(toEnd, new(radius * 2), sides);
        if (toEnd != default) round.Ball(-toEnd, new(radius * 2), sides).Cylinder(-toEnd, toEnd, radius, sides: sides);
        var mesh = round.Build();
        var pose = Matrix4x4.CreateFromQuaternion(collider.Transform.Rotation);
        pose.Translation = collider.Transform.ToWorldPoint(center);
        geometry.Add(mesh.Positions, mesh.Triangles, pose, solid: true);
    }
}
