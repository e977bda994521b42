namespace Engine;

public enum CanvasSpace
{
    /// <summary>Over everything, in the window's pixels.</summary>
    Screen,
    /// <summary>Over what one camera sees.</summary>
    Camera,
    /// <summary>On a board that stands in the world.</summary>
    World,
}

/// <summary>Shows the elements below its object, later ones over earlier ones.</summary>
/// <remarks>Over the screen or a camera's picture the transforms below it are measured in pixels, from the lower left corner.</remarks>
public sealed partial class Canvas : Behaviour
{
    public CanvasSpace Space { get; set; }

    /// <summary>The camera it is seen through; in the world the one whose pointer touches it. Null for the main one.</summary>
    public Camera Camera { get; set; }

    /// <summary>Who of several players at the screen works it: see <see cref="Seat"/>. 0 for whoever plays alone.</summary>
    public int Player { get; set; }

    internal int Owner => Player != 0 ? Player : Transform.Parent?.SceneObject.GetAbove<Canvas>()?.Owner ?? 0;

    /// <summary>Canvases with a higher order lie over the others.</summary>
    public int Order
    {
        get;
        set
        {
            field = value;
            if (Interface.Canvases.Remove(this)) Interface.Add(this);
        }
    }

    /// <summary>From 0 to 1, times that of the groups below. What is at 0 takes no pointer.</summary>
    public float Opacity
    {
        get;
        set
        {
            if (field == value) return;

            field = value;
            if (Transform is { } at) at.Changes++;
        }
    } = 1;

    /// <summary>The screen that the elements are measured for. Others show at least as many units in both directions.</summary>
    public Vector2 ReferenceSize { get; set; } = new(1920, 1080);

    /// <summary>Pixels for one unit.</summary>
    public float UnitScale
    {
        get
        {
            if (Space == CanvasSpace.World) return WorldSharpness;

            var area = Area;
            return MathF.Max(MathF.Min(area.Width / ReferenceSize.X, area.Height / ReferenceSize.Y), .01f);
        }
    }

    /// <summary>In its own units.</summary>
    public Vector2 Size => Space == CanvasSpace.World ? Get<Pane>()?.FullSize ?? default : Area.Size / UnitScale;

    /// <summary>The place on it that covers a point of the world, measured from its middle. A point behind the camera has none.</summary>
    /// <returns>What an element anchored in the middle of the canvas takes as its anchored position.</returns>
    public Vector2? PlaceOf(Vector3 worldPoint, Camera seenBy)
    {
        var pixel = seenBy.WorldToScreen(worldPoint);
        return pixel.Z <= 0 ? null : (new Vector2(pixel.X, pixel.Y) - Area.Center) / UnitScale;
    }

    /// <summary>How finely texts on a board in the world are drawn, in pixels for a unit.</summary>
    const float WorldSharpness = 2;

    /// <summary>The pixels that it covers.</summary>
    internal Rect Area => Space == CanvasSpace.Camera && SeenBy is { } camera ? camera.Area : Screen.Area;

    internal Camera SeenBy => Camera != null ? Camera : Camera.Main;

    /// <summary>Part of another canvas, which then shows its elements.</summary>
    internal bool IsNested => Transform.Parent?.SceneObject.GetAbove<Canvas>() is { } above && above.Enabled;

    /// <summary>The point of a plane, in the coordinates of the transforms on this canvas, that lies under a pixel.</summary>
    internal Vector3 WorldPointOf(Vector2 pixel, Transform plane)
    {
        if (Space != CanvasSpace.World) return new(pixel, 0);
        if (SeenBy is not { } camera) return default;

        var (ray, normal) = (camera.ScreenRay(pixel), plane.Forward);
        float towards = Vector3.Dot(ray.Direction, normal);
        return MathF.Abs(towards) < 1e-6f ? ray.Origin : ray.At(Vector3.Dot(plane.Position - ray.Origin, normal) / towards);
    }

    protected override void OnCreate()
    {
        var pane = Get<Pane>() ?? SceneObject.Add<Pane>();
        pane.Canvas = this;
    }

    protected override void OnEnable()
    {
        Interface.Add(this);
        FitScreen();
    }

    protected override void OnDisable() => Interface.Canvases.Remove(this);

    /// <summary>Makes the transforms below measure pixels, also where the canvas hangs on something that moves.</summary>
    void FitScreen()
    {
        if (Space == CanvasSpace.World) return;

        Vector3 middle = new(Area.Center, 0), scale = new(UnitScale);
        if (Transform.Position == middle && Transform.Scale == scale && Transform.Rotation == Quaternion.Identity) return;

        int changes = Transform.Changes;
        Transform.SetPose(middle, Quaternion.Identity);
        if (Transform.Parent is { Scale: { X: not 0, Y: not 0, Z: not 0 } outer }) scale /= outer;
        Transform.LocalScale = scale;
        // what it shows has stayed the same
        if (seen.Count > 0) seen[0] = (Transform, seen[0].Changes + Transform.Changes - changes);
    }
}
