/*
 * Turns one outline of corners into a flat plan and, if wanted, a body with walls, and switches
 * between the looks of a known and an unknown room. createMapTileElement needs mapManager and
 * builds the meshes once; later calls only refresh what shows. Enter leads to enableMapPart, which
 * shows the room, lets its colour fade in, switches on its icon and passes the discovery on to the
 * rooms in extraMapPartsToActive. Show decides from mapPartEnabled what is visible, and colours
 * set later go through Paint, which reports to mapManager.
 */
namespace Qorvel;

/// <summary>A room on the map: flat, and a body where the map is seen from the side. Some are only shown once a player has been there.</summary>
public class mapTileBuilder : Behaviour
{
    const float Lifting = .9f;

    /// <summary>In metres to the right and ahead, from its object.</summary>
    public List<Vector2> verticesPosition = [];
    public string mapPartName = "";
    public Color mapPartMaterialColor = Color.White;

    public bool mapPartEnabled = true;
    /// <summary>What isn't known yet shows in another colour, or not at all.</summary>
    public bool useOtherColorIfMapPartDisabled;
    public Color colorIfMapPartDisabled = Color.Clear;
    /// <summary>Rooms that are found together with it.</summary>
    public List<mapTileBuilder> extraMapPartsToActive = [];
    /// <summary>Where one finds it.</summary>
    public List<SceneObject> eventTriggerList = [];
    /// <summary>Its name, and whatever else shows as soon as it is known.</summary>
    public List<SceneObject> textMeshList = [];

    public bool generate3dMapPartMesh, onlyUse3dMapPartMesh;
    /// <summary>
    /// The lid lies this far above the room's own plane, and the walls reach from that plane up to
    /// it.
    /// </summary>
    public float mapPart3dHeight = 1;
    /// <summary>Metres by which its plan lies above it, and its body beside it.</summary>
    public float mapPartRendererOffset;
    public Vector3 mapPart3dOffset;
    /// <summary>What stands on its body.</summary>
    public SceneObject onBody;

    [RunTime] public mapCreator mapManager;
    [RunTime] public int mapPartBuildingIndex, mapPartFloorIndex, mapPartIndex;
    [RunTime] public SceneObject mapTileRenderer, mapPart3dGameObject;

    /// <summary>
    /// Both are null until createMapTileElement has run, and body stays null where no body is made.
    /// </summary>
    Renderer flat, body;

    /// <summary>Where its name stands.</summary>
    public Vector3 center => verticesPosition.Count == 0 ? Transform.Position
        : Transform.ToWorldPoint(On(verticesPosition.Aggregate((sum, corner) => sum + corner) / verticesPosition.Count));

    internal IEnumerable<Vector3> Corners => verticesPosition.Select(corner => Transform.ToWorldPoint(On(corner)));

    /// <summary>Whether a place in the world lies above or below it.</summary>
    public bool Covers(Vector3 place)
    {
        // In the room's own space its position, turn and scale no longer matter, and height is
        // left out: only X and Z are compared.
        var at = Transform.ToLocalPoint(place);
        bool inside = false;
        // Counts the edges that lie to the right of the place; an odd number means inside. With
        // corners (0,0), (4,0), (4,4), (0,4) and a place at X 1, Z 1, only the edge at X 4 counts,
        // so it is inside; at X 5 none does. An empty outline covers nothing.
        for (int i = 0, before = verticesPosition.Count - 1; i < verticesPosition.Count; before = i++)
        {
            var (a, b) = (verticesPosition[i], verticesPosition[before]);
            // The first test lets only edges through whose ends lie on different sides of at.Z, so
            // b.Y - a.Y is never zero in the division.
            if (a.Y > at.Z != b.Y > at.Z && at.X < (b.X - a.X) * (at.Z - a.Y) / (b.Y - a.Y) + a.X) inside = !inside;
        }
        return inside;
    }

    public void createMapTileElement()
    {
        if (mapManager is null) return;

        if (mapTileRenderer == null)
        {
            flat = Make("Map Tile Renderer", mapManager.floorMaterial, FlatMesh());
            mapTileRenderer = flat.SceneObject;
            mapTileRenderer.Transform.LocalPosition = Vector3.UnitY * mapPartRendererOffset;
            if (mapManager.generate3dMeshesActive && (generate3dMapPartMesh || mapManager.generateFull3dMapMeshes))
            {
                body = Make($"{Name} - 3d Mesh", mapManager.mapPart3dMeshMaterial, Body());
                mapPart3dGameObject = body.SceneObject;
                // Added to the position in the world, so the offset doesn't turn with the room.
                mapPart3dGameObject.Transform.Position += mapPart3dOffset;
                onBody?.Transform.SetParent(mapPart3dGameObject.Transform, keepWorldPose: false);
                mapManager.Keep3dMesh(this, mapPart3dGameObject);
            }
        }
        Show();
    }

    /// <summary>A player has found it.</summary>
    public void enableMapPart()
    {
        // Also ends the chain where rooms name each other: the flag is set before the others are
        // called, so a call that comes back stops here.
        if (mapPartEnabled) return;

        mapPartEnabled = true;
        Show();
        // Only a room that was visible in its other colour has something to fade from; one that
        // was hidden simply appears.
        if (flat != null && ActiveAndEnabled && useOtherColorIfMapPartDisabled) StartRoutine(Lift());
        mapManager?.enableOrDisableSingleMapIconByMapPartIndex(mapPartBuildingIndex, mapPartIndex, mapPartFloorIndex, true);
        foreach (var other in extraMapPartsToActive) other?.enableMapPart();
    }

    /// <summary>The fog goes slowly.</summary>
    IEnumerator<Wait> Lift()
    {
        // Runs on real time, so it goes on while the game is paused. At 60 frames a second share
        // grows by about .0185 a frame, which makes some 54 steps. If the room is disabled
        // meanwhile, the loop ends and the colour from Show stays.
        for (float share = 0; share < 1 && mapPartEnabled; share += Time.RealFrameTime / Lifting)
        {
            setWallRendererMaterialColor(Color.Lerp(colorIfMapPartDisabled, mapPartMaterialColor, Maths.SmoothStep(share)));
            yield return Wait.Frame;
        }
        // The loop stops before it paints a share of 1, so the exact colour is set here.
        if (mapPartEnabled) setWallRendererMaterialColor(mapPartMaterialColor);
    }

    public void disableMapPart()
    {
        // Concerns this room alone: its icon and the rooms found together with it stay as they
        // are.
        mapPartEnabled = false;
        Show();
    }

    /// <summary>A player walks into it.</summary>
    public void Enter(SceneObject player)
    {
        // Returns at once for a known room, but the player's current part is still set on each
        // entry.
        enableMapPart();
        mapManager?.setCurrentMapPartIndex(player, mapPartIndex);
    }

    public void setWallRendererMaterialColor(Color newColor) => Paint(flat, newColor);
    public void set3dMapPartMaterialColor(Color newColor) => Paint(body, newColor);
    public void setOriginal3dMapPartMaterialColor() => set3dMapPartMaterialColor(mapPartMaterialColor);

    void Show()
    {
        // An unknown room keeps its plan only if it has another colour for that, while its body
        // waits until it is known. Names appear with discovery, and the triggers go, as there is
        // nothing left to find.
        mapTileRenderer?.Active = (mapPartEnabled || useOtherColorIfMapPartDisabled) && !onlyUse3dMapPartMesh;
        mapPart3dGameObject?.Active = mapPartEnabled;
        setWallRendererMaterialColor(mapPartEnabled ? mapPartMaterialColor : colorIfMapPartDisabled);
        foreach (var text in textMeshList) text?.Active = mapPartEnabled;
        foreach (var trigger in eventTriggerList) trigger?.Active = !mapPartEnabled;
    }

    void Paint(Renderer part, Color newColor)
    {
        // Colours the renderer's OwnMaterial and not the material that Make got from mapManager
        // for its rooms. Without a renderer nothing is painted, but the change is still reported.
        part?.OwnMaterial.Color = newColor;
        mapManager?.HasChanged();
    }

    Renderer Make(string name, Material material, Mesh mesh)
    {
        MeshRenderer renderer = new() { Mesh = mesh, Material = material, CastsShadows = false };
        SceneObject made = new(name) { renderer };
        // A negative result of Find becomes layer 0.
        made.Layer = Math.Max(0, Layers.Find(mapManager.mapLayer));
        // The corners in the mesh are measured from the room, so the new object takes its place
        // under the room without keeping a pose of its own.
        made.Transform.SetParent(Transform, keepWorldPose: false);
        renderer.OwnMaterial.Color = mapPartMaterialColor;
        return renderer;
    }

    Mesh FlatMesh()
    {
        Mesh mesh = new()
        {
            Positions = [.. verticesPosition.Select(On)], Normals = [.. verticesPosition.Select(_ => Vector3.UnitY)],
            Triangles = new Qorvel_Triangulator_Utils(verticesPosition).Triangulate(),
        };
        mesh.Changed();
        return mesh;
    }

    /// <summary>A lid, and walls that hang from it.</summary>
    Mesh Body()
    {
        List<Vector2> outline = [.. verticesPosition];
        Qorvel_Triangulator_Utils cut = new(outline);
        // walls look out of the room
        bool turns = cut.Area() < 0;
        var up = Vector3.UnitY * mapPart3dHeight;
        // The lid's corners come first and in the outline's order, so the triangulator's indices
        // fit without being shifted.
        List<Vector3> positions = [.. outline.Select(corner => On(corner) + up)], normals = [.. outline.Select(_ => Vector3.UnitY)];
        List<int> triangles = [.. cut.Triangulate()];
        // Each wall gets four corners of its own, because its normals differ from those of the lid
        // and of its neighbours. A room with 4 corners thus has 4 + 16 = 20 positions. The
        // remainder in the next line joins the last corner to the first.
        for (int i = 0; i < outline.Count; i++)
        {
            var (from, to) = (On(outline[i]), On(outline[(i + 1) % outline.Count]));
            // Swapping the ends reverses both the normal and the order of the triangles, so the
            // walls face the same way whichever way round the outline was entered.
            if (turns) (from, to) = (to, from);
            var outside = Vector3.Cross(Vector3.UnitY, to - from).Normalized;
            int first = positions.Count;
            positions.AddRange([from, from + up, to + up, to]);
            normals.AddRange([-outside, -outside, -outside, -outside]);
            triangles.AddRange([first, first + 2, first + 1, first, first + 3, first + 2]);
        }
        Mesh mesh = new() { Positions = [.. positions], Normals = [.. normals], Triangles = [.. triangles] };
        mesh.Changed();
        return mesh;
    }

    /// <summary>
    /// The second number of a corner is depth and not height: (3, 5) becomes (3, 0, 5).
    /// </summary>
    static Vector3 On(Vector2 corner) => new(corner.X, 0, corner.Y);
}
