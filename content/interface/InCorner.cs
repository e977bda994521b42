namespace HollowHunt;

/// <summary>Is written in an upper corner of a player's screen. Arrows that point beyond the edge go round it.</summary>
public sealed class InCorner : Behaviour
{
    /// <summary>Pixels between it and the middle of an arrow, and a second at which they make room for whatever has come or grown.</summary>
    const float Gap = 34, Pace = 700;

    static readonly List<InCorner> all = [];

    /// <summary>For which they make room now, measured from the middle of the screen.</summary>
    float left, right, low = float.PositiveInfinity;

    protected override void OnCreate() => all.Add(this);
    protected override void OnDestroy() => all.Remove(this);

    /// <summary>Once a frame.</summary>
    /// <param name="screen">In which the arrows are.</param>
    public static void MakeRoom(Pane screen)
    {
        int player = Interface.PlayerOf(screen.SceneObject);
        foreach (var one in all)
            if (Interface.PlayerOf(one.SceneObject) == player) one.Measure(screen);
    }

    void Measure(Pane screen)
    {
        float top = screen.Rect.Max.Y, most = Pace * Time.RealFrameTime;
        low = MathF.Min(low, top);
        if (!ActiveAndEnabled || GetAbove<CanvasGroup>() is { Opacity: < .1f })
        {
            low = Maths.MoveTowards(low, top, most);
            return;
        }
        Span<Vector3> corners = stackalloc Vector3[4];
        Get<Pane>().GetCorners(corners);
        Vector3 one = screen.Transform.ToLocalPoint(corners[0]), other = screen.Transform.ToLocalPoint(corners[2]);
        low = Maths.MoveTowards(low, one.Y - Gap, most);
        (left, right) = (Maths.MoveTowards(left, one.X - Gap, most), Maths.MoveTowards(right, other.X + Gap, most));
    }

    /// <summary>Where an arrow that would stand there still points the same way, and lies over nothing.</summary>
    public static Vector2 Before(Vector2 place, Pane screen)
    {
        int player = Interface.PlayerOf(screen.SceneObject);
        foreach (var one in all)
            if (Interface.PlayerOf(one.SceneObject) == player) place = one.Before(place);
        return place;
    }

    Vector2 Before(Vector2 place)
    {
        if (place.Y <= low) return place;

        // on its way from the middle it comes to the lower edge, or to the side
        float comes = MathF.Max(low / place.Y, place.X == 0 ? 0 : (place.X > 0 ? left : right) / place.X);
        var there = place * comes;
        return comes < 1 && there.X > left - 1 && there.X < right + 1 ? there : place;
    }
}
