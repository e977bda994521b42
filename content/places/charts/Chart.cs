/*
 * Collects buildings, floors and rooms by name and outline, then inks the rooms from the colliders
 * found in the scene. Building, Floor and Room build on one another, since Floor needs what
 * Building returned and Room what Floor returned; Draw, Stop and NameRoom take a room already
 * told. Finish hands over the object tree that carries the chart itself. When that tree starts,
 * OnStart sorts the solids by floor and room, fills a flat and a raised Pen for each room, and
 * hangs the meshes on it before the base class starts.
 */
namespace HollowHunt;

/// <summary>A place's map, drawn with ink and wash: rooms are told to it, and whatever stands in them it finds in the place itself.</summary>
/// <example><code>
/// Chart chart = new();
/// var ground = chart.Floor(chart.Building("School"), "Ground floor", level: 0);
/// chart.Room(ground, "Hall", Chart.Sand, isKnown: true, new(0, 0), new(8, 0), new(8, 6), new(0, 6));
/// site.Put(chart.Finish());
/// </code></example>
public sealed class Chart : mapCreator
{
    /// <summary>What reaches between these heights above a floor is drawn.</summary>
    const float Low = .35f, High = 1.3f;

    /// <summary>How high walls stand in the view from the side, and how thick floors are.</summary>
    const float Built = 1.3f, Slab = .14f;

    /// <summary>
    /// Width of the ink line round a room. Pen.Line centres it on the edge, so .065 lies on either
    /// side.
    /// </summary>
    const float Border = .13f;

    public static readonly Color Ink = MapIcons.Ink, Sand = new(.86f, .75f, .55f), Rose = new(.84f, .66f, .56f), Sage = new(.72f, .74f, .56f),
        Sky = new(.62f, .73f, .74f), Ochre = new(.87f, .7f, .42f), Stone = new(.76f, .72f, .66f);

    /// <summary>The paper, and what nobody has seen yet.</summary>
    public static readonly Color Paper = new(.89f, .83f, .7f), Unknown = new(.82f, .765f, .64f);

    static readonly Color leaves = new(.45f, .53f, .32f), deepLeaves = new(.33f, .42f, .25f), solid = new(.36f, .28f, .21f), top = new(.66f, .56f, .44f);

    /// <summary>
    /// Unlit, so the raised view gets its light and shade from the vertex colours that Pen works
    /// out.
    /// </summary>
    static readonly Material flat = new(Shader.Unlit);

    readonly SceneObject all = new("Map");
    readonly Dictionary<mapTileBuilder, Action<Pen, float>> drawings = [];

    public Chart()
    {
        (floorMaterial, mapPart3dMeshMaterial) = (flat, flat);
        mapLayer = Layers.NameOf(GameLayers.OnMap);
        generate3dMeshesActive = generateFull3dMapMeshes = true;
        mapIconTypes = MapIcons.Kinds();
        // The chart is a part of its own root, so putting the result of Finish into a scene is
        // what brings OnStart about.
        all.Add(this);
    }

    public buildingInfo Building(string name)
    {
        SceneObject floors = new("Floors"), building = new(name) { floors };
        all.Add(building);
        buildingList.Add(new() { Name = name, buildingMapParent = building.Transform, buildingFloorsParent = floors.Transform });
        return buildingList[^1];
    }

    public floorInfo Floor(buildingInfo building, string name, float level)
    {
        SceneObject floor = new(name) { Position = new(0, level, 0) };
        building.buildingFloorsParent.SceneObject.Add(floor);
        // The number is the count before adding: the first floor told is 0 whatever its level.
        // Mark relies on it as an index into this list.
        building.buildingFloorsList.Add(new() { Name = name, floorNumber = building.buildingFloorsList.Count, floor = floor });
        return building.buildingFloorsList[^1];
    }

    /// <param name="outline">Metres to the right and ahead.</param>
    public mapTileBuilder Room(floorInfo floor, string name, Color wash, bool isKnown, params IEnumerable<Vector2> outline)
    {
        mapTileBuilder room = new()
        {
            mapPartName = name, verticesPosition = [.. outline], mapPartMaterialColor = wash, mapPartEnabled = isKnown,
            useOtherColorIfMapPartDisabled = true, colorIfMapPartDisabled = Unknown, mapPart3dHeight = Slab, onBody = new("Built up")
        };
        // where two lie over each other, the one that was told first is seen
        floor.floor.Add(new SceneObject(name) { Position = new(0, -.01f * floor.mapTileBuilderList.Count, 0), Parts = [room] });
        floor.mapTileBuilderList.Add(room);
        return room;
    }

    /// <summary>Adds what the place doesn't tell, at a height above the room's wash.</summary>
    public void Draw(mapTileBuilder room, Action<Pen, float> drawing) => drawings[room] = drawing;

    /// <summary>A place to travel to as soon as its room is known.</summary>
    public void Stop(floorInfo floor, mapTileBuilder room, string description, Vector3 place, Quaternion turn)
    {
        SceneObject arrival = new("Arrival");
        var mark = Mark(floor, room, MapIcons.Stop);
        (mark.activateAtStart, mark.description) = (false, description);
        var stop = mark.SceneObject;
        stop.Add(new quickTravelStationSystem { quickTravelTransform = arrival.Transform, activateAtStart = true, layer = GameLayers.Built });
        stop.Add(arrival);
        // The arrival hangs below the mark, so the place becomes an offset from it: with the mark
        // at (4, 0, 3), the place (1, 0, 1) is stored as (-3, 0, -2).
        arrival.Transform.SetLocalPose(place - stop.Transform.LocalPosition, turn);
    }

    /// <summary>Its name is written into it.</summary>
    public void NameRoom(floorInfo floor, mapTileBuilder room) => Mark(floor, room, MapIcons.Room).extraIconSizeOnMap = -26;

    mapObjectInformation Mark(floorInfo floor, mapTileBuilder room, string kind)
    {
        // The mark finds its room by indices, so room and floor must belong together: a room told
        // to another floor would get the index -1.
        mapObjectInformation mark = new()
        {
            typeName = kind, mapObjectName = room.mapPartName, belongToMapPart = true, mapPartIndex = floor.mapTileBuilderList.IndexOf(room),
            floorIndex = floor.floorNumber, buildingIndex = buildingList.FindIndex(building => building.buildingFloorsList.Contains(floor)),
        };
        var middle = Roomiest(room);
        all.Add(new SceneObject(room.mapPartName) { Position = new(middle.X, floor.floor.Transform.LocalPosition.Y, middle.Y), Parts = [mark] });
        return mark;
    }

    /// <summary>Where its walls are farthest away: the middle of a room with an angle may lie in another one.</summary>
    static Vector2 Roomiest(mapTileBuilder room)
    {
        // A grid of 25 by 25 points over the outline's bounding box is tried, and the mean of the
        // corners besides. Points outside the room score -1000. The small penalty for distance
        // settles ties: in a room of 8 by 6, all points from (3, 3) to (5, 3) are 3 from a wall,
        // and (4, 3) wins.
        const int steps = 24;
        var outline = room.verticesPosition;
        var middle = outline.Aggregate((sum, corner) => sum + corner) / outline.Count;
        var area = Box.Around([.. outline.Select(corner => new Vector3(corner.X, 0, corner.Y))]);
        return Enumerable.Range(0, (steps + 1) * (steps + 1)).Select(i => area.Min + area.Size * new Vector3(i % (steps + 1), 0, i / (steps + 1)) / steps)
            .Select(at => new Vector2(at.X, at.Z)).Append(middle)
            .MaxBy(at => room.Covers(new(at.X, 0, at.Y)) ? Free(at) - .1f * Vector2.Distance(at, middle) : -1e3f);

        // Distance to the nearest edge, by the closest point on each. From (4, 3) to the edge (0,
        // 0)-(8, 0) the share is 32 / 64 = .5, the foot (4, 0) and the distance 3. The lower bound
        // of 1e-6 keeps two equal corners in a row from dividing by zero.
        float Free(Vector2 at) => outline.Index().Min(corner =>
        {
            Vector2 from = corner.Item, way = outline[(corner.Index + 1) % outline.Count] - from;
            return Vector2.Distance(at, from + way * Math.Clamp(Vector2.Dot(at - from, way) / MathF.Max(way.LengthSquared(), 1e-6f), 0, 1));
        });
    }

    public SceneObject Finish() => all;

    protected override void OnStart()
    {
        // Gathered once for all floors. Triggers, other layers and whatever has a Body above it
        // are left out.
        var solids = Scenes.FindAll<Collider>().FindAll(static part =>
            part is BoxCollider or MeshCollider && !part.IsTrigger && part.SceneObject.Layer is 0 or GameLayers.Gratings
                && part.SceneObject.GetAbove<Body>() is null);
        foreach (var floor in buildingList.SelectMany(building => building.buildingFloorsList)) Draw(floor, solids);
        base.OnStart();
    }

    void Draw(floorInfo floor, List<Collider> solids)
    {
        float level = floor.floor.Transform.Position.Y;
        var rooms = floor.mapTileBuilderList;
        // The boxes lie flat at height 0 and spare most solids the dearer test against the
        // outline.
        var places = rooms.ConvertAll(room => (Room: room, Area: Box.Around([.. room.verticesPosition.Select(corner => new Vector3(corner.X, 0, corner.Y))])));
        // Rooms in which nothing stands get pens too, since their outline is drawn all the same.
        Dictionary<mapTileBuilder, (Pen Flat, Pen Raised)> pens = rooms.ToDictionary(room => room, _ => (new Pen(), new Pen()));
        foreach (var solid in solids)
        {
            var bounds = solid.Bounds;
            // With the floor at 3, the band goes from 3.35 to 4.3: a rug that ends at 3.1 and a
            // lamp that begins at 5 are both left out.
            if (bounds.Min.Y > level + High || bounds.Max.Y < level + Low) continue;
            // A solid belongs to the first room told that covers its centre, so it is drawn once
            // on a floor; with its centre in no room it isn't drawn.
            if (places.Find(place => place.Area.Contains(bounds.Center.WithY(0)) && place.Room.Covers(bounds.Center)).Room is not { } room) continue;

            // A mesh is cut .65 above the floor and goes into the flat plan alone. A box stands as
            // high as it reaches, up to Built: a table of .75 keeps its height, a wall of 2.6 gets
            // 1.3.
            if (solid is MeshCollider rock) Cut(rock, level + High / 2, pens[room].Flat);
            else Draw((BoxCollider)solid, MathF.Min(bounds.Max.Y - level, Built), pens[room]);
        }
        foreach (var room in rooms)
        {
            var (plan, model) = pens[room];
            // Heights settle what covers what in the plan: added drawings at .03, this outline at
            // .04, solids at .05 and their lids at .06.
            plan.Outline(room.verticesPosition, Border, .04f, Ink);
            model.Outline(room.verticesPosition, Border, Slab + .02f, Ink);
            if (drawings.TryGetValue(room, out var drawing)) drawing(plan, .03f);
            var ink = Show(plan);
            // Pens hold world places for the solids, yet the mesh hangs below the room. Both agree
            // as long as the map, building and floor are neither turned nor shifted sideways.
            room.SceneObject.Add(ink);
            room.textMeshList.Add(ink);
            room.onBody.Add(Show(model));
        }
    }

    static void Draw(BoxCollider box, float height, (Pen Flat, Pen Raised) pens)
    {
        var half = box.Size / 2;
        List<Vector2> points = [];
        for (int i = 0; i < 8; i++)
        {
            // The three bits of i choose the sides: 5 gives (1, -1, 1). Corners go through the
            // transform, so turned and tilted boxes keep their true footprint.
            var corner = box.Transform.ToWorldPoint(box.Center + half * new Vector3((i & 1) * 2 - 1, (i & 2) - 1, (i & 4) / 2 - 1));
            points.Add(new(corner.X, corner.Z));
        }
        var shape = Pen.Around(points);
        // A box without any area from above leaves fewer than three corners.
        if (shape.Length < 3) return;

        var middle = points.Aggregate((sum, point) => sum + point) / points.Count;
        if (box.Size == Trees.Trunk)
        {
            // The crown's size, from 1.5 up to 2.5, comes from the place alone, so a tree looks
            // the same at each start: at (2.1, 3.4) the sum is 24.9 and the crown 2.4.
            float crown = 1.5f + (MathF.Abs(middle.X * 7 + middle.Y * 3) % 1);
            pens.Flat.Disc(middle, crown, .05f, deepLeaves);
            pens.Flat.Disc(middle + new Vector2(-.2f, .2f) * crown, crown * .72f, .06f, leaves);
            pens.Raised.Cone(middle, crown * .8f, 0, crown * 2.4f, leaves);
            return;
        }
        // Tilted by roughly 8 to 60 degrees. The upper bound also keeps Slope from dividing by
        // zero, as an upright box has no direction uphill.
        if (box.Transform.Up.Y is > .5f and < .99f)
        {
            Slope(box, middle, pens.Flat);
            Slope(box, middle, pens.Raised);
            return;
        }
        // What reached this far is at least Low, .35, above the floor, so the block's lid lies
        // above Slab.
        pens.Raised.Block(shape, Slab, height, top);
        pens.Flat.Fill(shape, .05f, solid);
        // what is broad is seen from above, with an edge; walls are black
        float thin = MathF.Min(MathF.Min(Vector2.Distance(shape[0], shape[1]), Vector2.Distance(shape[1], shape[2])), 2);
        // The first two edges of an upright box are its two sides: a wall of 4 by .2 ends here, a
        // table of 1.2 by .8 gets a lid.
        if (thin < .5f) return;

        float size = shape.Max(point => Vector2.Distance(point, middle));
        // The farthest corner moves .24 inwards, but no more than 30 percent: at a size of 2.5 the
        // lid shrinks by 9.6 percent, at .72 by the full 30.
        pens.Flat.Fill([.. shape.Select(point => middle + (point - middle) * (1 - MathF.Min(.16f / size * 1.5f, .3f)))], .06f, top);
    }

    /// <summary>Stairs and ramps have lines across.</summary>
    static void Slope(BoxCollider box, Vector2 middle, Pen pen)
    {
        const float step = .5f;
        // the steepest way up lies against what its upper side looks to
        Vector2 up = -new Vector2(box.Transform.Up.X, box.Transform.Up.Z);
        up /= up.Length();
        Vector2 aside = new(-up.Y, up.X);
        // Whichever of the box's own sides climbs more is its length; the other one is the width
        // of the steps.
        bool isAlong = MathF.Abs(box.Transform.Forward.Y) > MathF.Abs(box.Transform.Right.Y);
        var (length, width) = isAlong ? (box.Size.Z, box.Size.X) : (box.Size.X, box.Size.Z);
        // Seen from above a slope is shorter: 4 metres tilted by 30 degrees cover 3.46, which
        // gives seven lines.
        length *= box.Transform.Up.Y;
        for (float at = -length / 2; at <= length / 2; at += step)
            pen.Line(middle + up * at - aside * (width / 2), middle + up * at + aside * (width / 2), .07f, Slab + .05f, solid);
    }

    /// <summary>Where something that is no box meets the height at which all is cut.</summary>
    static void Cut(MeshCollider rock, float height, Pen pen)
    {
        if (rock.Mesh is not { } mesh) return;

        var toWorld = rock.Transform.ToWorld;
        // All corners are moved once, as triangles may share them.
        var places = Array.ConvertAll(mesh.Positions, corner => Vector3.Transform(corner, toWorld));
        Span<Vector2> met = stackalloc Vector2[3];
        for (int i = 0; i + 2 < mesh.Triangles.Length; i += 3)
        {
            int found = 0;
            for (int side = 0; side < 3; side++)
            {
                Vector3 a = places[mesh.Triangles[i + side]], b = places[mesh.Triangles[i + (side + 1) % 3]];
                // A corner exactly at the height counts as above. A triangle is therefore crossed
                // on two sides or none, and the division below never meets two equal heights.
                if (a.Y < height == b.Y < height) continue;

                var cut = Vector3.Lerp(a, b, (height - a.Y) / (b.Y - a.Y));
                met[found++] = new(cut.X, cut.Z);
            }
            if (found == 2) pen.Line(met[0], met[1], .18f, .06f, solid);
        }
    }

    static SceneObject Show(Pen pen) =>
        new("Drawing") { Layer = GameLayers.OnMap, Parts = [new MeshRenderer { Mesh = pen.Build(), Material = flat, CastsShadows = false }] };
}
