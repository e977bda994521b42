namespace Engine;

public enum Backdrop
{
    Sky,
    Color,
    /// <summary>What earlier cameras have drawn stays behind.</summary>
    Nothing,
}

/// <summary>Looks at the world along its object's +Z.</summary>
public sealed class Camera : Behaviour
{
    /// <summary>From the lower to the upper edge, in degrees.</summary>
    public float FieldOfView = 60;
    /// <summary>Degrees by which it sees more than that, because the player likes it so.</summary>
    public float Wider;
    public bool Orthographic;
    /// <summary>Half the height that an orthographic camera shows, in metres.</summary>
    public float OrthographicSize = 5;
    public float Near = .05f, Far = 300;

    /// <summary>The part of the screen that it fills; the whole is 1 wide and 1 high.</summary>
    public Rect Viewport = Rect.Whole;
    public int LayerMask = Layers.Everything;
    public Backdrop Backdrop;
    public Color BackdropColor = Color.Black;

    /// <summary>Without one it draws on the screen.</summary>
    public RenderTexture Target;

    /// <summary>Canvases that lie over its picture are left away.</summary>
    public bool SeesOnlyWorld;

    /// <summary>How bright its picture is, beside what the air says.</summary>
    public float Exposure = 1;

    /// <summary>Colours come out as they were given, without air, glare, grain or a film's curve: for maps, and pictures of things.</summary>
    public bool TrueColors;

    /// <summary>The painter's own.</summary>
    internal object Drawn;

    float order;

    /// <summary>The camera with the higher order draws over the others.</summary>
    public float Order
    {
        get => order;
        set
        {
            order = value;
            if (Drawing.CameraList.Remove(this)) OnEnable();
        }
    }

    /// <summary>The first one on the screen whose object is tagged "MainCamera", else the first on the screen; null without any.</summary>
    public static Camera Main
    {
        get
        {
            Camera first = null;
            foreach (var camera in Drawing.Cameras)
            {
                if (camera.Target != null) continue;
                if (camera.Tag == "MainCamera") return camera;

                first ??= camera;
            }
            return first;
        }
    }

    /// <summary>The pixels that it fills, on the screen or on its target.</summary>
    public Rect Area
    {
        get
        {
            var whole = Target == null ? Screen.Size : new Vector2(Target.Width, Target.Height);
            return new(Viewport.X * whole.X, Viewport.Y * whole.Y, Viewport.Width * whole.X, Viewport.Height * whole.Y);
        }
    }

    /// <summary>Its width for a height of 1.</summary>
    public float Aspect => Area is { Width: > 0, Height: > 0 } area ? area.Width / area.Height : 1;

    /// <summary>From the world to what lies right, above and ahead of the camera.</summary>
    public Matrix4x4 View
    {
        get
        {
            var view = Matrix4x4.CreateFromQuaternion(Transform.Rotation.Inverted);
            view.Translation = Vector3.Transform(-Transform.Position, Transform.Rotation.Inverted);
            return view;
        }
    }

    /// <summary>From what the camera has before it to the space between -1 and 1 on every axis. Follows the settings above until it is set.</summary>
    public Matrix4x4 Projection
    {
        get => projection ?? (Orthographic
            ? Flat(-OrthographicSize * Aspect, OrthographicSize * Aspect, -OrthographicSize, OrthographicSize, Near, Far)
            : Perspective(Math.Clamp(FieldOfView + Wider, 1, 150), Aspect, Near, Far));
        set => projection = value;
    }

    Matrix4x4? projection;

    public void ResetProjection() => projection = null;

    /// <summary>What an orthographic camera sees between these metres to its sides.</summary>
    public static Matrix4x4 Flat(float left, float right, float bottom, float top, float near, float far)
    {
        float width = Room(right - left), height = Room(top - bottom), depth = MathF.Max(far - near, 1e-3f);
        return new(2 / width, 0, 0, 0, 0, 2 / height, 0, 0, 0, 0, 2 / depth, 0, -(right + left) / width, -(top + bottom) / height,
            -(near * 2 + depth) / depth, 1);

        static float Room(float size) => MathF.Abs(size) < 1e-4f ? 1e-4f : size;
    }

    public static Matrix4x4 Perspective(float fieldOfView, float aspect, float near, float far)
    {
        near = MathF.Max(near, 1e-3f);
        far = MathF.Max(far, near + 1e-3f);
        float depth = far - near, up = 1 / MathF.Tan(Math.Clamp(fieldOfView, .1f, 179) / 2 * Maths.Radians);
        return new(up / aspect, 0, 0, 0, 0, up, 0, 0, 0, 0, (far + near) / depth, 1, 0, 0, -2 * far * near / depth, 0);
    }

    /// <summary>Through a pixel, from the near clip plane on.</summary>
    public Ray ScreenRay(Vector2 pixel)
    {
        var from = ScreenToWorld(new(pixel, Near));
        return new(from, (ScreenToWorld(new(pixel, Near + 1)) - from).Normalized);
    }

    /// <summary>X and Y in pixels; Z the metres ahead of the camera, negative for what lies behind it.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var (share, area) = (WorldToViewport(point), Area);
        return new(area.X + share.X * area.Width, area.Y + share.Y * area.Height, share.Z);
    }

    /// <summary>How far a point is from what the camera looks at, in pixels and metres ahead; what lies behind is farther than all else.</summary>
    public float DistanceToCenter(Vector3 point)
    {
        const float behind = 1e6f;
        var place = WorldToScreen(point);
        float distance = Vector3.Distance(place, new(Area.Center, 0));
        return place.Z > 0 ? distance : behind + distance;
    }

    /// <summary>The point behind a pixel, so many metres ahead of the camera.</summary>
    public Vector3 ScreenToWorld(Vector3 pixel)
    {
        var area = Area;
        return ViewportToWorld(new((pixel.X - area.X) / MathF.Max(area.Width, 1), (pixel.Y - area.Y) / MathF.Max(area.Height, 1), pixel.Z));
    }

    /// <summary>As <see cref="WorldToScreen"/>, with the camera's own area 1 wide and 1 high.</summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var seen = Vector3.Transform(point - Transform.Position, Transform.Rotation.Inverted);
        var (half, middle) = SeenAt(seen.Z);
        return new(.5f + (seen.X - middle.X) / half.X / 2, .5f + (seen.Y - middle.Y) / half.Y / 2, seen.Z);
    }

    public Vector3 ViewportToWorld(Vector3 share)
    {
        var (half, middle) = SeenAt(share.Z);
        return Transform.Position + Transform.Rotation * new Vector3(middle.X + (share.X * 2 - 1) * half.X, middle.Y + (share.Y * 2 - 1) * half.Y, share.Z);
    }

    /// <summary>Draws what it sees into its target at once, enabled or not; nothing without a window.</summary>
    public void Draw() => Drawing.Painter?.Draw(this);

    protected override void OnEnable()
    {
        int at = Drawing.CameraList.Count;
        while (at > 0 && Drawing.CameraList[at - 1].order > order) at--;
        Drawing.CameraList.Insert(at, this);
    }

    protected override void OnDisable() => Drawing.CameraList.Remove(this);

    /// <summary>Half the size and the middle of what it sees so many metres ahead.</summary>
    internal (Vector2 Half, Vector2 Middle) SeenAt(float distance)
    {
        var p = Projection;
        // never zero: a point beside the camera is far outside the screen, not nowhere
        float size = MathF.Max(MathF.Abs(distance * p.M34 + p.M44), 1e-4f);
        return (new(size / p.M11, size / p.M22), new(-(p.M41 + distance * p.M31) / p.M11, -(p.M42 + distance * p.M32) / p.M22));
    }
}
