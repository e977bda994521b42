namespace Qorvel;

/// <summary>Shows what an AI character has in view, as a flat fan that ends at obstacles.</summary>
public class fieldOfViewMeshSystem : Behaviour
{
    public struct viewCastInfo
    {
        public bool hit;
        public Vector3 point;
        public float dst;
        /// <summary>Degrees about the world's up.</summary>
        public float angle;
    }

    public struct edgeInfo
    {
        public Vector3 pointA, pointB;
    }

    public bool fieldOfViewActive;
    public Color originalColor = Color.White;
    public Color alertColor = new(1, 0, 0);
    public float viewRadius;
    public float viewAngle;
    /// <summary>Rays for each degree.</summary>
    public float meshResolution;

    public bool useObstacleRaycast;
    public int obstacleMask;
    /// <summary>How often the gap between two rays is halved to find the edge of an obstacle.</summary>
    public int edgeResolveIterations;
    /// <summary>Two rays that differ by more met different things.</summary>
    public float edgeDstThreshold;
    /// <summary>The fan reaches so far into what it meets.</summary>
    public float maskCutawayDst = .1f;
    public MeshRenderer mainMeshRenderer;

    readonly List<Vector3> viewPoints = [];
    Mesh viewMesh;

    protected override void OnStart()
    {
        if (!fieldOfViewActive)
        {
            Enabled = false;
            SceneObject.Active = false;
            return;
        }

        mainMeshRenderer.Mesh = viewMesh = new() { Name = "View Mesh" };
        setRegularColor();
    }

    protected override void OnAfterFrame()
    {
        if (!fieldOfViewActive) return;

        FindOutline();
        Draw();
    }

    public void setActiveState(bool state)
    {
        if (fieldOfViewActive) SceneObject.Active = state;
    }

    public void setRegularColor() => setMaterialColor(originalColor);
    public void setAlertColor() => setMaterialColor(alertColor);
    public void setMaterialColor(Color newColor) => mainMeshRenderer?.OwnMaterial.Color = newColor;

    public viewCastInfo ViewCast(float globalAngle)
    {
        var (sin, cos) = MathF.SinCos(globalAngle * Maths.Radians);
        Vector3 from = Transform.Position, direction = new(sin, 0, cos);
        return useObstacleRaycast && Physics.Ray(from, direction, out var hit, viewRadius, obstacleMask, triggers: false)
            ? new() { hit = true, point = hit.Point, dst = hit.Distance, angle = globalAngle }
            : new() { point = from + direction * viewRadius, dst = viewRadius, angle = globalAngle };
    }

    /// <summary>The last point on one side of an obstacle's edge and the first on the other; zero where none was found.</summary>
    public edgeInfo FindEdge(viewCastInfo minViewCast, viewCastInfo maxViewCast)
    {
        edgeInfo edge = default;
        float min = minViewCast.angle, max = maxViewCast.angle;
        for (int i = 0; i < edgeResolveIterations; i++)
        {
            var middle = ViewCast((min + max) / 2);
            if (middle.hit == minViewCast.hit && MathF.Abs(middle.dst - minViewCast.dst) <= edgeDstThreshold) (min, edge.pointA) = (middle.angle, middle.point);
            else (max, edge.pointB) = (middle.angle, middle.point);
        }
        return edge;
    }

    void FindOutline()
    {
        viewPoints.Clear();
        int steps = Math.Max(1, (int)MathF.Round(viewAngle * meshResolution));
        float first = Transform.Angles.Y - viewAngle / 2;
        viewCastInfo before = default;
        for (int i = 0; i <= steps; i++)
        {
            var now = ViewCast(first + viewAngle * i / steps);
            if (i > 0 && (before.hit != now.hit || before.hit && MathF.Abs(before.dst - now.dst) > edgeDstThreshold))
            {
                var edge = FindEdge(before, now);
                if (edge.pointA != default) viewPoints.Add(edge.pointA);
                if (edge.pointB != default) viewPoints.Add(edge.pointB);
            }
            viewPoints.Add(now.point);
            before = now;
        }
    }

    /// <summary>The arrays only grow; corners that aren't needed lie at the tip of the fan.</summary>
    void Draw()
    {
        int corners = viewPoints.Count + 1;
        if (viewMesh.Positions.Length < corners)
        {
            viewMesh.Positions = new Vector3[corners];
            viewMesh.Normals = new Vector3[corners];
            Array.Fill(viewMesh.Normals, Vector3.Up);
            viewMesh.Triangles = new int[(corners - 2) * 3];
        }

        var positions = viewMesh.Positions;
        for (int i = 1; i < positions.Length; i++)
            positions[i] = i < corners ? Transform.ToLocalPoint(viewPoints[i - 1]) + Vector3.Forward * maskCutawayDst : default;
        var triangles = viewMesh.Triangles;
        for (int i = 0; i < triangles.Length / 3; i++)
            (triangles[i * 3 + 1], triangles[i * 3 + 2]) = i + 2 < corners ? (i + 1, i + 2) : (0, 0);
        viewMesh.Changed();
    }
}
