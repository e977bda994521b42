namespace Qorvel;

/// <summary>A panel of a player's HUD on which things float over what they belong to.</summary>
sealed class HudPanel
{
    readonly Transform panel;
    readonly playerCamera rig;
    Camera camera;
    Canvas canvas;

    HudPanel(Transform panel, playerCamera rig, Camera camera)
    {
        this.panel = panel;
        this.rig = rig;
        this.camera = camera;
    }

    /// <summary>The one that is set, else the player's panel of that name; null without any.</summary>
    public static HudPanel Find(Transform set, SceneObject player, string name, playerCamera rig, Camera camera)
    {
        if (set == null)
        {
            set = Qorvel_Utils.getHudElementParent(player, name)?.Transform;
            if (set != null) Qorvel_Utils.updateCanvasValuesByPlayer(player, null, set.SceneObject);
        }
        return set == null ? null : new(set, rig, camera);
    }

    public SceneObject Add(SceneObject template)
    {
        var made = template.Clone(panel);
        made.Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        made.Transform.LocalScale = Vector3.One;
        return made;
    }

    public Camera Camera => camera != null ? camera : camera = rig?.getMainCamera() ?? Camera.Main;

    public void Show(bool state) => panel.SceneObject.Active = state;

    /// <summary>Puts a mark over a point of the world.</summary>
    /// <returns>Whether the player sees that point.</returns>
    public bool Place(SceneObject mark, Vector3 point)
    {
        if (Camera is not { } seenBy || (canvas ??= panel.SceneObject.GetAbove<Canvas>()) is null || canvas.PlaceOf(point, seenBy) is not { } place)
            return false;

        if (mark.Get<Pane>() is { } pane) pane.AnchoredPosition = place;
        return seenBy.WorldToViewport(point) is { X: > 0 and < 1, Y: > 0 and < 1 };
    }

    /// <summary>Puts a mark over a point of the world or, when that isn't in the picture, near the edge in its direction.</summary>
    /// <param name="margin">How far out the edge lies, as a share of the way from the middle.</param>
    /// <returns>Degrees that turn an arrow from upwards to where the point lies; null for one that the player sees.</returns>
    public float? PlaceOrPoint(SceneObject mark, Vector3 point, float margin)
    {
        if (Place(mark, point) || Camera is not { } seenBy || (canvas ??= panel.SceneObject.GetAbove<Canvas>()) is null) return null;

        var place = TowardsEdge(canvas, seenBy, point, margin);
        if (mark.Get<Pane>() is { } pane) pane.AnchoredPosition = place;
        return MathF.Atan2(-place.X, place.Y) * Maths.Degrees;
    }

    /// <summary>Measured from the middle of the canvas.</summary>
    public static Vector2 TowardsEdge(Canvas canvas, Camera seenBy, Vector3 point, float margin)
    {
        var local = seenBy.Transform.ToLocalPoint(point);
        // whatever is behind him lies below, the more so the farther back
        Vector2 way = new(local.X, local.Y - MathF.Max(0, -local.Z));
        if (way.LengthSquared() < 1e-6f) way = -Vector2.UnitY;
        var share = Vector2.Abs(way) / (canvas.Size / 2);
        return way * (margin / MathF.Max(share.X, share.Y));
    }

    /// <summary>Hides by opacity, or by switching off.</summary>
    public static void SetVisible(SceneObject mark, bool state, bool byOpacity)
    {
        if (!byOpacity) mark.Active = state;
        else (mark.Get<CanvasGroup>() ?? mark.Add<CanvasGroup>()).Opacity = state ? 1 : 0;
    }
}
